/*
 * Paints the blower that stands out of a street car's bonnet. The build decides between three
 * sprites: a scoop, a blower under an injection hat, or one under two carburettors. Each is put
 * together from plain rectangles in art pixels on its first use and then kept in a cache that the
 * car drawing module owns. The drawing function turns away cars that can't show one, scales the
 * sprite by the size of the part, sets it between two points of the bonnet's art and fills any gap
 * left under its foot. Positions are worked out in art pixels and divided by `K` only when
 * painting in the scene.
 */
import { blowerProMod, CACHE_BLOWER_CAPO, METAL } from "../car/drawn-car";
import { alimInj, CARS } from "../../catalogue";
import type { Build } from "../../core";
import { type Contexto, canvasDe, emBranco, K, type Tela } from "../../platform";
import { pxDisco, pxLinha } from "../../shell";
import { TURBOS } from "../../sim";
import { dadosVisuais } from "../anchors";
import { carroDaArte, dadosDrg } from "../art-records";

type Ret = (x: number, y: number, w: number, h: number, cor: string) => void;

/**
 * Binds a context to a rectangle painter. Later calls cover earlier ones, so the part painters lay
 * down a dark outline first and the lit faces inside it.
 */
const pincel =
  (g: Contexto): Ret =>
  (x, y, w, h, cor) => {
    g.fillStyle = cor;
    g.fillRect(x, y, w, h);
  };

function coletorEBase(ret: Ret): void {
  // This lowest plate covers columns 4 to 63, the same that `BASE_X` holds for filling the gap
  // under the foot; change them together.
  ret(4, 52, 60, 4, METAL.cont);
  ret(5, 53, 58, 2, "#2a2b31");
  ret(5, 53, 58, 1, "#5a5e68");
  ret(9, 47, 50, 6, METAL.cont);
  ret(10, 48, 48, 4, METAL.medio);
  ret(10, 48, 48, 1, METAL.claro);
  ret(10, 51, 48, 1, METAL.escuro);
  for (let x = 14; x <= 54; x += 8) ret(x, 49, 2, 2, METAL.escuro);
}

function carcaca(ret: Ret): void {
  ret(5, 28, 53, 19, METAL.cont);
  ret(4, 29, 1, 17, METAL.cont);
  // The first two rows are the lit edge; below them dark, light and middle tones repeat every
  // three rows.
  for (let y = 29; y <= 46; y++) {
    // Ribs along the rotor case.
    ret(5, y, 52, 1, y < 31 ? METAL.luz : [METAL.claro, METAL.medio, METAL.escuro][(y - 29) % 3]);
    ret(5, y, 1, 1, METAL.escuro);
  }
  ret(14, 30, 3, 16, "rgba(255,255,255,.35)");
  ret(20, 30, 1, 16, "rgba(255,255,255,.25)");
  // The end cover goes over the right end of the ribs, so it has to follow them.
  ret(56, 26, 7, 22, METAL.cont);
  ret(57, 27, 5, 20, METAL.claro);
  ret(60, 27, 2, 20, METAL.medio);
  for (const y of [29, 35, 41]) ret(58, y, 1, 1, METAL.escuro);
  ret(62, 33, 5, 7, METAL.cont);
  ret(62, 34, 4, 5, METAL.medio);
}

function poliaECorreia(g: Contexto): void {
  pxDisco(g, 68, 36, 7, METAL.cont);
  pxDisco(g, 68, 36, 6, "#25262c");
  g.fillStyle = "#4a4d56";
  // Twelve teeth, 30 degrees apart on a radius of 5.5: the first lands on (74, 36), the fourth on
  // (68, 42).
  for (let k = 0; k < 12; k++) {
    const a = (k * Math.PI) / 6;
    g.fillRect(Math.round(68 + 5.5 * Math.cos(a)), Math.round(36 + 5.5 * Math.sin(a)), 1, 1);
  }
  pxDisco(g, 68, 36, 3, METAL.medio);
  pxDisco(g, 67, 35, 1, METAL.luz);
  // The two runs of the belt come last and pass over the case and the base plates.
  pxLinha(g, 62, 37, 59, 53, METAL.cont, 3);
  pxLinha(g, 74, 37, 71, 53, METAL.cont, 3);
  pxLinha(g, 74, 37, 71, 53, "#3a3b42", 1);
}

function bocaDeInjecao(ret: Ret): void {
  ret(14, 9, 36, 20, METAL.cont);
  for (let y = 10; y <= 28; y++)
    ret(15, y, 34, 1, y < 12 ? METAL.luz : y < 18 ? METAL.claro : y < 25 ? METAL.medio : METAL.escuro);
  ret(19, 11, 2, 16, "rgba(255,255,255,.4)");
  ret(41, 12, 9, 14, METAL.cont);
  ret(42, 13, 7, 12, "#141419");
  for (const y of [15, 18, 21, 24]) ret(42, y, 7, 1, METAL.escuro);
  ret(49, 11, 2, 16, METAL.claro);
  ret(17, 27, 30, 2, METAL.fundo);
}

/**
 * The filter on top spans `x0 - 2` to `x0 + 23`. With the two at 8 and 32, they overlap in columns
 * 30 and 31, where the second covers the edge of the first.
 */
function carburador(ret: Ret, x0: number): void {
  ret(x0, 20, 22, 9, METAL.cont);
  ret(x0 + 1, 21, 20, 8, "#26262d");
  ret(x0 + 1, 21, 20, 1, "#3e3e48");
  ret(x0 + 3, 23, 3, 5, "#c9a24a");
  ret(x0 - 2, 14, 26, 7, METAL.cont);
  ret(x0 - 1, 15, 24, 5, METAL.claro);
  ret(x0 - 1, 15, 24, 1, METAL.luz);
  ret(x0 - 1, 19, 24, 1, METAL.escuro);
  ret(x0 + 10, 11, 4, 4, METAL.cont);
  ret(x0 + 11, 12, 2, 3, METAL.medio);
}

/** The blower of a street car, 76 × 56 art pixels, under an injection hat or two carburettors. */
export function spriteBlowerRua(injecao: boolean): Tela {
  const [c, g] = canvasDe(76, 56);
  const ret = pincel(g);
  coletorEBase(ret);
  carcaca(ret);
  poliaECorreia(g);
  if (injecao) bocaDeInjecao(ret);
  else for (const x0 of [8, 32]) carburador(ret, x0);
  return c;
}

/** Base row and nose column of the Pro Mod scoop. */
const BASE = 25;
const NARIZ = 62;

/**
 * A quarter ellipse on top of a fixed 30% of the height: row 19 at the tail, 6 at column 31 and 4
 * at the nose.
 */
const topoDoScoop = (x: number): number => Math.round(BASE - 21 * (0.3 + 0.7 * Math.sqrt(1 - (1 - x / NARIZ) ** 2)));

function corDoScoop(x: number, y: number, topo: number): string {
  // A broken line of light three rows below the top edge, seven columns on and three off, left out
  // near both ends.
  if (x > 8 && x < 58 && BASE - topo > 6 && y === topo + 3) return x % 10 < 7 ? "#7a8090" : "#4a4e5a";
  // Share of the way down from the top edge. At column 31 the scoop is 19 rows high, so its first
  // three rows get the lightest tone. Column 0 to the nose always has some height, so this never
  // divides by zero.
  const k = (y - topo) / (BASE - topo);
  return k < 0.12 ? "#5b5f6c" : k < 0.25 ? "#3a3d47" : k < 0.7 ? "#1d1e25" : "#121217";
}

/** The carbon scoop over a Pro Mod blower, 70 × 30 art pixels. */
export function spriteScoopProMod(): Tela {
  const [c, g] = canvasDe(70, 30);
  const ret = pincel(g);
  for (let x = 1; x < NARIZ; x++) {
    const topo = topoDoScoop(x);
    ret(x, topo - 1, 1, BASE - topo + 1, METAL.cont);
    for (let y = topo; y < BASE; y++) ret(x, y, 1, 1, corDoScoop(x, y, topo));
  }
  // Column 0 is outline only and takes the height of its neighbour, which closes the tail.
  ret(0, topoDoScoop(1) - 1, 1, BASE - topoDoScoop(1) + 1, METAL.cont);
  // The mouth continues at the height of the last curved column, row 4. Its dark opening runs from
  // row 6 to 23, with bars every third row from 9 to 21.
  const topo = topoDoScoop(NARIZ - 1);
  ret(NARIZ, topo - 1, 7, BASE - topo + 1, METAL.cont);
  ret(NARIZ, topo, 6, 2, "#7a8090");
  ret(NARIZ, topo + 2, 2, BASE - topo - 3, "#3a3d47");
  ret(64, topo + 2, 3, BASE - topo - 3, "#040406");
  for (let y = topo + 5; y < 23; y += 3) ret(64, y, 3, 1, "#30333c");
  ret(2, 25, 62, 4, METAL.cont);
  ret(3, 26, 60, 2, "#24242a");
  ret(3, 26, 60, 1, "#8a909c");
  return c;
}

type Tipo = "hat" | "corneta" | "carb";

function sprite(tipo: Tipo): Tela {
  // The canvas is shared by all cars that show this kind, so callers may draw from it but not on
  // it. One that came out blank is returned without being kept, and the next call paints it again.
  const pronto = CACHE_BLOWER_CAPO.get(tipo);
  if (pronto) return pronto;
  const c = tipo === "hat" ? spriteScoopProMod() : spriteBlowerRua(tipo === "corneta");
  if (!emBranco(c)) CACHE_BLOWER_CAPO.set(tipo, c);
  return c;
}

/** Where on the bonnet each kind stands, from cowl to middle, how deep it sits, and how its size follows the part's. */
const LUGAR: Record<Tipo, { t: number; desce: number; expoente: number }> = {
  hat: { t: 0.45, desce: 3, expoente: 0.35 },
  corneta: { t: 0.85, desce: 4, expoente: 0.5 },
  carb: { t: 0.85, desce: 4, expoente: 0.5 },
};

/** Columns of every sprite's foot. */
const BASE_X = [4, 63] as const;

/** Where the bonnet falls away under the foot, no sky shows between them. */
function fechaPorBaixo(g: Contexto, id: string, x: number, y: number, [de, ate]: [number, number], baixo: number) {
  const dados = dadosVisuais(id);
  if (!dados) return;
  g.fillStyle = METAL.cont;
  for (let col = Math.round(de); col < Math.min(dados.W, ate); col++) {
    // Rows between the foot and the bonnet's top in this column. With the foot at 40 and the top
    // at 43, rows 39 to 42 are filled; the extra row overlaps the sprite so that no seam shows.
    // Columns outside the art give no number and are skipped.
    const vao = dados.top[col] - baixo;
    if (vao > 0) g.fillRect(x + col / K, y + (baixo - 1) / K, 1 / K, (vao + 1) / K);
  }
}

/** The blower that sticks out of the bonnet; (x, y) is the corner of the car's art. */
export function desenhaBlowerCapo(g: Contexto, id: string, b: Build, x: number, y: number): boolean {
  const turbo = TURBOS[b.turbo];
  // False means that nothing was painted: no blower, no engine, an engine that sits at the back or
  // is already part of the art, or a model without the two bonnet points.
  if (turbo?.tipo !== "blower" || b.falta?.includes("motor")) return false;
  if (CARS[id]?.pos === "traseira" || CARS[id]?.motorNaArte || dadosDrg(id)) return false;
  const { tras, meio } = carroDaArte(id)?.esc?.capo ?? {};
  if (!tras || !meio) return false;

  // The Pro Mod scoop is settled first, whatever the fuel system; only other blowers look at it.
  const tipo: Tipo = blowerProMod(b) ? "hat" : alimInj(b.alim) ? "corneta" : "carb";
  const c = sprite(tipo);
  const { t, desce, expoente } = LUGAR[tipo];
  const [px, py] = tras.cano[0];
  const [qx, qy] = meio.cano[0];
  // The exponent dampens growth: a size of 1.44 with exponent 0.5 scales by 1.2, so 76 columns
  // become 91.2. The scoop, with 0.35, grows less still.
  const k = turbo.tamB ** expoente;
  const [w, h] = [c.width * k, c.height * k];
  // With `t` at 0.85, points at columns 100 and 140 put the middle of the blower at 134.
  const cx = px + t * (qx - px);
  const baixo = py + t * (qy - py) + desce;
  g.drawImage(c, x + (cx - w / 2) / K, y + (baixo - h) / K, w / K, h / K);
  // The foot's columns are scaled like the sprite, and the row is rounded down because it is
  // compared with whole rows of the art.
  fechaPorBaixo(g, id, x, y, [cx - w / 2 + BASE_X[0] * k, cx - w / 2 + BASE_X[1] * k], Math.floor(baixo));
  return true;
}

/*
 * Paints the seated driver on a layer of his own and passes it to `porTrasDoVidro`, which works it
 * into the car's picture behind the glass. `pilotoNaJanela` finds the seat, `figura` turns seat,
 * outfit and pose into one record of positions, tones and scaling functions, and the painters read
 * that record. `pintaFigura` calls them from back to front, so the order of its calls decides what
 * hides what. The layer is shared between calls, so one driver has to be finished before the next
 * begins.
 */
import { type Build, clamp } from "../../core";
import { type Contexto, lumi, type Tela } from "../../platform";
import { pxAnel, pxDisco } from "../../shell";
import { dadosVisuais } from "../anchors";
import { dadosDrg } from "../art-records";
import { porTrasDoVidro } from "../car/behind-glass";
import { cabineDe } from "../cabin/cabin";
import { type Braco, pintaBraco, pintaMao, type TonsRoupa, tonsRoupa } from "./driver-arms";
import {
  type Alavanca,
  type AlavancasPiloto,
  alavancasPiloto,
  type PegadaVolante,
  poseVolante,
} from "./driver-controls";
import { cabecaPiloto } from "./driver-head";
import { visDoMacacao } from "./driver-look";
import type { AparenciaPiloto, PoseCabine, Rgb, TrajePiloto } from "./driver-record";
import { type Assento, assentoDe, type Vidros } from "../car/glass";
import { capaceteNaCabeca, desenhaCapacete } from "../helmets/helmets";
import type { Ponto } from "../measure/silhouette";
import { clareia, escurece, hexRgbP, linhaA, mixP, poligonoA, pxA, rgbHexP } from "../drawing/primitives";
import { rascunho } from "../drawing/scratch-canvas";
import { marcaDoVolante, volanteDe, volanteNaJanela } from "../cabin/steering-wheel";

const CONTORNO = "#0b0a10";
const PRETO: Rgb = [0, 0, 0];
const BRANCO: Rgb = [255, 255, 255];

/** Sizes of body, bare head and helmet against the seat's scale. */
const KB_PILOTO = 1.18;
const KH_PILOTO = 1.14;
const KC_CAPACETE = 1.1;
/** Turn of the steering wheel per step, rad. */
const PIL_GIRO = 0.26;

/**
 * Used when the caller gives no pose. `g` turns the wheel in steps, `m` says what the near hand
 * does, `a` shifts the gear lever, the sign of `c` leans the driver forwards or back, and `y`
 * moves him down in pixels.
 */
const POSE_PARADA: PoseCabine = { g: 0, m: "v", a: 0, c: 0, y: 0 };

/** A driver being painted, art pixels. */
interface Figura {
  g: Contexto;
  assento: Assento;
  vis: AparenciaPiloto;
  tons: TonsRoupa;
  pose: PoseCabine;
  /** Lengths of the seat's scale, and of the body's, in whole pixels. */
  E: (v: number) => number;
  B: (v: number) => number;
  /** Shoulders, and the centre of the head. */
  tx: number;
  /**
   * The height that a `Forma` counts as 10, not as 0.
   */
  yP: number;
  cabeca: Ponto;
  fem: 0 | 1;
}

type Forma = readonly (readonly [dx: number, dy: number])[];

/**
 * `f` is 0 or 1; 1 draws the shoulders and waist in by one unit on each side and leaves hips and
 * legs alone.
 */
const torsoDe = (f: number): Forma => [
  [-12 + f, 15],
  [-10 + f, 12],
  [-4, 10.5],
  [5, 10.5],
  [10 - f, 13],
  [12 - f, 20],
  [11, 30],
  [11, 38],
  [26, 39],
  [28, 42],
  [28, 48],
  [2, 49],
  [-7, 48],
  [-11, 38],
  [-13 + f, 26],
];

/**
 * Repeats the torso's outline from the hips down almost point for point, so the trousers cover
 * that part of it. A change to the legs in one shape is needed in the other too.
 */
const CALCA: Forma = [
  [-11, 38],
  [11, 37.4],
  [26, 39],
  [28, 42],
  [28, 48],
  [2, 49],
  [-7, 48],
];

/**
 * Subtracting 10 puts the shoulder line at `yP`. At seat scale 1 the point (−12, 15) becomes 14
 * pixels left of `tx` and 6 below `yP`, since the body scale is 1.18 and each offset is rounded.
 */
const noCorpo = ({ tx, yP, B }: Figura, forma: Forma): Ponto[] =>
  forma.map(([dx, dy]) => [tx + B(dx), yP + B(dy - 10)]);

function pintaTorso(f: Figura): void {
  const { g, tons, tx, yP, B } = f;
  const [base, luz, sombra] = [tons.base, tons.luz, tons.sombra].map(rgbHexP);
  poligonoA(g, noCorpo(f, torsoDe(f.fem)), (x, y, borda) => {
    // Edge pixels are lit near the shoulders and shaded lower down, which gives the body its
    // outline without a separate stroke.
    if (borda) return y <= yP + B(3) ? luz : sombra;
    return x > tx + B(5) && y > yP + B(4) ? luz : base;
  });
}

function pintaMacacao({ g, vis, tons, tx, yP, E, B }: Figura): void {
  const [luz, sombra] = [tons.luz, tons.sombra].map(rgbHexP);
  pxA(g, tx - B(5), yP - 1, B(11), Math.max(2, E(2.4)), luz);
  // The shade row starts at the collar's own height, so the two `Math.max` terms have to stay
  // equal.
  pxA(g, tx - B(5), yP - 1 + Math.max(2, E(2.4)), B(11), 1, sombra);
  const [x0, y0, x1, y1] = [tx - B(9), yP + B(3), tx + B(1), yP + B(1)];
  linhaA(g, x0, y0, x1, y1, vis.roupa2 || luz, Math.max(2, E(2.6)));
  const baixo = Math.max(2, E(2));
  // The same diagonal moved down, to shade the lower side of the stripe.
  linhaA(g, x0, y0 + baixo, x1, y1 + baixo, sombra);
}

function pintaCalca(f: Figura): void {
  const { g, vis, tons, tx, yP, E, B } = f;
  const cor = hexRgbP(vis.calca);
  const [base, borda, luz] = [cor, mixP(cor, PRETO, 0.38), mixP(cor, BRANCO, 0.2)].map(rgbHexP);
  // The light falls on the upper side of the thighs, in front of the belly; the edge test comes
  // first so that the outline stays whole.
  poligonoA(g, noCorpo(f, CALCA), (x, y, naBorda) => (naBorda ? borda : y <= yP + B(31) && x > tx + B(8) ? luz : base));
  const alt = Math.max(1, E(1.7));
  pxA(g, tx - B(5), yP - 1, B(10), alt, rgbHexP(tons.luz));
  pxA(g, tx - B(5), yP - 1 + alt, B(10), 1, rgbHexP(tons.sombra));
}

function pintaCintos({ g, tx, yP, E, B }: Figura): void {
  // Each strap is drawn twice, first wide and dark, then narrow and red, which leaves a dark
  // border.
  for (const dx of [-4, 3]) {
    const linha = [tx + B(dx), yP + B(1), tx + B(dx + 6), yP + B(27)] as const;
    linhaA(g, ...linha, "#3a0c08", Math.max(3, E(4)));
    linhaA(g, ...linha, "#b0261c", Math.max(2, E(2.4)));
  }
}

/** The levers where they stand in this pose. */
interface Postas {
  tipo: AlavancasPiloto["tipo"];
  cambio: Alavanca | null;
  para: Alavanca | null;
}

function alavancasNaPose({ tipo, cambio, para }: AlavancasPiloto, { a, m }: PoseCabine, E: Figura["E"]): Postas {
  // The zeros only let the destructuring work for a car without a parachute; `para` itself stays
  // null below.
  const [px, py] = para?.topo ?? [0, 0];
  return {
    tipo,
    cambio: cambio && {
      pe: cambio.pe,
      topo: [cambio.topo[0] + Math.round((a * cambio.curso) / 2), cambio.topo[1]],
    },
    para: para && { pe: para.pe, topo: m === "p" ? [px - Math.max(2, E(2.8)), py + 1] : para.topo },
  };
}

function pintaAlavancas({ g, E }: Figura, { tipo, cambio, para }: Postas): void {
  const haste = ({ pe, topo }: Alavanca, cor: string): void => {
    linhaA(g, ...pe, ...topo, CONTORNO, 3);
    linhaA(g, ...pe, ...topo, cor);
  };
  if (cambio) {
    const seq = tipo === "seq";
    const [x, y] = cambio.topo;
    const r = Math.max(1, E(1.5));
    haste(cambio, seq ? "#c9ced8" : "#9aa0aa");
    // Knob sizes are 2r + 1, so that the knob has a middle pixel exactly on the lever's top.
    pxA(g, x - r - 1, y - r - 1, 2 * r + 3, 2 * r + 3, CONTORNO);
    pxA(g, x - r, y - r, 2 * r + 1, 2 * r + 1, seq ? "#c9ced8" : "#30313b");
    pxA(g, x - r, y - r, 1, 1, seq ? "#ffffff" : "#8a8f9b");
  }
  if (para) {
    const [x, y] = para.topo;
    haste(para, "#9aa0aa");
    pxA(g, x - 3, y - 2, 6, 4, CONTORNO);
    pxA(g, x - 2, y - 1, 4, 2, "#d62a1e");
    pxA(g, x - 2, y - 1, 2, 1, "#ff8a78");
  }
}

/**
 * The midpoint of two places, raised by `sobe` pixels: (20, 30) and (28, 40) with 2 give (24, 33).
 * It serves for a hand on its way between wheel and lever.
 */
const entre = ([ax, ay]: Ponto, [bx, by]: Ponto, sobe: number): Ponto => [
  Math.round((ax + bx) / 2),
  Math.round((ay + by) / 2) - sobe,
];

/** What the near hand holds; null: the steering wheel. */
function naMao({ pose, E }: Figura, volante: Ponto, { cambio, para }: Postas): Ponto | null {
  // "a" and "p" hold the gear lever and the parachute handle, "i" and "q" are halfway there. Where
  // the car lacks that lever the result is null too, and the hand stays on the wheel.
  switch (pose.m) {
    case "a":
      return cambio && cambio.topo;
    case "i":
      return cambio && entre(volante, cambio.topo, Math.max(1, E(1.5)));
    case "p":
      return para && para.topo;
    case "q":
      return para && entre(volante, para.topo, Math.max(1, E(1)));
    default:
      return null;
  }
}

const LARGURA: Readonly<Record<string, number>> = { forte: 1.16, magro: 0.86 };

function bracosDe(f: Figura, solta: PegadaVolante, perto: Ponto, longe: Ponto): Record<"perto" | "longe", Braco> {
  const { assento, vis, tx, yP, E, B } = f;
  // Builds that the table doesn't name count as 1.
  const k = assento.e * (LARGURA[vis.corpo] ?? 1) * (f.fem ? 0.9 : 1);
  const medidas = { largo: Math.max(3, Math.round(6.6 * k)), fino: Math.max(3, Math.round(5.6 * k)) };
  const braco = (dx: number, dy: number, mao: Ponto, pegada: Ponto, eLonge: boolean): Braco => {
    // The shoulder as it would be without lean or vertical shift. Measuring from here to the grip
    // of the unturned wheel keeps the arm's length the same in all poses; a nearer hand then bends
    // the elbow instead of shortening the arm.
    const repouso = [assento.hx + B(dx), assento.hy + E(10) + B(dy)];
    return {
      ...medidas,
      ombro: [tx + B(dx), yP + B(dy)],
      mao,
      comprimento: 1.03 * Math.hypot(pegada[0] - repouso[0], pegada[1] - repouso[1]),
      longe: eLonge,
    };
  };
  return { perto: braco(1, 7, perto, solta.ca, false), longe: braco(6, 4, longe, solta.la, true) };
}

function pintaCabeca({ g, vis, assento: { e }, cabeca: [x, y] }: Figura): void {
  const k = KH_PILOTO * e;
  // The point (14.5, 25.3) in the head's own units is pinned to a fixed place near the neck, so a
  // change of `KH_PILOTO` makes the head grow from there and not from its corner.
  g.drawImage(cabecaPiloto(vis, k), Math.round(x + e - 14.5 * k) - 1, Math.round(y + 9.6 * e - 25.3 * k) - 1);
}

/** A helmet in the driver's two colours, for one that no art shows. */
function capaceteLiso(g: Contexto, x: number, y: number, e: number, { cap, cap2 }: TrajePiloto): void {
  const r = Math.max(7, Math.round(13 * e));
  const [claro, escuro] = [clareia(cap, 0.28), escurece(cap, 0.7)];
  // Colour by place, in seat units from the centre: u to the right, v down. The first match wins,
  // so the glint has to come before the visor that surrounds it. For example (3, −1) is visor
  // glass, (−1, 0) its frame, (3, 5) the dark chin and (0, −9) the stripe in the second colour.
  const cor = (u: number, v: number): string => {
    if (u > 1 && Math.round(v) === -4) return "#7aa2c8";
    if (u > -2 && v >= -6 && v <= 2) return u > 0 && v > -5 && v < 1 ? "#1c2a3c" : CONTORNO;
    if (u > -1 && v > 3) return escuro;
    if (v >= -10.5 && v < -8) return cap2;
    return u < -2 && v < -3 && (u + 5) ** 2 + (v + 6) ** 2 < 30 ? claro : cap;
  };
  pxDisco(g, x, y, r + 1, CONTORNO);
  for (let dy = -r; dy <= r; dy++) {
    for (let dx = -r; dx <= r; dx++) {
      // The pixel offset is divided by `e`, so the pattern scales with the seat.
      if (dx * dx + dy * dy <= r * r + 1) pxA(g, x + dx, y + dy, 1, 1, cor(dx / e, dy / e));
    }
  }
}

function pintaCapacete({ g, assento: { e }, cabeca: [x, y], E }: Figura, traje: TrajePiloto, b: Build): void {
  // The neck goes first, so that the helmet covers its upper end.
  pxA(g, x - E(5), y + E(8), E(10), Math.max(3, E(4)), "#16151c");
  const id = capaceteNaCabeca(traje, b);
  // The downward shift grows with the helmet's enlargement: at seat scale 1 it is 1.58, rounded to
  // 2 pixels. If nothing was drawn, the plain helmet takes its place.
  if (!desenhaCapacete(g, id, x, y + Math.round(15.8 * (KC_CAPACETE - 1) * e), KC_CAPACETE * e)) {
    capaceteLiso(g, x, y - E(2), e, traje);
  }
}

/** Seat back and wheel rim of a car whose cabin the glass doesn't show. */
function semCabine(g: Contexto, hx: number, hy: number): void {
  // These are fixed pixel offsets from the head and don't follow the seat's scale.
  pxA(g, hx - 20, hy - 10, 9, 40, "#16151c");
  pxA(g, hx - 19, hy - 9, 3, 38, "#2a2832");
  pxAnel(g, hx + 19, hy + 20, 7, 9, CONTORNO, -0.95 * Math.PI, -0.05 * Math.PI);
}

function figura(g: Contexto, assento: Assento, traje: TrajePiloto, pose: PoseCabine): Figura {
  const { hx, hy, e } = assento;
  const E = (v: number): number => Math.round(v * e);
  const vis = traje.vis ?? visDoMacacao(traje);
  const rgb = hexRgbP(vis.roupa);
  // Black overalls would be a hole in the dark cabin.
  const roupa = lumi(...rgb) < 46 ? mixP(rgb, BRANCO, 0.16) : rgb;
  const { c, y } = pose;
  const frente = c > 0;
  // Only the sign of `c` counts. The head travels further than the torso, 4 pixels against 2 at
  // scale 1 when leaning forwards, so he tilts instead of sliding. The minimums keep the lean
  // visible on small seats.
  const cabeca = c < 0 ? -Math.max(2, E(2.6)) : frente ? Math.max(3, E(4)) : 0;
  const torso = c < 0 ? -1 : frente ? Math.max(1, E(2)) : 0;
  return {
    g,
    assento,
    vis,
    tons: tonsRoupa(roupa),
    pose,
    E,
    B: (v) => Math.round(v * e * KB_PILOTO),
    tx: hx + torso,
    yP: hy + y + E(10),
    cabeca: [hx + cabeca, hy + y + (frente ? Math.max(1, E(1.5)) : 0)],
    fem: traje.fem ? 1 : 0,
  };
}

/** Paints the driver from the far arm to the helmet. */
function pintaFigura(f: Figura, traje: TrajePiloto, b: Build, alavancas: AlavancasPiloto): void {
  const { g, assento, vis, tons, pose, E } = f;
  const { e, vol } = assento;
  const giro = pose.g * PIL_GIRO;
  const pegada = poseVolante(assento, b, giro);
  const postas = alavancasNaPose(alavancas, pose, E);
  const peca = naMao(f, pegada.ca, postas);
  // One point serves both as the end of the near arm and as the place of the hand, which keeps
  // them joined.
  const mao = peca ?? pegada.ca;
  // The grip at turn 0 is passed just for the arm's length; the hands themselves follow the turned
  // wheel.
  const bracos = bracosDe(f, poseVolante(assento, b, 0), mao, pegada.la);

  pintaBraco(g, bracos.longe, vis, tons);
  pintaMao(g, { em: pegada.la, e, longe: true }, vis);
  volanteNaJanela(g, ...vol, e, b.volanteDir, giro, true);
  // A bare head goes under the torso, so the collar overlaps the neck. A helmet is painted at the
  // very end instead, over shoulders and arms.
  if (traje.semCap) pintaCabeca(f);
  pintaTorso(f);
  if (vis.macacao) pintaMacacao(f);
  else pintaCalca(f);
  if (cabineDe(b).cinto) pintaCintos(f);
  // A lever in use, or being reached for, is painted before the near arm so that the hand closes
  // over it. Otherwise the levers come after the arm and stand in front of it.
  if (peca) pintaAlavancas(f, postas);
  pintaBraco(g, bracos.perto, vis, tons);
  pintaMao(g, { em: mao, e, longe: false, polegar: pose.m === "d" }, vis);
  if (!peca) pintaAlavancas(f, postas);
  marcaDoVolante(g, pegada.topo, volanteDe(b.volanteDir));
  if (!traje.semCap) pintaCapacete(f, traje, b);
}

/** The layer that drivers are painted on. */
const camadaLimpa = rascunho();

/**
 * Paints the driver behind the glass of a body and returns his pixels, 1 for each; null where the car draws its driver
 * itself or has no place for one.
 */
export function pilotoNaJanela(
  c: Tela,
  g: Contexto,
  id: string,
  v: Vidros,
  traje: TrajePiloto,
  b: Build,
  pose: PoseCabine | null,
): Uint8Array | null {
  const dados = dadosVisuais(id);
  // Leaves before the shared layer is touched.
  if (!dados || dadosDrg(id)) return null;
  const assento = assentoDe(dados, v);
  const { hx, hy } = assento;
  // The layer takes the car canvas's size, so positions are the same on both and need no
  // conversion.
  const [, gi] = camadaLimpa(c.width, c.height);
  if (!v.rampa) semCabine(gi, hx, hy);
  pintaFigura(figura(gi, assento, traje, pose ?? POSE_PARADA), traje, b, alavancasPiloto(assento, v, b, id));
  // The region around the head is cut to the canvas: with `hx` 30 on a canvas 80 wide it runs from
  // 0 to 80, not from −16 to 96. A part of the figure that should reach further needs wider
  // margins here.
  return porTrasDoVidro(g, gi, v, {
    de: [Math.max(0, hx - 46), Math.max(0, hy - 32)],
    ate: [clamp(hx + 66, 0, c.width), clamp(hy + 70, 0, c.height)],
    forca: v.rampa ? 0.68 : 0.72,
  });
}

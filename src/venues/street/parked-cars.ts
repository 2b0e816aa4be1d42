import { drawCar, pecasDoCarro } from "../../art";
import { mkBuild } from "../../catalogue";
import { type Build, MAN, carMetaKey } from "../../core";
import { canvasDe } from "../../platform";
import {
  pxDisco,
  modoDaRua,
  pincelCen,
  rngCen,
  sorteia,
  claCor,
  escCor,
  hx2,
  type PaletaCena,
  retCen,
} from "../../shell";
import type { LuzCena, PecaPintada } from "../scenery-records";

const W = 720;
const H = 100;

// ── with the game's own cars ──

/** Painted at double size: the car art is finer than the scenery. */
const ESC = 0.5;
/** Size of the parked cars beside one that races. */
const TAMANHO = 0.8;
/** Left end of a car, the distance to the next one, and the row under the wheels. */
const X0 = 8;
const PASSO = 237.8;
const CHAO = 96;

const ESTACIONADOS: readonly { id: string; b: Partial<Build> }[] = [
  { id: "imperial_cupe", b: {} },
  { id: "fernao", b: {} },
  { id: "imperial_cupe", b: { paint: "marrom" } },
];

/** Makes the parked cars bit by bit: all of it takes a while. */
export function* preparaEstacionados(): Generator {
  const [, g] = canvasDe(1, 1);
  for (const { id, b: pecas } of ESTACIONADOS) {
    const b = mkBuild(id, pecas);
    yield* pecasDoCarro(id, b);
    yield drawCar(g, id, b, 0, 0);
  }
}

/** Three cars at the kerb. Throws while their art isn't loaded: a gap would stay in the scenery for good. */
export function carrosParadosArteCen(Pal: PaletaCena): PecaPintada & { esc: number } {
  const [tela, g] = canvasDe(W / ESC, H / ESC);
  const luzes: LuzCena[] = [];
  const e = TAMANHO / ESC;
  g.save();
  g.scale(e, e);
  ESTACIONADOS.forEach(({ id, b: pecas }, i) => {
    const b = mkBuild(id, pecas);
    const tamanho = MAN?.cars?.[carMetaKey(id, b)]?.size;
    const x = X0 + PASSO * i;
    if (!tamanho || !drawCar(g, id, b, x / TAMANHO, CHAO / TAMANHO)) throw new Error("arte não carregada: " + id);
    if (!Pal.ehNoite) return;
    const [w, h] = tamanho;
    const y = Math.round(CHAO - TAMANHO * Math.max(14, 0.3 * h));
    if (i === 1) luzes.push({ x: Math.round(x + 6), y, tipo: "glow", cor: "#ff3020", r: 10 });
    else luzes.push({ x: Math.round(x + TAMANHO * w - 6), y, tipo: "glow", cor: "#fff0c8", r: 18 });
  });
  g.restore();

  if (Pal.amb.some((canal) => canal < 250)) {
    const [copia, gCopia] = canvasDe(tela.width, tela.height);
    gCopia.drawImage(tela, 0, 0);
    g.globalCompositeOperation = "multiply";
    retCen(g, "#" + Pal.amb.map((canal) => hx2(1.15 * canal)).join(""), 0, 0, tela.width, tela.height);
    // The light fell on the air around the cars too.
    g.globalCompositeOperation = "destination-in";
    g.drawImage(copia, 0, 0);
    g.globalCompositeOperation = "source-over";
  }
  return { c: tela, luzes, esc: ESC };
}

// ── without them ──

const U = 2.4;
const LATAS = ["#3a5a8a", "#8a2a2a", "#2a2a30", "#c8c8c8", "#4a6a3a"];

/** Three plain cars, for the time before the art is there. */
export function carrosParadosCen(Pal: PaletaCena, seed: number): PecaPintada {
  const [tela, g] = canvasDe(W, H);
  const luzes: LuzCena[] = [];
  const r = rngCen(seed);
  const { c } = pincelCen(g, Pal, modoDaRua(Pal));
  const chao = 94;
  for (let i = 0; i < 3; i++) {
    const x = (10 + 96 * i) * U;
    const lata = c(sorteia(r, LATAS));
    /** In units, from the car's left end and up from the ground. */
    const ret = (cor: string, dx: number, alto: number, w: number, h: number): void =>
      retCen(g, cor, Math.round(x + dx * U), Math.round(chao - alto * U), Math.round(w * U), Math.round(h * U));
    ret(lata, 0, 14, 78, 10);
    ret(lata, 16, 24, 40, 10);
    ret(c("#1a2230"), 20, 22, 14, 7);
    ret(c("#1a2230"), 37, 22, 15, 7);
    ret(claCor(lata, 0.2), 0, 14, 78, 2 / U);
    ret(escCor(lata, 0.3), 0, 6, 78, 2 / U);
    ret(escCor(lata, 0.3), 35, 13, 1 / U, 8);
    for (const dx of [16, 62]) {
      const cx = Math.round(x + dx * U);
      const cy = Math.round(chao - 3 * U);
      pxDisco(g, cx, cy, Math.round(6 * U), c("#16161a"));
      pxDisco(g, cx, cy, Math.round(3 * U), c("#8a8a90"));
    }
    const deTras = i === 1;
    if (deTras) ret(Pal.ehNoite ? "#ff3a2a" : c("#c8302a"), 0, 12, 3, 3);
    else ret(Pal.ehNoite ? "#fff6d8" : c("#e8e8e0"), 75, 12, 3, 3);
    if (!Pal.ehNoite) continue;
    const luz = deTras ? { dx: 1, cor: "#ff3020", r: 14 } : { dx: 77, cor: "#fff0c8", r: 22 };
    luzes.push({
      x: Math.round(x + luz.dx * U),
      y: Math.round(chao - 11 * U),
      tipo: "glow",
      cor: luz.cor,
      r: luz.r,
    });
  }
  return { c: tela, luzes };
}

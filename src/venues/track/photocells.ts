import type { Contexto, Tela } from "../../platform";
import type { EstadoCena } from "../../core";
import { VW, sprBrilho, type PaletaCena, retCen, sprCen, chaveDaLuz } from "../../shell";
import { LEN, SIXTY } from "../../sim";
import { PISTA_Y } from "../ground/ground-rows";
import { fimDaPista, rastroCen, xDaPista } from "../ground/ground-strip";
import { pistaObjetosCen } from "./track-objects";
import { pincel, type XDaPista } from "./track-signs";

/** Where a unit stands: on the far stripe, between the lanes, or on the near stripe. */
type TipoDeFotocelula = "fora" | "meio" | "dentro";
type Grupo = "chao" | "meio" | "perto";

/** Row under the units of each depth. */
export const FOTO_Y = {
  fora: PISTA_Y.ext1 + 1,
  meio: Math.round((PISTA_Y.mid0 + PISTA_Y.mid1) / 2) + 2,
  perto: PISTA_Y.int0 + 3,
} as const;

/** The pre-stage beam, m before the stage beam. */
export const FOTO_PRE = -0.18;

export type MarcaFoto = readonly [m: number, tipo: "stage" | "60" | "201" | "fim"];

/** Where a race of that length is timed. */
export const marcasFotoCen = (fimM: number): MarcaFoto[] => [
  [0, "stage"],
  [SIXTY, "60"],
  ...(fimM > LEN + 1 ? [[LEN, "201"] as const] : []),
  [fimM, "fim"],
];

/** Where the units of a course of `fimM` metres stand; asked for in every frame of a race. */
let doCurso: { fimM: number; unidades: number[] } | null = null;
function unidadesDoCurso(fimM: number): readonly number[] {
  if (doCurso?.fimM !== fimM) {
    const unidades = marcasFotoCen(fimM).flatMap(([m, tipo]) => (tipo === "stage" ? [m + FOTO_PRE, m] : [m]));
    doCurso = { fimM, unidades };
  }
  return doCurso.unidades;
}

// ── units ──

function unidadeDeLonge(g: Contexto, Pal: PaletaCena): void {
  const ret = pincel(g, Pal);
  ret("#1a1a22", 4, 7, 2, 10);
  ret("#1a1a22", 1, 15, 8, 2);
  ret("#e0b02a", 4, 8, 1, 7);
  ret("#14131c", 0, 0, 10, 8);
  ret("#d8dce4", 1, 1, 8, 6);
  ret("#e2661f", 2, 2, 6, 4);
  ret("#ffb070", 2, 2, 3, 1);
}

interface Medidas {
  w: number;
  h: number;
  /** Left edge and size of the head, and the row where the post leaves it. */
  x0: number;
  hw: number;
  hh: number;
  poste: number;
}

function unidadeDePerto(g: Contexto, Pal: PaletaCena, { w, h, x0, hw, hh, poste }: Medidas): void {
  const ret = pincel(g, Pal);
  const px = Math.floor(w / 2) - 1;
  ret("#0c0c10", px - 1, poste, 4, h - 1 - poste);
  for (let y = poste; y <= h - 3; y += 2)
    ret((y - poste) % 4 ? "#14131c" : "#e0b02a", px, y, 2, Math.min(2, h - 2 - y));
  ret("#2a2a32", px - 3, h - 2, 8, 2);
  ret("#6a6a74", px - 3, h - 2, 8, 1);

  ret("#0c0c10", x0, 1, hw + 2, hh + 2);
  ret("#3a3a46", x0 + 1, 2, hw, hh);
  ret("#5a5a68", x0 + 1, 2, hw, 1);
  ret("#0c0c10", x0 - 1, 0, hw + 4, 2);
  ret("#e0b02a", x0 + 2, hh - 1, hw - 4, 2);
  const lampada = Pal.ehNoite ? "#ff4a3a" : Pal.c("#c8201a", 0);
  retCen(g, lampada, x0 + hw - 2, 3, 2, 2);
  retCen(g, lampada, x0 + 1, 3, 2, 2);
  ret("#ffd0c8", x0 + hw - 2, 3, 1, 1);
}

const MEDIDAS: Readonly<Record<"meio" | "dentro", Medidas>> = {
  meio: { w: 12, h: 20, x0: 1, hw: 9, hh: 6, poste: 8 },
  dentro: { w: 16, h: 26, x0: 1, hw: 12, hh: 8, poste: 10 },
};

export function sprFotocelulaCen(Pal: PaletaCena, tipo: TipoDeFotocelula): Tela {
  const chave = `foto|${tipo}|${chaveDaLuz(Pal)}`;
  if (tipo === "fora") return sprCen(chave, 10, 17, (g) => unidadeDeLonge(g, Pal));
  const medidas = MEDIDAS[tipo];
  return sprCen(chave, medidas.w, medidas.h, (g) => unidadeDePerto(g, Pal, medidas));
}

// ── on the track ──

/** Rows of the two lanes that a beam crosses. */
const FEIXES = [
  [FOTO_Y.fora, PISTA_Y.mid0],
  [PISTA_Y.mid1, FOTO_Y.perto],
] as const;

function feixe(g: Contexto, x: number, aceso: boolean, noite: boolean): void {
  if (x < -4 || x > VW + 4) return;
  g.globalAlpha = aceso ? 0.6 : noite ? 0.3 : 0.2;
  g.fillStyle = aceso ? "#ff4a30" : "#d83020";
  for (const [de, ate] of FEIXES) for (let y = de; y < ate; y += 4) g.fillRect(x, y, 1, 2);
  g.globalAlpha = 1;
}

function cabo(g: Contexto, de: number, ate: number): void {
  if (ate <= 0 || de >= VW) return;
  retCen(g, "rgba(10,10,14,0.55)", Math.max(0, de), 268, Math.min(VW, ate) - Math.max(0, de), 1);
}

/** How each depth is drawn; after dark a red light burns this far from the right edge and the top of a unit. */
const GRUPOS: Readonly<Record<Grupo, { tipo: TipoDeFotocelula; y: number; luz?: readonly [x: number, y: number] }>> = {
  chao: { tipo: "fora", y: FOTO_Y.fora },
  meio: { tipo: "meio", y: FOTO_Y.meio, luz: [3, 4] },
  perto: { tipo: "dentro", y: FOTO_Y.perto, luz: [4, 5] },
};

/** The photocells of one depth; with the ground also the start beams, lit up to `aceso`, and the cable. */
export function fotocelulasCen(
  g: Contexto,
  X: XDaPista,
  fimM: number,
  Pal: PaletaCena,
  rastro: number,
  grupo: Grupo = "chao",
  aceso = 0,
): void {
  if (grupo === "chao") {
    feixe(g, X(FOTO_PRE), aceso >= 1, Pal.ehNoite);
    feixe(g, X(0), aceso >= 2, Pal.ehNoite);
    cabo(g, X(-1), X(fimM + 2));
  }
  const { tipo, y, luz } = GRUPOS[grupo];
  for (const m of unidadesDoCurso(fimM)) {
    const sx = X(m);
    if (sx < -40 || sx > VW + 40) continue;
    const s = sprFotocelulaCen(Pal, tipo);
    const x = sx - Math.floor(s.width / 2);
    const topo = y - s.height;
    g.drawImage(s, x, topo);
    if (rastro) {
      g.globalAlpha = 0.22;
      g.drawImage(s, x + Math.round(0.4 * rastro), topo);
      g.globalAlpha = 1;
    }
    if (!luz || !Pal.ehNoite) continue;
    const brilho = sprBrilho("#ff3a2a", 5);
    g.globalCompositeOperation = "lighter";
    g.drawImage(brilho, x + s.width - luz[0] - 5, topo + luz[1] - 5);
    g.globalCompositeOperation = "source-over";
  }
}

/** The photocells of one depth in a race frame, with "meio" also the objects of the start. */
export function fotocelulasCorrida(g: Contexto, cam: number, est: EstadoCena, grupo: "meio" | "perto"): void {
  const { C } = est;
  if (!C?.chao.trechos || !est.marcos) return;
  const X = xDaPista(cam);
  const fimM = fimDaPista(est.corrida);
  const rastro = rastroCen(est.dpx);
  fotocelulasCen(g, X, fimM, C.pal, rastro, grupo);
  if (grupo === "meio" && !est.semEquipe) pistaObjetosCen(g, X, fimM, C.pal, rastro, "meio");
}

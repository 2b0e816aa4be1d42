/*
 * Builds what passes in front of the cars: a painted band that repeats every 720 px, and a list of
 * objects that repeats every 2400 px. The venue type chooses between a track wall and a pavement,
 * and with it the object list and the rows they stand on. The work is a generator that pauses
 * wherever camadaCen does, and C.frente is set only when it has run to its end. Band and objects
 * draw from separately seeded random streams, so the painting doesn't move the objects.
 */
import type { Contexto } from "../../platform";
import { rngCen, escCor, type ModoDeLuz, type PaletaCena, retCen } from "../../shell";
import { type NomeNaFrente, sprDaFrente } from "./foreground-objects";
import { camadaCen } from "../layers";
import type { CenarioMontado, ObjetoFrente } from "../scenery-records";
import { marcaPistaCen } from "../track/sponsor-marks";
import { anuncioCen } from "../track/track-ads";

export type TipoDeFrente = "rua" | "avenida" | "pista" | "festa";

const P = 720;
const H = 52;
/** The objects repeat after this many px. */
const U = 2400;

/** What stands where, as a fraction of the object period. */
type NaFrente = readonly (readonly [NomeNaFrente, number])[];

/**
 * Fractions rise along each list, and "festa" uses the "pista" one.
 */
const OBJETOS: Readonly<Record<"pista" | "avenida" | "rua", NaFrente>> = {
  pista: [
    ["marcador", 0.08],
    ["mato", 0.2],
    ["bandeirola", 0.3],
    ["postePista", 0.42],
    ["marcador", 0.55],
    ["mato", 0.66],
    ["bandeirola", 0.8],
    ["marcador", 0.92],
  ],
  avenida: [
    ["jersey", 0.06],
    ["tambor", 0.2],
    ["mato", 0.3],
    ["poste", 0.44],
    ["cone", 0.56],
    ["jersey", 0.66],
    ["mato", 0.82],
    ["tambor", 0.9],
  ],
  rua: [
    ["sacos", 0.08],
    ["hidr", 0.2],
    ["poste", 0.36],
    ["cone", 0.48],
    ["moto", 0.6],
    ["mato", 0.74],
    ["poste", 0.86],
    ["mato", 0.94],
  ],
};

/** Bottom rows: tall poles run out of the screen, track objects stand on the wall, the others on the pavement. */
const BASE_POSTE = 410;
const BASE_MURO = 359;
/**
 * The farthest row; frenteCen moves each object up to 21 px nearer.
 */
const BASE_CALCADA = 368;

/**
 * Each blade takes its x, its top and its height from `r` in that order; `topo` shares the stream,
 * so another draw in it would shift all later blades.
 */
function grama(g: Contexto, r: () => number, cor: string, topo: (r: () => number) => number, n: number): void {
  g.fillStyle = cor;
  for (let i = 0; i < n; i++) {
    const x = Math.floor(P * r());
    const y = topo(r);
    g.fillRect(x, y, 1, 2 + Math.floor(3 * r()));
  }
}

/** A low wall with sponsor boards; an event paints its top edge in blocks. */
function muro(g: Contexto, r: () => number, Pal: PaletaCena, m: ModoDeLuz, faixa: string | undefined): void {
  const face = escCor(Pal.c("#a29fab", m), 0.3);
  const ret = (cor: string, ...onde: [number, number, number, number]): void => retCen(g, cor, ...onde);
  ret(escCor(Pal.c("#dcdae2", m), 0.15), 0, 6, P, 4);
  // Blocks of 24 px with gaps of 24: the 48 px step fits 15 times into P, so the pattern joins
  // where the band repeats.
  if (faixa) for (let x = 0; x < P; x += 48) ret(Pal.c(faixa, m), x, 6, 24, 4);
  ret(face, 0, 10, P, 42);
  for (let x = 0; x < P; x += 96) ret(escCor(face, 0.25), x, 10, 2, 42);
  // Boards start at 20, 200, 380 and 560 px, sponsor marks and adverts in turn.
  for (let i = 0; i < 4; i++) {
    if (i % 2) anuncioCen(g, 180 * i + 20, 18, 110, 14, 3 * i + 2, Pal, m);
    else marcaPistaCen(g, i / 2 + 1, 180 * i + 20, 18, 110, 14, Pal, m);
  }
  // Painted after the boards to darken them along with the wall, and before the grass, which keeps
  // its full colour.
  ret("rgba(0,0,0,0.25)", 0, 10, P, 42);
  grama(g, r, Pal.c("#4a7a32", m), (r) => 4 - Math.floor(4 * r()), 70);
}

/** A slab is missing: earth, its broken edge and what grows there. */
function buraco(g: Contexto, Pal: PaletaCena, m: ModoDeLuz, x: number, y: number, w: number, h: number): void {
  for (let j = 0; j < h; j++) {
    // Ragged sides without a random draw: for x = 100 the first three rows start 1, 0 and 2 px in.
    // The sides take at most 5 px together, so `w` has to be larger than that.
    const recuo = (j * 5 + x) % 3;
    retCen(g, Pal.c(j ? "#5a4a3a" : "#2e261e", m), x + recuo, y + j, w - recuo - ((j * 7 + y) % 4), 1);
  }
  for (let k = 2; k < w - 2; k += 4) {
    // The remainder keeps pebbles on rows 1 to h - 1 of the hole; Math.max avoids a remainder by
    // zero when h is 1.
    retCen(g, Pal.c("#7a6a52", m), x + k, y + 1 + (k % Math.max(1, h - 1)), 2, 1);
    // Taller blades start higher by the same amount, so all of them end on the hole's bottom edge.
    retCen(g, Pal.c("#4a7a32", m), x + k, y + h - 3 - (k % 3), 1, 3 + (k % 3));
  }
}

/** Kerb and pavement; the industrial avenue is dirtier. */
function calcada(g: Contexto, r: () => number, Pal: PaletaCena, m: ModoDeLuz, avenida: boolean): void {
  const ret = (cor: string, ...onde: [number, number, number, number]): void => retCen(g, cor, ...onde);
  const guia = Pal.c("#c0bcb4", m);
  ret(guia, 0, 2, P, 3);
  ret(escCor(guia, 0.3), 0, 5, P, 2);
  ret(Pal.c(avenida ? "#7e7a72" : "#8e8a82", m), 0, 7, P, 45);
  for (let x = 0; x < P; x += 48) ret("rgba(0,0,0,0.22)", x, 7, 1, 45);
  ret("rgba(0,0,0,0.22)", 0, 26, P, 1);
  for (let i = 0; i < 260; i++) {
    const cor = r() < 0.5 ? "0,0,0" : "255,255,255";
    const alfa = 0.05 + 0.08 * r();
    const x = Math.floor(P * r());
    ret(`rgba(${cor},${alfa.toFixed(3)})`, x, 8 + Math.floor(43 * r()), 2, 1);
  }
  if (avenida) {
    for (let i = 0; i < 7; i++) {
      const x = Math.floor(700 * r());
      // Tops from 12 to 41 and heights from 4 to 9 keep a hole below the kerb and inside the
      // band's 52 rows.
      const y = 12 + Math.floor(30 * r());
      const w = 10 + Math.floor(14 * r());
      buraco(g, Pal, m, x, y, w, 4 + Math.floor(6 * r()));
    }
  }
  grama(g, r, Pal.c("#4a7a32", m), (r) => 2 - Math.floor(3 * r()), 50);
}

/** Gives the scenery the strip that passes in front of the cars. */
export function* frenteCen(C: CenarioMontado, Pal: PaletaCena, tipo: TipoDeFrente): Generator<null> {
  const pista = tipo === "pista" || tipo === "festa";
  const m: ModoDeLuz = !Pal.ehNoite ? 0 : pista ? 1 : 3;
  // `yield*` hands the pauses of camadaCen on to the caller and gives back the finished layer.
  const banda = yield* camadaCen(P, H, [
    {
      seed: 61,
      pinta: (g, r) => (pista ? muro(g, r, Pal, m, C.festa?.corFaixa) : calcada(g, r, Pal, m, tipo === "avenida")),
    },
  ]);
  const r = rngCen(57);
  const objs = OBJETOS[pista ? "pista" : tipo].map(([nome, fracao]): ObjetoFrente => {
    const alto = nome === "poste" || nome === "postePista";
    // Up to 30 px either way: 0.08 gives 192, so 162 to 222. Neighbours in the lists are at least
    // 192 px apart, so they can't change places.
    const u = Math.round(U * fracao + 60 * (r() - 0.5));
    // Only pavement objects draw a second number here; swapping a pole for one of them shifts
    // whatever comes after it in the list.
    const base = alto ? BASE_POSTE : pista ? BASE_MURO : BASE_CALCADA + Math.floor(22 * r());
    return { s: sprDaFrente(nome, Pal, m), u, alto: alto ? 1 : 0, base };
  });
  C.frente = { f: 1.45, y: 352, U, banda, objs };
}

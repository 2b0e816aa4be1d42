/*
 * Works out what hair shows at one point of a head in profile, facing right with y growing
 * downwards: a colour, a shaved shade, or nothing. The styles are plain functions of the point and
 * the hair's tone ramp, kept in two tables by style id. `cabeloEm` asks the table of overlays
 * first and falls through to the cut where the overlay has nothing. No state is kept, so points
 * can be asked in any order.
 */
import type { AparenciaPiloto, Rgb } from "./driver-record";
import { dentroPolP, elipseP, hexRgbP } from "../drawing/primitives";

/** What hair leaves at a point of the head: a colour, or a shaved shade of 0..1 on the skin. */
export interface Cabelo {
  /**
   * The styles fill either this or `sombra`: a colour replaces the skin, a shade is blended into
   * it.
   */
  cor?: Rgb;
  sombra?: number;
  /** Nothing covers it, not even the ear. */
  porCima?: boolean;
}

type Em = readonly [x: number, y: number];

/** The skull grown by `v`. */
export const toucaP = (x: number, y: number, v: number): boolean => elipseP(x, y, 14.2, 12.6, 8.6 + v, 8.4 + v);

/** Hair of thickness `v`, from the forehead past the ear down to the nape. */
function corte(x: number, y: number, v: number, nuca: number): boolean {
  // Lower edge of the hair: it rises towards the forehead and drops towards the nape until `nuca`
  // stops it. At x = 19.3 it lies at 10.1, at x = 10.3 at 18.55.
  const limite = x >= 15.3 ? 14.3 - 1.05 * (x - 15.3) : Math.min(nuca, 14.3 + 0.85 * (15.3 - x));
  return y < limite && toucaP(x, y, v);
}

const costeleta = (x: number, y: number): boolean => x >= 14 && x <= 15.9 && y >= 12.6 && y <= 17.4;

/** Hair in the light from above. */
function tomCabelo(x: number, y: number, c: readonly Rgb[]): Rgb {
  // The small sheen lies inside the next ellipse, so it has to be tested first to show at all.
  if (elipseP(x, y, 16.2, 7.2, 3.6, 1.1)) return c[1];
  if (elipseP(x, y, 15.2, 8.5, 6.4, 2.7)) return c[2];
  return (x < 9.6 && y > 11.5) || y > 16.6 ? c[4] : c[3];
}

type Estilo = (x: number, y: number, c: readonly Rgb[], naCara: boolean) => Cabelo | null;

const degrade =
  (v: number): Estilo =>
  (x, y, c) => {
    // Full hair stays on top and in front; behind, below 10.2, only the bare skull is shaded,
    // fainter downwards: 0.62 at y = 11, 0.36 at 13, 0.16 at 16.
    if (corte(x, y, v, 19) && (y < 10.2 || x >= 15.3)) return { cor: tomCabelo(x, y, c) };
    if (!corte(x, y, 0, 18.8) && !costeleta(x, y)) return null;
    return { sombra: y < 12.4 ? 0.62 : y < 15 ? 0.36 : 0.16 };
  };

const comum =
  (v: number, nuca = 19.6): Estilo =>
  (x, y, c) =>
    corte(x, y, v, nuca) || costeleta(x, y) ? { cor: tomCabelo(x, y, c) } : null;

const COMUM = comum(1.2);

const ESTILOS: Readonly<Record<string, Estilo>> = {
  careca: () => null,
  calvo: (x, y, c) =>
    (corte(x, y, 0.3, 19.5) || costeleta(x, y)) && y > 10.4 && x < 15.9 ? { cor: tomCabelo(x, y, c) } : null,
  maquina: (x, y) => (corte(x, y, 0, 18.6) || costeleta(x, y) ? { sombra: 0.5 } : null),
  degrade_curto: degrade(1.3),
  degrade_medio: degrade(2.2),
  degrade_grande: degrade(3.1),
  moicano: (x, y, c) => {
    if (toucaP(x, y, 3) && y < 7.6 && x > 7 && x < 21.5) return { cor: tomCabelo(x, y, c) };
    return corte(x, y, 0, 18.4) || costeleta(x, y) ? { sombra: 0.42 } : null;
  },
  blackpower: (x, y, c, naCara) => {
    // The forehead is cut out along a slope: at x = 20.6 it begins below y = 8.1.
    const testa = x > 15.6 && y > 9.6 - 0.3 * (x - 15.6);
    return elipseP(x, y, 13, 9.6, 12.4, 10.4) && !testa && !(naCara && y > 12) ? { cor: tomCabelo(x, y, c) } : null;
  },
  cacheado: (x, y, c) => {
    // Runs from -1 to 1, so the thickness waves between 1.2 and 3.2 and gives a curly outline.
    const cacho = 0.5 * Math.sin(1.9 * x) + 0.5 * Math.cos(2.1 * y);
    if (!corte(x, y, 2.2 + cacho, 20.4) && !costeleta(x, y)) return null;
    return { cor: (Math.floor(0.9 * x) + Math.floor(0.9 * y)) % 3 === 0 ? c[2] : tomCabelo(x, y, c) };
  },
  curto: comum(0.9),
  para_tras: (x, y, c) => {
    const fio = Math.floor(0.8 * y + 0.25 * x) % 3 === 0;
    return corte(x, y, 1.5, 19.6) || costeleta(x, y) ? { cor: fio ? c[2] : tomCabelo(x, y, c) } : null;
  },
  comprido: comum(1.2, 21.5),
  volumoso: comum(2.2, 21.5),
  trancas: comum(1.2, 21.5),
};

const RABO: readonly Em[] = [
  [7.2, 8.2],
  [3.2, 9.4],
  [1.6, 13],
  [1.8, 20],
  [3.8, 23.4],
  [5.4, 18],
  [6, 12.6],
];

const solto =
  (x0: number): Estilo =>
  (x, y, c) => {
    // `x0` is the back edge; the front edge draws in below y = 22, from 12.2 to 11.24 at y = 30.
    if (x < x0 || x > 12.2 - 0.12 * Math.max(0, y - 22) || y < 10 || y > 31) return null;
    return { cor: x < 6.6 ? c[4] : Math.floor(1.1 * x) % 3 === 0 ? c[2] : c[3] };
  };

/** What stands out from the cut: it lies over it. */
const POR_CIMA: Readonly<Record<string, Estilo>> = {
  topete: (x, y, c) => (elipseP(x, y, 19.4, 5.6, 4, 2.9) ? { cor: y < 5.4 ? c[2] : c[3] } : null),
  espetado: (x, y, c) => {
    // Spikes 3.2 apart, the first with its tip at x = 9.6; they widen downwards until they meet
    // near y = 6.1.
    const ponta = y > 1.6 && y < 6.2 && x > 8 && x < 21 && Math.abs(((x - 8) % 3.2) - 1.6) < 0.34 * (y - 1.4);
    return ponta ? { cor: c[2] } : null;
  },
  comprido: solto(4.8),
  volumoso: solto(3.4),
  trancas: (x, y, c) => {
    // Even columns, 1.9 wide, are braids; odd ones are gaps through which the cut shows.
    if (x < 4.2 || x > 11.6 || y < 12 || y > 30 || Math.floor((x - 4.2) / 1.9) % 2) return null;
    return { cor: Math.floor(y / 1.6) % 2 ? c[4] : c[2] };
  },
  rabo: (x, y, c) => (dentroPolP(RABO, x, y) ? { cor: x < 3.4 ? c[4] : c[3] } : null),
  coque: (x, y, c) => (elipseP(x, y, 7.2, 5.4, 3.3, 3.1) ? { cor: y < 4.6 ? c[2] : c[3] } : null),
};

/**
 * The own-key test keeps an id such as "constructor" from finding an inherited member.
 */
const estiloDe = (tabela: Readonly<Record<string, Estilo>>, id: string): Estilo | undefined =>
  Object.hasOwn(tabela, id) ? tabela[id] : undefined;

/** The hair at a point of the head; `naCara` tells whether the face is there. */
export function cabeloEm(vis: AparenciaPiloto, x: number, y: number, naCara: boolean): Cabelo | null {
  const { cabelo, rc } = vis;
  if (cabelo === "rabo" && x >= 6 && x <= 7.6 && y >= 8.6 && y <= 11) {
    return { cor: hexRgbP(vis.roupa2), porCima: true };
  }
  // The fallback hangs on a missing style, not on an empty result: "careca" gives null and stays
  // bald, while "rabo", which has no cut of its own, gets the common one.
  return estiloDe(POR_CIMA, cabelo)?.(x, y, rc, naCara) ?? (estiloDe(ESTILOS, cabelo) ?? COMUM)(x, y, rc, naCara);
}

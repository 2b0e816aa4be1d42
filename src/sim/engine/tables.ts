/** Efficiency bell of a camshaft: peak rpm, width in rpm, volumetric efficiency at the peak, extra rpm of the limiter. */
export interface Comando {
  pk: number;
  w: number;
  ve: number;
  lim: number;
}

export interface Cabecote {
  ve: number;
  lim: number;
  /** Flow factor of the induction. */
  vaz: number;
  /** Degrees that a cooler chamber adds to the knock limit. */
  frio: number;
}

export interface Combustivel {
  /** Degrees added to the knock limit. */
  oct: number;
  /** Fuel mass per unit of air, petrol 1. */
  mult: number;
  nome: string;
  /** Share of nitromethane, and the same in %. */
  nm: number;
  pct: number;
  /** Lambda that it asks for, and that lambda against petrol's: every lambda is divided by it before it is judged. */
  lamReq: number;
  k: number;
}

/** Cams by part id. */
export const CAMS: Record<string, Comando> = {
  serie: { pk: 3600, w: 3000, ve: 0.86, lim: 0 },
  c270: { pk: 5300, w: 3000, ve: 0.94, lim: 300 },
  c290: { pk: 6400, w: 2900, ve: 1.0, lim: 700 },
  c310: { pk: 7400, w: 2800, ve: 1.05, lim: 1100 },
};

/** Cylinder heads by part id. */
export const CABECOTES: Record<string, Cabecote> = {
  serie: { ve: 1, lim: 0, vaz: 1, frio: 0 },
  preparado: { ve: 1.06, lim: 200, vaz: 1.1, frio: 0 },
  x8: { ve: 1.08, lim: 400, vaz: 1.15, frio: 1 },
  racing: { ve: 1.13, lim: 500, vaz: 1.3, frio: 0 },
  v16: { ve: 1.19, lim: 900, vaz: 1.4, frio: 0 },
  v20: { ve: 1.24, lim: 1100, vaz: 1.5, frio: 0 },
};

/**
 * Kinds of induction: cv per litre that they let through, the main jet that gives lambda 1 on petrol, and the time
 * in seconds in which the manifold follows the throttle.
 */
export const ALIM: Record<string, { cap: number; gic: number; tau: number }> = {
  dz: { cap: 150, gic: 128, tau: 0.04 },
  carb: { cap: 58, gic: 118, tau: 0.04 },
  carb2: { cap: 78, gic: 128, tau: 0.034 },
  weber: { cap: 100, gic: 138, tau: 0.026 },
  inj: { cap: 140, gic: 128, tau: 0.05 },
  itb: { cap: 170, gic: 138, tau: 0.018 },
  quad2: { cap: 92, gic: 134, tau: 0.03 },
};

const SEM_NM = { nm: 0, pct: 0, lamReq: 0.88, k: 1 };

/** Fuels by part id; a nitromethane blend gets a record of its own. */
export const FUEL: Record<string, Combustivel> = {
  diesel: { oct: 0, mult: 0.9, nome: "diesel", ...SEM_NM },
  gas: { oct: 0, mult: 1, nome: "gasolina", ...SEM_NM },
  etanol: { oct: 6, mult: 1.42, nome: "etanol", ...SEM_NM },
  metanol: { oct: 11, mult: 2.1, nome: "metanol", ...SEM_NM },
  nitrometano: { oct: 5.6, mult: 3.57, nome: "nitrometano", ...SEM_NM },
};

/** Ride-height ranges by suspension kind, mm. */
export const ALT_FAIXA: Record<string, [min: number, max: number]> = {
  serie: [-80, 0],
  drag: [-100, 20],
  regulavel: [-140, 50],
  ladder: [-140, 50],
  link4: [-140, 50],
};

export interface CaixaAr {
  /** mm that an axle may go lower, and mm of extra tyre clearance. */
  baixa: number;
  folga: number;
  /** Factor on the largest tyre diameter; inches added to the widest and the tallest slick. */
  pneu: number;
  larg: number;
  diam: number;
}

/** Wheel-well works. */
export const CAIXA_AR: Record<string, CaixaAr> = {
  serie: { baixa: 0, folga: 0, pneu: 1, larg: 0, diam: 0 },
  recorte: { baixa: 60, folga: 60, pneu: 1.05, larg: 0, diam: 0 },
  tubs: { baixa: 100, folga: 100, pneu: 1.12, larg: 4.5, diam: 2.5 },
};

/** Attitude: effects per cm of height or tilt, and cm that an axle may drop before its bump stop. */
export const ALT = {
  cg: 0.011,
  peso: 0.004,
  /** Tilt at which the weight shift saturates, cm. */
  sat: 6,
  batF: 6,
  batR: 7,
  /** cm more with any suspension but the factory one. */
  batCoil: 2,
  hop: 0.03,
  empina: 0.03,
};

/** Stiffness of roll cage and chassis. */
export const RIG_GAIOLA: Record<string, number> = { nao: 0, santo: 0.3, a: 1, b: 1.6 };
export const RIG_CHASSI: Record<string, number> = {
  monobloco: 0,
  costura: 0.35,
  reforcado: 0.8,
  tubular: 1,
  promod: 1.2,
};

/** Cars without springs; the shock grows per psi above and below the tyre's ideal pressure. */
export const SEM_SUSP = { k: 1.06, tau: 0.05, z: 0.6, choque: 0.07, psiAlto: 0.022, psiBaixo: 0.012, max: 0.3 };

/** The mechanic's setups: front and rear set for coilovers, anti-squat by rear bar. */
export const SUSP_MEC = {
  fwd: {
    F: { retF: 9, compF: 5, molaF: 7.5, preF: 7 },
    R: { compR: 9, retR: 2, molaR: 7, preR: 8 },
    asq: {} as Record<string, number>,
  },
  tracao: {
    F: { retF: 3, compF: 6, molaF: 3, preF: 3 },
    R: { compR: 4, retR: 7, molaR: 4.5, preR: 5 },
    asq: { ladder: 130, link4: 125 } as Record<string, number>,
  },
  empina: {
    F: { retF: 9, compF: 6, molaF: 5.5, preF: 7 },
    R: { compR: 5, retR: 6, molaR: 5, preR: 5 },
    asq: { ladder: 100, link4: 95 } as Record<string, number>,
  },
};

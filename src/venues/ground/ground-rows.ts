/** Top row, height and period of the ground textures. */
export const CEN_CHAO_Y = 192;
export const CEN_CHAO_H = 214;
export const CEN_CHAO_P = 480;

/** Rows on which the cars of the far and the near lane stand. */
export const FAIXAS_DO_CHAO = [250, 292] as const;

/** Rows of the three painted stripes; the far lane runs between the first two, the near one between the last two. */
export const PISTA_Y = { ext0: 206, ext1: 222, mid0: 260, mid1: 274, int0: 306, int1: 324 } as const;

/** Burnout box, m. */
export const PISTA_BURN = [-26, -2] as const;
/** The prepared surface ends this many metres behind the finish. */
export const PISTA_COLA = 40;
/** Metres behind the finish between which the far scene sinks on the braking climb. */
export const PISTA_SUBIDA = [62, 150] as const;

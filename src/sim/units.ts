/** Stands for the time of a run that was never finished, s. */
export const SEM_TEMPO = 99;

/** rpm of one radian a second. */
export const RPM_POR_RAD = 60 / (2 * Math.PI);

/** Gravity, m/s². */
export const G = 9.81;

/** The roller: equivalent mass in kg, drag and brake in N, and how much the straps press the driven axle on it. */
export const ROLO = {
  m: 700,
  atrito: 15,
  /** Times the square of the surface speed. */
  k2: 0.012,
  freio: 3000,
  cintas: 1.35,
};

/** Samples a second of simulated time. */
export const DINO_HZ = 50;
/** Steps a second. */
export const PASSOS_HZ = 600;

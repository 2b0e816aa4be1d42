/** Highest engine speed of the last run, by car: the memory of the big shift tachometer, which the save doesn't keep. */
export const PICO_GIRO = new Map<string, number>();

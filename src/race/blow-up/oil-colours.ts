/** Oil from its darkest tone on, and its highlight. */
export const OLEO = ["#120e08", "#1e170c", "#2b2212"] as const;
export const OLEO_BRILHO = "#6b5a32";

/** The room's second door, for the server: a run driven again from what its driver did. */
export * from "./inputs/drive-again";
export type { Fita } from "./inputs/tape";

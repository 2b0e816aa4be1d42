/** The room's second door, for the server: a run driven again from what its driver did, and what the track asks of it. */
export { faltaSegPassada } from "../workshop/buildable";
export * from "./inputs/drive-again";
export { type Fita, FITA_S } from "./inputs/tape";
export { fantasmaDoLog } from "./inputs/trace";

export {};

/** What the rooms below ask of `save`. */
declare module "../core/hooks" {
  interface Ganchos {
    /** Writes the loaded game, if there is one. False when the device refused. */
    guardaJogo?(): boolean;
  }
}

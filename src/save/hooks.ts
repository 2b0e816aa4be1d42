export {};

/** What the rooms below ask of `save`. */
declare module "../core/hooks" {
  interface Ganchos {
    /** Settings of one of the player's cars held no number and went back to the factory's. */
    acertoReparado?(carro: string, nomes: string[]): void;
    /** Writes the loaded game, if there is one. False when the device refused. */
    guardaJogo?(): boolean;
  }
}

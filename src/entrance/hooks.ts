export {};

/** What other rooms ask of `entrance`. */
declare module "../core/hooks" {
  interface Ganchos {
    /** Loads the active profile and shows the title. */
    abrirTitulo?(): void;
    renderTitulo?(): void;
    /** The title's painted backdrop. */
    fundoTitulo?(o: { desfoca?: boolean; semCarro?: boolean }): HTMLElement;
  }
}

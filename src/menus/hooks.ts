export {};

/** What other rooms ask of `menus`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** Loads the active profile and shows the title. */
    abrirTitulo?(): void;
    renderTitulo?(): void;
    renderNovo?(): void;
    renderCreditos?(): void;
    /** Builds the settings into a container. */
    renderConfig?(onde: HTMLElement): void;
    /** The title's painted backdrop. */
    fundoTitulo?(o: { desfoca?: boolean; semCarro?: boolean }): HTMLElement;
    /** What changed from version to version. */
    modalChangelog?(): void;
    /** The settings wait for a key to bind. */
    esperandoTecla?(): boolean;
    /** The languages that the game speaks, by code, each under its own name. */
    Idioma?: {
      readonly IDIOMAS: Readonly<Record<string, string>>;
      readonly atual: string;
      trocar(codigo: string): Promise<unknown>;
    };
    /** The text in the player's language. */
    tr?(texto: string): string;
  }
}

export {};

/** What other rooms ask of `menus`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** The device's saved games and their backup. */
    modalPerfis?(): void;
    /** What was new in the last versions. */
    modalChangelog?(): void;
    renderNovo?(): void;
    /** Paints what the new driver's form shows first. */
    aqueceNovoPiloto?(): void;
    renderCreditos?(): void;
    /** Builds the settings into a container. */
    renderConfig?(onde: HTMLElement): void;
    /** Turns the settings to a tab. */
    abrirAbaConfig?(id: string): void;
    OtaTela?: {
      /** The update lights of the hub, and the update plaque of the title. */
      lugarOficina(): HTMLElement;
      lugarTitulo(): HTMLElement;
      /** Version, state and buttons of the update, for the settings. */
      secao(): HTMLElement;
      /** After an update: what is new, once a version. */
      aoChegarTitulo(): void;
    };
    /** The settings wait for a key to bind. */
    esperandoTecla?(): boolean;
  }
}

export {};

/** What other rooms ask of `platform` and may be missing. */
declare module "../core/hooks" {
  interface Ganchos {
    /** The update engine. */
    Atualizacao?: {
      /** This version opened well. */
      chegouNoTitulo?(): void;
      /** This version never reached the title: it may be rolled back. */
      falhouAbertura?(motivo: string): void;
    };
    OtaTela?: {
      /** The update lights of the hub, and the update plaque of the title. */
      lugarOficina?(): HTMLElement | null;
      lugarTitulo?(): HTMLElement | null;
      /** Version, state and buttons of the update, for the settings. */
      secao?(): HTMLElement | null;
      /** After an update: what is new, once a version. */
      aoChegarTitulo?(): void;
    };
  }
}

/** What other rooms ask of `platform` and may be missing. */
export interface GanchosPlatform {
  /** The update engine. */
  Atualizacao?: {
    /** This version opened well. */
    chegouNoTitulo?(): void;
    /** This version never reached the title: it may be rolled back. */
    falhouAbertura?(motivo: string): void;
  };
  /** The update lights of the hub. */
  OtaTela?: { lugarOficina?(): HTMLElement | null };
}

/** Where an error happened, when the thrown value doesn't tell. */
export interface LugarDoErro {
  arq?: string;
  lin?: number;
  col?: number;
}

export interface RelatorDeErros {
  /** True when the error was added to the banner, false when it was dropped. */
  relatar(erro: unknown, onde?: string, lugar?: LugarDoErro): boolean;
  /** The report that the player copies. */
  texto(): string;
  /** Turns the reporter off for this page. */
  desligar(): void;
  /** The last report that was copied. */
  copiado: string | null;
}

const daPagina = (): RelatorDeErros | undefined => (globalThis as { RQErro?: RelatorDeErros }).RQErro;

/** The error reporter, which runs ahead of the game. Without a page (tests, tools, worker) the console gets the error. */
export const RQErro: RelatorDeErros = {
  relatar(erro: unknown, onde?: string, lugar?: LugarDoErro): boolean {
    const relator = daPagina();
    if (relator) return relator.relatar(erro, onde, lugar);
    console.warn(onde ?? "erro", erro);
    return false;
  },
  texto: () => daPagina()?.texto() ?? "",
  desligar: () => daPagina()?.desligar(),
  get copiado() {
    return daPagina()?.copiado ?? null;
  },
};

/** Where an error happened, when the thrown value doesn't tell. */
export interface LugarDoErro {
  arq?: string;
  lin?: number;
  col?: number;
}

/** The error reporter. It runs ahead of the game; without a page (tests, tools, worker) the console gets the error. */
export const RQErro = {
  /** True when the error was added to the banner, false when it was dropped. */
  relatar(erro: unknown, onde?: string, _lugar?: LugarDoErro): boolean {
    console.warn(onde ?? "erro", erro);
    return false;
  },
  texto(): string {
    return "";
  },
  desligar(): void {},
};

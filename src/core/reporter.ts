import type { LugarDoErro, RelatorDeErros } from "../platform";

const daPagina = (): RelatorDeErros | undefined => (typeof window === "undefined" ? undefined : window.RQErro);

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

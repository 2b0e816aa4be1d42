import { el, fill } from "../../platform";
import { semDedo } from "../../shell";
import { SEM_CONEXAO } from "../account/error-texts";

let busca = (): Promise<void> => Promise.resolve();

/** Who knows the scripts says how they are fetched. */
export const poeBusca = (fn: () => Promise<void>): void => void (busca = fn);

let vindo: Promise<void> | null = null;

/** Brings everything that the doors lead to, once; a try that failed may be repeated. */
export function trazOnline(): Promise<void> {
  vindo ??= busca().catch((e: unknown) => {
    vindo = null;
    throw e;
  });
  return vindo;
}

/** Stands in an open window until its contents have arrived, and then asks for them. */
export function enquantoChega(chegou: () => void): HTMLElement {
  const texto = el("p", { class: "mut carregando" }, "Carregando…");
  trazOnline().then(
    () => semDedo(() => texto.isConnected && chegou()),
    (e: unknown) => {
      console.warn("[online]", e);
      texto.classList.remove("carregando");
      fill(texto, SEM_CONEXAO);
    },
  );
  return texto;
}

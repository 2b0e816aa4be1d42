import { ehDoJogo, partesDoErro } from "../early/error-kinds";

export interface ErroNaAbertura {
  msg: string;
  /** The code itself is broken: it fails at every opening. */
  fatal: boolean;
}

const FATAIS = ["SyntaxError", "ReferenceError"];

/** Uncaught errors that the page itself has to answer for; noise and extensions don't count against a version. */
export function ouveErrosDaAbertura(janela: EventTarget, aoErrar: (e: ErroNaAbertura) => void): () => void {
  const ouve = (evento: Event): void => {
    const { error, message, filename } = evento as Partial<ErrorEvent>;
    // A picture that failed to load reports itself as an event on its element.
    if (!error && !message) return;
    const { nome, msg, pilha } = partesDoErro(error ?? { name: "Erro", message });
    if (!ehDoJogo(nome, msg, pilha, filename ?? "", globalThis.location?.origin ?? "")) return;
    aoErrar({ msg: (message || msg || "erro").slice(0, 120), fatal: FATAIS.includes(nome) });
  };
  janela.addEventListener("error", ouve);
  return () => janela.removeEventListener("error", ouve);
}

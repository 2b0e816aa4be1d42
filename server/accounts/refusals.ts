import type { ErroDeCadastro, ErroDeConta } from "../../src/contract";

/** What goes back to the game as an error. */
export class Recusa extends Error {
  constructor(
    readonly status: number,
    readonly corpo: object,
  ) {
    super("recusado");
  }
}

const MUITAS = new Set<ErroDeConta>(["over_request_rate_limit", "over_email_send_rate_limit"]);

/** The game has the words for each code. */
export const recusa = (code: ErroDeConta) => new Recusa(MUITAS.has(code) ? 429 : 400, { code, message: "recusado" });

export const recusaCadastro = (erro: ErroDeCadastro) => new Recusa(400, { erro });

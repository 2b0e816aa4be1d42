import type { ErroDoServidor } from "../../src/contract/index.ts";
import { Recusa } from "../accounts/refusals.ts";
import { ErroDoBanco } from "../banco/banco.ts";

/** Statuses of the refusals that procedures give on purpose. */
const STATUS: Record<string, number> = {
  P0001: 400,
  P0002: 404,
  "28000": 400,
  PT409: 409,
  PT412: 412,
  PT401: 401,
  "42501": 403,
  PGRST202: 404,
  "23505": 409,
  // The call took too long, or waited too long for another one.
  "57014": 503,
  "55P03": 503,
  "40P01": 503,
};

export interface Resposta {
  status: number;
  corpo: object;
  /** Nobody refused this: something is broken. */
  falha: boolean;
}

/** What the game hears of an error. Only sentences that were written for players leave the server. */
export function respostaDoErro(e: unknown): Resposta {
  if (e instanceof Recusa) return { status: e.status, corpo: e.corpo, falha: false };
  if (e instanceof ErroDoBanco) {
    const { code, message, hint } = e;
    if (code === "PT401") return { status: 401, corpo: { code: "PGRST301", message }, falha: false };
    if (e.fora) return { status: 503, corpo: { code, message: "recusado" }, falha: true };
    // Values that don't fit, which the first check let through.
    if (/^2[23]/.test(code) && !(code in STATUS))
      return { status: 400, corpo: { code: "23514", message: "valor fora do limite" }, falha: false };
    if (code in STATUS) {
      const deles = /^(P000|28000|PT|PGRST)/.test(code);
      const corpo: ErroDoServidor = { code, message: deles ? message : "recusado", ...(hint && { hint }) };
      return { status: STATUS[code], corpo, falha: false };
    }
  }
  const { statusCode } = e as { statusCode?: number };
  if (statusCode && statusCode < 500)
    return { status: statusCode, corpo: { code: "forma", message: "pedido recusado" }, falha: false };
  return { status: 500, corpo: { code: "XX000", message: "falha no servidor" }, falha: true };
}

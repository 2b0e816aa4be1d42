import { RQ_CONFIG, S } from "../../core";
import { salvarDaConta } from "../../save";

declare module "../../core/records" {
  interface Save {
    /** Tells this save from the account's others; it travels with the save. */
    idJogo?: string;
  }
}

const BYTES = 12;
const VALIDO = /^j-[0-9a-f]{16,32}$/;

function sorteia(): Uint8Array {
  const bytes = new Uint8Array(BYTES);
  try {
    return crypto.getRandomValues(bytes);
  } catch {
    return bytes.map(() => Math.floor(256 * Math.random()));
  }
}

/** The id of the loaded save, made the first time that it is asked for. */
export function idJogo(): string {
  if (!VALIDO.test(S.idJogo ?? "")) {
    S.idJogo = `j-${Array.from(sorteia(), (n) => n.toString(16).padStart(2, "0")).join("")}`;
    salvarDaConta();
  }
  return S.idJogo!;
}

/** The same, as the server knows it: a beta's saves are others. */
export const idNoServidor = (): string => (RQ_CONFIG.beta ? idJogo().replace(/^j/, "b") : idJogo());

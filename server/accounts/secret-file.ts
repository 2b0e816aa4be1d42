import { randomBytes } from "node:crypto";
import { existsSync, linkSync, mkdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";

/** Whoever guesses the secret may sign in as anybody. */
export const SEGREDO_MIN = 32;

/** Half a secret, from a disk that was full, never gets its name; of two servers that start together both take the same. */
function faz(arquivo: string): void {
  const novo = `${arquivo}.${process.pid}`;
  try {
    writeFileSync(novo, randomBytes(48).toString("base64url"), { mode: 0o600, flush: true });
    linkSync(novo, arquivo);
  } catch (e) {
    if ((e as { code?: string }).code !== "EEXIST") throw e;
  } finally {
    rmSync(novo, { force: true });
  }
}

/** The server's secret: the given one, or one made at its first start and kept in its folder. */
export function leSegredo(dado: string | null, pasta: string): string {
  if (dado) return dado;
  const arquivo = join(pasta, "secret");
  const le = () => (existsSync(arquivo) ? readFileSync(arquivo, "utf8").trim() : "");
  if (!le()) {
    mkdirSync(pasta, { recursive: true, mode: 0o700 });
    rmSync(arquivo, { force: true });
    faz(arquivo);
  }
  const segredo = le();
  if (segredo.length < SEGREDO_MIN)
    throw new Error(`O segredo em ${arquivo} precisa de ${SEGREDO_MIN} caracteres ou mais.`);
  return segredo;
}

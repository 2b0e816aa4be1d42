import { createPrivateKey, createPublicKey, generateKeyPairSync, type KeyObject } from "node:crypto";
import { readFileSync, writeFileSync } from "node:fs";
import { join, relative, resolve } from "node:path";

const PROJETO = join(import.meta.dirname, "../..");

/** Who has this file can put any code on every player's phone. */
function foraDoProjeto(arquivo: string): string {
  const inteiro = resolve(arquivo);
  if (!relative(PROJETO, inteiro).startsWith(".."))
    throw new Error("A chave privada não fica dentro do projeto: escolha outra pasta.");
  return inteiro;
}

/** A new pair for signing versions. Never over an existing one: installed games trust no other. */
export function criaChave(arquivo: string): KeyObject {
  const { privateKey } = generateKeyPairSync("ec", { namedCurve: "P-256" });
  const pem = privateKey.export({ type: "pkcs8", format: "pem" });
  writeFileSync(foraDoProjeto(arquivo), pem, { mode: 0o600, flag: "wx" });
  return privateKey;
}

export const leChave = (arquivo: string): KeyObject => createPrivateKey(readFileSync(foraDoProjeto(arquivo)));

/** The half that the game carries. */
export const chavePublica = (privada: KeyObject): string =>
  createPublicKey(privada).export({ type: "spki", format: "der" }).toString("base64");

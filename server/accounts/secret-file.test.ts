/*
 * Checks that the server's secret is made anew when empty and refused when short, and that a
 * signed access token still needs its claims. Each test gets its own folder in `pasta`, so no
 * secret reaches the next.
 */
import { createHmac } from "node:crypto";
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { SignJWT } from "jose";
import { afterEach, beforeEach, expect, test } from "vitest";
import { leSegredo } from "./secret-file.ts";
import { abreSegredos } from "./secrets.ts";

let pasta = "";
beforeEach(() => {
  pasta = mkdtempSync(join(tmpdir(), "ronquel-"));
});
afterEach(() => rmSync(pasta, { recursive: true, force: true }));

test("an empty secret, left by a full disk, signs nothing: there is a new one", () => {
  writeFileSync(join(pasta, "secret"), "");
  const segredo = leSegredo(null, pasta);
  // 48 random bytes in base64url make 64 characters.
  expect(segredo).toHaveLength(64);
  expect(leSegredo(null, pasta)).toBe(segredo);
  expect(readFileSync(join(pasta, "secret"), "utf8")).toBe(segredo);
});

test("a secret that can be guessed is refused, wherever it stands", () => {
  // Trimmed, this leaves 7 characters of the 32 needed; as it isn't empty, it is refused and not
  // replaced.
  writeFileSync(join(pasta, "secret"), "segredo\n");
  expect(() => leSegredo(null, pasta)).toThrow("32 caracteres");
});

test("a token without a session opens nothing, although it is signed", async () => {
  const segredos = abreSegredos("x".repeat(40));
  // Derived like the token key in `abreSegredos`, so the nulls below come from a missing claim,
  // not the signature.
  const chave = createHmac("sha256", "x".repeat(40)).update("token").digest();
  const assina = (dados: Record<string, unknown>) =>
    new SignJWT(dados).setProtectedHeader({ alg: "HS256" }).setExpirationTime("1h").sign(chave);
  expect(await segredos.leAcesso(await assina({ sub: "a", sid: "b" }))).toMatchObject({ conta: "a", sessao: "b" });
  expect(await segredos.leAcesso(await assina({ sub: "a" }))).toBeNull();
  expect(await segredos.leAcesso(await assina({ sid: "b" }))).toBeNull();
});

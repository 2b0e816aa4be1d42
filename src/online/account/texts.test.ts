/*
 * Checks the pure text helpers with tables of input and expected output: cleaning typed fields,
 * putting failures into words, and telling a network failure from a refusal. There is no setup and
 * no shared state, so a new case is just one more row.
 */
import { expect, it } from "vitest";
import { redeErro, textoDaFalha, textoDoCodigo } from "./error-texts";
import {
  codigoOk,
  emailOk,
  limpaApelido,
  limpaCodigo,
  limpaNumero,
  SENHA_CURTA,
  SENHA_LONGA,
  senhaRuim,
} from "./typed-texts";

// Length is counted in whole characters: 19 letters plus two flags keeps 20 characters, although
// the kept flag takes two UTF-16 units. A lone surrogate and a zero byte are dropped, and an empty
// result becomes "Piloto".
it("a nickname can always be stored, and never ends in half a picture", () => {
  const casos: [unknown, string][] = [
    ["   ", "Piloto"],
    [null, "Piloto"],
    ["Ana\t\n Faísca ", "Ana Faísca"],
    ["a".repeat(25), "a".repeat(20)],
    ["x".repeat(19) + "🏁🏁", "x".repeat(19) + "🏁"],
    ["Bia\ud83c", "Bia"],
    ["Bi\0a", "Bia"],
  ];
  for (const [digitado, limpo] of casos) expect(limpaApelido(digitado)).toBe(limpo);
});

it("reads what people type", () => {
  // "12abc" keeps its leading digits, 1000 and -4 are clamped to the range, and text without a
  // number gives 0.
  expect(["12abc", 1000, -4, "x", null].map(limpaNumero)).toEqual([12, 999, 0, 0, 0]);
  expect(["ana@a.br", "ana@a", "a b@c.de", "@c.de"].map(emailOk)).toEqual([true, false, false, false]);
  expect(["12 34-56", "12345"].map((c) => codigoOk(limpaCodigo(c)))).toEqual([true, false]);
  // Both limits are inclusive: 6 and 72 pass, 5 and 73 don't.
  expect([5, 6, 72, 73].map((n) => senhaRuim("x".repeat(n)))).toEqual([SENHA_CURTA, "", "", SENHA_LONGA]);
});

it("tells every failure in the player's words", () => {
  // "constructor" is a name that plain objects inherit, so a code looked up in a table must not
  // find it there.
  const casos: [unknown, string][] = [
    [{ code: "P0001", message: "A sala está cheia." }, "A sala está cheia."],
    [{ code: "P0001", message: "" }, "Não deu certo agora. Tente de novo."],
    [{ message: "New password should be different from the old password." }, textoDoCodigo("same_password")],
    [{ message: "Password should be at least 6 characters" }, textoDoCodigo("weak_password")],
    [{ code: "XX000", message: 'relation "saves" broke' }, "Não deu certo agora. Tente de novo."],
    [{ code: "constructor", message: "x" }, "Não deu certo agora. Tente de novo."],
    [new TypeError("Failed to fetch"), "Sem conexão com o servidor. Confira a internet."],
    [null, "Algo deu errado. Tente de novo."],
  ];
  for (const [erro, dito] of casos) expect(textoDaFalha(erro)).toBe(dito);
});

it("knows a lost network from a refusal", () => {
  // Status 500 counts as an answer from the server, while 502, 503 and 504 count as a lost network
  // even with a code and a message.
  const casos: [unknown, boolean][] = [
    [{ status: 0 }, true],
    [{ message: "The request timed out" }, true],
    [{ name: "AbortError" }, true],
    [{ status: 500, message: "falha no servidor" }, false],
    ...[502, 503, 504].map((status): [unknown, boolean] => [{ status, code: "57014", message: "recusado" }, true]),
    [null, false],
  ];
  for (const [erro, e] of casos) expect(redeErro(erro)).toBe(e);
});

/*
 * Checks the helpers that decide which errors belong to the game, group them, shorten their
 * addresses and take apart whatever was thrown, and the one that turns an old trail into an entry.
 * Each gets the site's origin, the browser's identification or the clock as an argument, so no
 * window or storage has to be faked.
 */
import { describe, expect, test } from "vitest";
import { type Trilha, quedaDaTrilha } from "./crash-trail";
import { aparelho, chaveDoErro, ehDoJogo, enderecoCurto, lugarNaPilha, partesDoErro } from "./error-kinds";

const SITE = "https://jogo.example";

// Columns after the label: name, message, stack, address and whether it is reported. The pattern
// for "Script error." is anchored at both ends, which is why the longer message still counts as
// the game's.
test.each([
  ["a bug of the game", "TypeError", "x is undefined", "", SITE + "/build/a.js", true],
  ["refused playback", "NotAllowedError", "play() failed", "", "", false],
  ["no network", "TypeError", "failed to fetch", "", "", false],
  ["a script of another site", "Error", "Script error.", "", "", false],
  ["a message that only speaks of one", "Error", "Script error no motor", "", "", true],
  ["an extension, by its stack", "Error", "x", "at chrome-extension://abc/a.js:1:2", "", false],
  ["another origin", "Error", "x", "", "https://anuncio.example/a.js", false],
  ["a game opened from a file", "Error", "x", "", "file:///sdcard/jogo/a.js", true],
])("reports errors of the game only: %s", (_, nome, msg, pilha, arq, esperado) => {
  expect(ehDoJogo(nome, msg, pilha, arq, SITE)).toBe(esperado);
});

test("messages that differ only in their numbers are one kind", () => {
  // Both messages turn into "Error: linha # de # @ a.js". In the next pair only the file differs,
  // and that is enough to keep them apart.
  expect(chaveDoErro("Error", "linha 12 de 3", "a.js")).toBe(chaveDoErro("Error", "linha 7 de 41", "a.js"));
  expect(chaveDoErro("Error", "x", "a.js")).not.toBe(chaveDoErro("Error", "x", "b.js"));
});

test("source addresses are shortened", () => {
  // The query and the hash go first, then the origin, then the leading slash. An address of a file
  // keeps its last two parts instead.
  expect(enderecoCurto(SITE + "/build/a.js?v=1#x", SITE)).toBe("build/a.js");
  expect(enderecoCurto("file:///a/b/c/d.js", SITE)).toBe("c/d.js");
  expect(lugarNaPilha("Error: x\n at f (https://jogo.example/a.js:10:20)\n at g (https://b/c.js:1:1)")).toEqual({
    arq: SITE + "/a.js",
    lin: 10,
    col: 20,
  });
});

test("anything may be thrown", () => {
  // String() throws on this value, so the helper has to fall back to "?".
  const semTexto = {
    toString() {
      throw new Error("não");
    },
  };
  expect(partesDoErro("só texto")).toEqual({ nome: "Erro", msg: "só texto", pilha: "" });
  expect(partesDoErro(null).msg).toBe("null");
  expect(partesDoErro({ message: semTexto }).msg).toBe("?");
});

test("the device's line drops build numbers", () => {
  const android =
    "Mozilla/5.0 (Linux; Android 9; SM-G960 Build/PPR1.180610.011; wv) AppleWebKit/537.36 Chrome/96.0.1 Mobile";
  // The cut runs from the space before "Build/" up to the next semicolon, so "wv" after it stays.
  expect(aparelho(android)).toBe("Linux; Android 9; SM-G960; wv · Chrome/96.0.1");
});

describe("the trail of the last opening", () => {
  const agora = Date.UTC(2026, 0, 10);
  const hora = 3_600_000;
  // By default a trail left open one hour ago, which counts as a crash; each test overrides only
  // what it is about.
  const trilha = (t: Partial<Trilha>): Trilha => ({
    aberta: true,
    tela: "corrida",
    versao: "v2.0.0",
    quando: agora - hora,
    heap: 120,
    teto: 512,
    canvasMpx: 3.5,
    ram: 4,
    ...t,
  });

  test("tells of a game that ended by itself", () => {
    const queda = quedaDaTrilha(trilha({}), agora);
    expect(queda?.msg).toBe('na última vez, na tela "corrida" (versão v2.0.0)');
    expect(queda?.pilha).toBe(
      "memória JS: 120 de 512 MB · desenhos em cache: 3.5 Mpx · RAM do aparelho: 4 GB · 2026-01-09T23:00:00.000Z",
    );
  });

  test("is silent after a proper close and after a week", () => {
    expect(quedaDaTrilha(trilha({ aberta: false }), agora)).toBeNull();
    // Eight days, past the limit of seven, although the trail is still marked open.
    expect(quedaDaTrilha(trilha({ quando: agora - 8 * 24 * hora }), agora)).toBeNull();
    expect(quedaDaTrilha(null, agora)).toBeNull();
  });
});

/*
 * Guards the contract from three sides: the size of the page's bundle, the compile-time types of
 * calls, and the runtime checks on arguments, messages and channel names.
 */
import { build } from "esbuild";
import * as v from "valibot";
import { describe, expect, it } from "vitest";
import { ENVIO, PROCEDIMENTOS } from "./checks";
import { type Chama, canalDe, leCanal } from ".";

const eu = "0f8fad5b-d9cb-469f-a165-70867728950e";

it("the page's door brings no checking code with it", async () => {
  const { outputFiles } = await build({
    entryPoints: [`${import.meta.dirname}/index.ts`],
    bundle: true,
    minify: true,
    format: "esm",
    write: false,
  });
  // The index re-exports the schema modules as types only. A plain `export *` of one would pull
  // valibot in and break this limit.
  expect(outputFiles[0].text.length).toBeLessThan(2_500);
});

it("a call that doesn't fit doesn't compile", () => {
  const chama: Chama = async () => null as never;
  void chama("proxima_rodada", { p_sala: eu, p_n: 1 });
  // @ts-expect-error an argument is missing
  void chama("proxima_rodada", { p_sala: eu });
  // @ts-expect-error nobody names the caller
  void chama("minha_equipe", { p_user: eu });
  // @ts-expect-error no such procedure
  void chama("proxima", {});
});

describe("what arrives is checked", () => {
  it.each([
    ["a time below the fastest", "sala_pulso", { p_sala: "1" }],
    ["a list without end", "equipes_de", { p_users: Array.from({ length: 201 }, () => eu) }],
    ["a build too large", "sala_carro", { p_sala: eu, p_carro: "fernao", p_build: { roda: "x".repeat(8_000) } }],
  ] as const)("%s", (_, nome, args) => {
    expect(v.safeParse(PROCEDIMENTOS[nome].args, args).success).toBe(false);
  });

  it("messages keep only what their kind has", () => {
    const m = { k: "pista", de: eu, r: 2, html: "<b>" };
    // Unknown keys are dropped, not refused, so `html` vanishes.
    expect(v.parse(ENVIO.sala, m)).toEqual({ k: "pista", de: eu, r: 2 });
    // "expulsa" belongs to the room's channel; the track's takes race messages alone.
    expect(v.safeParse(ENVIO.pista, { k: "expulsa", de: eu, quem: eu }).success).toBe(false);
  });
});

it("a channel's name tells its kind and owner; others have none", () => {
  expect(leCanal(canalDe.pista(eu))).toEqual({ elo: "pista", dono: eu });
  expect(leCanal(canalDe.chatGeral())).toEqual({ elo: "chat", dono: "geral" });
  // Streets run from 1 to 50, and the trailing space must fail too.
  for (const nome of ["sala:", `sala:${eu}:x`, "rua:51", "rua:0", "lobby", `piloto:${eu} `])
    expect(leCanal(nome), nome).toBeNull();
});

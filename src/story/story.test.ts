import { semPagina } from "../../tools/without-page";
import { ANIM_CENA, animAdianta, animLimpa, animPasso, animX } from "./stage/stage-animation";
import { novoJogo } from "../save";
import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { instalaCatalogo, mkBuild } from "../catalogue";
import { ganchos, S } from "../core";
import { poeModo } from "../shell";
import { animCena } from "./stage/scene-animation";
import { enfileiraCena, fila, tocarFila, vars } from "../characters";
import { esqueceCenas, tocaCenas } from "./stage/scene-queue";
import { cenaAtual } from "./stage/current-scene";
import { dialDe } from "../events";

let telas: string[] = [];
vi.mock("../shell/screens", async (original) => {
  const doJogo = await original<typeof import("../shell/screens")>();
  return {
    ...doJogo,
    get modo() {
      return doJogo.modo;
    },
    irModo: (m: "hub") => {
      telas.push(m);
      doJogo.poeModo(m);
    },
    renderUI() {},
    UI: { querySelector: () => null },
  };
});

beforeAll(() => {
  instalaCatalogo();
  tocarFila.estende("story", () => tocaCenas);
});
beforeEach(() => {
  semPagina();
  novoJogo({ nome: "Ana", apelido: "$& {cv}", numero: 7, visual: { trat: "a", tracos: "masc" } as object });
  animLimpa();
  esqueceCenas();
  telas = [];
  poeModo("hub");
});

it("puts names, genders and values into a text once", () => {
  expect(vars("{Campeão|Campeã} {apelido} {cv}, {car:fernao}")).toBe("Campeã $& {cv} {cv}, Fernão");
  Object.assign(S.vars, { cv: 0, apelido: "Ana" });
  expect(vars("{apelido}: {cv} cv {constructor}")).toBe("Ana: 0 cv {constructor}");
});

it("suggests a first dial-in", () => {
  expect([10, 8.5, 7, 3.9, 4.1].map(dialDe)).toEqual([9.97, 8.46, 6.94, 4, 4.02]);
});

it("waits for an animation as long as it takes", () => {
  const carro = () => ({ id: "fernao", b: mkBuild("fernao", {}) });
  expect(animCena({ anim: "fade", dur: 1.8, letreiro: "Três semanas depois", espera: true })).toBe(3);
  expect(animCena({ anim: "carro", ator: "a", carro, de: -0.45, dur: 2.4, espera: true })).toBe(2.4);
  expect(ANIM_CENA.oy).toBe(-18);
  expect(animCena({ anim: "carro", ator: "b", carro: () => null, espera: true })).toBe(0);
  expect(animCena({ anim: "move", ator: "b", espera: true })).toBe(0);

  animPasso(1);
  animPasso(2);
  const meio = animX(ANIM_CENA.atores["a"], ANIM_CENA.t);
  expect(ANIM_CENA.t).toBeCloseTo(0.05);
  expect(meio).toBeLessThan(-0.4);
  animAdianta();
  expect(animX(ANIM_CENA.atores["a"], ANIM_CENA.t)).toBe(0.3);

  // Skipped: a fade that clears again leaves neither darkness nor words.
  animCena({ anim: "fade", volta: true, letreiro: "Depois", espera: true }, true);
  expect(ANIM_CENA.fade).toBeNull();
});

it("plays what waits, then goes on once", () => {
  const foi: string[] = [];
  const diz = (t: string) => [{ anim: "acao", fn: () => foi.push(t) }] as const;
  const fim = (): void => void foi.push("fim");
  ganchos.CENAS = { boa: diz("boa") };
  fila.push("sumiu", "constructor", "boa");
  enfileiraCena(diz("feita na hora"));
  tocarFila(fim);
  expect(foi).toEqual(["boa", "feita na hora", "fim"]);
  expect([cenaAtual, telas]).toEqual([null, ["hub"]]);

  // A scene in which everything fails still ends in the hub.
  const falha = (): never => {
    throw new Error("falhou");
  };
  vi.spyOn(console, "error").mockImplementation(() => {});
  vi.spyOn(console, "warn").mockImplementation(() => {});
  enfileiraCena([
    { se: falha, q: "narr", t: "nunca" },
    { cena: "rua", carro: falha },
    { anim: "acao", fn: falha },
  ]);
  tocarFila(falha);
  expect([cenaAtual, telas]).toEqual([null, ["hub", "hub"]]);
  delete ganchos.CENAS;
});

it("chains end actions, the older first, and keeps one of a kind", () => {
  const foi: number[] = [];
  const um = (): void => void foi.push(1);
  const dois = (): void => void foi.push(2);
  enfileiraCena([{ cartao: { nome: "Ato 1", titulo: "A rua" } }]);
  tocarFila(um);
  expect(cenaAtual).not.toBeNull();
  tocarFila(um);
  expect(foi).toEqual([1]);
  enfileiraCena([{ q: "narr", t: "Oi" }]);
  tocarFila(um);
  tocarFila(dois);
  expect(foi).toEqual([1, 1, 2]);
});

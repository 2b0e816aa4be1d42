import { readFileSync } from "node:fs";
import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { ganchos, type Manifesto, poeS, type Save, S, poeMAN } from "../../core";
import { monta } from "../../montagem";
import { corrida, fechaCorrida } from "../../race";
import { novoJogo, preparaSave, salvar, vagasGaragem, novidadesHistoria } from "../../save";
import { irModo, modo, poeModo } from "../../shell";
import { cenaAtual } from "../stage/current-scene";
import { pularCena } from "../stage/scene-player";
import { fila } from "../../characters";
import { premioBlack } from "./boss-prize";
import { destinoAbertura } from "./key-race";
import { comecarAbertura, finalizarAbertura } from "./opening";

/** The main button of the open dialog. */
let aceita: (() => void) | undefined;
vi.mock("../../platform/canvas/elements", async (original) => ({
  ...(await original<typeof import("../../platform/canvas/elements")>()),
  el: () => ({}),
  fill: (e: unknown) => e,
}));
vi.mock("../../shell/ui/dialog", async (original) => ({
  ...(await original<typeof import("../../shell/ui/dialog")>()),
  modal: (_: string, _corpo: unknown, botoes: { pri?: boolean; fn?(): void }[]) => {
    aceita = botoes.find((b) => b.pri)?.fn;
  },
}));
vi.mock("../../shell/screens", async (original) => {
  const telas = await original<typeof import("../../shell/screens")>();
  return {
    ...telas,
    get modo() {
      return telas.modo;
    },
    // The hub asks whether it may show.
    irModo: (m: typeof telas.modo) => {
      telas.poeModo(m);
      if (m === "hub") ganchos.semHubNaAbertura?.();
    },
    renderUI() {},
    UI: { querySelector: () => null },
  };
});
vi.mock("../../race/rival/rival-run", () => ({
  preparaRival: (c: { rival?: object }) => c.rival && { ...c.rival, et: 9, rt: 0.1, reacao: 0.1, x: 0 },
}));
vi.mock("../../art/previews", async (original) => ({
  ...(await original<typeof import("../../art/previews")>()),
  previewCarro: () => "x",
}));

const guardados = new Map<string, string>();
beforeAll(() => {
  monta();
  poeMAN(JSON.parse(readFileSync("public/assets/manifest.json", "utf8")) as Manifesto);
  vi.stubGlobal("localStorage", {
    getItem: (k: string) => guardados.get(k) ?? null,
    setItem: (k: string, v: string) => void guardados.set(k, v),
    removeItem: (k: string) => guardados.delete(k),
  });
  vi.stubGlobal("document", { querySelector: () => null, querySelectorAll: () => [] });
  vi.stubGlobal("navigator", { webdriver: true, maxTouchPoints: 0 });
  vi.stubGlobal("matchMedia", () => ({ matches: false }));
});
beforeEach(() => {
  poeModo("hub");
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
});

/** Skips every scene, up to the dialog or the race behind them. */
function assiste(): void {
  while (cenaAtual && !cenaAtual.esperandoEscolha) pularCena();
}

function ateALargada(): void {
  comecarAbertura();
  assiste();
  aceita?.();
  assiste();
}

const CARIMBOS = ["salvoEm", "selo", "seloEm", "seloV"];
const semCarimbos = (s: Save): unknown =>
  Object.fromEntries(Object.entries(JSON.parse(JSON.stringify(s))).filter(([k]) => !CARIMBOS.includes(k)));

it("leaves nothing of the night but its memory, the diamonds and the achievements", () => {
  const antes = semCarimbos(preparaSave(S)!);
  ateALargada();
  const alvos = [corrida!.rival!.etAlvo];
  Object.assign(S, { money: 1, dia: 9, diamantes: 5, conq: { largou: 1 } });
  S.quebrado["fernao"] = { motivo: "Biela", custo: 1 };
  for (const venceu of [true, true]) {
    S.abertura!.venceu = venceu;
    fechaCorrida();
    destinoAbertura();
    assiste();
    alvos.push(corrida!.rival!.etAlvo);
    expect(S.quebrado).toEqual({});
  }
  expect(alvos).toEqual([6.8, 6.6, 6.6]);

  // Given up.
  fechaCorrida();
  destinoAbertura();
  expect([cenaAtual?.linhas, fila]).toEqual([ganchos.CENAS!["ab_derrota"], []]);
  pularCena();
  expect(semCarimbos(S)).toEqual({
    ...(antes as object),
    flags: { abertura_vista: true },
    aberturaCarro: { base: "fernao", paint: "branco", roda: "petala8", corRoda: "dourado" },
    diamantes: 5,
    conq: { largou: 1 },
  });
  assiste();
  expect(modo).toBe("hub");
});

it("never shows the hub before the key is lost", () => {
  ateALargada();
  fechaCorrida();
  irModo("hub");
  expect(cenaAtual?.linhas).toBe(ganchos.CENAS!["ab_derrota"]);
  assiste();
  expect([modo, S.abertura]).toEqual(["hub", undefined]);
});

it("starts again when the game is opened in the middle of it, and marks what was changed outside", () => {
  ateALargada();
  fechaCorrida();
  salvar();
  poeS(preparaSave(JSON.parse(JSON.stringify(S))));
  expect(S.editado).toBeUndefined();
  const rico = JSON.parse(JSON.stringify(S)) as Save;
  rico.abertura!.snap = rico.abertura!.snap.replace('"money":3000', '"money":9999999');
  poeS(preparaSave(rico));
  expect(ganchos.retomarAbertura!()).toBe(true);
  assiste();
  aceita?.();
  assiste();
  fechaCorrida();
  destinoAbertura();
  assiste();
  expect([S.money, S.editado]).toEqual([9_999_999, true]);
});

it("goes on with a plain car when the game of before can't be read", () => {
  ateALargada();
  fechaCorrida();
  S.abertura!.snap = "{";
  finalizarAbertura();
  assiste();
  expect([S.owned, S.cur, S.flags["abertura_vista"], S.abertura]).toEqual([["fernao"], "fernao", true, undefined]);
});

it("the boss pays once: with his car, or with its price when the garage is full", () => {
  Object.assign(S, { nivel: 4, owned: ["fernao", "lince"] });
  const { money } = S;
  premioBlack();
  premioBlack();
  expect(S.owned).toEqual(["fernao", "lince", "lince~2"]);
  expect([S.cur, S.money, S.builds["lince~2"].tracao, S.tunes["lince~2"].final]).toEqual(["fernao", money, "awd", 5.6]);
  expect(S.tintas).toContain("prata");

  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  S.owned = Array.from({ length: vagasGaragem() }, (_, i) => (i ? `fernao~${i + 1}` : "fernao"));
  // The page was closed on the result: he pays at the next visit.
  S.flags["black_vencido"] = true;
  salvar();
  novidadesHistoria!();
  premioBlack();
  expect([S.money, S.stats.ganhos, S.tintas.includes("prata")]).toEqual([93_000, 90_000, false]);
  expect([S.vars["premioBlack"], fila]).toEqual([expect.stringContaining("R$ 90.000"), ["bk_revanche_vitoria"]]);
  fila.length = 0;
});

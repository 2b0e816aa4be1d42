/*
 * Exercises the player's options against a fake local storage: loading and repairing a stored
 * record, rebinding keys, applying the letter size and saving when space runs out. `OPC` is one
 * object shared by all the tests, so each starts with a new storage and a fresh load. A test then
 * writes a record by hand, loads it and looks at `OPC`, or changes `OPC` and looks at what was
 * stored.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { ArmazemDeTeste } from "./fixtures/storage";
import { aplicarLetra, carregarOpc, CHAVE_DA_ARTE, mudarTecla, OPC, relerOpcRestauradas, salvarOpc } from "..";

let armazem: ArmazemDeTeste;
const guarda = (opcoes: unknown): void => armazem.setItem("rq2_opcoes", JSON.stringify(opcoes));

const PADRAO = { emb: " ", acel: "w", freio: "s", marcha: "d", reduz: "a" };

// The stub must be in place before `carregarOpc`, which then finds no record and brings `OPC` back
// to its defaults.
beforeEach(() => {
  armazem = new ArmazemDeTeste();
  vi.stubGlobal("localStorage", armazem);
  carregarOpc();
});

// In the second row the accelerator takes "s", the brake's default. The brake can't repeat it and
// falls back to "s" all the same, which leaves four different keys for five actions, so the whole
// set is reset. An arrow survives only on its own action, as ArrowRight does on "marcha".
it.each<[string, unknown, Record<string, string>]>([
  ["keeps a good binding", { acel: "q" }, { ...PADRAO, acel: "q" }],
  ["all five go back when a reset still collides", { acel: "s" }, PADRAO],
  ["a reserved key", { emb: "p" }, PADRAO],
  ["the arrow of another action", { freio: "ArrowUp", marcha: "ArrowRight" }, { ...PADRAO, marcha: "ArrowRight" }],
  ["no key at all", { freio: null, reduz: 5 }, PADRAO],
])("repairs stored bindings: %s", (_caso, teclas, espera) => {
  guarda({ v5: true, teclas });
  carregarOpc();
  expect(OPC.teclas).toEqual(espera);
});

it("tells what a new binding does, and changes nothing when it refuses", () => {
  // The two actions swap: "w" belonged to the accelerator, which receives the brake's former "s".
  expect(mudarTecla("freio", "w")).toBe("Acelerador passou para S.");
  expect(OPC.teclas).toMatchObject({ freio: "w", acel: "s" });
  expect(JSON.parse(armazem.getItem("rq2_opcoes")!)).toMatchObject({ teclas: { freio: "w" } });
  const antes = { ...OPC.teclas };
  expect(mudarTecla("emb", "i")).toBe("I troca o painel (simples ou completo): escolha outra tecla.");
  expect(mudarTecla("emb", "5")).toBe("5 é do pedal parcial (TPS): escolha outra tecla.");
  expect(mudarTecla("freio", "ArrowUp")).toBe("↑ é sempre acelerador: escolha outra tecla.");
  expect(OPC.teclas).toEqual(antes);
  expect(mudarTecla("acel", "ArrowUp")).toBeNull();
  expect(mudarTecla("emb", "x")).toBeNull();
  // The accelerator now holds ArrowUp. A swap would hand that arrow to the clutch, though it
  // always accelerates, so the binding is refused.
  expect(mudarTecla("acel", "x")).toBe("X já é embreagem: mude a dela antes.");
});

it("resets the panel choice of older records once", () => {
  // Without the `v5` mark the record counts as old: the panel goes back to "simples", while the
  // volume and even an unknown field are kept.
  guarda({ hudModo: "completo", vol: 10, minha: 1 });
  carregarOpc();
  expect(OPC).toMatchObject({ hudModo: "simples", v5: true, vol: 10, minha: 1 });
  OPC.hudModo = "completo";
  salvarOpc();
  carregarOpc();
  expect(OPC.hudModo).toBe("completo");
});

it("reads again what the phone brought back, but never over options that were there", () => {
  guarda({ v5: true, chat: 0, teclas: { acel: "q" } });
  // The load in `beforeEach` found nothing, so this record is accepted. From then on options
  // exist, and the second call leaves `chat` at 0.
  relerOpcRestauradas();
  expect(OPC).toMatchObject({ chat: 0, teclas: { acel: "q" } });
  guarda({ v5: true, chat: 1 });
  relerOpcRestauradas();
  expect(OPC.chat).toBe(0);
});

it("takes only the offered letter sizes", () => {
  const raiz = { style: { setProperty: vi.fn() }, dataset: {} as Record<string, string> };
  vi.stubGlobal("document", { documentElement: raiz });
  // 1.3 is offered and applied as it is; 1.2 isn't, and falls back to 1.
  for (const escala of [1.3, 1.2]) aplicarLetra(escala);
  expect(raiz.style.setProperty.mock.calls).toEqual([
    ["--letra", "1.3"],
    ["--letra", "1"],
  ]);
  expect(raiz.dataset["letra"]).toBe("");
  vi.unstubAllGlobals();
});

it("drops kept pictures where a full storage has no room for what the player would miss", () => {
  const grava = armazem.setItem.bind(armazem);
  grava(CHAVE_DA_ARTE, "…");
  // The storage counts as full for as long as the pictures are there, so saving succeeds only if
  // they are dropped and the write is tried again.
  armazem.setItem = (k, v) => {
    armazem.cheio = armazem.getItem(CHAVE_DA_ARTE) !== null;
    grava(k, v);
  };
  expect(salvarOpc()).toBe(true);
  armazem.cheio = true;
  // The plain `setItem` must return, since the replacement would clear `cheio` now that the
  // pictures are gone. With nothing left to drop, saving reports false.
  armazem.setItem = grava;
  expect(salvarOpc()).toBe(false);
});

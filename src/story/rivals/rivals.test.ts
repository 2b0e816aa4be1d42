/*
 * Checks the rivals' scoreboard, rematches, names and rewards against the assembled game. The
 * tests work on state that the modules share: the save `S`, the tables `MISSOES` and `REVANCHES`,
 * the queue `fila` and the hooks in `ganchos`. A new game and empty tables precede each test,
 * whereas the queue and the hooks are put back by the test that changes them.
 */
import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { novoJogo } from "../../save";
import { ganchos, S } from "../../core";
import { numeroDaPorta } from "../../rules";
import { monta } from "../../montagem";
import { MISSOES, REVANCHES, type Revanche } from "../../events";
import { famaRevanche, nivelRevanche, premioRevanche } from "./rematch-tiers";
import { proximaRevanche, revanchesDoDia } from "./rematches";
import { fila } from "../../characters";
import { nomeRival } from "./rival-names";
import { ultimoResultado } from "./rivals-tab";
import { placar, registrarRival, rivaisSave } from "./scoreboard";

const linha = (apos: string): Revanche => ({
  ...{ local: "rua", car: "fernao", paint: "azul", apos },
  ...{ oi: "Oi", perde: "Ai", ganha: "Ha" },
});
const feita = { estado: "feita" as const, obj: [], dia: 1 };

beforeAll(() => monta());
beforeEach(() => {
  vi.stubGlobal("localStorage", { getItem: () => null, setItem() {}, removeItem() {} });
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
  // Emptied in place, since the other modules hold these same objects; each test then adds just
  // the entries it needs.
  for (const k of Object.keys(REVANCHES)) delete REVANCHES[k];
  MISSOES.length = 0;
});

it("starts an older game with the races that its story knows", () => {
  S.mis = { a2_copa: feita, a4_copaturbo: feita };
  // Without the field, the next read seeds the scoreboard from the finished missions. Both cups
  // list "marcao" and "kelly", hence 2 wins each; "constructor" must not find the property that
  // every object inherits.
  delete S.rivais;
  expect([placar("marcao"), placar("kelly"), placar("rafa"), placar("constructor")]).toEqual([
    { v: 2, d: 0 },
    { v: 2, d: 0 },
    { v: 0, d: 0 },
    { v: 0, d: 0 },
  ]);
  expect(ultimoResultado(rivaisSave()["marcao"])).toBe("Venceu · na história");
});

it("offers two rematches a day, to whoever has waited longest", () => {
  for (const k of ["rafa", "tati", "bia"]) REVANCHES[k] = linha("fim");
  S.mis = { fim: feita };
  S.dia = 2;
  registrarRival("rafa", true, { onde: "Avenida", margem: -0.1234 });
  registrarRival("bia", false);
  // Both raced on day 2 and rest for 3 days, until day 5, so only "tati" is left. The margin of
  // -0.1234 is kept as 0.123, without its sign.
  expect([revanchesDoDia(), proximaRevanche("rafa").txt]).toEqual([["tati"], "Em 3 dias"]);
  expect(ultimoResultado(S.rivais!["rafa"])).toBe("Venceu por 0,123 s · Avenida · dia 2");
  expect([S.vars["v_rafa"], S.vars["d_bia"]]).toEqual([1, 1]);
  S.dia = 5;
  // All three are free on day 5, but the list stops at two. "rafa" still reads as available,
  // though he isn't in it.
  expect([revanchesDoDia(), proximaRevanche("rafa").txt]).toEqual([
    ["tati", "bia"],
    "Disponível (até duas por dia no Calendário)",
  ]);

  // Whom the story still needs has no time for it.
  MISSOES.push({ id: "fila", titulo: "A fila", desc: "", obj: [{ tipo: "encomenda", enc: "x" }] });
  MISSOES.push({ id: "racha", titulo: "Fim de semana", desc: "", obj: [{ tipo: "chefe", fase: "f8" }] });
  // Only "racha" is under way, so its title has to appear and not that of "fila".
  S.mis["racha"] = { estado: "ativa", obj: [false], dia: 1 };
  expect(proximaRevanche("fantasma")).toEqual({ txt: "Na história: Fim de semana", ativa: true });
});

it("keeps the ghost's name until he has lifted his visor", () => {
  const nomes = ["ativa", "feita"].map((estado) => {
    S.mis = { a5_lenda: { ...feita, estado: estado as "feita" } };
    S.flags["lenda"] = true;
    return nomeRival("fantasma");
  });
  // The mission is still done here; the queued scene alone must hide the name again.
  fila.push("lenda_fim");
  expect([...nomes, nomeRival("fantasma")]).toEqual([
    "O Fantasma de Pedra Alta",
    "O Fantasma (Tio Beto)",
    "O Fantasma de Pedra Alta",
  ]);
  fila.length = 0;
});

it("grows with the player's career", () => {
  ganchos.FASES = [1, 2, 3, 4, 5, 6, 7].map((n) => ({ id: `f${n}`, nome: "" }));
  expect([nivelRevanche("rafa"), premioRevanche(0), famaRevanche(0)]).toEqual([0, 900, 2]);
  ganchos.faseAtual = () => ({ id: "f7" });
  // Five rematches won, together with the last of the seven phases, lift the level from 0 to 7.
  rivaisSave()["rafa"] = { v: 5, d: 0, rev: 5 };
  expect([nivelRevanche("rafa"), premioRevanche(7), famaRevanche(7)]).toEqual([7, 5100, 5]);
  delete ganchos.FASES;
  delete ganchos.faseAtual;
  expect(["juninho", "rafa", "lazaro"].map(numeroDaPorta)).toEqual([38, 63, 74]);
});

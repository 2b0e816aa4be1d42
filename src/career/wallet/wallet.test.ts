/*
 * Runs the wallet and the driver's progress as a player would meet them: diamonds, the pass,
 * levels, achievements, driving bonuses and the record ghost. The tests call the real functions
 * and then read the shared save `S`, so each expectation depends on the calls before it in the
 * same test. A new game is made before each test, which lets a test set fields of `S` directly to
 * reach the state it needs. The system clock is faked, and the tests of the pass move it by whole
 * days.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { ganchos, type Race, S } from "../../core";
import { monta } from "../../montagem";
import { ArmazemDeTeste } from "../../platform/storage/fixtures/storage";
import type { Fantasma, Troca } from "../../race";
import { liberadaNv, novoJogo } from "../../save";
import type { Sim } from "../../sim";
import { CONQUISTAS, conquistaEvento } from "../achievements/achievements";
import { desafiosDoDia } from "../daily/challenges";
import { ganharXp, nivelPiloto, xpParaNivel } from "../driver/level";
import { fantasmaDe, posFantasma, salvarFantasma } from "../driver/record-ghost";
import { bonusPassada } from "../driver/run-bonus";
import { comprarPacote, diamantes, ganharDiamantes, gastarDiamantes, PACOTES_DIA, trocarDiamantes } from "./diamonds";
import { comprarPintura } from "./exclusive-paints";
import { diamantesLiberar } from "./part-unlock";
import { comprarVip, DIA_REAL_MS, vipAtivo, vipFaltaDias, vipFim } from "./pass";

/**
 * The string has no time zone, so this is noon local time on whatever machine runs the tests.
 */
const AGORA = new Date("2026-11-05T12:00:00").getTime();

// The clock and the storage are replaced before `monta` and `novoJogo`, so whatever those two read
// of either is the test's own. A new storage each time keeps one test's saves out of the next.
beforeEach(() => {
  vi.useFakeTimers({ now: AGORA });
  vi.stubGlobal("localStorage", new ArmazemDeTeste());
  monta();
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

it("earns, spends and exchanges diamonds", () => {
  ganharDiamantes(30);
  expect([gastarDiamantes(5), diamantes()]).toEqual([true, 25]);
  // Exchanged diamonds add to the money but must leave the earnings statistic as it was.
  const { ganhos } = S.stats;
  trocarDiamantes(25);
  expect([S.money, diamantes(), S.stats.ganhos]).toEqual([13_000, 0, ganhos]);
  // The pack costs 25,000, so with 13,000 the call must change neither balance.
  comprarPacote(PACOTES_DIA[0]);
  expect([S.money, diamantes()]).toEqual([13_000, 0]);
  S.money = 25_000;
  comprarPacote(PACOTES_DIA[0]);
  expect([S.money, diamantes(), S.stats.gastos]).toEqual([0, 10, 25_000]);

  // Expected prices of unlocking: 10,000 gives 25 and 50,000 gives 125, one diamond per 400. At
  // that rate 5000 would be 12.5 but costs 15, and nothing goes below 10, not even a free part.
  expect([0, 3000, 5000, 10_000, 50_000].map((preco) => diamantesLiberar({ preco }))).toEqual([10, 10, 15, 25, 125]);
  ganharDiamantes(70);
  comprarPintura("candy");
  // Of the four calls only the first may charge: 80 diamonds less 40 leaves 40. A paint already
  // owned, the paint of the pass and "constructor", a name that every plain object inherits, must
  // cost nothing.
  comprarPintura("candy");
  comprarPintura("dourado_vip");
  comprarPintura("constructor");
  expect([diamantes(), S.tintas.at(-1)]).toEqual([40, "candy"]);
  // An entry is category and part id joined by a colon; it opens the part although a new driver is
  // far below level 9.
  S.liberadas = ["turbo:t80"];
  expect(liberadaNv("turbo", { id: "t80", nv: 9 } as never)).toBe(true);
});

it("counts the pass in real days", () => {
  S.diamantes = 700;
  comprarVip();
  expect([vipFim(), vipFaltaDias(), S.tintas.includes("dourado_vip")]).toEqual([AGORA + 30 * DIA_REAL_MS, 30, true]);
  vi.setSystemTime(AGORA + 10 * DIA_REAL_MS);
  // Bought with 20 days left, the second pass is added behind them: 20 + 30 = 50.
  comprarVip();
  expect([vipFaltaDias(), diamantes()]).toEqual([50, 0]);
  // This is the exact end, 10 + 50 days after the start. The pass must already be over then, as
  // `vipAtivo` asks for an end later than now.
  vi.setSystemTime(AGORA + 60 * DIA_REAL_MS);
  expect([vipAtivo(), vipFaltaDias()]).toEqual([false, 0]);
  // Older saves held the last game day.
  Object.assign(S, { dia: 10, vip: { ate: 12 } });
  // The last day counts in full: 12 − 10 + 1 = 3. Reading it also rewrites `S.vip` in the new
  // form, so the old form has to be assigned again below.
  expect(vipFaltaDias()).toBe(3);
  Object.assign(S, { dia: 13, vip: { ate: 12 } });
  expect(vipAtivo()).toBe(false);
});

it("pays a level once, however far a gain reaches", () => {
  // These are costs of single levels, not running totals: 399 + 1500 = 1899 XP pays 400 and 1020
  // and stops at level 3, short of the next 1763.
  expect([1, 2, 3, 4, 5].map(xpParaNivel)).toEqual([400, 1020, 1763, 2599, 3513]);
  ganharXp(399, "passada");
  expect(nivelPiloto()).toEqual({ n: 1, resto: 399, falta: 400, titulo: "Novato da quebrada" });
  const { money } = S;
  ganharXp(1500, "passada");
  expect([nivelPiloto().n, S.money - money, diamantes()]).toEqual([3, 1500, 5]);
});

it("pays an achievement once, and several by one run", () => {
  expect(CONQUISTAS.reduce((soma, { dia }) => soma + dia, 0)).toBe(355);
  const passada = { venceu: true, et: 9.9, rt: 0.1, foul: false, vmax: 30, wheelie: 0, chute: 0 };
  S.stats.vitorias = 1;
  conquistaEvento("passada", passada);
  expect([S.conq, diamantes()]).toEqual([{ v1: 1, et10: 1 }, 10]);
  // The same run again adds nothing. The level event reports 12 and still earns "nivel10", so the
  // goal is a minimum; it brings the other 25 diamonds, and the part event brings none.
  conquistaEvento("passada", passada);
  conquistaEvento("nivel", { n: 12 });
  conquistaEvento("peca", { cat: "bloco", id: "v20" });
  expect([Object.keys(S.conq!), diamantes()]).toEqual([["v1", "et10", "nivel10"], 35]);
});

const troca = (rpm: number, mais: Partial<Troca> = {}): Troca => ({ t: 1, rpm, ...mais });
const corrida = (mais: Partial<Race> = {}): Race => ({ trocas: [], foul: false, local: "pista", ...mais }) as Race;
/**
 * Only the fields that these tests need, hence the cast.
 */
const carro = { patinou: 0.3, broke: null, launched: true, t: { shift: 6000, limiter: 6500 } } as Sim;

it("pays good driving, and a run of wins by the rate that the lobby shows", () => {
  const R = corrida({ trocas: [troca(6100), troca(6470), troca(5900, { baixo: true }), troca(3000, { perf: true })] });
  const treino = { tipo: "treino", local: "pista" } as const;
  const { money } = S;
  // The day asks for a clean start: whoever missed it hears by how much, once the hub shows what the day asks for.
  expect(bonusPassada(treino, corrida(), carro, false, 0.4, 12, false, 1)).toEqual([]);
  S.ato = 1;
  expect(bonusPassada(treino, corrida(), carro, false, 0.4, 12, false, 1)).toEqual([
    "Desafio da saída limpa: o pneu patinou 0,30 s, e vale abaixo de 0,15 s",
  ]);
  S.xp = 0;
  // With the day's challenge marked as done, the list holds the driving bonus alone.
  desafiosDoDia(1).feito["limpa"] = true;
  expect(bonusPassada(treino, R, carro, false, 0.04, 12, false, 1)).toEqual([
    "Pilotagem: Reação de elite, 2 trocas perfeitas",
  ]);
  expect([S.money - money, S.xp]).toEqual([0, 40 + 46]);
  // A tyre that burst in the burnout hasn't spun at the start either.
  const estourou = corrida({ semLargada: true });
  expect(bonusPassada(treino, estourou, { ...carro, patinou: 0 }, false, null, null, false, 1)).toEqual([]);

  const racha = { tipo: "racha", local: "rua", premio: 1000 } as const;
  const contra = corrida({ rival: {} as Race["rival"], local: "rua" });
  const vence = (): string[] => bonusPassada(racha, contra, carro, true, 0.3, 12, false, 1);
  expect([vence(), vence()]).toEqual([[], ["Pilotagem: Sequência de 2 vitórias: + R$ 50"]]);
  for (let i = 0; i < 4; i++) vence();
  // The seventh win in a row. Each win after the first adds 5% of the prize of 1000, but the
  // result is 250 and not the 300 of six such steps.
  expect(vence()).toEqual(["Pilotagem: Sequência de 7 vitórias: + R$ 250"]);
  bonusPassada(racha, contra, carro, false, 0.3, 12, false, 1);
  expect(S.seq).toBe(0);
});

it("keeps the record run and lets it race again", () => {
  const log = Array.from({ length: 11 }, (_, i) => ({ t: i * 0.02, x: i }));
  // Every third sample is kept, from the first on, so 11 samples become 4 points, and the reaction
  // time is rounded to thousandths.
  salvarFantasma(corrida({ log } as Partial<Race>), { t201: 12 } as Sim, 0.1234);
  const f = fantasmaDe("pista") as Fantasma;
  expect([f.rt, f.et, f.pts]).toEqual([
    0.123,
    12,
    [
      [0, 0],
      [0.06, 3],
      [0.12, 6],
      [0.18, 9],
    ],
  ]);
  // Before the start the ghost stands at 0; between points it is interpolated, so 0.15 s lies
  // halfway from 6 to 9. Past the last point, at 0.18 s, it keeps moving instead of stopping at 9.
  expect([-1, 0.03, 0.15, 0.28].map((t) => posFantasma(f, t).toFixed(3))).toEqual([
    "0.000",
    "1.500",
    "7.500",
    "13.000",
  ]);
  desafiosDoDia().feito["limpa"] = true;
  const R = corrida({ fantasma: f });
  const treino = { tipo: "treino", local: "pista" } as const;
  // Same reaction and same time as the record: a tie goes to the ghost.
  expect(bonusPassada(treino, R, carro, false, 0.123, 12, false)).toEqual([
    "Pilotagem: Fantasma do recorde ganhou por 0,000 s",
  ]);
  expect(ganchos.posFantasma).toBe(posFantasma);
});

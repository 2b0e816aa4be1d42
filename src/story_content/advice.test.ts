/*
 * Checks that the advice given in the story's scenes really helps in the simulator. For each row
 * of the table, the first test looks for the words in the scene and then runs the listed rivals'
 * cars twice on the same ground, once without the advice and once with it, and wants a better time
 * from each car. The second test does the same for the lesson on the first turbo, on the dyno.
 * Both rely on the tables and the later scenes having been loaded beforehand.
 */
import { beforeAll, expect, test } from "vitest";
import type { Tune } from "../core";
import { mkBuild } from "../catalogue";
import { CENAS } from "../events";
import { monta } from "../montagem";
import { rivalDe } from "../rules";
import { simAula } from "../save";
import { autoRun, defaultTune, type OpcoesCorridaAuto } from "../sim";
import { trazCenas } from "./later-scenes";

// The table of test.each is built before this hook runs, which is why it holds plain ids and
// patterns; rivals and scenes are looked up inside the test.
beforeAll(async () => {
  monta();
  // Has to be awaited, or the tests could look for scenes that haven't arrived yet.
  await trazCenas(35);
});

/** What somebody does who was told something. */
interface Ouviu {
  /**
   * Run options laid over those of the ground, for the driver who listens.
   */
  o?: OpcoesCorridaAuto;
  /**
   * Returns just the settings that change; the rest of the rival's tune stays.
   */
  t?: (t: Tune) => Partial<Tune>;
  /** What they did until then, where the rivals know better. */
  antes?: (t: Tune) => Partial<Tune>;
}
type Onde = readonly [OpcoesCorridaAuto, ...string[]];

/**
 * The ground applies to both runs, so a lower preparo slows the two alike and the advice alone
 * makes the difference.
 */
const CHUVA: OpcoesCorridaAuto = { local: "rua", preparo: 0.72 };
const RUA: OpcoesCorridaAuto = { local: "rua" };
const SEM_COLA: OpcoesCorridaAuto = { local: "pista", preparo: 0.6 };
/**
 * The tyres are warmed here already, so ESQUENTA would change nothing on this ground and the times
 * would tie; its rows use RUA, which leaves burn unset.
 */
const PISTA: OpcoesCorridaAuto = { local: "pista", burn: true };

const QUARTO_DE_MILHA: OpcoesCorridaAuto = { ...PISTA, dist: 402 };

const ESQUENTA: Ouviu = { o: { burn: true } };
/**
 * Warms the tyres as well, so on the street the gain comes from both together.
 */
const PISA_AOS_POUCOS: Ouviu = { o: { burn: true, feather: true } };
/**
 * Gears count from 0: boost of 1, 1, 1, 1 becomes 1.15, 1.15, 1, 1. The map builds a new array, so
 * the tune of the other run keeps its own.
 */
const PRESSAO_NAS_PRIMEIRAS: Ouviu = { t: (t) => ({ boostGear: t.boostGear.map((p, i) => (i < 2 ? 1.15 * p : p)) }) };
const PRESSAO_NA_SEGUNDA: Ouviu = { t: (t) => ({ boostGear: t.boostGear.map((p, i) => (i === 1 ? 1.15 * p : p)) }) };
/**
 * The counterpart of the first-gears advice: 1, 1, 1, 1 becomes 1, 1, 1.15, 1.15.
 */
const PRESSAO_NO_FIM: Ouviu = { t: (t) => ({ boostGear: t.boostGear.map((p, i) => (i < 2 ? p : 1.15 * p)) }) };
/**
 * A higher ratio is a shorter one: 4.00 becomes 4.24.
 */
const ENCURTA: Ouviu = { t: (t) => ({ final: 1.06 * t.final }) };
/**
 * The rivals shift at the right moment already, so the mistake goes into the run without advice:
 * 7000 would become 6600 there, and the listener keeps 7000.
 */
const ESPERA_A_LUZ: Ouviu = { antes: (t) => ({ shift: t.shift - 400 }) };
/** New tyres come with that much too much. */
const MENOS_AR: Ouviu = { antes: (t) => ({ psi: t.psi + 4 }) };

/** Whoever loses is told what to do: the scene, the words, what they mean, and the cars that hear them. */
test.each<readonly [cena: string, dito: RegExp, faz: Ouviu, onde: Onde]>([
  ["rafa_derrota", /Sai leve e pisa depois/, PISA_AOS_POUCOS, [RUA, "rafa", "galego", "pacoca"]],
  ["rm_marta_derrota", /Sai macio/, PISA_AOS_POUCOS, [RUA, "pacoca", "kelly", "marta"]],
  ["rm_rei_derrota", /esquenta o pneu/, ESQUENTA, [RUA, "farol", "marta", "lazaro"]],
  ["rm_tati_derrota", /Pisa aos poucos/, PISA_AOS_POUCOS, [CHUVA, "pacoca", "rafa", "kelly", "marta"]],
  ["h13_sam_derrota", /Pé leve/, PISA_AOS_POUCOS, [SEM_COLA, "pacoca20", "rafa20", "marcao17"]],
  ["h13_chapadao_derrota", /menos ar no pneu/, MENOS_AR, [SEM_COLA, "sam13", "kelly14", "vitor14", "marcao17"]],
  ["h15_tuca_derrota", /Se não sobe, põe/, PRESSAO_NAS_PRIMEIRAS, [PISTA, "lia15", "nara15", "marcao17", "kelly18"]],
  ["h16_nara_derrota", /não encher, encurta/, ENCURTA, [QUARTO_DE_MILHA, "nara16", "iara16", "caique16"]],
  ["h16_porto_derrota", /pressão na segunda/, PRESSAO_NA_SEGUNDA, [QUARTO_DE_MILHA, "nara16", "iara16", "caique16"]],
  ["h22_valdir_derrota", /põe pressão em cima/, PRESSAO_NO_FIM, [QUARTO_DE_MILHA, "nara16", "marcao17", "sam21"]],
  ["h18_tati_derrota", /Acelera menos/, PISA_AOS_POUCOS, [CHUVA, "iara16", "marcao17", "lazaro20"]],
  ["h24_marcao_derrota", /só troca no shift light/, ESPERA_A_LUZ, [QUARTO_DE_MILHA, "kelly23", "marcao24", "valdir27"]],
  ["h25_rafa_derrota", /pisa aos poucos/, PISA_AOS_POUCOS, [RUA, "valdir22", "bia27", "rafa25"]],
  ["h29_elim_derrota", /até o carro agarrar/, PISA_AOS_POUCOS, [RUA, "valdir22", "rafa29", "pipoca29"]],
  ["h33_elim_derrota", /Esquenta mais esse pneu/, ESQUENTA, [RUA, "rafa33", "marta33", "farol33"]],
])("%s: %s makes a car quicker", (cena, dito, { o, t: muda, antes }, [chao, ...carros]) => {
  // Staging entries have no text, hence the check of t before the pattern.
  expect(CENAS[cena].some(({ t }) => t && dito.test(t))).toBe(true);
  const tempo = (id: string, ouviu: boolean): number => {
    const { car, b, t } = rivalDe(id);
    // A row without a change for this run gives undefined, which spreads to nothing and leaves the
    // rival's own tune.
    const { s } = autoRun(car, b, { ...t, ...(ouviu ? muda : antes)?.(t) }, ouviu ? { ...chao, ...o } : chao);
    // Over 402 the finish time counts, otherwise the time at 201. A run that never gets there
    // counts as infinitely slow, so a listener who doesn't finish fails.
    return (s.dist === 402 ? s.tFim : s.t201) ?? Infinity;
  };
  // A tie counts as a failure too. Comparing lists makes a failed test name the cars that gained
  // nothing.
  expect(carros.filter((id) => tempo(id, true) >= tempo(id, false))).toEqual([]);
});

test("the first turbo pulls clean for whoever does as told: a bigger jet, then less timing", () => {
  // Both steps have to stand in one line of the scene and in this order.
  expect(CENAS.turbo_inicio.some(({ t }) => t && /primeiro aumenta o gicleur.*tira ponto/.test(t))).toBe(true);
  const aspirado = mkBuild("fernao", { alim: "carb2", comando: "c270" });
  const acerto = defaultTune("fernao", aspirado);
  const puxa = (gicleur: number, ponto: number): ReturnType<typeof simAula> =>
    simAula(
      "fernao",
      { ...aspirado, turbo: "t47" },
      { ...acerto, gic: acerto.gic + gicleur, ponto: acerto.ponto + ponto },
    );
  // The tune of the car without turbo is kept on the turbo build. Taking 6 off the timing with the
  // old jet isn't enough; below, 20 more on the jet and just 3 off the timing pull clean.
  expect(puxa(0, -6).limpo).toBe(false);
  const { cv, limpo } = puxa(20, -3);
  expect(limpo && cv > 125).toBe(true);
});

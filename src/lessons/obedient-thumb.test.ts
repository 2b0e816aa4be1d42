/*
 * Drives races by pressing what the screen lights, and checks that such a player gets away cleanly
 * and isn't blamed. One test goes through gearboxes, shift modes, lessons and burnouts, one leaves
 * out a control on purpose and expects the matching fault, and one plays whole days with the
 * guide. They share the game's global save, options and open race, so a race has to be opened
 * before it is driven, and its figures are read before it is closed.
 */
import { dialogo, montaSemPagina } from "../../tools/hub-without-page";
import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { seguePeloGuia } from "../../tools/guided-player";
import { segueOsBotoes } from "../../tools/obedient-thumb";
import { assisteCenas, deixaResultado } from "../../tools/played-moments";
import { rng, S } from "../core";
import { OPC } from "../platform";
import {
  abrirCorrida,
  botoesPedidos,
  chamadaDoBotao,
  corrida,
  dicaCorrida,
  fechaCorrida,
  irBurnout,
  irStage,
  piorTroca,
  race,
} from "../race";
import { fila } from "../characters";
import { buildOf, novoJogo } from "../save";
import { poeModo } from "../shell";
import { aulaTick } from "./track-lesson/lesson-banner";
import { AULA, botoesDoPasso } from "./track-lesson/lesson-steps";

/**
 * Who does exactly what the screen says wins no medal, but gets down the strip, and isn't told that he did it wrong.
 * Fifteen days of it, with every race:
 *
 *     DIAS=15 npx vitest run --project unit src/lessons/obedient-thumb.test.ts
 */
const DIAS = Number(process.env["DIAS"] ?? 5);

beforeAll(() => {
  montaSemPagina();
  vi.stubGlobal("matchMedia", () => ({ matches: false }));
});
beforeEach(() => {
  // A fresh generator with the same seed before each case, so a failure comes back however many
  // cases ran before it.
  vi.spyOn(Math, "random").mockImplementation(rng(3));
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
});

/** The controls that the screen lights. */
function acesos(): readonly string[] {
  const R = race!;
  if (!corrida!.aula) return botoesPedidos(R);
  // The lesson has to move on before its step is read, or the thumb would follow controls of a
  // step that is already over.
  aulaTick();
  // The step is capped at the last one, so a lesson that has run out of steps keeps lighting the
  // last step's controls.
  return botoesDoPasso(AULA[Math.min(corrida!.passo ?? 0, AULA.length - 1)], R.s);
}

/** Runs the open race; returns what the screen said on the green, and the blame, if any. */
function corre(comBurnout: boolean) {
  if (comBurnout) irBurnout();
  else irStage();
  const dicas = segueOsBotoes(acesos);
  const { s, foul, released, greenAt, dist } = race!;
  // A foul has no reaction time: null here, which the long test counts as a spoilt start.
  const rt = foul ? null : released! - greenAt!;
  const noVerde = dicas.filter((d) => d.startsWith("VERDE!"));
  return { noVerde, rt, chegou: s.x >= dist, erro: piorTroca(race!, s), dica: dicaCorrida(s, rt) };
}

const CAIXAS = [
  ["manual", "serie", "a EMBREAGEM"],
  ["transbrake", "arr2", "a TRAVA"],
  ["automatic", "auto8", "o FREIO"],
] as const;
/**
 * 3 gearboxes × 2 shift modes × lesson or not × burnout or not: 24 cases.
 */
const TODAS = CAIXAS.flatMap(([caixa, id, segura]) =>
  (["manual", "auto"] as const).flatMap((cambio) =>
    [false, true].flatMap((aula) => [false, true].map((burnout) => ({ caixa, id, segura, cambio, aula, burnout }))),
  ),
);

it.each(TODAS)(
  "gets away on the green: $caixa gearbox, $cambio shifts, lesson $aula, burnout $burnout",
  ({ id, segura, cambio, aula, burnout }) => {
    poeModo("corrida");
    OPC.cambio = cambio;
    // The gearbox goes into the saved build before the race opens, so that the race starts with
    // it.
    buildOf(S.cur).caixa = id;
    abrirCorrida({ tipo: "treino", local: burnout ? "pista" : "rua", titulo: "Treino", aula });
    const { rt, erro, chegou, noVerde } = corre(burnout);
    fechaCorrida();
    // The whole list is compared, so outside a lesson the call on the green must come exactly
    // once, with the control that this gearbox holds. In a lesson it must not come at all.
    expect({ chegou, erro, noVerde }).toEqual({
      chegou: true,
      erro: null,
      noVerde: aula ? [] : [`VERDE! Solte ${segura}!`],
    });
    expect(rt).toBeGreaterThan(0);
    expect(rt).toBeLessThan(0.3);
  },
);

it.each([
  ["keeps his thumb low on the pedal", "pedal", (botao: string) => chamadaDoBotao(botao, race!) === "NO ALTO"],
  ["never changes into the last gear", "corte", (botao: string) => botao === "t-sobe" && race!.s.gear > 0],
] as const)("hears what it cost: who %s", (_, erro, ignora) => {
  poeModo("corrida");
  OPC.cambio = "manual";
  abrirCorrida({ tipo: "treino", local: "pista", titulo: "Treino" });
  irStage();
  segueOsBotoes(() => acesos().filter((botao) => !ignora(botao)));
  expect(piorTroca(race!, race!.s)).toBe(erro);
  fechaCorrida();
});

it(`${DIAS} days by the lit controls: no start is spoilt, and no shift is blamed`, { timeout: 900_000 }, () => {
  poeModo("hub");
  fila.push("intro");
  assisteCenas();
  const conta: string[] = [];
  const culpas: string[] = [];
  let n = 0;
  seguePeloGuia({
    dias: DIAS,
    motoboy: 0.03,
    corre() {
      // Every way of driving takes its turn.
      OPC.cambio = n % 2 ? "auto" : "manual";
      const { titulo } = corrida!;
      // With the shift mode above, this gives a cycle of four races: manual and assisted with a
      // burnout, then manual and assisted without. The mode reads n before it goes up here.
      const r = corre(n++ % 4 < 2);
      const { s, auto } = race!;
      // Taken before the result is left, as a win shows only by the count being higher afterwards.
      const vitorias = S.stats.vitorias;
      const dia = S.dia;
      if (r.erro || r.rt === null || !r.chegou || r.dica.includes("o pé demorou"))
        culpas.push(`${titulo}: ${r.erro}, ${r.rt}. ${r.dica}`);
      deixaResultado();
      const como = auto ? "assisted" : "manual";
      conta.push(`day ${dia}, ${titulo}, ${como}: ${s.t201?.toFixed(2)}, ${S.stats.vitorias > vitorias}. ${r.dica}`);
    },
    dialogo,
  });
  if (process.env["DIAS"]) console.log(conta.join("\n"));
  // Without a single race the list of blames would be empty too, and the test would pass for
  // nothing.
  expect(n).toBeGreaterThan(0);
  expect(culpas, conta.join("\n")).toEqual([]);
});

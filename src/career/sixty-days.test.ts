import { dialogo, montaSemPagina } from "../../tools/hub-without-page";
import { beforeAll, expect, it, vi } from "vitest";
import { jogaNaMedia } from "../../tools/average-player";
import { assisteCenas } from "../../tools/played-moments";
import { fila } from "../characters";
import { rng } from "../core";
import { novoJogo } from "../save";
import { poeModo } from "../shell";

/**
 * An average player's money. All sixty days, week by week and step by step:
 *
 *     DIAS=60 npx vitest run --project unit src/career/sixty-days.test.ts
 */
const DIAS = Number(process.env["DIAS"] ?? 15);

/** Up to this act no class takes anything off the car. */
const FESTIVAL = 4;

beforeAll(montaSemPagina);

it("an average player always wins something, gets quicker, and isn't rich in two weeks", { timeout: 600_000 }, () => {
  const r = rng(Number(process.env["SEMENTE"] ?? 3));
  vi.spyOn(Math, "random").mockImplementation(r);
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  poeModo("hub");
  fila.push("intro");
  assisteCenas();
  const { semanas, presos, passos } = jogaNaMedia(DIAS, r, dialogo);
  if (DIAS > 15) {
    console.table(semanas);
    console.log(presos.join("\n"));
    console.log(passos.map(({ dia, titulo, txt }) => `${dia} ${titulo}: ${txt}`).join("\n"));
  }
  expect(presos).toEqual([]);
  expect(semanas.length).toBe(Math.floor(DIAS / 7));
  expect(semanas[1].caixa).toBeLessThan(25_000);
  // Later he waits for the week's race, or builds a car.
  const noFestival = semanas.filter(({ ato }) => ato <= FESTIVAL);
  expect(noFestival.map(({ vitorias }) => vitorias)).not.toContain(0);
  // A part that the story asks for may cost some hundredths.
  expect(noFestival.every(({ et }, i) => i === 0 || et <= noFestival[i - 1].et + 0.05)).toBe(true);
  // The quickest of the avenue run 10.5 s.
  if (DIAS >= 30) expect(semanas[3].et).toBeLessThan(10.5);
  // Nobody saves for a month to beat one rival.
  if (DIAS >= 60) expect(semanas[7].ato).toBeGreaterThan(5);
});

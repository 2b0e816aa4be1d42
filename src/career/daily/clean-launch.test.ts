/*
 * Drives one training run at each of four frame rates, with the launch rpm read from the
 * challenge's own note, and expects the day's clean-launch challenge to be marked as done.
 */
import { montaSemPagina } from "../../../tools/hub-without-page";
import { beforeAll, expect, it } from "vitest";
import { dirigePassada } from "../../../tools/driven-run";
import { deixaResultado } from "../../../tools/played-moments";
import { S } from "../../core";
import { abrirCorrida } from "../../race";
import { novoJogo, tuneOf } from "../../save";
import { poeModo } from "../../shell";
import { DESAFIOS, desafiosDoDia } from "./challenges";

beforeAll(montaSemPagina);

it.each([120, 60, 30, 20])("who launches as the challenge says launches cleanly at %i frames a second", (fps) => {
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  poeModo("hub");
  Object.assign(desafiosDoDia(), { ids: ["limpa"], feito: {} });
  // The note writes thousands with a dot: "3.500" has to become 3500, where Number alone would
  // give 3.5.
  const [, giro] = /para ([\d.]+) rpm/.exec(DESAFIOS["limpa"].nota!)!;
  tuneOf(S.cur).largada = Number(giro.replace(".", ""));
  abrirCorrida({ tipo: "treino", local: "pista", titulo: "Treino livre" });
  dirigePassada({ reacao: 0.25, cedo: 0, burnout: false, fps });
  deixaResultado();
  expect(desafiosDoDia().feito["limpa"]).toBe(true);
});

/*
 * Gathers the missions, rivals, races, brackets, orders and lines of acts 29 to 35 and hands them
 * to the story as one block. Importing it registers nothing; that waits for the call to
 * instalaAtos29a35, which also builds the rivals.
 */
import { juntaBloco, ligaMissao, type GanchosDoBloco } from "../../story";
import { MISSOES_29 } from "./act-29/missions";
import { MISSOES_30 } from "./act-30/missions";
import { MISSOES_31 } from "./act-31/missions";
import { MISSOES_32 } from "./act-32/missions";
import { MISSOES_33 } from "./act-33/missions";
import { MISSOES_34 } from "./act-34/missions";
import { MISSOES_35 } from "./act-35/missions";
import { FALAS_DA_SUPER_FINAL } from "./between-runs";
import { CHAVES_DA_SUPER_FINAL } from "./brackets";
import { ENCOMENDAS_DA_ESCOLA } from "./client-cars";
import { CAMPEONATOS_DA_SUPER_FINAL, EVENTOS_DA_SUPER_FINAL } from "./races";
import { rivaisDaSuperFinal } from "./rivals";

/**
 * One row per act, flattened into a single ordered list. a35_black is a mission too, but it stays
 * off this line.
 */
export const LINHA_H8: readonly string[] = [
  ...["a29_beneficente", "a29_mutirao", "a29_obra"],
  ...["a30_acerto", "a30_rei", "a30_rolando"],
  ...["a31_aula", "a31_nico", "a31_gicleur"],
  ...["a32_vistoria", "a32_tempo", "a32_chefe"],
  ...["a33_lendas", "a33_rafa"],
  ...["a34_box", "a34_recorde", "a34_chave"],
  ...["a35_aquecimento", "a35_final", "a35_volta", "a35_chave"],
];

export const GANCHOS_H8: GanchosDoBloco = {
  linha: LINHA_H8,
  provas: [
    {
      id: "chave_superfinal",
      nome: "Chave da Super Final",
      formato: "elim8",
      dist: 402,
      local: "pista",
      regras: "promod",
      minAto: 35,
      minNivel: 1,
      pontos: 4,
      // Reaching act 35 is not enough. The flag is up once e35_nico has been won, so a lost race
      // there leaves the bracket shut.
      req: (s) => !!s.flags["zerou35"],
      porque: "Oito ProMods na sua pista, e o Seu Nelson agora olha a chegada.",
    },
  ],
};

/** Acts 29 to 35. */
export function instalaAtos29a35(): void {
  juntaBloco({
    atos: [29, 35],
    rivais: rivaisDaSuperFinal(),
    missoes: [
      ...[...MISSOES_29, ...MISSOES_30, ...MISSOES_31, ...MISSOES_32],
      ...[...MISSOES_33, ...MISSOES_34, ...MISSOES_35],
    ],
    eventos: EVENTOS_DA_SUPER_FINAL,
    campeonatos: CAMPEONATOS_DA_SUPER_FINAL,
    eliminatorias: CHAVES_DA_SUPER_FINAL,
    encomendas: ENCOMENDAS_DA_ESCOLA,
    entreSerie: FALAS_DA_SUPER_FINAL,
    ganchos: GANCHOS_H8,
  });
  // Opens two missions side by side; a29_obra then waits for both.
  ligaMissao("a28_conta", ["a29_beneficente", "a29_mutirao"], 29);
}

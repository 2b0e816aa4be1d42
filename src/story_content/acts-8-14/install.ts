/*
 * Gathers the tables of acts 8 to 14 into one block, hands it to the story, and then ties the end
 * of act 7 to it. Nothing is registered on import; that happens when instalaAtos8a14 is called.
 * The scenes aren't part of the block, as they are kept in a module of their own.
 */
import { juntaBloco, ligaMissao, trocaNarracao, type GanchosDoBloco } from "../../story";
import { MISSOES_10 } from "./act-10/missions";
import { MISSOES_11 } from "./act-11/missions";
import { MISSOES_12 } from "./act-12/missions";
import { MISSOES_13 } from "./act-13/missions";
import { MISSOES_14 } from "./act-14/missions";
import { MISSOES_8 } from "./act-8/missions";
import { MISSOES_9 } from "./act-9/missions";
import { ENCOMENDAS_DA_ESTRADA } from "./client-cars";
import { ETAPAS_DO_INTERIOR, EVENTOS_DA_ESTRADA, FINAL_DO_INTERIOR } from "./races";
import { FALAS_DA_KELLY, REVANCHES_DA_ESTRADA } from "./rematches";
import { RIVAIS_DA_ESTRADA } from "./rivals";

/**
 * The inner arrays just give each act a row; spreading them leaves one flat list of 27 mission
 * ids, from a8_nico to a14_vitor, in act order.
 */
export const GANCHOS_H5: GanchosDoBloco = {
  linha: [
    ...["a8_nico", "a8_carreta", "a8_seguranca", "a8_bracket"],
    ...["a9_interior", "a9_calor", "a9_brasa"],
    ...["a10_garrafa", "a10_treino", "a10_kelly", "a10_ronco"],
    ...["a11_categoria", "a11_ivone", "a11_etapa"],
    ...["a12_carcaca", "a12_montar", "a12_puxada", "a12_faisca"],
    ...["a13_kit", "a13_awd", "a13_sam", "a13_chapadao"],
    ...["a14_chefe", "a14_soberano", "a14_elim", "a14_kelly", "a14_vitor"],
  ],
};

/** Acts 8 to 14. */
export function instalaAtos8a14(): void {
  // Missions are joined in act order here, although the imports above stand in another order.
  juntaBloco({
    atos: [8, 14],
    rivais: RIVAIS_DA_ESTRADA,
    missoes: [
      ...[...MISSOES_8, ...MISSOES_9, ...MISSOES_10, ...MISSOES_11],
      ...[...MISSOES_12, ...MISSOES_13, ...MISSOES_14],
    ],
    eventos: EVENTOS_DA_ESTRADA,
    campeonatos: ETAPAS_DO_INTERIOR,
    eliminatorias: { x14_interior: FINAL_DO_INTERIOR },
    encomendas: ENCOMENDAS_DA_ESTRADA,
    revanches: REVANCHES_DA_ESTRADA,
    entreSerie: FALAS_DA_KELLY,
    ganchos: GANCHOS_H5,
  });
  // a8_nico also opens the list in GANCHOS_H5, so a new name has to go into both. The replacement
  // below finds its line by the opening words "Fim do Ato 7"; rewording that line in the scene
  // would leave nothing to match.
  ligaMissao("a7_final", ["a8_nico"], 8);
  trocaNarracao("q7_final_vitoria", (t) => t.startsWith("Fim do Ato 7"), [
    { q: "narr", t: "Do outro lado da rua, alguém acelera um carro até ele engasgar e soltar fumaça preta." },
  ]);
}

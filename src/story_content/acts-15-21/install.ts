/*
 * Gathers the missions, rivals, races and hooks of acts 15 to 21 into one block and joins it to
 * the act before. This module registers nothing on import; that waits for the call to
 * `instalaAtos15a21`.
 */
import { juntaBloco, ligaMissao, type GanchosDoBloco } from "../../story";
import { MISSOES_15 } from "./act-15/missions";
import { MISSOES_16 } from "./act-16/missions";
import { MISSOES_17 } from "./act-17/missions";
import { MISSOES_18 } from "./act-18/missions";
import { MISSOES_19 } from "./act-19/missions";
import { MISSOES_20 } from "./act-20/missions";
import { MISSOES_21 } from "./act-21/missions";
import { CHAVES_DA_FORCA_LIVRE } from "./brackets";
import { ENCOMENDAS_DA_FORCA_LIVRE } from "./client-cars";
import { CAMPEONATOS_DA_FORCA_LIVRE, EVENTOS_DA_FORCA_LIVRE } from "./races";
import { FALAS_DAS_REGIOES, REVANCHES_DAS_REGIOES } from "./rematches";
import { rivaisDaForcaLivre } from "./rivals";

/**
 * Mission ids in story order, one row per act; the inner spreads only group them and the result is
 * flat. The last row follows the `prox` chain of `MISSOES_21`.
 */
export const LINHA_H6: readonly string[] = [
  ...["a15_modulo", "a15_frio", "a15_tuca", "a15_serra"],
  ...["a16_freio", "a16_402", "a16_nara", "a16_porto"],
  ...["a17_bi", "a17_marcao", "a17_mc", "a17_flt"],
  ...["a18_galao", "a18_puxada", "a18_kelly"],
  ...["a19_tubs", "a19_vitor", "a19_bia"],
  ...["a20_bravio", "a20_blower", "a20_lazaro", "a20_chave"],
  ...["a21_viagem", "a21_classif", "a21_fln", "a21_valdir"],
];

/**
 * `f11` hangs on the national final, which isn't the last mission of the line: `a21_valdir` still
 * follows it.
 */
export const GANCHOS_H6: GanchosDoBloco = { fases: { f11: { missao: "a21_fln" } }, linha: LINHA_H6 };

/** Acts 15 to 21. */
export function instalaAtos15a21(): void {
  // The rivals come from a function, so their table is built afresh at this call.
  juntaBloco({
    atos: [15, 21],
    rivais: rivaisDaForcaLivre(),
    missoes: [
      ...[...MISSOES_15, ...MISSOES_16, ...MISSOES_17, ...MISSOES_18],
      ...[...MISSOES_19, ...MISSOES_20, ...MISSOES_21],
    ],
    eventos: EVENTOS_DA_FORCA_LIVRE,
    campeonatos: CAMPEONATOS_DA_FORCA_LIVRE,
    eliminatorias: CHAVES_DA_FORCA_LIVRE,
    encomendas: ENCOMENDAS_DA_FORCA_LIVRE,
    revanches: REVANCHES_DAS_REGIOES,
    entreSerie: FALAS_DAS_REGIOES,
    ganchos: GANCHOS_H6,
  });
  // Comes after `juntaBloco`, so the block has been handed over before act 14 is pointed at its
  // first mission.
  ligaMissao("a14_vitor", ["a15_modulo"], 15);
}

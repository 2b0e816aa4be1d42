/*
 * Registers acts 22 to 28 as one block, gathering missions, races, rivals and dialogue from the
 * sibling modules. Importing it registers nothing; that happens when instalaAtos22a28 is called.
 */
import { juntaBloco, ligaMissao, type GanchosDoBloco } from "../../story";
import { MISSOES_22 } from "./act-22/missions";
import { MISSOES_23 } from "./act-23/missions";
import { MISSOES_24 } from "./act-24/missions";
import { MISSOES_25 } from "./act-25/missions";
import { MISSOES_26 } from "./act-26/missions";
import { missoes27 } from "./act-27/missions";
import { MISSOES_28 } from "./act-28/missions";
import { FALAS_DOS_PROMODS } from "./between-runs";
import { ENCOMENDAS_DOS_PROMODS } from "./client-cars";
import { CAMPEONATOS_DOS_PROMODS, EVENTOS_DOS_PROMODS } from "./races";
import { rivaisDosProMods } from "./rivals";

/**
 * The block's main line in playing order. The inner arrays only group ids by act; spreading them
 * leaves one flat list of 23.
 */
export const LINHA_H7: readonly string[] = [
  ...["a22_tubular", "a22_ivone", "a22_valdir"],
  ...["a23_pacote", "a23_ao_vivo", "a23_valdir"],
  ...["a24_cambio", "a24_rolos", "a24_402"],
  ...["a25_rolo", "a25_compound", "a25_tres"],
  ...["a26_dtc", "a26_treino", "a26_estreia"],
  ...["a27_viagem", "a27_tomada", "a27_desafio", "a27_bia"],
  ...["a28_laudo", "a28_pista", "a28_valdir", "a28_conta"],
];

export const GANCHOS_H7: GanchosDoBloco = { linha: LINHA_H7 };

/** Acts 22 to 28. */
export function instalaAtos22a28(): void {
  // Act 27 and the rivals come from functions, so both are built at this call.
  juntaBloco({
    atos: [22, 28],
    rivais: rivaisDosProMods(),
    missoes: [
      ...[...MISSOES_22, ...MISSOES_23, ...MISSOES_24, ...MISSOES_25],
      ...[...MISSOES_26, ...missoes27(), ...MISSOES_28],
    ],
    eventos: EVENTOS_DOS_PROMODS,
    campeonatos: CAMPEONATOS_DOS_PROMODS,
    encomendas: ENCOMENDAS_DOS_PROMODS,
    entreSerie: FALAS_DOS_PROMODS,
    ganchos: GANCHOS_H7,
  });
  // Ties the previous act's a21_valdir to the first id of LINHA_H7; change both together.
  ligaMissao("a21_valdir", ["a22_tubular"], 22);
}

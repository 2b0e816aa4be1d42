/*
 * Joins five scene tables with the mission and race data and hands them to `juntaBloco` in one
 * call; importing the module registers nothing until `instalaAtos0a4` runs.
 */
import { juntaBloco } from "../../story";
import { MISSOES_0A4 } from "./missions";
import { CAMPEONATOS_0A4, ENCOMENDAS_0A4, EVENTOS_0A4 } from "./races";
import { CENAS_1 } from "./scenes/act-1";
import { CENAS_2 } from "./scenes/act-2";
import { CENAS_3 } from "./scenes/act-3";
import { CENAS_4 } from "./scenes/act-4";
import { CENAS_PROLOGO } from "./scenes/prologue";

/** The prologue and acts 1 to 4. */
export function instalaAtos0a4(): void {
  // The five scene tables share one flat key space: if two of them held the same scene key, the
  // later spread would silently replace the earlier lines.
  juntaBloco({
    atos: [0, 4],
    cenas: { ...CENAS_PROLOGO, ...CENAS_1, ...CENAS_2, ...CENAS_3, ...CENAS_4 },
    missoes: MISSOES_0A4,
    eventos: EVENTOS_0A4,
    campeonatos: CAMPEONATOS_0A4,
    encomendas: ENCOMENDAS_0A4,
  });
}

/*
 * Registers act 7 in one juntaBloco call; the bracket goes in under q7_elim, and the two scene
 * tables are merged, so their keys must differ.
 */
import { juntaBloco } from "../../story";
import { MISSOES_7 } from "./missions";
import { ELIMINATORIA_7, EVENTOS_7 } from "./races";
import { RIVAIS_7 } from "./rivals";
import { CENAS_CONVITE, CENAS_QUARTO_DE_MILHA } from "./scenes";

/** Act 7. */
export function instalaAto7(): void {
  juntaBloco({
    atos: [7, 7],
    rivais: RIVAIS_7,
    cenas: { ...CENAS_CONVITE, ...CENAS_QUARTO_DE_MILHA },
    eventos: EVENTOS_7,
    eliminatorias: { q7_elim: ELIMINATORIA_7 },
    missoes: MISSOES_7,
  });
}

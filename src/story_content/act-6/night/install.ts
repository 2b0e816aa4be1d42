import { juntaBloco } from "../../../story";
import { MISSOES_MADRUGADA } from "./missions";
import { EVENTOS_MADRUGADA } from "./races";
import { RIVAIS_MADRUGADA } from "./rivals";
import { CENAS_MADRUGADA } from "./scenes";

/** The night ladder of acts 2 to 4. */
export const instalaMadrugada = (): void =>
  juntaBloco({
    rivais: RIVAIS_MADRUGADA,
    cenas: CENAS_MADRUGADA,
    eventos: EVENTOS_MADRUGADA,
    missoes: MISSOES_MADRUGADA,
  });

import { juntaBloco } from "../../../story";
import { REGRA_CLASSICO } from "./classic-rule";
import { MISSOES_CAMPEOES } from "./missions";
import { DESAFIO_CIDADES, EVENTOS_CAMPEOES } from "./races";
import { RIVAIS_CAMPEOES } from "./rivals";
import { CENAS_CAMPEOES } from "./scenes";

/** The main line of act 6. */
export const instalaCampeoes = (): void =>
  juntaBloco({
    rivais: RIVAIS_CAMPEOES,
    regras: { classico: REGRA_CLASSICO },
    cenas: CENAS_CAMPEOES,
    campeonatos: { desafio_cidades: DESAFIO_CIDADES },
    eventos: EVENTOS_CAMPEOES,
    missoes: MISSOES_CAMPEOES,
  });

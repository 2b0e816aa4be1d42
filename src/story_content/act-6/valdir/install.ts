import { juntaBloco } from "../../../story";
import { MISSOES_CARTEIRA, MISSOES_VALDIR } from "./missions";
import { ENCOMENDA_VALDIR, EVENTOS_VALDIR } from "./races";
import { RIVAIS_VALDIR } from "./rivals";
import { CENAS_CARTEIRA, CENAS_VALDIR } from "./scenes";

/** The driver's licence of act 3, and Doutor Valdir's protest in act 5. */
export const instalaCarteiraEValdir = (): void =>
  juntaBloco({
    rivais: RIVAIS_VALDIR,
    cenas: { ...CENAS_CARTEIRA, ...CENAS_VALDIR },
    eventos: EVENTOS_VALDIR,
    encomendas: { enc_valdir: ENCOMENDA_VALDIR },
    missoes: [...MISSOES_CARTEIRA, ...MISSOES_VALDIR],
  });

import { juntaBloco } from "../../../story";
import { FALAS_ENTRE_PASSADAS } from "./between-runs";
import { MISSOES_VELHOS_RIVAIS } from "./missions";
import { EVENTOS_VELHOS_RIVAIS } from "./races";
import { REVANCHES_VELHOS } from "./rematches";
import { RIVAIS_VELHOS } from "./rivals";
import { CENAS_VELHOS_RIVAIS } from "./scenes";

/** Old rivals who come back stronger, and all who can be challenged again. */
export const instalaVelhosRivais = (): void =>
  juntaBloco({
    rivais: RIVAIS_VELHOS,
    cenas: CENAS_VELHOS_RIVAIS,
    eventos: EVENTOS_VELHOS_RIVAIS,
    missoes: MISSOES_VELHOS_RIVAIS,
    revanches: REVANCHES_VELHOS,
    entreSerie: FALAS_ENTRE_PASSADAS,
  });

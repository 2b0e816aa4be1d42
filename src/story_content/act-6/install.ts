import { juntaBloco } from "../../story";
import { instalaCampeoes } from "./champions/install";
import { instalaMadrugada } from "./night/install";
import { instalaVelhosRivais } from "./old-rivals/install";
import { instalaCarteiraEValdir } from "./valdir/install";

/** Act 6, the night ladder, the driver's licence and the old rivals. */
export function instalaAto6(): void {
  juntaBloco({ atos: [6, 6] });
  instalaCampeoes();
  instalaMadrugada();
  instalaCarteiraEValdir();
  instalaVelhosRivais();
}

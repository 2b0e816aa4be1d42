import { juntaBloco } from "../../story";
import { MISSOES_5 } from "./missions";
import { CENAS_5 } from "./scenes";
import { CENAS_LATERAIS } from "./side-scenes";

/** Act 5, and the side missions of acts 1 to 4. */
export function instalaAto5(): void {
  juntaBloco({ atos: [5, 5], cenas: { ...CENAS_LATERAIS, ...CENAS_5 }, missoes: MISSOES_5 });
}

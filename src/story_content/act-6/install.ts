import { juntaBloco } from "../add-block";

/** Act 6, the night ladder, the driver's licence and the old rivals. */
export function instalaAto6(): void {
  juntaBloco({});
}

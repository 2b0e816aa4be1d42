import { juntaBloco } from "../add-block";

/** Act 7. */
export function instalaAto7(): void {
  juntaBloco({});
}

import { juntaBloco } from "../add-block";

/** Act 5, and the side missions of acts 1 to 4. */
export function instalaAto5(): void {
  juntaBloco({});
}

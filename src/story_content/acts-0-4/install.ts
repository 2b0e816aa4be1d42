import { juntaBloco } from "../add-block";

/** The prologue and acts 1 to 4. */
export function instalaAtos0a4(): void {
  juntaBloco({});
}

import { juntaBloco } from "../add-block";

/** Acts 22 to 28. */
export function instalaAtos22a28(): void {
  juntaBloco({});
}

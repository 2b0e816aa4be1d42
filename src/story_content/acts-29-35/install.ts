import { juntaBloco } from "../add-block";

/** Acts 29 to 35. */
export function instalaAtos29a35(): void {
  juntaBloco({});
}

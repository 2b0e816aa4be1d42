import { juntaBloco } from "../add-block";

/** Acts 8 to 14. */
export function instalaAtos8a14(): void {
  juntaBloco({});
}

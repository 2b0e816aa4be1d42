import { juntaBloco } from "../add-block";

/** Acts 15 to 21. */
export function instalaAtos15a21(): void {
  juntaBloco({});
}

import { instalaCorreia } from "./belt/install";
import { instalaArrefecimento } from "./cooling/install";
import { instalaCambio } from "./gearbox/install";
import { instalaNitro } from "./nitrous/install";

/** What the rooms below, the race and the workshop call. One line a subject. */
export function instalaMecanica(): void {
  instalaCambio();
  instalaCorreia();
  instalaNitro();
  instalaArrefecimento();
}

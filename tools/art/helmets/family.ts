import { pontosCapacete } from "../../../src/art/helmets/helmet-art";
import { CAPACETES } from "../../../src/art/helmets/helmet-catalogue";
import type { Family } from "../family";

/** Icons of the helmets, drawn by the game's own painter: what is chosen is what the driver wears. */
export const helmets: Family = {
  name: "helmets",
  draw(out) {
    for (const { id } of CAPACETES) out.png(`v2/capacetes/${id}.png`, pontosCapacete(id, 1, 0));
    return [];
  },
};

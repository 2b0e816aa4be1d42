import { RODAS_ARTE } from "../../../src/art/wheels/rim-designs";
import { RODA_PINTADA } from "../../../src/art/wheels/stock-wheels";
import { MODELS } from "../bodywork/models";
import type { Family } from "../family";
import type { Output } from "../output";
import { CATALOGUE } from "./catalogue-rims";
import { DRAWN, type DrawnRim } from "./drawn-rims";
import { HUBCAPS } from "./hubcaps";
import { maskOf, rendered, type Zones } from "./render";
import { stockMask, stockWheel } from "./stock-wheels";

/** Side of a rim's picture. The game shows it at up to 75 art pixels. */
export const SIZE = 128;

export const zonesOf = (name: string): Zones => RODAS_ARTE.paradas[name] ?? [0, 1];

function drawn(out: Output, path: string, zones: Zones, { layers, paint }: DrawnRim): void {
  out.png(`${path}.png`, rendered(layers, SIZE, zones));
  if (paint) out.png(`${path}_m.png`, maskOf(layers, SIZE, [paint]));
}

/** Factory wheels in the size of the rear tyre, hubcaps, and all rims that are sold. */
export const wheels: Family = {
  name: "wheels",
  draw(out) {
    for (const { id, radius } of MODELS) {
      out.png(`v2/rodas/orig_${id}.png`, stockWheel(id, radius));
      if (RODA_PINTADA.includes(id)) out.png(`v2/rodas/orig_${id}_m.png`, stockMask(id, radius));
    }
    for (const [id, cap] of Object.entries(HUBCAPS)) drawn(out, `v2/rodas/serie/${id}`, zonesOf("serie_" + id), cap);
    for (const [id, rim] of Object.entries(DRAWN)) drawn(out, `v2/rodas/arte/${id}`, zonesOf(id), rim);
    for (const [id, layers] of Object.entries(CATALOGUE)) drawn(out, `v2/rodas/cat/${id}`, zonesOf(id), { layers });
    return [];
  },
};

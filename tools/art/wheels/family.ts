import { MODELS } from "../bodywork/models";
import type { Family } from "../family";
import { steelWheel } from "./steel";

/** The stock wheel of every model, in the size of its rear tyre. */
export const wheels: Family = {
  name: "wheels",
  draw(out) {
    for (const { id, radius, rimRepeats } of MODELS) out.png(`v2/rodas/orig_${id}.png`, steelWheel(radius, rimRepeats));
    return [];
  },
};

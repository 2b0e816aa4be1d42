/*
 * Draws the side of every model from its design and hands pictures, paint masks and one manifest
 * to `out`. The loop over the sides fills the table of records, so the manifest has to come after
 * it. Faults stop nothing: they are gathered under the model's id and returned once all is
 * written.
 */
import { DESIGNS } from "../cars";
import { CORNERS } from "../corner/designs";
import { drawCorner } from "../corner/view";
import type { Family } from "../family";
import { CHARACTERS } from "../manifest/characters";
import { PAINTS } from "../manifest/paints";
import { PARTS } from "../manifest/parts";
import { faults } from "../measure/check";
import { type Body, drawBody } from "./body";
import { dragsterEngine } from "./dragster-engine";
import { MODELS } from "./models";
import { recordOf } from "./record";

export const bodies = (): Body[] => MODELS.map((model) => drawBody(model, DESIGNS[model.id]));

/** The cars' sides and corner views with their paint masks, and the manifest that describes them. */
export const cars: Family = {
  name: "cars",
  draw(out) {
    const wrong: string[] = [];
    const carros: Record<string, unknown> = {};
    for (const body of bodies()) {
      const { id } = body.model;
      out.png(`v2/carros/${id}.png`, body.art);
      out.png(`v2/carros/${id}_m.png`, body.mask);
      carros[id] = recordOf(body);
      for (const fault of faults(body)) wrong.push(`${id}: ${fault}`);
    }
    for (const [id, corner] of Object.entries(CORNERS)) {
      // The `!` checks nothing at run time: an id in CORNERS that MODELS lacks would reach
      // drawCorner as undefined.
      const view = drawCorner(MODELS.find((m) => m.id === id)!, DESIGNS[id], corner);
      out.png(`v2/carros/${id}_34.png`, view.art);
      out.png(`v2/carros/${id}_34_m.png`, view.mask);
    }
    out.png("v2/carros/flecha_motor_blower.png", dragsterEngine());
    // The spread comes last, so an `id` inside an entry would win over its key.
    const chars = Object.entries(CHARACTERS).map(([id, c]) => ({ id, ...c }));
    out.json("manifest.json", { v2: { carros }, chars, paints: PAINTS, parts: PARTS });
    return wrong;
  },
};

import type { CarDesign } from "../bodywork/design";
import { type Model, MODELS } from "../bodywork/models";
import { fernao } from "./fernao";
import { plain } from "./plain";

/** Every car that has a design of its own. */
const DESIGNS: Record<string, CarDesign> = { fernao };

export const designOf = (model: Model): CarDesign =>
  Object.hasOwn(DESIGNS, model.id) ? DESIGNS[model.id] : plain(model);

export const designed = MODELS.filter((m) => Object.hasOwn(DESIGNS, m.id));

import type { CarDesign } from "../bodywork/design";
import { type Model, MODELS } from "../bodywork/models";
import { bravio } from "./bravio";
import { chevette } from "./chevette";
import { fernao } from "./fernao";
import { fernao_picape } from "./fernao_picape";
import { fernao_sedan } from "./fernao_sedan";
import { fusca } from "./fusca";
import { imperial_cupe } from "./imperial_cupe";
import { imperial_rural } from "./imperial_rural";
import { lince } from "./lince";
import { polux } from "./polux";
import { plain } from "./plain";

/** Every car that has a design of its own. */
const DESIGNS: Record<string, CarDesign> = {
  bravio,
  chevette,
  fernao,
  fernao_picape,
  fernao_sedan,
  fusca,
  imperial_cupe,
  imperial_rural,
  lince,
  polux,
};

export const designOf = (model: Model): CarDesign =>
  Object.hasOwn(DESIGNS, model.id) ? DESIGNS[model.id] : plain(model);

export const designed = MODELS.filter((m) => Object.hasOwn(DESIGNS, m.id));

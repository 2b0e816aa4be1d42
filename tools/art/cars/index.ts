import type { CarDesign } from "../bodywork/design";
import { type Model, MODELS } from "../bodywork/models";
import { altair } from "./altair";
import { astra } from "./astra";
import { atlas } from "./atlas";
import { bravio } from "./bravio";
import { caicara } from "./caicara";
import { chevette } from "./chevette";
import { cometa_picape } from "./cometa_picape";
import { fernao } from "./fernao";
import { fernao_perua } from "./fernao_perua";
import { fernao_picape } from "./fernao_picape";
import { fernao_sedan } from "./fernao_sedan";
import { fusca } from "./fusca";
import { impar } from "./impar";
import { imperial_cupe } from "./imperial_cupe";
import { imperial_rural } from "./imperial_rural";
import { kensei } from "./kensei";
import { lida } from "./lida";
import { lince } from "./lince";
import { pareo } from "./pareo";
import { polux } from "./polux";
import { soberano } from "./soberano";
import { temporal } from "./temporal";
import { varsa } from "./varsa";
import { plain } from "./plain";

/** Every car that has a design of its own. */
const DESIGNS: Record<string, CarDesign> = {
  altair,
  astra,
  atlas,
  bravio,
  caicara,
  chevette,
  cometa_picape,
  fernao,
  fernao_perua,
  fernao_picape,
  fernao_sedan,
  fusca,
  impar,
  imperial_cupe,
  imperial_rural,
  kensei,
  lida,
  lince,
  pareo,
  polux,
  soberano,
  temporal,
  varsa,
};

export const designOf = (model: Model): CarDesign =>
  Object.hasOwn(DESIGNS, model.id) ? DESIGNS[model.id] : plain(model);

export const designed = MODELS.filter((m) => Object.hasOwn(DESIGNS, m.id));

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
import { imperial_embaixador } from "./imperial_embaixador";
import { imperial_rural } from "./imperial_rural";
import { kensei } from "./kensei";
import { lida } from "./lida";
import { lince } from "./lince";
import { marola } from "./marola";
import { marola_perua } from "./marola_perua";
import { pareo } from "./pareo";
import { polux } from "./polux";
import { santa_luzia } from "./santa_luzia";
import { soberano } from "./soberano";
import { soberano_perua } from "./soberano_perua";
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
  imperial_embaixador,
  imperial_rural,
  kensei,
  lida,
  lince,
  marola,
  marola_perua,
  pareo,
  polux,
  santa_luzia,
  soberano,
  soberano_perua,
  temporal,
  varsa,
};

export const designOf = (model: Model): CarDesign =>
  Object.hasOwn(DESIGNS, model.id) ? DESIGNS[model.id] : plain(model);

export const designed = MODELS.filter((m) => Object.hasOwn(DESIGNS, m.id));

import type { CarDesign } from "../bodywork/design";
import { altair } from "./altair";
import { astra } from "./astra";
import { atlas } from "./atlas";
import { boiadeira } from "./boiadeira";
import { bravio } from "./bravio";
import { brisa } from "./brisa";
import { brisa_picape } from "./brisa_picape";
import { caicara } from "./caicara";
import { carijo } from "./carijo";
import { cerrado } from "./cerrado";
import { chevette } from "./chevette";
import { cometa_picape } from "./cometa_picape";
import { corisco } from "./corisco";
import { fernao } from "./fernao";
import { fernao3 } from "./fernao3";
import { fernao_perua } from "./fernao_perua";
import { fernao_picape } from "./fernao_picape";
import { fernao_sedan } from "./fernao_sedan";
import { flecha } from "./flecha";
import { fusca } from "./fusca";
import { impar } from "./impar";
import { imperial_cupe } from "./imperial_cupe";
import { imperial_embaixador } from "./imperial_embaixador";
import { imperial_rural } from "./imperial_rural";
import { jaguatirica } from "./jaguatirica";
import { jaguatirica_v6 } from "./jaguatirica_v6";
import { kensei } from "./kensei";
import { lida } from "./lida";
import { lince } from "./lince";
import { marola } from "./marola";
import { marola_perua } from "./marola_perua";
import { pareo } from "./pareo";
import { pipo } from "./pipo";
import { polux } from "./polux";
import { sabia } from "./sabia";
import { santa_luzia } from "./santa_luzia";
import { soberano } from "./soberano";
import { soberano_perua } from "./soberano_perua";
import { temporal } from "./temporal";
import { tropeira } from "./tropeira";
import { varsa } from "./varsa";
import { vendaval } from "./vendaval";
import { vertice } from "./vertice";

/** Every car of the game, by its id. */
export const DESIGNS: Record<string, CarDesign> = {
  altair,
  astra,
  atlas,
  boiadeira,
  bravio,
  brisa,
  brisa_picape,
  caicara,
  carijo,
  cerrado,
  chevette,
  cometa_picape,
  corisco,
  fernao,
  fernao3,
  fernao_perua,
  fernao_picape,
  fernao_sedan,
  flecha,
  fusca,
  impar,
  imperial_cupe,
  imperial_embaixador,
  imperial_rural,
  jaguatirica,
  jaguatirica_v6,
  kensei,
  lida,
  lince,
  marola,
  marola_perua,
  pareo,
  pipo,
  polux,
  sabia,
  santa_luzia,
  soberano,
  soberano_perua,
  temporal,
  tropeira,
  varsa,
  vendaval,
  vertice,
};

import { CARS } from "../../catalogue";
import { porModelo } from "../../core/unit-ids";
import { QUADROS } from "./style-table";

/** Cluster style of each car model. */
export const QUADRO_DO_CARRO = porModelo<string>({
  fernao: "vwq",
  fernao_sedan: "vwq",
  fernao_picape: "vwq",
  fernao_perua: "vwq",
  carijo: "vwq",
  imperial_cupe: "opala",
  imperial_rural: "opala",
  imperial_embaixador: "opala",
  atlas: "kadett",
  astra: "astra",
  vertice: "astra",
  chevette: "chevette",
  cometa_picape: "chevette",
  caicara: "chevette",
  lida: "g3",
  bravio: "maverick",
  corisco: "maverick",
  flecha: "maverick",
  fusca: "besouro",
  polux: "polux",
  altair: "altair",
  lince: "lince",
  soberano: "soberano",
  soberano_perua: "soberano",
  cerrado: "soberano",
  varsa: "varsa",
  pipo: "varsa",
  kensei: "kensei",
  impar: "impar",
  pareo: "pareo",
  temporal: "temporal",
  marola: "marola",
  marola_perua: "marola",
  santa_luzia: "santa_luzia",
  jaguatirica: "jaguatirica",
  jaguatirica_v6: "jaguatirica",
  boiadeira: "boiadeira",
  tropeira: "tropeira",
  brisa: "brisa",
  brisa_picape: "brisa",
  sabia: "sabia",
});

/** Style of a car, by model or unit id: what its catalogue entry says, else the table; the plain one when in doubt. */
export function estiloQuadro(id: string | null | undefined): string {
  const estilo = CARS[id ?? ""]?.quadro || QUADRO_DO_CARRO[id ?? ""];
  return estilo && Object.hasOwn(QUADROS, estilo) ? estilo : "padrao";
}

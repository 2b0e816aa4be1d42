import { porModelo } from "../../core/unit-ids";

/** Wheel colours, in the order of the buttons that offer them. */
export const CORES_RODA: Readonly<Record<string, string>> = {
  preto: "#1d1d22",
  grafite: "#4a4c55",
  dourado: "#d6a72e",
  bronze: "#a2703a",
  vermelho: "#c8201a",
  azul: "#1f60c8",
  branco: "#e8e6e0",
  laranja: "#ff8c00",
  verde: "#2f8a55",
  roxo: "#7a3aa8",
};

/** Words on the sidewall. */
export const LETREIRO: Readonly<Record<string, string>> = {
  slick: "BRASA DRAG SLICK",
  drag_radial: "BRASA DR PRO",
  magrela: "BRASA FRONT",
  rua: "",
  tratorado: "BRASA LAMA MT",
};

/** Factory tyres that aren't plain street tyres. */
export const PNEU_DE_SERIE = porModelo<string>({
  jaguatirica: "tratorado",
  jaguatirica_v6: "tratorado",
  boiadeira: "tratorado",
  tropeira: "tratorado",
});

/** How often the picture of a model's steel wheel repeats in one turn. */
export const SIM_SERIE = porModelo<number>({
  astra: 5,
  polux: 5,
  altair: 6,
  fernao_picape: 8,
  cometa_picape: 6,
  fernao_perua: 8,
  lida: 5,
  atlas: 12,
  bravio: 5,
  lince: 7,
  soberano: 12,
  varsa: 10,
  kensei: 7,
  brisa: 5,
  brisa_picape: 4,
  sabia: 4,
  vertice: 5,
  pipo: 5,
  fernao3: 5,
  carijo: 4,
  cerrado: 6,
  jaguatirica: 5,
  jaguatirica_v6: 5,
  boiadeira: 5,
  tropeira: 5,
  impar: 4,
  pareo: 7,
  caicara: 6,
  temporal: 8,
  marola_perua: 10,
  marola: 5,
  imperial_embaixador: 12,
  soberano_perua: 12,
  santa_luzia: 12,
});

export const simetriaDeSerie = (modelo: string): number =>
  SIM_SERIE[modelo] ?? (modelo.startsWith("fernao") && modelo !== "fernao_sedan" ? 5 : 8);

/** Models whose steel wheel wears the colour of the body. */
export const RODA_PINTADA: readonly string[] = ["fusca"];

/** Frames of one turn of an ordinary wheel. */
export const QUADROS_RODA = 32;

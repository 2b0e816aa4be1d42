/** Paint id → name, in shop order. */
export const PAINT_NAMES: Record<string, string> = {
  branco: "Branco",
  prata: "Prata",
  marrom: "Marrom",
  azul: "Azul",
  vermelho: "Vermelho",
  preto: "Preto",
  laranja: "Laranja turbo",
  roxo: "Roxo candy",
  verde: "Verde bandeira",
  amarelo: "Amarelo táxi",
  vinho: "Vinho",
  bege: "Bege areia",
  azul_claro: "Azul piscina",
  cinza: "Cinza chumbo",
  azul_marinho: "Azul marinho",
  verde_escuro: "Verde inglês",
  marrom_cafe: "Marrom café",
  cinza_azulado: "Cinza azulado",
};

/** Colours written into the manifest where it lacks them; the other eight paints come with it. */
export const PINTURAS_V13: Record<string, string> = {
  verde: "#3f9a62",
  amarelo: "#e0b02a",
  vinho: "#962a3c",
  bege: "#cbb994",
  azul_claro: "#4aa3c8",
  cinza: "#7b7f8a",
  azul_marinho: "#2f4a78",
  verde_escuro: "#2f6a4f",
  marrom_cafe: "#7a5034",
  cinza_azulado: "#6b7f94",
};

/** Paints drawn for generated rivals. */
export const PINTURAS = ["branco", "prata", "marrom", "azul", "vermelho", "preto", "laranja", "roxo"];

/** Wheels drawn for generated rivals. */
export const RODAS_VIS = [
  ...["aco", "colmeia", "petala8", "disco", "raio12", "estrela5", "malha", "trama", "turbina5", "tala7"],
];

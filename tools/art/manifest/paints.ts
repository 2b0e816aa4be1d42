/** The eight factory paints, in the order of the paint shop. Only the first two are light enough for dark lettering. */
export const PAINTS: Record<string, string> = {
  branco: "#e9e7e0",
  prata: "#b4b9c0",
  marrom: "#6b4630",
  azul: "#2f62b4",
  vermelho: "#c5281f",
  preto: "#1d1d23",
  laranja: "#df6a1e",
  roxo: "#6a3a9c",
};

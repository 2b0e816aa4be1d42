// biome-ignore-all format: each car is one row, its parts grouped as a mechanic would read them out.
import type { LinhaRival } from "../../../rules";

/**
 * Races name a row by its key, scenes name the person by char: the row is juninho2, while the
 * dialogue and placar ask for juninho. Rows are shared across acts. bia2 drives in the 402 m race
 * of act 7 and again in its bracket, where marcao3 runs too, so a part changed here changes those
 * races as well. Parts that a row leaves out are simply absent from pecas.
 */
export const RIVAIS_VELHOS: Record<string, LinhaRival> = {
  juninho2: { nome: "Juninho do Escape", char: "juninho", car: "fernao", paint: "azul",
    pecas: { comando: "c270", alim: "carb2", turbo: "t50", wg: "m04", bomba: "eletrica", emb: "ref", pneu: "radial",
      roda: "colmeia", visual: "prep" } },
  marcao3: { nome: "Marcão Turbo", char: "marcao", car: "imperial_cupe", paint: "vermelho",
    pecas: { comando: "c290", alim: "inj", ecu: "m3", turbo: "t80", wg: "m20", ic: "front", bicos: "b8x120", comb: "metanol",
      ign: "bobinas", emb: "multi", cambio: "competicao", pneu: "slick", internos: "forj6", cabecote: "preparado",
      suspR: "ladder", gaiola: "a", para: "simples", peso: "p60", roda: "raio12", visual: "prep" } },
  bia2: { nome: "Bia Lambda", char: "bia", car: "fernao_sedan", paint: "roxo",
    pecas: { bloco: "2.0", comando: "c290", cabecote: "preparado", alim: "inj", ecu: "m3", turbo: "t72", wg: "m14", ic: "front",
      bicos: "b8x80", comb: "metanol", ign: "bobinas", emb: "cer", cambio: "competicao", pneu: "slick", internos: "forj4",
      peso: "p60", roda: "colmeia", visual: "prep", tampa: "competicao", polias: "regulavel", corPolia: "roxo", corFlauta: "roxo" } },
};

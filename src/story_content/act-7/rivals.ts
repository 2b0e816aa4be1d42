// biome-ignore-all format: each car is one row, its parts grouped as a mechanic would read them out.
import type { LinhaRival } from "../../rules";

/**
 * New rows for act 7 only; the bracket also draws on rows from act 6, such as kelly3 and bia2.
 * valdir3 keeps the char, car and paint of valdir2, so he is the same person in the same blue
 * coupé, but it is a separate row: the turbo goes from t88 to t98 and the block becomes 4.1r. Its
 * parts are written out in full and not spread from PECAS_VALDIR, so tuning the act 6 car, which
 * is also the one in the customer order, leaves the final as it is.
 */
export const RIVAIS_7: Record<string, LinhaRival> = {
  rafa7: { nome: "Rafa Turbina", char: "rafa", car: "fernao", paint: "preto", pers: "nervoso",
    pecas: { bloco: "2.0", comando: "c290", cabecote: "preparado", alim: "inj", ecu: "m3", turbo: "t72", wg: "m14", ic: "front",
      bicos: "b8x80", comb: "metanol", ign: "bobinas", emb: "cer", cambio: "competicao", pneu: "slick", internos: "forj4",
      peso: "p60", roda: "estrela5", visual: "prep", tampa: "aletada" } },
  galego7: { nome: "Galego", char: "galego", car: "fernao_sedan", paint: "prata", pers: "calmo",
    pecas: { bloco: "2.0", comando: "c290", alim: "inj", ecu: "m3", turbo: "t67", wg: "m14", ic: "front",
      bicos: "b8x80", comb: "metanol", ign: "bobinas", emb: "cer", cambio: "curto", pneu: "slick", internos: "forj4",
      peso: "p60", roda: "disco", visual: "prep" } },
  farol7: { nome: "Farol Baixo", char: "farol", car: "imperial_cupe", paint: "preto", pers: "nervoso",
    pecas: { comando: "c290", cabecote: "preparado", alim: "inj", ecu: "m3", turbo: "t80", wg: "m20", ic: "front",
      bicos: "b8x120", comb: "metanol", ign: "bobinas", emb: "multi", cambio: "competicao", pneu: "slick", internos: "forj6",
      suspR: "ladder", gaiola: "a", para: "simples", peso: "p60", roda: "turbina5", visual: "prep" } },
  valdir3: { nome: "Doutor Valdir", char: "valdir", car: "imperial_cupe", paint: "azul",
    pecas: { bloco: "4.1r", comando: "c310", cabecote: "racing", alim: "inj", ecu: "m3", turbo: "t98", wg: "m20", ic: "front",
      bicos: "b720", bomba: "eng", comb: "metanol", ign: "bobinas", emb: "multi", cambio: "competicao", pneu: "slick", internos: "billet6",
      suspF: "regulavel", suspR: "ladder", barra: "ajustavel", gaiola: "b", para: "duplo", peso: "p150", roda: "estrela5", visual: "prep",
      tampa: "competicao", polias: "regulavel", corPolia: "dourado", corFlauta: "vermelho", corTampa: "grafite" } },
};

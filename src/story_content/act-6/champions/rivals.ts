// biome-ignore-all format: each car is one row, its parts grouped as a mechanic would read them out.
import type { LinhaRival } from "../../../rules";

/**
 * The key is the rival's identity, while char names the person, so one person can have several
 * cars. Lázaro is lazaro2 here because the night ladder already registers lazaro; reusing that key
 * would make two different cars compete for one entry. Between the two rows his bloco goes from
 * xe2.0 to xe2.2r, turbo from t67 to t72 and wg from m10 to m14. The row beto_imperial lists
 * nothing but a wheel, since the dialogue presents that car as factory stock, and performance
 * parts added to it would contradict the classics race. Nara's row alone carries an ajuste block
 * besides its parts.
 */
export const RIVAIS_CAMPEOES: Record<string, LinhaRival> = {
  tuca: { nome: "Tuca Serrano", char: "tuca", car: "fusca", paint: "laranja",
    pecas: { motor: "ap", bloco: "2.1r", kits: ["ap"], cabecote: "racing", comando: "c310", alim: "inj", ecu: "m3",
      turbo: "t98", wg: "m20", bicos: "b720", bomba: "eng", comb: "metanol", ign: "bobinas", emb: "multi", cambio: "competicao",
      pneu: "slick", internos: "billet4", barra: "ajustavel", gaiola: "b", para: "duplo", peso: "p150", roda: "drag5p", visual: "prep" } },
  nara: { nome: "Nara Litoral", char: "nara", car: "imperial_rural", paint: "azul_claro",
    ajuste: { sus: { compR: 5, retR: 6, molaR: 5, preR: 5, asq: 100 }, suspT: 5, final: 3.74 },
    pecas: { bloco: "4.1r", cabecote: "racing", comando: "c310", alim: "inj", ecu: "m3",
      turbo: "t98", wg: "m20", ic: "front", bicos: "b720", comb: "metanol", ign: "bobinas", emb: "multi", cambio: "competicao",
      pneu: "slick", internos: "billet6", suspR: "ladder", gaiola: "b", para: "duplo", peso: "p150", roda: "beadlock", visual: "prep" } },
  bras: { nome: "Comandante Brás", char: "bras", car: "imperial_cupe", paint: "cinza",
    pecas: { bloco: "4.1r", cabecote: "racing", comando: "c310", alim: "inj", ecu: "m3",
      turbo: "t106", wg: "m20", ic: "front", bicos: "b720", bomba: "eng", comb: "metanol", ign: "bobinas", emb: "multi", cambio: "competicao",
      pneu: "slick", internos: "billet6", suspF: "regulavel", suspR: "ladder", barra: "ajustavel", gaiola: "b", para: "duplo",
      fibra: "frente", peso: "p150", roda: "beadlock", visual: "prep" } },
  beto_imperial: { nome: "Tio Beto", char: "tio_beto", car: "imperial_cupe", paint: "marrom", pecas: { roda: "aco" } },
  lazaro2: { nome: "Lázaro, o Rei da Madrugada", char: "lazaro", car: "chevette", paint: "preto", pers: "cascudo",
    pecas: { motor: "c20xe", bloco: "xe2.2r", kits: ["c20xe"], cabecote: "racing", comando: "c310", alim: "inj", ecu: "m3",
      turbo: "t72", wg: "m14", ic: "front", bicos: "b8x120", bomba: "eng", comb: "metanol", ign: "bobinas", emb: "multi", cambio: "competicao",
      pneu: "drag_radial", internos: "billet4", suspR: "ladder", barra: "ajustavel", gaiola: "a", para: "simples", peso: "p60",
      roda: "tala7", visual: "prep" } },
};

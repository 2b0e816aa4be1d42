// biome-ignore-all format: each car is one row, its parts grouped as a mechanic would read them out.
import type { Build } from "../../core";
import type { LinhaRival } from "../../rules";
import { METANOL, NITRO, PM, RUA4, RUA6, SEG, SUS_E, SUS_T, TOPO, V8, V8_TROCADO } from "./rival-builds";

/**
 * What stays the same about Lázaro in lazaro30, lazaro30b and lazaro33: name, character, paint and
 * temper. Each row spreads this first and then adds its own car and parts, so a key written later
 * in a row would win over the one here.
 */
const LAZARO = { nome: "Lázaro", char: "lazaro", paint: "preto", pers: "cascudo" };
/**
 * The base for Lázaro's two Chevettes. TOPO brings the methanol, head and cam, SEG the safety
 * gear, and the keys after them win. The swapped engine is named twice, as motor and inside kits,
 * just as V8_TROCADO does it. No turbo or injectors are set here, so a row using this base has to
 * bring both: lazaro30 adds t80 with b8x160, while lazaro33 adds t98 with b720 and also the tubs
 * and the reinforced chassis.
 */
const COMETA_16V: Partial<Build> = {
  ...TOPO, ...SEG, motor: "c20xe", bloco: "xe2.2r", kits: ["c20xe"], wg: "m20", internos: "billet4", pneu: "drag_radial",
  suspR: "ladder", barra: "ajustavel", peso: "p60", roda: "tala7",
};

/**
 * The nine cars of act 29, kept apart because seven of them race again in act 33. A row starts
 * from RUA4 or RUA6 and names only what differs, and the later key wins: pacoca29 takes 2.1r, t98
 * and billet4 from RUA4, then ends up with 2.0, t88 and forj4. Tati's "serie" undoes the awd of
 * RUA4 in the same way. The final gear goes with the base: 5.6 on the RUA4 cars, 4.8 on the RUA6
 * ones. A change to either base reaches each row built on it.
 */
const DA_VAQUINHA: Record<string, LinhaRival> = {
  rafa29: { nome: "Rafa Turbina", char: "rafa", car: "fernao", paint: "preto", pers: "nervoso", ajuste: { final: 5.6 },
    pecas: RUA4 },
  pacoca29: { nome: "Paçoca", char: "pacoca", car: "fernao_sedan", paint: "vermelho", pers: "nervoso", ajuste: { final: 5.6 },
    pecas: { ...RUA4, bloco: "2.0", turbo: "t88", internos: "forj4" } },
  juninho29: { nome: "Juninho do Escape", char: "juninho", car: "fernao", paint: "azul", ajuste: { final: 5.6 },
    pecas: { ...RUA4, bloco: "2.0", turbo: "t88", internos: "forj4", cabecote: "preparado" } },
  galego29: { nome: "Galego", char: "galego", car: "fernao_sedan", paint: "prata", pers: "calmo", ajuste: { final: 5.6 },
    pecas: { ...RUA4, bloco: "2.0", turbo: "t80", wg: "m14", internos: "forj4" } },
  pipoca29: { nome: "Zé Pipoca", char: "pipoca", car: "fernao_sedan", paint: "verde", pers: "marrento", ajuste: { final: 5.6 },
    pecas: { ...RUA4, turbo: "t88" } },
  tati29: { nome: "Tati Chuva", char: "tati", car: "fusca", paint: "azul_claro", pers: "calmo", ajuste: { final: 5.6 },
    pecas: { ...RUA4, motor: "ap", kits: ["ap"], turbo: "t88", tracao: "serie" } },
  marta29: { nome: "Dona Marta", char: "marta", car: "imperial_rural", paint: "preto", ajuste: { final: 4.8 }, pecas: RUA6 },
  farol29: { nome: "Farol Baixo", char: "farol", car: "imperial_cupe", paint: "preto", pers: "nervoso", ajuste: { final: 4.8 },
    pecas: { ...RUA6, turbo: "t98" } },
  valdir29: { nome: "Doutor Valdir", char: "valdir", car: "imperial_cupe", paint: "azul", ajuste: { final: 4.8 },
    pecas: { ...RUA6, tampa: "competicao", polias: "regulavel", corPolia: "dourado" } },
};

/** Who comes back with the same car for the last night on the avenue. */
const VOLTAM = ["rafa", "pacoca", "juninho", "pipoca", "tati", "marta", "farol"] as const;

/**
 * Builds a new outer table on each call, but the rows of DA_VAQUINHA are shared: "rafa" in VOLTAM
 * makes rafa33 point to the very object of rafa29, so changing one in place changes both. A name
 * in VOLTAM needs its row ending in 29, or the new id would hold undefined. In the ProMods the
 * fuel set is spread after the engine set, and the row's own keys come last: sam34 gets link4 from
 * PM by way of V8, then ends with "regulavel".
 */
export const rivaisDaSuperFinal = (): Record<string, LinhaRival> => ({
  ...DA_VAQUINHA,

  lazaro30: { ...LAZARO, car: "chevette", pecas: { ...COMETA_16V, turbo: "t80", bicos: "b8x160" } },
  lazaro30b: { ...LAZARO, car: "bravio",
    pecas: { ...TOPO, ...SEG, bloco: "v5.8r", turbo: "blower", ic: "none", bicos: "b8x160", internos: "billet8",
      pneu: "drag_radial", suspR: "ladder" } },

  nico31: { nome: "Nico Parafuso", char: "nico", car: "fernao", paint: "laranja", pers: "nervoso",
    pecas: { comando: "c270", alim: "inj", ecu: "m2", turbo: "t47", wg: "m07", bicos: "b80", bomba: "alta", comb: "metanol",
      ign: "bobinas", emb: "cer", pneu: "radial", visual: "prep" } },
  avelino31: { nome: "Seu Avelino", char: "avelino", car: "imperial_rural", paint: "marrom", pers: "calmo",
    pecas: { roda: "aco" } },

  bia32: { nome: "Bia Lambda", char: "bia", car: "bravio", paint: "roxo", ajuste: { final: 2.7, barraAlt: 8 },
    pecas: { ...V8, ...METANOL, turbo: "blw1471", polias: "regulavel", corPolia: "roxo", barra: "ajustavel" } },

  ivone33: { nome: "Comissária Ivone", char: "ivone", car: "imperial_cupe", paint: "branco", pers: "cascudo",
    ajuste: { final: 4.4 },
    pecas: { ...RUA6, turbo: "t88", bloco: "4.1", cabecote: "preparado", comando: "c290", internos: "forj6", caixaAr: "serie",
      chassi: "monobloco" } },
  lazaro33: { ...LAZARO, car: "chevette", ajuste: { final: 5.6 },
    pecas: { ...COMETA_16V, turbo: "t98", bicos: "b720", caixaAr: "tubs", chassi: "reforcado" } },
  ...Object.fromEntries(VOLTAM.map((quem) => [`${quem}33`, DA_VAQUINHA[`${quem}29`]])),

  tuca34: { nome: "Tuca Serrano", char: "tuca", car: "fusca", paint: "laranja",
    ajuste: { final: 4.6, sus: SUS_E, suspD: 9, suspT: 5, barraAlt: 10, rampa: 7 },
    pecas: { ...PM, motor: "ap", bloco: "2.1r", kits: ["ap"], suspR: "regulavel", cabecote: "racing", comando: "c310",
      turbo: "t106", wg: "m20", bicos: "b8x2400", bomba: "dragster", comb: "nitrometano", internos: "billet4",
      barra: "ajustavel" } },
  marcao34: { nome: "Marcão Turbo", char: "marcao", car: "imperial_cupe", paint: "vermelho",
    ajuste: { final: 3.6, sus: SUS_T, suspD: 3, suspT: 4, barraAlt: 10, rampa: 7 },
    pecas: { ...PM, ...NITRO, bloco: "4.1r", cabecote: "racing", comando: "c310", turbo: "centr3", internos: "billet6",
      barra: "ajustavel" } },
  sam34: { nome: "Samanta Tração", char: "sam", car: "bravio", paint: "laranja", ajuste: { final: 2.6 },
    pecas: { ...V8, ...NITRO, suspR: "regulavel", tracao: "awd", turbo: "blwsc" } },
  nara34: { nome: "Nara Litoral", char: "nara", car: "imperial_rural", paint: "azul_claro",
    ajuste: { final: 3, sus: { retF: 5, compR: 5 }, suspD: 5, suspT: 5, barraAlt: 10, rampa: 5 },
    pecas: { ...V8_TROCADO, ...METANOL, turbo: "blw1471", barra: "ajustavel" } },
  kelly34: { nome: "Kelly Nitro", char: "kelly", car: "imperial_cupe", paint: "azul", pers: "nervoso",
    ajuste: { final: 2.7, barraAlt: 10 },
    pecas: { ...V8_TROCADO, ...METANOL, turbo: "blw1471", nitro: "direto", barra: "ajustavel" } },
  valdir34: { nome: "Doutor Valdir", char: "valdir", car: "bravio", paint: "azul", ajuste: { final: 2.8, barraAlt: 8, psi: 8 },
    pecas: { ...V8, ...NITRO, turbo: "blw1471", tampa: "competicao", polias: "regulavel", corPolia: "dourado",
      barra: "ajustavel" } },
  bras34: { nome: "Comandante Brás", char: "bras", car: "imperial_cupe", paint: "cinza", pers: "cascudo",
    ajuste: { final: 2.6, barraAlt: 10 },
    pecas: { ...V8_TROCADO, ...METANOL, turbo: "blwsc", barra: "ajustavel" } },

  vitor35: { nome: "Vítor Calibre", char: "vitor", car: "bravio", paint: "azul", pers: "calmo",
    ajuste: { final: 2.6, sus: SUS_T, suspD: 3, suspT: 4, barraAlt: 8 },
    pecas: { ...V8, ...NITRO, turbo: "blwsc", barra: "ajustavel" } },
  nico35: { nome: "Nico Parafuso", char: "nico", car: "fernao", paint: "laranja", pers: "nervoso", pecas: { roda: "aco" } },
});

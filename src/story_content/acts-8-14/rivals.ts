// biome-ignore-all format: each car is one row, its parts grouped as a mechanic would read them out.
import type { Build } from "../../core";
import type { LinhaRival } from "../../rules";

/** What the inspection asks of fast cars, and of those that are faster still. */
export const SEG_A: Partial<Build> = {
  gaiola: "a", para: "simples", kitSeg: "completo", cinto: "5p", banco: "concha", extintor: "sim", chave: "sim",
};
/**
 * Starts from SEG_A and then replaces two of its seven entries: gaiola goes from "a" to "b" and
 * para from "simples" to "duplo". The two have to stand after the spread, or SEG_A would put its
 * own values back. The other five come from SEG_A, so a change to the belt or the seat there
 * reaches both sets. Rivals take one set or the other at the end of their parts, where it would
 * win over an entry of the same name written earlier. Of those with this set, sam13, kelly14 and
 * vitor14 are also raced by the advice test.
 */
export const SEG_B: Partial<Build> = { ...SEG_A, gaiola: "b", para: "duplo" };

/**
 * Parts shared by bia9 and bia11, so that the same car grows from one race to the next. bia9 takes
 * them as they stand and adds SEG_A. bia11 spreads them first and then writes its own turbo and
 * injectors over them, t98 for t88 and b520 for b230, and adds SEG_B; written before the spread,
 * those two would be lost. An edit here changes both opponents. Car, paint and the barraAlt
 * setting aren't included and are repeated in the two rows.
 */
const SEDAN_DA_BIA: Partial<Build> = {
  bloco: "2.1r", cabecote: "racing", comando: "c310", alim: "inj", ecu: "m3", turbo: "t88", wg: "m20", ic: "front",
  bicos: "b230", bomba: "eng", comb: "metanol", ign: "bobinas", emb: "multi", cambio: "competicao", pneu: "slick",
  internos: "billet4", suspF: "regulavel", barra: "ajustavel", peso: "p150", fibra: "frente", roda: "colmeia",
  visual: "prep", tampa: "competicao", polias: "regulavel", corPolia: "roxo", corFlauta: "roxo",
};

/** Opponents on the road through the interior. */
export const RIVAIS_DA_ESTRADA: Record<string, LinhaRival> = {
  nico8: { nome: "Nico Parafuso", char: "nico", car: "fernao", paint: "branco", pers: "nervoso", pecas: { roda: "aco" } },

  juninho9: { nome: "Juninho do Escape", char: "juninho", car: "fernao", paint: "azul",
    pecas: { alim: "inj", ecu: "m2", turbo: "t47", wg: "m10", ic: "front", bicos: "b60", comb: "metanol", ign: "bobinas",
      emb: "cer", pneu: "radial", roda: "colmeia", visual: "prep" } },
  marcao9: { nome: "Marcão Turbo", char: "marcao", car: "imperial_cupe", paint: "vermelho",
    pecas: { comando: "c290", alim: "inj", ecu: "m3", turbo: "t80", wg: "m20", ic: "front", bicos: "b8x160", comb: "metanol",
      ign: "bobinas", emb: "multi", cambio: "competicao", pneu: "slick", internos: "forj6", suspR: "ladder", peso: "p60",
      roda: "raio12", visual: "prep", ...SEG_A } },
  kelly9: { nome: "Kelly Nitro", char: "kelly", car: "fernao", paint: "azul", pers: "nervoso", ajuste: { barraAlt: 10 },
    pecas: { bloco: "2.1r", cabecote: "racing", comando: "c310", alim: "inj", ecu: "m3", turbo: "t80", wg: "m14", ic: "front",
      bicos: "b230", bomba: "eng", comb: "metanol", ign: "bobinas", emb: "multi", cambio: "competicao", pneu: "slick",
      internos: "billet4", suspF: "regulavel", barra: "ajustavel", peso: "p150", roda: "estrela5", visual: "prep", ...SEG_A } },
  bia9: { nome: "Bia Lambda", char: "bia", car: "fernao_sedan", paint: "roxo", ajuste: { barraAlt: 10 },
    pecas: { ...SEDAN_DA_BIA, ...SEG_A } },

  kelly10: { nome: "Kelly Nitro", char: "kelly", car: "fernao", paint: "vermelho", pers: "nervoso",
    pecas: { bloco: "2.1r", cabecote: "racing", comando: "c310", alim: "itb", ecu: "m3", bicos: "b80", bomba: "eng",
      comb: "metanol", ign: "bobinas", nitro: "direto", aqNitro: "manta", emb: "multi", cambio: "competicao", pneu: "slick",
      internos: "billet4", suspF: "regulavel", peso: "p150", roda: "estrela5", visual: "prep", ...SEG_A } },
  farol10: { nome: "Farol Baixo", char: "farol", car: "imperial_cupe", paint: "preto", pers: "nervoso",
    pecas: { comando: "c290", cabecote: "preparado", alim: "inj", ecu: "m3", turbo: "t88", wg: "m20", ic: "front",
      bicos: "b8x160", comb: "metanol", ign: "bobinas", nitro: "umido", emb: "multi", cambio: "competicao", pneu: "slick",
      internos: "forj6", suspR: "ladder", peso: "p60", roda: "turbina5", visual: "prep", ...SEG_A } },
  rafa10: { nome: "Rafa Turbina", char: "rafa", car: "fernao", paint: "preto", pers: "nervoso",
    pecas: { bloco: "2.1r", cabecote: "racing", comando: "c310", alim: "inj", ecu: "m3", turbo: "t88", wg: "m20", ic: "front",
      bicos: "b520", bomba: "eng", comb: "metanol", ign: "bobinas", nitro: "umido", emb: "multi", cambio: "competicao",
      pneu: "slick", internos: "billet4", peso: "p150", fibra: "frente", roda: "estrela5", visual: "prep", tampa: "aletada",
      ...SEG_A } },
  valdir10: { nome: "Doutor Valdir", char: "valdir", car: "imperial_cupe", paint: "azul",
    pecas: { comando: "c290", cabecote: "preparado", alim: "inj", ecu: "m3", turbo: "t88", wg: "m20", ic: "front",
      bicos: "b8x160", bomba: "eng", comb: "metanol", ign: "bobinas", nitro: "direto", aqNitro: "manta", emb: "multi",
      cambio: "competicao", pneu: "slick", internos: "forj6", suspF: "regulavel", suspR: "ladder", barra: "ajustavel",
      peso: "p150", roda: "estrela5", visual: "prep", tampa: "competicao", polias: "regulavel", corPolia: "dourado",
      corFlauta: "vermelho", corTampa: "grafite", ...SEG_B } },

  bia11: { nome: "Bia Lambda", char: "bia", car: "fernao_sedan", paint: "roxo", ajuste: { barraAlt: 10 },
    pecas: { ...SEDAN_DA_BIA, turbo: "t98", bicos: "b520", ...SEG_B } },

  marta12: { nome: "Dona Marta", char: "marta", car: "imperial_rural", paint: "preto",
    pecas: { comando: "c290", alim: "inj", ecu: "m3", turbo: "t88", wg: "m20", ic: "front", bicos: "b8x160", comb: "metanol",
      ign: "bobinas", emb: "multi", cambio: "competicao", pneu: "slick", internos: "forj6", suspR: "ladder", peso: "p60",
      roda: "raio12", ...SEG_A } },
  pipoca12: { nome: "Zé Pipoca", char: "pipoca", car: "fernao_sedan", paint: "verde", pers: "marrento", ajuste: { barraAlt: 10 },
    pecas: { bloco: "2.1r", cabecote: "racing", comando: "c310", alim: "inj", ecu: "m3", turbo: "t98", wg: "m20", ic: "front",
      bicos: "b520", bomba: "eng", comb: "metanol", ign: "bobinas", emb: "multi", cambio: "competicao", pneu: "slick",
      internos: "billet4", suspF: "regulavel", barra: "ajustavel", peso: "p150", fibra: "frente", roda: "petala8",
      visual: "prep", tampa: "aletada", ...SEG_B } },
  tati12: { nome: "Tati Chuva", char: "tati", car: "fusca", paint: "azul_claro", pers: "calmo",
    pecas: { motor: "ap", kits: ["ap"], bloco: "2.1r", cabecote: "racing", comando: "c310", alim: "inj", ecu: "m3",
      turbo: "t88", wg: "m20", bicos: "b230", bomba: "eng", comb: "metanol", ign: "bobinas", emb: "multi",
      cambio: "competicao", pneu: "slick", internos: "billet4", barra: "ajustavel", peso: "p150", roda: "disco", ...SEG_A } },
  marcao12: { nome: "Marcão Turbo", char: "marcao", car: "imperial_cupe", paint: "vermelho",
    ajuste: { suspD: 5, suspT: 7, final: 3.64 },
    pecas: { bloco: "4.1r", comando: "c310", cabecote: "racing", alim: "inj", ecu: "m3", turbo: "t80", wg: "m20", ic: "front",
      bicos: "b8x160", bomba: "eng", comb: "metanol", ign: "bobinas", emb: "multi", cambio: "competicao", pneu: "slick",
      internos: "billet6", suspF: "regulavel", suspR: "ladder", peso: "p60", roda: "raio12", visual: "prep", ...SEG_B } },

  sam13: { nome: "Sam Tração", char: "sam", car: "imperial_rural", paint: "laranja", pers: "cascudo",
    pecas: { bloco: "4.1r", comando: "c310", cabecote: "racing", alim: "inj", ecu: "m3", turbo: "t88", wg: "m20", ic: "front",
      bicos: "b8x160", bomba: "eng", comb: "metanol", ign: "bobinas", tracao: "awd", emb: "multi", cambio: "competicao",
      pneu: "slick", internos: "billet6", peso: "p150", roda: "beadlock", visual: "prep", ...SEG_B } },

  valdir14: { nome: "Doutor Valdir", char: "valdir", car: "imperial_cupe", paint: "azul",
    pecas: { bloco: "4.1r", comando: "c310", cabecote: "racing", alim: "inj", ecu: "m3", turbo: "t106", wg: "m20", ic: "front",
      bicos: "b720", bomba: "eng", comb: "metanol", ign: "bobinas", tracao: "awd", emb: "multi", cambio: "competicao",
      pneu: "slick", internos: "billet6", peso: "p150", roda: "estrela5", visual: "prep", tampa: "competicao",
      polias: "regulavel", corPolia: "dourado", corFlauta: "vermelho", corTampa: "grafite", ...SEG_B } },
  kelly14: { nome: "Kelly Nitro", char: "kelly", car: "fernao", paint: "vermelho", pers: "nervoso", ajuste: { barraAlt: 10 },
    pecas: { bloco: "2.1r", cabecote: "racing", comando: "c310", alim: "inj", ecu: "m3", turbo: "t98", wg: "m20", ic: "front",
      bicos: "b520", bomba: "eng", comb: "metanol", ign: "bobinas", nitro: "direto", aqNitro: "manta", emb: "multi",
      cambio: "competicao", pneu: "slick", internos: "billet4", suspF: "regulavel", barra: "ajustavel", peso: "p150",
      fibra: "frente", roda: "estrela5", visual: "prep", ...SEG_B } },
  vitor14: { nome: "Vítor Calibre", char: "vitor", car: "bravio", paint: "azul", pers: "calmo",
    pecas: { bloco: "v5.8r", comando: "c310", cabecote: "racing", alim: "inj", ecu: "m3", turbo: "bi58", wg: "m20", ic: "front",
      bicos: "b8x160", bomba: "eng", comb: "metanol", ign: "bobinas", emb: "multi", cambio: "competicao", pneu: "slick",
      internos: "billet8", suspR: "ladder", barra: "ajustavel", peso: "p150", roda: "drag5p", visual: "prep", ...SEG_B } },
};

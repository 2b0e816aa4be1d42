// biome-ignore-all format: each car is one row, its parts grouped as a mechanic would read them out.
import type { Build } from "../../core";
import type { LinhaRival } from "../../rules";
import { DTC_H7, pmH7, V8_H7 } from "./promod-builds";

/**
 * Shared base for Valdir's three cars, so a wheel or colour changed here shows on valdir22,
 * valdir27 and valdir28 alike. Later spreads win: valdir27 puts v5.8r over the v8.6r that comes
 * from V8_H7 but keeps its billet8 internals, and valdir28 swaps only the turbo for blwsc. pmH7
 * then lays the result over PM_H7. The spreads are shallow, so the kits array is the same object
 * in each build made from V8_H7 and must not be changed in place.
 */
const CARRO_DO_VALDIR: Partial<Build> = {
  ...V8_H7, turbo: "blw1471", roda: "beadlock", polias: "regulavel", corPolia: "dourado", corFlauta: "vermelho",
};
/**
 * Common engine set for both of Marcão's cars. Its nitrometano replaces the metanol of PM_H7
 * because pmH7 spreads these parts last; the preset's other values, such as the clutch and slicks,
 * stay. The nmPct share is left out on purpose of reuse, since each row adds its own: 20 for
 * marcao24 and 25 for marcao27. Unlike V8_H7 it sets no motor or kits, so the build names only the
 * block and internals.
 */
const SEIS_BITURBO: Partial<Build> = {
  bloco: "4.1r", internos: "billet6", turbo: "bi72", wg: "m20", comb: "nitrometano", roda: "raio12",
};

/** The ProMods of the country, two DT-C cars, and the street car of a man who sells turbos. */
export const rivaisDosProMods = (): Record<string, LinhaRival> => ({
  valdir22: { nome: "Doutor Valdir", char: "valdir", paint: "azul", pers: "marrento", ...pmH7("imperial_cupe", CARRO_DO_VALDIR) },
  valdir27: { nome: "Doutor Valdir", char: "valdir", paint: "azul", pers: "marrento", ajuste: { polCima: 76, polBaixo: 70 },
    ...pmH7("imperial_cupe", { ...CARRO_DO_VALDIR, bloco: "v5.8r" }) },
  valdir28: { nome: "Doutor Valdir", char: "valdir", paint: "azul", pers: "marrento",
    ...pmH7("imperial_cupe", { ...CARRO_DO_VALDIR, turbo: "blwsc" }) },

  kelly23: { nome: "Kelly Nitro", char: "kelly", paint: "vermelho", pers: "nervoso",
    ...pmH7("bravio", { bloco: "v5.8r", internos: "billet8", turbo: "centr3", caixa: "forjado", nitro: "direto", roda: "estrela5" }) },
  kelly27: { nome: "Kelly Nitro", char: "kelly", paint: "vermelho", pers: "nervoso",
    ...pmH7("bravio", { ...V8_H7, turbo: "centr2", caixa: "forjado", nitro: "direto", roda: "estrela5" }) },

  marcao24: { nome: "Marcão Turbo", char: "marcao", paint: "vermelho", pers: "cascudo",
    ...pmH7("imperial_cupe", { ...SEIS_BITURBO, nmPct: 20 }) },
  marcao27: { nome: "Marcão Turbo", char: "marcao", paint: "vermelho", pers: "cascudo",
    ...pmH7("imperial_cupe", { ...SEIS_BITURBO, nmPct: 25 }) },

  vitor27: { nome: "Vítor Calibre", char: "vitor", paint: "azul", pers: "calmo",
    ...pmH7("bravio", { ...V8_H7, turbo: "bi76", wg: "m20", roda: "beadlock" }) },
  bia27: { nome: "Bia Lambda", char: "bia", paint: "roxo", pers: "calmo",
    ...pmH7("bravio", { ...V8_H7, turbo: "cp118", wg: "m20", roda: "beadlock", polias: "regulavel", corPolia: "roxo", corFlauta: "roxo" }) },

  rafa25: { nome: "Rafa Turbina", char: "rafa", car: "imperial_cupe", paint: "preto", pers: "nervoso",
    pecas: { bloco: "4.1r", cabecote: "racing", comando: "c310", alim: "inj", ecu: "m3", turbo: "cp88", wg: "m20", ic: "front",
      bicos: "b720", bomba: "eng", comb: "metanol", ign: "bobinas", emb: "multi", caixa: "forjado", pneu: "drag_radial",
      internos: "billet6", suspR: "ladder", barra: "ajustavel", gaiola: "b", para: "duplo", chassi: "reforcado",
      caixaAr: "recorte", peso: "p150", kitSeg: "inter", cinto: "5p", extintor: "sim", chave: "sim", banco: "concha",
      roda: "turbina5", visual: "prep" } },

  nico26: { nome: "Nico Parafuso", char: "nico", car: "fernao_sedan", paint: "laranja", pers: "nervoso",
    pecas: { ...DTC_H7, roda: "estrela5" } },
  juninho26: { nome: "Juninho do Escape", char: "juninho", car: "fernao", paint: "azul", pers: "nervoso",
    pecas: { ...DTC_H7, roda: "colmeia" } },
});

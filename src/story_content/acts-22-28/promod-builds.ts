// biome-ignore-all format: a car's parts stand grouped as a mechanic would read them out.
import type { Build } from "../../core";

/** Tube chassis, fibreglass body, and what a car needs that does 402 m in under seven seconds. */
export const PM_H7: Partial<Build> = {
  chassi: "promod", caixaAr: "tubs", gaiola: "b", suspR: "link4", suspF: "regulavel", barra: "ajustavel", para: "duplo",
  emb: "multi", pneu: "slick", cabecote: "racing", comando: "c310", alim: "inj", ecu: "m3", bomba: "promod",
  bicos: "b8x720", ign: "bobinas", comb: "metanol", ic: "front",
  kitSeg: "inter", cinto: "5p", extintor: "sim", chave: "sim", banco: "concha", caixa: "arr2", visual: "prep",
};
/** The big V8 in a car that came without one. */
export const V8_H7: Partial<Build> = { motor: "v8", kits: ["v8"], bloco: "v8.6r", internos: "billet8" };
/** Passes the inspection as a DT-C. */
export const DTC_H7: Partial<Build> = {
  alim: "inj", ecu: "m3", comando: "c290", turbo: "t47", wg: "m20", ic: "front", bicos: "b8x60", comb: "metanol",
  ign: "bobinas", emb: "cer", cambio: "competicao", pneu: "radial",
  kitSeg: "inter", cinto: "5p", extintor: "sim", chave: "sim", banco: "concha", gaiola: "santo", visual: "prep",
};

/** A model as a ProMod; `over` goes over the preset. */
export const pmH7 = (car: string, over: Partial<Build>): { car: string; pecas: Partial<Build> } => ({
  car, pecas: { ...PM_H7, ...over },
});

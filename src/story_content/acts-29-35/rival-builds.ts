// biome-ignore-all format: a car's parts stand grouped as a mechanic would read them out.
import type { Build } from "../../core";
import type { Tune } from "../../core/records";

type Pecas = Partial<Build>;

export const SEG: Pecas = {
  gaiola: "b", para: "duplo", kitSeg: "completo", cinto: "5p", banco: "concha", extintor: "sim", chave: "sim",
};
/** The best that may still be driven home. */
export const TOPO: Pecas = {
  alim: "inj", ecu: "m3", ic: "front", bomba: "eng", comb: "metanol", ign: "bobinas", emb: "multi", cambio: "competicao",
  visual: "prep", cabecote: "racing", comando: "c310",
};
export const RUA4: Pecas = {
  ...TOPO, ...SEG, bloco: "2.1r", turbo: "t98", wg: "m20", bicos: "b720", internos: "billet4", pneu: "drag_radial",
  suspF: "regulavel", barra: "ajustavel", peso: "p60", tracao: "awd",
};
export const RUA6: Pecas = {
  ...TOPO, ...SEG, bloco: "4.1r", turbo: "t106", wg: "m20", bicos: "b720", internos: "billet6", pneu: "drag_radial",
  suspR: "ladder", barra: "ajustavel", caixaAr: "tubs", chassi: "reforcado",
};
export const PM: Pecas = {
  ...SEG, chassi: "promod", caixaAr: "tubs", suspF: "regulavel", suspR: "link4", fibra: "frente", pneu: "slick",
  emb: "multi", cambio: "competicao", ign: "bobinas", ecu: "m3", alim: "inj", visual: "prep",
};
/** A ProMod that came with its V8, and one that was given it. */
export const V8: Pecas = { ...PM, bloco: "v8.6r", cabecote: "racing", comando: "c310", internos: "billet8" };
export const V8_TROCADO: Pecas = { ...V8, motor: "v8", kits: ["v8"] };

export const METANOL: Pecas = { ic: "none", bicos: "b8x720", bomba: "promod", comb: "metanol" };
export const NITRO: Pecas = { ic: "none", bicos: "b8x2400", bomba: "dragster", comb: "nitrometano" };

/** Suspension that pushes the rear tyres down, and one that lets the nose up. */
export const SUS_T: Tune["sus"] = {
  retF: 3, compF: 6, molaF: 3, preF: 3, compR: 4, retR: 7, molaR: 4.5, preR: 5, asq: 125,
};
export const SUS_E: Tune["sus"] = { retF: 9, compF: 6, molaF: 5.5, preF: 7, compR: 5, retR: 6, molaR: 5, preR: 5 };

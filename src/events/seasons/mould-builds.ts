// biome-ignore-all format: each car is one row, its parts grouped as a mechanic would read them out.
import type { Build, Tune } from "../../core";
import type { CatGc } from "./season-tables";

/** A car that a field is copied from, before it is built and set up. */
export interface MoldeProprio {
  car: string;
  pecas: Partial<Build>;
  t?: Partial<Tune>;
}

const SEG_GC: Partial<Build> = {
  kitSeg: "completo", cinto: "5p", extintor: "sim", chave: "sim", banco: "concha", gaiola: "b", para: "duplo",
};

const PM_GC: Partial<Build> = {
  ...SEG_GC,
  chassi: "promod", caixaAr: "tubs", suspF: "regulavel", suspR: "link4", fibra: "frente", pneu: "slick",
  emb: "multi", cambio: "competicao", ign: "bobinas", ecu: "m3", alim: "inj", visual: "prep", cabecote: "racing", comando: "c310",
};

const V8_GC: Partial<Build> = { ...PM_GC, bloco: "v8.6r", internos: "billet8" };
const BLOWER: Partial<Build> = { turbo: "blw1471", ic: "none", bicos: "b8x720", bomba: "promod", comb: "metanol" };

const AWD_GC: Partial<Build> = {
  ...SEG_GC,
  alim: "inj", ecu: "m3", ic: "front", bomba: "eng", comb: "metanol", ign: "bobinas", emb: "multi", cambio: "competicao",
  visual: "prep", cabecote: "racing", comando: "c310", tracao: "awd", pneu: "drag_radial", suspF: "regulavel", wg: "m20",
};

/** Cars of the classes that no national class lends any. */
export const MOLDES_PROPRIOS_GC: Partial<Record<CatGc, readonly MoldeProprio[]>> = {
  promod: [
    { car: "bravio", pecas: { ...V8_GC, ...BLOWER }, t: { final: 2.8 } },
    { car: "imperial_cupe", pecas: { ...V8_GC, ...BLOWER, motor: "v8", kits: ["v8"] }, t: { final: 2.8 } },
    { car: "bravio", pecas: { ...V8_GC, ...BLOWER, turbo: "blwsc" }, t: { final: 2.6 } },
  ],
  awd: [
    { car: "fernao", t: { final: 5.6 },
      pecas: { ...AWD_GC, bloco: "2.1r", turbo: "t98", bicos: "b720", internos: "billet4", barra: "ajustavel", peso: "p60" } },
    { car: "imperial_rural",
      pecas: { ...AWD_GC, bloco: "4.1r", turbo: "t88", bicos: "b8x160", internos: "billet6" } },
  ],
};

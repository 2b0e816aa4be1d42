// biome-ignore-all format: each car is one row, its parts grouped as a mechanic would read them out.
import type { Degrau } from "../../../rules";

/** Drivers of the list, the king first. */
export const LISTA_NOMES: readonly string[] = [
  "Rei Careca", "Bruxa do Asfalto", "Tonho Nitro", "Dentinho", "Polaca do AP", "Mudinho", "Neguinho do Grau", "Sombra", "Tatu",
  "Formiga",
];

/** Their cars, from the slowest to the fastest. */
export const LISTA_MOLDES: readonly Degrau[] = [
  { car: "fernao", b: { comando: "c270", alim: "carb2", turbo: "t50", wg: "m07", bicos: "b36", comb: "etanol", emb: "ref", pneu: "radial" } },
  { car: "imperial_rural", t: { parafuso: 1.6 },
    b: { comando: "c270", alim: "carb2", turbo: "t58", wg: "m07", bicos: "b8x60", comb: "etanol", ign: "bobinas", emb: "ref", pneu: "radial" } },
  { car: "fernao_sedan",
    b: { bloco: "1.8", comando: "c270", alim: "inj", ecu: "m2", turbo: "t58", wg: "m10", ic: "front", bicos: "b60", comb: "etanol", ign: "bobinas",
      emb: "cer", cambio: "curto", pneu: "drag_radial" } },
  { car: "imperial_cupe",
    b: { comando: "c270", alim: "inj", ecu: "m2", turbo: "t67", wg: "m10", ic: "front", bicos: "b8x60", comb: "etanol", ign: "bobinas", emb: "cer",
      cambio: "curto", pneu: "drag_radial", suspR: "drag" } },
  { car: "fernao",
    b: { bloco: "2.0", comando: "c290", alim: "inj", ecu: "m3", turbo: "t72", wg: "m14", ic: "front", bicos: "b8x80", comb: "metanol", ign: "bobinas",
      emb: "cer", cambio: "competicao", pneu: "drag_radial", internos: "forj4", suspF: "regulavel" } },
  { car: "imperial_cupe",
    b: { comando: "c290", alim: "inj", ecu: "m3", turbo: "t80", wg: "m20", ic: "front", bicos: "b8x120", comb: "metanol", ign: "bobinas", emb: "multi",
      cambio: "competicao", pneu: "drag_radial", internos: "forj6", cabecote: "preparado", suspF: "regulavel", suspR: "ladder", gaiola: "a",
      para: "simples" } },
];

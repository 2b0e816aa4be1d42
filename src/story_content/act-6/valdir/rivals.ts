// biome-ignore-all format: each car is one row, its parts grouped as a mechanic would read them out.
import type { Build } from "../../../core";
import type { LinhaRival } from "../../../rules";

/** The car that he races, and that he brings to the bench afterwards. */
export const PECAS_VALDIR: Partial<Build> = {
  comando: "c290", cabecote: "preparado", alim: "inj", ecu: "m3", turbo: "t88", wg: "m20", ic: "front", bicos: "b8x160",
  comb: "metanol", ign: "bobinas", emb: "multi", cambio: "competicao", pneu: "slick", internos: "forj6", suspR: "ladder",
  gaiola: "b", para: "duplo", peso: "p60", coletor: "cruzado", roda: "estrela5", visual: "prep",
  tampa: "competicao", polias: "regulavel", corPolia: "dourado", corFlauta: "vermelho", corTampa: "grafite",
};

export const RIVAIS_VALDIR: Record<string, LinhaRival> = {
  kelly3: { nome: "Kelly Nitro", char: "kelly", car: "fernao", paint: "azul", pers: "nervoso",
    pecas: { bloco: "2.0", comando: "c290", cabecote: "preparado", alim: "inj", ecu: "m3", turbo: "t72", wg: "m14", ic: "front",
      bicos: "b8x80", comb: "metanol", ign: "bobinas", emb: "cer", cambio: "competicao", pneu: "slick", internos: "forj4",
      suspF: "regulavel", gaiola: "a", para: "simples", peso: "p60", roda: "estrela5", visual: "prep" } },
  valdir2: { nome: "Doutor Valdir", char: "valdir", car: "imperial_cupe", paint: "azul", pecas: PECAS_VALDIR },
};

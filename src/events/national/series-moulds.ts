// biome-ignore-all format: each class is one row, its parts grouped as a mechanic would read them out.
import type { Build, Tune } from "../../core";

/** The cars of a class, before a driver's are drawn from it. */
export interface MoldeCBA {
  /** Models; the drivers take them in turn. */
  carros: readonly string[];
  /** Boost from .. to, bar; nitromethane from .. to, %. */
  boost?: readonly [de: number, ate: number];
  /**
   * `sorteiaCBA` rounds the draw to steps of 5: from [55, 85], a draw of 0.5 gives 70. Like
   * `boost` and `carrocerias`, it takes a draw only where it is present, so adding it to a class
   * shifts the later draws, names included.
   */
  nm?: readonly [de: number, ate: number];
  /** Bodies to choose from. */
  carrocerias?: readonly string[];
  /**
   * Laid over the build of the model by `mkBuild`. `sorteiaCBA` clones it deeply first, so drivers
   * don't share nested values such as `medT`. Paint and wheels are drawn afterwards, and `visual`
   * is replaced as well.
   */
  b?: Partial<Build>;
  /**
   * Where the setup starts, not where it ends: `preparaCBA` sets `parafuso` and, for classes with
   * boost, `boostGear`; `escolheFinal` may replace `final`; and `poeLastro` can add up to 160 kg
   * of ballast, in steps of 10.
   */
  t?: Partial<Tune>;
}

/**
 * The order counts: driver `k` gets model `k % 2`, so of seven drivers four get the first and
 * three the second. A stored driver whose car has to be rebuilt gets its model by place in the
 * same way.
 */
const DIANTEIRA = ["fernao", "fernao_sedan"];
const SEIS_CILINDROS = ["imperial_cupe", "imperial_rural"];

/**
 * Spread first in a row, so that whatever the class names itself wins over it.
 */
const DE_PISTA: Partial<Build> = { alim: "inj", ecu: "m3", comb: "metanol", ign: "bobinas" };

/**
 * A class needs its row here before drivers can be drawn: `sorteiaCBA` reads it unchecked, while
 * `hidrataTemporadaEmPartes` returns a season of an unlisted class untouched. Rows without `boost`
 * keep the pressures that `rivalTuneEmPartes` gives. Elsewhere the drawn value is the full
 * pressure from third gear on: 2.3 bar from [2, 2.6] makes 1.84 in first and about 2.14 in second.
 */
export const MOLDES_CBA: Readonly<Record<string, MoldeCBA>> = {
  tst: { carros: ["chevette", "fusca"], boost: [1.5, 2.1],
    b: { motor: "ap", bloco: "1.8", kits: ["ap"], comando: "c270", alim: "inj", ecu: "m2", turbo: "t58", wg: "m10", ic: "none",
      bicos: "b8x60", bomba: "dupla", comb: "metanol", ign: "bobinas", emb: "cer", cambio: "curto", pneu: "radial",
      medT: { c: "radial", larg: 205, perfil: 55, aro: 15 }, internos: "forj4", suspR: "drag", gaiola: "a", para: "simples" } },
  dtr: { carros: DIANTEIRA, boost: [1.2, 1.7],
    b: { bloco: "1.8", comando: "c270", alim: "inj", ecu: "m2", turbo: "t58", wg: "m10", ic: "front", bicos: "b60", comb: "etanol",
      ign: "bobinas", emb: "cer", cambio: "curto", pneu: "radial", suspF: "drag", suspR: "drag", gaiola: "a", para: "simples" } },
  dtc: { carros: DIANTEIRA, boost: [2, 2.6], t: { suspD: 8, lastro: 30, lastroPos: "frente" },
    b: { ...DE_PISTA, bloco: "1.8", comando: "c290", turbo: "t47", wg: "m14", ic: "front", bicos: "b8x80", emb: "cer",
      cambio: "competicao", pneu: "radial", internos: "forj4", suspF: "regulavel", suspR: "drag", gaiola: "a", para: "simples",
      peso: "p60" } },
  dtb: { carros: DIANTEIRA, boost: [2.4, 3.1], t: { suspD: 8, lastro: 20, lastroPos: "frente" },
    b: { ...DE_PISTA, bloco: "2.0", comando: "c290", turbo: "t72", wg: "m20", ic: "front", bicos: "b8x120", emb: "cer",
      cambio: "competicao", pneu: "radial", internos: "forj4", cabecote: "preparado", suspF: "regulavel", suspR: "drag",
      gaiola: "a", para: "simples", peso: "p60" } },
  dta: { carros: DIANTEIRA, boost: [3.1, 3.7], t: { suspD: 9, lastroPos: "frente" },
    b: { ...DE_PISTA, bloco: "2.1r", comando: "c310", turbo: "t88", wg: "m20", ic: "front", bicos: "b8x160", emb: "multi",
      cambio: "competicao", pneu: "slick", medT: { c: "slick", larg: 216, diam: 24, aro: 13 }, internos: "billet4",
      cabecote: "racing", suspF: "regulavel", suspR: "drag", gaiola: "b", para: "duplo", fibra: "capo", peso: "p150" } },
  fld: { carros: DIANTEIRA, boost: [3.4, 4], t: { suspD: 9, lastroPos: "frente" },
    b: { ...DE_PISTA, bloco: "2.1r", comando: "c310", turbo: "t106", wg: "m20", ic: "front", bicos: "b720", bomba: "eng", emb: "multi",
      cambio: "competicao", pneu: "slick", internos: "billet4", cabecote: "v16", suspF: "regulavel", suspR: "drag",
      gaiola: "b", para: "duplo", peso: "p150" } },
  ttb: { carros: SEIS_CILINDROS, boost: [2.2, 2.8], t: { suspD: 4, suspT: 4 },
    b: { ...DE_PISTA, comando: "c290", turbo: "t80", wg: "m20", ic: "front", bicos: "b8x120", emb: "cer", cambio: "competicao",
      pneu: "drag_radial", internos: "forj6", cabecote: "preparado", suspF: "regulavel", suspR: "ladder", gaiola: "b",
      para: "simples", peso: "p60" } },
  tta: { carros: SEIS_CILINDROS, boost: [3.1, 3.9], t: { suspD: 4, suspT: 4 },
    b: { ...DE_PISTA, bloco: "4.1r", comando: "c310", turbo: "t98", wg: "m20", ic: "front", bicos: "b720", bomba: "eng", emb: "multi",
      cambio: "competicao", pneu: "drag_radial", internos: "billet6", cabecote: "racing", suspF: "regulavel", suspR: "ladder",
      gaiola: "b", para: "duplo", peso: "p60" } },
  flt: { carros: SEIS_CILINDROS, boost: [3.2, 3.9], t: { suspD: 4, suspT: 4 },
    b: { ...DE_PISTA, bloco: "4.1r", comando: "c310", turbo: "t106", wg: "m20", ic: "front", bicos: "b720", bomba: "eng", emb: "multi",
      cambio: "competicao", pneu: "slick", internos: "billet6", cabecote: "racing", suspF: "regulavel", suspR: "ladder",
      barra: "ajustavel", gaiola: "b", para: "duplo", fibra: "frente", peso: "p150" } },
  fc: { carros: ["corisco"], nm: [55, 85], carrocerias: ["corisco", "vendaval"] },
  drg: { carros: ["flecha"], nm: [55, 85] },
};

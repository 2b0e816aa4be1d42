// biome-ignore-all format: each car is one row, its parts grouped as a mechanic would read them out.
import type { Build, Tune } from "../../core/records";

/** A story rival before its build is made. */
export interface LinhaRival {
  /** Driver's name as shown. */
  nome: string;
  /** Portrait and look of the driver. */
  char: string | null;
  /**
   * Model id, in the same form as the keys of the catalogue's `CARS`. The type is a plain string,
   * so the compiler does not catch a misspelt id. Several drivers share a model: juninho, rafa,
   * kelly and kelly2 are on "fernao", so the model does not tell who is driving. The parts must
   * suit it, because `rivalComNome` hands car and build together to `rivalTuneEmPartes`, then both
   * with the finished tune to `reservDeRival`. Moving a driver to another model can therefore
   * change the tune and the reservoir even when no part is touched.
   */
  car: string;
  /** Colour laid over the build when the rival races. */
  paint: string;
  /** Race number; else the name decides it. */
  num?: number;
  /** How the driver starts and shifts. */
  pers?: string;
  /** Settings that the rival's tune takes over. */
  ajuste?: Partial<Tune>;
  /**
   * Just the parts that this rival's row decides; a key left out is not the same as "none". The
   * row kelly writes `ic: "none"` and `peso: "none"` outright, while rafa does not mention either
   * and leaves them to whatever the build starts from. Colour and race number do not belong here:
   * `carroComNome` spreads the finished build first and lays `paint` and `num` over it, so values
   * given among the parts would be lost. It also takes a `num` of 0 as absent, and falls back to
   * the number worked out from the name.
   */
  pecas: Partial<Build>;
}

/**
 * The key identifies a row, not the name: kelly and kelly2 are one driver with two cars, as are
 * marcao and marcao2, and each pair shares `nome` and `char`. A name does more than show on
 * screen. `numeroDaPorta` hashes it into a race number ("Galego" ends at 370, and 1 + 370 % 98 =
 * 77), `nomeNaLingua` passes it to the translator as the text to look up, and `ANONIMOS` repeats
 * some of these names with their `char`. Renaming a driver means checking all three. A row without
 * `pers` is read as "calmo" by `personalidadeDe`.
 */
export const TABELA_RIVAIS: Record<string, LinhaRival> = {
  juninho: { nome: "Juninho do Escape", char: "juninho", car: "fernao", paint: "azul", ajuste: { tc: 0 },
    pecas: { roda: "colmeia", visual: "prep" } },
  rafa: { nome: "Rafa Turbina", char: "rafa", car: "fernao", paint: "preto",
    pecas: { bloco: "1.6", comando: "c270", alim: "carb2", turbo: "t50", wg: "m04", bicos: "b36", comb: "etanol",
      emb: "ref", pneu: "drag_radial", roda: "estrela5", visual: "prep", tampa: "aletada" } },
  galego: { nome: "Galego", char: "galego", car: "fernao_sedan", paint: "prata",
    pecas: { comando: "c270", alim: "carb2", turbo: "t50", wg: "m04", bicos: "b36",
      emb: "ref", pneu: "drag_radial", roda: "disco" } },
  kelly: { nome: "Kelly Nitro", char: "kelly", car: "fernao", paint: "vermelho", ajuste: { parafuso: 2.25, psi: 21 },
    pecas: { bloco: "1.8", comando: "c270", alim: "carb2", turbo: "t58", wg: "m07", ic: "none", bicos: "b60", comb: "etanol", ign: "bobinas",
      emb: "ref", cambio: "curto", pneu: "drag_radial", roda: "estrela5", peso: "none", visual: "prep", tampa: "enrugada", polias: "aberta" } },
  marcao: { nome: "Marcão Turbo", char: "marcao", car: "imperial_cupe", paint: "vermelho", ajuste: { parafuso: 1.2, psi: 33 },
    pecas: { comando: "c270", alim: "carb2", turbo: "t58", wg: "m04", ic: "none", bicos: "b8x60", comb: "gas", ign: "bobinas",
      emb: "ref", pneu: "rua", roda: "raio12", visual: "prep" } },
  marcao2: { nome: "Marcão Turbo", char: "marcao", car: "imperial_cupe", paint: "vermelho",
    pecas: { comando: "c270", alim: "inj", turbo: "t67", wg: "m10", ic: "front", bicos: "b8x60", comb: "etanol", ign: "bobinas", ecu: "m2",
      emb: "cer", cambio: "curto", pneu: "slick", roda: "raio12", peso: "p60", visual: "prep" } },
  bia: { nome: "Bia Lambda", char: "bia", car: "fernao_sedan", paint: "roxo",
    pecas: { bloco: "2.0", comando: "c290", alim: "inj", turbo: "t58", wg: "m10", ic: "front", bicos: "b8x60", comb: "etanol", ign: "bobinas", ecu: "m2",
      emb: "cer", cambio: "curto", pneu: "drag_radial", roda: "colmeia", peso: "p60", visual: "prep",
      tampa: "competicao", polias: "regulavel", corPolia: "roxo", corFlauta: "roxo" } },
  kelly2: { nome: "Kelly Nitro", char: "kelly", car: "fernao", paint: "vermelho",
    pecas: { bloco: "2.0", comando: "c290", alim: "inj", turbo: "t67", wg: "m10", ic: "front", bicos: "b8x60", comb: "etanol", ign: "bobinas", ecu: "m3",
      emb: "cer", cambio: "curto", pneu: "drag_radial", roda: "estrela5", peso: "p60", visual: "prep" } },
  valdir: { nome: "Doutor Valdir", char: "valdir", car: "imperial_cupe", paint: "azul",
    pecas: { comando: "c270", alim: "inj", turbo: "t67", wg: "m10", ic: "front", bicos: "b8x60", comb: "etanol", ign: "bobinas", ecu: "m3",
      emb: "cer", cambio: "curto", pneu: "slick", roda: "estrela5", peso: "p60", visual: "prep",
      tampa: "competicao", polias: "regulavel", coletor: "cruzado", corPolia: "dourado", corFlauta: "vermelho", corTampa: "grafite" } },
};

/** Drivers who fill a field, with the character they are. */
export const ANONIMOS: [nome: string, char: string | null][] = [
  ['Tiago "Sapão"', null],
  ["Cris do Lava-Rápido", null],
  ["Bruno Escapamento", null],
  ["Lelê do Guincho", null],
  ["Paulão Nitro", null],
  ["Dudu Rebaixado", null],
  ["Vanessa Rodas", null],
  ["Nego Bala", null],
  ["Fabinho Corneta", null],
  ["Rô do Posto", null],
  ["Galego", "galego"],
  ["Juninho do Escape", "juninho"],
  ["Kelly Nitro", "kelly"],
  ["Marcão Turbo", "marcao"],
];

/** A step of the rival ladder: a car, what it has fitted, and its settings. */
export interface Degrau {
  /**
   * Model id of this step. A step is known by its index in `DEGRAUS`, not by its car: "fernao"
   * stands at 0, 2, 5 and 7, each time with other parts. `PilotoDaEscada.degrau` stores that index
   * and `carroDoItem` reads the row straight from it, with no range check, so 0 to 11 are the
   * usable values. A row inserted in the middle would give every later index another car, and
   * `DEGRAUS_ALT` is lined up by the same index, so its groups must move along with the ladder.
   */
  car: string;
  /**
   * Parts fitted for this step; `{}` is valid and means that the row asks for nothing, as on step
   * 0. `carroDoItem` spreads them into a new object and then sets `paint`, `roda`, `visual` and
   * `num` from the driver, so those four would have no effect if written in a row of `DEGRAUS`.
   * The spread is shallow: an array such as `kits` is handed on as the row's own, and changing it
   * in place would change the table. Rows that swap the engine name it twice, in `motor` and in
   * `kits`, as with "ap" and `["ap"]`; keep the two in step.
   */
  b: Partial<Build>;
  /**
   * Settings that the row fixes by hand, absent where it has none to fix. In `DEGRAUS` just two
   * steps carry them: 6 with `parafuso` 1.66, and 7 with `parafuso` 2.2 and `psi` 21.
   * `rivalDoQuadro` passes the whole row with the finished build to `tuneDegrau`, and the tune
   * that comes back goes into `reservDeRival`. That order matters, because the tune is made while
   * the reservoir is still as fitted. A value changed here can thus reach the build too, through
   * `reserv`. For story rivals the matching field is `ajuste`, which goes through
   * `rivalTuneEmPartes` instead.
   */
  t?: Partial<Tune>;
}

/** The ladder, from a stock hatchback to a slick-tyred turbo six. */
export const DEGRAUS: Degrau[] = [
  { car: "fernao", b: {} },
  { car: "fernao_sedan", b: { alim: "carb2" } },
  { car: "fernao", b: { comando: "c270", alim: "carb2", pneu: "drag_radial" } },
  { car: "imperial_rural", b: { comando: "c270", alim: "carb2" } },
  { car: "fernao_sedan", b: { comando: "c270", alim: "carb2", turbo: "t50", bicos: "b36", emb: "ref", pneu: "drag_radial" } },
  { car: "fernao", b: { comando: "c270", alim: "carb2", turbo: "t50", wg: "m07", bicos: "b36", comb: "etanol", emb: "ref", pneu: "drag_radial" } },
  { car: "imperial_rural", t: { parafuso: 1.66 },
    b: { comando: "c270", alim: "carb2", turbo: "t58", wg: "m04", bicos: "b8x60", comb: "etanol", emb: "ref", pneu: "drag_radial" } },
  { car: "fernao", t: { parafuso: 2.2, psi: 21 },
    b: { bloco: "1.8", comando: "c270", alim: "carb2", turbo: "t58", wg: "m07", ic: "front", bicos: "b60", comb: "etanol", ign: "bobinas",
      emb: "ref", cambio: "curto", pneu: "drag_radial", peso: "p60" } },
  { car: "imperial_cupe",
    b: { comando: "c270", alim: "inj", turbo: "t58", wg: "m10", ic: "front", bicos: "b8x60", comb: "etanol", ign: "bobinas", ecu: "m2",
      emb: "cer", pneu: "slick" } },
  { car: "fernao_sedan",
    b: { bloco: "2.0", comando: "c290", alim: "inj", turbo: "t58", wg: "m10", ic: "front", bicos: "b8x60", comb: "etanol", ign: "bobinas", ecu: "m3",
      emb: "cer", cambio: "curto", pneu: "drag_radial", peso: "p60" } },
  { car: "imperial_cupe",
    b: { comando: "c270", alim: "inj", turbo: "t67", wg: "m10", ic: "front", bicos: "b8x60", comb: "etanol", ign: "bobinas", ecu: "m3",
      emb: "cer", cambio: "curto", pneu: "slick", peso: "p60" } },
  { car: "imperial_cupe",
    b: { comando: "c270", alim: "inj", turbo: "t72", wg: "m10", ic: "front", bicos: "b8x60", comb: "etanol", ign: "bobinas", ecu: "m3",
      emb: "cer", cambio: "curto", pneu: "slick", peso: "p150" } },
];

/**
 * Other cars of the same step, in the order in which they are offered. Pump and injectors must feed the engine on
 * its fuel: a rival that runs lean melts a piston on every run.
 */
export const DEGRAUS_ALT: Degrau[][] = [
  // 0
  [
    { car: "fusca", b: {} },
    { car: "chevette", b: {} },
    { car: "impar", b: {} },
    { car: "tropeira", b: { avanco: "av_fixo" }, t: { debito: 100 } },
  ],
  // 1
  [
    { car: "chevette", b: { alim: "carb2" } },
    { car: "fernao_sedan", b: { bloco: "2.0" } },
    { car: "caicara", b: { alim: "carb2" } },
    { car: "boiadeira", b: { avanco: "av_fixo" }, t: { debito: 100 } },
  ],
  // 2
  [
    { car: "fusca", b: { bloco: "bx1.9", alim: "carb2", comando: "c270", pneu: "drag_radial" } },
    { car: "astra", b: { comando: "c270", pneu: "drag_radial" } },
    { car: "lince", b: { comando: "c270", pneu: "drag_radial" } },
  ],
  // 3
  [
    { car: "chevette",
      b: { motor: "fam2", bloco: "f2.0", kits: ["fam2"], comando: "c290", alim: "weber", bicos: "b36", comb: "etanol",
        pneu: "drag_radial", volante: "leve", emb: "ref" } },
    { car: "temporal", b: { comando: "c270", pneu: "drag_radial" } },
  ],
  // 4
  [
    { car: "fernao_sedan",
      b: { alim: "carb2", ecu: "none", comando: "c270", turbo: "t50", bicos: "b36", emb: "ref", pneu: "drag_radial" } },
    { car: "fusca",
      b: { bloco: "bx1.9", alim: "carb2", turbo: "t47", wg: "m07", bicos: "b36", comb: "etanol", emb: "ref", pneu: "drag_radial" } },
    { car: "jaguatirica", b: { ic: "front", modDiesel: "md1" } },
  ],
  // 5
  [
    { car: "chevette",
      b: { motor: "ap", bloco: "1.8", kits: ["ap"], comando: "c270", alim: "carb2", turbo: "t50", wg: "m07", bicos: "b60", comb: "etanol",
        emb: "ref", pneu: "drag_radial" } },
    { car: "pareo",
      b: { motor: "mod5", bloco: "md2.0", kits: ["mod5"], turbo: "t50", wg: "m07", ic: "front", bicos: "b60", bomba: "alta", comb: "etanol",
        emb: "ref", pneu: "drag_radial" } },
    { car: "jaguatirica",
      b: { ic: "front", modDiesel: "mdp", bicos: "dzb_60", bomba: "cra_maior", internos: "dforj", pneu: "drag_radial" } },
  ],
  // 6
  [
    { car: "astra",
      b: { motor: "c20xe", bloco: "xe2.0", kits: ["c20xe"], alim: "inj", ecu: "m2", turbo: "t58", wg: "m07", bicos: "b60", comb: "etanol", ign: "bobinas",
        emb: "ref", pneu: "drag_radial" } },
    { car: "bravio", b: { comando: "c270", alim: "quad2", coletorEsc: "v8_4x2x1", bomba: "dupla", comb: "etanol", emb: "ref", pneu: "drag_radial" } },
    { car: "soberano", b: { comando: "c270", coletorEsc: "6x2x1", bicos: "b36", comb: "etanol", emb: "ref", pneu: "drag_radial" } },
    { car: "imperial_embaixador", b: { comando: "c270", coletorEsc: "6x2x1", comb: "etanol", emb: "ref", pneu: "drag_radial" } },
    { car: "jaguatirica_v6", b: { ic: "front", modDiesel: "md2", bicos: "dzb_30", pneu: "drag_radial" } },
  ],
  // 7
  [
    { car: "fusca", t: { parafuso: 2.2 },
      b: { motor: "ap", bloco: "1.8", kits: ["ap"], comando: "c270", alim: "carb2", turbo: "t58", wg: "m07", ic: "front", bicos: "b60", comb: "etanol", ign: "bobinas",
        emb: "ref", pneu: "drag_radial", internos: "forj4" } },
    { car: "kensei", b: { comando: "c270", alim: "itb", bicos: "b60", coletorEsc: "4x1", comb: "etanol", emb: "ref", pneu: "drag_radial" } },
    { car: "marola", t: { largada: 6200, parafuso: 0.85 },
      b: { ic: "front", turbo: "t58", wg: "m10", bicos: "b60", comb: "etanol", emb: "ref", pneu: "drag_radial" } },
  ],
  // 8
  [
    { car: "chevette",
      b: { motor: "c20xe", bloco: "xe2.0", kits: ["c20xe"], comando: "c290", alim: "inj", ecu: "m2", turbo: "t67", wg: "m10", ic: "front", bicos: "b8x60", comb: "etanol", ign: "bobinas",
        emb: "cer", pneu: "slick", internos: "forj4" } },
    { car: "varsa",
      b: { ic: "front", turbo: "ea38", wg: "ea2", bicos: "di_maior", bomba: "hp_maior", comb: "etanol", emb: "cer", pneu: "drag_radial" } },
  ],
  // 9
  [
    { car: "fernao_sedan",
      b: { bloco: "2.0", comando: "c290", alim: "inj", turbo: "t58", wg: "m10", ic: "front", bicos: "b8x60", comb: "etanol", ign: "bobinas", ecu: "m3",
        emb: "cer", cambio: "curto", pneu: "drag_radial", peso: "p60", internos: "forj4" } },
    { car: "bravio",
      b: { comando: "c270", alim: "quad2", turbo: "blower", bomba: "dupla", comb: "etanol", ign: "bobinas",
        emb: "cer", cambio: "curto", pneu: "drag_radial", suspR: "drag", peso: "p60" } },
  ],
  // 10
  [
    { car: "chevette",
      b: { motor: "c20xe", bloco: "xe2.2r", kits: ["c20xe"], cabecote: "racing", comando: "c310", alim: "inj", ecu: "m3", turbo: "t80", wg: "m14", ic: "front", bicos: "b8x120", comb: "metanol", ign: "bobinas",
        emb: "multi", cambio: "competicao", pneu: "slick", internos: "billet4", peso: "p150", suspR: "ladder", barra: "ajustavel", gaiola: "a", para: "simples" } },
  ],
  // 11
  [
    { car: "fusca",
      b: { motor: "ap", bloco: "2.1r", kits: ["ap"], cabecote: "v16", comando: "c310", alim: "inj", ecu: "m3", turbo: "t80", wg: "m14", ic: "front", bicos: "b8x120", comb: "metanol", ign: "bobinas",
        emb: "multi", cambio: "competicao", pneu: "slick", internos: "billet4", peso: "p150", suspR: "ladder", barra: "ajustavel", gaiola: "a", para: "simples" } },
  ],
];

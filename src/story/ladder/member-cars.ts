/*
 * Describes the cars of the rival team and joins them with the ladder table into opponents. Parts
 * are layered by spreading, from the safety kit through the racing set to the member's own list,
 * and a later key wins, so the order of the spreads decides what a car ends up with.
 * `rivaisZardel` goes through the ladder and has `rivalDoDegrau` look up parts, tuning and
 * lettering by the member's id. Nested values such as `ajuste` and `medT` are handed out by
 * reference, so whoever wants to change one has to copy it first.
 */
import { plotDescompacta } from "../../art";
import type { Build, Tune } from "../../core";
import type { LinhaRival } from "../../rules";
import { type DegrauZardel, ZARDEL } from "./ladder-table";

/**
 * A part that a car doesn't name is simply absent from its entry, as `rodaL` is for the leader.
 */
type Pecas = Partial<Build>;

/**
 * Reaches all six cars by way of `DE_PISTA`, so a change here touches the whole team.
 */
const SEGURANCA: Pecas = {
  kitSeg: "completo",
  gaiola: "b",
  para: "duplo",
  cinto: "5p",
  banco: "concha",
  extintor: "sim",
  chave: "sim",
};

/** Nitromethane, injection and slicks: what all six have under the bonnet and on the ground. */
const DE_PISTA: Pecas = {
  ...SEGURANCA,
  alim: "inj",
  ecu: "m3",
  bicos: "b8x2400",
  bomba: "dragster",
  comb: "nitrometano",
  ign: "bobinas",
  ic: "front",
  cambio: "competicao",
  peso: "p150",
  fibra: "frente",
  pneu: "slick",
};

/**
 * Sets the same two keys as `PROMOD`, so a car should spread one or the other: with both, the
 * later would win. The three cars built on `QUATRO` get this one, and `zd_nivel1` takes neither.
 */
const TUBULAR: Pecas = { chassi: "tubular", caixaAr: "tubs" };
/**
 * For the two members whose class in the ladder table is PRO MOD.
 */
const PROMOD: Pecas = { chassi: "promod", caixaAr: "tubs" };

/** The family's four-cylinder. */
const QUATRO: Pecas = {
  ...DE_PISTA,
  ...TUBULAR,
  motor: "ap",
  bloco: "2.1r",
  cabecote: "v20",
  comando: "c310",
  internos: "billet4",
  turbo: "t106",
  wg: "m20",
  coletor: "plenum",
  coletorEsc: "turbo_tub4",
  saida: "lateral",
  emb: "multi",
  bead: true,
};

interface CarroDoIntegrante {
  /**
   * Shared sets and the member's own parts, already merged into one flat object.
   */
  pecas: Pecas;
  /**
   * Only the settings that the member changes. A `boostGear` made by `pressoes` has six values:
   * pressoes(0, 2.8, 3.2) gives [0, 2.8, 3.2, 3.2, 3.2, 3.2].
   */
  ajuste: Partial<Tune>;
}

/**
 * Rear tyres go by rim, diameter and width, while `medL` goes by rim, width and profile. All three
 * arguments are plain numbers, so the type checker won't notice two that are swapped. For example,
 * slick(17, 25, 209.35) gives { c: "slick", aro: 17, diam: 25, larg: 209.35 }.
 */
const slick = (aro: number, diam: number, larg: number): Pecas["medT"] => ({ c: "slick", aro, diam, larg });

/** From the third gear on the boost stays. */
const pressoes = (primeira: number, segunda: number, resto: number): number[] => [
  primeira,
  segunda,
  ...Array.from({ length: 4 }, () => resto),
];

/**
 * Each car spreads its shared sets first and names its own parts after them. That is how
 * `zd_sublider` gets the gearbox "serie" although `DE_PISTA` says "competicao"; with the spread
 * moved to the end, the shared value would come back. The parts must also pass the rule of the
 * class that the ladder table gives the member, such as AWD for `zd_nivel3`, and the tests check
 * this for all six.
 */
const CARROS: Readonly<Record<string, CarroDoIntegrante>> = {
  zd_nivel1: {
    pecas: {
      ...DE_PISTA,
      bloco: "4.1",
      cabecote: "serie",
      comando: "serie",
      internos: "billet6",
      turbo: "blw871",
      wg: "m04",
      coletor: "original",
      coletorEsc: "6x1",
      saida: "capo",
      emb: "cer",
      dif: "i456",
      medL: { aro: 16, larg: 195, perfil: 55 },
      medT: slick(17, 25, 209.35),
      roda: "aco",
      suspF: "serie",
      suspR: "serie",
      freio: "serie",
      tampa: "original",
      polias: "serie",
      volante: "leve",
      visual: "serie",
      capacete: "velocidade",
      nmPct: 50,
    },
    ajuste: { limiter: 6600, shift: 6300 },
  },
  zd_nivel2: {
    pecas: {
      ...QUATRO,
      saidaXY: [323, 72],
      dif: "f444",
      medL: { aro: 13, larg: 175, perfil: 70 },
      medT: slick(15, 22, 343.2),
      pneuL: "magrela",
      roda: "furos5p",
      rodaL: "estrela5",
      corRoda: "preto",
      suspF: "regulavel",
      suspR: "regulavel",
      freio: "leve",
      tampa: "competicao",
      polias: "regulavel",
      volante: "leve",
      visual: "serie",
      capacete: "marinho",
      adesivos: { porta: "turbo" },
      nmPct: 50,
    },
    ajuste: { final: 3, boostGear: pressoes(0, 2.8, 3.2), twostep: 4400, rampa: 2, parafuso: 1 },
  },
  zd_nivel3: {
    pecas: {
      ...QUATRO,
      saidaXY: [414, 134.904],
      dif: "f500",
      tracao: "awd",
      medT: slick(15, 24, 267),
      roda: "furos5p",
      corRoda: "branco",
      suspF: "regulavel",
      suspR: "regulavel",
      freio: "linelock",
      tampa: "competicao",
      polias: "regulavel",
      volante: "leve",
      visual: "prep",
      capacete: "dourado",
      nmPct: 60,
    },
    ajuste: { final: 4.4, boostGear: pressoes(4, 3.2, 3.2), twostep: 3200, rampa: 2, psi: 9, parafuso: 3 },
  },
  zd_nivel4: {
    pecas: {
      ...QUATRO,
      barra: "ajustavel",
      kits: ["ap"],
      saidaXY: [465, 121.904],
      dif: "serie",
      medL: { aro: 16, larg: 175, perfil: 50 },
      medT: slick(16, 32, 355.9),
      pneuL: "magrela",
      roda: "prato",
      suspF: "regulavel",
      suspR: "link4",
      freio: "leve",
      tampa: "original",
      polias: "regulavel",
      volante: "serie",
      visual: "prep",
      capacete: "preto",
      nmPct: 60,
    },
    ajuste: { boostGear: pressoes(4, 4, 4), twostep: 5400, rampa: 10, barraAlt: 10, psi: 8, parafuso: 3 },
  },
  zd_sublider: {
    pecas: {
      ...DE_PISTA,
      ...PROMOD,
      barra: "ajustavel",
      bloco: "4.1r",
      cabecote: "racing",
      comando: "c310",
      internos: "billet6",
      turbo: "t106",
      wg: "m04",
      coletor: "original",
      coletorEsc: "turbo_tub6",
      saida: "capo",
      emb: "multi",
      cambio: "serie",
      dif: "serie",
      medL: { aro: 15, larg: 195, perfil: 65 },
      medT: slick(13, 32, 381.3),
      pneuL: "magrela",
      roda: "prato",
      corRoda: "branco",
      bead: true,
      suspF: "regulavel",
      suspR: "link4",
      freio: "leve",
      tampa: "original",
      polias: "serie",
      volante: "leve",
      visual: "serie",
      capacete: "velocidade",
      nmPct: 60,
    },
    ajuste: {
      boostGear: pressoes(2.8, 2.4, 2.2),
      twostep: 4800,
      rampa: 10,
      tc: 0,
      rampaBoost: 0.3,
      parafuso: 1,
      barraAlt: 10,
      psi: 5,
      sus: { retF: 3, compF: 6, molaF: 3, preF: 3, compR: 4, retR: 7, molaR: 4.5, preR: 5 },
      suspD: 3,
      suspT: 4,
    },
  },
  zd_lider: {
    pecas: {
      ...DE_PISTA,
      ...PROMOD,
      barra: "ajustavel",
      bloco: "v8.6r",
      cabecote: "racing",
      comando: "c310",
      internos: "billet8",
      turbo: "bi98",
      wg: "m20",
      coletor: "plenum",
      coletorEsc: "turbo_bi8",
      saida: "lateral",
      saidaXY: [408, 77],
      emb: "multi",
      dif: "i373",
      medL: { aro: 16, larg: 205, perfil: 60 },
      medT: slick(13, 32, 362.25),
      pneuL: "magrela",
      roda: "prato",
      corRoda: "preto",
      bead: true,
      suspF: "regulavel",
      suspR: "link4",
      freio: "linelock",
      tampa: "competicao",
      polias: "cmd_reg",
      volante: "leve",
      visual: "prep",
      capacete: "dourado",
      nmPct: 10,
    },
    ajuste: { final: 3.4, twostep: 3800, rampa: 10, tc: 0, parafuso: 3, barraAlt: 10, psi: 7 },
  },
};

/**
 * These four are the first value of a lettering row and go to `plotDescompacta` unchanged, so they
 * have to stay the numbers that it expects. The kind also decides what the last value is: the
 * words themselves for `TEXTO`, the name of a shape for `FORMA`.
 */
const FORMA = 6;
const NUMERO = 7;
const TEXTO = 8;
const LOGO = 9;

/** Lettering: kind, two colours, x, y, size, rotation, flags, and its words. */
// biome-ignore format: one layer a line.
const LETREIROS: Readonly<Record<string, readonly (readonly unknown[])[]>> = {
  zd_nivel3: [[TEXTO, "preto", "branco", -10, 42, 80, 0, 0, "CADERNO"]],
  zd_nivel4: [[TEXTO, "branco", "preto", 28, 44, 100, 0, 0, "JANTAR"]],
  zd_lider: [
    [TEXTO, "preto", "prata", 28, 64, 80, 0, 0, "AUGUSTO"],
    [LOGO, "laranja", "preto", 54, 17, 30, 0, 0, "bicotrom"],
    [NUMERO, "preto", "prata", -230, 68, 100, 5, 0, "livre"],
    [LOGO, "laranja", "preto", 0, 17, 30, 0, 0, "ondrel"],
    [LOGO, "laranja", "preto", -54, 17, 30, 0, 0, "graxa"],
    [FORMA, "preto", "prata", 120, 53, 110, 45, 0, "estrela"],
    [TEXTO, "preto", "prata", -126, 57, 110, 15, 0, "ZARDEL"],
    [TEXTO, "vermelho", "preto", 78, 64, 110, 0, 0, "+"],
  ],
};

/**
 * The member's id doubles as the character's. Paint and number are given twice, for the opponent
 * and among the parts of the car; in the parts they come before the spread, so a `paint` or `num`
 * in `CARROS` would win there, though none of the six has one.
 */
function rivalDoDegrau({ id, nome, num, car, paint }: DegrauZardel): LinhaRival {
  // A member of the ladder without an entry in `CARROS` throws here, and then `rivaisZardel`
  // returns nobody at all.
  const { pecas, ajuste } = CARROS[id];
  // Caio, Duda and Ícaro have no lettering, so for them the argument is undefined.
  const plot = plotDescompacta(LETREIROS[id]);
  // Without a plot the last spread adds nothing, which leaves the key `plot` out instead of
  // setting it to undefined.
  return { nome, char: id, car, paint, num, ajuste, pecas: { paint, num, ...pecas, ...(plot && { plot }) } };
}

/** The members as opponents, each with the one car that they race. */
export const rivaisZardel = (): Record<string, LinhaRival> =>
  Object.fromEntries(ZARDEL.map((d) => [d.id, rivalDoDegrau(d)]));

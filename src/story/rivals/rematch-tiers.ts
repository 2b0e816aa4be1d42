import { CARS } from "../../catalogue";
import { type Build, clamp, ganchos } from "../../core";
import { premioDif } from "../../save";
import type { LocalCorrida } from "../../race";
import { doPlacar } from "./scoreboard";

/** What a rival runs over 201 m, s, by how far the player has come. */
export const TEMPOS_REV: Readonly<Record<LocalCorrida, readonly number[]>> = {
  rua: [12.3, 11.2, 10.4, 9.6, 8.9, 8.2, 7.6, 7],
  pista: [12, 10.9, 10, 9, 8.1, 7.4, 6.8, 6],
};

/** The tier whose time over there is nearest to that one; of two equally near ones the lower. */
export const tierPara = (local: LocalCorrida, alvo: number): number => {
  const longe = TEMPOS_REV[local].map((t) => Math.abs(t - alvo));
  return longe.indexOf(Math.min(...longe));
};

const TIER_MAX = 7;
/** Lost rematches that bring a rival back with a stronger car. */
const REV_MAX = 2;

/** 0 to 7: the phase of the circuit, and what he learned from the player. */
export function nivelRevanche(k: string): number {
  const atual = ganchos.faseAtual?.()?.id;
  const fase = Math.max(0, ganchos.FASES?.findIndex(({ id }) => id === atual) ?? 0);
  return clamp(fase + Math.min(REV_MAX, doPlacar(k)?.rev ?? 0), 0, TIER_MAX);
}

export const premioRevanche = (tier: number): number => premioDif(Math.round((900 + 600 * tier) / 50) * 50);
export const famaRevanche = (tier: number): number => 2 + Math.floor(tier / 2);

const RUA: Partial<Build> = { comando: "c270", pneu: "radial" };

/** Injected from the factory. */
const injetado = (car: string): boolean => CARS[car].serie?.alim === "inj";

const turboLeve = (car: string): Partial<Build> =>
  injetado(car)
    ? { comando: "c270", turbo: "t50", wg: "m07", bicos: "b60", emb: "ref", pneu: "drag_radial" }
    : {
        comando: "c270",
        alim: "carb2",
        turbo: "t50",
        wg: "m04",
        bomba: CARS[car].cil === 6 ? "alta" : "eletrica",
        emb: "ref",
        pneu: "drag_radial",
      };

const INJETADO: Partial<Build> = {
  comando: "c270",
  alim: "inj",
  ecu: "m2",
  turbo: "t67",
  wg: "m10",
  ic: "front",
  bicos: "b8x60",
  comb: "etanol",
  ign: "bobinas",
  emb: "cer",
  cambio: "curto",
  pneu: "drag_radial",
};

const DE_PISTA: Partial<Build> = {
  comando: "c290",
  cabecote: "preparado",
  alim: "inj",
  ecu: "m3",
  turbo: "t80",
  wg: "m20",
  ic: "front",
  bicos: "b8x120",
  bomba: "eng",
  comb: "metanol",
  ign: "bobinas",
  emb: "multi",
  cambio: "competicao",
  gaiola: "a",
  para: "simples",
  peso: "p60",
};

/** The parts that a named rival's car has at a tier. */
export function buildNivel(car: string, tier: number, local: LocalCorrida): Partial<Build> {
  const { cil, kind } = CARS[car];
  const traseira = kind === "rwd";
  if (tier < 2) return injetado(car) ? RUA : { ...RUA, alim: "carb2" };
  if (tier < 4) return turboLeve(car);
  if (tier < 6) return { ...INJETADO, suspR: traseira ? "drag" : "serie" };
  return {
    ...DE_PISTA,
    pneu: local === "pista" ? "slick" : "drag_radial",
    internos: cil === 6 ? "forj6" : "forj4",
    suspR: traseira ? "ladder" : "serie",
  };
}

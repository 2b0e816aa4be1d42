import { modeloDe, S } from "../core";
import { missaoFeita } from "../events";
import { type DecididaPor, ultimaVitoria, previsaoDaCorrida } from "../race";
import { buildOf, temModelo, tuneOf } from "../save";
import { engineSpec, LEN } from "../sim";

// What scenes ask of the loaded game.

export const temFlag = (flag: string): boolean => !!S.flags[flag];
export const feita = (missao: string): boolean => missaoFeita(S, missao);
/** The current car is of that model. */
export const correCom = (modelo: string): boolean => modeloDe(S.cur) === modelo;
/** The Ghost's car stands at home, while the player races another. */
export const pretoEmCasa = (): boolean => feita("a12_carcaca") && temModelo("soberano") && !correCom("soberano");
/** The uncle's car, while it is only lent. */
export const noCarroDoTio = (): boolean => S.cur === "fernao" && !feita("a5_lenda");
/** Bia is in the player's team; leaving for the Capital counts for more than having joined before. */
export const biaNaEquipe = (): boolean =>
  !temFlag("h19_bia_capital") && (temFlag("h19_bia_fica") || temFlag("bia_equipe"));
/** The race for the key, back in the Capital. */
export const viuAbertura = (): boolean => temFlag("abertura_vista");

/** The race before the scene was won by that. */
export const venceuPor = (o: DecididaPor): boolean => ultimaVitoria === o;

/** More revs at the launch that are worth a word, rpm, and what they have to bring, s. */
const MAIS_GIRO = 500;
const RENDE = 0.03;

/** The turbo wakes up too late: in the street the car would be quicker with more revs at the launch. */
export function pedeMaisGiro(): boolean {
  const [id, b, t] = [S.cur, buildOf(S.cur), tuneOf(S.cur)];
  if (!engineSpec(id, b).turbo) return false;
  const com = (largada: number): number => previsaoDaCorrida(id, b, { ...t, largada }, "rua", LEN).et;
  return com(t.largada + MAIS_GIRO) < com(t.largada) - RENDE;
}

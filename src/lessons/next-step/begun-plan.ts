import { part } from "../../catalogue";
import { S, type Save, type Tune } from "../../core";
import { jaOuDepois, mostraResposta } from "../../dyno";
import { caixaPodeQuebrar } from "../../powertrain";
import { buildOf, chaveSim, lembraEmPartes, qtdEstoque, simAula, tuneOf } from "../../save";
import { copia, safeTune } from "../../sim";
import { pecasDe, planoInstalar } from "../../workshop";
import { acertadoNaPistarra, precoAcertoOficina } from "../paid-tune/shop-tune";
import { type Condicoes, daPeca, type Fala, naoAtrasa } from "./car-step";
import { arrisca, bateNoCalor, type Montagem, motorEmPerigo, type Peca } from "./fitted-car";
import { comPressao, pressaoSobe } from "./more-boost";
import { pedidoCom } from "./part-step";
import {
  comOMelhorAr,
  CONFORME_A_PROVA,
  GANHO,
  type Lugar,
  type Melhora,
  MELHOROU,
  novasGuardadas,
  PROTEGIDO,
  tempoCom,
} from "./quicker-car";
import { naRegra } from "./rule-search";
import { alimentaMais } from "./stored-parts";

export interface PlanoComecado {
  r: Melhora;
  /** `Condicoes.derrotas` when it was named. */
  derrotas?: number;
  /** Its words, in the language that is spoken now. */
  fala(): Fala;
  /** The time that it was made for, s. */
  alvo: number;
  /** A car was bought for it: it counts as begun. */
  comprado?: true;
  /** Setups that the dyno shop had been paid for then. */
  acertos?: number;
}

/**
 * Plans of a game by car and goal, the one that the card went by last at the end. With half of the parts bought the sums
 * would name others: who began one ends it.
 */
const PLANOS = new WeakMap<Save, Map<string, PlanoComecado>>();

const doMesmoCarro = (chave: string, outra: string): boolean => chave.split("|")[0] === outra.split("|")[0];

/** Of one kind a car has one part: whoever followed both plans would change it for ever. */
const contradizem = (x: Melhora, y: Melhora): boolean =>
  x.pecas.some((p) => y.pecas.some(({ cat, id }) => cat === p.cat && id !== p.id));

/** It takes the place of those for the same car that want another part of some kind. */
export function guardaPlano(chave: string, plano: PlanoComecado): void {
  const deles = [...(PLANOS.get(S) ?? [])].filter(
    ([outra, { r }]) => outra !== chave && !(doMesmoCarro(chave, outra) && contradizem(r, plano.r)),
  );
  PLANOS.set(S, new Map([...deles, [chave, { ...plano, acertos: S.acertosOficina }]]));
}

/** The card goes by this plan again. */
export function retomaPlano(chave: string): void {
  const deles = PLANOS.get(S);
  const plano = deles?.get(chave);
  if (!plano) return;
  deles!.delete(chave);
  deles!.set(chave, plano);
}

/** The plan's setups that nobody has paid for yet, reais: a danger on the way may have called for one. */
function acertoQueFalta({ r: { acerto = 0 }, acertos = 0 }: PlanoComecado): number {
  const feitos = (S.acertosOficina ?? 0) - acertos;
  return Math.max(0, acerto - feitos * precoAcertoOficina(S.cur, buildOf(S.cur)));
}

export const planoDe = (chave: string): PlanoComecado | undefined => PLANOS.get(S)?.get(chave);

/** Dearer ones aren't better: a spring is right or wrong, and what feeds the engine is measured. */
const SEM_PRECO = ["wg", "bomba", "bicos"];

/** On the car, or something better in its place. */
function montada(p: Peca): boolean {
  const m = { b: buildOf(S.cur), t: tuneOf(S.cur) };
  const posta = pecasDe(m.b)[p.cat];
  if (posta === p.id) return true;
  if ([...CONFORME_A_PROVA, ...SEM_PRECO].includes(p.cat))
    return !planoInstalar(S.cur, p.cat, p.id).erro && !alimentaMais(S.cur, m, p);
  return (part(p.cat, posta)?.preco ?? 0) > (part(p.cat, p.id)?.preco ?? 0);
}

/** It only goes on in place of something better that has come onto the car since. */
const desfaz = ({ cat, id }: Peca): boolean =>
  planoInstalar(S.cur, cat, id).extras.some(
    (p) => (part(p.cat, pecasDe(buildOf(S.cur))[p.cat])?.preco ?? 0) > (part(p.cat, p.id)?.preco ?? 0),
  );

/** For a quicker car it was to go on: alone it makes today's slower, and nothing of the plan follows. Nor is it bought then. */
const ficaFora = ({ tira }: Melhora, p: Peca, lugar: Lugar): boolean =>
  tira !== undefined && !(p.cat in PROTEGIDO) && !naoAtrasa(p, lugar);

/** Of its parts those that the car still lacks. What another race allowed waits for the next one of its kind. */
function aMontar({ r }: PlanoComecado, lugar: Lugar): readonly Peca[] {
  const hoje = { b: buildOf(S.cur), t: tuneOf(S.cur) };
  const faltam = r.pecas.filter((p) => !montada(p) && !desfaz(p) && naRegra(lugar.regras, S.cur, hoje, p));
  return faltam.length === 1 && ficaFora(r, faltam[0], lugar) ? [] : faltam;
}

const semOFeito = (plano: PlanoComecado, pecas: readonly Peca[]): PlanoComecado => ({
  ...plano,
  r: { ...plano.r, pecas, acerto: acertoQueFalta(plano) },
});

/** What is left of the plan that the card went by last for the current car; null when all of it is fitted. */
export function ultimoPlano(lugar: Lugar): PlanoComecado | null {
  const plano = [...(PLANOS.get(S) ?? [])].findLast(([chave]) => doMesmoCarro(chave, S.cur))?.[1];
  const faltam = plano ? aMontar(plano, lugar) : [];
  return plano && faltam.length ? semOFeito(plano, faltam) : null;
}

/** The setup of today doesn't bear so much boost. */
export function pedeAcerto({ pressao }: Melhora, lugar: Lugar): boolean {
  const b = buildOf(S.cur);
  const t = tuneOf(S.cur);
  const subido = comPressao(t, pressao);
  // An engine that knocks long before it breaks only gets weaker.
  const cai = pressaoSobe(S.cur, b, t, pressao) && simAula(S.cur, b, subido).cv < simAula(S.cur, b, t).cv;
  if (cai || arrisca({ b, t: subido }) || bateNoCalor(S.cur, b, subido)) return true;
  const [antes, depois] = [tempoAgora(lugar), tempoAgora(lugar, subido)];
  return antes !== undefined && depois !== undefined && depois > antes + GANHO;
}

/** What more boost takes off today's car, with the setup that it asks for, s. */
function* pressaoTira({ b, t }: Montagem, subido: Tune, acerto: boolean, lugar: Lugar): Generator<void, number> {
  const pronto = acerto ? yield* acertadoNaPistarra(S.cur, b, subido) : subido;
  if (motorEmPerigo(S.cur, b, pronto)) return Number.NEGATIVE_INFINITY;
  return (yield* comOMelhorAr({ b, t }, lugar)) - (yield* comOMelhorAr({ b, t: pronto }, lugar));
}

/** With the boost of the plan today's car is quicker; so is taken to be until that is known. */
function pressaoRende(r: Melhora, lugar: Lugar): boolean {
  const m = { b: copia(buildOf(S.cur)), t: copia(tuneOf(S.cur)) };
  const acerto = pedeAcerto(r, lugar);
  const chave = ["p", chaveSim(S.cur, m.b, m.t), JSON.stringify([r.pressao, acerto, lugar])].join("|");
  const conta = () => pressaoTira(m, comPressao(m.t, r.pressao), acerto, lugar);
  const tira = jaOuDepois(chave, () => lembraEmPartes(chave, conta), mostraResposta);
  return tira === undefined || tira > GANHO;
}

/** The boost is still to be raised, and the car as it stands today bears that once it is set up. */
function faltaPressao(r: Melhora, lugar: Lugar): boolean {
  const [b, t] = [buildOf(S.cur), tuneOf(S.cur)];
  return (
    pressaoSobe(S.cur, b, t, r.pressao) &&
    !motorEmPerigo(S.cur, b, safeTune(S.cur, b, comPressao(t, r.pressao))) &&
    !caixaPodeQuebrar(S.cur, b, comPressao(t, r.pressao)) &&
    pressaoRende(r, lugar)
  );
}

/** All of it that helps is on the car. */
export const planoFeito = (plano: PlanoComecado, lugar: Lugar): boolean =>
  !aMontar(plano, lugar).length && !faltaPressao(plano.r, lugar);

/** The plan of which the player has a part already, and still lacks another on the car. */
export function planoComecado(chave: string, lugar: Lugar): PlanoComecado | null {
  const plano = planoDe(chave);
  if (!plano) return null;
  const { pecas } = plano.r;
  const temAlguma = pecas.some((p) => montada(p) || qtdEstoque(p.cat, p.id) > 0 || !!pedidoCom(p.cat, [p.id]));
  const faltam = aMontar(plano, lugar);
  const resto = semOFeito(plano, faltam);
  if (!faltam.length) return faltaPressao(plano.r, lugar) ? resto : null;
  return (temAlguma || plano.comprado) && faltam.every((p) => daPeca(p).txt) ? resto : null;
}

/** What the current car runs as it is, or set like that, s; undefined while that is worked out. */
export function tempoAgora(lugar: Lugar, t = tuneOf(S.cur)): number | undefined {
  const b = buildOf(S.cur);
  const chave = `ja|${chaveSim(S.cur, b, t)}|${JSON.stringify(lugar)}`;
  return jaOuDepois(chave, () => lembraEmPartes(chave, () => tempoCom(b, t, lugar)), mostraResposta);
}

/** The current car reaches a time as it is, whatever made it quicker since. */
export const jaChega = (alvo: number, lugar: Lugar): boolean => (tempoAgora(lugar) ?? Number.POSITIVE_INFINITY) <= alvo;

/**
 * Who did all that was to win a race drives it now: nothing more is asked before the next defeat. Undefined while it is
 * worked out whether the car became as quick as was said.
 */
export function vaiCorrer(
  { r, alvo, derrotas }: PlanoComecado,
  { lugar, derrotas: hoje }: Condicoes,
): boolean | undefined {
  if (hoje === undefined || hoje !== derrotas || r.chega === false) return false;
  if (novasGuardadas(S.cur, { b: buildOf(S.cur), t: tuneOf(S.cur) }).length) return false;
  const et = tempoAgora(lugar);
  return et === undefined ? undefined : et <= alvo + MELHOROU;
}

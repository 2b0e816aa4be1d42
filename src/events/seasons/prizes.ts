import { brl } from "../../core";
import { premioDif } from "../../save";
import { nomePilotoGc, pilotoGc } from "./field";
import { EU_GC, type EventoGc, type InscritoGc, type PremiosGc } from "./season-record";
import { type CatGc, type ClasseGc, classeGc, defGc, ehJuizo, type EventoDoAno } from "./season-tables";

/** Season points by place, and of who qualified without reaching the bracket. */
export const PONTOS_GC = [20, 15, 12, 12, 8, 8, 8, 8, 4, 4, 4, 4, 4, 4, 4, 4];
export const PONTO_TOMADA_GC = 2;

/** Track fame and diamonds by place. */
const FAMA_GC = [8, 5, 3, 3];
const FAMA_MINIMA = 1;
const DIAMANTES_GC = [12, 8, 5];

/** Shares of the Juízo Final's prize, and of a prize that follows the fee, by place. */
const PARTES_JF = [1, 0.3, 0.1, 0.1];
const PARTE_VICE = 0.3;

const emDobro = (d: EventoDoAno): number => (ehJuizo(d) ? 2 : 1);

/** Track fame and diamonds of a place, from 0. */
export const famaGc = (d: EventoDoAno, i: number): number => (FAMA_GC[i] ?? FAMA_MINIMA) * emDobro(d);
export const diamantesGc = (d: EventoDoAno, i: number): number => (DIAMANTES_GC[i] ?? 0) * emDobro(d);

/** Season points of a place, from 0. */
export const pontosGc = ({ pontos }: EventoDoAno, i: number, naChave: boolean): number =>
  ((naChave && PONTOS_GC[i]) || PONTO_TOMADA_GC) * (pontos ?? 0);

/** A prize as the difficulty level pays it. */
export const comDif = (v: number): number => premioDif(v) ?? 0;

/** The Juízo Final's prize of a place, from 0. */
export const premioJuizo = ({ jf }: ClasseGc, i: number): number => comDif(Math.round(jf * (PARTES_JF[i] ?? 0)));

const pote = (d: EventoDoAno, { adesao, extra = 0 }: ClasseGc, aderem: number): number =>
  comDif(Math.round((adesao * aderem + extra) * (d.dobra ? 2 : 1)));

/** What an event can bring at most: of a pot that everybody joins, all. */
export function premioMaximoGc(d: EventoDoAno, cat: CatGc, taxa: number): number {
  const C = classeGc(cat);
  if (d.adesao) return pote(d, C, d.inscritos);
  return ehJuizo(d) ? premioJuizo(C, 0) : comDif(taxa * (d.premioX ?? 0));
}

const adere = (ev: EventoGc, k: InscritoGc): boolean => (k === EU_GC ? ev.adere : !!pilotoGc(ev, k)?.adere);

function porAdesao(ev: EventoGc, d: EventoDoAno, ordem: readonly InscritoGc[]): PremiosGc {
  const C = classeGc(ev.cat);
  const aderiram = ordem.filter((k) => adere(ev, k));
  const total = pote(d, C, aderiram.length);
  const notas = `${C.extra ? ", com o extra do Pro Mod" : ""}${d.dobra ? ", dobrado no Fest" : ""}`;
  const linhas = [`Arrecadado na ${C.nome}: ${brl(total)} (${aderiram.length} aderiram${notas}).`];
  if (!aderiram.length) {
    return { pote: total, eu: 0, linhas: [...linhas, "Ninguém aderiu: sem divisão."], ganhador: null };
  }
  const [ganhador] = aderiram;
  const porque = ganhador === ordem[0] ? "o campeão" : "o melhor colocado entre quem aderiu";
  linhas.push(`Vai para ${nomePilotoGc(ev, ganhador)}, ${porque}.`);
  return { pote: total, eu: ganhador === EU_GC ? total : 0, linhas, ganhador };
}

/** What the final order pays. */
export function calculaPremiosGc(ev: EventoGc): PremiosGc {
  const d = defGc(ev.id);
  const ordem = ev.resultado ?? [];
  const pos = ordem.indexOf(EU_GC);
  if (d?.adesao) return porAdesao(ev, d, ordem);
  const C = classeGc(ev.cat);
  if (d && ehJuizo(d) && C.jf) {
    const cheio = brl(premioJuizo(C, 0));
    const regra = `${cheio} para o campeão, 30% para o vice e 10% para cada semifinalista.`;
    return { pote: 0, eu: premioJuizo(C, pos), linhas: [`Prêmio do Juízo Final na ${C.nome}: ${regra}`] };
  }
  if (!d?.premioX) return { pote: 0, eu: 0, linhas: [] };
  const v = comDif(ev.taxa * d.premioX);
  const vice = Math.round((v * PARTE_VICE) / 50) * 50;
  return { pote: 0, eu: [v, vice][pos] ?? 0, linhas: [`Prêmio: ${brl(v)} para o campeão e 30% para o vice.`] };
}

/** The title prize of a class. */
export const premioTituloGc = (cat: CatGc): number => comDif(classeGc(cat).titulo);

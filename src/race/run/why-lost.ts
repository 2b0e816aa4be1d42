import { fmt2, fmt3, type Race } from "../../core";
import { frase } from "../../i18n";
import { type PrevisaoET, semTirarPe, type Sim } from "../../sim";
import { etPrevisto, previsaoDaCorrida } from "../entry/predicted-run";
import { arEChao } from "../entry/prepare";
import { corrida } from "../state";
import type { Bracket, Rival } from "../types";
import { piorTroca } from "./shift-errors";

/** What the car can do in the weather of the race: thin air costs a tenth or two that no driver left on the track. */
export const podeFazer = ({ id, b, t }: Sim, R: Race): PrevisaoET =>
  previsaoDaCorrida(id, b, t, R.local, R.dist, corrida && arEChao(corrida, R.clima));

/** Ahead by less than this no car counts as the quicker one, s. */
const IGUAIS = 0.05;

/** How far the player was behind at the line, s, by start, driving and car. */
export interface Atraso {
  largada: number;
  volante: number;
  carro: number;
  total: number;
}

/** Null where times don't decide. */
export function atraso(s: Sim, R: Race, rt: number): Atraso | null {
  const { rival, dist } = R;
  const et = s.tFim ?? s.t201;
  if (!rival || rival.rt < 0 || rival.etTxt || corrida?.bracket || et === null) return null;
  const podia = etPrevisto(podeFazer(s, R), dist);
  const largada = rt - rival.rt;
  return { largada, volante: et - podia, carro: podia - rival.et, total: largada + et - rival.et };
}

/** What decided a lost race; null after one that was won. Whoever was quicker on the track lost it at the start. */
export function porQuePerdeu(partes: Atraso | null): "largada" | "volante" | "carro" | null {
  if (!partes || partes.total <= 0) return null;
  const { largada, volante, carro } = partes;
  if (largada >= Math.max(volante, carro) || volante + carro <= 0) return "largada";
  return volante >= carro || carro < IGUAIS ? "volante" : "carro";
}

export const TROCOU = {
  pedal: "O tempo ficou no acelerador: ele não foi até o fundo. Põe o dedo no alto dele e segura.",
  patinando:
    "O tempo ficou na troca: o pneu ainda patinava e o giro caiu. Segura o pé no fundo até ele agarrar, e aí troca.",
  corte: "O tempo ficou nas trocas: no corte o motor não empurra. Troca assim que o shift light acender.",
  cedo: "O tempo ficou nas trocas: cedo demais, o giro cai fora da força. Espera o shift light acender.",
  pe: "O tempo ficou nas trocas: com o pé cravado o giro dispara e a marcha demora. Alivia o pé na troca.",
};

const custou = (conselho: string, s: number): string => frase("{0} {1}", conselho, `Custou ${fmt2(s)} s.`);

/** Where a driver left the time that the race was lost by; `saida`: what there is to say of a weak launch. */
export function ondeFicou(s: Sim, R: Race, { volante, total }: Atraso, saida: string): string {
  const erro = piorTroca(R, s);
  if (erro) return custou(TROCOU[erro], volante);
  const naSaida = (s.t60 ?? 0) - podeFazer(s, R).t60;
  if (naSaida >= volante / 2) return custou(saida, naSaida);
  if (R.auto || volante < IGUAIS) return `Foi por pouco: ${fmt3(total)} s. Mais uma tentativa costuma resolver.`;
  return semTirarPe(s)
    ? custou(TROCOU.corte, volante)
    : `As trocas saíram no ponto, mas o pé demorou a voltar: ${fmt2(volante)} s. Um toque rápido basta, ou escolhe o câmbio Assistido.`;
}

/** What decided a race against the dials that was lost; null after one that was won. */
export function perdeuNoTempoCravado(b: Bracket, rival: Rival, et: number, rt: number): string | null {
  const eu = et - b.dial;
  const ele = rival.et - (rival.dial ?? b.dial);
  if (eu < 0) {
    if (ele < eu) return null;
    return b.indice
      ? `Você andou ${fmt3(-eu)} s abaixo do índice. Alivia o pé antes da linha.`
      : `Você andou ${fmt3(-eu)} s abaixo do tempo cravado. Crava um tempo mais baixo, ou alivia o pé antes da linha.`;
  }
  const naLargada = rt - rival.reacao;
  if (ele < 0 || rival.reacao < 0 || (b.perto ? 0 : naLargada) + eu - ele <= 0) return null;
  if (!b.perto && naLargada >= eu - ele) return perdeuNaLargada(rt, rival.reacao);
  return b.indice
    ? `Você chegou ${fmt3(eu)} s acima do índice. O rival ficou mais perto.`
    : `O tempo cravado sobrou ${fmt3(eu)} s. Crava mais perto do que o carro faz.`;
}

export const perdeuNaLargada = (rt: number, dele: number): string =>
  `Essa se perdeu na largada: reação de ${fmt3(rt)} s contra ${fmt3(dele)} s. Solta assim que o verde acender.`;

import { part } from "../../src/catalogue";
import { aplicarAcertoOficina } from "../../src/lessons";
import { passoSemSaida } from "../../src/lessons/next-step/blocked-step";
import type { Entrada } from "../../src/lessons/next-step/ways";
import { caixaPodeQuebrar, instalarCaixa, perigosDoCarro } from "../../src/powertrain";
import { etPrevisto, type LocalCorrida, previsaoDaCorrida } from "../../src/race";
import type { ObjetivoMissao } from "../../src/rules";
import { buildOf, pagar, qtdEstoque, receberItem, tuneOf } from "../../src/save";
import { S } from "../../src/core";
import { janela, janelaArgs, poeJanela } from "../../src/shell";
import { compostoDe, copia, LEN, LEN402, reservNecessario, SEM_TEMPO } from "../../src/sim";
import { registrarRival } from "../../src/story";
import { compraEInstala, custoFrete, deltaCv, executarPlano, pecasDe, planoInstalar } from "../../src/workshop";
import { fazOQueDiz, montaNoCofre } from "../card-follower";
import { dialogo, fechaDialogo } from "../hub-without-page";
import { tira } from "../random-car";
import type { Pergunta } from "./question";

interface Prova {
  o: ObjetivoMissao;
  local: LocalCorrida;
  dist: number;
  contra?: string;
}

const tempo = (et: number, local: LocalCorrida, dist?: number): Prova => ({
  o: { tipo: "tempo", et, txt: CORRE, local, dist } as ObjetivoMissao,
  local,
  dist: dist === 402 ? LEN402 : LEN,
});

const CORRE = "CORRE";

/** Objectives that a quicker car helps; `contra`: who beats the player there. */
const PROVAS: readonly Prova[] = [
  { o: { tipo: "evento", ev: "racha_rafa", txt: CORRE }, local: "rua", dist: LEN, contra: "rafa" },
  { o: { tipo: "evento", ev: "final_valdir", txt: CORRE }, local: "pista", dist: LEN, contra: "valdir" },
  { o: { tipo: "circuito", fase: "f1", vit: 3, txt: CORRE }, local: "rua", dist: LEN, contra: "f1:0" },
  { o: { tipo: "cba", txt: CORRE }, local: "pista", dist: LEN },
  ...[tempo(9.5, "pista"), tempo(7, "pista"), tempo(11.5, "rua"), tempo(8.5, "rua"), tempo(13, "pista", 402)],
];

/** Lost there before, by little or by much. */
function perde(r: () => number, { contra, ...prova }: Prova): void {
  if (!contra || r() < 0.5) return;
  const podia = agora(prova);
  S.derrotas = { [contra]: { n: tira(r, [1, 2, 3]), falta: tira(r, [0.1, 0.5, 2]), podia } };
  registrarRival(contra, false);
}

/** The engine's life, the gearbox's, the driver's. */
const PROTEGE = /não (?:dão|dá) conta|não aguenta|pode quebrar|desclassifica|foge da bomba|com o nitro/;
/** What else is worth more than a hundredth: a rule, a setup that comes with the parts, a plan of several. */
const COM_MOTIVO = /Fora do regulamento|falta peso|acerto|em peças|custam? R|só rende com|[Pp]ara montar/;
/** More fuel keeps the pistons whole. */
function maisRico(txt: string): boolean {
  const [, de, para] = /gicleur principal (\d+) pelo (\d+)/.exec(txt) ?? [];
  return Number(para) > Number(de) || txt.includes("gicleur maior protege");
}
const protege = (txt: string): boolean => PROTEGE.test(txt) || maisRico(txt);
const temMotivo = (txt: string): boolean => protege(txt) || COM_MOTIVO.test(txt);
/** Rules and ballast cost time. */
const REGRA = /regulamento|Ao seu alcance|lastro/;
/** Less isn't felt, s. */
const IGUAL = 0.05;
/** Kept for entry fees, reais. */
const RESERVA = 1000;

/** Air costs nothing, and has its own advice: the tyres have theirs of today or the ideal, whichever is the quicker. */
function agora({ local, dist }: Prova): number {
  const [b, t] = [buildOf(S.cur), copia(tuneOf(S.cur))];
  const tempos = [t.psi, compostoDe(b.pneu).ideal].map((psi) => {
    const p = previsaoDaCorrida(S.cur, b, { ...t, psi }, local, dist);
    return p.broke || (local === "pista" && p.empFora) ? SEM_TEMPO : etPrevisto(p, dist);
  });
  return Math.min(...tempos);
}

/** What may break the car; nobody spends his last money on a tank that only costs the start, or on gears that wear. */
function perigos(): string[] {
  const [b, t] = [buildOf(S.cur), tuneOf(S.cur)];
  const semTanque = S.money < part("reserv", reservNecessario(S.cur, b, t))!.preco + RESERVA;
  const duram = !caixaPodeQuebrar(S.cur, b, t);
  return perigosDoCarro(S.cur, b, t)
    .filter(({ k }) => k !== "garrafa" && !(k === "reserv" && semTanque) && !(k === "caixa" && duram))
    .map(({ txt }) => txt);
}

type Peca = readonly [cat: string, id: string];

/** The parts that the open window was opened for. */
function pedidas(): Peca[] {
  const { pecas, sel, peca } = janelaArgs;
  if (janela === "internet" && Array.isArray(pecas))
    return (pecas as string[]).map((p) => p.split(":") as [string, string]);
  return janela === "oficina" && typeof peca === "string" ? [[String(sel), peca]] : [];
}

const retrato = (): string => JSON.stringify([buildOf(S.cur), S.estoque]);

/** One order for all of it, and a night later each is fitted as the next steps say. */
function encomendaTodas(pecas: readonly Peca[]): void {
  const faltam = pecas.filter(([cat, id]) => !qtdEstoque(cat, id) && pecasDe(buildOf(S.cur))[cat] !== id);
  const custo = faltam.reduce((soma, [cat, id]) => soma + part(cat, id)!.preco, 0);
  if (pagar(custo + custoFrete("normal", custo))) for (const [cat, id] of faltam) receberItem({ cat, id });
}

/** Fits a part. What has no place yet waits on the shelf for what it was bought for. */
function montaUma(diz: Pergunta["diz"], txt: string, [cat, id]: Peca): void {
  if (cat === "caixa") {
    if (!instalarCaixa(S.cur, id)) diz(`can't be fitted: ${txt}`);
    return;
  }
  const plano = planoInstalar(S.cur, cat, id);
  const cv = deltaCv(S.cur, buildOf(S.cur), tuneOf(S.cur), cat, id, plano) ?? 0;
  if (plano.erro && !temMotivo(txt)) diz(`can't be fitted: ${txt}`);
  if (cv < 0 && !perigos().length && !temMotivo(txt)) diz(`${cv} cv in the shop: ${txt}`);
  if (!plano.erro && !plano.custo) executarPlano(S.cur, plano);
  else if (!plano.erro) {
    // Who can't pay the courier as well has it sent by post.
    const semMotoboy = compraEInstala(S.cur, cat, id, plano) === null;
    if (semMotoboy && janela === "internet") encomendaTodas(plano.compras.map((p) => [p.cat, p.id]));
  } else if (janela === "internet" && pagar(part(cat, id)!.preco)) receberItem({ cat, id });
}

/** Fits what the step leads to, or orders it. */
function monta(diz: Pergunta["diz"], txt: string): boolean {
  const antes = retrato();
  const todas = pedidas();
  if (todas.length > 1) encomendaTodas(todas);
  else montaUma(diz, txt, todas[0]);
  return retrato() !== antes;
}

/** Follows a step to where it leads, and does there what it says. False where nothing of it can be done at once. */
function faz(diz: Pergunta["diz"], txt: string, fn?: () => void): boolean {
  poeJanela(null);
  fechaDialogo();
  fn?.();
  // The first press may only have led to the place.
  const botao = dialogo();
  if (!janela && !botao) fn?.();
  const acertos = S.acertosOficina;
  (botao ?? dialogo())?.();
  if (S.acertosOficina !== acertos) return true;
  if (pedidas().length) return monta(diz, txt);
  const [, onde, nome] = /Na Oficina, em ([^:]+): (.+) \(R\$/.exec(txt) ?? [];
  if (onde) montaNoCofre(S.cur, onde, nome);
  if (onde || !janela || janela === "internet") return !!onde;
  const fez = fazOQueDiz({ id: S.cur, b: buildOf(S.cur), t: tuneOf(S.cur), cliente: false }, txt);
  if (fez && txt.includes("na Pistarra fazem por")) aplicarAcertoOficina(S.cur);
  return fez;
}

/** Nobody follows more steps than that in one day, each part that he fits among them. */
const PASSOS = 100;

/** The card's next step is followed as far as the money goes: it leads somewhere, and to no car that is slower or may break. */
export function proximoPassoDoCartao({ diz, r, id }: Pergunta): void {
  if (perigosDoCarro(id, buildOf(id), tuneOf(id)).some(({ k }) => k === "garrafa")) return;
  S.money = tira(r, [2000, 20_000, 1_000_000]);
  S.flags["bia_modulo"] = true;
  const prova = tira(r, PROVAS);
  perde(r, prova);
  const comeco = agora(prova);
  const emPerigo = perigos().length > 0;
  const ditos: string[] = [];
  const carros = new Set<string>();
  let permitido = comeco;
  const conta = (): string => `${JSON.stringify(prova.o)} ${ditos.join(" | ")}`;
  for (let antes = comeco, andou = true; andou && S.cur === id; ) {
    const { txt = "", fn } = passoSemSaida<Entrada>({ txt: CORRE }, prova.o);
    if (/undefined|NaN|Infinity|∞|99,\d\d/.test(txt)) diz(txt);
    const { dia } = S;
    andou = faz(diz, txt, fn);
    // Another day has another air, and another advice.
    if (S.dia !== dia) return;
    const depois = agora(prova);
    ditos.push(`${txt} ${antes.toFixed(2)} → ${depois.toFixed(2)} s`);
    if (andou && depois > antes + IGUAL && !temMotivo(txt)) diz(`slower: ${ditos.at(-1)}`);
    if (protege(txt)) permitido = Math.max(permitido, depois);
    const carro = JSON.stringify([buildOf(S.cur), tuneOf(S.cur)]);
    if (carros.has(carro) && !/[Nn]a Internet/.test(txt) && andou) {
      diz(`goes round: ${ditos.slice(-3).join(" | ")}`);
      return;
    }
    carros.add(carro);
    if (ditos.length > PASSOS) {
      diz(`no end: ${conta()}`);
      return;
    }
    antes = depois;
  }
  // Nobody races before the fee is paid, and is told of the dangers then.
  if (S.cur !== id || emPerigo || /para a (?:inscrição|aposta)/.test(ditos.at(-1)!)) return;
  const fim = agora(prova);
  if (fim > permitido + IGUAL && !REGRA.test(conta()))
    diz(`all done: ${comeco.toFixed(2)} → ${fim.toFixed(2)} s: ${conta()}`);
  for (const txt of perigos()) diz(`all done: ${txt} ${conta()}`);
}

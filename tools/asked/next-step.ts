import { passoSemSaida } from "../../src/lessons/next-step/blocked-step";
import type { Entrada } from "../../src/lessons/next-step/ways";
import { perigosDoCarro } from "../../src/powertrain";
import { etPrevisto, type LocalCorrida, previsaoDaCorrida } from "../../src/race";
import type { ObjetivoMissao } from "../../src/rules";
import { buildOf, tuneOf } from "../../src/save";
import { S } from "../../src/core";
import { janela, janelaArgs, poeJanela } from "../../src/shell";
import { compostoDe, copia, LEN, LEN402, SEM_TEMPO } from "../../src/sim";
import { compraEInstala, deltaCv, planoInstalar } from "../../src/workshop";
import type { Pergunta } from "./question";
import { fazOQueDiz } from "../card-follower";
import { tira } from "../random-car";

interface Prova {
  o: ObjetivoMissao;
  local: LocalCorrida;
  dist: number;
}

const tempo = (et: number, local: LocalCorrida, dist?: number): Prova => ({
  o: { tipo: "tempo", et, txt: "CORRE", local, dist } as ObjetivoMissao,
  local,
  dist: dist === 402 ? LEN402 : LEN,
});

const PROVAS: readonly Prova[] = [
  { o: { tipo: "evento", ev: "racha_rafa", txt: "CORRE" }, local: "rua", dist: LEN },
  { o: { tipo: "evento", ev: "final_valdir", txt: "CORRE" }, local: "pista", dist: LEN },
  ...[tempo(9.5, "pista"), tempo(7, "pista"), tempo(13, "pista", 402)],
];

/** What is worth more than a hundredth: a rule, the engine's life, its protection, a setup that comes with the parts, a plan of several. */
const COM_MOTIVO =
  /não (?:dão|dá) conta|não aguenta|pode quebrar|Fora do regulamento|desclassifica|acerto|foge da bomba|em peças|[Pp]ara montar/;
/** Less isn't felt, s. */
const IGUAL = 0.05;

function agora({ local, dist }: Prova): number {
  const [b, t] = [buildOf(S.cur), copia(tuneOf(S.cur))];
  // Air costs nothing, and has its own advice.
  const p = previsaoDaCorrida(S.cur, b, { ...t, psi: compostoDe(b.pneu).ideal }, local, dist);
  return p.broke || (local === "pista" && p.empFora) ? SEM_TEMPO : etPrevisto(p, dist);
}

/** Fits what the step leads to. False where it leads to no part. */
function monta(diz: Pergunta["diz"], txt: string): boolean {
  const emPerigo = perigosDoCarro(S.cur, buildOf(S.cur), tuneOf(S.cur)).length > 0;
  const { pecas, sel, peca } = janelaArgs;
  const pedidas =
    janela === "internet" && Array.isArray(pecas)
      ? (pecas as string[]).map((p) => p.split(":"))
      : janela === "oficina" && typeof peca === "string"
        ? [[sel as string, peca]]
        : [];
  for (const [cat, id] of pedidas) {
    const plano = planoInstalar(S.cur, cat, id);
    const cv = deltaCv(S.cur, buildOf(S.cur), tuneOf(S.cur), cat, id, plano) ?? 0;
    if (pedidas.length === 1 && plano.erro) diz(`can't be fitted: ${txt}`);
    if (pedidas.length === 1 && cv < 0 && !emPerigo && !COM_MOTIVO.test(txt)) diz(`${cv} cv in the shop: ${txt}`);
    if (!plano.erro) compraEInstala(S.cur, cat, id, plano);
  }
  return pedidas.length > 0;
}

/** The card's next step is followed: it leads somewhere, and the car is no slower for it. */
export function proximoPassoDoCartao({ diz, r, id }: Pergunta): void {
  if (perigosDoCarro(id, buildOf(id), tuneOf(id)).some(({ k }) => k === "garrafa")) return;
  S.money = tira(r, [2000, 20_000, 1_000_000]);
  const prova = tira(r, PROVAS);
  const antes = agora(prova);
  const passo = passoSemSaida<Entrada>({ txt: "CORRE" }, prova.o);
  const txt = passo.txt ?? "";
  if (/undefined|NaN|Infinity|99,\d\d/.test(txt)) diz(txt);
  poeJanela(null);
  passo.fn?.();
  if (!janela) passo.fn?.();
  const carro = { id: S.cur, b: buildOf(S.cur), t: tuneOf(S.cur), cliente: false };
  if (!monta(diz, txt) && !(janela === "oficina" && fazOQueDiz(carro, txt))) return;
  const depois = agora(prova);
  if (depois > antes + IGUAL && !COM_MOTIVO.test(txt)) diz(`${antes.toFixed(2)} → ${depois.toFixed(2)} s: ${txt}`);
}

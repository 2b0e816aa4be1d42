import { montaSemPagina } from "../../tools/hub-without-page";
import { beforeAll, expect, it } from "vitest";
import { fazOQueDiz } from "../../tools/card-follower";
import { SALAS } from "../../tools/asked-rooms";
import { carroAoAcaso, carroDePonta, mudaAcerto, mudaPecas, tira } from "../../tools/random-car";
import { chanceVitoria, FASES, type FaseDeCorrida, perfilRival, rivalCircuito } from "../career";
import { CARS, PARTS } from "../catalogue";
import { deUmaVez, rng, S } from "../core";
import { geraMapaBase } from "../dyno";
import { contraOCarroDeHoje, etJogador, gerarQuadro, type ItemDeCorrida } from "../events";
import { avisosNitro, perigosDoCarro, pontoComNitro } from "../powertrain";
import { etPrevisto, type LocalCorrida, previsaoDaCorrida } from "../race";
import { type ObjetivoMissao, passadaNaPista, soCorre402 } from "../rules";
import { buildOf, difAtual, receberItem, tuneOf } from "../save";
import { janela, janelaArgs, poeJanela, poeModo } from "../shell";
import { autoRun, compostoDe, copia, dynoSweep, LEN, LEN402, nitroInicio, SEM_TEMPO } from "../sim";
import { compraEInstala, deltaCv, levaCarroNovo, planoInstalar } from "../workshop";
import { passoSemSaida } from "./next-step/blocked-step";
import type { Entrada } from "./next-step/ways";

/**
 * Random cars on random days, changed at random; whatever advises, warns or forecasts is asked before and after, and taken
 * at its word. Thousands of them, from the thousandth on:
 *
 *     CARROS=2000 DE=1000 npx vitest run --project unit src/lessons/every-figure.test.ts
 */
const CARROS = Number(process.env["CARROS"] ?? 6);
const DE = Number(process.env["DE"] ?? 0);

/** Of the rooms in `tools/asked-rooms.ts`, those that are asked before each change. */
const SALAS_POR_VEZ = 3;

beforeAll(montaSemPagina);

type Diz = (o: string) => void;
type Gera = () => number;

// ── the next step ──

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
function monta(diz: Diz, txt: string): boolean {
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

function segue(diz: Diz, prova: Prova): void {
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

// ── the other rooms ──

/** The blend of the tank, and what the module's own button makes of it. */
function misturaNova(diz: Diz, r: Gera, id: string): void {
  const [b, t] = [buildOf(id), tuneOf(id)];
  if (b.comb !== "nitrometano" || b.falta?.length) return;
  b.nmPct = tira(r, [10, 30, 50, 70, 90]);
  geraMapaBase({ id, b, t, cliente: false }, "");
  if (avisosNitro(id, b, t).some(([, txt]) => txt.includes("com o acerto de"))) diz("the blend of another setup");
}

/** The timing that the nitrous page names for a shot doesn't knock with it. */
function pontoDoShot(diz: Diz, id: string): void {
  const [b, t] = [buildOf(id), tuneOf(id)];
  const n = b.ecu === "none" && !b.falta?.length ? nitroInicio(id, b, t) : null;
  if (!n) return;
  const { alvo, detona } = pontoComNitro(id, b, t, n.shot);
  const bate = dynoSweep(id, b, { ...t, ponto: alvo }, { nitro: true }).some((p) => p.rpm >= n.rpmMin && p.knock > 0.3);
  if (bate !== detona) diz(`timing of ${alvo}° for ${n.shot} cv`);
}

/** The board was made for the car in use this morning. */
function quadroDoDia(diz: Diz): void {
  for (const it of gerarQuadro().itens.filter((q): q is ItemDeCorrida => q.tipo === "racha")) {
    const texto = contraOCarroDeHoje(it);
    const lento = it.et! * difAtual().et > etJogador("rua");
    if (texto.includes("mais lento que você") && !lento) diz(`board: ${texto}`);
    if (texto.includes("mais rápido") && lento && it.et! * difAtual().et > etJogador("rua") + 0.1)
      diz(`board: ${texto}`);
  }
}

/** Who is told to be the favourite is there first, over the length of that race. */
function chances(diz: Diz, r: Gera, id: string): void {
  const F = tira(
    r,
    FASES.filter((f): f is FaseDeCorrida => !f.tipo),
  );
  const [b, t, vaga] = [buildOf(id), tuneOf(id), Math.floor(r() * 5)];
  const dist = F.dist === 402 ? LEN402 : LEN;
  if (b.falta?.length || (soCorre402(id, b, t) && F.dist !== 402)) return;
  const p = chanceVitoria(perfilRival(F, vaga), F.local, null, F.dist);
  const dele = rivalCircuito(F, vaga);
  const { s } = autoRun(dele.car, dele.b, dele.t, { local: F.local, burn: true, feather: true, dist });
  const et = (dele.etAlvo! * (F.dist === 402 ? s.tFim! : s.t201!)) / s.t201!;
  const meu = etPrevisto(previsaoDaCorrida(id, b, t, F.local, dist), dist);
  if ((p > 0.9 && meu > et + 0.2) || (p < 0.1 && meu < et - 0.2)) diz(`${F.id}: ${p} for ${meu} against ${et}`);
}

/** A forecast has a time over the distance that the car may race, or says what breaks. */
function previsao(diz: Diz, id: string): void {
  const [b, t] = [buildOf(id), tuneOf(id)];
  if (b.falta?.length) return;
  const p = deUmaVez(passadaNaPista(id, b, t));
  if ((p.dist === 402) !== soCorre402(id, b, t)) diz(`forecast over ${p.dist} m`);
}

it("no figure is an old one, and no advice makes the car slower or can't be followed", () => {
  const falhas: string[] = [];
  let perguntas = 0;
  for (let n = DE; n < DE + CARROS; n++) {
    const r = rng(n * 31 + 7);
    (n % 3 ? carroAoAcaso : carroDePonta)(n);
    poeModo("hub");
    Object.assign(S, { ato: 20, vagasExtra: 5, dificuldade: tira(r, ["facil", "normal"]) });
    S.flags["ato1"] = true;
    const diz: Diz = (o) => {
      falhas.push(`${n} ${S.cur}: ${o}`);
      // Whoever waits for thousands hears of the first at once.
      if (CARROS > 6) console.log(falhas.at(-1));
    };
    // Parts that earlier cars left on the shelf.
    for (const cat of ["alim", "turbo", "comando", "bicos", "bomba", "pneu"])
      receberItem({
        cat,
        id: tira(
          r,
          PARTS[cat].filter((p) => p.preco > 0 && !p.oculto),
        ).id,
      });
    for (let vez = 0; vez < 2; vez++) {
      const id = S.cur;
      quadroDoDia(diz);
      misturaNova(diz, r, id);
      pontoDoShot(diz, id);
      chances(diz, r, id);
      previsao(diz, id);
      perguntas += 5;
      S.money = 1e9;
      for (let vezes = 0; vezes < SALAS_POR_VEZ; vezes++, perguntas++) tira(r, SALAS)({ diz, r, id });
      S.money = tira(r, [2000, 20_000, 1_000_000]);
      if (!perigosDoCarro(id, buildOf(id), tuneOf(id)).some(({ k }) => k === "garrafa")) segue(diz, tira(r, PROVAS));
      // Another car, other parts, another setting: everybody is asked again.
      S.money = 1e9;
      if (r() < 0.5) levaCarroNovo(tira(r, Object.keys(CARS)));
      mudaPecas(r, S.cur, 5);
      mudaAcerto(r, S.cur);
    }
  }
  if (CARROS > 6) console.log(`${CARROS} cars, ${perguntas} questions, ${falhas.length} wrong`);
  expect(falhas.join("\n")).toBe("");
}, 7_200_000);

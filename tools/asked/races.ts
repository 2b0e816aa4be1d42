import {
  chanceContra,
  chanceVitoria,
  contraORivalDaOferta,
  correCircuito,
  ctxAgenda,
  type FaseDeCorrida,
  FASES,
  perfilRival,
  rivalCircuito,
  semanaDe,
  sortearOfertas,
  tempoDoCarroEmPartes,
  tempoDoRivalDaOferta,
} from "../../src/career";
import { type Corrida, deUmaVez, type Race, S } from "../../src/core";
import { refAcerto } from "../../src/dyno";
import { contraOCarroDeHoje, dialInicial, etJogador, gerarQuadro, type ItemDeCorrida } from "../../src/events";
import { OPC } from "../../src/platform";
import { litrosDaPassada, NITRO_BURN_L, perigosDoCarro } from "../../src/powertrain";
import {
  abrirCorrida,
  arEChao,
  avisosPre,
  type DadosPre,
  dadosPre,
  dicaCorrida,
  etPrevisto,
  fechaCorrida,
  type LocalCorrida,
  podeFazer,
  previsaoDaCorrida,
  race,
} from "../../src/race";
import { ERRO_F, passadaNaPista, type RivalDoTicket, soCorre402, valeTempo } from "../../src/rules";
import { buildOf, difAtual, tuneOf } from "../../src/save";
import {
  autoRun,
  climaDoDia,
  COM_PRESSAO,
  copia,
  EMPINA,
  empinadaMaxCm,
  empinouSemBarra,
  engineSpec,
  LEN,
  LEN402,
  MAP_PTS,
  SEM_TEMPO,
  type Sim,
} from "../../src/sim";
import { faltaSegPassada, impedeCorrer, segDoCarro } from "../../src/workshop";
import { dirigePassada } from "../driven-run";
import { deixaResultado } from "../played-moments";
import { outroCarro, tira } from "../random-car";
import { carro, type Pergunta } from "./question";

/** The board was made for the car in use this morning. */
function quadroDoDia({ diz, r }: Pergunta): void {
  gerarQuadro();
  outroCarro(r);
  for (const it of gerarQuadro().itens.filter((q): q is ItemDeCorrida => q.tipo === "racha")) {
    const texto = contraOCarroDeHoje(it);
    const lento = it.et! * difAtual().et > etJogador("rua");
    if (texto.includes("mais lento que você") && !lento) diz(`board: ${texto}`);
    if (texto.includes("mais rápido") && lento && it.et! * difAtual().et > etJogador("rua") + 0.1)
      diz(`board: ${texto}`);
  }
}

/** What a rival who aims at `et` over 201 m really needs for the distance, s. */
function tempoDele({ car, b, t }: RivalDoTicket, et: number, local: string, dist: number): number {
  const { s } = autoRun(car, b, t, { local, burn: true, feather: true, dist });
  return (et * (dist > LEN ? s.tFim! : s.t201!)) / s.t201!;
}

/** The week's offers were drawn for the car of Monday. */
function agenda({ diz, r }: Pergunta): void {
  const ofertas = sortearOfertas(semanaDe(S.dia));
  if (r() < 0.7) outroCarro(r);
  for (const of of ofertas) {
    const { local, alvo, formato } = of;
    const dist = of.dist === 402 ? LEN402 : LEN;
    const meu = etPrevisto(previsaoDaCorrida(S.cur, buildOf(S.cur), tuneOf(S.cur), local, dist), dist);
    // The window asks while it is open, and says it as soon as it is known.
    contraORivalDaOferta(of);
    deUmaVez(tempoDoCarroEmPartes(local, null, of.dist));
    deUmaVez(tempoDoRivalDaOferta(of));
    const txt = contraORivalDaOferta(of);
    const atras = tempoDele(ctxAgenda(of).rival!, alvo * difAtual().et, local, dist) - meu;
    const certo = /mais lento/.test(txt) ? atras > 0.1 : /mais rápido/.test(txt) ? atras < 0 : Math.abs(atras) < 0.3;
    if (!certo && formato !== "indice") diz(`${formato} ${dist} m, he is ${atras.toFixed(2)} s behind: ${txt}`);
  }
}

/** Who is told to be the favourite is there first, over the length of that race, and at its line nothing has changed. */
function chances({ diz, r, id }: Pergunta): void {
  const F = tira(
    r,
    FASES.filter((f): f is FaseDeCorrida => !f.tipo),
  );
  const [b, t, vaga] = [buildOf(id), tuneOf(id), Math.floor(r() * 5)];
  const dist = F.dist === 402 ? LEN402 : LEN;
  if (b.falta?.length || (soCorre402(id, b, t) && F.dist !== 402)) return;
  const p = chanceVitoria(perfilRival(F, vaga), F.local, null, F.dist);
  const dele = rivalCircuito(F, vaga);
  const et = tempoDele(dele, dele.etAlvo!, F.local, dist);
  const meu = etPrevisto(previsaoDaCorrida(id, b, t, F.local, dist), dist);
  if ((p > 0.9 && meu > et + 0.2) || (p < 0.1 && meu < et - 0.2)) diz(`${F.id}: ${p} for ${meu} against ${et}`);
  if (meu >= SEM_TEMPO || impedeCorrer(id)) return;
  correCircuito(F, vaga, dele);
  if (!race?.rival) return;
  const { rival } = race;
  const hoje = etPrevisto(podeFazer(race.s, race), dist);
  const noAlinhamento = chanceContra(rival.erra ? rival.et / ERRO_F : rival.et, hoje);
  fechaCorrida();
  if (hoje < SEM_TEMPO && Math.abs(noAlinhamento - p) > 0.01)
    diz(`${F.id}: chance of ${p.toFixed(2)}, at the line ${noAlinhamento.toFixed(2)}`);
}

/** The card before a race names every danger, and a remedy of one press takes its warning away for the price it names. */
function cartaoDaCorrida(p: Pergunta): void {
  const { diz, r, id } = p;
  const c = carro(p);
  const local: LocalCorrida = tira(r, ["rua", "pista"]);
  const dist = soCorre402(id, c.b, c.t) || (local === "pista" && r() < 0.3) ? LEN402 : LEN;
  const dados = () => ({
    ...{
      c: { tipo: "treino", local } as Corrida,
      R: { local, dist, clima: climaDoDia(S.dia) } as Race,
      car: id,
      b: c.b,
      t: c.t,
    },
    ...{ dist, longa: dist > LEN, previsao: previsaoDaCorrida(id, c.b, c.t, local, dist) },
  });
  const avisos = avisosPre(dados());
  const ditos = avisos.map(([, txt]) => String(txt));
  for (const { txt } of perigosDoCarro(id, c.b, c.t))
    if (!ditos.some((d) => d.includes(txt))) diz(`the race card doesn't say: ${txt}`);
  const correia = avisos.find(([, , saida]) => saida?.t?.startsWith("Baixar o corte"));
  if (!correia) return;
  const antes = etPrevisto(dados().previsao, dist);
  correia[2]!.fn!();
  const perde = etPrevisto(dados().previsao, dist) - antes;
  const dito = Number(/perde ≈ (\d+,\d+)/.exec(correia[2]!.t!)?.[1].replace(",", ".") ?? 0);
  if (Math.abs(Math.max(0, perde) - dito) > 0.03) diz(`limiter: said ${dito}, lost ${perde.toFixed(3)} s`);
  if (avisosPre(dados()).some(([, txt]) => txt === correia[1])) diz("limiter: the warning stays");
}

/** Every room forecasts the same run for the same car. */
function mesmaPrevisao({ diz, id }: Pergunta): void {
  const [b, t] = [buildOf(id), tuneOf(id)];
  if (b.falta?.length) return;
  const p = deUmaVez(passadaNaPista(id, b, copia(t)));
  const { dist } = p;
  if ((dist === 402) !== soCorre402(id, b, t)) diz(`forecast over ${dist} m`);
  const noCartao = etPrevisto(previsaoDaCorrida(id, b, t, "pista", dist === 402 ? LEN402 : LEN), dist);
  const ditos = {
    card: noCartao,
    inspection: segDoCarro(id, b, t, dist).et,
    circuit: deUmaVez(tempoDoCarroEmPartes("pista", null, dist)),
  };
  for (const [onde, et] of Object.entries(ditos))
    if (Math.abs(et - p.et) > 0.002) diz(`${onde} says ${et} s, the workshop ${p.et}`);
  if (p.et >= SEM_TEMPO && !p.broke && !t.limiter) diz("no time, and no reason");
}

/** So far from what his car can do that day, as a share, somebody drives who does nothing wrong. */
const BEM_DIRIGIDA = 0.02;

/** Grip at either end of a tyre's ideal heat, and the engine speed of a moment earlier or later on the line. */
const LARGADAS = [
  { calor: 1, giro: 0 },
  { calor: 0.98, giro: 0 },
  { calor: 1.02, giro: 0 },
  { calor: 1, giro: -50 },
  { calor: 1, giro: 50 },
];

/** What his car can do that day, s: a launch between grip and spin, or where nitrous just opens, goes one way or the other. */
function podeHoje({ id, b, t }: Sim, { local, dist, clima }: Race): { min: number; max: number } {
  const ar = arEChao({ local }, clima);
  const ets = LARGADAS.map(({ calor, giro }) => {
    const solta = { ...t, largada: t.largada + giro, twostep: t.twostep + giro };
    return etPrevisto(previsaoDaCorrida(id, b, solta, local, dist, { ...ar, preparo: ar.preparo! * calor }), dist);
  });
  return { min: Math.min(...ets), max: Math.max(...ets) };
}

interface Olhos {
  /** Reads the card before the race. */
  antes?(d: DadosPre): void;
  /** Sees the run before it is settled, and what it cost. */
  depois?(R: Race): void;
}

/** Drives the car in use down the strip as well as anybody can. */
export function treina({ antes, depois }: Olhos = {}): void {
  const id = S.cur;
  if (impedeCorrer(id)) return;
  OPC.cambio = "auto";
  abrirCorrida({
    ...{ tipo: "treino", titulo: "Treino", local: "pista", regras: "livre", rival: null },
    ...(soCorre402(id, buildOf(id), tuneOf(id)) && { dist: 402 }),
  });
  if (!race) return;
  antes?.(dadosPre());
  race.auto = true;
  dirigePassada({ reacao: 0.2, cedo: 0, burnout: true });
  depois?.(race);
  deixaResultado();
}

/** As good as new. */
export const conserta = (): void => void Object.assign(S, { quebrado: {}, cxQuebrado: {}, cond: {}, termo: {} });

/** Whoever drives well stays above the first dial, or this share of it under it. In the rain it is more. */
const PERTO_DO_DIAL = 0.005;

/** Nearer to a limit of the inspection than this, a driver's good day decides: s, and cm of the front. */
const NO_LIMITE = { s: 0.05, cm: 2 };

/** What the mentor said of the mixture, and the run that he said it of. */
interface Pobre {
  dica: string;
  et: number | null;
  log: Race["log"];
}

/** Presses of 2 % after which the mixture must be right. */
const TOQUES = 8;
/** Between two cells of the map, bar. */
const PASSO_DO_MAPA = 0.25;

/** A launch reads cells of the map that no pull shows: enriched as the mentor says, they are right, and the car no slower. */
function enriquece({ diz, id }: Pergunta, { dica, et, log }: Pobre): void {
  const t = tuneOf(id);
  const usadas = log.filter(({ lam, boost }) => lam > 0.93 && lam < 1.1 && boost > COM_PRESSAO).map((l) => l.boost);
  const naFaixa = (bar: number): boolean => usadas.some((usada) => Math.abs(usada - bar) <= PASSO_DO_MAPA);
  let ouve = dica;
  let agora = et;
  for (let n = 0; n < TOQUES && /Isso é pobre/.test(ouve); n++) {
    conserta();
    t.injMap = t.injMap.map((v, i) => (naFaixa(MAP_PTS[i]) ? v * 1.02 : v));
    treina({
      depois: ({ s }) => {
        ouve = dicaCorrida(s, 0.2);
        agora = s.tFim ?? s.t201;
      },
    });
  }
  if (/Isso é pobre/.test(ouve)) diz(`after the run, and still after it was done: ${dica}`);
  else if (et && agora && agora > et * (1 + BEM_DIRIGIDA))
    diz(`${et.toFixed(2)} s, then ${agora.toFixed(2)} s: ${dica}`);
}

/** A run driven well: the car does what the card forecast, nothing happens that it didn't warn of, and the dyno agrees with the mentor. */
function passada(p: Pergunta): void {
  const { diz, id } = p;
  const { b, t } = carro(p);
  const firme = !perigosDoCarro(id, b, t).length && valeTempo(deUmaVez(passadaNaPista(id, b, t)));
  const limpo = refAcerto(id, b, t).linhas.every(({ k, ok }) => ok || k === "psi");
  if (!firme) return;
  const dial = dialInicial("pista", climaDoDia(S.dia));
  const nm = engineSpec(id, b).fuel.nm ? deUmaVez(litrosDaPassada(id, b, t)) : 0;
  let cartao = "";
  let pobre: Pobre | null = null;
  treina({
    antes: (d) => {
      cartao = avisosPre(d)
        .map(([, txt]) => txt)
        .join(" ");
    },
    depois: (R) => {
      const { s, dist } = R;
      const longa = dist > LEN;
      const et = longa ? s.tFim : s.t201;
      const hoje = podeFazer(s, R);
      // At its limit the front decides anew every time.
      if (hoje.empFora) return;
      const podia = podeHoje(s, R);
      const dica = dicaCorrida(s, 0.2);
      if (limpo && /faltou combustível/.test(dica)) diz(`after the run: ${dica}`);
      if (limpo && /Isso é pobre/.test(dica)) pobre = { dica, et, log: R.log };
      if (s.broke) diz(`nobody warned: ${s.broke}`);
      if (!et || s.broke) return;
      if (et < podia.min * (1 - BEM_DIRIGIDA) || et > podia.max * (1 + BEM_DIRIGIDA))
        diz(`forecast ${podia.min.toFixed(2)} to ${podia.max.toFixed(2)} s, driven ${et.toFixed(2)} s: ${dica}`);
      if (!longa && !R.clima.chuva && dial > et * (1 + PERTO_DO_DIAL))
        diz(`first dial ${dial}, driven ${et.toFixed(3)} s`);
      const kmh = ((longa ? s.vFim : s.v201) || s.vmax) * 3.6;
      const falta = faltaSegPassada(b, et + NO_LIMITE.s, kmh - 1, longa ? 402 : 201);
      if (falta.length && !cartao.includes("Vistoria")) diz(`the card didn't name what the inspection misses: ${et} s`);
      const cm = empinadaMaxCm(s);
      if (empinouSemBarra(s) && cm > EMPINA.limite + NO_LIMITE.cm && !cartao.includes("levanta a frente"))
        diz(`the card didn't tell that the front rises ${cm.toFixed(0)} cm`);
      const litros = s.litros * NITRO_BURN_L;
      // On a wet track it hangs on how long the tyres spin.
      if (nm && !R.clima.chuva && Math.abs(litros / nm - 1) > 0.1)
        diz(`fuel for ${nm.toFixed(1)} l, burnt ${litros.toFixed(1)}`);
    },
  });
  if (pobre) enriquece(p, pobre);
}

/** An engine that the forecast gives up may just live: this much of its life is gone then, %. */
const SOFREU = 50;

/** Where the forecast says that the car breaks, it does; and the card said so. */
function quebra({ diz, id }: Pergunta): void {
  const [b, t] = [buildOf(id), tuneOf(id)];
  if (b.falta?.length) return;
  const { broke } = deUmaVez(passadaNaPista(id, b, t));
  // What nitrous does to the mixture follows the pressure in its bottle, and that the weather.
  if (!broke || /nitro/i.test(broke)) return;
  treina({
    antes: (d) => {
      if (!avisosPre(d).some(([tom]) => tom === "pe")) diz(`the card is silent, and it breaks: ${broke}`);
    },
    depois: (R) => {
      const { s } = R;
      // On a wet track the tyres spin before the engine works.
      if (podeFazer(s, R).broke && !s.broke && s.risk < SOFREU) diz(`forecast: ${broke}; the risk is ${s.risk} %`);
    },
  });
}

/** So many runs in a row somebody drives who looks at nothing but the card before the race. */
const NOITE = 8;

/** A car wears from run to run: before anything breaks, the card has said so. */
function noiteInteira({ diz, r, id }: Pergunta): void {
  const [b, t] = [buildOf(id), tuneOf(id)];
  if (r() > 0.1 || perigosDoCarro(id, b, t).length || deUmaVez(passadaNaPista(id, b, t)).broke) return;
  let avisou = false;
  for (let n = 1; n <= NOITE && !avisou; n++) {
    let broke: string | null = null;
    treina({
      antes: (d) => {
        avisou = avisosPre(d).some(([tom]) => tom);
      },
      depois: ({ s }) => {
        broke = s.broke;
      },
    });
    if (!broke) continue;
    if (!avisou) diz(`run ${n}, and the card was silent: ${broke}`);
    return;
  }
}

/** The strip and the street, and everything that tells of a race beforehand. */
export const CORRIDAS: readonly ((p: Pergunta) => void)[] = [
  ...[quadroDoDia, agenda, chances, cartaoDaCorrida, mesmaPrevisao, passada, quebra, noiteInteira],
];

/*
 * Books a finished race once and hands it to the result screen. One record built from the race and
 * its entry passes through a fixed list of steps, which share it and the save `S`. Each step runs
 * under `tenta`, so one that fails doesn't hold up the rest, and a step that returns an array adds
 * its lines to the result. The verdict and inspection stand before records and money, because
 * those read `venceu` and `segDq` from the record.
 */
import { passadaOficial } from "../../workshop";
import { cambioFimPassada, nitroFimPassada, termoFimPassada, correiaFimPassada } from "../../powertrain";
import { PICO_GIRO } from "../../instruments";
import { arredonda, ganchos, type Race, S, brl } from "../../core";
import { aposPassadaHistoria } from "./after-run";
import { dicaReserv, salvar, empinadaFimPassada, pneuFimPassada } from "../../save";
import { registraQuebra } from "../blow-up/engine-rebuild";
import { etPrevisto } from "../entry/predicted-run";
import { type PassadaFeita, passadaFeita, tenta } from "./finished-run";
import { relogiosDe } from "../instrument-strip/fitted-gauges";
import { mostraResultado } from "../result/result";
import { podeFazer } from "./why-lost";
import { acertaContas, cobraEscape } from "./run-money";
import { guardaRecordes } from "./run-records";
import { contaHistoria } from "./run-story";
import { julgaPassada } from "./run-verdict";
import { gastaPassada } from "./run-wear";
import { vistoriaPassada } from "./safety-check";
import { marcaAcertoRef } from "../lobby/setup-trend";
import { corrida, race } from "../state";

/** So many runs are kept. */
const ULTIMAS = 12;

/** Runs already settled: none is booked twice. */
const acertadas = new WeakSet<Race>();

/**
 * A run without a time, or with a breakdown, leaves the setup reference as it was.
 */
function anotaAcerto({ s, et }: PassadaFeita): void {
  if (s.reservFalhou) dicaReserv();
  if (et !== null && !s.broke) marcaAcertoRef(s.id, s.b, s.t, "passada");
}

/** A broken gearbox is booked by its own room. */
const anotaQuebra = ({ s }: PassadaFeita): string[] =>
  s.broke && !s.quebrouCx ? [`Retífica: ${brl(registraQuebra(s))}`] : [];

/**
 * Half of the stored heat carries over to the next run: 0.8 becomes 0.4. A car without an entry
 * counts as 0, and the result never falls below that.
 */
function esfriaPneus(id: string): void {
  S.temp[id] = Math.max(0, (S.temp[id] ?? 0) / 2);
}

/**
 * The newest reaction goes last, which `comoLargou` relies on when it takes the one before with
 * `at(-2)`. A foul has no reaction and adds nothing.
 */
function anotaReacao({ rt }: PassadaFeita): void {
  if (rt !== null) S.reacoes = [...(S.reacoes ?? []), rt].slice(-ULTIMAS);
}

/** Shifts and launch against those of the prediction. */
function anotaDeixado({ R, s, et, rt }: PassadaFeita): void {
  if (et === null || rt === null || R.rolando || s.broke) return;
  // A time of 9.5 s against a predicted 9.2 s leaves 0.3 s; a run quicker than predicted counts as
  // 0, not as a negative loss.
  const deixou = Math.max(0, et - etPrevisto(podeFazer(s, R), R.dist));
  S.deixados = [...(S.deixados ?? []), arredonda(deixou, 3)].slice(-ULTIMAS);
}

function acertaCompeticao(P: PassadaFeita): void {
  const { R, s, c, venceu, rt, et, total } = P;
  if (c.etapa) {
    tenta(() => ganchos.etapaPassada?.(c, { venceu, rt, et, total, foul: R.foul, broke: s.broke, segDq: P.segDq }));
  }
  if (c.tipo === "lista") tenta(() => ganchos.listaResultado?.(c, venceu));
  anotaReacao(P);
  tenta(() => anotaDeixado(P));
  if (c.tipo !== "circuito") return;
  const { rival } = R;
  // Lead over the rival, s: at 9.0 s plus a reaction of 0.2 s against a total of 9.1 s it is 0.1,
  // and negative when he was ahead. His early start counts as 0; without a rival or a total the
  // lead is 0.
  const folga = rival && total !== null ? rival.et + Math.max(0, rival.rt) - total : 0;
  // Kept on the entry because a later step returns these lines, after those of the money. A failed
  // hook leaves an empty list.
  c.resCirc = tenta(() => ganchos.circuitoResultado?.(c, { venceu, rt, et, folga })) ?? [];
}

function contaConquista({ R, s, venceu, rt, et201 }: PassadaFeita): void {
  ganchos.conquistaEvento?.("passada", {
    venceu,
    et: R.foul || s.broke || R.rolando ? null : et201,
    rt,
    foul: R.foul,
    vmax: s.vmax,
    wheelie: R.wheelieMax || 0,
    chute: s.chute,
  });
}

const missoesFeitas = (): number => Object.values(S.mis).filter(({ estado }) => estado === "feita").length;

function contaMissao(P: PassadaFeita): void {
  const { R, s, rt, et201, et, longa, segDq } = P;
  const antes = missoesFeitas();
  // Only a clean 402 m run passes on its full time. The 201 m time goes along even after a foul or
  // breakdown, with the flags beside it.
  const limpa = longa && !R.rolando && !R.foul && !s.broke && !segDq;
  ganchos.progresso?.("passada", {
    local: R.local,
    rt,
    et: R.rolando ? null : et201,
    et402: limpa ? et : null,
    foul: R.foul,
    broke: s.broke,
    dist: longa ? 402 : 201,
    rolando: R.rolando,
    car: s.id,
  });
  // The hook updates `S.mis` itself, so a higher count than before shows that this run completed a
  // mission.
  P.valeuMissao = missoesFeitas() > antes;
}

function guardaPico(P: PassadaFeita): void {
  const { b, E, id } = P.s;
  // Without the gauge or a reading, `pico` stays null and the stored peak is untouched. Otherwise
  // it is rounded to tens: 7284 becomes 7280.
  if (!relogiosDe(E, b).giro || P.R.picoRpm <= 0) return;
  P.pico = Math.round(P.R.picoRpm / 10) * 10;
  PICO_GIRO.set(id, P.pico);
}

/**
 * Settles a finished run and shows its result. Later steps read what earlier ones wrote, here and in other rooms: the
 * order stands.
 */
export function fimDaPassada(): void {
  const R = race;
  const c = corrida;
  if (!R || !c || acertadas.has(R)) return;
  // Marked before the first step, so a second call for the same race returns at once, even if a
  // step failed.
  acertadas.add(R);
  const P = passadaFeita(R, c);
  const { s, ganhos } = P;
  const { id } = s;
  // The race may end it.
  const { dia } = S;

  // What gives lines adds them to the result.
  const passos: (() => unknown)[] = [
    () => anotaAcerto(P),
    () => julgaPassada(P),
    () => vistoriaPassada(P),
    () => S.stats.corridas++,
    () => guardaRecordes(P),

    // What the run took out of the car.
    () => gastaPassada(s),
    () => correiaFimPassada(id, s, 1),
    () => termoFimPassada(id, s, 1, { oficial: c.local === "pista" && passadaOficial(c) }),
    () => empinadaFimPassada(id, s),
    () => pneuFimPassada(id, s, R.pneuFora ? 0 : 1),
    () => nitroFimPassada(R, s),
    () => esfriaPneus(id),
    () => cambioFimPassada(R, s),
    () => anotaQuebra(P),

    // Money, fame and the day.
    () => cobraEscape(P),
    () => acertaCompeticao(P),
    () => acertaContas(P),
    () => salvar(),

    // Who else rewards the run. The bonuses pay into the cash themselves.
    () => ganchos.bonusPassada?.(c, R, s, P.venceu, P.rt, P.et, P.recorde, dia),
    () => aposPassadaHistoria(c, R, P.venceu, P.rt, P.et),
    () => c.resCirc,
    () => (c.aula ? ganchos.aulaFim?.(c) : null),
    () => contaConquista(P),
    () => salvar(),
    () => contaMissao(P),
    () => contaHistoria(P),

    () => guardaPico(P),
  ];
  for (const passo of passos) {
    const linhas = tenta(passo);
    // Steps may also return numbers, null or nothing; only arrays hold result lines.
    if (Array.isArray(linhas)) ganhos.push(...linhas);
  }
  mostraResultado(P);
}

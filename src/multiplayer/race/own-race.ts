import type { Race } from "../../core";
import { ESTADO } from "../../online";
import {
  abrirCorrida,
  corrida,
  fechaCorrida,
  fimDaPassada,
  irBurnout,
  QUADRO_REAL,
  race,
  type Rival,
  ROLA_STAGE,
} from "../../race";
import { dispensaModal, modalAberto, modo, ocupado, toast } from "../../shell";
import { empinouSemBarra, SEM_TEMPO } from "../../sim";
import { terminou } from "../live/finish";
import { OCUPADO } from "../group/world";
import { valida } from "../live/results";
import type { EstadoRacha, NaLista, Resultado, ResultadoDaRodada, ResultadoDoRacha } from "../live/state";
import { ehAtual, type PistaPropria } from "../live/world";
import { amostraDe } from "../replay/sample";
import { dizSemT } from "../result/sum-line";
import { ticketDe } from "./ticket";

const doRacha = (st: EstadoRacha): boolean => corrida !== null && corrida === st.ctx;

/** Opens the race and drives it to its burnout: nothing is left to choose before it. */
function abre(st: EstadoRacha): boolean {
  // The next run takes the place of the last one's result.
  if (doRacha(st)) fechaCorrida();
  if (ocupado() || ESTADO.usuario?.id !== st.eu) {
    toast(`Racha online sem você: ${OCUPADO}`);
    return false;
  }
  // A question asked in town has no answer on the track: what it offers would be paid there, and not open.
  if (modalAberto()) dispensaModal();
  const c = ticketDe(st);
  abrirCorrida(c);
  if (corrida !== c) return false;
  st.ctx = c;
  irBurnout();
  return true;
}

/** Why a run that came to its end has no time. */
function semTempo({ s, local, pneuFora, foul }: Race): Resultado["semT"] {
  if (foul || s.broke) return null;
  if (s.emp?.quebrou && s.emp.semTempo) return "susp";
  if (s.pn?.semTempo || pneuFora) return "pneu";
  return local === "pista" && empinouSemBarra(s) ? "emp" : null;
}

const mede = (R: Race): Resultado => ({
  rt: R.released === null || R.greenAt === null ? null : R.released - R.greenAt,
  et: R.s.t201,
  vel: Math.round(R.s.vmax * 36) / 10,
  queimou: R.foul,
  quebrou: !!R.s.broke,
  t60: R.s.t60,
  semT: semTempo(R),
});

/** The run is over; the race goes on to its end only once it is decided. */
export function fimDoPiloto(st: EstadoRacha): void {
  if (race && ehAtual(st) && doRacha(st)) terminou(st, mede(race));
  else fimDaPassada();
}

type NoCupom = Pick<Rival, "nome" | "et" | "rt" | "reacao" | "etTxt" | "rtTxt">;

/** What the slip says of the other's run; plain times it writes itself. */
function noCupom(nome: string, fim: Resultado | null, sem: string): NoCupom {
  if (!fim) return { nome, et: SEM_TEMPO, rt: 0, reacao: 0, etTxt: sem, rtTxt: "—" };
  const rt = fim.rt ?? 0;
  const queimou = fim.queimou ? "QUEIMOU" : "";
  const etTxt = queimou || (fim.quebrou ? "QUEBROU" : fim.semT ? "SEM TEMPO" : "");
  const rtTxt = queimou || (fim.rt === null ? "—" : "");
  return { nome, et: fim.et ?? SEM_TEMPO, rt, reacao: rt, etTxt, rtTxt };
}

function linhaDoRacha(st: EstadoRacha, r: ResultadoDoRacha): string {
  const nome = st.op?.apelido ?? "Adversário";
  if (r.motivo === "conexao" && r.vencedor) return `Sua conexão caiu: ${nome} venceu por W.O.`;
  if (r.motivo === "conexao") return "Sua conexão caiu e o resultado do outro não chegou: a passada não valeu.";
  if (r.vencedor === st.eu) return r.wo ? `${nome} ficou sem resultado: vitória por W.O.` : `Vitória sobre ${nome}!`;
  if (r.eu?.semT) return `A passada ficou ${dizSemT(r.eu.semT)}.`;
  return r.vencedor ? `${nome} venceu.` : "Ninguém venceu.";
}

function linhaDaRodada(st: EstadoRacha, r: ResultadoDaRodada): string {
  if (r.motivo) return "Sua conexão caiu e os resultados dos outros não chegaram: a rodada não valeu para você.";
  if (r.vencedor === st.eu) return "Você venceu a rodada!";
  const quem = r.lista.find((l) => l.id === r.vencedor);
  return quem ? `${quem.apelido} venceu a rodada.` : "Ninguém venceu a rodada.";
}

/** The slip names the best of the others. */
function melhorOutro(st: EstadoRacha, lista: readonly NaLista[]): NoCupom | null {
  const outro = lista.find((l) => l.id !== st.eu && valida(l.fim));
  return outro ? noCupom(outro.apelido, outro.fim, "—") : null;
}

/** Hands the decision to the race, which shows it with its own slip. */
function mostra(st: EstadoRacha): void {
  const r = st.resultado;
  if (!r || !race || !doRacha(st)) return;
  const { rival } = race;
  const venceu = r.vencedor === null ? null : r.vencedor === st.eu;
  if (!r.modo) {
    corrida!.decidida = { venceu, linha: linhaDoRacha(st, r) };
    if (rival) Object.assign(rival, noCupom(rival.nome, r.ele, r.motivo === "conexao" ? "SEM SINAL" : "W.O."));
  } else if (r.modo === "rodada") {
    corrida!.decidida = { venceu, linha: linhaDaRodada(st, r) };
    const nome = rival?.nome ?? "";
    if (rival) Object.assign(rival, melhorOutro(st, r.lista) ?? noCupom(nome, null, r.motivo ? "SEM SINAL" : "—"));
  }
  fimDaPassada();
}

/** The player's car in the race on the screen. */
export const PISTA: PistaPropria = {
  abre,
  fecha(st) {
    if (doRacha(st)) fechaCorrida();
  },
  atual: (st) => (modo === "corrida" && doRacha(st) ? race : null),
  amostra: amostraDe,
  momento: () => QUADRO_REAL?.fim ?? performance.now(),
  naLinha: (R) => R.done || R.fase === "run" || (R.fase === "tree" && R.clock > ROLA_STAGE),
  mostra,
};

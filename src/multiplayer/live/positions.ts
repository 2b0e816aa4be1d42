import type { Amostra, MensagemDeCorrida } from "../../contract";
import { arredonda, type Race } from "../../core";
import { F } from "../replay/flags";
import { manda } from "./send";
import type { EstadoRacha } from "./state";

/** Positions a second: in the run, moving before it, standing, and past the finish. */
interface Taxas {
  passada: number;
  mexendo: number;
  parado: number;
  chegada: number;
}

export const HZ: Taxas = { passada: 4, mexendo: 2, parado: 0.5, chegada: 1 };
/** For racers whose game doesn't know yet how to get along with less, and for those whose positions carry no clock. */
export const HZ_VELHO: Taxas = { passada: 4, mexendo: 2, parado: 1, chegada: 2 };
export const HZ_17: Taxas = { passada: 12, mexendo: 8, parado: 2, chegada: 4 };

type Evento = NonNullable<Extract<MensagemDeCorrida, { k: "pos" }>["ev"]>;

/** The weightiest first. */
const ORDEM: readonly Evento[] = ["larga", "chegou", "marcha", "nitro", "frita", "muda"];
/** ms that an event waits after the last one; these two wait for the last position of any kind. */
const EVENTO_MS = 80;
const ESPERAM: Partial<Record<Evento, number>> = { frita: 150, muda: 400 };

const PARADO = 0.05;
/** ms past the own finish during which the run-out is still shown, and the speed that ends it, m/s. */
const RODA_FORA = 8000;
const PAROU = 0.3;
const PASSO_MAX = 1000;
const CREDITO_MAX = 2;

const { freio, para, solto, burn, frita, nitro } = F;
const CONTAM = freio | para | solto | burn | frita | nitro;

/** What the next sample is compared with to find an event. */
interface Retrato {
  f: number;
  g: number;
  parado: boolean;
  fase: Race["fase"];
  passou: boolean;
}

/** What was sent, and what waits to be. */
export interface EnvioDePosicoes {
  /** Parts of a message that the rate has earned. */
  credito: number;
  ultPos: Amostra | null;
  ultEst: Retrato | null;
  evPend: Evento | null;
  evEm: number;
  enviouEm: number;
}

/** The first step of a run sends. */
export const envioNovo = (): EnvioDePosicoes => ({
  credito: 1,
  ultPos: null,
  ultEst: null,
  evPend: null,
  evEm: 0,
  enviouEm: 0,
});

/** How often this race's racers want to hear. */
export function taxasPara(st: EstadoRacha): Taxas {
  if (st.modo === "solo") return HZ;
  const outros = st.modo === "rodada" ? [...st.part.values()].filter((p) => p.id !== st.eu) : st.op ? [st.op] : [];
  if (outros.some((o) => o.velho)) return HZ_17;
  return outros.length > 0 && outros.every((o) => o.pr >= 2) ? HZ : HZ_VELHO;
}

const passouDaLinha = (R: Race): boolean => R.fase !== "burnout" && R.s.x >= R.dist;

function retratoDe(R: Race, a: Amostra): Retrato {
  return {
    f: (a.f ?? 0) & CONTAM,
    g: a.g,
    parado: Math.abs(a.v) < PARADO,
    fase: R.fase,
    passou: passouDaLinha(R),
  };
}

function eventoEntre(antes: Retrato, agora: Retrato): Evento | null {
  const mudou = antes.f ^ agora.f;
  if (mudou & agora.f & solto) return "larga";
  if (agora.passou && !antes.passou) return "chegou";
  if (antes.g !== agora.g && antes.fase === "run" && agora.fase === "run") return "marcha";
  if (mudou & nitro) return "nitro";
  if (mudou & frita) return "frita";
  return mudou || antes.parado !== agora.parado || antes.fase !== agora.fase ? "muda" : null;
}

function notaEvento(P: EnvioDePosicoes, R: Race, a: Amostra): void {
  const retrato = retratoDe(R, a);
  const ev = P.ultEst && eventoEntre(P.ultEst, retrato);
  P.ultEst = retrato;
  if (ev && (!P.evPend || ORDEM.indexOf(ev) < ORDEM.indexOf(P.evPend))) P.evPend = ev;
}

/** Before the start a standing car has little to tell. */
function mexeu(antes: Amostra | null, a: Amostra): boolean {
  if (!antes || Math.abs(a.v) > PARADO) return true;
  return (
    Math.abs(a.x - antes.x) > 0.03 ||
    Math.abs(a.v - antes.v) > PARADO ||
    Math.abs(a.rpm - antes.rpm) > 200 ||
    (a.f ?? 0) !== (antes.f ?? 0) ||
    Math.abs((a.fu ?? 0) - (antes.fu ?? 0)) > 0.12
  );
}

function taxaAgora(st: EstadoRacha, R: Race, a: Amostra, H: Taxas): number {
  if (st.fimEu) return st.mundo.agora() - st.fimEu.em < RODA_FORA && Math.abs(a.v) > PAROU ? H.chegada : 0;
  if (R.fase === "run") return passouDaLinha(R) && H !== HZ_17 ? H.chegada : H.passada;
  return mexeu(st.envio.ultPos, a) ? H.mexendo : H.parado;
}

/** In a heat many speak. */
function taxa(st: EstadoRacha, R: Race, a: Amostra): number {
  const H = taxasPara(st);
  const hz = taxaAgora(st, R, a, H);
  if (st.modo !== "rodada") return hz;
  return H === HZ_VELHO && hz > 0 ? Math.max(1, hz / 2) : hz / 2;
}

function eventoVence(P: EnvioDePosicoes, agora: number): boolean {
  if (!P.evPend) return false;
  const espera = ESPERAM[P.evPend];
  return espera ? agora - P.enviouEm >= espera : agora - P.evEm >= EVENTO_MS;
}

const emMs = (s: number): number => arredonda(s, 3);

/** Reaction of the own start, s; null after a foul and before it. */
export const reacaoDe = (R: Race): number | null =>
  R.foul || R.released === null || R.greenAt === null ? null : emMs(R.released - R.greenAt);

function posicao(st: EstadoRacha, R: Race, a: Amostra, evento: Evento | null): void {
  const ms = st.mundo.pista.momento();
  manda(st, {
    k: "pos",
    r: st.rodada,
    t: st.Tverde === null ? null : emMs((ms - st.Tverde) / 1000),
    ms: Math.round(ms),
    ...a,
    ...(evento && { ev: evento }),
    ...(evento === "larga" && { rt: reacaoDe(R), ...(R.foul && { q: 1 as const }) }),
  });
}

/** Tells where the own car is, as often as there is something to tell; `dt` ms since the last step. */
export function mandaPosicao(st: EstadoRacha, R: Race, dt: number): void {
  if (R.fase === "lobby") return;
  const P = st.envio;
  const agora = st.mundo.agora();
  const a = st.mundo.pista.amostra(R);
  notaEvento(P, R, a);
  const hz = taxa(st, R, a);
  if (hz === 0) {
    P.credito = 0;
    P.evPend = null;
    return;
  }
  P.credito = Math.min(CREDITO_MAX, P.credito + (Math.min(PASSO_MAX, dt) * hz) / 1000);
  const vence = eventoVence(P, agora);
  if (!vence && P.credito < 1) return;
  P.credito = vence ? 0 : Math.min(1, P.credito - 1);
  posicao(st, R, a, P.evPend);
  if (P.evPend) P.evEm = agora;
  P.evPend = null;
  P.ultPos = a;
  P.enviouEm = agora;
}

import { type autoRun, autoRunEmPartes, LEN, type OpcoesCorridaAuto, SEM_TEMPO, type TraceRow } from "../../sim";
import { rivalSemElenco } from "./anonymous-rival";
import { visualRealista, type RivalDoTicket } from "../../rules";
import { type Corrida, deUmaVez, ganchos } from "../../core";
import { atrasoDoRival } from "../run/tree-times";
import type { Rival } from "../types";

const sorteia = (de: number, ate: number): number => de + Math.random() * (ate - de);

/** What the race makes of one run of the rival's car. */
interface Passada {
  tr: TraceRow[];
  et: number;
  et201: number;
  vmax: number;
  t60: number;
}

/** Runs of standing starts: the lobby is rebuilt at every touch, and a run takes thousands of steps. */
const PASSADAS = new Map<string, Passada>();
const GUARDA = 4;

const resume = ({ s, tr }: ReturnType<typeof autoRun>, dist: number): Passada => ({
  tr,
  et: (dist > LEN ? s.tFim : s.t201) ?? SEM_TEMPO,
  et201: s.t201 ?? SEM_TEMPO,
  vmax: s.vmax,
  t60: s.t60 ?? 0,
});

/** The run of a rival from a standing start, in parts. */
export function* passadaParadaEmPartes(
  { car, b, t }: RivalDoTicket,
  o: OpcoesCorridaAuto,
  dist: number,
): Generator<void, Passada> {
  const chave = JSON.stringify([car, b, t, o]);
  let passada = PASSADAS.get(chave);
  if (!passada) {
    passada = resume(yield* autoRunEmPartes(car, b, t, o), dist);
    if (PASSADAS.size >= GUARDA) PASSADAS.clear();
    PASSADAS.set(chave, passada);
  }
  return passada;
}

/** The run stretched in time: its speeds shrink alike. */
const estica = (p: Passada, f: number): Passada => ({
  tr: p.tr.map(([t, x, v, ...resto]) => [t * f, x, v / f, ...resto]),
  et: p.et * f,
  et201: p.et201 * f,
  vmax: p.vmax / f,
  t60: p.t60 * f,
});

/** Rivals without a face of their own get a car that fits its era, once. */
export function vesteRival(r: RivalDoTicket): void {
  if (!r.visualReal && r.b && rivalSemElenco(r)) {
    r.b = visualRealista(r.car, structuredClone(r.b), r.semente ?? r.sem ?? r.nome ?? "");
    r.visualReal = true;
  }
  if (r.char && r.b) ganchos.olharZardel?.(r.char, r.b);
}

/**
 * The rival's dial-in, drawn once per ticket from its time: mostly a little under it, sometimes over, and then it
 * breaks out. One that never gets there dials like the player, who would wait for minutes otherwise.
 */
function cravaRival(c: Corrida, et: number): number {
  const b = c.bracket!;
  if (b.indice || et >= SEM_TEMPO) b.rival = b.dial;
  b.rival ??= Math.floor((et - (Math.random() < 0.15 ? -0.02 : sorteia(0.01, 0.07))) * 100) / 100;
  return b.rival;
}

/** What takes long about a rival: the time that the level asks of it, and its run. */
export function* correRival(c: Corrida, o: OpcoesCorridaAuto, dist: number) {
  if (ganchos.ajustaRivalDificuldade) yield* ganchos.ajustaRivalDificuldade(c);
  const r = c.rival!;
  vesteRival(r);
  const rola = c.rolando && ganchos.rolagemRival ? yield* ganchos.rolagemRival(r, c, o) : null;
  const passada = rola ? resume(rola.run, dist) : yield* passadaParadaEmPartes(r, o, dist);
  return { r, rola, passada };
}

/** Driven by the game, not by a record or by somebody else. */
export const temDeCorrer = (r: RivalDoTicket): boolean => !r.tr && !r.posAgora;

/** The opponent of a race, its whole run known beforehand. */
export function preparaRival(c: Corrida, opcoes: OpcoesCorridaAuto, dist: number): Rival | null {
  if (!c.rival) return null;
  if (!temDeCorrer(c.rival)) {
    const rt = c.rival.rt ?? 0;
    return { ...c.rival, et: c.rival.et ?? SEM_TEMPO, rt, reacao: rt, gravado: !!c.rival.tr, x: 0 };
  }
  const { r, rola, passada: solta } = deUmaVez(correRival(c, opcoes, dist));
  let passada = solta;
  let rt = rola?.rt ?? sorteia(0.06, 0.2);
  let erra = false;
  if (r.etAlvo && passada.et < 90) {
    const aj = (rola ? rola.aj : ganchos.ajusteRival?.(r)) ?? { f: 1, rt, erra: false, queima: false };
    passada = estica(passada, (r.etAlvo * aj.f) / (rola?.base ?? passada.et201));
    if (!rola) rt = aj.rt;
    erra = aj.erra;
    c.rivalQueima = aj.queima;
  }
  const rival: Rival = { ...r, ...passada, rt, reacao: rt, erra, x: 0 };
  if (c.bracket) {
    rival.dial = cravaRival(c, passada.et);
    rival.rt += atrasoDoRival(c);
  }
  return rival;
}

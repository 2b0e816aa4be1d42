import type { AjusteRival, RivalDoTicket } from "../../rules";
import { clamp, type Corrida, ganchos, S } from "../../core";
import { passadaParadaEmPartes } from "../../race";
import { buildOf, tuneOf } from "../../save";
import {
  carSim,
  LEN,
  type OpcoesCorridaAuto,
  type Passada,
  RPM_POR_RAD,
  SEM_TEMPO,
  shiftUp,
  type Sim,
  stepCar,
  type TraceRow,
  traceRow,
  wheelRpm,
} from "../../sim";

/** Both cars roll at this speed, or at what the slower-geared one takes, m/s. */
export const VEL_ROLANDO = 60 / 3.6;
/** Share of the rev limiter up to which a car rolls in second. */
const GIRO_MAX = 0.75;
const LIMITADOR = 6000;

const SEGUNDA = 1;
const marchaRolando = ({ gears }: Sim): number => Math.min(SEGUNDA, gears.length - 1);

/** Engine turns a wheel turn while the car rolls. */
const relRolando = (s: Sim): number => s.gears[marchaRolando(s)] * s.final;

export const velRolando = (s: Sim): number =>
  Math.min(VEL_ROLANDO, ((((s.t.limiter || LIMITADOR) * GIRO_MAX) / RPM_POR_RAD) * s.r) / relRolando(s));

/** Puts a car on the move: in second, clutch engaged, on a light foot. */
export function rolarEstado(s: Sim, v: number, x: number): void {
  s.gear = marchaRolando(s);
  s.v = v;
  s.x = x;
  s.ww = v / s.r;
  s.we = s.ww * relRolando(s);
  s.clutch = 1;
  s.launched = true;
  s.sinceLaunch = 3;
  s.cargaMotor = 0.22;
  s.time = 0;
  s.a = 0;
}

const DT = 1 / 600;
const PASSOS_POR_LINHA = 10;
const PASSOS_POR_PARTE = 100;
const PRAZO = 30;
const SOBRA = 30;

function horaDeTrocar(s: Sim): boolean {
  if (s.shifting > 0 || s.x >= s.dist) return false;
  const { shift } = s.t;
  return wheelRpm(s) > shift || (s.we * RPM_POR_RAD > shift + 150 && s.locked && s.slip < 0.35);
}

function pedal(s: Sim, dosa: boolean | undefined): number {
  if (s.x >= s.dist) return 0;
  return dosa ? clamp(1.25 - 0.8 * s.slip, 0.55, 1) : 1;
}

/** Drives a car down the strip from a rolling start at `v` m/s, with no one at the controls. */
function* autoRunRolando(
  { car, b, t }: RivalDoTicket,
  opts: OpcoesCorridaAuto,
  x0: number,
  v: number,
): Generator<void, Passada> {
  yield;
  // Nobody warms the tyres before a rolling start.
  const s = carSim(car, b, t, { ...opts, temp: 0 });
  s.autoChute = true;
  s.dist = opts.dist || LEN;
  rolarEstado(s, v, x0);
  const tr: TraceRow[] = [];
  const entrada = { throttle: 1, clutchPressed: false, dump: 0.16, brake: 0, trava: false };
  for (let passo = 0; s.x < s.dist + SOBRA && s.time < PRAZO; passo++) {
    if (horaDeTrocar(s)) shiftUp(s);
    entrada.throttle = pedal(s, opts.feather);
    stepCar(s, DT, entrada);
    s.time += DT;
    if (passo % PASSOS_POR_LINHA === 0) tr.push(traceRow(s));
    if (passo % PASSOS_POR_PARTE === 0) yield;
  }
  return { s, tr };
}

/** Reaction to the third horn that a forecast counts with, s. */
const RT_PREVISTO = 0.2;

/** What a car takes over 201 m from a rolling start, s; endless when something breaks on the way. */
export function* tempoRolandoEmPartes(r: RivalDoTicket, o: OpcoesCorridaAuto): Generator<void, number> {
  const v = velRolando(carSim(r.car, r.b, r.t, o));
  const { s } = yield* autoRunRolando(r, o, v * RT_PREVISTO, v);
  return s.broke ? Number.POSITIVE_INFINITY : (s.t201 ?? SEM_TEMPO);
}

/** What the race takes over of a rival that rolls. */
export interface RolagemRival {
  run: Passada;
  /** Reaction to the third horn, s. */
  rt: number;
  aj: AjusteRival | null;
  /** Its time over 201 m from a standing start, s, by which a rival with a time to aim at is scaled. */
  base: number | null;
}

/** A jumped start, and what a foot on the pedal takes longer than a clutch let go, s. */
const RT_QUEIMA = -0.03;
const PE_DEMORA = 0.07;

function* larga(r: RivalDoTicket, v: number, o: OpcoesCorridaAuto): Generator<void, RolagemRival> {
  const aj = r.etAlvo ? (ganchos.ajusteRival?.(r) ?? null) : null;
  const rt = !aj ? 0.14 + 0.2 * Math.random() : aj.queima ? RT_QUEIMA : aj.rt + PE_DEMORA;
  const run = yield* autoRunRolando(r, o, v * Math.max(0, rt), v);
  const base = r.etAlvo ? (yield* passadaParadaEmPartes(r, { ...o, dist: undefined }, LEN)).et201 : null;
  return { run, rt, aj, base };
}

/** The runs of the rivals that wait in a lobby: every touch there may build it anew. */
const NO_LOBBY = new WeakMap<RivalDoTicket, { chave: string; rolagem: RolagemRival }>();

/** The next lobby meets the rival in another mood. */
export const esqueceRolagem = ({ rival }: Corrida): void => void (rival && NO_LOBBY.delete(rival));

/** The rival's run of a rolling start; writes the speed of both cars into the ticket. */
export function* rolagemRival(r: RivalDoTicket, c: Corrida, opR: OpcoesCorridaAuto): Generator<void, RolagemRival> {
  const { local } = c;
  const meu = carSim(S.cur, buildOf(S.cur), tuneOf(S.cur), { local });
  const v = Math.min(velRolando(meu), velRolando(carSim(r.car, r.b, r.t, { local })));
  c.vRola = v;
  const chave = JSON.stringify([v, opR]);
  const pronta = NO_LOBBY.get(r);
  if (pronta?.chave === chave) return pronta.rolagem;
  const rolagem = yield* larga(r, v, opR);
  NO_LOBBY.set(r, { chave, rolagem });
  return rolagem;
}

import { S } from "../../core";
import { nitroPreparaCorrida, riscoInicialCx } from "../../powertrain";
import { buildOf, condDe, iniciaEmpinada, iniciaPneu, riscoInicial, tuneOf } from "../../save";
import {
  acertoDasTelas,
  carSim,
  type Clima,
  ligaLenta,
  montagemDasTelas,
  pneuParado,
  type Sim,
  zera2s,
} from "../../sim";

/** What a car finds at the line, whoever drives it. */
export interface NaLinha {
  local: string;
  clima: Pick<Clima, "temp" | "umid" | "pressao" | "dens">;
  /** Grip of the track. */
  preparo: number;
  /** Length of the run, m. */
  dist: number;
  /** No nail lies on the road. */
  semFuro: boolean;
}

/** The player's car as the save has it, ready to drive; `valendo`: set no further than the game's screens go. */
export function carroDoJogador({ local, clima, preparo, dist, semFuro }: NaLinha, valendo = false): Sim {
  const car = S.cur;
  const temp = S.temp[car] ?? 0;
  const b = valendo ? montagemDasTelas(car, buildOf(car)) : buildOf(car);
  const t = valendo ? acertoDasTelas(car, b, tuneOf(car)) : tuneOf(car);
  const s = carSim(car, b, t, {
    local,
    temp,
    condPneu: condDe(car, "pneu"),
    condPneuL: condDe(car, "pneuL"),
    condEmb: condDe(car, "emb"),
    condCx: condDe(car, "caixa"),
    risco: riscoInicial(car),
    riscoCx: riscoInicialCx(car),
    dens: clima.dens,
    clima,
    preparo,
  });
  s.jogador = true;
  s.risco0 = s.risk;
  iniciaEmpinada(s, car);
  iniciaPneu(s, car, { local, temp, semFuro });
  zera2s(s);
  ligaLenta(s);
  nitroPreparaCorrida(s, clima);
  s.dist = dist;
  return s;
}

/** How long the car rolls into the stage, s; until then it can't be let go. */
export const ROLA_STAGE = 0.9;
/** m past the line at which a car that pushes through its brake has started. */
export const EMPURROU = 0.18;

/** An upshift with the foot down takes longer, s. */
const COM_PE = 0.1;

export function trocaComPe(s: Sim): void {
  s.flare = true;
  s.shifting += COM_PE;
}

/** Tyre heat lost on the stage, 1/s. */
const ESFRIA = 0.01;

/** Tyres cool while the car waits. */
export function esperaNaLinha(s: Sim, dt: number): void {
  const temp = Math.max(0, (S.temp[S.cur] ?? 0) - ESFRIA * dt);
  S.temp[S.cur] = temp;
  pneuParado(s, dt, temp);
}

import { type Build, S, type Save, type Tune } from "../../core";
import { type EntradaSim, type Sim, stepCar } from "../../sim";
import type { NaLinha } from "../entry/players-car";

/** Simulation steps of one frame at 60 frames a second. */
const PASSOS = 10;
/** Longest frame that takes no more of them, s: 1/60 and what a screen is late by. */
const QUADRO_CURTO = 1.1 / 60;

/**
 * Simulation steps of a frame of `dt` s. Longer frames take more of them: with steps longer than those of the
 * forecasts the tyres of a slow phone spun a second longer off the line.
 */
export const passosDe = (dt: number): number => PASSOS * Math.ceil(dt / QUADRO_CURTO || 1);

/** What a driver does between two steps; all else is a pedal or a switch. */
export const ATO = {
  /** Lets the car go in a step, or is sent off after it. */
  larga: 0x8000,
  mandado: 0x8001,
  sobe: 0x8002,
  /** With the foot down. */
  sobeComPe: 0x8003,
  desce: 0x8004,
  purga: 0x8005,
} as const;

/** Pedals and switches of one step in one number: the throttle in %, and one bit for each of the others. */
export const CHAVE = {
  pedal: 0x7f,
  embreagem: 0x80,
  freio: 0x100,
  trava: 0x200,
  /** Nitrous: its button, and its arm switch. */
  botao: 0x400,
  armado: 0x800,
  /** The automatic is shifted by hand. */
  manual: 0x1000,
} as const;

/** All that a run followed from: driven again, it comes out the same. */
export interface Fita {
  /** What the save knew of the car. */
  dia: number;
  carro: string;
  b: Build;
  t: Tune;
  cond: Record<string, number>;
  temp: number;
  nitro?: NonNullable<Save["nitro"]>[string];
  termo?: NonNullable<Save["termo"]>[string];
  linha: NaLinha;
  /** Length of each frame since the car came to the line, µs. */
  quadros: number[];
  /** Step by step what changed: the number of the step, and what it was. */
  onde: number[];
  oque: number[];
}

/** The longest tape, s: a longer wait on the line leaves none. */
export const FITA_S = 240;
/** Room for that at 60 frames a second. */
const QUADROS = 15_000;
const MUDANCAS = 6_000;

/** Made with the first race; a frame writes into it and makes no garbage. */
let memoria: { quadros: Uint16Array; onde: Uint32Array; oque: Uint16Array } | null = null;
/** The car of the last tape, and its start written out: the save goes on changing. */
let dona: Sim | null = null;
let comeco = "";
let gravando = false;
let [nQuadros, nPassos, nMudancas, chaves, segundos] = [0, 0, 0, -1, 0];

/** Paint and stickers don't move a car. */
const semPintura = (k: string, v: unknown): unknown => (k === "plot" || k === "adesivos" ? undefined : v);

/** From here on everything that the driver of that car does is written down, until it crosses the line. */
export function comecaFita(s: Sim, linha: NaLinha): void {
  dona = null;
  gravando = linha.local === "pista";
  if (!gravando) return;
  const { id } = s;
  const { temp, umid, pressao, dens } = linha.clima;
  const { dia, cond, nitro, termo } = S;
  comeco = JSON.stringify(
    {
      ...{ dia, carro: id, b: s.b, t: s.t, cond: cond[id] ?? {}, temp: S.temp[id] ?? 0 },
      ...{ nitro: nitro?.[id], termo: termo?.[id] },
      linha: { ...linha, clima: { temp, umid, pressao, dens } },
    },
    semPintura,
  );
  memoria ??= {
    quadros: new Uint16Array(QUADROS),
    onde: new Uint32Array(MUDANCAS),
    oque: new Uint16Array(MUDANCAS),
  };
  [nQuadros, nPassos, nMudancas, chaves, segundos] = [0, 0, 0, -1, 0];
  dona = s;
}

/** The tape is full: it tells nothing any more. */
function rasga(): void {
  gravando = false;
  dona = null;
}

function anota(oque: number, passo = nPassos): void {
  if (nMudancas === MUDANCAS) {
    rasga();
    return;
  }
  memoria!.onde[nMudancas] = passo;
  memoria!.oque[nMudancas++] = oque;
}

/** A frame of the race begins. */
export function gravaQuadro(s: Sim, dt: number): void {
  if (!gravando || s !== dona) return;
  segundos += dt;
  if (nQuadros === QUADROS || segundos > FITA_S) rasga();
  else memoria!.quadros[nQuadros++] = Math.round(dt * 1e6);
}

export function gravaAto(s: Sim, ato: keyof typeof ATO): void {
  if (gravando && s === dona) anota(ATO[ato], ato === "mandado" ? nPassos - 1 : nPassos);
}

function chavesDe({ nos, cxModo }: Sim, { throttle = 0, clutchPressed, brake, trava }: EntradaSim): number {
  return (
    Math.round(throttle * 100) |
    (clutchPressed ? CHAVE.embreagem : 0) |
    (brake ? CHAVE.freio : 0) |
    (trava ? CHAVE.trava : 0) |
    (nos?.botao ? CHAVE.botao : 0) |
    (nos?.ligado ? CHAVE.armado : 0) |
    (cxModo === "M" ? CHAVE.manual : 0)
  );
}

/** Moves the player's car as its driver wants it. */
export function dirige(s: Sim, dt: number, entrada: EntradaSim): void {
  if (gravando && s === dona) {
    const agora = chavesDe(s, entrada);
    if (agora !== chaves) anota(agora);
    chaves = agora;
    nPassos++;
    if (s.x >= s.dist) gravando = false;
  }
  stepCar(s, dt, entrada);
}

/** How that car was driven to the line; null when it isn't known whole. */
export function fitaDe(s: Sim): Fita | null {
  if (s !== dona || !memoria) return null;
  const { quadros, onde, oque } = memoria;
  return {
    ...JSON.parse(comeco),
    quadros: [...quadros.subarray(0, nQuadros)],
    onde: [...onde.subarray(0, nMudancas)],
    oque: [...oque.subarray(0, nMudancas)],
  };
}

import { CARS, MED_FAIXA, diamSerie, POLEGADA } from "../../catalogue";
import { arredonda, type Build, linha, type Tune } from "../../core";
import { caixaDe } from "../car/suspension";
import { DIESEL } from "../diesel/diesel-engine";
import { BURN_MOD_MIN } from "../engine/burnout";
import type { E } from "../engine/engine";
import { LENTA } from "../engine/idle";
import { faixaPolia, WG_VOLTAS } from "../engine/superchargers";

/** How far a setting goes, and in which steps: the same on every screen that has it. */
export interface Escala {
  min: number;
  max: number;
  step: number;
  /** Decimals that are kept. */
  casas?: number;
}

const escala = (min: number, max: number, step: number, casas?: number): Escala => ({
  min,
  max,
  step,
  ...(casas && { casas }),
});

/** Settings that go as far on every car. */
export const ESCALA = {
  /** Tyres, psi. */
  psi: escala(6, 36, 1),
  /** Clutch ramp, tenths of a second. */
  rampa: escala(1, 15, 1),
  /** What the foot holds in the workshop, rpm. */
  largada: escala(2000, 7000, 100),
  /** One ratio of a gearbox. */
  relacao: escala(0.6, 4.2, 0.02, 2),
  lastro: escala(0, 120, 10),
  barraAlt: escala(1, 10, 1),

  // Distributor, module and idle.
  ponto: escala(0, 24, 1),
  ponto2s: escala(-10, 20, 1),
  tc: escala(0, 40, 1),
  rampaBoost: escala(0, 3, 0.1, 1),
  injVtec: escala(-30, 40, 1),
  lentaRpm: escala(LENTA.min, LENTA.max, LENTA.passo),
  lentaMist: escala(-LENTA.mist, LENTA.mist, 1),

  // Maps of the module.
  injMap: escala(0.5, 40, 0.1, 1),
  injRpm: escala(-50, 50, 1),
  ignRpm: escala(0, 45, 1),
  ignMap: escala(-30, 10, 1),
  ignGear: escala(-15, 5, 1),
  boostGear: escala(0, 4, 0.2, 1),
  compTemp: escala(-25, 25, 0.5, 1),
} satisfies Record<string, Escala>;

/** Settings of a nitrous kit. */
export const ESCALA_NITRO = {
  comb: escala(70, 130, 5),
  atraso: escala(0, 3, 0.1, 1),
  ini: escala(20, 100, 10),
  rampa: escala(0, 3, 0.1, 1),
  porMarcha: escala(0, 100, 10),
  retardo: escala(0, 5, 0.5, 1),
  aqPsi: escala(800, 1100, 25),
} satisfies Record<string, Escala>;

export const escalaNitroRpm = (t: Tune): Escala => escala(2000, Math.max(2500, t.limiter - 500), 250);

/** The screw of a wastegate, or the pulley of a compressor without pulleys of its own: tenths of a bar. */
export function escalaParafuso({ turbo, diesel }: Pick<E, "turbo" | "diesel">): Escala {
  if (turbo?.mec) return escala(...faixaPolia(turbo), 1);
  return escala(0, diesel ? DIESEL.wgMax : WG_VOLTAS, 1);
}

/** Engine speeds, rpm. Slow diesels end before the scale of the others begins. */
export const escalaCorte = (e: E): Escala => escala(Math.min(4500, e.lim), e.lim + 400, 100);
/** What holds the engine on the line stays under the rev limiter. */
export const escalaShift = (t: Tune): Escala => escala(3500, t.limiter, 100);
export const escala2Step = (t: Tune): Escala => escala(2500, Math.max(2500, t.limiter - 300), 100);
export const escalaBurn3 = (t: Tune): Escala => escala(3000, t.limiter, 100);
/** One step under the least is "off". */
export const escalaBurnMod = (t: Tune): Escala => escala(BURN_MOD_MIN - 100, t.limiter, 100);
/** `preso`: a converter, against which the engine is held by the brake. */
export const escalaLargada = (t: Tune, preso = false): Escala =>
  escala(preso ? 1500 : 2000, Math.max(2000, t.limiter - 300), 100);

/** Nitromethane wants far more fuel. */
export const escalaLambda = (e: E): Escala => escala(arredonda(0.65 * e.fuel.k, 2), 1.05, 0.01, 2);

type Faixa = [min: number, max: number, passo: number];
export interface FaixaMedida {
  larg: Faixa;
  perfil?: Faixa;
  diam?: Faixa;
  aro: Faixa;
}

/** Tallest tyre that fits under the arches, mm. */
export const diamMaxPneu = (id: string, b: Build): number =>
  diamSerie(id) * (CARS[id]?.kind === "rwd" ? 1.34 : 1.3) * caixaDe(b).pneu;

/** Sizes that the driven axle may have; wheel tubs make room for larger slicks. */
export function faixaMedDe(_id: string, b: Build): FaixaMedida {
  const faixa = linha<FaixaMedida>(MED_FAIXA, b.pneu) ?? MED_FAIXA.rua;
  const { larg, diam } = caixaDe(b);
  if (b.pneu !== "slick" || !faixa.diam || !(larg || diam)) return faixa;
  const cresce = ([min, max, passo]: Faixa, mais: number): Faixa => [min, arredonda(max + mais, 2), passo];
  return { ...faixa, larg: cresce(faixa.larg, larg * POLEGADA), diam: cresce(faixa.diam, diam) };
}

import type { Build, Tune } from "../../core";
import { boostTarget } from "./boost";
import { aplicaClima, type ClimaMotor } from "./engine-climate";
import { nosFixo } from "./nitrous";
import { novaLeitura } from "./reading";
import { engineSpec } from "./spec";
import { atritoMotor, engineTorque } from "./torque";

/** One point of a full-load sweep. */
export interface DynoPoint {
  rpm: number;
  /** N·m and cv corrected to standard air. */
  T: number;
  cv: number;
  /** The same in the climate of the pull. */
  Treal: number;
  cvReal: number;
  lam: number;
  boost: number;
  adv: number;
  /** Knock limit, degrees. */
  kl: number;
  knock: number;
  lean: number;
  misfire: boolean;
  duty: number;
  ms: number;
  restr: number;
  alvo: number | null;
  /** The fuel pump ran short. */
  bomba: boolean;
  malha: number;
  comp: number;
  pontoClima: number;
  egt?: number;
  fumaca?: number;
}

/** The sweep, with the air that it was run in. */
export type Varredura = DynoPoint[] & {
  clima: { temp: number; umid: number; pressao: number; dens: number; tMotor: number };
};

export interface OpcoesDyno {
  /** Fire the nitrous kit, at this bottle pressure in psi. */
  nitro?: boolean;
  psi?: number;
}

const cvDe = (torque: number, rpm: number): number => ((torque * rpm) / 7023) * 0.986;

/** Gear index in which the rollers turn: boost and spark per gear apply as there. */
const MARCHA = 3;

const ehOpcoes = (x: ClimaMotor | OpcoesDyno): x is OpcoesDyno => "nitro" in x || "psi" in x;

/**
 * Full-load sweep from 1500 rpm to the limiter in a climate (standard air with none). Without a fifth argument the
 * nitrous options may take the climate's place.
 */
export function dynoSweep(
  id: string,
  b: Build,
  t: Tune,
  cl?: ClimaMotor | OpcoesDyno | null,
  o?: OpcoesDyno | null,
): Varredura {
  if (!o && cl && ehOpcoes(cl)) return dynoSweep(id, b, t, null, cl);
  const e = aplicaClima(engineSpec(id, b), cl as ClimaMotor | null);
  const correcao = 1 + (e.dens - 1) * (e.turbo ? 0.45 : 1);
  const nos = o?.nitro ? nosFixo(id, b, t, o) : null;
  const leitura = novaLeitura();

  const pontos: DynoPoint[] = [];
  for (let rpm = 1500; rpm <= t.limiter; rpm += 100) {
    const boost = boostTarget(e, t, rpm, MARCHA);
    const abre = nos && rpm >= nos.rpmMin ? nos : null;
    const r = engineTorque(e, t, rpm, 1, boost, null, MARCHA, abre, null, leitura);
    const Treal = Math.max(0, r.T);
    // Friction does not depend on the air: only the rest is corrected.
    const atrito = atritoMotor(e, rpm);
    const T = correcao === 1 ? Treal : Math.max(0, (r.T + atrito) / correcao - atrito);
    const ponto: DynoPoint = {
      rpm,
      T,
      cv: cvDe(T, rpm),
      Treal,
      cvReal: cvDe(Treal, rpm),
      lam: r.lam,
      boost,
      adv: r.adv,
      kl: r.knockLim,
      knock: r.knock,
      lean: r.lean,
      misfire: r.misfire,
      duty: r.duty,
      ms: r.ms,
      restr: r.restr,
      alvo: r.alvo || null,
      bomba: r.faltaBomba,
      malha: r.malha || 0,
      comp: r.comp || 1,
      pontoClima: r.pontoClima,
    };
    if (e.diesel) {
      ponto.egt = r.egt;
      ponto.fumaca = r.fumaca;
    }
    pontos.push(ponto);
  }
  const clima = { temp: e.tAr, umid: e.umid, pressao: e.pressao, dens: e.dens, tMotor: e.tMotor };
  return Object.assign(pontos, { clima });
}

/** The point of highest power, the car's power everywhere in the game; the lower speed wins a tie. */
export function peakPower(id: string, b: Build, t: Tune, o?: ClimaMotor | OpcoesDyno | null): DynoPoint {
  return dynoSweep(id, b, t, o).reduce((melhor, p) => (p.cv > melhor.cv ? p : melhor));
}

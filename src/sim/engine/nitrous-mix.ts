import type { Tune } from "../../core";
import type { E } from "./engine";
import { cicloMs, DUTY_MAX, msEstequio } from "./fuel";
import { capBombaAgora } from "./fuel-reservoir";
import type { LeituraModulo } from "./reading";
import { NOS, type Nos, psiUtil } from "./nitrous";

/** Nitrous share of one torque reading. */
export interface MisturaNitro {
  /** Base torque added, N·m. */
  baseN: number;
  /** Lambda of the nitrous charge and of the engine's own. */
  lamN: number;
  lamMotor: number;
  faltaBomba: boolean;
  usoBomba: number;
  /** cv of nitrous flowing. */
  cvN: number;
  /** Share of the wanted fuel that a dry kit gets, and the injector duty with it. */
  entrega: number;
  duty: number;
  /** Degrees of ignition pulled. */
  retardo: number;
  /** Boost in bar that the nitrous counts as. */
  bEq: number;
}

/** Fuel that a dry kit gets through the engine's injectors: the share of what it wants, and their duty with it. */
function combustivelSeco(e: E, rpm: number, torque: number, lamJet: number, comb: number, L: LeituraModulo | null) {
  if (!L) return { entrega: 0, duty: 0 };
  const ciclo = cicloMs(rpm);
  const quer = (msEstequio(e, torque) / lamJet) * comb;
  const livre = Math.max(0, ciclo * DUTY_MAX - Math.max(L.ms, e.tMorto));
  return { entrega: quer > 0.01 ? Math.min(1, livre / quer) : 1, duty: Math.min(1, (L.ms + quer) / ciclo) };
}

/**
 * What the nitrous brings to a torque reading: `base` and `lam` are the engine's own air torque and lambda,
 * `L` what its module reads.
 */
export function misturaNitro(
  e: E,
  _t: Tune,
  rpm: number,
  load: number,
  base: number,
  lam: number,
  L: LeituraModulo | null,
  nos: Nos,
): MisturaNitro {
  const pressao = Math.sqrt(psiUtil(nos) / NOS.psiRef) * nos.bolha;
  const cvN = nos.shot * pressao * nos.ativo;
  const baseN = (cvN * 7023) / Math.max(rpm, 1500);
  const lamJet = NOS.lamJet * e.fuel.k;
  const comb = nos.comb / 100;
  const { entrega, duty } = nos.seco
    ? combustivelSeco(e, rpm, baseN, lamJet, comb, L)
    : { entrega: 1, duty: L?.duty ?? 0 };
  const lamN = (lamJet * pressao) / Math.max(comb * entrega, 0.05);

  const pedeMotor = ((base * rpm) / 7023) * (0.88 / lam) * e.fuel.mult * load;
  const pedeNitro = cvN * (0.88 / lamN) * e.fuel.mult;
  const usoBomba = (pedeMotor + pedeNitro) / capBombaAgora(e);
  const falta = usoBomba > 1;
  return {
    baseN,
    lamN: falta ? lamN * usoBomba : lamN,
    lamMotor: falta ? lam * usoBomba : lam,
    faltaBomba: falta,
    usoBomba,
    cvN,
    entrega,
    duty,
    retardo: (nos.retardo * nos.shot * nos.ativo) / 50,
    bEq: (NOS.bEq * nos.dist * baseN) / Math.max(base, 20),
  };
}

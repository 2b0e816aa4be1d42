import type { E } from "./engine";
import { cicloMs, DUTY_MAX, msEstequio } from "./fuel";
import { capBombaAgora } from "./fuel-reservoir";
import type { LeituraTorque, PontoDoMotor } from "./reading";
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

export const novaMistura = (): MisturaNitro => ({
  baseN: 0,
  lamN: 1,
  lamMotor: 1,
  faltaBomba: false,
  usoBomba: 0,
  cvN: 0,
  entrega: 1,
  duty: 0,
  retardo: 0,
  bEq: 0,
});

/** Fuel that a dry kit gets through the engine's injectors; `quer` is the pulse that it wants, ms. */
function combustivelSeco(e: E, rpm: number, quer: number, ms: number, nx: MisturaNitro): void {
  nx.entrega = 0;
  nx.duty = 0;
  if (!e.injecao) return;
  const ciclo = cicloMs(rpm);
  const livre = Math.max(0, ciclo * DUTY_MAX - Math.max(ms, e.tMorto));
  nx.entrega = quer > 0.01 ? Math.min(1, livre / quer) : 1;
  nx.duty = Math.min(1, (ms + quer) / ciclo);
}

/** What the nitrous brings to a torque reading, whose air and mixture are known; written into `nx`. */
export function misturaNitro(e: E, p: PontoDoMotor, nos: Nos, r: LeituraTorque, nx: MisturaNitro): void {
  const { rpm, load, base } = p;
  const { lam } = r;
  const pressao = Math.sqrt(psiUtil(nos) / NOS.psiRef) * nos.bolha;
  const cvN = nos.shot * pressao * nos.ativo;
  const giro = Math.max(rpm, 1500);
  const baseN = (cvN * 7023) / giro;
  const lamJet = NOS.lamJet * e.fuel.k;
  const comb = nos.comb / 100;
  nx.entrega = 1;
  nx.duty = r.duty;
  if (nos.seco) {
    // The module feeds the shot that it opens: it doesn't know the pressure of the bottle.
    const torque = (nos.shot * nos.ativo * 7023) / giro;
    combustivelSeco(e, rpm, (msEstequio(e, torque) / lamJet) * comb, r.ms, nx);
  }
  const lamN = (lamJet * pressao) / Math.max(comb * nx.entrega, 0.05);

  const pedeMotor = ((base * rpm) / 7023) * (0.88 / lam) * e.fuel.mult * load;
  const pedeNitro = cvN * (0.88 / lamN) * e.fuel.mult;
  const usoBomba = (pedeMotor + pedeNitro) / capBombaAgora(e);
  const falta = usoBomba > 1;
  nx.baseN = baseN;
  nx.lamN = falta ? lamN * usoBomba : lamN;
  nx.lamMotor = falta ? lam * usoBomba : lam;
  nx.faltaBomba = falta;
  nx.usoBomba = usoBomba;
  nx.cvN = cvN;
  nx.retardo = (nos.retardo * nos.shot * nos.ativo) / 50;
  nx.bEq = (NOS.bEq * nos.dist * baseN) / Math.max(base, 20);
}

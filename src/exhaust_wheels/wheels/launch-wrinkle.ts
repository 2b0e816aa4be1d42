import { clamp } from "../../core";
import { estadoPneu, type Sim, TIRE } from "../../sim";
import { PNEU_VIS } from "./tyre-shape";

const { max, min } = Math;

/** How much a compound wrinkles. */
const PNEU_FATOR: Readonly<Record<string, number>> = { slick: 1, drag_radial: 0.3 };

/** Ideal air of an unknown compound, psi, and m/s² in a g. */
const IDEAL = 12;
const G = 9.81;
/** s in which the wrinkle comes and goes; below the last it is gone. */
const SOBE = 0.045;
const DESCE = 0.14;
const NADA = 0.004;

/** Wrinkle that the launch asks for now, 0..1. */
export function alvoPneuDeformado(s: Sim): number {
  const p = estadoPneu(s);
  const tipo = p?.tipo ?? s.b.pneu;
  const fT = Object.hasOwn(PNEU_FATOR, tipo) ? PNEU_FATOR[tipo] : 0;
  if (!fT) return 0;
  const ideal = Object.hasOwn(TIRE, tipo) ? TIRE[tipo].ideal : IDEAL;
  const psi = p?.psi ?? s.t.psi ?? ideal;
  const puxa = p?.torque != null ? max(0, p.torque) / ((s.r || 0.3) * (s.mass || 1000) * G) : max(0, s.a) / G;
  const slip = max(0, p?.slip ?? s.slip ?? 0);
  const fPsi = clamp(ideal / max(3, psi), 0.55, 1.6);
  const fSlip = 1 - 0.55 * min(1, slip / 0.8);
  const tL = s.sinceLaunch;
  const tranco = 0.3 + 0.7 * max(0, 1 - tL / 0.45);
  const base = clamp((puxa / 1.5) * fPsi * fSlip * max(0, 1 - s.v / 20) * fT * tranco, 0, 1);
  if (!p?.eixos) return base;
  const relaxa = 0.5 + 0.5 * max(0, 1 - tL / 0.5);
  const pedida = p.ruga * PNEU_VIS.ganhoRuga * fSlip * relaxa * max(0, 1 - s.v / PNEU_VIS.vRuga);
  return max(base, min(1, pedida));
}

const PNEU_DEF = new WeakMap<Sim, { d: number; t: number }>();

/** The launch wrinkle of a car, 0..1, as it comes and goes; `agora` in s. */
export function deformacaoPneu(s: Sim, agora = performance.now() / 1000): number {
  if (!s || typeof s !== "object") return 0;
  let e = PNEU_DEF.get(s);
  if (!e) PNEU_DEF.set(s, (e = { d: 0, t: agora }));
  const dt = clamp(agora - e.t, 0, 0.05);
  e.t = agora;
  const alvo = alvoPneuDeformado(s);
  e.d += (alvo - e.d) * min(1, dt / (alvo > e.d ? SOBE : DESCE));
  if (e.d < NADA) e.d = 0;
  return e.d;
}

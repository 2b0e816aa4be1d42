import { RPM_POR_RAD } from "../units";
import { boostTarget, engineTorque } from "../engine";
import { quadrado } from "../exact-math";
import type { EntradaSim, Sim } from "./record";
import { PASSO } from "./working";

/** Foot brake: torque that it holds at the wheels, in car weights × tyre radius, by driven wheels. */
const FREIO_PE = { fwd: 1.5, rwd: 1.1, awd: 1.5 };
/** Seconds that the foot brake takes to let go after the launch. */
const SOLTA_FREIO = 0.16;
/** Speed ratio from which the converter multiplies nothing. */
const ACOPLA = 0.85;

/** The fluid between pump and turbine at one pair of speeds. */
const F = {
  /** Torque that the engine gives to the pump and the turbine gives on, N·m. */
  Ti: Number.NaN,
  Tt: Number.NaN,
  /** How steeply both resist a change of the engine's (`we`) and the turbine's (`wt`) speed, N·m·s. */
  iWe: Number.NaN,
  iWt: Number.NaN,
  tWe: Number.NaN,
  tWt: Number.NaN,
};

/** `c2`: capacity of the converter; `passa`: share of the turbine torque that a shift lets through. */
function fluido(we: number, wt: number, c2: number, tr: number, passa: number): void {
  // In overrun the wheels drive the engine, and the fluid multiplies nothing.
  const puxado = wt > we;
  const v = puxado ? wt : we;
  const r = (puxado ? we : wt) / v;
  const r2 = r * r;
  const r4 = r2 * r2;
  const r8 = r4 * r4;
  const r24 = r8 * r8 * r8;

  const k = c2 * v;
  const firmeza = k * (1 - r24);
  const naRapida = k * (2 + 22 * r24);
  const naLenta = k * 24 * (r8 * r8 * (r4 * r2 * r));
  F.Ti = puxado ? -v * firmeza : v * firmeza;
  F.iWe = puxado ? naLenta : naRapida;
  F.iWt = puxado ? naRapida : naLenta;
  if (puxado || r >= ACOPLA) {
    F.Tt = F.Ti * passa;
    F.tWe = F.iWe * passa;
    F.tWt = F.iWt * passa;
    return;
  }
  const queda = (tr - 1) / ACOPLA;
  const f = tr - queda * r;
  F.Tt = F.Ti * f * passa;
  F.tWe = (F.iWe * f + firmeza * queda * r) * passa;
  F.tWt = (F.iWt * f + firmeza * queda) * passa;
}

/** Ratio that the converter sees: it slides from one gear to the next. */
function relacaoVista(s: Sim): number {
  if (s.shifting <= 0 || s.gEf <= 0) s.gEf = PASSO.g;
  else s.gEf += (PASSO.g - s.gEf) * Math.min(1, PASSO.dt / (0.4 * (s.cxa?.dur || s.tTroca)));
  return s.gEf;
}

function travaConversor(s: Sim, g: number): boolean {
  const { lockup } = s.cx.conv!;
  if (lockup < 0 || s.shifting > 0 || PASSO.thr <= 0.2 || (s.cxa !== null && s.cxa.solto > 0)) return false;
  const desde = s.cxa?.cedo ? Math.max(1, lockup - 1) : lockup;
  return s.gear >= desde && s.ww * g > 0.9 * s.we;
}

/** Takes the engine's torque to the wheels of a converter car: moves both and leaves `Troda`, `I` and `Tin`. */
export function passoConversor(s: Sim, input: EntradaSim): void {
  const { dt, Te, Fx, eta, piso } = PASSO;
  const { conv, trava } = s.cx;
  const g = relacaoVista(s);
  const Ie = s.E.inertia;
  const Iw = s.Iw || 1.4;
  const Ig = Iw + 0.05 * g * g;
  const preso = PASSO.clutchPressed && !s.launched;
  const neutro = PASSO.clutchPressed && s.launched;
  const naTrava = preso && trava && !!input.trava;
  if (preso) s.segPor = naTrava ? "trava" : "freio";
  else s.empurra = false;

  if (!PASSO.clutchPressed && travaConversor(s, g)) {
    PASSO.Troda = Te * g * eta;
    PASSO.I = Ie * g * g + Ig;
    PASSO.Tin = Math.max(0, Te);
    s.ww = Math.max(0, s.ww + ((PASSO.Troda - Fx * s.r) / PASSO.I) * dt);
    s.we = Math.max(piso, s.ww * g);
    s.locked = true;
    return;
  }
  s.locked = false;

  const c2 = quadrado(RPM_POR_RAD / conv!.K);
  const passa = s.shifting > 0 ? 1 - s.cx.quedaTroca * (s.cxa?.queda ?? 1) : 1;
  const segura = FREIO_PE[s.awd ? "awd" : s.rwd ? "rwd" : "fwd"] * s.mass * 9.81 * s.r;
  const solta = s.segPor === "freio" && s.sinceLaunch < SOLTA_FREIO ? 1 - s.sinceLaunch / SOLTA_FREIO : 0;

  const naRoda = g * eta;
  const atrito = Fx * s.r;
  let { we, ww } = s;
  let n = 3;
  let h = dt / n;
  let T = 0;
  for (let i = 0; i < n; i++) {
    if (neutro) F.Ti = F.Tt = F.iWe = F.tWt = 0;
    else fluido(we, ww * g, c2, conv!.tr, passa);
    if (i === 0 && !neutro) {
      const rigidez = (F.iWe + g * F.iWt) / Ie + (naRoda * (g * F.tWt + F.tWe)) / Ig;
      n = Math.min(80, Math.max(3, Math.ceil((dt * rigidez) / 0.5)));
      if (n > 3) h = dt / n;
    }
    we = Math.max(piso, we + ((Te - F.Ti) * h) / (Ie + h * F.iWe));
    T = F.Tt * naRoda;
    const I = Ig + h * F.tWt * g * naRoda;
    if (neutro) ww -= (atrito / Iw) * h;
    else if (!preso) ww += ((T - segura * solta - atrito) * h) / I;
    else if (naTrava || T <= segura) {
      ww = 0;
      s.empurra = false;
    } else {
      ww += ((T - segura - atrito) * h) / I;
      s.empurra = true;
    }
    if (ww < 0) ww = 0;
  }
  s.we = we;
  s.ww = ww;
  PASSO.Troda = T;
  PASSO.I = Ig;
  PASSO.Tin = neutro ? 0 : Math.max(0, Te);
}

/** Stall speed that this engine reaches against its converter, rpm; `cheia`: with a spooled turbo. */
export function stallReal(s: Sim, cheia = false): number {
  const { conv } = s.cx;
  if (!conv) return 0;
  const { E: e, t } = s;
  let n = 1000;
  for (let i = 0; i < 60; i++) {
    const boost = e.turbo && (e.turbo.mec || cheia) ? boostTarget(e, t, n, 0) : 0;
    const T = engineTorque(e, t, n, 1, boost, null, 0).T;
    const vao = Math.min(t.limiter, conv.K * Math.sqrt(Math.max(1, T))) - n;
    if (Math.abs(vao) < 5) break;
    n += 0.6 * vao;
  }
  return Math.round(n);
}

import { type LeituraTorque, novaLeitura, novoPonto } from "../engine/reading";
import { torqueEm } from "../engine/torque";
import { passoConversor } from "./converter";
import type { EntradaSim, Sim } from "./record";
import { PASSO } from "./working";

const RAD_POR_RPM = (2 * Math.PI) / 60;

const rampa = novoPonto();
const leitura = novaLeitura();

/** Speed of the engine over that of the gearbox, rad/s. */
const adianta = (s: Sim): number => s.we - s.ww * PASSO.g;

/** Takes the engine's torque to the wheels: moves both and leaves `Troda`, `I` and `Tin` of the step. */
export function transmite(s: Sim, input: EntradaSim): void {
  PASSO.piso = (s.pisoLenta > 0 ? s.pisoLenta : PASSO.thr === 0 ? 700 * 0.95 : 700) * RAD_POR_RPM;
  if (s.cx.conv) {
    passoConversor(s, input);
    return;
  }
  const presa =
    s.clutch > 0.98 && Math.abs(adianta(s)) < 8 && s.shifting <= 0 && Math.abs(PASSO.Te) < 1.02 * s.clutchCap;
  if (presa) embreagemPresa(s);
  else slipClutch(s);
}

/** Engine and wheels turn as one. */
function embreagemPresa(s: Sim): void {
  const { g, dt } = PASSO;
  PASSO.Troda = PASSO.Te * g * PASSO.eta;
  PASSO.I = s.E.inertia * g * g + (s.Iw || 1.4);
  s.ww = Math.max(0, s.ww + ((PASSO.Troda - PASSO.Fx * s.r) / PASSO.I) * dt);
  s.we = s.ww * g;
  PASSO.Tin = Math.max(0, PASSO.Te);
  s.locked = true;
}

/** Slipping clutch. */
function slipClutch(s: Sim): void {
  const { g, dt, Te } = PASSO;
  const dif = adianta(s);
  const engate = s.shifting > 0 ? 0 : s.clutch;
  medeCapacidade(s);
  const Tc = PASSO.cabe * engate * Math.sign(dif) * Math.min(1, Math.abs(dif) / 6);
  s.locked = false;
  PASSO.Tin = Math.min(Math.abs(Tc), Math.max(0, Te) * 1.2 + 20);
  PASSO.Troda = Tc * g * PASSO.eta;
  PASSO.I = s.Iw || 1.4;
  s.we = Math.max(PASSO.piso, s.we + ((Te - Tc) / s.E.inertia) * dt);
  s.ww = Math.max(0, s.ww + ((PASSO.Troda - PASSO.Fx * s.r) / PASSO.I) * dt);
  if (dif > 0 && s.ww * g > s.we) s.ww = s.we / g;
  if (s.shifting > 0 && !s.flare) s.we += (s.ww * g - s.we) * Math.min(1, 18 * dt);
}

/** Most that the clutch carries now: during the launch ramp little more than the engine gives. */
function medeCapacidade(s: Sim): void {
  PASSO.cabe = s.clutchCap;
  const dura = (s.t.rampa ?? 5) / 10;
  if (!s.launched || s.sinceLaunch >= dura) return;
  const segura = 0.92 + (1.4 - 0.92) * (s.sinceLaunch / dura);
  // From the third second on the engine's torque no longer counts.
  const cheio = s.sinceLaunch < 2 ? motorNu(s).T : 0;
  PASSO.cabe = Math.min(s.clutchCap, Math.max(cheio, 40) * segura);
}

/** What the bare engine gives now. */
function motorNu(s: Sim): LeituraTorque {
  if (PASSO.limpo) return PASSO.res;
  rampa.rpm = Math.min(PASSO.rpm, s.t.limiter);
  rampa.load = s.cargaMotor;
  rampa.boost = s.boost;
  rampa.gear = s.gear;
  return torqueEm(s.E, s.t, rampa, leitura);
}

import type { Passo } from "../car";
import type { Sim } from "../car/record";
import { potencia } from "../exact-math";
import { atraso, novoAtraso } from "../step-math";
import { DIESEL } from "./diesel-engine";

const exaustao = novoAtraso();
const fumaca = novoAtraso();

/** Risk per second of torque above the strength of the internals, as the simulation counts it. */
const excesso = (torque: number, forca: number): number =>
  torque > forca ? 70 * potencia(torque / forca - 1, 1.5) : 0;

/** Advance hammers the pistons harder than the torque alone tells. */
function martela(s: Sim, { dt, thr, res }: Passo): void {
  const { forca } = s.E;
  if (!s.jogador || !(thr > 0.5) || !(forca > 0) || !(res.pcil > 1)) return;
  const risco = dt * (excesso(res.T * res.pcil, forca) - excesso(res.T, forca));
  if (!(risco > 0)) return;
  s.risk += risco;
  s.riscoBloco += risco;
}

/** Exhaust heat and smoke of every diesel that runs. */
export function dieselDepois(s: Sim, p: Passo): void {
  const { dt, res } = p;
  const limite = s.E.diesel!.egtLim;
  s.egt += (res.egt - s.egt) * atraso(exaustao, dt / DIESEL.egtTau);
  s.fumacaD += (res.fumaca - s.fumacaD) * atraso(fumaca, dt / 0.08);
  s.egtMax = Math.max(s.egtMax, s.egt);
  if (s.egt > limite && p.thr > 0.3) {
    const risco = dt * (s.egt - limite) * DIESEL.risco;
    s.risk += risco;
    s.riscoEgt += risco;
    s.egtFlash = 0.3;
  } else if (s.egt > limite - DIESEL.aviso) s.egtFlash = Math.max(s.egtFlash, 0.12);
  s.egtFlash = Math.max(0, s.egtFlash - dt);
  martela(s, p);
}

/** Molten pistons, when the exhaust brought at least half of the run's own risk. */
export const quebraDiesel = (s: Sim): string | null =>
  s.riscoEgt > 0 && s.riscoEgt >= 0.5 * (s.risk - s.risco0)
    ? `Escape quente demais (${Math.round(s.egtMax)} °C): pistão derretido. Diesel demais para o ar que entra.`
    : null;

import { clamp, milhar, fmt2 } from "../../../core";
import { fill } from "../../../platform";
import type { MotorLivreVivo } from "../../hooks";

/** The rev bar and the words beside it. */
export interface MostradorDeGiro {
  barra: HTMLElement;
  txt: HTMLElement;
}

/** The bar runs so far past the limiter, and is marked so close to it, rpm. */
const ALEM = 600;
const NO_CORTE = 80;

export function mostraGiro({ barra, txt }: MostradorDeGiro, { rpm, boost, s }: MotorLivreVivo): void {
  if (!barra.isConnected) return;
  const { limiter } = s.t;
  barra.style.width = `${(100 * clamp(rpm / (limiter + ALEM), 0, 1)).toFixed(1)}%`;
  barra.parentElement?.classList.toggle("pe", rpm > limiter - NO_CORTE);
  const pressao = s.E.turbo ? ` · ${fmt2(Math.max(0, boost))} bar` : "";
  fill(txt, `${milhar(Math.round(rpm / 10) * 10)} rpm${pressao}`);
}

import type { PneuVisto, FolhaDeRoda, FormaDoPneu } from "../../art";
import { clamp } from "../../core";
import { PNEU } from "../../sim";
import { moleza } from "./tyre-look";

const { exp, floor, max, min, round, sqrt } = Math;

/** How tyres give way; shares are of the sidewall or of the tyre's radius. */
export const PNEU_VIS = {
  /** Sidewall lost when flat, with low air, and by a soft tyre at rest. */
  murcho: 0.72,
  baixo: 0.2,
  assento: 0.13,
  /** Radius gained with 18 % too much air, and as the wheel spins up, with the speed of that growth in m/s. */
  cheio: 0.045,
  cresce: 0.2,
  vGiro: 18,
  /** Radius lost as it squats with every wrinkle. */
  agacha: 0.2,
  /** Gain on the launch's wrinkles, and m/s at which they are gone. */
  ganhoRuga: 1.6,
  vRuga: 38,
  /** Levels of wrinkles, phases of their movement, and phases a second and a wrinkle travelled. */
  rugas: 6,
  fases: 4,
  passaRuga: 3,
  passaGiro: 0.02,
  /** Particles from which no more trickle out. */
  maxFx: 70,
};

/** Growth of a spinning tyre, 0..1. */
function giroPneu({ cresce = 0, tipo = "" }: PneuVisto): number {
  const c = clamp(cresce, 0, 1);
  const kc = PNEU.cresce[tipo];
  if (!c || !kc) return 0;
  const v = 70 * sqrt(clamp(c / kc, 0, 1));
  return v > 1.5 ? kc * (1 - exp(-(v - 1.5) / PNEU_VIS.vGiro)) : 0;
}

/** Share of its radius that a tyre gains. */
export function altoPneu(p: PneuVisto): number {
  if (p.estourado) return 0;
  return PNEU_VIS.cheio * clamp(((p.cheio ?? 1) - 1) / 0.18, 0, 1.6) + PNEU_VIS.cresce * giroPneu(p);
}

/** Share of its sidewall that a tyre loses. */
export function achPneu(p: PneuVisto): number {
  if (p.estourado) return 0;
  const { cheio = 1, murcho = 0, tipo } = p;
  const m = clamp(murcho, 0, 1);
  const senta =
    PNEU_VIS.assento * moleza(tipo) * (1 - clamp((cheio - 1) / 0.12, 0, 1)) * (1 - clamp(giroPneu(p) / 0.3, 0, 1));
  const baixo = PNEU_VIS.baixo * clamp((1 - cheio) / 0.45, 0, 1);
  return PNEU_VIS.murcho * m + (1 - m) * (senta + baixo);
}

/** Folds of the sidewall, 0..4. */
export function pregasPneu({ cheio = 1, murcho = 0, estourado, tipo }: PneuVisto): number {
  const mole = moleza(tipo);
  if (estourado || !mole || cheio >= 1.1) return 0;
  const n =
    cheio >= 0.8 && murcho < 0.12 ? 1 : 2 + round(2 * max(clamp(murcho, 0, 1), clamp((0.8 - cheio) / 0.6, 0, 1)));
  return mole < 1 ? floor(n / 2) : n;
}

/** How a tyre stands under its car; null without a state. */
export function geoPneuVis({ Rt, Ri }: FolhaDeRoda, p: PneuVisto | null): FormaDoPneu | null {
  if (!p) return null;
  const fl = Rt - Ri;
  const mole = moleza(p.tipo);
  if (p.estourado) return { est: true, senta: 0, sobe: 0, pr: 0, mole, dz: -min(fl - 1.5, 0.3 * Rt) };
  const sobra = altoPneu(p) * Rt - min(achPneu(p) * fl, fl - 1);
  const senta = sobra < 0 ? min(round(-sobra * 2), floor((fl - 1) * 2)) : 0;
  const sobe = sobra > 0 ? round(sobra * 2) : 0;
  return {
    est: false,
    senta,
    sobe,
    pr: senta > 0 ? pregasPneu(p) : 0,
    mole,
    dz: (sobe - senta) / 2,
  };
}

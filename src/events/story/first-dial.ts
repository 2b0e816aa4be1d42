import { buildOf, tuneOf } from "../../save";
import { arredonda, clamp, S } from "../../core";
import { arEChao, deixaNaPista, type LocalCorrida, previsaoDaCorrida } from "../../race";
import { type Clima, LEN } from "../../sim";

const DIAL_MIN = 4;
const DIAL_MAX = 20;

/** The dial-in that a time of `base` s suggests: a driver runs a little quicker than that on a good day. */
export function dialDe(base: number): number {
  const dial = base - 0.03 - clamp((9 - base) * 0.015, 0, 0.05);
  // Rounded first: 4.02 as a double lies just under its hundredth.
  return clamp(Math.floor(arredonda(dial * 100, 4)) / 100, DIAL_MIN, DIAL_MAX);
}

/**
 * Between grip and spin so many rpm decide the launch, or the heat that the tyres bring from the burnout, as a share of their
 * grip: from this gain on, s, the dial-in leaves room for the quicker one.
 */
const OUTRA_LARGADA = { rpm: 100, calor: 0.02, ganha: 0.05 };

/** What the car runs over the bracket's distance, s, should its launch turn out well. */
function correBem(local: LocalCorrida, clima?: Clima): number {
  const [b, t] = [buildOf(S.cur), tuneOf(S.cur)];
  const ar = clima && arEChao({ local }, clima);
  const corre = (giro: number, calor: number): number => {
    const solta = { ...t, largada: t.largada + giro, twostep: t.twostep + giro };
    const chao = calor ? { ...ar, preparo: (ar?.preparo ?? 1) * (1 + calor) } : ar;
    return previsaoDaCorrida(S.cur, b, solta, local, LEN, chao).et;
  };
  const { rpm, calor, ganha } = OUTRA_LARGADA;
  const et = corre(0, 0);
  const melhor = Math.min(corre(-rpm, 0), corre(rpm, 0), corre(0, -calor), corre(0, calor));
  return et - melhor > ganha ? melhor : et;
}

/**
 * The player's first dial-in at a place, s: what the car runs, and what its driver usually leaves on the track. A best time
 * may be that of the car as it was. `clima`: the race's, where it is known.
 */
export const dialInicial = (local: LocalCorrida, clima?: Clima): number =>
  dialDe(correBem(local, clima) + deixaNaPista());

import type { Corrida, Race } from "../../core";
import { corrida } from "../state";
import type { LuzArvore, TemposArvore } from "../types";

const esportiva = (d: number): TemposArvore => [d, d + 0.5, d + 1, d + 1.5];
const pro = (d: number): TemposArvore => [d, d, d, d + 0.4];

/** Seconds by which the rival's lane starts after the player's: the slower dial leaves first. */
export function atrasoDoRival(c: Corrida | null): number {
  const b = c?.bracket;
  return b?.rival ? b.dial - b.rival : 0;
}

/** Starts the tree with its first amber at `d`. With dials apart the lanes run apart, the slower car's first. */
export function montaArvore(R: Race, d: number, ehPro: boolean): void {
  const tempos = ehPro ? pro : esportiva;
  const atraso = R.rival ? atrasoDoRival(corrida) : 0;
  R.treeTimes = tempos(d + Math.max(0, -atraso));
  R.treeTimesRival = atraso ? tempos(d + Math.max(0, atraso)) : null;
}

/** What a staged lane shows; the foul is told apart. */
export function luzDaArvore([a1, a2, a3, verde]: TemposArvore, clock: number, ehPro: boolean): LuzArvore {
  if (clock >= verde) return 6;
  if (clock < a1) return 2;
  if (ehPro) return 8;
  return clock < a2 ? 3 : clock < a3 ? 4 : 5;
}

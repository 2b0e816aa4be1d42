import type { Race } from "../../core";
import type { Sim } from "../../sim";

/** The margins of the shift verdicts, rpm. */
const NO_CORTE = 60;
const CEDO = 250;

/** What was wrong with the shifts of a run: at the limiter, too early, or with the foot down. */
export function erroDeTroca({ trocas }: Pick<Race, "trocas">, { t }: Pick<Sim, "t">): "corte" | "cedo" | "pe" | null {
  const sobe = trocas.filter(({ baixo }) => !baixo);
  if (sobe.some(({ rpm }) => rpm > t.limiter - NO_CORTE)) return "corte";
  if (sobe.some(({ rpm, rl = rpm }) => rl < t.shift - CEDO)) return "cedo";
  return sobe.some(({ flare }) => flare) ? "pe" : null;
}

import type { Race } from "../../core";
import { type Sim, wheelRpm } from "../../sim";
import { trocouNoCorte, trocouPatinando } from "../controls/shifts";

/** Margins of the shift verdicts, rpm: top speed is the limiter, a shift too early. */
const NO_CORTE = 60;
const CEDO = 250;

/** Top speed is what the limiter leaves to the first gear. */
function ficouNaPrimeira(s: Sim): boolean {
  const rpm = wheelRpm({ ...s, v: s.vmax });
  return s.gears.length > 1 && rpm > s.t.shift && rpm < s.t.limiter + NO_CORTE;
}

/** What was wrong with the shifts of a run: at the limiter, too early, or with the foot down. */
export function erroDeTroca({ trocas }: Pick<Race, "trocas">, s: Sim): "corte" | "cedo" | "pe" | null {
  const { t } = s;
  const sobe = trocas.filter(({ baixo }) => !baixo);
  if (!sobe.length) return ficouNaPrimeira(s) ? "corte" : null;
  if (sobe.some((troca) => trocouNoCorte(troca, t.limiter))) return "corte";
  if (sobe.some(({ rpm, rl = rpm, luz }) => !luz && rl < t.shift - CEDO)) return "cedo";
  return sobe.some(({ flare }) => flare) ? "pe" : null;
}

/** The driver's: told apart are shifts made too early because the tyres still spun. The game's own are nobody's fault. */
export function piorTroca(R: Pick<Race, "trocas" | "auto">, s: Sim): ReturnType<typeof erroDeTroca> | "patinando" {
  if (R.auto) return null;
  return R.trocas.some((troca) => !troca.baixo && trocouPatinando(troca, s.t.shift)) ? "patinando" : erroDeTroca(R, s);
}

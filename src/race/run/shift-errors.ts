import type { Race } from "../../core";
import { type Sim, wheelRpm } from "../../sim";
import { luzAcendeu, trocouNoCorte, trocouPatinando } from "../controls/shifts";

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

/** So long may the light be on before the line without a shift, and the throttle not quite open, s. */
const ESQUECEU = 1;
const PEDAL_BAIXO = 1.5;

/** With another gear at hand he drove to the line at the limiter. */
function faltouMarcha(R: Pick<Race, "s" | "log">): boolean {
  const { tFim, t201, gear, gears, cx, cxModo } = R.s;
  const et = tFim ?? t201;
  if (cx.conv && cxModo !== "M") return false;
  return et !== null && gear < gears.length - 1 && et - (luzAcendeu(R) ?? et) > ESQUECEU;
}

/** The driver's worst habit: told apart are shifts made too early because the tyres still spun. The game's own are nobody's fault. */
export function piorTroca(R: Race, s: Sim): ReturnType<typeof erroDeTroca> | "patinando" | "pedal" {
  if (R.auto) return null;
  if (R.pedalBaixo > PEDAL_BAIXO) return "pedal";
  if (R.trocas.some((troca) => !troca.baixo && trocouPatinando(troca, s.t.shift))) return "patinando";
  return erroDeTroca(R, s) ?? (faltouMarcha(R) ? "corte" : null);
}

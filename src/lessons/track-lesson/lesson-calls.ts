import { type Race, S } from "../../core";
import { BURN, luzPedeTroca } from "../../race";

/** The word over a lit control; nothing where the moment asks for nothing. */
type Chamada = "SEGURE" | "SOLTE!" | "TROQUE!" | "TOQUE" | "";

/** The clutch waits for the limiter, the throttle for a warm tyre. */
function noBurnout(botao: string, { s, embCorte, embAnt, burnFez }: Race): Chamada {
  if (botao === "t-acel") return burnFez && (S.temp[s.id] ?? 0) >= BURN.tempIdeal[0] ? "SOLTE!" : "SEGURE";
  if (embCorte) return "SOLTE!";
  return burnFez && !embAnt ? "" : "SEGURE";
}

/** What a thumb does now with a control at which the lesson points. */
export function chamadaDoBotao(botao: string, R: Race): Chamada {
  if (botao === "t-sobe") return luzPedeTroca(R) ? "TROQUE!" : "";
  if (botao === "t-para") return "TOQUE";
  if (R.fase === "burnout") return noBurnout(botao, R);
  // On the green everything but the throttle lets go.
  return R.fase === "tree" && R.tree === 6 && botao !== "t-acel" ? "SOLTE!" : "SEGURE";
}

import { type Race, S } from "../../core";
import { tr } from "../../i18n";
import { UI } from "../../shell";
import { semTirarPe } from "../../sim";
import { dedoBaixo, presoNaMao, tpsPedido } from "../input";
import { BURN, naoFrita } from "../run/burnout";
import { seguraNaMao, seguraNoFreio } from "./hold-rule";
import { luzPedeTroca } from "./shifts";

/** The word over a lit control; nothing where the moment asks for nothing. */
export type Chamada = "SEGURE" | "NO ALTO" | "SOLTE!" | "TROQUE!" | "TOQUE" | "TOQUE!" | "";

/** The clutch waits for the limiter, the throttle for a warm tyre. */
function noBurnout(botao: string, R: Race): Chamada {
  const { s, embCorte, embAnt, burnFez } = R;
  if (botao === "t-acel") {
    return burnFez && ((S.temp[s.id] ?? 0) >= BURN.tempIdeal[0] || naoFrita(R)) ? "SOLTE!" : "SEGURE";
  }
  if (embCorte) return "SOLTE!";
  return burnFez && !embAnt ? "" : "SEGURE";
}

/** Off it while the gear is changed, where the gearbox asks for that; else down to the floor. */
function noAcelerador(R: Race): Chamada {
  if (luzPedeTroca(R) && !semTirarPe(R.s)) return tpsPedido() > 0 ? "SOLTE!" : "";
  return dedoBaixo(R) ? "NO ALTO" : "SEGURE";
}

/** What a thumb does now with a control. */
export function chamadaDoBotao(botao: string, R: Race): Chamada {
  if (botao === "t-para") return "TOQUE";
  if (R.fase === "burnout") return noBurnout(botao, R);
  if (botao === "t-sobe") return luzPedeTroca(R) ? "TROQUE!" : "";
  if (botao === "t-acel") return noAcelerador(R);
  if (R.fase !== "tree" || R.tree !== 6) return "SEGURE";
  // Whoever let the game hold the car has nothing to let go of yet.
  return seguraNaMao(R.s) ? "SOLTE!" : "TOQUE!";
}

/** What the thumbs work with. */
function daVez(R: Race): string[] {
  const { s, fase, auto } = R;
  const segura = seguraNoFreio(s) ? "t-freio" : "t-emb";
  if (R.livre || s.broke) return [];
  if (fase === "rolando") return R.tree === 6 ? ["t-acel"] : [];
  if (fase === "burnout") {
    if (R.alinhando || R.bf === "entrando") return [];
    return s.cx.conv ? ["t-acel"] : ["t-emb", "t-acel"];
  }
  if (auto) return fase === "tree" ? [segura] : [];
  if (fase === "tree") return [segura, "t-acel"];
  if (fase !== "run") return [];
  return s.x >= R.dist ? ["t-freio"] : ["t-acel", "t-sobe"];
}

const preso = (botao: string): boolean =>
  botao === "t-acel" ? tpsPedido() > 0 : presoNaMao(botao === "t-freio" ? "brake" : "clutch");

/** The controls that a race without a teacher lights: what nobody does yet, and what can't wait. */
export const botoesPedidos = (R: Race): string[] =>
  daVez(R).filter((botao) => {
    const chamada = chamadaDoBotao(botao, R);
    return chamada !== "" && (chamada !== "SEGURE" || !preso(botao));
  });

/** Lights the touch controls that the moment needs, and says what the thumb does with each; the gear lever shifts up too. */
export function acendeControles(botoes: readonly string[], R: Race): void {
  for (const botao of UI.querySelectorAll<HTMLElement>(".toque > *")) {
    const tipos = botao.classList.contains("t-alav") ? ["t-sobe"] : [...botao.classList];
    const tipo = tipos.find((t) => botoes.includes(t));
    if (!!tipo !== botao.classList.contains("pedido")) botao.classList.toggle("pedido", !!tipo);
    // A stylesheet writes it: nobody else would translate it.
    const chamada = tipo && tr(chamadaDoBotao(tipo, R));
    if (!chamada) delete botao.dataset["chamada"];
    else if (botao.dataset["chamada"] !== chamada) botao.dataset["chamada"] = chamada;
  }
}

/*
 * Picks the one sentence of advice shown during a run. The helpers each look at one situation and
 * return an empty string when they have nothing to say, so the first that speaks wins and the
 * order of the calls is the order of urgency. When none speaks, the explanation of the gear
 * changes fills the first metres.
 */
import type { Race } from "../../core";
import { temToque } from "../../shell";
import { estadoEmpinada, semTirarPe, type Sim, TROCA_CORTE } from "../../sim";
import { frase } from "../../i18n";
import { luzPedeTroca, patinaNoCorte } from "./shifts";

/** The first metres, in which the gear changes are explained. */
const SAIDA = 70;

/**
 * A broken suspension is told first, since the angle test below would silence it once the front is
 * down again.
 */
function daEmpinada({ s, auto }: Race): string {
  const { emp } = s;
  if (emp?.quebrou) return "A suspensão dianteira quebrou na queda. A passada acaba aqui.";
  if (!emp || emp.ang <= 0) return "";
  if (auto) {
    return "A frente passou da altura de empinar. No assistido o pé fica embaixo: monte a wheelie bar ou segure a frente no acerto.";
  }
  return estadoEmpinada(s)?.alivia
    ? "ALIVIA! A frente passou do ponto: tire o pé com jeito, que ela cai forte."
    : "A frente passou da altura de empinar: alivie o pé para ela voltar.";
}

function daChegada({ s, dist, auto }: Race): string {
  if (s.x < dist) return "";
  if (auto) return "Chegada! Freando…";
  const comQue = temToque() ? "toque em PARAQUEDAS" : 'abra o paraquedas com "P"';
  return `🏁 PASSOU A CHEGADA: pise forte no FREIO ${s.para > 0 ? `${frase("(e {0})", comQue)} ` : ""}antes do fim da pista!`;
}

const corteDoModulo = ({ cx, E }: Sim): boolean => cx.rapido && TROCA_CORTE.modulos.includes(E.ecu) && !E.diesel;

function dasTrocas({ s, auto }: Race): string {
  if (auto) return "O assistido acelera e troca sozinho.";
  if (s.cx.conv) {
    return s.cxModo === "M"
      ? "Modo manual: suba a marcha no SHIFT LIGHT (sem tirar o pé)."
      : "O automático troca sozinho em D. Segure o acelerador (▲/▼ passa para o manual).";
  }
  // Tested before semTirarPe, so a car that meets both conditions gets the text that names the
  // module's cut.
  if (corteDoModulo(s)) {
    return "⚡ TROCAS: no SHIFT LIGHT suba a marcha sem tirar o pé: o módulo faz o corte na troca.";
  }
  return semTirarPe(s)
    ? "⚡ TROCAS: no SHIFT LIGHT suba a marcha sem tirar o pé."
    : "⚡ TROCAS: quando o SHIFT LIGHT acender, solte o acelerador rapidamente, suba marcha e acelere de novo!";
}

/** With the shift light. At the limiter it flashes also while the tyres spin: the tip says which of the two it is. */
function daLuz(R: Race): string {
  const { s } = R;
  // patinaNoCorte excludes luzPedeTroca, so without this test a spin at the limiter would give no
  // tip.
  if (patinaNoCorte(R))
    return "O pneu está patinando: espere ele agarrar para subir a marcha, mesmo com o SHIFT LIGHT piscando.";
  if (!luzPedeTroca(R)) return "";
  return semTirarPe(s) ? "AGORA: suba a marcha!" : "AGORA: solte o acelerador e suba a marcha!";
}

/** What to do now in the run. */
export function dicaPassada(R: Race): string {
  const { s } = R;
  if (!R.done) {
    // A false or undefined condition falls through like an empty string.
    const agora =
      (s.broke &&
        `O ${s.quebrouCx ? "câmbio" : "motor"} quebrou. Segure o FREIO: a passada acaba quando o carro parar.`) ||
      daEmpinada(R) ||
      (s.pn?.estourou && "Estourou o pneu! Tire o pé e segure o carro: rodar no aro estraga a roda.") ||
      daChegada(R) ||
      daLuz(R);
    if (agora) return agora;
  }
  // Once the run is done only this line can still speak; at exactly 70 it is already silent.
  return s.x < SAIDA && !s.broke && !R.foul && !R.rolando ? dasTrocas(R) : "";
}

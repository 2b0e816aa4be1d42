import type { Race } from "../../core";
import { sumiu, vigia } from "./connection";
import { saiSeParou, SEM_LINHA, verificaFim } from "./finish";
import { participanteSaiu } from "./heat-receive";
import { largaRodada, vigiaRodada } from "./heat-start";
import { insisteNoOi } from "./hello";
import { voltaParaSala } from "./leave";
import { esperaOutro, oponenteSaiu } from "./opponent-left";
import { mandaPosicao, reacaoDe } from "./positions";
import { insisteNaRevanche } from "./rematch";
import { manda } from "./send";
import { contaAlinhado } from "./start";
import type { EstadoRacha } from "./state";
import { cuidaDaArvore } from "./tree";
import { ehAtual } from "./world";

/** ms between two steps. */
export const PASSO = 33;
const PASSO_MAX = 1000;
/** ms after which a guest gives up on an owner who never said hello. */
const SEM_RESPOSTA = 12_000;
/** ms that the queue's opponent may take to come to the track. */
const FILA_ESPERA = 25_000;

/** The queue called somebody who doesn't come. */
function naoVeio(st: EstadoRacha): boolean {
  const op = st.op!;
  return (
    st.daFila &&
    st.fase === "pista" &&
    st.Tlocal === null &&
    op.naPista !== st.rodada &&
    !st.alinhado.ele &&
    st.vivo.A.length === 0 &&
    st.mundo.agora() - st.desde > FILA_ESPERA
  );
}

function passoRodada(st: EstadoRacha): void {
  for (const p of st.part.values()) {
    if (p.id !== st.eu && !p.saiu && sumiu(st, p)) participanteSaiu(st, p);
    if (!ehAtual(st)) return;
  }
  if (st.fase !== "pista") return;
  if (st.papel === "dono") largaRodada(st);
  else vigiaRodada(st);
}

function passoDosOutros(st: EstadoRacha): void {
  if (st.modo === "solo") return;
  if (st.modo === "rodada") {
    passoRodada(st);
    return;
  }
  if (st.op && sumiu(st, st.op)) {
    // Who never said hello was only on the way out.
    if (st.op.oi) oponenteSaiu(st, "caiu");
    else esperaOutro(st);
  } else if (st.modo === "duelo") {
    if (naoVeio(st)) oponenteSaiu(st, "saiu");
  } else passoDaSala(st);
}

function passoDaSala(st: EstadoRacha): void {
  insisteNoOi(st);
  if (st.papel === "convidado" && !st.op?.oi && st.mundo.agora() - st.desde > SEM_RESPOSTA)
    voltaParaSala(st, "A sala não respondeu. Tente outra.");
}

/** What who watches a group room's race gets to know before its end. */
function mandaParciais(st: EstadoRacha, R: Race): void {
  if (!st.grupo || R.released === null) return;
  const { parcial } = st;
  if (!parcial.rt) {
    parcial.rt = true;
    manda(st, { k: "parcial", r: st.rodada, rt: reacaoDe(R), queimou: R.foul });
  }
  if (!parcial.t60 && R.s.t60 !== null) {
    parcial.t60 = true;
    manda(st, { k: "parcial", r: st.rodada, t60: Math.round(R.s.t60 * 1000) / 1000 });
  }
}

function passoNaPista(st: EstadoRacha, R: Race, dt: number): void {
  if (saiSeParou(st, R)) return;
  if (st.mundo.pista.naLinha(R)) contaAlinhado(st);
  cuidaDaArvore(st, R);
  mandaPosicao(st, R, dt);
  mandaParciais(st, R);
  verificaFim(st);
}

/** One step of the race under way. */
export function passo(st: EstadoRacha): void {
  const { mundo } = st;
  const agora = mundo.agora();
  const dt = Math.min(PASSO_MAX, agora - st.passoEm);
  if (agora - st.passoEm > SEM_LINHA) st.acordouEm = agora;
  st.passoEm = agora;
  const segue = (): boolean => ehAtual(st);
  for (const faz of [vigia, passoDosOutros, insisteNaRevanche, mundo.cuidaDaSala]) {
    faz(st);
    if (!segue()) return;
  }
  const R = mundo.pista.atual(st);
  if (R) passoNaPista(st, R, dt);
  else mundo.semCorrida();
}

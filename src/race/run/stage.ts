import { type Race, S } from "../../core";
import { Plataforma, OPC } from "../../platform";
import { renderUI } from "../../shell";
import { fase2sDe, type Sim, tem2Step, temCorteLargada } from "../../sim";
import { BURN } from "./burnout";
import { rpmDe } from "./engine-speed";
import { seguraLargada, seguraNoFreio, travaPresa } from "../controls/hold-rule";
import { keys, pedalCorrida, seguraPeloJogador, SOLTA_EM } from "../input";
import { tiraSair } from "../entry/leave";
import { EMPURROU, ROLA_STAGE } from "../entry/players-car";
import { pop } from "../hud/messages";
import { prepararCorrida } from "../entry/prepare";
import { dirige, gravaAto } from "../inputs/tape";
import { marcaFim } from "./run-over";
import { corrida, QUADRO_REAL, race } from "../state";
import { luzDaArvore, montaArvore } from "./tree-times";

/** m that the cars still roll into the beam at the start of the tree phase. */
export const rolaStage = (R: Race): number =>
  R.fase === "tree" && R.released === null ? (Math.max(0, ROLA_STAGE - R.clock) / ROLA_STAGE) * -BURN.linha : 0;

/** s of ready engine that arm the car. */
const ARMA = 0.3;
/** s after green at which the game lets the car go. */
const ESPERA_VERDE = 6;
/** s from an engine's death on the line to the end of the run. */
const QUEBRADO = 2.2;

const VERDE = "#39ff14";
const VERMELHO = "#ff3b30";

/** Engine speed from which a car counts as ready to start: a little under what its launch limiter, or its driver, holds. */
export function giroDeArme(s: Sim): number {
  const { t, E: e } = s;
  const folga = 400;
  let giro: number;
  if (tem2Step(e) && t.twostep > 0) giro = Math.max(2200, t.twostep - folga);
  else if (e.step3 && t.largada > 0) giro = Math.max(2200, t.largada - folga);
  else giro = Math.min(2500, (t.largada || 3800) - folga);
  return s.cx.conv ? Math.min(giro, Math.max(1300, s.cx.conv.stall * 0.6)) : giro;
}

/** Holds the car on the line. */
export function seguraNoStage(R: Race): void {
  if (seguraNoFreio(R.s)) keys.brake = true;
  else keys.clutch = true;
  seguraPeloJogador();
}

/** Holds a car that waits on the line, whatever became of its pedals: only its driver may let it go. */
export function seguraSeEspera(R: Race | null): void {
  if (R?.fase === "tree" && R.released === null) seguraNoStage(R);
}

/** Enters the stage: the tree phase. */
export function irStage(): void {
  const car = S.cur;
  S.temp[car] = race?.temp ?? S.temp[car] ?? 0;
  const rastros = race?._bv;
  prepararCorrida("tree");
  if (race) {
    // Water and rubber of the burnout still lie there.
    race._bv = rastros;
    seguraNoStage(race);
  }
  renderUI();
}

/** A pedal went up in this frame, but later than the sub-step that ends at `fim` ms. */
const soltaDepois = (fim: number): boolean =>
  (SOLTA_EM.clutch !== null && SOLTA_EM.clutch > fim) || (SOLTA_EM.brake !== null && SOLTA_EM.brake > fim);

/** Whether the driver holds the car in the part of the frame that ends at the share `ate`. */
function segura(s: Sim, ate: number): boolean {
  if (seguraLargada(s)) return true;
  const q = QUADRO_REAL;
  return q !== null && soltaDepois(q.ini + (q.fim - q.ini) * ate);
}

/** A launch limiter that the foot calls for must have built up before the car may start. */
const limitadorPronto = (s: Sim, pedal: number): boolean =>
  !temCorteLargada(s) || pedal <= 0.5 || s.f2s >= 0.5 || !(s.em2s || s.em3s);

/** Waits on the line for the engine; a short dip only delays the arming. */
function arma(R: Race, dt: number, preso: boolean, pedal: number): void {
  const { s } = R;
  R.tree = R.clock < 0.45 ? 0 : R.clock < ROLA_STAGE ? 1 : 2;
  const pronto =
    R.clock > ROLA_STAGE && preso && pedal > 0 && rpmDe(s) > R.rpmArme(s) && limitadorPronto(s, pedal) && !s.empurra;
  R.armT = pronto ? R.armT + dt : Math.max(0, R.armT - 2 * dt);
  if (R.armT <= ARMA) return;
  R.armadoEm = R.clock;
  pop("ARMADO", VERDE);
  montaArvore(R, R.clock + 0.4 + Math.random() * 0.8, R.pro);
}

function larga(R: Race, como: "larga" | "mandado"): void {
  gravaAto(R.s, como);
  R.released = R.clock;
  R.s.launched = true;
  R.s.time = 0;
  R.fase = "run";
  tiraSair();
}

function queimou(R: Race): void {
  R.foul = true;
  R.tree = 7;
  pop(R.empurrou ? "EMPURROU O FREIO: QUEIMOU" : "QUEIMOU A LARGADA", VERMELHO);
  // The tree still shows when green would have come.
  if (!R.treeTimes) montaArvore(R, R.clock + 0.5, false);
}

function dizReacao(reacao: number): void {
  if (reacao < 0.1) pop("REACAO PERFEITA", "#43f08a");
  else if (reacao < 0.25) pop("BOA LARGADA", "#ffd27a");
  else pop("LARGOU DORMINDO", "#a9a5bb");
}

/** The driver let the car go, or it crept away. */
function soltou(R: Race): void {
  R.fase2sLargada = fase2sDe(R.s);
  R.f2sLargada = R.s.f2s;
  if (R.greenAt === null) queimou(R);
  else dizReacao(R.clock - R.greenAt);
  larga(R, "larga");
  R.flash = 0.18;
  Plataforma.vibra("forte");
  if (OPC.tremor) R.tremor = 0.25;
}

/** An engine that dies on the line ends the run; online races settle it themselves. */
function vigiaQuebra(R: Race): void {
  if (!R.s.broke || R.released !== null || corrida?.online) return;
  R.quebrouStage ??= R.clock;
  if (R.clock - R.quebrouStage <= QUEBRADO || R.done) return;
  R.semLargada = true;
  marcaFim(R);
}

/** One sub-step on the stage; `ate` is the share of the frame at which it ends. */
export function passoArvore(R: Race, dt: number, ate: number): void {
  const { s } = R;
  R.clock += dt;
  const entrando = R.clock < ROLA_STAGE;
  let preso = segura(s, ate);
  if (entrando && !preso && R.released === null) {
    seguraNoStage(R);
    preso = true;
  }
  const pedal = pedalCorrida(R);

  if (!R.treeTimes) arma(R, dt, preso, pedal);
  if (R.treeTimes) {
    R.tree = luzDaArvore(R.treeTimes, R.clock, R.pro);
    if (R.tree === 6) R.greenAt ??= R.clock;
  }
  if ((!preso || R.empurrou) && R.released === null && !entrando && !R.done) soltou(R);

  dirige(s, dt, {
    throttle: s.broke || (entrando && s.cx.conv) ? 0 : pedal,
    clutchPressed: preso || R.released === null,
    trava: travaPresa(s),
  });
  vigiaQuebra(R);
  if (R.released !== null || entrando) return;
  if (s.x > EMPURROU) R.empurrou = true;
  if (R.treeTimes && R.clock > R.treeTimes[3] + ESPERA_VERDE && !R.done) larga(R, "mandado");
}

import { clamp, ganchos, type Race } from "../../core";
import { Plataforma, OPC } from "../../platform";
import { empinadaNaTela } from "./wheelie-events";
import { pneuNaTela } from "./tyre-events";
import { COM_PRESSAO, deveTrocar, LEN, type Sim } from "../../sim";
import { rpmDe } from "./engine-speed";
import { dedoBaixo, keys, pedalCorrida } from "../input";
import { dirige } from "../inputs/tape";
import { marcaFim } from "./run-over";
import { trocar } from "../controls/shifts";
import type { LinhaLog } from "../types";

/** s between two rows of the datalog, and m past the line at which it ends. */
const LOG_CADA = 0.02;
const LOG_ATE = 5;
/** s after the finish at which the parachute opens by itself. */
const PARAQUEDAS = 1.2;
/** Speed at which a finished, and a failed, run is over, m/s. */
const PAROU = 2.5;
const PAROU_RUIM = 1.5;
/** s that a burst tyre still rolls on the screen. */
const PNEU_RODA = 1.2;
/** The last metre of the escape area, and the speed that takes the bumper, m/s. */
const FUNDO = 1;
const BATE = 10;

/** A foul leaves the tree running: its green is still noted. */
function verdeDepois(R: Race): void {
  if (R.greenAt !== null || !R.treeTimes || R.clock < R.treeTimes[3]) return;
  R.greenAt = R.clock;
  R.tree = R.foul ? 7 : 6;
}

function abreParaquedas(R: Race): void {
  const { s } = R;
  if (!(s.para > 0) || s.chuteOn) return;
  if (!keys.para && !R.auto && s.time - (s.tFim ?? s.time) <= PARAQUEDAS) return;
  s.chuteOn = true;
  ganchos.somUi?.("paraquedas");
}

const linhaDoLog = (s: Sim): LinhaLog => ({
  t: s.time,
  x: s.x,
  rpm: rpmDe(s),
  boost: s.boost,
  lam: s.lam,
  slip: clamp(s.slip, 0, 1.5),
  v: s.v,
  g: s.gear + 1,
  duty: s.duty,
  adv: s.adv,
  pComb: s.pComb,
});

/**
 * The mixture counts only while the engine pulls. At the limiter the probe reads the air of an engine that doesn't burn, and
 * one that a launch drags down passes cells of its map that no pull on the dyno would show.
 */
const puxando = (s: Sim, rpmAntes: number): boolean =>
  (s.boost > COM_PRESSAO || !s.E.turbo) &&
  s.cargaMotor > 0.6 &&
  s.shifting <= 0 &&
  !s.em2s &&
  s.noLimite <= 0 &&
  rpmDe(s) >= rpmAntes;

function anota(R: Race): void {
  const { s } = R;
  if (s.x >= R.dist + LOG_ATE || s.time - R.logT < LOG_CADA) return;
  R.logT = s.time;
  const linha = linhaDoLog(s);
  const rpmAntes = R.log.at(-1)?.rpm ?? 0;
  R.log.push(linha);
  R.picoBoost = Math.max(R.picoBoost, linha.boost);
  R.picoDuty = Math.max(R.picoDuty, linha.duty);
  R.slipMax = Math.max(R.slipMax, linha.slip);
  R.picoRpm = Math.max(R.picoRpm, linha.rpm);
  if (puxando(s, rpmAntes)) R.lamMax = Math.max(R.lamMax, linha.lam);
}

function fimDoEscape(R: Race): void {
  const { s } = R;
  if (R.escape || s.x < R.dist + R.escapeM - FUNDO || s.v <= BATE) return;
  R.escape = true;
  s.v *= 0.2;
  if (OPC.tremor) R.tremor = 0.4;
  ganchos.somUi?.("batida");
  Plataforma.vibra("forte");
}

function acabou(R: Race): boolean {
  const { s } = R;
  const { pn, emp } = s;
  const quaseParado = s.v < PAROU_RUIM;
  return (
    (s.x >= R.dist && s.v < PAROU) ||
    s.x >= R.dist + R.escapeM - FUNDO ||
    (!!s.broke && quaseParado) ||
    (!!pn?.semTempo && quaseParado && s.time > (pn.estourouT ?? 0) + PNEU_RODA) ||
    (!!emp?.quebrou && emp.semTempo && quaseParado) ||
    s.time > (R.dist > LEN ? 60 : 40)
  );
}

/** One sub-step of the run, and of the coasting behind the result. */
export function passoPassada(R: Race, dt: number): void {
  const { s } = R;
  R.clock += dt;
  s.time += dt;
  verdeDepois(R);
  const passou = s.x >= R.dist;
  if (R.auto && !passou && deveTrocar(s)) trocar();
  if (dedoBaixo(R)) R.pedalBaixo += dt;
  if (passou) abreParaquedas(R);

  dirige(s, dt, {
    throttle: passou || s.broke || keys.brake || s.emp?.quebrou ? 0 : pedalCorrida(R),
    clutchPressed: (passou && s.v < 8) || R.semLargada,
    dump: 0.09,
    brake: keys.brake || (passou && R.auto) ? 1 : 0,
  });

  R.wheelieMax = Math.max(R.wheelieMax, s.wheelie);
  if (s.emp) empinadaNaTela(R, s, dt);
  if (s.pn && (s.pn.avisos.length || s.pn.estourou)) pneuNaTela(R, s, dt);
  anota(R);
  fimDoEscape(R);
  if (!R.done && acabou(R)) marcaFim(R);
}

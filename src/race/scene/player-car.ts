/*
 * Draws the player's car for one frame in layers: body, tyre effects, tow hitch and trailer,
 * exhaust fire and smoke, lights, and the shift lamp last. The exported function reads the pedal
 * once and hands that value to both the pose and the exhaust, so they agree within a frame. The
 * pose starts from the burnout or from the track state, then receives pedal, tyres and driver.
 * Driver, free front-wheel spin and smoke peak live on the race record, made on first use and kept
 * between frames. A car without art metadata is not drawn at all.
 */
import {
  FUMACA_DZ,
  fumacaDaMontagem,
  fumacaDiesel,
  jatoWastegate,
  tremorChama,
  faiscasResto,
  forcaChama,
  ensaiaChamas,
  tipoChama,
  chamasEscape,
  pontaNaPose,
  pontaEscape,
  desenhaPneuFx,
  deformacaoPneu,
  pneusVis,
  type BocaEscape,
  type RodaNaTela,
} from "../../exhaust_wheels";
import { buildOf } from "../../save";
import {
  CARRETINHA,
  coresPiloto,
  desenhaCarretinha,
  desenhaEngateNoCarro,
  desenhaShiftCarro,
  ENGATE_ATRAS,
  estadoPilotoVis,
  posePiloto,
  semCapaceteEm,
  shiftCarroEstado,
  type TrajePiloto,
  traseiraDoCarro,
  drawCar,
  POSE_CARRO,
  rodaSprite,
  luzesCarroCen,
} from "../../art";
import { type ArteDoCarro, wheelSet } from "../../catalogue";
import { type Contexto, K } from "../../platform";
import { clamp, type EstadoDesenho, type EstadoCena, ganchos, type Race, MAN, carMetaKey } from "../../core";
import { estadoEmpinada, estadoTroca, fogoWg, type Sim, tem2Step, temCorteLargada } from "../../sim";
import { aqueceAosPoucos } from "../entry/driver-warm-up";
import { giroDaLuz, rpmDe } from "../run/engine-speed";
import { tpsPedido } from "../input";
import { RAIO_LIVRE } from "../rival/rival-trace";
import { CHAO_CA, xDoCarro } from "./scene-geometry";
import { rolaStage } from "../run/stage";
import { freando } from "../run/tyre-slide";

declare module "../../core/records" {
  interface Race {
    /** The player as driver. */
    _pil?: TrajePiloto;
    /** The front wheel as it spins freely in the air: angle, speed in rad/s, run time of the last frame. */
    _rf?: { ang: number; w: number; t: number; ar: boolean };
    /** Peak of the diesel smoke of the build. */
    _fumPico?: number;
  }
}

/** Front lift from which the wheel is off the road, art px, and s in which its spin fades. */
const NO_AR = 5;
/**
 * Time constant of an exponential decay: after 0.9 s about 37 % of the spin is left, after 1.8 s
 * about 14 %.
 */
const PERDE = 0.9;
/** s from a blow-up to a car covered in oil. */
const OLEO = 2.5;

/** Angle of the front wheel: in the air it keeps turning and slows down. */
function anguloDaFrente(R: Race): number {
  const { s } = R;
  const rf = (R._rf ??= { ang: 0, w: 0, t: s.time, ar: false });
  // The cap keeps a long gap between frames from turning the wheel by a leap, and a run time that
  // went backwards counts as no time.
  const dt = clamp(s.time - rf.t, 0, 0.1);
  rf.t = s.time;
  // On the road the simulated angle holds; clearing the flag makes the next lift start afresh.
  if (s.wheelie <= NO_AR) {
    rf.ar = false;
    return s.frontAng;
  }
  // Only the first frame in the air takes over angle and speed, so the picture doesn't jump; doing
  // it on later frames would undo the decay.
  if (!rf.ar) Object.assign(rf, { ar: true, ang: s.frontAng, w: s.v / RAIO_LIVRE });
  rf.ang += rf.w * dt;
  rf.w *= Math.exp(-dt / PERDE);
  return rf.ang;
}

/** The car over its burning tyres. */
const noBurnout = (R: Race): EstadoDesenho => ({
  wheelAng: R.burnAng,
  frontAng: R.freeAng,
  pitch: R.fritando * (R.s.c.kind === "rwd" ? 0.08 : -0.04),
});

function naPista(R: Race): EstadoDesenho {
  const { s, quebra } = R;
  // Metres still to roll into the beam, 1.2 as staging begins and 0 at its end. Divided by the
  // radius and taken off both wheel angles, they make the wheels turn with the rolling car.
  const falta = rolaStage(R);
  const empina = estadoEmpinada(s);
  // Broken suspension (2) outranks bent (1). Oil grows evenly with the time since the blow-up: 1 s
  // gives 0.4, and from 2.5 s on it stays at 1.
  return {
    wheelAng: s.wheelAng - falta / s.r,
    frontAng: anguloDaFrente(R) - falta / RAIO_LIVRE,
    pitch: s.pitch,
    zF: s.zF,
    zR: s.zR,
    wheelie: s.wheelie,
    empina,
    trasAlt: s.barraF && empina ? 0.6 * empina.traseira : undefined,
    danoSusp: s.emp?.quebrou ? 2 : s.emp?.empenou ? 1 : 0,
    danoPC: s.emp?.raspou ? 1 : 0,
    chute: s.chute,
    barHit: s.barHit,
    v: s.v,
    t: s.time,
    tiro: tremorChama(s),
    oleo: quebra ? Math.min(1, quebra.t / OLEO) : 0,
    pneuDef: deformacaoPneu(s),
  };
}

/** Everything of the player's car that the drawer needs. */
function estadoDoCarro(R: Race, pedal: number): EstadoDesenho {
  const { s, fase } = R;
  const largou = R.released !== null;
  const st = fase === "burnout" ? noBurnout(R) : naPista(R);
  // Once the car is released on the track the pedal no longer shakes it.
  st.vib = fase === "burnout" || !largou ? pedal : 0;
  st.tps = pedal;
  st.motorLigado = !s.broke;
  const pneus = pneusVis(s.id, s);
  if (pneus) st.pneus = pneus;
  R._pil ??= coresPiloto(semCapaceteEm(R.local));
  // Needs the outfit set just above, and stops at the launch.
  if (!largou) aqueceAosPoucos(s.id, s.b, R._pil);
  // In the lobby the car stays empty: the pose goes out without a driver.
  if (fase === "lobby") return st;
  st.piloto = R._pil;
  st.pil = posePiloto(s, estadoPilotoVis(s, s.b, s.id));
  return st;
}

function rodasNaTela(s: Sim, meta: ArteDoCarro, carX: number): RodaNaTela[] {
  return wheelSet(s.id, s.b).map((w) => {
    const folha = rodaSprite(meta.model, w, w.rim, w.tire);
    // Without a wheel picture the catalogue radius stands in, with a rim of 0.6 of it: 30 gives
    // 18.
    return { pos: w.pos, x: carX + w.cx, Rt: folha?.Rt ?? w.r, Ri: folha?.Ri ?? 0.6 * w.r };
  });
}

/** What hangs on the tow hitch. */
function reboque(g: Contexto, R: Race, carX: number): void {
  const { s, rebocando } = R;
  if (!ganchos.temEngate?.(s.b)) return;
  desenhaEngateNoCarro(g, s.id, s.b, carX, CHAO_CA);
  const tras = R.livre && rebocando && traseiraDoCarro(s.id, s.b);
  if (!tras) return;
  // Only the bracket is divided by K, since `carX` is already in scene pixels.
  const x = carX - (CARRETINHA.prancha + CARRETINHA.lanca + 6 + ENGATE_ATRAS - tras[0]) / K;
  desenhaCarretinha(g, x, CHAO_CA, {
    carga: { id: rebocando.id, b: buildOf(rebocando.id) },
    engatada: true,
    giro: (s.x - rolaStage(R)) / RAIO_LIVRE,
  });
}

/** Where the exhaust ends on the screen. */
interface Escape {
  boca: BocaEscape;
  ox: number;
  oy: number;
  meta: ArteDoCarro;
}

function fogo(g: Contexto, R: Race, { boca, ox, oy, meta }: Escape, fx: EstadoCena): void {
  const { s } = R;
  const { pal } = fx;
  const chama = { dono: s, forca: forcaChama(s), noite: pal?.ehNoite, chao: meta.ground, pal };
  if (R.released === null && temCorteLargada(s)) ensaiaChamas(s, boca, chama);
  // Leftover sparks are drawn only while no flame burns.
  if (s.flame > 0) chamasEscape(g, ox, oy, boca, { ...chama, tipo: tipoChama(s) });
  else faiscasResto(g, ox, oy, s, { chao: meta.ground, v: s.v, pal });
}

function fumacaDoDiesel(g: Contexto, R: Race, { boca, ox, oy }: Escape, fx: EstadoCena, pedal: number): void {
  const { s } = R;
  const queima = R.fase === "burnout";
  R._fumPico ??= fumacaDaMontagem(s.id, s.b, s.t);
  // In the burnout the smoke is at least the build's peak times the tyre spin: a peak of 0.8 at
  // half spin gives 0.4. Reverse gear turns the sign of the speed.
  fumacaDiesel(g, ox, oy, boca.todas ?? [boca], {
    dono: s,
    valor: Math.max(s.fumacaD ?? 0, queima ? R._fumPico * R.fritando : 0),
    v: queima ? R.burnV : s.gear < 0 ? -s.v : s.v,
    max: FUMACA_DZ.jogador,
    caso: !queima && s.em2s && tem2Step(s.E) ? "2step" : "",
    troca: !queima && estadoTroca(s).trocando,
    pedal,
    pal: fx.pal,
  });
}

function sopraEscape(g: Contexto, R: Race, meta: ArteDoCarro, carX: number, fx: EstadoCena, pedal: number): void {
  const { s } = R;
  const ponta = pontaEscape(s.id, s.b);
  // Without a known exhaust end there is no fire, wastegate jet or diesel smoke.
  if (!ponta) return;
  // Puts the art's ground row on the lane: with ground row 90 the art starts at row 202.
  const oy = CHAO_CA - meta.ground;
  const boca = pontaNaPose(ponta, POSE_CARRO, carX, oy);
  const saida = { boca, ox: carX, oy, meta };
  fogo(g, R, saida, fx);
  const { turbo } = s.E;
  // The jet is held shut while the wastegate itself feeds a flame.
  if (R.fase !== "burnout" && turbo && s.b.wgSaida === "baixo")
    jatoWastegate(g, carX, oy, boca, {
      dono: s,
      abre: s.flame > 0 && fogoWg(s) > 0 ? 0 : s.wgAbre,
      v: s.v,
      duas: turbo.bi || turbo.comp,
    });
  if (s.E.diesel) fumacaDoDiesel(g, R, saida, fx, pedal);
}

/** The lamp behind the windscreen that tells when to shift. */
function luzDeTroca(g: Contexto, R: Race, meta: ArteDoCarro, fx: EstadoCena): void {
  const { s, fase } = R;
  if (fase === "lobby" || fase === "fim") return;
  const rpm = fase === "burnout" ? R.burnRpm : rpmDe(s);
  // Only in the run does the lamp follow an engine speed of its own; elsewhere both values are the
  // same.
  const rpmLuz = fase === "run" ? giroDaLuz(s) : rpm;
  const luz = shiftCarroEstado({ rpm, rpmLuz, lim: s.t.limiter, shift: s.t.shift }, performance.now(), R);
  desenhaShiftCarro(g, s.id, s.b, meta, luz, !!fx.pal?.ehNoite);
}

/** The player's car with everything that belongs to it, `lead` px behind the anchor. */
export function desenhaCarroDoJogador(g: Contexto, R: Race, lead: number, fx: EstadoCena): void {
  const { s, fase } = R;
  const meta = MAN?.cars?.[carMetaKey(s.id, s.b)];
  if (!meta) return;
  const pedal = tpsPedido();
  const carX = xDoCarro(s, lead);
  const st = estadoDoCarro(R, pedal);
  drawCar(g, s.id, s.b, carX, CHAO_CA, st);
  // In the burnout the tyre effects get speed 0 instead of the simulated one.
  if (st.pneus) desenhaPneuFx(g, s, st.pneus, rodasNaTela(s, meta, carX), CHAO_CA, fase === "burnout" ? 0 : s.v);
  reboque(g, R, carX);
  sopraEscape(g, R, meta, carX, fx, pedal);
  luzesCarroCen(g, carX, CHAO_CA, meta, fx, freando(R));
  luzDeTroca(g, R, meta, fx);
}

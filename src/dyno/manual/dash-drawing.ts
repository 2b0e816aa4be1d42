/*
 * Turns the state of a driven run into readings and paints the car's own instruments from them. A
 * frame starts in `desenhaQuadroDino`, which has `leituras` work out the shared values once and
 * hands the same set to the parts in `PARTES`, so cluster, module and small gauges agree within a
 * frame. Positions come from `layQ`, where a null cell or a zero width means that the instrument
 * is absent. `D.partes` carries the progress of the staged first painting from frame to frame.
 */
import { DIESEL, type E, estadoTroca, luz2s, RPM_POR_RAD } from "../../sim";
import { clamp } from "../../core";
import { type Contexto, K } from "../../platform";
import {
  adiantaQuadro,
  adiantaPainelProgramavel,
  aparelho3Step,
  carcaraPainel,
  type DadosModulo,
  estiloQuadro,
  type FlagModulo,
  hallmeterPainel,
  incandAcesa,
  painelOriginal,
  podAcessorio,
  podEgt,
  podLambda,
  suporteCarcara,
  suporteModulo,
  telaRqDe,
} from "../../instruments";
import { keys } from "../../race";
import type { CarroDaBancada } from "../../save";
import { manometroBranco, vel } from "../../shell";
import { desenhaModuloRolo } from "../indash/module-dash-screen";
import { layoutQuadroDino } from "./dash-layout";
import { type DinoMan, gira } from "./run-record";

/** What every instrument is told in one frame. */
interface Leituras {
  /**
   * While false, engine speed is 0 and values such as ignition and injection fall back to fixed
   * resting figures.
   */
  vivo: boolean;
  rpm: number;
  /**
   * "N", "-" during a shift, or the gear counted from 1.
   */
  marcha: string;
  corte: boolean;
  lamRuim: boolean;
  /** Heat 0..1. */
  calor: number;
  /**
   * Never below 0: vacuum reads as no boost.
   */
  boost: number;
}

/**
 * The rev cut shows from 40 rpm below the limiter: with 7000 that is above 6960. Lean has two
 * bounds, 0.92 once boost passes 0.25 and 1.04 at any boost, and diesels are exempt. Heat runs
 * over 80 to 120 °C, so 100 °C gives 0.5.
 */
function leituras(D: DinoMan): Leituras {
  const { s, t, E, sens } = D;
  const vivo = gira(D);
  const rpm = vivo ? s.we * RPM_POR_RAD : 0;
  return {
    vivo,
    rpm,
    marcha: D.marcha === 0 ? "N" : s.shifting > 0 ? "-" : String(D.marcha),
    corte: vivo && rpm > t.limiter - 40,
    lamRuim: vivo && !E.diesel && ((s.lam > 0.92 && s.boost > 0.25) || s.lam > 1.04),
    calor: clamp((sens.tAgua - 80) / 40, 0, 1),
    boost: Math.max(0, s.boost),
  };
}

const giroDe = ({ t }: DinoMan, { rpm }: Leituras): { rpm: number; lim: number; shift: number } => ({
  rpm,
  lim: t.limiter,
  shift: t.shift,
});

/**
 * Road speed and water temperature do not depend on `vivo`: both still read true with the engine
 * off and the roller coasting.
 */
function quadro(g: Contexto, D: DinoMan, l: Leituras): void {
  const { s, sens, layQ } = D;
  const { x, y, w, h } = layQ.q;
  painelOriginal(g, x, y, w, h, {
    ...giroDe(D, l),
    estilo: layQ.estilo,
    rpmLuz: l.rpm,
    vel: vel(s.v),
    marcha: l.marcha,
    corte: l.corte,
    calor: l.calor,
    temp: sens.tAgua,
    comb: 0.62,
    lamRuim: l.lamRuim,
    freio: keys.brake || D.freioToque,
    quebrou: !!s.broke || D.quebrou,
    incand: !!D.E.diesel && l.vivo && incandAcesa(D),
    alerta: l.vivo && (s.knockFlash > 0 || s.leanFlash > 0 || s.misfire),
    trip: 0,
  });
}

/**
 * CORTE needs no check of `vivo`, since `leituras` has already included it; FLAT follows the shift
 * state alone.
 */
function luzes({ s }: DinoMan, { vivo, corte }: Leituras): FlagModulo[] {
  return [
    ["2STEP", vivo && luz2s(s), "#39ff14"],
    ["CORTE", corte, "#ff8c00"],
    ["FLAT", estadoTroca(s).corte, "#4ab8ff"],
    ["KNOCK", vivo && s.knockFlash > 0, "#ff2a2a"],
  ];
}

/**
 * The scale ends on a whole thousand at least 800 rpm above the higher limit: 7000 gives 7800,
 * hence 8000. `marchaN` is at least 1, so neutral counts as first gear there.
 */
function dadosDoModulo(D: DinoMan, l: Leituras): DadosModulo {
  const { s, t, E, sens, id } = D;
  return {
    ...giroDe(D, l),
    cfg: telaRqDe(id, !!E.turbo, !!E.diesel),
    ecu: E.ecu,
    diesel: !!E.diesel,
    turbo: !!E.turbo,
    rpmLuz: l.rpm,
    max: Math.ceil((Math.max(E.lim, t.limiter) + 800) / 1000) * 1000,
    marcha: l.marcha,
    marchaN: Math.max(1, D.marcha),
    nMarchas: s.gears.length,
    auto: false,
    vel: vel(s.v),
    boost: l.boost,
    tps: D.tps,
    lam: l.vivo ? s.lam : 1,
    lamRuim: l.lamRuim,
    adv: l.vivo ? s.adv : 0,
    corte: l.corte,
    calor: l.calor,
    tMotor: sens.tAgua,
    tAr: sens.tAr,
    oleo: sens.pOleo,
    comb: sens.pComb,
    bat: !l.vivo ? 12.2 : l.rpm > 900 ? 13.9 : 13.4,
    duty: l.vivo ? s.duty : 0,
    ms: l.vivo ? s.ms : 0,
    patina: 0,
    flags: luzes(D, l),
  };
}

/**
 * The layout grants a pod only to cars without a module. Diesels get exhaust temperature; the
 * others get lambda alone if a rev counter or 3-step unit already stands there, otherwise lambda
 * together with engine speed.
 */
function pod(g: Contexto, D: DinoMan, l: Leituras): void {
  const { pod: p } = D.layQ;
  if (!p) return;
  const { s, E } = D;
  const lam = { lam: l.vivo ? s.lam : 1, lamRuim: l.lamRuim };
  if (E.diesel)
    podEgt(g, p.x, p.y, p.w, p.h, {
      egt: l.vivo ? s.egt : 0,
      lim: E.diesel.egtLim,
      aviso: DIESEL.aviso,
    });
  else if (p.soLambda) podLambda(g, p.x, p.y, p.w, p.h, lam);
  else podAcessorio(g, p.x, p.y, p.w, p.h, { ...giroDe(D, l), ...lam, lambda: true });
}

function suporte(g: Contexto, { layQ }: DinoMan): void {
  const { x, y, w, h } = layQ.mod;
  if (w > 0) suporteModulo(g, x, y, w, h);
}

function modulo(g: Contexto, D: DinoMan, l: Leituras): void {
  const { x, y, w, h } = D.layQ.mod;
  if (w > 0) desenhaModuloRolo(g, x, y, w, h, dadosDoModulo(D, l), D);
}

/**
 * `pre` is 0 once launched, whatever `em3s` says; before that it is 2 while `em3s` holds and 1
 * otherwise.
 */
function acessorios(g: Contexto, D: DinoMan, l: Leituras): void {
  const { s, layQ } = D;
  const { giro, tres, mano, hall } = layQ;
  if (tres)
    aparelho3Step(g, tres.x, tres.y, tres.w, tres.h, {
      ...giroDe(D, l),
      burn: 0,
      pre: s.launched ? 0 : s.em3s ? 2 : 1,
    });
  pod(g, D, l);
  if (mano) manometroBranco(g, mano.x, mano.y, mano.r, l.boost);
  if (hall)
    hallmeterPainel(g, hall.x, hall.y, hall.r, {
      lam: l.vivo ? s.lam : 1,
      lamRuim: l.lamRuim,
      carga: l.vivo ? s.cargaMotor : 0,
      ligado: l.vivo && l.rpm > 300,
    });
  // Comes after the cluster because the layout lets the two overlap by `ov`.
  if (giro) carcaraPainel(g, giro, { ...giroDe(D, l), max: giro.max });
}

/** Paints the cluster of the car on the bench before somebody takes the driver's seat. */
export function* adiantaQuadroDino({ id, b, t }: CarroDaBancada, motor: E): Generator<void> {
  const estilo = estiloQuadro(id);
  const { w, h } = layoutQuadroDino(motor, estilo, b).q;
  yield* adiantaQuadro(w, h, { estilo, lim: t.limiter, shift: t.shift });
}

/**
 * Back to front: the holder must precede the screen that stands on it. The positions also count as
 * stages for `D.partes`, so reordering changes the staging too.
 */
const PARTES = [quadro, suporte, modulo, acessorios];

/** The module takes longest: what lies under its readings is painted in the frame before. */
const ANTES_DO_MODULO = PARTES.indexOf(modulo);

/**
 * One frame of the car's own instruments, on a canvas of `layQ`'s size. The first painting of each part takes a good part
 * of a frame: once the cluster is ready, they come one after the other.
 */
export function desenhaQuadroDino(c: HTMLCanvasElement, D: DinoMan): void {
  const g = c.getContext("2d");
  if (!g) return;
  const { layQ } = D;
  const l = leituras(D);
  // Sets the scale outright instead of multiplying it, so it does not build up from frame to
  // frame; from here on, coordinates are layout units.
  g.setTransform(K, 0, 0, K, 0, 0);
  g.clearRect(0, 0, layQ.W, layQ.H);
  g.imageSmoothingEnabled = false;
  if (layQ.giro) suporteCarcara(g, layQ.giro, layQ.q);
  // At 0 only the rev counter's holder is drawn, and the count does not advance here.
  if (!D.partes) return;
  for (const desenha of PARTES.slice(0, D.partes)) desenha(g, D, l);
  const { w, h } = layQ.mod;
  // With the present order this happens at 2: cluster and holder are drawn, the module's
  // background is prepared, and the next frame, at 3, draws the module itself.
  if (D.partes === ANTES_DO_MODULO && w > 0) adiantaPainelProgramavel(w, h, dadosDoModulo(D, l));
  // Goes on counting past the number of parts, which `slice` tolerates.
  D.partes++;
}

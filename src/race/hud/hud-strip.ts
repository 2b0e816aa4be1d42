/*
 * Lays out and paints the instrument strip of the race. desenhaTira bundles the context, the race,
 * the frame's readings and the layout into one Tira, hands it to a function per instrument, and
 * then records in HUDV.ult where things stood. Pieces that the layout leaves out return early. The
 * call order matters, both for what covers what and because seletor and marcha write the same
 * HUDV.cx. ensaiaTira runs the slow pieces beforehand, one per step.
 */
import { desenhaNitroHud } from "../nitrous/display";
import { posSeletorCx, medidasSeletorCx, estadoSeletorCx, desenhaSeletorCambio } from "../controls/gear-selector";
import { DIESEL } from "../../sim";
import { estadoNitro } from "../../powertrain";
import { OPC, type Contexto } from "../../platform";
import { type Race, S } from "../../core";
import {
  adiantaPainelProgramavel,
  adiantaQuadro,
  aparelho3Step,
  carcaraPainel,
  type DadosQuadro,
  estiloQuadro,
  hallmeterPainel,
  HUDV,
  incandAcesa,
  type LeituraTresStep,
  molduraPainel,
  painelOriginal,
  painelProgramavel,
  podAcessorio,
  podEgt,
  podLambda,
  podMarcha,
  quadroDe,
  relogioPainel,
  suporteCarcara,
  suporteModulo,
  suporteRegua,
  type AreaPainel,
} from "../../instruments";
import { manometroBranco } from "../../shell";
import { relogiosDe } from "../instrument-strip/fitted-gauges";
import { dadosDoModulo } from "./hud-module";
import { type LeiturasHud, leiturasDoHud } from "./hud-readings";
import { keys, usaPedais } from "../input";
import { areaPainel } from "../instrument-strip/instrument-layout";
import { naPagina, porUmMomento } from "../scene/screen-margins";
import { corrida } from "../state";

const LIGADO = 300;
/** °C above which the fan runs. */
const VENTOINHA = 92;
/**
 * Metres in one unit of the trip counter, by the player's speed unit.
 */
const METROS = { mph: 1609.34, kmh: 1000 };

/** One frame of the strip. */
interface Tira {
  g: Contexto;
  R: Race;
  l: LeiturasHud;
  A: AreaPainel;
}

const giroDe = ({ R, l }: Tira): { rpm: number; rpmLuz: number; lim: number; shift: number } => ({
  rpm: l.rpm,
  rpmLuz: l.rpmLuz,
  lim: R.s.t.limiter,
  shift: R.s.t.shift,
});

function moldura({ g, R, l, A }: Tira): void {
  if (!A.moldura) return;
  // A broken engine raises the alert and also switches the pump lamp off, even if its speed still
  // reads above the threshold.
  const quebrou = !!R.s.broke;
  molduraPainel(g, A.moldura, {
    farol: !!corrida?.noite || R._cen?.periodo === "noite",
    alerta: quebrou || R.escape || R.foul,
    bomba: !quebrou && l.rpm > LIGADO,
    vent: l.V.tMotor > VENTOINHA,
  });
}

function quadro(t: Tira): void {
  const { g, R, l, A } = t;
  const { s } = R;
  // `trip` is worked out in metres and then divided by the unit: 3.2 km of free drive in mph is
  // 3200 / 1609.34, about 1.99. In a run it starts from 0, since `s.x` below the line is cut off,
  // and in other phases it stays 0.
  const d: DadosQuadro = {
    ...giroDe(t),
    estilo: A.estilo,
    vel: l.vel,
    marcha: l.marcha,
    corte: l.corte,
    calor: l.calor,
    temp: l.V.tMotor,
    comb: 0.62,
    lamRuim: l.lamRuim,
    freio: keys.brake,
    quebrou: !!s.broke,
    oleoBaixo: l.V.oleoBaixo,
    incand: !!s.E.diesel && incandAcesa(s),
    alerta: s.knockFlash > 0 || s.leanFlash > 0 || s.misfire,
    trip: (R.livre ? R.livre.km * 1000 : R.fase === "run" ? Math.max(0, s.x) : 0) / METROS[OPC.unidade],
  };
  painelOriginal(g, A.x, A.y, A.w, A.h, d, A.mod);
}

function modulo({ g, R, l, A }: Tira): void {
  if (!A.mod) return;
  const { x, y, w, h } = A.mod;
  suporteModulo(g, x, y, w, h);
  painelProgramavel(g, x, y, w, h, dadosDoModulo(R, l));
}

function leituraTresStep(t: Tira): LeituraTresStep {
  const { R } = t;
  // In free drive, standing still takes the place of the tree phase; once launched, the device is
  // no longer armed.
  const armado = (R.fase === "tree" || !!R.livre?.parado) && !R.s.launched;
  // Both stages count from 0 to 2: idle, ready, and holding on the limiter for `burn` or with
  // `em3s` set for `pre`.
  return {
    ...giroDe(t),
    burn: R.fase !== "burnout" ? 0 : R.noCorte ? 2 : 1,
    pre: !armado ? 0 : R.s.em3s ? 2 : 1,
  };
}

function tresStep(t: Tira): LeituraTresStep | null {
  const { g, A } = t;
  if (!A.tres) return null;
  const { x, y, w, h, frente } = A.tres;
  if (frente) suporteModulo(g, x, y, w, h);
  const d = leituraTresStep(t);
  aparelho3Step(g, x, y, w, h, d);
  return d;
}

function seletor({ g, R, A }: Tira): void {
  const st = estadoSeletorCx(R);
  // Cleared before the early return, so that a box from an earlier frame doesn't linger. marcha
  // runs later and fills the field if it draws the gear.
  HUDV.cx = null;
  if (!st) return;
  st.esc = A.faixa.e < 1.6 ? 2 : 1;
  const { w, h } = medidasSeletorCx(st);
  const { x, y } = posSeletorCx(A, A.faixa, { w, h });
  HUDV.cx = { x, y, w, h };
  desenhaSeletorCambio(g, x, y, st);
}

function pod(t: Tira): void {
  const { g, R, l, A } = t;
  if (!A.pod) return;
  const { x, y, w, h, soLambda } = A.pod;
  const { diesel } = R.s.E;
  // Diesels get the EGT pod whatever the layout says about lambda; desenhaTira repeats this choice
  // in `podLambda` and `podEgt`.
  if (diesel) podEgt(g, x, y, w, h, { egt: R.s.egt, lim: diesel.egtLim, aviso: DIESEL.aviso });
  else if (soLambda) podLambda(g, x, y, w, h, { lam: R.s.lam, lamRuim: l.lamRuim });
  else podAcessorio(g, x, y, w, h, { ...giroDe(t), lam: R.s.lam, lamRuim: l.lamRuim, lambda: A.lambda });
}

/** Box of the gear, scene units, and its space to the neighbours. */
const MARCHA = { w: 30, h: 36, vao: 4 } as const;

/**
 * The gear stands on the pod beside the cluster, or after the last instrument; full rows carry it above. The module's
 * button keeps clear of it as of a selector.
 */
function marcha({ g, R, l, A }: Tira): void {
  const naAlavanca = A.faixa.toque && usaPedais();
  // The separate gear is dropped where it would be shown twice or has no place: with a module, on
  // the touch lever with pedals, with a converter gearbox, or in a cluster that has its own gear.
  if (A.mod || naAlavanca || R.s.cx.conv || quadroDe(A.estilo).comMarcha) return;
  const { w, h, vao } = MARCHA;
  const { pod, faixa, x0, total } = A;
  const fim = x0 + total;
  // With the strip ending at 210, the box needs 210 + 4 + 30 = 244. If `faixa.ate` is 250 it
  // stands at x = 214 on the base line; if it is 240 it moves to x = 180, above the cluster.
  const aoLado = !pod && fim + vao + w <= faixa.ate;
  const x = pod ? pod.x : aoLado ? fim + vao : fim - w;
  const base = pod ? pod.y - vao : aoLado ? faixa.base : A.y - vao;
  HUDV.cx = { x, y: base - h, w, h };
  podMarcha(g, x, base - h, w, h, l.marcha);
}

function relogios({ g, R, l, A }: Tira): void {
  const { E } = R.s;
  const { oleo, comb } = A.rel;
  if (A.mano) manometroBranco(g, A.mano.x, A.mano.y, A.mano.r, l.boost);
  if (oleo) relogioPainel(g, oleo.x, oleo.y, oleo.r, "oleo", l.V.oleo, l.V.oleoBaixo);
  if (comb) {
    const escala = E.injecao || E.turbo ? "comb8" : "comb1";
    relogioPainel(g, comb.x, comb.y, comb.r, escala, l.V.comb, l.V.combCaindo);
  }
}

function hallmeter({ g, R, l, A }: Tira) {
  if (!A.hall) return null;
  const { s } = R;
  const st = hallmeterPainel(g, A.hall.x, A.hall.y, A.hall.r, {
    lam: s.lam,
    lamRuim: l.lamRuim,
    carga: R.fase === "burnout" ? 1 : s.cargaMotor,
    ligado: !s.broke && l.rpm > LIGADO,
  });
  // The gauge's result is spread over its position, so the record in HUDV.ult holds both.
  return { ...A.hall, ...st };
}

function suporteDoGiro({ g, A }: Tira): void {
  if (A.giro) suporteCarcara(g, A.giro, A);
}

/**
 * `max` comes from the layout and is added after the engine-speed values. Without a tachometer the
 * falsy `giro` itself is returned and nothing is drawn.
 */
const contaGiros = (t: Tira) =>
  t.A.giro && { ...t.A.giro, ...carcaraPainel(t.g, t.A.giro, { ...giroDe(t), max: t.A.giro.max }) };

function regua({ g, A }: Tira): void {
  if (A.regua) suporteRegua(g, A.regua);
}

function nitro({ g, R, A }: Tira): void {
  const st = A.nitro && estadoNitro(R);
  // Needs both a place in the layout and a nitrous state; either one missing leaves the space
  // empty.
  if (A.nitro && st) desenhaNitroHud(g, A.nitro.x, A.nitro.y, st, { w: A.nitro.w });
}

const arrumada = porUmMomento<AreaPainel>();

/** Another car, other touch controls and the module's switch change it at once. */
const areaDe = ({ s }: Race): AreaPainel =>
  arrumada(
    () => areaPainel(s.E, OPC.hudModo === "simples", estiloQuadro(s.id), relogiosDe(s.E, s.b)),
    s,
    naPagina(".toque"),
    S?.telaMod,
  );

const tiraDe = (g: Contexto, R: Race, l: LeiturasHud): Tira => ({ g, R, l, A: areaDe(R) });

/** Pieces whose first painting takes a while. */
const DEMORADAS: readonly ((t: Tira) => unknown)[] = [
  quadro,
  moldura,
  modulo,
  tresStep,
  pod,
  hallmeter,
  relogios,
  regua,
  suporteDoGiro,
  contaGiros,
];

/** Paints the strip once, piece by piece, where nobody sees it. */
export function* ensaiaTira(g: Contexto, R: Race): Generator<void, void> {
  // The caller drives this generator, so the work can be spread over several frames; each yield
  // marks a point where it may pause.
  const { estilo, w, h } = areaDe(R);
  const { limiter: lim, shift } = R.s.t;
  yield* adiantaQuadro(w, h, { estilo, lim, shift });
  // The layout is asked for again because the car or the controls may have changed during the
  // pauses.
  const { mod } = areaDe(R);
  if (mod) {
    adiantaPainelProgramavel(mod.w, mod.h, dadosDoModulo(R, leiturasDoHud(R)));
    yield;
  }
  for (const pinta of DEMORADAS) {
    // Readings and layout are taken anew for each piece for the same reason. leiturasDoHud also
    // moves the smoothed pressure in HUDV, so the rehearsal isn't without effect on shared state.
    pinta(tiraDe(g, R, leiturasDoHud(R)));
    yield;
  }
}

/** Draws every instrument of the strip and notes where each one stood. */
export function desenhaTira(g: Contexto, R: Race, l: LeiturasHud): AreaPainel {
  const { s } = R;
  // One Tira serves the whole frame, so the pieces agree on layout and readings.
  const t = tiraDe(g, R, l);
  const { A } = t;
  // The bracket lies behind everything, the tachometer that it holds before everything.
  suporteDoGiro(t);
  moldura(t);
  quadro(t);
  modulo(t);
  // Kept for HUDV.ult, like the results of hallmeter and contaGiros, since they hold values as
  // well as places.
  const d3 = tresStep(t);
  seletor(t);
  pod(t);
  marcha(t);
  regua(t);
  const hall = hallmeter(t);
  relogios(t);
  nitro(t);
  const giro = contaGiros(t);

  const {
    estilo,
    x,
    y,
    w,
    h,
    mod,
    pod: P,
    tres,
    x0,
    total,
    rel,
    regua: trilho,
    sw,
    moldura: M,
    nitro: N,
    fora,
    mano,
  } = A;
  // The record is replaced as a whole, so nothing from an earlier layout survives, and `al` starts
  // empty each time.
  HUDV.ult = {
    estilo,
    quadro: { x, y, w, h },
    giro,
    mano,
    hall,
    mod,
    pod: P,
    podLambda: !!P && !s.E.diesel && A.lambda,
    podEgt: !!P && !!s.E.diesel,
    tres,
    d3,
    x0,
    total,
    rel,
    regua: trilho,
    sw,
    moldura: M,
    nitro: N,
    fora,
    V: l.V,
    al: [],
  };
  return A;
}

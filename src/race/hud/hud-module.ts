/*
 * Gathers what the engine-module screen needs from the race and from the frame's shared readings.
 * dadosDoModulo is the entry; it also moves the intake-air temperature kept in HUDV, so each call
 * has an effect and isn't a mere read.
 */
import { DIESEL, debitoDe, estadoTroca, luz2s } from "../../sim";
import { clamp, type Race } from "../../core";
import { type DadosModulo, ecuDaTela, type FlagModulo, HUDV, telaRqDe } from "../../instruments";
import type { LeiturasHud } from "./hud-readings";
import { pedalCorrida } from "../input";

/** The intake air warms up slowly, far more without an intercooler. */
function arDaAdmissao(R: Race, boost: number): number {
  const { E } = R.s;
  const fora = E.tAr ?? R.clima.temp;
  // Each call covers 4% of the way to the target. At 25 outside, boost 1 and no intercooler the
  // target is 25 + 6 + 24 = 55, so 25 becomes 26.2; with an intercooler the target is 40.
  HUDV.tAr += (fora + 6 + boost * (E.ic ? 9 : 24) - HUDV.tAr) * 0.04;
  return HUDV.tAr;
}

/**
 * The fifth lamp is EGT for diesels and KNOCK otherwise, so the count stays the same. TC compares
 * slip with a percentage: `tc` = 12 lights above 0.12.
 */
function luzes(R: Race, { corte }: LeiturasHud): FlagModulo[] {
  const { s } = R;
  const { tc } = s.t;
  const diesel = !!s.E.diesel;
  return [
    ["2STEP", R.fase === "tree" && s.em2s && luz2s(s), "#39ff14"],
    ["CORTE", corte, "#ff8c00"],
    ["FLAT", estadoTroca(s).corte, "#4ab8ff"],
    ["TC", s.E.modulo === 3 && tc > 0 && s.slip > tc / 100 && R.fase === "run", "#39ff14"],
    diesel ? ["EGT", (s.egtFlash ?? 0) > 0, "#ff2a2a"] : ["KNOCK", s.knockFlash > 0, "#ff2a2a"],
    ["COMB", s.reservFlash > 0, "#ff2a2a"],
  ];
}

/** What the engine-module screen shows. */
export function dadosDoModulo(R: Race, l: LeiturasHud): DadosModulo {
  const { s } = R;
  const { E, t } = s;
  const { diesel } = E;
  // `max` is the higher limit plus 800, rounded up to a full thousand: 7200 gives 8000, 7300 gives
  // 9000.
  return {
    cfg: telaRqDe(s.id, !!E.turbo, !!diesel),
    ecu: ecuDaTela(E),
    diesel: !!diesel,
    turbo: !!E.turbo,
    egt: s.egt,
    egtLim: diesel?.egtLim,
    egtAviso: DIESEL.aviso,
    debito: diesel ? debitoDe(E, t) : undefined,
    rpm: l.rpm,
    rpmLuz: l.rpmLuz,
    max: Math.ceil((Math.max(E.lim, t.limiter) + 800) / 1000) * 1000,
    lim: t.limiter,
    shift: t.shift,
    marcha: l.marcha,
    marchaN: R.fase === "burnout" ? 1 : s.gear + 1,
    nMarchas: s.gears.length || 5,
    auto: R.auto,
    vel: l.vel,
    boost: l.boost,
    tps: pedalCorrida(R),
    lam: s.lam,
    lamRuim: l.lamRuim,
    adv: s.adv,
    corte: l.corte,
    calor: l.calor,
    tMotor: l.V.tMotor,
    tAr: arDaAdmissao(R, l.boost),
    oleo: l.V.oleo,
    comb: l.V.comb,
    bat: s.broke ? 12.2 : l.rpm > 900 ? 13.9 : 13.4,
    duty: E.injecao ? s.duty : null,
    ms: E.injecao ? s.ms : null,
    patina: clamp(s.slip, 0, 1.5),
    flags: luzes(R, l),
  };
}

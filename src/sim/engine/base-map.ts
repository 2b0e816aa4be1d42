import type { Build, Tune } from "../../core";
import { arredonda, clamp, smooth } from "../../core/numbers";
import { potencia } from "../exact-math";
import { airTorque } from "./air-torque";
import { boostTarget } from "./boost";
import type { E } from "./engine";
import { gicIdeal, msEstequio } from "./fuel";
import { knockLimit, mbtAdv } from "./knock";
import { MAP_PTS, mapInterp, RPM_BANDS } from "./map-grids";
import { contaMarchas } from "./module-gears";
import { combSig, NM } from "./nitromethane";
import { engineSpec } from "./spec";
import { pressaoPolia } from "./superchargers";

/** Gear index that the maps are made for. */
const MARCHA = 3;

/** Rounds without leaving a −0 in the tune. */
const inteiro = (v: number): number => Math.round(v) + 0;

export interface OpcoesMapa {
  /** An engine to use instead of the build's. */
  E?: E;
  /** Target lambda under boost and without. */
  lamTurbo?: number;
  lamNA?: number;
  /** Degrees held back everywhere. */
  atraso?: number;
}

/** Highest boost that the tune can ask for, bar. */
function maiorBoost(id: string, b: Build, t: Tune, e: E): number {
  if (!e.turbo) return 0;
  if (e.turbo.mec) return pressaoPolia(e, t);
  const marchas = contaMarchas(id, b, t) ?? t.boostGear.length;
  return Math.max(e.spring + 0.1 * t.parafuso, ...t.boostGear.slice(0, Math.max(1, marchas)));
}

/** Fills the tune's jets, timing and maps from the engine's own physics, on the safe side; returns the tune. */
export function safeTune(id: string, b: Build, t: Tune, o: OpcoesMapa = {}): Tune {
  const e = o.E ?? engineSpec(id, b);
  const atraso = o.atraso ?? 0;
  const k = e.fuel.k;
  const lamT = (o.lamTurbo ?? 0.8) * k;
  const lamN = (o.lamNA ?? 0.88) * k;
  const lamAlvo = (map: number): number => lamN + (lamT - lamN) * smooth(map / 0.35);
  const ar = (rpm: number, boost: number): number => airTorque(e, rpm, boost).base;

  const jato = (1 + 0.1 * maiorBoost(id, b, t, e)) / (e.turbo ? lamT : lamN);
  t.gic = Math.round((gicIdeal(e) * potencia(jato, 1 / 1.6)) / 5) * 5;
  t.ponto = Math.max(0, (e.turbo ? 6 : 12) - Math.round(atraso / 2) - Math.round(NM.mbt * e.fuel.nm));
  t.ar = 150;

  const pk = clamp(e.cam.pk, 2500, t.limiter);
  t.injMap = MAP_PTS.map((m) => {
    const torque = ar(pk, Math.max(m, 0)) * (m < 0 ? 1 + 0.9 * m : 1);
    return arredonda(msEstequio(e, torque) / lamAlvo(m) + e.tMorto, 2);
  });

  t.injVtec = 0;
  if (e.vtec) {
    const troca = e.vtec.rpm;
    const boost = boostTarget(e, t, troca, MARCHA);
    t.injVtec = inteiro((ar(troca, boost) / Math.max(1, ar(troca - 1, boost)) - 1) * 100);
  }
  const extra = (rpm: number): number => (e.vtec && rpm >= e.vtec.rpm ? 1 + t.injVtec / 100 : 1);

  const boosts = RPM_BANDS.map((rpm) => boostTarget(e, t, rpm, MARCHA));
  t.injRpm = RPM_BANDS.map((rpm, i) => {
    const quer = msEstequio(e, ar(rpm, boosts[i])) / lamAlvo(boosts[i]) / extra(rpm) + e.tMorto;
    return inteiro(clamp((quer / mapInterp(t.injMap, boosts[i]) - 1) * 100, -40, 40));
  });

  const inclinacao = Math.max(6.5, 9.5 * e.icT.knock);
  t.ignMap = MAP_PTS.map((m) => (m <= 0 ? 0 : 0 - Math.round(inclinacao * m)));
  t.ignRpm = RPM_BANDS.map((rpm, i) => {
    const limite = knockLimit(e, rpm, boosts[i], lamAlvo(boosts[i])) - 2;
    const alvo = Math.min(mbtAdv(rpm, boosts[i], e), limite) - atraso;
    return inteiro(clamp(alvo - mapInterp(t.ignMap, boosts[i]), 0, 45));
  });

  t.lamAlvo = MAP_PTS.map((m) => arredonda(lamAlvo(Math.max(m, 0)), 2));
  t.sig = assinatura(b);
  if (e.fuel.nm) t.nmPct = e.fuel.pct;
  return t;
}

/** The careful map that new tunes, engine swaps and part changes get. */
export const mapaBase = (id: string, b: Build, t: Tune): Tune =>
  safeTune(id, b, t, { lamTurbo: 0.76, lamNA: 0.84, atraso: 4 });

/** What the maps depend on. Saves are repaired by the fifth field: the order is fixed. */
export function assinatura(b: Build): string {
  const partes = [b.bloco, b.comando, b.alim, b.turbo, b.bicos, combSig(b), b.ic];
  const coletor = b.coletorEsc;
  if (coletor && coletor !== "original" && coletor !== "turbo_ferro") partes.push(coletor);
  return partes.map((p) => p ?? "").join("|");
}

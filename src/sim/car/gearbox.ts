import { type Caixa, CAIXAS, CARS, CONV_PAD, CONVERSORES, caixaCambio, NM_REL, nmCaixaSerie } from "../../catalogue";
import { arredonda, type Build, clamp, linha, type Tune } from "../../core";
import type { E } from "../engine/engine";
import { boostTarget, engineTorque } from "../engine";
import type { Conversor, Cx, OpcoesSim, Sim } from "./record";
import { TROCA_FISICA } from "./shifting";

declare module "../../core/records" {
  interface Tune {
    /** Gearbox settings: ratios per gearbox, first gear of a planetary box, converter. */
    cx?: { rel?: Record<string, number[]>; prim?: number; conv?: string };
  }
}

/** Shift time in s by gear set. */
export const TROCA: Record<string, number> = { serie: 0.24, curto: 0.22, competicao: 0.12 };

/** Shift time with the race module, which cuts the engine by itself, s. */
const TROCA_M3 = { manual: 0.07, dog: 0.045 };

const RELACAO_CURTA = 1.12;
const RELACAO_MIN = 0.4;
const RELACAO_MAX = 5;

/** Ratios of a gearbox of `CAIXAS`: the tune's own when all of them are valid. */
export function relCx(t: Tune, k: string): number[] {
  const C = CAIXAS[k];
  const rel = linha(t.cx?.rel ?? {}, k);
  const total = C.marchas.length;
  const serve =
    Array.isArray(rel) &&
    rel.length <= total &&
    rel.length >= (C.ajustavel ? 4 : total) &&
    rel.every((r) => r >= RELACAO_MIN && r <= RELACAO_MAX);
  return serve ? rel : C.marchas;
}

/** First gear of a box that offers several. */
export function primeiraDe(t: Tune, C: Caixa): number {
  const primeiras = C.primeiras ?? C.marchas;
  const escolhida = t.cx?.prim;
  return escolhida !== undefined && primeiras.includes(escolhida) ? escolhida : primeiras[0];
}

/** Aftermarket converter in use. */
export function convDe(t: Tune): string {
  const conv = t.cx?.conv;
  return conv && Object.hasOwn(CONVERSORES, conv) ? conv : CONV_PAD;
}

/** Forward ratios of the fitted box. */
export function marchasDe(_id: string, b: Build, t: Tune): number[] {
  const k = caixaCambio(b);
  const curto = b.cambio === "curto";
  if (k === "serie") {
    if (b.cambio === "competicao" && t.gearsComp) return t.gearsComp;
    return t.gears.map((g, i) => g * (curto ? RELACAO_CURTA : 1) * (i === 0 ? 1.02 : 1));
  }
  const C = CAIXAS[k];
  if (C.ajustavel) return relCx(t, k);
  if (C.tipo === "manual") {
    if (b.cambio === "competicao") return relCx(t, k);
    return curto ? C.marchas.map((g) => arredonda(g * RELACAO_CURTA, 3)) : C.marchas;
  }
  return C.primeiras ? [primeiraDe(t, C), ...C.marchas.slice(1)] : C.marchas;
}

export function reDe(id: string, b: Build, t: Tune): number {
  const k = caixaCambio(b);
  if (k !== "serie") return CAIXAS[k].re ?? CAIXAS[k].marchas[0];
  return arredonda(0.94 * (CARS[id]?.gears?.[0] ?? t.gears?.[0] ?? 3.4), 2);
}

/** Torque rating of a new box, N·m. */
export function nmCaixa(id: string, b: Build): number {
  const k = caixaCambio(b);
  const set = linha(NM_REL, b.cambio) ?? 1;
  if (k === "serie") return Math.round(nmCaixaSerie(id) * set);
  const C = CAIXAS[k];
  return Math.round(C.tipo === "manual" ? C.nm * set : C.nm);
}

function conversorDe(C: Caixa, t: Tune, e: E): Conversor {
  const { stall, tr } =
    C.conv?.stall !== undefined ? { stall: C.conv.stall, tr: C.conv.tr ?? 2 } : CONVERSORES[convDe(t)];
  const boost = e.turbo?.mec ? boostTarget(e, t, stall, 0) : 0;
  const torque = Math.max(40, engineTorque(e, t, stall, 1, boost, null, 0).T);
  return { K: stall / Math.sqrt(torque), tr, stall, lockup: C.conv?.lockup ?? -1 };
}

/** Shift time of a fitted gearbox, s; `corta`: the race module cuts the engine by itself. */
export function tempoDeTroca(b: Build, corta: boolean): number {
  const k = caixaCambio(b);
  const C = k === "serie" ? null : CAIXAS[k];
  if (C?.tipo === "conv") return C.troca;
  if (corta) return TROCA_M3[C?.tipo ?? "manual"];
  const doJogo = linha(TROCA, b.cambio) ?? TROCA.serie;
  return !C ? doJogo : C.tipo === "manual" ? Math.min(C.troca, doJogo) : C.troca;
}

/** The gearbox of a car that is about to run. */
export function caixaSim(id: string, b: Build, t: Tune, e: E, opts: OpcoesSim): Cx {
  const k = caixaCambio(b);
  const C = k === "serie" ? null : CAIXAS[k];
  const tipo = C?.tipo ?? "manual";
  return {
    id: k,
    tipo,
    gears: marchasDe(id, b, t),
    re: reDe(id, b, t),
    conv: C && tipo === "conv" ? conversorDe(C, t, e) : null,
    trava: !!C?.trava,
    flat: tipo !== "manual",
    eta: C?.eta ?? 1,
    quedaTroca: tipo === "conv" ? (C?.quedaTroca ?? 0.25) : 0,
    nm: nmCaixa(id, b) * (0.6 + (0.4 * clamp(opts.condCx ?? 100, 0, 100)) / 100),
    rapido: tipo === "dog" || (tipo === "manual" && b.cambio === "competicao"),
    troca: tempoDeTroca(b, e.modulo === 3 && !TROCA_FISICA.ligado),
    botao: !C && !!CARS[id]?.trocaBotao,
  };
}

/** Ratio of the engaged gear. */
export const relMarcha = (s: Sim): number => (s.gear < 0 ? s.re || s.gears[0] : s.gears[s.gear]);

/** Engine rpm that the road speed gives through the engaged gear. */
export const wheelRpm = (s: Sim): number => ((s.v / s.r) * relMarcha(s) * s.final * 60) / (2 * Math.PI);

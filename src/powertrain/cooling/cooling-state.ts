import { type Build, clamp, linha, S } from "../../core";
import { buildOf, type Unidade } from "../../save";
import { type Sim, LIQUIDO, RADIADOR, arrefDe, motorAr } from "../../sim";
import { termoRodando } from "./running-heat";
import { nivelAgua, nivelOleo, OLEO_PARADO, tempInicial, termoGuardado } from "./saved-heat";

/** Cooling and oil of a car as its pictures and panels tell them. */
export interface EstadoArref {
  /** Cooled by air. */
  ar: boolean;
  /** Coolant level 0..1, null without water, and oil life 0..1. */
  agua: number | null;
  oleo: number;
  tAgua: number;
  tOleo: number;
  /** bar; 0 while nothing turns. */
  pOleo: number;
  fervendo: boolean;
  mangueira: "ok" | "estourada";
  vazando: boolean;
  liquido: string | null;
}

/** From the running car when there is one, else from what its last run left. */
export function estadoArref(id: Unidade, s?: Sim | null): EstadoArref {
  const b = s?.b ?? buildOf(id);
  const ar = motorAr(id, b);
  const r = termoRodando(s);
  const guardado = termoGuardado(id);
  const deHoje = guardado?.dia === S.dia ? guardado : undefined;
  const ini = tempInicial(id, b);
  const agua = ar ? null : clamp(r?.nivel ?? nivelAgua(id), 0, 1);
  const estourada = !ar && (r?.mang || !!guardado?.mang);
  return {
    ar,
    agua,
    oleo: r ? r.vida / 100 : nivelOleo(id),
    tAgua: r?.tAgua ?? deHoje?.a ?? ini,
    tOleo: r?.tOleo ?? deHoje?.o ?? ini + OLEO_PARADO,
    pOleo: r?.pOleo ?? 0,
    fervendo: !!r?.fervendo,
    mangueira: estourada ? "estourada" : "ok",
    vazando: estourada && (agua ?? 0) > 0.1,
    liquido: ar ? null : arrefDe(id, b).liquido,
  };
}

/** How the parts cool the car on the dyno: factor on the cooling, °C from which heat does harm, °C that the oil loses. */
export function arrefDino(id: string, b: Build): { k: number; ferve: number; oleo: number } {
  const a = arrefDe(id, b);
  const oleo = a.radOleo === "sim" ? -8 : 0;
  if (motorAr(id, b)) return { k: oleo ? 1.2 : 1, ferve: 112, oleo };
  const { troca, ferve } = linha(LIQUIDO, a.liquido) ?? LIQUIDO.aditivo;
  const k = (linha(RADIADOR, a.radiador) ?? RADIADOR.serie).k * troca;
  return {
    k: clamp(k / LIQUIDO.aditivo.troca, 0.25, 2.5),
    ferve: 112 + ferve - LIQUIDO.aditivo.ferve,
    oleo,
  };
}

import { arredonda, type Build, milhar, type Tune } from "../../core";
import { engineSpec, avancoDe, DIESEL, debitoDe, aPleno } from "../../sim";
import { linhaDeAviso, type Nivel } from "../panel-rows";

/** What a diesel does with its setup over the upper half of its speeds. */
export interface LeituraDiesel {
  /** Hottest exhaust, °C, and the speed where it is. */
  egt: number;
  rpm: number;
  /** Thickest smoke 0..1, richest lambda. */
  fumaca: number;
  lam: number;
  /** °C that the pistons take. */
  lim: number;
  /** Fuel quantity in force and the highest, % of the factory's. */
  debito: number;
  max: number;
  avanco: number;
  avMin: number;
  avMax: number;
  inj: "rail" | "mec";
  twostep: boolean;
}

/** Null for a petrol engine. */
export function leituraDiesel(id: string, b: Build, t: Tune): LeituraDiesel | null {
  const e = engineSpec(id, b);
  if (!e.diesel) return null;
  const fim = Math.min(e.lim, t.limiter);
  let [egt, rpm, fumaca, lam] = [0, 0, 0, 9];
  for (let giro = arredonda(fim * DIESEL.giroLeitura, -2); giro <= fim; giro += 100) {
    const r = aPleno(e, t, giro);
    if (r.egt > egt) [egt, rpm] = [r.egt, giro];
    fumaca = Math.max(fumaca, r.fumaca);
    lam = Math.min(lam, r.lam);
  }
  const { max, egtLim, avMin, avMax, inj, twostep } = e.diesel;
  return {
    egt: Math.round(egt),
    rpm,
    fumaca,
    lam,
    lim: egtLim,
    debito: Math.round(debitoDe(e, t) * 100),
    max: Math.round(max * 100),
    avanco: avancoDe(e, t),
    avMin,
    avMax,
    inj,
    twostep,
  };
}

/** The exhaust is hotter than the pistons stand; null while it isn't. */
export const escapeQuente = ({ egt, rpm, lim }: LeituraDiesel, turbo: boolean): string | null =>
  egt > lim
    ? `Escape a ≈ ${milhar(egt)} °C perto de ${milhar(rpm)} rpm: passa do que os pistões aguentam (≈ ${lim} °C). É diesel demais para o ar que entra: tire débito ou dê ar (${maisAr(turbo)}).`
    : null;

/** Where a diesel gets more air from. */
export const maisAr = (turbo: boolean): string =>
  turbo ? "mais pressão, turbina maior ou intercooler" : "uma turbina";

export function textoEgt(egt: number, lim: number): string {
  if (egt > lim) return "passa do que os pistões aguentam";
  if (egt > lim - DIESEL.aviso) return "no limite";
  return egt > lim - 110 ? "quente, mas seguro" : "folgado";
}

const textoFumaca = (fumaca: number): string =>
  fumaca > 0.6 ? "muita fumaça preta" : fumaca > 0.15 ? "fumaça preta" : "sem fumaça";

/** The read-out in a line; null for a petrol engine. */
export function avisoDiesel(id: string, b: Build, t: Tune): HTMLElement | null {
  const l = leituraDiesel(id, b, t);
  if (!l) return null;
  const nivel: Nivel = l.egt > l.lim ? "pe" : l.egt > l.lim - DIESEL.aviso ? "al" : "ok";
  return linhaDeAviso(
    "EGT",
    nivel,
    `Escape a ≈ ${milhar(l.egt)} °C no pior ponto (${milhar(l.rpm)} rpm), ${textoFumaca(l.fumaca)}. Os pistões aguentam ≈ ${l.lim} °C: ${textoEgt(l.egt, l.lim)}.`,
  );
}

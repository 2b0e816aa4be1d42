import { clamp } from "../../core/numbers";
import { FAISCA } from "../../catalogue";
import type { E } from "./engine";
import { climaKnock } from "./engine-climate";
import { lamEquiv } from "./fuel";
import { NM } from "./nitromethane";

type EfeitoIC = "calor" | "knock";
const efeito = (f: Record<EfeitoIC, number>, qual: EfeitoIC): number => (qual === "calor" ? f.calor : f.knock);

/** How the intercooler weakens heat or knock at this point; 1 without one. */
export function icMistura(e: E, rpm: number, boost: number, qual: EfeitoIC): number {
  if (!e.ic) return 1;
  const tipo = e.icT;
  let k = efeito(e.semGelo && tipo.semGelo ? tipo.semGelo : tipo, qual);
  if (tipo.apertado && e.icFab > 0) {
    const vazao = (((1 + Math.max(0, boost)) * rpm) / 1000) * e.vd;
    const passou = clamp((vazao / e.icFab - 1) / 0.5, 0, 1);
    k += (efeito(tipo.apertado, qual) - k) * passou;
  }
  if (tipo.soak && e.icQuente > 0) k += (1 - k) * tipo.soak * e.icQuente;
  return k;
}
export const icCalor = (e: E, rpm: number, boost: number): number => icMistura(e, rpm, boost, "calor");
export const icKnock = (e: E, rpm: number, boost: number): number => icMistura(e, rpm, boost, "knock");

/** Highest advance without knock, degrees. */
export function knockLimit(e: E, rpm: number, boost: number, lam: number): number {
  const rica = 0.85 - lamEquiv(e, lam);
  const calor = e.turbo ? Math.sqrt(e.turbo.calor) : 1;
  return (
    35 -
    9.5 * boost * icKnock(e, rpm, boost) * calor +
    e.fuel.oct +
    (rica > 0 ? 40 * rica : 0) -
    (rpm < 2500 ? 3 : 0) -
    8 * (e.calor - 1) +
    e.cab.frio +
    climaKnock(e) +
    e.cmd.knock
  );
}

/** Advance of best torque, degrees. */
export const mbtAdv = (rpm: number, boost: number, e?: E | null): number =>
  31 + (rpm > 3000 ? 2 : 0) - 6.5 * boost - NM.mbt * (e ? e.fuel.nm : 0);

/** Boost up to which individual coils fire cleanly, bar. */
export function limiteFaisca(e: E): number {
  const limite = e.fuel.nm ? FAISCA.limite.nitrometano : (FAISCA.limite[e.fuel.nome] ?? FAISCA.limite.gasolina);
  return e.amp ? limite + FAISCA.comAmp : limite;
}

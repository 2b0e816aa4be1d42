import { G } from "../units";
import { arredonda, type Build, clamp, type Tune } from "../../core";
import type { BarraF, Sim } from "./record";
import { EMPINA } from "./wheelie-tables";

declare module "../../core/records" {
  interface Tune {
    /** Height setting of an adjustable wheelie bar, 1..10. */
    barraAlt?: number;
  }
}

const virgula = (n: number): string => String(n).replace(".", ",");

/** What the wheelie bar of a front-drive car does at its height setting. */
export function modoBarraFwd(b: Build, t: Tune): Pick<BarraF, "modo" | "cm" | "folga"> {
  const { encosta, levanta, cmPorPonto } = EMPINA.fwd;
  const alt = b.barra === "ajustavel" ? clamp(t.barraAlt ?? 5, 1, 10) : encosta;
  if (alt > encosta) return { modo: "dedo", cm: 0, folga: arredonda((alt - encosta) * cmPorPonto, 1) };
  if (alt > levanta) return { modo: "encostada", cm: 0, folga: 0 };
  return { modo: "levanta", cm: arredonda((levanta - alt + 1) * cmPorPonto, 1), folga: 0 };
}

export function textoBarraFwd(b: Build, t: Tune): string {
  const { modo, cm, folga } = modoBarraFwd(b, t);
  if (modo === "dedo") return `rodinha a ${virgula(folga)} cm do chão`;
  return modo === "encostada" ? "encostada no chão" : `levanta a roda traseira ${virgula(cm)} cm`;
}

/** Front weight share with the rear wheels lifted. */
export const frenteBarraFwd = (frente: number): number => 1 - (1 - frente) / (1 + EMPINA.fwd.barraEnt);

/** Hangs the wheelie bar of a front-drive car on its record. */
export function iniciaBarraFwd(s: Sim, opts: { local?: string } = {}): void {
  s.barraF = null;
  const { b, c } = s;
  if (!EMPINA.ligado || c.kind !== "fwd" || s.awd || (b.barra !== "sim" && b.barra !== "ajustavel")) return;
  const { barraEnt, rol, rolAr, quica } = EMPINA.fwd;
  const { modo, cm, folga } = modoBarraFwd(b, s.t);
  const mg = s.mass * G;
  if (modo === "levanta") {
    s.frente = frenteBarraFwd(s.frente);
    s.N0 = mg * s.frente;
  }
  if (modo !== "dedo" && opts.local === "rua") s.mu *= quica;
  // The lifted rear tyres roll no more.
  const repouso = modo === "levanta" ? rolAr - 0.012 * (1 - s.frente) : modo === "encostada" ? rol : 0;
  s.barraF = {
    modo,
    cm,
    folga,
    ratio: 1 / (1 + barraEnt),
    encostada: modo !== "dedo",
    carga: modo === "levanta" ? 0.5 : 0,
    arrasto: repouso * mg,
    arrastoBase: repouso * mg,
    soltoK: cm > 0 ? clamp(0.5 + cm / 9, 0.5, 1) : 0,
  };
}

/** Load transfer that is left for the rear wheels once the bar bears on the ground, N. */
export function transfBarraFwd(s: Sim, transfer: number, mg: number): number {
  const B = s.barraF;
  if (!B) return transfer;
  if (transfer <= 0) {
    B.carga = B.modo === "levanta" ? 0.5 : 0;
    B.encostada = B.modo !== "dedo";
    B.arrasto = B.arrastoBase;
    return transfer;
  }
  if (B.modo !== "dedo") {
    B.carga = clamp(0.5 + transfer / (0.3 * mg), 0, 1);
    return transfer * B.ratio;
  }
  const livre = (B.folga / 12) * EMPINA.fwd.dedo * mg;
  const passa = Math.max(0, transfer - livre);
  B.encostada = passa > 0;
  B.carga = clamp(passa / (0.3 * mg), 0, 1);
  B.arrasto = B.encostada ? EMPINA.fwd.rol * mg : 0;
  return Math.min(transfer, livre) + passa * B.ratio;
}

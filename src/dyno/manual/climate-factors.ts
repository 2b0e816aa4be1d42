import { S } from "../../core";
import { salvar } from "../../save";

/** How a wheel power is corrected to a standard air. */
export const NORMAS = { sae: "SAE J1349", din: "DIN 70020", obs: "Observado" } as const;
export type Norma = keyof typeof NORMAS;

const ORDEM: readonly Norma[] = ["sae", "din", "obs"];

declare module "../../core/records" {
  interface Save {
    /** The correction that the dyno shows. */
    dinoNorma?: string;
  }
}

export interface CorrecaoClima {
  T: number;
  umid: number;
  p: number;
  /** Pressure of the dry air, hPa. */
  pd: number;
  sae: number;
  din: number;
  obs: number;
}

/** What the norms make of an air. */
export function correcaoClima({
  temp,
  umid,
  pressao,
}: {
  temp: number;
  umid: number;
  pressao?: number;
}): CorrecaoClima {
  const p = pressao || 1013;
  const vapor = (umid / 100) * 6.1078 * 10 ** ((7.5 * temp) / (temp + 237.3));
  const pd = p - vapor;
  return {
    T: temp,
    umid,
    p,
    pd: Math.round(pd),
    sae: 1.18 * (990 / pd) * Math.sqrt((temp + 273) / 298) - 0.18,
    din: (1013 / p) * Math.sqrt((temp + 273) / 293),
    obs: 1,
  };
}

const ehNorma = (n: unknown): n is Norma => typeof n === "string" && Object.hasOwn(NORMAS, n);

/** The norm in force. */
export const normaDino = (): Norma => (ehNorma(S.dinoNorma) ? S.dinoNorma : "sae");

export const fatorDino = (cf: { sae?: number; din?: number } | null | undefined, n: Norma): number =>
  (n !== "obs" && cf?.[n]) || 1;

/** On to the next norm. */
export function trocaNorma(): Norma {
  const n = ORDEM[(ORDEM.indexOf(normaDino()) + 1) % ORDEM.length];
  S.dinoNorma = n;
  salvar();
  return n;
}

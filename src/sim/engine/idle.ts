import type { Tune } from "../../core";
import { clamp } from "../../core/numbers";
import type { Sim } from "../car/record";
import { potencia, seno } from "../exact-math";
import type { E } from "./engine";
import type { ClimaMotor } from "./engine-climate";
import { gicIdeal, lamEquiv } from "./fuel";
import { recursosModulo } from "./module-kinds";
import { engineTorque } from "./torque";

export const LENTA = {
  /** Natural idle by cylinders, and what the wildest cam adds, rpm. */
  base: { 4: 900, 5: 880, 6: 800, 8: 750 } as Record<number, number | undefined>,
  cam: 350,
  /** Range and step of the owner's setting, rpm. */
  min: 600,
  max: 2000,
  passo: 50,
  /** Steps of the mixture trim either way, and lambda per step. */
  mist: 4,
  kMist: 0.035,
  /** Lambda where lean hunting and rich stumble begin, and how much further they are full. */
  pobre: [1.03, 0.13],
  rica: [0.8, 0.15],
  /** Idle lambda of a carburettor against its main jet. */
  carb: 0.97,
};

/** How an engine idles. */
export interface Lenta {
  /** rpm reached, aimed at, and natural to the engine. */
  rpm: number;
  alvo: number;
  natural: number;
  /** Cam lope, lean hunting and rich stumble, 0..1. */
  embola: number;
  caca: number;
  pesa: number;
  /** Misfire share, 0..0.12. */
  falha: number;
  /** Smoothness that injection and closed loop give. */
  lisa: number;
  lam: number;
  /** Mixture trim in use, steps. */
  mist: number;
  injecao: boolean;
  malha: boolean;
}

/** Lope of the cam, 0.15..1. */
export function embolaDe(e: E): number {
  const bravo = e.cam.lim * (e.vtec ? 0.3 : 1);
  return clamp(0.15 + 0.85 * potencia(Math.min(1, bravo / 1000), 0.75), 0.15, 1);
}

/** The engine's own idle, rpm. */
export const lentaNatural = (e: E): number =>
  Math.round(((LENTA.base[e.cil] ?? 900) + (LENTA.cam * (embolaDe(e) - 0.15)) / 0.85) / 10) * 10;

const alvoDe = (t: Tune, natural: number): number =>
  t.lentaRpm > 0 ? clamp(Math.round(t.lentaRpm), LENTA.min, LENTA.max) : natural;

function lentaDiesel(e: E, t: Tune): Lenta {
  const natural = e.M.somPerfil?.lenta ?? 750;
  const alvo = alvoDe(t, natural);
  const rail = e.diesel?.inj === "rail";
  return {
    rpm: alvo,
    alvo,
    natural,
    embola: rail ? 0.12 : 0.3,
    caca: 0,
    pesa: 0,
    falha: 0,
    lisa: rail ? 1 : 0.3,
    lam: 4,
    mist: 0,
    injecao: false,
    malha: false,
  };
}

/** Idle lambda before the trim. */
function lambdaLenta(e: E, t: Tune, alvo: number, clima?: ClimaMotor | null): number {
  if (!e.injecao) return t.gic > 0 ? potencia(gicIdeal(e) / t.gic, 1.6) * LENTA.carb : 0.92;
  const motor = clima?.temp === undefined ? e : { ...e, tAr: clima.temp };
  try {
    const { lam } = engineTorque(motor, t, alvo, 0.12, 0);
    return Number.isFinite(lam) ? lam : 0.92;
  } catch {
    return 0.92;
  }
}

/** How the engine idles with that tune; `clima` lends its air temperature to the module's compensation. */
export function lentaDe(e: E, t: Tune, clima?: ClimaMotor | null): Lenta {
  if (e.diesel) return lentaDiesel(e, t);
  const natural = lentaNatural(e);
  const alvo = alvoDe(t, natural);
  const mist = clamp(t.lentaMist || 0, -LENTA.mist, LENTA.mist);

  const limiteMalha = e.injecao && t.malha ? (recursosModulo(e.ecu)?.malha ?? 0) : 0;
  const corr = Math.min(1, limiteMalha / 0.15) * 0.9;
  const lam = lambdaLenta(e, t, alvo, clima) * (1 - LENTA.kMist * mist * (1 - corr));
  const lamE = lamEquiv(e, lam);
  const lisa = !e.injecao ? 0 : corr > 0.6 ? 1 : corr > 0 ? 0.6 : 0.3;

  const caca = clamp((lamE - LENTA.pobre[0]) / LENTA.pobre[1], 0, 1);
  const pesa = clamp((LENTA.rica[0] - lamE) / LENTA.rica[1], 0, 1);
  const baixa = clamp((natural - 120 - alvo) / 300, 0, 1);
  return {
    rpm: Math.round(alvo - (e.injecao ? 0.25 : 1) * (90 * pesa + 50 * caca)),
    alvo,
    natural,
    embola: clamp(embolaDe(e) * (1 + 0.5 * baixa) * (1 - 0.12 * lisa), 0, 1),
    caca,
    pesa,
    falha: clamp((0.03 * caca + 0.012 * pesa + 0.05 * baixa) * (1 - 0.7 * lisa), 0, 0.12),
    lisa,
    lam,
    mist,
    injecao: e.injecao,
    malha: corr > 0,
  };
}

/** Idle rpm after `tm` seconds: the engine hunts, lopes and stumbles around its idle. */
export function giroLenta(L: Lenta, tm: number): number {
  const w = 2 * Math.PI * tm;
  const engasgo = Math.max(0, seno(0.8 * w));
  const engasgo2 = engasgo * engasgo;
  const desvio =
    L.caca * (0.05 * seno(0.55 * w) + 0.02 * seno(1.27 * w + 1)) +
    L.embola * 0.016 * (seno(2.9 * w) + 0.6 * seno(4.3 * w + 2)) -
    L.pesa * 0.035 * engasgo2 * engasgo2;
  return L.rpm * (1 + desvio * (1 - 0.8 * L.lisa));
}

type ChaveLenta = "" | "caca" | "pesa" | "embola" | "treme" | "lisa" | "normal";

const TEXTO_LENTA: Record<ChaveLenta, string> = {
  "": "",
  caca: "caçando (mistura pobre)",
  pesa: "pesada (mistura rica)",
  embola: "embolada (comando bravo)",
  treme: "tremida (comando)",
  lisa: "lisa",
  normal: "normal",
};

/** What stands out in an idle; "" without one. */
export function textoLentaChave(L?: Lenta | null): ChaveLenta {
  if (!L) return "";
  if (L.caca > 0.25) return "caca";
  if (L.pesa > 0.25) return "pesa";
  if (L.embola > 0.65) return "embola";
  if (L.embola > 0.35) return "treme";
  return L.lisa >= 0.6 ? "lisa" : "normal";
}

export const textoLenta = (L?: Lenta | null): string => TEXTO_LENTA[textoLentaChave(L)];

/** Gives a simulated car its idle. */
export function ligaLenta(s: Sim): Sim {
  s.lenta = lentaDe(s.E, s.t);
  s.tLenta = 0;
  s.lentaEm = 0;
  return s;
}

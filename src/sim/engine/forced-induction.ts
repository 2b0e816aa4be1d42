import { turbo, wg } from "../../catalogue/parts/boost-parts";
import type { PecaTurbo } from "../../catalogue";
import { arredonda } from "../../core/numbers";
import { potencia } from "../exact-math";

/** A turbo or supercharger as the engine model reads it. */
export interface Sobrealimentacao {
  /** Compressor wheel, mm; 0 on belt-driven ones. */
  rotor: number;
  /** cv that its air feeds. */
  cap: number;
  /** Spool reference on a 1.8 litre engine, rpm. */
  s0: number;
  /** Response time, s. */
  tau: number;
  /** Heating of the charge against a plain turbine. */
  calor: number;
  /** Belt-driven: kind, bar with the stock pulley, share of the torque that the drive takes. */
  mec: boolean;
  tipo: "blower" | "centr" | null;
  bar: number;
  perda: number;
  /** Twin turbo of `n` equal turbines. */
  bi: boolean;
  n: number;

  /** Two turbines in series: `rotor`, `s0`, `tau`, `prA` are the small one's, the others the large one's. */
  comp: boolean;
  rotorB: number;
  s0B: number;
  tauB: number;
  /** Bar that each stage adds by itself. */
  prA: number;
  prB: number;

  /** Large supercharger, with losses and pulley rules of its own. */
  grande: boolean;
  /** Litres moved per turn with equal pulleys; 0 when the pressure comes from the screw. */
  desloc: number;
  /** Share of the moved air that becomes pressure. */
  eta: number;
  /** Highest rotor speed, rpm; 0 = no limit. */
  rotMax: number;
  /** Teeth of the stock pulleys: blower, crankshaft. */
  polPad: [number, number] | null;
  /** Range of the pulley screw. */
  passos: [number, number] | null;
  /** Screw compressor. */
  parafuso: boolean;
  tamB: number;
}

/** Every row is laid out alike, whatever its part tells: the torque model reads them faster so. */
const linhaDe = (p: Partial<Sobrealimentacao>): Sobrealimentacao => ({
  rotor: p.rotor ?? 0,
  cap: p.cap ?? 0,
  s0: p.s0 ?? 0,
  tau: p.tau ?? 0,
  calor: p.calor ?? 1,
  mec: p.mec ?? false,
  tipo: p.tipo ?? null,
  bar: p.bar ?? 0,
  perda: p.perda ?? 0,
  bi: p.bi ?? false,
  n: p.n ?? 1,
  comp: p.comp ?? false,
  rotorB: p.rotorB ?? 0,
  s0B: p.s0B ?? 0,
  tauB: p.tauB ?? 0,
  prA: p.prA ?? 0,
  prB: p.prB ?? 0,
  grande: p.grande ?? false,
  desloc: p.desloc ?? 0,
  eta: p.eta ?? 0.75,
  rotMax: p.rotMax ?? 0,
  polPad: p.polPad ?? null,
  passos: p.passos ?? null,
  parafuso: p.parafuso ?? false,
  tamB: p.tamB ?? 1,
});

/** A plain turbine of that compressor wheel, in mm. */
export const turbinaDe = (rotor: number): Sobrealimentacao =>
  linhaDe({
    rotor,
    cap: Math.round(330 * potencia(rotor / 50, 2.4)),
    s0: Math.round(2800 * potencia(rotor / 50, 1.05)),
    tau: arredonda(0.3 * potencia(rotor / 50, 1.1), 2),
  });

function biturbo(rotor: number): Sobrealimentacao {
  const uma = turbinaDe(rotor);
  return linhaDe({ ...uma, bi: true, n: 2, cap: uma.cap * 2, s0: Math.round(uma.s0 * potencia(2, 0.35) * 0.95) });
}

function compound(p: PecaTurbo): Sobrealimentacao {
  const a = turbinaDe(p.rotor ?? 0);
  const b = turbinaDe(p.rotorB ?? 0);
  return linhaDe({
    comp: true,
    rotor: a.rotor,
    rotorB: b.rotor,
    cap: Math.round(1.1 * b.cap),
    s0: Math.round(0.95 * a.s0),
    s0B: b.s0,
    tau: a.tau,
    tauB: arredonda(1.25 * b.tau, 2),
    prA: p.prA,
    prB: p.prB,
    calor: p.calor ?? 1.2,
  });
}

function porCorreia(p: PecaTurbo, tipo: "blower" | "centr"): Sobrealimentacao {
  const lobulos = tipo === "blower";
  const grande = p.grande ? p : null;
  return linhaDe({
    mec: true,
    tipo,
    cap: p.cap,
    bar: p.bar,
    perda: grande?.perda ?? (lobulos ? 0.24 : 0.16),
    calor: grande?.calor ?? (lobulos ? 1.35 : 1.12),
    s0: 900,
    tau: 0.04,
    grande: !!grande,
    desloc: grande?.desloc,
    eta: grande?.eta,
    rotMax: grande?.rotMax,
    polPad: grande?.polPad,
    passos: grande?.passos,
    parafuso: grande?.parafuso,
    tamB: grande?.tamB,
  });
}

function daPeca(p: PecaTurbo): Sobrealimentacao | null {
  if (p.tipo === "blower" || p.tipo === "centr") return porCorreia(p, p.tipo);
  if (p.tipo === "comp") return compound(p);
  if (!p.rotor) return null;
  if (p.tipo === "bi") return biturbo(p.rotor);
  return linhaDe({ ...turbinaDe(p.rotor), ...p.turbina });
}

/** Turbos and superchargers by part id. An engine copies its row before it changes it. */
export const TURBOS: Record<string, Sobrealimentacao> = {};
for (const p of turbo) {
  const T = daPeca(p);
  if (T) TURBOS[p.id] = T;
}

/** Base boost of the wastegates by part id, bar: springs, then the maps of the electronic ones. */
export const SPRING: Record<string, number> = { m04: 0.4, m07: 0.7, m10: 1, m14: 1.4, m20: 2 };
for (const p of wg) if (p.bar && !(p.id in SPRING)) SPRING[p.id] = p.bar;

import { clamp } from "../../core/numbers";
import type { GeometriaDoMotor } from "../../sim";
import { ehPerfil, PERFIS, type PerfilDaVoz } from "./profiles";

/** Displacement (L) and rev limit (rpm) of the engine that each profile was made of. */
const REF_SOM: Readonly<Record<string, readonly [number, number]>> = {
  ap: [1.78, 6600],
  boxer: [1.58, 5200],
  ohc: [1.6, 6200],
  fam2: [2, 6200],
  fam1: [2, 6300],
  c20xe: [2, 7000],
  s250: [4.09, 5600],
  s151: [2.47, 5000],
  v8: [4.95, 5800],
  s250i: [4.09, 5600],
  ea888: [1.98, 6500],
  k20: [2, 8200],
  cinco: [2, 7000],
  ea211: [1, 6300],
};
const REF_PADRAO = [2, 6500] as const;

/** Usual firing orders by cylinders, counted from 1 as they are stamped on an engine. */
const ORDENS: Readonly<Record<number, readonly number[] | undefined>> = {
  2: [1, 2],
  3: [1, 2, 3],
  4: [1, 3, 4, 2],
  5: [1, 2, 4, 5, 3],
  6: [1, 5, 3, 6, 2, 4],
  8: [1, 5, 4, 2, 6, 3, 7, 8],
  10: [1, 6, 5, 10, 2, 7, 3, 8, 4, 9],
  12: [1, 7, 5, 11, 3, 9, 6, 12, 2, 8, 4, 10],
};
const ORDEM_BOXER = [1, 4, 3, 2];
const ORDEM_PLANO = [1, 5, 2, 6, 3, 7, 4, 8];

const MULT_ALIM: Readonly<Record<string, number>> = {
  itb: 1.8,
  itb6: 1.8,
  itb8: 1.8,
  weber: 1.6,
  quad2: 1.25,
  carb2: 1.1,
  inj: 0.6,
};

/** How loud the engine breathes in through that induction. */
export const multAlim = (alim: string): number => (Object.hasOwn(MULT_ALIM, alim) ? MULT_ALIM[alim] : 1);

/** The profile closest to an engine that has none of its own. */
export function baseDoMotor(motor: GeometriaDoMotor | null, cil: number): string {
  if (motor && ehPerfil(motor.base)) return motor.base;
  if (motor?.layout === "boxer") return "boxer";
  if (cil >= 7) return "v8";
  if (cil === 6) return "s250";
  if (cil === 5) return "cinco";
  if (motor?.dohc) return "c20xe";
  return motor?.ohv ? "s151" : "ap";
}

/** Exhaust bank of every cylinder. */
function bancosDe(layout: string, n: number): number[] {
  const i = Array.from({ length: n }, (_, i) => i);
  if (layout !== "linha") return i.map((i) => (i < n / 2 ? 0 : 1));
  if (n === 4) return [0, 1, 1, 0];
  const primeiros = n === 5 ? 2 : Math.ceil(n / 2);
  return i.map((i) => (i < primeiros ? 0 : 1));
}

function ordemDe(motor: GeometriaDoMotor | null, layout: string, n: number): number[] {
  const emOrdem = Array.from({ length: n }, (_, i) => i + 1);
  let ordem = ORDENS[n] ?? emOrdem;
  if (n === 4 && layout === "boxer") ordem = ORDEM_BOXER;
  if (n === 8 && layout === "v" && motor?.plano) ordem = ORDEM_PLANO;
  if (motor?.ordem?.length === n) ordem = motor.ordem;
  return ordem.map((c) => clamp(c - 1, 0, n - 1));
}

/** Other cylinders, or another order, than those of the profile. */
function outraQueima(B: PerfilDaVoz, motor: GeometriaDoMotor | null, layout: string, n: number): Partial<PerfilDaVoz> {
  const emV = layout === "v";
  return {
    ordem: ordemDe(motor, layout, n),
    banco: bancosDe(layout, n),
    desvio: null,
    cruz: emV && n === 8 && !motor?.plano ? 1 : 0,
    bancoG: emV ? (B.bancoG ?? [1.25, 0.8]) : [1, 0.96],
    atraso: B.atraso ?? [0, emV ? 0.0007 : 0.0002],
  };
}

/** A larger engine has longer pulses and a deeper body, a smaller one a brighter exhaust. */
function outroTamanho(nome: string, B: PerfilDaVoz, { vd, lim }: GeometriaDoMotor, n: number): Partial<PerfilDaVoz> {
  const [litros, giro] = REF_SOM[nome] ?? REF_PADRAO;
  const cilindro = vd / n / (litros / B.cil);
  const t = clamp(litros / vd, 0.4, 2.5);
  const [hz, ganho, amortece] = B.corpo;
  return {
    tau: B.tau * clamp(cilindro ** 0.7, 0.6, 1.5),
    corpo: [clamp(hz * t ** 0.5, 45, 280), Math.min(0.8, ganho * t ** -0.8), amortece],
    abaf: B.abaf * t ** 0.3,
    abafC: B.abafC * t ** 0.2,
    ganho: B.ganho * t ** -0.15,
    L2: B.L2 * t ** -0.25,
    L3: B.L3 * t ** -0.25,
    folego: lim > 0 ? Math.max(3500, B.folego + clamp(lim - giro, -1500, 1500)) : B.folego,
  };
}

/** What kind of value a field holds: a list may be missing. */
const especie = (v: unknown): string => (v === null || Array.isArray(v) ? "lista" : typeof v);

/** The family's own changes, where the profile has such a field. */
function ajusta(perfil: PerfilDaVoz, ajuste: Readonly<Record<string, unknown>>): PerfilDaVoz {
  const campos = Object.entries(perfil).map(([campo, v]) => {
    const novo = Object.hasOwn(ajuste, campo) ? ajuste[campo] : undefined;
    return [campo, novo !== undefined && especie(novo) === especie(v) ? novo : v];
  });
  return Object.fromEntries(campos) as PerfilDaVoz;
}

/** The named profile as an engine of that geometry has it. */
export function perfilPorDados(nome: string, cil: number, motor: GeometriaDoMotor | null): PerfilDaVoz {
  const B = PERFIS[nome];
  const n = cil >= 1 && cil <= 12 ? cil : B.cil;
  const layout = motor?.layout ?? (nome === "boxer" ? "boxer" : nome === "v8" ? "v" : "linha");
  const novo: PerfilDaVoz = { ...B, cil: n };
  if (n !== B.cil || motor?.ordem?.length === n) Object.assign(novo, outraQueima(B, motor, layout, n));
  if (!motor) return novo;
  if (motor.vd > 0) Object.assign(novo, outroTamanho(nome, B, motor, n));
  if (motor.ar && !novo.vent) {
    novo.vent = [24, 1.75, 0.6];
    novo.tucho = Math.max(novo.tucho, 0.5);
  }
  if (motor.ohv) novo.tucho = Math.max(novo.tucho, 0.2);
  return motor.ajuste ? ajusta(novo, motor.ajuste) : novo;
}

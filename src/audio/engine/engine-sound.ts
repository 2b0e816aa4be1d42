import { type Familia, famDe, motorDo } from "../../catalogue";
import type { Build } from "../../core";
import { type E, embolaDe, engineSpec, temAlivio } from "../../sim";
import type { GeometriaDoMotor } from "../voice/message";
import { jeitoDaFamilia } from "./family-voice";

/** How a car's engine sounds, whatever it is doing: most of what its voice is told. */
export interface SomDoMotor {
  perfil: string;
  cil: number;
  /** 1 with a turbo that the exhaust drives, its wheel in mm, and 1 with two of them. */
  turbo: 0 | 1;
  rotor: number;
  bi: 0 | 1;
  /** Valves per cylinder. */
  valv: number;
  alim: string;
  /** Lope of the cam, 0.15..1. */
  bravo: number;
  /** 0 quiet .. 4 open. */
  escape: number;
  /** The wastegate blows through a pipe of its own. */
  wgBaixo: 0 | 1;
  /** Kind of a belt-driven supercharger: "blower", "centr" or "". */
  comp: string;
  /** rpm at which a variable cam switches; 0 without. */
  vtec: number;
  /** Vents through a blow-off valve. */
  alivio: boolean;
  /** null while no car is meant. */
  motor: GeometriaDoMotor | null;
}

/** How open the exhaust is. */
export function nivelEscape(b: Build | null | undefined, turbo: boolean): number {
  if (!b) return 0;
  if (b.saida === "aberto") return 4;
  if (b.saida && b.saida !== "traseira") return 3;
  if (turbo) return 2;
  return b.comando && b.comando !== "serie" ? 1 : 0;
}

const VALVULAS: Readonly<Record<string, number | undefined>> = { v20: 5, v16: 4 };

function geometria(fam: string, M: Familia, perfil: string, e: E): GeometriaDoMotor {
  const { cil, layout, ordem, somAjuste } = M;
  const ajuste = jeitoDaFamilia(fam, somAjuste);
  const chave = [
    fam,
    perfil,
    cil,
    layout,
    (ordem ?? []).join("-"),
    Math.round(e.vd * 100),
    Math.round(e.lim / 50),
    ajuste ? JSON.stringify(ajuste) : "",
  ];
  return {
    chave: chave.join("|"),
    base: somAjuste ? M.som : "",
    cil,
    layout,
    ordem: ordem ?? null,
    plano: false,
    vd: e.vd,
    lim: e.lim,
    ohv: M.comando === "OHV",
    dohc: M.comando === "DOHC",
    ar: M.refrig === "ar",
    ajuste,
  };
}

export function somDoMotor(id: string, b: Build, e: E = engineSpec(id, b)): SomDoMotor {
  const M = motorDo(id, b);
  const perfil = M.som === "s250" && e.injecao ? "s250i" : M.som;
  const T = e.turbo;
  const turbo = !!T && !T.mec;
  return {
    perfil,
    cil: M.cil,
    turbo: turbo ? 1 : 0,
    rotor: turbo ? T.rotor : 0,
    bi: T?.bi || T?.comp ? 1 : 0,
    valv: VALVULAS[b.cabecote] ?? M.valv,
    alim: b.alim ?? "",
    bravo: Math.round(embolaDe(e) * 1000) / 1000,
    escape: nivelEscape(b, turbo),
    wgBaixo: turbo && b.wgSaida === "baixo" ? 1 : 0,
    comp: (T?.mec && T.tipo) || "",
    vtec: e.vtec?.rpm ?? 0,
    alivio: temAlivio(e),
    motor: geometria(famDe(id, b), M, perfil, e),
  };
}

/*
 * Turns a car's build and engine data into the plain description that the engine voice plays from.
 * somDoMotor picks the profile and the charger, exhaust and valve values, and geometria adds the
 * engine's shape with a key that identifies it.
 */
import { type Familia, famDe, motorDo, saidaDoEscape, valvDoCabecote } from "../../catalogue";
import type { Build } from "../../core";
import { type E, embolaDe, engineSpec, temAlivio, type GeometriaDoMotor, type SomDoMotor } from "../../sim";
import { jeitoDaFamilia } from "./family-voice";

/** How open the exhaust is. */
export function nivelEscape(b: Build | null | undefined, turbo: boolean): number {
  if (!b) return 0;
  // The outlet's own level comes first; turbo and camshaft count only when it has none.
  const { ronco } = saidaDoEscape(b);
  if (ronco) return ronco;
  if (turbo) return 2;
  return b.comando && b.comando !== "serie" ? 1 : 0;
}

function geometria(fam: string, M: Familia, perfil: string, e: E): GeometriaDoMotor {
  const { cil, layout, ordem, somAjuste } = M;
  const ajuste = jeitoDaFamilia(fam, somAjuste);
  // Rounding lets tiny changes share a key: limits of 6590 and 6610 both give 132.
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
  // A mechanically driven charger isn't a turbo here: turbo and rotor stay 0, and its type goes
  // into comp instead.
  const turbo = !!T && !T.mec;
  return {
    perfil,
    cil: M.cil,
    turbo: turbo ? 1 : 0,
    rotor: turbo ? T.rotor : 0,
    bi: T?.bi || T?.comp ? 1 : 0,
    valv: valvDoCabecote(b.cabecote) ?? M.valv,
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

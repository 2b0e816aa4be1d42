import { alimInj, CARS, cilDe, famDe, MOTORES } from "../../catalogue";
import { type Build, ganchos } from "../../core";
import { type E, embolaDe, temAlivio } from "../../sim";

/** How an engine sounds, as the processor of engine voices takes it. */
export interface PerfilDeSom {
  perfil: string;
  /** 1 with a turbo that the exhaust drives. */
  turbo: 0 | 1;
  cil: number;
  /** Compressor wheel, mm; 0 without turbo. */
  rotor: number;
  /** Valves per cylinder. */
  valv: number;
  alim: string;
  /** Lope of the cam, 0.15..1. */
  bravo: number;
  /** 0 quiet .. 4 open. */
  escape: number;
  /** Kind of a belt-driven supercharger. */
  comp: string;
  bi: 0 | 1;
  /** rpm at which a variable cam switches; 0 without. */
  vtec: number;
  /** Vents through a blow-off valve. */
  alivio: boolean;
  /** Geometry of the engine, for a voice that has it. */
  motor?: object | null;
}

function nivelDoEscape(b: Build, turbo: boolean): number {
  if (b.saida === "aberto") return 4;
  if (b.saida && b.saida !== "traseira") return 3;
  if (turbo) return 2;
  return b.comando && b.comando !== "serie" ? 1 : 0;
}

const VALVULAS: Readonly<Record<string, number | undefined>> = { v20: 5, v16: 4 };

/** The profile that serves while the sound of engines has none of its own. */
export function perfilSomRival(id: string, b: Build, e: E): PerfilDeSom {
  const fam = famDe(id, b);
  const M = Object.hasOwn(MOTORES, fam) ? MOTORES[fam] : null;
  const perfil = M ? M.som || fam : CARS[id]?.cil === 6 ? "s250" : "ap";
  const turbo = !!e.turbo && !e.turbo.mec;
  return {
    perfil: perfil === "s250" && alimInj(b.alim) ? "s250i" : perfil,
    turbo: turbo ? 1 : 0,
    cil: cilDe(id, b),
    rotor: turbo ? e.turbo!.rotor : 0,
    valv: VALVULAS[b.cabecote] ?? M?.valv ?? 2,
    alim: b.alim ?? "",
    bravo: embolaDe(e),
    escape: nivelDoEscape(b, turbo),
    comp: (e.turbo?.mec && e.turbo.tipo) || "",
    bi: e.turbo?.bi ? 1 : 0,
    vtec: e.vtec?.rpm ?? 0,
    alivio: temAlivio(e),
  };
}

export const perfilDoRival = (id: string, b: Build, e: E): PerfilDeSom =>
  ganchos.somDoMotor?.(id, b, e) ?? perfilSomRival(id, b, e);

import type { Race } from "../../core";

import { type Nos, psiUtil } from "../../sim";

/** What the arm switch and the fire button show. */
export type EstadoChave = "purga" | "vazio" | "desarmado" | "ativo" | "armado";

export const TXT_EST_NITRO: Readonly<Record<EstadoChave, string>> = {
  purga: "PURGA",
  vazio: "VAZIO",
  desarmado: "DESARMADO",
  ativo: "ATIVO",
  armado: "ARMADO",
};

/** A bottle with no more than this doesn't open, kg. */
export const VAZIA = 0.02;

type ComNitro = Pick<Race, "s"> | null;

export function estadoChaveNitro(R: ComNitro): EstadoChave | null {
  const n = R?.s.nos;
  if (!n) return null;
  if (n.purga > 0) return "purga";
  if (n.kg <= VAZIA) return "vazio";
  if (!n.ligado) return "desarmado";
  return n.ativo > 0 ? "ativo" : "armado";
}

/** What the nitrous display reads. */
export interface EstadoNitro {
  armado: boolean;
  ativo: boolean;
  /** Share of the shot that is open. */
  nivel: number;
  purga: boolean;
  /** Pressure that still pushes, psi. */
  psi: number;
  kg: number;
  cap: number;
  modo: Nos["modo"];
  shot: number;
}

export function estadoNitro(R: ComNitro): EstadoNitro | null {
  const n = R?.s.nos;
  if (!n) return null;
  return {
    armado: n.ligado && n.kg > VAZIA,
    ativo: n.ativo > 0,
    nivel: n.ativo,
    purga: n.purga > 0,
    psi: Math.round(psiUtil(n)),
    kg: n.kg,
    cap: n.cap,
    modo: n.modo,
    shot: n.shot,
  };
}

/** What a press of the fire button does now. */
export function rotuloDisparo({ launched, nos }: Race["s"]): string {
  if (!launched) return "PURGA";
  if (!nos || nos.kg <= VAZIA) return "VAZIO";
  return nos.modo === "botao" ? "SEGURE" : "AUTO";
}

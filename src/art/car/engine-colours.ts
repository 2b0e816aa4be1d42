import { alimInj, CARS, ehITB, motorDo, part } from "../../catalogue";
import type { Build } from "../../core";

/** Colours that engine parts are painted in. */
export const CORES_PECA: Readonly<Record<string, string>> = {
  preto: "#1d1d22",
  grafite: "#3a3c44",
  vermelho: "#c8201a",
  azul: "#1f60c8",
  roxo: "#7a3aa8",
  dourado: "#d6a72e",
  laranja: "#ff8c00",
  verde: "#2f8a55",
  prata: "#b8bec8",
  branco: "#e8e6e0",
  bege: "#c9b68c",
};

/** Colour keys of fuel rail, pulleys, valve cover and plug leads. */
export interface CoresDoMotor {
  flauta: string;
  polia: string;
  tampa: string;
  cabo: string;
}

export const COR_PADRAO: Readonly<CoresDoMotor> = {
  flauta: "azul",
  polia: "dourado",
  tampa: "preto",
  cabo: "vermelho",
};

declare module "../../core/records" {
  interface Build {
    corCabo?: string;
    /** Set on a copy by those who ask for engine colours: the car whose engine it is. */
    _car?: string;
  }
}

/** Colours of an engine's parts; the valve cover is the engine family's own until it is painted. */
export function coresMotor(b: Build): CoresDoMotor {
  const daFamilia = b._car && b._car in CARS ? motorDo(b._car, b).corTampa : undefined;
  return {
    flauta: b.corFlauta || COR_PADRAO.flauta,
    polia: b.corPolia || COR_PADRAO.polia,
    tampa: b.corTampa || daFamilia || COR_PADRAO.tampa,
    cabo: b.corCabo || COR_PADRAO.cabo,
  };
}

export type Admissao = "itb" | "mufla" | "carb" | "cruzado" | "cruzado_turbo" | "plenum" | "plenum_turbo" | "inj";

/** What the intake of a build is, and whether two injectors feed each cylinder. */
export function admissaoDe(b: Build): [Admissao, boolean] {
  const turbo = !!b.turbo && b.turbo !== "none";
  const dupla = part("bicos", b.bicos)?.n === 2;
  if (ehITB(b.alim)) return ["itb", dupla];
  if (!alimInj(b.alim)) return [turbo ? "mufla" : "carb", false];
  if (b.coletor === "cruzado") return [turbo ? "cruzado_turbo" : "cruzado", dupla];
  if (b.coletor === "plenum" || turbo) return [turbo ? "plenum_turbo" : "plenum", dupla];
  return ["inj", false];
}

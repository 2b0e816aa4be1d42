import { motorDo, rotorTurbina } from "../../catalogue";
import { type Build, linha } from "../../core";
import { BOMBA_AGUA, CARTER, OLEO_TIPO, PADRAO_ARREF, RADIADOR, VENTOINHA } from "./cooling-tables";

/** Cooling and oil parts of a build. */
export interface PecasArref {
  radiador: string;
  ventoinha: string;
  liquido: string;
  mangueiras: string;
  corMangueira: string;
  bombaAgua: string;
  oleo: string;
  bombaOleo: string;
  carter: string;
  radOleo: string;
  respiro: string;
}

/** The engine is cooled by air. */
export function motorAr(id: string, b: Build): boolean {
  return motorDo(id, b).refrig === "ar";
}

/** The fan that the engine left the factory with. */
export const ventoinhaSerie = (id: string, b: Build): string => (motorDo(id, b).helice ? "helice" : "eletrica");

/** Cooling and oil parts in force. */
export function arrefDe(id: string, b: Build): PecasArref {
  const P = PADRAO_ARREF;
  return {
    radiador: b.radiador ?? P.radiador,
    ventoinha: b.ventoinha ?? ventoinhaSerie(id, b),
    liquido: b.liquido ?? P.liquido,
    mangueiras: b.mangueiras ?? P.mangueiras,
    corMangueira: b.corMangueira ?? P.corMangueira,
    bombaAgua: b.bombaAgua ?? P.bombaAgua,
    oleo: b.oleo ?? P.oleo,
    bombaOleo: b.bombaOleo ?? P.bombaOleo,
    carter: b.carter ?? P.carter,
    radOleo: b.radOleo ?? P.radOleo,
    respiro: b.respiro ?? P.respiro,
  };
}

/** Belt-driven superchargers have no turbine to measure. */
const temCompressor = (b: Build): boolean => !!b.turbo && b.turbo !== "none" && rotorTurbina(b.turbo) === 0;

/** The radiator that a build left without one needs. */
export function radiadorPara(_id: string, b: Build): string {
  const rotor = rotorTurbina(b.turbo);
  if (rotor >= 72 || temCompressor(b)) return "pista";
  return rotor >= 58 ? "aluminio" : "serie";
}

export const carterPara = (_id: string, b: Build): string =>
  rotorTurbina(b.turbo) >= 67 || temCompressor(b) ? "defletor" : "serie";

const potDe = (tabela: Record<string, { pot: number }>, id: string, serie: string): number =>
  (linha(tabela, id) ?? tabela[serie]).pot;

/** What fan, pump, oil and sump leave of the engine's power, against the factory's. */
export function kAcessorios(id: string, b: Build): number {
  const a = arrefDe(id, b);
  const k = (linha(OLEO_TIPO, a.oleo) ?? OLEO_TIPO.semi).atrito * potDe(CARTER, a.carter, "serie");
  if (motorAr(id, b)) return k;
  const ventoinha = potDe(VENTOINHA, a.ventoinha, "eletrica") / VENTOINHA[ventoinhaSerie(id, b)].pot;
  return ventoinha * potDe(BOMBA_AGUA, a.bombaAgua, "serie") * k;
}

/** kg that the radiator adds on the front axle. */
export const kgArref = (id: string, b: Build): number =>
  b.radiador && !motorAr(id, b) ? (linha(RADIADOR, b.radiador)?.kg ?? 0) : 0;

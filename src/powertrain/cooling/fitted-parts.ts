import { categoriaDe } from "../../rules";
import { motorDo, part, rotorTurbina } from "../../catalogue";
import { type Build, linha } from "../../core";
import { toast } from "../../shell";
import type { PecasArref } from "../hooks";
import { BOMBA_AGUA, CARTER, OLEO_TIPO, PADRAO_ARREF, RADIADOR, VENTOINHA } from "../../sim";
import { padraoPress } from "./charge-pipe-look";
import { sincAgua } from "./saved-heat";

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

/** Answers of the class test by content of the build: it may have to simulate the car. */
const ehDeRua = new Map<string, boolean>();
const MAX_RESPOSTAS = 50;
let classificando = false;

/** The build races in a Street class, where a car needs its radiator. */
export function categoriaStreet(id: string, b: Build): boolean {
  if (classificando) return false;
  const chave = id + JSON.stringify(b);
  const sabida = ehDeRua.get(chave);
  if (sabida !== undefined) return sabida;
  classificando = true;
  let street = false;
  try {
    const classe = categoriaDe(id, structuredClone(b));
    street = classe?.grupo === "st" || classe?.cod === "TST";
  } catch {
    // A car that can't be classed goes as it is.
  } finally {
    classificando = false;
  }
  if (ehDeRua.size >= MAX_RESPOSTAS) ehDeRua.clear();
  ehDeRua.set(chave, street);
  return street;
}

function devolveRadiador(id: string, b: Build): void {
  if (b.radiador !== "nenhum" || !categoriaStreet(id, b)) return;
  b.radiador = "serie";
  toast("Sem radiador só vale nas categorias de pista: o radiador de série voltou para o carro.", "al");
}

type CampoArref = keyof typeof PADRAO_ARREF;
const CAMPOS = Object.keys(PADRAO_ARREF) as CampoArref[];

const faltaNoBuild = (b: Build, campo: CampoArref): boolean =>
  campo === "corMangueira" ? !b.corMangueira : !part(campo, b[campo]);

/** Completes the cooling and oil parts of a build. Every look at a car asks for it: a complete one stays untouched. */
export function padraoArref(id: string, b: Build): Build {
  b.radiador ??= radiadorPara(id, b);
  b.carter ??= carterPara(id, b);
  devolveRadiador(id, b);
  for (const campo of CAMPOS) if (faltaNoBuild(b, campo)) b[campo] = PADRAO_ARREF[campo];
  if (!part("ventoinha", b.ventoinha)) b.ventoinha = ventoinhaSerie(id, b);
  if (b.mangueiras !== "silicone") b.corMangueira = "preto";
  padraoPress(b);
  sincAgua(id);
  return b;
}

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

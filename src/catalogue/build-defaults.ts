/*
 * Makes complete builds from a model id and keeps their parts consistent. `defaultBuild` lays the
 * model's factory parts over common defaults, `mkBuild` lays the caller's parts over that, and
 * both end in `normComb`, which fits pump and injectors to the final induction. The normalising
 * functions change the build they are given, so pass them one that may be altered.
 */
import { normDiesel } from "./diesel-fuel-system";
import type { Build } from "../core";
import { alimInj } from "./car-kind";
import { CARS } from "./car-models";
import { cilDe } from "./engine-of-car";
import { normSaida } from "./exhaust-exits";
import { normColetorEsc } from "./exhaust-headers";
import { bombaDoKit } from "./fuel-supply";
import { part } from "./parts";

export const cilDoBuild = (id: string, b: Partial<Build>): number => cilDe(id, b);

/** Makes pump and injectors suit the induction. Diesels have rules of their own. */
export function normComb(b: Build, cil?: number): Build {
  if (b.alim === "dz") return normDiesel(b);
  // Replaces only a pump that the catalogue doesn't know; a known one stays, even if it is small
  // for the engine.
  if (!part("bomba", b.bomba)) b.bomba = bombaDoKit(b, cil);
  // Comes before the catalogue check below, which turns an id it can't find into "b24".
  if (b.bicos === "b16x160") b.bicos = "b720";
  // An induction without injectors always ends with "nenhum", whatever was chosen; one that has
  // them never keeps it. A factory car with "inj" and no injectors named thus gets "b24".
  if (!alimInj(b.alim)) b.bicos = "nenhum";
  else if (b.bicos === "nenhum" || !part("bicos", b.bicos)) b.bicos = "b24";
  return b;
}

/** A new factory build of the model. */
export function defaultBuild(id: string): Build {
  const modelo = CARS[id];
  const b: Build = {
    bloco: modelo.bloco,
    internos: "serie",
    comando: "serie",
    alim: "carb",
    turbo: "none",
    wg: "m04",
    wgSaida: "junto",
    ic: "none",
    bomba: "serie",
    reserv: "serie",
    bicos: "nenhum",
    saida: "traseira",
    comb: "gas",
    nitro: "nao",
    aqNitro: "nao",
    ign: "cabos",
    step3: "nao",
    ecu: "none",
    emb: "serie",
    caixa: "serie",
    cambio: "serie",
    dif: "serie",
    tracao: "serie",
    ampIgn: "nao",
    kitSeg: "nao",
    cinto: "nao",
    banco: "serie",
    volanteDir: "serie",
    painelInt: "serie",
    alivioCab: "nao",
    extintor: "nao",
    chave: "nao",
    pneu: "rua",
    roda: "aco",
    suspF: "serie",
    suspR: "serie",
    caixaAr: "serie",
    chassi: "monobloco",
    engate: "nao",
    farol: "serie",
    vidro: "serie",
    para: "nao",
    gaiola: "nao",
    carroceria: "original",
    fibra: "original",
    cabecote: "serie",
    freio: "serie",
    peso: "none",
    visual: "serie",
    asa: "nao",
    spoiler: "nao",
    saia: "nao",
    tomada: "nao",
    volante: "serie",
    barra: "nao",
    tampa: "original",
    polias: "serie",
    coletor: "original",
    coletorEsc: "original",
    relTurbo: "nao",
    relOleo: "nao",
    relComb: "nao",
    relLambda: "nao",
    relGiro: "nao",
    modDiesel: "nao",
    avanco: "serie",
    aguaMet: "nao",
    paint: modelo.paint ?? (modelo.kind === "rwd" ? "marrom" : "branco"),
    motor: modelo.motor,
  };
  // Factory parts must be in place before `normComb`, which decides by the induction.
  return normComb(Object.assign(b, modelo.serie), modelo.cil);
}

/** A new build with the given parts, made consistent: how rivals, story cars and customers' cars come to be. */
export function mkBuild(id: string, pecas: Partial<Build> = {}): Build {
  // The copy is shallow: lists and objects inside `pecas`, such as `kits` or `medT`, are shared
  // with the caller.
  const b: Build = { ...defaultBuild(id), ...pecas };
  delete b.roupa;
  // Counted from the finished build, not from the model, because the given parts may bring another
  // engine.
  const cil = cilDoBuild(id, b);
  // `normComb` would keep the default pump, a valid part, so injectors given without a pump get a
  // matching one here. A pump that the caller names is left alone.
  if (pecas.bicos && !pecas.bomba) b.bomba = bombaDoKit(b, cil);
  normSaida(id, b);
  normColetorEsc(id, b);
  return normComb(b, cil);
}

/** Final drive in use. */
export const finalDe = (car: string, b: Partial<Build>): number => part("dif", b.dif)?.final ?? CARS[car].final;

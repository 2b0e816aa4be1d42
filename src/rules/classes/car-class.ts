import { CARS, ehAwd, ehProMod, part, tipoSobre } from "../../catalogue";
import { type Build, deUmaVez, type Tune } from "../../core";
import { efRoda, ehDiesel, copia, defaultTune, massaEixos, peakPower } from "../../sim";
import {
  type ClasseDoCarro,
  CATEGORIAS,
  DEGRAUS_CAT,
  FAIXAS_CAT,
  type LadoCat,
  nomeCategoria,
  ZONA_CAT,
} from "./car-class-table";
import { rivalTuneEmPartes } from "../rivals/rival-tune";
import { sobePor } from "./class-tie-breaks";

/** Power and mass that a car is classed by: engine cv, wheel cv, kg with the driver, and wheel cv per tonne. */
export interface ForcaDoCarro {
  cv: number;
  roda: number;
  kg: number;
  cvt: number;
}

export function cvtCategoria(id: string, b: Build, t: Tune): ForcaDoCarro {
  const kg = massaEixos(id, b, t).total;
  if (b.falta?.includes("motor")) return { cv: 0, roda: 0, kg: Math.round(kg), cvt: 0 };
  const { cv } = peakPower(id, b, t, { nitro: true });
  const roda = cv * efRoda(id, b);
  return { cv: Math.round(cv), roda: Math.round(roda), kg: Math.round(kg), cvt: Math.round((roda / kg) * 1000) };
}

type Motivo = ClasseDoCarro["motivos"][number];
type Achada = readonly [cod: string, ...motivos: Motivo[]];

const soUma = (cod: string, motivo: string): Achada => [cod, [0, motivo]];

/** What takes a car without a turbo out of the Street classes. */
function foraDoStreet(b: Build): string | null {
  if (b.nitro && b.nitro !== "nao") return "nitro";
  return b.comb === "nitrometano" ? "nitrometano" : null;
}

/** Classes that the kind of build alone decides. */
function pelaConstrucao(id: string, b: Build): Achada | null {
  const { classe } = CARS[id];
  if (classe === "FC") return soUma("FC", "Funny Car (chassi tubular com a carroceria de fibra que levanta)");
  if (classe) return soUma(classe, "dragster de motor traseiro");
  if (ehDiesel(id, b)) return soUma("DSL", "motor a diesel");
  if (ehProMod(b)) return soUma("PRO MOD", "pacote ProMod (chassi tubular e carroceria de fibra)");
  return ehAwd(b) ? soUma("AWD", "kit 4x4 integral") : null;
}

/** What sends a car straight to the top of its ladder. */
function direto(b: Build): string | null {
  if (b.chassi === "tubular") return "chassi tubular";
  if (!part("turbo", b.turbo)?.forcaLivre) return null;
  const tipo = tipoSobre(b);
  if (tipo === "comp") return "compound (não é turbina única)";
  return tipo === "bi" ? "bi-turbo grande" : "compressor por correia grande";
}

function pelaForca(lado: LadoCat, id: string, b: Build, cvt: number, fora: string | null): Achada {
  const limites = FAIXAS_CAT.cvt[lado];
  const n = limites.filter((limite) => cvt >= limite).length;
  const motivos: Motivo[] = [[n, `${cvt} cv/t na roda`]];
  if (fora && tipoSobre(b) === null) motivos.push([n, `aspirado com ${fora}: fora do Street`]);
  const proximo = limites[n];
  const sobe = proximo && cvt >= proximo * (1 - ZONA_CAT) ? sobePor(lado, n, id, b) : null;
  if (!sobe) return [DEGRAUS_CAT[lado][n], ...motivos];
  const falta = Math.round((1 - cvt / proximo) * 100);
  return [DEGRAUS_CAT[lado][n + 1], [n + 1, `${sobe} (a ${falta}% do limite)`], ...motivos];
}

function acha(id: string, b: Build, cvt: number): Achada {
  const certa = pelaConstrucao(id, b);
  if (certa) return certa;
  const lado: LadoCat = CARS[id].kind === "fwd" ? "D" : "T";
  const fora = foraDoStreet(b);
  if (tipoSobre(b) === null && !fora) return soUma(`ST-${lado}`, "aspirado");
  const motivo = direto(b);
  const topo = DEGRAUS_CAT[lado].length - 1;
  return motivo ? [DEGRAUS_CAT[lado][topo], [topo, motivo]] : pelaForca(lado, id, b, cvt, fora);
}

/** The class rule itself; throws on a build that no car could have. */
export function calculaCategoria(id: string, b: Build, t: Tune): ClasseDoCarro {
  const forca = cvtCategoria(id, b, t);
  const [cod, ...motivos] = acha(id, b, forca.cvt);
  return { cod, motivos, motivo: motivos[0][1], ...CATEGORIAS[cod], ...forca };
}

const MAX_CLASSES = 200;
const MAX_ACERTOS = 80;
const CACHE_CAT = new Map<string, ClasseDoCarro>();
const CACHE_TUNE_CAT = new Map<string, Tune>();

function guarda<V>(cache: Map<string, V>, max: number, chave: string, v: V): V {
  if (cache.size > max) cache.clear();
  cache.set(chave, v);
  return v;
}

/** It completes the build that it is given: that has to be a copy. */
function* acertoDoMecanico(id: string, b: Build): Generator<void, Tune> {
  try {
    return yield* rivalTuneEmPartes(id, b);
  } catch {
    return defaultTune(id, b);
  }
}

/** The settings that a mechanic would give this build. */
export const tuneMecanicoCat = (id: string, b: Build): Tune => deUmaVez(acertoDoMecanico(id, copia(b)));

const chaveDoCarro = (id: string, b: Build): string => `${id}|${JSON.stringify(b)}`;

/** Works out in parts what takes longest of a car's class without a tune; null when that is known. */
export function preparaCategoria(id: string, b: Build): Generator<void> | null {
  const carro = chaveDoCarro(id, b);
  const partes = function* (peca: Build): Generator<void> {
    guarda(CACHE_TUNE_CAT, MAX_ACERTOS, carro, yield* acertoDoMecanico(id, peca));
  };
  return CACHE_TUNE_CAT.has(carro) ? null : partes(copia(b));
}

/** The class of a car with its parts and its tune, the mechanic's without one; null when it has none. */
export function categoriaDe(
  id: string | null | undefined,
  b: Build | null | undefined,
  t?: Tune | null,
): ClasseDoCarro | null {
  if (!id || !b || !(id in CARS)) return null;
  try {
    const carro = chaveDoCarro(id, b);
    const acerto = t ?? CACHE_TUNE_CAT.get(carro) ?? guarda(CACHE_TUNE_CAT, MAX_ACERTOS, carro, tuneMecanicoCat(id, b));
    const chave = `${carro}|${JSON.stringify(acerto)}`;
    return CACHE_CAT.get(chave) ?? guarda(CACHE_CAT, MAX_CLASSES, chave, calculaCategoria(id, b, acerto));
  } catch (e) {
    console.warn("[categorias]", e);
    return null;
  }
}

/** For the time slip. */
export function linhaCategoria(id: string, b: Build, t: Tune): string {
  const cat = categoriaDe(id, b, t);
  return cat ? `${cat.cod} · ${nomeCategoria(cat.cod)}` : "—";
}

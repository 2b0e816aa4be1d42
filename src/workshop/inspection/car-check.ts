import { type Build, deUmaVez, type Tune } from "../../core";
import { CARS } from "../../catalogue";
import { defaultTune, predictETEmPartes } from "../../sim";
import { fichaCarroEmPartes } from "../window/car-sheet";
import {
  type Distancia,
  distanciaSeg,
  type Exigidos,
  exigidosSeg,
  type FaixaSeg,
  faixasSeg,
  faltaSeg,
  type ItemSeg,
} from "./safety-bands";

export interface VistoriaSeg {
  /** Predicted time in s and speed at the finish in km/h. */
  et: number;
  kmh: number;
  exig: Exigidos;
  falta: ItemSeg[];
  faixas: FaixaSeg[];
}

interface Previsao {
  et: number;
  kmh: number;
}

/** Predicted runs by car, distance and everything that is fitted and set: a changed car asks anew. */
const CACHE_SEG = new Map<string, Previsao>();
const CACHE_SEG_MAX = 200;

const KMH = 3.6;

const chaveSeg = (id: string, b: Build, t: Tune, dist: Distancia): string =>
  [id, dist, JSON.stringify(b), JSON.stringify(t)].join("|");

/** Nothing to inspect: no known car, or no engine in it. */
const semCarro = (id: string | null | undefined, b: Build | null | undefined): boolean =>
  !id || !(id in CARS) || !b || !!b.falta?.includes("motor");

/** The run that the inspection of a car asks for is known: inspecting it takes no time. */
export const vistoriaSabida = (id: string, b: Build, t: Tune, dist?: number | null): boolean =>
  semCarro(id, b) || CACHE_SEG.has(chaveSeg(id, b, t, distanciaSeg(dist)));

function* preveLonga(id: string, b: Build, t: Tune): Generator<void, Previsao> {
  const { etFim, vFim } = yield* predictETEmPartes(id, b, t, "pista", 402, "assistido");
  return { et: etFim, kmh: vFim * KMH };
}

/** The workshop shows the same run on its sheet. */
function* preveCurta(id: string, b: Build, t: Tune): Generator<void, Previsao> {
  const { et, vmax } = yield* fichaCarroEmPartes(id, b, t);
  return { et, kmh: vmax * KMH };
}

function* preve(id: string, b: Build, t: Tune, dist: Distancia): Generator<void, Previsao> {
  const chave = chaveSeg(id, b, t, dist);
  const pronta = CACHE_SEG.get(chave);
  if (pronta) return pronta;
  const previsao = dist === 402 ? yield* preveLonga(id, b, t) : yield* preveCurta(id, b, t);
  if (CACHE_SEG.size > CACHE_SEG_MAX) CACHE_SEG.clear();
  CACHE_SEG.set(chave, previsao);
  return previsao;
}

/** The inspection of a car by its predicted run, with a pause every few milliseconds. */
export function* segDoCarroEmPartes(
  id: string | null | undefined,
  b: Build | null | undefined,
  t?: Tune | null,
  dist?: number | null,
  minimo?: string,
): Generator<void, VistoriaSeg> {
  if (!id || !(id in CARS) || !b || b.falta?.includes("motor"))
    return { et: 0, kmh: 0, exig: {}, falta: [], faixas: [] };
  const { et, kmh } = yield* preve(id, b, t ?? defaultTune(id, b), distanciaSeg(dist));
  return {
    et,
    kmh,
    exig: exigidosSeg(et, kmh, dist),
    falta: faltaSeg(b, et, kmh, dist, minimo),
    faixas: faixasSeg(et, kmh, dist),
  };
}

/** The inspection of a car by its predicted run; `minimo` is a safety kit that a class rule asks at any time. */
export const segDoCarro = (...o: Parameters<typeof segDoCarroEmPartes>): VistoriaSeg =>
  deUmaVez(segDoCarroEmPartes(...o));

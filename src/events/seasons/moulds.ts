import { CARS, mkBuild } from "../../catalogue";
import { arredonda, type Build, deUmaVez, rng, type Tune } from "../../core";
import { LEN402, predictETEmPartes, safeTune } from "../../sim";
import { pilotoCBAEmPartes } from "../national/series-drivers";
import { DEGRAUS, rivalTuneEmPartes } from "../../rules";
import { MOLDES_PROPRIOS_GC } from "./mould-builds";
import { type CatGc, classeGc } from "./season-tables";

interface Carro {
  car: string;
  b: Build;
  t: Tune;
}

/** A reference car of a class: the cast drives copies of it. */
export interface MoldeGc extends Carro {
  /** What it runs, s. */
  et201: number;
  et402: number | null;
}

type Candidato = () => Generator<void, Carro>;

/** Drivers of each national class whose cars are copied. */
const DE_CADA = 2;

/** Slower cars race nowhere, s. */
const LENTO_201 = 40;
const LENTO_402 = 60;

function* acertado(car: string, pecas: Partial<Build>, t: Partial<Tune> | undefined): Generator<void, Carro> {
  const b = mkBuild(car, { ...pecas });
  return { car, b, t: yield* rivalTuneEmPartes(car, b, { ...t }) };
}

const doNacional =
  (cba: string, i: number): Candidato =>
  () =>
    pilotoCBAEmPartes(cba, i, rng(cba.length * 7919 + i * 131 + 17));

function candidatos(cat: CatGc): Candidato[] {
  const { cba, indice } = classeGc(cat);
  if (cba) return cba.flatMap((chave) => Array.from({ length: DE_CADA }, (_, i) => doNacional(chave, i)));
  if (indice) {
    const aspirados = DEGRAUS.filter(({ b }) => !b.turbo || b.turbo === "none");
    return aspirados.map(
      ({ car, b }) =>
        () =>
          acertado(car, b, undefined),
    );
  }
  return (MOLDES_PROPRIOS_GC[cat] ?? [])
    .filter(({ car }) => car in CARS)
    .map(({ car, pecas, t }) => {
      return function* () {
        const carro = yield* acertado(car, pecas, t);
        safeTune(car, carro.b, carro.t);
        return carro;
      };
    });
}

function* mede({ car, b, t }: Carro, cat: CatGc): Generator<void, MoldeGc | null> {
  const { et } = yield* predictETEmPartes(car, b, t, "pista");
  if (et >= LENTO_201) return null;
  const longe = classeGc(cat).dist === 402 ? (yield* predictETEmPartes(car, b, t, "pista", LEN402)).etFim : LENTO_402;
  return { car, b, t, et201: arredonda(et, 3), et402: longe < LENTO_402 ? arredonda(longe, 3) : null };
}

const MOLDES = new Map<CatGc, MoldeGc[]>();

/** The reference cars of a class, in parts: up to a dozen cars are set up and run. */
export function* moldesEmPartes(cat: CatGc): Generator<void, MoldeGc[]> {
  const prontos = MOLDES.get(cat);
  if (prontos) return prontos;
  const moldes: MoldeGc[] = [];
  for (const candidato of candidatos(cat)) {
    try {
      const molde = yield* mede(yield* candidato(), cat);
      if (molde) moldes.push(molde);
    } catch (e) {
      console.warn(`campeonatos: molde da ${cat} fora da lista`, e);
    }
  }
  MOLDES.set(cat, moldes);
  return moldes;
}

export const moldesGc = (cat: CatGc): MoldeGc[] => deUmaVez(moldesEmPartes(cat));

/** They are worked out: asking for them takes no time. */
export const temMoldes = (cat: CatGc): boolean => MOLDES.has(cat);

import { CARS, mkBuild, PARTS, PINTURAS } from "../../catalogue";
import { arredonda, type Build, deUmaVez, pick, type Tune } from "../../core";
import {
  LEN402,
  massaEixos,
  predictETEmPartes,
  reservDeRival,
  safeTune,
  seguraFrenteEmPartes,
  SEM_TEMPO,
} from "../../sim";
import { segDoCarroEmPartes } from "../../workshop";
import { REGRAS, rivalTuneEmPartes } from "../../rules";
import { MOLDES_CBA, type MoldeCBA } from "./series-moulds";
import { distCBA, NOMES_CBA, RODAS_CBA } from "./series-tables";

/** A driver of a national class. */
export interface PilotoCBA {
  nome: string;
  char: null;
  car: string;
  b: Build;
  t: Tune;
  /** Typical time over the distance of the class, s, and how far runs spread around it, as a share. */
  et: number;
  cons: number;
  /** Typical reaction, s. */
  reacao: number;
}

/** What is drawn of a driver; the car is still to be set up. */
interface Sorteado extends Pick<PilotoCBA, "nome" | "char" | "car" | "b" | "cons" | "reacao"> {
  /** Bar; null where the car has its factory engine. */
  boost: number | null;
}

const entre = (r: () => number, [de, ate]: readonly [number, number]): number => de + (ate - de) * r();

/** Draws a driver: the order of the draws decides who it is. */
export function sorteiaCBA(cat: string, k: number, r: () => number): Sorteado {
  const { carros, b: pecas, carrocerias, nm, boost }: MoldeCBA = MOLDES_CBA[cat];
  const car = carros[k % carros.length];
  const b = mkBuild(car, structuredClone({ ...pecas, visual: "prep" }));
  b.paint = pick(r, PINTURAS);
  b.roda = pick(r, RODAS_CBA);
  if (carrocerias) b.carroceria = pick(r, carrocerias);
  if (nm) b.nmPct = Math.round(entre(r, nm) / 5) * 5;
  const bar = boost ? arredonda(entre(r, boost), 1) : null;
  const nome = NOMES_CBA[(k * 5 + Math.floor(r() * 16)) % 16];
  return { nome, char: null, car, b, boost: bar, cons: entre(r, [0.015, 0.05]), reacao: entre(r, [0.05, 0.17]) };
}

const LASTRO_KG = 10;
const LASTRO_VEZES = 16;
const PESO_MINIMO = /^peso mínimo (\d+)/;

/** Ballast up to the minimum weight of the class. */
function* poeLastro(cat: string, { car, b }: Sorteado, t: Tune): Generator<void> {
  // The inspection asks for a run of the car: in parts, so that the check below finds it done.
  yield* segDoCarroEmPartes(car, b, t, 201);
  const minimo = REGRAS[cat].checa(b, car, t).map((falta) => Number(PESO_MINIMO.exec(falta)?.[1]) || 0);
  const pede = Math.max(0, ...minimo);
  for (let n = 0; n < LASTRO_VEZES && massaEixos(car, b, t).total < pede; n++) t.lastro = (t.lastro || 0) + LASTRO_KG;
}

/** What a car that lifts its front too far loses against one that doesn't, s. */
const EMPINOU = 90;

/** The final drive with the best run; the time of that run, s. */
function* escolheFinal(cat: string, { car, b }: Sorteado, t: Tune): Generator<void, number> {
  const longa = distCBA(cat) === 402;
  const { kind } = CARS[car];
  const finais = [t.final, ...PARTS.dif.flatMap(({ fam, final }) => (fam === kind && final ? [final] : []))];
  let melhor = { nota: Infinity, et: SEM_TEMPO, t };
  for (const final of finais) {
    const copia = { ...structuredClone(t), final };
    const corre = () => predictETEmPartes(car, b, copia, "pista", longa ? LEN402 : null);
    let p = yield* corre();
    if (p.empFora && (yield* seguraFrenteEmPartes(car, b, copia))) p = yield* corre();
    const et = longa ? p.etFim : p.et;
    const nota = et + (p.empFora ? EMPINOU : 0);
    if (nota < melhor.nota) melhor = { nota, et: et < SEM_TEMPO ? et : p.et, t: copia };
  }
  Object.assign(t, melhor.t);
  return melhor.et;
}

/** Sets up the car of a drawn driver, in parts. */
export function* preparaCBA(cat: string, s: Sorteado): Generator<void, PilotoCBA> {
  const { boost, ...p } = s;
  const { car, b } = p;
  const t = yield* rivalTuneEmPartes(car, b, { ...MOLDES_CBA[cat].t });
  if (boost !== null) t.boostGear = [0.8 * boost, 0.93 * boost, boost, boost, boost];
  t.parafuso = 0;
  safeTune(car, b, t);
  b.reserv = reservDeRival(car, b, t);
  yield* poeLastro(cat, s, t);
  return { ...p, t, et: arredonda(yield* escolheFinal(cat, s, t), 3) };
}

/** `pilotoCBA` with a pause every few milliseconds. */
export const pilotoCBAEmPartes = (cat: string, k: number, r: () => number): Generator<void, PilotoCBA> =>
  preparaCBA(cat, sorteiaCBA(cat, k, r));

/** Driver `k` of a national class, with a car of its own; `r` decides who it is. */
export const pilotoCBA = (...o: Parameters<typeof pilotoCBAEmPartes>): PilotoCBA => deUmaVez(pilotoCBAEmPartes(...o));

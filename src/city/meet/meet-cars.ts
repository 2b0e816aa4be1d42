import { carroPronto } from "../../art";
import {
  completaBuild,
  NPC_APELIDOS,
  NPC_NOMES,
  nomeNPC,
  visualRealista,
  DEGRAUS,
  degrauVariado,
  rivalTuneEmPartes,
  tuneDegrauEmPartes,
} from "../../rules";
import { rngDe, type Build, clamp, deUmaVez, ganchos, modeloDe, pick, S, type Tune } from "../../core";
import { CARS, mkBuild, soPista } from "../../catalogue";
import { copia } from "../../sim";
import { PATIO } from "./meet-days";
import { type NotaDoPatio, notaPatio } from "./meet-score";

/** A car of the city at the meet. */
export interface CarroDoEncontro {
  i: number;
  /** Its driver. */
  nome: string;
  car: string;
  b: Build;
  /** Works out how its driver set it: only the crowd's score asks for it. */
  acerta(): Generator<void, Tune>;
  /** Seeds its look. */
  semente: string;
  /** A prepared race car, not a street car. */
  prep: boolean;
  /** The hood is open. */
  capo: boolean;
  /** Condition of the car, and how much the crowd likes its driver. */
  cuidado: number;
  gosto: number;
  vaga: number;
  nota?: NotaDoPatio;
}

interface Encontro {
  chave: string;
  dia: number;
  carros: CarroDoEncontro[];
}

/** The one meet that is known: it comes out the same whenever it is made again. */
let CACHE_PATIO: Encontro | null = null;

/** Steps of the rival ladder for a phase that names none. */
const DEGRAUS_SEM_FASE = [8, 10] as const;
const TENTATIVAS = 6;
/** So many cars of one model may come. */
const IGUAIS = 2;

type Motorizado = Pick<CarroDoEncontro, "car" | "b" | "acerta">;

function comAcerto(car: string, b: Build, acerta: (b: Build) => Generator<void, Tune>): Motorizado {
  completaBuild(car, b);
  // Its look is drawn afterwards.
  const pecas = copia(b);
  return { car, b, acerta: () => acerta(pecas) };
}

function preparado(r: () => number, [lo, hi]: readonly [number, number]): Motorizado {
  const sorte = Math.floor(r() * (hi - lo + 2));
  const s = clamp(lo + sorte - (r() < 0.3 ? 1 : 0), 0, DEGRAUS.length - 1);
  const degrau = degrauVariado(s, r);
  return comAcerto(degrau.car, mkBuild(degrau.car, degrau.b), (b) => tuneDegrauEmPartes(degrau, b));
}

function deRua(r: () => number, modelos: readonly string[]): Motorizado {
  const car = pick(r, modelos);
  const b = mkBuild(car, r() < 0.5 ? { roda: "estrela5" } : {});
  return comAcerto(car, b, (b) => rivalTuneEmPartes(car, b));
}

/** Models that people drive on the street. */
function modelosDeRua(): string[] {
  const todos = Object.keys(CARS).filter((id) => modeloDe(id) === id && !soPista(id));
  const prontos = todos.filter(carroPronto);
  return prontos.length ? prontos : todos;
}

function nomeNovo(r: () => number, dados: ReadonlySet<string>): string {
  for (;;) {
    const primeiro = pick(r, NPC_NOMES);
    const nome = nomeNPC(primeiro, pick(r, NPC_APELIDOS));
    if (!dados.has(nome)) return nome;
  }
}

function abreCapos(carros: readonly CarroDoEncontro[]): void {
  const [preparados, outros] = [carros.filter((c) => c.prep), carros.filter((c) => !c.prep)];
  for (const c of [...preparados, ...outros]) {
    if (carros.filter(({ capo }) => capo).length >= PATIO.capoMin) return;
    c.capo = true;
  }
}

/** Who comes to the meet of a day: the same people all day, and after a reload. */
export function encontroDoDia(dia = S.dia): Encontro {
  const fase = ganchos.faseAtual?.();
  const chave = `${dia}|${S.criado ?? 0}|${fase?.id}`;
  if (CACHE_PATIO?.chave === chave) return CACHE_PATIO;
  const r = rngDe("patio|" + chave);
  const modelos = modelosDeRua();
  const carros: CarroDoEncontro[] = [];
  const nomes = new Set<string>();
  for (let i = 0; i < PATIO.npcs; i++) {
    const nome = nomeNovo(r, nomes);
    nomes.add(nome);
    const prep = i % 2 === 0;
    const tira = (): Motorizado => (prep ? preparado(r, fase?.degraus ?? DEGRAUS_SEM_FASE) : deRua(r, modelos));
    const repetido = ({ car }: Motorizado): boolean => carros.filter((c) => c.car === car).length >= IGUAIS;
    let m = tira();
    for (let n = 1; n < TENTATIVAS && repetido(m); n++) m = tira();
    const semente = `patio|${chave}|${i}`;
    const b = visualRealista(m.car, m.b, semente);
    const capo = r() < 0.6;
    const cuidado = Math.round(62 + 38 * r());
    const gosto = Math.round(10 * r());
    carros.push({ ...m, b, i, nome, semente, prep, capo, cuidado, gosto, vaga: i < PATIO.vagaEu ? i : i + 1 });
  }
  abreCapos(carros);
  CACHE_PATIO = { chave, dia, carros };
  return CACHE_PATIO;
}

/** The score of a city car, worked out once. */
function* notaEmPartes(c: CarroDoEncontro): Generator<void, NotaDoPatio> {
  c.nota ??= notaPatio(c.car, c.b, yield* c.acerta(), { cuidado: c.cuidado, nome: c.gosto });
  return c.nota;
}

export const notaNPC = (c: CarroDoEncontro): NotaDoPatio => deUmaVez(notaEmPartes(c));

/** What the crowd thinks of every car. */
export function* notasEmPartes(carros: readonly CarroDoEncontro[]): Generator<void> {
  for (const c of carros) {
    yield* notaEmPartes(c);
    yield;
  }
}

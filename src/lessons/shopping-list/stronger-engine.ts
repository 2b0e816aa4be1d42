import { part, PARTS, pecaDesligada } from "../../catalogue";
import type { Build, Tune } from "../../core";
import { liberadaNv, simAula } from "../../save";
import { copia, engineSpec, safeTune, SPRING } from "../../sim";
import { aplicaPeca, type PassoDoPlano, pecasDe, planoInstalar } from "../../workshop";
import { bicosQueServem, bombasQueServem } from "../../dyno";
import { degrauDe, noDegrau } from "../next-step/more-boost";

/** A car that is to reach some power, cv. */
export interface Meta {
  car: string;
  t: Tune;
  alvo: number;
  /** Kinds of parts of which the story takes only these. */
  so: Readonly<Record<string, readonly string[]>>;
}

type Peca = Pick<PassoDoPlano, "cat" | "id">;

/** Power in cv, and what it is worth: a pull that isn't clean counts for less. */
interface Forca {
  cv: number;
  vale: number;
}

/** Parts on the car, with all that had to go on before them. */
interface Montada extends Forca {
  pecas: readonly Peca[];
  passos: readonly PassoDoPlano[];
  compras: readonly PassoDoPlano[];
  custo: number;
  b: Build;
}

/** A part worth buying; `antes`: the power without it, cv. */
export interface Reforco extends Montada {
  antes: number;
}

/** Steps on the way to a goal, and those that are named when it stays out of reach. */
const RODADAS = 24;
const SEM_CHEGAR = 3;
/** cv that a part must bring to be worth its money. */
const GANHO = 1;
/** A part that costs that much of the power is no part for this engine. */
const PIORA = 0.97;
const SUJO = 0.8;
/** Asked for a little more than the goal: pump and injectors take their share. */
const SOBRA = 1.02;
/** Turns of the wastegate's screw, smaller pulleys, or steps of the module's pressure: they cost nothing. */
const VOLTAS = [1, 2, 3];

const DO_MOTOR = ["comando", "alim", "ign", "coletor", "coletorEsc", "saida", "cabecote", "ic", "wg", "bloco"];
/** Neither is for the street, and both drink. */
const DE_PISTA = ["metanol", "nitrometano"];

/** What a build can give when no pump and no injector holds it back. */
function amplo({ car, t }: Meta, b: Build, parafuso: number): Forca {
  const nb: Build = { ...b, bomba: bombasQueServem(car, b).at(-1)?.id ?? b.bomba };
  if (engineSpec(car, b).injecao) nb.bicos = bicosQueServem(car, b).at(-1)?.id ?? b.bicos;
  const { cv, limpo } = simAula(car, nb, safeTune(car, nb, noDegrau(car, nb, t, parafuso)));
  return { cv, vale: limpo ? cv : SUJO * cv };
}

/** To be had, and not cut into the car for good. */
const liberada = ({ cat, id }: Peca): boolean => {
  const p = part(cat, id);
  return !!p && p.preco > 0 && !p.oculto && !p.servico && !pecaDesligada(cat, id) && liberadaNv(cat, p);
};

const agrada = ({ so }: Meta, { cat, id }: Peca): boolean => !Object.hasOwn(so, cat) || so[cat].includes(id);

function monta(m: Meta, b0: Build, parafuso: number, pecas: readonly Peca[]): Montada | null {
  const b = { ...b0 };
  const passos: PassoDoPlano[] = [];
  for (const { cat, id } of pecas) {
    const plano = planoInstalar(m.car, cat, id, b);
    if (plano.erro || !plano.compras.every(liberada) || !plano.passos.every((p) => agrada(m, p))) return null;
    const t = copia(m.t);
    for (const passo of plano.passos) aplicaPeca(m.car, b, t, passo.cat, passo.id, { simula: true });
    passos.push(...plano.passos);
  }
  const compras = passos.filter(({ compra }) => compra);
  const custo = compras.reduce((soma, { preco }) => soma + preco, 0);
  return { pecas, passos, compras, custo, b, ...amplo(m, b, parafuso) };
}

/** More boost, cooler air, ethanol: what the mentor tries first, in the order in which ties are decided. */
function primeiras(car: string, b: Build): Peca[][] {
  const e = engineSpec(car, b);
  const rotor = part("turbo", b.turbo)?.rotor ?? 0;
  const molas = e.turbo && !e.turbo.mec ? Object.keys(SPRING).filter((id) => SPRING[id] > e.spring) : [];
  const turbos = PARTS.turbo.filter((p) => p.id !== "none" && (!e.turbo || (p.rotor ?? 0) > rotor));
  return [
    ...molas.map((id) => [{ cat: "wg", id }]),
    ...turbos.map(({ id }) => [{ cat: "turbo", id }]),
    ...(e.turbo && !e.ic ? [[{ cat: "ic", id: "front" }]] : []),
    ...(b.comb === "gas" ? [[{ cat: "comb", id: "etanol" }]] : []),
  ];
}

/** A turbine brings little without a spring that lets it blow. */
const comMola = (b: Build): Peca[][] =>
  PARTS.turbo
    .filter(({ id }) => id !== "none")
    .flatMap((turbo) =>
      PARTS.wg
        .filter(({ id }) => id !== b.wg)
        .map(({ id }) => [
          { cat: "turbo", id: turbo.id },
          { cat: "wg", id },
        ]),
    );

const daLista = (b: Build, cat: string): Peca[][] =>
  PARTS[cat].filter(({ id }) => id !== pecasDe(b)[cat]).map(({ id }) => [{ cat, id }]);

/** The cheapest that reaches the goal; failing that, what brings most for its money. `inuteis` aren't tried again. */
function* proxima(
  m: Meta,
  b: Build,
  { vale, parafuso, inuteis }: { vale: number; parafuso: number; inuteis: Set<string> },
): Generator<void, Montada | null> {
  const provas: Montada[] = [];
  const grupos = [
    primeiras(m.car, b),
    [...DO_MOTOR.flatMap((cat) => daLista(b, cat)), ...comMola(b)],
    ...(inuteis.size || b.comb === "diesel" ? [] : [DE_PISTA.map((id) => [{ cat: "comb", id }])]),
  ];
  for (const [i, grupo] of grupos.entries()) {
    for (const pecas of grupo) {
      const chave = pecas.map(({ cat, id }) => cat + id).join();
      const prova = !inuteis.has(chave) && pecas.every(liberada) && monta(m, b, parafuso, pecas);
      if (prova && prova.vale > vale + GANHO) provas.push(prova);
      else if (!prova || prova.vale < PIORA * vale) inuteis.add(chave);
      yield;
    }
    const chegam = provas.filter((p) => p.vale >= m.alvo);
    if (chegam.length) return chegam.reduce((a, p) => (p.custo < a.custo ? p : a));
    const rende = (p: Montada): number => (p.vale - vale) / Math.max(1, p.custo);
    if (i && provas.length) return provas.reduce((a, p) => (rende(p) > rende(a) ? p : a));
  }
  return null;
}

/** What one build has that the other lacks. */
const novas = (b0: Build, b: Build): Peca[] =>
  Object.entries(pecasDe(b))
    .filter(([cat, id]) => id !== pecasDe(b0)[cat])
    .map(([cat, id]) => ({ cat, id: id! }))
    .filter(liberada);

/** Adds part after part until the goal is reached or nothing helps; the first few are kept for a goal out of reach. */
function* soma(
  m: Meta,
  b0: Build,
  parafuso: number,
): Generator<void, { chega: boolean; pecas: Peca[]; comeco: Peca[] }> {
  let [b, vale] = [b0, amplo(m, b0, parafuso).vale];
  let comeco: Peca[] = [];
  let inuteis = new Set<string>();
  for (let n = 0; vale < m.alvo && n < RODADAS; n++) {
    let mais = yield* proxima(m, b, { vale, parafuso, inuteis });
    if (!mais) {
      // What was of no use to a weaker engine may help this one.
      inuteis = new Set();
      mais = yield* proxima(m, b, { vale, parafuso, inuteis });
    }
    if (!mais) break;
    ({ b, vale } = mais);
    if (n < SEM_CHEGAR) comeco = novas(b0, b);
  }
  return { chega: vale >= m.alvo, pecas: novas(b0, b), comeco };
}

interface Fila extends Forca {
  b: Build;
  fila: Reforco[];
}

/** The same parts in the order in which each brings most. */
function emFila(m: Meta, b0: Build, parafuso: number, pecas: readonly Peca[]): Fila {
  const fila: Reforco[] = [];
  let [b, { cv, vale }] = [b0, amplo(m, b0, parafuso)];
  let faltam = [...pecas];
  while (faltam.length) {
    const provas = faltam.map((p) => monta(m, b, parafuso, [p])).filter((p) => p !== null);
    if (!provas.length) break;
    const melhor = provas.reduce((a, p) => (p.vale > a.vale ? p : a));
    fila.push({ ...melhor, antes: cv });
    ({ b, cv, vale } = melhor);
    faltam = faltam.filter((p) => p !== melhor.pecas[0] && pecasDe(b)[p.cat] !== p.id);
  }
  return { b, cv, vale, fila };
}

export interface Caminho extends Fila {
  /** Boost screw or pulley. */
  parafuso: number;
  chega: boolean;
}

/** The parts that take a car to its goal; when nothing does, those that bring most for their money. */
export function* caminhoEmPartes(m: Meta, b0: Build): Generator<void, Caminho> {
  const aberto = degrauDe(m.car, b0, m.t);
  const maximo = Math.max(aberto, ...VOLTAS);
  const voltas = [aberto, ...VOLTAS.filter((v) => v > aberto)];
  const deGraca = voltas.find((v) => amplo(m, b0, v).vale >= m.alvo);
  if (deGraca !== undefined) return { ...emFila(m, b0, deGraca, []), parafuso: deGraca, chega: true };
  const { chega, comeco, pecas: todas } = yield* soma({ ...m, alvo: SOBRA * m.alvo }, b0, maximo);
  if (!chega) return { ...emFila(m, b0, aberto, comeco), parafuso: aberto, chega };
  let pecas = todas;
  for (const p of todas.toReversed()) {
    const sem = pecas.filter((q) => q !== p);
    if (emFila(m, b0, maximo, sem).vale >= SOBRA * m.alvo) pecas = sem;
    yield;
  }
  const parafuso = voltas.find((v) => emFila(m, b0, v, pecas).vale >= SOBRA * m.alvo) ?? maximo;
  return { ...emFila(m, b0, parafuso, pecas), parafuso, chega };
}

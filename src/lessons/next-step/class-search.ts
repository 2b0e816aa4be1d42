import { CAT, cilDe, defaultBuild, PARTS, part, tracaoDe } from "../../catalogue";
import { tempoParaEmpatar } from "../../career";
import { type Build, rng } from "../../core";
import { ETAPAS_TEMPORADA, MOLDES_CBA, pilotoCBAEmPartes, temporadaAberta } from "../../events";
import { deixaNaPista } from "../../race";
import { CATS_CBA, REGRAS } from "../../rules";
import { buildOf, difAtual, lembraEmPartes, liberadaNv, tuneOf, type Unidade } from "../../save";
import { copia } from "../../sim";
import { pecasDe, planoInstalar, segDoCarroEmPartes } from "../../workshop";
import { alimenta, asDoCarro, com, type Montagem, montado, motorEmPerigo, type Peca } from "./fitted-car";
import { noPonto } from "./next-car";
import { PROTEGIDO } from "./quicker-car";
import { contraORegulamento, lastroPara, protecaoPara } from "./rule-search";

/** A national class that a car can enter, with what it lacks for it. */
export interface ClasseAoAlcance {
  cat: string;
  pecas: readonly Peca[];
  custo: number;
  /** Something on the car is forbidden there, and comes off for nothing. */
  tira: boolean;
  /** Ballast to be set, kg, and where; 0 when it is there. */
  lastro: number;
  naFrente: boolean;
  /** What the car runs once it is set up, and what the place that is asked for takes against the class's drivers, s. */
  et: number;
  alvo: number;
}

/** The same driver whenever the class has no season yet. */
const SEMENTE = 1;

/** What the driver of a class runs who has to be beaten for that place, s: one of its season, or one as they will be. */
function* tempoDoLugar(cat: string, pos: number): Generator<void, number> {
  const tempos = temporadaAberta(cat)?.pilotos.map(({ et }) => et) ?? [];
  if (tempos.length) return tempos.toSorted((x, y) => x - y)[pos - 1];
  return (yield* lembraEmPartes(`piloto|${cat}`, () => pilotoCBAEmPartes(cat, 0, rng(SEMENTE)))).et;
}

/** What is wrong with a car for a class; the inspection asks for a run first. */
function* faltas(cat: string, id: Unidade, { b, t }: Montagem): Generator<void, readonly string[]> {
  yield* segDoCarroEmPartes(id, b, t, 201);
  return REGRAS[cat].checa(b, id, t);
}

const temNaLoja = (id: Unidade, { b }: Montagem, { cat, id: peca }: Peca): boolean => {
  const p = PARTS[cat]?.find((q) => q.id === peca);
  return !!p && p.preco > 0 && pecasDe(b)[cat] !== peca && liberadaNv(cat, p) && !planoInstalar(id, cat, peca, b).erro;
};

/** Neither the driven wheels nor the engine of a car change with a part. */
const doMesmoTipo = (id: Unidade, b: Build, [modelo]: readonly string[]): boolean => {
  const deles = defaultBuild(modelo);
  return tracaoDe(id, b) === tracaoDe(modelo, deles) && cilDe(id, b) === cilDe(modelo, deles);
};

/** With what feeds and holds the engine that some parts make; null when nothing does. */
function* comComida(
  id: Unidade,
  m: Montagem,
  pecas: readonly Peca[],
): Generator<void, [Montagem, readonly Peca[]] | null> {
  const hoje: Montagem = { b: buildOf(id), t: tuneOf(id) };
  const deSaida = pecas.reduce((antes, p) => montado(id, antes, p), hoje);
  if (!motorEmPerigo(id, deSaida.b, deSaida.t)) return [m, pecas];
  const comida = yield* alimenta(id, m, true);
  return comida && [comida.m, asDoCarro(comida.m.b, [...pecas, ...comida.pecas])];
}

/** Without what a class forbids and its drivers don't have: it comes off for nothing. */
function semProibidas(id: Unidade, cat: string, antes: Montagem): Montagem {
  let m = antes;
  for (const [tipo] of CAT) {
    const nada = PARTS[tipo].find(({ preco, oculto }) => !preco && !oculto)?.id;
    if (tipo in (MOLDES_CBA[cat].b ?? {}) || !nada || !part(tipo, pecasDe(m.b)[tipo])?.preco) continue;
    if (planoInstalar(id, tipo, nada, m.b).erro) continue;
    const sem = com(id, m, { cat: tipo, id: nada });
    if (contraORegulamento(cat, id, sem).length < contraORegulamento(cat, id, m).length) m = sem;
  }
  return m;
}

/** A place is several heats in a row: whoever is only even loses one of them, s. */
const FOLGA = 0.1;

/** The car as the inspection lets it through, with parts that the drivers of the class have; null when it doesn't. */
function* entra(id: Unidade, cat: string, pos: number): Generator<void, ClasseAoAlcance | null> {
  const { carros, b: molde = {} } = MOLDES_CBA[cat];
  let m: Montagem = { b: copia(buildOf(id)), t: copia(tuneOf(id)) };
  if (!doMesmoTipo(id, m.b, carros)) return null;
  let pecas: readonly Peca[] = [];
  let contra = contraORegulamento(cat, id, m).length;
  for (const [k, v] of Object.entries(molde)) {
    const p = { cat: k, id: String(v) };
    if (!contra || k in PROTEGIDO || !temNaLoja(id, m, p)) continue;
    yield;
    const novo = com(id, m, p);
    const ainda = contraORegulamento(cat, id, novo).length;
    if (ainda >= contra) continue;
    [m, contra] = [novo, ainda];
    pecas = [...pecas, p];
  }
  const inteiro = yield* comComida(id, m, pecas);
  if (!inteiro) return null;
  pecas = inteiro[1];
  m = semProibidas(id, cat, inteiro[0]);
  const tira = m !== inteiro[0];
  yield* segDoCarroEmPartes(id, m.b, m.t, 201);
  for (const { cat: k, min } of protecaoPara(id, m, yield* faltas(cat, id, m))) {
    const p = { cat: k, id: min };
    if (!temNaLoja(id, m, p)) continue;
    m = com(id, m, p);
    pecas = [...pecas, p];
  }
  // Behind the driven wheels it costs a third of a second.
  const naFrente = tracaoDe(id, m.b) === "fwd";
  const deslocado = naFrente && m.t.lastroPos !== "frente" ? (m.t.lastro ?? 0) : 0;
  const lastro = lastroPara(id, m, yield* faltas(cat, id, m)) || deslocado;
  if (lastro) m = { b: m.b, t: { ...m.t, lastro, ...(naFrente && { lastroPos: "frente" }) } };
  if ((yield* faltas(cat, id, m)).length) return null;
  const et = yield* noPonto(id, m, { local: "pista", regras: cat });
  const custo = pecas.reduce((soma, p) => soma + (part(p.cat, p.id)?.preco ?? 0), 0);
  if (!Number.isFinite(et)) return null;
  const alvo = tempoParaEmpatar(difAtual().et * (yield* tempoDoLugar(cat, pos))) - FOLGA - deixaNaPista();
  return { cat, pecas, custo, tira, lastro, naFrente, et, alvo };
}

/** A car that lacks less than this on the drivers of a class soon fights for the podium, s. */
const NA_BRIGA = 0.4;

/**
 * Of some classes the one that the car reaches for the least money; when it is too slow for all of them, the one whose
 * times are nearest. `pos`: the place that the car is for. Null when it can enter none.
 */
export function* classeAoAlcance(
  id: Unidade,
  cats: readonly string[],
  pos: number,
): Generator<void, ClasseAoAlcance | null> {
  const classes: ClasseAoAlcance[] = [];
  for (const cat of CATS_CBA) {
    const aberta = cats.includes(cat) && MOLDES_CBA[cat]?.b && (temporadaAberta(cat)?.etapa ?? 1) <= ETAPAS_TEMPORADA;
    const classe = aberta ? yield* entra(id, cat, pos) : null;
    if (classe) classes.push(classe);
  }
  const atras = ({ et, alvo }: ClasseAoAlcance): number => Math.max(0, Math.floor((et - alvo) / NA_BRIGA));
  return classes.toSorted((x, y) => atras(x) - atras(y) || x.custo - y.custo)[0] ?? null;
}

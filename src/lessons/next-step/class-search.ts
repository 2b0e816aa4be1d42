import { cilDe, defaultBuild, PARTS, part, tracaoDe } from "../../catalogue";
import type { Build } from "../../core";
import { ETAPAS_TEMPORADA, MOLDES_CBA, temporadaSalva } from "../../events";
import { CATS_CBA, REGRAS } from "../../rules";
import { buildOf, liberadaNv, tuneOf, type Unidade } from "../../save";
import { copia } from "../../sim";
import { pecasDe, planoInstalar, segDoCarroEmPartes } from "../../workshop";
import { com, type Montagem, type Peca } from "./fitted-car";
import { type Lugar, tempoCom } from "./quicker-car";

/** A national class that a car can enter, with what it lacks for it. */
export interface ClasseAoAlcance {
  cat: string;
  pecas: readonly Peca[];
  custo: number;
  /** Ballast to be set, kg; 0 when it is there. */
  lastro: number;
  /** The car as it would race, and the slowest of the usual times, s. */
  et: number;
  lento: number;
}

const LASTRO_KG = 10;
const LASTRO_MAX = 120;
const PESO_MINIMO = /^peso mínimo (\d+) kg \(está com (\d+)/;

/** "6,8–7,5 s" → 7.5 */
const maisLento = (cat: string): number => {
  const tempos = REGRAS[cat].tempo?.match(/\d+(,\d+)?/g) ?? [];
  return Number((tempos[1] ?? tempos[0] ?? "0").replace(",", "."));
};

/** What is wrong with a car for a class; the inspection asks for a run first. */
function* faltas(cat: string, id: Unidade, { b, t }: Montagem): Generator<void, readonly string[]> {
  yield* segDoCarroEmPartes(id, b, t, 201);
  return REGRAS[cat].checa(b, id, t);
}

const temNaLoja = (id: Unidade, { b }: Montagem, { cat, id: peca }: Peca): boolean => {
  const p = PARTS[cat]?.find((q) => q.id === peca);
  return !!p && p.preco > 0 && pecasDe(b)[cat] !== peca && liberadaNv(cat, p) && !planoInstalar(id, cat, peca, b).erro;
};

/** Ballast up to the minimum weight; 0 when none is needed, or none would do. */
function lastroPara(t: Montagem["t"], faltam: readonly string[]): number {
  const [, minimo, tem] = faltam.map((f) => PESO_MINIMO.exec(f)).find(Boolean) ?? [];
  if (!minimo) return 0;
  const kg = (t.lastro || 0) + Math.ceil((+minimo - +tem) / LASTRO_KG) * LASTRO_KG;
  return kg <= LASTRO_MAX ? kg : 0;
}

/** Neither the driven wheels nor the engine of a car change with a part. */
const doMesmoTipo = (id: Unidade, b: Build, [modelo]: readonly string[]): boolean => {
  const deles = defaultBuild(modelo);
  return tracaoDe(id, b) === tracaoDe(modelo, deles) && cilDe(id, b) === cilDe(modelo, deles);
};

/** Fits what the drivers of a class have, one by one, as long as the inspection has less to say; null when it stays. */
function* entra(id: Unidade, cat: string): Generator<void, ClasseAoAlcance | null> {
  let m: Montagem = { b: copia(buildOf(id)), t: copia(tuneOf(id)) };
  if (!doMesmoTipo(id, m.b, MOLDES_CBA[cat].carros)) return null;
  let faltam = yield* faltas(cat, id, m);
  const pecas: Peca[] = [];
  const doMolde = Object.entries(MOLDES_CBA[cat].b ?? {}).map(([k, v]) => ({ cat: k, id: String(v) }));
  const tenta = function* (p: Peca): Generator<void> {
    if (!faltam.length || !temNaLoja(id, m, p)) return;
    const novo = com(id, m, p);
    const aindaFaltam = yield* faltas(cat, id, novo);
    if (aindaFaltam.length >= faltam.length) return;
    [m, faltam] = [novo, aindaFaltam];
    pecas.push(p);
  };
  for (const p of doMolde) yield* tenta(p);
  const lastro = lastroPara(m.t, faltam);
  if (lastro) {
    m = { b: m.b, t: { ...m.t, lastro } };
    faltam = yield* faltas(cat, id, m);
  }
  for (const item of (yield* segDoCarroEmPartes(id, m.b, m.t, 201)).falta)
    yield* tenta({ cat: item.cat, id: item.min });
  if (faltam.length) return null;
  const custo = pecas.reduce((soma, p) => soma + (part(p.cat, p.id)?.preco ?? 0), 0);
  const lugar: Lugar = { local: "pista", regras: cat };
  return { cat, pecas, custo, lastro, et: yield* tempoCom(m.b, m.t, lugar), lento: maisLento(cat) };
}

/** What a car may lack on the slowest of a class and still fight for the podium, s. */
const NA_BRIGA = 0.1;

/**
 * Of some classes the one that the car reaches for the least money; when it is too slow for all of them, the one whose
 * times are nearest. Null when it can enter none.
 */
export function* classeAoAlcance(id: Unidade, cats: readonly string[]): Generator<void, ClasseAoAlcance | null> {
  const classes: ClasseAoAlcance[] = [];
  for (const cat of CATS_CBA) {
    const aberta = cats.includes(cat) && MOLDES_CBA[cat]?.b && (temporadaSalva(cat)?.etapa ?? 1) <= ETAPAS_TEMPORADA;
    const classe = aberta ? yield* entra(id, cat) : null;
    if (classe) classes.push(classe);
  }
  const atras = ({ et, lento }: ClasseAoAlcance): number => Math.max(0, et - lento - NA_BRIGA);
  return classes.toSorted((x, y) => atras(x) - atras(y) || x.custo - y.custo)[0] ?? null;
}

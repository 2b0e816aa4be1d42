import { CARS, defaultBuild, part, soPista } from "../../catalogue";
import { modeloDe, S } from "../../core";
import { rivalDe } from "../../rules";
import { buildOf, liberadaNv, qtdEstoque, tuneOf, type Unidade } from "../../save";
import { copia, defaultTune, safeTune } from "../../sim";
import { carroLiberado, pecasDe, planoInstalar, precoCarro } from "../../workshop";
import { alimenta, asDoCarro, type Montagem, montado, type Peca } from "./fitted-car";
import { type Lugar, pode, tempoCom } from "./quicker-car";
import { pedidoCom } from "./part-step";

/** Drivers of the story whose cars are known to run, the cheapest first: anybody can build one like it. */
const MODELOS = [
  ...["marcao3", "valdir10", "marcao17", "bia19", "bras", "vitor19", "vitor21", "marcao27"],
  ...["vitor27", "bia32", "bia27", "valdir34"],
];

/** What makes such a car quick; the rest is its driver's taste. */
const CATS = [
  ...[
    "bloco",
    "cabecote",
    "internos",
    "comando",
    "correia",
    "alim",
    "ecu",
    "ign",
    "turbo",
    "wg",
    "ic",
    "bicos",
    "bomba",
  ],
  ...["reserv", "comb", "emb", "volante", "cambio", "dif", "pneu", "chassi", "caixaAr", "suspF", "suspR", "peso"],
  ...["alivioCab", "barra", "gaiola", "para", "kitSeg"],
];

/** A whole car for the money that lies idle. */
export interface OutroCarro {
  /** The player's own, or the model that the dealer has. */
  car: Unidade;
  pecas: readonly Peca[];
  /** Still to be paid for all of it, reais. */
  custo: number;
  et: number;
}

const comprada = ({ cat, id }: Peca): boolean => qtdEstoque(cat, id) > 0 || !!pedidoCom(cat, [id]);

/** One of them, part after part in an order in which they go on; null when something of it can't be had. */
function* comoODele(chave: string, lugar: Lugar): Generator<void, OutroCarro | null> {
  const { car: modelo, b: dele } = rivalDe(chave);
  const meu = S.owned.find((id) => modeloDe(id) === modelo);
  if (!meu && !carroLiberado(modelo)) return null;
  const id = meu ?? modelo;
  const b0 = meu ? copia(buildOf(meu)) : defaultBuild(modelo);
  let m: Montagem = { b: b0, t: meu ? copia(tuneOf(meu)) : defaultTune(modelo, b0) };
  let faltam = CATS.flatMap((cat) => {
    const peca = pecasDe(dele)[cat];
    return peca && peca !== pecasDe(b0)[cat] && part(cat, peca)?.preco ? [{ cat, id: peca }] : [];
  });
  const pecas: Peca[] = [];
  for (let antes = -1; faltam.length !== antes; ) {
    antes = faltam.length;
    for (const p of faltam) {
      const { erro, passos } = planoInstalar(id, p.cat, p.id, m.b);
      if (erro) continue;
      if (!passos.every((q) => !part(q.cat, q.id)?.preco || liberadaNv(q.cat, part(q.cat, q.id)!))) return null;
      m = montado(id, m, p);
      pecas.push(...passos.filter((q) => !!part(q.cat, q.id)?.preco).map((q) => ({ cat: q.cat, id: q.id })));
      yield;
    }
    faltam = faltam.filter((p) => pecasDe(m.b)[p.cat] !== p.id);
  }
  const comida = yield* alimenta(id, { b: m.b, t: safeTune(id, m.b, m.t) });
  if (!comida || !pode(lugar, id, comida.m.b, comida.m.t)) return null;
  const todas = asDoCarro(comida.m.b, [...pecas, ...comida.pecas]);
  const aPagar = todas.filter((p) => !comprada(p)).reduce((soma, p) => soma + (part(p.cat, p.id)?.preco ?? 0), 0);
  const et = yield* tempoCom(comida.m.b, comida.m.t, lugar, id);
  return { car: id, pecas: todas, custo: aPagar + (meu ? 0 : precoCarro(modelo)), et };
}

/** One that is made for the strip alone, as it comes. */
function* deFabrica(modelo: string, lugar: Lugar): Generator<void, OutroCarro | null> {
  const meu = S.owned.find((id) => modeloDe(id) === modelo);
  if (lugar.dist !== 402 || (!meu && !carroLiberado(modelo))) return null;
  const id = meu ?? modelo;
  const b = meu ? copia(buildOf(meu)) : defaultBuild(modelo);
  const t = meu ? copia(tuneOf(meu)) : defaultTune(modelo, b);
  if (!pode(lugar, id, b, t)) return null;
  return { car: id, pecas: [], custo: meu ? 0 : precoCarro(modelo), et: yield* tempoCom(b, t, lugar, id) };
}

/** The cheapest car that reaches a time where no part takes the current one there. */
export function* carroQueChega(lugar: Lugar, alvo: number): Generator<void, OutroCarro | null> {
  for (const chave of MODELOS) {
    const c = yield* comoODele(chave, lugar);
    if (c && c.et <= alvo) return c;
  }
  for (const modelo of Object.keys(CARS).filter((id) => soPista(id))) {
    const c = yield* deFabrica(modelo, lugar);
    if (c && c.et <= alvo) return c;
  }
  return null;
}

export const nomeDoCarro = ({ car }: Pick<OutroCarro, "car">): string => CARS[modeloDe(car)].nome;

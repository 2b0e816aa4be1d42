import { CARS, defaultBuild, mkBuild, part, soPista } from "../../catalogue";
import { type Build, linha, modeloDe, S } from "../../core";
import { MOLDES_CBA } from "../../events";
import { completaBuild, regraDe, rivalDe } from "../../rules";
import { buildOf, liberadaNv, tuneOf, type Unidade } from "../../save";
import { acertoSuspEmPartes, compostoDe, copia, defaultTune, safeTune } from "../../sim";
import { carroLiberado, pecasDe, planoInstalar, precoCarro } from "../../workshop";
import { alimenta, asDoCarro, type Montagem, montado, motorEmPerigo, type Peca } from "./fitted-car";
import { maisPressao } from "./more-boost";
import { type Lugar, pode, PROTEGIDO, tempoCom } from "./quicker-car";
import { precoDeTodas } from "./part-step";
import { lastroPara } from "./rule-search";
import { alimentaMais } from "./stored-parts";

/** Drivers of the story whose cars are known to run, the cheapest first: anybody can build one like it. */
const MODELOS = [
  ...["marcao3", "valdir10", "marcao17", "bia19", "bras", "vitor19", "vitor21", "marcao27"],
  ...["vitor27", "bia32", "bia27", "valdir34"],
];

interface Modelo {
  car: string;
  b: Build;
}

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
    "ampIgn",
    "turbo",
    "wg",
    "ic",
    "bicos",
    "bomba",
  ],
  ...["reserv", "comb", "emb", "volante", "cambio", "dif", "pneu", "chassi", "caixaAr", "suspF", "suspR", "peso"],
  ...["alivioCab", "fibra", "barra", "gaiola", "para", "kitSeg"],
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

/** Such cars that may run there: those of a national class first, as its drivers build them. */
function modelosDe({ regras }: Lugar): readonly Modelo[] {
  const { carros = [], b } = linha(MOLDES_CBA, regras) ?? {};
  const daClasse = carros.map((car) => {
    const dele = mkBuild(car, copia(b));
    completaBuild(car, dele);
    return { car, b: dele };
  });
  return [...(b ? daClasse : []), ...MODELOS.map(rivalDe)];
}

/** Set up for the run: the engine, the tyres, the coilovers, and as much boost as it bears. */
export function* noPonto(id: Unidade, { b, t }: Montagem, lugar: Lugar): Generator<void, number> {
  const psi = compostoDe(b.pneu).ideal;
  const pronto = yield* acertoSuspEmPartes(id, b, safeTune(id, b, { ...copia(t), psi }), { piloto: "assistido" });
  let et = yield* tempoCom(b, pronto, lugar, id);
  for (const mais of maisPressao(id, b, pronto)) {
    const acertado = safeTune(id, b, mais);
    if (!motorEmPerigo(id, b, acertado)) et = Math.min(et, yield* tempoCom(b, acertado, lugar, id));
  }
  return et;
}

/** One of them, part after part in an order in which they go on; null when something of it can't be had. */
function* comoODele({ car: modelo, b: dele }: Modelo, lugar: Lugar): Generator<void, OutroCarro | null> {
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
      // A car that has the larger pump keeps it.
      if (erro || !alimentaMais(id, m, p)) continue;
      if (!passos.every((q) => !part(q.cat, q.id)?.preco || liberadaNv(q.cat, part(q.cat, q.id)!))) return null;
      m = montado(id, m, p);
      pecas.push(...passos.filter((q) => !!part(q.cat, q.id)?.preco).map((q) => ({ cat: q.cat, id: q.id })));
      yield;
    }
    faltam = faltam.filter((p) => pecasDe(m.b)[p.cat] !== p.id);
  }
  const comida = yield* alimenta(id, { b: m.b, t: safeTune(id, m.b, m.t) });
  if (!comida) return null;
  const { b, t } = comida.m;
  t.lastro = 0;
  t.lastro = lastroPara(id, comida.m, regraDe(lugar.regras).checa({ ...b, ...PROTEGIDO }, id, t));
  if (!pode(lugar, id, b, t)) return null;
  const todas = asDoCarro(b, [...pecas, ...comida.pecas]);
  // The car in use as it stands: that is known not to get there.
  if (id === S.cur && !todas.length) return null;
  const aPagar = precoDeTodas(id, b0, todas);
  const et = yield* noPonto(id, comida.m, lugar);
  return { car: id, pecas: todas, custo: aPagar + (meu ? 0 : precoCarro(modelo)), et };
}

/** One that is made for the strip alone, as it comes. */
function* deFabrica(modelo: string, lugar: Lugar): Generator<void, OutroCarro | null> {
  const meu = S.owned.find((id) => modeloDe(id) === modelo);
  if (lugar.dist !== 402 || lugar.local === "rua" || (!meu && !carroLiberado(modelo))) return null;
  const id = meu ?? modelo;
  const b = meu ? copia(buildOf(meu)) : defaultBuild(modelo);
  const t = meu ? copia(tuneOf(meu)) : defaultTune(modelo, b);
  if (!pode(lugar, id, b, t)) return null;
  return { car: id, pecas: [], custo: meu ? 0 : precoCarro(modelo), et: yield* tempoCom(b, t, lugar, id) };
}

/** The cheapest car that reaches a time where no part takes the current one there. */
export function* carroQueChega(lugar: Lugar, alvo: number): Generator<void, OutroCarro | null> {
  for (const m of modelosDe(lugar)) {
    const c = yield* comoODele(m, lugar);
    if (c && c.et <= alvo) return c;
  }
  for (const modelo of Object.keys(CARS).filter((id) => soPista(id))) {
    const c = yield* deFabrica(modelo, lugar);
    if (c && c.et <= alvo) return c;
  }
  return null;
}

export const nomeDoCarro = ({ car }: Pick<OutroCarro, "car">): string => CARS[modeloDe(car)].nome;

import { CARS, defaultBuild, mkBuild, part, PARTS, soPista } from "../../catalogue";
import { type Build, modeloDe, S, type Tune } from "../../core";
import { MOLDES_CBA } from "../../events";
import { capacidadeCx, perigosDoAcerto, picoDeTorque } from "../../powertrain";
import { foraDaDistancia } from "../../race";
import { completaBuild, regraDe, rivalDe } from "../../rules";
import { buildOf, liberadaNv, qtdEstoque, tuneOf, type Unidade } from "../../save";
import { acertoSuspEmPartes, avisosReserv, compostoDe, copia, defaultTune, safeTune } from "../../sim";
import { carroLiberado, pecasDe, planoInstalar, precoCarro } from "../../workshop";
import { alimenta, asDoCarro, type Montagem, montado, motorEmPerigo, type Peca } from "./fitted-car";
import { comPressao, maisPressao, pressaoDe } from "./more-boost";
import { type Lugar, pode, PROTEGIDO, tempoCom } from "./quicker-car";
import { precoDeTodas } from "./part-step";
import { lastroPara } from "./rule-search";
import { alimentaMais } from "./stored-parts";
import { comOQuePedem } from "./whole-plan";

/** Drivers of the story whose cars are known to run: anybody can build one like it. */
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

/** A whole car that gets where the current one doesn't, or what makes it do so. */
export interface OutroCarro {
  /** The player's own, or the model that the dealer has. */
  car: Unidade;
  pecas: readonly Peca[];
  /** Still to be paid for all of it, reais. */
  custo: number;
  et: number;
}

/** A national class's cars, as its drivers build them: those that the player has, else the first model. */
function daClasse(cat: string): readonly Modelo[] {
  const { carros, b } = MOLDES_CBA[cat];
  if (!b) return [];
  const tidos = carros.filter((modelo) => S.owned.some((id) => modeloDe(id) === modelo));
  return (tidos.length ? tidos : carros.slice(0, 1)).map((car) => {
    const dele = mkBuild(car, copia(b));
    completaBuild(car, dele);
    return { car, b: dele };
  });
}

/** Such cars, those of the race's own class first. */
function modelosDe({ regras }: Lugar): readonly Modelo[] {
  const classes = Object.keys(MOLDES_CBA).toSorted((x, y) => Number(y === regras) - Number(x === regras));
  return [...classes.flatMap(daClasse), ...MODELOS.map(rivalDe)];
}

/** Set up for the run: the engine, the tyres, the coilovers, and as much boost as it bears. */
function* acertado(id: Unidade, { b, t }: Montagem, lugar: Lugar): Generator<void, { t: Tune; et: number }> {
  const psi = compostoDe(b.pneu).ideal;
  const pronto = yield* acertoSuspEmPartes(id, b, safeTune(id, b, { ...copia(t), psi }), { piloto: "assistido" });
  let melhor = { t: pronto, et: yield* tempoCom(b, pronto, lugar, id) };
  for (const mais of maisPressao(id, b, pronto)) {
    const subido = safeTune(id, b, mais);
    const et = motorEmPerigo(id, b, subido) ? melhor.et : yield* tempoCom(b, subido, lugar, id);
    if (et < melhor.et) melhor = { t: subido, et };
  }
  return melhor;
}

/** What a car then runs, s. */
export function* noPonto(id: Unidade, m: Montagem, lugar: Lugar): Generator<void, number> {
  return (yield* acertado(id, m, lugar)).et;
}

/** A car that is to be built, from one of the player's or from a new one. */
interface Projeto {
  id: Unidade;
  antes: Montagem;
  m: Montagem;
  pecas: readonly Peca[];
}

const tem = (id: Unidade): boolean => S.owned.includes(id);

/** Still to be paid for all of it, reais. */
const custoDe = ({ id, antes, pecas }: Projeto): number =>
  precoDeTodas(id, antes.b, pecas) + (tem(id) ? 0 : precoCarro(id));

/** One of them, part after part in an order in which they go on; null when something of it can't be had. */
function* comoODele({ car: modelo, b: dele }: Modelo, lugar: Lugar): Generator<void, Projeto | null> {
  const meu = S.owned.find((id) => modeloDe(id) === modelo);
  // Too strong for that distance, the player's own would only be sent back again.
  if (meu ? foraDaDistancia(meu, lugar.dist, lugar.local) : !carroLiberado(modelo)) return null;
  const id = meu ?? modelo;
  const b0 = meu ? copia(buildOf(meu)) : defaultBuild(modelo);
  const antes: Montagem = { b: b0, t: meu ? copia(tuneOf(meu)) : defaultTune(modelo, b0) };
  let m = antes;
  let faltam = CATS.flatMap((cat) => {
    const peca = pecasDe(dele)[cat];
    return peca && peca !== pecasDe(b0)[cat] && part(cat, peca)?.preco ? [{ cat, id: peca }] : [];
  });
  const pecas: Peca[] = [];
  for (let restavam = -1; faltam.length !== restavam; ) {
    restavam = faltam.length;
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
  return id === S.cur && !todas.length ? null : { id, antes, m: comida.m, pecas: todas };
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

/** What costs less isn't worth a try to do without, reais. */
const BARATA = 1000;

const precoDe = ({ cat, id }: Peca): number => part(cat, id)?.preco ?? 0;

/** Condition of a new gearbox, %, and how much of what it takes is planned with. */
const NOVO = 100;
const FOLGA = 0.95;

/** What may stop a car that is built and set like that. */
const perigos = (id: Unidade, b: Build, t: Tune): readonly string[] => [
  ...perigosDoAcerto(id, b, t).map(({ k }) => k),
  ...avisosReserv(id, b, t).map(() => "reserv"),
];

/** A lesser gearbox than that of another build, and the torque is too much for it. */
function cambioFraco(id: Unidade, { b, t }: Montagem, outro: Build): boolean {
  const aguenta = capacidadeCx(id, b, NOVO);
  return aguenta < capacidadeCx(id, outro, NOVO) && picoDeTorque(id, b, t) > FOLGA * aguenta;
}

/** Its owner built it to be quicker than anybody has to be: what the goal doesn't need stays away, the dearest first. */
function* semLuxo(cheio: Projeto, lugar: Lugar, alvo: number): Generator<void, OutroCarro> {
  const { id, antes } = cheio;
  const feito = yield* acertado(id, cheio.m, lugar);
  const { sus, suspD, suspT, lastro } = feito.t;
  const pressao = pressaoDe(feito.t);
  const ja = perigos(id, cheio.m.b, feito.t);
  let [{ pecas }, { et }] = [cheio, feito];
  const basta = function* (sem: readonly Peca[]): Generator<void, boolean> {
    const novas = comOQuePedem(id, antes, sem);
    if (custoDe({ ...cheio, pecas: novas }) >= custoDe({ ...cheio, pecas })) return false;
    const { b, t: deSaida } = novas.reduce((m, p) => montado(id, m, p), antes);
    const acerto = { ...deSaida, psi: compostoDe(b.pneu).ideal, sus, suspD, suspT, lastro };
    const t = safeTune(id, b, comPressao(acerto, pressao));
    if (!pode(lugar, id, b, t)) return false;
    const corre = yield* tempoCom(b, t, lugar, id);
    if (corre > alvo || perigos(id, b, t).some((k) => !ja.includes(k))) return false;
    if (cambioFraco(id, { b, t }, cheio.m.b)) return false;
    [pecas, et] = [novas, corre];
    return true;
  };
  for (const p of cheio.pecas.toSorted((x, y) => precoDe(y) - precoDe(x))) {
    // Only races with rules are inspected.
    if (precoDe(p) < BARATA || (p.cat in PROTEGIDO && lugar.regras !== "livre")) continue;
    if (yield* basta(pecas.filter((q) => q.cat !== p.cat))) continue;
    const menores = PARTS[p.cat]
      .filter((q) => !q.oculto && q.preco > 0 && q.preco < precoDe(p) && liberadaNv(p.cat, q))
      .toSorted((x, y) => y.preco - x.preco);
    for (const { id: menor } of menores)
      if (!(yield* basta(pecas.map((q) => (q.cat === p.cat ? { cat: p.cat, id: menor } : q))))) break;
  }
  return { car: id, pecas, custo: custoDe({ ...cheio, pecas }), et };
}

/** What such a car costs as its owner has it, reais. */
function lista({ car, b }: Modelo): number {
  const meu = S.owned.find((id) => modeloDe(id) === car);
  const ja = meu ? pecasDe(buildOf(meu)) : {};
  const pecas = CATS.map((cat) => ({ cat, id: pecasDe(b)[cat] ?? "" }));
  const aPagar = pecas.filter(({ cat, id }) => ja[cat] !== id && !qtdEstoque(cat, id));
  return aPagar.reduce((soma, p) => soma + precoDe(p), meu ? 0 : precoCarro(car));
}

/** Without its luxury a car still costs this share of it. */
const ENXUTO = 0.75;

/** The cheapest car that reaches a time, built from one of the player's or from a new one. */
export function* carroQueChega(lugar: Lugar, alvo: number): Generator<void, OutroCarro | null> {
  // Whoever only has to keep a rule builds what its drivers have.
  const soRegra = alvo === Number.POSITIVE_INFINITY;
  const modelos = modelosDe(lugar);
  let melhor: OutroCarro | null = null;
  for (const m of soRegra ? modelos : modelos.toSorted((x, y) => lista(x) - lista(y))) {
    if (melhor && (soRegra || ENXUTO * lista(m) >= melhor.custo)) break;
    const p = yield* comoODele(m, lugar);
    const et = p ? yield* noPonto(p.id, p.m, lugar) : alvo;
    if (!p || et > alvo) continue;
    const c = soRegra ? { car: p.id, pecas: p.pecas, custo: custoDe(p), et } : yield* semLuxo(p, lugar, alvo);
    if (!melhor || c.custo < melhor.custo) melhor = c;
  }
  if (melhor) return melhor;
  for (const modelo of Object.keys(CARS).filter((id) => soPista(id))) {
    const c = yield* deFabrica(modelo, lugar);
    if (c && c.et <= alvo) return c;
  }
  return null;
}

export const nomeDoCarro = ({ car }: Pick<OutroCarro, "car">): string => CARS[modeloDe(car)].nome;

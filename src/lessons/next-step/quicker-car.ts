import { part, PARTS, soPista } from "../../catalogue";
import { type Build, S, type Tune } from "../../core";
import { ESTAGIOS, menosPressaoEmPartes } from "../../dyno";
import { tempoRolandoEmPartes } from "../../events";
import { tr } from "../../i18n";
import { foraDaDistancia } from "../../race";
import { regraDe, valeTempo } from "../../rules";
import { buildOf, liberadaNv, simAula, tuneOf, type Unidade } from "../../save";
import {
  compostoDe,
  copia,
  engineSpec,
  escalaParafuso,
  predictETEmPartes,
  reservBasta,
  reservNecessario,
  SEM_TEMPO,
} from "../../sim";
import { pecasDe, planoInstalar } from "../../workshop";
import { acertadoNaPistarra } from "../paid-tune/shop-tune";
import { motorPara } from "../shopping-list/advisor";
import { type Pressao, pressaoDe } from "./more-boost";
import type { OutroCarro } from "./next-car";
import { podeEntrar } from "./other-car";
import { PESO_MINIMO } from "./rule-search";
import { alimentaMais } from "./stored-parts";
import {
  alimenta,
  asDoCarro,
  com,
  fazBem,
  montado,
  motorEmPerigo,
  type Montagem,
  type Peca,
  tiraBombaMaior,
} from "./fitted-car";

/** Where and by what rules the car runs. */
export interface Lugar {
  local: "pista" | "rua";
  regras: string;
  /** 402 for the quarter mile. */
  dist?: number;
  /** Both cars are on the move when it begins. */
  rolando?: boolean;
}

/** A way to a quicker car. */
export interface Melhora {
  /** What it is called, when one part alone won't do; empty when that is no more than its parts. */
  plano?: string;
  /** Whether such parts get there. */
  chega?: boolean;
  pecas: readonly Peca[];
  /** Category of a single part: of two, the later one is the better. */
  tipo?: string;
  custo: number;
  /** s a real. */
  rende: number;
  /** The boost that belongs to it: it costs nothing. */
  pressao?: Pressao;
  /** What the dyno shop takes for the setup that the boost then needs, reais. */
  acerto?: number;
  /** Pressure of the tyres, psi, and where it helps: that alone does it. */
  psi?: number;
  onde?: Lugar["local"];
  /** Ballast that comes out: that alone does it. */
  semLastro?: true;
  /** A mechanic sets the coilovers, on the page of this part: that alone does it. */
  suspensao?: "suspF" | "suspR";
  /** Off the car's time, s. */
  tira?: number;
  /** The plan before it was carried out, and more is needed all the same. */
  outra?: true;
}

export interface Contas {
  /** The time to reach, and that of the car of today, s. */
  alvo: number;
  agora: number;
  /** What the rival's car runs, s. */
  dele?: number;
  /** What reaches it, or comes nearer; null: the car of today does. */
  reforcos: readonly Melhora[] | null;
  /** Another car of the garage is the one for this race. */
  troca?: Unidade;
  /** Nobody should set out like that, whatever else he would rather pay for. */
  semChance?: true;
  /** No part takes this car there: another one gets there, built from the start. */
  carro?: OutroCarro;
  /** The parts would do: the setup doesn't. */
  acerto?: true;
  /** That alone doesn't get there yet. */
  longe?: true;
}

/** A part that takes off less isn't worth a word, s. */
export const GANHO = 0.03;
/** A car that got so much quicker counts as another one, and what doesn't reach its goal has to bring as much, s. */
export const MELHOROU = 0.05;
/** Asked for a little more power than the sum says. */
const SOBRA = 1.03;

/** So much quicker another car has to be before anybody changes into it, s. */
const OUTRO_CARRO = 0.3;

/** The tune with which one of the player's cars may run there: its own, or with less boost; null when neither will do. */
function* acertoQueEntra(id: Unidade, lugar: Lugar): Generator<void, Tune | null> {
  const [b, t] = [copia(buildOf(id)), copia(tuneOf(id))];
  if (podeEntrar(id, lugar)) return t;
  if (!foraDaDistancia(id, lugar.dist, lugar.local) || soPista(id)) return null;
  const entra = (menos: Tune): boolean => podeEntrar(id, lugar, menos);
  const e = engineSpec(id, b);
  if (!e.turbo?.mec) return yield* menosPressaoEmPartes(id, b, t, entra);
  // A larger pulley turns the compressor more slowly.
  const { min } = escalaParafuso(e);
  for (let polia = (t.parafuso || 0) - 1; polia >= min; polia--) {
    yield;
    if (entra({ ...t, parafuso: polia })) return { ...t, parafuso: polia };
  }
  return null;
}

/** The quickest of the player's other cars that may run there, when it leaves the current one behind. */
export function* outroMaisRapido(lugar: Lugar, agora: number): Generator<void, Unidade | null> {
  let [melhor, et]: [Unidade | null, number] = [null, agora - OUTRO_CARRO];
  for (const id of S.owned) {
    const t = id === S.cur ? null : yield* acertoQueEntra(id, lugar);
    const dele = t ? yield* tempoCom(copia(buildOf(id)), t, lugar, id) : et;
    if (dele < et) [melhor, et] = [id, dele];
  }
  return melhor;
}

/** The boost with which the car in use, too strong for that distance, may run it; null when another one is the quicker all the same. */
export function* menosForcaPara(lugar: Lugar): Generator<void, Pressao | null> {
  const t = yield* acertoQueEntra(S.cur, lugar);
  if (!t) return null;
  const et = yield* tempoCom(copia(buildOf(S.cur)), t, lugar);
  return (yield* outroMaisRapido(lugar, et)) ? null : pressaoDe(t);
}

/** What a car, the current one unless told otherwise, would run, built and set like that; endless when no time of it counts. */
export function* tempoCom(b: Build, t: Tune, lugar: Lugar, id: Unidade = S.cur): Generator<void, number> {
  const { local, dist, rolando } = lugar;
  if (rolando) return yield* tempoRolandoEmPartes({ nome: "", car: id, b, t }, { local });
  const { et: curta, etFim, broke, empFora } = yield* predictETEmPartes(id, b, t, local, dist, "assistido");
  const et = dist === 402 ? etFim : curta;
  return valeTempo({ et, broke, empina: local === "pista" && empFora }) ? et : Number.POSITIVE_INFINITY;
}

/** The same after the dyno shop has set it up; endless too when the parts don't bear the power that this brings. */
export function* tempoAcertado({ b, t }: Montagem, lugar: Lugar): Generator<void, number> {
  const acertado = yield* acertadoNaPistarra(S.cur, b, t);
  return motorEmPerigo(S.cur, b, acertado) ? Number.POSITIVE_INFINITY : yield* tempoCom(b, acertado, lugar);
}

/** Tyres at the pressure that suits them. */
function* calibrado({ b, t }: Montagem, lugar: Lugar, agora: number): Generator<void, Melhora | null> {
  const psi = compostoDe(b.pneu).ideal;
  if (Math.abs(t.psi - psi) <= 1) return null;
  const tira = agora - (yield* tempoCom(b, { ...t, psi }, lugar));
  return tira >= GANHO ? { pecas: [], custo: 0, rende: 1, psi, onde: lugar.local, tira } : null;
}

/** Without the ballast that only another race's rules asked for. */
function* semLastro({ b, t }: Montagem, lugar: Lugar, agora: number): Generator<void, Melhora | null> {
  const leve = { ...t, lastro: 0 };
  // As it stands: the protection that it may still get weighs something too.
  const contra = (acerto: Tune): number => regraDe(lugar.regras).checa(b, S.cur, acerto).length;
  if (!t.lastro || contra(leve) > contra(t)) return null;
  const tira = agora - (yield* tempoCom(b, leve, lugar));
  return tira >= GANHO ? { pecas: [], custo: 0, rende: 1, semLastro: true, tira } : null;
}

/** What costs nothing and makes a car quicker that runs `agora`. */
export function* deGraca(m: Montagem, lugar: Lugar, agora: number): Generator<void, Melhora | null> {
  return (yield* calibrado(m, lugar, agora)) ?? (yield* semLastro(m, lugar, agora));
}

/** A quicker car needs more protection, which is to be had: it doesn't speak against the part that makes it quicker. */
export const PROTEGIDO: Partial<Build> = { gaiola: "b", para: "duplo", kitSeg: "completo" };

export const pode = ({ regras }: Lugar, id: Unidade, b: Build, t: Tune): boolean =>
  !regraDe(regras).checa({ ...b, ...PROTEGIDO }, id, t).length;

/** What makes a car lighter, the least of it first. */
export const ALIVIAM = ["alivioCab", "fibra", "peso"];

/** The same for one more part: relief that ballast has to make up for takes nothing off the time. */
const podeCom = (lugar: Lugar, id: Unidade, { cat }: Pick<Peca, "cat">, { b, t }: Montagem): boolean =>
  pode(lugar, id, b, t) &&
  !(
    ALIVIAM.includes(cat) &&
    regraDe(lugar.regras)
      .checa(b, id, t)
      .some((falta) => PESO_MINIMO.test(falta))
  );

/** What helps a car beside the parts of the stages: off the line, and a spark that boost doesn't blow out. */
const CHASSI = ["peso", "reserv", "barra", "suspF", "suspR", "alivioCab", "dif", "ampIgn"];
/** Better parts of one kind that are tried: who can pay for the best tyre shouldn't buy the second best first. */
const POR_TIPO = 3;

const tipos = (): Set<string> => new Set([...ESTAGIOS.flatMap((e) => e.pecas.map(([cat]) => cat)), ...CHASSI]);

/** The driven wheels: on the move four of them hold what two don't, and off the line a kit for all four may cost time. */
const QUAIS_PUXAM = "tracao";

/** What suits one run and not the next: the dearer one isn't the better. */
export const CONFORME_A_PROVA = ["dif", QUAIS_PUXAM];

const preco = ({ b }: Montagem, cat: string): number => part(cat, pecasDe(b)[cat])?.preco ?? 0;

/** Those of the player's parts that better the ones on the car. */
function melhores(id: Unidade, m: Montagem, minhas: readonly Peca[]): readonly Peca[] {
  const boas = tipos();
  const ganha = (p: Peca): number => (part(p.cat, p.id)?.preco ?? 0) - preco(m, p.cat);
  return minhas.filter((p) => {
    if (!boas.has(p.cat) || ganha(p) <= 0) return false;
    const { erro, extras } = planoInstalar(id, p.cat, p.id, m.b);
    // What a better part has to make room for would be asked for again.
    return !erro && extras.every((outra) => ganha(outra) >= 0) && alimentaMais(id, m, p);
  });
}

/** The parts on their way that better those on the car. */
export const pedidas = (id: Unidade, m: Montagem): readonly Peca[] =>
  melhores(
    id,
    m,
    S.entregas.flatMap(({ itens }) => itens.map((it) => ({ cat: it.cat, id: String(it.id) }))),
  );

/** What a car runs with the air that its tyres have, or with the ideal: it costs nothing. */
export function* comOMelhorAr({ b, t }: Montagem, lugar: Lugar): Generator<void, number> {
  const { ideal } = compostoDe(b.pneu);
  const hoje = yield* tempoCom(b, t, lugar);
  return t.psi === ideal ? hoje : Math.min(hoje, yield* tempoCom(b, { ...t, psi: ideal }, lugar));
}

/** What a part takes off the car of today, before anybody sets it anew, s. */
export function* tiraHoje(id: Unidade, p: Peca, lugar: Lugar): Generator<void, number> {
  const hoje = { b: copia(buildOf(id)), t: copia(tuneOf(id)) };
  const antes = yield* comOMelhorAr(hoje, lugar);
  const depois = yield* comOMelhorAr(montado(id, hoje, p), lugar);
  return antes === depois ? 0 : antes - depois;
}

/** Fitted today it helps already, and what has to go on before it does no harm. */
function* ajudaHoje(id: Unidade, p: Peca, lugar: Lugar): Generator<void, boolean> {
  const { compras, extras } = planoInstalar(id, p.cat, p.id);
  return !compras.length && [...extras, p].every(fazBem) && (yield* tiraHoje(id, p, lugar)) > 0;
}

/** The first of the player's own parts that is worth a word: fitted, the car runs less than `agora`. */
function* valeMontar(
  minhas: readonly Peca[],
  id: Unidade,
  m: Montagem,
  lugar: Lugar,
  agora: number,
): Generator<void, Melhora | null> {
  for (const p of minhas) {
    const { b, t } = com(id, m, p);
    if (!podeCom(lugar, id, p, { b, t }) || !(yield* ajudaHoje(id, p, lugar))) continue;
    if ((yield* tempoCom(b, t, lugar)) < agora - GANHO) return { pecas: [p], custo: 0, rende: 1 };
  }
  return null;
}

/** A part that lies in the garage and helps: it is fitted before more is bought. */
export const pecaPronta = (id: Unidade, m: Montagem, lugar: Lugar, agora: number): Generator<void, Melhora | null> =>
  valeMontar(melhores(id, m, S.estoque), id, m, lugar, agora);

/** Of the parts in the garage those that were bought and never on a car, and better the one there. */
export const novasGuardadas = (id: Unidade, m: Montagem): readonly Peca[] =>
  melhores(
    id,
    m,
    S.estoque.filter(({ cond }) => cond === 100),
  );

/** One of them: it is fitted though the car wins without it. */
export function* pecaNova(id: Unidade, m: Montagem, lugar: Lugar): Generator<void, Melhora | null> {
  const novas = novasGuardadas(id, m);
  if (!novas.length) return null;
  // What a new setting alone would bring isn't the part's.
  const agora = Math.min(yield* tempoCom(m.b, m.t, lugar), yield* tempoAcertado(m, lugar));
  const nova = yield* valeMontar(novas, id, m, lugar, agora);
  return nova && { plano: "", ...nova };
}

/** The next better parts of every kind, or those that suit the run, with what they take off a car that runs `agora`. */
export function* pecasQueAjudam(id: Unidade, m: Montagem, lugar: Lugar, agora: number): Generator<void, Melhora[]> {
  const ajudam: Melhora[] = [];
  const antes = Math.min(agora, SEM_TEMPO);
  const comKit = preco(m, QUAIS_PUXAM) > 0;
  for (const cat of [...tipos(), ...(lugar.rolando || comKit ? [QUAIS_PUXAM] : [])]) {
    const atual = preco(m, cat);
    const qualquer = CONFORME_A_PROVA.includes(cat);
    const outras = PARTS[cat].filter(
      (q) =>
        (qualquer ? q.id !== pecasDe(m.b)[cat] : q.preco > atual) &&
        !q.oculto &&
        liberadaNv(cat, q) &&
        !planoInstalar(id, cat, q.id, m.b).erro,
    );
    let melhor = antes;
    for (const p of qualquer ? outras : outras.slice(0, POR_TIPO)) {
      const plano = planoInstalar(id, cat, p.id, m.b);
      if (tiraBombaMaior(m.b, plano)) continue;
      const montado = com(id, m, { cat, id: p.id });
      const et0 = podeCom(lugar, id, { cat }, montado) ? yield* tempoCom(montado.b, montado.t, lugar, id) : SEM_TEMPO;
      // What breaks the engine, or is quick while it lasts, may only lack fuel.
      const comida =
        et0 === SEM_TEMPO || (Number.isFinite(et0) && et0 > melhor - GANHO) ? null : yield* alimenta(id, montado);
      const { b, t } = comida?.m ?? montado;
      const et = comida?.pecas.length && pode(lugar, id, b, t) ? yield* tempoCom(b, t, lugar, id) : et0;
      if (!comida || et > melhor - GANHO) continue;
      // Smaller injectors may have made way for those that the car has.
      const pecas = asDoCarro(b, [
        ...(plano.compras.length ? plano.compras : [{ cat, id: p.id }]),
        ...comida.pecas,
      ]).filter((q) => pecasDe(m.b)[q.cat] !== q.id);
      if (!pecas.length) continue;
      melhor = et;
      const custo = pecas.reduce((soma, q) => soma + (part(q.cat, q.id)?.preco ?? 0), 0);
      ajudam.push({ pecas, tipo: cat, custo, rende: (antes - et) / (custo + 1) });
    }
  }
  return ajudam;
}

/** A stronger engine for a car that runs `agora`, with all that feeds and holds it. */
export function* motorMaisForte(
  id: Unidade,
  { b: b0, t: t0 }: Montagem,
  lugar: Lugar,
  alvo: number,
  agora: number,
): Generator<void, Melhora[]> {
  const { cv } = simAula(id, b0, t0);
  // Power goes with the third power of speed; an engine that breaks only lacks what it drinks.
  const falta = Number.isFinite(agora) ? (agora / alvo) ** 3 : 1;
  const comida = yield* alimenta(id, yield* motorPara(id, b0, t0, Math.round(SOBRA * cv * falta)));
  if (!comida) return [];
  const { b, t } = comida.m;
  const tanque = reservNecessario(id, b, t);
  if (!reservBasta(b, tanque)) b.reserv = tanque;
  const pecas = Object.entries(pecasDe(b)).flatMap(([cat, novo]) =>
    novo && novo !== pecasDe(b0)[cat] && (part(cat, novo)?.preco ?? 0) > 0 ? [{ cat, id: novo }] : [],
  );
  const et = pecas.length && pode(lugar, id, b, t) ? yield* tempoCom(b, t, lugar, id) : SEM_TEMPO;
  if (!(et < agora - GANHO)) return [];
  const custo = pecas.reduce((soma, { cat, id: novo }) => soma + part(cat, novo)!.preco, 0);
  const tira = Math.min(agora, SEM_TEMPO) - et;
  const pressao = pressaoDe(t);
  return [{ plano: tr("um preparo mais forte"), pecas, custo, rende: 1 / custo, tira, pressao, chega: et <= alvo }];
}

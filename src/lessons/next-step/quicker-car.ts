import { part, PARTS } from "../../catalogue";
import { type Build, S, type Tune } from "../../core";
import { ESTAGIOS, estagioDoCarro, simulaEstagio } from "../../dyno";
import { REGRAS } from "../../events";
import { buildOf, liberadaNv, tuneOf, type Unidade } from "../../save";
import { copia, predictETEmPartes, reservBasta, reservNecessario, safeTune, SEM_TEMPO } from "../../sim";
import { aplicaPeca, pecasDe, planoInstalar } from "../../workshop";
import { motorPara } from "../shopping-list/advisor";
import { simAula } from "../tutor/pull-summary";

/** Where and by what rules the car runs. */
export interface Lugar {
  local: "pista" | "rua";
  regras: string;
  /** 402 for the quarter mile. */
  dist?: number;
}

export interface Peca {
  cat: string;
  id: string;
}

/** A way to a quicker car. */
export interface Melhora {
  /** What it is called, when one part alone won't do. */
  plano?: string;
  pecas: readonly Peca[];
  custo: number;
  /** s a real. */
  rende: number;
}

export interface Contas {
  /** The time to reach, and that of the car of today, s. */
  alvo: number;
  agora: number;
  /** What reaches it, or comes nearer; null: the car of today does. */
  reforcos: readonly Melhora[] | null;
  /** The parts would do: the setup doesn't. */
  acerto?: true;
}

/** A part that takes off less isn't worth a word, s. */
const GANHO = 0.03;
/** Asked for a little more power than the sum says. */
const SOBRA = 1.03;

/** What the current car would run, built and set like that; endless when the engine breaks. */
function* tempoCom(b: Build, t: Tune, { local, dist }: Lugar): Generator<void, number> {
  const { et, etFim, broke } = yield* predictETEmPartes(S.cur, b, t, local, dist, "assistido");
  if (broke) return Number.POSITIVE_INFINITY;
  return dist === 402 ? etFim : et;
}

const pode = ({ regras }: Lugar, id: Unidade, b: Build, t: Tune): boolean =>
  !REGRAS[Object.hasOwn(REGRAS, regras) ? regras : "livre"].checa(b, id, t).length;

/** The stages that can be had and get there. */
function* estagiosQueChegam(id: Unidade, lugar: Lugar, alvo: number): Generator<void, Melhora[]> {
  const chegam: Melhora[] = [];
  for (const est of ESTAGIOS) {
    const r = yield* simulaEstagio(id, estagioDoCarro(id, est));
    const pecas = r.itens.filter(({ preco, estoque }) => preco > 0 || estoque);
    if (r.trava || !pecas.length || !pode(lugar, id, r.b, r.t)) continue;
    const et = yield* tempoCom(r.b, r.t, lugar);
    if (et < alvo) chegam.push({ plano: `o ${r.est.nome}`, pecas, custo: r.custo, rende: 1 / (r.custo + 1) });
  }
  return chegam;
}

/** The next better part of every kind, with what it takes off. */
function* pecasQueAjudam(id: Unidade, lugar: Lugar, agora: number): Generator<void, Melhora[]> {
  const ajudam: Melhora[] = [];
  const cats = new Set([...ESTAGIOS.flatMap((e) => e.pecas.map(([cat]) => cat)), "peso", "reserv"]);
  for (const cat of cats) {
    const atual = part(cat, pecasDe(buildOf(id))[cat])?.preco ?? 0;
    const p = PARTS[cat].find(
      (q) => q.preco > atual && !q.oculto && liberadaNv(cat, q) && !planoInstalar(id, cat, q.id).erro,
    );
    if (!p) continue;
    const { passos, compras, custo } = planoInstalar(id, cat, p.id);
    const [b, t] = [copia(buildOf(id)), copia(tuneOf(id))];
    for (const passo of passos) aplicaPeca(id, b, t, passo.cat, passo.id, { simula: true });
    safeTune(id, b, t);
    if (!pode(lugar, id, b, t)) continue;
    const ganho = Math.min(agora, SEM_TEMPO) - (yield* tempoCom(b, t, lugar));
    if (ganho > GANHO)
      ajudam.push({ pecas: compras.length ? compras : [{ cat, id: p.id }], custo, rende: ganho / (custo + 1) });
  }
  return ajudam;
}

/** A stronger engine, with all that feeds and holds it. */
function* motorMaisForte(id: Unidade, lugar: Lugar, alvo: number, agora: number): Generator<void, Melhora[]> {
  const [b0, t0] = [copia(buildOf(id)), copia(tuneOf(id))];
  const { cv } = simAula(id, b0, t0);
  // Power goes with the third power of speed; an engine that breaks only lacks what it drinks.
  const falta = Number.isFinite(agora) ? (agora / alvo) ** 3 : 1;
  const { b, t } = yield* motorPara(id, b0, t0, Math.round(SOBRA * cv * falta));
  const tanque = reservNecessario(id, b, t);
  if (!reservBasta(b, tanque)) b.reserv = tanque;
  const pecas = Object.entries(pecasDe(b)).flatMap(([cat, novo]) =>
    novo && novo !== pecasDe(b0)[cat] && (part(cat, novo)?.preco ?? 0) > 0 ? [{ cat, id: novo }] : [],
  );
  if (!pecas.length || !pode(lugar, id, b, t) || (yield* tempoCom(b, t, lugar)) > agora - GANHO) return [];
  const custo = pecas.reduce((soma, { cat, id: novo }) => soma + part(cat, novo)!.preco, 0);
  return [{ plano: "um motor mais forte", pecas, custo, rende: 1 / custo }];
}

/** What takes the current car to a time. */
export function* contas(lugar: Lugar, alvo: number): Generator<void, Contas> {
  const id = S.cur;
  const [b, t] = [copia(buildOf(id)), copia(tuneOf(id))];
  const agora = yield* tempoCom(b, t, lugar);
  if (agora <= alvo) return { alvo, agora, reforcos: null };
  const acertado = yield* tempoCom(b, safeTune(id, b, t), lugar);
  if (acertado <= alvo) return { alvo, agora, reforcos: [], acerto: true };
  const estagios = yield* estagiosQueChegam(id, lugar, alvo);
  if (estagios.length) return { alvo, agora, reforcos: estagios };
  const melhor = Math.min(agora, acertado);
  const pecas = yield* pecasQueAjudam(id, lugar, melhor);
  return { alvo, agora, reforcos: pecas.length ? pecas : yield* motorMaisForte(id, lugar, alvo, melhor) };
}

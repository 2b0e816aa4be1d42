import { famDe, part, PARTS } from "../../catalogue";
import { type Build, S, type Tune } from "../../core";
import { buildOf, type ItemEstoque, tuneOf } from "../../save";
import { copia, reservBasta, reservNecessario, safeTune } from "../../sim";
import { aplicaPeca, compativel, type PassoDoPlano, planoInstalar } from "../../workshop";

interface FormaDoEstagio {
  nome: string;
  desc: string;
  /** Parts by category, the preferred one first. */
  pecas: readonly (readonly [cat: string, ids: readonly string[]])[];
}

/** A level of preparation; a V8 takes its own form where there is one. */
export interface Estagio extends FormaDoEstagio {
  n: number;
  v8?: FormaDoEstagio;
}

const lista = (texto: string): FormaDoEstagio["pecas"] =>
  texto.split("; ").map((linha) => {
    const [cat, ids] = linha.split(": ");
    return [cat, ids.split(", ")] as const;
  });

export const ESTAGIOS: readonly Estagio[] = [
  {
    n: 1,
    nome: "Estágio 1 · Rua forte",
    desc: "Respira melhor e agarra mais, sem abrir o motor: comando, carburador duplo e coletor de escape 4x2x1, que enche o meio do giro.",
    pecas: lista(
      "comando: c270; alim: carb2, quad2; coletorEsc: 4x2x1, 6x2x1, v8_4x2x1; pneu: drag_radial, radial; emb: ref",
    ),
  },
  {
    n: 2,
    nome: "Estágio 2 · Aspirado bravo",
    desc: "Cabeçote trabalhado, comando bravo, alimentação de corrida, volante leve e câmbio curto.",
    pecas: lista(
      "cabecote: preparado; comando: c290; alim: weber, carb2, quad2; coletorEsc: 4x2x1, 6x2x1, v8_4x1; ign: bobinas; volante: leve; cambio: curto; pneu: drag_radial; emb: ref",
    ),
  },
  {
    n: 3,
    nome: "Estágio 3 · Turbo de rua",
    desc: "Turbina pequena com pressão baixa e coletor tubular (enche mais cedo), intercooler, bomba que acompanha e internos forjados.",
    pecas: lista(
      "turbo: t50, t47; coletorEsc: turbo_tub4, turbo_tub6; wg: m07; ic: front; bomba: alta, eletrica; internos: forj4, forj6; emb: cer, ref; pneu: drag_radial",
    ),
    v8: {
      nome: "Estágio 3 · Blower de rua",
      desc: "Blower de lóbulos em cima do coletor com os dois quádruplos, comando 270°, duas bombas (o blower sopra ar desde a lenta e pede combustível à altura), embreagem cerâmica e câmbio curto: pressão desde a marcha lenta, sem atraso. O bloco de ferro do V8 aguenta sem forjados.",
      pecas: lista(
        "turbo: blower; alim: quad2; comando: c270; bomba: dupla, alta; emb: cer; cambio: curto; pneu: drag_radial",
      ),
    },
  },
  {
    n: 4,
    nome: "Estágio 4 · Turbo de arrancada",
    desc: "Injeção com módulo, turbina grande, bicos e bomba à altura, etanol, câmbio de competição e slick.",
    pecas: lista(
      "alim: inj; ecu: m2, m1; turbo: t67, t58; coletorEsc: turbo_tub4, turbo_tub6; wg: m14, m10; ic: front; bicos: b80, b60; bomba: dupla, alta; internos: forj4, forj6; comb: etanol; cambio: competicao, curto; emb: cer; pneu: slick, drag_radial",
    ),
    v8: {
      nome: "Estágio 4 · V8 Bi-Turbo de arrancada",
      desc: "O kit V8 Bi-Turbo (uma turbina de cada lado, os dois coletores tubulares e as wastegates) com intercooler, injeção com módulo, bicos e bomba à altura, pistões forjados, etanol, câmbio de competição e slick.",
      pecas: lista(
        "alim: inj; ecu: m2, m1; turbo: bi67, bi58; ic: front; wg: m14, m10; bicos: b120, b80; bomba: mec, dupla; internos: forj8; comando: c270; comb: etanol; cambio: competicao, curto; emb: cer; pneu: slick, drag_radial",
      ),
    },
  },
];

export const estagioDoCarro = (id: string, est: Estagio): Estagio =>
  est.v8 && famDe(id, buildOf(id)) === "v8" ? { ...est, ...est.v8 } : est;

export interface ItemDoEstagio {
  cat: string;
  id: string;
  nome: string;
  /** 0 for what is at hand. */
  preco: number;
  estoque: boolean;
  nv: number;
  /** The garage level doesn't reach it yet. */
  trava: boolean;
}

/** A car after a stage, and what it takes to get there. */
export interface ResultadoEstagio {
  est: Estagio;
  b: Build;
  t: Tune;
  itens: ItemDoEstagio[];
  /** Categories for which no part fits. */
  pulos: string[];
  custo: number;
  nvMax: number;
  trava: boolean;
}

/** Every part of the catalogue counts as released while a stage is planned. */
const NIVEL_LIVRE = 99;

interface Ensaio {
  id: string;
  b: Build;
  t: Tune;
  estoque: ItemEstoque[];
  /** The garage level that the player really has. */
  nivel: number;
}

/** Lends the save the car as it would be, for as long as `faz` runs. */
function noEnsaio<T>({ id, b, estoque }: Ensaio, faz: () => T): T {
  const de = { b: S.builds[id], estoque: S.estoque, nivel: S.nivel };
  S.builds[id] = b;
  S.estoque = estoque;
  S.nivel = NIVEL_LIVRE;
  try {
    return faz();
  } finally {
    S.builds[id] = de.b;
    S.estoque = de.estoque;
    S.nivel = de.nivel;
  }
}

const deFabrica = (cat: string, id: string): boolean => part(cat, id)?.preco === 0;

function item(e: Ensaio, cat: string, id: string, preco: number, estoque: boolean): ItemDoEstagio {
  const p = part(cat, id);
  const nv = p?.nv ?? 1;
  return {
    ...{ cat, id, preco, estoque, nv },
    nome: p?.nome ?? id,
    trava: nv > e.nivel && !S.liberadas?.includes(`${cat}:${id}`),
  };
}

/** Fits a step on the copies and takes its part from the copied stock. */
function monta(e: Ensaio, { cat, id, compra, preco }: PassoDoPlano): ItemDoEstagio | null {
  if (Reflect.get(e.b, cat) === id) return null;
  aplicaPeca(e.id, e.b, e.t, cat, id, { simula: true });
  const doEstoque = !compra && !deFabrica(cat, id);
  if (doEstoque) {
    const i = e.estoque.findIndex((u) => u.cat === cat && u.id === id);
    if (i >= 0) e.estoque.splice(i, 1);
  }
  return item(e, cat, id, compra ? preco : 0, doEstoque);
}

/** The parts of one category that a stage adds; null when none fits the car. */
function categoria(e: Ensaio, cat: string, ids: readonly string[]): ItemDoEstagio[] | null {
  return noEnsaio(e, () => {
    const servem = ids.filter((id) => {
      const p = part(cat, id);
      return p && !compativel(e.id, cat, p, e.b);
    });
    if (!servem.length) return null;
    const posta = servem.find((id) => Reflect.get(e.b, cat) === id);
    if (posta) return [];
    const plano = planoInstalar(e.id, cat, servem[0]);
    if (plano.erro) return null;
    return plano.passos.map((passo) => monta(e, passo)).filter((i) => i !== null);
  });
}

/** The fuel reservoir that the finished engine asks for. */
function reservatorio(e: Ensaio): ItemDoEstagio | null {
  const pede = reservNecessario(e.id, e.b, e.t);
  if (reservBasta(e.b, pede)) return null;
  e.b.reserv = pede;
  const p = PARTS.reserv.find((r) => r.id === pede);
  if (!p) return null;
  const tem = S.estoque.some((u) => u.cat === "reserv" && u.id === pede);
  return item(e, "reserv", pede, tem ? 0 : p.preco, tem);
}

/** Tries a stage on copies of the player's car, with a pause after every category. */
export function* simulaEstagio(id: string, est: Estagio): Generator<void, ResultadoEstagio> {
  const e: Ensaio = { id, b: copia(buildOf(id)), t: copia(tuneOf(id)), estoque: [...S.estoque], nivel: S.nivel };
  const itens: ItemDoEstagio[] = [];
  const pulos: string[] = [];
  for (const [cat, ids] of est.pecas) {
    const novos = categoria(e, cat, ids);
    if (novos) itens.push(...novos);
    else pulos.push(cat);
    yield;
  }
  safeTune(id, e.b, e.t);
  const reserv = reservatorio(e);
  if (reserv) itens.push(reserv);
  return {
    est,
    b: e.b,
    t: e.t,
    itens,
    pulos,
    custo: itens.reduce((soma, { preco }) => soma + preco, 0),
    nvMax: Math.max(1, ...itens.map(({ nv }) => nv)),
    trava: itens.some(({ trava }) => trava),
  };
}

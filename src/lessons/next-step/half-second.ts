import { part } from "../../catalogue";
import { S } from "../../core";
import { buildOf, tuneOf, type Unidade } from "../../save";
import { copia, engineSpec, safeTune } from "../../sim";
import { alimenta, com, type Montagem, type Peca } from "./fitted-car";
import {
  type Contas,
  GANHO,
  type Lugar,
  type Melhora,
  motorMaisForte,
  pecaPronta,
  pecasQueAjudam,
  pode,
  tempoCom,
} from "./quicker-car";

/** What is aimed at after a lost race, and what counts as having done something about it, s. */
const MEIO_SEGUNDO = 0.5;
const MELHOROU = 0.05;

/** A car on its way to the half second: what goes on it, and the time that it runs. */
interface Etapa {
  m: Montagem;
  et: number;
  pecas: readonly Peca[];
  custo: number;
}

/** Turns of the wastegate's screw that are tried. */
const VOLTAS = [3, 2];

/** Parts on the car, and the fuel that the engine then needs; null when it would suffer all the same, or may not run. */
function* acrescenta(id: Unidade, e: Etapa, lugar: Lugar, p: Pick<Melhora, "pecas">): Generator<void, Etapa | null> {
  const comida = yield* alimenta(
    id,
    p.pecas.reduce((m, peca) => com(id, m, peca), e.m),
  );
  if (!comida || !pode(lugar, id, comida.m.b, comida.m.t)) return null;
  const { m } = comida;
  const et = yield* tempoCom(m.b, m.t, lugar);
  const novas = [...p.pecas, ...comida.pecas];
  // A larger pump takes the place of the one that was planned.
  const pecas = [...e.pecas.filter((velha) => !novas.some(({ cat }) => cat === velha.cat)), ...novas];
  const custo = pecas.reduce((soma, peca) => soma + (part(peca.cat, peca.id)?.preco ?? 0), 0);
  return et > e.et - GANHO ? null : { m, et, pecas, custo };
}

/** More boost costs no more than the pump that it may need. */
function* comMaisPressao(id: Unidade, e: Etapa, lugar: Lugar): Generator<void, Etapa> {
  const { b, t } = e.m;
  const { turbo } = engineSpec(id, b);
  if (!turbo || turbo.mec) return e;
  for (const parafuso of VOLTAS.filter((v) => v > (t.parafuso || 0))) {
    const m = { b, t: safeTune(id, b, { ...copia(t), parafuso }) };
    const mais = yield* acrescenta(id, { ...e, m }, lugar, { pecas: [] });
    if (mais) return mais;
  }
  return e;
}

/** More and more of the parts that give most for their money, until the time is reached. */
function* cadaVezMais(id: Unidade, comeco: Etapa, lugar: Lugar, alvo: number): Generator<void, Melhora[]> {
  let e = yield* comMaisPressao(id, comeco, lugar);
  const etapas: Etapa[] = e === comeco ? [] : [e];
  const ajudam = yield* pecasQueAjudam(id, e.m, lugar, e.et);
  const tipos = new Set<string | undefined>();
  for (const p of ajudam.toSorted((x, y) => y.rende - x.rende)) {
    if (e.et <= alvo) break;
    const mais = tipos.has(p.tipo) ? null : yield* acrescenta(id, e, lugar, p);
    if (!mais) continue;
    tipos.add(p.tipo);
    e = mais;
    etapas.push(e);
  }
  return etapas.map(({ m, et, pecas, custo }) => {
    const tira = comeco.et - et;
    return { plano: "mais", pecas, custo, rende: tira, tira, parafuso: m.t.parafuso };
  });
}

/** After a race lost in a car that could have run `podia`: what the next half second costs. */
export function* proximoMeioSegundo(lugar: Lugar, podia: number): Generator<void, Contas> {
  const id = S.cur;
  const m: Montagem = { b: copia(buildOf(id)), t: copia(tuneOf(id)) };
  const alvo = podia - MEIO_SEGUNDO;
  const agora = yield* tempoCom(m.b, m.t, lugar);
  if (agora <= podia - MELHOROU) return { alvo, agora, reforcos: null };
  const acertado = yield* tempoCom(m.b, safeTune(id, m.b, copia(m.t)), lugar);
  if (acertado <= agora - MELHOROU) return { alvo, agora, reforcos: [], acerto: true };
  const pronta = yield* pecaPronta(id, m, lugar, agora);
  if (pronta) return { alvo, agora, reforcos: [pronta] };
  const juntas = yield* cadaVezMais(id, { m, et: agora, pecas: [], custo: 0 }, lugar, alvo);
  const reforcos = juntas.length ? juntas : yield* motorMaisForte(id, lugar, alvo, agora);
  return { alvo, agora, reforcos: reforcos.length ? reforcos : null };
}

import { part } from "../../catalogue";
import type { Unidade } from "../../save";
import { safeTune } from "../../sim";
import { alimenta, asDoCarro, com, motorEmPerigo, type Montagem, type Peca, tanqueQueFalta } from "./fitted-car";
import { comPressao, maisPressao, pressaoDe } from "./more-boost";
import { quebraTodoCambio } from "./other-dangers";
import { GANHO, type Lugar, type Melhora, pecasQueAjudam, pode, tempoCom } from "./quicker-car";

/** A car on its way to a time: what goes on it, and what it runs. */
export interface Etapa {
  m: Montagem;
  et: number;
  pecas: readonly Peca[];
  custo: number;
}

/** Parts on the car, and the fuel that the engine then needs; null when it would suffer all the same, or may not run. */
function* acrescenta(id: Unidade, e: Etapa, lugar: Lugar, p: Pick<Melhora, "pecas">): Generator<void, Etapa | null> {
  const comida = yield* alimenta(
    id,
    p.pecas.reduce((m, peca) => com(id, m, peca), e.m),
  );
  if (!comida || !pode(lugar, id, comida.m.b, comida.m.t) || quebraTodoCambio(id, comida.m, e.m)) return null;
  const tanque = lugar.local === "pista" ? tanqueQueFalta(id, comida.m) : null;
  const m = tanque ? com(id, comida.m, tanque) : comida.m;
  const et = yield* tempoCom(m.b, m.t, lugar, id);
  // A larger pump takes the place of the one that was planned, a turbo that of the throttle bodies and their header.
  const pecas = asDoCarro(m.b, [...e.pecas, ...p.pecas, ...comida.pecas, ...(tanque ? [tanque] : [])]);
  const custo = pecas.reduce((soma, peca) => soma + (part(peca.cat, peca.id)?.preco ?? 0), 0);
  return et < e.et - GANHO ? { m, et, pecas, custo } : null;
}

/** More boost costs no more than the pump that it may need. */
function* comMaisPressao(id: Unidade, e: Etapa, lugar: Lugar): Generator<void, Etapa> {
  const { b } = e.m;
  let [deGraca, paga]: [Etapa | null, Etapa | null] = [null, null];
  for (const t of maisPressao(id, b, e.m.t)) {
    const m = { b, t: safeTune(id, b, t) };
    const mais = yield* acrescenta(id, { ...e, m }, lugar, { pecas: [] });
    if (mais && mais.custo > e.custo) paga = mais;
    // Past what the tyres hold, more of it makes no car quicker.
    else if (mais && mais.et < (deGraca ?? e).et) deGraca = mais;
  }
  return deGraca ?? paga ?? e;
}

/** Whatever costs less is worth having, as long as it helps at all, reais. */
const CARA = 1000;

/** Without the dear parts that the others make up for, and those that bring nothing beside them, the dearest first. */
export function* semSobra(id: Unidade, m0: Montagem, cheia: Etapa, lugar: Lugar, alvo: number): Generator<void, Etapa> {
  const preco = ({ cat, id: peca }: Peca): number => part(cat, peca)?.preco ?? 0;
  const pressao = pressaoDe(cheia.m.t);
  let e = cheia;
  for (const p of cheia.pecas.toSorted((x, y) => preco(y) - preco(x))) {
    const pecas = e.pecas.filter((outra) => outra !== p);
    const { b, t } = pecas.reduce((m, peca) => com(id, m, peca), m0);
    const m: Montagem = { b, t: safeTune(id, b, comPressao(t, pressao)) };
    if (!pecas.length || motorEmPerigo(id, m.b, m.t) || !pode(lugar, id, m.b, m.t)) continue;
    const et = yield* tempoCom(m.b, m.t, lugar, id);
    const basta = e.et <= alvo && preco(p) >= CARA ? et <= alvo : et < e.et + GANHO;
    if (basta && (e.et > alvo || et <= alvo)) e = { m, et, pecas, custo: e.custo - preco(p) };
  }
  return e;
}

/** More and more of the parts that give most for their money, until the time is reached; `et`: what the car runs now. */
export function* cadaVezMais(
  id: Unidade,
  m: Montagem,
  et: number,
  lugar: Lugar,
  alvo: number,
): Generator<void, Melhora[]> {
  const comeco: Etapa = { m, et, pecas: [], custo: 0 };
  let e = yield* comMaisPressao(id, comeco, lugar);
  const etapas: Etapa[] = e === comeco ? [] : [e];
  // Of each kind one part at a time: the next one is judged by the car that this makes.
  let cheia = e;
  for (let antes: Etapa | null = null; e !== antes && cheia.et > alvo; ) {
    antes = e;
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
    if (e !== antes) cheia = e.et > alvo ? yield* comMaisPressao(id, e, lugar) : e;
  }
  if (cheia !== e) etapas.push(cheia);
  if (etapas.length) etapas[etapas.length - 1] = yield* semSobra(id, m, cheia, lugar, alvo);
  return etapas.map((etapa) => {
    const tira = et - etapa.et;
    const {
      pecas,
      custo,
      m: { t },
    } = etapa;
    return { plano: "", pecas, custo, rende: tira, tira, pressao: pressaoDe(t), chega: etapa.et <= alvo };
  });
}

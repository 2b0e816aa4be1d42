import { CAT, part, PARTS } from "../../catalogue";
import { regraDe } from "../../rules";
import { liberadaNv, qtdEstoque, type Unidade } from "../../save";
import { massaEixos } from "../../sim";
import { compativel, type ItemSeg, pecasDe, planoInstalar, segDoCarro } from "../../workshop";
import { type Montagem, montado, type Peca } from "./fitted-car";
import { pedidoCom } from "./part-step";
import { ALIVIAM, PROTEGIDO } from "./quicker-car";

export const PESO_MINIMO = /^peso mínimo (\d+) kg/;
const LASTRO_KG = 10;
const LASTRO_MAX = 120;

/** What a car weighs without what every car gets that is too light for its engine, kg. */
function pesoDoCarro(id: Unidade, { b, t }: Montagem): number {
  const { total, lastroRegra } = massaEixos(id, b, t);
  return total - lastroRegra;
}

/** Ballast that brings a car up to the weight that these objections ask for, kg; 0 when none does. */
export function lastroPara(id: Unidade, { b, t }: Montagem, faltas: readonly string[]): number {
  const [, minimo] = faltas.map((falta) => PESO_MINIMO.exec(falta)).find(Boolean) ?? [];
  if (!minimo) return 0;
  const kg = (t.lastro || 0) + Math.ceil((+minimo - pesoDoCarro(id, { b, t })) / LASTRO_KG) * LASTRO_KG;
  return kg <= LASTRO_MAX ? kg : 0;
}

/** For a car too light for any ballast: what was taken out of it for less weight, else the protection that it lacks. */
export const oQuePesa = (id: Unidade, m: Montagem): Peca | undefined =>
  [
    ...ALIVIAM.flatMap((cat) => PARTS[cat].filter(({ preco }) => !preco).map((p) => ({ cat, id: p.id }))),
    ...Object.entries(PROTEGIDO).map(([cat, peca]) => ({ cat, id: String(peca) })),
  ].find((p) => {
    const novo = pecasDe(m.b)[p.cat] === p.id ? null : trocada(id, m, p);
    return !!novo && pesoDoCarro(id, novo) > pesoDoCarro(id, m);
  });

/** The protection among them: some classes ask for a complete kit at any time. */
export const protecaoPara = (id: Unidade, { b, t }: Montagem, faltas: readonly string[]): readonly ItemSeg[] =>
  [undefined, "completo"]
    .flatMap((minimo) => segDoCarro(id, b, t, 201, minimo).falta)
    .filter(({ texto }, i, todas) => faltas.includes(texto) && todas.findIndex((f) => f.texto === texto) === i);

/** What a rule has against the car itself: protection and ballast are put right in the end. */
export function contraORegulamento(regras: string, id: Unidade, m: Montagem): readonly string[] {
  const contra = regraDe(regras).checa({ ...m.b, ...PROTEGIDO }, id, m.t);
  return lastroPara(id, m, contra) ? contra.filter((falta) => !PESO_MINIMO.test(falta)) : contra;
}

/** With the part the car breaks no more of a rule than without it. */
export function naRegra(regras: string, id: Unidade, antes: Montagem, peca: Peca): boolean {
  const contra = (m: Montagem): number => contraORegulamento(regras, id, m).length;
  return contra(montado(id, antes, peca)) <= contra(antes);
}

/** A lack of weight is made up for last: what silences another objection may make the car lighter. */
const pesa = (contra: readonly string[]): number =>
  contra.reduce((soma, falta) => soma + (PESO_MINIMO.test(falta) ? 0.5 : 1), 0);

/** A part that goes on, or takes another's place, for the sake of a rule; `falta` is the objection that it silences. */
export interface Troca extends Peca {
  falta: string;
}

/** With the part in its place, and all that it asks for; null when it can't be fitted. */
function trocada(id: Unidade, m: Montagem, p: Peca): Montagem | null {
  const { cat, id: peca } = p;
  // A gearbox has a bench of its own.
  const recusa = cat === "caixa" ? compativel(id, cat, part(cat, peca)!, m.b) : planoInstalar(id, cat, peca, m.b).erro;
  return recusa ? null : montado(id, m, p);
}

/** What only suits injection goes off before a carburettor comes on; it costs nothing. */
const SO_COM_INJECAO: readonly Peca[] = [
  { cat: "comb", id: "gas" },
  { cat: "bomba", id: "serie" },
];

/** The same, after whatever stands in the way of a carburettor. */
function trocadas(id: Unidade, m: Montagem, p: Peca): { m: Montagem; antes: readonly Peca[] } | null {
  const direto = trocada(id, m, p);
  if (direto || p.cat !== "alim") return direto && { m: direto, antes: [] };
  const antes: Peca[] = [];
  let livre = m;
  for (const q of SO_COM_INJECAO) {
    const sem = pecasDe(livre.b)[q.cat] === q.id ? null : trocada(id, livre, q);
    if (!sem) continue;
    antes.push(q);
    livre = sem;
    const com = trocada(id, livre, p);
    if (com) return { m: com, antes };
  }
  return null;
}

/** What is at hand or on its way comes first, then what is most like the part that it replaces. */
function distancia({ b }: Montagem, { cat, id }: Peca): number {
  if (qtdEstoque(cat, id) || pedidoCom(cat, [id])) return -1;
  return Math.abs((part(cat, id)?.preco ?? 0) - (part(cat, pecasDe(b)[cat])?.preco ?? 0));
}

interface Candidata {
  p: Peca;
  /** Weight of the objections that stay. */
  restam: number;
}

/** Parts that silence an objection, the best first. */
function* candidatas(regras: string, id: Unidade, m: Montagem, contra: number): Generator<void, readonly Candidata[]> {
  const servem: Candidata[] = [];
  for (const [cat] of CAT) {
    if (cat in PROTEGIDO) continue;
    yield;
    for (const p of PARTS[cat]) {
      if (p.id === pecasDe(m.b)[cat] || p.oculto || !liberadaNv(cat, p)) continue;
      const restam = pesa(contraORegulamento(regras, id, { b: { ...m.b, [cat]: p.id }, t: m.t }));
      if (restam < contra) servem.push({ p: { cat, id: p.id }, restam });
    }
  }
  return servem.toSorted((x, y) => x.restam - y.restam || distancia(m, x.p) - distancia(m, y.p));
}

/** The parts that a rule asks of a car, or takes off it, and what no part puts right. */
export function* adequa(
  regras: string,
  id: Unidade,
  antes: Montagem,
): Generator<void, { trocas: readonly Troca[]; resta: readonly string[] }> {
  const trocas: Troca[] = [];
  let m = antes;
  let contra = contraORegulamento(regras, id, m);
  for (let achou = true; achou && contra.length; ) {
    achou = false;
    for (const { p } of yield* candidatas(regras, id, m, pesa(contra))) {
      const nova = trocadas(id, m, p);
      const ainda = nova && contraORegulamento(regras, id, nova.m);
      if (!nova || !ainda || pesa(ainda) >= pesa(contra)) continue;
      const falta = contra.find((velha) => !ainda.includes(velha)) ?? contra[0];
      trocas.push(...[...nova.antes, p].map((q) => ({ ...q, falta })));
      [m, contra, achou] = [nova.m, ainda, true];
      break;
    }
  }
  return { trocas, resta: contra };
}

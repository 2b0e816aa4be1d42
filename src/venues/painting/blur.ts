import { canvasDe, fazComTelas, OPACA, type Tela } from "../../platform";
import type { CenarioMontado } from "../scenery-records";
import { sprBrilho, partesPintadas } from "../../shell";

/** Displacements per 1/60 s from which the copies blurred by 8, 16 and 32 px serve. */
const A_PARTIR_DE = [6, 14, 30] as const;

/**
 * One halving step: half of the picture and half of itself s px further. On open sky both halves add up, so that what
 * stands there is smeared on both sides instead of dragging a tail.
 */
function dobraCen(a: Tela, s: number, w: number, envolve: boolean, opaco: boolean): Tela {
  const [c, g] = canvasDe(w, a.height, opaco ? OPACA : undefined);
  if (!opaco) {
    g.globalAlpha = 0.5;
    g.globalCompositeOperation = "lighter";
  }
  g.drawImage(a, 0, 0);
  g.globalAlpha = 0.5;
  g.drawImage(a, s, 0);
  if (envolve) g.drawImage(a, s - a.width, 0);
  return c;
}

/** Sideways blur over 2^passos px. It runs around a tile, or else widens the picture to the right. */
function* borraCen(src: Tela, passos: number, envolve = false, opaco = false): Generator<void, Tela> {
  let c = src;
  for (let i = 0; i < passos; i++) {
    const cresce = i === 0 && !envolve && !opaco ? 2 ** passos : 0;
    c = dobraCen(c, 2 ** i, c.width + cresce, envolve, opaco);
    yield;
  }
  return c;
}

/** Copies of a tile blurred by 8, 16 and 32 px. */
function* borroesCen(c: Tela, opaco = false): Generator<void, [Tela, Tela, Tela]> {
  const b8 = yield* borraCen(c, 3, true, opaco);
  const b16 = dobraCen(b8, 8, b8.width, true, opaco);
  yield;
  return [b8, b16, dobraCen(b16, 16, b16.width, true, opaco)];
}

/** Which copy a displacement of d px per 1/60 s asks for; 0 is the sharp picture. */
export function nivelBorrao(d: number): number {
  const nivel = A_PARTIR_DE.findIndex((de) => d < de);
  return nivel < 0 ? A_PARTIR_DE.length : nivel;
}

/** Scenery whose copies are being made. */
const EM_OBRA = new WeakMap<CenarioMontado, Iterator<void>>();

/**
 * Makes the copies that a fast camera needs and the glow of the lights, and finds what far layers leave empty: once a
 * scenery, for so many ms at a time; true when all is there.
 */
export function preparaBorroesCen(C: CenarioMontado, prazoMs = Number.POSITIVE_INFINITY): boolean {
  if (C.borroes) return true;
  const inicio = performance.now();
  const obra = EM_OBRA.get(C) ?? borraTudo(C);
  EM_OBRA.set(C, obra);
  do {
    const { v, inteiro } = fazComTelas(() => obra.next());
    if (!inteiro) C.falhouEm = Date.now();
    C.borroes = !!v.done;
  } while (!C.borroes && performance.now() - inicio < prazoMs);
  C.msBorroes = Math.round((C.msBorroes ?? 0) + performance.now() - inicio);
  return C.borroes;
}

function* borraTudo(C: CenarioMontado): Generator<void> {
  for (const L of C.camadas) {
    for (const { cor, r } of L.luzes) if (r) sprBrilho(cor, r);
    if (L.marco) continue;
    if (L.borra) L.bs ??= yield* borroesCen(L.c);
    else L.partes ??= partesPintadas(L.quadros ?? [L.c]);
    yield;
  }
  for (const chao of [C.chao, ...(C.chao.trechos ?? [])]) {
    chao.bs = yield* borroesCen(chao.c, true);
    yield;
  }
  if (!C.frente) return;
  C.frente.banda.bs = yield* borroesCen(C.frente.banda.c);
  const feitas = new Map<Tela, Tela[]>();
  for (const o of C.frente.objs) {
    o.bs = feitas.get(o.s) ?? [yield* borraCen(o.s, 4), yield* borraCen(o.s, 5)];
    feitas.set(o.s, o.bs);
  }
}

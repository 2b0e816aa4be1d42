/*
 * Turns the saved tyre state into the per-axle records that a run works on. Both axles are built
 * first, then attached to the simulation, where a street run may also draw a puncture before the
 * tyres are applied. The axle builder leaves current pressure and flatness at zero, and the parked
 * view fills them in itself.
 */
import { quadrado } from "../../sim/exact-math";
import { pneuDoEixo } from "../../catalogue";
import { type Build, ganchos, type Tune } from "../../core";
import {
  aplicaPneu,
  compostoDe,
  EIXOS_PNEU,
  type EixoPneu,
  fatorPressao,
  PNEU,
  type Pn,
  type PneuEixo,
  psiEixoL,
  raspaPneu,
  type Sim,
} from "../../sim";
import { arPneu, condDoEixo, pneuEstourado, pneuFurado, psiFrio, psiPedido } from "./tyre-pressure";

export interface OpcoesPneu {
  local?: string;
  /** Compound heat. */
  temp?: number;
  /** No puncture is drawn. */
  semFuro?: boolean;
  /** Uniform draw 0..1. */
  sorte?: () => number;
  /** Metres at which the puncture happens. */
  furoX?: number;
}

function temBead(b: Build, eixo: EixoPneu): boolean {
  if (eixo === "L") return (b.rodaL ?? b.roda) === "beadlock";
  // The separate bead flag counts only if the hook accepts the rim; without the hook, only a
  // beadlock rim does.
  return b.roda === "beadlock" || (!!b.bead && !!ganchos.temBeadlock?.(b.roda));
}

export function eixoDoPneu(id: string, b: Build, t: Tune, eixo: EixoPneu): PneuEixo {
  const comp = pneuDoEixo(b, eixo);
  return {
    eixo,
    comp,
    ideal: compostoDe(comp).ideal,
    pedido: psiPedido(id, eixo, b, t),
    frio: psiFrio(id, eixo, b, t),
    psi: 0,
    cond: condDoEixo(id, b, eixo),
    bead: temBead(b, eixo),
    furado: pneuFurado(id, eixo),
    estourado: pneuEstourado(id, eixo),
    noAro: false,
    murcho: 0,
    cresce: 0,
    ruga: 0,
    risco: 0,
    causa: null,
  };
}

/** Hangs the tyre state on the player's car, with the air that the save tells. */
export function iniciaPneu(s: Sim | null | undefined, id: string, o: OpcoesPneu = {}): Pn | null {
  if (!PNEU.ligado || !s?.b || !s.t) return null;
  const { b, t } = s;
  const T = eixoDoPneu(id, b, t, "T");
  const L = eixoDoPneu(id, b, t, "L");
  // Base grip is the simulation's grip with the pressure factor divided out; the second one stays
  // null when there is no separate axle.
  const pn: Pn = {
    id,
    ar: arPneu(id),
    temp: Number.isFinite(o.temp) ? o.temp! : 0,
    T,
    L,
    r0: s.r,
    rol: 0,
    raspa: raspaPneu(s.c, b, t),
    muBase: s.mu / fatorPressao(t.psi, T.ideal),
    muBaseL: s.eixoL ? s.eixoL.mu / fatorPressao(psiEixoL(b, t), L.ideal) : null,
    estourou: null,
    semTempo: false,
    aroM: 0,
    rodaDano: false,
    furoEm: null,
    avisos: [],
    som: 0,
    avisouRisco: false,
    contado: false,
  };
  s.pn = pn;
  if (o.local === "rua" && !o.semFuro) sorteiaFuro(pn, o);
  aplicaPneu(s);
  return pn;
}

/** The street may hold a nail: more likely for worn tyres, and for one axle only. */
function sorteiaFuro(pn: Pn, { sorte = Math.random, furoX }: OpcoesPneu): void {
  const { chance, gasto } = PNEU.furo;
  for (const eixo of EIXOS_PNEU) {
    const p = pn[eixo];
    if (p.furado || p.estourado) continue;
    // Each axle gets half the chance, raised by the square of its wear: at 50% condition the
    // multiplier is 1 + gasto × 0.25.
    if (sorte() >= (chance / 2) * (1 + gasto * quadrado(1 - p.cond / 100))) continue;
    // Without a given distance, a second draw places the puncture from 15 m up to 165 m; 0.5 gives
    // 90 m.
    pn.furoEm = { eixo, x: furoX ?? 15 + 150 * sorte(), andou: 0 };
    return;
  }
}

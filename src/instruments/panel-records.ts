import type { LugarCarcara } from "./shift-tachometer";

/** The band under the race scene in which the instruments stand, scene units. */
export interface FaixaPainel {
  L: number;
  Rr: number;
  /** How far a small piece beside the row may reach to the right. */
  ate: number;
  /** Touch controls in a window taller than wide. */
  emPe: boolean;
  /** Window px a scene unit. */
  e: number;
  /** What the system keeps at the bottom, window px. */
  sab: number;
  toque: boolean;
  /** Three px under the near ground line. */
  topo: number;
  /** The line that every piece stands on. */
  base: number;
}

/** Scene units, y the top. */
export interface RetPainel {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** The square cell of a round gauge and the radius of its dial. */
export interface CelaRelogio {
  x: number;
  y: number;
  r: number;
  tam: number;
}

/** Pieces that gave way: switch wings, stacked oil and fuel gauges, those gauges, the lambda pod. */
export type PecaDeFora = "sw" | "compacta" | "col" | "lam";

export interface GiroNoPainel extends LugarCarcara {
  id: string;
  pe: 0;
  /** It hangs on the cluster. */
  preso: true;
  /** How far it reaches into the cluster block. */
  ov: number;
  /** Left edge and width of the whole piece, lamp included. */
  x0: number;
  w: number;
  /** End of the scale, rpm. */
  max: number;
  grande: boolean;
  nivel: number;
}

/** Where every instrument stands. */
export interface AreaPainel extends RetPainel {
  /** Cluster style; x, y, w, h are the cluster's. */
  estilo: string;
  faixa: FaixaPainel;
  /** Left edge and width of the whole row. */
  x0: number;
  total: number;
  /** Engine-module screen. */
  mod: RetPainel | null;
  /** 3-step box; `frente`: it stands before the cluster. */
  tres: (RetPainel & { frente: boolean }) | null;
  /** Pod; `soLambda`: another instrument gives the shift light. */
  pod: (RetPainel & { soLambda: boolean }) | null;
  /** The pod shows the lambda reading. */
  lambda: boolean;
  regua: RetPainel | null;
  rel: { oleo: CelaRelogio | null; comb: CelaRelogio | null };
  mano: CelaRelogio | null;
  hall: CelaRelogio | null;
  giro: GiroNoPainel | null;
  /** Frame round cluster and wings; `aba` is the width of a wing. */
  moldura: (RetPainel & { aba: number }) | null;
  sw: { e: RetPainel; d: RetPainel } | null;
  nitro: RetPainel | null;
  fora: PecaDeFora[];
}

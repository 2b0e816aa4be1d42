import { escalaTela, temToque, VW } from "../shell";
import { CHAO_CA, OYC } from "./scene-geometry";
import { bordasSeguras, cantoDaCena, margensCanvas } from "./screen-margins";
import { ladosToque } from "./touch-edges";

/** The band under the race scene in which the instruments stand, scene units. */
export interface FaixaPainel {
  L: number;
  Rr: number;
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

/** Half the width of the strip where no touch controls bound it. */
const MEIA_LARGURA = 240;
/** Window px of the home bar that the strip keeps clear of. */
const BARRA_TOQUE = 6;

function ladosDaFaixa(emPe: boolean, toque: boolean, e: number): [L: number, Rr: number] {
  const { l, r } = margensCanvas();
  const [L, Rr] = [l, VW - r];
  const [x0] = cantoDaCena(e);
  if (!toque) return [Math.max(L, VW / 2 - MEIA_LARGURA), Math.min(Rr, VW / 2 + MEIA_LARGURA)];
  if (emPe) return [Math.max(L, -x0 / e + 3), Math.min(Rr, (window.innerWidth - x0) / e - 3)];
  const lados = ladosToque();
  return [Math.max(L, ((lados?.l ?? -Infinity) - x0) / e + 6), Math.min(Rr, ((lados?.r ?? Infinity) - x0) / e - 6)];
}

export function faixaPainel(): FaixaPainel {
  const e = escalaTela();
  const toque = temToque();
  const emPe = toque && window.innerHeight > window.innerWidth;
  const { base: sab } = bordasSeguras();
  const [L, Rr] = ladosDaFaixa(emPe, toque, e);
  const contada = toque ? Math.min(sab, BARRA_TOQUE) : sab;
  const fundo = (window.innerHeight - cantoDaCena(e)[1] - contada) / e;
  return { L, Rr, emPe, e, sab, toque, topo: CHAO_CA + OYC + 3, base: Math.floor(fundo) - (toque ? 2 : 3) };
}

import { ganchos, S } from "../../core";
import { $ } from "../../platform";
import { ecuDaTela, estiloQuadro, type LugarCarcara, quadroDe, telaModuloNoPainel } from "../../instruments";
import { type MotorDoPainel, type Relogios, relogiosDe } from "./fitted-gauges";
import { poeTqSobe, tqSobe } from "../input";
import { encaixa } from "./instrument-fitting";
import { posiciona } from "./instrument-places";
import type { PedidoPainel } from "./instrument-sizes";
import { type FaixaPainel, faixaPainel } from "./instrument-strip";
import { janelaDaCena } from "../scene/screen-margins";
import { VH } from "../../shell";
import { race } from "../state";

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

const SEM_MODULO: MotorDoPainel = { turbo: null, diesel: null, ecu: "none", step3: false };

const temNitro = (): boolean =>
  !!race && !race.livre && !!race.s.nos && !!ganchos.estadoNitro && !!ganchos.desenhaNitroHud;

function pedidoDe(E: MotorDoPainel, estilo: string, rel: Relogios): PedidoPainel {
  return {
    estilo,
    asp: quadroDe(estilo).asp,
    mod: !!S && telaModuloNoPainel(S.cur, ecuDaTela(E)),
    tres: (!E.ecu || E.ecu === "none") && E.step3,
    nitro: temNitro(),
    diesel: !!E.diesel,
    rel,
    faixa: faixaPainel(),
  };
}

/** Room that the touch controls need under the scene, window px. */
const ALTO_CONTROLES = 120;

/**
 * Portrait: the touch controls stand below the scene, or, where there is no room, above the strip and the tachometer
 * that rises out of it.
 */
function levantaControles({ y, giro, faixa }: AreaPainel): void {
  const { h, e, y0 } = janelaDaCena();
  const cabeEmbaixo = h - faixa.sab - (VH * e + y0) >= ALTO_CONTROLES;
  const topo = Math.min(y, giro?.y ?? y);
  const alto = h - (topo * e + y0) - faixa.sab + 4;
  const sobe = faixa.emPe && !cabeEmbaixo ? Math.max(0, Math.ceil(alto)) : 0;
  if (sobe === tqSobe) return;
  poeTqSobe(sobe);
  $(".toque")?.style.setProperty("--tq-b", sobe + "px");
}

/** The layout asked for last: it stays the same from frame to frame. */
let ultima: { chave: string; A: AreaPainel } | null = null;

/**
 * Lays the instruments out for the present window. Without arguments: those of the race's car. The second argument,
 * the simple HUD, changes nothing here.
 */
export function areaPainel(
  E: MotorDoPainel = race?.s.E ?? SEM_MODULO,
  _simples = false,
  estilo: string = estiloQuadro(S?.cur),
  rel: Relogios = relogiosDe(E),
): AreaPainel {
  const p = pedidoDe(E, estilo, rel);
  const chave = JSON.stringify(p);
  if (ultima?.chave !== chave) ultima = { chave, A: posiciona(encaixa(p), p) };
  levantaControles(ultima.A);
  return ultima.A;
}

import { S } from "../../core";
import { $ } from "../../platform";
import { ecuDaTela, estiloQuadro, quadroDe, telaModuloNoPainel, type AreaPainel } from "../../instruments";
import { type MotorDoPainel, type Relogios, relogiosDe } from "./fitted-gauges";
import { poeTqSobe, tqSobe } from "../input";
import { encaixa } from "./instrument-fitting";
import { posiciona } from "./instrument-places";
import type { PedidoPainel } from "./instrument-sizes";
import { faixaPainel } from "./instrument-strip";
import { janelaDaCena } from "../scene/screen-margins";
import { VH } from "../../shell";
import { race } from "../state";

const SEM_MODULO: MotorDoPainel = { turbo: null, diesel: null, ecu: "none", step3: false };

const temNitro = (): boolean => !!race && !race.livre && !!race.s.nos;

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

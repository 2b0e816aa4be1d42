import type { FaixaPainel } from "../../instruments";
import { temToque, VH, VW } from "../../shell";
import { CHAO_CA, OYC } from "../scene/scene-geometry";
import { janelaDaCena, margensCanvas, naPagina } from "../scene/screen-margins";
import { ladosToque } from "../controls/touch-edges";
import { race } from "../state";

/** Half the width of the strip where no touch controls bound it. */
const MEIA_LARGURA = 240;
/** Window px of the home bar that the strip keeps clear of. */
const BARRA_TOQUE = 6;

/** Left edge of the nitrous panel, window px, by panel: measuring it in every frame would cost a layout pass. */
const medidos = new WeakMap<Element, { largura: number; x: number }>();

/** Where the nitrous panel of keyboard and mouse begins, scene units. */
function comecoDoNitro(): number {
  const painel = race?.s.nos ? naPagina(".nitro-pc") : null;
  if (!painel) return VW;
  const { w, e, x0 } = janelaDaCena();
  let medido = medidos.get(painel);
  if (medido?.largura !== w) medidos.set(painel, (medido = { largura: w, x: painel.getBoundingClientRect().left }));
  return (medido.x - x0) / e;
}

function ladosDaFaixa(emPe: boolean, toque: boolean): [L: number, Rr: number] {
  const { l, r } = margensCanvas();
  const { w, e, x0 } = janelaDaCena();
  const [L, Rr] = [l, VW - r];
  if (!toque) return [Math.max(L, VW / 2 - MEIA_LARGURA), Math.min(Rr, VW / 2 + MEIA_LARGURA, comecoDoNitro() - 4)];
  if (emPe) return [Math.max(L, -x0 / e + 3), Math.min(Rr, (w - x0) / e - 3)];
  const lados = ladosToque();
  if (!lados) return [L, Rr];
  return [Math.max(L, (lados.l - x0) / e + 6), Math.min(Rr, (lados.r - x0) / e - 6)];
}

export function faixaPainel(): FaixaPainel {
  const { w, h, e, y0, base: sab } = janelaDaCena();
  const toque = temToque();
  const emPe = toque && h > w;
  const [L, Rr] = ladosDaFaixa(emPe, toque);
  const fundo = Math.min(VH, (h - y0 - (toque ? Math.min(sab, BARRA_TOQUE) : sab)) / e);
  return {
    L,
    Rr,
    ate: toque ? Rr : comecoDoNitro(),
    emPe,
    e,
    sab,
    toque,
    topo: CHAO_CA + OYC + 3,
    base: Math.floor(fundo) - (toque ? 2 : 3),
  };
}

import { janelaDaCena, naPagina } from "../scene/screen-margins";

/** Inner edges, window px, of the touch controls at the left and at the right; infinite where there are none. */
export interface LadosToque {
  k: string;
  l: number;
  r: number;
}

/** By touch box: measuring it in every frame would cost a layout pass. */
const medidos = new WeakMap<Element, LadosToque>();

export function ladosToque(): LadosToque | null {
  const caixa = naPagina(".toque");
  if (!caixa) return null;
  const { w, h } = janelaDaCena();
  const k = `${w}x${h}:${caixa.dataset["chegou"] ?? ""}`;
  const pronto = medidos.get(caixa);
  if (pronto?.k === k) return pronto;

  const lados: LadosToque = { k, l: -Infinity, r: Infinity };
  for (const filho of caixa.children) {
    if (filho.tagName !== "BUTTON") continue;
    const b = filho.getBoundingClientRect();
    if (b.width === 0 || b.height === 0) continue;
    if (b.left + b.width / 2 < w / 2) lados.l = Math.max(lados.l, b.right);
    else lados.r = Math.min(lados.r, b.left);
  }
  medidos.set(caixa, lados);
  return lados;
}

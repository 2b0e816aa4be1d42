import { clamp } from "../../core";
import type { Contexto } from "../../platform";
import type { RetPainel } from "../../instruments";
import { pisca, pxCaixa, pxText } from "../../shell";
import type { EstadoNitro } from "../../powertrain";

const LARGURA = 70;
const ALTURA = 24;
/** What the charge bar leaves of the width to four digits of pressure. */
const BARRA = 40;

const AZUL = "#5ad0ff";
const AMBAR = "#ffc94a";

function luz({ purga, ativo, armado }: EstadoNitro): string {
  if (purga) return "#ffffff";
  if (ativo) return pisca(90) ? AZUL : "#1f60c8";
  return armado ? AMBAR : "#3a3d48";
}

function rotulo({ ativo, armado }: EstadoNitro): [texto: string, cor: string] {
  if (ativo) return ["NITRO ON", "#9fe6ff"];
  return armado ? ["NITRO", "#ffd27a"] : ["NITRO OFF", "#7f8796"];
}

/** Draws the nitrous display: its light, the pressure and what is left in the bottle. Where it stands; null without a state. */
export function desenhaNitroHud(
  g: Contexto,
  x: number,
  y: number,
  st: EstadoNitro | null,
  o: { w?: number } = {},
): RetPainel | null {
  if (!st) return null;
  const w = o.w ?? LARGURA;
  const ret = (cor: string, rx: number, ry: number, rw: number, rh: number): void => {
    g.fillStyle = cor;
    g.fillRect(x + rx, y + ry, rw, rh);
  };
  pxCaixa(g, x, y, w, ALTURA, "rgba(10,10,16,.88)", st.ativo ? AZUL : st.armado ? AMBAR : "#2a2d36");
  ret("#07070a", 3, 3, 9, 9);
  ret(luz(st), 4, 4, 7, 7);
  if (st.ativo || st.armado) ret("rgba(255,255,255,.7)", 5, 5, 2, 2);
  const [texto, cor] = rotulo(st);
  pxText(g, texto, x + 15, y + 4, cor);
  pxText(g, `${st.psi} PSI`, x + w - 4, y + 15, st.psi < 750 ? "#ff8a4a" : "#e8e8e8", 1, "right");

  const carga = clamp(st.kg / st.cap, 0, 1);
  ret("#1a1b22", 4, 16, w - BARRA, 4);
  ret(carga < 0.2 ? "#e0433a" : "#4ab8ff", 4, 16, Math.round(carga * (w - BARRA)), 4);
  return { x, y, w, h: ALTURA };
}

import type { Contexto } from "../../platform";
import { OY_LOCAL, oxC, telaDe } from "../../shell";
import { clamp } from "../../core";

/** The big screen on the wall of the dyno room, in its 640 px composition, and the width of its frame. */
export const TELAO = { x: 384, y: 10, w: 248, h: 126, borda: 5 };

/** Pixels of its picture. */
export const TELAO_PX = { w: 960, h: 468 };

export interface RetPagina {
  l: number;
  t: number;
  w: number;
  h: number;
}

/** Windows up to this height are phones on their side, up to this width phones held upright, px; so say the style sheets. */
const JANELA_BAIXA = 520;
const JANELA_ESTREITA = 700;

/** On a phone a chart there can't be read: it shows large figures alone. */
export const telaoPequeno = (): boolean =>
  window.innerHeight <= JANELA_BAIXA || (janelaEmPe() && window.innerWidth <= JANELA_ESTREITA);

export const janelaEmPe = (): boolean => window.innerWidth < window.innerHeight;

/** Its glass in page pixels. */
export function retTelao(): RetPagina {
  const { x, y, w, h, borda } = TELAO;
  const [l, t] = telaDe(oxC() + x + borda, OY_LOCAL + y + borda);
  const [r, b] = telaDe(oxC() + x + w - borda, OY_LOCAL + y + h - borda);
  return { l, t, w: r - l, h: b - t };
}

export const LETRA_TELAO = '"RQ Sinais", VT323, monospace';

export const COR = {
  fundo: "#070b12",
  grade: "#141c2a",
  linha: "#2a3850",
  texto: "#aab8d0",
  claro: "#f3eee2",
  roda: "#ff8c1a",
  torque: "#4aa3ff",
  lambda: "#3ac08a",
  azul: "#8fb6e8",
} as const;

/** Writes a line and shrinks it until it fits. */
export function escreve(g: Contexto, t: string, x: number, y: number, px: number, cor: string, larg: number): void {
  g.font = `${px}px ${LETRA_TELAO}`;
  const w = g.measureText(t).width;
  if (w > larg) g.font = `${Math.floor((px * larg) / w)}px ${LETRA_TELAO}`;
  g.fillStyle = cor;
  g.fillText(t, x, y);
}

export interface TextoMonitor {
  tit: string;
  sub: string;
  /** How far the progress bar is, 0..1. */
  k?: number;
  cor?: string;
  /** Another figure, and what it is. */
  extra?: readonly [valor: string, nome: string];
}

/** Fills the big screen with one large figure. */
export function monitor(cv: HTMLCanvasElement, { tit, sub, k, cor = COR.roda, extra }: TextoMonitor): void {
  const g = cv.getContext("2d");
  if (!g) return;
  const { width: W, height: H } = cv;
  g.fillStyle = COR.fundo;
  g.fillRect(0, 0, W, H);
  g.fillStyle = COR.grade;
  for (let x = 48; x < W; x += 48) g.fillRect(x, 0, 2, H);
  g.textAlign = "center";
  g.textBaseline = "middle";
  escreve(g, tit, W / 2, 0.2 * H, 104, cor, W - 40);
  escreve(g, sub, W / 2, 0.38 * H, 42, COR.texto, W - 40);
  if (extra) {
    escreve(g, extra[0], W / 2, 0.6 * H, 84, COR.torque, W - 40);
    escreve(g, extra[1], W / 2, 0.76 * H, 40, COR.texto, W - 40);
  }
  if (k === undefined) return;
  const [x, y, w] = [0.14 * W, 0.55 * H, 0.72 * W];
  g.strokeStyle = COR.linha;
  g.lineWidth = 3;
  g.strokeRect(x, y, w, 34);
  g.fillStyle = cor;
  g.fillRect(x + 6, y + 6, (w - 12) * clamp(k, 0, 1), 22);
}

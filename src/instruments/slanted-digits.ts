import type { Contexto, Tela } from "../platform";
import { linha } from "../core";
import { SEG7 } from "../shell";
import { arteCache } from "./art-cache";
import { novoCanvas } from "./device-pixels";

/** The top of a digit leans right by this share of its height. */
const INCL_SEG = 0.09;
const LUZ = "#5560ff";
const MIOLO = "#9ea4ff";

/** Stroke, digit width, gap between segments and pen advance of a digit H px high. */
export function _medSeg(H: number): { t: number; w: number; vao: number; passo: number } {
  const t = Math.max(3, Math.round(0.16 * H));
  const w = Math.round(0.56 * H);
  return { t, w, vao: Math.max(1, Math.round(0.2 * t)), passo: w + Math.round(1.3 * t) };
}

export function largSeg3(txt: string, H: number): number {
  const { t, passo } = _medSeg(H);
  return txt.length * passo - Math.round(1.3 * t);
}

type Pontos = readonly (readonly [x: number, y: number])[];

/** Both ends of a segment's middle line, as shares: [x0, y0, x1, y1] of width and height less one stroke. */
const EIXO: Readonly<Record<string, readonly [x0: number, y0: number, x1: number, y1: number]>> = {
  a: [0, 0, 1, 0],
  b: [1, 0, 1, 0.5],
  c: [1, 0.5, 1, 1],
  d: [0, 1, 1, 1],
  e: [0, 0.5, 0, 1],
  f: [0, 0, 0, 0.5],
  g: [0, 0.5, 1, 0.5],
};

/** Outline of a segment with pointed ends; `px` is the pen, `dentro` shrinks it. */
export function _segPoli(seg: string, px: number, H: number, dentro = 0): Pontos {
  const { t, w, vao } = _medSeg(H);
  const [x0, y0, x1, y1] = EIXO[seg];
  const meio = t / 2;
  const X = (v: number): number => px + meio + v * (w - t);
  const Y = (v: number): number => meio + v * (H - t);
  const h = meio - dentro;
  const f = vao / 2 + dentro;
  if (y0 === y1) {
    const [a, b, y] = [X(x0) + f, X(x1) - f, Y(y0)];
    return [
      [a, y],
      [a + h, y - h],
      [b - h, y - h],
      [b, y],
      [b - h, y + h],
      [a + h, y + h],
    ];
  }
  const [a, b, x] = [Y(y0) + f, Y(y1) - f, X(x0)];
  return [
    [x, a],
    [x + h, a + h],
    [x + h, b - h],
    [x, b],
    [x - h, b - h],
    [x - h, a + h],
  ];
}

function enche(g: Contexto, segmentos: Iterable<string>, px: number, H: number, cor: string, dentro = 0): void {
  g.fillStyle = cor;
  g.beginPath();
  for (const seg of segmentos) {
    _segPoli(seg, px, H, dentro).forEach(([x, y], i) => {
      if (i === 0) g.moveTo(x, y);
      else g.lineTo(x, y);
    });
    g.closePath();
  }
  g.fill();
}

/** Slanted digits H px high: lit blue, or every segment in the colour of an unlit one. */
export function seg7azul(g: Contexto, X: number, Y: number, txt: string, H: number, apagado?: string): void {
  const { t, passo } = _medSeg(H);
  g.save();
  g.translate(Math.round(X) + (INCL_SEG * H) / 2, Y);
  g.transform(1, 0, -INCL_SEG, 1, 0, 0);
  [...txt].forEach((c, i) => {
    const segmentos = linha(SEG7, c) ?? "";
    if (!segmentos) return;
    if (apagado) {
      enche(g, segmentos, i * passo, H, apagado);
      return;
    }
    g.shadowColor = "rgba(80,90,255,.95)";
    g.shadowBlur = Math.max(2, 1.1 * t);
    enche(g, segmentos, i * passo, H, LUZ);
    g.shadowBlur = 0;
    enche(g, segmentos, i * passo, H, MIOLO, 0.22 * t);
  });
  g.restore();
}

/** The ten lit digits side by side with their glow: blurring them in every frame would be slow. */
const folhaAcesa = (H: number): { c: Tela; lado: number; folga: number } =>
  arteCache("3sDig:" + H, () => {
    const { t, w } = _medSeg(H);
    const folga = Math.ceil(2.4 * t);
    const lado = w + 2 * folga;
    const [c, g] = novoCanvas(10 * lado, H + 2 * folga);
    for (let n = 0; n < 10; n++) seg7azul(g, n * lado + folga, folga, String(n), H);
    return { c, lado, folga };
  });

/** Lit digits from the sheet; anything but a digit is left blank. */
export function digitosAcesos(g: Contexto, X: number, Y: number, txt: string, H: number): void {
  const { c, lado, folga } = folhaAcesa(H);
  const { passo } = _medSeg(H);
  [...txt].forEach((d, i) => {
    if (d < "0" || d > "9") return;
    g.drawImage(c, +d * lado, 0, lado, c.height, Math.round(X) + i * passo - folga, Y - folga, lado, c.height);
  });
}

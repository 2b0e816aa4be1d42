import { clamp, fmt2 } from "../../core";
import { type Contexto, K } from "../../platform";
import { pxCaixa } from "./primitives";
import { pisca } from "./shift-light";
import { pxText } from "./text";

/** Lit segments: a top, b upper right, c lower right, d bottom, e lower left, f upper left, g middle. */
export const SEG7: Readonly<Record<string, string>> = {
  "0": "abcdef",
  "1": "bc",
  "2": "abged",
  "3": "abgcd",
  "4": "fgbc",
  "5": "afgcd",
  "6": "afgedc",
  "7": "abc",
  "8": "abcdefg",
  "9": "abcfgd",
  "-": "g",
  R: "eg",
  " ": "",
};

const APAGADO = "#2a0606";

/** Seven-segment text, digits h scene units high. Unlit segments show as a dim ghost. */
export function seteSeg(g: Contexto, x: number, y: number, txt: string, cor: string, h = 13): void {
  const H = h * K;
  const W = H / 2;
  const t = Math.max(2, Math.round(H / 9));
  const tracos: [nome: string, x: number, y: number, w: number, h: number][] = [
    ["a", t, 0, W - 2 * t, t],
    ["b", W - t, t, t, H / 2 - t],
    ["c", W - t, H / 2, t, H / 2 - t],
    ["d", t, H - t, W - 2 * t, t],
    ["e", 0, H / 2, t, H / 2 - t],
    ["f", 0, t, t, H / 2 - t],
    ["g", t, H / 2 - t / 2, W - 2 * t, t],
  ];
  let px = x * K;
  const py = y * K;
  g.save();
  g.scale(1 / K, 1 / K);
  for (const c of txt) {
    if (c === "," || c === ".") {
      g.fillStyle = cor;
      g.fillRect(Math.round(px - 3), Math.round(py + H - t), t, t);
      px += t;
      continue;
    }
    const acesos = Object.hasOwn(SEG7, c) ? SEG7[c] : "";
    for (const [nome, dx, dy, w, alt] of tracos) {
      g.fillStyle = acesos.includes(nome) ? cor : APAGADO;
      g.fillRect(Math.round(px + dx), Math.round(py + dy), Math.round(w), Math.round(alt));
    }
    px += W + 2 * t;
  }
  g.restore();
}

/** What the lambda read-outs show; race, dyno and icons share it. */
export let lamVis = 1;
export const poeLamVis = (v: number): void => {
  lamVis = v;
};

/** Lambda read-out; `ruim` makes it blink. */
export function lambdaLed(g: Contexto, x: number, y: number, lam: number, ruim: boolean): void {
  lamVis += (lam - lamVis) * 0.35;
  const mostra = clamp(lamVis + (Math.random() * 2 - 1) * 0.006, 0.45, 1.5);
  pxCaixa(g, x, y, 58, 26, "#0a0a0c", "#4a4a4e", "#2a2a2e");
  g.fillStyle = "#140202";
  g.fillRect(x + 3, y + 3, 52, 15);
  seteSeg(g, x + 6, y + 4.5, fmt2(mostra), ruim && pisca(120) ? "#ff8a8a" : "#ff2a2a", 12);
  pxText(g, "LAMBDA", x + 29, y + 19, "#9a9aa2", 1, "center");
}

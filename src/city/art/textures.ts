import { deUmaVez } from "../../core";
import { type Contexto, canvasDe, hexRgb, K, liberaCanvas } from "../../platform";
import { tomCor } from "./colours";
import { curva, elipse, type Ponto, traco } from "./crisp";
import { pxR } from "./shapes";

/** Seeded generator of the place art: a repaint gives the same picture, as long as the draws keep their order. */
export { rng as rngCena } from "../../core/numbers";

/** A colour as a pixel buffer holds it, read as one number. */
export const abgr = (cor: string): number => {
  const [r, v, a] = hexRgb(cor);
  const alfa = cor.length > 7 ? Number.parseInt(cor.slice(7), 16) : 255;
  return ((alfa << 24) | (a << 16) | (v << 8) | r) >>> 0;
};

/** Dots that a strip of noise may have: the browser hands out such small surfaces again, larger ones cost new memory. */
const FAIXA_DE_RUIDO = 1 << 17;

/**
 * Noise of half-pixel dots, `dens` of them a square pixel. A backdrop has more than a hundred thousand: they are
 * written into pixel buffers, where filling them one by one would stall a phone for a second. Pauses after each strip.
 */
export function* ruidoEmPartes(
  g: Contexto,
  x: number,
  y: number,
  w: number,
  h: number,
  cores: readonly string[],
  dens: number,
  R: () => number,
): Generator<void> {
  const larg = Math.ceil(2 * w);
  const alt = Math.ceil(2 * h);
  if (larg <= 0 || alt <= 0) return;
  const tons = Uint32Array.from(cores, abgr);
  const n = Math.ceil(w * h * dens);
  const onde = new Uint32Array(n);
  const tom = new Uint8Array(n);
  for (let i = 0; i < n; i++) {
    tom[i] = Math.floor(R() * tons.length);
    const dx = Math.floor(R() * 2 * w);
    onde[i] = Math.floor(R() * 2 * h) * larg + dx;
  }
  yield;
  const linhas = Math.max(1, Math.floor(FAIXA_DE_RUIDO / larg));
  for (let de = 0; de < alt; de += linhas) {
    const faixa = Math.min(linhas, alt - de);
    const [c, p] = canvasDe(larg, faixa);
    const imagem = p.createImageData(larg, faixa);
    const pontos = new Uint32Array(imagem.data.buffer);
    for (let i = 0; i < n; i++) {
      const ponto = onde[i] - de * larg;
      if (ponto >= 0 && ponto < pontos.length) pontos[ponto] = tons[tom[i]];
    }
    p.putImageData(imagem, 0, 0);
    g.drawImage(c, x, y + de / K, larg / K, faixa / K);
    liberaCanvas(c);
    yield;
  }
}

export const ruido = (...o: Parameters<typeof ruidoEmPartes>): void => deUmaVez(ruidoEmPartes(...o));

/** Regular screen of half-pixel dots: `passo` 1 covers half of the box. */
export function pontilhado(
  g: Contexto,
  x: number,
  y: number,
  w: number,
  h: number,
  cor: string,
  passo = 1,
  fase = 0,
): void {
  g.fillStyle = cor;
  for (let yy = 0; yy < h; yy += passo / 2) {
    for (let xx = ((2 * yy + fase) % 2) * (passo / 2); xx < w; xx += passo) g.fillRect(x + xx, y + yy, 0.5, 0.5);
  }
}

const TIJOLOS = ["#5b3a31", "#643f34", "#553630", "#6b463a", "#4f332c", "#5e3c2f"] as const;

export function paredeTijolo(g: Contexto, x0: number, y0: number, w: number, h: number, R: () => number): void {
  pxR(g, x0, y0, w, h, "#2a1e1a");
  for (let fiada = 0; 8 * fiada < h; fiada++) {
    const y = y0 + 8 * fiada;
    for (let x = x0 - 11 * (fiada % 2); x < x0 + w; x += 22) {
      const cor = TIJOLOS[Math.floor(6 * R())];
      pxR(g, x + 0.5, y + 0.5, 21, 7, cor);
      pxR(g, x + 0.5, y + 0.5, 21, 0.5, tomCor(cor, 1.18));
      pxR(g, x + 0.5, y + 7, 21, 0.5, tomCor(cor, 0.78));
      for (let i = 0; i < 4; i++) {
        const tom = tomCor(cor, R() < 0.5 ? 0.85 : 1.12);
        const dx = Math.floor(40 * R()) / 2;
        pxR(g, x + 1 + dx, y + 1 + Math.floor(10 * R()) / 2, 0.5, 0.5, tom);
      }
    }
  }
}

/** Patch of plaster on a polygon. */
export function reboco(g: Contexto, pts: readonly Ponto[], R: () => number): void {
  const xs = pts.map((p) => p[0]);
  const ys = pts.map((p) => p[1]);
  const [x, y] = [Math.min(...xs), Math.min(...ys)];
  const [w, h] = [Math.max(...xs) - x, Math.max(...ys) - y];
  g.save();
  g.beginPath();
  for (const [px, py] of pts) g.lineTo(px, py);
  g.clip();
  pxR(g, x, y, w, h, "#7d7a73");
  ruido(g, x, y, w, h, ["#86837c", "#73706a", "#8f8c84", "#6b6862"], 1.2, R);
  for (let i = 0; i < 4; i++) rachadura(g, x + w * R(), y + h * R(), R);
  g.restore();
  const volta = [...pts, pts[0]];
  traco(
    g,
    "#3e2c26",
    1,
    volta.map(([px, py]) => [px + 0.5, py + 0.5]),
  );
  traco(g, "#a19d94", 0.5, volta);
}

function rachadura(g: Contexto, x: number, y: number, R: () => number): void {
  for (let n = 0; n < 26; n++) {
    pxR(g, Math.round(2 * x) / 2, Math.round(2 * y) / 2, 0.5, 0.5, "#4e4b46");
    x += 1.2 * (R() - 0.3);
    y += 0.9 * R();
  }
}

/** Concrete floor with joints, oil and two tyre tracks. */
export function chaoCimento(g: Contexto, x0: number, y0: number, w: number, h: number, R: () => number): void {
  const luz = g.createLinearGradient(0, y0, 0, y0 + h);
  luz.addColorStop(0, "#424247");
  luz.addColorStop(1, "#55555a");
  g.fillStyle = luz;
  g.fillRect(x0, y0, w, h);
  ruido(g, x0, y0, w, h, ["#4c4c51", "#3d3d42", "#5c5c62", "#47474c"], 0.9, R);
  pxR(g, x0, y0, w, 1.5, "#2e2e33");
  for (const dy of [28, 64]) pxR(g, x0, y0 + dy, w, 0.5, "#36363b");
  const meio = x0 + w / 2;
  for (let i = -8; i <= 8; i++) {
    traco(g, "#38383d", 0.5, [
      [meio + 40 * i, y0 + 2],
      [meio + 70 * i, y0 + h],
    ]);
  }
  for (let i = 0; i < 9; i++) manchaDeOleo(g, x0 + w * R(), y0 + 10 + (h - 20) * R(), R);
  for (const d of [0, 8]) {
    const trilha = curva([x0 + 0.2 * w + d, y0 + h], [x0 + 0.45 * w, y0 + 30], [x0 + 0.8 * w + d, y0 + 40]);
    traco(g, "rgba(16,16,18,.25)", 3, trilha);
  }
}

function manchaDeOleo(g: Contexto, mx: number, my: number, R: () => number): void {
  const rx = 6 + 16 * R();
  const ry = 1.5 + 4 * R();
  for (let i = 0; i < 7; i++) {
    const cor = `rgba(14,13,16,${0.18 + 0.2 * R()})`;
    const x = mx + rx * (R() - 0.5);
    const y = my + ry * (R() - 0.5);
    const raioX = rx * (0.4 + 0.5 * R());
    elipse(g, cor, x, y, raioX, ry * (0.5 + 0.5 * R()));
  }
  pxR(g, mx - 0.3 * rx, my - 0.5, 0.4 * rx, 0.5, "rgba(120,110,160,.18)");
}

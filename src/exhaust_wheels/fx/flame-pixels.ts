import { chamaRuido } from "../../shell";
import type { CoresDaChama, ZonasDaChama } from "./flame-colours";
import { CH_CLARAO, CH_PEDACO, CHAMA_FASES } from "./flame-forms";
import { EIXO, type FormaPronta, type Fresta, frestasDa } from "./flame-shape";

const { abs, ceil, floor, max, min, sqrt } = Math;

/** Four levels of alpha, as the top byte of a pixel, and the thresholds of the 2 × 2 pattern that blends them. */
const CHAMA_ALFAS = [64, 128, 191, 255] as const;
const CHAMA_BAYER = [0.125, 0.625, 0.875, 0.375] as const;
const CHAMA_BRANCO = 0xffffff;

const pixel = (cor: number, alfa: number): number => ((alfa << 24) | cor) >>> 0;
const alfaDe = (p: number): number => p >>> 24;

/** A picture while it is painted: the flame's mouth is at (ox, oy). */
interface Quadro {
  p: Uint32Array;
  w: number;
  h: number;
  ox: number;
  oy: number;
}

let folha = new Uint32Array(1 << 14);

/** A piece of flame that tore off: its middle, half length and half thickness, art pixels from the mouth. */
interface Pedaco {
  j: number;
  idade: number;
  x: number;
  y: number;
  h: number;
  hp: number;
}

/** The phases that a form's pieces are born in. */
const NASCEM = { tiro: [3, 4, 3], outros: [2, 3] } as const;

function pedacosDa(F: FormaPronta): Pedaco[] {
  const { forma, fase, n, noChao, marcas, Lq, wb, lado, sF, ca, sa } = F;
  if (!(marcas & CH_PEDACO) || forma === "estalo" || noChao || n <= 3) return [];
  const nascem = forma === "tiro" ? NASCEM.tiro : NASCEM.outros;
  return nascem.flatMap((b, j) => {
    const idade = fase - b;
    if (idade < 0 || idade > 3) return [];
    const lb = Lq * CHAMA_FASES[forma][b];
    const longe = lb * (0.9 + 0.05 * j) + idade * (0.05 * Lq + 2.4);
    const fora = (j - (nascem.length - 1) / 2) * 0.7 * wb * lado + (chamaRuido(sF + j, 5) - 0.5) * 3;
    const sobe = (0.1 + (0.16 * b) / (n - 1)) * lb * 0.85 * ca * ca + idade * (0.02 * Lq + 1.8);
    const h = (0.045 * Lq + 3.4) * (1 - 0.2 * idade) * (j ? 0.82 : 1);
    const x = longe * ca - fora * sa;
    const y = longe * sa + fora * ca - sobe;
    return [{ j, idade, x, y, h, hp: max(1.2, 0.42 * h) }];
  });
}

interface Clarao {
  x: number;
  y: number;
  R: number;
}

function claraoDa({ marcas, nasce, w, gord, ca, sa }: FormaPronta): Clarao | null {
  if (!(marcas & CH_CLARAO) || !nasce) return null;
  const R = max(5, 2.3 * w) * (1 + 0.15 * gord);
  return { x: 0.3 * R * ca, y: 0.3 * R * sa, R };
}

/** An empty picture that everything fits on. */
function quadroPara({ L, wb, ca, sa, sobe }: FormaPronta, pedacos: Pedaco[], clarao: Clarao | null): Quadro {
  let [x0, y0, x1, y1] = [0, 0, 0, 0];
  const cabe = (x: number, y: number, r: number): void => {
    x0 = min(x0, x - r);
    y0 = min(y0, y - r);
    x1 = max(x1, x + r);
    y1 = max(y1, y + r);
  };
  const fora = 2.15 * wb + 3;
  for (const l of [-1.5, L + 2]) for (const n of [-fora, fora]) cabe(l * ca - n * sa, l * sa + n * ca, 0);
  y0 -= sobe + 1;
  for (const { x, y, h } of pedacos) cabe(x, y, h + 1);
  if (clarao) cabe(clarao.x, clarao.y, clarao.R + 1);
  const [ox, oy] = [1 - floor(x0), 1 - floor(y0)];
  const [w, h] = [ox + ceil(x1) + 2, oy + ceil(y1) + 2];
  if (folha.length < w * h) folha = new Uint32Array(2 * w * h);
  return { p: folha.fill(0, 0, w * h), w, h, ox, oy };
}

/** Longest axis, and the borders along it for each of the pattern's four thresholds. */
const PASSOS = EIXO.hw.length;
const BORDAS = {
  /** The root reaches out to the square root of this share of the half width, the tip begins at that share. */
  raiz: new Float64Array(4 * PASSOS),
  ponta: new Float64Array(4 * PASSOS),
  /** Level of alpha. */
  nivel: new Uint8Array(4 * PASSOS),
};

/** Whether a pixel has passed a border at `a` that is blended over 4 px. */
const passou = (l: number, a: number, d: number): boolean => d < (l - a + 2) / 4;

function nivelEm(L: number, noChao: boolean, l: number, d: number): number {
  const acende = (a: number): number => (passou(l, a, d) ? 1 : 0);
  const nivel = noChao ? 3 : acende(0.06 * L + 1.5) + acende(0.13 * L + 2.5) + acende(0.21 * L + 3.5);
  return min(nivel, passou(l, 0.94 * L, d) ? 1 : passou(l, 0.84 * L, d) ? 2 : 3);
}

/** Root, body and tip end in arcs that are blended over a few pixels. */
function tracaBordas({ L, velho, noChao }: FormaPronta, Z: ZonasDaChama): void {
  const rL = Z.fr * (1 - 0.5 * velho * velho) * L;
  const tL = Z.fp * (1 - 0.8 * velho ** 3) * L;
  const dz = max(3, 0.05 * L);
  CHAMA_BAYER.forEach((d, n) => {
    const ate = dz * (d - 0.5);
    for (let l = 0, i = n * PASSOS; l <= EIXO.fim; l++, i++) {
      BORDAS.raiz[i] = noChao ? -1 : (1.14 * rL + ate - l) / (0.34 * rL);
      BORDAS.ponta[i] = (1.1 * tL + ate - l) / (0.22 * tL);
      BORDAS.nivel[i] = nivelEm(L, noChao, l, d);
    }
  });
}

function pintaCorpo(F: FormaPronta, Z: ZonasDaChama, { quente, raiz, corpo, ponta }: CoresDaChama, q: Quadro): void {
  const { L, ca, sa, sobe, velho, noChao, nd, d0, dS, dA, n: nFases, fase, teto } = F;
  const { hw, eu, ed, ce, cw, mw } = EIXO;
  tracaBordas(F, Z);
  const frestas = frestasDa(F);
  const abre = frestas.length ? min(...frestas.map((f) => f.f)) : 2;
  const some = nFases > 3 && fase === nFases - 1 ? 1 : 0;
  const temTeto = teto > 0 && !noChao && abs(ca) > 0.3;
  const { p, w, h, ox, oy } = q;
  const { raiz: ateRaiz, ponta: dePonta, nivel } = BORDAS;

  for (let y = 0, i = 0; y < h; y++) {
    const dy = y - oy;
    for (let x = 0; x < w; x++, i++) {
      const dx = x - ox;
      const l = dx * ca + dy * sa;
      if (l < -0.6 || l > L) continue;
      const fl = l > 0 ? l / L : 0;
      const j = l > 0 ? floor(l + 1e-6) : 0;
      const u = sobe * fl * fl;
      const n = (dy + u) * ca - dx * sa - ce[j];
      let limite = hw[j] * (n >= 0 ? eu[j] : ed[j]);
      if (temTeto && n >= 0 === ca > 0) limite = min(limite, teto + u * abs(ca) + (ca > 0 ? -ce[j] : ce[j]));
      const an = abs(n);
      if (limite <= 0.4 || an > limite || (fl > abre && naFresta(frestas, fl, n))) continue;

      const t = min(1.15, an / hw[j]);
      const b = ((y & 1) * 2 + (x & 1)) * PASSOS + j;
      const anel = t < cw[j] ? 0 : t < (cw[j] + mw[j]) / 2 ? 1 : t < mw[j] + 0.1 ? 2 : 3;
      let alfa: number = CHAMA_ALFAS[max(0, nivel[b] - (anel === 3 ? 1 : 0) - some)];
      const daRaiz = t * t <= ateRaiz[b];
      let cor: number;
      if (daRaiz) cor = raiz[anel];
      else if (t > dePonta[b]) cor = ponta[anel];
      else cor = velho < 0.8 && t < cw[j] / 2 ? quente : corpo[anel];
      for (let m = 0; m < nd; m++) {
        const delta = abs(l - d0 - m * dS) / dA + an / max(1.6, 0.44 * hw[j]);
        if (delta >= 1) continue;
        cor = delta < 0.55 ? CHAMA_BRANCO : daRaiz ? raiz[0] : quente;
        alfa = delta < 0.55 ? 255 : max(alfa, 191);
        break;
      }
      p[i] = pixel(cor, alfa);
    }
  }
}

/** A gap near the tip leaves the pixel open. */
function naFresta(frestas: readonly Fresta[], fl: number, n: number): boolean {
  for (const { f, c, vao } of frestas) {
    const v = (fl - f) / (1 - f);
    if (v > 0 && abs(n - c * (1 + 0.4 * v)) < v * vao) return true;
  }
  return false;
}

/** Visits the pixels around a point, told from there. */
function emVolta(q: Quadro, cx: number, cy: number, r: number, faz: (i: number, dx: number, dy: number) => void): void {
  const [px, py] = [q.ox + cx, q.oy + cy];
  for (let y = max(0, floor(py - r)); y <= min(q.h - 1, ceil(py + r)); y++) {
    for (let x = max(0, floor(px - r)); x <= min(q.w - 1, ceil(px + r)); x++) faz(y * q.w + x, x - px, y - py);
  }
}

function pintaClarao({ x, y, R }: Clarao, { corpo }: CoresDaChama, q: Quadro): void {
  emVolta(q, x, y, R, (i, dx, dy) => {
    const rho = sqrt(dx * dx + dy * dy) / R;
    const alfa = alfaDe(q.p[i]);
    if (rho < 0.45) q.p[i] = pixel(CHAMA_BRANCO, 255);
    else if (rho < 0.75) {
      if (alfa < 255) q.p[i] = pixel(corpo[0], max(alfa, 191));
    } else if (rho < 1 && !alfa) {
      const d = CHAMA_BAYER[(floor(i / q.w) & 1) * 2 + ((i % q.w) & 1)];
      if (d > 4 * (rho - 0.75)) q.p[i] = pixel(corpo[1], 128);
    }
  });
}

function pintaPedaco({ ca, sa, s }: FormaPronta, o: Pedaco, { corpo, ponta }: CoresDaChama, q: Quadro): void {
  const { j, idade, x, y, h, hp } = o;
  const nivel = idade < 2 ? 3 : 4 - idade;
  emVolta(q, x, y, h, (i, dx, dy) => {
    const u = dx * ca + dy * sa;
    const ua = u / h;
    if (q.p[i] || abs(ua) >= 1) return;
    const v = dy * ca - dx * sa;
    const gasto = 0.7 + 0.6 * chamaRuido(s + 7 * j, floor(u / 2));
    const meia = hp * sqrt(1 - ua * ua) * (ua > 0 ? 1 - 0.5 * ua : 1) * gasto;
    const tau = abs(v + 0.35 * hp * ua * ua) / max(0.5, meia);
    if (tau > 1) return;
    const cor = tau < 0.45 ? (idade ? ponta[0] : corpo[1]) : tau < 0.8 ? ponta[1] : ponta[2];
    q.p[i] = pixel(cor, CHAMA_ALFAS[max(0, nivel - (tau < 0.8 ? 0 : 1))]);
  });
}

/** A painted flame: the part of a picture of `passo` columns that shows. It holds until the next one is painted. */
export interface ChamaEmPixels {
  p: Uint32Array;
  passo: number;
  x: number;
  y: number;
  w: number;
  h: number;
  /** Where its mouth lies on that part. */
  ox: number;
  oy: number;
}

function recorta({ p, w, h, ox, oy }: Quadro): ChamaEmPixels {
  let [x0, y0, x1, y1] = [w, h, -1, -1];
  for (let y = 0; y < h; y++) {
    const linha = y * w;
    let de = 0;
    while (de < w && !p[linha + de]) de++;
    if (de === w) continue;
    let ate = w - 1;
    while (!p[linha + ate]) ate--;
    x0 = min(x0, de);
    x1 = max(x1, ate);
    y0 = min(y0, y);
    y1 = y;
  }
  if (x1 < 0) return { p, passo: w, x: 0, y: 0, w: 1, h: 1, ox: 0, oy: 0 };
  return { p, passo: w, x: x0, y: y0, w: x1 - x0 + 1, h: y1 - y0 + 1, ox: ox - x0, oy: oy - y0 };
}

/** Paints a tongue whose axis is traced. */
export function pintaChama(F: FormaPronta, Z: ZonasDaChama, cores: CoresDaChama): ChamaEmPixels {
  const pedacos = pedacosDa(F);
  const clarao = claraoDa(F);
  const q = quadroPara(F, pedacos, clarao);
  pintaCorpo(F, Z, cores, q);
  if (clarao) pintaClarao(clarao, cores, q);
  for (const pedaco of pedacos) pintaPedaco(F, pedaco, cores, q);
  return recorta(q);
}

import { CORPOS } from "../car/body-sprite";
import { type Contexto, canvasDe, fazComTelas, K, type Tela } from "../../platform";
import type { FolhaDeRoda } from "./wheel-sprite";

// What a burst tyre leaves on the car. Offsets are art pixels from the top of the tyre.

const SOMBRAS = [
  [-13, -13, 24, 9, 0.16],
  [-10, -11, 18, 6, 0.14],
  [-7, -9, 11, 4, 0.14],
  [-14, -5, 9, 3, 0.2],
  [5, -6, 9, 3, 0.2],
] as const;

const VINCOS = [
  [-14, -4, -5, -14],
  [-5, -3, 4, -15],
  [4, -4, 11, -12],
] as const;

/** Each crease is a dark line with a softer one on its right and a light one up on its left. */
const TRACOS = [
  [0, 0, "rgba(0,0,0,.62)"],
  [1, 0, "rgba(0,0,0,.4)"],
  [-1, -1, "rgba(255,255,255,.38)"],
] as const;

const RISCOS = [
  [-10, -3, 7],
  [0, -3, 8],
  [-3, -2, 4],
  [-12, -2, 3],
] as const;

function linha(g: Contexto, x0: number, y0: number, x1: number, y1: number): void {
  const passos = Math.max(Math.abs(x1 - x0), Math.abs(y1 - y0));
  for (let n = 0; n <= passos; n++) {
    g.fillRect(Math.round(x0 + ((x1 - x0) * n) / passos), Math.round(y0 + ((y1 - y0) * n) / passos), 1, 1);
  }
}

function pintaAmassado(corpo: Tela, cx: number, topo: number): Tela {
  const [c, g] = canvasDe(corpo.width, corpo.height);
  const caixa = (x: number, y: number, w: number, h: number): void =>
    g.fillRect(Math.round(cx + x), Math.round(topo + y), w, h);
  for (const [x, y, w, h, alfa] of SOMBRAS) {
    g.fillStyle = `rgba(0,0,0,${alfa})`;
    caixa(x, y, w, h);
  }
  for (const [x0, y0, x1, y1] of VINCOS) {
    for (const [dx, dy, cor] of TRACOS) {
      g.fillStyle = cor;
      linha(g, cx + x0 + dx, topo + y0 + dy, cx + x1 + dx, topo + y1 + dy);
    }
  }
  g.fillStyle = "rgba(10,10,12,.72)";
  for (const [x, y, w] of RISCOS) caixa(x, y, w, 1);
  g.globalCompositeOperation = "destination-in";
  g.drawImage(corpo, 0, 0);
  return c;
}

/** Sheet with a dented fender over a wheel, only where the body is; everything in art pixels. */
export function amassadoParaLama(corpo: Tela, x: number, y: number, Rt: number): Tela {
  const chave = "amassado|" + [x, y, Rt].map(Math.round).join("|");
  const prontos = (corpo._arcos ??= new Map());
  const pronto = prontos.get(chave);
  if (pronto) return pronto as Tela;
  const { v: c, inteiro } = fazComTelas(() => pintaAmassado(corpo, x, y - Rt));
  if (inteiro) {
    prontos.set(chave, c);
    CORPOS.reconta();
  }
  return c;
}

const METAL = "#e9e4d8";
const SUJO = "#3a3026";

/** Where the rim scraped the road: angle on the wheel, depth from its edge and colour. */
const MARCAS: readonly (readonly [ang: number, fundo: number, cor: string])[] = [
  ...[0, 1, 2, 3, 4, 5, 6].map(
    (i) => [0.5 + 0.16 * i, i === 1 || i === 4 ? 1 : 0.5, i === 2 || i === 5 ? SUJO : METAL] as const,
  ),
  ...[0, 1, 2, 3].map((i) => [3.4 + 0.2 * i, 0.5, METAL] as const),
];

/** Scrape marks on the lip of a rim whose hub is at (x, y); scene units. */
export function rodaRalada(g: Contexto, { Ri }: FolhaDeRoda, x: number, y: number, ang: number): void {
  const naGrade = (v: number): number => Math.round((v - 0.25) * K) / K;
  for (const [onde, fundo, cor] of MARCAS) {
    g.fillStyle = cor;
    const r = Ri - fundo;
    g.fillRect(naGrade(x + r * Math.cos(ang + onde)), naGrade(y + r * Math.sin(ang + onde)), 1 / K, 1 / K);
  }
}

import { clamp } from "../../core/numbers";
import { type Janela, janelasDoVidro, type Vidros } from "./glass";
import type { RodaPx } from "./pixels";
import { ASSENTO_ENTRE_EIXOS, type Ponto } from "./silhouette";

/** Where the driver sits, art pixels. */
export interface Assento {
  /** Driver scale: head width / 32. */
  e: number;
  /** Centre of the head. */
  hx: number;
  hy: number;
  /** Lowest glass under the head, and the window's top over it. */
  cinta: number;
  teto: number;
  jan?: Pick<Janela, "x0" | "x1" | "y0" | "y1">;
  /** A car on large wheels. */
  alto: boolean;
  /** Near hand on the steering wheel, and the wheel's centre. */
  mao: Ponto;
  vol: Ponto;
  /** No window holds a driver: a fixed place under the roof. */
  padrao?: true;
}

/** From the head to the hand on the wheel, in head units. */
export const MAO_DX = 28;
/** Dashboard ahead of the steering wheel, and how much glass has to show it. */
const PAINEL_DX = 34;
const PAINEL_VISTA = 44;
/** Driver scale where no seat was found. */
export const ESC_PILOTO = 0.8;
/** Rear wheels of this radius make a tall car, art px. */
const RODA_ALTA = 45;

/** The room of a class sticker on the side glass. */
const ADESIVO = { dx: 17, dy: 9 };

interface Coluna {
  topo: number;
  base: number;
}

/** First and last glass row of a window in every column; −1 where the column misses it. */
function colunasDaJanela(v: Vidros, j: Janela): (x: number) => Coluna {
  const { rotulo } = janelasDoVidro(v);
  const linha: Coluna[] = [];
  for (let x = j.x0; x <= j.x1; x++) {
    const col: Coluna = { topo: -1, base: -1 };
    for (let y = j.y0; y <= j.y1; y++) {
      if (rotulo[y * v.W + x] !== j.id) continue;
      if (col.topo < 0) col.topo = y;
      col.base = y;
    }
    linha.push(col);
  }
  return (x) => linha[x - j.x0] ?? { topo: -1, base: -1 };
}

/** The window nearest to a column; of two equally near, the one that reaches further forward. */
function janelaDoPiloto(v: Vidros, x: number): Janela | undefined {
  const longe = (j: Janela): number => Math.max(j.x0 - x, x - j.x1, 0);
  return janelasDoVidro(v)
    .lista.filter((j) => j.n >= 1500 && j.y1 - j.y0 >= 22 && j.x1 - j.x0 >= 36)
    .sort((a, b) => longe(a) - longe(b) || b.x1 - a.x1)[0];
}

interface Busca {
  v: Vidros;
  j: Janela;
  col: (x: number) => Coluna;
  /** Column that the head aims at. */
  xwb: number;
  alto: boolean;
  adesivo: Ponto | null;
}

interface Cabeca {
  e: number;
  hx: number;
  hy: number;
  yc: number;
  yb: number;
}

/** At least 98.5 % of the head has glass behind it. */
function cabecaNoVidro({ v, j }: Busca, cx: number, cy: number, rx: number, ry: number): boolean {
  const { rotulo } = janelasDoVidro(v);
  let todos = 0;
  let dentro = 0;
  for (let dy = -ry; dy <= ry; dy++) {
    for (let dx = -rx; dx <= rx; dx++) {
      if ((dx / rx) ** 2 + (dy / ry) ** 2 > 1) continue;
      todos++;
      const [x, y] = [cx + dx, cy + dy];
      if (x >= 0 && x < v.W && y >= 0 && y < v.H && rotulo[y * v.W + x] === j.id) dentro++;
    }
  }
  return dentro >= 0.985 * todos;
}

function tapaAdesivo({ adesivo }: Busca, x: number, y: number, rx: number, ry: number): boolean {
  if (!adesivo) return false;
  const [sx, sy] = adesivo;
  return Math.abs(x - sx) < rx + 5 + ADESIVO.dx && Math.abs(y - sy) < ry + 2 + ADESIVO.dy;
}

/** Best place for a head `w` pixels wide, or null. */
function cabeNaJanela(b: Busca, w: number): Cabeca | null {
  const { j, col, xwb, alto } = b;
  const e = w / 32;
  const rx = w / 2;
  const ry = Math.round(14.5 * e);
  const dy = Math.round(2 * e);
  const xa = Math.round(j.x0 + rx + 4 + 0.08 * Math.min(j.x1 - j.x0, 120));
  const xb = Math.max(xa, Math.round(j.x1 - 50 * e - 4));
  const xt = clamp(Math.round(xwb), xa, xb);
  let melhor: Cabeca | null = null;
  let nota = Infinity;
  for (let x = Math.max(j.x0 + rx + 2, xt - 12); x <= Math.min(j.x1 - rx - 2, xt + 16); x++) {
    let yc = 0;
    let inteira = true;
    for (let c = x - rx; c <= x + rx && inteira; c++) {
      const { topo } = col(c);
      inteira = topo >= 0;
      yc = Math.max(yc, topo);
    }
    if (!inteira) continue;
    const yb = col(x).base;
    const folgas = alto ? [4, 3] : [clamp(Math.round(0.12 * (yb - yc)), 4, 7), 4, 3];
    for (const folga of folgas) {
      const hy = Math.round(yc + folga + 16.5 * e);
      if (yb - (hy + 12.5 * e) < 4 || !cabecaNoVidro(b, x, hy - dy, rx, ry) || tapaAdesivo(b, x, hy - dy, rx, ry)) {
        continue;
      }
      const pontos = Math.abs(x - xt) + (x < xt ? 2 : 0) + (folga < 4 ? 3 : 0);
      if (pontos < nota) {
        nota = pontos;
        melhor = { e, hx: x, hy, yc, yb };
      }
      break;
    }
  }
  return melhor;
}

/** Seats the largest driver whose head fits into the window in the middle of the wheelbase. */
export function medeAssento(v: Vidros, tras: RodaPx, frente: RodaPx, adesivo: Ponto | null): Assento | null {
  if (!v.rampa) return null;
  const xwb = tras.cx + ASSENTO_ENTRE_EIXOS * (frente.cx - tras.cx);
  const j = janelaDoPiloto(v, xwb);
  if (!j) return null;
  const busca: Busca = { v, j, col: colunasDaJanela(v, j), xwb, alto: tras.r >= RODA_ALTA, adesivo };
  const maior = 2 * Math.round(16 * clamp(0.8 * Math.sqrt((j.y1 - j.y0) / 46), 0.7, 0.9));
  let cabeca: Cabeca | null = null;
  for (let w = maior; w >= 20 && !cabeca; w -= 2) cabeca = cabeNaJanela(busca, w);
  if (!cabeca) return null;

  const { e, hx, hy, yc, yb } = cabeca;
  const my = Math.round(Math.max(hy + 13 * e, Math.min(hy + 18 * e, yb - 2 - 3 * e)));
  const { rotulo } = janelasDoVidro(v);
  const naJanela = (x: number, y: number): boolean => x < v.W && rotulo[y * v.W + x] === j.id;
  let mx = Math.round(hx + MAO_DX * e);
  while (mx > hx + 23 * e && !naJanela(mx + 3, my)) mx--;
  return {
    e,
    hx,
    hy,
    cinta: yb,
    teto: yc,
    jan: { x0: j.x0, x1: j.x1, y0: j.y0, y1: j.y1 },
    alto: busca.alto,
    mao: [mx, my],
    vol: [Math.round(mx + e), Math.round(my + 3 * e)],
  };
}

/** A driver under the roof, for a body whose windows hold none. */
export function assentoPadrao([hx, hy]: Ponto, v: Vidros | null | undefined): Assento {
  const e = v?.rampa ? ESC_PILOTO : 1;
  return {
    e,
    hx,
    hy,
    cinta: v ? v.y1 : hy + 30,
    teto: v ? v.y0 : hy - 30,
    alto: false,
    padrao: true,
    mao: [Math.round(hx + MAO_DX * e), Math.round(hy + 18 * e)],
    vol: [Math.round(hx + 29 * e), Math.round(hy + 21 * e)],
  };
}

/** How far ahead of the steering wheel the dashboard begins, so that enough of it shows through the glass. */
export function painelDxPx(v: Vidros | null | undefined, vx: number, e: number, vy?: number): number {
  const min = Math.round(10 * e);
  const fimDoVidro = v ? v.x1 - vx - Math.round(14 * e) : Infinity;
  const caixa = Math.max(min, Math.min(Math.round(PAINEL_DX * e), fimDoVidro));
  if (!v || vy === undefined) return caixa;
  const ya = Math.max(0, vy + Math.round(2 * e));
  const yb = Math.min(v.H - 1, v.y1);
  const larg = Math.round(20 * e);
  const quer = Math.round(PAINEL_VISTA * e * e);
  for (let pd = caixa; pd > min; pd--) {
    let n = 0;
    for (let x = Math.max(0, vx + pd); x < Math.min(v.W, vx + pd + larg); x++) {
      for (let y = ya; y <= yb; y++) if (v.vidro[y * v.W + x]) n++;
    }
    if (n >= quer) return pd;
  }
  return min;
}

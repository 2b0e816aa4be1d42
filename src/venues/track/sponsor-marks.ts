/*
 * Paints one sponsor board into a box that the caller gives. The entry point at the end derives
 * text scale, middle column and top text row from the box, joins them with the brush from
 * pincelCen into a single Placa and hands that to the painter picked by the wrapped index. A
 * painter lays the box first, since it covers the whole area, then the words and marks on top.
 */
import type { Contexto } from "../../platform";
import {
  pxLarg,
  pxText,
  pincelCen,
  realce,
  modP,
  claCor,
  escCor,
  type ModoDeLuz,
  type PaletaCena,
  larguraCen,
  pxTextCen,
} from "../../shell";

/** Sponsors whose marks have a design of their own. */
export const MARCAS_PISTA = ["sprintol", "rqtech", "vultra", "bicotrom", "ferrumax", "ondrel"] as const;
/**
 * Union of the names above; PINTORES is a Record over it, so a new name does not compile until it
 * has a painter.
 */
type Marca = (typeof MARCAS_PISTA)[number];

/** A board being painted: its box, the scale of its text and where that stands. */
interface Placa {
  g: Contexto;
  c(hex: string): string;
  ret(cor: string, x: number, y: number, w: number, h: number): void;
  x: number;
  y: number;
  w: number;
  h: number;
  e: number;
  /** Middle column, and top row of the text. */
  cx: number;
  ty: number;
}

/**
 * Fills the border colour first and the face 1 px inside it, which leaves the frame. Needs w and h
 * above 2.
 */
function caixa({ c, ret, x, y, w, h }: Placa, fundo: string, borda = "#0c0c10"): void {
  const face = c(fundo);
  ret(c(borda), x, y, w, h);
  ret(face, x + 1, y + 1, w - 2, h - 2);
  ret(claCor(face, 0.2), x + 1, y + 1, w - 2, 1);
  ret(escCor(face, 0.22), x + 1, y + h - 2, w - 2, 1);
}

/** One word in two colours; returns its left edge. */
function palavra(
  { g, c, e, cx, ty }: Placa,
  [a, corA]: readonly [string, string],
  [b, corB]: readonly [string, string],
  dx: number,
  italico = false,
): number {
  // Slanted text gives back 2 * e of the first width, so at scale 2 the second word starts 4 px
  // further left.
  const wa = larguraCen(a, e, italico) - (italico ? 2 * e : 0);
  const wb = larguraCen(b, e, italico);
  // Centres both words and the gap of e px on cx + dx; the painters pass a positive dx to leave
  // room for the emblem on the left.
  const x0 = Math.round(cx + dx - (wa + e + wb) / 2);
  pxTextCen(g, a, x0, ty, c(corA), e, "left", italico);
  pxTextCen(g, b, x0 + wa + e, ty, c(corB), e, "left", italico);
  return x0;
}

/** Emblems are taller beside large text. */
const grande = (p: Placa): boolean => p.e >= 2;

const PINTORES: Readonly<Record<Marca, (p: Placa) => void>> = {
  /** A shaker bottle. */
  sprintol(p) {
    const { c, ret, x, y, w, h } = p;
    caixa(p, "#3b1d6e");
    ret(c("#e0559a"), x + 2, y + h - 3, w - 4, 1);
    const x0 = palavra(p, ["SPRIN", "#ffd23a"], ["TOL", "#ffffff"], 5);
    const sx = x0 - 9;
    const sy = y + Math.round(h / 2) - (grande(p) ? 6 : 4);
    const sh = grande(p) ? 11 : 7;
    ret(c("#14131c"), sx - 1, sy - 1, 7, sh + 2);
    ret(c("#f2f0e8"), sx, sy + 2, 5, sh - 2);
    ret(c("#e0559a"), sx, sy, 5, 2);
    ret(c("#c8c4d8"), sx + 3, sy + 2, 2, sh - 2);
  },

  /** Speed strokes. */
  rqtech(p) {
    const { c, ret, x, y, w, h, e, ty } = p;
    caixa(p, "#141318");
    const x0 = palavra(p, ["RON", "#f2f0e8"], ["TECH", "#ff7a1a"], 6, true);
    for (let k = 0; k < 3; k++) {
      // Lengths run 8, 5, 2 or, beside large text, 14, 11, 8; subtracting L in x as well makes the
      // strokes end together 3 px before the word.
      const L = (grande(p) ? 14 : 8) - 3 * k;
      ret(c(k === 1 ? "#ff7a1a" : "#d8261a"), x0 - L - 3, ty + k * (grande(p) ? 4 : 2), L, e);
    }
    for (const bx of [x + 1, x + w - 4]) ret(c("#d8261a"), bx, y + 1, 3, h - 2);
  },

  /** A drop. */
  vultra(p) {
    const { g, c, ret, x, y, w, h, e, cx, ty } = p;
    caixa(p, "#f2f0e8");
    ret(c("#c8201a"), x + 2, y + h - 3, w - 4, 1);
    const wa = larguraCen("VULTRA", e);
    // At scale 1 the leading space makes the gap; larger boards drop it for a gap of 4 px and set
    // the second word one scale smaller.
    const [resto, er, vao] = e === 1 ? [" METANOL", 1, 0] : ["METANOL", e === 3 ? 2 : 1, 4];
    const x0 = Math.round(cx + 5 - (wa + pxLarg(resto, er) + vao) / 2);
    pxTextCen(g, "VULTRA", x0, ty, c("#c8201a"), e);
    // At scale 3 this moves the word down 5 rows, so its 10 rows end level with the 15 of the
    // first word.
    pxTextCen(g, resto, x0 + wa + vao, ty + Math.round((5 * e - 5) / 2), c("#1f4fa8"), er);
    const gy = y + Math.round(h / 2) - 4;
    const azul = c("#1f4fa8");
    ret(azul, x0 - 8, gy, 1, 2);
    ret(azul, x0 - 9, gy + 2, 3, 2);
    ret(azul, x0 - 10, gy + 4, 5, 3);
    ret(azul, x0 - 9, gy + 7, 3, 1);
    ret(c("#9ac8ff"), x0 - 9, gy + 4, 1, 2);
  },

  /** An injector and its spray. */
  bicotrom(p) {
    const { c, ret, y, h } = p;
    caixa(p, "#123a7a");
    const x0 = palavra(p, ["BICO", "#ffffff"], ["TROM", "#4ad0ff"], 6);
    const bx = x0 - 9;
    const by = y + Math.round(h / 2) - (grande(p) ? 6 : 4);
    const corpo = grande(p) ? 7 : 5;
    ret(c("#c8ccd4"), bx, by, 4, corpo);
    ret(c("#0c0c10"), bx + 1, by + 2, 2, 1);
    ret(c("#8a8e98"), bx + 1, by + corpo, 2, 2);
    for (const [dx, dy] of SPRAY) {
      // The offsets suit the tall body, so the short one lifts them by 3. Dots that would reach
      // the bottom border are dropped: with h = 12, by is y + 2 and the two at offset 12 land on y
      // + 11.
      if (by + dy < y + h - 1) ret(c("#4ad0ff"), bx + dx, by + dy - (grande(p) ? 0 : 3), 1, 1);
    }
  },

  /** Brushed steel with marks at both ends. */
  ferrumax(p) {
    const { g, c, ret, x, y, w, h, e, cx, ty } = p;
    caixa(p, "#3a3c44");
    for (let yy = y + 2; yy < y + h - 2; yy += 2) ret(realce(0.05), x + 2, yy, w - 4, 1);
    const largura = pxLarg("FERRUMAX", e);
    const x0 = Math.round(cx - largura / 2);
    const fim = x0 + largura;
    pxText(g, "FERRU", x0, ty, c("#e8ecf4"), e);
    pxText(g, "MAX", x0 + 20 * e, ty, c("#ffd23a"), e);
    const regua = ty + 5 * e - 1;
    ret(c("#9aa0ac"), x + 4, regua, x0 - 8 - x, 1);
    ret(c("#9aa0ac"), fim + 4, regua, x + w - 8 - fim, 1);
    const alto = grande(p) ? 2 : 1;
    for (const dx of [4, 8]) ret(c("#ffd23a"), x + dx, ty + 1, 3, alto);
    for (const dx of [12, 10, 8]) ret(c("#ffd23a"), x + w - dx, ty + 1, 1, alto);
  },

  /** Chequered at both ends. */
  ondrel(p) {
    const { g, c, ret, x, y, w, h, e, cx, ty } = p;
    caixa(p, "#f2c21b");
    // j and i are even, so half their sum flips between odd and even from one 2 px square to the
    // next; stopping at h - 4 keeps the squares off the frame.
    for (const bx of [x + 3, x + w - 9])
      for (let j = 0; j < h - 4; j += 2)
        for (const i of [0, 2, 4]) ret(c(Math.floor((j + i) / 2) % 2 ? "#14131c" : "#f2f0e8"), bx + i, y + 2 + j, 2, 2);
    pxTextCen(g, "ONDREL", cx, ty, c("#14131c"), e, "center", true);
  },
};

/**
 * Read only when a painter runs, after the module has loaded, so it may stand below PINTORES.
 */
const SPRAY = [
  [0, 10],
  [2, 11],
  [4, 10],
  [1, 12],
  [3, 12],
] as const;

/** Sponsor mark number i in a box; the index wraps. */
export function marcaPistaCen(
  g: Contexto,
  i: number,
  x: number,
  y: number,
  w: number,
  h: number,
  Pal: PaletaCena,
  m: ModoDeLuz = 1,
): void {
  const e = h >= 26 ? 3 : h >= 13 ? 2 : 1;
  const cx = x + Math.round(w / 2);
  const ty = y + Math.round((h - 5 * e) / 2);
  PINTORES[MARCAS_PISTA[modP(i, MARCAS_PISTA.length)]]({ ...pincelCen(g, Pal, m), x, y, w, h, e, cx, ty });
}

/*
 * Paints the start tree with its lamps cold, in two stages. The foot, column, bars, arms and speed
 * panel first go flat onto a canvas of their own; that canvas is then turned, one pixel column at
 * a time, onto the sprite, over the right-hand sides that give the parts their depth. Small panel
 * text, chromed bowls and glass come last, straight on the sprite. The lamp list ties the stages
 * together: cx, cy and r place brackets and arms on the front, px, py and pr place the glass on
 * the sprite.
 */
import { comSentido } from "../../i18n";
import { type Contexto, canvasDe, type Tela } from "../../platform";
import { pxText, type PaletaCena, retCen, sprCen, chaveDaLuz } from "../../shell";
import { modoDaPista } from "../track/track-signs";
import { LAMPADAS_ARV, type LampadaArv, RAIO_ARV } from "./tree-lamps";
import { discoArv, elipseArv, vidroArv } from "./tree-lenses";
import { ARV, colunaDaFrente, projArv } from "./tree-shape";

/** The word down the column. */
export const NOME = "RONQUEL";

/** Paints in the light of the place. */
interface Pincel {
  /**
   * A colour handed straight to g stays as it is; only luz and ret put it through the light.
   */
  g: Contexto;
  luz(cor: string): string;
  ret(cor: string, x: number, y: number, w: number, h: number): void;
}

function pincelDe(g: Contexto, luz: Pincel["luz"]): Pincel {
  return { g, luz, ret: (cor, x, y, w, h) => retCen(g, luz(cor), x, y, w, h) };
}

// ── the flat front ──

function pe({ ret }: Pincel): void {
  ret("#0c0c10", 42, 301, 56, 5);
  ret("#2a2a32", 43, 301, 54, 3);
  ret("#44444e", 43, 301, 54, 1);
  ret("#111116", 57, 284, 26, 17);
  ret("#23232b", 58, 284, 6, 17);
  ret("#0a0a0e", 78, 284, 5, 17);
}

function colunaCentral({ g, luz, ret }: Pincel): void {
  ret("#07070a", 61, 14, 18, 228);
  ret("#16161c", 62, 14, 16, 228);
  ret("#30303a", 62, 14, 1, 228);
  ret("#0c0c11", 75, 14, 3, 228);
  ret("#e2661f", 65, 68, 9, 2);
  ret("#e2661f", 65, 72, 9, 2);
  // Seven letters, 17 px apart, start at rows 80 to 182, inside a column that ends at row 241.
  for (const [i, letra] of [...NOME].entries()) pxText(g, letra, 67, 80 + 17 * i, luz("#e8e6e0"), 2);
}

function barra({ g, luz, ret }: Pincel, y: number, txt: string): void {
  ret("#07070a", 25, y, 90, 15);
  ret("#15151b", 26, y + 1, 88, 13);
  ret("#3a3a44", 26, y + 1, 88, 1);
  ret("#0c0c10", 26, y + 12, 88, 2);
  pxText(g, txt, 71, y + 3, luz("#e8b422"), 2, "center");
}

function suporteDoBulbo({ ret }: Pincel, { cx, cy }: LampadaArv): void {
  ret("#2c2c34", cx - 2, cy - 8, 5, 4);
  ret("#4a4a54", cx - 2, cy - 8, 1, 4);
}

/** Arm from the column to a big lamp, and the clamp that holds it. */
function braco({ ret }: Pincel, { faixa, cx, cy }: LampadaArv): void {
  // The arm runs between the lamp and the column, which fills columns 61 to 78. At cx 36 it goes
  // from 40 to 61, at cx 104 from 79 to 100, so both are 21 px long.
  const [de, ate, garra] = faixa === "la" ? [cx + 4, 61, 52] : [79, cx - 4, 80];
  const w = ate - de;
  ret("#07070a", de, cy - 4, w, 9);
  ret("#2a2a33", de, cy - 3, w, 7);
  ret("#4a4a55", de, cy - 3, w, 1);
  ret("#14141a", de, cy + 2, w, 2);
  ret("#0a0a0e", garra, cy - 6, 8, 13);
  ret("#3a3a45", garra + 1, cy - 5, 6, 11);
  ret("#9aa0ac", garra + 2, cy - 4, 2, 2);
  ret("#9aa0ac", garra + 2, cy + 3, 2, 2);
}

/** The display of both lanes; its screen shines by itself. */
function painelDeVelocidade({ g, ret }: Pincel): void {
  ret("#0a0a0e", 11, 240, 118, 46);
  ret("#8e94a2", 12, 241, 116, 44);
  ret("#d0d4dc", 12, 241, 116, 1);
  ret("#d0d4dc", 12, 241, 1, 44);
  ret("#5a5f6c", 12, 284, 116, 1);
  ret("#5a5f6c", 127, 241, 1, 44);
  // From here the screen and its marks skip luz and keep their full colour in the dark; only the
  // bar between the lanes takes the light of the place.
  retCen(g, "#08080b", 15, 244, 110, 38);
  retCen(g, "#15151b", 15, 244, 110, 1);
  ret("#c9a227", 69, 244, 3, 38);
  pxText(g, comSentido("E (esquerda)"), 19, 250, "#ff9a1f", 2);
  pxText(g, comSentido("D (direita)"), 76, 250, "#ff9a1f", 2);
  for (let i = 0; i < 3; i++) {
    // Each pass adds one column to both arrowheads, 1, 3 and 5 px tall, with the tips at columns
    // 19 and 121 pointing outwards.
    for (const x of [19 + i, 121 - i]) retCen(g, "#b86e14", x, 270 - i, 1, 1 + 2 * i);
  }
  retCen(g, "#b86e14", 22, 270, 4, 1);
  retCen(g, "#b86e14", 115, 270, 4, 1);
}

function frentePlana(luz: Pincel["luz"]): Tela {
  const [c, g] = canvasDe(ARV.FW, ARV.FH);
  const p = pincelDe(g, luz);
  pe(p);
  colunaCentral(p);
  barra(p, 2, "PRE-STAGE");
  barra(p, 34, "STAGE");
  // Brackets must follow the bars: for a bulb at row 23 the bracket starts at row 15, while the
  // bar reaches down to row 16 and would cover its top.
  for (const L of LAMPADAS_ARV) {
    if (L.r === RAIO_ARV.bulbo) suporteDoBulbo(p, L);
    if (L.r === RAIO_ARV.grande) braco(p, L);
  }
  painelDeVelocidade(p);
  return c;
}

// ── the body ──

/** Right sides of the parts: column, top and bottom row on the front, depth, colour and that of the far edge. */
const LADOS: readonly (readonly [x1: number, y0: number, y1: number, fundo: number, cor: string, borda?: string])[] = [
  [98, 301, 306, 18, "#17171d", "#2a2a32"],
  [83, 284, 301, 20, "#0a0a0e"],
  [129, 240, 286, 26, "#5a5f6c", "#8e94a2"],
  [79, 14, 242, 14, "#0b0b10", "#24242c"],
  [115, 2, 17, 10, "#0b0b10", "#2c2c35"],
  [115, 34, 49, 10, "#0b0b10", "#2c2c35"],
];

/**
 * Projects the near edge at depth 0 and the far edge at -fundo, then fills the columns between,
 * interpolating top and base. For the column, x1 79 and depth 14 give about 71.4 and 79.4, so
 * columns 71 to 80 are painted, the last in the edge colour. The test ate > de keeps k from
 * dividing by zero.
 */
function ladoArv({ ret }: Pincel, [x1, y0, y1, fundo, cor, borda = cor]: (typeof LADOS)[number]): void {
  const [a, b] = [projArv(x1, y0), projArv(x1, y1)];
  const [d, c] = [projArv(x1, y0, -fundo), projArv(x1, y1, -fundo)];
  const de = Math.floor(a.x);
  const ate = Math.ceil(d.x);
  for (let x = de; ate > de && x <= ate; x++) {
    const k = (x - de) / (ate - de);
    const topo = Math.round(a.y + (d.y - a.y) * k);
    const base = Math.round(b.y + (c.y - b.y) * k);
    ret(x === ate ? borda : cor, x, topo, 1, base - topo);
  }
}

/** Turns the front, column by column. */
function viraFrente(g: Contexto, frente: Tela): void {
  // Works backwards from the sprite: each target column asks which front column it shows, so the
  // turn leaves no gaps. Height scales about row YH, which stays at PY + YH. At x 64 the source is
  // column 70 with scale 1; at x 0 it would be -11, so nothing is drawn.
  for (let x = 0; x < ARV.W; x++) {
    const { xf, s } = colunaDaFrente(x);
    if (xf < 0 || xf >= ARV.FW) continue;
    g.drawImage(frente, xf, 0, 1, ARV.FH, x, ARV.PY + ARV.YH * (1 - s), 1, ARV.FH * s);
  }
}

/** Chromed bowl behind a big lamp. */
function refletorArv({ g, luz, ret }: Pincel, { cx, cy, r }: LampadaArv): void {
  const p = projArv(cx, cy, 1);
  const x = Math.round(p.x) + 1;
  const y = Math.round(p.y);
  const ry = Math.round(r * p.s) + 1;
  // The bowl is narrowed to suit the turn: with ry 13 and ANG 0.62 the factor is about 0.71, which
  // gives rx 9.
  const rx = Math.max(4, Math.round(ry * (0.42 + 0.5 * Math.sin(ARV.ANG))));
  const faixa = y + Math.round(0.45 * ry);
  elipseArv(g, x, y, rx + 1, ry + 1, luz("#101015"));
  elipseArv(g, x, y, rx, ry, luz("#8e94a2"));
  elipseArv(g, x, y - Math.round(0.35 * ry), rx - 1, Math.round(0.5 * ry), luz("#dfe3ea"));
  ret("#b8794a", x - rx + 2, faixa, 2 * rx - 3, 2);
  ret("#5a5f6c", x - rx + 3, faixa + 2, 2 * rx - 5, 1);
}

/**
 * Bowls and glass go in separate passes, so no bowl can cover a lens. The list is copied first
 * because sort works in place and LAMPADAS_ARV is shared.
 */
function vidros(p: Pincel): void {
  // The right half of the front comes nearer: its lamps cover those on their left.
  const daEsquerda = [...LAMPADAS_ARV].sort((a, b) => a.cx - b.cx);
  for (const L of daEsquerda) if (L.r === RAIO_ARV.grande) refletorArv(p, L);
  for (const { px, py, pr, tipo } of daEsquerda) {
    if (tipo === "az") {
      discoArv(p.g, px, py, pr + 2, p.luz("#0a0a0e"));
      discoArv(p.g, px, py, pr + 1, p.luz("#8e94a2"));
    }
    vidroArv(p.g, px, py, pr, tipo, p.luz);
  }
}

/**
 * The order is back to front: the turned front hides the parts of the sides that lie behind it,
 * and the lenses stand out before both.
 */
function pintaCorpo(g: Contexto, luz: Pincel["luz"]): void {
  const p = pincelDe(g, luz);
  for (const lado of LADOS) ladoArv(p, lado);
  viraFrente(g, frentePlana(luz));
  // Written after the turn, at a projected point, so that resampling the columns cannot drop or
  // double strokes of this small text.
  for (const x of [50, 107]) {
    const q = projArv(x, 274);
    pxText(g, "KM/H", Math.round(q.x), Math.round(q.y), "#b86e14", 1, "right");
  }
  vidros(p);
}

/** The tree with all its lamps off, in the light of a palette. */
export const corpoArvore = (Pal?: PaletaCena | null): Tela =>
  sprCen(`arv19c|${ARV.ANG}|${Pal ? chaveDaLuz(Pal) : "x"}`, ARV.W, ARV.H, (g) =>
    pintaCorpo(g, (cor) => (Pal ? Pal.c(cor, modoDaPista(Pal)) : cor)),
  );

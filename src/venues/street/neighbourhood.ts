/*
 * Paints a street front by setting lots side by side until the start limit is reached. Each lot
 * painter receives the shared run, its left edge and a wall colour, paints from back to front and
 * returns its width, which becomes the step to the next lot. Randomness comes from the one source
 * r, so the number and order of draws in one lot decide what later lots look like. At night lit
 * windows and shops also add glows to the shared list, when there is one. Two haze settings follow
 * the painting.
 */
import type { Contexto } from "../../platform";
import {
  pxDisco,
  pxLarg,
  pincelCen,
  sombra,
  sorteia,
  claCor,
  escCor,
  rgbaCor,
  pixoCen,
  CEN_JANELAS,
  type PaletaCena,
  pxElipse,
  retCen,
} from "../../shell";
import { camadaCen } from "../layers";
import type { LuzCena, PinturaEmPartes } from "../scenery-records";
import { placaCen } from "../track/signs";

const P = 1024;
/**
 * Two rows remain under B, the line on which walls, gates and posts stand.
 */
const H = 150;
/** Where walls and gates meet the pavement. */
const B = 148;
/** The last lot begins before this column. */
const FIM = 994;

const PAREDES = ["#e8d8b0", "#f0c8a0", "#b8d8c8", "#f0e0a0", "#d8b8d8", "#c8d8e8", "#e8e4dc", "#e8b8a0"];

type Lote = "garagem" | "casa" | "sobrado" | "padaria" | "bar" | "orelhao";
/**
 * The order along the street, started again when it runs out. One round takes 894 to 1135 px
 * depending on the random widths, so a street may begin a second round or stop before the end of
 * the first.
 */
const LOTES: readonly Lote[] = [
  "garagem",
  "casa",
  "padaria",
  "garagem",
  "sobrado",
  "orelhao",
  "bar",
  "casa",
  "garagem",
  "casa",
];

/** One run over the street. */
interface Rua {
  g: Contexto;
  noite: boolean;
  c(hex: string): string;
  /** The colour of a sign: lamps shine on it at night. */
  placa(hex: string): string;
  /** Whole pixels, at least one of them. */
  ret(cor: string, x: number, y: number, w: number, h: number): void;
  r(): number;
  /**
   * May be null, hence the ?. at each push: the picture is painted the same with or without a
   * list.
   */
  luzes: LuzCena[] | null;
}

// ── elements ──

function janela({ noite, c, ret, r, luzes }: Rua, x: number, y: number, w: number, h: number, grade: boolean): void {
  ret(c("#3a3a40"), x - 1, y - 1, w + 2, h + 2);
  // By day the test stops before r(), so no number is drawn. A lit pane takes its colour as it is,
  // a dark one goes through the palette.
  const acesa = noite && r() < 0.55;
  ret(acesa ? sorteia(r, CEN_JANELAS) : c("#5a6a7a"), x, y, w, h);
  if (!noite) ret(c("#a8c0d8"), x + 1, y + 1, w - 2, 1);
  if (acesa) {
    ret(rgbaCor("#3a2a1a", 0.5), x, y + h - 3, w, 3);
    luzes?.push({ x: x + w / 2, y: y + h / 2, tipo: "glow", cor: "#ffd890", r: 10 });
  }
  if (grade) {
    // Bars stand every 3 px from the third column: a pane 20 px wide gets six, at 2, 5, 8, 11, 14
    // and 17.
    for (let k = x + 2; k < x + w; k += 3) ret(c("#2a2a30"), k, y, 1, h);
    ret(c("#2a2a30"), x, y + Math.round(h / 2), w, 1);
  }
  ret(c("#d8d4c8"), x - 2, y + h + 1, w + 4, 2);
}

function telhado({ c, ret }: Rua, x: number, y: number, w: number, alt: number): void {
  // Every third row is dark, starting with the top one, and the roof overhangs the wall by 3 px on
  // each side.
  for (let j = 0; j < alt; j++) ret(c(j % 3 ? "#b85a32" : "#8a3a22"), x - 3, y + j, w + 6, 1);
  for (let k = x - 3; k < x + w + 3; k += 4) ret(c("#a04a2a"), k, y, 1, alt);
  ret(c("#6a2a18"), x - 3, y + alt - 1, w + 6, 2);
}

function caixaDagua({ c, ret }: Rua, x: number, y: number): void {
  // The legs end 14 px below y. Callers choose y so that the feet overlap the top rows of the roof
  // and the tank does not float.
  for (const dx of [2, 10]) ret(c("#7a7a82"), x + dx, y + 10, 2, 4);
  ret(c("#1f5aa8"), x, y, 14, 10);
  ret(c("#4a8ad8"), x, y, 14, 2);
  ret(c("#164a8a"), x + 10, y, 4, 10);
  ret(c("#2a6ab8"), x - 1, y - 2, 16, 2);
  for (let k = 0; k < 3; k++) ret(c("#1a4e90"), x + 2 + 5 * k, y + 3, 1, 6);
}

function muro({ g, c, ret, r }: Rua, x: number, w: number, alt: number, cor: string): void {
  const y = B - alt;
  ret(cor, x, y, w, alt);
  ret(claCor(cor, 0.25), x, y, w, 3);
  ret(escCor(cor, 0.2), x, y + 3, w, 1);
  ret(escCor(cor, 0.25), x, B - 8, w, 8);
  // About one stain for every 10 px, four on a wall of 32. Positions are fractions here; ret
  // rounds them to whole pixels.
  for (let i = 0; i < w / 10; i++) {
    const mx = x + r() * w;
    const my = y + 4 + r() * (alt - 12);
    ret(sombra(0.12), mx, my, 1 + r() * 3, 1);
  }
  if (r() < 0.6) {
    // The max keeps the range from going negative on a short wall: at 32 px the offset is 0 and
    // the writing starts at x + 4.
    const px = x + 4 + Math.floor(r() * Math.max(1, w - 40));
    const py = y + 8 + Math.floor(r() * 10);
    const letras = 3 + Math.floor(r() * 4);
    pixoCen(g, px, py, letras, c(r() < 0.7 ? "#16141a" : "#2050c0"), 9);
  }
}

function portao({ c, ret }: Rua, x: number, w: number, alt: number, cor: string): void {
  const y = B - alt;
  // The backing is translucent, so what was painted before still shows through; a gate must
  // therefore come after the carport and the car.
  ret(rgbaCor(c("#16161c"), 0.55), x, y, w, alt);
  for (const yy of [y + 6, B - 20, B - 2]) ret(cor, x, yy, w, 2);
  const pilar = (px: number): void => ret(cor, px, y + 6, 2, alt - 6);
  pilar(x);
  pilar(x + w - 2);
  for (let k = x + 4; k < x + w - 2; k += 4) {
    ret(cor, k, y + 2, 1, alt - 2);
    ret(claCor(cor, 0.3), k - 1, y + 1, 3, 1);
    ret(claCor(cor, 0.5), k, y, 1, 1);
  }
  // Only wide gates get a middle post: a carport gate is 66 to 95 px wide, the one beside a house
  // 26.
  if (w > 40) pilar(x + Math.round(w / 2) - 1);
}

function garagem({ g, c, ret, r }: Rua, x: number, w: number, alt: number): void {
  const y = B - alt;
  for (const px of [x + 4, x + w - 7]) ret(c("#8a5a2a"), px, y + 6, 3, alt - 6);
  ret(c("#a8743a"), x - 2, y + 6, w + 4, 4);
  ret(c("#c89050"), x - 2, y + 6, w + 4, 1);
  ret(c("#e8e8e4"), x - 6, y, w + 10, 6);
  for (let xx = x - 6; xx < x + w + 4; xx += 6) {
    ret(c("#f8f8f4"), xx, y, 2, 6);
    ret(c("#c8c8c4"), xx + 3, y + 1, 2, 5);
    pxDisco(g, xx + 3, y + 6, 2, c("#e0e0dc"));
  }
  const lata = c(sorteia(r, ["#c8c8cc", "#8a2a2a", "#2a3a5a", "#e8e8e8", "#3a3a40"]));
  const cy = B - 14;
  // The body ends at B - 4, the row on which the wheels are centred. Cabin and window shrink with
  // the carport: at 66 px they are 26 and 20 px wide.
  ret(lata, x + 10, cy - 8, w - 20, 10);
  ret(lata, x + 18, cy - 15, w - 40, 8);
  ret(c("#2a3440"), x + 21, cy - 13, w - 46, 5);
  for (const cx of [x + 18, x + w - 18]) pxDisco(g, cx, B - 4, 4, c("#141418"));
}

// ── lots: each paints itself and returns its width ──

function orelhao({ g, c, ret }: Rua, x: number): number {
  /** Upper half of an ellipse above row y. */
  const cupula = (cor: string, y: number, rx: number, ry: number): void => {
    // Goes up from the widest row. With rx 11 and ry 15 the first row is 22 px wide and the top
    // one 8.
    for (let j = 0; j < ry; j++) {
      const meia = Math.round(rx * Math.sqrt(1 - (j / ry) ** 2));
      retCen(g, cor, x + 11 - meia, y - 1 - j, 2 * meia, 1);
    }
  };
  ret(c("#5a5e68"), x + 9, B - 50, 3, 50);
  cupula(c("#f0a020"), B - 52, 11, 15);
  ret(c("#f0a020"), x, B - 52, 22, 10);
  // A smaller, darker dome over the first makes the hood look hollow; the telephone is then
  // painted inside it.
  cupula(c("#c87a10"), B - 51, 8, 11);
  ret(c("#c87a10"), x + 3, B - 51, 16, 8);
  ret(c("#3a3a44"), x + 7, B - 58, 7, 11);
  ret(c("#6a8a7a"), x + 8, B - 57, 5, 3);
  ret(c("#14131c"), x + 12, B - 52, 1, 6);
  // The hood is 22 px wide, so 8 px stay free before the next lot.
  return 30;
}

function loteComGaragem(rua: Rua, x: number, parede: string): number {
  const { c, ret, r } = rua;
  const w = 100 + Math.floor(r() * 30);
  const casa = w - 10;
  ret(parede, x + 4, B - 96, casa, 70);
  ret(escCor(parede, 0.2), x + casa - 4, B - 96, 8, 70);
  telhado(rua, x + 4, B - 112, casa, 16);
  janela(rua, x + casa - 30, B - 84, 20, 18, true);
  if (r() < 0.6) caixaDagua(rua, x + 14, B - 124);
  // The carport goes over the house wall, then the low wall and the gate close the front. At w 100
  // the gate covers the first 66 px and the wall the last 32.
  garagem(rua, x + 2, w - 34, 66);
  muro(rua, x + w - 32, 32, 30, escCor(parede, 0.05));
  portao(rua, x, w - 34, 58, c(sorteia(r, ["#2a2a30", "#e8e8e4", "#2a5a3a", "#3a3a44"])));
  ret(c("#3a3a44"), x + w - 26, B - 24, 8, 10);
  ret(c("#8a9aa8"), x + w - 25, B - 23, 6, 4);
  return w;
}

function arbusto({ g, c }: Rua, x: number): void {
  // The discs sit around the top edge of the 44 px wall, so the bush must be painted after it to
  // hang over.
  for (let k = 0; k < 3; k++) pxDisco(g, x + 7 * k, B - 48 - 3 * (k % 2), 5, c(k % 2 ? "#2f6a36" : "#3d7e40"));
}

function loteComCasa(rua: Rua, x: number, parede: string, sobrado: boolean): number {
  const { c, ret, r } = rua;
  const w = 80 + Math.floor(r() * 30);
  // Wall height without the roof. Two floors put the roof's top at row 6; a water tank would then
  // start at row -4, above the picture, so only the lower house can have one.
  const a = sobrado ? 128 : 90;
  ret(parede, x + 6, B - a, w - 12, a - 10);
  ret(escCor(parede, 0.2), x + w - 12, B - a, 6, a - 10);
  telhado(rua, x + 6, B - a - 14, w - 12, 14);
  if (sobrado) {
    janela(rua, x + 14, B - a + 12, 20, 16, false);
    janela(rua, x + w - 36, B - a + 12, 20, 16, false);
    ret(c("#d8d4c8"), x + 10, B - a + 34, w - 20, 3);
    for (let k = x + 12; k < x + w - 12; k += 4) ret(c("#3a3a44"), k, B - a + 26, 1, 8);
  } else if (r() < 0.6) caixaDagua(rua, x + w - 30, B - a - 24);
  janela(rua, x + 14, B - 62, 18, 16, true);
  ret(c("#7a5032"), x + w - 34, B - 66, 16, 40);
  ret(c("#9a6a42"), x + w - 33, B - 65, 14, 1);
  ret(c("#e0b02a"), x + w - 22, B - 46, 2, 2);
  muro(rua, x, w, 44, escCor(parede, 0.08));
  portao(rua, x + w - 40, 26, 50, c("#2a2a30"));
  if (r() < 0.5) arbusto(rua, x + 12);
  return w;
}

/** What makes the bakery and the bar different: colours of sign, awning and counter. */
const COMERCIOS = {
  padaria: {
    nome: "PADARIA PAO QUENTE",
    letreiro: ["#e0b02a", "#14131c"],
    toldo: "#c8201a",
    balcao: ["#c8c0b0", "#e8e4dc"],
  },
  bar: {
    nome: "BAR DO ZE",
    letreiro: ["#c8201a", "#f2f0e8"],
    toldo: "#1f8a3a",
    balcao: ["#8a5a3a", "#a87a4a"],
  },
} as const;

function comercio(rua: Rua, x: number, parede: string, tipo: keyof typeof COMERCIOS): number {
  const { g, noite, c, placa, ret, r, luzes } = rua;
  const { nome, letreiro, toldo, balcao } = COMERCIOS[tipo];
  const w = 120 + Math.floor(r() * 20);
  const y = B - 92;
  ret(parede, x, y, w, 92);
  ret(escCor(parede, 0.2), x + w - 6, y, 6, 92);
  ret(claCor(parede, 0.15), x, y - 6, w, 8);

  // The sign fits its name with 10 px to spare but stays at least 8 px narrower than the shop.
  const wl = Math.min(w - 8, pxLarg(nome) + 10);
  placaCen(g, x + Math.round((w - wl) / 2), y + 4, wl, 11, placa(letreiro[0]), c("#14131c"), nome, placa(letreiro[1]));
  // Whole stripes of 8 px only, beginning with the awning's colour: a front of 120 px takes 15,
  // one of 139 takes 17.
  for (let k = 0; k < Math.floor(w / 8); k++) ret(placa(k % 2 ? "#f2f0e8" : toldo), x + 8 * k, y + 18, 8, 6);

  const px = x + 10;
  const py = y + 30;
  const pw = w - 40;
  ret(c("#3a3a40"), px, py, pw, B - py);
  ret(noite ? "#ffe2a0" : c("#6a5a48"), px + 2, py + 4, pw - 4, B - py - 4);
  // Three thin lines over the top of the opening stand for the rolled-up shutter, so they follow
  // the lit interior.
  for (const dy of [0, 2, 4]) ret(c("#7a7f88"), px, py + dy, pw, 1);
  ret(c(balcao[0]), px + 4, B - 22, pw - 8, 20);
  ret(c(balcao[1]), px + 4, B - 22, pw - 8, 2);
  if (tipo === "padaria") {
    for (let k = 0; k < 6; k++) pxElipse(g, px + 10 + 9 * k, B - 25, 3, 2, c("#c88a3a"));
  } else {
    // Each bottle draws its own colour from r, whereas the loaves in the bakery draw nothing.
    for (let k = 0; k < 5; k++) ret(c(sorteia(r, ["#3a6a2a", "#8a4a1a", "#c8a020"])), px + 8 + 7 * k, py + 10, 4, 12);
    ret(c("#6a4a2a"), px + 6, py + 22, pw - 12, 2);
  }
  if (noite) luzes?.push({ x: px + pw / 2, y: py + 14, tipo: "glow", cor: "#ffd890", r: 26 });

  if (tipo === "bar") {
    mesaDeBar(rua, x + w - 26);
    placaCen(g, x + 8, y + 46, 40, 9, placa("#f2f0e8"), c("#14131c"), "SINUCA", placa("#1f60c8"));
  } else placaCen(g, x + w - 28, y + 40, 24, 9, placa("#f2f0e8"), c("#14131c"), "PAO", placa("#c8201a"));
  if (r() < 0.6) pixoCen(g, x + w - 30, y + 66, 4, c("#16141a"), 8);
  // The extra 2 px hold the bar's right-hand chair, whose last column is x + w.
  return w + 2;
}

/** A folding table, its two chairs and a beer. */
function mesaDeBar({ c, ret }: Rua, x: number): void {
  const tampo = c("#c8201a");
  const perna = c("#a01a10");
  ret(tampo, x, B - 16, 18, 2);
  for (const px of [x + 2, x + 15]) ret(perna, px, B - 14, 1, 14);
  // The second number places the backrest on the side away from the table, so the chairs face each
  // other.
  for (const [cx, encosto] of [
    [x - 8, 0],
    [x + 20, 6],
  ]) {
    ret(tampo, cx, B - 10, 7, 2);
    ret(tampo, cx + encosto, B - 20, 1, 10);
    for (const px of [cx, cx + 6]) ret(perna, px, B - 8, 1, 8);
  }
  ret(c("#c8a020"), x + 6, B - 22, 3, 6);
}

const PINTORES: Readonly<Record<Lote, (rua: Rua, x: number, parede: string) => number>> = {
  orelhao,
  garagem: loteComGaragem,
  // House and two-storey house share one painter and differ only in the flag.
  casa: (rua, x, parede) => loteComCasa(rua, x, parede, false),
  sobrado: (rua, x, parede) => loteComCasa(rua, x, parede, true),
  padaria: (rua, x, parede) => comercio(rua, x, parede, "padaria"),
  bar: (rua, x, parede) => comercio(rua, x, parede, "bar"),
};

/** A street of houses with carports, a bakery, a bar and a telephone. */
export function casasBairroCen(Pal: PaletaCena, seed: number): PinturaEmPartes {
  return camadaCen(P, H, [
    {
      seed,
      pinta(g, r, luzes) {
        const ret: Rua["ret"] = (cor, x, y, w, h) =>
          retCen(g, cor, Math.round(x), Math.round(y), Math.max(1, Math.round(w)), Math.max(1, Math.round(h)));
        const noite = Pal.ehNoite;
        const placa = (hex: string): string => Pal.c(hex, noite ? 1 : 0);
        const rua: Rua = { g, r, luzes, ret, noite, placa, c: pincelCen(g, Pal).c };
        // A lot must return a positive width or this loop would not end. Only the start is tested
        // against FIM, so the last lot may reach beyond it.
        for (let x = 0, i = 0; x < FIM; i++) {
          // The wall colour is drawn for the telephone too, which ignores it, so every lot costs
          // this draw.
          const parede = rua.c(sorteia(r, PAREDES));
          x += PINTORES[LOTES[i % LOTES.length]](rua, x, parede);
        }
      },
    },
    { nevoa: [Pal.nevoa, 0.08, 0.12] },
    // The street lamps colour the walls, the lower the more.
    { nevoa: ["#d8803c", 0, 0.26 * Pal.luz] },
  ]);
}

/*
 * Draws the metalwork round the instruments: the frame with its four switches, the bar under the
 * small gauges and the arm that carries the tachometer. Exported painters take scene units, turn
 * them into whole device px with K, and fetch a picture from arteCache under a key made of those
 * px sizes. The frame is built in two stages: a dark one that also yields the places of its
 * switches, then a copy on which the lit ones are painted over at those same places.
 */
import { type Contexto, K, type Tela } from "../platform";
import { pisca, pxDisco, pxLinha } from "../shell";
import type { CelaRelogio, RetPainel } from "./panel-records";
import { arteCache } from "./art-cache";
import { _art, novoCanvas } from "./device-pixels";
import { forma } from "./shapes";

const { round, floor, max, min } = Math;

/** Switches of the frame: left wing from the top, then right wing. */
export const NOMES_SW = ["farol", "alerta", "bomba", "vent"] as const;
export type NomeSw = (typeof NOMES_SW)[number];

export const COR_SW: Readonly<Record<NomeSw, string>> = {
  farol: "#3a8cff",
  alerta: "#ff3b30",
  bomba: "#39ff14",
  vent: "#ffb000",
};

/** 7 × 5. */
export const ICO_SW: Readonly<Record<NomeSw, readonly string[]>> = {
  farol: ["0110101", "1001000", "1001111", "1001000", "0110101"],
  alerta: ["0001000", "0010100", "0101010", "1000001", "1111111"],
  bomba: ["1110000", "1011100", "1110100", "1110100", "1111100"],
  vent: ["0011000", "1011011", "0101010", "1101101", "0001100"],
};

/** Paints a bitmap, each dot q × q. */
export function icone2(g: Contexto, b: readonly string[], x: number, y: number, q: number, cor: string): void {
  const [x0, y0] = [round(x), round(y)];
  g.fillStyle = cor;
  b.forEach((linha, j) => {
    for (let i = 0; i < linha.length; i++) if (linha[i] === "1") g.fillRect(x0 + i * q, y0 + j * q, q, q);
  });
}

/**
 * Whole px inside the frame's picture. Dark and lit painting both read this record, so the lit
 * parts land exactly on the dark ones.
 */
interface Chave {
  nome: NomeSw;
  x: number;
  y: number;
  w: number;
  h: number;
  /** Dot size and corner of the icon. */
  q: number;
  xi: number;
  yi: number;
}

/** One layer of the frame's outline, which narrows towards the top. */
function camada(g: Contexto, W: number, H: number, inc: number, k: number, cor: string): void {
  g.fillStyle = cor;
  for (let yy = k; yy < H - k; yy++) {
    // Counts from 6 at the first and last row of the layer down to 0, which cuts the corners. With
    // H 100, inc 10 and k 0 the indent is 14 at row 0, 5 at row 50 and 4 at row 99.
    const canto = max(0, 6 + k - yy, yy - (H - 7 - k));
    const recuo = round(inc * (1 - yy / H) + 0.6 * canto) + k;
    g.fillRect(recuo, yy, W - 2 * recuo, 1);
  }
}

function poeChave(nome: NomeSw, i: number, W: number, H: number, A: number): Chave {
  const h = round(0.25 * H);
  const w = A - 7;
  // Indexes 0 and 1 go left, 2 and 3 right, so the order of NOMES_SW decides the place. Both sides
  // keep 5 px to the outer edge.
  const x = i < 2 ? 5 : W - A + 2;
  // The pair is centred with a 4 px gap: H 100 gives h 25 and tops at 23 and 52.
  const y = round(H / 2 - h - 2) + (i % 2) * (h + 4);
  // Whole dots keep the icon sharp. For w 23 and h 25 the width allows 3 and the height 2, so q is
  // 2; tiny switches still get 1.
  const q = max(1, min(floor((w - 2) / 7), floor((0.45 * h) / 5)));
  return { nome, x, y, w, h, q, xi: round(x + w / 2 - 3.5 * q), yi: round(y + 0.52 * h) };
}

/**
 * Shared by the dark slot and the lit lamp, which must cover it fully.
 */
const alturaLampada = (h: number): number => max(2, round(0.11 * h));

function pintaChave(g: Contexto, { nome, x, y, w, h, q, xi, yi }: Chave): void {
  const caixa = (cor: string, dx: number, dy: number, lw: number, lh: number): void => {
    g.fillStyle = cor;
    g.fillRect(x + dx, y + dy, lw, lh);
  };
  caixa("#000", -1, -1, w + 2, h + 2);
  caixa("#2b2d33", 0, 0, w, h);
  caixa("#3e4149", 0, 0, w, round(0.45 * h));
  caixa("#4f535c", 0, 0, w, 1);
  icone2(g, ICO_SW[nome], xi, yi, q, "#55585f");
  caixa("#120808", 2, 3, w - 4, alturaLampada(h));
}

const arteMoldura = (W: number, H: number, A: number): { c: Tela; chaves: readonly Chave[] } =>
  arteCache(["moldura", W, H, A].join(":"), () => {
    const [c, g] = novoCanvas(W, H);
    const inc = round(0.42 * A);
    camada(g, W, H, inc, 0, "#040405");
    camada(g, W, H, inc, 1, "#202228");
    camada(g, W, H, inc, 3, "#15161a");
    g.fillStyle = "#34363e";
    g.fillRect(inc + 6, 1, W - 2 * (inc + 6), 1);
    const chaves = NOMES_SW.map((nome, i) => poeChave(nome, i, W, H, A));
    for (const chave of chaves) pintaChave(g, chave);
    return { c, chaves };
  });

/** A switch that is on, over its picture in the frame. */
function acende(g: Contexto, { nome, x, y, w, h, q, xi, yi }: Chave): void {
  const cor = COR_SW[nome];
  g.globalCompositeOperation = "lighter";
  // The suffix is a hex alpha of about 19%, so the colours in COR_SW have to stay in six-digit
  // form.
  g.fillStyle = cor + "30";
  g.fillRect(x - 2, y - 2, w + 4, h + 4);
  // Without this reset the lamp and icon would be added to the dark paint instead of replacing it.
  g.globalCompositeOperation = "source-over";
  g.fillStyle = cor;
  g.fillRect(x + 2, y + 3, w - 4, alturaLampada(h));
  icone2(g, ICO_SW[nome], xi, yi, q, cor);
}

/** The frame with some of its switches on. */
const arteAcesa = (W: number, H: number, A: number, acesas: readonly NomeSw[]): Tela =>
  arteCache(`moldura:${W}:${H}:${A}:${acesas}`, () => {
    // With nothing lit the key still ends in a colon, which keeps it apart from the key of
    // arteMoldura, whose entry is a record and not a bare canvas.
    const base = arteMoldura(W, H, A);
    const [c, g] = novoCanvas(W, H);
    g.drawImage(base.c, 0, 0);
    for (const chave of base.chaves) if (acesas.includes(chave.nome)) acende(g, chave);
    return c;
  });

/** The frame round the cluster with its switches; the hazard lamp blinks. */
export function molduraPainel(g: Contexto, P: RetPainel & { aba: number }, d: Record<NomeSw, boolean>): void {
  // Filtering NOMES_SW keeps a fixed order, so one set of lit switches gives one key. The blink
  // merely alternates between two such sets.
  const acesas = NOMES_SW.filter((nome) => d[nome] && (nome !== "alerta" || pisca(380)));
  const c = arteAcesa(round(P.w * K), round(P.h * K), round(P.aba * K), acesas);
  _art(g, P.x, P.y, (X, Y) => g.drawImage(c, X, Y));
}

const arteRegua = (W: number, H: number): Tela =>
  arteCache(["regua", W, H].join(":"), () => {
    const [c, g] = novoCanvas(W, H);
    forma(g, 0, 0, W, H, "ret", "#040405", { r: 8 });
    forma(g, 0, 0, W, H, "ret", "#26282e", { r: 8 }, 2);
    forma(g, 0, 0, W, H, "ret", "#111215", { r: 7 }, 4);
    g.fillStyle = "#4a4d56";
    g.fillRect(10, 2, W - 20, 1);
    for (const x of [7, W - 9]) {
      pxDisco(g, x, H - 7, 2, "#000");
      pxDisco(g, x, H - 7, 1, "#6d717c");
    }
    return c;
  });

/** The bar that the small gauges sit on. */
export const suporteRegua = (g: Contexto, P: RetPainel): void =>
  _art(g, P.x, P.y, (X, Y) => g.drawImage(arteRegua(round(P.w * K), round(P.h * K)), X, Y));

/** The arm between two points, from the corner of the box round them. */
const arteBraco = (dx: number, dy: number, w: number): Tela =>
  arteCache(["braco", dx, dy, w].join(":"), () => {
    const [c, g] = novoCanvas(Math.abs(dx) + 2 * w + 8, Math.abs(dy) + 2 * w + 8);
    // A negative dx moves the start to the right: dx -30 and w 6 start at 40 and end at 10 on a
    // canvas 50 wide. The margin of w + 4 leaves room for the thick outline.
    const x = w + 4 - min(0, dx);
    const y = w + 4 - min(0, dy);
    const linha = (cor: string, lw: number, desce = 0): void =>
      pxLinha(g, x, y + desce, x + dx, y + dy + desce, cor, lw);
    linha("#040405", w + 4);
    linha("#2e3037", w);
    linha("#50535d", max(1, round(0.22 * w)), -round(0.3 * w));
    linha("#191a1f", max(1, round(0.2 * w)), round(0.36 * w));
    return c;
  });

/** The arm that holds the big tachometer to the cluster `q`. */
export function suporteCarcara(g: Contexto, P: CelaRelogio, q: RetPainel): void {
  const w = max(6, round(0.4 * P.r * K));
  const cx = round((P.x + P.r + 4) * K);
  const cy = round((P.y + P.r + 4) * K);
  // Both ends are rounded before subtracting, so the arm's size is in whole px.
  const dx = round((q.x + min(0.2 * q.w, 0.7 * P.tam)) * K) - cx;
  const dy = round((q.y + 0.84 * q.h) * K) - cy;
  // Takes off the same margin and minimum that arteBraco added, so the arm starts at cx, cy. These
  // are already device px, hence the callback ignores the position it could receive.
  _art(g, 0, 0, () => g.drawImage(arteBraco(dx, dy, w), cx + min(0, dx) - w - 4, cy + min(0, dy) - w - 4));
}

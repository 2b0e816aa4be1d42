import { clamp, V2, fmt2 } from "../core";
import { type Contexto, K, type Tela } from "../platform";
import { img, lamVis, pisca, poeLamVis, pxDisco, pxText, ready } from "../shell";
import { arteCache } from "./art-cache";
import { _art, novoCanvas } from "./device-pixels";
import { largSeg, seg7px } from "./seven-segments";
import { forma } from "./shapes";

/** Width over height of the lambda plate. */
export const ASP_LAMBDA = 2.09;
const FOLGA_ASP = 0.3;

const NOME = "#e2661f";
const ACESO = "#ff2a2a";
const APAGADO = "#2a0606";

type Luz = readonly [acesa: string, apagada: string];
const AMBAR: Luz = ["#ffcc00", "#2c2408"];
const VERDE: Luz = ["#39ff14", "#0e2a0c"];
const VERMELHA: Luz = ["#ff1a1a", "#2c0c0a"];
const LUZES_SHIFT = [AMBAR, VERDE, VERMELHA];
const LUZES_EGT = [VERDE, AMBAR, VERMELHA];

/** A pod's kept picture and the places of its live parts, px. */
interface BasePod {
  c: Tela;
  janela: readonly [x: number, y: number, w: number, h: number] | null;
  /** Centres and radius of the lamps. */
  leds: readonly number[];
  yLed: number;
  rLed: number;
}

const fotoLambda = (): HTMLImageElement => img(V2 + "painel/ap_lambda.png");

/** Starts the load of the plate picture. */
export const pedePlacaLambda = (): void => void fotoLambda();

/** The plate picture, when the pod has its proportions and it has loaded. */
function placaLambda(W: number, H: number): HTMLImageElement | null {
  if (Math.abs(W / H - ASP_LAMBDA) > FOLGA_ASP) return null;
  const foto = fotoLambda();
  return ready(foto) ? foto : null;
}

/** Readout window, and the line of the pod's name. */
interface LugaresDoPod {
  janela: BasePod["janela"];
  yNome: number;
}

function janelaPreta(g: Contexto, [x, y, w, h]: NonNullable<BasePod["janela"]>): void {
  g.fillStyle = "#000";
  g.fillRect(x - 1, y - 1, w + 2, h + 2);
  g.fillStyle = "#160303";
  g.fillRect(x, y, w, h);
}

/** Paints the plate and its window, and tells where window and name are. */
export function _lambdaNaPlaca(gg: Contexto, im: HTMLImageElement, W: number, H: number, o: LugaresDoPod): void {
  gg.imageSmoothingEnabled = true;
  gg.imageSmoothingQuality = "high";
  gg.drawImage(im, 0, 0, W, H);
  gg.imageSmoothingEnabled = false;
  const x = Math.round(0.06 * W);
  o.janela = [x, Math.round(0.225 * H), W - 2 * x, Math.round(0.5 * H)];
  o.yNome = Math.round(0.845 * H) - 3;
  janelaPreta(gg, o.janela);
}

function caixaDesenhada(g: Contexto, W: number, H: number, r: number, luz: boolean): void {
  forma(g, 0, 0, W, H, "ret", "#060607", { r });
  forma(g, 0, 0, W, H, "ret", "#2b2d33", { r }, 2);
  forma(g, 0, 0, W, H, "ret", "#0c0d10", { r }, 4);
  if (!luz) return;
  g.fillStyle = "#3d4049";
  g.fillRect(9, 5, W - 18, 1);
}

/** Ribs on a pod without a window. */
function frisos(g: Contexto, W: number, H: number): void {
  for (let y = 26; y < H - 16; y += 5) {
    g.fillStyle = "#050507";
    g.fillRect(12, y, W - 24, 2);
    g.fillStyle = "#24262c";
    g.fillRect(12, y + 2, W - 24, 1);
  }
}

/** Centres, height and radii of the three lamps. */
function lugarDosLeds(
  W: number,
  H: number,
  naPlaca: boolean,
): Pick<BasePod, "leds" | "yLed" | "rLed"> & { soquete: number } {
  const rLed = naPlaca ? Math.max(3, Math.round(0.06 * H)) : 5;
  const vao = naPlaca ? Math.max(2 * rLed + 3, Math.round(0.085 * W)) : Math.min(18, Math.floor((W - 14) / 3));
  return {
    leds: [-1, 0, 1].map((k) => Math.round(W / 2 + k * vao)),
    yLed: naPlaca ? Math.round(0.125 * H) : 13,
    rLed,
    soquete: naPlaca ? rLed + 1 : 7,
  };
}

interface PedidoPod {
  tipo: string;
  nome: string;
  W: number;
  H: number;
  luzes: readonly Luz[] | null;
  /** Corner radius of the drawn case; the lambda pod has no light line. */
  r: number;
  placa: HTMLImageElement | null;
  /** Window and name line of the drawn case. */
  lugares: LugaresDoPod;
}

const basePod = ({ tipo, nome, W, H, luzes, r, placa, lugares }: PedidoPod): BasePod =>
  arteCache([tipo, W, H, lugares.janela ? 1 : 0, placa ? "p" : "d"].join(":"), () => {
    const [c, g] = novoCanvas(W, H);
    const o = { ...lugares };
    if (placa) _lambdaNaPlaca(g, placa, W, H, o);
    else {
      caixaDesenhada(g, W, H, r, r === 7);
      if (o.janela) janelaPreta(g, o.janela);
      else frisos(g, W, H);
    }
    const { soquete, ...onde } = lugarDosLeds(W, H, placa !== null);
    luzes?.forEach(([, apagada], i) => {
      pxDisco(g, onde.leds[i], onde.yLed, soquete, "#000");
      pxDisco(g, onde.leds[i], onde.yLed, onde.rLed, apagada);
    });
    pxText(g, nome, W / 2, o.yNome, NOME, 1, "center");
    return { c, janela: o.janela, ...onde };
  });

function acende(g: Contexto, X: number, Y: number, { leds, yLed, rLed }: BasePod, i: number, cor: string): void {
  const x = X + leds[i];
  const y = Y + yLed;
  g.globalCompositeOperation = "lighter";
  // The light ends with the case.
  pxDisco(g, x, y, Math.min(rLed + 6, yLed - 1), cor + "38");
  g.globalCompositeOperation = "source-over";
  pxDisco(g, x, y, rLed, cor);
  g.fillStyle = "#ffffffc0";
  g.fillRect(x - 2, y - Math.min(3, rLed - 1), 2, 2);
}

/** Digits as large as the window lets them be; `larg` is the text's width in digit heights. */
function leitura(g: Contexto, X: number, Y: number, b: BasePod, folga: number, larg: number, txt: string, cor: string) {
  if (!b.janela) return;
  const [x, y, w, h] = b.janela;
  const hh = Math.min(h - folga, Math.floor((w - folga) / larg));
  const px = X + Math.round(x + (w - largSeg(txt, hh)) / 2);
  seg7px(g, px, Y + Math.round(y + (h - hh) / 2), txt, cor, APAGADO, hh);
}

/** Moves the lambda that all readouts share by one frame: its text and colour. */
function lambdaMostrada(lam: number | undefined, ruim: boolean | undefined): [texto: string, cor: string] {
  poeLamVis(lamVis + ((lam ?? 1) - lamVis) * 0.35);
  const treme = (Math.random() * 2 - 1) * 0.006;
  return [fmt2(clamp(lamVis + treme, 0.45, 1.5)), ruim && pisca(120) ? "#ff8a8a" : ACESO];
}

export interface LeituraPod {
  rpm: number;
  /** Engine speed that the lamps follow. */
  rpmLuz?: number;
  lim: number;
  shift: number;
  lam?: number;
  lamRuim?: boolean;
  /** False: lamps alone. */
  lambda?: boolean;
}

/** Lamps lit by the engine speed: amber, green too, all three at the limiter. */
function estagio({ rpm, rpmLuz = rpm, lim, shift }: LeituraPod): number {
  if (rpm >= lim - 120) return pisca(55) ? 3 : 0;
  if (rpmLuz >= shift - 120) return 2;
  return rpmLuz >= shift - 700 ? 1 : 0;
}

/** Shift lamps over a lambda readout, or alone. */
export function podAcessorio(g: Contexto, x: number, y: number, w: number, h: number, d: LeituraPod): void {
  const W = Math.round(w * K);
  const H = Math.round(h * K);
  const comLambda = d.lambda !== false;
  const b = basePod({
    tipo: "pod2",
    nome: comLambda ? "LAMBDA ZERO" : "SHIFT",
    W,
    H,
    luzes: LUZES_SHIFT,
    r: 7,
    placa: comLambda ? placaLambda(W, H) : null,
    lugares: { janela: comLambda ? [6, 25, W - 12, Math.max(14, H - 40)] : null, yNome: H - 11 },
  });
  _art(g, x, y, (X, Y) => {
    g.drawImage(b.c, X, Y);
    for (let i = 0; i < estagio(d); i++) acende(g, X, Y, b, i, LUZES_SHIFT[i][0]);
    if (comLambda) leitura(g, X, Y, b, 6, 2.3, ...lambdaMostrada(d.lam, d.lamRuim));
  });
}

/** The lambda readout alone. */
export function podLambda(
  g: Contexto,
  x: number,
  y: number,
  w: number,
  h: number,
  d: Pick<LeituraPod, "lam" | "lamRuim">,
): void {
  const W = Math.round(w * K);
  const H = Math.round(h * K);
  const b = basePod({
    tipo: "podL",
    nome: "LAMBDA",
    W,
    H,
    luzes: null,
    r: 6,
    placa: placaLambda(W, H),
    lugares: { janela: [5, 5, W - 10, Math.max(10, H - 19)], yNome: H - 10 },
  });
  _art(g, x, y, (X, Y) => {
    g.drawImage(b.c, X, Y);
    leitura(g, X, Y, b, 4, 2.3, ...lambdaMostrada(d.lam, d.lamRuim));
  });
}

/** The gear that is in, for cars without a screen or a lever that shows it. */
export function podMarcha(g: Contexto, x: number, y: number, w: number, h: number, marcha: string): void {
  const W = Math.round(w * K);
  const H = Math.round(h * K);
  const b = basePod({
    tipo: "podM",
    nome: "MARCHA",
    W,
    H,
    luzes: null,
    r: 6,
    placa: null,
    lugares: { janela: [5, 5, W - 10, Math.max(10, H - 19)], yNome: H - 10 },
  });
  _art(g, x, y, (X, Y) => {
    g.drawImage(b.c, X, Y);
    leitura(g, X, Y, b, 6, 0.6, marcha, ACESO);
  });
}

/** 2 above the limit, 1 close to it, 0 under. */
export const faixaEgt = (egt: number, lim: number, aviso: number): 0 | 1 | 2 =>
  egt > lim ? 2 : egt > lim - aviso ? 1 : 0;

export interface LeituraEgt {
  /** °C: exhaust, its limit, and how far under it the warning begins. */
  egt?: number;
  lim: number;
  aviso: number;
}

/** Exhaust temperature shown, °C. */
let egtVis = 0;

/** Exhaust temperature of a diesel. */
export function podEgt(g: Contexto, x: number, y: number, w: number, h: number, d: LeituraEgt): void {
  const W = Math.round(w * K);
  const H = Math.round(h * K);
  const placa = placaLambda(W, H);
  const comLuzes = placa !== null || H >= 44;
  const topo = comLuzes ? 25 : 6;
  const b = basePod({
    tipo: "podE",
    nome: "EGT °C",
    W,
    H,
    luzes: comLuzes ? LUZES_EGT : null,
    r: 7,
    placa,
    lugares: { janela: [6, topo, W - 12, Math.max(12, H - topo - 15)], yNome: H - 11 },
  });
  const egt = d.egt ?? 0;
  const fx = faixaEgt(egt, d.lim, d.aviso);
  const fase = pisca(110);
  egtVis += (egt - egtVis) * 0.3;
  const cor = fx === 2 ? (fase ? ACESO : "#ff9a8a") : fx === 1 ? "#ffb000" : ACESO;
  _art(g, x, y, (X, Y) => {
    g.drawImage(b.c, X, Y);
    if (comLuzes && (fx < 2 || fase)) acende(g, X, Y, b, fx, LUZES_EGT[fx][0]);
    leitura(g, X, Y, b, 6, 2, String(Math.round(clamp(egtVis, 0, 999))).padStart(3), cor);
  });
}

import { deUmaVez } from "../core";
import { type Contexto, OPC, type Tela } from "../platform";
import { pxLarg, pxText } from "../shell";
import { arteCache, arteEmPartes } from "./art-cache";
import { quadroDe } from "./cluster-layout";
import type {
  ContextoQuadro,
  DialNoQuadro,
  LampadaShift,
  Lcd,
  LuzDoQuadro,
  Placa,
  QuadroBase,
  QuadroEstilo,
} from "./cluster-record";
import { placaDoQuadro } from "./clusters";
import { pintaLinhas } from "./clusters/case-relief";
import { novoCanvas } from "./device-pixels";
import { faceDial, raioCubo } from "./dial";
import { resolveDial } from "./dial-scale";
import { _apaga } from "./shapes";
import { iconeLuz, LUZ_COR } from "./warning-lamps";

const { abs } = Math;

/** Radius, share of the height, above which a dial counts as one of the big ones. */
const GRANDE = 0.25;

/** A rectangle given by its centre: left, top, width and height, px. */
export type CaixaPx = readonly [x: number, y: number, w: number, h: number];

const centrada = (cx: number, cy: number, w: number, h: number): CaixaPx => [
  Math.round(cx - w / 2),
  Math.round(cy - h / 2),
  w,
  h,
];

export const caixaDoLcd = ([x, y, w, h]: Lcd, W: number, H: number): CaixaPx =>
  centrada(x * W, y * H, Math.round(w * H), Math.round(h * H));

export const caixaDoShift = (s: LampadaShift, W: number, H: number): CaixaPx =>
  centrada(s.x * W, s.y * H, Math.round(s.w * W), Math.round(s.h * H));

function poeDials(est: QuadroEstilo, placa: Placa | null, W: number, H: number, ctx: ContextoQuadro): DialNoQuadro[] {
  return est.dials.map((m, i) => {
    const naPlaca = placa?.dials?.[i];
    const [x, y, r, muda] = naPlaca ?? [m.x, m.y, m.r];
    // The rim is part of the plate's picture.
    const dial = resolveDial(naPlaca ? { ...m, aro: null, ...muda } : m, ctx);
    return { ...dial, X: Math.round(x * W), Y: Math.round(y * H), R: Math.round(r * H) };
  });
}

function poeLuzes(est: QuadroEstilo, placa: Placa | null): readonly LuzDoQuadro[] {
  const daPlaca = placa?.luzes;
  return (est.luzes ?? []).map((luz, i): LuzDoQuadro => {
    const [nome] = luz;
    const ponto = daPlaca && ("length" in daPlaca ? daPlaca[i] : daPlaca[nome]);
    return ponto ? [nome, ponto[0], ponto[1]] : luz;
  });
}

const poeLcds = (est: QuadroEstilo, placa: Placa | null): readonly Lcd[] =>
  (est.lcds ?? []).map((lcd, i) => {
    const comeco = placa?.lcds?.[i] ?? [];
    return [...comeco, ...lcd.slice(comeco.length)] as unknown as Lcd;
  });

/** Size of the lamp icons: they shrink with the big dials of a plate, and never grow. */
function escalaLuz(est: QuadroEstilo, placa: Placa | null, H: number, q: number): number {
  if (!placa) return q * (est.luz ?? 1);
  const razoes = est.dials.flatMap((m, i) => {
    const r = placa.dials?.[i]?.[2];
    return m.r > GRANDE && r ? [r / m.r] : [];
  });
  const k = placa.luz ?? Math.min(1, ...razoes);
  return Math.max(1, Math.min(q, (H / 70) * k));
}

/** Room that a lamp takes, in its own dots: the icon and some space around it. */
const VAGA = { w: 8.4, h: 6.4 } as const;
/** Space between a lamp and the hub of a needle, px. */
const VAO_CUBO = 2;

/** The largest lamps, up to size q, that still stand clear of each other and of the needles' hubs. */
function semEncostar(luzes: readonly LuzDoQuadro[], dials: readonly DialNoQuadro[], W: number, H: number, q: number) {
  const cabe = luzes.flatMap(([, x, y], i) => [
    ...luzes.slice(i + 1).map(([, x2, y2]) => Math.max((abs(x - x2) * W) / VAGA.w, (abs(y - y2) * H) / VAGA.h)),
    ...dials.map((m) => {
      const longe = raioCubo(m, m.R) + VAO_CUBO;
      return Math.max((abs(x * W - m.X) - longe) / 3.5, (abs(y * H - m.Y) - longe) / 2.5);
    }),
  ]);
  return Math.max(1, Math.min(q, ...cabe));
}

function janela(g: Contexto, [x, y, w, h]: CaixaPx, fundo: string): void {
  g.fillStyle = "#000";
  g.fillRect(x - 1, y - 1, w + 2, h + 2);
  g.fillStyle = fundo;
  g.fillRect(x, y, w, h);
}

/** The word on the SHIFT lamp, in the small size on a small cluster. */
export function palavraShift(g: Contexto, [x, y, w, h]: CaixaPx, cor: string): void {
  const s = pxLarg("SHIFT", 2) <= w ? 2 : 1;
  pxText(g, "SHIFT", x + w / 2, y + Math.round((h - 5 * s) / 2), cor, s, "center");
}

/** Where everything of a cluster is at W × H px, on its plate or in the drawn case. */
export function lugaresDoQuadro(
  estilo: QuadroEstilo,
  placa: Placa | null,
  W: number,
  H: number,
  ctx: ContextoQuadro,
): Omit<QuadroBase, "c"> {
  const q = Math.max(1, Math.round(H / 70));
  const luzes = poeLuzes(estilo, placa);
  const dials = poeDials(estilo, placa, W, H, ctx);
  return {
    dials,
    q,
    qL: semEncostar(luzes, dials, W, H, escalaLuz(estilo, placa, H, q)),
    luzes,
    lcds: poeLcds(estilo, placa),
    shift: placa?.shift ?? estilo.shift ?? null,
    placa,
  };
}

/** A drawn case is painted in so many bands: as a whole it takes several frames. */
const FAIXAS = 4;

function* pintaCaixa(est: string, W: number, H: number, foto: HTMLImageElement | null): Generator<void, Tela> {
  const estilo = quadroDe(est);
  const placa = foto && estilo.placa;
  const [c, g] = novoCanvas(W, H);
  if (foto && placa) {
    g.imageSmoothingEnabled = true;
    g.imageSmoothingQuality = "high";
    g.drawImage(foto, 0, 0, W, H);
    g.imageSmoothingEnabled = false;
    placa.fundo?.(g, W, H);
    return c;
  }
  const alto = Math.ceil(H / FAIXAS);
  for (let y = 0; y < H; y += alto) {
    pintaLinhas(g, W, y, Math.min(H, y + alto), () => {
      estilo.caixa(g, W, H);
      estilo.fundo?.(g, W, H);
    });
    yield;
  }
  return c;
}

/** What a cluster's dials are set into: half of the painting, and the same for every setting of the engine. */
function caixaDoQuadro(est: string, W: number, H: number): Generator<void, Tela> {
  const foto = placaDoQuadro(est);
  return arteEmPartes(`qc:${est}:${W}:${H}:${OPC.unidade}:${foto ? "p" : "d"}`, () => pintaCaixa(est, W, H, foto));
}

function* pinta(
  est: string,
  W: number,
  H: number,
  ctx: ContextoQuadro,
  foto: HTMLImageElement | null,
): Generator<void, QuadroBase> {
  const estilo = quadroDe(est);
  const placa = foto ? (estilo.placa ?? null) : null;
  const [c, g] = novoCanvas(W, H);
  const B: QuadroBase = { c, ...lugaresDoQuadro(estilo, placa, W, H, ctx) };

  g.drawImage(yield* caixaDoQuadro(est, W, H), 0, 0);
  for (const m of B.dials) {
    yield;
    faceDial(g, m.X, m.Y, m.R, m);
  }
  yield;
  for (const lcd of B.lcds) janela(g, caixaDoLcd(lcd, W, H), lcd[4]);
  for (const [nome, x, y] of B.luzes) iconeLuz(g, nome, x * W, y * H, B.qL, _apaga(LUZ_COR[nome]));
  if (B.shift) {
    const caixa = caixaDoShift(B.shift, W, H);
    janela(g, caixa, "#2a1606");
    palavraShift(g, caixa, "#4a2a0e");
  }
  (placa?.extra ?? estilo.extra)?.(g, W, H, B.dials);
  return B;
}

const chaveDe = (est: string, W: number, H: number, ctx: ContextoQuadro, foto: HTMLImageElement | null): string =>
  `q:${est}:${W}:${H}:${ctx.mph}:${!!ctx.soPista}:${ctx.lim}:${ctx.shift}:${!!foto}`;

/** Everything of a cluster that stands still, at W × H px: painted once, kept until one of its settings changes. */
export function quadroBase(est: string, W: number, H: number, ctx: ContextoQuadro): QuadroBase {
  const foto = placaDoQuadro(est);
  return arteCache(chaveDe(est, W, H, ctx, foto), () => deUmaVez(pinta(est, W, H, ctx, foto)));
}

/** The same in parts, before it is shown. */
export function quadroBaseEmPartes(
  est: string,
  W: number,
  H: number,
  ctx: ContextoQuadro,
): Generator<void, QuadroBase> {
  const foto = placaDoQuadro(est);
  return arteEmPartes(chaveDe(est, W, H, ctx, foto), () => pinta(est, W, H, ctx, foto));
}

import type { ArteDoCarro } from "../../catalogue";
import type { Build } from "../../core";
import { hexRgb, K, lumi } from "../../platform";
import { plotDescompacta } from "./compact-wrap";
import { chaveDe, ehRegistro, inteiroLido, numeroLido, type Registro } from "./outside-values";
import { LOGOS_PLOT, type LogoPlot } from "./sponsor-logos";
import { textoPlotLimpo, temPalavrao } from "./wrap-text";
import {
  CORES_PLOT,
  type CorPlot,
  ESTILOS_NUM_PLOT,
  type EstiloNumPlot,
  FORMAS_PLOT,
  type FormaPlot,
  LADOS_PLOT,
  type LadoPlot,
  MODELOS_PLOT,
  type ModeloPlot,
  NOME_TIPO_PLOT,
  PLOT_LIM,
  PLOT_MAX,
} from "./wrap-tables";

interface Comum {
  c1: CorPlot;
  c2: CorPlot;
  /** Mirrored. */
  e: boolean;
  l: LadoPlot;
}

/** One whole classic pattern. */
export interface CamadaClassica extends Comum {
  t: "classico";
  m: ModeloPlot;
  /** Steps up or down, or along the car. */
  dx: number;
  /** The number in a disc on the door. */
  num: boolean;
}

interface Posta extends Comum {
  /** Place of the anchor: sprite pixels towards the front from the middle of the wheelbase, and up from the axles. */
  x: number;
  y: number;
  /** Size in %. */
  s: number;
  /** Degrees, clockwise on the screen. */
  r: number;
}

/** A layer that is pasted like a stamp. */
export type CamadaCarimbo = Posta &
  (
    | { t: "faixa" | "faixa2" | "chama" | "quadriculado" | "degrade" }
    | { t: "forma"; f: FormaPlot }
    | { t: "numero"; f: EstiloNumPlot }
    | { t: "logo"; logo: LogoPlot }
    | { t: "texto"; txt: string }
  );

export type CamadaPlot = CamadaClassica | CamadaCarimbo;

/** Layers that are read. */
export const PLOT_LE: readonly CamadaPlot["t"][] = ["numero", "texto", "logo"];

/** Layers that lie on the car in one piece, over its mouldings. */
export const ehInteira = (L: CamadaPlot): L is CamadaCarimbo => PLOT_LE.includes(L.t) || L.t === "forma";

export interface PlotV2 {
  v: 2;
  cam: CamadaPlot[];
}

/** Racing number of a car; " " for none. */
export type NumeroDoCarro = number | " ";

const LIM_DX = [-3, 3] as const;

/** A layer with its known fields only, each inside its range; null when nothing can be made of it. */
export function saneiaCamada(L: unknown): CamadaPlot | null {
  if (!ehRegistro(L) || typeof L["t"] !== "string" || !Object.hasOwn(NOME_TIPO_PLOT, L["t"])) return null;
  const t = L["t"] as CamadaPlot["t"];
  const cores = { c1: chaveDe(CORES_PLOT, L["c1"], "laranja"), c2: chaveDe(CORES_PLOT, L["c2"], "preto") };
  const lados = { e: !!L["e"], l: chaveDe(LADOS_PLOT, L["l"], "ambos") };
  if (t === "classico") {
    const m = chaveDe(MODELOS_PLOT, L["m"], "faixas");
    return { t, ...cores, ...lados, m, dx: inteiroLido(L["dx"], LIM_DX, 0), num: !!L["num"] };
  }
  const posta: Posta = {
    ...cores,
    x: inteiroLido(L["x"], PLOT_LIM.x, 0),
    y: inteiroLido(L["y"], PLOT_LIM.y, 30),
    s: inteiroLido(L["s"], PLOT_LIM.s, 100),
    r: inteiroLido(L["r"], PLOT_LIM.r, 0),
    ...lados,
  };
  if (t === "forma") return { t, ...posta, f: chaveDe(FORMAS_PLOT, L["f"], "estrela") };
  if (t === "numero") return { t, ...posta, f: chaveDe(ESTILOS_NUM_PLOT, L["f"], "livre") };
  if (t === "logo") return { t, ...posta, logo: chaveDe(LOGOS_PLOT, L["logo"], "rqtech") };
  if (t !== "texto") return { t, ...posta };
  const txt = textoPlotLimpo(L["txt"]);
  return txt && !temPalavrao(txt) ? { t, ...posta, txt } : null;
}

/** Usable layers of a list, as many as a car takes. */
export const saneiaCamadas = (lista: readonly unknown[]): CamadaPlot[] =>
  lista
    .map(saneiaCamada)
    .filter((L) => L !== null)
    .slice(0, PLOT_MAX);

/** A new layer: the usual values, with others over them. */
export const camPlot = (t: CamadaPlot["t"], o: Registro = {}): CamadaPlot | null => saneiaCamada({ ...o, t });

const SEM_PINTURA = "#e9e7e0";

const pinturaClara = (alvo: string | undefined): boolean => lumi(...hexRgb(alvo || SEM_PINTURA)) > 150;

/** Three colours that stand out from a paint. */
export const coresPadraoPlot = (alvo?: string): [CorPlot, CorPlot, CorPlot] =>
  pinturaClara(alvo) ? ["laranja", "preto", "vermelho"] : ["branco", "laranja", "amarelo"];

export interface PlotV1 {
  m: ModeloPlot;
  c1: CorPlot;
  c2: CorPlot;
  dx: number;
  esp: boolean;
  num: boolean;
}

/** The classic pattern of a build; what it leaves open follows from its paint and number. */
export function plotDe({ plot }: Pick<Build, "plot">, alvo?: string, num?: NumeroDoCarro): PlotV1 {
  const P = ehRegistro(plot) ? plot : {};
  const modelos = Object.keys(MODELOS_PLOT) as ModeloPlot[];
  const doNumero = modelos[Math.abs((numeroLido(num) ?? 0) | 0) % modelos.length];
  const [c1, c2] = coresPadraoPlot(alvo);
  return {
    m: "m" in P ? chaveDe(MODELOS_PLOT, P["m"], "faixas") : doNumero,
    c1: chaveDe(CORES_PLOT, P["c1"], c1),
    c2: chaveDe(CORES_PLOT, P["c2"], c2),
    dx: inteiroLido(P["dx"], LIM_DX, 0),
    esp: !!P["esp"],
    num: "num" in P ? !!P["num"] : true,
  };
}

/** Compact wraps are read once, however many frames show the car. */
const LIDAS = new WeakMap<readonly unknown[], PlotV2>();

function descompactada(lista: readonly unknown[]): PlotV2 {
  let lida = LIDAS.get(lista);
  if (!lida) LIDAS.set(lista, (lida = plotDescompacta(lista) ?? { v: 2, cam: [] }));
  return lida;
}

/** The layers of a build's wrap, whatever form it is kept in. Colour and number matter to the classic pattern only. */
export function camadasDe(b: Pick<Build, "plot">, alvo?: string, num?: NumeroDoCarro): CamadaPlot[] {
  const plot: unknown = Array.isArray(b.plot) ? descompactada(b.plot) : b.plot;
  if (ehRegistro(plot) && Array.isArray(plot["cam"])) return saneiaCamadas(plot["cam"]);
  const { m, c1, c2, dx, esp, num: disco } = plotDe(b, alvo, num);
  return [{ t: "classico", c1, c2, e: esp, l: "ambos", m, dx, num: disco }];
}

/** Where a wrap goes on a body sprite, in its pixels. */
export interface GeometriaPlot {
  W: number;
  H: number;
  /** Radius of the rear wheel. */
  R: number;
  xR: number;
  xF: number;
  /** Row of the axles. */
  yE: number;
  /** Middle of the wheelbase. */
  xm: number;
}

export function geoPlot({ wheels: [tras, frente] }: ArteDoCarro, W: number, H: number): GeometriaPlot {
  const xR = tras.cx * K;
  const xF = frente.cx * K;
  return { W, H, R: tras.r * K, xR, xF, yE: tras.cy * K, xm: Math.round((xR + xF) / 2) };
}

/** The same for a car whose sprite isn't at hand. */
export const geoDaArte = (meta: ArteDoCarro): GeometriaPlot =>
  geoPlot(meta, Math.ceil(meta.size[0] * K), Math.ceil(meta.size[1] * K));

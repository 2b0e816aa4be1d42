import { type Build, S } from "../../core";
import { corDaPintura } from "../art-records";
import { ehPrep } from "../car/body-key";
import { numeroLido } from "./outside-values";
import { type CamadaPlot, camadasDe, type PlotV2, saneiaCamada } from "./wrap-layers";
import { PLOT_MAX, TIPOS_PLOT } from "./wrap-tables";

/** A wrap as it is sent: of each layer its kind, two colours, x, y, size, rotation, flags, and what the kind needs besides. */
export type PlotCurto = [number, string, string, number, number, number, number, number, string][];

/** Kinds by their number in the compact form: what was sent stays readable only while this order stays. */
const TIPOS_CURTOS = ["classico", ...TIPOS_PLOT] as const;

const ESPELHADA = 1;
const SO_CA = 2;
const SO_LA = 4;
const COM_NUMERO = 8;

/** Entries and characters that a list from outside is read to. */
const ENTRADAS = 24;
const LETRAS = 24;

function extraDe(L: CamadaPlot): string {
  switch (L.t) {
    case "classico":
      return `${L.m}:${L.dx}`;
    case "forma":
    case "numero":
      return L.f;
    case "logo":
      return L.logo;
    case "texto":
      return L.txt;
    default:
      return "";
  }
}

function encurta(L: CamadaPlot): PlotCurto[number] {
  const posta = L.t === "classico" ? { x: 0, y: 0, s: 100, r: 0 } : L;
  const marcas =
    (L.e ? ESPELHADA : 0) +
    (L.l === "ca" ? SO_CA : L.l === "la" ? SO_LA : 0) +
    (L.t === "classico" && L.num ? COM_NUMERO : 0);
  return [TIPOS_CURTOS.indexOf(L.t), L.c1, L.c2, posta.x, posta.y, posta.s, posta.r, marcas, extraDe(L)];
}

/** The wrap of a build as it is sent to others; null when it has none of its own. */
export function plotCompacta(b: Build): PlotCurto | null {
  if (!ehPrep(b) || typeof b.plot !== "object" || !b.plot) return null;
  return camadasDe(b, corDaPintura(b.paint), b.num ?? S?.piloto?.numero ?? 0).map(encurta);
}

function alonga(curta: readonly unknown[]): CamadaPlot | null {
  const [tipo, c1, c2, x, y, s, r, marcas] = curta;
  const tem = (marca: number): boolean => ((numeroLido(marcas) ?? 0) & marca) !== 0;
  const extra = typeof curta[8] === "string" ? curta[8].slice(0, LETRAS) : "";
  const [m, dx] = extra.split(":");
  const t = TIPOS_CURTOS[(numeroLido(tipo) ?? 0) | 0];
  const l = tem(SO_CA) ? "ca" : tem(SO_LA) ? "la" : "ambos";
  // Each kind takes the fields that it knows.
  const doTipo = { m, dx, num: tem(COM_NUMERO), f: extra, logo: extra, txt: extra };
  return saneiaCamada({ t, c1, c2, x, y, s, r, e: tem(ESPELHADA), l, ...doTipo });
}

/** The wrap that a compact list stands for; null for anything but a list. */
export function plotDescompacta(a: unknown): PlotV2 | null {
  if (!Array.isArray(a)) return null;
  const cam = a
    .slice(0, ENTRADAS)
    .map((curta) => (Array.isArray(curta) && curta.length >= 8 ? alonga(curta) : null))
    .filter((L) => L !== null);
  return { v: 2, cam: cam.slice(0, PLOT_MAX) };
}

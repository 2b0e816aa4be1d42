import { OPC, $ } from "../../platform";
import { clamp, type Race, S } from "../../core";
import { telaDe, temToque, VW } from "../../shell";
import { larguraArte } from "../../art";
import type { RetPainel } from "../../instruments";
import { faixaPainel } from "../instrument-strip/instrument-strip";
import { type Margens, margensCanvas } from "../scene/screen-margins";

/** Width of the panel by its height. */
export const ASP_MOD_LIVRE = 1.42;

/** Place of the carburettor panel, window px, and where the car slides to for it. */
export interface LayoutMod extends RetPainel {
  /** Scene anchor of the car, scene px. */
  anc: number;
  /** How far the panel may cover the car, window px. */
  tapa: number;
}

/** The room for the panel. Window px, but for the margins, the widths and the band, which are scene px. */
export interface EspacoMod {
  janela: { w: number; h: number };
  /** Window px a scene px, and the scene's corner in the window. */
  e: number;
  canto: readonly [x: number, y: number];
  margens: Margens;
  larguraCena: number;
  /** Top of the instrument band. */
  topoPainel: number;
  /** Width of the car's art. */
  carro: number;
  toque: boolean;
  /** Touch controls at the left, and the key legend. */
  obstaculos: readonly RetPainel[];
  /** Left edge of the touch controls at the right; null without them. */
  dir: number | null;
  /** What the system keeps at the bottom. */
  base: number;
}

/** The hint line stands above the panel; scene px. */
const SOB_A_DICA = 38;
const MENOR = 80;
const SOBRA: RetPainel = { x: 0, y: 0, w: 124, h: MENOR };
/** Upright there is no room beside the car: the panel lies over it, down to the instruments, up to so high, window px. */
const EM_PE_MAX = 320;
/** Between a car's art and its nose, and between its tail and the panel, scene px. */
const NARIZ = 12;
const CAUDA = 14;

const cruza = (o: RetPainel, x: number, w: number): boolean => o.x < x + w && o.x + o.w > x;

/** Finds the panel the largest place beside the touch controls and behind the car. */
export function cabeModLivre(m: EspacoMod): LayoutMod {
  const { e, canto, margens, carro, toque, obstaculos, janela } = m;
  const [off, offY] = canto;
  const y0 = Math.round((margens.t + SOB_A_DICA) * e + offY);
  const yMax = Math.min(janela.h - m.base - 8, Math.round(m.topoPainel * e + offY) - 6);
  const xM = Math.round(margens.l * e + off);

  const pad = Math.round(0.64 * m.larguraCena);
  if (janela.w < janela.h)
    return { x: xM, y: y0, w: janela.w - 2 * xM, h: Math.min(EM_PE_MAX, yMax - y0), anc: pad, tapa: 0 };
  const limDir = m.dir === null ? m.larguraCena - margens.r - 4 : (m.dir - 10 - off) / e;
  const ancMax = Math.max(pad, Math.round(limDir - 18));
  const traseira = (ancMax - carro + NARIZ - CAUDA) * e + off;

  const esquerdas = new Set(
    [xM, ...obstaculos.map((o) => Math.round(o.x + o.w + 6))].filter((x) => x < 0.45 * janela.w),
  );
  const maior = (x: number, xR: number, teto: number): RetPainel | null => {
    for (let h = Math.min(teto, yMax - y0); h >= MENOR; h -= 2) {
      const w = Math.floor(h * ASP_MOD_LIVRE);
      if (x + w > xR) continue;
      const fundo = Math.min(yMax, ...obstaculos.filter((o) => cruza(o, x, w)).map((o) => o.y - 8));
      if (y0 + h <= fundo) return { x, y: y0, w, h };
    }
    return null;
  };
  const procura = (xR: number, teto: number): RetPainel | null =>
    [...esquerdas]
      .map((x) => maior(x, xR, teto))
      .reduce((melhor, r) => (r && r.h > (melhor?.h ?? 0) ? r : melhor), null);

  const xR = traseira - 10;
  const minimo = toque ? 150 : 0;
  let lugar = procura(xR, toque ? 300 : 400);
  let tapa = 0;
  if (!lugar || lugar.h < minimo) {
    const sobreOCarro = procura(xR + Math.round(0.2 * carro * e), minimo);
    if (sobreOCarro && sobreOCarro.h > (lugar?.h ?? 0)) {
      lugar = sobreOCarro;
      tapa = Math.max(0, lugar.x + lugar.w - xR);
    }
  }
  lugar ??= { ...SOBRA, x: xM, y: y0 };
  const atras = Math.ceil((lugar.x + lugar.w + 10 - off) / e + carro - NARIZ + CAUDA);
  return { ...lugar, anc: tapa ? ancMax : clamp(atras, pad, ancMax), tapa };
}

/** Touch controls by the side of the window on which they lie. */
function controles(): { esq: RetPainel[]; dir: number | null } {
  const esq: RetPainel[] = [];
  let dir: number | null = null;
  for (const c of document.querySelectorAll(".toque > *")) {
    const { x, y, width: w, height: h } = c.getBoundingClientRect();
    if (!w || !h) continue;
    if (x + w / 2 < window.innerWidth / 2) esq.push({ x, y, w, h });
    else dir = Math.min(dir ?? Number.POSITIVE_INFINITY, x);
  }
  return { esq, dir };
}

/** The key legend, while it shows. */
function legenda(): RetPainel[] {
  const r = $("#rodape-c")?.getBoundingClientRect();
  return r?.width ? [{ x: r.x, y: r.y, w: r.width, h: r.height }] : [];
}

/** The panel's place in the window as it is now; measured anew only when something about it changed. */
export function layoutModLivre(R: Race): LayoutMod {
  const { mod } = R.livre!;
  const toque = temToque();
  const comLegenda = $("#rodape-c")?.hidden === false;
  const chave = [window.innerWidth, window.innerHeight, VW, S.cur, toque, OPC.tamToque, comLegenda].join();
  if (mod.lay?.chave === chave) return mod.lay;
  const { e, topo, sab } = faixaPainel();
  const { esq, dir } = controles();
  const lugar = cabeModLivre({
    janela: { w: window.innerWidth, h: window.innerHeight },
    e,
    canto: telaDe(0, 0),
    margens: margensCanvas(),
    larguraCena: VW,
    topoPainel: topo,
    carro: larguraArte(R.s) || 240,
    toque,
    obstaculos: [...esq, ...legenda()],
    dir,
    base: sab,
  });
  mod.lay = { ...lugar, chave };
  return mod.lay;
}

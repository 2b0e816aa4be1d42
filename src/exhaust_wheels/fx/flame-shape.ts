import { clamp } from "../../core";
import { chamaOnda, chamaRuido } from "../../shell";
import { CH_CHAO, CH_DIAM, CHAMA_ANGS, CHAMA_FASES, type FormaDaChama } from "./flame-forms";

const { abs, ceil, cos, floor, max, min, round, sin } = Math;

/** What a painted tongue is asked for by; lengths in art pixels. */
export interface ChamaPedida {
  forma: FormaDaChama;
  fase: number;
  variante: number;
  /** Full length, and width at the root. */
  Lq: number;
  w2: number;
  /** Direction, in 32nds of a turn from the front, clockwise. */
  ang: number;
  /** How thick it is, 0..2. */
  gord: number;
  marcas: number;
  /** How far it may spread towards the ground; 0: as it likes. */
  teto: number;
}

/** One phase of a tongue. */
export interface FormaPronta extends ChamaPedida {
  /** Phases of its form; its age 0..1; it is just being born. */
  n: number;
  velho: number;
  nasce: boolean;
  noChao: boolean;
  /** Length in this phase. */
  L: number;
  ca: number;
  sa: number;
  /** Half width at the root and at the belly. */
  w: number;
  wb: number;
  /** How far hot air lifts the tip. */
  sobe: number;
  /** Which side leans. */
  lado: 1 | -1;
  /** Seeds: of the tongue in all its phases, of this one, and of what changes every other phase. */
  sF: number;
  s: number;
  sM: number;
  /** Shock diamonds: how many, the first one, from one to the next, half length. */
  nd: number;
  d0: number;
  dS: number;
  dA: number;
}

const BARRIGA: Readonly<Record<string, readonly [pelaRaiz: number, peloTamanho: number]>> = {
  troca: [2.2, 0.32],
  tiro: [1.6, 0.16],
};
const BARRIGA_COMUM = [1.35, 0.125] as const;

function barriga(p: ChamaPedida, w: number, L: number, nasce: boolean, noChao: boolean): number {
  let wb = 1.25 * w;
  if (p.forma !== "estalo") {
    const [m1, m2] = BARRIGA[p.forma] ?? BARRIGA_COMUM;
    wb = max(w * m1, p.Lq * m2) * (1 + 0.14 * p.gord) * (nasce ? 1.15 : 1);
  }
  if (noChao && p.teto) wb = min(wb, p.teto);
  return max(w, min(wb, 0.45 * L));
}

function diamantes({ forma, marcas }: ChamaPedida, fase: number, n: number): number {
  if (!(marcas & CH_DIAM) || n <= 3 || fase < 1 || fase > n - 3) return 0;
  return forma === "tiro" && fase < n - 4 ? 3 : 2;
}

export function formaDa(p: ChamaPedida): FormaPronta {
  const fases = CHAMA_FASES[p.forma];
  const n = fases.length;
  const fase = clamp(p.fase, 0, n - 1);
  const velho = n > 1 ? fase / (n - 1) : 0.3;
  const nasce = n > 1 && fase === 0;
  const noChao = (p.marcas & CH_CHAO) !== 0;
  const L = max(4, p.Lq * fases[fase]);
  const w = p.w2 / 2;
  const ang = (p.ang / CHAMA_ANGS) * 2 * Math.PI;
  const sF = (p.forma.charCodeAt(0) * 131 + p.variante * 53 + p.Lq * 7) | 0;
  return {
    ...p,
    fase,
    n,
    velho,
    nasce,
    noChao,
    L,
    ca: cos(ang),
    sa: sin(ang),
    w,
    wb: barriga(p, w, L, nasce, noChao),
    sobe: (0.1 + 0.16 * velho) * L * (noChao ? 0.35 : 1),
    lado: p.variante === 1 ? -1 : 1,
    sF,
    s: sF + 17 * fase,
    sM: sF + 29 * floor(fase / 2),
    nd: diamantes(p, fase, n),
    d0: 0.1 * L + 3,
    dS: 0.135 * L + 1,
    dA: max(2.5, 0.042 * L + 1.2),
  };
}

/** Longest axis that is ever painted, art pixels. */
const PASSOS = 320;
const coluna = (): Float64Array => new Float64Array(PASSOS);

/** The tongue along its axis, one entry an art pixel. Every painting fills it anew. */
export const EIXO = {
  /** Half width, and how ragged its edges are on both sides. */
  hw: coluna(),
  eu: coluna(),
  ed: coluna(),
  /** How far its middle wanders. */
  ce: coluna(),
  /** Core and middle layer, shares of the half width. */
  cw: coluna(),
  mw: coluna(),
  fim: 0,
};

const fracao = (x: number): number => x - floor(x);

function meiaLargura({ forma, fase, n, nasce, w, wb }: FormaPronta, f: number): number {
  const fb = forma === "troca" ? 0.45 : 0.36;
  if (f < fb) {
    const u = f / fb;
    return max(0.6, w + (wb - w) * u * u * (3 - 2 * u));
  }
  const p = nasce ? 2.6 : fase === 1 && n > 1 ? 2.1 : forma === "troca" ? 2 : 1.55;
  return max(0.6, wb * max(0, 1 - ((f - fb) / (1 - fb)) ** p) ** 0.8);
}

/** Between the first diamond and the last the core is pinched. */
function aperto({ nd, d0, dS }: FormaPronta, i: number): number {
  if (!nd || i < d0 - dS / 2 || i > d0 + (nd - 0.5) * dS) return 1;
  return 0.58 + 0.42 * abs(cos((Math.PI * (i - d0)) / dS));
}

/** Fills `EIXO` for a tongue. */
export function tracaEixo(F: FormaPronta): void {
  const { L, wb, s, sM, velho, fase, variante } = F;
  const A = max(7, round(0.11 * L + 4));
  const B = max(9, round(0.17 * L + 5));
  const [oA, oB] = [chamaRuido(s, 61) * A, chamaRuido(s, 62) * B];
  const [oC, oD] = [chamaRuido(s, 63) * B, chamaRuido(s, 64) * A];
  const { hw, eu, ed, ce, cw, mw } = EIXO;
  EIXO.fim = min(PASSOS - 1, ceil(L) + 2);
  for (let i = 0; i <= EIXO.fim; i++) {
    const f = min(1, i / L);
    const r = min(1, 2.6 * f) * (0.2 + 0.22 * velho);
    const dentes = (a: number, b: number, semente: number): number =>
      1 + (max(fracao(a), 0.7 * fracao(b)) - 0.45) * 1.7 * r + (chamaRuido(s + semente, floor(i / 3)) - 0.5) * 0.5 * r;
    hw[i] = meiaLargura(F, f);
    eu[i] = dentes((i + oA) / A, (i + oB) / B, 12);
    ed[i] = dentes((i + oC) / B, (i + oD) / A, 22);
    ce[i] = wb * (0.42 * f * sin(5.2 * f + 1.3 * fase + 2.2 * variante) + (chamaOnda(s + 31, i, 14) - 0.5) * 0.5 * f);
    cw[i] =
      (0.34 + (chamaOnda(sM + 3, i, 11) - 0.5) * 0.1) *
      (1 - 0.45 * max(0, (f - 0.55) / 0.45)) *
      (1 - 0.75 * velho * velho) *
      aperto(F, i);
    mw[i] = 0.66 + (chamaOnda(s + 41, i, 7) - 0.5) * 0.16;
  }
}

/** A gap that opens towards the tip: where it starts (share of the length), its middle and half width. */
export interface Fresta {
  f: number;
  c: number;
  vao: number;
}

export function frestasDa({ forma, nasce, velho, lado, L }: FormaPronta): Fresta[] {
  if (nasce || forma === "estalo") return [];
  const largura = (f: number): number => EIXO.hw[min(EIXO.fim, round(f * L))];
  const abre = 1 + 0.6 * velho;
  const f0 = 0.6 - 0.14 * velho;
  const hA = largura(f0);
  const primeira = { f: f0, c: 0.32 * lado * hA, vao: 0.3 * hA * abre + 0.8 };
  if (forma === "troca") return [primeira];
  const f1 = 0.7 - 0.16 * velho;
  const hB = largura(f1);
  return [primeira, { f: f1, c: -0.4 * lado * hB, vao: 0.26 * hB * abre + 0.8 }];
}

import { clamp } from "../../core";

const { abs, acos, atan2, ceil, cos, exp, floor, hypot, max, min, PI, round, sign, sin } = Math;

/** Where every pixel of a tyre out of shape comes from, in a frame of its sheet; art pixels. */
export interface MapaPneu {
  chave: string;
  w: number;
  h: number;
  /** From the wheel's centre down to the road. */
  G: number;
  /** Pixel of the frame, or −1. */
  idx: Int32Array;
  /** Lighter or darker, −90..90, or `LONA`. */
  tom: Int8Array;
}

/** Instead of a tone: the plies under the tread show. */
export const LONA = 127;

export const sino = (v: number, centro: number, largura: number): number => exp(-(((v - centro) / largura) ** 2));

/** A pixel seen from the wheel's centre: angles run from −π/2 (up) over 0 (the front) and π/2 (the road). */
export interface PontoDoPneu {
  x: number;
  y: number;
  rho: number;
  ang: number;
}

/** What a pixel shows: the frame at that radius and angle, in that tone. */
export interface Fonte {
  r: number;
  ang: number;
  tom: number;
}

const MAPAS_PNEU = new Map<string, MapaPneu>();
const MAPAS_PNEU_TETO = 96;

/** Radii of a tyre and its rim on a square frame of side D. */
export interface MedidasDoPneu {
  D: number;
  Rt: number;
  Ri: number;
}

/** The map of a key, made on the first request: the rim stays as it is, nothing reaches below the road. */
export function mapaDe(
  chave: string,
  { D, Ri }: MedidasDoPneu,
  G: number,
  mx: number,
  my: number,
  fonte: () => (p: PontoDoPneu) => Fonte | null,
): MapaPneu {
  const pronto = MAPAS_PNEU.get(chave);
  if (pronto) {
    MAPAS_PNEU.delete(chave);
    MAPAS_PNEU.set(chave, pronto);
    return pronto;
  }
  const de = fonte();
  const [w, h] = [D + 2 * mx, D + 2 * my];
  const idx = new Int32Array(w * h).fill(-1);
  const tom = new Int8Array(w * h);
  for (let j = 0, i = 0; j < h; j++) {
    const y = j + 0.5 - h / 2;
    for (let k = 0; k < w; k++, i++) {
      const x = k + 0.5 - w / 2;
      const rho = hypot(x, y);
      if (rho <= Ri) {
        idx[i] = (j - my) * D + k - mx;
        continue;
      }
      if (y > G) continue;
      const a = atan2(y, x);
      const f = de({ x, y, rho, ang: a < -PI / 2 ? a + 2 * PI : a });
      if (!f) continue;
      const [sx, sy] = [floor(D / 2 + f.r * cos(f.ang)), floor(D / 2 + f.r * sin(f.ang))];
      if (sx < 0 || sy < 0 || sx >= D || sy >= D) continue;
      idx[i] = sy * D + sx;
      tom[i] = f.tom === LONA ? LONA : clamp(round(f.tom), -90, 90);
    }
  }
  const mapa = { chave, w, h, G, idx, tom };
  MAPAS_PNEU.set(chave, mapa);
  if (MAPAS_PNEU.size > MAPAS_PNEU_TETO) MAPAS_PNEU.delete(MAPAS_PNEU.keys().next().value!);
  return mapa;
}

/** Wrinkles around a tyre. */
export const nRugasPneu = (Rt: number, Ri: number): number => max(7, round((PI * (Ri + Rt)) / 9));

/** How a tyre gives way: levels in whole steps, so that few maps serve. */
export interface Deformacao {
  /** How far it sinks, or grows; art px. */
  desce: number;
  sobe: number;
  pregas: number;
  /** Launch wrinkles, 0..6, and the phase of their movement. */
  ruga: number;
  fase: number;
  mole: number;
}

/** Folds of a sidewall by how many it has: lines and how deep they are. */
const PREGAS = [
  [0, 0],
  [2, 0.5],
  [3, 0.8],
  [4, 1],
  [5, 1.15],
] as const;

interface Prega {
  ang: number;
  tomba: number;
}

function pregasDe(n: number, kd: number, aC: number): Prega[] {
  const passo = min(0.34, ((0.5 + 0.5 * kd) * 2 * aC) / max(1, n));
  return Array.from({ length: n }, (_, i) => {
    const fora = i - (n - 1) / 2;
    return {
      ang: PI / 2 + fora * passo + (n === 2 ? 0.06 : 0),
      tomba: (i % 2 ? -0.1 : 0.14) * (sign(fora) || 1),
    };
  });
}

/** A fold: a dark line with a light on its right and a soft shade on its left. */
const tomDaPrega = (da: number): number =>
  abs(da) < 0.85 ? -36 : da >= 0.85 && da < 2.1 ? 46 : da > -1.9 && da < 0 ? -14 : 0;

const fracao = (v: number): number => v - floor(v);

/** A tyre that sags, squats, wrinkles, folds or grows. */
export function mapaPneu(m: MedidasDoPneu, d: Deformacao): MapaPneu {
  const { Rt, Ri } = m;
  const { desce, sobe, pregas, ruga, fase, mole } = d;
  const fl = Rt - Ri;
  const G = Rt - desce + sobe;
  const chave = `${m.D}|${Rt}|${Ri}|${desce}|${sobe}|${pregas}|${ruga}|${mole}|${fase}`;
  return mapaDe(chave, m, G, ceil(0.16 * Rt) + 2, sobe ? sobe + 1 : 0, () => {
    const kd = clamp(desce / max(1, fl), 0, 1);
    const kr = ruga / 6;
    const beta = desce ? (0.04 + 0.15 * kd) * (0.55 + 0.45 * mole) : 0;
    const aC = acos(clamp(G / (Rt * (1 + 0.7 * beta)), 0, 1));
    const [nP, fP] = PREGAS[pregas];
    const linhas = pregasDe(nP, kd, aC);
    const nR = ruga ? nRugasPneu(Rt, Ri) : 0;
    const inclina = 0.55 + 0.3 * kr;

    const contorno = (ang: number, s: number): number => {
      let B = Rt + sobe * (1.3 * s * s - 0.3);
      if (s > 0) B *= 1 + beta * s ** 1.5;
      if (ruga) B += 0.1 * Rt * kr * sino(ang, 2.5, 0.6);
      const C = s > 0 ? min(B, G / s) : B;
      const dC = abs(abs(ang - PI / 2) - aC);
      return desce && dC < 0.2 ? C - (1 - dC / 0.2) * (0.5 + 1.1 * kd) : C;
    };

    const tomEm = ({ rho, ang }: PontoDoPneu, s: number, t: number): number => {
      let tom = 0;
      if (desce && s > 0.2 && t < 0.9) {
        const faixa = 26 * sino(t, 0.42, 0.2) - 10 * sino(t, 0.84, 0.1);
        tom += faixa * ((s - 0.2) / 0.8) * (0.5 + 0.5 * mole) * (0.35 + 0.65 * kd);
      }
      if (t > 0.1 && t < 0.94) {
        const peso = fP * clamp((t - 0.1) / 0.25, 0, 1) * clamp((0.94 - t) / 0.1, 0, 1);
        for (const p of linhas) tom += peso * tomDaPrega((ang - p.ang - p.tomba * (t - 0.5)) * rho);
      }
      if (nR && t > 0.06 && t < 0.9) {
        const u = fracao(((ang + inclina * t) * nR) / (2 * PI) - fase / 4);
        const fundo = (0.4 + (0.6 * max(0, s + 0.25)) / 1.25) * (0.2 + 0.8 * kr) * clamp(t / 0.2, 0, 1);
        tom += fundo * (u < 0.26 ? -30 : u < 0.5 ? 20 : 0);
      }
      return tom;
    };

    return (p) => {
      const s = p.y / p.rho;
      const C = contorno(p.ang, s);
      if (p.rho > C) return null;
      const t = (p.rho - Ri) / max(0.5, C - Ri);
      return { r: min(Rt - 0.5, Ri + t * fl), ang: p.ang + 0.16 * kr * t, tom: tomEm(p, s, t) };
    };
  });
}

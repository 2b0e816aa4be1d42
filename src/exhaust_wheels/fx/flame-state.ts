import { clamp } from "../../core";
import { type ComSemente, chamaRng, estadoDe, PASSO_FX } from "./effect-owner";
import type { FormaDaChama } from "./flame-forms";
import type { FumacaDaChama } from "./flame-smoke";

/** What makes a car spit fire: its rev limiter, a flat shift, pops, the launch limiter; "limpo": nothing. */
export type TipoDeChama = "corte" | "troca" | "estalo" | "2step" | "limpo";

export interface Chama {
  /** What it was born of. */
  tp: TipoDeChama;
  /** Age and life, s. */
  id: number;
  vida: number;
  /** Strength, about 0.3 to 2.7. */
  r: number;
  /** Length that a pop has in mind, art px. */
  comp: number;
  /** Share of its life that is smoke. */
  fum: number;
  /** A fireball. */
  bola: boolean;
  /** It has had its chance of leaving smoke. */
  fz: boolean;
}

export interface EstadoChama extends ComSemente {
  tipo: TipoDeChama | "";
  /** Time since the present kind began, and of the last update (−1: not running), s. */
  t: number;
  ult: number;
  /** `t` of the next flame, and how many are left of the burst (−1: without end). */
  prox: number;
  falta: number;
  ps: Chama[];
  /** A strong flame was born, and nobody has asked yet. */
  chute: 0 | 1;
  /** Smoke that flames left, and when it was last drawn. */
  fu: FumacaDaChama[];
  fuT: number | null;
}

export const CHAMA_MAX = 14;
/** Longer than this without a drawing, and the kind begins anew, s. */
const PAUSA = 0.09;

const novoEstado = (): EstadoChama => ({
  tipo: "",
  t: 0,
  ult: -1,
  sem: 1,
  prox: 0,
  falta: 0,
  ps: [],
  chute: 0,
  fu: [],
  fuT: null,
});

const CHAMA_ESTADOS = new WeakMap<object, EstadoChama>();
const CHAMA_SOLTA = novoEstado();

export const estadoChama = (dono?: object): EstadoChama =>
  dono ? estadoDe(CHAMA_ESTADOS, dono, novoEstado) : CHAMA_SOLTA;

export const temEstadoChama = (dono: object): EstadoChama | undefined => CHAMA_ESTADOS.get(dono);

/** 1 once after a strong flame: the body jumps. */
export function tremorChama(dono: object | null | undefined): 0 | 1 {
  const st = dono && CHAMA_ESTADOS.get(dono);
  if (!st?.chute) return 0;
  st.chute = 0;
  return 1;
}

const rajada = (st: EstadoChama): number => 2 + Math.floor(3 * chamaRng(st));

function recomeca(st: EstadoChama, tipo: TipoDeChama): void {
  st.tipo = tipo;
  st.t = 0;
  st.sem = 1 + Math.floor(Math.random() * 2147483000);
  st.prox = 0;
  st.falta = tipo === "corte" ? rajada(st) : tipo === "troca" ? 1 : -1;
}

function nasce(st: EstadoChama, chama: Partial<Chama> & Pick<Chama, "r" | "vida">): void {
  if (st.ps.length >= CHAMA_MAX) st.ps.shift();
  st.ps.push({ tp: st.tipo || "corte", id: 0, comp: 6, fum: 0, bola: false, fz: false, ...chama });
}

/** Emits one flame and sets the time of the next. */
function emite(st: EstadoChama, f: number): void {
  const a = chamaRng(st);
  const b = chamaRng(st);
  if (st.falta > 0) st.falta--;
  switch (st.tipo) {
    case "2step":
      nasce(st, { r: (0.75 + 0.95 * b) * f, vida: 0.17 + 0.13 * a, fum: 0.38, bola: true });
      st.prox = st.t + 0.04 + (0.13 * chamaRng(st) * chamaRng(st) * 4) / 3 + (a > 0.82 ? 0.09 : 0);
      break;
    case "estalo":
      nasce(st, { r: (0.45 + 0.3 * b) * f, vida: 0.04 + 0.025 * a, comp: 4 + 3 * b });
      st.prox = st.t + 0.09 + 0.16 * b + (a > 0.75 ? 0.12 : 0);
      break;
    case "troca":
      nasce(st, { r: 1.5 * f, vida: 0.075, comp: 13 });
      break;
    default:
      nasce(st, { r: (0.9 + 0.5 * b) * f, vida: 0.055 + 0.03 * a });
      if (st.falta) st.prox = st.t + 0.035 + 0.03 * b;
      else {
        st.falta = rajada(st);
        st.prox = st.t + 0.07 + 0.09 * a;
      }
  }
}

/** One drawing of a kind of flame at time `a`, with strength f. */
export function atualizaChama(st: EstadoChama, tipo: TipoDeChama, f: number, a: number): void {
  const dt = st.ult < 0 ? 0 : clamp(a - st.ult, 0, PASSO_FX);
  if (st.ult < 0 || a - st.ult > PAUSA || st.tipo !== tipo) recomeca(st, tipo);
  st.ult = a;
  st.t += dt;
  let n = 0;
  for (const p of st.ps) {
    p.id += dt;
    if (p.id < p.vida) st.ps[n++] = p;
  }
  st.ps.length = n;
  if (st.falta && st.t >= st.prox) emite(st, f);
}

/** s for which it burns. */
export const vidaVisivel = (p: Chama): number => p.vida * (1 - p.fum);

export const chamaForma = ({ bola, tp }: Chama): FormaDaChama =>
  bola ? "tiro" : tp === "troca" || tp === "estalo" ? tp : "corte";

/** It is large enough to be drawn. */
export const chamaConta = (p: Chama): boolean => p.bola || p.r >= 0.4;

/** It is strong enough to shake the car. */
export const chamaForte = (p: Chama): boolean => p.r > (p.bola ? 1.25 : 1.45);

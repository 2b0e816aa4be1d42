import { G } from "../../sim";
import { clamp } from "../../core";
import { chamaReduzida } from "../../shell";
import type { AcaoPiloto } from "./driver-action";
import type { PoseCabine } from "./driver-record";

interface Troca {
  t0: number;
  de: number;
  para: number;
  dur: number;
  tipo: AcaoPiloto["tipo"];
}

/** What a driver did up to the last frame. */
interface Memoria {
  t: number;
  marcha: number;
  tr: Troca | null;
  v: number;
  /** Smoothed acceleration, g. */
  ac: number;
  /** Lean. */
  c: number;
  /** Smoothed steering. */
  gz: number;
  chute: number;
  /** Start of the last pull of the parachute handle. */
  tp: number;
}

const PIL_ANIM = new WeakMap<object, Memoria>();

/** A driver who wasn't drawn for so long starts anew, s. */
const PAUSA = 2;

/** Lever at rest in a gear: odd gears are forward. */
const posicao = (marcha: number): number => (marcha >= 0 && marcha % 2 === 0 ? 2 : -2);

type Mao = Pick<PoseCabine, "m" | "a">;

/** The hand during a gear change, `d` s after its beginning; null once it is over. */
function maoNaTroca({ tipo, dur, de, para }: Troca, d: number): Mao | null {
  if (tipo === "h") {
    const alcanca = 0.07;
    const fim = alcanca + 0.03 + dur + 0.05;
    const [p0, p1] = [posicao(de), posicao(para)];
    if (d < alcanca) return { m: "i", a: p0 };
    if (d < fim) return { m: "a", a: Math.round(p0 + (p1 - p0) * clamp((d - alcanca - 0.03) / dur, 0, 1)) };
    return d < fim + alcanca ? { m: "i", a: p1 } : null;
  }
  if (tipo === "seq") {
    const alcanca = 0.05;
    const puxa = Math.max(0.09, dur + 0.04);
    if (d < alcanca) return { m: "i", a: 0 };
    if (d < alcanca + puxa) return { m: "a", a: d < alcanca + 0.65 * puxa ? -2 : -1 };
    return d < alcanca + puxa + alcanca ? { m: "i", a: 0 } : null;
  }
  return d < Math.max(0.14, dur) ? { m: "d", a: 0 } : null;
}

function lembra(dono: object, a: AcaoPiloto, t: number): Memoria {
  const antes = PIL_ANIM.get(dono);
  if (antes && t >= antes.t - 0.05 && t <= antes.t + PAUSA) return antes;
  const { marcha, v, chute } = a;
  const nova: Memoria = { t, marcha, tr: null, v, ac: 0, c: 0, gz: 0, chute: chute || 0, tp: -9 };
  PIL_ANIM.set(dono, nova);
  return nova;
}

/** Pressed back or thrown forward; it takes more to get there than to stay. */
function inclina(c: number, ac: number): number {
  if (ac < (c === 1 ? -0.22 : -0.45)) return 1;
  return ac > (c === -1 ? 0.2 : 0.35) ? -1 : 0;
}

function trocaMarcha(mem: Memoria, a: AcaoPiloto, t: number): Mao {
  if (a.marcha !== mem.marcha) {
    const dur = Math.max(a.tipo === "h" ? 0.1 : 0.07, a.dur || 0.15);
    mem.tr = { t0: t, de: mem.marcha, para: a.marcha, dur, tipo: a.tipo };
    mem.marcha = a.marcha;
  }
  const mao = mem.tr && maoNaTroca(mem.tr, t - mem.tr.t0);
  if (mao) return mao;
  mem.tr = null;
  return { m: a.doisStep ? "d" : "v", a: a.tipo === "h" ? posicao(mem.marcha) : 0 };
}

/** The pull of the parachute handle, which waits for no gear change and interrupts none. */
function puxaParaquedas(mem: Memoria, a: AcaoPiloto, t: number, m: PoseCabine["m"]): PoseCabine["m"] {
  if (!a.temPara) return m;
  if ((a.chute > 0.02 || a.maoPara) && mem.chute <= 0.02) mem.tp = t;
  mem.chute = a.maoPara ? 1 : a.chute;
  const d = t - mem.tp;
  if ((m !== "v" && m !== "d") || d < 0 || d >= 0.6) return m;
  return d < 0.08 || d >= 0.52 ? "q" : "p";
}

function quica(tremor: number, t: number): number {
  if (tremor <= 0.25) return 0;
  if (Math.floor(24 * t) % 2) return 1;
  return tremor > 0.6 ? -1 : 0;
}

/** The pose of a driver at rest is drawn with the body itself. */
export const poseParada = (p: PoseCabine | null | undefined): boolean =>
  !p || (!p.g && !p.a && !p.c && !p.y && (!p.m || p.m === "v"));

const inteiro = (v: number): number => Math.trunc(v) || 0;

export const chavePose = (p: PoseCabine | null | undefined): string =>
  p ? `${inteiro(p.g)},${p.m || "v"},${inteiro(p.a)},${inteiro(p.c)},${inteiro(p.y)}` : "";

/**
 * The driver's pose at `t` s of any clock that runs on; null at rest. What he is in the middle of is remembered for
 * `dono`, the record of his car.
 */
export function posePiloto(
  dono: object | null | undefined,
  a: AcaoPiloto | null | undefined,
  t: number = performance.now() / 1000,
): PoseCabine | null {
  if (!dono || !a || chamaReduzida()) return null;
  const mem = lembra(dono, a, t);
  const dt = clamp(t - mem.t, 0, 0.1);
  mem.t = t;
  if (dt > 0) {
    const alvo = a.acel ?? (a.v - mem.v) / dt / G;
    mem.ac += (clamp(alvo, -4, 4) - mem.ac) * Math.min(1, 7 * dt);
  }
  mem.v = a.v;
  mem.c = inclina(mem.c, mem.ac);

  const mao = trocaMarcha(mem, a, t);
  const m = puxaParaquedas(mem, a, t, mao.m);
  mem.gz += (a.volante - mem.gz) * Math.min(1, 14 * dt);
  const giro = Math.round(2 * mem.gz);
  const pose: PoseCabine = {
    // One hand alone turns the wheel less far.
    g: m === "v" || m === "d" ? giro : clamp(giro, -1, 1),
    m,
    a: mao.a,
    c: mem.c,
    y: quica(a.tremor, t),
  };
  return poseParada(pose) ? null : pose;
}

/** The poses that a run will need, the likeliest first. */
export function posesProvaveis(tipo: AcaoPiloto["tipo"], temPara: boolean): PoseCabine[] {
  const pose = (m: PoseCabine["m"], a: number, c: number, g = 0): PoseCabine => ({ g, m, a, c, y: 0 });
  const parada = tipo === "h" ? [2, -2] : [0];
  const lista = [-1, 0].flatMap((c) => parada.flatMap((a) => [0, -1, 1].map((g) => pose("v", a, c, g))));
  lista.push(pose("d", parada[0], 0));
  for (const c of [-1, 0]) {
    if (tipo === "h")
      lista.push(...[2, -2].map((a) => pose("i", a, c)), ...[2, 1, 0, -1, -2].map((a) => pose("a", a, c)));
    if (tipo === "seq") lista.push(pose("i", 0, c), pose("a", -2, c), pose("a", -1, c));
  }
  if (tipo === "auto" || tipo === "botao") lista.push(pose("d", 0, -1));
  if (temPara) for (const m of ["q", "p"] as const) for (const c of [0, 1]) lista.push(pose(m, parada[0], c));
  return lista.filter((p) => !poseParada(p));
}

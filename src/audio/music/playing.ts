import { clamp } from "../../core";
import { AC } from "../../shell";
import { desliza } from "../graph/levels";
import { type Faixa, MUS, type Voz } from "./music-state";

/** Length of a crossfade, and of a start out of silence, s. */
export const MUS_XF = 1.5;
const ENTRADA = 0.4;
/** A piece that stopped less long ago goes on where it was, s. */
const LEMBRA = 75;

/** Gain of a voice at a moment. A rising and a falling one together stay equally loud. */
export function musGanhoVoz({ de, para, fIni, fDur }: Pick<Voz, "de" | "para" | "fIni" | "fDur">, t: number): number {
  const x = fDur > 0 ? clamp((t - fIni) / fDur, 0, 1) : 1;
  return para >= de ? de + (para - de) * Math.sin((x * Math.PI) / 2) : para + (de - para) * Math.cos((x * Math.PI) / 2);
}

/** Fades from wherever the voice is now. */
function musFade(v: Voz, para: number, t: number): void {
  v.de = musGanhoVoz(v, t);
  v.para = para;
  v.fIni = t;
  v.fDur = MUS_XF;
  v.saindo = para === 0;
}

/** The place that a voice has reached, folded into its loop. */
export function musPos({ off, t0, f }: Pick<Voz, "off" | "t0" | "f">, t: number): number {
  const { ini = 0 } = f;
  const fim = f.fim ?? f.buf?.duration ?? 0;
  const p = off + Math.max(0, t - t0);
  return p >= fim && fim > ini ? ini + ((p - ini) % (fim - ini)) : p;
}

function musParar(v: Voz, t: number): void {
  v.f.pos = musPos(v, t);
  v.f.parouEm = t;
  try {
    v.src.stop();
  } catch {
    // It had ended.
  }
  v.src.disconnect();
  v.g.disconnect();
}

/** Everything fades out. */
export function musSoltar(t: number): void {
  for (const v of MUS.vozes) if (!v.saindo) musFade(v, 0, t);
}

/** Stops everything at once. */
export function musCalar(t: number): void {
  for (const v of MUS.vozes) musParar(v, t);
  MUS.vozes = [];
  MUS.atual = null;
}

function novaVoz(nome: string, f: Faixa, t: number): Voz {
  const src = AC!.createBufferSource();
  src.buffer = f.buf!;
  src.loop = true;
  src.loopStart = f.ini ?? 0;
  src.loopEnd = f.fim ?? f.buf!.duration;
  const g = AC!.createGain();
  g.gain.value = 0;
  src.connect(g).connect(MUS.bus!);
  const off = f.parouEm !== undefined && t - f.parouEm < LEMBRA ? (f.pos ?? 0) : 0;
  const t0 = t + 0.02;
  src.start(t0, off);
  const fDur = MUS.vozes.length ? MUS_XF : ENTRADA;
  return { nome, f, src, g, t0, off, de: 0, para: 1, fIni: t0, fDur, saindo: false };
}

/** Crosses over to a decoded piece. */
export function musTocar(nome: string, f: Faixa, t: number): void {
  const volta = MUS.vozes.find((v) => v.nome === nome && v.saindo);
  musSoltar(t);
  if (volta) musFade(volta, 1, t);
  else MUS.vozes.push(novaVoz(nome, f, t));
  MUS.atual = nome;
  f.usado = t;
}

/** One frame of all fades. */
export function musFades(t: number): void {
  for (const v of MUS.vozes) desliza(v.g.gain, Math.max(0, musGanhoVoz(v, t)), 0.03);
  const acabaram = MUS.vozes.filter((v) => v.saindo && t > v.fIni + v.fDur + 0.1);
  for (const v of acabaram) musParar(v, t);
  if (acabaram.length) MUS.vozes = MUS.vozes.filter((v) => !acabaram.includes(v));
}

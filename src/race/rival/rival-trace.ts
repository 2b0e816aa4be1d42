import type { EstadoDesenho } from "../../core";
import type { TraceRow } from "../../sim";

/** Free wheels, m. */
export const RAIO_LIVRE = 0.29;

/** The last row of a trace before `t`; the first while there is none. */
export function linhaDoTraco(tr: readonly TraceRow[], t: number): number {
  let de = 0;
  let ate = tr.length - 1;
  while (de < ate) {
    const meio = (de + ate + 1) >> 1;
    const [quando] = tr[meio];
    if (quando < t) de = meio;
    else ate = meio - 1;
  }
  return de;
}

/** Where a replayed car is and how it is drawn; `p` and `q` are the row in use and the one before. */
export interface CarroNoTraco {
  x: number;
  v: number;
  st: EstadoDesenho;
  p: TraceRow;
  q: TraceRow | null;
}

/** Brakes at least so hard after its run, m/s², and stops this far before the end of the escape area, m. */
const FREIA = 5;
const SOBRA = 60;

/** A run is recorded until shortly after the finish: from there the car brakes to a stop. */
function depoisDoFim([tFim, x, v]: TraceRow, t: number, fundo: number): [andou: number, v: number] {
  const a = Math.max(FREIA, (v * v) / (2 * Math.max(20, fundo - SOBRA - x)));
  const dt = Math.min(t - tFim, v / a);
  return [v * dt - (a * dt * dt) / 2, v - a * dt];
}

/** A row between two, `u` of the way from the first to the second. */
const entreLinhas = (p: TraceRow, q: TraceRow | undefined, u: number): TraceRow =>
  p.map((v, coluna) => v + (q ? (q[coluna] - v) * u : 0) || 0) as TraceRow;

/**
 * A car at `t` s of its recorded run; `fundo` is the end of the escape area, m. Between two rows it moves on: rows and
 * frames don't fall together, and at speed the car would jerk.
 */
export function carroNoTraco(tr: readonly TraceRow[], t: number, fundo: number): CarroNoTraco {
  const k = linhaDoTraco(tr, t);
  const p = tr[k];
  const q = k > 0 ? tr[k - 1] : null;
  const seguinte = tr[k + 1];
  const [de] = p;
  const [ate = de] = seguinte ?? [];
  const u = seguinte ? Math.max(0, (t - de) / (ate - de)) : 0;
  const [, x, vAqui, , wheelAng, , pitch, frontAng, wheelie, zF, zR, chute] = entreLinhas(p, seguinte, u);
  const [andou, v] = seguinte || t <= de ? [0, vAqui] : depoisDoFim(p, t, fundo);
  const giro = andou / RAIO_LIVRE;
  return {
    x: x + andou,
    v,
    st: { wheelAng: wheelAng + giro, pitch, frontAng: frontAng + giro, wheelie, zF, zR, chute },
    p,
    q,
  };
}

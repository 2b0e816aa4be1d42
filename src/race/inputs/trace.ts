import type { Fantasma } from "../../contract";
import { arredonda, clamp } from "../../core";
import { marchasDoLog } from "../rival/ghost-gears";
import type { LinhaLog } from "../types";

/** What a trace is made of. */
export type PontoDoLog = Pick<LinhaLog, "t" | "x" | "v" | "g">;

/** s between two samples, the finest first: the first trace that is short enough is taken. */
const PASSOS = [0.05, 0.1, 0.2];
const AMOSTRAS_MAX = 1_500;
/** Characters of JSON, the gears not counted. */
const TRACO_MAX = 30_000;
/** Fewer rows of the datalog are no run. */
const LINHAS_MIN = 5;

type Traco = Pick<Fantasma, "dt" | "x" | "v">;
type Ponto = Pick<LinhaLog, "t" | "x" | "v">;

/** The run at a fixed step, each value between its two neighbours. */
function amostra(pontos: readonly Ponto[], dt: number): Traco {
  const fim = pontos[pontos.length - 1].t + 1e-9;
  const [x, v]: [number[], number[]] = [[], []];
  for (let k = 0, i = 0; k * dt <= fim && k < AMOSTRAS_MAX; k++) {
    const t = k * dt;
    while (i < pontos.length - 2 && pontos[i + 1].t < t) i++;
    const [p, q] = [pontos[i], pontos[i + 1]];
    const u = q.t > p.t ? clamp((t - p.t) / (q.t - p.t), 0, 1) : 0;
    x.push(arredonda(p.x + (q.x - p.x) * u, 2));
    v.push(arredonda(p.v + (q.v - p.v) * u, 2));
  }
  return { dt, x, v };
}

/** A quick car may have its last whole step just before the line: one more takes it over, at the speed it had. */
function atravessa(traco: Traco, fim: Ponto, dist: number): void {
  const { dt, x, v } = traco;
  if (fim.x < dist || x[x.length - 1] >= dist) return;
  x.push(arredonda(fim.x + fim.v * (x.length * dt - fim.t), 2));
  v.push(arredonda(fim.v, 2));
}

/** The ghost of a run over `dist` m, without its gears; null when the datalog tells too little. */
export function tracoDoLog(log: readonly Ponto[], dist: number): Traco | null {
  const linhas = log.filter(({ t, x }) => Number.isFinite(t) && Number.isFinite(x));
  if (linhas.length < LINHAS_MIN) return null;
  const pontos = [{ t: 0, x: 0, v: 0 }, ...linhas.map(({ t, x, v }) => ({ t, x, v: v || 0 }))];
  for (const dt of PASSOS) {
    const traco = amostra(pontos, dt);
    atravessa(traco, pontos[pontos.length - 1], dist);
    if (JSON.stringify(traco).length <= TRACO_MAX) return traco;
  }
  return null;
}

/** The same with its gears. */
export function fantasmaDoLog(log: readonly PontoDoLog[], dist: number): Fantasma | null {
  const traco = tracoDoLog(log, dist);
  const g = marchasDoLog(log);
  return traco && (g.length ? { ...traco, g } : traco);
}

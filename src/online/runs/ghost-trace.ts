import { CARS, medDe } from "../../catalogue";
import type { Fantasma } from "../../contract";
import { arredonda, type Build, clamp, ehNumero, ehRegistro, type Race } from "../../core";
import { pilotoNoFantasma, tracoDoLog } from "../../race";
import { G, LEN, type TraceRow } from "../../sim";

const tracoDaPassada = ({ log, dist }: Race): Fantasma | null => tracoDoLog(log, dist);

const numeros = (v: unknown): v is number[] =>
  Array.isArray(v) && v.length >= 10 && v.length <= 3_000 && v.every(ehNumero);

/** A trace from outside that a race can replay. */
export const fantasmaOk = (f: unknown): f is Fantasma =>
  ehRegistro(f) &&
  ehNumero(f["dt"]) &&
  f["dt"] >= 0.02 &&
  f["dt"] <= 0.25 &&
  numeros(f["x"]) &&
  numeros(f["v"]) &&
  f["x"].length === f["v"].length &&
  f["x"][f["x"].length - 1] >= LEN - 1;

/** How hard the car brakes behind the line, m/s², and how far that is followed. */
const FREIO = { paraquedas: 9, so: 6.5 };
const PASSO_FREIO = 0.05;
const FREADAS_MAX = 600;
const PAROU = 0.15;
/** Steps in which the parachute opens. */
const ABRE = 10;

const RAIO_DIANTEIRO = 0.287;

/** A recorded run as the far lane replays it, and the car braking after it. */
function tracoRival({ dt, x: xs, v: vs }: Fantasma, carro: string, b: Build): TraceRow[] {
  const r = (medDe(carro, b, "T").diam || 600) / 2_000;
  const traseira = CARS[carro].kind === "rwd";
  const linhas: TraceRow[] = [];
  let [zF, zR] = [0, 0];
  const poe = (t: number, x: number, v: number, a: number, paraquedas: number): void => {
    const g = clamp(a / G, -1.3, 2.6);
    zF = arredonda(zF + 0.3 * (clamp(g * (traseira ? 3.6 : 2.2), -4, 7.5) - zF), 2);
    zR = arredonda(zR + 0.3 * (clamp(g * (traseira ? 1.2 : -1.3), -3.5, 2.5) - zR), 2);
    linhas.push([t, x, v, v / r, x / r, 0, 0, x / RAIO_DIANTEIRO, 0, zF, zR, paraquedas, Number.NaN]);
  };
  for (const [i, x] of xs.entries()) poe(i * dt, x, vs[i], i ? (vs[i] - vs[i - 1]) / dt : 0, 0);
  const abre = !!b.para && b.para !== "nao";
  const freio = abre ? FREIO.paraquedas : FREIO.so;
  let [t, x, v] = [(xs.length - 1) * dt, xs[xs.length - 1], vs[vs.length - 1]];
  for (let n = 0; n < FREADAS_MAX && v > PAROU; n++) {
    v = Math.max(0, v - freio * PASSO_FREIO);
    x += v * PASSO_FREIO;
    t += PASSO_FREIO;
    poe(t, x, v, -freio, abre ? Math.min(1, n / ABRE) : 0);
  }
  return linhas;
}

/** Makes and reads recorded runs. The race teaches both the gears, so that ghosts shift where their drivers did. */
export const FANTASMAS = { tracoDaPassada, tracoRival };

export const instalaFantasmas = (): void => void pilotoNoFantasma(FANTASMAS);

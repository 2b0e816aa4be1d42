import { clamp } from "../../core/numbers";

/** Manifold pressures of the 14-point maps, bar. */
export const MAP_PTS = [-0.6, 0, 0.25, 0.5, 0.75, 1, 1.25, 1.5, 1.75, 2, 2.5, 3, 3.5, 4];
/** Engine speeds of the 8-band tables, rpm. */
export const RPM_BANDS = [1000, 2000, 3000, 4000, 5000, 6000, 7000, 8000];
/** Air temperatures of the compensation table in °C, and the fuel in % that standard modules add there. */
export const COMP_T = [0, 10, 20, 30, 40, 50];
export const COMP_T_PADRAO = [8.1, 4.2, 0.7, -2.6, -5.8, -8.7];

/** Segment of `MAP_PTS` that holds a pressure: the points stand 0.25 bar apart up to 2 bar, then 0.5. */
export const trechoMap = (map: number): number =>
  map < 0 ? 0 : map < 2 ? 1 + Math.floor(map * 4) : Math.min(12, 5 + Math.floor(map * 2));

/** How far into its segment a pressure lies: 0 below the first point, beyond 1 above the last. */
export const fracaoMap = (map: number, i: number): number =>
  Math.max(0, map - MAP_PTS[i]) / (MAP_PTS[i + 1] - MAP_PTS[i]);

/** Value of a 14-point map at a fraction of a segment: the module reads three maps at the same place. */
export const noTrecho = (arr: readonly number[], i: number, fracao: number): number =>
  arr[i] + (arr[i + 1] - arr[i]) * fracao;

/** Value of a 14-point map: flat below the first point, on with the last slope above 4 bar. */
export function mapInterp(arr: readonly number[], map: number): number {
  const i = trechoMap(map);
  return noTrecho(arr, i, fracaoMap(map, i));
}

/** Value of a table by engine speed: flat below 1000 rpm and above the last band. */
export function bandInterp(arr: readonly number[], rpm: number): number {
  const x = clamp((rpm - 1000) / 1000, 0, arr.length - 1);
  const i = Math.floor(x);
  return i === x ? arr[i] : arr[i] + (arr[i + 1] - arr[i]) * (x - i);
}

/** Linear interpolation that goes on with the first and the last slope beyond both ends. */
export function tabInterp(xs: readonly number[], ys: readonly number[], x: number): number {
  let i = 0;
  while (i < xs.length - 2 && x > xs[i + 1]) i++;
  return ys[i] + ((ys[i + 1] - ys[i]) * (x - xs[i])) / (xs[i + 1] - xs[i]);
}

/** Entry of a per-gear table; 0 when it has none. */
export function porMarcha(tabela: readonly number[] | null | undefined, g: number): number {
  if (!tabela || tabela.length === 0) return 0;
  return tabela[clamp(Math.trunc(g), 0, tabela.length - 1)] || 0;
}

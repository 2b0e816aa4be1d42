import { abracadeira3, sil3 } from "../../../bay/fittings";
import { curva3, type MarcasSolido, type Ponto3, type Solido, vA, vN, vS } from "../../../renderer";
import { topoDe3 } from "../../engine-build";
import { alivio3 } from "../../hardware";
import type { ObraLinha } from "../inline-build";

/** The way of the charge air, from the compressor to the throttle. */
export interface Press3 {
  /** Radius of the pipes. */
  r: number;
  /** Compressor outlet, the point to which its pipe leaves straight, and the throttle's mouth. */
  saida: Ponto3;
  s1: Ponto3;
  B: Ponto3;
  dB: -1 | 1;
  rBoca: number;
  /** Sides of the compressor outlet and of the throttle. */
  sT: -1 | 1;
  sB: -1 | 1;
  /** The engine sits across in its bay. */
  transv: boolean;
  /** z at which pipes turn at the front of the bay. */
  zFr: number;
  /** Highest point of the valve cover. */
  yTampa: number;
  /** The owner wants the pipe over the cover, not around the back. */
  porCima: boolean;
  /** Lane beside the engine, away from the throttle. */
  livre: { x: number; y: number };
  /** The last points before the throttle, and the throttle itself. */
  chega: Ponto3[];
}

const lado = (x: number): -1 | 1 => (x < 0 ? -1 : 1);

export function comecaPress(o: ObraLinha): Press3 | null {
  const { b, F, P, arr, topo, hw, turbo, cen, rotor, saida, corpoB: B, dirSaida, dB = 1, rBoca = 4.8 } = o;
  if (!saida || !B || !(turbo || cen)) return null;
  const r = cen ? 2.4 : Math.max(2.4, 0.3 * Math.min(19, 0.15 * rotor));
  const dir: Ponto3 = cen || turbo?.bi || !dirSaida ? [0, 0.55, 0.83] : dirSaida;
  const sB = lado(B[0]);
  const yTampa = topoDe3(P, (p) => p.cat === "tampa" || p.grupo === "cumeeira", topo + 4);
  return {
    ...{ r, saida, B, dB, rBoca, sB, yTampa },
    s1: vA(saida, [3.6 * dir[0], 3.6 * dir[1], 3.6 * dir[2]]),
    sT: lado(saida[0]),
    transv: !!arr?.transv,
    zFr: arr?.Zfr ?? (F.grande ? 50 : 40),
    porCima: b.pressCaminho === "cima",
    livre: { x: -sB * (hw + 9.8), y: Math.max(topo + 5.5, B[1] + 2.5) },
    chega: [vA(B, [0, 0.6, 9 * dB]), B],
  };
}

const IC: MarcasSolido = { cat: "ic" };

/** A charge pipe. */
export const canoPress = ({ add }: ObraLinha, { r }: Press3, pontos: readonly Ponto3[], passos = 4, grupo?: string) =>
  add(curva3(pontos, r, "cromo", grupo ? { ...IC, grupo } : IC, passos));

/** A bent silicone coupler with a clamp at each end. */
export function mangotePress({ add }: ObraLinha, { r }: Press3, pontos: readonly Ponto3[]): void {
  const tubos: Solido[] = curva3(pontos, r + 0.45, sil3(), { ...IC, grupo: "luva" }, 3);
  const n = pontos.length - 1;
  const cinta = (de: Ponto3, para: Ponto3) => {
    const d = vN(vS(para, de));
    return abracadeira3(vA(de, [0.9 * d[0], 0.9 * d[1], 0.9 * d[2]]), d, r + 0.75, 0.8, { ...IC, grupo: "abrac" });
  };
  add(tubos, cinta(pontos[0], pontos[1]), cinta(pontos[n], pontos[n - 1]));
}

/** The blow-off valve on top of a pipe; a diesel has no throttle that would need it. */
export function alivioPress({ add, dz }: ObraLinha, { r }: Press3, cano: Ponto3): void {
  if (!dz) alivio3(add, vA(cano, [0, r + 0.2, 0]));
}

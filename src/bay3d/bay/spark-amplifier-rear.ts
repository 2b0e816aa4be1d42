import { type Caixa3, type Ponto3, suave3 } from "../renderer";
import type { Folga3 } from "./clearance";
import { COFRE_TRAS } from "./shell/rear-bay";
import { type Amp3, cabeAmp3, caixaAmp3, fiosAmp3, type LugarAmp3, presilha3, SEM_AMP } from "./spark-amplifier-parts";

const H: Ponto3 = [5.2, 2.2, 1.2];
/** Planes of the box and of the loom, from the bulkhead. */
const FRENTE_CAIXA = 1.25;
const FRENTE_FIO = 2.9;

const FAIXAS = [34.6, 36, 33.2, 37.4, 32];
const ALTURAS = [3.4, 5, 6.6, 2.2, 8.2, 10];
const ENTRADAS = [-1.6, -3.2, 0, 1.6];
const SUBIDAS = [0.9, 2.4, 0.2, 4];

interface Rota {
  linha: Ponto3[];
  topos: Ponto3[];
  fila: Ponto3[];
  /** Where a clip holds it on the side wall. */
  presilha: Ponto3;
}

/** The amplifier behind the cabin: one loom around each side of the engine, or nothing at all. */
export function ampIgnTras3(folga: Folga3, canais: number, bobinas: readonly Caixa3[]): Amp3 {
  const lugar = (x: number, y: number): LugarAmp3 => ({
    x,
    y,
    z: COFRE_TRAS.Zt + FRENTE_CAIXA,
    h: H,
    c: x >= 0 ? 1 : -1,
    canais,
  });
  const L = [10.2, 7.6, 5]
    .flatMap((y) => [22, -22, 16, -16, 28, -28, 10, -10].map((x) => lugar(x, y)))
    .find((l) => cabeAmp3(folga, l, 1.9));
  if (!L) return SEM_AMP;

  const rotas: Rota[] = [];
  for (const [k, s] of [L.c, -L.c].entries()) {
    const fila = bobinas
      .filter((p) => p.fila === s)
      .map(({ c, h }): Ponto3 => [c[0], c[1] + h[1], c[2]])
      .sort((p, q) => p[2] - q[2]);
    if (!fila.length) continue;
    const rota = procuraRota(folga, L, fila, k, s);
    if (!rota) return SEM_AMP;
    rotas.push(rota);
  }
  if (!rotas.length) return SEM_AMP;
  return {
    caixa: [...caixaAmp3(L), ...rotas.map((r) => presilha3(r.presilha, [1.3, 0.75, 0.45]))],
    fios: rotas.flatMap((r) => fiosAmp3(r.linha, r.fila, r.topos)),
  };
}

/** From coil to coil; around a carburettor that stands between two of them, on the outer side. */
function deBobinaEmBobina(folga: Folga3, topos: readonly Ponto3[], s: number): Ponto3[] {
  return topos.flatMap((p, i) => {
    const antes = topos[i - 1];
    if (!antes || !folga.barra([antes, p], 0.3)) return [p];
    const volta = (fora: number): Ponto3[] => [antes, p].map(([x, y, z]) => [x + s * fora, y, z]);
    const d = [3, 4.5, 6, 7.5, 9].find((fora) => !folga.barra(suave3([antes, ...volta(fora), p], 3), 0.3));
    return d ? [...volta(d), p] : [p];
  });
}

/** Row 0 lies on the box's own side; row 1 loops around the box's end to the other one. */
function procuraRota(folga: Folga3, { x, y, c }: LugarAmp3, fila: Ponto3[], k: number, s: number): Rota | null {
  const zP = COFRE_TRAS.Zt + FRENTE_FIO;
  const erguidos = (v: number): Ponto3[] => fila.map(([px, py, pz]) => [px, py + v, pz]);
  const topos = erguidos([0.9, 1.5, 2.1, 2.8, 3.6].find((v) => !folga.barra(erguidos(v), 0.38)) ?? 3.6);
  const [P0] = topos;
  const pelasBobinas = deBobinaEmBobina(folga, topos, s);
  const xC = x + c * (H[0] + 1.2);
  const fios = k ? [y + H[1] + 1.3, y - H[1] - 1.3, y + H[1] + 2.4, y - H[1] - 2.6] : [y, y + 1.3, y - 1.3];

  const comeco = (yW: number, xL: number): Ponto3[] =>
    k
      ? [
          [xC - 0.4 * c, y + 0.9, zP],
          [xC + 0.9 * c, y + 0.6 * (yW - y), zP + 0.2],
          [xC - 0.6 * c, yW, zP],
          [x - c * (H[0] + 2), yW, zP],
        ]
      : [
          [xC - 0.4 * c, y, zP],
          [(xC + c * xL) / 2, yW, zP],
        ];
  // Coils under a wide carburettor: the loom goes in beneath it.
  let quase: Rota | null = null;
  for (const yW of fios) {
    for (const xL of FAIXAS) {
      const inicio = comeco(yW, xL);
      for (const yL of ALTURAS) {
        const cabeca: Ponto3[] = [...inicio, [s * (xL - 2.2), yW, zP], [s * xL, yW + 0.35 * (yL - yW), zP + 2.4]];
        // What follows doesn't change the way along the bulkhead.
        if (folga.barra(suave3(cabeca, 3).slice(0, 3 * inicio.length + 1), 0.3)) continue;
        for (const dz of ENTRADAS) {
          const zE = P0[2] + dz;
          for (const sobe of SUBIDAS) {
            const linha: Ponto3[] = [
              ...cabeca,
              [s * xL, yL, zP + 0.55 * (zE - zP)],
              [s * xL, yL, zE - 1.2],
              [(s * xL + P0[0]) / 2, Math.max(yL, P0[1]) + sobe, zE],
              ...pelasBobinas,
            ];
            const rota: Rota = { linha, topos, fila, presilha: [s * 39.7, yL, zE - 1.2] };
            if (!folga.barra(suave3(linha, 3), 0.3)) return rota;
            quase ??= folga.barra(suave3(linha.slice(0, cabeca.length + 2), 3), 0.3) ? null : rota;
          }
        }
      }
    }
  }
  return quase;
}

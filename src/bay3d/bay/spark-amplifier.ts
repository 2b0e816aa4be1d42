import { CARS, part } from "../../catalogue";
import type { Build } from "../../core";
import { type Caixa3, type Ponto3, segue3, type Solido } from "../renderer";
import { vaoCofre } from "./bay-size";
import { chassiTubular3 } from "./cooling";
import { ehPiso3, Folga3 } from "./clearance";
import { ampIgnTras3 } from "./spark-amplifier-rear";
import { caixaAmp3, cabeAmp3, fiosAmp3, type LugarAmp3, presilha3, SEM_AMP, type Amp3 } from "./spark-amplifier-parts";

/** Front bay: centre and half sizes of the box, and the places along the firewall that it tries. */
export function ampIgnGeo(id: string, b: Build): { y: number; z: number; h: Ponto3; xs: number[] } {
  const { g, X, Zt } = vaoCofre(id, b);
  // A tube frame has no firewall: the box sits on the engine plate, lower and farther forwards.
  const tubular = chassiTubular3(id);
  return {
    y: tubular ? -10.4 : g ? 0.6 : 9.6,
    z: Zt + (tubular ? 2.9 : 1.25),
    h: g ? [5.6, 1.9, 1.2] : [5.2, 2.2, 1.2],
    xs: [42, 36, 48, 30, 54].map((d) => X - d),
  };
}

/** Room that the loom keeps around its axis. */
const FOLGA_FIO = 0.38;

/** The first of some choices that leads past everything; the last resort without any. */
const primeiro = (opcoes: readonly number[], serve: (v: number) => boolean, senao: number): number =>
  opcoes.find(serve) ?? senao;

/** The spark amplifier on the firewall, and its wires to the coils, which move with the engine. */
export function ampIgn3(id: string, b: Build, vao: readonly Solido[], motor: readonly Solido[]): Amp3 {
  if (!b.ampIgn || b.ampIgn === "nao" || b.ign !== "bobinas" || b.falta?.includes("motor")) return SEM_AMP;
  const canais = part("ampIgn", b.ampIgn)?.canais;
  if (!canais) return SEM_AMP;
  const bobinas = motor
    .filter((p): p is Caixa3 & { bob: number } => p.t === "box" && p.bob != null)
    .sort((p, q) => p.bob - q.bob);
  if (!bobinas.length) return SEM_AMP;
  const folga = new Folga3([...vao, ...motor].filter((p) => p.bob == null && !ehPiso3(p)));
  if (CARS[id]?.pos === "traseira") return ampIgnTras3(folga, canais, bobinas);

  const topo = (p: Caixa3): Ponto3 => segue3(p.c, p.ax[1], p.h[1]);
  const duas = bobinas.some((p) => p.fila);
  const filas = duas
    ? [bobinas.filter((p) => (p.fila ?? 0) < 0).map(topo), bobinas.filter((p) => (p.fila ?? 0) > 0).map(topo)]
    : [bobinas.map(topo)];
  const xMed = duas ? -1 : filas[0].reduce((soma, p) => soma + p[0], 0) / filas[0].length;
  const { y, z, h, xs } = ampIgnGeo(id, b);
  const lado = xMed >= 2 ? 1 : -1;
  const lugar = (x: number): LugarAmp3 => ({ x, y, h, z, c: duas || xMed >= x ? 1 : -1, canais });
  const x = [...xs.map((v) => v * lado), ...xs.map((v) => -v * lado)].find((v) => cabeAmp3(folga, lugar(v), 0.7));
  if (x == null) return SEM_AMP;

  const caixa = caixaAmp3(lugar(x));
  const fios: Solido[] = [];
  filas.forEach((fila, k) => {
    if (!fila.length) return;
    const { linha, topos, presilhas } = rotaDaFila(folga, lugar(x), fila, k, duas);
    fios.push(...fiosAmp3(linha, fila, topos));
    caixa.push(...presilhas);
  });
  return { caixa, fios };
}

/** From the box along the firewall, over to the engine and from coil to coil. */
function rotaDaFila(folga: Folga3, L: LugarAmp3, fila: Ponto3[], k: number, duas: boolean) {
  const { x, y, h, z, c } = L;
  const livre = (...pontos: Ponto3[]): boolean => !folga.barra(pontos, FOLGA_FIO);
  const zP = z + 1.65;
  const xC = x + c * (h[0] + 1.2);
  const vao = (i: 0 | 2): number => Math.max(...fila.map((p) => p[i])) - Math.min(...fila.map((p) => p[i]));
  const aoComprido = vao(2) > vao(0);
  fila.sort(aoComprido ? (p, q) => p[2] - q[2] : (p, q) => Math.abs(p[0] - x) - Math.abs(q[0] - x));

  const erguidos = (v: number): Ponto3[] => fila.map(([px, py, pz]) => [px, py + v, pz]);
  const topos = erguidos(primeiro([0.9, 1.5, 2.1, 2.8, 3.6, 4.6, 6], (v) => livre(...erguidos(v)), 6));
  const [P0] = topos;
  const xAte = duas ? 0.3 * P0[0] : P0[0];
  const alturas = [0, 1.3, -1.3, 2.6, 3.9, 5.2, 6.5, 7.8, 9.1, 10.4].map((d) => y + d + 1.15 * k);
  const yF = primeiro(alturas, (v) => livre([xC, v, zP], [xAte, v, zP]), y);
  const xJ = duas || aoComprido ? xAte : xC + 0.6 * (P0[0] - xC);
  const E: Ponto3 = [xJ, yF, z + 2.05];
  const arco = (a: number): Ponto3 => [(xJ + P0[0]) / 2, Math.max(yF, P0[1]) + a, (zP + P0[2]) / 2];
  const M = arco(primeiro([0, 2, 4, 6, 9, 12, 16], (a) => livre(E, arco(a), P0), 16));
  const em = (t: number): number => xC + t * (xJ - xC);
  const linha: Ponto3[] = [[xC - 0.4 * c, y + 0.9 * k, zP], [em(0.3), yF, zP], [em(0.8), yF, zP], E, M, ...topos];
  const presilhas =
    Math.abs(xJ - xC) > 5 ? [0.3, 0.8].map((t) => presilha3([em(t), yF, z + 0.2], [0.45, 0.75, 1.45])) : [];
  return { linha, topos, presilhas };
}

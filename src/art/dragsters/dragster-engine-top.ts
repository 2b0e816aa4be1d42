import type { Contexto } from "../../platform";
import { pxDisco, pxLinha } from "../../shell";
import type { ArteDragster } from "../art-records";
import { pxA } from "../drawing/primitives";

// What stands on the dragster's engine instead of the blower that its art shows.

export const DRG_COR = {
  cont: "#0e0d12",
  esc: "#3b3b43",
  meio: "#63636b",
  claro: "#8d8d95",
  luz: "#b9b9c1",
} as const;

/** A surface with the size of its details. */
interface Pincel {
  g: Contexto;
  /** A size in art pixels, at least 1, and a signed distance. */
  q: (n: number) => number;
  s: (n: number) => number;
}

function drgCaixa({ g, q }: Pincel, x: number, y: number, w: number, h: number, cor: string, luz?: string): void {
  const o = q(2);
  pxA(g, x - o, y - o, w + 2 * o, h + 2 * o, DRG_COR.cont);
  pxA(g, x, y, w, h, cor);
  if (luz) pxA(g, x, y, w, Math.max(q(2), Math.round(0.3 * h)), luz);
}

/** A compressor housing seen from its inlet; `saida` false: nothing leaves it to the right. */
function drgCaracol(p: Pincel, cx: number, cy: number, r: number, saida: boolean): void {
  const { g, q } = p;
  const { cont, esc, meio, claro, luz } = DRG_COR;
  const disco = (raio: number, cor: string, dx = 0, dy = 0): void => pxDisco(g, cx - dx, cy - dy, raio, cor);
  disco(r + q(2), cont);
  disco(r, meio);
  disco(Math.round(0.62 * r), claro, Math.round(0.2 * r), Math.round(0.25 * r));
  disco(Math.round(0.46 * r), cont);
  disco(Math.round(0.34 * r), esc);
  disco(Math.max(1, Math.round(0.12 * r)), luz);
  if (saida) {
    const x = cx + r - q(2);
    drgCaixa(p, x, cy - Math.round(0.55 * r), q(12), Math.round(1.1 * r), meio, claro);
    pxA(g, x + q(8), cy - Math.round(0.35 * r), q(4), Math.round(0.7 * r), cont);
  }
}

function drgCano({ g, q }: Pincel, pontos: readonly (readonly [number, number])[], e: number): void {
  const traca = (cor: string, w: number, sobe = 0): void => {
    for (let i = 1; i < pontos.length; i++) {
      const [[x0, y0], [x1, y1]] = [pontos[i - 1], pontos[i]];
      pxLinha(g, x0, y0 - sobe, x1, y1 - sobe, cor, w);
    }
  };
  traca(DRG_COR.cont, e + 2 * q(2));
  traca(DRG_COR.meio, e);
  traca(DRG_COR.claro, Math.max(q(2), Math.round(0.4 * e)), Math.round(0.2 * e));
}

/** Plenum with four velocity stacks. */
function cornetas(p: Pincel, x0: number, x1: number, topo: number): void {
  const { g, q } = p;
  const { cont, esc, meio, claro, luz } = DRG_COR;
  drgCaixa(p, x0 + q(10), topo - q(8), x1 - x0 - q(20), q(8), esc, meio);
  for (let i = 0; i < 4; i++) {
    const x = x0 + q(16) + Math.round((i * (x1 - x0 - q(44))) / 3);
    drgCaixa(p, x, topo - q(30), q(12), q(22), claro, luz);
    drgCaixa(p, x - q(4), topo - q(36), q(20), q(6), luz);
    pxA(g, x + q(2), topo - q(36), q(8), q(3), cont);
  }
}

/** Turbochargers over the middle of the engine: place, radius, top and thickness of the pipe under each. */
const TURBINAS = {
  turbo: [{ x: -6, y: 40, r: 26, cano: [-8, 26], e: 14 }],
  biturbo: [-36, 20].map((x) => ({ x, y: 32, r: 19, cano: [x, 22], e: 12 })),
} as const;

/** Takes the blower off the engine layer and puts another top on it. */
export function topoDoMotor(g: Contexto, { w, motor, escala = 1 }: ArteDragster, variacao: string): void {
  const q = (n: number): number => Math.max(1, Math.round(n * escala));
  const s = (n: number): number => Math.round(n * escala);
  const p: Pincel = { g, q, s };
  const [x0, y0, x1] = motor.tampa;
  const [cx0, cy0, cx1, cy1] = motor.correia;
  const xm = Math.round((x0 + x1) / 2);
  const topo = y0 - q(2);
  g.clearRect(0, 0, w, y0 - 1);
  g.clearRect(cx0 - q(4), 0, cx1 - cx0 + q(12), Math.round((cy0 + cy1) / 2));
  if (variacao === "aspirado") {
    cornetas(p, x0, x1, topo);
    return;
  }
  drgCaixa(p, x0 + q(18), topo - q(14), x1 - x0 - q(36), q(14), DRG_COR.meio, DRG_COR.claro);
  if (variacao === "centrifugo") {
    // It sits on the belt drive and blows through a pipe over the engine.
    const [sx, sy] = [Math.round((cx0 + cx1) / 2), cy0 + q(6)];
    const alto = topo - q(26);
    const volta = [
      [sx - q(4), sy - q(16)],
      [sx - q(4), alto],
      [xm + q(20), alto],
      [xm + q(20), topo - q(12)],
    ] as const;
    drgCano(p, volta, q(10));
    drgCaracol(p, sx, sy, q(18), false);
    return;
  }
  for (const {
    x,
    y,
    r,
    cano: [xc, yc],
    e,
  } of TURBINAS[variacao === "biturbo" ? "biturbo" : "turbo"]) {
    const desce = [
      [xm + s(xc), topo - q(yc)],
      [xm + s(xc), topo - q(14)],
    ] as const;
    drgCano(p, desce, q(e));
    drgCaracol(p, xm + s(x), topo - q(y), q(r), true);
  }
}

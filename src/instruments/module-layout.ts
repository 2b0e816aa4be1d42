import type { RetPainel } from "./panel-records";
import type { CampoTelaRq, TelaRq } from "./module-fields";

/** The case: bezel, logo band above the display and plate band under it, px. */
export interface LayoutCaixa {
  gx: number;
  gy: number;
  gw: number;
  gh: number;
  topo: number;
  pe: number;
  dx: number;
  dy: number;
  dw: number;
  dh: number;
}

export interface CelaModulo extends RetPainel {
  k: CampoTelaRq;
}

export interface LayoutModulo extends LayoutCaixa {
  /** The tall form of dyno and editor. */
  alto: boolean;
  b: number;
  /** Text unit. */
  u: number;
  /** Foot of the header row, between the grid's rows, top of the key row, top of the grid. */
  yA: number;
  yB: number;
  yC: number;
  yG: number;
  /** Gear, speed, rpm, large value. */
  col: readonly number[];
  graf: RetPainel;
  grade: readonly CelaModulo[];
  /** Lambda or exhaust temperature: its value, size and label. */
  lam: { x: number; y: number; px: number; rx: number; ry: number };
}

const { round, floor, max, min } = Math;

/** Narrower than this, width over height, is the tall form. */
const ASP_ALTO = 1.9;

function caixa(W: number, H: number, alto: boolean): LayoutCaixa & { b: number } {
  const b = max(4, round(0.055 * H));
  const gw = W - 2 * b;
  const gh = H - 2 * b;
  const topo = round(gh * (alto ? 0.085 : 0.1));
  const pe = round(gh * (alto ? 0.105 : 0.14));
  const lado = round(0.025 * gw);
  return { b, gx: b, gy: b, gw, gh, topo, pe, dx: b + lado, dy: b + topo, dw: gw - 2 * lado, dh: gh - topo - pe };
}

/** Text units that the rows of the tall form need one under the other. */
const U_ALTO = 133;

/** Where everything on a screen of W × H px is. */
export function layoutModulo(W: number, H: number, _turbo: boolean, cfg: TelaRq): LayoutModulo {
  const alto = W / H < ASP_ALTO;
  const c = caixa(W, H, alto);
  const { dx, dy, dw, dh } = c;
  const u = alto ? min(dh / U_ALTO, dw / 280) : dh / 94;
  const yA = dy + round(alto ? 41 * u : 0.37 * dh);
  const yC = dy + (alto ? dh - round(17 * u) : round(0.84 * dh));
  const yG = alto ? yA + round(31 * u) : yA;
  const yB = alto ? yG + round((yC - yG) / 2) : dy + round(0.63 * dh);
  const graf = alto
    ? { x: dx + round(4 * u), y: yA + round(5 * u), w: dw - round(8 * u), h: yG - yA - round(6 * u) }
    : { x: dx + round(4 * u), y: yA + round(4 * u), w: round(0.47 * dw), h: yB - yA - round(6 * u) };
  const x0 = dx + round((alto ? 0.36 : 0.52) * dw);
  const cw = floor((dx + dw - x0) / 3);
  const cela = (k: CampoTelaRq, i: number): CelaModulo => {
    const [y, fim] = i < 3 ? [yG, yB] : [yB, yC];
    return { k, x: x0 + (i % 3) * cw, y, w: cw, h: fim - y };
  };
  return {
    ...c,
    alto,
    u,
    yA,
    yB,
    yC,
    yG,
    col: [0, 0.15, 0.4, 0.7].map((f) => dx + round(f * dw)),
    graf,
    grade: cfg.grade.map(cela),
    lam: alto
      ? { x: dx + 6 * u, y: yC - 6 * u, px: 34 * u, rx: dx + 3 * u, ry: yG + 10 * u }
      : { x: dx + 18 * u, y: yC - 3 * u, px: 23 * u, rx: dx + 3 * u, ry: yC - 3 * u },
  };
}

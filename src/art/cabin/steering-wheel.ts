import type { Contexto } from "../../platform";
import { clareia, escurece, linhaA, pxA } from "../drawing/primitives";

/** A steering wheel that can be fitted. */
export interface VolanteInt {
  escala: number;
  /** Colour of the mark at the top of the rim. */
  marca?: string;
  engateRapido?: boolean;
  aro: string;
  /** Angles, width and colours of the spokes: as they stand, and under the driver's hands. */
  raios: { em: readonly number[]; larg: number; cor: string; forte: string };
}

const DOIS_RAIOS = { em: [-1.57, 1.57], larg: 2, cor: "#1c1d24", forte: "#2b2d37" };
const TRES_RAIOS = { em: [-1.57, 1.57, 3.14], larg: 1, cor: "#9aa0aa", forte: "#c3c8d2" };

export const VOLANTE_INT: Readonly<Record<string, VolanteInt>> = {
  serie: { escala: 1, aro: "#4a4d5a", raios: DOIS_RAIOS },
  esportivo: { escala: 0.88, marca: "#c8201a", aro: "#3a3c47", raios: TRES_RAIOS },
  competicao: { escala: 0.78, marca: "#e0b02a", engateRapido: true, aro: "#45413c", raios: TRES_RAIOS },
};

export const volanteDe = (id: string | undefined): VolanteInt =>
  id && Object.hasOwn(VOLANTE_INT, id) ? VOLANTE_INT[id] : VOLANTE_INT["serie"];

/** The rim seen from the side: a tilted ellipse with these radii at scale 1. */
const RAIO_LONGO = 9.2;
const RAIO_CURTO = 3.2;
const PRETO = "#0b0a10";

type Ponto = [x: number, y: number];

const noAro = (cx: number, cy: number, a: number, b: number, th: number): Ponto => [
  Math.round(cx + a * Math.cos(th) * 0.34 + b * Math.sin(th) * 0.94),
  Math.round(cy - a * Math.cos(th) * 0.94 + b * Math.sin(th) * 0.34),
];

/** Point of the rim, `th` rad from its top towards the driver's side of the car. */
export const pontoDoAro = (cx: number, cy: number, k: number, th: number): Ponto =>
  noAro(cx, cy, RAIO_LONGO * k, RAIO_CURTO * k, th);

/** The wheel's rim and column; with a rim colour it stands out in front of a driver. */
export function volanteDeLado(g: Contexto, cx: number, cy: number, e: number, aro?: string | null): void {
  const a = RAIO_LONGO * e;
  const b = RAIO_CURTO * e;
  const arco = (sobra: number, cor: string, passos: number, de = 0, ate = 2 * Math.PI): void => {
    for (let i = 0; i <= passos; i++) {
      const [x, y] = noAro(cx, cy, a + sobra, b + sobra, de + ((ate - de) * i) / passos);
      pxA(g, x, y, 1, 1, cor);
    }
  };
  linhaA(g, cx + 1, cy, cx + Math.round(11 * e), cy + Math.round(4 * e), "#16171d", 2);
  if (!aro) {
    for (const sobra of [0, -0.8]) arco(sobra, PRETO, 96);
    arco(-0.4, "#7b808c", 47, -1.75, 0.55);
    return;
  }
  for (const sobra of [1, 0.5]) arco(sobra, PRETO, 128);
  for (const sobra of [0, -0.8]) arco(sobra, escurece(aro, 0.68), 96, -Math.PI, 0);
  for (const sobra of [0, -0.8]) arco(sobra, aro, 96, 0, Math.PI);
  arco(-0.3, clareia(aro, 0.5), 40, 0.1, 1.5);
  arco(-0.3, clareia(aro, 0.16), 30, -1.3, -0.2);
}

/** The mark at the top of the rim, by which a turn is seen. */
export function marcaDoVolante(g: Contexto, [x, y]: Ponto, { marca }: VolanteInt): void {
  if (marca) pxA(g, x - 1, y - 1, 2, 2, marca);
}

/** A fitted steering wheel, turned by `giro` rad; `forte` under the driver's hands. */
export function volanteNaJanela(
  g: Contexto,
  cx: number,
  cy: number,
  e: number,
  id: string | undefined,
  giro = 0,
  forte = false,
): void {
  const v = volanteDe(id);
  const k = e * v.escala;
  for (const th of v.raios.em) {
    const [x, y] = pontoDoAro(cx, cy, k, th + giro);
    linhaA(g, cx, cy, cx + (x - cx) * 0.9, cy + (y - cy) * 0.9, forte ? v.raios.forte : v.raios.cor, v.raios.larg);
  }
  volanteDeLado(g, cx, cy, k, forte ? v.aro : null);
  marcaDoVolante(g, pontoDoAro(cx, cy, k, giro), v);
  if (v.engateRapido) pxA(g, Math.round(cx) + 1, Math.round(cy) - 1, 2, 2, "#b8bec8");
}

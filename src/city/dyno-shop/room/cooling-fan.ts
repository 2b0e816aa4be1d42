/*
 * Draws the fan as a sprite chosen by the floor distance and the blade position. The blades' angle
 * is reduced to one of a few steps within a single blade gap, since a turn by a whole gap looks
 * the same. The painters work with the middle of the face at (0, 0) and must run in the order
 * foot, drum, blades, guard, because each covers part of the one before.
 */
import type { Contexto } from "../../../platform";
import { pxAnel, pxDisco, pxText } from "../../../shell";
import { type Ponto, poligono, pxR, sprHD } from "../../art";

const RAIO = 24;
const PAS = 5;
/** Positions between one blade and the next that have a picture. */
const QUADROS = 10;
const PASSO = (2 * Math.PI) / PAS;

/** The fan's face is so far from the left and the upper edge of its sprite. */
const [CX, CY] = [28, 28];
/**
 * Wide enough for the drum, whose back edge reaches 35 px right of the face's middle, after the 28
 * px on the left.
 */
const W = 66;

/**
 * `chao` is counted from the middle of the face here, not from the top of the stage.
 */
function pe(g: Contexto, chao: number): void {
  const base = chao - 7;
  pxR(g, -4, 8, 9, base - 8, "#121216");
  pxR(g, -3, 8, 7, base - 8, "#2e323a");
  pxR(g, -3, 8, 1.5, base - 8, "#4a505c");
  pxR(g, -24, base, 52, 5, "#121216");
  pxR(g, -23, base + 0.5, 50, 3.5, "#2e323a");
  pxText(g, "PISTARRA", 2, base + 1, "#e2661f", 0.5, "center");
  for (const x of [-19, 23]) {
    pxDisco(g, x, chao - 1.5, 2.5, "#0c0c12");
    pxR(g, x - 0.5, chao - 2, 1, 1, "#5a5f6c");
  }
}

/**
 * Two discs 10 px apart with a box between them give a drum seen at an angle. The front disc comes
 * last and hides the box's left edge.
 */
function tambor(g: Contexto): void {
  pxDisco(g, 10, 0, RAIO + 1, "#121216");
  pxDisco(g, 10, 0, RAIO, "#9a3a0c");
  pxR(g, 0, -RAIO - 1, 10, 2 * RAIO + 2, "#121216");
  pxR(g, 0, -RAIO, 10, 2 * RAIO, "#c84e14");
  pxR(g, 0, -RAIO, 10, 2, "#f08a3a");
  pxR(g, 0, RAIO - 3, 10, 3, "#8a3008");
  for (let k = -RAIO + 6; k < RAIO - 4; k += 7) pxR(g, 2, k, 6, 2.5, "#14131c");
  pxDisco(g, 0, 0, RAIO + 1, "#121216");
  pxDisco(g, 0, 0, RAIO, "#e2661f");
  pxAnel(g, 0, 0, RAIO - 1, RAIO, "#ff9a4a", -2.8, -0.6);
  pxDisco(g, 0, 0, RAIO - 4, "#0e0d12");
  pxDisco(g, 0, 0, RAIO - 5, "#16151c");
}

/**
 * A wedge: the centre followed by seven points on the arc, both ends included.
 */
const setor = (r: number, de: number, ate: number): Ponto[] => [
  [0, 0],
  ...Array.from({ length: 7 }, (_, i): Ponto => {
    const a = de + ((ate - de) * i) / 6;
    return [r * Math.cos(a), r * Math.sin(a)];
  }),
];

function pas(g: Contexto, ang: number): void {
  for (let k = 0; k < PAS; k++) {
    const a = ang + PASSO * k;
    poligono(g, "#4a505c", setor(RAIO - 7, a - 0.3, a + 0.34));
    poligono(g, "#6a7080", setor(RAIO - 7, a - 0.3, a - 0.08));
    pxR(g, Math.round((RAIO - 9) * Math.cos(a)), Math.round((RAIO - 9) * Math.sin(a)), 1.5, 1.5, "#e2661f");
  }
}

function grade(g: Contexto): void {
  for (const r of [8, 14]) pxAnel(g, 0, 0, r, r + 0.5, "#3a3f4c");
  for (let k = -RAIO + 6; k <= RAIO - 6; k += 5) {
    // Half the chord of a circle of radius 19, so the bars end at the rim. The outermost bar, at k
    // = -18, gives about 6; a |k| above 19 would make the root NaN.
    const h = Math.sqrt((RAIO - 5) ** 2 - k * k);
    pxR(g, k, -h, 1, 2 * h, "rgba(70,76,90,.85)");
  }
  pxDisco(g, 0, 0, 4, "#121218");
  pxDisco(g, 0, 0, 2.5, "#e2661f");
  pxR(g, -1, -1.5, 1, 1, "#ffb27a");
}

/** The cooling fan, its face at (fx, fy), on the floor line `chao`, its blades at the angle `ang`. */
export function ventiladorDino(g: Contexto, fx: number, fy: number, chao: number, ang: number): void {
  // The second remainder brings negative angles into 0 to 1. A quarter gap backwards gives -0.25,
  // then 0.75, and so picture 7 of 0 to 9.
  const volta = (((ang / PASSO) % 1) + 1) % 1;
  const quadro = Math.floor(volta * QUADROS);
  const pes = chao - fy;
  const h = CY + pes + 2;
  // The key holds both values that the picture depends on. Anything else that the painters come to
  // read has to go into it as well.
  const spr = sprHD(`ventilador do dino|${pes}|${quadro}`, W, h, (p) => {
    p.translate(CX, CY);
    pe(p, pes);
    tambor(p);
    pas(p, (quadro / QUADROS) * PASSO);
    grade(p);
  });
  g.drawImage(spr, Math.round(fx - CX), fy - CY, W, h);
}

import { arredonda } from "../../core";
import { type Contexto, canvasDe, hexRgb, K, lumi, type Tela, tabelaDeArte } from "../../platform";
import { pxAnel, pxDisco, pxLinha } from "./primitives";
import { pxText } from "./text";

/** Every dial sweeps clockwise over the top, from the lower left to the lower right. */
export const A0 = 0.75 * Math.PI;
export const A1 = 2.25 * Math.PI;

/** A dial face, drawn once. */
export interface Face {
  c: Tela;
  /** Centre of the dial from the face's corner, in scene units. */
  cx: number;
  cy: number;
  /** Angle of a value. */
  ang: (v: number) => number;
  /** Face pixels per scene unit. */
  Q: number;
}

/** Every face drawn so far. Rebuilding the art empties it. */
export const FACES = tabelaDeArte<Face>("mostradores");

/** The face kept under a key, drawn on the first request. A key always belongs to one maker. */
export function faceGuardada<F extends Face>(chave: string, desenha: () => F): F {
  let f = FACES.get(chave) as F | undefined;
  if (!f) FACES.set(chave, (f = desenha()));
  return f;
}

/** An empty face for a dial of radius r scene units; `c` is the centre and `R` the radius in face pixels. */
export function telaDeFace(r: number): { tela: Tela; g: Contexto; c: number; R: number } {
  const lado = (2 * r + 9) * K;
  const [tela, g] = canvasDe(lado, lado);
  return { tela, g, c: (r + 4) * K, R: r * K };
}

export function desenhaFace(g: Contexto, f: Face, x: number, y: number): void {
  g.drawImage(f.c, x, y, f.c.width / f.Q, f.c.height / f.Q);
}

/** From value to angle over the whole sweep; values off the scale go past its ends. */
export const escalaDe =
  (minimo: number, max: number) =>
  (v: number): number =>
    A0 + ((v - minimo) / (max - minimo)) * (A1 - A0);

/** Line along the ray of an angle, between two radii. */
export function raio(
  g: Contexto,
  cx: number,
  cy: number,
  a: number,
  de: number,
  ate: number,
  cor: string,
  w: number,
): void {
  const c = Math.cos(a);
  const s = Math.sin(a);
  pxLinha(g, cx + c * de, cy + s * de, cx + c * ate, cy + s * ate, cor, w);
}

export type Faixa = readonly [de: number, ate: number, cor: string];

export interface EstiloFace {
  /** Colours of the face and of its numbers. */
  fundo?: string;
  num?: string;
  /** Pixel sizes of the numbers and of the label. */
  fonte?: number;
  fonteRot?: number;
  /** Height of the label: share of the radius below the centre. */
  rotY?: number;
}

const PI = Math.PI;

function aro(g: Contexto, c: number, R: number, fundo: string, claro: boolean): void {
  pxDisco(g, c, c, R + 7, "#1a1a1e");
  pxAnel(g, c, c, R + 2, R + 7, "#7a7a7a");
  pxAnel(g, c, c, R + 3, R + 6, "#a9a9a9", 0.95 * PI, 1.8 * PI);
  pxAnel(g, c, c, R + 4, R + 5, "#dcdcdc", 1.1 * PI, 1.55 * PI);
  pxAnel(g, c, c, R + 3, R + 6, "#4a4a4e", 0.05 * PI, 0.75 * PI);
  pxDisco(g, c, c, R + 1, "#050506");
  pxDisco(g, c, c, R, fundo);
  if (claro) pxAnel(g, c, c, R - 1, R, "#cfcac0");
  else for (let r = R - 1; r > 0.3 * R; r -= 3) pxAnel(g, c, c, r, r, "#121218", 1.1 * PI, 1.6 * PI);
}

/** The classic dial: major marks every `passo`, their numbers divided by `divNum`. */
export function faceRelogio(
  chave: string,
  r: number,
  max: number,
  passo: number,
  rotulo: string,
  faixa: readonly Faixa[] | null,
  divNum: number,
  minimo = 0,
  est: EstiloFace = {},
): Face {
  const id = chave + r + ":" + max + ":" + (faixa ?? []).join(",") + minimo + JSON.stringify(est);
  return faceGuardada(id, () => {
    const { fundo = "#0c0c10", fonte = 2, fonteRot = 1 } = est;
    const claro = lumi(...hexRgb(fundo)) > 128;
    const { tela, g, c, R } = telaDeFace(r);
    const ang = escalaDe(minimo, max);

    aro(g, c, R, fundo, claro);
    for (const [de, ate, cor] of faixa ?? []) pxAnel(g, c, c, R - 9, R - 4, cor, ang(de), ang(ate));

    const corNum = est.num ?? (claro ? "#111111" : "#f4f4f4");
    const quartos = Math.floor(((max - minimo) / passo) * 4 + 1e-6);
    for (let i = 0; i <= quartos; i++) {
      const v = minimo + (i * passo) / 4;
      const a = ang(v);
      if (i % 4 !== 0) {
        const meio = i % 2 === 0;
        raio(g, c, c, a, R - (meio ? 10 : 7), R - (meio ? 3 : 2), claro ? "#444444" : "#9aa0ae", meio ? 2 : 1);
        continue;
      }
      raio(g, c, c, a, R - 15, R - 3, claro ? "#111111" : "#f2f2f2", 3);
      const numero = String(arredonda(v / divNum, 1)).replace(".", ",");
      const rn = R - (fonte >= 3 ? 34 : 27);
      pxText(g, numero, c + Math.cos(a) * rn, c + Math.sin(a) * rn - 2.5 * fonte, corNum, fonte, "center");
    }

    const k = est.rotY ?? (rotulo.startsWith("RPM") ? -0.42 : 0.22);
    pxText(g, rotulo, c, c + Math.round(R * k), claro ? "#555555" : "#7f8796", fonteRot, "center");
    return { c: tela, cx: r + 4, cy: r + 4, ang, Q: K };
  });
}

/** Runs `desenha` in face pixels, with the dial's centre as [cx, cy]. */
export function emPxDaFace(
  g: Contexto,
  f: Face,
  x: number,
  y: number,
  desenha: (cx: number, cy: number) => void,
): void {
  g.save();
  g.scale(1 / f.Q, 1 / f.Q);
  desenha(Math.round((x + f.cx) * f.Q), Math.round((y + f.cy) * f.Q));
  g.restore();
}

/** The needle of a classic dial of radius r; `brasa` makes it glow. */
export function ponteiro(
  g: Contexto,
  f: Face,
  x: number,
  y: number,
  v: number,
  r: number,
  cor: string,
  brasa = false,
): void {
  const a = f.ang(v);
  emPxDaFace(g, f, x, y, (cx, cy) => {
    const ponta = (r - 4) * f.Q;
    raio(g, cx + 1, cy + 2, a, -9, ponta, "rgba(0,0,0,.45)", 3);
    raio(g, cx, cy, a, -9, ponta, cor, 3);
    if (brasa) {
      const quente = (r - 6) * f.Q;
      g.globalCompositeOperation = "lighter";
      raio(g, cx, cy, a, 0.3 * r * f.Q, quente, "#ff6a1a55", 7);
      g.globalCompositeOperation = "source-over";
      raio(g, cx, cy, a, 0.4 * r * f.Q, quente, "#ffd08a", 1);
    }
    pxDisco(g, cx, cy, 8, "#2a2a30");
    pxDisco(g, cx - 1, cy - 1, 4, "#7a8090");
    g.fillStyle = "#c8ccd6";
    g.fillRect(cx - 2, cy - 2, 2, 2);
  });
}

import type { Contexto } from "../../platform";
import { pxAnel, pxDisco } from "./primitives";
import { larg7, txt7 } from "./text";

// What the faces of all aftermarket gauges share; the dial has radius R face pixels round [c, c].

const { PI } = Math;

/** The metal rim. */
export function aroDoRelogio(g: Contexto, c: number, R: number): void {
  pxDisco(g, c, c, R + 8, "#09090b");
  pxAnel(g, c, c, R + 1, R + 6, "#9b9ea6");
  pxAnel(g, c, c, R + 2, R + 6, "#c9ccd2", 0.95 * PI, 1.85 * PI);
  pxAnel(g, c, c, R + 3, R + 5, "#f4f5f7", 1.1 * PI, 1.55 * PI);
  pxAnel(g, c, c, R + 2, R + 6, "#62656d", 0.05 * PI, 0.75 * PI);
  pxAnel(g, c, c, R + 1, R + 1, "#3a3b40");
}

/** The cream face of the white gauges. */
export function faceCreme(g: Contexto, c: number, R: number): void {
  pxDisco(g, c, c, R, "#f3f1ea");
  pxAnel(g, c, c, R - 2, R, "#dcd8cc", 1.05 * PI, 1.95 * PI);
}

/** A number on the ray of angle `a`, its outer end at radius `r`. */
export function numeroNoRaio(
  g: Contexto,
  c: number,
  a: number,
  r: number,
  texto: string | number,
  s: number,
  cor: string,
): void {
  const cos = Math.cos(a);
  const sen = Math.sin(a);
  // Half the number's extent along its ray keeps it clear of the marks.
  const d = r - (Math.abs(cos) * larg7(texto, s)) / 2 - (Math.abs(sen) * 7 * s) / 2 - 1;
  txt7(g, texto, c + cos * d, c + sen * d - (7 * s) / 2, s, cor, "center");
}

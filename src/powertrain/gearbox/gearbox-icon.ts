/*
 * Draws a small side view of a gearbox from plain rectangles, with colours and proportions chosen
 * by the box's type and id. The painting runs from back to front: bell housing, main case, output
 * shaft, gear, then the mark of the few ids that have one, so a later step covers an earlier one.
 * The drawing is handed to the icon store together with its id and the exported cache.
 */
import { CAIXAS } from "../../catalogue";
import type { Contexto } from "../../platform";
import { pxText } from "../../shell";
import { iconeGuardado, pintaIcone, type Ret } from "../small-icon";
import { ehCaixaDeTroca } from "./gearbox-fit";

export const CACHE_ICONE_CX = new Map<string, string>();

const CONTORNO = "#0b0a12";
const SOMBRA = "#3b3e47";

const moldura = (ret: Ret, cor: string, x: number, y: number, w: number, h: number): void => {
  ret(CONTORNO, x, y, w, h);
  ret(cor, x + 1, y + 1, w - 2, h - 2);
};

function engrenagem(ret: Ret, cx: number, forjado: boolean): void {
  const cy = 16;
  for (let i = 0; i < 8; i++) {
    const a = (i * Math.PI) / 4;
    ret(
      forjado ? "#ffffff" : "#e8e8e8",
      cx - 1 + Math.round(5 * Math.cos(a)),
      cy - 1 + Math.round(5 * Math.sin(a)),
      2,
      2,
    );
  }
  // Painted after the teeth, so the plate covers their inner corners: a diagonal tooth starts at
  // cx + 3, which is the plate's last column.
  ret(CONTORNO, cx - 4, cy - 4, 8, 8);
  ret(forjado ? "#ffd23a" : "#c9ccd4", cx - 3, cy - 3, 6, 6);
  ret(CONTORNO, cx - 1, cy - 1, 2, 2);
}

function marca(ret: Ret, g: Contexto, id: string): void {
  if (id === "arr2") {
    moldura(ret, "#e0302a", 10, 2, 8, 6);
    ret("#ff8a80", 12, 3, 2, 1);
  } else if (id === "auto6") moldura(ret, "#3c7a4a", 20, 25, 9, 4);
  else if (id === "kensei6" || id === "forjado6") pxText(g, "6", 24, 3, id === "kensei6" ? "#e8e8e8" : "#ffd23a");
}

function desenha(ret: Ret, g: Contexto, id: string): void {
  // "serie" and unknown ids have no entry in CAIXAS, so they are drawn as a manual box.
  const tipo = ehCaixaDeTroca(id) ? CAIXAS[id].tipo : "manual";
  const conv = tipo === "conv";
  const forjado = tipo === "dog";
  const corpo = forjado ? "#9aa3b4" : id === "kensei6" ? "#8b8f99" : conv ? "#6d7686" : "#7b7f8a";
  const brilho = forjado ? "#d6dbe4" : "#b7bcc6";
  // A torque converter asks for a larger bell housing.
  const [sw, sy, sh] = conv ? [11, 6, 20] : [8, 8, 16];
  moldura(ret, corpo, 2, sy, sw, sh);
  ret(brilho, 3, sy + 1, sw - 2, 2);

  // The case begins on the bell housing's last column, so both share one outline, and it ends at
  // column 29 for either size: 12 + 18 with a converter, 9 + 21 without.
  const x = sw + 2;
  const w = 30 - sw - 3;
  moldura(ret, corpo, x - 1, 10, w + 2, 13);
  ret(brilho, x, 11, w, 2);
  ret(SOMBRA, x, 20, w, 2);
  for (let nervura = sw + 4; nervura < 28; nervura += 4) ret(SOMBRA, nervura, 14, 1, 5);

  ret(CONTORNO, 28, 14, 3, 5);
  ret("#c4c9d2", 29, 15, 2, 3);
  engrenagem(ret, conv ? 18 : 16, forjado);
  marca(ret, g, id);
}

/** Picture of a gearbox. */
export const iconeCaixa = (id: string): string =>
  iconeGuardado(CACHE_ICONE_CX, id, () => pintaIcone((ret, g) => desenha(ret, g, id), 4));

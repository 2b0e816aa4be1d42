import type { Contexto } from "../../../platform";
import { pixoCen } from "../../../shell";
import { caixaHD, degrade, FACH, pxR, pxRets, ruidoEmPartes } from "../../art";

/** The house next door, as far as the screen shows it. */
export function* vizinho(g: Contexto, xe: number, R: () => number): Generator<void> {
  const w = FACH.x0 - xe;
  if (w <= 0) return;
  pxR(g, xe, -80, w, 280, "#7e8188");
  yield* ruidoEmPartes(g, xe, -80, w, 280, ["#767980", "#878a90"], 0.5, R);
  for (let y = -64; y < 120; y += 46) pxR(g, xe, y, w, 0.5, "#6c6f76");
  pxRets(g, [
    [-46, -80, 2.5, 200, "#5c5f66"],
    [-46, -80, 0.5, 200, "#9a9da4"],
    [-48, -20, 6.5, 2, "#5c5f66"],
    [-48, 72, 6.5, 2, "#5c5f66"],
  ]);
  pixoCen(g, -116, 94, 5, "#2a2c34", 14);
  pxRets(g, [
    [-9.5, -80, 25, 210, "#14131c"],
    [-8, -80, 22, 210, "#e8e8e4"],
    [xe, 120, w, 80, "#2a2c32"],
    [xe, 120, w, 1, "#4a4c54"],
  ]);
}

/** The dark wall over the shop, its seams and the parapet against the sky. */
export function* sobrado(g: Contexto, xe: number, noite: boolean, R: () => number): Generator<void> {
  const { x0, x1 } = FACH;
  const w = x1 - x0;
  // The sky of the street beyond.
  const [alto, baixo] = noite ? ["#070b1c", "#142048"] : ["#4f93dc", "#8fc4ee"];
  degrade(g, xe, -80, x1 - xe, 44, alto, baixo, -80, noite ? 82 : 68.5);
  pxR(g, x0, -42, w, 124, "#1b1c21");
  yield* ruidoEmPartes(g, x0, -42, w, 124, ["#202127", "#17181c", "#1e1f24"], 0.5, R);
  for (let i = 0; i < 30; i++) {
    const x = x0 + w * R();
    const y = -40 + 20 * R();
    pxR(g, Math.round(2 * x) / 2, Math.round(y), 1, Math.round(16 + 50 * R()), "rgba(255,255,255,.025)");
  }
  for (const x of [194, 372]) {
    pxR(g, x, -42, 1, 124, "#111216");
    pxR(g, x + 1, -42, 0.5, 124, "#2a2b31");
  }
  pxR(g, x0, -42, 1.5, 124, "#2c2d34");
  pxR(g, x1 - 1.5, -42, 1.5, 124, "#0e0f12");
  caixaHD(g, 14, -46, 538, 5, "#2a2b30");
  pxR(g, 14, -41.5, 538, 1, "#0c0d10");
}

/** x of the upper windows. */
const JANELAS = [48, 225, 401];
/** The one behind which somebody still works at night. */
const ACESA = 225;

/** Louvres of a window: shut by day, lit from behind at night. */
function venezianas(g: Contexto, x: number, acesa: boolean): void {
  const [folha, ripa, topo] = acesa ? ["#ffd27a", "#e0a850", "#fff2c8"] : ["#24272e", "#30343c", "#454a54"];
  if (acesa) pxR(g, x + 1, 41, 114, 30, folha);
  for (let k = 0; k < 4; k++) {
    const px = x + 1 + 28.75 * k;
    pxR(g, px, 41, 27, 30, folha);
    for (let y = 42.5; y < 70; y += 2.5) pxR(g, px, y, 27, 1, ripa);
    pxR(g, px, 41, 27, 0.5, topo);
  }
}

export function janelasDoSobrado(g: Contexto): void {
  for (const x of JANELAS) {
    pxR(g, x - 2, 38, 120, 36, "#0c0d10");
    pxR(g, x, 40, 116, 32, "#3a3e46");
    venezianas(g, x, false);
    pxR(g, x - 3, 73, 122, 2, "#2a2b30");
    pxR(g, x - 3, 73, 122, 0.5, "#44464e");
  }
  caixaHD(g, 300, 63, 12, 10, "#8a5a2a");
  pxR(g, 305, 63.5, 2, 9, "#c89a5a");
}

export const janelaAcesa = (g: Contexto): void => venezianas(g, ACESA, true);

/** x of the lamps between the upper windows and the shop. */
export const ARANDELAS = [106, 283, 459] as const;
const ARANDELA_Y = 75;

export function arandela(g: Contexto, x: number, y: number): void {
  pxR(g, x - 1, y - 3, 2, 3, "#2a2c32");
  caixaHD(g, x - 7, y, 14, 5, "#2a2c32");
  pxR(g, x - 5, y + 4, 10, 1.5, "#d8d4c4");
}

export function luminarias(g: Contexto): void {
  for (const x of ARANDELAS) arandela(g, x, ARANDELA_Y);
}

/** The beam that carries the upper floor. */
export const viga = (g: Contexto): void =>
  pxRets(g, [
    [10, 80, 550, 8, "#121317"],
    [10, 80, 550, 1.5, "#34363e"],
    [10, 86.5, 550, 1.5, "#08090b"],
  ]);

import type { Contexto } from "../../../platform";
import { pxR } from "../../art";

const COLUNAS = 6;
const LINHAS = 3;

interface Vidraca {
  /** The pane from its upper left to its lower right, and its ribs. */
  vidro: readonly [string, string];
  frisos: string;
  /** The sky in an open one, and a streak on it. */
  ceu: string;
  claro: string;
}
const DE_DIA: Vidraca = {
  vidro: ["#f4f8f4", "#c8d8dc"],
  frisos: "rgba(150,170,176,.45)",
  ceu: "#8ab8e0",
  claro: "#a8d0f0",
};
const DE_NOITE: Vidraca = {
  vidro: ["#1a2544", "#10182e"],
  frisos: "rgba(110,128,168,.2)",
  ceu: "#080c1c",
  claro: "#1c2648",
};

/** Tilting factory window: ribbed panes, some of them open to the sky. */
export function basculanteGalpao(g: Contexto, x: number, y: number, w: number, h: number, noite = false): void {
  const cores = noite ? DE_NOITE : DE_DIA;
  pxR(g, x - 2, y - 2, w + 4, h + 4, "#c8c8c2");
  pxR(g, x, y, w, h, "#30343c");
  const cw = (w - 4) / COLUNAS;
  const rh = (h - 4) / LINHAS;
  for (let i = 0; i < COLUNAS; i++)
    for (let j = 0; j < LINHAS; j++)
      vidro(g, cores, [x + 3 + i * cw, y + 3 + j * rh, cw - 2, rh - 2], (i + 2 * j) % 5 === 1);
  pxR(g, x - 2, y + h + 2, w + 4, 2, "#9a9a94");
  for (let k = 0; k < 7; k++) pxR(g, x + 6 + 22 * k, y + h + 4, 1, 4 + 3 * (k % 3), "rgba(90,88,80,.35)");
}

function vidro(
  g: Contexto,
  cores: Vidraca,
  [x, y, w, h]: readonly [number, number, number, number],
  aberto: boolean,
): void {
  const luz = g.createLinearGradient(x, y, x + w, y + h);
  luz.addColorStop(0, cores.vidro[0]);
  luz.addColorStop(1, cores.vidro[1]);
  g.fillStyle = luz;
  g.fillRect(x, y, w, h);
  for (let dx = 1; dx < w; dx += 2) pxR(g, x + dx, y, 0.5, h, cores.frisos);
  if (!aberto) return;
  const vao = y + 0.45 * h;
  pxR(g, x, vao, w, 0.55 * h, cores.ceu);
  pxR(g, x, vao, w, 1.5, "#30343c");
  pxR(g, x + 1, y + 0.6 * h, 0.6 * w, 1, cores.claro);
}

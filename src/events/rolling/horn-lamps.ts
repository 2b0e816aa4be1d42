/*
 * Draws the panel of a rolling start over the race: a caption, the state in words and three lamps
 * that light up from the left as `R.buzinas` grows. It reads everything from the race at each
 * call, and the caller chooses the place once the width is known.
 */
import type { Contexto } from "../../platform";
import type { Race } from "../../core";
import { pxText, sprBrilho } from "../../shell";

const W = 150;
const H = 26;
/** s after the third horn for which the lamps stay. */
const FICA = 1.2;
const BRILHO = 18;
const APAGADA = "#2e2c38";
const LAMPADAS = [
  { x: 82, cor: "#ffab1f" },
  { x: 104, cor: "#ffab1f" },
  { x: 126, cor: "#43f08a" },
];

function disco(g: Contexto, x: number, y: number, r: number, cor: string): void {
  g.fillStyle = cor;
  g.beginPath();
  g.arc(x, y, r, 0, 2 * Math.PI);
  g.fill();
}

function estado(R: Race): [texto: string, cor: string] {
  if (R.foul) return ["QUEIMOU", "#ff5a4a"];
  return R.buzinas === 3 ? ["VALENDO", "#43f08a"] : ["ESPERA", "#ffd27a"];
}

/** The horns heard so far, over the race, where there is room for them; their bottom edge while they are there. */
export function buzinasHud(g: Contexto, R: Race, lugar: (largura: number) => { x: number; y: number }): number | null {
  if (!R.treeTimes) return null;
  // After the launch the panel stays until 1.2 s past the third horn: with that horn at 3.45 s it
  // goes at 4.65 s.
  if (R.fase !== "rolando" && !(R.fase === "run" && R.clock - R.treeTimes[2] < FICA)) return null;
  const { x, y } = lugar(W);
  g.fillStyle = "rgba(14,13,21,0.82)";
  g.fillRect(x, y, W, H);
  g.strokeStyle = "#6d6880";
  g.lineWidth = 1;
  g.strokeRect(x + 0.5, y + 0.5, W - 1, H - 1);
  pxText(g, "BUZINAS", x + 5, y + 4, "#a9a5bb");
  const [texto, cor] = estado(R);
  pxText(g, texto, x + 5, y + 15, cor);
  LAMPADAS.forEach((l, n) => {
    const acesa = n < (R.buzinas ?? 0);
    const [cx, cy] = [x + l.x, y + 13];
    disco(g, cx, cy, 8, "#08070c");
    disco(g, cx, cy, 7, acesa ? l.cor : APAGADA);
    if (!acesa) return;
    // Adds the glow to the colours beneath; without the reset below, later drawing would be added
    // up too.
    g.globalCompositeOperation = "lighter";
    g.drawImage(sprBrilho(l.cor, BRILHO), cx - BRILHO, cy - BRILHO);
    g.globalCompositeOperation = "source-over";
  });
  return y + H;
}

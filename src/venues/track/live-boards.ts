/*
 * Draws the changing text on three boards straight from the current scene state, keeping nothing
 * between calls. Race results, the clock and the palette all come in through `est`, and each board
 * works from the corner it is given. The scoreboard and the timing tower draw nothing without a
 * palette, while the big screen falls back to its day colours.
 */
import type { Contexto } from "../../platform";
import { type EstadoCena, S } from "../../core";
import { LEN } from "../../sim";
import { pxLarg, pxText, pxTextPronto, uVel, vel, modP, retCen } from "../../shell";
import { modoDaPista } from "./track-signs";

const SEM_TEMPO = "-.---";
const SEM_VEL = "---";

/** Time and speed of both lanes on the scoreboard whose corner is (x, y). */
export function placarVivoCen(g: Contexto, x: number, y: number, est: EstadoCena): void {
  const { pal, corrida: R } = est;
  if (!pal) return;
  const cor = pal.ehNoite ? "#ff5a2a" : "#e8401a";
  pxTextPronto(g, uVel().toUpperCase(), x + 100, y + 5, pal.c("#e0b02a", modoDaPista(pal)), 1, "center");
  // A missing or zero time shows dashes for both values, so a speed never appears before its time.
  const linha = (dy: number, tempo?: number | null, ms?: number | null): void => {
    const chegou = !!tempo;
    pxTextPronto(g, chegou ? tempo.toFixed(3) : SEM_TEMPO, x + 34, y + dy, cor, 2, "center");
    pxTextPronto(g, chegou && ms ? String(Math.round(vel(ms))) : SEM_VEL, x + 100, y + dy, cor, 2, "center");
  };
  const rival = R?.rival;
  // The rival's figures stay hidden until it is within 0.5 of the race distance.
  if (R && rival && rival.x >= R.dist - 0.5) linha(15, rival.et, rival.vmax);
  else linha(15);
  if (!R) linha(34);
  else if (R.dist > LEN) linha(34, R.s.tFim, R.s.vFim);
  else linha(34, R.s.t201, R.s.vmax);
}

const PAGINA_S = 4;

/** The venue's name runs over the big screen; during a race it takes turns with the two lanes. */
export function telaoVivoCen(g: Contexto, x: number, y: number, est: EstadoCena, txt: string): void {
  const noite = !!est.pal?.ehNoite;
  const cor = noite ? "#ffd23a" : "#e0b02a";
  g.save();
  g.beginPath();
  g.rect(x + 3, y + 3, 114, 58);
  g.clip();
  retCen(g, noite ? "#101c3a" : "#18284a", x + 3, y + 3, 114, 58);

  const R = est.corrida;
  // Pages last 4 units of `est.t`: 0 to 4 shows the name, 4 to 8 the lanes. Without a race the
  // name stays on.
  if (R && Math.floor(est.t / PAGINA_S) % 2) {
    pxText(g, "#" + (S?.piloto?.numero ?? 1), x + 30, y + 14, "#ff8c00", 3, "center");
    pxText(g, "X", x + 60, y + 18, "#ffffff", 2, "center");
    pxText(g, R.rival ? "RIVAL" : "TEMPO", x + 90, y + 18, "#4ab8ff", 2, "center");
    pxText(g, R.fase === "run" ? "VALENDO!" : "NO STAGE", x + 60, y + 44, cor, 2, "center");
  } else {
    const corre = txt + "   ";
    const w = pxLarg(corre, 2);
    // The text enters at the right edge, `x + 117`, and wraps after `w + 114`, when its end has
    // reached the left edge at `x + 3`. The clip above cuts off what sticks out.
    pxText(g, corre, x + 117 - modP(Math.round(40 * est.t), w + 114), y + 12, cor, 2);
    pxText(g, "RONQUEL BR", x + 60, y + 34, "#ffffff", 2, "center");
  }

  // Dark lines on every second row go over the text, so they must be drawn last.
  g.fillStyle = "rgba(0,0,0,0.18)";
  for (let dy = 4; dy <= 60; dy += 2) g.fillRect(x + 3, y + dy, 114, 1);
  g.restore();
}

/** The length of the race on the timing tower whose corner is (x, y). */
export function cronoVivoCen(g: Contexto, x: number, y: number, { pal, corrida }: EstadoCena): void {
  if (!pal) return;
  const metros = corrida && corrida.dist > LEN + 1 ? "402M" : "201M";
  pxTextPronto(g, metros, x + 54, y + 53, pal.ehNoite ? "#ff9a2a" : pal.c("#c86a1a", modoDaPista(pal)), 1, "right");
}

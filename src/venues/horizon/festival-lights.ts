import type { Contexto } from "../../platform";
import type { EstadoCena } from "../../core";
import { PPM, VW, hCen, modP, retCen } from "../../shell";
import type { Camada } from "../scenery-records";

/** Feet of the three beams inside a tile of the light towers, and where each one is in its swing. */
const FACHOS = [
  [300, 0],
  [580, 2.1],
  [930, 4.2],
] as const;
const PE = 150;
const ALCANCE = 300;

/** Searchlights that sweep the sky behind the light towers `L`. */
export function holofotesCen(g: Contexto, cam: number, L: Camada, est: EstadoCena): void {
  const facho = (sx: number, a: number, meioPe: number, largura: number, cor: string): void => {
    const [ex, ey] = [sx + ALCANCE * Math.cos(a), PE + ALCANCE * Math.sin(a)];
    const [nx, ny] = [-largura * Math.sin(a), largura * Math.cos(a)];
    g.fillStyle = cor;
    g.beginPath();
    g.moveTo(sx - meioPe, PE);
    g.lineTo(ex + nx, ey + ny);
    g.lineTo(ex - nx, ey - ny);
    g.lineTo(sx + meioPe, PE);
    g.fill();
  };
  g.globalCompositeOperation = "lighter";
  for (let x = -modP(Math.round(cam * PPM * L.f), L.P); x < VW + 200; x += L.P) {
    for (const [pe, fase] of FACHOS) {
      const sx = x + pe;
      if (sx < -260 || sx > VW + 260) continue;
      const a = -Math.PI / 2 + Math.sin(est.t * 0.45 + fase) * 0.55;
      facho(sx, a, 2, 20, "rgba(170,190,255,0.05)");
      facho(sx, a, 1, 8, "rgba(200,215,255,0.05)");
    }
  }
  g.globalCompositeOperation = "source-over";
}

const CORES = ["#ff5a4a", "#ffd23a", "#4ab8ff", "#7ae04a", "#ff7ad8", "#ffffff"];
/** One shell every so many seconds; it rises for SOBE and is gone after DURA. */
const A_CADA = 1.7;
const SOBE = 0.35;
const DURA = 1.5;
const FAISCAS = 20;

/** Fireworks; which ones are up follows from the clock alone. */
export function fogosCen(g: Contexto, est: EstadoCena): void {
  const ultimo = Math.floor(est.t / A_CADA);
  for (const k of [ultimo - 1, ultimo]) {
    const dt = est.t - (A_CADA * k + 0.6 * hCen(3 * k));
    if (dt < 0 || dt > DURA) continue;
    const cx = Math.round(40 + hCen(5 * k + 1) * (VW - 80));
    const cy = Math.round(18 + 50 * hCen(7 * k + 2));
    if (dt < SOBE) {
      retCen(g, "#ffe8b0", cx, Math.round(cy + (SOBE - dt) * 260), 1, 3);
    } else estouro(g, cx, cy, dt - SOBE, k);
  }
}

function estouro(g: Contexto, cx: number, cy: number, e: number, k: number): void {
  const raio = 6 + 34 * e;
  g.fillStyle = CORES[Math.floor(6 * hCen(11 * k))];
  g.globalAlpha = Math.max(0, 1 - e / 1.15);
  for (let i = 0; i < FAISCAS; i++) {
    const a = (6.2832 * i) / FAISCAS + k;
    const [dx, dy] = [raio * Math.cos(a), raio * Math.sin(a)];
    g.fillRect(Math.round(cx + dx), Math.round(cy + dy + 14 * e * e), 1, 1);
    if (e < 0.4) g.fillRect(Math.round(cx + 0.6 * dx), Math.round(cy + 0.6 * dy), 1, 1);
  }
  g.globalAlpha = 1;
}

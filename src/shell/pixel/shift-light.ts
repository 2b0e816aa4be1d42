import { type Contexto, K } from "../../platform";
import { pxDisco } from "./primitives";

/** On and off by turns, each for `ms`. */
export const pisca = (ms: number): boolean => Math.floor(performance.now() / ms) % 2 === 0;

/** 0 dark, 1 yellow, 2 green too, 3 at the limiter. */
export function estagioShift(rpm: number, shift: number, lim: number, rpmLuz = rpm): 0 | 1 | 2 | 3 {
  if (rpm >= lim - 120) return 3;
  if (rpmLuz >= shift - 120) return 2;
  return rpmLuz >= shift - 700 ? 1 : 0;
}

const LAMPADAS = ["#ffcc00", "#39ff14", "#ff0000"];

function caixaCromada(g: Contexto, x: number, y: number): void {
  g.fillStyle = "#2a2a2e";
  g.fillRect(x - 5, y - 10, 10, 10);
  g.fillStyle = "#7a7a7a";
  g.fillRect(x - 4, y - 10, 2, 10);
  g.fillStyle = "#111";
  g.fillRect(x - 48, y - 40, 96, 34);
  const cromo = g.createLinearGradient(0, y - 38, 0, y - 8);
  cromo.addColorStop(0, "#f2f2f2");
  cromo.addColorStop(0.35, "#a9a9a9");
  cromo.addColorStop(0.6, "#6a6a6e");
  cromo.addColorStop(1, "#c8c8c8");
  g.fillStyle = cromo;
  g.fillRect(x - 46, y - 38, 92, 30);
}

function lampada(g: Contexto, x: number, y: number, cor: string, acesa: boolean): void {
  pxDisco(g, x, y, 12, "#0c0c0e");
  pxDisco(g, x, y, 10, acesa ? cor : "#2a2622");
  pxDisco(g, x - 3, y - 3, acesa ? 3 : 2, acesa ? "#ffffffcc" : "#ffffff22");
}

function clarao(g: Contexto, x: number, y: number, cor: string, alcance: number): void {
  const luz = g.createRadialGradient(x, y, 3, x, y, alcance);
  luz.addColorStop(0, cor + "aa");
  luz.addColorStop(1, cor + "00");
  g.globalCompositeOperation = "lighter";
  g.fillStyle = luz;
  g.fillRect(x - alcance, y - alcance, 2 * alcance, 2 * alcance);
  g.globalCompositeOperation = "source-over";
}

/** The three-lamp shift light, centred on cx, standing on by. `rpmLuz` stands in for rpm before the limiter. */
export function shiftCanhao(
  g: Contexto,
  cx: number,
  by: number,
  rpm: number,
  shift: number,
  lim: number,
  rpmLuz?: number,
): void {
  const estagio = estagioShift(rpm, shift, lim, rpmLuz);
  const fase = pisca(55);
  const acesas = estagio === 3 ? [fase, fase, fase] : [estagio >= 1, estagio >= 2, false];
  g.save();
  g.scale(1 / K, 1 / K);
  const x = Math.round(cx * K);
  const y = Math.round(by * K);
  caixaCromada(g, x, y);
  const centros = [x - 30, x, x + 30];
  // The glows first: one lamp's light must not wash out the colour of the next.
  centros.forEach((lx, i) => {
    if (acesas[i]) clarao(g, lx, y - 23, LAMPADAS[i], estagio === 3 ? 70 : 40);
  });
  centros.forEach((lx, i) => {
    lampada(g, lx, y - 23, LAMPADAS[i], acesas[i]);
  });
  g.restore();
}

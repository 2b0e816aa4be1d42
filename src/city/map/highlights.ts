import { clamp, S } from "../../core";
import type { Contexto } from "../../platform";
import { VW, localAnt } from "../../shell";
import { pxR, pxRets } from "../art";
import { lugaresAbertos } from "../hub/open-places";
import type { ChaveNoMapa, LugarNoMapa } from "../hub/places";
import { mostrando } from "../hub/show-objects";
import { type EstadoRotulo, rotuloMapa } from "./labels";
import { pinoMapa } from "./pin";

const OURO = "#ffd27a";
const CONTORNO = "#0b0a10";
const AQUI = "#e2661f";

/** A place at the very top has no room for the pin above it. */
const TOPO = 40;

/** A place with what is marked about it in this frame. */
interface Marcado {
  k: ChaveNoMapa;
  L: LugarNoMapa;
  x: number;
  /** The player came from here, points at it, is guided to it. */
  aqui: boolean;
  sob: boolean;
  guiado: boolean;
}

/** Four corner brackets on a box, their arms reaching `braco` along its sides. */
export function molduraMapa(g: Contexto, x: number, y: number, w: number, h: number, cor: string, braco: number): void {
  for (const cy of [y, y + h - 2]) for (const cx of [x, x + w - braco]) pxR(g, cx, cy, braco, 2, cor);
  for (const cx of [x, x + w - 2]) for (const cy of [y, y + h - braco]) pxR(g, cx, cy, 2, braco, cor);
}

function molduraSob(g: Contexto, x: number, y: number, w: number, h: number): void {
  g.save();
  g.globalCompositeOperation = "lighter";
  pxR(g, x, y, w, h, "rgba(255,240,200,0.12)");
  g.restore();
  for (const fio of [y - 2, y + h + 1.5]) pxR(g, x - 2, fio, w + 4, 0.5, "rgba(255,210,122,0.55)");
  for (const fio of [x - 2, x + w + 1.5]) pxR(g, fio, y - 2, 0.5, h + 4, "rgba(255,210,122,0.55)");
  molduraMapa(g, x - 3, y - 3, w + 6, h + 6, CONTORNO, 8);
  molduraMapa(g, x - 2, y - 2, w + 4, h + 4, OURO, 7);
}

/** Two rings that grow out of the box, half a turn apart. */
function aneis(g: Contexto, x: number, y: number, w: number, h: number, t: number): void {
  for (const q of [0, 1]) {
    const f = (0.9 * t + 0.5 * q) % 1;
    const d = Math.round(2 + 9 * f);
    const cor = `rgba(255,210,122,${(0.85 * (1 - f)).toFixed(2)})`;
    for (const fio of [y - d, y + h + d - 1]) pxR(g, x - d, fio, w + 2 * d, 1, cor);
    for (const fio of [x - d, x + w + d - 1]) pxR(g, fio, y - d, 1, h + 2 * d, cor);
  }
}

function moldura(g: Contexto, { L, x, aqui, sob, guiado }: Marcado, t: number, aceso: boolean): void {
  const [, y, w, h] = L.box;
  const cantos = (cor: string): void => molduraMapa(g, x - 2, y - 2, w + 4, h + 4, cor, 6);
  if (sob) molduraSob(g, x, y, w, h);
  else if (aqui) cantos(AQUI);
  else if (mostrando()) cantos(L.cor);
  if (!guiado) return;
  aneis(g, x, y, w, h, t);
  if (!sob) cantos(aceso ? OURO : "#e0b02a");
}

function rotulo(g: Contexto, { k, L, aqui, sob, guiado }: Marcado, ox: number, aceso: boolean): void {
  const est: EstadoRotulo = aqui ? "a" : sob ? "h" : guiado && aceso ? "g" : "n";
  const placa = rotuloMapa(k, L, est);
  // Narrow screens cut the town at its sides, but no name.
  const lx = Math.round(clamp(ox + L.x - placa.width / 2, 0, VW - placa.width));
  const [, y, , h] = L.box;
  // The avenue's name stands on the avenue: under it are other people's roofs.
  const ly = k === "avenida" ? y + Math.round((h - placa.height) / 2) : y + h + (sob ? 0 : 1);
  g.drawImage(placa, lx, ly);
  if (!guiado) return;
  pxRets(
    g,
    [
      [-1, -1, 8, 10, CONTORNO],
      [0, 0, 6, 8, OURO],
      [0, 0, 6, 1, "#fff2c0"],
      [2.5, 1.5, 1, 3.5, "#14131c"],
      [2.5, 6, 1, 1, "#14131c"],
    ],
    lx + placa.width - 4,
    ly - (aceso ? 4 : 5),
  );
}

function pino(g: Contexto, { L }: Marcado, ox: number, t: number): void {
  const [, y, , h] = L.box;
  const b = 4 * Math.abs(Math.sin(3.2 * t));
  const px = Math.round(ox + L.x);
  const py = y < TOPO ? y + Math.round(h / 2) : y - 3;
  const s = Math.round(5 - 0.5 * b);
  pxR(g, px - s, py - 0.5, 2 * s + 1, 1.5, "rgba(0,0,0,.45)");
  pxR(g, px - s + 1, py - 1, 2 * s - 1, 0.5, "rgba(0,0,0,.45)");
  g.drawImage(pinoMapa(S?.piloto?.numero), px - 8, Math.round(py - 21 - b));
}

/**
 * Frames, labels and the pin over the map, at the time t in s. `alvo` is the guide's target ("ir-" and the place),
 * `foco` the place pointed at.
 */
export function destaqueMapa(g: Contexto, t: number, ox: number, alvo?: string | null, foco?: string | null): void {
  const aceso = Math.floor(2.5 * t) % 2 === 0;
  const lugares = lugaresAbertos().map(
    ([k, L]): Marcado => ({
      k,
      L,
      x: ox + L.box[0],
      aqui: k === localAnt,
      sob: k === foco,
      guiado: alvo === "ir-" + k,
    }),
  );
  for (const m of lugares) moldura(g, m, t, aceso);
  // What is marked lies over its neighbours.
  const emCima = (m: Marcado): boolean => m.aqui || m.sob || m.guiado;
  for (const m of lugares) if (!emCima(m)) rotulo(g, m, ox, aceso);
  for (const m of lugares) if (emCima(m)) rotulo(g, m, ox, aceso);
  for (const m of lugares) if (m.aqui) pino(g, m, ox, t);
}

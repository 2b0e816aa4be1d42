import { createCanvas } from "@napi-rs/canvas";
import { expect, test } from "vitest";
import { type Contexto, type Tela, usaFabricaDeTela } from "../../platform";
import { caixaDoLcd, caixaDoShift, lugaresDoQuadro } from "../cluster-base";
import type { Placa } from "../cluster-record";
import { faceDial, raioCubo } from "../dial";
import { PLACAS, QUADROS } from ".";

/** Left, top, right and bottom, px. */
type Ret = readonly [x0: number, y0: number, x1: number, y1: number];

const ehDiesel = (est: string): boolean => (QUADROS[est].luzes ?? []).some(([nome]) => nome === "incand");

const folga = (a: Ret, b: Ret): number => Math.max(a[0] - b[2], b[0] - a[2], a[1] - b[3], b[1] - a[3]);

/** Lamps that run into each other, or into the hub, the print, a window or the rim of a dial. */
function colisoes(est: string, placa: Placa | null, H: number, mph: boolean): string[] {
  const W = Math.round(H * (placa?.asp ?? QUADROS[est].asp));
  const B = lugaresDoQuadro(QUADROS[est], placa, W, H, { mph, lim: ehDiesel(est) ? 4800 : 6600, shift: 4400 });
  const g = createCanvas(1, 1).getContext("2d") as unknown as Contexto;
  const luzes = B.luzes.map(([nome, x, y]) => ({
    nome,
    x: x * W,
    y: y * H,
    r: [x * W - 3.5 * B.qL, y * H - 2.5 * B.qL, x * W + 3.5 * B.qL, y * H + 2.5 * B.qL] as Ret,
  }));
  const obstaculos: [string, Ret][] = [];
  for (const lcd of B.lcds) {
    const [x, y, w, h] = caixaDoLcd(lcd, W, H);
    obstaculos.push([lcd[6], [x, y, x + w, y + h]]);
  }
  if (B.shift) {
    const [x, y, w, h] = caixaDoShift(B.shift, W, H);
    obstaculos.push(["shift", [x, y, x + w, y + h]]);
  }
  const ruins: string[] = [];
  for (const m of B.dials) {
    const rc = raioCubo(m, m.R);
    obstaculos.push(["eixo " + m.v, [m.X - rc, m.Y - rc, m.X + rc, m.Y + rc]]);
    for (const { x, y, w, h } of faceDial(g, m.X, m.Y, m.R, m)) {
      obstaculos.push(["letras " + m.v, [m.X + x - w / 2, m.Y + y - h / 2, m.X + x + w / 2, m.Y + y + h / 2]]);
    }
    if (!m.face) continue;
    for (const l of luzes) {
      const d = [l.r[0], l.r[2]].flatMap((x) => [l.r[1], l.r[3]].map((y) => Math.hypot(x - m.X, y - m.Y)));
      if (Math.min(...d) < m.R && Math.max(...d) > m.R) ruins.push(`${l.nome} na borda ${m.v}`);
    }
  }
  luzes.forEach((l, i) => {
    for (const m of luzes.slice(i + 1)) {
      const f = folga(l.r, m.r);
      if (f < Math.max(2, 0.9 * B.qL)) ruins.push(`${l.nome}/${m.nome}`);
    }
    for (const [nome, r] of obstaculos) {
      const f = folga(l.r, r);
      if (f < 1) ruins.push(`${l.nome}/${nome}`);
    }
  });
  return ruins;
}

/** Cluster heights from a small phone with every gauge to a large one with none, px. */
const ALTURAS = [150, 160, 172, 184, 190, 208];

test("no lamp runs into another, the hub, the print, a window or the rim of a dial", () => {
  usaFabricaDeTela((w, h) => createCanvas(w, h) as unknown as Tela);
  const ruins = new Set<string>();
  for (const est of Object.keys(QUADROS)) {
    for (const placa of Object.hasOwn(PLACAS, est) ? [null, PLACAS[est]] : [null]) {
      for (const H of ALTURAS) {
        for (const mph of [false, true]) {
          for (const c of colisoes(est, placa, H, mph)) ruins.add(`${est}${placa ? " na placa" : ""} ${H}: ${c}`);
        }
      }
    }
  }
  expect([...ruins]).toEqual([]);
});

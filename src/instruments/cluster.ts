import { OPC, type Contexto, K } from "../platform";
import { soPista } from "../catalogue";
import { S } from "../core";
import { larg7, pisca, txt7 } from "../shell";
import { caixaDoLcd, caixaDoShift, palavraShift, quadroBase } from "./cluster-base";
import { _lcdTexto } from "./cluster-displays";
import { quadroDe } from "./cluster-layout";
import { combDe, tempDe } from "./cluster-reading";
import type { DadosQuadro, Lcd, QuadroBase, ValorDial } from "./cluster-record";
import { estiloQuadro } from "./clusters";
import { _art } from "./device-pixels";
import { ponteiroDial } from "./dial";
import { HUDV } from "./instrument-state";
import { iconeLuz, LUZ_COR, luzAcesa } from "./warning-lamps";

const MARCHA_LENTA = 1500;

function moveAgulhas(d: DadosQuadro): void {
  HUDV.vel += (d.vel - HUDV.vel) * 0.3;
  // An idling engine never holds its needle still.
  const treme = d.rpm < MARCHA_LENTA && !d.quebrou;
  const alvo = treme ? d.rpm + (Math.random() * 2 - 1) * 60 : d.rpm;
  HUDV.rpm += (alvo - HUDV.rpm) * (alvo > HUDV.rpm ? 0.5 : 0.25);
}

const valores = (d: DadosQuadro): Record<ValorDial, number> => ({
  vel: HUDV.vel,
  rpm: HUDV.rpm,
  comb: combDe(d),
  temp: tempDe(d),
});

function textoDoLcd(g: Contexto, X: number, Y: number, W: number, H: number, lcd: Lcd, texto: string): void {
  const [x, , w, h] = caixaDoLcd(lcd, W, H);
  // Narrow odometers have fewer wheels.
  while (lcd[6] === "odo" && texto.length > 3 && larg7(texto, 1) > w - 2) texto = texto.slice(1);
  const s = Math.max(1, Math.min(Math.floor((h - 2) / 7), Math.floor((w - 3) / larg7(texto, 1))));
  txt7(g, texto, X + x + w - 2, Y + Math.round(lcd[1] * H - 3.5 * s), s, lcd[5], "right");
}

/** The factory SHIFT lamp: steady from the shift point, flashing at the limiter. */
function lampadaShift(g: Contexto, X: number, Y: number, W: number, H: number, B: QuadroBase, d: DadosQuadro): void {
  if (!B.shift) return;
  const noCorte = d.rpm >= d.lim - 120;
  if (noCorte ? !pisca(55) : (d.rpmLuz ?? d.rpm) < d.shift - 120) return;
  const cor = noCorte ? "#ff3a1a" : "#ff8a12";
  const [sx, sy, w, h] = caixaDoShift(B.shift, W, H);
  const x = X + sx;
  const y = Y + sy;
  g.globalCompositeOperation = "lighter";
  g.fillStyle = cor + "40";
  g.fillRect(x - 6, y - 5, w + 12, h + 10);
  g.globalCompositeOperation = "source-over";
  g.fillStyle = cor;
  g.fillRect(x, y, w, h);
  g.fillStyle = "#ffd9a0";
  g.fillRect(x + 1, y + 1, w - 2, 1);
  palavraShift(g, [x, y, w, h], "#2a0e00");
}

/** Draws the car's own cluster and moves its needles by one frame. */
export function painelOriginal(g: Contexto, x: number, y: number, w: number, h: number, d: DadosQuadro): void {
  const est = d.estilo ?? estiloQuadro(S?.cur);
  moveAgulhas(d);
  const W = Math.round(w * K);
  const H = Math.round(h * K);
  const daVez = { mph: OPC.unidade === "mph", soPista: soPista(S?.cur) && est === estiloQuadro(S.cur) };
  const B = quadroBase(est, W, H, { ...daVez, lim: d.lim, shift: d.shift });
  const v = valores(d);
  _art(g, x, y, (X, Y) => {
    g.drawImage(B.c, X, Y);
    for (const [nome, lx, ly] of B.luzes) {
      if (luzAcesa(nome, d)) iconeLuz(g, nome, X + lx * W, Y + ly * H, B.qL, LUZ_COR[nome]);
    }
    for (const lcd of B.lcds) textoDoLcd(g, X, Y, W, H, lcd, _lcdTexto(lcd[6], d, est));
    lampadaShift(g, X, Y, W, H, B, d);
    for (const m of B.dials) ponteiroDial(g, X + m.X, Y + m.Y, m.R, m, v[m.v] ?? 0);
    (B.placa?.dinamico ?? quadroDe(est).dinamico)?.(g, X, Y, W, H, d, B);
  });
}

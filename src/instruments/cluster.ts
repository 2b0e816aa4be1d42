import { OPC, type Contexto, K } from "../platform";
import { soPista } from "../catalogue";
import { S } from "../core";
import { larg7, pisca, txt7 } from "../shell";
import { caixaDoLcd, caixaDoShift, palavraShift, quadroBase, quadroBaseEmPartes } from "./cluster-base";
import { _lcdTexto } from "./cluster-displays";
import { quadroDe } from "./cluster-layout";
import { combDe, tempDe } from "./cluster-reading";
import type { DadosQuadro, LampadaShift, Lcd, ValorDial } from "./cluster-record";
import { estiloQuadro } from "./clusters";
import { _art } from "./device-pixels";
import { ponteiroDial } from "./dial";
import { HUDV } from "./instrument-state";
import { CANTO_MODULO } from "./module-case";
import type { RetPainel } from "./panel-records";
import { iconeLuz, LUZ_COR, luzAcesa } from "./warning-lamps";

const MARCHA_LENTA = 1500;
/** A needle's shadow falls so far beside it, px. */
const SOMBRA = 2;

function moveAgulhas(d: DadosQuadro): void {
  HUDV.vel += (d.vel - HUDV.vel) * 0.3;
  // An idling engine never holds its needle still.
  const treme = d.rpm < MARCHA_LENTA && !d.quebrou;
  const alvo = treme ? d.rpm + (Math.random() * 2 - 1) * 60 : d.rpm;
  HUDV.rpm += (alvo - HUDV.rpm) * (alvo > HUDV.rpm ? 0.5 : 0.25);
}

/** Whether a circle lies wholly behind the module screen that stands before the cluster; px from the cluster's corner. */
type Escondido = (x: number, y: number, r: number) => boolean;

const NADA_NA_FRENTE: Escondido = () => false;

function escondidoPor(modulo: RetPainel, x: number, y: number): Escondido {
  const canto = CANTO_MODULO * modulo.h * K;
  const meiaL = (modulo.w * K) / 2;
  const meiaA = (modulo.h * K) / 2;
  const cx = (modulo.x - x) * K + meiaL;
  const cy = (modulo.y - y) * K + meiaA;
  return (px, py, r) => {
    const dx = Math.abs(px - cx) - meiaL + canto;
    const dy = Math.abs(py - cy) - meiaA + canto;
    // The rim of the case is soft, and both are placed on whole pixels.
    const fora = Math.hypot(Math.max(dx, 0), Math.max(dy, 0)) + Math.min(Math.max(dx, dy), 0) - canto + 2;
    return fora + r <= 0;
  };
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
function lampadaShift(
  g: Contexto,
  X: number,
  Y: number,
  W: number,
  H: number,
  shift: LampadaShift,
  d: DadosQuadro,
): void {
  const noCorte = d.rpm >= d.lim - 120;
  if (noCorte ? !pisca(55) : (d.rpmLuz ?? d.rpm) < d.shift - 120) return;
  const cor = noCorte ? "#ff3a1a" : "#ff8a12";
  const [sx, sy, w, h] = caixaDoShift(shift, W, H);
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

/** What a cluster's painting depends on, beside its size. */
type FeitioDoQuadro = Pick<DadosQuadro, "estilo" | "lim" | "shift">;

/** The cluster of w × h, from who paints it at once or in parts. */
function baseDe<T>(
  pinta: (...de: Parameters<typeof quadroBase>) => T,
  w: number,
  h: number,
  { estilo, lim, shift }: FeitioDoQuadro,
): T {
  const doCarro = estiloQuadro(S?.cur);
  const est = estilo ?? doCarro;
  const daVez = { mph: OPC.unidade === "mph", soPista: soPista(S?.cur) && est === doCarro };
  return pinta(est, Math.round(w * K), Math.round(h * K), { ...daVez, lim, shift });
}

/** Paints a cluster of w × h before it is shown: its case first, then what is set into it. */
export const adiantaQuadro = (w: number, h: number, d: FeitioDoQuadro): Generator<void, unknown> =>
  baseDe(quadroBaseEmPartes, w, h, d);

/** Draws the car's own cluster and moves its needles by one frame. What `modulo` will cover isn't drawn. */
export function painelOriginal(
  g: Contexto,
  x: number,
  y: number,
  w: number,
  h: number,
  d: DadosQuadro,
  modulo: RetPainel | null = null,
): void {
  const est = d.estilo ?? estiloQuadro(S?.cur);
  moveAgulhas(d);
  const W = Math.round(w * K);
  const H = Math.round(h * K);
  const B = baseDe(quadroBase, w, h, d);
  const v = valores(d);
  const escondido = modulo ? escondidoPor(modulo, x, y) : NADA_NA_FRENTE;
  _art(g, x, y, (X, Y) => {
    g.drawImage(B.c, X, Y);
    for (const [nome, lx, ly] of B.luzes) {
      if (luzAcesa(nome, d) && !escondido(lx * W, ly * H, 5 * B.qL))
        iconeLuz(g, nome, X + lx * W, Y + ly * H, B.qL, LUZ_COR[nome]);
    }
    for (const lcd of B.lcds) {
      if (!escondido(lcd[0] * W, lcd[1] * H, Math.hypot(lcd[2], lcd[3]) * 0.5 * H + SOMBRA))
        textoDoLcd(g, X, Y, W, H, lcd, _lcdTexto(lcd[6], d, est));
    }
    const { shift } = B;
    if (shift && !escondido(shift.x * W, shift.y * H, shift.w * W)) lampadaShift(g, X, Y, W, H, shift, d);
    for (const m of B.dials) {
      if (!escondido(m.X, m.Y, m.R + SOMBRA)) ponteiroDial(g, X + m.X, Y + m.Y, m.R, m, v[m.v] ?? 0);
    }
    (B.placa?.dinamico ?? quadroDe(est).dinamico)?.(g, X, Y, W, H, d, B);
  });
}

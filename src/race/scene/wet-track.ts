import { OPC, type Contexto } from "../../platform";
import { wheelSet } from "../../catalogue";
import type { Race } from "../../core";
import { ANCHOR, PPM, VH, VW, CEN, hCen, type PaletaCena, sprPocaCen, sprReflexoCen } from "../../shell";
import type { Sim } from "../../sim";
import { FOLGA_NARIZ } from "./driven-wheel";
import { larguraArte } from "../../art";
import { CHAO_CA, OYC } from "./scene-geometry";

/** A drop on the screen: px, px/s. */
export interface GotaNaTela {
  x: number;
  y: number;
  l: number;
  sp: number;
}

/** Scene rows of the wet road, and of the sky's sheen on it by day. */
const ESTRADA = [194, 212] as const;
const CEU_NA_ESTRADA = [196, 12] as const;
/** Every stretch of so many px has a puddle or none. */
const TRECHO = 420;

/** The same puddles lie there in every frame and every race. */
function pocas(g: Contexto, cam: number, pal: PaletaCena): void {
  const zero = Math.round(ANCHOR - cam * PPM);
  const primeiro = Math.floor(-zero / TRECHO) - 1;
  const spr = sprPocaCen(pal);
  for (let i = primeiro; i < primeiro + Math.ceil(VW / TRECHO) + 3; i++) {
    const h = hCen(7 * i + 3);
    if (h < 0.3) continue;
    g.drawImage(spr, zero + i * TRECHO + Math.round(250 * h), 204 + Math.round(120 * hCen(13 * i + 1)));
  }
}

/** Lights stand on the wet road; each streak flickers out of step with its neighbours. */
function reflexos(g: Contexto, k: number): void {
  const agora = performance.now() / 1000;
  g.globalCompositeOperation = "lighter";
  for (const [x, , luz, f] of CEN.ultimo?.luzesVis ?? []) {
    if (luz.tipo !== "glow" || f < 0.2 || (!luz.refl && (luz.r ?? 0) < 18)) continue;
    g.globalAlpha = Math.min(1, (0.4 + 0.6 * k) * (luz.refl ? 1 : 0.55));
    const v = ((Math.floor(5 * agora + 0.1 * x) % 2) + 2) % 2;
    g.drawImage(sprReflexoCen(luz.cor, v), Math.round(x) - 4, 197);
  }
  g.globalAlpha = 1;
  g.globalCompositeOperation = "source-over";
}

/** The wet road in scene coordinates; `cam` in m, rain of intensity `k`. */
export function asfaltoMolhado(g: Contexto, cam: number, k: number): void {
  const pal = CEN.ultimo?.pal;
  g.globalAlpha = 0.16 + 0.18 * k;
  g.fillStyle = "#0a1830";
  g.fillRect(0, ESTRADA[0], VW, ESTRADA[1]);
  g.globalAlpha = 1;
  if (!pal) return;
  if (!pal.ehNoite) {
    g.fillStyle = `rgba(200,215,235,${(0.05 + 0.07 * k).toFixed(3)})`;
    g.fillRect(0, CEU_NA_ESTRADA[0], VW, CEU_NA_ESTRADA[1]);
  }
  pocas(g, cam, pal);
  reflexos(g, k);
}

const novaGota = (): GotaNaTela => ({
  x: Math.random() * (VW + 60),
  y: Math.random() * VH,
  l: 6 + 8 * Math.random(),
  sp: 260 + 140 * Math.random(),
});

/** Drops fall a sixtieth of a second in every drawn frame, and lean with the speed of the car. */
function chuva(g: Contexto, gotas: GotaNaTela[], k: number, v: number): void {
  const n = Math.round(40 + 120 * k);
  while (gotas.length < n) gotas.push(novaGota());
  const dx = -0.35 - 0.02 * v;
  const vento = ((v * PPM) / 60) * 0.4;
  g.strokeStyle = "rgba(190,210,255,.32)";
  g.lineWidth = 1;
  g.beginPath();
  for (const p of gotas) {
    p.y += p.sp / 60;
    p.x += (dx * p.sp) / 60 - vento;
    if (p.y > VH || p.x < -20) {
      p.y = -10 - 40 * Math.random();
      p.x = Math.random() * (VW + 60);
    }
    const x = Math.round(p.x);
    const y = Math.round(p.y);
    g.moveTo(x, y);
    g.lineTo(x + dx * p.l, y + p.l);
  }
  g.stroke();
}

/** Each splash lives for a moment in every sixth of a second, always somewhere else. */
function respingos(g: Contexto, k: number): void {
  const agora = performance.now() / 1000;
  g.fillStyle = "rgba(205,222,255,0.4)";
  for (let i = Math.round(10 + 26 * k) - 1; i >= 0; i--) {
    const p = 6 * agora + 6 * hCen(i);
    const vez = Math.floor(p);
    const f = p - vez;
    if (f > 0.45) continue;
    const x = Math.round(hCen(17 * vez + 3 * i) * VW);
    const y = Math.round(200 + OYC + 196 * hCen(131 * vez + i));
    const d = f > 0.2 ? 2 : 1;
    g.fillRect(x - d, y, 1, 1);
    g.fillRect(x + d, y, 1, 1);
    g.fillRect(x, y - d, 1, 1);
  }
}

/** What the wheels throw up. */
function nevoaDasRodas(g: Contexto, R: Race, s: Sim, k: number, v: number): void {
  const carX = Math.round(ANCHOR - Math.round(R._efx?.lead ?? 0) - larguraArte(s) + FOLGA_NARIZ);
  g.fillStyle = "rgb(220,230,245)";
  for (const { cx, r } of wheelSet(s.id, s.b)) {
    for (let i = Math.ceil(3 + 5 * k); i > 0; i--) {
      g.globalAlpha = 0.08 + 0.18 * Math.random() * k;
      g.fillRect(
        carX + cx - r - Math.random() * (10 + 1.2 * v),
        CHAO_CA + OYC - Math.random() * (6 + 0.25 * v),
        2 + Math.round(3 * Math.random()),
        2,
      );
    }
  }
  g.globalAlpha = 1;
}

/** The rain over the whole screen, in screen coordinates. */
export function pingos(g: Contexto, R: Race, s: Sim): void {
  const k = R.clima.chuvaInt;
  const v = R.fase === "burnout" ? 0 : s.v;
  chuva(g, R.gotas, k, v);
  respingos(g, k);
  if (v > 4 && OPC.fumaca) nevoaDasRodas(g, R, s, k, v);
}

/*
 * Draws one frame of a running engine. quadroVivo3 first advances the motion state kept in alvo.s,
 * then stacks the prepared layers at the engine's offset, and ends with the particles and the
 * extra picture on top. Once the engine is hot, the stack goes through a buffer first, because the
 * shimmer copies shifted strips out of it. That buffer is shared by the bays and given back
 * through soltaTremor.
 */
import { canvasDe, type Contexto, type Tela } from "../../../platform";
import { clamp } from "../../../core";
import { soltaCanvas3 } from "../canvas-pixels";
import { type Camadas3, FASES3 } from "./live-layers";
import { desenhaParticulas, soltaParticulas } from "./live-particles";
import type { AlvoVivo, MotorVivo, Movimento3 } from "./live-state";

/** Above this speed, rpm, single phases can't be told any more. */
const BORRA = 2600;

/** The frame on its way to the canvas while the air above hot parts shimmers. */
let buf: Tela | null = null;
let bufG: Contexto | null = null;

export function soltaTremor(): void {
  soltaCanvas3(buf);
  buf = bufG = null;
}

function tremor(W: number, H: number): Contexto {
  if (!buf || !bufG || buf.width !== W || buf.height !== H) [buf, bufG] = canvasDe(W, H);
  return bufG;
}

/**
 * The clamped share means a long frame lands on the target at most and never passes it.
 */
const chega = (de: number, para: number, k: number): number => de + (para - de) * clamp(k, 0, 1);

/** Advances heat, rocking and turning; the engine's offset in pixels. */
export function moveMotor(s: Movimento3, e: MotorVivo, k: number, carga: number, dt: number): [number, number] {
  s.t += dt;
  const alvo = clamp(carga * k ** 1.25 * 1.25 + e.boost * 0.06, 0.04, 1);
  // Heating closes 0.55 of the remaining distance per second, cooling only 0.14, so hot parts keep
  // glowing for a while after the load drops.
  s.calor = chega(s.calor, alvo, dt * (alvo > s.calor ? 0.55 : 0.14));

  // The first frame has no earlier speed to compare with; without the null case it would count as
  // a sudden jump and rock the engine.
  const drpm = s.rpmAnt === null ? 0 : (e.rpm - s.rpmAnt) / Math.max(dt, 0.001);
  s.rpmAnt = e.rpm;
  const inclina = carga * 0.9 + clamp(drpm / 9000, -0.6, 0.9);
  // A damped spring pulls the roll towards the lean. The velocity is updated before the position,
  // and the loop in live-bay.ts keeps dt at 0.05 or less, so the swing dies down instead of
  // building up.
  s.vroll += ((inclina - s.roll) * 70 - s.vroll * 9) * dt;
  s.roll += s.vroll * dt;

  s.tJit -= dt;
  let [jx, jy] = [0, 0];
  if (e.corte) {
    jx = Math.random() < 0.5 ? -1 : 1;
    jy = Math.random() < 0.5 ? 0 : 1;
  } else if (e.rpm >= 1300) s.oy = 0;
  else if (s.tJit <= 0) {
    s.tJit = 0.06 + Math.random() * 0.05;
    s.oy = Math.random() < 0.45 ? 1 : 0;
  }

  // At the cap of 2400 rpm a sixtieth of a second adds about 1.2 phases. Faster engines turn no
  // quicker here, and above BORRA the blurred picture replaces the phases anyway.
  s.fase = (s.fase + (dt * Math.min(e.rpm, 2400)) / 34) % FASES3;
  s.giroV = chega(s.giroV, s.calor > 0.32 ? 1 : 0, dt * 1.2);
  s.faseV = (s.faseV + dt * s.giroV * 60) % FASES3;
  s.borb = chega(s.borb, carga > 0.45 ? 1 : 0, dt * 14);
  return [clamp(Math.round(s.roll) + jx, -2, 2), clamp(s.oy + jy, -1, 2)];
}

/** Which of a spinning part's pictures is shown. */
export const quadroDoMotor = (rpm: number, fase: number): number => (rpm > BORRA ? FASES3 : Math.floor(fase));

function compoe(g: Contexto, L: Camadas3, s: Movimento3, rpm: number, k: number, dx: number, dy: number): void {
  g.clearRect(0, 0, L.W, L.H);
  g.drawImage(L.baia, 0, 0);
  const daBaia = s.giroV > 0.75 ? FASES3 : Math.floor(s.faseV);
  for (const { camada, q, x, y } of L.rot) {
    if (camada === "baia" && s.giroV > 0.02) g.drawImage(q[daBaia], x, y);
  }
  g.drawImage(L.motor, dx, dy);
  const doMotor = quadroDoMotor(rpm, s.fase);
  for (const { camada, q, x, y } of L.rot) {
    if (camada === "motor") g.drawImage(q[doMotor], x + dx, y + dy);
  }
  // The glow fades in between heat 0.3 and 0.7: at 0.5 its strength is 0.5 × 0.9 = 0.45, times the
  // flicker. The second picture joins above 0.68.
  if (L.brasa && L.rubro && s.calor > 0.3) {
    const [x, y] = [L.quente.x + dx, L.quente.y + dy];
    const pisca = 0.92 + 0.08 * Math.sin(s.t * (8 + 30 * k));
    g.globalAlpha = clamp((s.calor - 0.3) / 0.4, 0, 1) * 0.9 * pisca;
    g.drawImage(L.brasa, x, y);
    if (s.calor > 0.68) {
      g.globalAlpha = clamp((s.calor - 0.68) / 0.3, 0, 1) * 0.85 * pisca;
      g.drawImage(L.rubro, x, y);
    }
    g.globalAlpha = 1;
  }
  if (L.boca && s.borb > 0.5) g.drawImage(L.boca.c, L.boca.x + dx, L.boca.y + dy);
}

/** Copies the frame with the air above the hot parts shifted sideways, row by row. */
function tremula(g: Contexto, L: Camadas3, s: Movimento3, dx: number, dy: number): void {
  if (!buf || !L.brasa) return;
  g.clearRect(0, 0, L.W, L.H);
  g.drawImage(buf, 0, 0);
  const x = clamp(L.quente.x - 3 + dx, 0, L.W - 1);
  const w = Math.min(L.brasa.width + 6, L.W - x);
  const de = clamp(L.quente.y - 14 + dy, 0, L.H - 2);
  const ate = clamp(L.quente.y + 6 + dy, 0, L.H - 2);
  for (let y = de; y < ate; y += 2) {
    // Rounding hides small shifts: a row first moves at a heat of about 0.61, where (0.61 - 0.3) ×
    // 1.6 reaches half a pixel. Even at heat 1 the shift is a single pixel.
    const passo = Math.round(Math.sin(0.9 * y - 11 * s.t) * (s.calor - 0.3) * 1.6);
    if (passo) g.drawImage(buf, x, y, w, 2, x + passo, y, w, 2);
  }
}

/** One frame of a running engine in its bay. */
export function quadroVivo3(alvo: AlvoVivo, L: Camadas3, e: MotorVivo, dt: number): void {
  const { g, s, extra } = alvo;
  const k = clamp(e.rpm / (e.lim || 7000), 0, 1.1);
  const carga = clamp(e.carga, 0, 1);
  const [dx, dy] = moveMotor(s, e, k, carga, dt);
  g.setTransform(1, 0, 0, 1, 0, 0);
  g.imageSmoothingEnabled = false;
  g.globalAlpha = 1;
  g.globalCompositeOperation = "source-over";
  const treme = !!L.brasa && s.calor > 0.4;
  compoe(treme ? tremor(L.W, L.H) : g, L, s, e.rpm, k, dx, dy);
  if (treme) tremula(g, L, s, dx, dy);
  soltaParticulas(s, L, e, k, carga, dt, dx, dy);
  desenhaParticulas(g, s, dt);
  if (extra) g.drawImage(extra, dx, dy);
  alvo.animado = true;
}

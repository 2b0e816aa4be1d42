/*
 * Creates and paints the short-lived particles of a running bay. soltaParticulas adds them to
 * s.part according to the engine's state; desenhaParticulas then ages, moves and draws them, and
 * quadroVivo3 calls the two in that order. All kinds share one list capped at MAXIMO, so while it
 * is full new ones are dropped.
 */
import type { Camadas3 } from "./live-layers";
import type { MotorVivo, Movimento3, Particula3 } from "./live-state";

const MAXIMO = 70;
/** Blow-off value above which a spray starts. */
const ESPIRRO3 = 0.02;

type Pontos = readonly (readonly [number, number])[];

/** Lets `n` particles out at each of the points, which move with the engine. */
function solta(s: Movimento3, tipo: Particula3["tipo"], n: number, pontos: Pontos, dx: number, dy: number): void {
  for (const [px, py] of pontos) {
    for (let i = 0; i < n && s.part.length < MAXIMO; i++) {
      const x = px + dx + (Math.random() * 2 - 1);
      const y = py + dy + (Math.random() * 2 - 1);
      if (tipo === "esp") {
        // Spreads the spray like a fan: with 11 drops the first flies at -60, the sixth at 0 and
        // the last at 60 pixels a second, each off by up to 7.
        const vx = (i / Math.max(1, n - 1) - 0.5) * 120 + (Math.random() - 0.5) * 14;
        s.part.push({ x, y, vx, vy: -(95 + Math.random() * 60), v: 0, m: 0.24 + Math.random() * 0.14, tipo });
        continue;
      }
      const k = tipo === "jat" ? 2.2 : 1;
      const m = tipo === "jat" ? 0.45 : 1.3 + Math.random() * 0.9;
      const vx = (Math.random() - 0.5) * 6 * k;
      s.part.push({ x, y, vx, vy: -(8 + Math.random() * 14) * k, v: 0, m, tipo });
    }
  }
}

/** Smoke, spray, puffs, mist, steam and leaks of this frame; `k` is the engine speed's share of its limit. */
export function soltaParticulas(
  s: Movimento3,
  L: Camadas3,
  e: MotorVivo,
  k: number,
  carga: number,
  dt: number,
  dx: number,
  dy: number,
): void {
  // Turns a rate into a chance for this frame: 25 per second at dt 0.016 gives 0.4. A product
  // above 1 still means a single release.
  const sorte = (porSegundo: number): boolean => Math.random() < dt * porSegundo;
  if (s.calor > 0.45 && L.quentes.length && sorte((s.calor - 0.4) * 30)) {
    solta(s, "fum", 1, [L.quentes[Math.floor(Math.random() * L.quentes.length)]], dx, dy);
  }
  // Fires only when the value rises past the threshold, so a value that stays high gives one
  // spray. This needs bovAnt to be updated after the test.
  if (e.bov > ESPIRRO3 && s.bovAnt <= ESPIRRO3) solta(s, "esp", 11, L.emis.bov, dx, dy);
  s.bovAnt = e.bov;
  if (e.boost > 0.3 && carga > 0.8 && k > 0.7) {
    s.wgT -= dt;
    if (s.wgT <= 0) {
      s.wgT = 0.05;
      solta(s, "fum", 1, L.emis.wg, dx, dy);
    }
  }
  if (e.corte && sorte(25)) solta(s, "nev", 2, L.emis.boca, dx, dy);
  // Steam gets no offset, as it may come from the bay, which doesn't rock with the engine.
  if (e.fervendo && sorte(45)) solta(s, "vap", 2, L.emis.vapor, 0, 0);
  if (e.vazando && sorte(60)) solta(s, "jat", 3, L.emis.jato, dx, dy);
}

/** Colour and strength of everything but the spray. */
const NEVOA: Record<Exclude<Particula3["tipo"], "esp">, [cor: string, alfa: number]> = {
  fum: ["rgb(200,196,190)", 0.32],
  nev: ["rgb(210,225,235)", 0.6],
  jat: ["rgb(150,205,235)", 0.6],
  vap: ["rgb(240,244,248)", 0.45],
};

function gota(g: CanvasRenderingContext2D, p: Particula3, f: number): void {
  // Grows from 2 to 4 pixels: 3 from about 0.31 of the drop's life, 4 from about 0.63.
  const lado = 2 + Math.min(2, Math.floor((p.v / p.m) * 3.2));
  const a = Math.min(1, 1.25 * f) * 0.9;
  const x = Math.round(p.x);
  const y = Math.round(p.y);
  // Drops wider than 2 pixels lose their corners and look round.
  const canto = lado > 2 ? 1 : 0;
  g.globalAlpha = 0.4 * a;
  g.fillStyle = "rgb(52,60,78)";
  g.fillRect(x + canto, y + lado, lado - 2 * canto, 1);
  g.globalAlpha = a;
  g.fillStyle = "rgb(244,248,252)";
  g.fillRect(x + canto, y, lado - 2 * canto, lado);
  if (!canto) return;
  g.fillRect(x, y + 1, 1, lado - 2);
  g.fillRect(x + lado - 1, y + 1, 1, lado - 2);
}

export function desenhaParticulas(g: CanvasRenderingContext2D, s: Movimento3, dt: number): void {
  // The exponential makes the spray slow down equally at any frame rate.
  const freio = Math.exp(-7 * dt);
  // Goes backwards, so that removing a particle doesn't make the loop skip the next one.
  for (let i = s.part.length - 1; i >= 0; i--) {
    const p = s.part[i];
    p.v += dt;
    if (p.v > p.m) {
      s.part.splice(i, 1);
      continue;
    }
    p.x += p.vx * dt;
    p.y += p.vy * dt;
    const f = 1 - p.v / p.m;
    if (p.tipo === "esp") {
      p.vx *= freio;
      p.vy *= freio;
      gota(g, p, f);
      continue;
    }
    p.vx *= 0.97;
    const [cor, alfa] = NEVOA[p.tipo];
    // Smoke and steam widen with age, to 2 pixels after 0.625 seconds and 3 after 1.25.
    const lado = p.tipo === "jat" ? 2 : p.tipo === "nev" ? 1 : 1 + Math.floor(p.v * 1.6);
    g.globalAlpha = alfa * f;
    g.fillStyle = cor;
    g.fillRect(Math.round(p.x), Math.round(p.y), lado, lado);
  }
  g.globalAlpha = 1;
}

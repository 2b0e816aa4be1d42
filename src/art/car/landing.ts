/*
 * Animates the landing after a wheelie, as a bounce of the front and as dust and sparks on the
 * road. Both parts keep their state per build in weak maps and start on the first frame in which
 * `bateu` is true, so they have to be called in frames without contact as well, or a second
 * landing goes unnoticed. Dust is moved and drawn here, while sparks are handed to the hooks under
 * an owner object from `chaveEmp`. With reduced motion neither part shows anything.
 */
import { type Build, clamp, type EstadoDesenho, ganchos } from "../../core";
import type { Contexto } from "../../platform";
import { chamaReduzida, chamaRuido, type PaletaCena, sprFumacaCen } from "../../shell";

/** Drift of sparks, px/s for each m/s of the car. */
const VENTO = 8;

type Efeito = "pc" | "frente" | "queda";

/**
 * Keyed by the build object itself: a copy of a build has its own effects, and entries vanish
 * together with their build.
 */
const donos = new WeakMap<Build, Partial<Record<Efeito, object>>>();

/** Owner of one kind of sparks of one car: each kind lives and fades by itself. */
export function chaveEmp(b: Build, nome: Efeito): object {
  let doCarro = donos.get(b);
  if (!doCarro) donos.set(b, (doCarro = {}));
  // The same object has to come back on every call, because the spark states are looked up by its
  // identity.
  return (doCarro[nome] ??= { emp: nome });
}

const relogio = (): number => performance.now() / 1000;

interface Quique {
  t0: number;
  f: number;
  /** Landed in the frame before. */
  ant: boolean;
}

const quiques = new WeakMap<Build, Quique>();

/** Dive, rebound and settling of the front, s after the landing. */
const MERGULHO = 0.13;
const VOLTA = 0.29;
const ASSENTA = 0.42;

/** The front bounces as it lands: extra height (negative dives) and squash of the tyre 0..1; null when it's over. */
export function quiqueEmpinada(
  b: Build,
  bateu: boolean,
  pancada: number | undefined,
  t: number | undefined,
): { z: number; amassa: number } | null {
  let q = quiques.get(b);
  if (!q) {
    if (!bateu) return null;
    // The start time is only a filler; as `ant` is false, the block below sets the real one in
    // this same call.
    quiques.set(b, (q = { t0: -9, f: 0, ant: false }));
  }
  const agora = t ?? relogio();
  if (bateu && !q.ant) {
    q.t0 = agora;
    // A strength of 0 or none counts as 0.3, and the weakest landing still gives 0.12.
    q.f = clamp(pancada || 0.3, 0.12, 1);
  }
  q.ant = bateu;
  const d = agora - q.t0;
  if (d < 0 || d > ASSENTA || chamaReduzida()) return null;
  // Depth of the dive: 2.6 for f = 0.2, 7 for f = 1.
  const A = 1.5 + 5.5 * q.f;
  if (d < MERGULHO) {
    const onda = Math.sin((Math.PI * d) / MERGULHO);
    return { z: -A * onda, amassa: q.f * onda };
  }
  // A soft landing dives once and then rests at zero until the time is up.
  if (q.f < 0.3) return { z: 0, amassa: 0 };
  // Each half sine lasts as long as its phase, here 0.29 - 0.13 = 0.16, so the height passes
  // through zero at the joints without a jump. If a phase changes, its divisor must change too.
  if (d < VOLTA) return { z: 0.34 * A * Math.sin((Math.PI * (d - MERGULHO)) / 0.16), amassa: 0 };
  return { z: -0.1 * A * Math.sin((Math.PI * (d - VOLTA)) / 0.13), amassa: 0 };
}

interface Poeira {
  on: boolean;
  x: number;
  y: number;
  vx: number;
  vy: number;
  t: number;
  vida: number;
  r: number;
  tom: number;
}

interface Queda {
  ps: Poeira[];
  ant: boolean;
  ult: number;
}

const quedas = new WeakMap<Build, Queda>();
const GRAOS = 6;

function levanta(q: Queda, x: number, chao: number, f: number, v: number, agora: number): void {
  // From 3 grains at f = 0.2 to 6 at f = 1, which is the whole pool; grains still flying from an
  // earlier landing are restarted.
  const n = 2 + Math.round(4 * f);
  q.ps.slice(0, n).forEach((p, i) => {
    const h = chamaRuido(13 * i + Math.floor(60 * agora), 5);
    Object.assign(p, {
      on: true,
      x: x + 3 * (i - n / 2),
      y: chao - 2,
      vx: (i % 2 ? 1 : -1) * (14 + 26 * h) * f - 4 * v,
      vy: -(8 + 18 * h) * f,
      t: 0,
      vida: 0.45 + 0.4 * h,
      r: 2 + 2 * f,
      tom: h,
    } satisfies Poeira);
  });
}

function espalhaFaiscas(b: Build, x: number, y: number, f: number): void {
  const estado = ganchos.estadoFaisca?.(chaveEmp(b, "queda"));
  if (!estado) return;
  ganchos.soltaFaiscas?.(estado, x, y, Math.PI + 0.5, 2 + Math.round(4 * f), 120 + 90 * f, 0.9);
  ganchos.soltaFaiscas?.(estado, x, y, -0.5, 1 + Math.round(2 * f), 90 + 60 * f, 0.7);
}

function passoDaPoeira(p: Poeira, dt: number): void {
  p.t += dt;
  if (p.t >= p.vida) p.on = false;
  p.x += p.vx * dt;
  p.y += p.vy * dt;
  // The cap at 1 keeps drag from turning the grain round in a long step.
  p.vx *= 1 - Math.min(1, 2.2 * dt);
  p.vy += 22 * dt;
  p.r += 9 * dt;
}

function desenhaPoeira(g: Contexto, p: Poeira, pal: PaletaCena | undefined): void {
  const R = Math.max(2, Math.round(p.r));
  const antes = g.globalAlpha;
  // Fades from half the caller's opacity to nothing over the grain's life.
  g.globalAlpha = antes * 0.5 * (1 - p.t / p.vida);
  g.drawImage(sprFumacaCen(R, p.tom, pal), Math.round(p.x) - R - 1, Math.round(p.y) - R - 1);
  g.globalAlpha = antes;
}

/** Dust and sparks of a hard landing, which begin in the first frame of `bateu`. */
export function quedaEmpinada(
  g: Contexto,
  b: Build,
  x: number,
  chao: number,
  bateu: boolean,
  pancada: number | undefined,
  o: { v?: number; agora?: number; pal?: PaletaCena },
): void {
  if (chamaReduzida()) return;
  let q = quedas.get(b);
  if (!q) {
    if (!bateu) return;
    const ps = Array.from(
      { length: GRAOS },
      (): Poeira => ({ on: false, x: 0, y: 0, vx: 0, vy: 0, t: 0, vida: 1, r: 0, tom: 0 }),
    );
    quedas.set(b, (q = { ps, ant: false, ult: -1 }));
  }
  const agora = o.agora ?? relogio();
  const salto = agora - q.ult;
  // The first frame, a clock that ran backwards or a pause over 0.25 s moves nothing; other steps
  // are cut to 0.05 s so that grains don't leap.
  const dt = q.ult < 0 || salto < 0 || salto > 0.25 ? 0 : Math.min(0.05, salto);
  q.ult = agora;
  if (bateu && !q.ant) {
    const f = clamp(pancada || 0.5, 0.2, 1);
    levanta(q, x, chao, f, o.v ?? 0, agora);
    if (f > 0.45) espalhaFaiscas(b, x, chao - 1, f);
  }
  q.ant = bateu;
  for (const p of q.ps) {
    if (!p.on) continue;
    passoDaPoeira(p, dt);
    if (p.on) desenhaPoeira(g, p, o.pal);
  }
  // Runs in frames without contact too, so sparks fly on after the landing has passed.
  const estado = ganchos.FAISCA_ESTADOS?.get(chaveEmp(b, "queda"));
  if (estado?.ps.length) ganchos.faiscasCarro?.(g, 0, 0, estado, agora, chao, (o.v ?? 0) * VENTO);
}

/** The landing belongs to this frame. */
export const pousou = (st: EstadoDesenho): boolean => st.empina?.fase === "bateu";

import { type Build, ganchos, type Race, S } from "../../core";
import { chamaReduzida, PPM, VH, VW } from "../../shell";
import { Plataforma, OPC } from "../../platform";
import { gotaTela, type RespingoNaTela } from "./blow-up-screen";
import { type PontosMotor, pontosMotor } from "./engine-points";

/** Ground of the effect, scene row, and gravity, px/s². */
export const QUEBRA_CHAO = 292;
export const QUEBRA_G = 588;

/** A thrown part; X runs along the road in px, like everywhere here. */
export interface PecaSolta {
  tipo: "biela" | "pistao" | "caco";
  X: number;
  y: number;
  vx: number;
  vy: number;
  /** Angle and its speed, rad. */
  a: number;
  va: number;
  parada: boolean;
  tam: 1 | 2;
}

interface Solto {
  X: number;
  y: number;
  vx: number;
  vy: number;
}
export interface GotaDeOleo extends Solto {
  r: 1 | 2;
}
export interface PuffDeQuebra extends Solto {
  r: number;
  rMax: number;
  t: number;
  vida: number;
  tom: number;
}

declare module "../types" {
  interface QuebraVista {
    /** s since the blow-up. */
    t: number;
    /** Fewer of everything. */
    leve: boolean;
    pecas: PecaSolta[];
    gotas: GotaDeOleo[];
    /** Oil on the ground; `c` is its tone. */
    manchas: { X: number; y: number; r: number; c: number }[];
    fumaca: PuffDeQuebra[];
    tela: RespingoNaTela[];
    /** The puddle under the oil pan, and the radius it grows to. */
    poca: { X: number; r: number; alvo: number } | null;
    P: PontosMotor;
    /** Smoke and drips still to come, and screen splashes made. */
    acFum: number;
    acPinga: number;
    telaFeita: number;
  }
}

/** Whatever carries the effect: the race, or the dyno. The car is the player's current one, in the build `s.b`. */
export interface ComQuebra extends Pick<Race, "quebra" | "tremor"> {
  s: { x: number; v: number; b: Build; quebrouCx?: boolean };
}

const MAX_MANCHAS = 500;
const MAX_FUMACA = 160;
/** s that the engine smokes and drips. */
const FUMA = 6;
const PINGA = 9;

const CHEIA = { cacos: 9, gotas: 34, puffs: 12, tela: 8, poca: 20 };
const LEVE = { cacos: 3, gotas: 10, puffs: 4, tela: 3, poca: 14 };

const entre = (de: number, ate: number): number => de + (ate - de) * Math.random();
const umDeDois = (chance: number): 1 | 2 => (Math.random() < chance ? 2 : 1);

/** Smoke and thrown things are held back. */
export const quebraLeve = (): boolean => chamaReduzida();

/** A place of the engine on the road, px. */
function naEstrada({ s }: ComQuebra, P: PontosMotor, ponto: "topo" | "carter"): [X: number, y: number] {
  const [w] = P.meta.size;
  return [s.x * PPM - w + 12 + P[ponto].x, QUEBRA_CHAO - P.meta.ground + P[ponto].y];
}

/** A puff of engine smoke at a point of a car that moves at `vC` px/s. */
export function puffQuebra(X: number, y: number, vC: number, forte: boolean): PuffDeQuebra {
  const u = Math.random;
  return {
    X: X + (u() - 0.5) * 14,
    y: y - u() * 4,
    vx: vC * (0.55 + 0.25 * u()) + (u() - 0.5) * 20,
    vy: forte ? -(70 + 60 * u()) : -(40 + 30 * u()),
    r: 3 + 2 * u(),
    rMax: (forte ? 13 : 9) + 9 * u(),
    t: 0,
    vida: (forte ? 1.5 : 1.1) + u(),
    tom: u(),
  };
}

const peca = (tipo: PecaSolta["tipo"], X: number, y: number, vC: number): PecaSolta => ({
  tipo,
  X: X + entre(-8, 8),
  y: y + entre(-2, 4),
  vx: vC * entre(0.55, 1) + entre(-90, 110),
  vy: -entre(190, 330),
  a: entre(0, 6.28),
  va: entre(-14, 14),
  parada: false,
  tam: umDeDois(0.5),
});

const gota = (X: number, y: number, vC: number): GotaDeOleo => ({
  X: X + entre(-10, 10),
  y: y + entre(0, 8),
  vx: vC * entre(0.7, 1) + entre(-120, 120),
  vy: -entre(40, 240),
  r: umDeDois(0.3),
});

const varios = <T>(n: number, faz: () => T): T[] => Array.from({ length: n }, faz);

/** Starts the blow-up of the player's engine. */
export function iniciaQuebra(R: ComQuebra): void {
  const P = pontosMotor(S.cur, R.s.b);
  if (!P) return;
  const leve = quebraLeve();
  const quanto = leve ? LEVE : CHEIA;
  const [X, y] = naEstrada(R, P, "topo");
  const vC = R.s.v * PPM;
  // Out of a gearbox come bits of gears alone.
  const grandes: PecaSolta["tipo"][] = R.s.quebrouCx ? [] : ["biela", "pistao"];
  if (grandes.length && !leve && Math.random() < 0.5) grandes.push("biela");
  R.quebra = {
    t: 0,
    leve,
    pecas: [...grandes.map((tipo) => peca(tipo, X, y, vC)), ...varios(quanto.cacos, () => peca("caco", X, y, vC))],
    gotas: varios(quanto.gotas, () => gota(X, y, vC)),
    manchas: [],
    fumaca: varios(quanto.puffs, () => puffQuebra(X, y, vC, true)),
    tela: [],
    poca: null,
    P,
    acFum: 0,
    acPinga: 0,
    telaFeita: 0,
  };
  if (OPC.tremor) R.tremor = Math.max(R.tremor, 0.45);
  ganchos.somUi?.("batida");
  Plataforma.vibra("forte");
}

type Quebra = NonNullable<Race["quebra"]>;

/** Keeps what `fica` says, in place. */
function filtra<T>(lista: T[], fica: (v: T) => boolean): void {
  let n = 0;
  for (const v of lista) if (fica(v)) lista[n++] = v;
  lista.length = n;
}

const soAsNovas = (lista: unknown[], maximo: number): void => {
  if (lista.length > maximo) lista.splice(0, lista.length - maximo);
};

/** Oil hits the screen and runs down. */
function passoTela(q: Quebra, dt: number): void {
  const { tela } = q.leve ? LEVE : CHEIA;
  const cada = q.leve ? 0.12 : 0.05;
  while (q.telaFeita < tela && q.t > 0.06 + q.telaFeita * cada) q.tela.push(gotaTela(q.telaFeita++, VW, VH));
  for (const d of q.tela) {
    d.t += dt;
    if (d.t <= 0.2) continue;
    const k = Math.max(0.25, 1 - d.t / d.vida);
    for (const fio of d.fios) fio.L = Math.min(VH, fio.L + fio.vel * dt * k);
  }
  filtra(q.tela, (d) => d.t < d.vida);
}

function passoFumaca(q: Quebra, dt: number, X: number, y: number, vC: number): void {
  if (q.t < FUMA) {
    q.acFum += dt * (q.leve ? 4 : q.t < 2.5 ? 16 : 6);
    for (; q.acFum >= 1; q.acFum--) q.fumaca.push(puffQuebra(X, y + 4, vC, q.t < 1.2));
  }
  const freiaX = Math.exp(-1.6 * dt);
  const freiaY = Math.exp(-0.5 * dt);
  const cresce = Math.min(1, 1.4 * dt);
  for (const p of q.fumaca) {
    p.t += dt;
    p.X += p.vx * dt;
    p.y += p.vy * dt;
    p.vx *= freiaX;
    p.vy *= freiaY;
    p.r += (p.rMax - p.r) * cresce;
  }
  filtra(q.fumaca, (p) => p.t < p.vida);
  soAsNovas(q.fumaca, MAX_FUMACA);
}

function pinga(q: Quebra, dt: number, X: number, y: number, vC: number): void {
  if (q.t >= PINGA) return;
  q.acPinga += dt * (q.leve ? 5 : 14) * (q.t >= 3 ? 0.5 : 1);
  for (; q.acPinga >= 1; q.acPinga--)
    q.gotas.push({
      X: X + (Math.random() - 0.5) * 8,
      y: Math.min(y, QUEBRA_CHAO - 2),
      vx: vC * 0.98,
      vy: 10 + 30 * Math.random(),
      r: 1,
    });
}

function passoPoca(q: Quebra, dt: number, X: number, v: number): void {
  if (!q.poca && v < 0.6 && q.t > 0.2) q.poca = { X, r: 1, alvo: q.leve ? LEVE.poca : CHEIA.poca };
  if (q.poca) q.poca.r = Math.min(q.poca.alvo, q.poca.r + dt * (q.t < 4 ? 5 : 2));
}

function passoGotas(q: Quebra, dt: number): void {
  for (const p of q.gotas) {
    p.vy += QUEBRA_G * dt;
    p.X += p.vx * dt;
    p.y += p.vy * dt;
    if (p.y < QUEBRA_CHAO) continue;
    q.manchas.push({
      X: Math.round(p.X),
      y: QUEBRA_CHAO - 1 + Math.round(3 * Math.random()),
      r: p.r + (Math.random() < 0.3 ? 1 : 0),
      c: Math.floor(3 * Math.random()),
    });
  }
  filtra(q.gotas, (p) => p.y < QUEBRA_CHAO);
  soAsNovas(q.manchas, MAX_MANCHAS);
}

/** A part on the ground: it slides and comes to rest, or bounces. */
function noChao(q: Quebra, p: PecaSolta, chao: number, dt: number): void {
  p.y = chao;
  if (Math.abs(p.vy) < 60) {
    const freia = Math.exp(-9 * dt);
    p.vy = 0;
    p.vx *= freia;
    p.va *= freia;
    if (Math.abs(p.vx) >= 4) return;
    p.parada = true;
    if (p.tipo !== "caco") p.a = Math.round(p.a / Math.PI) * Math.PI;
    return;
  }
  p.vy = -0.34 * Math.abs(p.vy);
  p.vx *= 0.62;
  p.va = 0.55 * p.va + (Math.random() - 0.5) * 6;
  if (q.leve) return;
  for (let i = 0; i < 2; i++)
    q.gotas.push({
      X: p.X,
      y: chao - 1,
      vx: 0.3 * p.vx + (Math.random() - 0.5) * 60,
      vy: -40 - 50 * Math.random(),
      r: 1,
    });
}

function passoPecas(q: Quebra, dt: number): void {
  for (const p of q.pecas) {
    if (p.parada) continue;
    p.vy += QUEBRA_G * dt;
    p.X += p.vx * dt;
    p.y += p.vy * dt;
    p.a += p.va * dt;
    const chao = QUEBRA_CHAO - (p.tipo === "caco" ? 1 : 2);
    if (p.y >= chao) noChao(q, p, chao, dt);
  }
}

/** One step of the effect; nothing without one. */
export function passoQuebra(R: ComQuebra, dt: number): void {
  const q = R.quebra;
  if (!q) return;
  const vC = R.s.v * PPM;
  const [topoX, topoY] = naEstrada(R, q.P, "topo");
  const [carterX, carterY] = naEstrada(R, q.P, "carter");
  q.t += dt;
  passoTela(q, dt);
  passoFumaca(q, dt, topoX, topoY, vC);
  pinga(q, dt, carterX, carterY, vC);
  passoPoca(q, dt, carterX, R.s.v);
  passoGotas(q, dt);
  passoPecas(q, dt);
}

/*
 * Measures how well a second device can redraw a car's run from its position messages alone. corre
 * drives the simulated car frame by frame, keeps its true path and captures what mandaPosicao
 * sends through a stub channel. vistoDeLonge then delays those messages, feeds them to a Traco at
 * the same frame rate and compares what it shows with the path. Both loops count ms from the same
 * zero, so the path can be looked up by time.
 */
import { mkBuild } from "../../src/catalogue";
import type { MensagemDeSala } from "../../src/contract";
import { type Build, type Race, rng } from "../../src/core";
import { novoEstado } from "../../src/multiplayer/live/create";
import { mandaPosicao } from "../../src/multiplayer/live/positions";
import { oponenteNovo } from "../../src/multiplayer/live/hello";
import type { CanalDaCorrida, EstadoRacha } from "../../src/multiplayer/live/state";
import { PASSO } from "../../src/multiplayer/live/tick";
import type { Mundo } from "../../src/multiplayer/live/world";
import { amostraDe } from "../../src/multiplayer/replay/sample";
import { Traco } from "../../src/multiplayer/replay/track";
import { carSim, defaultTune, deveTrocar, LEN, type Sim, shiftUp, stepCar } from "../../src/sim";

const FRAME = 1000 / 60;
/** ms from the first frame to green, and that the car is followed. */
const VERDE = 2000;
const FIM = 20_000;

/**
 * How another device sees a run: how far it goes and the worst distance from the true path, m, steps back, and how far
 * its revs are off.
 */
export interface VistoDeLonge {
  /**
   * The last position shown, which may lie just past LEN; it stays at minus infinity if no state
   * came after green.
   */
  foi: number;
  longe: number;
  paraTras: number;
  /**
   * Median of the error over the compared frames, so a few bad moments don't show in it.
   */
  rpm: number;
}

interface Envio {
  t: number;
  m: MensagemDeSala;
}

/** Where the car was at each frame. */
type Caminho = { x: number; rpm: number }[];

/**
 * Only these members exist; the cast hides that, so live code that reaches for another one finds
 * undefined.
 */
function mundoDoCarro(agora: () => number): Mundo {
  const pista = { momento: agora, amostra: amostraDe };
  return { agora, canalOk: () => true, pista } as unknown as Mundo;
}

function estado(mundo: Mundo, rodada: boolean, envia: (m: MensagemDeSala) => void): EstadoRacha {
  const op = { ...oponenteNovo(mundo, { id: "b", apelido: "b", carro: "fernao" }), pr: 2 };
  const canal = { envia: async (m: MensagemDeSala) => envia(m) } as unknown as CanalDaCorrida;
  const sala = { id: "s", codigo: "AAAAA", local: "pista" } as const;
  const part = new Map(rodada ? [["b", { id: "b", pr: 2 } as never]] : []);
  const modo = rodada ? "rodada" : "1x1";
  return novoEstado(mundo, { sala, papel: "dono", eu: "a", canal, op, part, modo, fase: "pista" });
}

function anda(R: Race, s: Sim, agora: number): void {
  if (agora >= VERDE && R.released === null) {
    Object.assign(R, { released: R.clock, greenAt: R.clock, fase: "run" });
    s.launched = true;
  }
  // Ten steps to a frame, each of FRAME / 10_000 = 0.00167 s: divided by ten, and by 1000 to turn
  // ms into s.
  for (let i = 0; i < 10; i++) {
    const dt = FRAME / 10_000;
    R.clock += dt;
    if (s.launched) s.time += dt;
    const passou = s.x >= LEN;
    if (!passou && s.launched && deveTrocar(s)) shiftUp(s);
    stepCar(s, dt, { throttle: passou ? 0 : 1, clutchPressed: !s.launched, brake: passou ? 1 : 0 });
  }
}

/** Drives a car down the strip and notes what its device would send. */
function corre(id: string, b: Partial<Build>, rodada: boolean): { envios: Envio[]; caminho: Caminho } {
  const build = mkBuild(id, b);
  const s = carSim(id, build, defaultTune(id, build), { burn: true });
  const R = { s, fase: "tree", clock: 1, released: null, greenAt: null, foul: false, auto: true, dist: LEN } as Race;
  const envios: Envio[] = [];
  const caminho: Caminho = [];
  let agora = 0;
  const st = estado(
    mundoDoCarro(() => agora),
    rodada,
    (m) => envios.push({ t: agora, m }),
  );
  let passo = 0;
  for (; agora < FIM; agora += FRAME) {
    anda(R, s, agora);
    caminho.push({ x: s.x, rpm: (s.we * 30) / Math.PI });
    // The path gets every frame, but a message goes out only once PASSO ms have gone by since the
    // last.
    if (agora - passo < PASSO) continue;
    mandaPosicao(st, R, agora - passo);
    passo = agora;
  }
  return { envios, caminho };
}

const noCaminho = (c: Caminho, t: number, campo: "x" | "rpm"): number => {
  // Stops at the last sample but one so that i + 1 exists. At t = 25 ms, i is 1 and f is 0.5,
  // halfway between frames 1 and 2.
  const i = Math.min(c.length - 2, Math.max(0, Math.floor(t / FRAME)));
  const f = Math.min(1, Math.max(0, t / FRAME - i));
  return c[i][campo] * (1 - f) + c[i + 1][campo] * f;
};

/** Follows the same run from another device, over a line that is late by up to `jitter` ms, until past the finish. */
export function vistoDeLonge(
  id: string,
  b: Partial<Build>,
  jitter: number,
  rodada: boolean,
  semente = 1,
): VistoDeLonge {
  const { envios, caminho } = corre(id, b, rodada);
  const sorte = rng(semente * 104_729);
  // A message can overtake an earlier one when jitter is large; the loop below reads the list once
  // from the front, so it must be in order of arrival.
  const chegam = envios.map(({ t, m }) => ({ t: t + 60 + jitter * sorte(), m })).sort((x, y) => x.t - y.t);
  const T = new Traco();
  const rpm: number[] = [];
  let [longe, paraTras, antes, i] = [0, 0, Number.NEGATIVE_INFINITY, 0];
  for (let agora = 0; agora < FIM; agora += FRAME) {
    for (; chegam[i]?.t <= agora; i++) T.chega(chegam[i].m, agora);
    const e = T.estado(agora);
    if (!e || agora < VERDE) continue;
    if (e.x < antes) paraTras++;
    antes = e.x;
    if (e.x > LEN) break;
    // Compared at T.tp, not at agora, or the delay of the replay would count as distance.
    longe = Math.max(longe, Math.abs(e.x - noCaminho(caminho, T.tp!, "x")));
    rpm.push(Math.abs(e.rpm - noCaminho(caminho, T.tp!, "rpm")));
  }
  rpm.sort((x, y) => x - y);
  return { foi: antes, longe, paraTras, rpm: rpm[Math.floor(rpm.length / 2)] };
}

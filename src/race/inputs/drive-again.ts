import { poeS, S, type Save } from "../../core";
import { buildOf, leSave } from "../../save";
import { type EntradaSim, nitroPurga, type Sim, shiftDown, shiftUp, stepCar } from "../../sim";
import { carroDoJogador, EMPURROU, esperaNaLinha, ROLA_STAGE, trocaComPe } from "../entry/players-car";
import { montavel } from "../../workshop/buildable";
import { ATO, CHAVE, type Fita, passosDe } from "./tape";
import type { PontoDoLog } from "./trace";

/** As much of a saved game as the car asks for; every value in its limits. */
function jogoDa({ dia, carro, b, t, cond, temp, nitro, termo }: Fita): Save | null {
  return leSave({
    ...{ v: 4, piloto: {}, mis: {}, stats: {}, owned: [carro], cur: carro, dia },
    ...{ builds: { [carro]: b }, tunes: { [carro]: t }, cond: { [carro]: cond }, temp: { [carro]: temp } },
    ...(nitro && { nitro: { [carro]: nitro } }),
    ...(termo && { termo: { [carro]: termo } }),
  } as unknown as Save);
}

function larga(s: Sim, time: number): void {
  if (s.launched) return;
  s.launched = true;
  s.time = time;
}

function faz(s: Sim, ato: number, dt: number): void {
  // The step in which the driver lets go doesn't count yet.
  if (ato === ATO.larga) larga(s, -dt);
  else if (ato === ATO.purga) nitroPurga(s);
  else if (!s.launched) return;
  else if (ato === ATO.sobe) shiftUp(s);
  else if (ato === ATO.sobeComPe) {
    if (shiftUp(s)) trocaComPe(s);
  } else if (ato === ATO.desce) shiftDown(s);
}

function poeChaves(s: Sim, e: EntradaSim, chaves: number): void {
  e.throttle = Math.min(100, chaves & CHAVE.pedal) / 100;
  e.clutchPressed = (chaves & CHAVE.embreagem) > 0;
  e.brake = chaves & CHAVE.freio ? 1 : 0;
  e.trava = (chaves & CHAVE.trava) > 0;
  if (chaves & CHAVE.manual) s.cxModo = "M";
  if (!s.nos) return;
  s.nos.botao = (chaves & CHAVE.botao) > 0;
  s.nos.ligado = (chaves & CHAVE.armado) > 0;
}

/** What a run left behind, and how much of its tape it took: nothing that follows changes it. */
export interface Rastro {
  log: PontoDoLog[];
  quadros: number;
  mudancas: number;
}

function percorre(s: Sim, { quadros, onde, oque }: Fita, rastro: Rastro): void {
  const e: EntradaSim = {};
  let [passo, i, relogio, empurrou] = [0, 0, 0, false];
  for (const micros of quadros) {
    rastro.quadros++;
    const quadro = micros / 1e6;
    const passos = passosDe(quadro);
    const dt = quadro / passos;
    for (let k = 0; k < passos; k++, passo++) {
      const andava = s.launched;
      for (; onde[i] === passo && oque[i] !== ATO.mandado; rastro.mudancas = ++i) {
        if (oque[i] < ATO.larga) poeChaves(s, e, oque[i]);
        else faz(s, oque[i], dt);
      }
      // A car that moves has started: its time runs.
      if (empurrou && !s.launched) return;
      // Only the step of the launch knows both, held and let go.
      if (andava || !s.launched) e.clutchPressed = !andava;
      if (s.launched) s.time += dt;
      stepCar(s, dt, e);
      const acabou = s.tFim !== null || !!s.broke;
      if (s.launched && (acabou || k === 0)) rastro.log.push({ t: s.time, x: s.x, v: s.v, g: s.gear + 1 });
      if (acabou) return;
      relogio += dt;
      empurrou = relogio >= ROLA_STAGE && s.x > EMPURROU;
      if (onde[i] === passo) {
        larga(s, 0);
        rastro.mudancas = ++i;
      }
    }
    if (!s.launched) esperaNaLinha(s, quadro);
  }
}

/** Drives a run again from its tape; null when the tape holds no car that the game can build. */
export function dirigeDeNovo(f: Fita, rastro: Rastro = { log: [], quadros: 0, mudancas: 0 }): Sim | null {
  const jogo = jogoDa(f);
  if (!jogo) return null;
  const carregado = S;
  poeS(jogo);
  try {
    if (!montavel(f.carro, buildOf(f.carro))) return null;
    const s = carroDoJogador(f.linha, true);
    percorre(s, f, rastro);
    return s;
  } finally {
    poeS(carregado);
  }
}

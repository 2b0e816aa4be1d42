import type { MensagemDaVoz } from "../voice/message";

/** The program of the audio thread, a file of the game beside its page. */
export const MOTOR_WORKLET_SRC = "engine-voice.js";
const PRAZO = 4000;

/** Output gain of another car's voice. */
export const GANHO_VOZ_OUTRO = 0.24;

const SALA_GANHO = 0.18;
const SALA_S = 0.35;
/** Samples before the first echo. */
const SALA_ESPERA = 40;

/** The voice of the player's engine; null until it is made. */
export let MOTOR_NODE: AudioWorkletNode | null = null;
/** It runs. */
export let MOTOR_OK = false;

const prazo = (ms: number): Promise<never> =>
  new Promise((_, falha) =>
    setTimeout(() => falha(new Error(`o worklet do motor não carregou em ${PRAZO / 1000} s`)), ms),
  );

/** Echo of a small room. */
function sala(ctx: BaseAudioContext): AudioBuffer {
  const n = Math.floor(SALA_S * ctx.sampleRate);
  const eco = ctx.createBuffer(1, n, ctx.sampleRate);
  const amostras = eco.getChannelData(0);
  for (let i = SALA_ESPERA; i < n; i++) amostras[i] = (2 * Math.random() - 1) * (1 - i / n) ** 3;
  return eco;
}

/** One more engine voice. Only once its program is loaded. */
export const novaVoz = (ctx: BaseAudioContext): AudioWorkletNode =>
  new AudioWorkletNode(ctx, "motor-rq", { numberOfInputs: 0, numberOfOutputs: 1, outputChannelCount: [1] });

function ligaVoz(ctx: BaseAudioContext, voz: AudioWorkletNode, destino: AudioNode): void {
  const seco = ctx.createGain();
  voz.connect(seco).connect(destino);
  const eco = ctx.createConvolver();
  eco.buffer = sala(ctx);
  const molhado = ctx.createGain();
  molhado.gain.value = SALA_GANHO;
  voz.connect(eco).connect(molhado).connect(destino);
}

/** Loads the program and makes the player's voice. False when this device can't: for good. */
export async function iniciarMotorWorklet(ctx: BaseAudioContext, destino: AudioNode): Promise<boolean> {
  if (!ctx.audioWorklet || MOTOR_NODE) return MOTOR_OK;
  try {
    await Promise.race([ctx.audioWorklet.addModule(new URL(MOTOR_WORKLET_SRC, document.baseURI).href), prazo(PRAZO)]);
    const voz = novaVoz(ctx);
    ligaVoz(ctx, voz, destino);
    MOTOR_NODE = voz;
    MOTOR_OK = true;
  } catch (e) {
    console.warn("worklet do motor indisponível, usando o som antigo", e);
    MOTOR_OK = false;
  }
  return MOTOR_OK;
}

/** The voice's program failed while it ran. */
export function motorParou(): void {
  console.warn("o som do motor (worklet) parou; usando o som antigo");
  MOTOR_OK = false;
  MOTOR_NODE?.disconnect();
}

/** Tells the player's engine voice something; without one the message is lost. */
export function motorParam(m: MensagemDaVoz): void {
  if (MOTOR_OK) MOTOR_NODE?.port.postMessage(m);
}

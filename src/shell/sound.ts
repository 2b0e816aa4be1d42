import { ganchos } from "../core";
import { OPC } from "../platform";

/** Threshold (dB) and ratio of the output limiter. */
export const LIM_DB = -1;
export const LIM_RAZAO = 20;
/** The ceiling curve is defined over ±LIM_FAIXA. */
export const LIM_FAIXA = 2;
/** Level after the limiter. */
export const SAIDA_NIVEL = 10 ** ((0.6 * LIM_DB * (1 - 1 / LIM_RAZAO)) / 20) / LIM_FAIXA;
/** Level of the player's engine voice. */
export const VOZ_MOTOR = 0.68;
/** Headroom of the master level. */
export const FOLGA_SOMA = 0.84;

/** The one audio context; null until the player's first input, and for good after a failure. */
export let AC: AudioContext | null = null;
export const poeAC = (v: AudioContext | null): void => {
  AC = v;
};
/** Bus of engine, noise layers and effects. */
export let master: GainNode | null = null;
export const poeMaster = (v: GainNode | null): void => {
  master = v;
};
/** Output limiter and the gain after it; null when the output chain could not be built. */
export let SAIDA: DynamicsCompressorNode | null = null;
export let SAIDA_G: GainNode | null = null;
export const poeSAIDA = (limitador: DynamicsCompressorNode | null, depois: GainNode | null): void => {
  SAIDA = limitador;
  SAIDA_G = depois;
};

/** The named nodes and per-frame values of the audio graph; the audio room declares and fills them. */
export interface NosDeAudio {}
export const A: NosDeAudio = {};

export let AUDIO_FALHOU = false;
/** The phone app said that it is in background. */
export let somApp = false;
export const poeSomApp = (v: boolean): void => {
  somApp = v;
};
/** The pending suspension after going to background. */
export let somDorme: ReturnType<typeof setTimeout> | undefined;
export const poeSomDorme = (v: ReturnType<typeof setTimeout> | undefined): void => {
  somDorme = v;
};
/** The context was suspended by the background handling. */
export let somDormiu = false;
export const poeSomDormiu = (v: boolean): void => {
  somDormiu = v;
};

/** A device whose audio is broken plays on in silence. */
export function desisteDoSom(erro: unknown): void {
  AUDIO_FALHOU = true;
  console.warn("som indisponível neste aparelho; o jogo segue sem som", erro);
  const quebrado = AC;
  AC = null;
  try {
    quebrado?.close().catch(() => {});
  } catch {
    // It never opened.
  }
}

/** Builds the audio graph, or resumes it. */
export function audioInit(): void {
  if (AUDIO_FALHOU) return;
  try {
    ganchos.montaAudio?.();
  } catch (e) {
    desisteDoSom(e);
  }
}

/** The node that finished sounds connect to. Only with a context. */
export const saidaAudio = (): AudioNode => SAIDA ?? AC!.destination;

/** The next input tries again when the browser refuses. */
export function acChama(operacao: "resume" | "suspend"): void {
  try {
    AC?.[operacao]().catch(() => {});
  } catch {
    // A closed context can do neither.
  }
}

/** Mono white noise. */
export function ruidoBuf(seg: number): AudioBuffer {
  const buffer = AC!.createBuffer(1, Math.round(AC!.sampleRate * seg), AC!.sampleRate);
  const amostras = buffer.getChannelData(0);
  for (let i = 0; i < amostras.length; i++) amostras[i] = Math.random() * 2 - 1;
  return buffer;
}

let NB: AudioBuffer | null = null;

/** Two seconds of white noise shared by every noise source, made for the first of them. */
export const ruido = (): AudioBuffer => (NB ??= ruidoBuf(2));

/** A looping source of the shared noise, already started. */
export function fonteRuido(): AudioBufferSourceNode {
  const fonte = AC!.createBufferSource();
  fonte.buffer = ruido();
  fonte.loop = true;
  fonte.start();
  return fonte;
}

export function filtro(tipo: BiquadFilterType, f: number, q?: number): BiquadFilterNode {
  const no = AC!.createBiquadFilter();
  no.type = tipo;
  no.frequency.value = f;
  if (q !== undefined) no.Q.value = q;
  return no;
}

export function ganho(v: number): GainNode {
  const no = AC!.createGain();
  no.gain.value = v;
  return no;
}

/** The page is hidden or the app is in background. */
export const somFora = (): boolean => document.hidden || somApp;

/** Browsers let sound start only in answer to the player's input. */
function religaSom(): void {
  if (!OPC.som) return;
  if (!AC) audioInit();
  else if (AC.state !== "running" && AC.state !== "closed" && !somFora()) acChama("resume");
}

/** The listeners see every input before any other handler and stay for the life of the page. */
export function instalaSom(): void {
  for (const evento of ["pointerdown", "keydown", "touchend"])
    document.addEventListener(evento, religaSom, { capture: true, passive: true });
  document.addEventListener("visibilitychange", () => ganchos.somSegundoPlano?.(document.hidden, "aba"));
  window.addEventListener("pagehide", () => ganchos.somSegundoPlano?.(true, "aba"));
  window.addEventListener("pageshow", () => {
    if (!document.hidden) ganchos.somSegundoPlano?.(false, "aba");
  });
}

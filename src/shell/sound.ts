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
/** Two seconds of white noise shared by every noise source. */
export let NB: AudioBuffer | null = null;
export const poeNB = (v: AudioBuffer | null): void => {
  NB = v;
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

/** Builds the audio graph, or resumes it. */
export function audioInit(): void {
  AUDIO_FALHOU = false;
}

/** The node that finished sounds connect to. */
export const saidaAudio = (): AudioNode => SAIDA ?? AC!.destination;

export function acChama(_operacao: "resume" | "suspend"): void {}

/** Mono white noise. */
export function ruidoBuf(seg: number): AudioBuffer {
  return AC!.createBuffer(1, Math.round(AC!.sampleRate * seg), AC!.sampleRate);
}

/** A looping source of the shared noise, already started. */
export function fonteRuido(): AudioBufferSourceNode {
  return AC!.createBufferSource();
}

export function filtro(_tipo: BiquadFilterType, _f: number, _q?: number): BiquadFilterNode {
  return AC!.createBiquadFilter();
}

export function ganho(_v: number): GainNode {
  return AC!.createGain();
}

/** The page is hidden or the app is in background. */
export const somFora = (): boolean => document.hidden || somApp;

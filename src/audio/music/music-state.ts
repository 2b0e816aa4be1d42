/** A piece of music and what has become of it. The part before `ini` is heard once, then it loops up to `fim`. */
export interface Faixa {
  arq: string;
  ini?: number;
  /** Absent: the end of the file. */
  fim?: number;

  /** The file, kept when the decoded sound was let go. */
  bytes?: ArrayBuffer;
  baixa?: Promise<ArrayBuffer>;
  buf?: AudioBuffer | null;
  decod?: Promise<void> | null;
  /** "falhou" for good. */
  estado?: "pronto" | "falhou";
  /** Sound clock of its last start, of its last stop, and the place where it stopped, s. */
  usado?: number;
  parouEm?: number;
  pos?: number;
}

export const MUS_DIR = "assets/musica/";

/** Names are those that the player and the radio choose by. */
export const MUS_FAIXAS: Record<string, Faixa> = {
  titulo: { arq: "titulo.mp3", ini: 7.38458, fim: 110.768707 },
  garagem: { arq: "garagem.mp3", ini: 5.454558, fim: 114.545714 },
  corrida: { arq: "corrida.mp3", ini: 3.31034, fim: 82.758503 },
  cidade: { arq: "cidade.mp3", ini: 4.615374, fim: 96.922857 },
};

export const MUS_VINHETAS: Record<"vitoria" | "derrota", Faixa> = {
  vitoria: { arq: "vitoria.mp3" },
  derrota: { arq: "derrota.mp3" },
};

/** What plays in place of a file that failed. */
export const RESERVA = "reserva";

/** One piece being played, or fading. */
export interface Voz {
  nome: string;
  f: Faixa;
  src: AudioBufferSourceNode;
  g: GainNode;
  /** Sound clock of its start, and the place it started from. */
  t0: number;
  off: number;
  /** The fade in progress: gains, start, length. */
  de: number;
  para: number;
  fIni: number;
  fDur: number;
  saindo: boolean;
}

/** The music player of this visit. Times are of the sound clock. */
export const MUS = {
  /** How loud the music may be beside the engine, 0..1. */
  abaixa: 1,
  bus: null as GainNode | null,
  /** Playing or fading in, and asked for since when. */
  atual: null as string | null,
  alvo: null as string | null,
  alvoDesde: 0,
  vozes: [] as Voz[],
  /** A sting keeps the music down until then. */
  vinheta: 0,
  mudoDesde: null as number | null,
  /** The rendered loop; "fazendo" while it is rendered. */
  reserva: null as Faixa | "fazendo" | null,
  /** The live sequencer plays instead of everything else, for good. */
  antigo: false,
};

export const faixaDe = (nome: string): Faixa | null =>
  Object.hasOwn(MUS_FAIXAS, nome)
    ? MUS_FAIXAS[nome]
    : nome === "vitoria" || nome === "derrota"
      ? MUS_VINHETAS[nome]
      : null;

/** It can still be played. */
export const temFaixa = (nome: string): boolean =>
  Object.hasOwn(MUS_FAIXAS, nome) && MUS_FAIXAS[nome].estado !== "falhou";

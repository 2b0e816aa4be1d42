import { OPC, salvarOpc } from "../../platform";
import { audioInit, type Modo, modo, toast } from "../../shell";
import { MUS, MUS_FAIXAS, temFaixa } from "../music/music-state";
import { musicaVol } from "../music/player";

export interface Estacao {
  id: string;
  nome: string;
  freq?: string;
  /** Pieces that it plays in turn; none: the place chooses, or silence. */
  faixas: readonly string[];
  desc: string;
}

export const RADIO_ESTACOES: readonly Estacao[] = [
  { id: "auto", nome: "Automático", faixas: [], desc: "A trilha muda com o lugar, como sempre foi." },
  {
    id: "garagem",
    nome: "Garagem FM",
    freq: "91,3",
    faixas: ["garagem", "cidade"],
    desc: "Som de oficina o dia inteiro.",
  },
  { id: "pista", nome: "Pista FM", freq: "104,7", faixas: ["corrida", "garagem"], desc: "Para quem vai acelerar." },
  {
    id: "cidade",
    nome: "Rádio Pedra Alta",
    freq: "88,1",
    faixas: ["cidade", "titulo"],
    desc: "Música e as notícias da cidade.",
  },
  { id: "desligado", nome: "Desligado", faixas: [], desc: "Só o ronco do motor." },
];

/** A song by somebody else, played by one station after its own pieces. */
export interface MusicaDeRadio {
  id: string;
  nome: string;
  autor: string;
  arq: string;
  estacao: string;
}

export const RADIO_MUSICAS: readonly MusicaDeRadio[] = [];

const faixaDaMusica = ({ id }: MusicaDeRadio): string => "radio_" + id;

/** Seconds that a piece plays before the next. */
export const RADIO_TROCA_S = 150;

/** The radio of this visit. */
export const RADIO = {
  /** When the station began its turns, s of the wall clock. */
  desde: 0,
  /** When the last piece of news was shown, ms, and what was shown since the news began anew. */
  ultimaNoticia: 0,
  vistas: new Set<string>(),
};

/** The page has loaded: the radio is on. */
export function ligaRadio(): void {
  RADIO.ultimaNoticia = Date.now();
  RADIO.desde = RADIO.ultimaNoticia / 1000;
  for (const m of RADIO_MUSICAS) MUS_FAIXAS[faixaDaMusica(m)] = { arq: m.arq };
}

export const estacaoRadio = (): Estacao => RADIO_ESTACOES.find(({ id }) => id === OPC.radio) ?? RADIO_ESTACOES[0];

const SEM_RADIO: readonly Modo[] = ["titulo", "novo", "creditos", "opcoes"];

/** The piece that the radio wants now; null leaves the choice to the place. */
export function radioTrilha(): string | null {
  if (SEM_RADIO.includes(modo)) return null;
  const { id, faixas } = estacaoRadio();
  const extras = RADIO_MUSICAS.filter((m) => m.estacao === id).map(faixaDaMusica);
  const lista = [...faixas, ...extras].filter(temFaixa);
  if (!lista.length) return null;
  return lista[Math.floor((Date.now() / 1000 - RADIO.desde) / RADIO_TROCA_S) % lista.length];
}

/** The radio is switched off, where it is what plays. */
export const radioMudo = (): boolean =>
  OPC.radio === "desligado" && modo !== "titulo" && modo !== "novo" && modo !== "opcoes";

export function trocarEstacao(id: string): void {
  const estacao = RADIO_ESTACOES.find((e) => e.id === id);
  if (!estacao) return;
  OPC.radio = id;
  salvarOpc();
  RADIO.desde = Date.now() / 1000;
  audioInit();
  musicaVol();
  toast("📻 " + [estacao.nome, estacao.freq].filter(Boolean).join(" · "), "ok");
}

const NOME_FAIXA_RADIO: Readonly<Record<string, string>> = {
  titulo: "Abertura do Ronquel",
  garagem: "Garagem",
  corrida: "Na pista",
  cidade: "Pela cidade",
};

/** What is playing, as the window says it; null while the music is silent. */
export function tocandoAgora(): string | null {
  // A station that was just chosen plays in a moment.
  const atual = musicaVol() > 0 && (radioTrilha() ?? MUS.atual);
  if (!atual) return null;
  const extra = RADIO_MUSICAS.find((m) => faixaDaMusica(m) === atual);
  if (extra) return `${extra.nome} · ${extra.autor}`;
  return Object.hasOwn(NOME_FAIXA_RADIO, atual) ? `${NOME_FAIXA_RADIO[atual]} · Ronquel BR` : null;
}

import { AC } from "../../shell";
import { decodifica } from "./decoding";
import { type Faixa, faixaDe, MUS, MUS_DIR, MUS_FAIXAS } from "./music-state";

/** How many pieces stay decoded: each takes some 35 MB. */
export let MUS_MAX_DEC = Object.keys(MUS_FAIXAS).length;
/** Very little memory: one channel at half the rate. */
let MUS_LEVE = false;
const TAXA_LEVE = 22_050;
/** A shorter answer is a page that says that something went wrong. */
const MINIMO = 1000;

/** Asks the device how much it can hold. */
export function medeMemoria(): void {
  try {
    const { deviceMemory = Infinity } = navigator as Navigator & { deviceMemory?: number };
    if (matchMedia("(pointer: coarse)").matches || deviceMemory <= 4) MUS_MAX_DEC = 2;
    if (deviceMemory <= 2) {
      MUS_MAX_DEC = 1;
      MUS_LEVE = true;
    }
  } catch {
    // It counts as one with enough.
  }
}

/** Apps serve their own files in a way that only this request understands. */
const pedeAntigo = (url: string): Promise<ArrayBuffer> =>
  new Promise((pronto, falha) => {
    const x = new XMLHttpRequest();
    x.open("GET", url);
    x.responseType = "arraybuffer";
    x.onload = () => {
      const bytes = x.response as ArrayBuffer | null;
      if ((x.status === 200 || x.status === 0) && bytes && bytes.byteLength > MINIMO) pronto(bytes);
      else falha(new Error(`${url}: ${x.status}`));
    };
    x.onerror = () => falha(new Error(url));
    x.send();
  });

/** So much of a file is taken over at a time, bytes. */
const PEDACO = 2 ** 18;

/** A blob lies outside the page: storing a whole piece in it would stop it for several frames. */
async function bytesDe(arquivo: Blob): Promise<ArrayBuffer> {
  const bytes = new Uint8Array(arquivo.size);
  for (let i = 0; i < bytes.length; i += PEDACO)
    bytes.set(new Uint8Array(await arquivo.slice(i, i + PEDACO).arrayBuffer()), i);
  return bytes.buffer;
}

async function musBaixar(arq: string): Promise<ArrayBuffer> {
  const url = MUS_DIR + arq;
  try {
    const resposta = await fetch(url);
    if (resposta.ok) return await bytesDe(await resposta.blob());
  } catch {
    // The older way may still do it.
  }
  return pedeAntigo(url);
}

/** One channel: the mean of all. */
function emMono(som: AudioBuffer): AudioBuffer {
  const canais = som.numberOfChannels;
  if (canais < 2) return som;
  const mono = AC!.createBuffer(1, som.length, som.sampleRate);
  const soma = mono.getChannelData(0);
  for (let c = 0; c < canais; c++) {
    const canal = som.getChannelData(c);
    for (let i = 0; i < soma.length; i++) soma[i] += canal[i] / canais;
  }
  return mono;
}

function contextoLeve(): BaseAudioContext | null {
  try {
    return new OfflineAudioContext(1, 1, TAXA_LEVE);
  } catch {
    return null;
  }
}

function musDecodificar(bytes: ArrayBuffer): Promise<AudioBuffer> {
  const leve = MUS_LEVE && contextoLeve();
  return leve ? decodifica(leve, bytes, emMono) : decodifica(AC!, bytes);
}

/** Lets go of the decoded pieces that were started longest ago, beyond what the device can hold. */
export function musLiberar(fica: Faixa | null): void {
  const prontas = Object.values(MUS_FAIXAS).filter((f) => f.buf);
  const soltas = prontas
    .filter((f) => f !== fica && !MUS.vozes.some((v) => v.f === f))
    .sort((a, b) => (a.usado ?? -1) - (b.usado ?? -1));
  for (const f of soltas.slice(0, Math.max(0, prontas.length - MUS_MAX_DEC))) {
    f.buf = null;
    f.estado = undefined;
  }
}

async function decodificaFaixa(f: Faixa): Promise<void> {
  try {
    f.bytes ??= await f.baixa!;
    f.buf = await musDecodificar(f.bytes);
    f.estado = "pronto";
    musLiberar(f);
  } catch {
    f.estado = "falhou";
  }
  f.decod = null;
}

/** Fetches a piece, once a visit, and decodes it when it is to be played. Never fails: the piece itself says so. */
export async function musCarregar(nome: string, decodificar: boolean): Promise<void> {
  const f = faixaDe(nome);
  if (!f || f.estado === "falhou" || f.buf) return;
  f.baixa ??= musBaixar(f.arq);
  if (decodificar) return (f.decod ??= decodificaFaixa(f));
  try {
    f.bytes = await f.baixa;
  } catch {
    f.estado = "falhou";
  }
}

import { OPC } from "../../platform";
import { AC, ganho, saidaAudio, somFora } from "../../shell";
import { desliza } from "../graph/levels";
import { radioMudo } from "../radio/radio";
import { musAntigoTick } from "./live-sequencer";
import { medeMemoria, MUS_MAX_DEC, musCarregar } from "./music-files";
import { type Faixa, MUS, MUS_FAIXAS, MUS_VINHETAS, RESERVA } from "./music-state";
import { musCalar, musFades, musSoltar, musTocar } from "./playing";
import { musPrepararReserva } from "./rendered-loop";
import { musTrilhaAlvo } from "./wanted-piece";

export const MUS_GANHO = 0.9;
/** Level of the music under a sting, and the share of the sting for which it stays there. */
const SOB_VINHETA = 0.22;
const PARTE_VINHETA = 0.8;
/** A choice must stand for so long, and silence for so long, s. */
const ESPERA = 0.35;
const MUDO = 3;

/** One file at a time, the piece that is wanted first. */
async function carregaTodas(): Promise<void> {
  const primeira = musTrilhaAlvo();
  const resto = Object.keys(MUS_FAIXAS).filter((nome) => nome !== primeira);
  for (const nome of [primeira, ...Object.keys(MUS_VINHETAS)]) await musCarregar(nome, true);
  const cabem = MUS_MAX_DEC >= Object.keys(MUS_FAIXAS).length;
  for (const nome of resto) await musCarregar(nome, cabem);
}

export function musicaInit(): void {
  if (!AC || MUS.bus) return;
  MUS.bus = ganho(0);
  MUS.bus.connect(saidaAudio());
  medeMemoria();
  void carregaTodas();
}

const volume = (): number => (OPC.som ? (OPC.volMusica / 100) * (OPC.vol / 100) * MUS_GANHO : 0);

/** The level that the music should have; it glides there at once. */
export function musicaVol(): number {
  if (!AC || !MUS.bus) return 0;
  const comVinheta = AC.currentTime < MUS.vinheta;
  const nivel = radioMudo() || somFora() ? 0 : volume() * MUS.abaixa * (comVinheta ? SOB_VINHETA : 1);
  const { gain } = MUS.bus;
  desliza(gain, nivel, comVinheta ? 0.08 : nivel < gain.value - 0.0001 ? 0.1 : 0.4);
  return nivel;
}

/** Changes over to what the screen wants, as soon as it can be played. */
function toca(quer: string, t: number): void {
  if (quer === RESERVA) {
    if (!MUS.reserva) void musPrepararReserva();
    else if (MUS.reserva !== "fazendo") musTocar(RESERVA, MUS.reserva, t);
    return;
  }
  const f: Faixa = MUS_FAIXAS[quer];
  if (f.buf) musTocar(quer, f, t);
  else void musCarregar(quer, true);
}

/** Muted for a while, the music is given up; it goes on later where it was. */
function emSilencio(t: number): void {
  MUS.mudoDesde ??= t;
  if (t - MUS.mudoDesde > MUDO && MUS.vozes.length) musCalar(t);
}

/** One frame of the music. */
export function musicaTick(): void {
  if (!AC || !MUS.bus) return;
  const nivel = musicaVol();
  const t = AC.currentTime;
  if (MUS.antigo) {
    musSoltar(t);
    musFades(t);
    musAntigoTick(nivel);
    return;
  }
  if (nivel <= 0) {
    emSilencio(t);
    return;
  }
  MUS.mudoDesde = null;
  const alvo = musTrilhaAlvo();
  const quer = MUS_FAIXAS[alvo].estado === "falhou" ? RESERVA : alvo;
  if (quer !== MUS.alvo) {
    MUS.alvo = quer;
    MUS.alvoDesde = t;
  }
  if (quer !== MUS.atual && (t - MUS.alvoDesde > ESPERA || !MUS.vozes.length)) toca(quer, t);
  musFades(t);
}

/** Plays a sting over the music; false when it can't now. */
export function musicaVinheta(tipo: "vitoria" | "derrota"): boolean {
  if (!AC || !MUS.bus || !OPC.som || !OPC.volMusica) return false;
  const { buf } = MUS_VINHETAS[tipo];
  if (!buf) {
    void musCarregar(tipo, true);
    return false;
  }
  const src = AC.createBufferSource();
  src.buffer = buf;
  const g = ganho(volume());
  src.connect(g).connect(saidaAudio());
  src.onended = () => g.disconnect();
  src.start(AC.currentTime + 0.01);
  MUS.vinheta = AC.currentTime + PARTE_VINHETA * buf.duration;
  return true;
}

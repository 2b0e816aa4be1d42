import { emFatias } from "../../core";
import { OPC } from "../../platform";
import {
  A,
  AC,
  acChama,
  desisteDoSom,
  ganho,
  master,
  poeAC,
  poeMaster,
  poeSAIDA,
  saidaAudio,
  somFora,
} from "../../shell";
import { motorAntigo } from "../engine/old-synth";
import { iniciarMotorWorklet, MOTOR_NODE, motorParou } from "../engine/voice-node";
import { musicaInit } from "../music/player";
import { montaSaida } from "./output-chain";
import { montaRuidos } from "./road-noise";

declare module "../../shell/sound" {
  interface NosDeAudio {
    /** The engine voice is still loading. */
    motorPend?: boolean;
    /** How open the blow-off valve was in the frame before. */
    bovAnt?: number;
  }
}

/** Phones then play it like music: past the ring switch, and beside other apps' rules for games. */
function declaraReproducao(): void {
  const { audioSession } = navigator as Navigator & { audioSession?: { type: string } };
  try {
    if (audioSession) audioSession.type = "playback";
  } catch {
    // A browser that refuses plays it its own way.
  }
}

function abreContexto(): AudioContext | null {
  try {
    return new AudioContext();
  } catch {
    return null;
  }
}

/** Opened ahead of the first touch, which would wait for the device otherwise; it sleeps until then. */
let guardado: AudioContext | null = null;

export function preparaContexto(): void {
  if (AC || !OPC.som) return;
  guardado = abreContexto();
  guardado?.suspend().catch(() => {});
}

/** The platform interrupts the sound at will (calls, other apps): it goes on once the game is in front. */
function religa(): void {
  if (AC && AC.state !== "running" && AC.state !== "closed" && OPC.som && !somFora()) acChama("resume");
}

function montaFim(ctx: AudioContext): void {
  try {
    const { limitador, nivel } = montaSaida(ctx);
    poeSAIDA(limitador, nivel);
  } catch {
    poeSAIDA(null, null);
  }
}

async function carregaVoz(ctx: AudioContext): Promise<void> {
  const pronta = await iniciarMotorWorklet(ctx, master!);
  A.motorPend = false;
  // A listener added the other way isn't told.
  if (pronta && MOTOR_NODE) MOTOR_NODE.onprocessorerror = motorParou;
  else motorAntigo();
}

/** What nobody hears at the first touch. */
function* montaResto(ctx: AudioContext): Generator<void, void> {
  try {
    yield* montaRuidos();
  } catch (e) {
    desisteDoSom(e);
    return;
  }
  yield;
  void carregaVoz(ctx);
  try {
    musicaInit();
  } catch (e) {
    console.warn("música indisponível", e);
  }
}

/** Builds the audio graph at the first call with sound on; later calls only wake it. */
export function montaAudio(): void {
  if (!OPC.som) return;
  if (AC) {
    if (AC.state !== "running" && AC.state !== "closed") acChama("resume");
    return;
  }
  declaraReproducao();
  const ctx = guardado ?? abreContexto();
  if (!ctx) return;
  poeAC(ctx);
  montaFim(ctx);
  ctx.addEventListener("statechange", religa);
  religa();
  const entrada = ganho(0);
  entrada.connect(saidaAudio());
  poeMaster(entrada);
  A.bovAnt = 0;
  A.motorPend = true;
  // The press that brought the sound has its own answer to draw.
  emFatias(montaResto(ctx), () => {});
}

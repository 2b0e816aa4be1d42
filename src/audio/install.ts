/*
 * Connects the sound code to the shared `ganchos` object, through which other code can call it
 * without importing it. The same step adds the radio's window to `JANELAS` and switches the radio
 * on.
 */
import { somDoMotor } from "./engine/engine-sound";
import { JANELAS } from "../shell";
import { ganchos, quandoFolgar } from "../core";
import { somUi } from "./effects/interface-sounds";
import { GANHO_VOZ_OUTRO, MOTOR_OK, motorParam } from "./engine/voice-node";
import { montaAudio, preparaContexto } from "./graph/audio-graph";
import { somSegundoPlano } from "./graph/background";
import { audioTick } from "./graph/sound-driver";
import { musicaVinheta } from "./music/player";
import { comecaNoticias } from "./radio/news";
import { ligaRadio } from "./radio/radio";
import { renderRadio } from "./radio/radio-window";

/** What the rooms below the sound call. Nothing of it needs a page, or makes a sound before the first input. */
export function instalaAudio(): void {
  Object.assign(ganchos, {
    GANHO_VOZ_OUTRO,
    audioTick,
    montaAudio,
    // `Object.assign` copies each value once, so this stays a function that reads `MOTOR_OK` anew
    // at each call.
    motorOk: () => MOTOR_OK,
    motorParam,
    musicaVinheta,
    somSegundoPlano,
    somDoMotor,
    somUi,
  } satisfies Partial<typeof ganchos>);
  JANELAS["radio"] = { tit: "Rádio", render: renderRadio };
  ligaRadio();
}

/**
 * The part for a real page, kept apart from `instalaAudio`.
 */
export function instalaAudioNaPagina(): void {
  comecaNoticias();
  quandoFolgar(preparaContexto);
}

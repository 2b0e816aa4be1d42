import type { PerfilDeSom } from "../race";
import type { E } from "../sim";
import type { Build } from "../core/records";

/** What other rooms ask of `audio`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** Builds or resumes the audio graph; may throw. */
    montaAudio?(): void;
    /** Sets every level of the graph, once a frame. */
    audioTick?(): void;
    /** One short interface or event sound. */
    somUi?(tipo: string): void;
    /** The page ("aba") or the phone app went to the background or came back. */
    somSegundoPlano?(fora: boolean, origem?: "aba"): void;
    /** An event for the voice of the player's engine: a cut of `dur` seconds, or a pop. */
    motorParam?(evento: { tipo: "corte"; dur: number } | { tipo: "estalo" }): void;
    /** The processor of engine voices is loaded and runs. */
    motorOk?(): boolean;
    /** Output gain of the voice of another car. */
    GANHO_VOZ_OUTRO?: number;
    /** How an engine sounds, as its voice takes it. */
    somDoMotor?(id: string, b: Build, e: E): PerfilDeSom;
    /** Plays a music sting; false when it can't now. */
    musicaVinheta?(tipo: "vitoria" | "derrota"): boolean;
  }
}

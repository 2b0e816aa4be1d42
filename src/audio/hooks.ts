import type { E, SomDoMotor } from "../sim";
import type { Build } from "../core";
import type { NomeDoSom } from "./effects/interface-sounds";
import type { MensagemDaVoz } from "./voice/message";

/** What other rooms ask of `audio`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** Builds or resumes the audio graph; may throw. */
    montaAudio?(): void;
    /** Sets every level of the graph, once a frame. */
    audioTick?(): void;
    /** One short interface or event sound. */
    somUi?(tipo: NomeDoSom): void;
    /** The page ("aba") or the phone app went to the background or came back. */
    somSegundoPlano?(fora: boolean, origem?: "aba"): void;
    /** Tells the voice of the player's engine something: a cut of `dur` seconds, a pop. */
    motorParam?(mensagem: MensagemDaVoz): void;
    /** The processor of engine voices is loaded and runs. */
    motorOk?(): boolean;
    /** Output gain of the voice of another car. */
    GANHO_VOZ_OUTRO?: number;
    /** Plays a music sting; false when it can't now. */
    musicaVinheta?(tipo: "vitoria" | "derrota"): boolean;
    /** How the engine of a car sounds. */
    somDoMotor?(id: string, b: Build, E?: E): SomDoMotor;
  }
}

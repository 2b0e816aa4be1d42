// The program of the audio thread: a bundle of its own, `engine-voice.js`, that the page hands to its audio context.
import { VozDeMotor } from "./engine-voice";
import type { MensagemDaVoz } from "./message";

declare const sampleRate: number;
declare class AudioWorkletProcessor {
  readonly port: MessagePort;
}
declare function registerProcessor(nome: string, classe: new () => AudioWorkletProcessor): void;

class MotorRQ extends AudioWorkletProcessor {
  private readonly voz = new VozDeMotor(sampleRate);

  constructor() {
    super();
    this.port.onmessage = ({ data }: MessageEvent<MensagemDaVoz>) => this.voz.recebe(data);
  }

  process(_entradas: Float32Array[][], [[canal]]: Float32Array[][]): boolean {
    this.voz.toca(canal);
    return true;
  }
}

registerProcessor("motor-rq", MotorRQ);

import { createMp3Encoder } from "wasm-media-encoders";
import { RATE } from "./sound/filters";

/** Kilobits a second: the four long pieces and the stings stay under 6 MB together. */
const BITRATE = 112;
/** The encoder turns everything down by so much to keep clear of clipping. */
const TURNED_DOWN = 0.95;

export async function encode(left: Float32Array, right: Float32Array): Promise<Uint8Array> {
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: RATE, channels: 2, bitrate: BITRATE });
  const sound = [left, right].map((channel) => channel.map((v) => v / TURNED_DOWN)) as [Float32Array, Float32Array];
  // Both answers lie in the encoder's own memory
  return Buffer.concat([encoder.encode(sound).slice(), encoder.finalize().slice()]);
}

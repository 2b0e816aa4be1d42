import { createMp3Encoder } from "wasm-media-encoders";
import { RATE } from "./sound/filters";

/** Kilobits a second: the four long pieces and the stings stay under 6 MB together. */
const BITRATE = 112;

export async function encode(left: Float32Array, right: Float32Array): Promise<Uint8Array> {
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: RATE, channels: 2, bitrate: BITRATE });
  const chunks = [encoder.encode([left, right]).slice()];
  chunks.push(encoder.finalize().slice());
  return Buffer.concat(chunks);
}

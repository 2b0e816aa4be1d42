/** Samples of one frame of an MP3 file, and their rate in our pieces. */
const QUADRO = 1152;
const TAXA = 44_100;
/** So many frames, 1.28 s, end on a whole sample at every usual rate. */
const TRECHO = 49;
/** Stretches decoded at a time: what the page's thread has to store of them stays below a frame. */
const JUNTOS = 2;
/** The sound of a frame reaches into the next, and changing the rate looks a little further. */
const SOBRA = 2;

/** kbit/s by the number in a frame's header. */
const KBPS = [0, 32, 40, 48, 56, 64, 80, 96, 112, 128, 160, 192, 224, 256, 320];

/** Where the frames of an MP3 file begin, and its end; null for any other file. */
function quadrosDe(bytes: ArrayBuffer): number[] | null {
  const b = new Uint8Array(bytes);
  const inicios = [0];
  for (let i = 0; i < b.length; inicios.push(i)) {
    // Layer III at 44.1 kHz, the last bit of the second byte aside.
    const kbps = b[i] === 0xff && (b[i + 1] | 1) === 0xfb && (b[i + 2] & 12) === 0 && KBPS[b[i + 2] >> 4];
    if (!kbps) return null;
    i += Math.floor((144_000 * kbps) / TAXA) + ((b[i + 2] >> 1) & 1);
  }
  return inicios;
}

/** Older browsers report through the callbacks alone. */
const deUmaSoVez = (ctx: BaseAudioContext, bytes: ArrayBuffer): Promise<AudioBuffer> =>
  new Promise((pronto, falha) => void ctx.decodeAudioData(bytes, pronto, falha)?.then(pronto, falha));

/**
 * Decodes a piece of music a few seconds at a time: storing a whole one would stop the page for several frames. `ajusta`
 * changes each part before it is stored. The file itself stays.
 */
export async function decodifica(
  ctx: BaseAudioContext,
  bytes: ArrayBuffer,
  ajusta = (som: AudioBuffer): AudioBuffer => som,
): Promise<AudioBuffer> {
  const inteira = async (): Promise<AudioBuffer> => ajusta(await deUmaSoVez(ctx, bytes.slice(0)));
  const inicios = quadrosDe(bytes);
  const amostras = (quadros: number): number => Math.floor((quadros * QUADRO * ctx.sampleRate) / TAXA);
  const trecho = (TRECHO * QUADRO * ctx.sampleRate) / TAXA;
  const n = (inicios?.length ?? 0) - 1;
  if (!inicios || n <= JUNTOS * TRECHO || !Number.isInteger(trecho)) return inteira();
  let tudo: AudioBuffer | null = null;
  for (let q = 0; q < n; q += JUNTOS * TRECHO) {
    // A decoder that begins in the middle needs the stretch before to find its way.
    const de = Math.max(0, q - TRECHO);
    const ate = Math.min(n, q + JUNTOS * TRECHO + SOBRA);
    const parte = ajusta(await deUmaSoVez(ctx, bytes.slice(inicios[de], inicios[ate])));
    // Some browsers take silence off the beginning: their parts don't fit together.
    if (Math.abs(parte.length - amostras(ate - de)) > 1) return inteira();
    tudo ??= ctx.createBuffer(parte.numberOfChannels, amostras(n), ctx.sampleRate);
    const onde = amostras(q);
    const pula = amostras(q - de);
    const fim = pula + Math.min(JUNTOS * trecho, tudo.length - onde);
    for (let c = 0; c < tudo.numberOfChannels; c++)
      tudo.getChannelData(c).set(parte.getChannelData(c).subarray(pula, fim), onde);
  }
  return tudo!;
}

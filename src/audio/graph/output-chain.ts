import { LIM_DB, LIM_FAIXA, LIM_RAZAO, SAIDA_NIVEL } from "../../shell";

const PONTOS = 4097;
/** From here on the ceiling bends, towards 1. */
const JOELHO = 0.9;

/** The soft ceiling: as it comes up to the knee, then ever flatter. */
export function curvaDoTeto(): Float32Array<ArrayBuffer> {
  return Float32Array.from({ length: PONTOS }, (_, i) => {
    const x = LIM_FAIXA * ((2 * i) / (PONTOS - 1) - 1);
    const alto = Math.abs(x);
    if (alto <= JOELHO) return x;
    return Math.sign(x) * (JOELHO + (1 - JOELHO) * Math.tanh((alto - JOELHO) / (1 - JOELHO)));
  });
}

/** What all sound of the game goes through last: limiter, level, ceiling. */
export function montaSaida(ctx: BaseAudioContext): { limitador: DynamicsCompressorNode; nivel: GainNode } {
  const limitador = ctx.createDynamicsCompressor();
  limitador.threshold.value = LIM_DB;
  limitador.knee.value = 0;
  limitador.ratio.value = LIM_RAZAO;
  limitador.attack.value = 0.002;
  limitador.release.value = 0.15;
  const nivel = ctx.createGain();
  nivel.gain.value = SAIDA_NIVEL;
  const teto = ctx.createWaveShaper();
  teto.curve = curvaDoTeto();
  limitador.connect(nivel).connect(teto).connect(ctx.destination);
  return { limitador, nivel };
}

import type { Medida } from "../bench";
import type { Navegador } from "../browser";

/** Share of its time (%) that the audio thread needs for two engines with everything that they can carry. */
async function doisMotores(navegador: Navegador): Promise<number> {
  const { page, fecha } = await navegador.abre();
  const parte = await page.evaluate(async () => {
    const { rq } = window;
    const SEGUNDOS = 20;
    const ctx = new OfflineAudioContext(1, 48_000 * SEGUNDOS, 48_000);
    await ctx.audioWorklet.addModule(rq.MOTOR_WORKLET_SRC);
    const b = { ...rq.defaultBuild("imperial_cupe"), cabecote: "v16", saida: "aberto" };
    const { alivio, ...som } = rq.somDoMotor("imperial_cupe", b);
    const tudo = { turbo: 1, bi: 1, rotor: 58, boost: 1.2, wg: 1, wgBaixo: 1, comp: "blower", vtec: 4000 };
    const cambio = { cambio: 1, travado: 1, cxReto: 1, cxCarga: 1 };
    for (let i = 0; i < 2; i++) {
      const voz = rq.novaVoz(ctx);
      voz.connect(ctx.destination);
      voz.port.postMessage({ ...som, ...tudo, ...cambio, rpm: 7000, carga: 1, corte: 3, vol: 0.3 });
      voz.port.postMessage({ tipo: "espirro" });
      voz.port.postMessage({ tipo: "flauta" });
    }
    // The messages arrive before the first block.
    await new Promise((pronto) => setTimeout(pronto, 100));
    const inicio = performance.now();
    const ouvido = await ctx.startRendering();
    const ms = performance.now() - inicio;
    const amostras = ouvido.getChannelData(0);
    if (!amostras.some((v) => Math.abs(v) > 0.1)) throw new Error("os motores não se ouvem");
    return ms / SEGUNDOS / 10;
  });
  await fecha();
  return parte;
}

export const medidas: Medida[] = [
  // Two engines may use a quarter of the time, also where it runs half as fast.
  { nome: "som de dois motores", unidade: "% do tempo", limite: 12, mede: doisMotores },
];

import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { MUS_DIR, MUS_FAIXAS, MUS_VINHETAS } from "../src/audio/music/music-state";
import { abreNavegador, type Navegador } from "../tools/browser";
import { loudness, truePeaks } from "../tools/music/mix/loudness";
import { LOUDNESS, STING_LOUDNESS } from "../tools/music/render";

const TAXA = 44_100;

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador.fecha());

/** A file as this browser hears it. */
async function ouve(page: Page, arq: string): Promise<Float32Array[]> {
  const canais = await page.evaluate(
    async ([url, taxa]) => {
      const arquivo = await (await fetch(url)).arrayBuffer();
      const som = await new OfflineAudioContext(2, 1, taxa).decodeAudioData(arquivo);
      // Millions of samples: by hand they would take the page seconds to write down.
      const emTexto = (canal: Float32Array): Promise<string> =>
        new Promise((pronto) => {
          const leitor = new FileReader();
          leitor.onload = () => pronto(String(leitor.result).split(",")[1]!);
          leitor.readAsDataURL(new Blob([new Int16Array(canal.map((v) => 16_384 * v))]));
        });
      return Promise.all([0, 1].map((c) => emTexto(som.getChannelData(c))));
    },
    [`/${MUS_DIR}${arq}`, TAXA] as const,
  );
  const deTexto = (texto: string): Float32Array => {
    const inteiros = new Int16Array(new Uint8Array(Buffer.from(texto, "base64")).buffer);
    return new Float32Array(inteiros).map((v) => v / 16_384);
  };
  return canais.map(deTexto);
}

/** How far two stretches of sound differ beside their own level, dB. */
function diferenca(um: Float32Array, outro: Float32Array): number {
  const forca = (som: Float32Array): number => som.reduce((soma, v) => soma + v * v, 0);
  return 10 * Math.log10(forca(um.map((v, i) => v - outro[i])) / forca(um));
}

test.each(Object.entries({ ...MUS_FAIXAS, ...MUS_VINHETAS }))(
  "%s is as loud as the others of its kind, never clips, and loops without a click",
  async (nome, { arq, ini, fim }) => {
    // Any page of the game's own address will do.
    const { page, fecha } = await navegador.abre({ busca: "versao.json", semEsperar: true });
    const canais = await ouve(page, arq);
    await fecha();
    // A sting is heard over the end of its race; holding its peaks down costs it a little.
    const [alvo, folga] = nome in MUS_VINHETAS ? [STING_LOUDNESS, 1] : [LOUDNESS, 0.5];
    expect(Math.abs(loudness(canais) - alvo)).toBeLessThan(folga);
    for (const canal of canais) {
      const pico = truePeaks(canal).reduce((a, b) => Math.max(a, b), 0);
      expect(20 * Math.log10(pico)).toBeLessThan(-1);
      if (!ini || !fim) continue;
      const [a, b] = [Math.round(ini * TAXA), Math.round(fim * TAXA)];
      expect(canal.length).toBeGreaterThan(b + 0.1 * TAXA);
      // Back at its beginning the loop goes on as it would have gone on after its end
      const depois = diferenca(canal.subarray(b, b + 0.05 * TAXA), canal.subarray(a, a + 0.05 * TAXA));
      expect(depois).toBeLessThan(-10);
    }
  },
);

test("a piece that is decoded part by part is the same as in one go, at any rate of the device", async () => {
  const { page, fecha } = await navegador.abre();
  const diferencas = await page.evaluate(async (url) => {
    const arquivo = await (await fetch(url)).arrayBuffer();
    const maiorDiferenca = async (taxa: number): Promise<number> => {
      const ctx = new OfflineAudioContext(2, 1, taxa);
      const [um, outro] = [await window.rq.decodifica(ctx, arquivo), await ctx.decodeAudioData(arquivo.slice(0))];
      if (um.length !== outro.length) return Infinity;
      const [a, b] = [um, outro].map((som) => som.getChannelData(1));
      let maior = 0;
      for (let i = 0; i < a.length; i++) maior = Math.max(maior, Math.abs(a[i] - b[i]));
      return maior;
    };
    return [await maiorDiferenca(44_100), await maiorDiferenca(48_000)];
  }, MUS_DIR + MUS_FAIXAS["corrida"].arq);
  await fecha();
  for (const d of diferencas) expect(d).toBeLessThan(1e-6);
});

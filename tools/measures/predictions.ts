import type { Page } from "playwright-core";
import type { Medida } from "../bench";
import type { Navegador } from "../browser";

/** Runs a car down the strip; returns the steps that it took, 900 of them on the line. */
const corridas = (page: Page, id: string, vezes: number): Promise<number> =>
  page.evaluate(
    ({ id, vezes }) => {
      const { autoRun, copia, defaultBuild, defaultTune } = window.rq;
      const b = defaultBuild(id);
      const t = defaultTune(id, b);
      let passos = 900 * vezes;
      for (let i = 0; i < vezes; i++) autoRun(id, b, copia(t), { burn: true, feather: true, amostra: () => passos++ });
      return passos;
    },
    { id, vezes },
  );

/** The quickest of many runs of one car over 201 m, and of a fixed loop of 100 sums between them, ms. */
async function corre(navegador: Navegador, id: string): Promise<{ passada: number; passo: number; laco: number }> {
  const { page, fecha } = await navegador.abre();
  const passos = await corridas(page, id, 1);
  const { passada, laco } = await page.evaluate((id) => {
    const { autoRun, copia, defaultBuild, defaultTune } = window.rq;
    const b = defaultBuild(id);
    const t = defaultTune(id, b);
    const VOLTAS = 2000;
    let soma = 1;
    const somas = (): void => {
      for (let i = 0; i < 100 * VOLTAS; i++) soma = soma * 0.999 + 0.001;
    };
    const cronometra = (faz: () => unknown): number => {
      const t0 = performance.now();
      faz();
      return performance.now() - t0;
    };
    let passada = Number.POSITIVE_INFINITY;
    let laco = Number.POSITIVE_INFINITY;
    for (let i = 0; i < 150; i++) {
      passada = Math.min(
        passada,
        cronometra(() => autoRun(id, b, copia(t), { local: "pista", burn: true, feather: true })),
      );
      laco = Math.min(laco, cronometra(somas));
    }
    return { passada, laco: laco / VOLTAS };
  }, id);
  await fecha();
  return { passada, passo: passada / passos, laco };
}

const previsao = (id: string): Medida => ({
  nome: `corrida prevista: ${id}`,
  unidade: "ms",
  limite: 6,
  mede: async (navegador) => (await corre(navegador, id)).passada,
});

/** Tells a slower simulation from a slower machine. */
const passo = (id: string, limite: number): Medida => ({
  nome: `um passo da simulação: ${id}`,
  unidade: "× laço de 100 somas",
  limite,
  async mede(navegador) {
    const { passo, laco } = await corre(navegador, id);
    return passo / laco;
  },
});

/** Bytes that each step of a run leaves behind, the trace of the run included. */
const lixo = (id: string, limite: number): Medida => ({
  nome: `memória nova por passo: ${id}`,
  unidade: "bytes",
  limite,
  async mede(navegador) {
    const { page, fecha } = await navegador.abre();
    await corridas(page, id, 150);
    const cdp = await page.context().newCDPSession(page);
    await cdp.send("HeapProfiler.startSampling", {
      samplingInterval: 1024,
      includeObjectsCollectedByMajorGC: true,
      includeObjectsCollectedByMinorGC: true,
    });
    const passos = await corridas(page, id, 20);
    const { profile } = await cdp.send("HeapProfiler.stopSampling");
    await fecha();
    const bytes = ({ selfSize, children }: typeof profile.head): number =>
      children.reduce((soma, filho) => soma + bytes(filho), selfSize);
    return bytes(profile.head) / passos;
  },
});

export const medidas: Medida[] = [
  previsao("fernao"),
  previsao("marola"),
  previsao("varsa"),
  previsao("boiadeira"),
  passo("fernao", 1.5),
  passo("varsa", 2.5),
  lixo("fernao", 30),
  lixo("varsa", 40),
  lixo("boiadeira", 40),
];

import type { Medida } from "../bench";

/** The quickest of many runs of one car over 201 m, ms: what the machine does between its other tasks. */
const previsao = (id: string, limite: number): Medida => ({
  nome: `corrida prevista: ${id}`,
  unidade: "ms",
  limite,
  async mede(navegador) {
    const { page, fecha } = await navegador.abre();
    const ms = await page.evaluate((id) => {
      const { defaultBuild, defaultTune, predictET } = window.rq;
      const b = defaultBuild(id);
      const t = defaultTune(id, b);
      let melhor = Number.POSITIVE_INFINITY;
      for (let i = 0; i < 120; i++) {
        const t0 = performance.now();
        predictET(id, b, t);
        melhor = Math.min(melhor, performance.now() - t0);
      }
      return melhor;
    }, id);
    await fecha();
    return ms;
  },
});

export const medidas: Medida[] = [previsao("fernao", 6), previsao("marola", 10), previsao("varsa", 12)];

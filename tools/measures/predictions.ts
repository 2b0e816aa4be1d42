import type { Medida } from "../bench";
import type { Navegador } from "../browser";

/** The quickest of many runs of one car over 201 m, and of a fixed loop of 100 sums between them, ms. */
async function corre(navegador: Navegador, id: string): Promise<{ passada: number; passo: number; laco: number }> {
  const { page, fecha } = await navegador.abre();
  const tempos = await page.evaluate((id) => {
    const { autoRun, copia, defaultBuild, defaultTune, predictET } = window.rq;
    const b = defaultBuild(id);
    const t = defaultTune(id, b);
    const PASSOS_NA_LINHA = 900;
    let passos = PASSOS_NA_LINHA;
    autoRun(id, b, copia(t), { burn: true, feather: true, amostra: () => passos++ });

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
        cronometra(() => predictET(id, b, t)),
      );
      laco = Math.min(laco, cronometra(somas));
    }
    return { passada, passo: passada / passos, laco: laco / VOLTAS };
  }, id);
  await fecha();
  return tempos;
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

export const medidas: Medida[] = [
  previsao("fernao"),
  previsao("marola"),
  previsao("varsa"),
  passo("fernao", 1.5),
  passo("varsa", 2.5),
];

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

/** Steps of a car before the launch, and from there to the finish. */
const NA_LINHA = 900;
const ATE = 201.17;

/** Lets as many cars stand ready as are asked for; `window.passos` runs them and says how many steps they took. */
const preparaPassos = (page: Page, id: string, carros: number): Promise<void> =>
  page.evaluate(
    ({ id, carros, NA_LINHA, ATE }) => {
      const { carSim, copia, defaultBuild, defaultTune, deveTrocar, shiftUp, stepCar } = window.rq;
      const b = defaultBuild(id);
      const t = defaultTune(id, b);
      const prontos = Array.from({ length: carros }, () => carSim(id, b, copia(t), { burn: true }));
      const DT = 1 / 600;
      Object.assign(window, {
        passos(): number {
          let passos = 0;
          for (const s of prontos) {
            const input = { throttle: 1, clutchPressed: true, dump: 0.16, brake: 0, trava: s.cx.trava };
            for (let i = 0; i < NA_LINHA; i++, passos++) stepCar(s, DT, input);
            s.launched = true;
            input.clutchPressed = false;
            for (; s.x < ATE && s.time < 30; s.time += DT, passos++) {
              if (deveTrocar(s)) shiftUp(s);
              stepCar(s, DT, input);
            }
          }
          return passos;
        },
      });
    },
    { id, carros, NA_LINHA, ATE },
  );

const rodaPassos = (page: Page): Promise<number> =>
  page.evaluate(() => (window as unknown as { passos(): number }).passos());

/** Bytes that each step of a car leaves behind, once the browser has made its code fast. */
const lixo = (id: string, limite: number): Medida => ({
  nome: `lixo por passo da simulação: ${id}`,
  unidade: "bytes",
  limite,
  async mede(navegador) {
    const { page, fecha } = await navegador.abre();
    for (let vez = 0; vez < 10; vez++) {
      await preparaPassos(page, id, 30);
      await rodaPassos(page);
    }
    await preparaPassos(page, id, 20);
    const cdp = await page.context().newCDPSession(page);
    await cdp.send("HeapProfiler.startSampling", {
      samplingInterval: 512,
      includeObjectsCollectedByMajorGC: true,
      includeObjectsCollectedByMinorGC: true,
    });
    const passos = await rodaPassos(page);
    const { profile } = await cdp.send("HeapProfiler.stopSampling");
    await fecha();
    // The page does other things at the same time: only what the steps themselves call counts.
    const bytes = ({ callFrame, selfSize, children }: typeof profile.head, dentro = false): number => {
      const conta = dentro || callFrame.functionName === "passos";
      return children.reduce((soma, filho) => soma + bytes(filho, conta), conta ? selfSize : 0);
    };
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
  lixo("fernao", 1),
  lixo("marola", 1),
  lixo("varsa", 1),
  // A diesel asks for a power now and then: too seldom for the browser to build it in.
  lixo("boiadeira", 4),
];

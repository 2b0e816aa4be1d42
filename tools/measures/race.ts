import type { Page } from "playwright-core";
import type { Medida } from "../bench";
import type { Navegador } from "../browser";

const DT = 1000 / 60;

/** The same dice in every run: its frames can be compared one by one. */
const DADOS = "{ let s = 1; Math.random = () => (s = (s * 48271) % 2147483647) / 2147483647; }";

/** The quickest loop of 100 sums so far, ms: tells a slower frame from a slower machine. */
let laco = Number.POSITIVE_INFINITY;

const medeLaco = (page: Page): Promise<number> =>
  page.evaluate(() => {
    // Milliseconds: the page's clock is a tenth of one off.
    const VOLTAS = 20_000;
    let soma = 1;
    let melhor = Number.POSITIVE_INFINITY;
    for (let vez = 0; vez < 50; vez++) {
      const t0 = performance.now();
      for (let i = 0; i < 100 * VOLTAS; i++) soma = soma * 0.999 + 0.001;
      melhor = Math.min(melhor, performance.now() - t0);
    }
    return melhor / VOLTAS;
  });

/** Script times (ms) of every frame of a whole run against a rival at night in the rain. */
async function passada(navegador: Navegador, freio: number): Promise<number[]> {
  const jogo = await navegador.abre({ janela: "celular", antes: (page) => page.addInitScript(DADOS) });
  const { page } = jogo;
  await page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
    rq.OPC.cambio = "auto";
    const car = "imperial_cupe";
    const b = rq.defaultBuild(car);
    rq.abrirCorrida({
      tipo: "evento",
      local: "pista",
      noite: true,
      clima: { ...rq.climaDoDia(1), noite: true, chuva: true, chuvaInt: 1 },
      rival: { nome: "Rui", car, b, t: rq.defaultTune(car, b) },
    });
    rq.irStage();
  });
  // Pictures load and sceneries are built while the cars roll into the beam.
  await page.waitForFunction(() => window.rq.race!.clock > 1.5);
  if (freio > 1) {
    const cdp = await page.context().newCDPSession(page);
    await cdp.send("Emulation.setCPUThrottlingRate", { rate: freio });
  }
  const tempos = await page.evaluate(async (DT) => {
    const { rq } = window;
    // From here on the measure drives the frames; the browser still gets its turn after each of them.
    const quadro = window.requestAnimationFrame.bind(window);
    window.requestAnimationFrame = () => 0;
    rq.keys.clutch = true;
    rq.keys.throttle = true;
    const tempos: number[] = [];
    let agora = performance.now();
    while (rq.race!.s.x < rq.race!.dist) {
      await new Promise(quadro);
      if (rq.race!.tree === 6) rq.keys.clutch = false;
      const inicio = performance.now();
      rq.quadro((agora += DT));
      tempos.push(performance.now() - inicio);
    }
    return tempos;
  }, DT);
  if (freio === 1) laco = Math.min(laco, await medeLaco(page));
  await jogo.fecha();
  return tempos;
}

/** Other programs slow single frames down: each counts with the fastest of three runs. The shortest first. */
async function quadros(navegador: Navegador, freio = 1): Promise<number[]> {
  const vezes: number[][] = [];
  for (let i = 0; i < 3; i++) vezes.push(await passada(navegador, freio));
  const n = Math.min(...vezes.map((r) => r.length));
  return Array.from({ length: n }, (_, i) => Math.min(...vezes.map((r) => r[i]))).sort((a, b) => a - b);
}

/** Script time (ms) of the first frame on the line: whatever the lobby hasn't painted yet is painted in it. */
async function primeiroQuadro(navegador: Navegador): Promise<number> {
  const jogo = await navegador.abre({ janela: "celular" });
  const { page } = jogo;
  await page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
    const car = "imperial_cupe";
    const b = rq.defaultBuild(car);
    const rival = { nome: "Rui", car, b, t: rq.defaultTune(car, b) };
    rq.abrirCorrida({ tipo: "evento", local: "pista", noite: true, rival });
  });
  // As long as a player takes to read the card.
  await page.waitForTimeout(3000);
  const ms = await page.evaluate(() => {
    const { rq } = window;
    rq.irStage();
    const inicio = performance.now();
    rq.quadro(inicio);
    return performance.now() - inicio;
  });
  await jogo.fecha();
  return ms;
}

let semFreio: Promise<number[]> | undefined;
const parte = (tempos: number[], p: number): number => tempos[Math.floor(tempos.length * p)];

export const medidas: Medida[] = [
  {
    nome: "primeiro quadro da corrida na largada",
    unidade: "ms",
    limite: 50,
    mede: async (navegador) =>
      Math.min(await primeiroQuadro(navegador), await primeiroQuadro(navegador), await primeiroQuadro(navegador)),
  },
  {
    nome: "script de um quadro da corrida",
    unidade: "ms",
    limite: 4,
    mede: async (navegador) => parte(await (semFreio ??= quadros(navegador)), 0.5),
  },
  {
    nome: "quadro da corrida à noite na chuva",
    unidade: "× mil laços de 100 somas",
    // It needs 11 to 13.
    limite: 15,
    mede: async (navegador) => parte(await (semFreio ??= quadros(navegador)), 0.5) / laco / 1000,
  },
  {
    nome: "script dos quadros mais lentos da corrida",
    unidade: "ms",
    limite: 8,
    mede: async (navegador) => parte(await (semFreio ??= quadros(navegador)), 0.99),
  },
  {
    nome: "script de um quadro da corrida, 4× mais lento",
    unidade: "ms",
    limite: 8,
    mede: async (navegador) => parte(await quadros(navegador, 4), 0.5),
  },
];

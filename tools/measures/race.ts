import type { Medida } from "../bench";
import type { Navegador } from "../browser";

const DT = 1000 / 60;

/** Script times (ms) of every frame of a whole run against a rival at night in the rain, the shortest first. */
async function passada(navegador: Navegador, freio = 1): Promise<number[]> {
  const jogo = await navegador.abre({ janela: "celular" });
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
    while (rq.race!.fase !== "fim" && rq.race!.s.x < rq.race!.dist + 60) {
      await new Promise(quadro);
      if (rq.race!.tree === 6) rq.keys.clutch = false;
      const inicio = performance.now();
      rq.quadro((agora += DT));
      tempos.push(performance.now() - inicio);
    }
    return tempos;
  }, DT);
  await jogo.fecha();
  return tempos.sort((a, b) => a - b);
}

const parte = (tempos: number[], p: number): number => tempos[Math.floor(tempos.length * p)];

/** Other programs slow single frames down: the better of two runs says more about the game. */
async function melhor(navegador: Navegador, p: number, freio?: number): Promise<number> {
  const uma = parte(await passada(navegador, freio), p);
  return Math.min(uma, parte(await passada(navegador, freio), p));
}

export const medidas: Medida[] = [
  {
    nome: "script de um quadro da corrida",
    unidade: "ms",
    limite: 4,
    mede: (navegador) => melhor(navegador, 0.5),
  },
  {
    nome: "script dos quadros mais lentos da corrida",
    unidade: "ms",
    limite: 8,
    mede: (navegador) => melhor(navegador, 0.99),
  },
  {
    nome: "script de um quadro da corrida, 4× mais lento",
    unidade: "ms",
    limite: 16,
    mede: (navegador) => melhor(navegador, 0.5, 4),
  },
];

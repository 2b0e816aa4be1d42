import type { Medida } from "../bench";
import type { Navegador } from "../browser";

const DT = 1000 / 60;

/** The same dice in every run: its frames can be compared one by one. */
const DADOS = "{ let s = 1; Math.random = () => (s = (s * 48271) % 2147483647) / 2147483647; }";

/** Marks around each frame: they carry the thread's own time, which other programs don't disturb. */
const [INICIO, FIM] = ["quadro", "pronto"];

interface Marca {
  name: string;
  ts: number;
  /** Processor time of the thread, µs. */
  tts: number;
}

/** With a slowed processor the launch is enough, m: it has the fire and the smoke. */
const LARGADA_M = 30;

/** Script times (ms) of every frame of a run against a rival at night in the rain, with fire and smoke of both. */
async function passada(navegador: Navegador, freio: number): Promise<number[]> {
  const jogo = await navegador.abre({ janela: "celular", antes: (page) => page.addInitScript(DADOS) });
  const { page } = jogo;
  await page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
    rq.OPC.cambio = "auto";
    // Both launch on the limiter, with more power than their tyres hold.
    const pecas = { turbo: "t58", wgSaida: "baixo", ecu: "m3", alim: "inj", internos: "forjado", step3: "fx3" };
    const { cur } = rq.S;
    const minha = Object.assign(rq.buildOf(cur), rq.mkBuild(cur, pecas));
    Object.assign(rq.tuneOf(cur), rq.rivalTune(cur, minha));
    const car = "imperial_cupe";
    const b = rq.mkBuild(car, pecas);
    rq.abrirCorrida({
      tipo: "evento",
      local: "pista",
      noite: true,
      clima: { ...rq.climaDoDia(1), noite: true, chuva: true, chuvaInt: 1 },
      rival: { nome: "Rui", car, b, t: rq.rivalTune(car, b) },
    });
    rq.irStage();
  });
  // Pictures load and sceneries are built while the cars roll into the beam.
  await page.waitForFunction(() => window.rq.race!.clock > 1.5);
  if (freio > 1) {
    const cdp = await page.context().newCDPSession(page);
    await cdp.send("Emulation.setCPUThrottlingRate", { rate: freio });
  }
  await navegador.browser.startTracing(page, { categories: ["blink.user_timing"] });
  const { fogo, fumaca } = await page.evaluate(
    async ([DT, INICIO, FIM, ate]) => {
      const { rq } = window;
      // From here on the measure drives the frames; the browser still gets its turn after each of them.
      const quadro = window.requestAnimationFrame.bind(window);
      window.requestAnimationFrame = () => 0;
      rq.keys.clutch = true;
      rq.keys.throttle = true;
      const vistos = { fogo: 0, fumaca: 0 };
      let agora = performance.now();
      while (rq.race!.s.x < Math.min(rq.race!.dist, ate)) {
        await new Promise(quadro);
        if (rq.race!.tree === 6 && rq.keys.clutch) {
          rq.keys.clutch = false;
          // By the clock of these frames: the page's own runs ahead of it, and the car would wait for that on the line.
          rq.SOLTA_EM.clutch = agora;
        }
        performance.mark(INICIO);
        rq.quadro((agora += DT));
        performance.mark(FIM);
        if (rq.race!.s.flame > 0) vistos.fogo++;
        if (rq.smokeParts.length) vistos.fumaca++;
      }
      return vistos;
    },
    [DT, INICIO, FIM, freio > 1 ? LARGADA_M : Number.MAX_VALUE] as const,
  );
  const { traceEvents } = JSON.parse((await navegador.browser.stopTracing()).toString()) as { traceEvents: Marca[] };
  if (!fogo || !fumaca) throw new Error("a corrida medida não tem fogo ou fumaça");
  const marcas = (qual: string): Marca[] => traceEvents.filter(({ name }) => name === qual).sort((a, b) => a.ts - b.ts);
  const fins = marcas(FIM);
  const tempos = marcas(INICIO).map(({ tts }, i) => (fins[i].tts - tts) / 1000);
  await jogo.fecha();
  return tempos;
}

const passadas = new Map<number, number[][]>();

/** Runs once more: each frame counts with the quickest of all runs so far. The shortest first. */
async function quadros(navegador: Navegador, freio = 1): Promise<number[]> {
  const vezes = [...(passadas.get(freio) ?? []), await passada(navegador, freio)];
  passadas.set(freio, vezes);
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
    nome: "quadro da corrida com chuva, fogo e fumaça",
    unidade: "ms",
    limite: 1.6,
    mede: async (navegador) => parte(await quadros(navegador), 0.5),
  },
  {
    nome: "os mais lentos desses quadros",
    unidade: "ms",
    limite: 3,
    mede: async (navegador) => parte(await quadros(navegador), 0.99),
  },
  {
    nome: "o mesmo quadro, quatro vezes mais devagar",
    unidade: "ms",
    limite: 8,
    mede: async (navegador) => parte(await quadros(navegador, 4), 0.5),
  },
];

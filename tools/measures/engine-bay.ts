import type { Medida } from "../bench";
import type { Navegador } from "../browser";

/** Cars whose bays are drawn: across, lengthwise, a V8 with much on it, the engine behind. */
const CARROS = ["fernao", "astra", "bravio", "imperial_cupe", "fusca"];

/** Script time of one bay, the best of several runs, and of the longest piece of it that can't be interrupted. */
async function umCofre(navegador: Navegador): Promise<{ total: number; passo: number }> {
  const jogo = await navegador.abre();
  const medido = await jogo.page.evaluate((carros) => {
    const { desenhaCena, mkBuild } = window.rq;
    let [total, passo] = [0, 0];
    for (const id of carros) {
      const b = mkBuild(id, { turbo: "t58", ic: "front" });
      let [melhor, menorPasso] = [1e9, 1e9];
      for (let n = 0; n < 8; n++) {
        const obra = desenhaCena("medida", id, b);
        let [soma, longo] = [0, 0];
        for (let fim = false; !fim; ) {
          const inicio = performance.now();
          fim = !!obra.next().done;
          const ms = performance.now() - inicio;
          soma += ms;
          longo = Math.max(longo, ms);
        }
        melhor = Math.min(melhor, soma);
        menorPasso = Math.min(menorPasso, longo);
      }
      total = Math.max(total, melhor);
      passo = Math.max(passo, menorPasso);
    }
    return { total, passo };
  }, CARROS);
  await jogo.fecha();
  return medido;
}

/** Pictures a second of a running engine in its bay, with the processor slowed down so many times. */
async function cofreVivo(navegador: Navegador, freio: number): Promise<number> {
  const jogo = await navegador.abre();
  const cdp = await jogo.page.context().newCDPSession(jogo.page);
  await cdp.send("Emulation.setCPUThrottlingRate", { rate: freio });
  const ms = await jogo.page.evaluate(async () => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
    const id = "fernao";
    const b = rq.mkBuild(id, { turbo: "t58", ic: "front" });
    const cofre = rq.cofreRender(id, b);
    const tela = document.createElement("canvas");
    Object.assign(tela, { width: cofre.W, height: cofre.H });
    tela.style.cssText = "position:fixed;inset:0;width:900px";
    document.body.append(tela);
    const s = { flame: 0, t: { limiter: 6500 } } as never;
    rq.ganchos.motorLivreAtivo = () => ({ ativo: true, id, rpm: 6000, carga: 1, boost: 1.2, bov: 0, s });
    rq.cofreVivo(tela, cofre, id, b);
    while (!rq.chaveViva()) await new Promise(requestAnimationFrame);
    // Hot parts glow and shimmer by now.
    await new Promise((pronto) => setTimeout(pronto, 3000));
    const inicio = performance.now();
    for (let n = 0; n < 120; n++) await new Promise(requestAnimationFrame);
    return (performance.now() - inicio) / 120;
  });
  await jogo.fecha();
  return ms;
}

export const medidas: Medida[] = [
  {
    nome: "cofre do motor, desenhado",
    unidade: "ms",
    limite: 120,
    mede: async (navegador) => (await umCofre(navegador)).total,
  },
  {
    nome: "cofre do motor, passo mais longo",
    unidade: "ms",
    limite: 4,
    mede: async (navegador) => (await umCofre(navegador)).passo,
  },
  { nome: "cofre vivo, quadro", unidade: "ms", limite: 17.5, mede: (navegador) => cofreVivo(navegador, 1) },
  {
    nome: "cofre vivo em celular lento, quadro",
    unidade: "ms",
    limite: 34,
    mede: (navegador) => cofreVivo(navegador, 4),
  },
];

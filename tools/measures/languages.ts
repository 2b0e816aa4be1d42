import type { Medida } from "../bench";
import type { Navegador } from "../browser";

const emIngles = (navegador: Navegador, ingles = true) =>
  navegador.abre({
    antes: (page) => page.addInitScript(`localStorage.setItem("rq2_idioma", '"${ingles ? "en" : "pt"}"')`),
  });

async function ateOTitulo(navegador: Navegador, ingles: boolean): Promise<number> {
  const jogo = await emIngles(navegador, ingles);
  const s = await jogo.page.evaluate(() => performance.getEntriesByName("titulo")[0].startTime / 1000);
  await jogo.fecha();
  return s;
}

export const medidas: Medida[] = [
  {
    nome: "título em inglês, a mais que em português",
    unidade: "s",
    limite: 0.2,
    async mede(navegador) {
      const [pt, en]: [number[], number[]] = [[], []];
      for (let i = 0; i < 5; i++) {
        pt.push(await ateOTitulo(navegador, false));
        en.push(await ateOTitulo(navegador, true));
      }
      return Math.min(...en) - Math.min(...pt);
    },
  },
  {
    nome: "textos novos de um quadro de corrida em inglês",
    unidade: "ms",
    limite: 0.1,
    async mede(navegador) {
      const { page, fecha } = await emIngles(navegador);
      await page.evaluate(() => {
        const { rq } = window;
        rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
        rq.OPC.cambio = "auto";
        rq.abrirCorrida({ tipo: "treino", local: "pista" });
        rq.irStage();
      });
      await page.waitForFunction(() => window.rq.race!.clock > 1.5);
      const ms = await page.evaluate(() => {
        const { rq } = window;
        const QUADROS = 600;
        window.requestAnimationFrame = () => 0;
        rq.keys.clutch = true;
        rq.keys.throttle = true;
        const antes = new Set(rq.textosPedidos());
        const agora = performance.now();
        for (let i = 0; i < QUADROS; i++) {
          if (rq.race!.tree === 6) rq.keys.clutch = false;
          rq.quadro(agora + (i * 1000) / 60);
        }
        const novos = rq.textosPedidos().filter((texto) => !antes.has(texto));
        const inicio = performance.now();
        for (const texto of novos) rq.Idioma._traduz(texto);
        return (performance.now() - inicio) / QUADROS;
      });
      await fecha();
      return ms;
    },
  },
];

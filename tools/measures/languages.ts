/*
 * Times the opening of the page and weighs its requests once in each of two languages, then times
 * the translating that a race in English needs. The language goes into local storage before the
 * page's own scripts run, and the first four measures hand that opening to the shell's functions.
 * The last one drives a race itself and translates afterwards what its frames newly asked for.
 */
import type { Medida } from "../bench";
import type { Abertura } from "../browser";
import { antesDoTitulo, ateOTitulo } from "./shell";

const em = (idioma: "en" | "es"): Abertura => ({
  // The quotes belong to the stored value, which is JSON: `"en"`, not `en`.
  antes: (page) => page.addInitScript(`localStorage.setItem("rq2_idioma", '"${idioma}"')`),
});

export const medidas: Medida[] = [
  ...(["en", "es"] as const).flatMap((idioma): Medida[] => [
    {
      nome: `página até o título (${idioma})`,
      unidade: "s",
      limite: 0.5,
      mede: (navegador) => ateOTitulo(navegador, em(idioma)),
    },
    {
      nome: `pedido antes do título (${idioma})`,
      unidade: "MB",
      limite: 1.5,
      mede: (navegador) => antesDoTitulo(navegador, em(idioma)),
    },
  ]),
  {
    nome: "textos novos de um quadro de corrida em inglês",
    unidade: "ms",
    limite: 0.1,
    async mede(navegador) {
      const { page, fecha } = await navegador.abre(em("en"));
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
        // The translating of all new texts is shared out over the 600 frames: 6 ms in total count
        // as 0.01 ms.
        return (performance.now() - inicio) / QUADROS;
      });
      await fecha();
      return ms;
    },
  },
];

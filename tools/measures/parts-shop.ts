import type { Medida } from "../bench";

/** From the press to the shop's first page, laid out: its window stands a turn before what is in it. */
const abertura =
  (cat: string): Medida["mede"] =>
  async (navegador) => {
    const jogo = await navegador.abre();
    const ms = await jogo.page.evaluate(async (cat) => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 77, visual: {} });
      rq.S.nivel = 7;
      rq.irModo("hub");
      // The garage paints itself first.
      await new Promise((pronto) => setTimeout(pronto, 1500));
      const inicio = performance.now();
      rq.abrir("internet", { cat });
      while (!rq.$(".site-main")) await new Promise((pronto) => setTimeout(pronto));
      rq.$(".site-main")!.getBoundingClientRect();
      return performance.now() - inicio;
    }, cat);
    await jogo.fecha();
    return ms;
  };

export const medidas: Medida[] = [
  { nome: "abrir a loja: todas as peças", unidade: "ms", limite: 50, mede: abertura("todas") },
  { nome: "abrir a loja: turbos com ganho", unidade: "ms", limite: 50, mede: abertura("turbo") },
];

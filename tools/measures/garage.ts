/*
 * Times how long a garage window takes to open, by script and layout but not painting. `abertura`
 * builds a measure for a window and its arguments; each run starts a new game on a page of its
 * own, so nothing from an earlier opening helps.
 */
import type { Medida } from "../bench";

/** Script and layout of a window's first opening on a page, with eight cars in the garage. */
const abertura =
  (janela: string, args: Record<string, unknown> = {}): Medida["mede"] =>
  async (navegador) => {
    const jogo = await navegador.abre();
    const ms = await jogo.page.evaluate(
      async ([janela, args]) => {
        const { rq } = window;
        rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 77, visual: {} });
        Object.assign(rq.S, { money: 1e6, nivel: 7, ato: 5 });
        // Takes the seven models at indices 1 to 7; the new game's own car makes eight.
        for (const modelo of Object.keys(rq.CARS).slice(1, 8)) rq.levaCarroNovo(modelo);
        rq.irModo("hub");
        // The garage paints itself first.
        await new Promise((pronto) => setTimeout(pronto, 1500));
        const inicio = performance.now();
        rq.abrir(janela, args);
        // Asking for the box forces the browser to do the layout now, inside the timed span.
        rq.$(".jan-corpo")!.getBoundingClientRect();
        return performance.now() - inicio;
      },
      [janela, args] as const,
    );
    await jogo.fecha();
    return ms;
  };

export const medidas: Medida[] = [
  { nome: "abrir a garagem com oito carros", unidade: "ms", limite: 150, mede: abertura("carros") },
  { nome: "abrir a concessionária", unidade: "ms", limite: 150, mede: abertura("concessionaria") },
  { nome: "abrir o desmanche", unidade: "ms", limite: 150, mede: abertura("desmanche", { aba: "carros" }) },
];

import type { Medida } from "../bench";
import type { Navegador } from "../browser";

/** What one tap in the look editor costs: both pictures of somebody who wasn't drawn before; the middle one of all. */
async function trocaDeVisual(navegador: Navegador): Promise<number> {
  const jogo = await navegador.abre();
  const ms = await jogo.page.evaluate(() => {
    const { ELENCO, url } = window.rq;
    const tempos = Object.values(ELENCO).map((v, i) => {
      const inicio = performance.now();
      const novo = { ...v, corRoupa: "#0000" + (i + 16).toString(16) };
      url(novo, "corpo", i);
      url(novo, "retrato", i);
      return performance.now() - inicio;
    });
    return tempos.sort((a, b) => a - b)[tempos.length >> 1];
  });
  await jogo.fecha();
  return ms;
}

export const medidas: Medida[] = [
  { nome: "troca de visual, corpo e retrato", unidade: "ms", limite: 12, mede: trocaDeVisual },
];

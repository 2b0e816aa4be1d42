/*
 * Measures how soon the title appears, how much is asked for before it, and what one of its frames
 * costs in script. The first two rely on the page leaving a performance entry called "titulo", and
 * they are exported so that the same measuring can be done with another way of opening the page.
 */
import type { Medida } from "../bench";
import type { Abertura, Navegador } from "../browser";

/**
 * Sorts the given array in place. Five times give the third; an even number gives the upper of the
 * two in the middle.
 */
const mediana = (vs: number[]): number => vs.sort((a, b) => a - b)[vs.length >> 1];

/** From the page's request to its title, s. */
export async function ateOTitulo(navegador: Navegador, abertura?: Abertura): Promise<number> {
  const tempos: number[] = [];
  for (let i = 0; i < 5; i++) {
    const jogo = await navegador.abre(abertura);
    // `startTime` counts in ms from the start of the navigation, so 420 becomes 0.42 s.
    tempos.push(await jogo.page.evaluate(() => performance.getEntriesByName("titulo")[0].startTime / 1000));
    await jogo.fecha();
  }
  return mediana(tempos);
}

/** What the page asked for until then, MB. */
export async function antesDoTitulo(navegador: Navegador, abertura?: Abertura): Promise<number> {
  const jogo = await navegador.abre(abertura);
  const bytes = await jogo.page.evaluate(() => {
    const [titulo] = performance.getEntriesByName("titulo");
    const [pagina] = performance.getEntriesByType("navigation") as PerformanceNavigationTiming[];
    const arquivos = performance.getEntriesByType("resource") as PerformanceResourceTiming[];
    // What counts is when a request began: a file still loading when the title appears is weighed
    // whole.
    const antes = arquivos.filter(({ startTime }) => startTime <= titulo.startTime);
    // Sizes are those of the bodies as sent, still compressed. The page itself isn't among the
    // resources, so the sum starts with it.
    return antes.reduce((soma, { encodedBodySize }) => soma + encodedBodySize, pagina.encodedBodySize);
  });
  await jogo.fecha();
  return bytes / 1e6;
}

export const medidas: Medida[] = [
  { nome: "página até o título", unidade: "s", limite: 0.5, mede: (navegador) => ateOTitulo(navegador) },
  { nome: "pedido antes do título", unidade: "MB", limite: 1.5, mede: (navegador) => antesDoTitulo(navegador) },
  {
    nome: "script de um quadro do título",
    unidade: "ms",
    limite: 1,
    async mede(navegador) {
      const jogo = await navegador.abre();
      const ms = await jogo.page.evaluate(() => {
        const voltas = 300;
        const inicio = performance.now();
        // The frames are told that 16.7 ms pass between them, however quickly they really follow:
        // 300 of them cover about five seconds.
        for (let i = 0; i < voltas; i++) window.rq.quadro(inicio + i * 16.7);
        return (performance.now() - inicio) / voltas;
      });
      await jogo.fecha();
      return ms;
    },
  },
];

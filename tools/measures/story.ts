import type { Medida } from "../bench";
import type { Navegador } from "../browser";

/** Longest standstill while a story race is read about and entered, ms: the rival's times are worked out meanwhile. */
async function entrada(navegador: Navegador): Promise<number> {
  const jogo = await navegador.abre({ janela: "celular" });
  const parada = await jogo.page.evaluate(async () => {
    const { rq } = window;
    const espera = (ms: number): Promise<unknown> => new Promise((pronto) => setTimeout(pronto, ms));
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
    rq.irModo("hub");
    const ev = rq.EVENTOS["lz_revanche"];
    rq.aqueceRival(ev);
    await espera(2500);
    const inicio = performance.now();
    rq.rivalHist(ev, { tipo: "serie", local: ev.local });
    return performance.now() - inicio;
  });
  await jogo.fecha();
  return parada;
}

export const medidas: Medida[] = [
  { nome: "história: rival com tempo combinado", unidade: "ms", limite: 16, mede: entrada },
];

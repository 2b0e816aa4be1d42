/*
 * Measures how long the page freezes when the circuit window opens, once with the first phase
 * selected and once with a late one. Each measure plays a new game in its own page, marks the
 * phases as beaten, cuts the list after the wanted one and then records the longest gap between
 * timer ticks.
 */
import type { Medida } from "../bench";
import type { Navegador } from "../browser";

/** Longest time without a frame after a phase of the circuit was opened, ms. */
const circuito =
  (fase: string): Medida["mede"] =>
  async (navegador: Navegador) => {
    const jogo = await navegador.abre({ janela: "celular" });
    const parada = await jogo.page.evaluate(async (fase) => {
      const { rq } = window;
      const espera = (ms: number): Promise<unknown> => new Promise((pronto) => setTimeout(pronto, ms));
      rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 77, visual: {} });
      Object.assign(rq.S, { ato: 28, flags: { cba_podio: true } });
      for (const { id } of rq.FASES) rq.circFase(id).chefe = true;
      // The player has come as far as that phase.
      rq.FASES.splice(rq.FASES.findIndex(({ id }) => id === fase) + 1);
      rq.irModo("hub");
      // Work left over from entering the hub should be over before the measuring starts, or it
      // would count as well.
      await espera(6000);
      const fim = performance.now() + 2500;
      let maior = 0;
      rq.poeCircSel(fase);
      // Taken before `abrir`, so the blocking call itself is part of the first gap. Ticks at 0, 60
      // and 75 ms give gaps of 60 and 15, and 60 is kept.
      let antes = performance.now();
      rq.abrir("circuito");
      while (antes < fim) {
        await espera(0);
        const agora = performance.now();
        maior = Math.max(maior, agora - antes);
        antes = agora;
      }
      return maior;
    }, fase);
    await jogo.fecha();
    return parada;
  };

export const medidas: Medida[] = [
  { nome: "circuito: abrir a primeira fase", unidade: "ms", limite: 50, mede: circuito("f1") },
  { nome: "circuito: abrir a última fase", unidade: "ms", limite: 50, mede: circuito("f12") },
];

/*
 * Measures how long the page stays busy while a competition is set up and its screen opens. Each
 * measure pairs a function that starts the opening with a condition that tells when the result is
 * there; `mede` wraps the pair, brings a driver into the garage, runs the pair under a watcher and
 * closes the game. Both functions run inside the page, so they can use `window` and `document` but
 * no variable of this module.
 */
import type { Page } from "playwright-core";
import type { Medida } from "../bench";
import type { Navegador } from "../browser";

/** Longest time that the page was busy in one go while `abre` runs, until `pronta` holds, ms. */
async function parada(page: Page, abre: () => void, pronta: () => unknown): Promise<number> {
  // A timer that keeps re-arming itself notes the longest gap between two of its turns. A task of
  // 80 ms delays the next turn, so the gap reads at least 80. It has to be ticking before `abre`
  // runs.
  await page.evaluate(() => {
    const w = window as unknown as { parada: number };
    w.parada = 0;
    let antes = performance.now();
    const olha = (): void => {
      const agora = performance.now();
      w.parada = Math.max(w.parada, agora - antes);
      antes = agora;
      setTimeout(olha);
    };
    olha();
  });
  await page.evaluate(abre);
  await page.waitForFunction(pronta, null, { timeout: 60_000 });
  // The watch goes on after the condition holds, so work that trails behind the opening still
  // counts.
  await page.waitForTimeout(1500);
  return page.evaluate(() => (window as unknown as { parada: number }).parada);
}

/** A driver who may enter everything stands in the garage, and the page has come to rest. */
async function piloto(navegador: Navegador) {
  const jogo = await navegador.abre({ janela: "celular" });
  await jogo.page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana", numero: 77, visual: {} });
    Object.assign(rq.S, { ato: 5, nivel: 4, money: 50_000 });
    rq.S.flags["ato1"] = true;
    rq.irModo("hub");
  });
  await jogo.page.waitForTimeout(6000);
  return jogo;
}

const mede =
  (abre: () => void, pronta: () => unknown): Medida["mede"] =>
  async (navegador) => {
    const jogo = await piloto(navegador);
    const ms = await parada(jogo.page, abre, pronta);
    await jogo.fecha();
    return ms;
  };

const etapa = mede(
  () => {
    window.rq.inscreverEtapa("dtc");
    document.querySelector<HTMLElement>("#modal-btns .pri")!.click();
  },
  () => window.rq.S.etapa,
);

const agenda = mede(
  () => window.rq.abrir("agenda"),
  () => window.rq.S.agenda?.ofertas.length,
);

const chave = mede(
  () =>
    window.rq.entrarElimAgenda({
      ...{ id: "chave:1", nome: "Chave dos 402", local: "pista", regras: "livre", dist: 402 },
      ...{ premio: 2000, fama: 4, pet: 12, rival: {} },
    }),
  () => document.querySelector(".elim-carro img"),
);

const campeonato = mede(
  () => {
    window.rq.S.dia = 14;
    window.rq.inscreverGc(1, "copa1");
    // The button must be there as soon as the call above returns, otherwise this throws.
    document.querySelector<HTMLElement>("#modal-btns .pri")!.click();
  },
  () => document.querySelector("#gc-vistoria:enabled"),
);

export const medidas: Medida[] = [
  { nome: "nacional: montar uma temporada e abrir a etapa", unidade: "ms", limite: 50, mede: etapa },
  { nome: "agenda: sortear e abrir a semana", unidade: "ms", limite: 50, mede: agenda },
  { nome: "eliminatória de 402 m: montar e abrir a chave", unidade: "ms", limite: 50, mede: chave },
  { nome: "campeonato: montar o evento e abrir a vistoria", unidade: "ms", limite: 50, mede: campeonato },
];

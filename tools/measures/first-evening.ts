/*
 * Plays through a new player's first evening, from the form to the day after the first race, and
 * times the screens that open on the way. One walk yields all the values: a time for each of the
 * timed presses and the longest task of the whole walk. Three walks are made once and shared by
 * all the measures, each of which picks its own value and takes the smallest.
 */
import type { Page } from "playwright-core";
import type { Medida } from "../bench";
import { type Navegador, passaDoPrologo } from "../browser";

const ABERTURAS = ["garagem", "quadro", "cartão da corrida", "quadro do dia seguinte"] as const;

interface Caminho {
  /** From each press to the frame that shows the new screen, ms. */
  aberturas: Record<(typeof ABERTURAS)[number], number>;
  parada: number;
}

/** Presses the first button whose text or label begins so, and waits for the next frame. */
const aperta = (page: Page, nome: string): Promise<number> =>
  page.evaluate(async (nome) => {
    const botoes = [...document.querySelectorAll<HTMLElement>("button")];
    // The label goes before the text. Only the button's side is put in lower case, so `nome` must
    // be given in lower case.
    const botao = botoes.find((b) => (b.ariaLabel || b.textContent).toLowerCase().startsWith(nome));
    const inicio = performance.now();
    botao!.click();
    await new Promise(requestAnimationFrame);
    // Frame callbacks run before the frame is painted; the timeout lets the painting finish, so it
    // is part of the time.
    await new Promise((pronto) => setTimeout(pronto));
    return performance.now() - inicio;
  }, nome);

/** Who fills in the form and looks around takes at least so long, ms. */
const OLHANDO = 1500;

async function anda(navegador: Navegador): Promise<Caminho> {
  const jogo = await navegador.abre({ janela: "celular" });
  const { page } = jogo;
  await page.evaluate(() => {
    const paradas: number[] = [];
    // Browsers report only tasks of 50 ms or more as long tasks. The observer must be in place
    // before the first press, and its list hangs on `window` so that a later call can read it.
    new PerformanceObserver((l) => paradas.push(...l.getEntries().map((e) => e.duration))).observe({
      type: "longtask",
    });
    Object.assign(window, { paradas });
  });
  await aperta(page, "jogar");
  await page.getByLabel("Seu nome").fill("Ana");
  await page.waitForTimeout(4 * OLHANDO);
  await aperta(page, "começar a história");
  let garagem = 0;
  // Scenes may follow one another. Each press overwrites the time, so what remains is the press
  // that left the last scene, or 0 if there was none.
  while (await page.evaluate(() => window.rq.modo === "cena")) garagem = await aperta(page, "pular cena");
  await passaDoPrologo(page);
  await page.waitForTimeout(OLHANDO);
  const quadro = await aperta(page, "calendário");
  await page.waitForTimeout(OLHANDO);
  const cartao = await aperta(page, "aceitar o racha");
  await page.waitForTimeout(OLHANDO);
  // The run itself has measures of its own.
  await page.evaluate(() => {
    const R = window.rq.race!;
    Object.assign(R, { fase: "run", greenAt: 2, released: 2.131 });
    Object.assign(R.s, { x: 230, v: 8, t60: 2.41, t100: 6.512, v100: 27, t201: 12.874, v201: 26, vmax: 26 });
    window.rq.fimDaPassada();
  });
  await page.locator(".timeslip").waitFor();
  const seguinte = await aperta(page, "voltar ao posto");
  // The 0 covers a walk without long tasks, where the maximum of an empty list would be -Infinity.
  const parada = await page.evaluate(() => Math.max(0, ...(window as unknown as { paradas: number[] }).paradas));
  await jogo.fecha();
  return {
    aberturas: { garagem, quadro, "cartão da corrida": cartao, "quadro do dia seguinte": seguinte },
    parada,
  };
}

/** Other programs slow single walks down: the fastest of three counts. */
async function tresVezes(navegador: Navegador): Promise<Caminho[]> {
  const vezes: Caminho[] = [];
  // One after the other, so that the walks don't slow each other down.
  for (let i = 0; i < 3; i++) vezes.push(await anda(navegador));
  return vezes;
}

/**
 * Holds the promise, not its result, so a measure that asks while the walks are still under way
 * waits for the same ones. A failed walk stays stored too, and fails every measure.
 */
let caminhos: Promise<Caminho[]> | undefined;
/**
 * The smallest is taken for each value by itself: the garage may come from the first walk and the
 * board from the third.
 */
const menor = async (navegador: Navegador, qual: (c: Caminho) => number): Promise<number> =>
  Math.min(...(await (caminhos ??= tresVezes(navegador))).map(qual));

export const medidas: Medida[] = [
  ...ABERTURAS.map(
    (tela): Medida => ({
      nome: "abre: " + tela,
      unidade: "ms",
      limite: 300,
      mede: (navegador) => menor(navegador, (c) => c.aberturas[tela]),
    }),
  ),
  {
    nome: "maior parada da primeira noite",
    unidade: "ms",
    limite: 250,
    mede: (navegador) => menor(navegador, (c) => c.parada),
  },
];

/*
 * Times the workshop window: how long it takes to open, how much script a frame runs while a
 * setting's button is held down, and how long a single callback gets while gains are worked out.
 * An init script wraps the page's frame and timer functions before the game loads and leaves its
 * counts in `window.quadros`. The measures then start a game with a prepared car, act in the page
 * and reset or read those counts; the opening times come straight from the page's clock.
 */
import type { Page } from "playwright-core";
import type { Medida } from "../bench";
import type { Janela, Navegador } from "../browser";

declare global {
  interface Window {
    /** Script time of every frame so far, and of the longest single callback, ms. */
    quadros: { ms: number[]; longa: number };
  }
}

/** Counts the time that callbacks take, frame by frame. Runs ahead of the game. */
const conta = (): void => {
  // The list starts with one entry, so callbacks that run before the first frame have somewhere to
  // add their time.
  const q = { ms: [0], longa: 0 };
  window.quadros = q;
  const mede =
    <A extends unknown[]>(faz: (...a: A) => void) =>
    (...a: A): void => {
      const inicio = performance.now();
      try {
        faz(...a);
      } finally {
        // In `finally`, so a callback that throws is still counted and its error goes on as
        // before. `q.ms` is looked up anew here, which lets a measure swap in a fresh list.
        const ms = performance.now() - inicio;
        q.ms[q.ms.length - 1] += ms;
        q.longa = Math.max(q.longa, ms);
      }
    };
  const { requestAnimationFrame: raf, setTimeout: depois, setInterval: sempre } = window;
  let novo = true;
  window.requestAnimationFrame = (faz) =>
    raf((t) => {
      // Several callbacks may ask for the same frame, but just the first opens a new entry. The
      // unwrapped timer sets the flag again once the frame's callbacks are through, without being
      // counted itself. Timers that run between two frames add to the earlier one.
      if (novo) {
        novo = false;
        q.ms.push(0);
        depois(() => {
          novo = true;
        });
      }
      mede(faz)(t);
    });
  const comRelogio = (relogio: typeof depois) =>
    ((faz: () => void, ms?: number, ...a: []) => relogio(mede(faz), ms, ...a)) as typeof setTimeout;
  window.setTimeout = comRelogio(depois);
  window.setInterval = comRelogio(sempre as typeof depois) as typeof setInterval;
};

async function naGaragem(navegador: Navegador, janela: Janela = "celular") {
  const jogo = await navegador.abre({ janela, antes: (page) => page.addInitScript(conta) });
  await jogo.page.evaluate(() => {
    const { rq } = window;
    rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
    Object.assign(rq.S, { money: 48_250, nivel: 4 });
    const b = rq.buildOf("fernao");
    const pecas = { alim: "inj", ecu: "m1", ign: "bobinas", bomba: "alta", turbo: "t50", wg: "m10", ic: "front" };
    Object.assign(b, pecas, { bicos: "b60", polias: "regulavel", suspF: "regulavel" });
    // The tune is worked out from the build, so the parts have to be in it first.
    rq.S.tunes.fernao = rq.defaultTune("fernao", b);
    rq.irModo("hub");
  });
  await jogo.page.waitForTimeout(1500);
  return jogo;
}

/** From the tap on the car to the picture of the workshop. */
const abertura = (page: Page): Promise<number> =>
  page.evaluate(async () => {
    const inicio = performance.now();
    window.rq.abrir("oficina");
    await new Promise(requestAnimationFrame);
    // The frame callback comes before painting; the timer after it lets the browser get on with
    // the picture before the clock is read.
    await new Promise((pronto) => setTimeout(pronto));
    const ms = performance.now() - inicio;
    await new Promise((pronto) => setTimeout(pronto, 800));
    window.rq.fecharJanela();
    return ms;
  });

async function abre(navegador: Navegador, vez: "primeira" | "outra"): Promise<number> {
  const { page, fecha } = await naGaragem(navegador);
  const primeira = await abertura(page);
  // A first opening always comes before these three, so they measure a window that has been open
  // already. They run one after another, and the middle one counts.
  const outras = vez === "primeira" ? [] : [await abertura(page), await abertura(page), await abertura(page)];
  await fecha();
  return outras.length ? outras.sort((a, b) => a - b)[1] : primeira;
}

/** Script time of a frame, which all but the worst tenth keep to, while "+" is held on a setting. */
async function segura(navegador: Navegador, cat: string, nome: string): Promise<number> {
  const { page, fecha } = await naGaragem(navegador, "notebook");
  await page.evaluate((sel) => window.rq.abrir("oficina", { sel }), cat);
  // The first press of a visit starts the sound.
  await page.locator(".ofx-numeros").click();
  await page.waitForTimeout(2000);
  const mais = page.getByRole("button", { name: `Aumentar ${nome}` });
  await mais.scrollIntoViewIfNeeded();
  const { x, y, width, height } = (await mais.boundingBox())!;
  await page.mouse.move(x + width / 2, y + height / 2);
  // Drops the frames of loading and opening. The new list needs its 0, for times are added to the
  // last entry.
  await page.evaluate(() => void (window.quadros.ms = [0]));
  await page.mouse.down();
  await page.waitForTimeout(1200);
  // Copied while the button is still down, so the work of letting go stays out.
  const ms = await page.evaluate(() => [...window.quadros.ms]);
  await page.mouse.up();
  await fecha();
  // With 73 entries the index is 65, which leaves the seven slowest above it.
  return ms.sort((a, b) => a - b)[Math.floor(ms.length * 0.9)];
}

/** The longest piece of script while the gains of a whole part list are worked out for the first time. */
async function ganhos(navegador: Navegador): Promise<number> {
  const { page, fecha } = await naGaragem(navegador);
  await page.evaluate(async () => {
    window.rq.abrir("oficina", { sel: "coletor" });
    await new Promise((pronto) => setTimeout(pronto, 1000));
    window.rq.abrir("oficina", { sel: "turbo" });
    // Reset after the call that opens the list, so that call is not counted, but the callbacks it
    // leaves behind are.
    window.quadros.longa = 0;
  });
  await page.waitForTimeout(1500);
  const ms = await page.evaluate(() => window.quadros.longa);
  await fecha();
  return ms;
}

export const medidas: Medida[] = [
  { nome: "oficina, primeira abertura", unidade: "ms", limite: 200, mede: (n) => abre(n, "primeira") },
  { nome: "oficina, aberta de novo", unidade: "ms", limite: 50, mede: (n) => abre(n, "outra") },
  {
    nome: "oficina, + segurado no comando, um quadro",
    unidade: "ms",
    limite: 8,
    mede: (n) => segura(n, "comando", "Comando"),
  },
  {
    nome: "oficina, + segurado na suspensão, um quadro",
    unidade: "ms",
    limite: 8,
    // The part to open and the label of its button differ here: the button is looked up as
    // "Aumentar Altura da frente".
    mede: (n) => segura(n, "suspF", "Altura da frente"),
  },
  { nome: "oficina, ganhos de uma lista, pedaço mais longo", unidade: "ms", limite: 12, mede: ganhos },
];

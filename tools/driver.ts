import type { Locator, Page } from "playwright-core";
import { Dedos } from "./fingers";

export type Controle = "embreagem" | "acelerador" | "freio" | "marcha";

/** One way to play: how a button is pressed, and how the car is driven. */
export interface Mao {
  /** Presses a button, or goes into a field. */
  escolhe(alvo: Locator): Promise<unknown>;
  /** Holds a control, or lets it go. */
  segura(controle: Controle, sim: boolean): Promise<void>;
}

export const botao = (page: Page, nome: string | RegExp) => page.getByRole("button", { name: nome }).first();

const TECLAS: Record<Controle, string> = { embreagem: "Space", acelerador: "w", freio: "s", marcha: "d" };
const PEDAIS: Record<Controle, string> = {
  embreagem: ".t-emb",
  acelerador: ".t-acel .tb-trilho",
  freio: ".t-freio",
  marcha: ".t-sobe",
};

const peloTeclado = (page: Page): Mao["segura"] => {
  const { keyboard } = page;
  return (controle, sim) => (sim ? keyboard.down(TECLAS[controle]) : keyboard.up(TECLAS[controle]));
};

/** A window that came or went takes no press for a moment. */
export const sossego = (page: Page): Promise<void> => page.locator("#escudo").waitFor({ state: "detached" });

/** Steps through the page until the target has the focus. */
async function comTab(alvo: Locator): Promise<void> {
  await alvo.waitFor();
  const page = alvo.page();
  const { keyboard } = page;
  await sossego(page);
  for (let i = 0; i < 120; i++) {
    const [chegou, campo] = await alvo.evaluate((e) => [e === document.activeElement, e.matches("input")]);
    if (chegou) {
      await sossego(page);
      return campo ? undefined : keyboard.press("Enter");
    }
    await keyboard.press("Tab");
  }
  throw new Error(`O teclado não chega a ${alvo}`);
}

export const MAOS: Record<string, (page: Page) => Promise<Mao>> = {
  teclado: async (page) => ({ escolhe: comTab, segura: peloTeclado(page) }),
  mouse: async (page) => ({ escolhe: (alvo) => alvo.click(), segura: peloTeclado(page) }),
  toque: async (page) => {
    const dedos = await Dedos.de(page);
    const ids = Object.keys(PEDAIS);
    return {
      escolhe: (alvo) => alvo.tap(),
      segura: (c, sim) => (sim ? dedos.poe(ids.indexOf(c), PEDAIS[c], 0.9) : dedos.tira(ids.indexOf(c))),
    };
  },
};

/**
 * Runs the page's time ahead until the condition holds. Time then stands still, however long the test takes to press its
 * next key, until the next `quando` or `passa` goes on, or `solta` lets it go.
 */
export const quando = <A>(page: Page, condicao: (a: A) => unknown, a?: A): Promise<void> =>
  page.evaluate(`rqTempo.ate(() => (${condicao})(${JSON.stringify(a)})).then(() => {})`);

/** Runs the page's time ahead by so much, ms; then it stands still, as it does at once for 0. */
export const passa = (page: Page, ms: number): Promise<void> => page.evaluate((ms) => window.rqTempo!.passa(ms), ms);

/** The page's time goes on by itself: whoever waits for something on the screen needs it. */
export const solta = (page: Page): Promise<void> => page.evaluate(() => window.rqTempo!.solta());

/** The race looks at a pedal once a frame: so long it has to stay as it is, ms. */
const TOQUE_MS = 50;

/** Down the strip, the launch is made: shifts at the light, brakes behind the line. Returns what the banner says. */
export async function ateOFim(page: Page, { segura }: Pick<Mao, "segura">): Promise<string> {
  for (;;) {
    await quando(page, () => {
      const { s, dist, auto } = window.rq.race!;
      return s.x > dist || (!auto && s.shifting <= 0 && window.rq.rpmDe(s) > s.t.shift);
    });
    if (await page.evaluate(() => window.rq.race!.s.x > window.rq.race!.dist)) break;
    await segura("acelerador", false);
    await segura("marcha", true);
    await passa(page, TOQUE_MS);
    await segura("marcha", false);
    await segura("acelerador", true);
  }
  await segura("acelerador", false);
  await segura("freio", true);
  await quando(page, () => window.rq.race!.fase === "fim");
  await segura("freio", false);
  const faixa = await page.locator(".faixa-fim").innerText();
  await solta(page);
  return faixa;
}

/** From the line to the slip; who jumps the start lets the clutch go before the green. Returns what the banner says. */
export async function corre(page: Page, eu: Pick<Mao, "segura">, queima = false): Promise<string> {
  await quando(page, () => window.rq.race?.tree === 2);
  await eu.segura("embreagem", true);
  await eu.segura("acelerador", true);
  await quando(page, (luz) => window.rq.race!.tree === luz, queima ? 4 : 6);
  await eu.segura("embreagem", false);
  return ateOFim(page, eu);
}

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

export const quando = (page: Page, condicao: () => unknown) =>
  page.waitForFunction(condicao, null, { polling: "raf", timeout: 60_000 });

/** From the line to the slip; who jumps the start lets the clutch go before the green. */
export async function corre(page: Page, { segura }: Mao, queima: boolean): Promise<void> {
  await quando(page, () => window.rq.race?.tree === 2);
  await segura("embreagem", true);
  await segura("acelerador", true);
  await (queima ? quando(page, () => window.rq.race!.tree === 4) : quando(page, () => window.rq.race!.tree === 6));
  await segura("embreagem", false);

  for (;;) {
    await quando(page, () => {
      const { s, dist, auto } = window.rq.race!;
      return s.x > dist || (!auto && s.shifting <= 0 && window.rq.rpmDe(s) > s.t.shift);
    });
    if (await page.evaluate(() => window.rq.race!.s.x > window.rq.race!.dist)) break;
    await segura("acelerador", false);
    await segura("marcha", true);
    await segura("marcha", false);
    await segura("acelerador", true);
  }
  await segura("acelerador", false);
  await segura("freio", true);
  await quando(page, () => window.rq.race!.fase === "fim");
  await segura("freio", false);
}

import type { Locator, Page } from "playwright-core";
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Janela, type Navegador, noTitulo, passaDoPrologo, pulaCenas } from "../tools/browser";
import { Dedos } from "../tools/fingers";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

type Controle = "embreagem" | "acelerador" | "freio" | "marcha";

/** One way to play: how a button is pressed, and how the car is driven. */
interface Mao {
  /** Presses a button, or goes into a field. */
  escolhe(alvo: Locator): Promise<unknown>;
  /** Holds a control, or lets it go. */
  segura(controle: Controle, sim: boolean): Promise<void>;
}

const botao = (page: Page, nome: string | RegExp) => page.getByRole("button", { name: nome }).first();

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

/** Steps through the page until the target has the focus. */
async function comTab(alvo: Locator): Promise<void> {
  await alvo.waitFor();
  const { keyboard } = alvo.page();
  for (let i = 0; i < 60; i++) {
    const [chegou, campo] = await alvo.evaluate((e) => [e === document.activeElement, e.matches("input")]);
    if (chegou) return campo ? undefined : keyboard.press("Enter");
    await keyboard.press("Tab");
  }
  throw new Error(`O teclado não chega a ${alvo}`);
}

const MAOS: Record<string, (page: Page) => Promise<Mao>> = {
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

const quando = (page: Page, condicao: () => unknown) =>
  page.waitForFunction(condicao, null, { polling: "raf", timeout: 60_000 });

/** From the line to the slip; who jumps the start lets the clutch go before the green. */
async function corre(page: Page, { segura }: Mao, queima: boolean): Promise<void> {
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

/** What the player would miss. */
const guardado = (page: Page) =>
  page.evaluate(() => {
    const { dia, money, stats, records, piloto, cur, owned, builds, tunes, cond } = window.rq.S;
    return { dia, money, stats, records, piloto, cur, owned, builds, tunes, cond };
  });

test.concurrent.each<{ mao: string; janela: Janela; nivel: string; cambio: string; queima: boolean }>([
  { mao: "teclado", janela: "notebook", nivel: "Fácil", cambio: "Manual", queima: false },
  { mao: "mouse", janela: "larga", nivel: "Normal", cambio: "Manual", queima: true },
  { mao: "toque", janela: "celular", nivel: "Fácil", cambio: "Assistido", queima: false },
])(
  "the first evening is played by $mao",
  async ({ mao, janela, nivel, cambio, queima }) => {
    const { page, erros, fecha } = await navegador.abre({ janela });
    const sumidos: string[] = [];
    page.context().on("response", (r) => r.status() >= 400 && sumidos.push(r.url()));
    const eu = await MAOS[mao](page);

    await eu.escolhe(botao(page, "Jogar"));
    await eu.escolhe(page.getByLabel("Seu nome"));
    await page.keyboard.type("Ana Souza");
    await eu.escolhe(botao(page, "Azul"));
    await eu.escolhe(botao(page, nivel));
    await eu.escolhe(botao(page, /^Começar a história/));
    await pulaCenas(page, eu.escolhe);
    await passaDoPrologo(page);

    await page.getByRole("heading", { name: "Garagem" }).waitFor();
    expect(await page.evaluate(() => window.rq.buildOf("fernao").paint)).toBe("azul");
    const antes = await guardado(page);

    await eu.escolhe(botao(page, /^Calendário/));
    await eu.escolhe(botao(page, "Aceitar o racha"));
    const premio = await page.evaluate(() => window.rq.corrida!.premio);
    await eu.escolhe(botao(page, cambio));
    await eu.escolhe(botao(page, "Alinhar direto"));
    await corre(page, eu, queima);

    await page.getByText(queima ? "QUEIMOU!" : "VITÓRIA!").waitFor();
    await page.locator(".timeslip").waitFor();
    await eu.escolhe(botao(page, "Voltar ao posto"));
    await page.getByRole("heading", { name: "Galera do racha" }).waitFor();
    await page.getByText("Hoje · dia 2").waitFor();
    const depois = await guardado(page);
    expect(depois.money - antes.money).toBe(queima ? 0 : premio);
    await eu.escolhe(botao(page, "Fechar"));

    await page.close();
    const outra = await page.context().newPage();
    await outra.goto(navegador.endereco);
    await noTitulo(outra);
    const denovo = await MAOS[mao](outra);
    await denovo.escolhe(botao(outra, /^Continuar/i));
    await outra.getByRole("button", { name: "MENU" }).waitFor();
    expect(await guardado(outra)).toEqual(depois);
    expect([...erros, ...sumidos]).toEqual([]);
    await fecha();
  },
  240_000,
);

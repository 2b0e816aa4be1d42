import type { Locator, Page } from "playwright-core";

/** The first of these elements that can be seen. */
export async function visto(page: Page, seletor: string): Promise<Locator | null> {
  for (const e of await page.locator(seletor).all()) if (await e.isVisible()) return e;
  return null;
}

/** What an element says, in one line. */
export const lido = async (e: Locator): Promise<string> => (await e.innerText()).replace(/\s+/g, " ").trim();

/** The lit control that nothing covers, in the open window or else on the whole page. */
export async function aceso(page: Page): Promise<Locator | null> {
  const achou = await page.evaluate(() => {
    const naCor = (e: Element): boolean => {
      const [r, g, b, a = 1] = getComputedStyle(e)
        .backgroundColor.match(/[\d.]+/g)!
        .map(Number);
      return a > 0.5 && r > 230 && g > 150 && g < 225 && b < 160;
    };
    const livre = (b: HTMLElement): boolean => {
      const { x, y, width, height } = b.getBoundingClientRect();
      const emCima = document.elementFromPoint(x + width / 2, y + height / 2);
      return !!emCima && b.contains(emCima) && !b.matches(":disabled");
    };
    const chama = (b: HTMLElement): boolean =>
      naCor(b) || getComputedStyle(b).animationName === "aula-pisca" || /^Próximo passo ▶/.test(b.textContent);
    const seta = (b: HTMLElement): boolean =>
      [...b.querySelectorAll("*")].some((e) => e.textContent.includes("▶") && naCor(e));
    const raiz = document.querySelector(".janela") ?? document;
    const botoes = [...raiz.querySelectorAll<HTMLElement>("button")].filter(livre);
    for (const e of document.querySelectorAll("[data-aceso]")) e.removeAttribute("data-aceso");
    const botao = botoes.find(chama) ?? botoes.find(seta);
    botao?.setAttribute("data-aceso", "");
    return !!botao;
  });
  return achou ? page.locator("[data-aceso]") : null;
}

const numero = (s?: string): number => Number(s?.replace(",", ".") ?? Number.NaN);

/** The level that `pedido` names, in the settings. */
const nivel = async (page: Page, pedido: string): Promise<Locator | null> =>
  /No nível Fácil/.test(pedido) ? visto(page, '.janela button[aria-pressed="false"]:text-is("Fácil")') : null;

/** What `pedido` says is done in the workshop, among the parts of its system. */
async function naOficina(page: Page, pedido: string): Promise<Locator | null> {
  const [quais] = /(?:De graça no Cofre|Na Oficina), em .*? ▶/.exec(pedido) ?? [];
  if (!quais) return null;
  for (const linha of await page.locator(".janela [data-peca]").all()) {
    const botao = linha.locator("> .btn:enabled");
    if (quais.includes(await lido(linha.locator("b").first())) && (await botao.count())) return botao;
  }
  return null;
}

/** The jet that `pedido` names, while it lies beside the others. */
async function gicleur(page: Page, pedido: string): Promise<Locator | null> {
  const [, novo] = /roque o gicleur \d+ pelo (\d+)/.exec(pedido) ?? [];
  return novo ? visto(page, `.janela .jatos button:not([aria-pressed="true"]):text-is("${novo}")`) : null;
}

/** On the module's page for the boost, the key for all gears at once; null when they stand where `pedido` says. */
async function pressao(page: Page, pedido: string): Promise<Locator | null> {
  const meta = numero(/pressão alvo para (?:no máximo )?([\d,]+) bar/.exec(pedido)?.[1]);
  const visor = await visto(page, ".janela .ecu-visor");
  const agora = numero(visor ? /([\d,]+) bar/.exec(await lido(visor))?.[1] : undefined);
  if (Number.isNaN(meta - agora) || meta === agora) return null;
  return page.locator(agora > meta ? ".tudo-menos" : ".tudo-mais");
}

/** A framed button; or a framed setting's key that leads to where `pedido` or the setting itself says, null when it stands there. */
export async function ajuste(page: Page, pedido: string): Promise<Locator | null> {
  const quadro =
    (await visto(page, '.janela .olho[data-ajuste], .janela .passo-ctl.olho, .janela [data-aula="ponto"]')) ??
    (/lastro/.test(pedido) ? await visto(page, '.janela [data-ajuste="lastro"]') : null);
  if (!quadro) {
    for (const acha of [nivel, naOficina, gicleur, pressao]) {
      const alvo = await acha(page, pedido);
      if (alvo) return alvo;
    }
    return null;
  }
  if (await quadro.evaluate((e) => e.matches("button"))) return quadro;
  const texto = await lido(quadro);
  const [, ate] = /(?:para|onha) ([\d,]+) (?:voltas|bar|psi|kg)|$/.exec(pedido)!;
  const meta = numero(
    /Tire o lastro/.test(pedido) ? "0" : (ate ?? /(\d+)° a \d+°/.exec(pedido)?.[1] ?? /≈ (\d+)/.exec(texto)?.[1]),
  );
  const agora = numero((/([\d,]+) voltas?/.exec(texto) ?? /([\d,]+)[^\d]*\+$/.exec(texto))?.[1]);
  if (Number.isNaN(meta - agora) || meta === agora) return null;
  return quadro.getByRole("button").nth(agora > meta ? 0 : 1);
}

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

/** A framed setting, and which of its keys leads to where `pedido` or the setting itself says; null when it stands there. */
export async function ajuste(page: Page, pedido: string): Promise<Locator | null> {
  const quadro = await visto(page, '.janela .olho[data-ajuste], .janela [data-aula="ponto"]');
  if (!quadro) return null;
  const texto = await lido(quadro);
  const numero = (s?: string): number => Number(s?.replace(",", ".") ?? Number.NaN);
  const [, ate] = /para ([\d,]+) (?:voltas|bar|psi)|$/.exec(pedido)!;
  const meta = numero(ate ?? /(\d+)° a \d+°/.exec(pedido)?.[1] ?? /≈ (\d+)/.exec(texto)?.[1]);
  const agora = numero((/([\d,]+) voltas?/.exec(texto) ?? /([\d,]+)[^\d]*\+$/.exec(texto))?.[1]);
  if (Number.isNaN(meta - agora) || meta === agora) return null;
  return quadro.getByRole("button").nth(agora > meta ? 0 : 1);
}

/*
 * Draws the helmet panel alone over the page and presses its way through choosing, failing to pay,
 * buying and wearing again. The save's worn helmet, money and list of bought ones are read back
 * after the steps that matter. It runs once with taps and once with clicks.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { abreNavegador, type Navegador } from "../tools/browser";

let navegador: Navegador;
beforeAll(async () => {
  navegador = await abreNavegador();
});
afterAll(() => navegador?.fecha());

test.each(["celular", "notebook"] as const)(
  "a helmet is bought once; without the money nothing changes (%s)",
  async (janela) => {
    const { page, erros, fecha } = await navegador.abre({ janela });
    await page.evaluate(() => {
      const { rq } = window;
      rq.poeS(rq.saveNovo({ nome: "Ana", apelido: "Bia", numero: 27, visual: {} }));
      rq.S.money = 550;
      const lugar = document.body.appendChild(
        rq.el("div", { style: { position: "fixed", inset: "0", overflow: "auto" } }),
      );
      const mostra = (): unknown => rq.fill(lugar, rq.painelCapacete());
      // The redraw waits for a timer so that the pressed button finishes handling its click before
      // the panel is replaced.
      lugar.addEventListener("click", () => setTimeout(mostra));
      mostra();
    });
    const aperta = (seletor: string): Promise<void> => (janela === "celular" ? page.tap(seletor) : page.click(seletor));
    const usado = (): Promise<string | null> =>
      page.locator('.cap-bt[aria-pressed="true"]').getAttribute("data-capacete");
    const contas = () => page.evaluate(() => [window.rq.S.piloto.capacete, window.rq.S.money, window.rq.S.capacetes]);

    expect(await usado()).toBe("vermelho");
    await aperta("[data-capacete=turquesa]");
    await expect.poll(usado).toBe("turquesa");
    await aperta("[data-capacete=preto]");
    await aperta("[data-capacete=fogo]");
    await aperta("#modal .btn.pri");
    // With 550 in hand the attempt fails: turquesa stays on, no money is gone and no list of
    // purchases has been created.
    expect(await contas()).toEqual(["turquesa", 550, undefined]);
    await aperta("[data-capacete=xadrez]");
    await aperta("#modal .btn.pri");
    // The purchase takes 500, from 550 down to 50.
    expect(await contas()).toEqual(["xadrez", 50, ["xadrez"]]);
    await aperta("[data-capacete=azul]");
    await aperta("[data-capacete=xadrez]");
    // Going to azul and back to xadrez costs nothing, and xadrez isn't listed twice.
    expect(await contas()).toEqual(["xadrez", 50, ["xadrez"]]);
    expect(erros).toEqual([]);
    await fecha();
  },
);

/*
 * Prepares the game for screenshots of its market and garage windows. Each entry made by `janela`
 * starts a new game in the page, fills it with the same cars, parts and records, opens one window
 * and, if asked, takes a further step there before a pause. The entries therefore don't depend on
 * each other's order.
 */
import type { Page } from "playwright-core";
import type { TelaFotografada } from "./screens";

/** A garage with some history, and one of its windows open. */
const janela = (nome: string, app: string, args: object = {}, depois?: (page: Page) => Promise<unknown>) => ({
  nome,
  vai: async (page: Page) => {
    // The inner function runs in the browser and can't see variables from here, so `app` and
    // `args` travel along as its argument.
    await page.evaluate(
      ([app, args]) => {
        const { rq } = window;
        rq.novoJogo({ nome: "Ana Souza", apelido: "Ana Faísca", numero: 77, visual: rq.padraoJogador() });
        // This state has to stand before the cars and parts are taken. The balance here is only
        // for that stage: a later line sets the one that the pictures show.
        Object.assign(rq.S, { money: 48_250, nivel: 4, ato: 3, dia: 20, famaRua: 42, famaPista: 64 });
        rq.levaCarroNovo("chevette");
        const [usado] = rq.patioDesmanche().carros;
        // The copy with price 0 brings in the used car whatever the scrapyard asks for it.
        rq.levaCarroUsado({ ...usado, preco: 0 });
        rq.receberItem({ cat: "motor", id: "f2.0", pago: 7000 });
        rq.receberItem({ cat: "motor", id: "v8_5.0", pago: 14_000 });
        // Set after all acquisitions, so the visible money is 18,250 whatever they cost, and the
        // selected car is the same in each picture.
        Object.assign(rq.S, { cur: "fernao", money: 18_250, patro: "graxa", patroDia: 15 });
        Object.assign(rq.S.records, { "fernao:pista": 10.482, "fernao:rua": 10.913, "chevette:pista": 11.2 });
        rq.abrir(app as string, args as Record<string, unknown>);
      },
      [app, args] as const,
    );
    // The extra step comes before the wait, so its effects get the same 2.5 seconds to settle as
    // the window itself.
    await depois?.(page);
    await page.waitForTimeout(2500);
  },
});

/** Garage, dealership and scrapyard, engine swap, career and gallery. */
export const DO_MERCADO: TelaFotografada[] = [
  janela("garagem-carros", "carros"),
  janela("concessionaria", "concessionaria"),
  janela("desmanche-pecas", "desmanche", { aba: "pecas" }),
  janela("desmanche-motores", "desmanche", { aba: "motores" }),
  janela("desmanche-carros", "desmanche", { aba: "carros" }),
  janela("troca-de-motor", "oficina", {}, (page) =>
    page.evaluate(() => {
      window.rq.mostraNaOficina("swap");
      window.rq.refresh();
    }),
  ),
  janela("motor-ligado", "oficina", { sel: "turbo" }, (page) =>
    page.evaluate(() => {
      const { rq } = window;
      rq.ligarMotorLivre("fernao", rq.buildOf("fernao"));
      rq.refresh();
      rq.acelera(true);
    }),
  ),
  janela("carreira", "carreira"),
  janela("galeria", "galeria"),
];

import type { Page } from "playwright-core";
import type { TelaFotografada } from "./screens";

/** The workshop of a new game, or of one with more in it, opened on a system. */
const sistema = (nome: string, cat: string, prepara?: () => void, depois?: (page: Page) => Promise<unknown>) => ({
  nome: "oficina-" + nome,
  vai: async (page: Page) => {
    await page.evaluate(() => {
      window.rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
    });
    if (prepara) await page.evaluate(prepara);
    await page.evaluate((sel) => window.rq.abrir("oficina", { sel }), cat);
    await depois?.(page);
    await page.getByText("Abrindo o capô…").waitFor({ state: "detached" });
    await page.waitForTimeout(900);
  },
});

/** A boosted car with a worn clutch and a few parts in the stock. */
const preparado = (): void => {
  const { rq } = window;
  Object.assign(rq.S, { money: 48_250, nivel: 4 });
  const b = rq.buildOf("fernao");
  const pecas = { alim: "inj", ecu: "m1", ign: "bobinas", bomba: "alta", turbo: "t50", wg: "m10", ic: "front" };
  Object.assign(b, pecas, { bicos: "b60", polias: "regulavel", suspF: "regulavel", pneu: "radial" });
  rq.S.tunes.fernao = rq.defaultTune("fernao", b);
  rq.setCond("fernao", "emb", 31);
  rq.S.estoque.push({ cat: "comando", id: "c290", cond: 84 }, { cat: "pneu", id: "slick", cond: 73 });
};

/** Every tab of the workshop, and the panes of its garage. */
export const DA_OFICINA: TelaFotografada[] = [
  sistema("motor", "comando", preparado),
  sistema("alimentacao", "alim"),
  sistema("turbo", "turbo"),
  sistema("agua-e-oleo", "radiador", preparado),
  sistema("transmissao", "pneu", preparado),
  sistema("suspensao", "suspF", preparado),
  sistema("chassi", "gaiola"),
  sistema("visual", "farol"),
  sistema("ignicao", "ign"),
  sistema("grupo", "suspF", preparado, (page) => page.getByRole("tab", { name: "Chassi e segurança" }).click()),
  sistema("estoque", "turbo", preparado, (page) => page.getByRole("tab", { name: "Garagem" }).click()),
  sistema("vistoria", "turbo", preparado, async (page) => {
    await page.getByRole("tab", { name: "Garagem" }).click();
    await page.getByRole("button", { name: "Vistoria das categorias" }).click();
  }),
];

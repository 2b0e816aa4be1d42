/*
 * Builds the list of story screens, each a name plus a `vai` that drives a browser page to one
 * moment of the game. Two wrappers prepare the page through `window.rq`: one starts a new game and
 * moves it on to act 4, the other starts one and begins the opening. Both then run the step they
 * were given and wait 900 ms, so a step only has to get from that state to its own screen.
 */
import type { Page } from "playwright-core";
import { pulaCenas } from "./browser";
import type { TelaFotografada } from "./screens";

/** A player in the middle of act 4, who has won and lost; then one more step. */
const naHistoria = (nome: string, vai: (page: Page) => Promise<unknown>): TelaFotografada => ({
  nome: "historia-" + nome,
  async vai(page) {
    await page.evaluate(() => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana Souza", apelido: "Ana Faísca", numero: 77, visual: rq.padraoJogador() });
      const { S } = rq;
      Object.assign(S, { money: 12_400, nivel: 4, ato: 4, dia: 34, famaRua: 42, famaPista: 64 });
      S.flags["ato1"] = true;
      // A mission without an act counts as act 99 and so fails `ato < 4`; ids that start with "lp"
      // stay out whatever their act.
      const feitas = rq.MISSOES.filter(({ ato = 99, id }) => ato < 4 && !id.startsWith("lp"));
      for (const { id, obj } of feitas) S.mis[id] = { estado: "feita", obj: obj.map(() => true), dia: 1 };
      // A second pass, so that all finished missions are already in `S.mis` when the first
      // follow-up is activated.
      for (const { prox } of feitas) for (const id of prox ?? []) rq.ativarMissao(id, true);
      for (const [k, venceu, onde, margem] of [
        ["juninho", true, "Racha com o Juninho", 0.214],
        ["rafa", false, "Revanche contra Rafa Turbina", 0.031],
        ["bia", true, "Desafio da Bia Lambda", 0.402],
        ["kelly", false, "Copa Street · bateria 3 de 3", 0.118],
      ] as const)
        rq.registrarRival(k, venceu, { onde, margem });
      for (const id of ["t50", "t58"]) S.estoque.push({ cat: "turbo", id, cond: 86 });
      rq.esqueceCenas();
      rq.irModo("hub");
    });
    await vai(page);
    await page.waitForTimeout(900);
  },
});

const abre = (nome: string, janela: string, depois = ""): TelaFotografada =>
  naHistoria(nome, async (page) => {
    // The name goes in as an argument because the callback runs in the browser and can't see this
    // function's variables.
    await page.evaluate((janela) => window.rq.abrir(janela), janela);
    if (depois)
      await page
        .getByRole("tab", { name: depois })
        .or(page.getByRole("button", { name: depois }))
        .click();
  });

const convite = (nome: string, evento: string): TelaFotografada =>
  naHistoria(nome, (page) => page.evaluate((id) => window.rq.entrarFormato(id), evento));

/** The night before the story, up to one of its moments. */
const naAbertura = (nome: string, vai: (page: Page) => Promise<unknown>): TelaFotografada => ({
  nome: "historia-abertura-" + nome,
  async vai(page) {
    await page.evaluate(() => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana Souza", apelido: "Ana Faísca", numero: 77, visual: rq.padraoJogador() });
      rq.comecarAbertura();
    });
    await vai(page);
    await page.waitForTimeout(900);
  },
});

const ateOMonte = (page: Page): Promise<unknown> =>
  page.evaluate(() => {
    // The loop never yields to the page, so `pularCena` itself has to bring the modal up: no timer
    // or frame runs between two turns.
    while (!window.rq.modalAberto()) window.rq.pularCena();
  });

/** The rival team's ladder, half-way up. */
const escada = naHistoria("escada", (page) =>
  page.evaluate(() => {
    const { rq } = window;
    // Replaces the act 4 that `naHistoria` has just set.
    rq.S.ato = 22;
    for (const id of ["a7_final", "zd_nivel1"]) rq.S.mis[id] = { estado: "feita", obj: [true], dia: 1 };
    rq.abrir("quadro", { filtro: "pista" });
  }),
);

/** Missions and rivals, and the invitations to races that aren't over after one run. */
export const DA_HISTORIA: readonly TelaFotografada[] = [
  abre("missoes", "missoes"),
  abre("missoes-feitas", "missoes", "Concluídas"),
  abre("rivais", "carreira", "Rivais"),
  abre("quadro", "quadro"),
  convite("melhor-de-tres", "rm_pacoca"),
  convite("na-chuva", "rm_tati"),
  convite("valendo-peca", "rm_pipoca"),
  escada,
  naAbertura("cartao", async () => {}),
  naAbertura("monte", ateOMonte),
  naAbertura("burnout", async (page) => {
    await ateOMonte(page);
    await page.getByRole("button", { name: /^Pronto/ }).click();
    await pulaCenas(page);
    // The 1500 ms below and the 900 ms of `naAbertura` add up to 2400 ms after this click.
    await page.getByRole("button", { name: /^Burnout/ }).click();
    await page.waitForTimeout(1500);
  }),
];

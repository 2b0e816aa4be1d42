import type { Page } from "playwright-core";
import type { TelaFotografada } from "./screens";

const parada = (page: Page): Promise<void> => page.waitForTimeout(800);

/** The Online window over a game, signed in as a guest or not. */
async function abre(page: Page, aba: string, entra = true): Promise<void> {
  await page.evaluate(
    async ([aba, entra]) => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana Souza", apelido: "Ana Faísca", numero: 77, visual: rq.padraoJogador() });
      Object.assign(rq.S, { dia: 42, ato: 3, money: 48_500 });
      rq.S.flags["ato1"] = true;
      rq.S.records["fernao:pista"] = 7.104;
      rq.esqueceCenas();
      rq.salvar();
      rq.irModo("hub");
      if (entra) await rq.entrarConvidado({ apelido: "Ana Faísca", numero: 77 });
      rq.abrirOnline(aba);
    },
    [aba, entra] as const,
  );
  await parada(page);
}

const aba = (nome: string): TelaFotografada => ({
  nome: `online-${nome}`,
  abertura: { online: true },
  vai: (page) => abre(page, nome),
});

/** What another device has saved meanwhile. */
async function conflito(page: Page): Promise<void> {
  await abre(page, "conta");
  await page.evaluate(async () => {
    const { rq } = window;
    await rq.salvarJa();
    localStorage.removeItem("rq2_nuvem_sinc");
    Object.assign(rq.S, { dia: 3, ato: 1 });
    rq.salvar();
    await rq.sincronizarSaves();
  });
  await page.getByText("Save na nuvem", { exact: true }).last().waitFor();
  await parada(page);
}

/** The player stands in an empty club. */
export async function entraNoClube(page: Page): Promise<void> {
  await abre(page, "conta");
  await page.evaluate(() => window.rq.ganchos.irAoClube!());
  await page.waitForFunction(() => window.rq.PREDIO.em);
}

/** Sixteen drivers come, each with a car of his own, and more behind them. */
export async function encheOClube(page: Page): Promise<void> {
  await page.evaluate(() => {
    const { rq } = window;
    const modelos = Object.keys(rq.CARS).filter((id) => rq.carroPronto(id) && !rq.soPista(id));
    const pinturas = Object.keys(rq.MAN!.paints);
    const nomes = ["Bia Turbo", "Comandante Trovoada", "Vó Marlene", "Juca Pé-de-Chumbo", "Gil", "<b>Rei</b>"];
    rq.PREDIO.pilotos = Array.from({ length: 16 }, (_, i) => ({
      ...{ id: String(i), apelido: nomes[i % nomes.length], numero: 37 * i, eu: i === 3, bv: null },
      ...{ carro: modelos[(5 * i) % modelos.length], pintura: pinturas[(3 * i) % pinturas.length] },
      ...{ nivel: 31 - i, et: 6.812 + 0.09 * i, sigla: ["RDS", "", "TDP"][i % 3] },
    }));
    Object.assign(rq.PREDIO, { total: 41, em: performance.now() });
    rq.refazGente();
  });
  await page.waitForFunction(() => document.querySelectorAll(".clube-carro > .chegou").length === 16);
}

async function clube(page: Page): Promise<void> {
  await entraNoClube(page);
  await encheOClube(page);
  await parada(page);
}

export const DO_ONLINE: readonly TelaFotografada[] = [
  { nome: "online-entrar", abertura: { online: true }, vai: (page) => abre(page, "conta", false) },
  ...["conta", "ranking", "racha", "equipe", "camp", "chat"].map(aba),
  { nome: "online-clube", abertura: { online: true }, vai: clube },
  { nome: "online-qual-save", abertura: { online: true }, vai: conflito },
];

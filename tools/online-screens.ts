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

export const DO_ONLINE: readonly TelaFotografada[] = [
  { nome: "online-entrar", abertura: { online: true }, vai: (page) => abre(page, "conta", false) },
  ...["conta", "ranking", "racha", "equipe", "camp", "chat"].map(aba),
  { nome: "online-qual-save", abertura: { online: true }, vai: conflito },
];

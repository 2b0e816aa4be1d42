import type { Page } from "playwright-core";
import type { SituacaoOta } from "../src/platform/updates/status";
import type { TelaFotografada } from "./screens";

/** A desktop shell whose updates are whatever a test says: `window.__ota`. */
export const comCascaDeTeste = (page: Page): Promise<unknown> =>
  page.addInitScript(() => {
    // Until the page registers a listener, a status sent here goes nowhere; calls pile up in
    // order, such as "procura true".
    const ota = { muda: (_: unknown): void => {}, feitos: [] as string[] };
    Object.assign(window, { __ota: ota });
    window.rqDesktop = {
      reiniciar: () => void ota.feitos.push("reinicia"),
      ota: {
        aoMudar: (fn) => {
          ota.muda = fn;
        },
        confirmar: (versao) => void ota.feitos.push(`confirma ${versao}`),
        falhou: (motivo) => void ota.feitos.push(`falhou: ${motivo}`),
        procurar: (aPedido) => void ota.feitos.push(`procura ${aPedido}`),
      },
    };
  });

declare global {
  interface Window {
    __ota?: { muda(s: SituacaoOta): void; feitos: string[] };
  }
}

/**
 * The status travels as an argument because the function runs inside the page and cannot reach
 * variables out here.
 */
export const poeSituacao = (page: Page, s: SituacaoOta): Promise<void> =>
  page.evaluate((s) => window.__ota!.muda(s), s);

const tela = (nome: string, s: SituacaoOta, vai: (page: Page) => Promise<unknown>): TelaFotografada => ({
  nome: `atualizacao-${nome}`,
  abertura: { antes: comCascaDeTeste },
  vai: async (page) => {
    await page.evaluate(() => {
      window.rq.novoJogo({ nome: "Ana", apelido: "Ana Faísca", numero: 77, visual: {} });
      window.rq.abrirTitulo();
    });
    // The picture's own step comes first, so the status arrives with that screen already open.
    await vai(page);
    await poeSituacao(page, s);
    await page.waitForTimeout(600);
  },
});

const PRONTA: SituacaoOta = { fase: "pronta", versao: "9.9.9" };

export const DA_ATUALIZACAO: readonly TelaFotografada[] = [
  tela("chegando", { fase: "baixando", versao: "9.9.9", progresso: 50 }, async () => {}),
  tela("pronta", PRONTA, async () => {}),
  tela("na-garagem", PRONTA, (page) => page.evaluate(() => window.rq.irModo("hub"))),
  tela("nas-opcoes", PRONTA, (page) =>
    page.evaluate(() => {
      window.rq.irModo("opcoes");
      window.rq.abrirAbaConfig("conta");
      document.querySelector("#ota-secao")?.scrollIntoView();
    }),
  ),
];

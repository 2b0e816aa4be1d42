/*
 * Describes screenshots of career windows, each as a name and a `vai` that brings the page there.
 * `janela` starts a new game with set values, lets `prepara` change it, opens the window and waits
 * for it to settle.
 */
import type { TelaFotografada } from "./screens";

/** A window of the career, in a game that has come as far as `prepara` puts it. */
const janela = (
  nome: string,
  app: string,
  args: Record<string, unknown> = {},
  prepara?: () => void,
): TelaFotografada => ({
  nome,
  vai: async (page) => {
    await page.evaluate(() => {
      const { rq } = window;
      rq.novoJogo({ nome: "Ana Souza", apelido: "Ana Faísca", numero: 77, visual: rq.padraoJogador() });
      Object.assign(rq.S, { ato: 1, money: 48_500, diamantes: 126, xp: 900, dia: 12, criado: 1_700_000_000_000 });
      rq.circFase("f1").est = [3, 2, 1, 0, 0];
    });
    // Playwright sends this function to the page as source text, so it can't use variables from
    // this module. It runs after the common state is set and can override it, as the act does for
    // "circuito-chefe".
    if (prepara) await page.evaluate(prepara);
    await page.evaluate(([app, args]) => window.rq.abrir(app, args), [app, args] as const);
    await page.waitForTimeout(900);
  },
});

const carteira = (aba: string, prepara?: () => void): TelaFotografada =>
  janela("diamantes-" + aba, "premium", { aba }, prepara);

/**
 * `prepara` runs before the window opens. What has to appear over the window is therefore delayed
 * by 400 ms, which still falls within the 900 ms wait.
 */
export const DA_CARREIRA: readonly TelaFotografada[] = [
  janela("circuito", "circuito"),
  janela("circuito-chefe", "circuito", {}, () => {
    const { rq } = window;
    Object.assign(rq.S, { ato: 28 });
    Object.assign(rq.S.flags, { cba_podio: true });
    rq.poeCircSel("f8");
  }),
  janela("circuito-rival", "circuito", {}, () => setTimeout(() => window.rq.entrarCircuito("f1", 3), 400)),
  carteira("vip"),
  carteira("ganhar"),
  carteira("estilo"),
  carteira("vagas"),
  carteira("conq", () => {
    window.rq.S.conq = { v1: 2, et10: 9 };
  }),
  janela("premio-do-dia", "premium", {}, () => {
    const { rq } = window;
    const ontem = new Date();
    ontem.setDate(ontem.getDate() - 1);
    rq.S.login = { ultimo: rq.textoData(ontem), seq: 3 };
    setTimeout(rq.modalLogin, 400);
  }),
  janela("desafios-do-dia", "premium", {}, () => void setTimeout(window.rq.modalDesafios, 400)),
];

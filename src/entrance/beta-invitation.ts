/*
 * Offers a separate beta through a dialog with links, opened from the title's menu or by itself
 * after a short wait. Both ways go through `abrir`, which stores a mark before showing the dialog,
 * so opening it from the menu also uses up the automatic showing. Without a configured link,
 * nothing is offered.
 */
import { el, Distribuicao, Plataforma, store } from "../platform";
import { RQ_CONFIG } from "../core";
import { type BotaoModal, estaLivre, modal, modalSemPedido, modo } from "../shell";

/** When the invitation was first shown on this device, ms. */
const CHAVE = "convite_beta19";
const ANTES_DO_CONVITE = 1500;

function botoes(jogar: string, baixar: string): BotaoModal[] {
  const lista: BotaoModal[] = [{ t: "Agora não" }];
  if (baixar && conviteBeta19.podeBaixar())
    lista.push({ t: "Baixar o app da beta", fn: () => Plataforma.abrirLink(baixar) });
  if (jogar) lista.push({ t: "Jogar no navegador", pri: true, fn: () => Plataforma.abrirLink(jogar) });
  return lista;
}

const corpo = (): HTMLElement =>
  el(
    "div",
    null,
    el("p", null, "A 1.9 traz carros, peças e corridas novas, e você pode jogar antes de todo mundo."),
    el(
      "p",
      null,
      el("b", null, "É uma versão beta: pode ter bugs."),
      " Só entra quem quiser: este jogo continua igual e não muda sozinho.",
    ),
    el("p", null, "O seu jogo é copiado para a beta como ponto de partida, e o progresso de lá fica separado deste."),
  );

/** Invitation to a separate beta of the game, where the build configuration carries one. */
export const conviteBeta19 = {
  // The methods name `conviteBeta19` instead of `this`, because the title's menu takes `tem` and
  // `abrir` as bare functions.
  cfg: () => RQ_CONFIG.beta19 ?? null,

  tem(): boolean {
    const c = conviteBeta19.cfg();
    return !!c && !!(c.jogar || c.baixar);
  },

  podeBaixar: (): boolean => !Distribuicao.deLoja(),

  abrir(mostra = modal): void {
    const c = conviteBeta19.cfg();
    if (!c) return;
    store.set(CHAVE, Date.now());
    mostra("Nova versão 1.9 beta", corpo(), botoes(c.jogar, c.baixar));
  },

  /** Opens by itself once a device. */
  primeiraVez(): void {
    const espera = (): boolean => conviteBeta19.tem() && !store.tem(CHAVE);
    if (!espera() || navigator.webdriver) return;
    // Everything is asked again after the wait: the player may have left the title or opened the
    // invitation meanwhile. If it can't show now, no mark is stored and the next drawing of the
    // title tries again.
    setTimeout(() => {
      if (modo === "titulo" && estaLivre() && espera()) conviteBeta19.abrir(modalSemPedido);
    }, ANTES_DO_CONVITE);
  },
};

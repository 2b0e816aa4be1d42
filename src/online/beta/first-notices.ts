/*
 * Shows the beta notices, each once per device, by waiting until the title screen is up and the
 * shell is free. Both notices share one waiting routine and differ in their storage key, text and
 * buttons.
 */
import { RQ_CONFIG } from "../../core";
import { el, Plataforma, store } from "../../platform";
import { type BotaoModal, estaLivre, modalSemPedido, modo } from "../../shell";

const ANTES_MS = 600;
const OLHA_MS = 1_000;
/**
 * The first look comes after 600 ms and up to 60 more follow a second apart, so the wait ends
 * after about 60.6 seconds.
 */
const TENTATIVAS = 60;

/**
 * Keys whose wait has begun. Callers may ask at every drawing of the title, and without this each
 * call would start its own chain of timers.
 */
const esperando = new Set<string>();

/** Shows a notice once a device, as soon as the title has nothing else to say. */
function umaVez(chave: string, mostra: () => void): void {
  if (store.tem(chave) || esperando.has(chave)) return;
  esperando.add(chave);
  const olha = (tentativas: number): void => {
    // The key may have been stored while the timer ran.
    if (store.tem(chave)) return;
    if (modo === "titulo" && estaLivre()) {
      // Stored before showing, so a notice that is cut short doesn't come back.
      store.set(chave, Date.now());
      mostra();
    } else if (tentativas) setTimeout(() => olha(tentativas - 1), OLHA_MS);
    else esperando.delete(chave);
  };
  setTimeout(() => olha(TENTATIVAS), ANTES_MS);
}

/**
 * Each inner list becomes one paragraph, in which plain strings and bold elements can be mixed.
 */
const paragrafos = (...textos: (string | HTMLElement)[][]): HTMLElement =>
  el(
    "div",
    { class: "pilha" },
    textos.map((texto) => el("p", null, texto)),
  );

const forte = (texto: string): HTMLElement => el("b", null, texto);

export const avisaBetaFechada = (): void =>
  umaVez("beta_aviso", () =>
    modalSemPedido(
      "Você está no teste fechado",
      paragrafos(
        ["Esta é uma versão de teste da 1.9. O seu jogo normal foi copiado para cá como ponto de partida."],
        [
          forte("O que você fizer aqui não volta para o seu jogo normal"),
          ": dinheiro, carros e tempos da beta ficam só na beta, e os tempos não entram no ranking.",
        ],
        ["Achou um erro? Conte no canal dos testadores do Discord, com o que você estava fazendo."],
      ),
      [{ t: "Entendi", pri: true }],
    ),
  );

/**
 * Has its own key, so having seen the closed beta's notice doesn't suppress this one. The Discord
 * button goes first, and only when an address is configured.
 */
export function avisaBetaAberta(): void {
  const discord = RQ_CONFIG.comunidade?.discord;
  const botoes: BotaoModal[] = [{ t: "Entendi", pri: true }];
  if (discord) botoes.unshift({ t: "Abrir o Discord", fn: () => Plataforma.abrirLink(discord) });
  umaVez("beta_aviso_aberta", () =>
    modalSemPedido(
      "Você está na 1.9 beta",
      paragrafos(
        [
          forte("Esta é uma versão beta: pode ter bugs."),
          " Ela traz as novidades da 1.9 antes da versão final, para quem quiser jogar já.",
        ],
        [
          "O seu jogo normal foi copiado para cá como ponto de partida (o da conta, se você entrar com ela). ",
          forte("O progresso da beta fica separado do jogo normal"),
          ", e os tempos daqui não entram no ranking.",
        ],
        ["Achou um erro? Conte no Discord do jogo, com o carro e o que você estava fazendo."],
      ),
      botoes,
    ),
  );
}

import { el } from "./canvas/elements";
import { ganchos } from "../core";
import type { PonteDesktop } from "./desktop-bridge";

export type ModoTelaCheia = "app" | "janela" | "api" | "instalar" | "nenhum";

/** Called with whether fullscreen is active, and whether it fell away without the game asking. */
export type OuvinteTelaCheia = (ativa: boolean, caiu: boolean) => void;

export interface TelaCheia {
  /** How the game can fill the screen here. */
  modo(): ModoTelaCheia;
  /** The player is offered fullscreen. */
  tem(): boolean;
  ativa(): boolean;
  /** Escape reaches the game instead of leaving fullscreen. */
  tecladoPreso(): boolean;
  aoMudar(fn: OuvinteTelaCheia): void;
  entrar(): Promise<boolean>;
  sair(): Promise<void>;
  alternar(): Promise<unknown>;
  explicaInstalar(): void;
}

/** Where the desktop window's fullscreen is remembered. */
export const CHAVE_TELA_CHEIA = "rq2_telaCheiaPC";

/** Apple's browsers long had the operations under prefixed names only. */
interface Raiz extends HTMLElement {
  webkitRequestFullscreen?(teclado?: unknown): Promise<void> | undefined;
}
interface Pagina extends Document {
  webkitFullscreenEnabled?: boolean;
  webkitFullscreenElement?: Element | null;
  webkitExitFullscreen?(): Promise<void> | undefined;
}
interface Navegador extends Navigator {
  standalone?: boolean;
  keyboard?: { lock?(teclas: string[]): Promise<void>; unlock?(): void };
}
interface PedidoDeTelaCheia extends FullscreenOptions {
  keyboardLock?: "browser";
}

const raiz = (): Raiz => document.documentElement;
const pagina = (): Pagina => document;
const navegador = (): Navegador => navigator;

const noElemento = (): boolean => !!(pagina().fullscreenElement ?? pagina().webkitFullscreenElement);

const temApi = (): boolean =>
  !!(raiz().requestFullscreen ?? raiz().webkitRequestFullscreen) &&
  !!(pagina().fullscreenEnabled || pagina().webkitFullscreenEnabled);

function ehAppleDeMao(): boolean {
  const n = navegador();
  return /iPhone|iPad|iPod/.test(n.userAgent) || (n.platform === "MacIntel" && n.maxTouchPoints > 1);
}

function instalado(): boolean {
  try {
    return (
      navegador().standalone === true || matchMedia("(display-mode: standalone), (display-mode: fullscreen)").matches
    );
  } catch {
    return false;
  }
}

/** Asks the page for fullscreen; false when the browser refused. */
async function pedeTelaCheia(): Promise<boolean> {
  const r = raiz();
  try {
    if (!r.requestFullscreen) {
      // 1 is the prefixed form's "keyboard input allowed".
      await r.webkitRequestFullscreen?.(1);
      return true;
    }
    const pedido: PedidoDeTelaCheia = { navigationUI: "hide", keyboardLock: "browser" };
    try {
      await r.requestFullscreen(pedido);
    } catch (e) {
      if (noElemento()) throw e;
      await r.requestFullscreen({ navigationUI: "hide" });
    }
    return true;
  } catch {
    return false;
  }
}

/** In fullscreen a phone may be held to its side: it turns the game by itself, and no longer back in mid-race. */
function deitaTela(): void {
  const giro: { lock?(para: string): Promise<void> } | undefined = screen.orientation;
  try {
    giro?.lock?.("landscape").catch(() => {});
  } catch {
    // The player turns the phone.
  }
}

export function criaTelaCheia(nativo: () => boolean, desktop: () => PonteDesktop | undefined) {
  let janelaCheia = false;
  let ultimoEstado = false;
  let saindoAPedido = false;
  let escapePreso = false;
  const ouvintes: OuvinteTelaCheia[] = [];

  const pedeJanela = (liga: boolean): void => {
    try {
      desktop()?.telaCheia?.(liga);
    } catch {
      // The window stays as it is.
    }
  };

  const telaCheia: TelaCheia = {
    modo() {
      if (nativo()) return "app";
      if (desktop()?.telaCheia) return "janela";
      if (temApi()) return "api";
      return ehAppleDeMao() && !instalado() ? "instalar" : "nenhum";
    },
    tem: () => !["app", "nenhum"].includes(telaCheia.modo()),
    ativa() {
      const modo = telaCheia.modo();
      return modo === "janela" ? janelaCheia : modo === "api" && noElemento();
    },
    tecladoPreso: () => escapePreso,
    aoMudar: (fn) => void ouvintes.push(fn),
    async entrar() {
      const modo = telaCheia.modo();
      if (modo === "janela") {
        pedeJanela(true);
        return true;
      }
      if (modo === "instalar") {
        telaCheia.explicaInstalar();
        return false;
      }
      if (modo !== "api" || noElemento()) return noElemento();
      if (!(await pedeTelaCheia())) return false;
      deitaTela();
      await prendeEscape();
      return true;
    },
    async sair() {
      if (telaCheia.modo() === "janela") {
        pedeJanela(false);
        return;
      }
      if (!noElemento()) return;
      saindoAPedido = true;
      try {
        await (pagina().exitFullscreen ? pagina().exitFullscreen() : pagina().webkitExitFullscreen?.());
      } catch {
        // The browser keeps it.
      }
    },
    alternar: () => (telaCheia.ativa() ? telaCheia.sair() : telaCheia.entrar()),
    explicaInstalar,
  };

  async function prendeEscape(): Promise<void> {
    const teclado = navegador().keyboard;
    if (!teclado?.lock || !noElemento()) return;
    try {
      await teclado.lock(["Escape"]);
      escapePreso = true;
    } catch {
      // Then Escape leaves fullscreen.
    }
  }

  function mudou(): void {
    const ativa = telaCheia.ativa();
    if (ativa === ultimoEstado) return;
    const modo = telaCheia.modo();
    const caiu = !ativa && !saindoAPedido && !escapePreso && modo === "api";
    ultimoEstado = ativa;
    saindoAPedido = false;
    if (!ativa && escapePreso) {
      escapePreso = false;
      try {
        navegador().keyboard?.unlock?.();
      } catch {
        // It was only a courtesy.
      }
    }
    if (modo === "janela") {
      try {
        localStorage.setItem(CHAVE_TELA_CHEIA, String(ativa));
      } catch {
        // The next start opens in a window.
      }
    }
    for (const fn of ouvintes) {
      try {
        fn(ativa, caiu);
      } catch (e) {
        console.error(e);
      }
    }
  }

  /** Listens to the page and to the desktop window. */
  function escuta(): void {
    document.addEventListener("fullscreenchange", mudou);
    document.addEventListener("webkitfullscreenchange", mudou);
    const ponte = desktop();
    try {
      ponte?.aoMudarTelaCheia?.((cheia) => {
        janelaCheia = cheia;
        mudou();
      });
      ponte?.estaCheia?.().then(
        (cheia) => {
          janelaCheia = cheia;
          ultimoEstado = cheia;
        },
        () => {},
      );
    } catch {
      // The window's state stays unknown.
    }
  }

  return { telaCheia, escuta };
}

function explicaInstalar(): void {
  ganchos.modal?.(
    "Tela cheia no iPhone",
    el(
      "div",
      {},
      el(
        "p",
        {},
        "No iPhone o Safari não deixa a página ocupar a tela inteira. Para jogar sem as barras do navegador:",
      ),
      el(
        "ol",
        {},
        el("li", {}, "Toque em Compartilhar (o quadrado com a seta para cima)."),
        el("li", {}, 'Escolha "Adicionar à Tela de Início".'),
        el("li", {}, "Abra o Ronquel BR pelo ícone novo."),
      ),
      el(
        "p",
        { class: "mut" },
        "O ícone guarda os jogos à parte. Já tem um aqui? Antes, baixe o backup em Perfis e backup e restaure-o lá.",
      ),
    ),
    [{ t: "Entendi", pri: true }],
  );
}

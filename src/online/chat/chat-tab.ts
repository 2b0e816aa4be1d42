/*
 * Draws the chat tab, or the one notice that keeps the player out of it. On each drawing the
 * account is confirmed first, then the obstacles are checked, and only then are the channels
 * subscribed and the page filled. The draft, the open channel and the status text live in CH, so a
 * redraw loses none of them. Tasks that need the new elements on the page run in a timeout after
 * the drawing.
 */
import { TEXTO_CHAT_MAX } from "../../contract";
import { el, fill, OPC, salvarOpc, store } from "../../platform";
import { FRASES } from "../phrases/phrases";
import { semConta } from "../window/no-account";
import { aviso, bt } from "../window/pieces";
import { redesenha } from "../window/window";
import { canais } from "./channel-tabs";
import {
  assinar,
  atualizaSelo,
  CH,
  canaisDisponiveis,
  chatLigado,
  confereConta,
  conversaDeAgora,
  dizDoHistorico,
  insisteNoHistorico,
} from "./chat";
import { listaDeMensagens } from "./message-list";
import { GERAL } from "./messages";
import { silenciados } from "./muted";
import { campo, contaLetras, enviar, letras } from "./send";

const CHAVE_REGRAS = "chat_regras";
const ATALHOS = 6;

/**
 * Only the exact number 1 counts as accepted; the default 0 or any other stored value shows the
 * rules again.
 */
export const aceitouRegras = (): boolean => store.get<unknown>(CHAVE_REGRAS, 0) === 1;

const regras = (): HTMLElement =>
  aviso(
    "Regras",
    [
      el("p", null, "O chat é de todo mundo que joga, de todas as idades. Antes de entrar:"),
      el(
        "ul",
        null,
        [
          "Respeito sempre. Ofensa, preconceito e assédio dão banimento.",
          "Nunca passe telefone, endereço, e-mail, rede social ou senha, e não peça os de ninguém.",
          "Ninguém da Tarvo pede senha ou pagamento pelo chat. Desconfie de “diamante grátis”.",
          "Viu algo errado? Use ⚑ para denunciar ou 🔇 para silenciar o piloto.",
        ].map((regra) => el("li", null, regra)),
      ),
    ],
    "",
    bt(
      "Entendi, entrar no chat",
      () => {
        store.set(CHAVE_REGRAS, 1);
        redesenha(true);
      },
      { pri: true },
    ),
  );

/**
 * One obstacle at a time, in order: account, the switch in the options, the server, the rules.
 * Null means the chat may be shown.
 */
function impedimento(): HTMLElement | null {
  const nao = semConta("Entre na sua conta (ou como convidado) para usar o chat.");
  if (nao) return nao;
  if (!chatLigado()) {
    const liga = (): void => {
      // Saved before the redraw, which runs these checks again and then gets past this one.
      OPC.chat = 1;
      salvarOpc();
      redesenha(true);
    };
    return aviso("Chat", "O chat está desligado nas Opções.", "", bt("Ligar o chat", liga, { pri: true }));
  }
  if (CH.semServidor)
    return el(
      "p",
      { class: "mut" },
      "O servidor ainda não tem o chat: ele aparece quando o servidor for atualizado. O resto do online funciona igual.",
    );
  return aceitouRegras() ? null : regras();
}

/** Less than this between page and visible part is no keyboard, px. */
const TECLADO_MIN = 120;

/** A phone's keyboard lies over the page: the field rises with it. */
function comTeclado(): void {
  const c = campo();
  const corpo = c?.closest<HTMLElement>(".onl-corpo");
  const vista = window.visualViewport;
  if (!corpo || !vista) return;
  // The part of the page hidden below the visible area: with a page of 800, a visible height of
  // 500 and an offset of 0, 300 px are covered.
  const coberto = Math.round(innerHeight - vista.height - vista.offsetTop);
  // Both are needed: the field has the focus and more than 120 px are covered. Smaller changes,
  // such as a browser bar sliding in, don't lift the field.
  const aberto = document.activeElement === c && coberto > TECLADO_MIN;
  corpo.classList.toggle("escrevendo", aberto);
  corpo.style.setProperty("--teclado", `${coberto}px`);
}

/**
 * Where the browser has no visualViewport nothing is installed, and the field stays where it is.
 */
export const instalaTeclado = (): void => window.visualViewport?.addEventListener("resize", comTeclado);

/** A press leaves the keyboard in the field: a phone's would close. */
function semTirarOTeclado(botao: HTMLButtonElement): HTMLButtonElement {
  // Cancelling mousedown keeps the focus from moving to the button; the click still follows, so
  // the button works as usual.
  botao.addEventListener("mousedown", (e) => e.preventDefault());
  return botao;
}

function escrever(): HTMLElement {
  const soMeu = (e: Event): void => e.stopPropagation();
  const entrada = el("input", {
    id: "chat-campo",
    type: "text",
    maxlength: TEXTO_CHAT_MAX,
    placeholder: "Escreva uma mensagem…",
    "aria-label": "Mensagem",
    autocomplete: "off",
    enterkeyhint: "send",
    value: CH.rascunho,
    oninput: () => {
      // Kept on each keystroke, because a redraw builds a new field and fills it from this draft.
      CH.rascunho = entrada.value;
      contaLetras();
    },
    // What is typed is no command of the game.
    onkeydown: soMeu,
    onkeyup: soMeu,
  });
  return el(
    "form",
    {
      class: "chat-escreve",
      novalidate: true,
      onsubmit: (e: SubmitEvent) => {
        // Without this the browser would submit the form itself and load the page anew.
        e.preventDefault();
        void enviar(entrada.value);
      },
    },
    entrada,
    letras(),
    semTirarOTeclado(bt("Mandar", null, { submit: true, pri: true })),
  );
}

const frases = (): HTMLElement =>
  el(
    "div",
    { class: "chat-frases", role: "group", "aria-label": "Frases rápidas" },
    FRASES.slice(0, ATALHOS).map((texto) => semTirarOTeclado(bt(texto, () => void enviar(texto)))),
  );

function pe(): HTMLElement {
  // Read at each drawing; with 0 the sentence is left out, with 1 it is singular, from 2 on
  // plural.
  const n = silenciados();
  return el(
    "p",
    { class: "mut chat-pe" },
    "Sem link, telefone, e-mail ou rede social. ⚑ denuncia, 🔇 silencia.",
    n > 0 && ` ${n} silenciado${n === 1 ? "" : "s"} neste aparelho.`,
  );
}

function abreConversa(): void {
  const nomes = canaisDisponiveis().map(([nome]) => nome);
  // The channel open before may no longer be available; the general one takes its place before
  // anything is drawn from CH.canal.
  if (!nomes.includes(CH.canal)) CH.canal = GERAL;
  // All of them, not just the open one, as the tabs also show unread counts for the others.
  for (const nome of nomes) assinar(nome);
  const c = conversaDeAgora();
  if (!c) return;
  // Opening the conversation counts as reading it, so this comes before the tabs are drawn.
  c.naoLidas = 0;
  dizDoHistorico();
  // Waits until vistaChat has filled the page: comTeclado looks for the new field there and would
  // miss it now.
  setTimeout(() => {
    insisteNoHistorico();
    atualizaSelo();
    comTeclado();
  });
}

export function vistaChat(onde: HTMLElement): void {
  confereConta();
  const nao = impedimento();
  // Set both ways on each drawing, so the class goes away again when an obstacle turns up.
  onde.classList.toggle("chat-aberto", !nao);
  if (nao) {
    fill(onde, nao);
    return;
  }
  // Has to run before the fill, which reads the channel, the unread counts and the status text
  // that are settled here.
  abreConversa();
  fill(
    onde,
    listaDeMensagens(),
    el("aside", { class: "chat-lado" }, canais(), frases()),
    escrever(),
    el(
      "div",
      { class: "chat-fim" },
      el(
        "p",
        { id: "chat-situacao", role: "status", class: CH.tipo === "pe" ? "onl-situacao pe-txt" : "onl-situacao" },
        CH.msg,
      ),
      pe(),
    ),
  );
}

import { ganchos, S } from "../../core";
import { $, el, fill } from "../../platform";
import { guardaFoco, janelaArgs, JANELAS, modo, semDedo, temToque } from "../../shell";
import { ESTADO } from "../account/cloud-state";
import { conectar } from "../account/connection";
import { aberta, mostra, quadro, semInternet } from "../doors/online-window";
import { chipN } from "./online-count";
import { aviso } from "./pieces";
import { ABAS, type AbaOnline, abasDeAgora, ehAba } from "./tabs";

export { aberta } from "../doors/online-window";

/** The tab that the window shows; null until it was first opened. */
export let aba: AbaOnline | null = null;

/** The window drawn last, and its content. */
let janelaOnline: HTMLElement | null = null;
let conteudo: HTMLElement | null = null;
/** A redraw waits until the player has left the field. */
let pendente = false;

/** Called when the window opens and the server is there. */
export const aoAbrirOnline: (() => void)[] = [];

const primeiraAba = (): AbaOnline => (!ESTADO.usuario ? "conta" : S ? "racha" : "ranking");

/** Opens the Online window, or fills one that stands there empty. */
export function abrir(qual?: string): void {
  if (!aberta() && semInternet()) return;
  if (ehAba(qual)) aba = qual;
  aba ??= primeiraAba();
  mostra(aba);
  void conectar().then((cliente) => {
    if (cliente && aberta()) for (const fn of aoAbrirOnline) fn();
  });
}

// ── the frame ──

const rotuloDa = (k: AbaOnline): string => ABAS[k]!.rotulo();

const abas = (): HTMLElement =>
  el(
    "div",
    { class: "onl-abas", role: "tablist" },
    abasDeAgora().map((k) =>
      el(
        "button",
        {
          type: "button",
          role: "tab",
          "data-aba": k,
          "aria-selected": String(k === aba),
          onclick: () => irAba(k),
        },
        rotuloDa(k),
      ),
    ),
  );

const CAMPOS = "input, select, textarea";

function monta(): HTMLElement {
  if (!aba || !abasDeAgora().includes(aba)) aba = "conta";
  conteudo = el("div", { class: "onl-corpo", tabindex: "-1" });
  conteudo.addEventListener("focusout", () => {
    // The focus may only be moving on to the next field.
    if (pendente) setTimeout(() => pendente && redesenha());
  });
  janelaOnline = quadro([abas(), chipN()], conteudo);
  desenhaConteudo();
  return janelaOnline;
}

/** Over the hub it says which tab it was opened on. */
function render(onde: HTMLElement): void {
  const pedida = modo === "hub" && janelaArgs["aba"];
  aba = ehAba(pedida) ? pedida : (aba ?? primeiraAba());
  onde.append(monta());
}

// ── what is in it ──

function desenhaConteudo(): void {
  if (!conteudo || !aba) return;
  pendente = false;
  conteudo.className = `onl-corpo onl-${aba}`;
  fill(conteudo);
  try {
    ABAS[aba]!.desenha(conteudo);
  } catch (e) {
    console.warn("[online]", e);
    fill(conteudo, aviso("Erro", "Não deu para mostrar esta parte agora.", "pe"));
  }
}

const naTela = (): boolean => aberta() && !!janelaOnline?.isConnected;

/** Every scrolled place of the content, by its position in it. */
const rolagens = (c: HTMLElement): HTMLElement[] => [c, ...c.querySelectorAll<HTMLElement>(".onl-rola")];

function desenhaDeNovo(forcar: boolean): void {
  if (!naTela() || !conteudo) return;
  const foco = document.activeElement;
  if (!forcar && foco?.matches(CAMPOS) && conteudo.contains(foco)) {
    pendente = true;
    return;
  }
  // On a phone the keyboard would come up again.
  const devolveFoco = temToque() ? () => {} : guardaFoco(conteudo);
  const topos = rolagens(conteudo).map((e) => e.scrollTop);
  atualizaAba("conta");
  desenhaConteudo();
  rolagens(conteudo).forEach((e, i) => {
    if (topos[i]) e.scrollTop = topos[i];
  });
  devolveFoco();
  // Another view has come: nobody begins to type in a field that happens to stand where a button was.
  const agora = document.activeElement;
  if (agora?.matches(CAMPOS) && agora.id !== foco?.id) conteudo.focus({ preventScroll: true });
}

/** Draws the open tab anew. It waits while the player presses, and while he types, unless that is why. */
export const redesenha = (forcar = false): void => semDedo(() => desenhaDeNovo(forcar));

/** Draws the whole window anew, its bar too. */
export const recarrega = (): void => semDedo(() => naTela() && janelaOnline!.replaceWith(monta()));

export function irAba(k: AbaOnline): void {
  aba = k;
  ganchos.somUi?.("mover");
  if (modo === "hub") janelaArgs["aba"] = k;
  recarrega();
}

/** What the bar says of a tab has changed, such as a count of messages. */
export function atualizaAba(k: AbaOnline): void {
  const botao = janelaOnline && $(`[data-aba="${k}"]`, janelaOnline);
  if (botao) botao.textContent = rotuloDa(k);
}

export function instalaJanelaOnline(): void {
  JANELAS["online"].render = render;
}

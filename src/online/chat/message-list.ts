/*
 * Draws the messages of the channel shown and keeps the list current. A full redraw reads them
 * from the conversation, while a new or deleted message changes just its own line. The shared
 * noFim remembers whether the reader is at the end, and decides if the list scrolls along.
 */
import { $, el, type Filho, fill } from "../../platform";
import { guardaFoco, semDedo } from "../../shell";
import { tagDe } from "../teams/tags";
import { CH, conversaDeAgora } from "./chat";
import { denunciar, moderar, silenciar } from "./dialogs";
import { GUARDA, type Mensagem } from "./messages";
import { estaMudo } from "./muted";

/** New lines pull the list along while it is scrolled this close to its end, px. */
const PERTO = 60;

/** The player reads the newest messages, not older ones further up. */
let noFim = true;

const lista = (): HTMLElement | null => $("#chat-lista");

const hora = (em: number): string => new Date(em).toLocaleTimeString("pt-BR", { hour: "2-digit", minute: "2-digit" });

const sinal = (texto: string, dica: string, rotulo: string, fn: () => void): HTMLElement =>
  el("button", { class: "chat-sinal", type: "button", title: dica, "aria-label": rotulo, onclick: fn }, texto);

function linha(m: Mensagem): HTMLElement {
  // One's own messages get no buttons; the moderating one depends on CH.admin, which may turn true
  // later and then causes a redraw.
  const minha = m.de === CH.uid;
  return el(
    "div",
    { class: minha ? "chat-msg minha" : "chat-msg", "data-id": m.id, "data-de": m.de, translate: "no" },
    el(
      "div",
      { class: "chat-txt" },
      el(
        "header",
        null,
        el("b", null, m.apelido),
        !!m.numero && el("span", { class: "mut" }, `#${m.numero}`),
        tagDe(m.de),
        el("time", { class: "mut" }, hora(m.em)),
      ),
      el("p", null, m.texto),
    ),
    !minha && [
      sinal("⚑", "Denunciar", `Denunciar a mensagem de ${m.apelido}`, () => denunciar(m)),
      sinal("🔇", "Silenciar", `Silenciar ${m.apelido}`, () => silenciar(m)),
      CH.admin && sinal("✕", "Moderar", `Moderar a mensagem de ${m.apelido}`, () => moderar(m)),
    ],
  );
}

const vazia = (): HTMLElement =>
  el(
    "p",
    { class: "mut chat-vazia" },
    conversaDeAgora()?.carregada ? "Nenhuma mensagem ainda. Puxe o assunto!" : "Carregando as mensagens…",
  );

function conteudo(): Filho {
  // Muted authors are left out only while drawing, so their messages reappear when the mute is
  // lifted.
  const msgs = conversaDeAgora()?.msgs.filter((m) => !estaMudo(m.de)) ?? [];
  return msgs.length ? msgs.map(linha) : vazia();
}

const aoFim = (l: HTMLElement): void => {
  l.scrollTop = l.scrollHeight;
};

export function listaDeMensagens(): HTMLElement {
  const l: HTMLElement = el(
    "div",
    {
      id: "chat-lista",
      class: "onl-rola",
      role: "log",
      "aria-live": "polite",
      onscroll: () => {
        // With a height of 1,000, a view of 400 and a scroll position of 550, 50 px are left,
        // which still counts as the end.
        noFim = l.scrollHeight - l.scrollTop - l.clientHeight < PERTO;
      },
    },
    conteudo(),
  );
  // The element isn't in the page yet and has no height to scroll, so this waits until the caller
  // has put it there.
  if (noFim) setTimeout(() => aoFim(l));
  return l;
}

/** Another channel shows its newest message first. */
export const voltaAoFim = (): void => {
  noFim = true;
};

/** Draws the messages anew where they stand; nobody's typing is disturbed. */
export const refazLista = (): void =>
  semDedo(() => {
    const l = lista();
    if (!l) return;
    const devolveFoco = guardaFoco(l);
    // Read before the lines are replaced, because emptying the list loses the position.
    const topo = l.scrollTop;
    fill(l, conteudo());
    if (noFim) aoFim(l);
    else l.scrollTop = topo;
    devolveFoco();
  });

/** A new message joins the list. */
export function poeNaLista(m: Mensagem, todas: readonly Mensagem[]): void {
  const l = lista();
  if (!l || estaMudo(m.de)) return;
  // One that was late belongs further up.
  if (todas.at(-1) !== m) {
    // junta keeps the very object it is given, so a last entry that isn't m means that m was
    // sorted in before it.
    refazLista();
    return;
  }
  // Decided before the line is added; one's own message scrolls to the end even from further up.
  const segue = noFim || m.de === CH.uid;
  l.querySelector(".chat-vazia")?.remove();
  l.append(linha(m));
  // The page keeps as many lines as the channel keeps messages: the 81st pushes out the first.
  while (l.childElementCount > GUARDA) l.firstElementChild!.remove();
  if (segue) aoFim(l);
}

export function tiraDaLista(id: number): void {
  const l = lista();
  l?.querySelector(`[data-id="${id}"]`)?.remove();
  // The last line gone, the placeholder returns; poeNaLista removes it again.
  if (l && !l.childElementCount) l.append(vazia());
}

/** The line under the field, written in place. */
export function dizNoChat(texto: string, tipo: "" | "pe" = ""): void {
  Object.assign(CH, { msg: texto, tipo });
  // CH already holds the text, so it isn't lost while the line isn't on the page.
  const s = $("#chat-situacao");
  if (!s) return;
  s.textContent = texto;
  s.className = tipo === "pe" ? "onl-situacao pe-txt" : "onl-situacao";
}

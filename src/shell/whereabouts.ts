import { ganchos, S } from "../core";
import { janela, type Modo, modo } from "./screens";

/**
 * A race stands, from its lobby to its result. Every wanted way out of one closes it before it changes the screen:
 * whoever finds it open comes late.
 */
export const corridaAberta = (): boolean => modo === "corrida" && !!ganchos.estadoCorrida?.();

const naPagina = (seletor: string): boolean => !!globalThis.document?.querySelector(seletor);

/** A race, a pull on the dyno, or a page that is about to open anew with the next version. */
const emPasso = (): boolean => corridaAberta() || !!ganchos.puxando?.() || naPagina("#ota-troca");

/** The player is in the middle of what nobody else may end: also a scene, or a new driver's form. */
export const ocupado = (): boolean => emPasso() || modo === "cena" || modo === "novo";

/** Inputs that take no letters. */
const SEM_LETRAS = ["checkbox", "radio", "range", "color", "file"];

function digitando(): boolean {
  const dono = globalThis.document?.activeElement;
  return (
    !!dono?.matches("input, select, textarea, [contenteditable]") &&
    !SEM_LETRAS.includes((dono as HTMLInputElement).type)
  );
}

/** When the last letter was written, and how soon the next one follows while somebody writes, ms. */
let escreveu = Number.NEGATIVE_INFINITY;
const ESCREVE_MS = 1500;

/** Fingers, mouse buttons and a button's own key that are down, and whether each has just been let go. */
const apertos = new Map<number | string, boolean>();

/**
 * A press ends with its click, which comes a little after the finger has left: whatever is drawn anew in between takes the
 * button away from under it. Other gestures end without one, ms.
 */
const CLIQUE_MS = 100;

function solta(quem: number | string): void {
  if (!apertos.has(quem)) return;
  apertos.set(quem, true);
  setTimeout(() => apertos.get(quem) && apertos.delete(quem), CLIQUE_MS);
}

export function instalaMaos(): void {
  const ouve = <E extends keyof WindowEventMap>(tipo: E, faz: (e: WindowEventMap[E]) => unknown): void =>
    window.addEventListener(tipo, faz, true);
  ouve("input", () => (escreveu = performance.now()));
  ouve("pointerdown", (e) => apertos.set(e.pointerId, false));
  ouve("pointerup", (e) => solta(e.pointerId));
  ouve("pointercancel", (e) => apertos.delete(e.pointerId));
  // Let go outside the page, it tells nobody.
  ouve("pointermove", (e) => e.buttons || solta(e.pointerId));
  ouve("keydown", (e) => e.key === " " && (e.target as Element).matches?.("button") && apertos.set(e.key, false));
  ouve("keyup", (e) => solta(e.key));
  ouve("click", () => {
    for (const [quem, solto] of apertos) if (solto) apertos.delete(quem);
  });
  ouve("blur", () => apertos.clear());
}

/** A press or a drag is under way, or its click is still to come. */
export const segurando = (): boolean => apertos.size > 0;

const comPergunta = (): boolean => naPagina("#modal:not([hidden])");

/** The player looks at the page, holds nothing, types nothing and has no question before him. */
export const maosLivres = (): boolean => !globalThis.document?.hidden && !segurando() && !digitando() && !comPergunta();

/** How often a busy player is looked at, ms. */
const OLHA_MS = 200;

function quando(pode: () => boolean, faz: () => void): void {
  if (pode()) faz();
  else setTimeout(() => quando(pode, faz), OLHA_MS);
}

/** Something that nobody asked for may take the screen or the keyboard. */
export const estaLivre = (): boolean => !ocupado() && maosLivres();

/**
 * For what comes by itself: waits until the player is free, for as long as it takes. It has to ask then whether it is still
 * wanted.
 */
export const quandoLivre = (faz: () => void): void => quando(estaLivre, faz);

/** He plays: neither the title nor what it leads to is before him. */
export const noJogo = (): boolean => ["hub", "corrida", "cena"].includes(modo);

/** The same for scenes. One may follow another, and they play in the game, or where the player last asked for them. */
export const quandoCouberCena = (pedidaEm: () => Modo, faz: () => void): void =>
  quando(() => (noJogo() || modo === pedidaEm()) && !emPasso() && maosLivres(), faz);

/** So long others wait for somebody's hands, ms. */
const ESPERAM_MS = 5000;

/**
 * For what the player has agreed to, such as the races of his room: they begin when the word or the press under way has
 * come to its end.
 */
export function terminaGesto(): Promise<void> {
  const ate = performance.now() + ESPERAM_MS;
  const escrevendo = (): boolean => digitando() && performance.now() - escreveu < ESCREVE_MS;
  const emGesto = (): boolean => !ocupado() && (segurando() || escrevendo());
  return new Promise((segue) => quando(() => !emGesto() || performance.now() > ate, segue));
}

/** Draws what has just arrived, but never under a finger: the press would get lost with its button. */
export const semDedo = (desenha: () => void): void => quando(() => !segurando(), desenha);

/**
 * For the answer to a press: what it returns tells whether the player is still where the press was made, with the same
 * game and account, and has neither begun to type nor opened a question.
 */
export function daqui(): () => boolean {
  const conta = (): string | undefined => ganchos.Nuvem?.usuario?.id;
  const [jogo, quem, tela, aberta, digitava] = [S, conta(), modo, janela, digitando()];
  const noLugar = (): boolean => S === jogo && conta() === quem && modo === tela && janela === aberta;
  return () => noLugar() && (digitava || !digitando()) && !comPergunta();
}

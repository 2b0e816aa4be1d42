/**
 * What is pressed stays where it is. A change may shorten a text above the button, or draw the whole window anew: the
 * next tap would then land on its neighbour.
 */
interface Posto {
  /** The button by its name: a redraw puts another one in its place. */
  rotulo: string;
  y: number;
  /** Until then, ms of the page's clock. */
  ate: number;
}

let posto: Posto | null = null;

/** Who taps again does so within this time, ms. */
const SEGUE_MS = 2500;
/** Less than this nobody feels, px. */
const FOLGA = 1;

const BOTAO = ".passo-bt";

const rola = (e: Element): boolean => /auto|scroll/.test(getComputedStyle(e).overflowY);

function areaQueRola(e: Element): HTMLElement | null {
  for (let pai = e.parentElement; pai; pai = pai.parentElement) if (rola(pai)) return pai;
  return null;
}

/** Scrolls the button back under the finger; where there is nothing left to scroll, room is made above or below. */
function devolve(botao: HTMLElement, desvio: number): void {
  const area = areaQueRola(botao);
  if (!area) return;
  const sobra = desvio > 0 ? area.scrollHeight - area.clientHeight - area.scrollTop : area.scrollTop;
  const falta = Math.abs(desvio) - sobra;
  if (falta > 0) {
    const lado = desvio > 0 ? "paddingBottom" : "paddingTop";
    area.style[lado] = `${Number.parseFloat(getComputedStyle(area)[lado]) + falta}px`;
  }
  area.scrollTop += desvio > 0 ? desvio : desvio + Math.max(0, falta);
}

/** Whatever changes on the page, the button is back in its place before the next tap can come. */
function confere(): void {
  const { rotulo, y, ate } = posto!;
  const botao = [...document.querySelectorAll<HTMLElement>(BOTAO)].find((b) => b.getAttribute("aria-label") === rotulo);
  if (!botao || performance.now() > ate) {
    solta();
    return;
  }
  const desvio = botao.getBoundingClientRect().top - y;
  if (Math.abs(desvio) > FOLGA) devolve(botao, desvio);
}

let vigia: MutationObserver | null = null;

function solta(): void {
  posto = null;
  vigia?.disconnect();
}

/** A button went down: it keeps its place until somebody presses or scrolls elsewhere. */
export function firmaBotao(botao: HTMLElement): void {
  posto = {
    rotulo: botao.getAttribute("aria-label") ?? "",
    y: botao.getBoundingClientRect().top,
    ate: Number.POSITIVE_INFINITY,
  };
  vigia ??= new MutationObserver(confere);
  vigia.observe(document.body, { subtree: true, childList: true, characterData: true, attributes: true });
}

/** It was let go: the next tap may follow. */
export function soltaBotao(): void {
  if (posto) posto.ate = performance.now() + SEGUE_MS;
}

/** Somebody presses a button that keeps its place, or may go on pressing it: nothing else moves the page. */
export const seguePressionando = (): boolean => !!posto && performance.now() <= posto.ate;

function larga(e: Event): void {
  if (!(e.target instanceof Element && e.target.closest(BOTAO))) solta();
}

export function instalaBotaoFirme(): void {
  window.addEventListener("pointerdown", larga, true);
  window.addEventListener("wheel", larga, true);
}

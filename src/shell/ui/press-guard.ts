import { $, el } from "../../platform/canvas/elements";
import { instalaBotaoFirme } from "./steady-press";

/** So long after a window came or went, or money was spent, a press was meant for what stood there before, ms. */
const SOSSEGO_MS = 300;

/** Tests and tools pay without a page. */
let ligada = false;

let escudo: HTMLElement | null = null;
let fim = 0;
/** The longest of the waits that run together, ms. */
let espera = 0;

/** A press on it takes the keyboard from nobody. */
const novoEscudo = (): HTMLElement =>
  el("div", { id: "escudo", "aria-hidden": "true", onmousedown: (e: Event) => e.preventDefault() });

/** Presses are being ignored. */
export const emSossego = (): boolean => escudo !== null;

/** Nothing is paid with the pedals, and they must answer at once. */
const pilotando = (): boolean =>
  document.body.classList.contains("em-corrida") && !$("#ui .janela, #modal:not([hidden])");

/**
 * Ignores presses for a moment: the second half of a double press must not confirm, pay or open what has just come
 * under the finger.
 */
export function ignoraToques(ms = SOSSEGO_MS): void {
  if (!ligada) return;
  espera = Math.max(ms, emSossego() ? espera : 0);
  escudo ??= document.body.appendChild(novoEscudo());
  escudo.hidden = pilotando();
  clearTimeout(fim);
  // Counts from the first picture of the change on: a slow phone takes a while to paint it.
  requestAnimationFrame(() => {
    clearTimeout(fim);
    fim = window.setTimeout(() => {
      escudo?.remove();
      escudo = null;
    }, espera);
  });
}

/** A press so near to the last one is aimed at the same thing, px. */
const PERTO = 40;

/** Where the last press went down. */
let onde = { x: 0, y: 0 };

/** Who goes on hammering at one spot has not read yet what came there: the wait begins anew. */
function aoTocar({ clientX: x, clientY: y }: PointerEvent): void {
  const insiste = Math.hypot(x - onde.x, y - onde.y) < PERTO;
  onde = { x, y };
  if (insiste && escudo && !escudo.hidden) ignoraToques();
}

const aperta = (e: KeyboardEvent): boolean => e.key === "Enter" || e.key === " " || e.key === "Spacebar";

/** What a key presses; a text field takes its letters as they come. */
const emBotao = (e: KeyboardEvent): boolean =>
  e.target instanceof Element && e.target.closest("button, a[href], summary, [role=button]") !== null;

/** The space bar presses a button when it comes up. */
let espacoPerdido = false;

function aoDescer(e: KeyboardEvent): void {
  if (!aperta(e) || !emBotao(e)) return;
  const perde = e.repeat || emSossego();
  if (perde && !e.repeat) ignoraToques();
  if (e.key !== "Enter" && !e.repeat) espacoPerdido = perde;
  if (perde) e.preventDefault();
}

function aoSubir(e: KeyboardEvent): void {
  if (!espacoPerdido || e.key === "Enter" || !aperta(e)) return;
  espacoPerdido = false;
  if (emBotao(e)) e.preventDefault();
}

/** A key held down presses a button once. */
export function instalaGuardaDeToques(): void {
  ligada = true;
  instalaBotaoFirme();
  window.addEventListener("pointerdown", aoTocar, true);
  window.addEventListener("keydown", aoDescer, true);
  window.addEventListener("keyup", aoSubir, true);
}

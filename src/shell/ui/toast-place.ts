import { $ } from "../../platform/canvas/elements";

/** What a notice must not hide: buttons, a dialog's heading, cash, time slip, the driver's hint and lesson. What stands in a place is its picture. */
const BOTOES =
  "button:not(.obj), a[href], input, select, textarea, summary, [role=button], #modal-tit, .estado, .timeslip, .dica-c, #aula";

/** How finely a free height is looked for, and the distances kept from buttons and from the window's edge, px. */
const PASSO = 8;
const PERTO = 4 * PASSO;
const FOLGA = 4;
const BORDA = 4;

/** The pictures of a window that has just opened are there by then, and its buttons where they stay, ms. */
const ASSENTA_MS = 250;

interface Botao {
  e: Element;
  r: DOMRect;
  /** Found out when a notice would lie on it. */
  aVista?: boolean;
}

/** Lies over everything without hiding it: the notices themselves, and what holds presses off for a moment. */
const TRANSPARENTE = "#toasts *, #escudo";

/** Visible where it says it is: lists scroll their rows under a window's head, and windows lie on each other. */
function estaAVista({ e, r: { left, top, width, height } }: Botao): boolean {
  if (!width) return false;
  // Words that let presses through are in no pile.
  if (getComputedStyle(e).pointerEvents === "none") return true;
  const pilha = document.elementsFromPoint(left + width / 2, top + height / 2);
  return e.contains(pilha.find((p) => !p.matches(TRANSPARENTE)) ?? null);
}

/** Far down a list the browser hasn't laid the rows out, and each would have to be for its buttons to be measured. */
const temLugar = (e: Element): boolean => e.checkVisibility?.({ contentVisibilityAuto: true }) ?? true;

/** How much of a button a notice would hide, px². */
function tapa(aviso: DOMRect, dx: number, dy: number, botao: Botao): number {
  const { r } = botao;
  const w = Math.min(aviso.right + dx, r.right) - Math.max(aviso.left + dx, r.left);
  const h = Math.min(aviso.bottom + dy, r.bottom) - Math.max(aviso.top + dy, r.top) + FOLGA;
  if (w <= 0 || h <= 0) return 0;
  botao.aVista ??= estaAVista(botao);
  return botao.aVista ? w * h : 0;
}

/** Moves the notices to where they hide no button, or the least of them. */
function acomoda(area: HTMLElement): void {
  area.style.transform = "";
  const { x, y } = area.getBoundingClientRect();
  const avisos = [...area.children].map((t) => {
    const { offsetLeft, offsetTop, offsetWidth, offsetHeight } = t as HTMLElement;
    return new DOMRect(x + offsetLeft, y + offsetTop, offsetWidth, offsetHeight);
  });
  const botoes = [...document.querySelectorAll(BOTOES)]
    .filter(temLugar)
    .map((e): Botao => ({ e, r: e.getBoundingClientRect() }));
  const H = window.innerHeight;
  const sobe = BORDA - Math.min(...avisos.map((a) => a.top));
  const desce = H - BORDA - Math.max(...avisos.map((a) => a.bottom));

  // Where they belong or a little off, else at the window's upper edge, else as near to their place as they can be; then
  // beside the middle, where lists have their pictures and words.
  const alturas = [0];
  for (let d = PASSO; d < H; d += PASSO) {
    for (const dy of [d, -d]) if (dy > sobe && dy < desce) alturas.push(dy);
    if (d === PERTO) alturas.push(sobe);
  }
  const lado = Math.min(...avisos.map((a) => a.left)) - BORDA;
  const lugares = [0, -lado, lado].flatMap((dx) => alturas.map((dy) => [dx, dy] as const));
  let [melhor, menos] = [lugares[0], Number.POSITIVE_INFINITY];
  for (const lugar of lugares) {
    let n = 0;
    for (const a of avisos) for (const b of botoes) n += tapa(a, ...lugar, b);
    if (n < menos) [melhor, menos] = [lugar, n];
    if (!n) break;
  }
  const [dx, dy] = melhor;
  if (dx || dy) area.style.transform = `translate(${Math.round(dx)}px, ${Math.round(dy)}px)`;
}

let olha: MutationObserver | null = null;
let marcado = false;

function confere(): void {
  if (marcado) return;
  marcado = true;
  // Whoever says something mostly redraws the window right after it, and the browser lays that out for its picture anyway.
  requestAnimationFrame(() => {
    marcado = false;
    const area = $("#toasts");
    if (area?.firstElementChild) acomoda(area);
    else {
      olha?.disconnect();
      olha = null;
    }
  });
}

/** Keeps the notices clear of buttons for as long as there are any, whatever window comes or goes meanwhile. */
export function acomodaToasts(): void {
  confere();
  setTimeout(confere, ASSENTA_MS);
  if (olha) return;
  olha = new MutationObserver(confere);
  const [ui, modal] = [$("#ui"), $("#modal")];
  if (ui) olha.observe(ui, { childList: true });
  // The mentor's balloon lies over everything else.
  olha.observe(document.body, { childList: true });
  if (modal) olha.observe(modal, { attributes: true, attributeFilter: ["hidden"] });
}

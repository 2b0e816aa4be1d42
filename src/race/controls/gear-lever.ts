import { textoMarchaCx } from "./gear-selector";
import type { Race } from "../../core";
import { el } from "../../platform";
import { _telaArte, artManopla } from "./pedal-art";
import { botaoDeToque } from "./touch-buttons";
import { segueDedos } from "./touch-fingers";

/** The shift lever on the screen, and the gear it shows: null until the first one. */
export interface Alavanca {
  botao: HTMLButtonElement;
  haste: HTMLElement;
  numero: HTMLElement;
  g: number | null;
  texto: string;
}

export const CTRL: { alav: Alavanca | null } = { alav: null };

export interface AcoesAlavanca {
  sobe(): void;
  desce(): void;
}

/** A drag shifts from this many px on, or this share of the lever's height; the shaft follows almost as far. */
const ARRASTO = 16;
const ARRASTO_ALTURA = 0.42;
const FOLGA_HASTE = 0.8;
/** A touch that moved less, px, and lasted less, ms, is a tap. */
const TOQUE_PX = 8;
const TOQUE_MS = 350;

interface Gesto {
  dedo: string;
  y: number;
  em: number;
  /** Its one shift is made. */
  trocou: boolean;
  andou: number;
}

/** The drag-race lever: drag up or tap to shift up, drag down to shift down. */
export function alavancaCambio(touch: boolean, { sobe, desce }: AcoesAlavanca): HTMLButtonElement {
  const numero = el("b", { class: "al-num" }, "1");
  const haste = el(
    "span",
    { class: "al-haste" },
    el("i", { class: "al-vara" }),
    _telaArte(artManopla(), "al-bola"),
    numero,
  );
  const botao = botaoDeToque(
    "t-alav pd",
    "Alavanca de câmbio: arraste para cima para subir a marcha, para baixo para reduzir",
    haste,
  );
  CTRL.alav = { botao, haste, numero, g: null, texto: "1" };

  let gesto: Gesto | null = null;
  const desloca = (px: number): void => haste.style.setProperty("--dy", `${px}px`);
  const larga = (): void => {
    gesto = null;
    desloca(0);
    botao.classList.remove("on");
  };
  segueDedos(botao, touch, {
    desce(dedo, y) {
      if (gesto) return;
      gesto = { dedo, y, em: performance.now(), trocou: false, andou: 0 };
      botao.classList.add("on");
    },
    move(dedo, y) {
      if (gesto?.dedo !== dedo) return;
      const dy = y - gesto.y;
      const limite = Math.max(ARRASTO, ARRASTO_ALTURA * botao.offsetHeight);
      gesto.andou = Math.max(gesto.andou, Math.abs(dy));
      const folga = FOLGA_HASTE * limite;
      desloca(Math.max(-folga, Math.min(folga, dy)));
      if (gesto.trocou || Math.abs(dy) < limite) return;
      gesto.trocou = true;
      if (dy < 0) sobe();
      else desce();
    },
    sobe(dedo) {
      if (gesto?.dedo !== dedo) return;
      const toque = !gesto.trocou && gesto.andou < TOQUE_PX && performance.now() - gesto.em < TOQUE_MS;
      larga();
      if (toque) sobe();
    },
    limpa(vivo) {
      if (gesto && !vivo(gesto.dedo)) larga();
    },
  });
  return botao;
}

function escreve(a: Alavanca, texto: string): void {
  if (a.texto === texto) return;
  a.texto = texto;
  a.numero.textContent = texto;
}

/** Shows a gear on the lever, which jumps when the number changes. */
export function pintaMarcha(g: number, texto: string): void {
  const a = CTRL.alav;
  if (!a || a.g === g) return;
  escreve(a, texto);
  const antes = a.g;
  a.g = g;
  if (antes === null) return;
  a.haste.classList.remove("subiu", "desceu");
  // Without a layout in between the same jump wouldn't start again.
  void a.haste.offsetWidth;
  a.haste.classList.add(g > antes ? "subiu" : "desceu");
}

/** Shows the car's gear on the touch lever. */
export function pintaCambio(R: Race): void {
  const a = CTRL.alav;
  if (!a) return;
  const { gear, cx } = R.s;
  const re = gear < 0;
  const g = re ? 0 : R.fase === "burnout" ? 1 : gear + 1;
  const texto = (re ? "R" : cx.conv && textoMarchaCx(R)) || String(g);
  // "D2" to "M2" is another text for the same gear: no jump.
  escreve(a, texto);
  pintaMarcha(g, texto);
}

import { $, el, type Filho, fill } from "../../platform";
import { keys } from "../input";
import { seguraSeEspera } from "../run/stage";
import { race } from "../state";
import { seguraComDedos, segueDedos } from "./touch-fingers";

/** What a pedal holds. */
export type Pedal = "clutch" | "brake";

/** Makes a control that is held, and one that acts when it is touched. The text is what they show and say. */
export type FazSegurado = (classe: string, texto: string, pedal: Pedal) => HTMLButtonElement;
export type FazTocado = (classe: string, texto: string, acao: () => void) => HTMLButtonElement;

/** ms that a tapped control looks pressed. */
const APERTADO = 120;

/** Fingers on each pedal. They outlive its button: the interface is rebuilt under them. */
const DEDOS: Record<Pedal, Set<string>> = { clutch: new Set(), brake: new Set() };
export const dedoNoPedal = (pedal: Pedal): boolean => DEDOS[pedal].size > 0;

/** A control of the race; out of the keyboard's way, whose keys drive the car. */
export const botaoDeToque = (classe: string, texto: string, ...filhos: Filho[]): HTMLButtonElement =>
  el("button", { class: classe, type: "button", tabindex: -1, "aria-label": texto }, filhos.length ? filhos : texto);

/** Gives a control an icon, and a short text under it. */
export const rotula = (botao: HTMLElement, icone: string, texto?: string): HTMLElement =>
  fill(botao, el("i", null, icone), texto && el("small", null, texto));

export const fazSegurado =
  (touch: boolean): FazSegurado =>
  (classe, texto, pedal) => {
    const botao = botaoDeToque(classe, texto);
    const dedos = DEDOS[pedal];
    botao.classList.toggle("on", dedos.size > 0 && keys[pedal]);
    const poe = (preso: boolean): void => {
      keys[pedal] = preso;
      $(`.toque > .${botao.classList[0]}`)?.classList.toggle("on", preso);
    };
    // A call that comes in must not launch the car.
    seguraComDedos(botao, touch, dedos, poe, () => seguraSeEspera(race));
    return botao;
  };

export const fazTocado =
  (touch: boolean): FazTocado =>
  (classe, texto, acao) => {
    const botao = botaoDeToque(classe, texto);
    segueDedos(botao, touch, {
      desce() {
        acao();
        botao.classList.add("on");
        setTimeout(() => botao.classList.remove("on"), APERTADO);
      },
    });
    return botao;
  };

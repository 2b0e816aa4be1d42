import { arredonda, clamp, ganchos, comCasas } from "../../core";
import { el, fill } from "../../platform/canvas/elements";
import { firmaBotao, soltaBotao } from "./steady-press";

export interface OpcoesStepper {
  min: number;
  max: number;
  /** Limits that follow another control: read anew at every change. */
  faixa?: () => readonly [min: number, max: number];
  step: number;
  /** Decimals the value is rounded to. */
  casas?: number;
  fmt?: (valor: number) => string;
  /** Called once after a change gesture, with the final value. */
  depois?: (valor: number) => void;
}

const ESPERA_MS = 380;
const REPETE_MS = 70;

/** A number with "−" and "+", which repeat while held. */
export function stepper(
  nome: string,
  sub: string | null | undefined,
  get: () => number | null | undefined,
  set: (valor: number) => void,
  { min, max, faixa, step, casas = 0, fmt = comCasas(casas), depois }: OpcoesStepper,
): HTMLElement {
  const valor = (): number => {
    const v = get();
    return typeof v === "number" && Number.isFinite(v) ? v : min;
  };
  const mostra = el("output", { class: "passo-valor" }, fmt(valor()));

  const limites = faixa ?? (() => [min, max] as const);
  const muda = (sentido: 1 | -1): boolean => {
    const novo = arredonda(clamp(valor() + sentido * step, ...limites()), casas);
    if (!Number.isFinite(novo) || novo === get()) return false;
    set(novo);
    fill(mostra, fmt(novo));
    mostraFim();
    ganchos.somUi?.("mover");
    return true;
  };

  const botao = (sentido: 1 | -1): HTMLElement => {
    const b = el(
      "button",
      {
        type: "button",
        class: "passo-bt",
        "aria-label": sentido < 0 ? `Diminuir ${nome}` : `Aumentar ${nome}`,
        onkeydown: (e: KeyboardEvent) => {
          if (e.key !== "Enter" && e.key !== " ") return;
          e.preventDefault();
          if (muda(sentido)) depois?.(valor());
        },
      },
      sentido < 0 ? "\u2212" : "+",
    );
    seguraParaRepetir(
      b,
      () => muda(sentido),
      () => depois?.(valor()),
    );
    return b;
  };

  const [menos, mais] = [botao(-1), botao(1)];
  /** Limits that another control moves may have moved since. */
  const mostraFim = (): void => {
    if (faixa) return;
    menos.ariaDisabled = String(valor() <= min);
    mais.ariaDisabled = String(valor() >= max);
  };
  mostraFim();

  return el(
    "div",
    { class: "passo" },
    el("div", { class: "passo-nome" }, nome, sub ? el("small", null, sub) : null),
    el("div", { class: "passo-ctl" }, menos, mostra, mais),
  );
}

/**
 * One change at the press, then a steady repeat until the release, the button's removal or the first change that
 * fails. `fim` runs once after a hold in which anything changed.
 */
function seguraParaRepetir(botao: HTMLElement, muda: () => boolean, fim: () => void): void {
  let solta: (() => void) | null = null;

  botao.addEventListener("pointerdown", (e) => {
    if (e.button !== 0) return;
    e.preventDefault();
    solta?.();
    firmaBotao(botao);

    let mudou = false;
    let espera = 0;
    let repete = 0;
    const para = (): void => {
      clearTimeout(espera);
      clearInterval(repete);
    };
    const passo = (): void => {
      if (botao.isConnected && muda()) mudou = true;
      else para();
    };
    const termina = (): void => {
      para();
      solta = null;
      for (const ev of DO_DEDO) window.removeEventListener(ev, doDedo);
      window.removeEventListener("blur", termina);
      document.removeEventListener("visibilitychange", termina);
      soltaBotao();
      if (mudou) fim();
    };
    // A second finger elsewhere must not end this hold.
    const doDedo = (ev: PointerEvent): void => {
      if (ev.pointerId === e.pointerId) termina();
    };

    solta = termina;
    for (const ev of DO_DEDO) window.addEventListener(ev, doDedo);
    window.addEventListener("blur", termina);
    document.addEventListener("visibilitychange", termina);
    try {
      botao.setPointerCapture(e.pointerId);
    } catch {
      // The pointer is already gone; its release ends the hold all the same.
    }
    espera = window.setTimeout(() => {
      repete = window.setInterval(passo, REPETE_MS);
    }, ESPERA_MS);
    passo();
  });
}

const DO_DEDO = ["pointerup", "pointercancel", "lostpointercapture"] as const;

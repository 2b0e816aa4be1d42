import { dedosVivos } from "../input";

/** What a control does with the fingers on it. A finger is "t" and its touch, or "p" and its pointer. */
export interface DedosDoControle {
  desce(dedo: string, y: number): void;
  move?(dedo: string, y: number): void;
  /** `tirado`: the system took the finger away, its owner didn't lift it. */
  sobe?(dedo: string, tirado: boolean): void;
  /** Drops every finger that is gone: the end of a touch isn't always told. */
  limpa?(vivo: (dedo: string) => boolean): void;
}

const SOLTAM = ["pointerup", "pointercancel"] as const;

function segueToques(botao: HTMLElement, controle: string, d: DedosDoControle): void {
  const limpa = (e: TouchEvent): void => {
    const vivos = dedosVivos(e, controle);
    d.limpa?.((dedo) => dedo[0] !== "t" || vivos.has(Number(dedo.slice(1))));
  };
  const em = (tipos: string[], faz: (e: TouchEvent) => void): void => {
    for (const tipo of tipos) {
      const trata = (e: Event): void => {
        // Nothing scrolls, zooms or is selected through a pedal.
        if (e.cancelable) e.preventDefault();
        faz(e as TouchEvent);
      };
      botao.addEventListener(tipo, trata, { passive: false });
    }
  };
  em(["touchstart"], (e) => {
    limpa(e);
    for (const t of Array.from(e.changedTouches)) d.desce(`t${t.identifier}`, t.clientY);
  });
  em(["touchmove"], (e) => {
    for (const t of Array.from(e.changedTouches)) d.move?.(`t${t.identifier}`, t.clientY);
  });
  em(["touchend", "touchcancel"], (e) => {
    for (const t of Array.from(e.changedTouches)) d.sobe?.(`t${t.identifier}`, e.type === "touchcancel");
    limpa(e);
  });
}

/** A mouse or pen. The window tells of its release also when the button is gone: the interface is rebuilt under it. */
function seguePonteiro(botao: HTMLElement, e: PointerEvent, d: DedosDoControle): void {
  const dedo = `p${e.pointerId}`;
  const seu = (faz: (ev: PointerEvent) => void) => (ev: Event) => {
    if ((ev as PointerEvent).pointerId === e.pointerId) faz(ev as PointerEvent);
  };
  const move = seu((ev) => d.move?.(dedo, ev.clientY));
  const solta = seu((ev) => {
    window.removeEventListener("pointermove", move);
    for (const tipo of SOLTAM) window.removeEventListener(tipo, solta);
    botao.removeEventListener("lostpointercapture", solta);
    d.sobe?.(dedo, ev.type === "pointercancel");
  });
  window.addEventListener("pointermove", move);
  for (const tipo of SOLTAM) window.addEventListener(tipo, solta);
  botao.addEventListener("lostpointercapture", solta);
  try {
    botao.setPointerCapture(e.pointerId);
  } catch {
    // The pointer is already gone; its release ends the hold all the same.
  }
  d.desce(dedo, e.clientY);
}

/**
 * Follows every finger on a control by itself. `touch`: the device tells of touches; pointer events then stand for its
 * mouse alone. The control's first class names its kind: a rebuilt one takes over the fingers of the old.
 */
export function segueDedos(botao: HTMLElement, touch: boolean, d: DedosDoControle): void {
  if (touch) segueToques(botao, `.${botao.classList[0]}`, d);
  botao.addEventListener("pointerdown", (e) => {
    if (e.button !== 0 || (touch && e.pointerType !== "mouse")) return;
    e.preventDefault();
    seguePonteiro(botao, e, d);
  });
  botao.addEventListener("contextmenu", (e) => e.preventDefault());
}

/** A control that is down for as long as any of its fingers is; `tirado` hears of one that the device took away. */
export function seguraComDedos(
  botao: HTMLElement,
  touch: boolean,
  dedos: Set<string>,
  poe: (preso: boolean) => void,
  tirado?: () => void,
): void {
  const tira = (sai: (dedo: string) => boolean): void => {
    const antes = dedos.size;
    for (const dedo of dedos) if (sai(dedo)) dedos.delete(dedo);
    if (antes && !dedos.size) poe(false);
  };
  segueDedos(botao, touch, {
    desce(dedo) {
      dedos.add(dedo);
      poe(true);
    },
    sobe(dedo, foiTirado) {
      tira((d) => d === dedo);
      if (foiTirado) tirado?.();
    },
    limpa: (vivo) => tira((d) => !vivo(d)),
  });
}

/*
 * Puts a small canvas with a moving engine bay on the dyno screen. The box is appended hidden; a
 * loop on animation frames then measures the elements around it and places, shows or hides it.
 * Apart from that, after a short delay, the still picture is requested, drawn on the canvas and
 * handed to cofreVivo, which keeps it moving. Both paths give up once the box has left the page.
 */
import { type Build, MAN, carMetaKey } from "../../../core";
import { el, type Tela } from "../../../platform";
import { telaDe } from "../../../shell";
import { COFRE_H, COFRE_W } from "../bay-scene";
import { pedeCofre } from "../bay-picture";
import { cofreVivo } from "./live-bay";

/** The first picture waits until the dyno screen stands, ms. */
const ESPERA_MS = 60;
const PROPORCAO = COFRE_H / COFRE_W;
const LARG_MIN = 140;

interface Lugar {
  x: number;
  y: number;
  w: number;
  h: number;
}

/**
 * Hidden elements measure zero and so count as absent, just like missing ones.
 */
const visivel = (e: Element | null): DOMRect | null => {
  const r = e?.getBoundingClientRect();
  return r && r.width > 0 && r.height > 0 ? r : null;
};

/** Where the box has room between the top bar, the read-outs, the big screen and the car; null without any. */
function lugarDaCaixa(onde: HTMLElement, id: string, b: Build): Lugar | null {
  if (onde.classList.contains("com-rel") || visivel(onde.querySelector(".dino-aula"))) return null;
  const barra = visivel(document.querySelector(".topo"));
  const teto = Math.max(barra ? barra.bottom + 6 : 8, telaDe(0, 160)[1] + 4);
  const carro = MAN?.cars?.[carMetaKey(id, b)]?.size[1];
  const chao = carro ? telaDe(0, 326 - carro)[1] - 18 : 0.6 * window.innerHeight;
  const painel = visivel(onde.querySelector(".dino-vivo"));
  const x = painel ? painel.right + 10 : 10;
  const telao = visivel(onde.querySelector(".dino-telao"));
  // The smallest of three limits wins: the canvas's own width, the gap up to the big screen, and
  // the width whose height still fits between ceiling and floor. Without a visible big screen it
  // is 0, which is below LARG_MIN and hides the box.
  const w = telao ? Math.min(COFRE_W, telao.left - x - 14, (chao - teto) / PROPORCAO) : 0;
  if (w < LARG_MIN) return null;
  const h = PROPORCAO * w;
  return { x, y: Math.max(teto, chao - h), w: Math.round(w), h: Math.round(h) };
}

/** The small live bay beside the dyno screen; it looks for its place as long as it is on the page. */
export function cofreVivoDino(onde: HTMLElement | null, id: string, b: Build): HTMLElement | null {
  if (!onde || b.falta?.includes("motor")) return null;
  const cv = el("canvas", { width: COFRE_W, height: COFRE_H, "aria-hidden": "true" }) as Tela;
  const caixa = el("div", { class: "dino-cofre" }, cv, el("span", null, "COFRE · AO VIVO"));
  caixa.hidden = true;
  onde.append(caixa);

  const assenta = (): void => {
    // Leaving the page ends the loop, as no further frame is requested.
    if (!caixa.isConnected) return;
    const lugar = lugarDaCaixa(onde, id, b);
    caixa.hidden = !lugar;
    if (lugar) {
      const { x, y, w, h } = lugar;
      Object.assign(caixa.style, { left: x + "px", top: y + "px", width: w + "px", height: h + "px" });
    }
    requestAnimationFrame(assenta);
  };
  requestAnimationFrame(assenta);

  setTimeout(() => {
    if (!caixa.isConnected) return;
    pedeCofre(id, b, (cofre) => {
      const g = cv.getContext("2d");
      if (!g || !caixa.isConnected) return;
      g.imageSmoothingEnabled = false;
      g.drawImage(cofre.c, 0, 0);
      cofreVivo(cv, cofre, id, b, null, "dino");
    });
  }, ESPERA_MS);
  return caixa;
}

import { ganchos } from "../../core";
import { K } from "../../platform";
import type { HospedeModulo } from "../hooks";
import { acaoRolo } from "./module-dash-actions";
import { modRolo } from "./module-dash-state";

/** A held "+" or "−" repeats after the first of these, then at the second, ms. */
const ESPERA = 420;
const REPETE = 150;

const SOLTA = ["pointerup", "pointercancel", "pointerleave"] as const;

/** The module's corner and size on the screen. */
function areaNaTela(tela: HTMLElement, { layQ }: HospedeModulo): DOMRect {
  const r = tela.getBoundingClientRect();
  const [ex, ey] = [r.width / layQ.W, r.height / layQ.H];
  const { x, y, w, h } = layQ.mod;
  return new DOMRect(r.left + x * ex, r.top + y * ey, w * ex, h * ey);
}

/** What the last frame showed under a point of the window; the control drawn last wins. */
function acaoEm(x: number, y: number, area: DOMRect, { layQ }: HospedeModulo): string | null {
  const px = ((x - area.left) / area.width) * layQ.mod.w * K;
  const py = ((y - area.top) / area.height) * layQ.mod.h * K;
  if (!(px >= 0 && py >= 0 && px <= layQ.mod.w * K && py <= layQ.mod.h * K)) return null;
  for (let i = modRolo.hits.length - 1; i >= 0; i--) {
    const h = modRolo.hits[i];
    if (px >= h.x && px <= h.x + h.w && py >= h.y && py <= h.y + h.h) return h.acao;
  }
  return null;
}

/** Makes the module on a host's panel answer to fingers and mouse. */
export function ligaToqueModuloRolo(tela: HTMLElement, host: HospedeModulo): void {
  let espera = 0;
  let repete = 0;
  const para = (): void => {
    clearTimeout(espera);
    clearInterval(repete);
  };
  const vivo = (): boolean => tela.isConnected && (host.vivo ? host.vivo() : ganchos.carroNoRolo?.() === host);
  const deNovo = (acao: string): void => {
    if (vivo()) acaoRolo(acao, host);
    else para();
  };
  tela.addEventListener("pointerdown", (e) => {
    const area = areaNaTela(tela, host);
    const acao = acaoEm(e.clientX, e.clientY, area, host);
    if (!acao) return;
    e.preventDefault();
    para();
    modRolo.origem = area;
    acaoRolo(acao, host);
    if (acao !== "mais" && acao !== "menos") return;
    espera = window.setTimeout(() => {
      deNovo(acao);
      repete = window.setInterval(() => deNovo(acao), REPETE);
    }, ESPERA);
  });
  for (const nome of SOLTA) tela.addEventListener(nome, para);
  tela.addEventListener("contextmenu", (e) => e.preventDefault());
  tela.style.touchAction = "none";
}

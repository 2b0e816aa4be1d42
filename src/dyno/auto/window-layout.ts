import { $ } from "../../platform";
import { clamp } from "../../core";
import { janelaDaCena } from "../../race";
import { escalaTela, modo, poeTopoDaCena, telaDe } from "../../shell";
import type { LugarManual, PainelEmPe } from "../manual/placement";
import { janelaEmPe, type RetPagina, retTelao, telaoPequeno } from "./big-screen";
import type { VistaDino } from "./dyno-view";
import { tocaCenaPendente } from "./pending-scene";
import { tremorDino } from "./shake";
import { altoDoCarro, arrumaEmPe, CHAO_DO_ROLO, type JanelaLivre } from "./upright-layout";

/** Between the window's edge and what lies over the scene, px. */
const MARGEM = 8;

/** Elements that the layout moves. */
export interface PecasDaJanela {
  dock: HTMLElement;
  rel: HTMLElement;
  aula: HTMLElement | null;
  /** Places the manual mode's controls; what they need at the right edge, px. */
  manual: ((l: LugarManual) => { direita: number }) | null;
  /** The same in a window held upright. */
  manualEmPe: ((l: JanelaLivre) => PainelEmPe) | null;
}

const escritos = new WeakMap<HTMLElement, string>();

/** Writes a place only when it changed. */
function poe(e: HTMLElement, estilo: Partial<Record<"left" | "top" | "width" | "height" | "maxHeight", number>>): void {
  const texto = Object.entries(estilo)
    .map(([k, px]) => `${k === "maxHeight" ? "max-height" : k}:${Math.round(px)}px`)
    .join(";");
  if (escritos.get(e) === texto) return;
  escritos.set(e, texto);
  e.style.cssText = texto;
}

/** The big screen, moved and shrunk so far that it stays in the window. */
function telaoNaJanela(teto: number, direita: number): RetPagina {
  const r = retTelao();
  const k = Math.min(1, (direita - r.l) / r.w);
  return { l: r.l, t: Math.max(teto, r.t), w: r.w * k, h: r.h * k };
}

function posicionaEmPe(v: VistaDino, { dock, rel, aula, manualEmPe }: PecasDaJanela, livre: JanelaLivre): void {
  const { esq: left, larg: width, fim } = livre;
  const l = arrumaEmPe(v, livre, manualEmPe?.(livre) ?? null, !!aula);
  poe(v.cv, { left: l.telao.l, top: l.telao.t, width: l.telao.w, height: l.telao.h });
  poe(dock, { left, top: l.dock, width, maxHeight: l.fimDoDock - l.dock });
  const sobRel = l.telao.t + l.telao.h + MARGEM;
  if (telaoPequeno()) poe(rel, { left: 0, top: 0, width: window.innerWidth, height: window.innerHeight });
  else poe(rel, { left, top: sobRel, width, height: fim - sobRel });
  if (!aula) return;
  const top = l.dock + dock.offsetHeight + MARGEM;
  poe(aula, { left, top, width, maxHeight: fim - top });
}

function posiciona(v: VistaDino, pecas: PecasDaJanela): void {
  const { dock, rel, aula, manual } = pecas;
  const { w, h, esq, dir, base } = janelaDaCena();
  const barra = $(".topo")?.getBoundingClientRect();
  const teto = barra?.height ? barra.bottom + 6 : MARGEM;
  const m = MARGEM + esq;
  const fim = h - MARGEM - base;
  if (janelaEmPe()) {
    posicionaEmPe(v, pecas, { esq: m, larg: w - m - MARGEM - dir, teto, fim });
    return;
  }
  poeTopoDaCena(null);
  const r = telaoNaJanela(teto, w - MARGEM - dir);
  poe(v.cv, { left: r.l, top: r.t, width: r.w, height: r.h });

  const topoCarro = telaDe(0, CHAO_DO_ROLO - altoDoCarro(v))[1];
  const { direita } = manual?.({ r, teto, m, topoCarro }) ?? { direita: MARGEM + dir };
  const topoDock = r.t + r.h + 10;
  poe(dock, { left: r.l, top: topoDock, width: w - r.l - direita, maxHeight: Math.max(120, fim - topoDock) });
  // A phone on its side has no room beside the big screen: the report brings its own curve.
  if (telaoPequeno()) poe(rel, { left: 0, top: 0, width: w, height: h });
  else poe(rel, { left: m, top: teto, width: clamp(r.l - 16 - esq, 250, 830), height: fim - teto });
  if (aula)
    poe(aula, {
      left: m,
      top: teto,
      width: clamp(r.l - 16 - esq, 250, 560),
      maxHeight: Math.max(110, topoCarro - teto - 4),
    });
}

function treme(cv: HTMLElement): void {
  const a = tremorDino() * escalaTela();
  const cena = $("#cena");
  if (!cena) return;
  const de = (k: number): string => ((Math.random() - 0.5) * k * a).toFixed(1);
  const move = a > 0 ? `translate(${de(2)}px, ${de(1.4)}px)` : "";
  const daCena = move && `${move} scale(1.012)`;
  if (cena.style.transform !== daCena) cena.style.transform = daCena;
  if (cv.style.transform !== move) cv.style.transform = move;
}

/** Lays the window out and shakes the room in every frame, until its picture leaves the page. */
export function lacoDaJanela(v: VistaDino, pecas: PecasDaJanela): void {
  const quadro = (): void => {
    if (!v.cv.isConnected) {
      const cena = $("#cena");
      if (cena && !$(".dino-telao")) {
        cena.style.transform = "";
        poeTopoDaCena(null);
      }
      if (modo === "hub") tocaCenaPendente(v);
      return;
    }
    posiciona(v, pecas);
    treme(v.cv);
    requestAnimationFrame(quadro);
  };
  // Before the next picture, when the browser lays the window out anyway.
  requestAnimationFrame(quadro);
}

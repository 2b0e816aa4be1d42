import { aoRefazerArtes, BRANCO_MS, fazComTelas, K, liberaCanvas, type Tela, $ } from "../../core";
import { g0, janela, UI, VH, VW } from "../../shell";
import { movReduzidoArv } from "../../venues";
import { oxC } from "../place-frame";
import { desenhaMapaFixo } from "./fixed-layer";
import { destaqueMapa } from "./highlights";
import { puxadaNaPista, transitoDaAvenida } from "./traffic";

/** What stands still on the map: alone, so that no place's background pushes it out. */
let mapaCache: { c: Tela; W: number; branco: number } | null = null;

/** Drops the painted layer of the map: the next frame paints it again. */
export function invalidaMapa(): void {
  liberaCanvas(mapaCache?.c);
  mapaCache = null;
}

function mapaFixo(): Tela {
  const m = mapaCache;
  if (m && m.W === VW && m.c.width && !(m.branco && Date.now() - m.branco > BRANCO_MS)) return m.c;
  const { v: c, inteiro } = fazComTelas(() => desenhaMapaFixo(VW));
  invalidaMapa();
  mapaCache = { c, W: VW, branco: inteiro ? 0 : Date.now() };
  return c;
}

/** The guide's target, kept while a window covers the places' buttons. */
let alvo: string | undefined;

/** The place pointed at, by pointer or keyboard. */
function lugarEmFoco(): string | undefined {
  const camada = $(".objs", UI);
  if (camada) alvo = $(".guia", camada)?.dataset["lugar"];
  if (!camada || janela) return undefined;
  return ($(".obj:focus-visible", camada) ?? $(".obj:hover", camada))?.dataset["lugar"];
}

/** Draws the city map on the main context, as it is now. */
export function desenhaMapa(): void {
  const t = movReduzidoArv() ? 0 : performance.now() / 1000;
  const ox = oxC();
  g0.setTransform(K, 0, 0, K, 0, 0);
  g0.drawImage(mapaFixo(), 0, 0, VW, VH);
  transitoDaAvenida(g0, t, VW);
  puxadaNaPista(g0, t, ox);
  const foco = lugarEmFoco();
  destaqueMapa(g0, t, ox, alvo && "ir-" + alvo, foco);
}

/** A lost context takes the painted map along. */
export const instalaMapa = (): void => aoRefazerArtes("mapa da cidade", invalidaMapa);

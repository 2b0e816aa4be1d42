import { $, aoRefazerArtes, BRANCO_MS, K, liberaCanvas } from "../../platform";
import { quandoFolgar } from "../../core";
import { g0, janela, modo, UI, VH, VW, fazComSprites, movReduzidoArv, oxC } from "../../shell";
import type { Pintura } from "../art";
import { comecaMapa } from "./fixed-layer";
import { destaqueMapa } from "./highlights";
import { puxadaNaPista, transitoDaAvenida } from "./traffic";

/** What stands still on the map: alone, so that no place's background pushes it out. */
interface MapaFixo extends Pintura {
  W: number;
  /** Still being painted. */
  emObra: boolean;
  /** Since when it lacks something that the device had no memory for; 0 for a whole picture. */
  branco: number;
}

let mapaCache: MapaFixo | null = null;

/** What painting takes of a frame, ms. */
const POR_QUADRO_MS = 12;

/** Drops the painted layer of the map: the next frame paints it again. */
export function invalidaMapa(): void {
  liberaCanvas(mapaCache?.c);
  mapaCache = null;
}

/** Paints until there is no time left, for one piece at least. */
function avancaMapa(m: MapaFixo, temTempo: () => boolean): void {
  do {
    const { v, inteiro } = fazComSprites(() => m.pecas.next());
    if (!inteiro) m.branco = Date.now();
    m.emObra = !v.done;
  } while (m.emObra && temTempo());
}

function mapaFixo(): MapaFixo {
  const m = mapaCache;
  if (m && m.W === VW && m.c.width && !(m.branco && Date.now() - m.branco > BRANCO_MS)) return m;
  invalidaMapa();
  mapaCache = { ...comecaMapa(VW), W: VW, emObra: true, branco: 0 };
  return mapaCache;
}

/** Paints the town while nothing else is to do. */
export function adiantaMapa(): void {
  quandoFolgar((temTempo) => {
    if (modo === "corrida") return;
    const m = mapaFixo();
    if (!m.emObra) return;
    avancaMapa(m, temTempo);
    adiantaMapa();
  });
}

/** The guide's target, kept while a window covers the places' buttons. */
let alvo: string | undefined;

/** Older browsers refuse a query that names what they don't know. */
const comFoco = (): string => (CSS.supports("selector(:focus-visible)") ? ":focus-visible" : ":focus");

/** The place pointed at, by pointer or keyboard. */
function lugarEmFoco(): string | undefined {
  const camada = $(".objs", UI);
  if (camada) alvo = $(".guia", camada)?.dataset["lugar"];
  if (!camada || janela) return undefined;
  return ($(".obj" + comFoco(), camada) ?? $(".obj:hover", camada))?.dataset["lugar"];
}

/** Draws the city map on the main context, as it is now. */
export function desenhaMapa(): void {
  const t = movReduzidoArv() ? 0 : performance.now() / 1000;
  const ox = oxC();
  g0.setTransform(K, 0, 0, K, 0, 0);
  const fixo = mapaFixo();
  const ate = performance.now() + POR_QUADRO_MS;
  const pintando = fixo.emObra;
  if (pintando) avancaMapa(fixo, () => performance.now() < ate);
  g0.drawImage(fixo.c, 0, 0, VW, VH);
  // What moves comes when the town stands.
  if (pintando) return;
  transitoDaAvenida(g0, t, VW);
  puxadaNaPista(g0, t, ox);
  const foco = lugarEmFoco();
  destaqueMapa(g0, t, ox, alvo && "ir-" + alvo, foco);
}

/** A lost context takes the painted map along. */
export const instalaMapa = (): void => aoRefazerArtes("mapa da cidade", invalidaMapa);

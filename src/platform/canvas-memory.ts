import { contaPerdasDe, refazArtes } from "./canvas/art-reset";
import { podaCaches } from "./canvas/canvas-cache";
import { criaMemoria } from "./early/canvas-guard";

/** Where the guard against refused and lost canvases meets the caches of drawn art. */
export interface MemoriaDeTela {
  /** Free canvas memory; called with the reason. */
  liberadores: ((motivo: string) => void)[];
  /** 2D contexts that the engine refused to a canvas with area. */
  nulos: number;
  /** Releases that ran, and when the last one did (ms). */
  liberou: number;
  ultimo: number;
  liberar(motivo: string): void;
  /** Context losses handled so far: the generation number of the art caches. */
  perdas: number;
  /** Run after a loss, so that art is painted again. */
  aoPerder: ((motivo: string) => void)[];
  perdeu(motivo: string): void;
  ultimaPerda?: number;
}

/** Ties the guard to the caches of painted art. */
export function instalaMemoriaDeTela(): void {
  contaPerdasDe(RQ_MEM);
  RQ_MEM.liberadores.push(podaCaches);
  RQ_MEM.aoPerder.push(() => refazArtes());
}

/** The page's guard; tools and tests, which have no page, get one that nothing calls. */
export const RQ_MEM: MemoriaDeTela = (typeof window !== "undefined" && window.RQ_MEM) || criaMemoria();

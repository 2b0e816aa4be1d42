/**
 * What lies on the page's global object. The error reporter, the compatibility layer and the splash run as one
 * classic script ahead of the game; the two sides meet here, and in the objects that a host puts on the page.
 */
import type { PonteCelular } from "./phone-bridge";
import type { PonteDesktop } from "./desktop-bridge";
import type { RelatorDeErros } from "../core/reporter";
import type { MemoriaDeTela } from "./canvas-memory";

/** What the game tells the scripts that run ahead of it; absent until its modules run. */
export interface JogoNaPagina {
  versao: string;
  /** The title was reached. */
  aberto: boolean;
  /** The current screen, hub place and window. */
  tela(): string;
  /** Megapixels held by the canvas caches. */
  canvasMpx(): number | null;
  /** Pictures asked for so far, and those that have finished. */
  imagens(): { pedidas: number; prontas: number };
}

declare global {
  interface Window {
    rqCelular?: PonteCelular;
    rqDesktop?: PonteDesktop;
    rqJogo?: JogoNaPagina;
    RQErro?: RelatorDeErros;
    RQ_MEM?: MemoriaDeTela;
    RQ_COMPAT?: { base: number; chrome: number; velho: boolean };
    /** The game has opened, or failed to. */
    splashPronto?: () => void;
  }
}

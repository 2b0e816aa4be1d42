import type { MemoriaDeTela } from "../canvas-memory";

declare global {
  interface HTMLCanvasElement {
    /** The context that draws nothing, given when the engine refused a real one, and when that was (ms). */
    __vazio?: CanvasRenderingContext2D;
    __vazioEm?: number;
    /** The loss listeners are attached. */
    __ouvePerda?: boolean;
  }
}

/** Releases are spaced at least this far apart, ms. */
var ENTRE_LIBERACOES = 1000;
/** Refusals and losses told on the console. */
var AVISOS = 3;

function chamaTodas(lista: ((motivo: string) => void)[], motivo: string): void {
  lista.forEach((fn) => {
    try {
      fn(motivo);
    } catch (_e) {
      // The others still run.
    }
  });
}

export function criaMemoria(): MemoriaDeTela {
  var marcada = false;
  var mem: MemoriaDeTela = {
    liberadores: [],
    nulos: 0,
    liberou: 0,
    ultimo: 0,
    liberar: (motivo) => {
      mem.liberou++;
      mem.ultimo = Date.now();
      chamaTodas(mem.liberadores, motivo);
    },
    perdas: 0,
    aoPerder: [],
    // Several canvases come back in one burst: they cause one repaint.
    perdeu: (motivo) => {
      if (marcada) return;
      marcada = true;
      setTimeout(() => {
        marcada = false;
        mem.perdas++;
        mem.ultimaPerda = Date.now();
        chamaTodas(mem.aoPerder, motivo);
        if (mem.perdas <= AVISOS)
          console.warn("[memória] a tela do aparelho reiniciou (" + motivo + "): as artes são pintadas de novo");
      }, 0);
    },
  };
  return mem;
}

function lado(v: unknown): number {
  return Math.max(1, Math.floor(Math.abs(Number(v))) || 1);
}

function pontosVazios(w: number, h: number): ImageData {
  try {
    return new ImageData(w, h);
  } catch (_e) {
    return new ImageData(1, 1);
  }
}

function nada(): void {}

/** A context that takes every drawing call and draws nothing, so that drawing code never meets a missing one. */
export function contextoVazio(tela: HTMLCanvasElement): CanvasRenderingContext2D {
  function degrade(): { addColorStop: () => void } {
    return { addColorStop: nada };
  }
  var membros: Record<string | symbol, unknown> = {
    canvas: tela,
    getImageData: (_x: number, _y: number, w: number, h: number) => pontosVazios(lado(w), lado(h)),
    createImageData: (w: number | ImageData, h: number) =>
      typeof w === "object" ? pontosVazios(lado(w.width), lado(w.height)) : pontosVazios(lado(w), lado(h)),
    measureText: () => ({
      width: 0,
      actualBoundingBoxAscent: 0,
      actualBoundingBoxDescent: 0,
      fontBoundingBoxAscent: 0,
      fontBoundingBoxDescent: 0,
    }),
    createLinearGradient: degrade,
    createRadialGradient: degrade,
    createPattern: () => null,
    getTransform: () => (typeof DOMMatrix === "function" ? new DOMMatrix() : { a: 1, b: 0, c: 0, d: 1, e: 0, f: 0 }),
    isPointInPath: () => false,
    isPointInStroke: () => false,
    getLineDash: () => [],
  };
  if (typeof Proxy !== "function") return membros as unknown as CanvasRenderingContext2D;
  return new Proxy(membros, {
    get: (alvo, nome) => (nome in alvo ? alvo[nome] : nada),
  }) as unknown as CanvasRenderingContext2D;
}

function ouvePerda(tela: HTMLCanvasElement, g: CanvasRenderingContext2D, mem: MemoriaDeTela): void {
  if (tela.__ouvePerda) return;
  tela.__ouvePerda = true;
  var suave = true;
  tela.addEventListener("contextlost", () => {
    suave = g.imageSmoothingEnabled;
  });
  tela.addEventListener("contextrestored", () => {
    if (!suave) g.imageSmoothingEnabled = false;
    mem.perdeu("contextrestored");
  });
}

type PedeContexto = (this: HTMLCanvasElement, tipo: string, opcoes?: unknown) => RenderingContext | null;

/** Wraps the request for a 2D context; it must run before any canvas is made. */
export function guardaContexto(prototipo: { getContext: unknown }, mem: MemoriaDeTela): void {
  var pede = prototipo.getContext as PedeContexto;
  prototipo.getContext = function (this: HTMLCanvasElement, tipo: string, opcoes?: unknown) {
    var g = pede.call(this, tipo, opcoes);
    if (tipo !== "2d") return g;
    if (g) {
      ouvePerda(this, g as CanvasRenderingContext2D, mem);
      return g;
    }
    if (!(this.width > 0 && this.height > 0)) return g;
    mem.nulos++;
    if (Date.now() - mem.ultimo > ENTRE_LIBERACOES) {
      mem.liberar("getContext nulo");
      g = pede.call(this, tipo, opcoes);
      if (g) {
        ouvePerda(this, g as CanvasRenderingContext2D, mem);
        return g;
      }
    }
    if (!this.__vazio) {
      this.__vazio = contextoVazio(this);
      this.__vazioEm = Date.now();
      if (mem.nulos <= AVISOS)
        console.warn("[memória] canvas sem contexto (" + this.width + "×" + this.height + "): desenhado em branco");
    }
    return this.__vazio;
  };
}

/** Two sheets cut from one sprite: the body and the dark wells behind its wheels. */
export interface ParDeFolhas {
  corpo: Tela;
  caixa: Tela;
}

/** An offscreen canvas and what the game hangs on it. All of it is freed with the canvas. */
export interface Tela extends HTMLCanvasElement {
  /** Sheets made from this canvas, by what they were made for. */
  _arcos?: Map<string, Tela | ParDeFolhas>;
  _oleo?: Map<string, Tela>;
  /** 1 for every pixel that carries the car's paint. */
  _pint?: Uint8Array;
  /** 1 for every pixel of a cage tube that runs beside the body: one sees past it. */
  _tubos?: Uint8Array;
}
export type Contexto = CanvasRenderingContext2D;

/** Art pixels per scene unit. */
export const K = 2;

type Fabrica = (w: number, h: number) => Tela;

const noNavegador: Fabrica = (w, h) => {
  const c = document.createElement("canvas");
  c.width = w;
  c.height = h;
  return c;
};

let fabrica: Fabrica = noNavegador;

/** Tools and tests run without a page: they hand in a canvas of their own. */
export const usaFabricaDeTela = (f: Fabrica): void => {
  fabrica = f;
};

/** The device had no memory for this canvas: it takes every call, draws nothing and reads back blank. */
export const emBranco = (c: Tela): boolean => !!c.__vazio;

let brancas = 0;

/** Something blank was handed out once more: what is made with it isn't whole either. */
export const contaBranca = (): void => {
  brancas++;
};

/** An opaque canvas starts black and is copied without blending. */
export const OPACA: CanvasRenderingContext2DSettings = { alpha: false };
/** Its pixels are read back often: it stays out of the graphics memory, from where reading is slow. */
export const LIDA: CanvasRenderingContext2DSettings = { willReadFrequently: true };

/** Every canvas that was made, for as long as somebody holds it; null where the browser can't tell. */
const FEITAS = typeof WeakRef === "function" ? new Set<WeakRef<Tela>>() : null;
/** The list is cleared of those that are gone when it has grown by so many. */
const LIMPA_A_CADA = 2000;
let limpaCom = LIMPA_A_CADA;

/** Megapixels of all canvases that live, whoever holds them; null where the browser can't tell. */
export function mpxVivos(): number | null {
  if (!FEITAS) return null;
  let pontos = 0;
  for (const ref of FEITAS) {
    const c = ref.deref();
    if (c) pontos += c.width * c.height;
    else FEITAS.delete(ref);
  }
  limpaCom = FEITAS.size + LIMPA_A_CADA;
  return pontos / 1e6;
}

/** Every offscreen canvas of the game is made here. */
export function canvasDe(w: number, h: number, como?: CanvasRenderingContext2DSettings): [Tela, Contexto] {
  const c = fabrica(w, h);
  if (FEITAS?.add(new WeakRef(c)) && FEITAS.size > limpaCom) mpxVivos();
  const g = c.getContext("2d", como) as Contexto;
  g.imageSmoothingEnabled = false;
  if (emBranco(c)) contaBranca();
  return [c, g];
}

/**
 * Makes something out of canvases. `inteiro` is false when one of them came out blank: the result may serve for this
 * frame, but whoever keeps it shows a broken picture, or a wrong measure, until the page is closed.
 */
export function fazComTelas<T>(faz: () => T): { v: T; inteiro: boolean } {
  const antes = brancas;
  const v = faz();
  return { v, inteiro: brancas === antes };
}

/** `fazComTelas` for what is made a part at a time. */
export function* fazComTelasEmPartes<T>(partes: Generator<void, T>): Generator<void, { v: T; inteiro: boolean }> {
  for (let inteiro = true; ; ) {
    const { v: parte, inteiro: esta } = fazComTelas(() => partes.next());
    inteiro &&= esta;
    if (parte.done) return { v: parte.value, inteiro };
    yield;
  }
}

export const hexRgb = (cor: string): [number, number, number] => {
  const n = Number.parseInt(cor.slice(1, 7), 16);
  return [(n >> 16) & 255, (n >> 8) & 255, n & 255];
};

export const lumi = (r: number, g: number, b: number): number => 0.3 * r + 0.59 * g + 0.11 * b;

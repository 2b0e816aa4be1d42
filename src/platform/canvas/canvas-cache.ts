import { aoRefazerArtes } from "./art-reset";
import { contaBranca, emBranco, mpxVivos, type ParDeFolhas, type Tela } from "./canvas";
import { CEL_MEM, MEM_BAIXA } from "./device";
import { arredonda } from "../../core";

/** A canvas, or a record that carries one. */
export type ComTela = Tela | { c: Tela };

/** A blank canvas is tried again after this long, ms. */
export const BRANCO_MS = 2000;
const MPX = 1e6;

const telaDoValor = (v: unknown): Tela | null => {
  if (typeof v !== "object" || v === null) return null;
  if ("width" in v) return v as Tela;
  return "c" in v ? telaDoValor(v.c) : null;
};

const folhas = (v: Tela | ParDeFolhas): Tela[] => ("corpo" in v ? [v.corpo, v.caixa] : [v]);

const penduradas = (c: Tela): Tela[] => [...(c._arcos?.values() ?? []), ...(c._oleo?.values() ?? [])].flatMap(folhas);

/** Frees the pixels of a canvas, or of a record's canvas, and of everything that hangs on it. */
export function liberaCanvas(v: unknown): void {
  const c = telaDoValor(v);
  if (!c) return;
  const folhas = penduradas(c);
  c._arcos = c._oleo = c._pint = c._tubos = undefined;
  c.width = c.height = 0;
  folhas.forEach(liberaCanvas);
}

/** Size in megapixels, with the sheets that hang on the canvas. */
export function mpxDe(v: unknown): number {
  const c = telaDoValor(v);
  if (!c) return 0;
  return penduradas(c).reduce((soma, f) => soma + mpxDe(f), (c.width * c.height) / MPX);
}

/** A blank canvas that is due for another try. */
export const vazioVelho = (c: Tela): boolean => emBranco(c) && Date.now() - (c.__vazioEm ?? 0) > BRANCO_MS;

/** Grows with every use of a stored canvas, whichever cache it is in. */
let usos = 0;

interface Entrada<V> {
  v: V;
  mpx: number;
  /** Which use of all it was used at last. */
  uso: number;
  /** When something blank was stored, ms; 0 for a whole picture. */
  vazio: number;
}

/** Canvases by key up to a total area; the one used longest ago goes first. */
export interface CacheDeTelas<V = Tela> {
  readonly nome: string;
  /** Ceiling and present total, megapixels. */
  readonly teto: number;
  readonly mpx: number;
  /** So many of the newest stay, however large they are. */
  readonly minimo: number;
  readonly m: ReadonlyMap<string, { readonly v: V; readonly uso: number }>;
  pega(chave: string): V | undefined;
  /** `inteiro` false: something blank went into the picture, so it serves for two seconds only. */
  guarda(chave: string, v: V, inteiro?: boolean): V;
  /** Measures everything again: sheets were hung on a stored canvas. */
  reconta(): void;
  poda(teto?: number, minimo?: number): void;
  limpa(soEsquece?: boolean): void;
}

export const CACHES_CV: CacheDeTelas<ComTela>[] = [];

const comMemoriaBaixa = (teto: number): number => (MEM_BAIXA ? Math.max(2, Math.round(teto * 0.6)) : teto);

export function cacheCanvas<V extends ComTela = Tela>(
  nome: string,
  tetoPedido: number,
  minimo = 4,
  libera: (v: V) => void = liberaCanvas,
): CacheDeTelas<V> {
  const m = new Map<string, Entrada<V>>();
  const teto = comMemoriaBaixa(tetoPedido);
  let total = 0;

  const tira = (chave: string, e: Entrada<V>): void => {
    m.delete(chave);
    total -= e.mpx;
  };

  const cache: CacheDeTelas<V> = {
    nome,
    teto,
    minimo,
    m,
    get mpx() {
      return total;
    },
    pega(chave) {
      const e = m.get(chave);
      if (!e) return undefined;
      if (e.vazio && Date.now() - e.vazio > BRANCO_MS) {
        tira(chave, e);
        return undefined;
      }
      if (e.vazio) contaBranca();
      e.uso = ++usos;
      m.delete(chave);
      m.set(chave, e);
      return e.v;
    },
    guarda(chave, v, inteiro = true) {
      const velha = m.get(chave);
      if (velha) {
        tira(chave, velha);
        if (velha.v !== v) libera(velha.v);
      }
      const c = telaDoValor(v);
      const mpx = mpxDe(v);
      m.set(chave, { v, mpx, uso: ++usos, vazio: !inteiro || (c && emBranco(c)) ? Date.now() : 0 });
      total += mpx;
      cache.poda();
      return v;
    },
    reconta() {
      total = 0;
      for (const e of m.values()) total += e.mpx = mpxDe(e.v);
      cache.poda();
    },
    poda(ate = teto, ficam = minimo) {
      for (const [chave, e] of m) {
        if (total <= ate || m.size <= ficam) return;
        tira(chave, e);
        libera(e.v);
      }
    },
    limpa(soEsquece) {
      if (!soEsquece) for (const e of m.values()) libera(e.v);
      m.clear();
      total = 0;
    },
  };
  CACHES_CV.push(cache as unknown as CacheDeTelas<ComTela>);
  aoRefazerArtes("telas: " + nome, cache.limpa);
  return cache;
}

/** The device refused a canvas: every cache gives back all but its newest two. */
export function podaCaches(): void {
  for (const cache of CACHES_CV) {
    cache.reconta();
    cache.poda(0, Math.min(2, cache.minimo));
  }
}

/** Every cache with its entries, megapixels and ceiling: the error report adds them up. */
export const memCanvas = (): { nome: string; n: number; mpx: number; teto: number }[] =>
  CACHES_CV.map(({ nome, m, mpx, teto }) => ({ nome, n: m.size, mpx: arredonda(mpx, 2), teto }));

/** Megapixels of all canvases that live; in browsers that can't tell, those of the caches. */
export const canvasMpx = (): number => mpxVivos() ?? CACHES_CV.reduce((soma, c) => soma + c.mpx, 0);

/** What all canvases together may hold, megapixels of 4 MB each: Safari ends pages that hold too much. */
const TETO_DE_TUDO = CEL_MEM ? 20 : 24;

const usoDaMaisVelha = ({ m }: CacheDeTelas<ComTela>): number => m.values().next().value?.uso ?? 0;

/**
 * With all canvases over their common ceiling the caches give way, down to the minimum of each: the picture used longest ago
 * goes first. False when that isn't enough. To count them takes too long for a frame. `menos` keeps what it has.
 */
export function abreLugar(menos?: object): boolean {
  let sobra = canvasMpx() - TETO_DE_TUDO;
  while (sobra > 0) {
    const [cache] = CACHES_CV.filter((c) => c !== menos && c.m.size > c.minimo).sort(
      (a, b) => usoDaMaisVelha(a) - usoDaMaisVelha(b),
    );
    if (!cache) return false;
    sobra -= cache.mpx;
    cache.poda(-1, cache.m.size - 1);
    sobra += cache.mpx;
  }
  return true;
}

import { type Contexto, canvasDe, emBranco, K, tabelaDeArte, type Tela, vazioVelho } from "../../platform";
import { emFatias } from "../../core";
import { coresDaChama, type PaletaDaChama, type ZonasDaChama } from "./flame-colours";
import { CH_CHAO, type FormaDaChama } from "./flame-forms";
import { pintaChama } from "./flame-pixels";
import { type ChamaPedida, formaDa, tracaEixo } from "./flame-shape";

/** A painted tongue; its mouth lies at (ox, oy), art pixels. */
export interface SpriteDeChama {
  c: Tela;
  ox: number;
  oy: number;
  w: number;
  h: number;
  area: number;
  /** Full length, and that of its phase. */
  Lq: number;
  L: number;
}

/** Most pictures, and most art pixels of all together. */
export const CHAMA_SPR_MAX = 220;
export const CHAMA_SPR_AREA = 2_400_000;
/** Up to so many, it doesn't matter which was used last. */
const SEM_ORDEM = 60;

/** Painted flames by their key, the one used longest ago first. */
export const CHAMA_SPR = tabelaDeArte<SpriteDeChama, number>("chamas");

/** Places of a key's digits, with room for what `parecida` looks for beside a flame. */
const CASA = {
  variante: 1,
  fase: 2,
  gord: 2 ** 5,
  marcas: 2 ** 7,
  Lq: 2 ** 11,
  w2: 2 ** 19,
  ang: 2 ** 26,
  teto: 2 ** 31,
  forma: 2 ** 37,
  zonas: 2 ** 40,
} as const;
const FORMAS: Readonly<Record<FormaDaChama, number>> = { tiro: 0, corte: 1, troca: 2, estalo: 3, fixa: 4 };
const MENOR_FASE = -1;
const MENOR_LQ = -16;

/** Numbers of the colours. */
const ZONAS = new Map<string, number>();

function numeroDasZonas({ k }: ZonasDaChama): number {
  let n = ZONAS.get(k);
  if (n === undefined) ZONAS.set(k, (n = ZONAS.size));
  return n;
}

/** Everything that a flame looks like in one number: a burning car asks for several in every frame. */
const chaveDa = (p: ChamaPedida, { zonas }: PaletaDaChama): number =>
  p.variante * CASA.variante +
  (p.fase - MENOR_FASE) * CASA.fase +
  p.gord * CASA.gord +
  p.marcas * CASA.marcas +
  (p.Lq - MENOR_LQ) * CASA.Lq +
  p.w2 * CASA.w2 +
  p.ang * CASA.ang +
  p.teto * CASA.teto +
  FORMAS[p.forma] * CASA.forma +
  numeroDasZonas(zonas) * CASA.zonas;

function pinta(pedida: ChamaPedida, { zonas }: PaletaDaChama): SpriteDeChama {
  const F = formaDa(pedida);
  tracaEixo(F);
  const { p, passo, x, y, w, h, ox, oy } = pintaChama(F, zonas, coresDaChama(zonas));
  const [c, g] = canvasDe(w, h);
  const imagem = g.createImageData(w, h);
  const pixels = new Uint32Array(imagem.data.buffer);
  for (let j = 0; j < h; j++) {
    const de = (y + j) * passo + x;
    pixels.set(p.subarray(de, de + w), j * w);
  }
  g.putImageData(imagem, 0, 0);
  return { c, ox, oy, w, h, area: w * h, Lq: pedida.Lq, L: F.L };
}

function poda(): void {
  let area = 0;
  for (const s of CHAMA_SPR.values()) area += s.area;
  for (const [chave, s] of CHAMA_SPR) {
    if (CHAMA_SPR.size <= 1 || (CHAMA_SPR.size <= CHAMA_SPR_MAX && area <= CHAMA_SPR_AREA)) return;
    CHAMA_SPR.delete(chave);
    area -= s.area;
  }
}

function pega(chave: number): SpriteDeChama | undefined {
  const pronta = CHAMA_SPR.get(chave);
  if (!pronta || vazioVelho(pronta.c)) return undefined;
  if (CHAMA_SPR.size > SEM_ORDEM) {
    CHAMA_SPR.delete(chave);
    CHAMA_SPR.set(chave, pronta);
  }
  return pronta;
}

/** The picture of a tongue, painted on the first request. */
export function sprChama(p: ChamaPedida, paleta: PaletaDaChama): SpriteDeChama {
  const chave = chaveDa(p, paleta);
  const pronta = pega(chave);
  if (pronta) return pronta;
  const nova = pinta(p, paleta);
  CHAMA_SPR.delete(chave);
  CHAMA_SPR.set(chave, nova);
  poda();
  return nova;
}

/** Lengths that pass for the asked one, art px further. */
const PARECIDAS = [0, -8, 8, -16, 16];

/** What may differ until the right one is there: nothing else, its thickness, its bits and pieces, its phase. */
const trocas = ({ gord, marcas }: ChamaPedida): number[] => [
  0,
  ...[0, 1, 2].map((outra) => (outra - gord) * CASA.gord),
  ...(marcas & CH_CHAO ? [] : [-marcas * CASA.marcas]),
  -CASA.fase,
  CASA.fase,
];

function parecida(p: ChamaPedida, chave: number): SpriteDeChama | undefined {
  const outraVariante = (1 - 2 * p.variante) * CASA.variante;
  for (const troca of trocas(p)) {
    for (const mais of PARECIDAS) {
      const perto = chave + troca + mais * CASA.Lq;
      const outra = pega(perto) ?? pega(perto + outraVariante);
      if (outra) return outra;
    }
  }
  return undefined;
}

/** Flames that are painted between the frames. */
const naFila = new Set<number>();

function pintaDepois(p: ChamaPedida, paleta: PaletaDaChama, chave: number): void {
  if (naFila.has(chave)) return;
  naFila.add(chave);
  const pintura = function* (): Generator<void, void> {
    yield;
    naFila.delete(chave);
    sprChama(p, paleta);
  };
  emFatias(pintura(), () => {});
}

/** The picture of a tongue, or of one much like it until it is painted: that would hold a frame up. */
export function chamaParecida(p: ChamaPedida, paleta: PaletaDaChama): SpriteDeChama {
  const chave = chaveDa(p, paleta);
  const pronta = pega(chave);
  if (pronta) return pronta;
  const outra = parecida(p, chave);
  if (!outra) return sprChama(p, paleta);
  pintaDepois(p, paleta, chave);
  return outra;
}

/** Draws a flame with its mouth at an art pixel of the scene. */
export function chamaPoe(g: Contexto, { c, ox, oy, w, h }: SpriteDeChama, x: number, y: number): void {
  if (!emBranco(c)) g.drawImage(c, (x - ox) / K, (y - oy) / K, w / K, h / K);
}

import { type Contexto, canvasDe, emBranco, K, tabelaDeArte, type Tela, vazioVelho } from "../../platform";
import { emFatias } from "../../core";
import { coresDaChama, type PaletaDaChama } from "./flame-colours";
import { CH_CHAO } from "./flame-forms";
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

/** Painted flames, the one used longest ago first. */
export const CHAMA_SPR = tabelaDeArte<SpriteDeChama>("chamas");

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

const chaveDa = (p: ChamaPedida, { zonas }: PaletaDaChama): string =>
  `${p.forma}|${p.fase}|${p.variante}|${p.Lq}|${p.w2}|${p.ang}|${zonas.k}|${p.gord}|${p.marcas}|${p.teto}`;

function pega(chave: string): SpriteDeChama | undefined {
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
const trocas = ({ marcas, fase }: ChamaPedida): Partial<ChamaPedida>[] => [
  {},
  ...[0, 1, 2].map((gord) => ({ gord })),
  ...(marcas & CH_CHAO ? [] : [{ marcas: 0 }]),
  { fase: fase - 1 },
  { fase: fase + 1 },
];

function parecida(pedida: ChamaPedida, paleta: PaletaDaChama): SpriteDeChama | undefined {
  for (const troca of trocas(pedida)) {
    const p = { ...pedida, ...troca };
    for (const mais of PARECIDAS) {
      for (const variante of [p.variante, 1 - p.variante]) {
        const outra = pega(chaveDa({ ...p, variante, Lq: p.Lq + mais }, paleta));
        if (outra) return outra;
      }
    }
  }
  return undefined;
}

/** Flames that are painted between the frames. */
const naFila = new Set<string>();

function pintaDepois(p: ChamaPedida, paleta: PaletaDaChama): void {
  const chave = chaveDa(p, paleta);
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
  const pronta = pega(chaveDa(p, paleta));
  if (pronta) return pronta;
  const outra = parecida(p, paleta);
  if (!outra) return sprChama(p, paleta);
  pintaDepois(p, paleta);
  return outra;
}

/** Draws a flame with its mouth at an art pixel of the scene. */
export function chamaPoe(g: Contexto, { c, ox, oy, w, h }: SpriteDeChama, x: number, y: number): void {
  if (!emBranco(c)) g.drawImage(c, (x - ox) / K, (y - oy) / K, w / K, h / K);
}

/*
 * Keeps the table of trackside advertisers and paints a billboard from one of its rows. Configured
 * brands are cleaned into rows of the same shape and appended to the shared table, which the
 * painter reads through a wrapped index. Installing brands lengthens the table, so it should
 * happen before billboards are drawn, or indexes past the old end change their advertiser.
 */
import type { Contexto } from "../../platform";
import { type MarcaDePista, RQ_CONFIG } from "../../core";
import { pxLarg, pxText, semAcento, modP, claCor, escCor, type ModoDeLuz, type PaletaCena, retCen } from "../../shell";
import { ehIcone, type IconeDeAnuncio, iconeCen } from "../street/ad-icons";

export type Anuncio = [texto: string, fundo: string, cor: string, icone?: IconeDeAnuncio];

/** Who advertises beside the track. Brands of the build configuration stand behind these. */
export const CEN_ANUNCIOS: Anuncio[] = [
  ["RONQUEL", "#e2661f", "#14131c", "engrenagem"],
  ["POSTO BRASIL", "#1f8a3a", "#f2d21b", "estrela"],
  ["PECA FACIL", "#e0b02a", "#14131c", "chave"],
  ["PNEUS TATU", "#1c1c22", "#f2f0e8", "pneu"],
  ["BIELA FORTE", "#2a4fa0", "#ffffff", "raio"],
  ["GRAXA E CIA", "#b3262c", "#ffffff"],
  ["VELAS FAISCA", "#f2f0e8", "#c8201a", "raio"],
  ["LAMBDA ZERO", "#2f8a55", "#ffffff"],
  ["TURBO PARDAL", "#6a3aa0", "#ffd23a", "engrenagem"],
  ["OLEO CAPIVARA", "#d07a2a", "#14131c", "gota"],
  ["RETIFICA PEDRA ALTA", "#3a3a44", "#ffd27a"],
  ["RODAS TUCANO", "#14131c", "#ff8c00", "pneu"],
];

const LETRAS_NO_MAXIMO = 22;
const HEX = /^#[0-9a-f]{6}$/i;

/**
 * Accepts six hex digits only; a short form such as #fff yields the default.
 */
const corOu = (cor: unknown, padrao: string): string => (typeof cor === "string" && HEX.test(cor) ? cor : padrao);

/** A configured brand as a row of the table; null when its text has no letter that the font knows. */
export function anuncioDaMarca(marca: string | Partial<MarcaDePista> | null | undefined): Anuncio | null {
  const { txt, fundo, cor, icone }: Partial<MarcaDePista> = typeof marca === "string" ? { txt: marca } : (marca ?? {});
  // Spaces are merged after the filter because a dropped character can leave two: "A / B" becomes
  // "A  B" and then "A B". Lower case that is left after semAcento is dropped too.
  const texto = semAcento(txt ?? "")
    .replace(/[^A-Z0-9 &.-]/g, "")
    .replace(/ +/g, " ")
    .trim()
    .slice(0, LETRAS_NO_MAXIMO);
  if (!texto) return null;
  const linha: Anuncio = [texto, corOu(fundo, "#1d1c28"), corOu(cor, "#ffd27a")];
  if (ehIcone(icone)) linha.push(icone);
  return linha;
}

/** Adds the brands of the build configuration. */
export function instalaMarcasDePista(marcas: readonly unknown[] = RQ_CONFIG.apoio?.marcasPista ?? []): void {
  // Brands without usable text are skipped. There is no check for duplicates, so a second call
  // adds the same rows again.
  for (const marca of marcas) {
    const linha = anuncioDaMarca(marca as string | Partial<MarcaDePista>);
    if (linha) CEN_ANUNCIOS.push(linha);
  }
}

/** An icon is 7 px wide and keeps 3 px from the text. */
const VAO_DO_ICONE = 10;

/** Billboard number i; the index wraps. */
export function anuncioCen(
  g: Contexto,
  x: number,
  y: number,
  w: number,
  h: number,
  i: number,
  Pal: PaletaCena,
  modo: ModoDeLuz = 1,
): void {
  const [texto, fundo, cor, icone] = CEN_ANUNCIOS[modP(i, CEN_ANUNCIOS.length)];
  const face = Pal.c(fundo, modo);
  const tinta = Pal.c(cor, modo);
  retCen(g, Pal.c("#16151f", modo), x, y, w, h);
  retCen(g, face, x + 1, y + 1, w - 2, h - 2);
  retCen(g, claCor(face, 0.2), x + 1, y + 1, w - 2, 1);
  retCen(g, escCor(face, 0.2), x + 1, y + h - 2, w - 2, 1);

  // Double size needs 14 px of height for its 10 rows, and a width that holds text and icon with
  // more than 8 px to spare.
  const e = h >= 14 && pxLarg(texto, 2) + (icone ? 12 : 0) < w - 8 ? 2 : 1;
  const recuo = icone ? VAO_DO_ICONE : 0;
  // Centres icon and text as one group; the text then starts recuo further right.
  const x0 = Math.round(x + (w - pxLarg(texto, e) - recuo) / 2);
  if (icone) iconeCen(g, icone, x0, Math.round(y + h / 2 - 3.5), tinta);
  pxText(g, texto, x0 + recuo, Math.round(y + (h - 5 * e) / 2), tinta, e);
}

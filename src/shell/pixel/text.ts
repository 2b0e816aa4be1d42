import type { Contexto } from "../../platform";
import { tr } from "../../i18n";
import { FONTE, FONTE7, ICONES } from "./glyphs";

export type Alinha = "left" | "center" | "right";

/** Text that is so already, as most of what changes in every frame. */
const PRONTO = /^[ -`]*$/;

/** Capitals without accents, which is all that the bitmap fonts know; only Ñ is a letter of its own. */
export function semAcento(s: unknown): string {
  const t = String(s);
  if (PRONTO.test(t)) return t;
  return t
    .normalize("NFD")
    .replace(/n\u0303/gi, "Ñ")
    .replace(/[\u0300-\u036f]/g, "")
    .toUpperCase();
}

const glifo = (tabela: Readonly<Record<string, string>>, c: string): string | undefined =>
  Object.hasOwn(tabela, c) ? tabela[c] : undefined;

/** Fills the lit cells of a bitmap in the current colour, cell by cell, runs in one piece. */
function carimba(g: Contexto, bits: string, colunas: number, x: number, y: number, q: number): void {
  for (let i = 0; i < bits.length; i++) {
    if (bits[i] !== "1") continue;
    const coluna = i % colunas;
    let n = 1;
    while (coluna + n < colunas && bits[i + n] === "1") n++;
    g.fillRect(x + coluna * q, y + Math.floor(i / colunas) * q, n * q, q);
    i += n - 1;
  }
}

/** Left end of a text so wide that is placed at x. */
export const inicio = (x: number, largura: number, al: Alinha): number =>
  Math.round(al === "left" ? x : al === "center" ? x - largura / 2 : x - largura);

/** Width of a text as it is written. */
export const largura = (str: string, e = 1): number => semAcento(str).length * 4 * e - e;

/** Width of `pxText` text at pixel size e. */
export const pxLarg = (str: string, e = 1): number => largura(tr(str), e);

const ESCALAS7 = new Map<number, number>();

/** Cell size of the 5 × 7 digits inside `pxText`: the largest that leaves a gap between neighbours. */
export function escala7(e: number): number {
  let s = ESCALAS7.get(e);
  if (s === undefined) {
    s = 1;
    while (5 * (s + 1) + Math.max(1, Math.round(0.4 * (s + 1))) <= 4 * e) s++;
    ESCALAS7.set(e, s);
  }
  return s;
}

/** Writes a text that needs no translation, or has it. */
export function escreve(g: Contexto, str: string, x: number, y: number, cor: string, e = 1, al: Alinha = "left"): void {
  const s = e >= 3 ? escala7(e) : 0;
  const dx = Math.floor((4 * e - 5 * s) / 2);
  const dy = Math.round((5 * e - 7 * s) / 2);
  let px = inicio(x, largura(str, e), al);
  const py = Math.round(y);
  g.fillStyle = cor;
  for (const c of semAcento(str)) {
    const digito = s > 0 ? glifo(FONTE7, c) : undefined;
    if (digito) carimba(g, digito, 5, px + dx, py + dy, s);
    else carimba(g, glifo(FONTE, c) ?? "", 3, px, py, e);
    px += 4 * e;
  }
}

/** Text in the 3 × 5 font, each cell e × e; from e = 3 on the digits take the 5 × 7 font. */
export const pxText = (g: Contexto, str: string, x: number, y: number, cor: string, e = 1, al?: Alinha): void =>
  escreve(g, tr(str), x, y, cor, e, al);

const avanco7 = (c: string, s: number): number => (c === "," || c === "." ? 3 : 6) * s;

/** Width of `txt7` text at cell size s. */
export const larg7 = (str: string | number, s: number): number =>
  [...semAcento(str)].reduce((w, c) => w + avanco7(c, s), -s);

/** Numbers in the 5 × 7 font; letters among them stay in the small font, inside the same box. */
export function txt7(
  g: Contexto,
  str: string | number,
  x: number,
  y: number,
  s: number,
  cor: string,
  al: Alinha = "left",
): void {
  let px = inicio(x, larg7(str, s), al);
  const py = Math.round(y);
  g.fillStyle = cor;
  for (const c of semAcento(str)) {
    const bits = glifo(FONTE7, c);
    if (bits) carimba(g, bits, 5, px - (avanco7(c, s) === 3 * s ? 2 * s : 0), py, s);
    else carimba(g, glifo(FONTE, c) ?? "", 3, px + s, py + s, s);
    px += avanco7(c, s);
  }
}

/** Warning-lamp icon at cell size q; an unknown name draws nothing. */
export function icone(g: Contexto, nome: string, x: number, y: number, q: number, cor: string): void {
  if (!Object.hasOwn(ICONES, nome)) return;
  g.fillStyle = cor;
  carimba(g, ICONES[nome].join(""), 7, Math.round(x), Math.round(y), q);
}

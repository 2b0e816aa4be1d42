import type { Contexto } from "../../platform";
import { tr } from "../../i18n";
import { type Alinha, semAcento } from "../pixel/text";
import { FONTE } from "../pixel/glyphs";

/** Rows of a glyph, "1" lit; its width is the length of a row. */
type Glifo = readonly string[];

/** What the small font lacks; these may be wider than its three columns. */
export const CEN_GLIFOS: Readonly<Record<string, Glifo>> = {
  "&": ["01000", "10100", "01010", "10010", "01101"],
};

/** Leaning, a letter of three columns closes up: those of the marks that lean have four. */
const INCLINADOS: Readonly<Record<string, Glifo>> = {
  C: ["0111", "1000", "1000", "1000", "0111"],
  D: ["1110", "1001", "1001", "1001", "1110"],
  E: ["1111", "1000", "1110", "1000", "1111"],
  H: ["1001", "1001", "1111", "1001", "1001"],
  L: ["1000", "1000", "1000", "1000", "1111"],
  N: ["1001", "1101", "1111", "1011", "1001"],
  O: ["0110", "1001", "1001", "1001", "0110"],
  R: ["1110", "1001", "1110", "1010", "1001"],
  T: ["1111", "0110", "0110", "0110", "0110"],
};

function glifoDe(letra: string, italico: boolean): Glifo {
  if (italico && Object.hasOwn(INCLINADOS, letra)) return INCLINADOS[letra];
  if (Object.hasOwn(CEN_GLIFOS, letra)) return CEN_GLIFOS[letra];
  const bits = Object.hasOwn(FONTE, letra) ? FONTE[letra] : FONTE[" "];
  return [0, 3, 6, 9, 12].map((i) => bits.slice(i, i + 3));
}

const largura = (t: string, e: number, italico: boolean): number =>
  [...semAcento(t)].reduce((w, letra) => w + (glifoDe(letra, italico)[0].length + 1) * e, -e) + (italico ? 2 * e : 0);

/** Width of `pxTextCen` text at pixel size e. */
export const larguraCen = (t: string, e = 1, italico = false): number => largura(tr(t), e, italico);

/** Text in the small font for the marks beside the track: it has wide glyphs and leans when asked. Returns its width. */
export function pxTextCen(
  g: Contexto,
  str: string,
  x: number,
  y: number,
  cor: string,
  e = 1,
  al: Alinha = "left",
  italico = false,
): number {
  str = tr(str);
  const W = largura(str, e, italico);
  let x0 = Math.round(al === "center" ? x - W / 2 : al === "right" ? x - W : x);
  y = Math.round(y);
  g.fillStyle = cor;
  for (const letra of semAcento(str)) {
    const linhas = glifoDe(letra, italico);
    linhas.forEach((bits, l) => {
      const inclina = italico ? Math.round((4 - l) * e * 0.5) : 0;
      for (let c = 0; c < bits.length; c++) if (bits[c] === "1") g.fillRect(x0 + c * e + inclina, y + l * e, e, e);
    });
    x0 += (linhas[0].length + 1) * e;
  }
  return W;
}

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

function glifoDe(letra: string): Glifo {
  if (Object.hasOwn(CEN_GLIFOS, letra)) return CEN_GLIFOS[letra];
  const bits = Object.hasOwn(FONTE, letra) ? FONTE[letra] : FONTE[" "];
  return [0, 3, 6, 9, 12].map((i) => bits.slice(i, i + 3));
}

const largura = (t: string, e = 1): number =>
  [...semAcento(t)].reduce((w, letra) => w + (glifoDe(letra)[0].length + 1) * e, -e);

/** Width of `pxTextCen` text at pixel size e. */
export const larguraCen = (t: string, e = 1): number => largura(tr(t), e);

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
  const W = largura(str, e) + (italico ? 2 * e : 0);
  let x0 = Math.round(al === "center" ? x - W / 2 : al === "right" ? x - W : x);
  y = Math.round(y);
  g.fillStyle = cor;
  for (const letra of semAcento(str)) {
    const linhas = glifoDe(letra);
    linhas.forEach((bits, l) => {
      const inclina = italico ? Math.round((4 - l) * e * 0.5) : 0;
      for (let c = 0; c < bits.length; c++) if (bits[c] === "1") g.fillRect(x0 + c * e + inclina, y + l * e, e, e);
    });
    x0 += (linhas[0].length + 1) * e;
  }
  return W;
}

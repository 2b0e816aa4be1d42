import { Font, type TTF } from "fonteditor-core";

/** A rectangle of ink in font units. */
export type Tinta = readonly [x0: number, y0: number, x1: number, y1: number];

export interface Glifo {
  /** Unicode code point. */
  codigo: number;
  avanco: number;
  tintas: Tinta[];
}

export interface Fonte {
  familia: string;
  peso: 400 | 700;
  em: number;
  sobe: number;
  desce: number;
  /** What every stroke loses on each side; the height stays. */
  afina?: number;
  /** Ascending by code point. */
  glifos: Glifo[];
}

const caixa = (tintas: readonly Tinta[]) => ({
  xMin: Math.min(...tintas.map(([x0]) => x0)),
  yMin: Math.min(...tintas.map(([, y0]) => y0)),
  xMax: Math.max(...tintas.map(([, , x1]) => x1)),
  yMax: Math.max(...tintas.map(([, , , y1]) => y1)),
});

const ponto = (x: number, y: number): TTF.Point => ({ x, y, onCurve: true });

/**
 * The outlines of all ink together, clockwise. One for each rectangle would leave seams: some devices move every outline
 * to its own row of pixels.
 */
function contornos(tintas: readonly Tinta[]): TTF.Contour[] {
  const cortes = (valores: number[]): number[] => [...new Set(valores)].sort((a, b) => a - b);
  const xs = cortes(tintas.flatMap(([x0, , x1]) => [x0, x1]));
  const ys = cortes(tintas.flatMap(([, y0, , y1]) => [y0, y1]));
  const cheio = (i: number, j: number): boolean =>
    tintas.some(([x0, y0, x1, y1]) => x0 <= xs[i] && xs[i + 1] <= x1 && y0 <= ys[j] && ys[j + 1] <= y1);
  /** Where the edges that leave a corner lead. */
  const saidas = new Map<string, TTF.Point[]>();
  const borda = (x0: number, y0: number, x1: number, y1: number): void => {
    const de = `${x0} ${y0}`;
    saidas.set(de, [...(saidas.get(de) ?? []), ponto(x1, y1)]);
  };
  for (const [i, x0] of xs.entries()) {
    for (const [j, y0] of ys.entries()) {
      if (!cheio(i, j)) continue;
      const [x1, y1] = [xs[i + 1], ys[j + 1]];
      if (!cheio(i - 1, j)) borda(x0, y0, x0, y1);
      if (!cheio(i, j + 1)) borda(x0, y1, x1, y1);
      if (!cheio(i + 1, j)) borda(x1, y1, x1, y0);
      if (!cheio(i, j - 1)) borda(x1, y0, x0, y0);
    }
  }
  const voltas: TTF.Contour[] = [];
  for (const comeco of saidas.keys()) {
    const volta: TTF.Point[] = [];
    for (let p = saidas.get(comeco)?.pop(); p; p = saidas.get(`${p.x} ${p.y}`)?.pop()) volta.push(p);
    const cantos = volta.filter((p, i) => {
      const [a, b] = [volta.at(i - 1)!, volta[(i + 1) % volta.length]];
      return !(a.x === p.x && p.x === b.x) && !(a.y === p.y && p.y === b.y);
    });
    if (cantos.length) voltas.push(cantos);
  }
  return voltas;
}

/** An outline drawn in by d on every side, then stretched to the height it had. */
function afinado(volta: TTF.Contour, d: number, altura: number): TTF.Contour {
  return volta.map((p, i) => {
    const [a, b] = [volta.at(i - 1)!, volta[(i + 1) % volta.length]];
    const sobe = Math.sign(p.y - a.y || b.y - p.y);
    const avanca = Math.sign(p.x - a.x || b.x - p.x);
    return ponto(p.x + sobe * d, Math.round(((p.y - avanca * d - d) * altura) / (altura - 2 * d)));
  });
}

function glifo({ codigo, avanco, tintas }: Glifo, afina = 0): TTF.Glyph {
  const limites = caixa(tintas);
  const contours = contornos(tintas).map((volta) => (afina ? afinado(volta, afina, limites.yMax) : volta));
  const name = `u${codigo.toString(16)}`;
  return { name, unicode: [codigo], contours, ...limites, advanceWidth: avanco, leftSideBearing: limites.xMin };
}

/** A TrueType file, the same for the same ink. */
export function truetype({ familia, peso, em, sobe, desce, afina, glifos }: Fonte): Uint8Array {
  const fonte = Font.create();
  const t = fonte.get();
  const negrito = peso === 700;
  const corte = negrito ? "Bold" : "Regular";
  const ps = `${familia.replaceAll(" ", "")}-${corte}`;
  const limites = caixa(glifos.flatMap(({ tintas }) => tintas));
  const maior = Math.max(...glifos.map(({ avanco }) => avanco));
  // Glyph 0, shown for whatever is missing, stays empty.
  const vazio = { ...glifo({ codigo: 0, avanco: maior, tintas: [[0, 0, 0, 0]] }), name: ".notdef", contours: [] };
  t.glyf = [{ ...vazio, unicode: [] }, ...glifos.map((g) => glifo(g, afina))];
  Object.assign(t.head, limites, { unitsPerEm: em, flags: 3, macStyle: negrito ? 1 : 0, created: 1, modified: 1 });
  Object.assign(t.hhea, { ascent: sobe, descent: -desce, lineGap: 0 });
  Object.assign(t["OS/2"], {
    ...{ usWeightClass: peso, fsSelection: negrito ? 0x20 : 0x40, sxHeight: limites.yMax, sCapHeight: limites.yMax },
    ...{ sTypoAscender: sobe, sTypoDescender: -desce, sTypoLineGap: 0, usWinAscent: sobe, usWinDescent: desce },
  });
  Object.assign(t.name, {
    ...{ fontFamily: familia, fontSubFamily: corte, uniqueSubFamily: ps, fullName: `${familia} ${corte}` },
    ...{ version: "Version 1.0", postScriptName: ps },
  });
  fonte.set(t);
  return fonte.write({ type: "ttf", toBuffer: true }) as Buffer;
}

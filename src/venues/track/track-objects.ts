/*
 * Paints the cones, extinguishers and drum of the start area, and the signs behind the finish.
 * Small painters draw each object once into a sprite of fixed size, and the exported function
 * places those sprites by turning metres into screen columns. It is called per group, so the
 * caller can paint the cars between the far objects and the middle ones.
 */
import type { Contexto, Tela } from "../../platform";
import { VW, type PaletaCena, sprCen, retCen, chaveDaLuz } from "../../shell";
import { pincel, placaPistaCen, type XDaPista } from "./track-signs";

type Ret = ReturnType<typeof pincel>;

/**
 * w and h size the sprite, so pinta has to stay within them.
 */
interface ObjetoDePista {
  w: number;
  h: number;
  pinta(ret: Ret): void;
}

function coneGrande(ret: Ret): void {
  for (let j = 0; j <= 22; j++) {
    // Widens from 4 px at the tip to 14 at row 22; row 11 gives w = 9, x = 6 and edge shades of 2
    // px.
    const w = 4 + Math.round((10 * j) / 22);
    const x = 10 - Math.floor(w / 2);
    const quarto = Math.max(1, Math.floor(w / 4));
    const faixa = (j >= 6 && j <= 9) || (j >= 15 && j <= 18);
    ret(faixa ? "#f2f0e8" : "#e2661f", x, j, w, 1);
    if (!faixa) ret("#ff8a3a", x, j, quarto, 1);
    ret(faixa ? "#c8c8c0" : "#b8400e", x + w - quarto, j, quarto, 1);
  }
  ret("#14131c", 0, 23, 20, 4);
  ret("#3a3a42", 0, 23, 20, 1);
}

function conePequeno(ret: Ret): void {
  for (let j = 0; j < 10; j++) {
    const w = 2 + Math.floor(0.6 * j);
    ret("#e2661f", 4 - Math.floor(w / 2), j, w, 1);
  }
  ret("#f2f0e8", 2, 4, 5, 2);
  ret("#14131c", 0, 10, 9, 2);
}

function extintor(ret: Ret): void {
  ret("#14131c", 4, 0, 4, 7);
  ret("#14131c", 8, 2, 4, 2);
  ret("#14131c", 10, 4, 2, 8);
  ret("#0c0c10", 0, 6, 12, 24);
  ret("#c8201a", 1, 7, 10, 22);
  ret("#ff6a5a", 1, 7, 2, 22);
  ret("#8e1410", 9, 7, 2, 22);
  ret("#f2f0e8", 1, 14, 10, 6);
  ret("#c8201a", 3, 16, 6, 2);
}

function tambor(ret: Ret): void {
  ret("#0c0c10", 0, 0, 34, 53);
  ret("#1c1c22", 1, 2, 32, 50);
  ret("#3a3a44", 4, 2, 5, 50);
  ret("#101014", 27, 2, 6, 50);
  ret("#5a5a66", 1, 1, 32, 2);
  // The hoops cover the upright light and dark bands of the body, so they repeat them at the same
  // columns, 4 and 27.
  for (const y of [9, 39]) {
    ret("#c8201a", 1, y, 32, 6);
    ret("#ff6a5a", 4, y, 5, 6);
    ret("#8e1410", 27, y, 6, 6);
  }
  ret("#f2f0e8", 1, 25, 32, 3);
  ret("#c8c8c0", 27, 25, 6, 3);
  for (const y of [18, 34]) {
    ret("#5a5a66", 1, y, 32, 1);
    ret("#0c0c10", 1, y + 1, 32, 1);
  }
}

/**
 * satisfies checks the entries yet keeps the literal keys, from which NomeDeObjeto is derived.
 */
const OBJETOS = {
  cone: { w: 9, h: 12, pinta: conePequeno },
  coneG: { w: 20, h: 27, pinta: coneGrande },
  extG: { w: 12, h: 30, pinta: extintor },
  tamborG: { w: 34, h: 53, pinta: tambor },
} satisfies Record<string, ObjetoDePista>;

type NomeDeObjeto = keyof typeof OBJETOS;

function sprObjeto(nome: NomeDeObjeto, Pal: PaletaCena): Tela {
  const { w, h, pinta } = OBJETOS[nome];
  // The key carries both name and light because the pixels depend on both.
  return sprCen(`pobj|${nome}|${chaveDaLuz(Pal)}`, w, h, (g) => pinta(pincel(g, Pal)));
}

/** What stands on the far stripe, behind both cars, and on the middle one, between them: metres and bottom row. */
const NA_PISTA: Readonly<Record<"chao" | "meio", { y: number; onde: readonly (readonly [NomeDeObjeto, number])[] }>> = {
  chao: {
    y: 221,
    onde: [
      ["cone", -12],
      ["cone", -24],
    ],
  },
  meio: {
    y: 273,
    onde: [
      ["coneG", -3.4],
      ["coneG", -7.9],
      ["coneG", -24],
      ["extG", -4.6],
      ["extG", -4.95],
      ["tamborG", -6.4],
    ],
  },
};

/** Signs in metres behind the finish: the glue ends, the braking climb begins. */
const AVISOS = [
  { m: 36, txt: "FIM DA COLA", fundo: "#c8201a", cor: "#f2f0e8" },
  { m: 60, txt: "FREIE", fundo: "#e0b02a", cor: "#14131c" },
] as const;

/** Objects of the start area and, with the ground, the signs behind the finish. */
export function pistaObjetosCen(
  g: Contexto,
  X: XDaPista,
  fimM: number,
  Pal: PaletaCena,
  rastro: number,
  grupo: "chao" | "meio",
): void {
  if (grupo === "chao") {
    for (const { m, txt, fundo, cor } of AVISOS) {
      const x = X(fimM + m);
      if (x >= -60 && x <= VW + 60) placaPistaCen(g, x, txt, fundo, cor, Pal, rastro);
    }
  }
  const { y, onde } = NA_PISTA[grupo];
  // List order is paint order, so a later object covers an earlier one where they overlap.
  for (const [nome, m] of onde) {
    const x = X(m);
    // x is the left edge; the margin of 40 exceeds the widest sprite, 34 px, so nothing vanishes
    // while still in view.
    if (x < -40 || x > VW + 40) continue;
    const s = sprObjeto(nome, Pal);
    // Painted before the sprite, whose last row is y - 1: the shadow shows 1 px at each side and
    // one row below.
    retCen(g, "rgba(0,0,0,0.3)", x - 1, y - 1, s.width + 2, 2);
    g.drawImage(s, x, y - s.height);
  }
}

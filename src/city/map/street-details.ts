/*
 * Adds the crossings, parked cars and lamp posts to streets that are already painted. The asphalt
 * of the junctions has to come after the lane marks, or those would run on through the crossings.
 */
import type { Contexto } from "../../platform";
import { pxR, pxRets, type Ret } from "../art";
import { carroMapa } from "./small-pieces";
import { ASFALTO, type Bordas, LARGURA, RUAS_X, RUAS_Y } from "./town";

const FAIXA = "#d8d4c4";

/** The marks of the streets end at a junction, where people cross. */
function cruzamentos(g: Contexto): void {
  for (const x of RUAS_X) {
    for (const [y, h] of RUAS_Y) {
      // Two overlapping strips clear the junction and 7 px of each arm, room for the 4 px stripes
      // and a gap around them.
      pxR(g, x - 7, y, LARGURA + 14, h, ASFALTO);
      pxR(g, x, y - 7, LARGURA, h + 14, ASFALTO);
      for (let i = 1; i < LARGURA - 1; i += 2.5) for (const fy of [y - 5, y + h + 1]) pxR(g, x + i, fy, 1, 4, FAIXA);
      for (let i = 1; i < h - 1; i += 2.5) for (const fx of [x - 5, x + LARGURA + 1]) pxR(g, fx, y + i, 4, 1, FAIXA);
    }
  }
}

/** A lamp post; its foot is at (0, 0). */
const POSTE: readonly Ret[] = [
  [1, 0, 5, 0.5, "#00000050"],
  [0, -5, 0.5, 5.5, "#24222c"],
  [0, -5.5, 2.5, 0.5, "#24222c"],
  [1.5, -5, 1.5, 1, "#ffd27a"],
];
const ENTRE_POSTES = 46;

function postes(g: Contexto, { esq, dir }: Bordas): void {
  // Starts at a multiple of 46, so a wider screen adds posts without moving the others: from -100
  // the first is at -92.
  for (let x = Math.ceil(esq / ENTRE_POSTES) * ENTRE_POSTES; x < dir; x += ENTRE_POSTES) {
    // No post stands in a street or its crossing: 184 falls within 162 to 190 and is left out.
    if (RUAS_X.some((rua) => x > rua - 8 && x < rua + LARGURA + 6)) continue;
    for (const [y, h] of RUAS_Y) for (const pe of [y - 2, y + h + 3]) pxRets(g, POSTE, x, pe);
  }
}

/** Cars along the kerb: corner, colour. */
const ESTACIONADOS = [
  [170, 40, "#8a8896"],
  [170, 196, "#c8313a"],
  [170, 318, "#3ac08a"],
  [430, 22, "#e0b02a"],
  [430, 150, "#f2f0e8"],
  [430, 300, "#5a7a8a"],
] as const;

/** What makes a street a street. */
export function detalhesDasRuas(g: Contexto, b: Bordas): void {
  cruzamentos(g);
  for (const [x, y, cor] of ESTACIONADOS) carroMapa(g, x, y, cor, true);
  postes(g, b);
}

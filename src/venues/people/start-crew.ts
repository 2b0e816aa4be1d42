/*
 * Paints the crew and gear beside the start in two frames of 150 by 110 px. Shadows go down first,
 * then the gear on the left, the four people and last the broom. The same seed in both frames
 * keeps faces and clothes unchanged.
 */
import { canvasDe, type Tela } from "../../platform";
import { pxDisco, type Pincel, pincelCen, sombra, rngCen, type PaletaCena } from "../../shell";
import { type Braco, pessoaAltaCen, type Traje } from "./people";
import { modoDaPista } from "../track/track-signs";

const PES = 108;

function carrinho({ g, c, ret }: Pincel): void {
  ret(c("#3a3a44"), 2, 90, 26, 3);
  for (const x of [4, 24]) ret(c("#3a3a44"), x, 93, 2, 12);
  for (const x of [5, 25]) pxDisco(g, x, 106, 2, c("#14131c"));
  // The bottles come after the trolley's tray, so their lower ends overlap its top row.
  for (const x of [6, 16]) {
    ret(c("#0c0c10"), x - 1, 61, 9, 30);
    ret(c("#c8201a"), x, 62, 7, 28);
    ret(c("#ff6a5a"), x + 1, 62, 2, 28);
    ret(c("#f2f0e8"), x, 72, 7, 5);
    ret(c("#14131c"), x + 2, 57, 3, 5);
    ret(c("#14131c"), x + 5, 58, 4, 2);
  }
}

function armario({ c, ret }: Pincel, noite: boolean): void {
  ret(c("#0c0c10"), 31, 94, 14, 14);
  ret(c("#c8c8d0"), 32, 95, 12, 13);
  ret(c("#8a8a94"), 32, 95, 12, 2);
  ret(c(noite ? "#3a5a8a" : "#6a9ac8"), 33, 97, 10, 2);
}

function vassoura({ c, ret }: Pincel): void {
  ret(c("#8a6a3a"), 141, 58, 2, 48);
  ret(c("#d8c070"), 137, 103, 11, 5);
  ret(c("#a8904a"), 137, 106, 11, 2);
}

interface Membro {
  x: number;
  traje: Traje;
  alt: number;
  /** Arm in each of the two frames. */
  bracos: readonly [Braco, Braco];
}
/**
 * The random numbers run through this list in order, so a new order or an extra member changes the
 * looks of those behind. Only the second one moves between the frames.
 */
const EQUIPE: readonly Membro[] = [
  { x: 48, traje: "colete", alt: 86, bracos: [4, 4] },
  { x: 72, traje: "org", alt: 80, bracos: [0, 1] },
  { x: 96, traje: "equipe", alt: 88, bracos: [0, 0] },
  { x: 120, traje: "colete", alt: 84, bracos: [0, 0] },
];

/** Where their gear touches the ground: column and width. */
const APOIOS = [
  [3, 26],
  [31, 16],
  [137, 13],
];

/** Who looks after the start: extinguishers, a broom and four people. */
export function equipePistaCen(Pal: PaletaCena): { quadros: [Tela, Tela] } {
  const m = modoDaPista(Pal);
  const quadro = (q: 0 | 1): Tela => {
    const [tela, g] = canvasDe(150, 110);
    const p = pincelCen(g, Pal, m);
    const r = rngCen(1213);
    // Feet get a shadow 17 px wide, one column right of the body's edge.
    for (const [x, w] of [...APOIOS, ...EQUIPE.map(({ x }) => [x + 1, 17])]) p.ret(sombra(0.3), x, PES - 1, w, 2);
    carrinho(p);
    armario(p, Pal.ehNoite);
    for (const { x, traje, alt, bracos } of EQUIPE)
      pessoaAltaCen(g, x, PES - (bracos[q] === 1 ? 1 : 0), Pal, r, m, bracos[q], alt, traje);
    vassoura(p);
    return tela;
  };
  return { quadros: [quadro(0), quadro(1)] };
}

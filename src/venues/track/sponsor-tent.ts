/*
 * Paints a tent with flags, race car, counter and staff on a canvas of 190 by 72 px and returns it
 * with its lamps. The helpers share one brush and fixed canvas coordinates, and they run from back
 * to front: flags, canvas roof, poles, back wall with the car, counter, people. What stands on the
 * floor ends at row 70, so moving one part means moving the others.
 */
import { canvasDe } from "../../platform";
import {
  pxDisco,
  pxText,
  type Pincel,
  pincelCen,
  rngCen,
  sorteia,
  escCor,
  type PaletaCena,
  pxTextCen,
} from "../../shell";
import { CEN_CALCAS, CEN_PELES } from "../people/people";
import type { LuzCena, PecaPintada } from "../scenery-records";
import { modoDaPista } from "./track-signs";

/**
 * Pole column, cloth colour and stripe colour; the columns keep clear of the tent, which spans 30
 * to 160.
 */
const PENAS = [
  [6, "#123a7a", "#4ad0ff"],
  [16, "#f2c21b", "#14131c"],
  [166, "#3b1d6e", "#ffd23a"],
  [178, "#d8261a", "#ff7a1a"],
] as const;

function penas({ c, ret }: Pincel): void {
  for (const [x, cor, detalhe] of PENAS) {
    ret(c("#5a5a64"), x, 18, 1, 52);
    for (let j = 0; j < 44; j++) {
      // The factor 3.1 stays just under pi, so the sine is positive on all 44 rows: the cloth is 1
      // px wide at row 0, 6 px at row 21 and 1 px again at row 43.
      const w = Math.max(1, Math.round(6 * Math.sin((3.1 * (j + 2)) / 46)));
      ret(c(j % 9 < 2 ? detalhe : cor), x + 1, 18 + j, w, 1);
    }
  }
}

function lona({ g, c, ret }: Pincel): void {
  for (let j = 0; j < 16; j++) {
    // The slope starts 40 px in from both sides and closes in on the eaves: row 0 runs from 74 to
    // 116, row 15 from 37 to 154.
    const recuo = 40 * (1 - j / 16);
    const de = Math.round(34 + recuo);
    const ate = Math.round(156 - recuo);
    ret(c(j < 3 ? "#e8402a" : "#c8261a"), de, 14 + j, ate - de, 1);
    ret(c("#a01a12"), Math.round((de + ate) / 2), 14 + j, 1, 1);
  }
  ret(c("#8a140e"), 32, 30, 126, 1);
  ret(c("#c8261a"), 30, 31, 130, 9);
  ret(c("#e8402a"), 30, 31, 130, 1);
  for (let x = 30; x < 160; x += 6) ret(c("#a01a12"), x + 5, 31, 1, 9);

  const branco = c("#f2f0e8");
  pxText(g, "RONTECH", 51, 33, branco, 1, "center");
  for (const x of [78, 122]) {
    const ron = pxTextCen(g, "RON", x, 33, branco, 1, "left", true);
    pxTextCen(g, "TECH", x + ron - 1, 33, c("#ffd0a0"), 1, "left", true);
  }
}

/** Back wall with the sponsor's stripes, and the race car that everybody has come to see. */
function fundo({ g, c, ret }: Pincel, noite: boolean): void {
  // By night the wall takes its colour directly, without c, so the palette does not change the lit
  // interior.
  const parede = noite ? "#b89868" : c("#6a5458");
  ret(parede, 33, 40, 124, 30);
  ret(escCor(parede, 0.35), 33, 40, 124, 3);
  ret(c("#d8261a"), 33, 46, 124, 2);
  ret(c("#ff7a1a"), 33, 49, 124, 1);
  for (let x = 33; x < 157; x += 31) ret(escCor(parede, 0.25), x, 43, 1, 27);
  const lata = c("#f2f0e8");
  ret(lata, 92, 60, 46, 7);
  ret(lata, 102, 55, 20, 5);
  ret(c("#2a3440"), 104, 56, 16, 4);
  ret(c("#d8261a"), 92, 63, 46, 2);
  for (const x of [100, 129]) pxDisco(g, x, 67, 3, c("#14131c"));
}

function balcao({ c, ret }: Pincel, noite: boolean): void {
  ret(c("#e8e8ec"), 44, 58, 40, 2);
  for (const x of [46, 81]) ret(c("#8a8a94"), x, 60, 1, 10);
  ret(c("#1a1a22"), 56, 54, 10, 4);
  ret(noite ? "#7ad0ff" : c("#4a8ac8"), 57, 54, 8, 3);
  ret(c("#1f60c8"), 130, 62, 12, 8);
  ret(c("#f2f0e8"), 130, 62, 12, 2);
}

function pessoal({ c, ret }: Pincel): void {
  // A fixed seed gives the same staff on each call; adding or reordering calls of r changes
  // everyone painted after that point.
  const r = rngCen(808);
  for (let i = 0; i < 7; i++) {
    // Steps of 6 px with a shift of 0 to 2 keep these figures, 2 px wide, from touching.
    const x = 88 + 6 * i + Math.floor(3 * r());
    const azul = i % 3 === 1;
    ret(c(sorteia(r, CEN_CALCAS)), x, 67, 2, 3);
    const pele = c(sorteia(r, CEN_PELES));
    ret(c(azul ? "#1f4fa8" : "#16151c"), x, 63, 2, 4);
    ret(c(azul ? "#4ad0ff" : "#d8261a"), x, 64, 2, 1);
    ret(pele, x, 61, 2, 2);
  }
}

/** The hospitality tent of a sponsor, with its staff. */
export function tendaPatrocinioCen(Pal: PaletaCena): PecaPintada {
  const [tela, g] = canvasDe(190, 72);
  const p = pincelCen(g, Pal, modoDaPista(Pal));
  const noite = Pal.ehNoite;
  penas(p);
  lona(p);
  for (const x of [31, 157]) p.ret(p.c("#9aa0aa"), x, 40, 2, 30);
  fundo(p, noite);
  balcao(p, noite);
  pessoal(p);
  const luzes: LuzCena[] = noite ? [{ x: 95, y: 42, tipo: "glow", cor: "#ffe8c0", r: 22 }] : [];
  return { c: tela, luzes };
}

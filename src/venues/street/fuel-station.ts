/*
 * Paints a fuel station on its own canvas and returns it with the glows that belong to it. Shop,
 * canopy, pumps and price sign share one brush and one night flag: by day their colours go through
 * the palette, while at night windows, lamps, displays and prices take fixed bright colours
 * instead. Only at night is the light under the canopy added and the list of glows filled; by day
 * that list is empty.
 */
import { logoPostoBrasil } from "./station-logo";
import { canvasDe } from "../../platform";
import { pxText, type Pincel, pincelCen, escCor, rgbaCor, type PaletaCena } from "../../shell";
import type { LuzCena, PecaPintada } from "../scenery-records";
import { modoDaPista } from "../track/track-signs";

const W = 440;
const H = 118;

const VERDE = "#1f8a3a";
const AMARELO = "#f2d21b";
const BRANCO = "#f2f0e8";
const ESCURO = "#14131c";

function conveniencia({ g, c, ret }: Pincel, noite: boolean): void {
  ret(c("#d8d4cc"), 6, 52, 96, H - 52);
  ret(c(VERDE), 6, 52, 96, 10);
  ret(c(AMARELO), 6, 61, 96, 1);
  pxText(g, "CONVENIENCIA", 54, 55, c(AMARELO), 1, "center");
  ret(noite ? "#fff0c8" : c("#8fb0c8"), 12, 68, 62, 26);
  for (const y of [74, 81, 88]) ret(noite ? "#e8c890" : c("#6f90a8"), 14, y, 58, 2);
  ret(c("#2a2a30"), 12, 68, 62, 1);
  for (const x of [12, 32, 52, 72]) ret(c("#2a2a30"), x, 68, 1, 26);
  ret(c("#3a3a44"), 80, 68, 16, 50);
}

const BOMBAS = [190, 262, 312];

function cobertura({ g, c, ret }: Pincel, noite: boolean): void {
  const branco = c(BRANCO);
  for (const x of [150, 350]) {
    ret(branco, x, 48, 8, H - 48);
    ret(escCor(branco, 0.2), x + 6, 48, 2, H - 48);
    ret(c(VERDE), x, 88, 8, 3);
  }
  ret(c(VERDE), 112, 34, 280, 15);
  ret(c(AMARELO), 112, 44, 280, 4);
  ret(c(AMARELO), 112, 34, 280, 1);
  pxText(g, "POSTO BRASIL", 258, 37, c(AMARELO), 1, "center");
  logoPostoBrasil(g, 216, 36, 1);
  ret(c(ESCURO), 114, 49, 276, 2);
  // Six lamps, 46 px apart, the last one ending at column 379, inside the canopy's underside. The
  // glows in postoCen repeat this spacing from 138, the middle of the first lamp, so both must
  // change together.
  for (let k = 0; k < 6; k++) ret(noite ? "#ffffff" : c("#c8c8d0"), 126 + 46 * k, 50, 24, 1);
}

function bomba({ c, ret }: Pincel, x: number, noite: boolean): void {
  ret(c("#e8e8ec"), x, 84, 16, 34);
  ret(c(VERDE), x, 84, 16, 6);
  ret(c(ESCURO), x + 3, 93, 10, 6);
  ret(noite ? "#3ae07a" : c("#2a8a4a"), x + 4, 94, 8, 4);
  ret(c(ESCURO), x + 16, 96, 2, 12);
  ret(c(ESCURO), x - 2, 98, 2, 9);
}

/** Fuel, and its price in cents. */
const PRECOS = [
  ["G", "589", 21],
  ["E", "399", 31],
  ["D", "549", 41],
] as const;

function totem({ g, c, ret }: Pincel, noite: boolean): void {
  ret(c("#5a5a62"), 416, 40, 6, H - 40);
  ret(c(VERDE), 404, 0, 30, 56);
  ret(c(AMARELO), 406, 2, 26, 14);
  logoPostoBrasil(g, 415, 5, 1);
  ret(c(ESCURO), 406, 18, 26, 36);
  for (const [letra, preco, y] of PRECOS) {
    pxText(g, letra, 408, y, c(BRANCO));
    pxText(g, preco, 417, y, noite ? "#ff9a2a" : c("#c86a1a"));
  }
}

/** The station: shop, canopy with its pumps, and the price sign. */
export function postoCen(Pal: PaletaCena): PecaPintada {
  const [tela, g] = canvasDe(W, H);
  const p = pincelCen(g, Pal, modoDaPista(Pal));
  const noite = Pal.ehNoite;
  conveniencia(p, noite);
  cobertura(p, noite);
  // Pumps come after the canopy, so they stand in front of its posts and shadow.
  for (const x of BOMBAS) bomba(p, x, noite);
  totem(p, noite);
  if (!noite) return { c: tela, luzes: [] };

  // Five faint bands widen by 4 px on each side as they fall. The last spans columns 102 to 401,
  // from the shop's right edge to just short of the price sign at 404; the canvas cuts off its
  // lowest rows. Painted last, the light also lies over the pumps.
  for (let k = 0; k < 5; k++) p.ret(rgbaCor("#e8f0ff", 0.05), 118 - 4 * k, 52 + 14 * k, 268 + 8 * k, 14);
  const luzes: LuzCena[] = [
    { x: 43, y: 82, tipo: "glow", cor: "#fff0c0", r: 26 },
    ...[0, 1, 2, 3, 4, 5].map((k): LuzCena => ({ x: 138 + 46 * k, y: 52, tipo: "glow", cor: "#f0f6ff", r: 22 })),
    { x: 419, y: 26, tipo: "glow", cor: "#60e080", r: 20 },
  ];
  return { c: tela, luzes };
}

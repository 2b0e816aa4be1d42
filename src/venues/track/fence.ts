/*
 * Paints a chain-link fence in two layers: the first holds mesh, barbed wire, signs, weeds and
 * lamp poles, the second the light cones that appear only at night. The poles, the glow records
 * and the cones all take their columns from the same lamp list, so they move together when a pole
 * is moved.
 */
import { pxLarg, modoDaRua, type Pincel, pincelCen, sorteia, escCor, rgbaCor, type PaletaCena } from "../../shell";
import { camadaCen, malhaCen } from "../layers";
import type { LuzCena, PinturaEmPartes } from "../scenery-records";
import { placaCen } from "./signs";

const P = 1024;
const H = 162;

const AVISOS = [
  ["CUIDADO CAO BRAVO", "#e0b02a", "#14131c"],
  ["PROIBIDO ESTACIONAR", "#c8201a", "#f2f0e8"],
  ["NAO JOGUE LIXO", "#f2f0e8", "#14131c"],
] as const;
const MATO = ["#3a6a2a", "#4a7a32", "#5a8a3a"];

/** Flood-light poles, and the two lamps of each of them. */
const POSTES = [52, 308, 564, 820];
/** Row of the lamps. */
const LAMPADA_Y = 46;
/**
 * The pole at 52 gives lamps at 32 and 73, one on either side of its 4-pixel shaft.
 */
const LAMPADAS = POSTES.flatMap((x) => [x - 20, x + 21]);

/** Chain link with a hole that somebody cut. */
function tela({ g, c, ret }: Pincel, r: () => number): void {
  const arame = rgbaCor(c("#b8bcc4"), 0.24);
  malhaCen(g, 0, 96, P, H - 96, arame);
  const furo = 300 + Math.floor(300 * r());
  // Clearing makes the hole transparent, so it has to come after the mesh and before the posts,
  // which may cross it. Its left edge falls between 300 and 599.
  g.clearRect(furo, H - 26, 14, 26);
  ret(arame, furo, 135, 14, 1);
  // The posts let the names of the warehouses behind them be read.
  const poste = rgbaCor(c("#8a8a90"), 0.45);
  for (let x = 0; x < P; x += 64) {
    ret(poste, x, 86, 2, H - 86);
    ret(rgbaCor(escCor(c("#8a8a90"), 0.35), 0.45), x + 2, 86, 1, H - 86);
    ret(poste, x + 2, 84, 6, 2);
  }
}

function arameFarpado({ c, ret }: Pincel): void {
  const cor = c("#6a6a72");
  for (const y of [92, 96, 100]) {
    ret(cor, 0, y, P, 1);
    for (let x = 2; x < P; x += 7) ret(cor, x, y - 1, 1, 3);
  }
  for (let x = 0; x < P; x++) ret(cor, x, 86 + Math.round(3 * Math.sin((6.28 * (x % 12)) / 12)), 1, 1);
}

/**
 * `luzes` may be null; the lamps are then painted without being recorded as glows.
 */
function postes({ c, ret }: Pincel, noite: boolean, luzes: LuzCena[] | null): void {
  const cor = c("#5a5a62");
  for (const x of POSTES) {
    ret(cor, x, LAMPADA_Y - 8, 4, H);
    ret(escCor(cor, 0.4), x + 3, LAMPADA_Y - 8, 1, H);
    ret(c("#4a4a52"), x - 18, LAMPADA_Y - 4, 40, 2);
  }
  for (const x of LAMPADAS) {
    ret(c("#4a4a52"), x, LAMPADA_Y - 4, 3, 4);
    ret(noite ? "#ffc060" : c("#d8d8d0"), x - 2, LAMPADA_Y, 7, 2);
    if (noite) luzes?.push({ x: x + 1, y: LAMPADA_Y + 1, tipo: "glow", cor: "#ff9a3a", r: 34, refl: true });
  }
}

/** The fence of the avenue under its sodium lights. */
export function alambradoCen(Pal: PaletaCena, seed: number): PinturaEmPartes {
  return camadaCen(P, H, [
    {
      seed,
      pinta(g, r, luzes) {
        const p = pincelCen(g, Pal, modoDaRua(Pal));
        tela(p, r);
        arameFarpado(p);
        AVISOS.forEach(([txt, fundo, cor], i) => {
          // The signs start in 80–139, 410–469 and 740–799, so the random shift cannot change
          // their order.
          const x = 80 + 330 * i + Math.floor(60 * r());
          placaCen(g, x, 138, pxLarg(txt) + 8, 9, p.c(fundo), p.c("#14131c"), txt, p.c(cor));
        });
        for (let i = 0; i < 160; i++) {
          const cor = p.c(sorteia(r, MATO));
          const x = Math.floor(P * r());
          const y = 160 - Math.floor(7 * r());
          p.ret(cor, x, y, 1, 2 + Math.floor(5 * r()));
        }
        postes(p, Pal.ehNoite, luzes);
      },
    },
    {
      seed: seed + 2,
      pinta(g) {
        if (!Pal.ehNoite) return;
        const { ret } = pincelCen(g, Pal);
        for (const x of LAMPADAS)
          for (let k = 0; k < 8; k++)
            ret(rgbaCor("#ff9a40", 0.05 * Pal.luz), x - 3 - 5 * k, LAMPADA_Y + 2 + 14 * k, 8 + 10 * k, 14);
      },
    },
  ]);
}

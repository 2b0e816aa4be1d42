/*
 * Builds the backdrop of the final from three paintings, yielded in the order bay, airship,
 * boulevard. Shapes are made from one-pixel rows or columns whose extent comes from a curve, with
 * a lighter tone on the left and a darker one on the right for volume. Several positions are tied
 * to each other by plain numbers, such as the cable to two peaks and the palms to the stadium, so
 * moving one object means checking its partners. Lamps are added to a list that may be null.
 */
import { pxDisco, type Pincel, pincelCen, claCor, escCor, rgbaCor, type PaletaCena } from "../../shell";
import { camadaCen } from "../layers";
import { modoDaPista } from "../track/track-signs";
import { cam_ } from "../scenery";
import type { Camada, LuzCena, PinturaEmPartes } from "../scenery-records";
import { coqueiro } from "./trees";

const P = 1024;

/** Steep round mountains that stand in the bay like loaves. */
const PAES = [
  [200, 36, 62],
  [310, 62, 96],
  [560, 58, 80],
  [690, 14, 66],
  [800, 52, 110],
  [960, 40, 58],
  [P + 60, 70, 88],
] as const;

function baia(Pal: PaletaCena): PinturaEmPartes {
  const h = 130;
  return camadaCen(P, h, [
    {
      seed: 27,
      pinta(g, r, luzes) {
        const { c, ret } = pincelCen(g, Pal);
        // Each entry holds the centre column, the top row and the half width at the foot. The last
        // centre lies 60 px past the right edge, so just its left flank, from about column 994,
        // falls inside the painting.
        for (const [x, topo, meia] of PAES) {
          const alt = h - topo;
          const cor = c(topo < 45 ? "#6a7a88" : "#4a7a6a");
          for (let d = 0; d < alt; d++) {
            // The two powers make the sides steep and the head round. For the peak at 200, halfway
            // down its 94 rows, the half width is already 58 px out of a final 64. The + 2 keeps
            // the summit 4 px wide, where the curve itself gives zero.
            const w = Math.round(meia * (1 - (1 - d / alt) ** 2.8) ** 0.62) + 2;
            ret(cor, x - w, topo + d, 2 * w, 1);
            ret(claCor(cor, 0.16), x - w, topo + d, Math.round(w * 0.5), 1);
            ret(escCor(cor, 0.22), x + Math.round(w * 0.35), topo + d, w - Math.round(w * 0.35), 1);
          }
          for (let i = 0; i < meia; i++)
            ret(c("#3a6a4c"), x - meia + Math.floor(2 * meia * r()), h - 6 - Math.floor(alt * 0.4 * r()), 4, 3);
        }
        // The cable car between the two highest.
        const cabo = (x: number): number =>
          38 - Math.round(((x - 200) * 22) / 490) + Math.round(9 * Math.sin(((x - 200) * Math.PI) / 490));
        // The cable starts at row 38 over column 200 and ends at row 16 over column 690, each 2 px
        // below the top of the peak there. Halfway, the slope gives 27 and the sag adds 9, so it
        // hangs at 36. Moving either peak means changing the numbers in cabo too.
        for (let x = 200; x < 690; x++) ret(c("#2a3038"), x, cabo(x), 1, 1);
        for (const x of [330, 560]) ret(c("#f2c21b"), x, cabo(x) + 2, 8, 5);
        luzes?.push({ x: 690, y: 13, tipo: "pisca", cor: "#ff3020", r: 6, fase: 0 });
      },
    },
    { nevoa: [Pal.nevoa, 0.32, 0.62] },
  ]);
}

const AREIA = 104;

/** The great stadium: ribs, a ring of light and a roof like a crown. */
function estadio(
  { g, c, ret }: Pincel,
  cx: number,
  base: number,
  meia: number,
  noite: boolean,
  luzes: LuzCena[] | null,
): void {
  const branco = c("#f0eee8");
  const topo = base - 62;
  for (let k = -meia; k <= meia; k++) {
    // With both ends of the loop included, u runs from exactly -1 to 1, which is the full range
    // Math.asin accepts.
    const u = k / meia;
    // The roof line drops 9 px toward the ends and the foot rises 6, which makes the flat front
    // look like a round bowl.
    const curva = Math.round(9 * u * u);
    const [y0, y1] = [topo + curva, base - Math.round(6 * u * u)];
    // The arcsine turns the column into an angle around the bowl. Ribs are evenly spaced by angle,
    // so they are widest in the middle, about 5 px, and crowd together at the sides.
    const costela = Math.abs(Math.round(Math.asin(u) * 26)) % 3 === 0;
    const fundo = noite ? "#3a4a8a" : c("#6a88a4");
    ret(costela ? (u > 0.35 ? escCor(branco, 0.25) : branco) : fundo, cx + k, y0 + 12, 1, y1 - y0 - 12);
    ret(u > 0.4 ? escCor(branco, 0.18) : claCor(branco, 0.3), cx + k, y0, 1, 6);
    ret(c("#1f8a3a"), cx + k, y0 + 6, 1, 3);
    ret(c("#f2d21b"), cx + k, y0 + 9, 1, 3);
    if (noite && k % 4 === 0) ret("#fff8d0", cx + k, y0 + 13, 2, 1);
  }
  for (let k = -4; k <= 4; k++) {
    const x = cx + Math.round((k * meia) / 4.6);
    // Same curve as the roof edge, so the masts stand on it: the outermost are 122 px from the
    // centre for meia = 140, and 7 px lower than the middle one.
    const y = topo + Math.round(9 * (k / 4.6) ** 2);
    ret(branco, x, y - 14, 2, 14);
    ret(noite ? "#ffffff" : c("#c8d0d8"), x - 4, y - 17, 10, 4);
    if (noite) luzes?.push({ x: x + 1, y: y - 15, tipo: "glow", cor: "#e8f0ff", r: 22 });
  }
  for (let k = -meia; k < meia; k += 14) pxDisco(g, cx + k, base + 2, 5, c(k % 28 ? "#2f6a3a" : "#3d7e46"));
}

/** The great cup that everybody has come for. */
function taca({ g, c, ret }: Pincel, x: number, base: number, noite: boolean, luzes: LuzCena[] | null): void {
  const ouro = c("#f0b828");
  const luz = claCor(ouro, 0.5);
  const escuro = escCor(ouro, 0.35);
  for (let j = 0; j < 26; j++) {
    // Half width of the bowl: 13 px at the rim, still 11 halfway down, then quickly down to 5
    // above the stem.
    const meia = Math.round(13 - 9 * (j / 26) ** 2.4);
    ret(ouro, x - meia, base - 62 + j, 2 * meia, 1);
    ret(luz, x - meia + 2, base - 62 + j, 3, 1);
    ret(escuro, x + meia - 5, base - 62 + j, 5, 1);
  }
  for (const lado of [-1, 1]) {
    for (let j = 0; j < 14; j++) {
      // The handles leave the bowl at its rim, 13 px from the centre, bulge to 19 at the middle
      // row and come back in.
      const dx = 13 + Math.round(6 * Math.sin((j * Math.PI) / 14));
      ret(lado < 0 ? luz : escuro, x + lado * dx - 1, base - 59 + j, 2, 1);
    }
  }
  ret(ouro, x - 3, base - 36, 6, 14);
  ret(escuro, x + 1, base - 36, 2, 14);
  pxDisco(g, x, base - 30, 5, ouro);
  ret(c("#2a2a34"), x - 12, base - 22, 24, 22);
  ret(c("#f2d21b"), x - 12, base - 14, 24, 4);
  if (noite) luzes?.push({ x, y: base - 50, tipo: "glow", cor: "#ffd860", r: 40 });
}

function bulevar(Pal: PaletaCena): PinturaEmPartes {
  const h = 146;
  return camadaCen(P, h, [
    {
      seed: 35,
      pinta(g, r, luzes) {
        const p = pincelCen(g, Pal);
        p.ret(p.c("#2a7a94"), 0, AREIA - 18, P, 20);
        for (let i = 0; i < 150; i++)
          p.ret(
            p.c(["#5aa8bc", "#c8e4ea"][i % 2]),
            Math.floor(P * r()),
            AREIA - 17 + Math.floor(16 * r()),
            4 + Math.floor(10 * r()),
            1,
          );
        // Sand goes on after the sea and covers its last two rows, so no gap can show at the
        // shore.
        p.ret(p.c("#e0cc98"), 0, AREIA, P, h);
        const aceso = pincelCen(g, Pal, modoDaPista(Pal));
        estadio(aceso, 352, AREIA + 10, 140, Pal.ehNoite, luzes);
        taca(aceso, 544, AREIA + 14, Pal.ehNoite, luzes);
        taca(aceso, 940, AREIA + 14, Pal.ehNoite, luzes);
        // The palms skip the columns around 352, the centre given to estadio above; the two must
        // change together. They are painted after the cups, so a palm may stand in front of one.
        for (let x = 22; x < P; x += 30 + Math.floor(40 * r()))
          if (Math.abs(x - 352) > 134) coqueiro(p, r, x, AREIA + 18, 34 + Math.floor(18 * r()));
      },
    },
    { nevoa: [Pal.nevoa, 0.08, 0.2] },
  ]);
}

/** An airship that circles over the crowd. */
function dirigivel(Pal: PaletaCena): PinturaEmPartes {
  return camadaCen(P, 40, [
    {
      seed: 1,
      pinta(g, _r, luzes) {
        const { c, ret } = pincelCen(g, Pal, Pal.ehNoite ? 1 : 0);
        const branco = c("#f2f0e8");
        const cx = 300;
        for (let j = -11; j <= 11; j++) {
          // Dividing by 11.5 and not 11 keeps the first and last rows from shrinking to nothing:
          // they are still 26 px wide, against 88 in the middle.
          const meia = Math.round(44 * Math.sqrt(1 - (j / 11.5) ** 2));
          const cor = j < -3 ? claCor(branco, 0.3) : j > 4 ? escCor(branco, 0.25) : branco;
          ret(Math.abs(j) < 3 ? c(j < 0 ? "#f2d21b" : "#1f8a3a") : cor, cx - meia, 14 + j, 2 * meia, 1);
        }
        for (const dy of [-12, 8])
          for (let k = 0; k < 8; k++) ret(c("#1f8a3a"), cx + 36 + k, 15 + dy - (dy < 0 ? -k : k) / 2, 6, 3);
        ret(c("#2a2a34"), cx - 8, 26, 16, 4);
        ret(rgbaCor("#ffffff", 0.5), cx - 6, 27, 12, 1);
        luzes?.push({ x: cx, y: 30, tipo: "pisca", cor: "#ff3020", r: 6, fase: 1 });
      },
    },
  ]);
}

/** The final of finals: bay, stadium, cup and airship. */
export function* arena(Pal: PaletaCena): Generator<Camada | null> {
  yield cam_(0.02, 42, yield* baia(Pal));
  yield cam_(0.03, 44, yield* dirigivel(Pal), { deriva: 5 });
  yield cam_(0.055, 38, yield* bulevar(Pal));
}

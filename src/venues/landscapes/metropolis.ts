/*
 * Paints a big city in three layers, yielded from back to front: a distant skyline, the centre
 * with its glass towers and television mast, and a bridge with traffic. The centre is the part
 * with shared state: its first step paints the houses and records their outlines in two lists, and
 * a later step reads those lists to paint the lit windows. These steps must therefore keep their
 * order. Outlines of the glass towers also serve to drop lamps that would shine through them.
 */
import { type Pincel, pincelCen, claCor, escCor, rgbaCor, type PaletaCena } from "../../shell";
import { camadaCen } from "../layers";
import { cam_ } from "../scenery";
import type { Camada, LuzCena, PinturaEmPartes } from "../scenery-records";
import { cidadeCen, janelasAcesasCen, type OpcoesJanelas, type Predio, prediosCen } from "../horizon/skylines";

const P = 1024;
const H = 150;

/**
 * Used both to paint the houses and to light their windows, so the two steps agree on the window
 * grid.
 */
const PERTO = {
  wMin: 20,
  wMax: 44,
  hMin: 44,
  hMax: 112,
  exp: 1.4,
  gap: 6,
  jw: 2,
  sx: 4,
  sy: 4,
  mar: 3,
  acesas: 0.42,
  vidro: "#a8c8dc",
  cores: ["#8a98ac", "#a8a8b4", "#6a7a94", "#b8b0a8", "#7a8aa0", "#98a4b0"],
};
const VIDRACA: OpcoesJanelas = { jw: 2, sx: 3, sy: 4, mar: 2, acesas: 0.5 };

/** A tower of glass that narrows in steps, with a mast. */
function arranhaCeu(p: Pincel, x: number, w: number, topo: number, cor: string, luzes: LuzCena[] | null): Predio[] {
  const { c, ret } = p;
  const vidro = c(cor);
  // Three blocks from narrow to wide, all reaching down to H, so each wider one covers the lower
  // part of the one before. For x = 120, w = 46 and topo = 22 they are 22, 34 and 46 px wide and
  // begin at rows 22, 40 and 60.
  const degraus = [0, 0.14, 0.3].map((k, i): Predio => {
    const recuo = Math.round(((2 - i) * w) / 8);
    const y = topo + Math.round(k * (H - topo));
    return [x + recuo, y, w - 2 * recuo, H - y, 77 * x + i];
  });
  for (const [bx, by, bw, bh] of degraus) {
    ret(vidro, bx, by, bw, bh);
    ret(claCor(vidro, 0.22), bx, by, 3, bh);
    ret(escCor(vidro, 0.3), bx + bw - Math.round(bw / 3), by, Math.round(bw / 3), bh);
    ret(claCor(vidro, 0.35), bx, by, bw, 1);
    const reflexo = claCor(vidro, 0.16);
    for (let y = by + 3; y < H; y += 4) {
      // y * 3 grows by 12 per floor, one more than 11, so the reflections shift a pixel to the
      // right each time and form slanting streaks. They stop at 62 percent of the width, short of
      // the shaded third.
      ret(escCor(vidro, 0.24), bx, y + 2, bw, 1);
      // A cloud is mirrored in some of the panes.
      for (let k = 3 + ((y * 3) % 11); k < bw * 0.62; k += 11) ret(reflexo, bx + k, y, 4, 2);
    }
  }
  const meio = x + (w >> 1);
  ret(c("#5a6070"), meio, topo - 16, 2, 16);
  // The tower with topo 14 would put its light at row -3; the limit keeps it inside the layer.
  luzes?.push({ x: meio, y: Math.max(0, topo - 17), tipo: "pisca", cor: "#ff3020", r: 6, fase: x });
  return degraus;
}

/** The television tower: lattice, two platforms and a long mast. */
function torreDeTv({ c, ret }: Pincel, x: number, topo: number, noite: boolean, luzes: LuzCena[] | null): void {
  for (let y = topo; y < H; y++) {
    // The first 34 rows are a plain mast. Below them the legs part by one pixel on either side
    // every 7 rows.
    const meia = y < topo + 34 ? 1 : 1 + Math.round((y - topo - 34) / 7);
    const cor = c(Math.floor((y - topo) / 12) % 2 ? "#f0ece4" : "#d8482c");
    ret(cor, x - meia, y, meia > 2 ? 2 : 1, 1);
    ret(escCor(cor, 0.25), x + meia - 1, y, meia > 2 ? 2 : 1, 1);
    if (meia <= 1) continue;
    // t runs from -meia to meia - 1 and starts again; drawn once as it is and once mirrored, it
    // makes the crossed struts.
    const t = (y % (2 * meia)) - meia;
    ret(cor, x + t, y, 1, 1);
    ret(cor, x - t, y, 1, 1);
  }
  for (const y of [topo + 44, topo + 66]) {
    const w = y === topo + 44 ? 7 : 11;
    ret(c("#e8e8ec"), x - w, y, 2 * w, 4);
    ret(noite ? "#9fd4ff" : c("#5a7088"), x - w + 1, y + 1, 2 * w - 2, 1);
  }
  luzes?.push({ x, y: topo - 1, tipo: "pisca", cor: "#ff3020", r: 8, fase: 1 });
  if (noite) luzes?.push({ x, y: topo + 46, tipo: "glow", cor: "#60a8ff", r: 18 });
}

function centro(Pal: PaletaCena): PinturaEmPartes {
  // Filled by the first step below and read by the last. They belong to this one call, so every
  // new painting starts with empty lists.
  const lista: Predio[] = [];
  const torres: Predio[] = [];
  return camadaCen(P, H, [
    {
      seed: 35,
      pinta(g, r, luzes) {
        const p = pincelCen(g, Pal);
        const lampadas: LuzCena[] = [];
        // Without luzes neither this list nor torres is filled, so a pass that gets null adds no
        // outlines.
        prediosCen(g, Pal, P, H, r, PERTO, luzes && lista, lampadas);
        const altas = [
          ...arranhaCeu(p, 120, 46, 22, "#5a86b0", luzes),
          ...arranhaCeu(p, 388, 54, 14, "#6a7ab8", luzes),
          ...arranhaCeu(p, 640, 40, 30, "#4a98a8", luzes),
          ...arranhaCeu(p, 880, 50, 20, "#7a88a0", luzes),
        ];
        if (luzes) torres.push(...altas);
        // The skyscrapers stand before some of the other roofs.
        const livre = ({ x, y }: LuzCena): boolean => !altas.some(([bx, by, w]) => x >= bx && x < bx + w && y >= by);
        // A lamp goes if it lies within the columns of a block and at or below its top. At (130,
        // 50) the block that starts at column 126 and row 40 hides it; at (122, 50) it stays, as
        // the widest block begins only at row 60.
        luzes?.push(...lampadas.filter(livre));
        torreDeTv(p, 520, 10, Pal.ehNoite, luzes);
      },
    },
    { nevoa: [Pal.nevoa, 0.06, 0.26] },
    {
      seed: 36,
      pinta(g) {
        janelasAcesasCen(g, Pal, lista, PERTO, H, 0.1);
        janelasAcesasCen(g, Pal, torres, VIDRACA, H, 0.06);
      },
    },
  ]);
}

/**
 * Top row of the roadway; cables, pylons, cars and lamps are all placed from it.
 */
const TABULEIRO = 74;

/** Cable-stayed bridge over the expressway, and the traffic on it. */
function ponte(Pal: PaletaCena): PinturaEmPartes {
  const h = 110;
  return camadaCen(P, h, [
    {
      seed: 41,
      pinta(g, r, luzes) {
        const { c, ret } = pincelCen(g, Pal);
        const concreto = c("#c8c8cc");
        for (const x of [300, 800]) {
          for (let k = 1; k <= 11; k++) {
            for (const lado of [-1, 1]) {
              // Cable k leaves the pylon 5 px higher than the one before and meets the deck 15 px
              // further out. The last, k = 11, runs from row 15 to a point 165 px away.
              const [dx, dy] = [lado * k * 15, TABULEIRO - 4 - 5 * k];
              const n = Math.abs(dx);
              for (let i = 0; i < n; i++)
                ret(c("#e8d880"), x + Math.sign(dx) * i, Math.round(dy + ((TABULEIRO - dy) * i) / n), 1, 1);
            }
          }
          for (let y = 4; y < h; y++) {
            // The legs spread from 0 at the top to 10 px at the deck, then close again to 4 at the
            // foot. Both formulas give 10 at the deck, so there is no step.
            const abre =
              y < TABULEIRO
                ? Math.round((y - 4) / 7)
                : Math.round((TABULEIRO - 4) / 7) - Math.round((y - TABULEIRO) / 6);
            ret(concreto, x - abre - 3, y, 4, 1);
            ret(escCor(concreto, 0.28), x + abre, y, 4, 1);
          }
          luzes?.push({ x, y: 3, tipo: "pisca", cor: "#ff3020", r: 6, fase: x });
        }
        // The deck is painted after cables and pylons and covers them where they meet it.
        ret(concreto, 0, TABULEIRO, P, 6);
        ret(claCor(concreto, 0.3), 0, TABULEIRO, P, 1);
        ret(escCor(concreto, 0.4), 0, TABULEIRO + 5, P, 2);
        for (let x = 60; x < P; x += 120) ret(escCor(concreto, 0.2), x, TABULEIRO + 6, 8, h - TABULEIRO);
        for (let x = 4; x < P; x += 9 + Math.floor(26 * r())) {
          const cor = c(["#c8302a", "#e8e8ec", "#2a3a5a", "#d8a828"][Math.floor(4 * r())]);
          ret(cor, x, TABULEIRO - 3, 7, 3);
          ret(cor, x + 2, TABULEIRO - 5, 3, 2);
          // The parity of x picks one lamp per car: white at the right end for odd columns, red at
          // the left end for even ones.
          if (Pal.ehNoite) ret(x % 2 ? "#fff0c0" : "#ff4030", x % 2 ? x + 7 : x - 1, TABULEIRO - 2, 1, 1);
        }
        ret(c("#3a5a3c"), 0, h - 14, P, 14);
        // What follows is painted at night only, so anything meant for the day has to go above
        // this line.
        if (!Pal.ehNoite) return;
        for (let x = 20; x < P; x += 64) {
          ret("#ffd890", x, TABULEIRO - 10, 3, 1);
          ret(rgbaCor("#ffb060", 0.3), x + 1, TABULEIRO - 9, 1, 9);
          luzes?.push({ x: x + 1, y: TABULEIRO - 9, tipo: "glow", cor: "#ffb060", r: 10 });
        }
      },
    },
    { nevoa: [Pal.nevoa, 0.08, 0.16] },
  ]);
}

/** The capital: towers behind towers, the TV mast and the bridge. */
export function* metropole(Pal: PaletaCena): Generator<Camada | null> {
  const longe = yield* cidadeCen(Pal, 33, {
    h: 130,
    wMin: 10,
    wMax: 28,
    hMin: 40,
    hMax: 116,
    exp: 1.7,
    gap: 3,
    cores: ["#7a8098", "#6a7088", "#8a8aa0", "#666a80"],
    acesas: 0.4,
    nev: [0.5, 0.6],
  });
  yield cam_(0.022, 52, longe);
  yield cam_(0.05, 34, yield* centro(Pal));
  yield cam_(0.1, 50, yield* ponte(Pal));
}

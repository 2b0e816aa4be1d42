/*
 * Paints a capital's avenue and yields its layers from the farthest to the nearest: hills, then
 * the avenue with its palaces and flag, then flowering trees. Each painter runs to its end through
 * yield* before its layer is wrapped and yielded. Only the avenue is animated: it is painted whole
 * for every frame, though just the flag depends on the frame number. The buildings share BASE as
 * their ground row and measure their heights up from it.
 */
import { pxDisco, type Pincel, pincelCen, claCor, escCor, type PaletaCena } from "../../shell";
import { morrosCen } from "../horizon/hills";
import { camadaCen } from "../layers";
import { modoDaPista } from "../track/track-signs";
import { cam_ } from "../scenery";
import { animada } from "./frames";
import type { Camada, LuzCena, PinturaEmPartes } from "../scenery-records";
import { ipeAmarelo } from "./trees";

const P = 1024;
const H = 150;
const BASE = H - 50;
const QUADROS = 6;

/** The national flag, 70 px wide, waving from its mast. */
function bandeira({ c, ret }: Pincel, x: number, y: number, q: number): void {
  const [w, h] = [72, 46];
  for (let i = 0; i < w; i++) {
    // Each frame moves the wave by a sixth of a turn, so a frame 6 would equal frame 0 and the
    // loop closes without a jump.
    const fase = i / 9 - (q * 2 * Math.PI) / QUADROS;
    // The swing grows from 0 at the mast to its full 3 px at column 24, which keeps the cloth
    // fixed where it is tied.
    const dy = Math.round(3 * Math.sin(fase) * Math.min(1, i / 24));
    // The cosine is the slope of the sine above, so light and shade travel along with the folds.
    const luz = Math.cos(fase);
    for (let j = 0; j < h; j++) {
      // Distances from the centre as shares of the half diagonals, 31 and 19 px: u + v < 1 is
      // therefore a rhombus.
      const [u, v] = [Math.abs(i - w / 2) / (w / 2 - 5), Math.abs(j - h / 2) / (h / 2 - 4)];
      const d = Math.hypot(i - w / 2, j - h / 2);
      // The band climbs 0.16 px per column to the right. In the middle column only j = 23 and j =
      // 24 pass, so it is two rows thick.
      const faixa = Math.abs(j - h / 2 + (i - w / 2) * 0.16 - 0.5) < 1.3;
      const cor = d < 10.5 ? (faixa ? "#f2f0e8" : "#1f3f9a") : u + v < 1 ? "#f2d21b" : "#1f8a3a";
      const tinta = c(cor);
      ret(luz > 0.55 ? claCor(tinta, 0.14) : luz < -0.55 ? escCor(tinta, 0.16) : tinta, x + i, y + dy + j, 1, 1);
    }
  }
}

/** Hall of white columns that open upwards like fans, under a thin roof. */
function palacio(
  { c, ret }: Pincel,
  x: number,
  w: number,
  alto: number,
  noite: boolean,
  luzes: LuzCena[] | null,
): void {
  const branco = c("#f4f2ec");
  ret(branco, x - 6, BASE - alto, w + 12, 4);
  ret(claCor(branco, 0.5), x - 6, BASE - alto, w + 12, 1);
  ret(escCor(branco, 0.3), x - 6, BASE - alto + 4, w + 12, 1);
  ret(noite ? "#e8c878" : c("#5a7a94"), x + 4, BASE - alto + 5, w - 8, alto - 5);
  for (let k = 8; k < w - 6; k += 6) ret(noite ? "#a88850" : c("#4a667e"), x + k, BASE - alto + 5, 1, alto - 5);
  // Both callers pass a multiple of 22 as width (198 and 176), which puts the last column exactly
  // on the right edge.
  for (let k = 0; k <= w; k += 22) {
    for (let j = 0; j < alto - 4; j++) {
      const t = j / (alto - 4);
      // Half the width falls from 9 px under the roof to 1 px at the foot. Columns 22 px apart
      // thus leave 4 px of glass between two fans at the top.
      const meia = Math.round(8 * (1 - t) ** 2.2 + 1);
      ret(branco, x + k - meia, BASE - alto + 4 + j, 2 * meia, 1);
      ret(escCor(branco, 0.22), x + k + Math.ceil(meia / 3), BASE - alto + 4 + j, meia - Math.ceil(meia / 3), 1);
    }
  }
  ret(branco, x - 10, BASE - 3, w + 20, 3);
  if (noite)
    for (let k = 20; k < w; k += 44) luzes?.push({ x: x + k, y: BASE - 14, tipo: "glow", cor: "#ffd890", r: 26 });
}

/** A half dome and its mirror image, as the people who plan capitals like them. */
function cupula({ c, ret }: Pincel, x: number, raio: number, aberta: boolean): void {
  const branco = c("#f4f2ec");
  for (let j = 0; j < raio; j++) {
    const meia = Math.round(Math.sqrt(raio * raio - (raio - j - 1) ** 2) * 1.5);
    // Both shapes fill the same rows. The narrowest one lies on the ground for the open bowl and
    // at the top for the dome.
    const y = aberta ? BASE - 1 - j : BASE - raio + j;
    ret(branco, x - meia, y, 2 * meia, 1);
    ret(escCor(branco, 0.2), x + Math.round(meia * 0.35), y, meia - Math.round(meia * 0.35), 1);
  }
  if (aberta) ret(escCor(branco, 0.35), x - Math.round(raio * 1.5), BASE - raio, Math.round(raio * 3), 2);
}

/** A hot-air balloon in two colours. */
function balao({ g, c, ret }: Pincel, x: number, y: number, raio: number, a: string, b: string): void {
  pxDisco(g, x, y, raio, c(a));
  for (let j = -raio; j <= raio; j++) {
    const meia = Math.floor(Math.sqrt(raio * raio - j * j) * 0.42);
    ret(c(b), x - meia, y + j, 2 * meia + 1, 1);
  }
  for (let j = 0; j < 6; j++)
    ret(c(a), x - Math.round((raio * 0.5 * (6 - j)) / 6), y + raio - 1 + j, Math.round((raio * (6 - j)) / 6), 1);
  ret(c("#8a5a34"), x - 2, y + raio + 7, 5, 4);
}

function eixo(Pal: PaletaCena, q: number): PinturaEmPartes {
  return camadaCen(P, H, [
    {
      seed: 35,
      pinta(g, _r, luzes) {
        const p = pincelCen(g, Pal, modoDaPista(Pal));
        const { c, ret } = p;
        // animada keeps the layer data of the first frame, so the later frames pass null and add
        // no lights.
        const sonda = q ? null : luzes;
        balao(p, 108, 26, 13, "#1f8a3a", "#f2d21b");
        balao(p, 668, 20, 11, "#2050c0", "#f2f0e8");
        balao(p, 930, 34, 14, "#f2d21b", "#1f8a3a");
        ret(Pal.c("#6a9a4a"), 0, BASE - 2, P, H);
        ret(Pal.c("#c8c4b8"), 0, BASE + 6, P, 5);
        palacio(p, 60, 198, 34, Pal.ehNoite, sonda);
        for (const dx of [0, 18]) {
          const torre = c("#e8e6e0");
          ret(torre, 548 + dx, 26, 14, BASE - 26);
          ret(escCor(torre, 0.25), 557 + dx, 26, 5, BASE - 26);
          // At night three floors are lit and two dark in turn: y = 30, 33, 36 give 0, 1, 2, then
          // 39 and 42 give 3 and 4. No random number is drawn, so the windows stay the same in
          // every frame.
          for (let y = 30; y < BASE - 4; y += 3)
            ret(Pal.ehNoite && (y * 7 + dx) % 5 < 3 ? "#ffe7a8" : c("#5a7a94"), 549 + dx, y, 8, 1);
        }
        // Bridges the gap between the towers, from the end of the first at 562 to the start of the
        // second at 566.
        ret(c("#e8e6e0"), 562, 58, 4, 8);
        cupula(p, 500, 15, false);
        cupula(p, 632, 15, true);
        palacio(p, 760, 176, 30, Pal.ehNoite, sonda);
        ret(c("#d8d8dc"), 376, 2, 3, BASE - 2);
        ret(c("#9a9aa4"), 378, 2, 1, BASE - 2);
        bandeira(p, 379, 6, q);
        if (Pal.ehNoite) sonda?.push({ x: 412, y: 30, tipo: "glow", cor: "#fff0c0", r: 50 });
      },
    },
    { nevoa: [Pal.nevoa, 0.06, 0.2] },
  ]);
}

/** Yellow trumpet trees in flower along the track. */
function ipes(Pal: PaletaCena): PinturaEmPartes {
  const h = 66;
  return camadaCen(P, h, [
    {
      seed: 41,
      pinta(g, r) {
        const p = pincelCen(g, Pal);
        p.ret(p.c("#5a9a48"), 0, h - 14, P, 14);
        for (let x = 20; x < P; x += 26 + Math.floor(18 * r())) {
          ipeAmarelo(p, r, x, h - 8, 28 + Math.floor(12 * r()));
          for (let i = 0; i < 9; i++)
            p.ret(p.c("#f0d040"), x - 10 + Math.floor(22 * r()), h - 10 + Math.floor(5 * r()), 2, 1);
        }
      },
    },
    { nevoa: [Pal.nevoa, 0.06, 0.14] },
  ]);
}

/** The national championship: the great flag, white palaces and trees in yellow. */
export function* esplanada(Pal: PaletaCena): Generator<Camada | null> {
  const longe = yield* morrosCen(Pal, 27, {
    h: 60,
    cor1: "#7a9aa8",
    cor2: "#5a8a5a",
    topo: "#74a468",
    base1: 28,
    amp1: 5,
    base2: 20,
    amp2: 4,
  });
  yield cam_(0.02, 90, longe);
  const { quadros, ...e } = yield* animada(QUADROS, (q) => eixo(Pal, q));
  yield cam_(0.05, 38, e, { quadros, fps: 6 });
  yield cam_(0.1, 86, yield* ipes(Pal));
}

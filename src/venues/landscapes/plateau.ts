/*
 * Paints a dry highland in three layers, yielded from back to front: table mountains, a wind farm
 * and a strip of grass with small trees. Only the wind farm is animated: it is painted whole for
 * each position of the rotors, and the frame number reaches nothing but the blade angle. Its ridge
 * is a function of the column that places turbines, soil and grass alike, so they stay together if
 * the ridge changes. Shapes are roughened with numbers from the r of each part, so the order of
 * the draws matters.
 */
import { type Pincel, pincelCen, claCor, escCor, type PaletaCena } from "../../shell";
import { camadaCen } from "../layers";
import { cam_ } from "../scenery";
import { animada } from "./frames";
import type { Camada, PinturaEmPartes } from "../scenery-records";
import { ondulado, terreno } from "./ground";
import { buriti, tortuosa } from "./trees";

const P = 1024;

interface Mesa {
  x: number;
  w: number;
  topo: number;
}

/** A table mountain: flat on top, a banded cliff, and scree at its foot. */
function mesa({ ret }: Pincel, r: () => number, { x, w, topo }: Mesa, h: number, cor: string, verde: string): void {
  // The cliff takes the upper 45 percent and the scree the rest: with topo 48 and h 130, 37 rows
  // of cliff and 45 of scree.
  const paredao = Math.round((h - topo) * 0.45);
  let e = 0;
  let d = 0;
  const faixas = [claCor(cor, 0.2), cor, escCor(cor, 0.14), claCor(cor, 0.08), escCor(cor, 0.24)];
  for (let y = topo; y < h; y++) {
    const k = y - topo;
    if (k < paredao) {
      // A new offset of -2 to 2 px only every third row gives ledges; one in each row would look
      // like noise.
      if (k % 3 === 0) {
        e = Math.floor(5 * r()) - 2;
        d = Math.floor(5 * r()) - 2;
      }
    } else {
      // Each side grows by 1 and 2 px in turn. Over 45 rows this adds 68 px per side, so a top of
      // 150 px stands on a foot of about 286.
      e -= 1 + (k % 2);
      d += 1 + (k % 2);
    }
    // Bands are 4 rows thick and the five tones repeat every 20 rows.
    const tom = k < paredao ? faixas[Math.floor(k / 4) % faixas.length] : escCor(cor, 0.1);
    const [x0, x1] = [x + e, x + w + d];
    const sombra = Math.round((x1 - x0) * 0.3);
    ret(tom, x0, y, x1 - x0, 1);
    // The edge of the shade sways by up to 3 px. The same amount is added to the start and taken
    // from the width, so the right end stays at x1.
    ret(escCor(tom, 0.24), x1 - sombra + Math.round(3 * Math.sin(y)), y, sombra - Math.round(3 * Math.sin(y)), 1);
  }
  for (let i = 0; i < w / 7; i++) {
    const fx = x + Math.floor(w * r());
    ret(escCor(cor, 0.34), fx, topo + 3 + Math.floor(6 * r()), 1, Math.floor(paredao * (0.4 + 0.5 * r())));
  }
  ret(verde, x - 1, topo - 1, w + 2, 3);
  for (let i = 0; i < w / 3; i++) ret(verde, x + Math.floor(w * r()), topo - 2, 3, 2);
}

function mesas(Pal: PaletaCena): PinturaEmPartes {
  const h = 130;
  // Returns a painter for one row of mountains, so both rows share the code and differ in list and
  // colours. The mist listed after the first row comes before the second is painted and therefore
  // veils only the far one.
  const fileira = (lista: readonly Mesa[], cor: string, verde: string) => (g: Pincel["g"], r: () => number) => {
    const p = pincelCen(g, Pal);
    for (const m of lista) mesa(p, r, m, h, p.c(cor), p.c(verde));
  };
  return camadaCen(P, h, [
    {
      seed: 27,
      pinta: fileira(
        [
          { x: 300, w: 120, topo: 34 },
          { x: 520, w: 260, topo: 40 },
          { x: 850, w: 110, topo: 50 },
          { x: P + 20, w: 190, topo: 44 },
        ],
        "#b88a84",
        "#8a9a80",
      ),
    },
    { nevoa: [Pal.nevoa, 0.42, 0.6] },
    {
      seed: 28,
      pinta: fileira(
        [
          { x: 120, w: 150, topo: 48 },
          { x: 430, w: 92, topo: 22 },
          { x: 545, w: 34, topo: 42 },
          { x: 760, w: 170, topo: 56 },
        ],
        "#c8683c",
        "#7a8a40",
      ),
    },
    { nevoa: [Pal.nevoa, 0.08, 0.3] },
  ]);
}

/** Feet of the wind turbines, their height and how far each rotor is ahead. */
const TURBINAS = [
  [70, 78, 0],
  [190, 92, 1],
  [330, 74, 2],
  [610, 96, 1],
  [720, 80, 0],
  [930, 88, 2],
] as const;
/** Three blades look the same after a third of a turn. */
const QUADROS = 6;

/**
 * The hub sits at base - alt and the blades are 0.4 of the height: a mast of 92 px has blades of
 * 37 px.
 */
function turbina({ c, ret }: Pincel, x: number, base: number, alt: number, angulo: number): void {
  const branco = c("#f0f0ec");
  const sombra = escCor(branco, 0.28);
  for (let y = 0; y < alt; y++) {
    const w = y > alt * 0.6 ? 3 : 2;
    ret(branco, x, base - alt + y, w, 1);
    ret(sombra, x + w - 1, base - alt + y, 1, 1);
  }
  const cy = base - alt;
  const pa = Math.round(alt * 0.4);
  for (let k = 0; k < 3; k++) {
    const a = angulo + (k * 2 * Math.PI) / 3;
    for (let i = 0; i <= pa; i++) {
      const [bx, by] = [Math.round(x + 1 + i * Math.cos(a)), Math.round(cy + i * Math.sin(a))];
      // Blades get thinner outwards: 2 px both ways up to 30 percent, 2 by 1 up to half, then
      // single pixels. The last 15 percent is the red tip.
      ret(i > pa * 0.85 ? c("#d8482c") : branco, bx, by, i < pa * 0.5 ? 2 : 1, i < pa * 0.3 ? 2 : 1);
    }
  }
  ret(sombra, x - 1, cy - 1, 4, 3);
}

/** Wind farm on the red earth, painted once for every position of the rotors. */
function parqueEolico(Pal: PaletaCena, q: number): PinturaEmPartes {
  const h = 140;
  const alt = ondulado(P, 48, [1, 5, 1], [4, 3, 0]);
  return camadaCen(P, h, [
    {
      seed: 33,
      pinta(g, r, luzes) {
        const p = pincelCen(g, Pal);
        for (const [x, a, fase] of TURBINAS) {
          // The foot goes 4 px below the ridge, and terreno, painted afterwards, covers it. At x =
          // 70 the ridge is 56 high, so base is 140 - 56 + 4 = 88.
          const base = h - Math.round(alt(x)) + 4;
          // A frame turns the rotor by 20 degrees, and six make the 120 after which it looks the
          // same. Each step of fase puts it 40 degrees ahead, so neighbours do not turn in line.
          turbina(p, x, base, a, ((q + 2 * fase) * 2 * Math.PI) / 3 / QUADROS);
          luzes?.push({ x: x + 1, y: base - a - 2, tipo: "pisca", cor: "#ff3020", r: 5, fase: 0 });
        }
        terreno(p, P, h, alt, p.c("#b87040"), p.c("#d8a058"));
        // The turbines draw nothing from r, so these strokes fall on the same spots in every frame
        // and the soil does not flicker.
        for (let i = 0; i < 700; i++) {
          const x = Math.floor(P * r());
          const y = h - Math.round(alt(x)) + Math.floor(40 * r());
          p.ret(p.c(["#a0a048", "#c8b060", "#8a8a3c", "#a05a34"][i % 4]), x, y, 2 + Math.floor(5 * r()), 1);
        }
      },
    },
    { nevoa: [Pal.nevoa, 0.1, 0.2] },
  ]);
}

function cerrado(Pal: PaletaCena): PinturaEmPartes {
  const h = 70;
  return camadaCen(P, h, [
    {
      seed: 41,
      pinta(g, r) {
        const p = pincelCen(g, Pal);
        p.ret(p.c("#b0643a"), 0, h - 14, P, 14);
        // Blades of grass start up to 2 px above the soil at h - 14, which breaks its straight
        // edge.
        for (let i = 0; i < 420; i++)
          p.ret(
            p.c(["#c8b45c", "#a8a04a", "#8a9040"][i % 3]),
            Math.floor(P * r()),
            h - 16 + Math.floor(8 * r()),
            1,
            3 + Math.floor(5 * r()),
          );
        for (let x = 14; x < P; x += 14 + Math.floor(34 * r())) {
          // About one tree in five or six is the tall kind. The choice uses up a number from r
          // before the height does, so a new share changes the whole row.
          if (r() < 0.18) buriti(p, r, x, h - 8, 38 + Math.floor(20 * r()));
          else tortuosa(p, r, x, h - 8, 16 + Math.floor(14 * r()));
        }
      },
    },
    { nevoa: [Pal.nevoa, 0.08, 0.16] },
  ]);
}

/** Chapadão: red table mountains, wind turbines and crooked trees. */
export function* chapada(Pal: PaletaCena): Generator<Camada | null> {
  yield cam_(0.025, 46, yield* mesas(Pal));
  const { quadros, ...parque } = yield* animada(QUADROS, (q) => parqueEolico(Pal, q));
  yield cam_(0.06, 40, parque, { quadros, fps: 8 });
  yield cam_(0.1, 82, yield* cerrado(Pal));
}

/*
 * Paints a fairground in front of hills, as two layers yielded from back to front. The fairground
 * is painted whole for each of its frames, and the frame number sets the angle of the wheel, the
 * place of the train and the height of the falling cabin, while tents and trees stand still. Each
 * of these movements has to close after QUADROS frames, so a new frame count means new numbers in
 * all three. Lights are added in the first frame only, since those are the ones animada keeps.
 */
import { pxAnel, pxDisco, type Pincel, pincelCen, claCor, escCor, type PaletaCena } from "../../shell";
import { morrosCen } from "../horizon/hills";
import { camadaCen } from "../layers";
import { modoDaPista } from "../track/track-signs";
import { cam_ } from "../scenery";
import { animada } from "./frames";
import type { Camada, LuzCena, PinturaEmPartes } from "../scenery-records";
import { mangueira } from "./trees";

const P = 1024;
const H = 148;
const BASE = H - 46;

const CABINES = ["#e8402a", "#f2c21b", "#2a8ad8", "#3ab060", "#e0559a", "#ff8a2a"];
/** The cabins take turns in two colours: the wheel repeats after a sixth of its turn. */
const RAIOS = 12;
/**
 * The train's step of 23 px and the table of heights in torreQueCai are both fitted to this count.
 */
const QUADROS = 8;

function rodaGigante(
  { g, c, ret }: Pincel,
  x: number,
  y: number,
  raio: number,
  q: number,
  noite: boolean,
  luzes: LuzCena[] | null,
): void {
  const aco = c("#f4f4f6");
  // The legs spread by half the radius on their way to the ground: with raio 50 they stand 25 px
  // to either side of the hub.
  for (const lado of [-1, 1])
    for (let k = 0; k <= BASE - y; k++)
      ret(k % 8 < 1 ? c("#c8302a") : aco, x + Math.round((lado * k * 0.5 * raio) / (BASE - y)), y + k, 2, 1);
  pxAnel(g, x, y, raio - 1, raio, noite ? "#ff70c0" : c("#e8402a"));
  pxAnel(g, x, y, raio - 5, raio - 5, noite ? "#60c8ff" : escCor(aco, 0.2));
  const passo = (2 * Math.PI) / RAIOS;
  for (let k = 0; k < RAIOS; k++) {
    // One frame turns the wheel by 7.5 degrees. Eight of them make 60, two spokes, which brings
    // each cabin to a place of its own colour.
    const a = k * passo + (q * 2 * passo) / QUADROS;
    const [dx, dy] = [Math.cos(a), Math.sin(a)];
    for (let i = 3; i < raio; i++)
      ret(
        noite && i % 4 === 0 ? CABINES[k % 6] : escCor(aco, 0.12),
        Math.round(x + dx * i),
        Math.round(y + dy * i),
        1,
        1,
      );
    const [cx, cy] = [Math.round(x + dx * raio), Math.round(y + dy * raio)];
    const cor = c(CABINES[k % 2]);
    // Cabins are drawn straight down from the end of the spoke and are not rotated, so they hang
    // upright all the way round.
    ret(cor, cx - 3, cy, 7, 6);
    ret(claCor(cor, 0.35), cx - 3, cy, 7, 1);
    ret(noite ? "#fff0b0" : c("#4a5a6a"), cx - 2, cy + 2, 5, 2);
  }
  pxDisco(g, x, y, 4, c("#f2c21b"));
  if (noite && !q) luzes?.push({ x, y, tipo: "glow", cor: "#ff60b0", r: 60 });
}

/** Loops and hills of the roller coaster, with its train. */
function montanhaRussa({ c, ret }: Pincel, x0: number, q: number, noite: boolean): void {
  // Row of the track at column x, from two sines of different length so that the hills are uneven.
  // At x = 0 it is 102 - 26 - 13 = 63. Rails and train both ask it, which keeps the cars on the
  // track.
  const trilho = (x: number): number => BASE - 26 - Math.round(24 * Math.sin(x / 17) + 16 * Math.sin(x / 41 + 1));
  for (let k = 0; k < 190; k++) {
    const y = trilho(k);
    if (k % 9 === 0) ret(c("#d8d8e0"), x0 + k, y, 1, BASE - y);
    if (k % 18 === 0) for (let i = 0; i < 9; i++) ret(c("#a8a8b8"), x0 + k + i, Math.min(BASE, y + 4 + 2 * i), 1, 1);
    ret(noite && k % 4 === 0 ? "#60ff90" : c("#c8302a"), x0 + k, y, 1, 2);
  }
  for (let v = 0; v < 5; v++) {
    // Eight frames of 23 px make 184, so the train is back at its start when the loop ends. Cars
    // are 5 px long and 6 apart, and the wrap at 184 keeps them within the 190 columns of track.
    const k = (q * 23 + v * 6) % 184;
    ret(c(v ? "#2a6ad8" : "#f2c21b"), x0 + k, trilho(k) - 3, 5, 3);
    ret(c("#e0b088"), x0 + k + 1, trilho(k) - 5, 2, 2);
  }
}

/** A round tent in stripes. */
function carrossel(
  { c, ret }: Pincel,
  x: number,
  w: number,
  alto: number,
  cores: readonly [string, string],
  noite: boolean,
): void {
  const meio = x + (w >> 1);
  for (let j = 0; j < alto; j++) {
    const meia = Math.round(((j + 1) / alto) ** 1.3 * (w / 2));
    for (let k = -meia; k < meia; k++) {
      // Divides every row into eight stripes whatever its width, so they run together at the tip.
      // The last two, 6 and 7, are the shaded side.
      const gomo = Math.floor(((k + meia) * 8) / (2 * meia));
      const cor = c(cores[gomo % 2]);
      ret(gomo > 5 ? escCor(cor, 0.2) : cor, meio + k, BASE - 24 - alto + j, 1, 1);
    }
  }
  ret(c(cores[0]), x - 1, BASE - 24, w + 2, 4);
  for (let k = 0; k < w; k += 4) ret(noite ? "#ffe070" : c("#f2f0e8"), x + k, BASE - 23, 2, 2);
  ret(noite ? "#ffd890" : c("#8a6a5a"), x + 3, BASE - 20, w - 6, 20);
  for (let k = 6; k < w - 6; k += 8) {
    ret(c("#e8c860"), x + k, BASE - 20, 1, 20);
    // k grows by 8, so k % 5 runs through 1, 4, 2, 0, 3 and neighbours differ in colour.
    ret(c(CABINES[k % 5]), x + k - 2, BASE - 11, 5, 4);
  }
  ret(c("#6a6a72"), meio, BASE - 24 - alto - 7, 1, 7);
  ret(c("#e8402a"), meio + 1, BASE - 24 - alto - 7, 6, 3);
}

function torreQueCai({ c, ret }: Pincel, x: number, q: number, noite: boolean, luzes: LuzCena[] | null): void {
  const topo = 12;
  for (let y = topo; y < BASE; y++) {
    ret(c("#3a6ad8"), x, y, 2, 1);
    ret(c("#2a4a9a"), x + 6, y, 2, 1);
    if (y % 6 < 1) ret(c("#6a9aff"), x, y, 8, 1);
  }
  // Share of the way down from the top, one entry per frame. With BASE at 102 the cabin climbs
  // from row 78 to row 23 in frames 0 to 6, is at 52 in frame 7 and back at 78 in frame 0.
  const subida = [0.9, 0.75, 0.6, 0.45, 0.3, 0.15, 0.05, 0.5][q];
  const y = topo + 8 + Math.round(subida * (BASE - topo - 26));
  ret(c("#f2c21b"), x - 6, y, 20, 5);
  ret(c("#c8302a"), x - 6, y + 5, 20, 2);
  ret(noite ? "#ffffff" : c("#f2f0e8"), x - 1, topo - 3, 10, 3);
  if (!q) luzes?.push({ x: x + 4, y: topo - 4, tipo: "pisca", cor: "#ff3020", r: 7, fase: 0 });
}

function parque(Pal: PaletaCena, q: number): PinturaEmPartes {
  return camadaCen(P, H, [
    {
      seed: 35,
      pinta(g, r, luzes) {
        const p = pincelCen(g, Pal, modoDaPista(Pal));
        const noite = Pal.ehNoite;
        p.ret(Pal.c("#5a8a48"), 0, BASE - 2, P, H);
        // The seed is the same for every frame and nothing before this loop draws from r, so the
        // trees do not move while the rides do.
        for (let x = 18; x < P; x += 26 + Math.floor(50 * r()))
          mangueira(pincelCen(g, Pal), r, x, BASE + 4, 18 + Math.floor(14 * r()));
        montanhaRussa(p, 560, q, noite);
        torreQueCai(p, 160, q, noite, luzes);
        rodaGigante(p, 392, 58, 50, q, noite, luzes);
        carrossel(p, 230, 62, 20, ["#c8302a", "#f2f0e8"], noite);
        carrossel(p, 470, 70, 24, ["#2a6ad8", "#f2d21b"], noite);
        carrossel(p, 40, 80, 26, ["#e0559a", "#f2f0e8"], noite);
        carrossel(p, 790, 66, 22, ["#2f8a55", "#f2f0e8"], noite);
        carrossel(p, 900, 84, 28, ["#e2661f", "#f2d21b"], noite);
        if (noite && !q)
          for (const x of [80, 260, 505, 822, 940])
            luzes?.push({ x, y: BASE - 12, tipo: "glow", cor: "#ffb860", r: 26 });
      },
    },
    { nevoa: [Pal.nevoa, 0.08, 0.2] },
  ]);
}

/** A festival brings its fairground. */
export function* feira(Pal: PaletaCena): Generator<Camada | null> {
  const longe = yield* morrosCen(Pal, 27, {
    h: 90,
    cor1: "#5f8a98",
    cor2: "#3f7a4c",
    topo: "#5a9a58",
    base1: 56,
    amp1: 18,
    base2: 38,
    amp2: 12,
  });
  yield cam_(0.025, 78, longe);
  const { quadros, ...p } = yield* animada(QUADROS, (q) => parque(Pal, q));
  yield cam_(0.07, 36, p, { quadros, fps: 5 });
}

/*
 * Builds the dam and its village from three paintings, yielded in the order hills, dam, power
 * lines. Each painting draws its terrain first from a height function and then sets the structures
 * on it, so the order of calls decides what covers what. The pylons and their wires read the same
 * two tables, which keeps the wires attached to the arms. Lamps go to a list that may be null,
 * some of them just at night.
 */
import { type Pincel, pincelCen, claCor, escCor, rgbaCor, type PaletaCena } from "../../shell";
import { morrosCen } from "../horizon/hills";
import { camadaCen, fioCen } from "../layers";
import { modoDaPista } from "../track/track-signs";
import { cam_ } from "../scenery";
import type { Camada, LuzCena, PinturaEmPartes } from "../scenery-records";
import { ondulado, terreno } from "./ground";
import { mangueira } from "./trees";
import { casinha, igreja } from "./village";

const P = 1024;

/** A gravity dam between two hills, its gates open. */
function barragem(Pal: PaletaCena): PinturaEmPartes {
  const h = 150;
  const alt = ondulado(P, 58, [2, 34, 0.5], [5, 5, 1], [9, 2, 3]);
  const topo = 52;
  const [de, ate] = [250, 690];
  return camadaCen(P, h, [
    {
      seed: 51,
      pinta(g, r, luzes) {
        const p = pincelCen(g, Pal);
        const { c, ret } = p;
        terreno(p, P, h, alt, c("#3a6a48"), c("#5a9060"));
        for (let i = 0; i < 1400; i++) {
          const x = Math.floor(P * r());
          // Each speck starts at the ground line of its own column and goes up to 69 px below it,
          // so none floats above the hill.
          const y = h - Math.round(alt(x)) + Math.floor(70 * r());
          ret(c(["#2f5a3c", "#447a50", "#5a9060"][i % 3]), x, y, 2 + Math.floor(3 * r()), 2);
        }
        const aceso = pincelCen(g, Pal, modoDaPista(Pal));
        const concreto = aceso.c("#b4b0a8");
        for (let x = de; x < ate; x++) {
          const pe = h - Math.round(18 * Math.sin((Math.PI * (x - de)) / (ate - de)) ** 0.5) + 18;
          ret(x < (de + ate) / 2 ? concreto : escCor(concreto, 0.08), x, topo, 1, pe - topo);
        }
        for (let y = topo + 12; y < h; y += 12) ret(escCor(concreto, 0.14), de, y, ate - de, 1);
        ret(claCor(concreto, 0.35), de, topo, ate - de, 2);
        ret(escCor(concreto, 0.35), de, topo + 5, ate - de, 2);
        // Gates are 20 px wide and 30 px apart, so 10 px of concrete shows between them. The last
        // one ends at column 572, short of the tower that starts at 576.
        for (let k = 0; k < 7; k++) vertedouro(aceso, r, 372 + 30 * k, topo + 8, h);
        for (const x of [366, 582]) {
          ret(concreto, x - 6, topo - 14, 14, 20);
          ret(escCor(concreto, 0.3), x + 4, topo - 14, 4, 20);
          ret(c("#5a88a8"), x - 4, topo - 11, 7, 3);
        }
        for (let x = de + 10; x < ate; x += 40) {
          ret(c("#5a5a64"), x, topo - 8, 1, 8);
          // Posts are drawn at any hour; the lamp and its glow are skipped by day.
          if (!Pal.ehNoite) continue;
          ret("#fff0c0", x, topo - 8, 2, 1);
          luzes?.push({ x, y: topo - 8, tipo: "glow", cor: "#ffd890", r: 9 });
        }
      },
    },
    { nevoa: [Pal.nevoa, 0.06, 0.2] },
  ]);
}

/** Water that shoots out under one gate. */
function vertedouro({ c, ret }: Pincel, r: () => number, x: number, y: number, h: number): void {
  ret(c("#5a6068"), x, y, 20, 9);
  ret(c("#e0a030"), x + 1, y, 18, 2);
  for (let yy = y + 9; yy < h; yy++) {
    // The jet widens by one pixel a side for about every 22 rows. With y = 60 and h = 150 it
    // leaves 20 px wide and is 28 px wide at the last row. The flecks are drawn from a range one
    // less than that width, so they stay inside the water.
    const sobra = Math.round((yy - y) / 22);
    ret(c("#dcecf2"), x - sobra, yy, 20 + 2 * sobra, 1);
    for (let k = 0; k < 3; k++)
      ret(c(k ? "#a8ccdc" : "#ffffff"), x - sobra + Math.floor((19 + 2 * sobra) * r()), yy, 1, 1);
  }
}

/** Columns of the pylons; the last span goes on into the next tile. */
const TORRES = [70, 326, 582, 838];
/**
 * Each arm is its row and its half length. Pylons and wires both read this table, so an arm moved
 * here takes its wires along.
 */
const BRACOS = [
  [12, 15],
  [26, 20],
  [40, 15],
] as const;

function torre({ c, ret }: Pincel, x: number, h: number): void {
  const aco = c("#6a7484");
  const claro = c("#98a4b4");
  for (let y = 0; y < h; y++) {
    // Straight for the first 50 rows, then a pixel wider on each side for every 9 rows; a pylon
    // 112 px high ends with a half width of 10.
    const meia = y < 50 ? 3 : 3 + Math.round((y - 50) / 9);
    ret(claro, x - meia, y, 1, 1);
    ret(aco, x + meia, y, 1, 1);
    // Sweeps from the left leg to just short of the right one and starts again; with its mirror
    // image this gives the crossed lattice. The half width is at least 3, so the remainder never
    // divides by zero.
    const t = (y % (2 * meia)) - meia;
    ret(aco, x + t, y, 1, 1);
    ret(aco, x - t, y, 1, 1);
  }
  for (const [y, w] of BRACOS) {
    for (let k = 0; k < w; k++) {
      // The upper edge of an arm slopes from row y at the mast to y + 4 at the tip, where it meets
      // the level bar below.
      ret(aco, x - k, y - Math.round((4 * (w - k)) / w) + 4, 1, 1);
      ret(aco, x + k, y - Math.round((4 * (w - k)) / w) + 4, 1, 1);
    }
    ret(claro, x - w, y + 4, 2 * w, 1);
    // The insulators fill rows y + 5 to y + 8 at both tips. The wires in linhas start at y + 9 and
    // at the same two offsets, -w and w - 1, so they hang directly beneath.
    for (const bx of [x - w, x + w - 1]) ret(c("#c8e0e8"), bx, y + 5, 1, 4);
  }
}

/** Transformers with their insulators; at night they hum in blue. */
function subestacao({ c, ret }: Pincel, noite: boolean, x: number, base: number, luzes: LuzCena[] | null): void {
  for (let k = 0; k < 5; k++) {
    const tx = x + 24 * k;
    ret(c("#7a8a94"), tx, base - 14, 16, 14);
    ret(c("#98a8b0"), tx, base - 14, 16, 2);
    for (let j = 2; j < 16; j += 3) ret(c("#5a6a74"), tx + j, base - 11, 1, 9);
    for (const dx of [3, 8, 13]) {
      ret(c("#b86a3a"), tx + dx, base - 21, 1, 7);
      ret(c("#e8dcc8"), tx + dx - 1, base - 20, 3, 1);
      ret(c("#e8dcc8"), tx + dx - 1, base - 17, 3, 1);
    }
    // Sparks and glow appear at night over the first, third and fifth transformer.
    if (!noite || k % 2) continue;
    for (const [dx, dy] of [
      [3, 0],
      [4, -2],
      [5, 1],
      [6, -1],
      [7, -3],
      [8, 0],
    ])
      ret("#d0f0ff", tx + dx, base - 22 + dy, 1, 2);
    luzes?.push({ x: tx + 6, y: base - 22, tipo: "glow", cor: "#60b8ff", r: 20 });
  }
}

/** High-voltage lines over the village. */
function linhas(Pal: PaletaCena): PinturaEmPartes {
  const h = 138;
  const alt = ondulado(P, 34, [2, 4, 1], [5, 2, 0]);
  return camadaCen(P, h, [
    {
      seed: 53,
      pinta(g, r, luzes) {
        const p = pincelCen(g, Pal);
        terreno(p, P, h, alt, p.c("#5a8a44"), p.c("#7aaa58"));
        // No step in the header: each branch moves x on, by 14 px after a tree and by the house's
        // returned width plus up to 11 px after a house.
        for (let x = 10; x < P - 10; ) {
          const base = h - Math.round(alt(x)) + 6 + Math.floor(6 * r());
          const tipo = r();
          if (tipo < 0.35) {
            mangueira(p, r, x + 4, base, 14 + Math.floor(10 * r()));
            x += 14;
          } else x += casinha(p, r, x, base, Pal.ehNoite) + Math.floor(12 * r());
        }
        igreja(p, 640, h - 26, 1, Pal.ehNoite);
        subestacao(p, Pal.ehNoite, 396, h - 22, luzes);
        for (const [i, a] of TORRES.entries()) {
          // After the last pylon the first one is used again, one tile further on: 70 + 1024 =
          // 1094. That is 256 px from 838, the same as the other spans, so the wires can line up
          // where the tile repeats.
          const b = TORRES[i + 1] ?? TORRES[0] + P;
          for (const [y, w] of BRACOS)
            for (const lado of [-w, w - 1])
              fioCen(g, a + lado, y + 9, b + lado, y + 9, 16, rgbaCor(p.c("#2a3040"), 0.8));
        }
        // Pylons go on after the wires, so the masts stand in front of them.
        for (const x of TORRES) torre(p, x, h - 26);
        // The column also serves as the phase, which gives each of the lamps a different value.
        for (const x of TORRES) luzes?.push({ x, y: 0, tipo: "pisca", cor: "#ff3020", r: 5, fase: x });
      },
    },
    { nevoa: [Pal.nevoa, 0.1, 0.2] },
  ]);
}

/** Vila Faísca: a village that lives on the power plant. */
export function* represa(Pal: PaletaCena): Generator<Camada | null> {
  const longe = yield* morrosCen(Pal, 27, {
    h: 110,
    cor1: "#6a8aa0",
    cor2: "#4a7a70",
    topo: "#62967e",
    base1: 74,
    amp1: 16,
    base2: 44,
  });
  yield cam_(0.02, 62, longe);
  yield cam_(0.045, 36, yield* barragem(Pal));
  yield cam_(0.1, 26, yield* linhas(Pal));
}

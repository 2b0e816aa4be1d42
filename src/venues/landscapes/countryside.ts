/*
 * Builds the countryside from two paintings, yielded in the order hills, farm. The hills are
 * terrain covered with crop plots, and both follow the same height function, which gives the
 * ground's height above the lower edge for a column. The farm is painted from back to front on a
 * fixed base row, so later calls cover earlier ones. Random draws come from one r per step, which
 * makes the order of calls part of the picture.
 */
import { pxDisco, type Pincel, pincelCen, modoDaRua, claCor, escCor, type PaletaCena } from "../../shell";
import { camadaCen } from "../layers";
import { cam_ } from "../scenery";
import type { Camada, PinturaEmPartes } from "../scenery-records";
import { type Altura, ondulado, terreno } from "./ground";
import { ipeRoxo, mangueira } from "./trees";
import { casinha, igreja } from "./village";

const P = 1024;
const ROCAS = ["#7aa848", "#c8b450", "#5a8a3c", "#a8784a", "#94b84e", "#d8c468"];

/** Rows of crops that lie one above the other on a slope, and how high each is, px. */
const DEGRAUS = 3;
const DEGRAU = 20;

/** Hills cut into fields: every plot has its own crop, ploughed up the slope or along it. */
function lavouras({ g, c, ret }: Pincel, r: () => number, h: number, alt: Altura, largura: number): void {
  // Plots per row: 16 for a width of 64 and 8 for 128. Both widths divide 1024 exactly, so the
  // plot pattern closes on itself at the tile's edge; another width could cut a plot short there.
  const n = Math.round(P / largura);
  const talhoes = Array.from({ length: n * DEGRAUS }, (_, i) => {
    const cor = c(ROCAS[Math.floor(ROCAS.length * r())]);
    return { cor, sulco: escCor(cor, 0.14), emPe: i % 2 === 0 };
  });
  for (let x = 0; x < P; x++) {
    const topo = h - Math.round(alt(x)) + 1;
    for (let k = 0; k < DEGRAUS; k++) {
      // The hedges lean: plots further down begin further to the left.
      const { cor, sulco, emPe } = talhoes[k * n + (Math.floor((x + 31 * k + 12) / largura) % n)];
      const y = topo + DEGRAU * k;
      // The lowest row of plots reaches down to the edge of the layer, whatever its height; the
      // others are 20 px high.
      const fundo = k === DEGRAUS - 1 ? h - y : DEGRAU;
      // On low ground a row can begin below the layer. With h = 116 and a ground height of 37,
      // topo is 80 and the third row would start at 120, so the column ends there.
      if (fundo <= 0) break;
      // Furrows up the slope take 3 of every 8 columns. Plots ploughed along it get one dot per
      // column every 4 px, and these join into lines that follow the hill.
      ret(emPe && x % 8 < 3 ? sulco : cor, x, y, 1, fundo);
      if (!emPe) for (let d = 2; d < fundo; d += 4) ret(sulco, x, y + d, 1, 1);
    }
  }
  for (let k = 0; k < DEGRAUS; k++)
    for (let i = 0; i < n; i++)
      for (let d = 2; d < DEGRAU; d += 5) {
        // Solves the plot formula above for the column where plot i begins, so the hedges sit on
        // the borders. Adding P wraps negative results: for i = 0 and k = 2 the sum is -74, which
        // becomes column 950, and (950 + 62 + 12) / 64 = 16 is indeed a border. The 31 and 12 must
        // match in both places.
        const x = (i * largura - 31 * k - 12 + P) % P;
        pxDisco(g, x, h - Math.round(alt(x)) + DEGRAU * k + d, 2, c("#2f5a32"));
      }
}

function colinas(Pal: PaletaCena): PinturaEmPartes {
  const h = 116;
  const longe = ondulado(P, 78, [1, 10, 0.6], [3, 8, 2]);
  const perto = ondulado(P, 54, [2, 13, 2.4], [5, 4, 1]);
  const colina = (seed: number, alt: Altura, largura: number) => ({
    seed,
    semEmenda: true,
    pinta(g: Pincel["g"], r: () => number): void {
      const p = pincelCen(g, Pal);
      terreno(p, P, h, alt, p.c("#7aa848"), p.c("#a8cc70"));
      lavouras(p, r, h, alt, largura);
    },
  });
  // The stronger haze is listed between the two hills and the weaker one after both, so the order
  // of the steps is what sets them apart in depth.
  return camadaCen(P, h, [
    colina(27, longe, 64),
    { nevoa: [Pal.nevoa, 0.4, 0.56] },
    colina(28, perto, 128),
    { nevoa: [Pal.nevoa, 0.12, 0.3] },
  ]);
}

function silo({ c, ret }: Pincel, x: number, base: number, w: number, alto: number): void {
  const zinco = c("#d0d4d8");
  ret(zinco, x, base - alto, w, alto);
  ret(claCor(zinco, 0.4), x + 2, base - alto, 2, alto);
  ret(escCor(zinco, 0.3), x + w - 5, base - alto, 5, alto);
  for (let y = base - alto + 4; y < base; y += 5) ret(escCor(zinco, 0.14), x, y, w, 1);
  // Pointed cap of seven rows that widens evenly; for w = 22 it goes from 3 px to the full 22.
  for (let j = 0; j < 7; j++)
    ret(
      j < 5 ? zinco : escCor(zinco, 0.2),
      x + Math.round((w / 2) * (1 - (j + 1) / 7)),
      base - alto - 7 + j,
      Math.round((w * (j + 1)) / 7),
      1,
    );
}

function celeiro({ c, ret }: Pincel, x: number, base: number): void {
  const tabua = c("#b03a2c");
  ret(tabua, x, base - 20, 40, 20);
  for (let k = 3; k < 40; k += 4) ret(escCor(tabua, 0.16), x + k, base - 20, 1, 20);
  for (let j = 0; j < 13; j++) {
    // Roof with a break: six steep rows grow by 2 px a side, then the lower part flattens out from
    // 20 to 22, which overhangs the 40 px wall by 2 px on each side.
    const meia = j < 6 ? 8 + 2 * j : 20 + Math.round((j - 6) / 3);
    ret(c(j < 6 ? "#8a929a" : "#7a828a"), x + 20 - meia, base - 33 + j, 2 * meia, 1);
  }
  ret(c("#f2f0e8"), x + 12, base - 14, 16, 14);
  ret(tabua, x + 13, base - 13, 14, 13);
  for (let k = 0; k < 13; k++) {
    ret(c("#f2f0e8"), x + 13 + k, base - 13 + k, 1, 1);
    ret(c("#f2f0e8"), x + 26 - k, base - 13 + k, 1, 1);
  }
}

/** The wind pump that fills the trough. */
function catavento({ c, ret }: Pincel, x: number, base: number): void {
  const aco = c("#8a929a");
  const alto = 54;
  for (let y = 0; y < alto; y++) {
    // The legs meet at the top and stand 6 px either side of the centre at the foot, with a
    // crossbar every 9 rows.
    const meia = Math.round(y / 9);
    ret(aco, x - meia, base - alto + y, 1, 1);
    ret(escCor(aco, 0.3), x + meia, base - alto + y, 1, 1);
    if (y % 9 === 0) ret(aco, x - meia, base - alto + y, 2 * meia + 1, 1);
  }
  for (let k = 0; k < 12; k++) {
    const a = (k * Math.PI) / 6;
    for (let i = 3; i < 11; i++)
      ret(
        c(i > 4 ? "#e8ecf0" : "#8a929a"),
        Math.round(x + i * Math.cos(a)),
        Math.round(base - alto + i * Math.sin(a)),
        1,
        1,
      );
  }
  ret(c("#c8302a"), x + 8, base - alto - 2, 12, 5);
}

/** White zebu with the hump on its back. */
function boi({ c, ret }: Pincel, x: number, base: number, vira: boolean): void {
  const pelo = c("#f0ece0");
  // The head sits outside the body, 3 px before it or right behind its tenth pixel; hump and eye
  // choose their side by the same flag.
  const cabeca = vira ? x - 3 : x + 10;
  ret(pelo, x, base - 8, 11, 5);
  ret(pelo, vira ? x + 1 : x + 7, base - 10, 3, 2);
  ret(pelo, cabeca, base - 9, 4, 3);
  ret(c("#8a8478"), x, base - 4, 11, 1);
  for (const dx of [0, 2, 8, 10]) ret(c("#c8c0b0"), x + dx, base - 3, 1, 3);
  ret(c("#3a342e"), vira ? cabeca : cabeca + 3, base - 8, 1, 1);
}

/** Farm, village church and pasture behind the paddock. */
function fazenda(Pal: PaletaCena): PinturaEmPartes {
  const h = 104;
  const base = h - 42;
  return camadaCen(P, h, [
    {
      seed: 41,
      pinta(g, r) {
        const p = pincelCen(g, Pal);
        const noite = Pal.ehNoite;
        p.ret(p.c("#6aa044"), 0, base - 3, P, h);
        p.ret(p.c("#8ac05a"), 0, base - 3, P, 1);
        for (let x = 26; x < P; x += 60 + Math.floor(90 * r()))
          (r() < 0.4 ? ipeRoxo : mangueira)(p, r, x, base + 2, 24 + Math.floor(16 * r()));
        for (const [x, w, alto] of [
          [300, 22, 46],
          [324, 22, 52],
          [348, 18, 38],
          [850, 22, 48],
        ])
          silo(p, x, base, w, alto);
        const aceso = pincelCen(g, Pal, modoDaRua(Pal));
        celeiro(aceso, 376, base + 2);
        catavento(p, 446, base + 2);
        igreja(aceso, 560, base + 2, 2, noite);
        // The loop has no step of its own: casinha's return value plus 2 px moves x on, so that
        // value must stay positive or the loop would not end.
        for (let x = 600; x < 720; ) x += casinha(aceso, r, x, base + 2 + Math.floor(3 * r()), noite) + 2;
        celeiro(aceso, 880, base + 2);
        for (let x = 40; x < P; x += 24 + Math.floor(46 * r()))
          if (x < 290 || x > 740) boi(p, x, base + 12 + Math.floor(6 * r()), r() < 0.5);
        // The fence comes after the cattle so that its posts and rails pass in front of them.
        for (let x = 0; x < P; x += 16) p.ret(p.c("#8a6a44"), x, base + 12, 2, 9);
        for (const y of [base + 14, base + 18]) p.ret(p.c("#a88458"), 0, y, P, 1);
      },
    },
    { nevoa: [Pal.nevoa, 0.08, 0.18] },
  ]);
}

/** The countryside: fields in patches, silos, the church and white cattle. */
export function* roca(Pal: PaletaCena): Generator<Camada | null> {
  yield cam_(0.03, 58, yield* colinas(Pal));
  yield cam_(0.09, 70, yield* fazenda(Pal));
}

/*
 * Paints a harbour in four layers, yielded from the horizon to the quay: islands, sea, the bay
 * with its ships and lighthouse, and the quay with cranes and palms. Each yield first runs the
 * painter in its argument to the end, then hands out the finished layer. Nothing here is animated
 * by frames; movement is left to the blinking lights on the cranes. Within a layer, later calls
 * paint over earlier ones, and random choices come from the r given to that part, so the order of
 * calls fixes both what is hidden and what is drawn.
 */
import { pxDisco, type Pincel, pincelCen, modoDaRua, sorteia, claCor, escCor, type PaletaCena } from "../../shell";
import { conteinerCen } from "../street/containers";
import { morrosCen, type OpcoesMorros } from "../horizon/hills";
import { camadaCen } from "../layers";
import { cam_ } from "../scenery";
import type { Camada, LuzCena, PinturaEmPartes } from "../scenery-records";
import { marCen } from "../horizon/sea";
import { coqueiro } from "./trees";

const P = 1024;
/**
 * Shared by the load of the ships and the stacks on the quay.
 */
const CAIXAS = ["#a0402a", "#2a5a9a", "#2a7a4a", "#d0702a", "#d8d8d8", "#d8a828", "#3a8a9a"];

const ILHAS: OpcoesMorros = {
  h: 40,
  cor1: "#8aa2ae",
  cor2: "#7894a0",
  topo: "#8eaab0",
  base1: 14,
  amp1: 9,
  base2: 8,
  amp2: 6,
};

/** A container ship under way; (x, y) is its stern at the water line. */
function navio({ c, ret }: Pincel, r: () => number, x: number, y: number, w: number, noite: boolean): void {
  const casco = c("#b8382c");
  for (let j = 0; j < 9; j++) {
    // The bow leans forward: the top row reaches 7 px past x + w and the bottom row 0. The stern
    // slants in by up to 3 px, and the width subtracts the same shift so that it does not move the
    // bow.
    const proa = Math.round((8 - j) * 0.9);
    ret(
      j > 6 ? c("#3a2a34") : j < 2 ? c("#1f2a3a") : casco,
      x + Math.round(j / 3),
      y - 9 + j,
      w + proa - Math.round(j / 3),
      1,
    );
  }
  // Starts at 18 to leave room for the bridge, which ends at x + 15. Boxes are 7 px wide in steps
  // of 8, so a dark gap of one pixel parts the stacks.
  for (let k = 18; k < w - 10; k += 8) {
    const pilha = 2 + Math.floor(4 * r());
    for (let j = 0; j < pilha; j++) {
      const caixa = c(sorteia(r, CAIXAS));
      // The lowest box ends at y - 9, just where the hull begins. Higher ones follow in steps of
      // their own height, 4 px.
      ret(caixa, x + k, y - 13 - 4 * j, 7, 4);
      ret(escCor(caixa, 0.25), x + k, y - 10 - 4 * j, 7, 1);
    }
  }
  ret(c("#f0f0ec"), x + 3, y - 29, 12, 20);
  ret(escCor(c("#f0f0ec"), 0.2), x + 12, y - 29, 3, 20);
  for (let j = 0; j < 4; j++) ret(noite ? "#ffe0a0" : c("#3a4a5a"), x + 4, y - 27 + 4 * j, 8, 1);
  ret(c("#d8682c"), x + 5, y - 36, 5, 7);
  ret(c("#14131c"), x + 5, y - 36, 5, 2);
}

/** A fishing boat with its nets up. */
function barco({ c, ret }: Pincel, x: number, y: number, cor: string): void {
  for (let j = 0; j < 4; j++) ret(c(j ? cor : "#f0f0ec"), x + j, y - 4 + j, 20 - 2 * j, 1);
  ret(c("#f0f0ec"), x + 4, y - 9, 6, 5);
  ret(c("#3a5a7a"), x + 5, y - 8, 4, 2);
  ret(c("#4a3a30"), x + 13, y - 15, 1, 11);
  for (let k = 0; k < 6; k++) ret(c("#4a3a30"), x + 13 + k, y - 15 + 2 * k, 1, 1);
}

/** The lighthouse on its rock. */
function farol({ g, c, ret }: Pincel, x: number, y: number, noite: boolean, luzes: LuzCena[] | null): void {
  for (const [dx, raio] of [
    [-14, 6],
    [-5, 8],
    [6, 9],
    [17, 6],
  ]) {
    // The rocks come first so that the foot of the tower stands in front of them. The lighter disc
    // is smaller and moved up and left, which leaves a dark rim at the lower right.
    pxDisco(g, x + dx, y, raio, c("#5a5450"));
    pxDisco(g, x + dx - 1, y - 1, raio - 3, c("#7a726a"));
  }
  for (let j = 0; j < 44; j++) {
    // Widens the tower from 8 px at the top to 12 at the foot, one pixel on either side every 15
    // rows.
    const meia = 4 + Math.floor(j / 15);
    const faixa = c(Math.floor(j / 9) % 2 ? "#c8302a" : "#f4f0e4");
    ret(faixa, x - meia, y - 50 + j, 2 * meia, 1);
    ret(escCor(faixa, 0.26), x + meia - 3, y - 50 + j, 3, 1);
  }
  ret(c("#2a2a34"), x - 6, y - 52, 12, 2);
  ret(noite ? "#fff8d0" : c("#b8d8e0"), x - 3, y - 58, 6, 6);
  for (let j = 0; j < 4; j++) ret(c("#c8302a"), x - 1 - j, y - 62 + j, 2 + 2 * j, 1);
  if (noite) luzes?.push({ x, y: y - 55, tipo: "glow", cor: "#fff0b0", r: 44 });
}

function enseada(Pal: PaletaCena): PinturaEmPartes {
  const h = 88;
  return camadaCen(P, h, [
    {
      seed: 35,
      pinta(g, r, luzes) {
        const p = pincelCen(g, Pal);
        // The ships take all their random numbers from one r, so swapping these two calls or
        // changing the width of the first also changes the load of the second.
        navio(p, r, 560, 40, 150, Pal.ehNoite);
        navio(p, r, 60, 36, 96, Pal.ehNoite);
        barco(p, 260, 56, "#2a7a9a");
        barco(p, 480, 64, "#d8a828");
        barco(p, 860, 58, "#c8302a");
        farol(p, 372, 74, Pal.ehNoite, luzes);
      },
    },
    { nevoa: [Pal.nevoa, 0.16, 0.24] },
  ]);
}

/** Gantry crane over the quay: four legs, a boom towards the sea and a box on its way down. */
function portico(
  { c, ret }: Pincel,
  x: number,
  base: number,
  cor: string,
  caixa: string,
  luzes: LuzCena[] | null,
): void {
  const tinta = c(cor);
  const escura = escCor(tinta, 0.35);
  // All parts of the crane hang from this row, so a new height here moves boom, mast and load
  // together.
  const topo = base - 74;
  for (const [dx, t] of [
    [0, tinta],
    [8, escura],
    [34, tinta],
    [42, escura],
  ] as const)
    ret(t, x + dx, topo, 3, base - topo);
  for (const y of [topo + 24, base - 22]) ret(tinta, x, y, 45, 3);
  for (let k = 0; k < 30; k++) ret(escura, x + 3 + k, topo + 27 + k, 2, 1);
  ret(tinta, x - 58, topo, 122, 4);
  ret(escura, x - 58, topo + 4, 122, 1);
  ret(tinta, x + 20, topo - 24, 3, 24);
  // The two stays run down from the mast to the boom. After 24 rows they are at x - 51 and x + 59,
  // inside the boom's span from x - 58 to x + 64.
  for (let k = 0; k < 24; k++) {
    ret(escura, x + 20 - Math.round(k * 3.1), topo - 24 + k, 2, 1);
    ret(escura, x + 22 + Math.round(k * 1.6), topo - 24 + k, 1, 1);
  }
  ret(c("#e8e8ec"), x - 30, topo + 5, 7, 5);
  // The ropes are 22 px long and end right above the box at topo + 27. Lengthen them and the box
  // must go down by as much.
  ret(c("#2a2a34"), x - 34, topo + 5, 1, 22);
  ret(c("#2a2a34"), x - 20, topo + 5, 1, 22);
  ret(c(caixa), x - 38, topo + 27, 22, 9);
  ret(claCor(c(caixa), 0.25), x - 38, topo + 27, 22, 1);
  for (const [lx, ly] of [
    [x + 21, topo - 25],
    [x - 57, topo - 1],
  ])
    luzes?.push({ x: lx, y: ly, tipo: "pisca", cor: "#ff3020", r: 5, fase: x });
}

/** The quay with its cranes, and palms along it. */
function cais(Pal: PaletaCena): PinturaEmPartes {
  const h = 140;
  const chao = h - 42;
  return camadaCen(P, h, [
    {
      seed: 41,
      pinta(g, r, luzes) {
        const p = pincelCen(g, Pal);
        const aceso = pincelCen(g, Pal, modoDaRua(Pal));
        portico(aceso, 160, chao, "#d8482c", "#2a5a9a", luzes);
        portico(aceso, 690, chao, "#2a7ac8", "#d8a828", luzes);
        portico(aceso, 860, chao, "#2a7ac8", "#a0402a", luzes);
        p.ret(p.c("#b8b0a0"), 0, chao, P, 42);
        p.ret(p.c("#d8d0bc"), 0, chao, P, 2);
        for (let x = 6; x < P - 30; x += 27) {
          // Between 330 and 560 no box is stacked and r is not called, so moving these limits also
          // changes the stacks and palms that follow.
          const pilha = x > 330 && x < 560 ? 0 : Math.floor(3 * r());
          for (let k = 0; k < pilha; k++)
            conteinerCen(aceso, x, chao - 12 - 15 * k, 26, aceso.c(sorteia(r, CAIXAS)), k % 2 === 0);
        }
        // Palms are painted last and their feet stand 8 px below the edge of the quay, in front of
        // the boxes.
        for (let x = 26; x < P; x += 34 + Math.floor(50 * r())) coqueiro(p, r, x, chao + 8, 34 + Math.floor(22 * r()));
        if (Pal.ehNoite)
          for (const x of [180, 420, 640, 900]) luzes?.push({ x, y: chao - 14, tipo: "glow", cor: "#ffb060", r: 22 });
      },
    },
    { nevoa: [Pal.nevoa, 0.08, 0.16] },
  ]);
}

/** Porto Maresia: ships, the lighthouse and the cranes of the quay. */
export function* mar(Pal: PaletaCena): Generator<Camada | null> {
  yield cam_(0.025, 54, yield* morrosCen(Pal, 27, ILHAS));
  yield cam_(0.045, 84, yield* marCen(Pal, 31));
  yield cam_(0.06, 66, yield* enseada(Pal));
  yield cam_(0.1, 38, yield* cais(Pal));
}

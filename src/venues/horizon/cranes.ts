/*
 * Paints a construction skyline: two cranes, then two groups of three silos, with haze listed
 * after them. One random generator runs through all of them in that order, so an extra draw in a
 * crane changes everything painted later. The cranes also add their blinking warning lamps when a
 * light list is given.
 */
import { type Pincel, pincelCen, escCor, type PaletaCena } from "../../shell";
import { camadaCen } from "../layers";
import type { LuzCena, PinturaEmPartes } from "../scenery-records";

const P = 1024;
const H = 176;

function grua({ c, ret }: Pincel, r: () => number, base: number, luzes: LuzCena[] | null): void {
  const amarelo = c("#d8a028");
  const escuro = escCor(amarelo, 0.35);
  const x = base + Math.floor(80 * r());
  const topo = 30 + Math.floor(30 * r());
  const direita = r() < 0.5;
  const L = 110 + Math.floor(50 * r());

  for (const px of [x, x + 5]) ret(escuro, px, topo, 1, H - topo);
  for (let y = topo; y < H; y += 6) {
    ret(amarelo, x, y, 6, 1);
    for (let k = 0; k < 6; k++) ret(amarelo, x + k, y + k, 1, 1);
  }

  // With x = 700 and L = 120 the jib covers 700 to 819 facing right and 586 to 705 facing left, so
  // both ways it includes the mast's 6 px.
  const lanca = direita ? x : x - L + 6;
  for (const y of [topo - 2, topo + 2]) ret(amarelo, lanca, y, L, 1);
  for (let k = 0; k < L; k += 5) ret(amarelo, direita ? x + k : x + 5 - k, topo - 2, 1, 5);
  ret(amarelo, direita ? x - 32 : x + 6, topo - 1, 32, 3);
  ret(c("#8a8a90"), direita ? x - 32 : x + 28, topo + 2, 8, 6);
  ret(amarelo, x - 1, topo - 14, 8, 12);
  ret(escuro, x + 2, topo - 26, 1, 12);

  const gancho = x + (direita ? 1 : -1) * Math.floor(0.7 * L);
  ret(c("#2a2a30"), gancho, topo + 3, 1, 40);
  ret(c("#2a2a30"), gancho - 2, topo + 43, 5, 3);

  // Drawn before the optional push on purpose: with a null list the push skips its arguments, and
  // draws made there would shift the numbers for the next crane and the silos.
  const fases = [6.28 * r(), 6.28 * r()];
  const ponta = direita ? x + L - 1 : x - L + 7;
  luzes?.push(
    { x: x + 2, y: topo - 27, tipo: "pisca", cor: "#ff3020", r: 5, fase: fases[0] },
    { x: ponta, y: topo - 2, tipo: "pisca", cor: "#ff3020", r: 4, fase: fases[1] },
  );
}

function silo({ c, ret }: Pincel, r: () => number, x: number): void {
  const cor = c("#c8c8cc");
  const alt = 60 + Math.floor(16 * r());
  const topo = H - alt;
  ret(cor, x, topo, 18, alt);
  for (let y = topo + 6; y < H; y += 8) ret(escCor(cor, 0.15), x, y, 18, 1);
  ret(escCor(cor, 0.3), x + 12, topo, 6, alt);
  // The cap widens from 8 px to the full 18 px in six rows, growing 1 px on each side.
  for (let j = 0; j < 6; j++) ret(cor, x + 5 - j, topo - 6 + j, 8 + 2 * j, 1);
}

/** Tower cranes over groups of silos. */
export function guindastesCen(Pal: PaletaCena, seed: number): PinturaEmPartes {
  return camadaCen(P, H, [
    {
      seed,
      pinta(g, r, luzes) {
        const p = pincelCen(g, Pal);
        for (const base of [120, 640]) grua(p, r, base, luzes);
        for (const x of [400, 880]) for (let k = 0; k < 3; k++) silo(p, r, x + 22 * k);
      },
    },
    { nevoa: [Pal.nevoa, 0.24, 0.36] },
  ]);
}

/*
 * Paints a container yard as one layer, walking from left to right and putting either a forklift
 * with pallets or a stack of one to three boxes at each stop. Choices come from r in a fixed
 * order, so adding or moving a draw shifts the later ones. A haze setting follows the painting in
 * the list given to the layer.
 */
import {
  pxDisco,
  pxText,
  modoDaRua,
  type Pincel,
  pincelCen,
  sorteia,
  claCor,
  escCor,
  type PaletaCena,
} from "../../shell";
import { camadaCen } from "../layers";
import type { PinturaEmPartes } from "../scenery-records";

const P = 1024;
const H = 68;

const CORES = ["#a0402a", "#2a5a9a", "#2a7a4a", "#d0702a", "#808890", "#d8d8d8", "#7a2a3a", "#d8a828", "#3a8a9a"];
const NOMES = [
  "MARE ALTA",
  "TUCANO",
  "PEDRA ALTA",
  "CAPIVARA",
  "SABIA",
  "SERRA AZUL",
  "JACARE",
  "RIO VERDE",
  "TROPICAL",
  "IPE LOG",
];

function empilhadeira({ g, c, ret }: Pincel, x: number): void {
  ret(c("#e0b020"), x + 4, 54, 14, 9);
  ret(c("#2a2a30"), x + 18, 44, 2, 20);
  ret(c("#2a2a30"), x + 20, 62, 8, 1);
  for (const cx of [x + 7, x + 15]) pxDisco(g, cx, 64, 3, c("#1a1a1e"));
  for (let k = 0; k < 3; k++) ret(c("#a87a4a"), x + 34, 65 - 3 * k, 20, 2);
}

/** A steel box, 15 px tall: corrugated, with its door bars on one end. */
export function conteinerCen(
  { ret }: Pincel,
  x: number,
  y: number,
  w: number,
  cor: string,
  portaADireita: boolean,
): void {
  // Order matters: the ribs darken every second column, then the top light, the bottom shadow and
  // the door bars go over them.
  ret(cor, x, y, w, 15);
  for (let xx = x + 1; xx < x + w; xx += 2) ret(escCor(cor, 0.25), xx, y + 1, 1, 13);
  ret(claCor(cor, 0.25), x, y, w, 1);
  ret(escCor(cor, 0.45), x, y + 14, w, 1);
  for (const dx of portaADireita ? [w - 6, w - 3] : [1, 4]) ret(escCor(cor, 0.5), x + dx, y + 2, 1, 11);
}

/** Stacks of shipping containers. */
export function conteinersCen(Pal: PaletaCena, seed: number): PinturaEmPartes {
  return camadaCen(P, H, [
    {
      seed,
      pinta(g, r) {
        const p = pincelCen(g, Pal, modoDaRua(Pal));
        // A random start, then one step per printed name, so ten labels pass before a name comes
        // back.
        let nome = Math.floor(NOMES.length * r());
        for (let x = 0; x < P; ) {
          if (r() < 0.16) {
            empilhadeira(p, x);
            x += 62;
            continue;
          }
          const w = r() < 0.6 ? 64 : 32;
          const andares = 1 + Math.floor(3 * r());
          for (let k = 0; k < andares; k++) {
            // Boxes are 15 px tall on a 16 px pitch, which leaves a one-pixel gap: three floors
            // start at rows 52, 36 and 20.
            const y = H - 16 * (k + 1);
            const cor = p.c(sorteia(r, CORES));
            conteinerCen(p, x, y, w, cor, r() < 0.5);
            if (w === 64 && r() < 0.6)
              pxText(g, NOMES[nome++ % NOMES.length], x + 32, y + 5, claCor(cor, 0.55), 1, "center");
          }
          x += w;
          if (r() < 0.4) x += 2 + Math.floor(18 * r());
        }
      },
    },
    { nevoa: [Pal.nevoa, 0.03, 0.08] },
  ]);
}

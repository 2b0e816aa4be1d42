/*
 * Builds the heap of scrap from back to front: the mound with its specks, a door and a radiator,
 * loose parts, two wheels, and a pallet before them. `monteDeSucata` picks one light for the heap
 * and passes it on as `C`, while the pallet samples its own. The specks alone draw from `R`, so
 * the other parts can change without shifting later random painting.
 */
import { pxAnel, pxDisco, sorteia } from "../../shell";
import { curva, type Ponto, poligono, pxR, pxRets, traco } from "../art";
import type { CenaDoDesmanche, Cor } from "./light";
import { rodaEmPe } from "./tyres";

const SUCATA = ["#6a5a52", "#2a2228", "#7a6a5a", "#5a6068", "#8a4a24"];

/**
 * Two curves that meet at `alto`, both with their foot on the ground at y 200, form the closed
 * outline of the mound.
 */
const monte = (de: number, c1: Ponto, alto: Ponto, c2: Ponto, ate: number): Ponto[] => [
  ...curva([de, 200], c1, alto),
  ...curva(alto, c2, [ate, 200]),
];

function terraDeSucata({ g, R }: CenaDoDesmanche, C: Cor): void {
  poligono(g, "#0a0a0e", monte(352, [370, 146], [404, 142], [438, 146], 456));
  poligono(g, C("#4a3e3a"), monte(354, [371, 148], [404, 144], [436, 148], 454));
  for (let i = 0; i < 70; i++) {
    const a = R();
    // Keeps the specks under the mound's curve: the upper limit is 146 in the middle (`a` = 0.5),
    // 158.5 at a quarter and 196 at the ends.
    const topo = 146 + 50 * (2 * Math.abs(a - 0.5)) ** 2;
    const y = Math.round(topo + R() * (200 - topo));
    const w = 1 + Math.round(R());
    pxR(g, Math.round(360 + 90 * a), y, w, 1, C(sorteia(R, SUCATA)));
  }
}

function portaDeCarro({ g }: CenaDoDesmanche, C: Cor): void {
  poligono(g, "#0a0a0e", [
    [367, 168],
    [372, 145],
    [398, 141],
    [399, 166],
  ]);
  poligono(g, C("#3c5f86"), [
    [368, 167],
    [373, 146],
    [397, 142],
    [398, 165],
  ]);
  poligono(g, "#121218", [
    [374, 154],
    [376, 148],
    [394, 145],
    [395, 152],
  ]);
  pxR(g, 390, 156, 4, 1, C("#9ab0c8"));
}

function radiador({ g }: CenaDoDesmanche, C: Cor): void {
  pxR(g, 400, 146, 24, 18, "#0a0a0e");
  pxR(g, 401, 147, 22, 16, C("#6a7078"));
  for (let x = 402; x < 423; x += 2) pxR(g, x, 149, 0.5, 12, C("#3a3e46"));
  pxR(g, 401, 147, 22, 1, C("#a8aeb8"));
}

/** Bumper, exhaust pipe, ribbed block, steering wheel and spring on top of the heap. */
function pecasSoltas({ g }: CenaDoDesmanche, C: Cor): void {
  // A point `dx` along a bar tilted about (404, 168). y grows downwards, so the negative angle
  // lifts the right end: `dx` = 46 gives about (449.7, 162.5).
  const para = (dx: number): Ponto => [404 + dx * Math.cos(-0.12), 168 + dx * Math.sin(-0.12)];
  traco(g, "#0a0a0e", 5, [para(-34), para(46)]);
  // One pixel shorter at both ends and thinner, so the dark stroke stays visible as an outline.
  traco(g, C("#b8bec8"), 3, [para(-33), para(45)]);
  const cano = curva([358, 186], [392, 172], [448, 182], 40);
  traco(g, "#0a0a0e", 4, cano);
  traco(g, C("#7a7e88"), 2, cano);
  pxR(g, 422, 170, 26, 14, "#0a0a0e");
  pxR(g, 423, 171, 24, 12, C("#8a3a2a"));
  for (let x = 425; x < 446; x += 4) pxR(g, x, 172, 1, 10, C("#5a2018"));
  pxAnel(g, 372, 178, 3, 5, "#0a0a0e");
  pxAnel(g, 372, 178, 4, 4, C("#8a8e98"));
  // Five coils, each 2 px lower and 1 px further left, make the spring lean.
  for (let i = 0; i < 5; i++) {
    pxR(g, 447 - i, 159 + 2 * i, 8, 2, "#0a0a0e");
    pxR(g, 448 - i, 160 + 2 * i, 6, 1, C("#9aa0aa"));
  }
}

function cabecotesNoPalete({ g, em }: CenaDoDesmanche): void {
  const P = em(410, 196);
  pxR(g, 396, 192, 40, 8, "#0a0a0e");
  pxR(g, 397, 193, 38, 6, P("#9a7444"));
  for (let x = 399; x < 435; x += 6) pxR(g, x, 195, 3, 4, "#0a0a0e");
  const C = em(410, 186);
  for (const x of [400, 418]) {
    pxRets(
      g,
      [
        [-1, 180, 16, 13, "#0a0a0e"],
        [0, 181, 14, 11, C("#6a707c")],
        [0, 181, 14, 1, C("#a8aeb8")],
      ],
      x,
    );
    // The index becomes a 2 by 2 grid: `i` = 3 lands at `x` + 11, 189.
    for (let i = 0; i < 4; i++) pxDisco(g, x + 3 + 8 * (i % 2), 184 + 5 * Math.floor(i / 2), 1, C("#3a3e48"));
  }
}

export function monteDeSucata(cena: CenaDoDesmanche): void {
  const { g, em } = cena;
  const C = em(400, 190);
  terraDeSucata(cena, C);
  portaDeCarro(cena, C);
  radiador(cena, C);
  pecasSoltas(cena, C);
  rodaEmPe(g, 384, 190, 9, C, "#a8aeb8");
  rodaEmPe(g, 444, 192, 8, C);
  cabecotesNoPalete(cena);
}

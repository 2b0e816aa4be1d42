/*
 * Stacks wrecks and tyres in three piles, from the ground up. The y values interlock: a wreck's
 * `y` plus its height is the shelf or the car top it rests on, so moving one means moving its
 * neighbours. The wrecks and the leaning sheet share the scene's `R`, which makes the order of
 * these calls part of the picture.
 */
import { poligono, pxR, rngCena, tomCor } from "../art";
import type { CenaDoDesmanche } from "./light";
import { textoPintadoDesm } from "./painted-lettering";
import { armacaoDesm } from "./rack";
import { pneuDeitado, rodaEmPe } from "./tyres";
import { carcacaDesm } from "./wreck";

export function pilhaDaEsquerda({ g, R, em }: CenaDoDesmanche): void {
  carcacaDesm(g, R, 20, 172, 118, 26, "#c8c0a8", em(80, 186), { porta: "#3c5f86", quebrado: true });
  // Shelves at 158 and 116 carry the next two wrecks (134 + 24 and 96 + 20). Painted here, the
  // posts stand before the lowest car and behind the upper ones.
  armacaoDesm(g, [14, 76, 138], [158, 116], em(80, 160));
  carcacaDesm(g, R, 22, 134, 112, 24, "#7a3a3a", em(80, 150), { hatch: true, amassado: 0.4, porta: "falta" });
  carcacaDesm(g, R, 30, 96, 96, 20, "#3c6a8a", em(80, 110), { amassado: 1, quebrado: true });
}

export function pilhaDePneus({ g, em }: CenaDoDesmanche): void {
  // A tyre is 7 px high, so steps of 7 leave no gap and the lowest ends at 200. The light is taken
  // at each height: about 0.76 at the bottom, 0.27 at the top.
  for (let i = 0; i < 9; i++) pneuDeitado(g, i === 6 ? 148 : 150 + (i % 2), 193 - 7 * i, 34, em(166, 190 - 7 * i));
  rodaEmPe(g, 147, 188, 11, em(150, 190), "#c8ccd4");
  rodaEmPe(g, 212, 189, 10, em(210, 190));
}

export function pilhaDoMeio(cena: CenaDoDesmanche): void {
  const { g, R, em } = cena;
  carcacaDesm(g, R, 222, 172, 112, 26, "#2f6b48", em(270, 186), { porta: "#c8313a", roda: true });
  carcacaDesm(g, R, 232, 148, 96, 24, "#d8b84a", em(270, 160), { hatch: true, amassado: 0.5, quebrado: true });
  g.save();
  // Turns the car on its roof: y becomes 274 - y, so its box from 126 to 148 maps onto itself and
  // still rests on the car below. Without the restore the signs after it would be mirrored too.
  g.transform(1, 0, 0, -1, 0, 274);
  carcacaDesm(g, R, 244, 126, 80, 22, "#e8e4dc", em(270, 140), { amassado: 0.3 });
  g.restore();
  placaDePromocao(cena);
  chapaEncostada(cena);
}

function placaDePromocao({ g, em }: CenaDoDesmanche): void {
  const C = em(260, 190);
  poligono(g, "#0a0a0e", [
    [232, 199],
    [236, 174],
    [292, 172],
    [294, 199],
  ]);
  poligono(g, C("#c8a070"), [
    [233, 198],
    [237, 175],
    [291, 173],
    [293, 198],
  ]);
  pxR(g, 240, 186, 46, 0.5, C("#a07a48"));
  // Own generators keep the lettering's draws, whose number varies with the translation, out of
  // `R`.
  textoPintadoDesm(g, "PROMOCAO", 264, 177, C("#b3262c"), 1, rngCena(5));
  textoPintadoDesm(g, "LEVE 2 PAGUE 3", 263, 189, C("#14131c"), 1, rngCena(6));
}

function chapaEncostada({ g, R, em }: CenaDoDesmanche): void {
  const C = em(340, 180);
  const cor = C("#8a4e2a");
  poligono(g, "#0a0a0e", [
    [330, 200],
    [342, 150],
    [366, 154],
    [356, 200],
  ]);
  poligono(g, cor, [
    [332, 199],
    [343, 152],
    [364, 155.5],
    [354, 199],
  ]);
  pxR(g, 343, 156, 18, 1, tomCor(cor, 1.3));
  for (let i = 0; i < 8; i++) {
    const x = Math.round(337 + 18 * R());
    pxR(g, x, Math.round(160 + 36 * R()), 2, 1, C("#5a2a10"));
  }
}

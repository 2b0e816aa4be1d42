/*
 * Paints a pole and two stacked octagons, the larger one leaving a pale rim, with the word on top;
 * the light is part of the sprite's key.
 */
import type { Tela } from "../../platform";
import { pxText, pincelCen, type PaletaCena, sprCen, chaveDaLuz } from "../../shell";

/** The stop sign past the finish, right under a street lamp. */
export const placaPareCen = (Pal: PaletaCena): Tela =>
  sprCen(`pare|${chaveDaLuz(Pal)}`, 30, 104, (g) => {
    const { c, ret } = pincelCen(g, Pal, Pal.ehNoite ? 2 : 0);
    const octogono = (cor: string, raio: number, canto: number): void => {
      for (let y = -raio; y <= raio; y++) {
        // Rows near the middle keep the full radius and the outer ones lose a pixel a row: with 12
        // and 17, rows up to 5 away are 25 wide, and row 12 is 11 wide.
        const meia = Math.min(raio, canto - Math.abs(y));
        ret(cor, 14 - meia, 13 + y, 2 * meia + 1, 1);
      }
    };
    ret(c("#6a6a72"), 13, 26, 3, 78);
    octogono(c("#f2f0e8"), 12, 17);
    octogono(c("#c8201a"), 10, 15);
    pxText(g, "PARE", 15, 11, c("#f2f0e8"), 1, "center");
  });

/*
 * Draws foreground objects from small blocks and discs, and hands each out as a sprite coloured
 * for a palette and a light mode. A drawing is a record of its size and a `pinta` function, with
 * coordinates counted from the sprite's top left corner. `sprDaFrente` finds the record by name,
 * builds a brush that passes colours through the palette, and gives the painting to `sprCen` under
 * a key. Later strokes cover earlier ones, so the order inside `pinta` matters.
 */
import type { Contexto, Tela } from "../../platform";
import { pxDisco, claCor, escCor, type ModoDeLuz, type PaletaCena, retCen, sprCen, chaveDaLuz } from "../../shell";

interface Pincel {
  g: Contexto;
  /** The colour in the light of the foreground. */
  c: (hex: string) => string;
  ret: (cor: string, x: number, y: number, w: number, h: number) => void;
}

interface Desenho {
  w: number;
  h: number;
  pinta(p: Pincel): void;
}

const cone: Desenho = {
  w: 12,
  h: 16,
  pinta({ c, ret }) {
    for (let j = 0; j <= 12; j++) {
      // The cone widens from 2 px at the tip to 9 px in row 12: 0.6 * 12 is 7.2, so w is 2 + 7 and
      // x is trunc(6 - 4.5) = 1.
      const w = 2 + Math.floor(0.6 * j);
      const x = Math.trunc(6 - w / 2);
      const cor = c(j === 6 || j === 7 ? "#f2f0e8" : "#e2661f");
      ret(cor, x, j, w, 1);
      ret(claCor(cor, 0.3), x, j, Math.ceil(w / 4), 1);
      ret(escCor(cor, 0.26), x + w - Math.ceil(w / 3), j, Math.ceil(w / 3), 1);
    }
    ret(c("#2a2a30"), 0, 13, 12, 3);
    ret(c("#4a4a54"), 0, 13, 12, 1);
  },
};

const poste = (cor: string): Desenho => ({
  w: 10,
  h: 420,
  pinta({ c, ret }) {
    const p = c(cor);
    // The shade is 6 px wide and the body then covers its left 4, which leaves a dark edge of 2 px
    // on the right.
    ret(escCor(p, 0.35), 2, 0, 6, 420);
    ret(p, 2, 0, 4, 420);
    ret(claCor(p, 0.2), 3, 0, 1, 420);
    for (let y = 30; y < 420; y += 60) ret(escCor(p, 0.5), 2, y, 6, 2);
  },
});

const mato: Desenho = {
  w: 14,
  h: 12,
  pinta({ c, ret }) {
    for (let k = 0; k < 9; k++) {
      // Heights look irregular but repeat exactly: k = 0, 1, 2, 3 give 4, 9, 6, 11. The remainder
      // is at most 7, so no blade outgrows the 12 rows.
      const h = 4 + ((37 * k) % 8);
      ret(c("#3a6a2a"), 1 + Math.floor(1.4 * k), 12 - h, 1, h);
    }
    ret(c("#5a8a3a"), 4, 3, 1, 9);
    ret(c("#5a8a3a"), 9, 5, 1, 7);
  },
};

const sacos: Desenho = {
  w: 26,
  h: 14,
  pinta({ g, c, ret }) {
    for (const [x, y, raio, cor] of [
      [7, 8, 6, "#1e1e26"],
      [17, 9, 5, "#2a2a34"],
    ] as const) {
      // The dark disc has the larger radius and its centre lies 1 px lower and further right, so
      // it shows as an outline on that side.
      pxDisco(g, x, y, raio, c("#0e0e12"));
      pxDisco(g, x - 1, y - 1, raio - 1, c(cor));
      ret(c(cor), x - 1, y - raio - 2, 3, 3);
      ret(c("#5a5a68"), x - 3, y - 3, 2, 1);
      ret(c("#5a5a68"), x - 4, y - 2, 1, 3);
      ret(c("#3a3a46"), x + 1, y, 1, 4);
    }
  },
};

const hidrante: Desenho = {
  w: 12,
  h: 20,
  pinta({ g, c, ret }) {
    const tinta = c("#c8201a");
    const [luz, sombra] = [claCor(tinta, 0.35), escCor(tinta, 0.32)];
    pxDisco(g, 6, 4, 3, tinta);
    ret(tinta, 3, 4, 6, 14);
    ret(luz, 4, 3, 1, 15);
    ret(sombra, 7, 4, 2, 14);
    ret(tinta, 1, 8, 10, 3);
    ret(sombra, 1, 10, 10, 1);
    ret(c("#e8e0c8"), 4, 14, 4, 1);
    ret(sombra, 2, 18, 8, 2);
  },
};

const tambor: Desenho = {
  w: 14,
  h: 20,
  pinta({ c, ret }) {
    ret(c("#e2661f"), 1, 0, 12, 20);
    for (const y of [4, 12]) ret(c("#f2f0e8"), 1, y, 12, 3);
    ret(escCor(c("#e2661f"), 0.3), 10, 0, 3, 20);
  },
};

const jersey: Desenho = {
  w: 64,
  h: 24,
  pinta({ c, ret }) {
    const b = c("#b8b4ac");
    ret(b, 6, 0, 52, 24);
    ret(b, 2, 12, 60, 12);
    ret(claCor(b, 0.2), 6, 0, 52, 1);
    // x + y is constant along a diagonal, so this gives slanting stripes 4 px wide, not a chequer.
    for (let y = 3; y <= 9; y++)
      for (let x = 8; x <= 55; x++) ret(c(Math.floor((x + y) / 4) % 2 ? "#f2f0e8" : "#c8201a"), x, y, 1, 1);
    ret(escCor(b, 0.3), 2, 22, 60, 2);
    ret(escCor(b, 0.15), 2, 12, 4, 10);
  },
};

const moto: Desenho = {
  w: 44,
  h: 26,
  pinta({ g, c, ret }) {
    for (const x of [8, 35]) {
      pxDisco(g, x, 18, 7, c("#16161a"));
      pxDisco(g, x, 18, 5, c("#3a3a42"));
      pxDisco(g, x, 18, 4, c("#b8bcc4"));
      pxDisco(g, x, 18, 3, c("#3a3a42"));
      ret(c("#d8dce4"), x - 1, 17, 2, 2);
    }
    // Fork, frame and engine.
    for (let k = 0; k < 13; k++) ret(c("#b8bcc4"), 30 + Math.round(k * 0.4), 5 + k, 2, 1);
    for (let k = 0; k < 10; k++) ret(c("#4a4a54"), 9 + k, 17 - Math.round(k / 3), 2, 1);
    ret(c("#2a2a32"), 16, 12, 12, 8);
    for (const y of [13, 15, 17]) ret(c("#7a7f88"), 18, y, 8, 1);
    ret(c("#d8dce4"), 6, 20, 18, 2);
    ret(c("#8a8e98"), 6, 21, 18, 1);
    // Tank, seat and lamps.
    const tinta = c("#c8201a");
    ret(tinta, 18, 7, 12, 5);
    ret(tinta, 20, 6, 8, 1);
    ret(claCor(tinta, 0.4), 20, 7, 8, 1);
    ret(escCor(tinta, 0.3), 18, 11, 12, 1);
    ret(tinta, 4, 10, 7, 2);
    ret(c("#1a1a1e"), 7, 7, 12, 3);
    ret(c("#3a3a42"), 8, 7, 9, 1);
    ret(c("#ff5a3a"), 3, 9, 2, 2);
    ret(c("#1a1a1e"), 27, 2, 6, 2);
    ret(c("#f2ecd0"), 32, 5, 3, 4);
  },
};

const marcador: Desenho = {
  w: 8,
  h: 34,
  pinta({ c, ret }) {
    ret(c("#e8e6de"), 3, 0, 2, 34);
    for (let y = 0; y < 34; y += 8) ret(c("#c8201a"), 3, y, 2, 4);
  },
};

const bandeirola: Desenho = {
  w: 12,
  h: 30,
  pinta({ c, ret }) {
    ret(c("#6a6a72"), 1, 0, 1, 30);
    ret(c("#e2661f"), 2, 1, 9, 6);
    ret(c("#14131c"), 2, 4, 9, 1);
  },
};

const DESENHOS = {
  cone,
  poste: poste("#6a6a72"),
  postePista: poste("#3a3a44"),
  mato,
  sacos,
  hidr: hidrante,
  tambor,
  jersey,
  moto,
  marcador,
  bandeirola,
} satisfies Record<string, Desenho>;

export type NomeNaFrente = keyof typeof DESENHOS;

/** The sprite of a foreground object in one of the palette's lights. */
export function sprDaFrente(nome: NomeNaFrente, Pal: PaletaCena, m: ModoDeLuz): Tela {
  const { w, h, pinta } = DESENHOS[nome];
  // The key holds the object's name, the palette's light and the mode. A drawing that came to
  // depend on anything else would need that in the key too.
  return sprCen(`fr${nome}|${chaveDaLuz(Pal)}|${m}`, w, h, (g) => {
    pinta({ g, c: (hex) => Pal.c(hex, m), ret: (cor, ...onde) => retCen(g, cor, ...onde) });
  });
}

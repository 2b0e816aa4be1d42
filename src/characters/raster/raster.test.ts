/*
 * Checks lines, shading and shadows on tiny buffers, with the expected pixels and tones written
 * out as text.
 */
import { expect, test } from "vitest";
import { reta, tracaCurva } from "./lines";
import { type Pintura, pinta } from "./shading";
import { Quadro } from "./tone-buffer";

const texto = (pixels: readonly (readonly number[])[]): string => pixels.map((p) => p.join(",")).join(" ");

test("lines and curves are one pixel wide", () => {
  expect(texto(reta(0, 0, 3, 1))).toBe("0,0 1,0 2,1 3,1");
  expect(texto(reta(2, 2, 2, 2))).toBe("2,2");
  // Samples are rounded down, so the last curve reaches 4,4 at t = 1 and no sooner: the sample
  // before it, about (3.998, 3.80), still falls on 3,3.
  const casos: [pontos: [number, number][], pixels: string][] = [
    [
      [
        [0, 0],
        [4, 4],
      ],
      "0,0 1,1 2,2 3,3 4,4",
    ],
    [
      [
        [0, 0],
        [10, 3],
      ],
      "0,0 1,0 2,0 3,1 4,1 5,1 6,2 7,2 8,2 9,2 10,3",
    ],
    [
      [
        [0, 0],
        [4, 0],
        [4, 4],
      ],
      "0,0 1,0 2,0 3,1 3,2 3,3 4,4",
    ],
  ];
  for (const [pontos, pixels] of casos) expect(texto(tracaCurva(pontos))).toBe(pixels);
});

test("a shape gets a few flat tones, and no lone pixels", () => {
  const tons = (w: number, h: number, o: Partial<Pintura>): string => {
    const Q = new Quadro(5, 5);
    pinta(Q, Q.m().ret(1, 1, w, h), { mat: 1, ...o });
    // The shape starts at column 1 of row 1, which is index 6 in a buffer five wide.
    return Array.from({ length: h }, (_, y) => Q.tom.slice(5 * y + 6, 5 * y + 6 + w).join("")).join(" ");
  };
  expect(tons(3, 3, {})).toBe("123 123 123");
  expect(tons(3, 3, { perfil: "esf" })).toBe("113 113 334");
  expect(tons(1, 3, {})).toBe("2 2 2");
  // More light gives a lower tone number.
  expect([0, 0.2, -0.6].map((luz) => tons(1, 1, { perfil: "plano", luz }))).toEqual(["2", "1", "4"]);
});

test("a shadow darkens once, and never a line", () => {
  const Q = new Quadro(4, 4);
  pinta(Q, Q.m().ret(0, 0, 4, 4), { mat: 1, tom: 3 });
  // Stands for a line already drawn at column 1 of row 1; the shadow must leave its 5 alone.
  Q.tom[5] = 5;
  pinta(Q, Q.m().ret(0, 0, 4, 1), {
    mat: 2,
    tom: 1,
    sombra: [
      [0, 1],
      [1, 1],
      [0, 2],
    ],
  });
  // Two of the shifted shadows overlap in row 1, yet its 3 becomes 4 and not 5. No shift reaches
  // the last row.
  expect([...Q.tom].join("")).toBe("1111" + "4544" + "4444" + "3333");
});

/*
 * Puts the battery into the bay, with its poles, hold-down and cables. Nothing is added unless
 * temBateria3 finds a battery, and L.bat.onde then picks one of two layouts. In the "te" layout
 * the poles lie along x, in the other along z, with s mirroring that one across the car. Both take
 * centre and half sizes from L.bat.
 */
import { caixa3, cil3, curva3, type Padrao3, type Ponto3 } from "../../renderer";
import { temBateria3 } from "../cooling";
import type { Casca3 } from "./shell-build";

const cat = "cofre";
const caixa = { cat, grupo: "bateria" };

/** Cell caps in a row along one axis of the battery's top. */
const padCelulas =
  (aoLongo: 0 | 2): Padrao3 =>
  (h) => {
    if (h.face !== 1 || Math.abs(h.l[2 - aoLongo]) > 5) return 0;
    // The double remainder keeps negative positions in 0 to 8, so the caps repeat evenly through
    // the centre: -6 % 8 + 8 gives 2, which is a cap centre just like 2 and 10.
    const na = (((h.l[aoLongo] % 8) + 8) % 8) - 2;
    return Math.abs(na) < 0.9 ? -1 : 0;
  };

export function bateria(o: Casca3): void {
  if (!temBateria3(o.b)) return;
  if (o.L.bat.onde === "te") bateriaDeTras(o);
  else bateriaDaFrente(o);
}

function bateriaDeTras({ add, L, V }: Casca3): void {
  const { c, h } = L.bat;
  const [x, y, z] = c;
  add(
    caixa3(c, h, "preto", { ...caixa, pat: padCelulas(0) }),
    caixa3([x, y + 1, z + 8.2], [11, 3, 0.4], "amarelo", caixa),
    caixa3([x, -2.6, z], [12.4, 0.5, 1], "ferro", caixa),
  );
  for (const e of [-1, 1]) {
    const cor = e < 0 ? "vermelho" : "preto";
    // Each cable ends 0.5 behind Zt, the firewall's face, so its open end is hidden.
    const cabo: Ponto3[] = [
      [x + 7 * e, -1.4, z - 4],
      [x + 9 * e, 0, z - 9],
      [x + 10 * e, -6, V.Zt - 0.5],
    ];
    add(cil3([x + 7 * e, -3, z - 4], [x + 7 * e, -1.2, z - 4], 1.4, cor, caixa), curva3(cabo, 0.7, cor, { cat }, 2));
  }
}

function bateriaDaFrente({ add, L, V }: Casca3): void {
  const { c, h, s } = L.bat;
  const [x, y, z] = c;
  const xP = x - 4 * s;
  const cabos = { cat, grupo: "cabosBat" };
  add(
    caixa3(c, h, "preto", { ...caixa, pat: padCelulas(2) }),
    caixa3([x - s * 8.2, y + 1, z], [0.4, 3, 11], "amarelo", caixa),
    caixa3([x, y + 1, z + 12.2], [7, 3, 0.4], "amarelo", caixa),
    caixa3([x, -2.6, z], [8.4, 0.5, 1], "ferro", caixa),
    cil3([xP, -3, z - 7], [xP, -1.2, z - 7], 1.4, "vermelho", caixa),
    cil3([xP, -3, z + 7], [xP, -1.2, z + 7], 1.4, "preto", caixa),
  );
  const vermelho: Ponto3[] = [
    [xP, -1.4, z - 7],
    [x - s, -0.8, z - 12.6],
    [x + 2 * s, -8, z - 14.2],
    [x + 3.4 * s, -30, z - 14.6],
  ];
  // The last point lies 0.3 inside the inner fender's face at X - 9.6, so the cable, 0.7 in
  // radius, runs into the metal.
  const preto: Ponto3[] = [
    [xP, -1.4, z + 7],
    [x, 0.6, z + 10],
    [x + 4 * s, 0.4, z + 13.2],
    [s * (V.X - 9.9), -1.5, z + 14.4],
  ];
  add(curva3(vermelho, 0.7, "vermelho", cabos, 3), curva3(preto, 0.7, "preto", cabos, 3));
}

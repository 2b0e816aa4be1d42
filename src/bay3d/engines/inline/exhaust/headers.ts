/*
 * Adds the two tubular headers for engines without a turbo. coletorLongo leads all primaries
 * straight into one collector, while coletorDoisUm joins them in two groups from parelhas and then
 * leads two secondary pipes into the last collector. Both draw the primaries with cano from
 * LadoQuente3, shift the collector to z = -0.3 * L and hand its lower end to canoFinal3.
 */
import { cil3, curva3, type Ponto3, vA } from "../../../renderer";
import { canoFinal3 } from "../../hardware";
import type { ObraLinha } from "../inline-build";
import { ESC, type LadoQuente3 } from "./exhaust-ports";

/** Long pipes from every port into one collector. */
export function coletorLongo({ add, L, ncil, ladoE }: ObraLinha, q: LadoQuente3): void {
  const { fora, porta, y, rP, cano } = q;
  const zM = -0.3 * L;
  const C: Ponto3 = [fora(12.2), -20.5, zM];
  for (let i = 0; i < ncil; i++) {
    const p = porta(i);
    // Column and row place the pipe ends as a bundle two wide. Four cylinders give rows -0.5 and
    // 0.5, six give -1, 0 and 1, so the bundle stays centred on zM.
    const col = i % 2 ? 1 : -1;
    const fila = Math.floor(i / 2) - (Math.ceil(ncil / 2) - 1) / 2;
    const fim: Ponto3 = [C[0] + ladoE * col * 1.05 * rP, C[1] + 0.8, zM + fila * 1.9 * rP];
    const caminho: Ponto3[] = [
      p,
      [fora(4.5), y - 0.4, p[2]],
      [fora(9 + 0.6 * col), y - 5.5, p[2] + 0.25 * (fim[2] - p[2])],
      [fora(11.8 + 0.8 * col), -12.5, p[2] + 0.72 * (fim[2] - p[2])],
      fim,
    ];
    add(cano(caminho, 4));
  }
  const baixo = vA(C, [0, -2.2, 0]);
  const reduz = vA(C, [0, -5.2, -1.2]);
  add(cil3(vA(C, [0, 0.8, 0]), baixo, 2.3 * rP, "inox", ESC), cil3(baixo, reduz, 3, "inox", ESC));
  canoFinal3(add, reduz, [C[0] - 1.5 * ladoE, -42, zM - 10], 2.6, "escape");
}

/** Cylinders that join first: the middle and the outer pair of a four, the two halves of a six. */
const parelhas = (n: number): number[][] =>
  n === 4
    ? [
        [1, 2],
        [0, 3],
      ]
    : [0, 1].map((k) =>
        Array.from({ length: k ? n - Math.ceil(n / 2) : Math.ceil(n / 2) }, (_, i) => i + k * Math.ceil(n / 2)),
      );

/** Pipes that join in two steps. */
export function coletorDoisUm(o: ObraLinha, q: LadoQuente3): void {
  const { add, L, ncil, ladoE, zc } = o;
  const { fora, porta, y, rP, cano } = q;
  const zM = -0.3 * L;
  const F: Ponto3 = [fora(12.6), -27, zM];
  parelhas(ncil).forEach((grupo, k) => {
    const quatro = ncil === 4;
    const meio = grupo.reduce((s, i) => s + zc(i), 0) / grupo.length;
    // In a four, the outer pair (k = 1) joins further out and lower than the inner pair, so its
    // pipes pass outside the others. Other engines join each group near its own mean z.
    const J: Ponto3 = !quatro
      ? [fora(11.6), -15.5, 0.85 * meio]
      : k
        ? [fora(14), -17.5, zM + 0.5]
        : [fora(10.8), -14.5, 0.45 * zM + 6];
    const deFora = quatro && k === 1;
    grupo.forEach((i, j) => {
      const p = porta(i);
      // Centres the pipe ends on J: a pair lands at -1 and 1 times rP, three pipes at -2, 0 and 2
      // times rP.
      const fim: Ponto3 = [J[0], J[1] + 0.9, J[2] + (j - (grupo.length - 1) / 2) * 2.5 * rP * 0.8];
      const caminho: Ponto3[] = [
        p,
        [fora(deFora ? 5.6 : 4), y + (deFora ? 0.6 : -0.6), p[2]],
        [fora(deFora ? 12.6 : 9), y - (deFora ? 5 : 6.5), p[2] + 0.4 * (fim[2] - p[2])],
        fim,
      ];
      add(cano(caminho, 3));
    });
    const sai = vA(J, [0, -1.8, 0]);
    // The two secondaries enter 1.2 to either side of the collector's centre, so they don't run
    // into each other.
    const entra = vA(F, [0, 1, (k ? -1 : 1) * 1.2]);
    const curva: Ponto3 = [(J[0] + F[0]) / 2 + 0.6 * ladoE, (J[1] + F[1]) / 2 - 1, J[2] + 0.45 * (F[2] - J[2])];
    add(
      cil3(vA(J, [0, 1.2, 0]), sai, (quatro ? 1.75 : 2.1) * rP, "inox", ESC),
      curva3([sai, curva, entra], 2.2, "inox", ESC, 3),
    );
  });
  const fim = vA(F, [0, -3.2, -1]);
  add(cil3(vA(F, [0, 1.4, 0]), fim, 2.9, "inox", ESC));
  canoFinal3(add, fim, [F[0] - 1.5 * ladoE, -42, zM - 8], 2.6, "escape");
}

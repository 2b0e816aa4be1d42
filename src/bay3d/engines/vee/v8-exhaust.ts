/*
 * Draws the V8's exhaust for engines without a turbo and lends its pieces to other builders.
 * `escapeV8` bolts a plate to each head and then picks a layout by `tipoEsc`: four pipes into one,
 * two pairs that join in steps, or a cast log for any other value. The port position comes from
 * one function, so the layouts start at the same places. Cylinder 0 is the rearmost of its bank.
 */
import { cil3, curva3, esf3, lerp3, type MarcasSolido, type Ponto3, tubo3, vA } from "../../renderer";
import { espalha } from "../engine-build";
import { BANCADAS_V, type BancadaV, caixaNaBancada, desvioV, naBancada, type ObraV, paraFora } from "./vee-build";
import { canoFinal3 } from "../hardware";

export const ESC_V: MarcasSolido = { cat: "coletorEsc", grupo: "esc" };
export const PRIMARIO_V: MarcasSolido = { ...ESC_V, primario: true };

/**
 * These types get a stainless plate, the rest a cast one. "tub" has no layout of its own in
 * `escapeV8` and falls to the cast log there.
 */
export const ehTubular = ({ tipoEsc }: ObraV): boolean => ["x1", "x2x1", "tub"].includes(tipoEsc);

/**
 * No `desvioV` is added, because `zc` is already asked for the bank.
 */
export const portaEscV8 = (o: ObraV, s: BancadaV, i: number): Ponto3 => naBancada(s, 24.5, 8.5, o.zc(s, i));

/** The plate that bolts a header to its head. */
function flange(o: ObraV, s: BancadaV): void {
  const { add, L } = o;
  const dz = desvioV(s);
  add(caixaNaBancada(s, [24.5, 8.9, dz], [2.6, 0.4, L - 2.4], ehTubular(o) ? "inox" : "fundido", ESC_V));
  for (const z of espalha(5, -L + 2.6, L - 2.6)) add(esf3(naBancada(s, 26.8, 9.4, z + dz), 0.55, "cromo", ESC_V));
}

/**
 * The plates on their own, for a caller that draws its own pipes.
 */
export function flangesV8(o: ObraV): void {
  for (const s of BANCADAS_V) flange(o, s);
}

/** Headers of an engine without exhaust turbo. */
export function escapeV8(o: ObraV): void {
  for (const s of BANCADAS_V) {
    flange(o, s);
    if (o.tipoEsc === "x1") quatroEmUm(o, s);
    else if (o.tipoEsc === "x2x1") quatroDoisUm(o, s);
    else {
      troncoFundido(o, s, 2.3, 2.9);
      // The final pipe leaves the log at 0.6 of the rear cylinder's z, between that cylinder and
      // the middle.
      const z = o.zc(s, 0);
      canoFinal3(o.add, [28.5 * s, -20, 0.6 * z], [25 * s, -46, -o.L - 6], 2.8, "ferrugem");
    }
  }
}

/** Short cast primaries into one log along the bank; returns its front end. */
export function troncoFundido(o: ObraV, s: BancadaV, rP: number, rT: number): Ponto3 {
  const { add, nb, zc } = o;
  for (let i = 0; i < nb; i++) {
    const p = portaEscV8(o, s, i);
    add(curva3([p, paraFora(s, p, 2.5, -1), [28.5 * s, -19, 0.9 * zc(s, i)]], rP, "fundido", PRIMARIO_V, 2));
  }
  // The front end is returned here, while the V6's log gives back its rear end.
  const frente: Ponto3 = [28.5 * s, -19, zc(s, nb - 1) + 2];
  add(tubo3([28.5 * s, -19, zc(s, 0) - 2], frente, rT, "fundido", ESC_V));
  return frente;
}

const R_TUBO = 1.7;

/** Four long pipes into one collector. */
function quatroEmUm(o: ObraV, s: BancadaV): void {
  const { add, L, nb, zc } = o;
  // The collector lies behind the middle of the engine, and the pipes bend towards this z on their
  // way down.
  const zM = -0.35 * L;
  for (let i = 0; i < nb; i++) {
    const p = portaEscV8(o, s, i);
    const z = zc(s, i);
    const par = i % 2;
    // The last point packs the four pipes two by two: odd cylinders outside and even ones inside,
    // 1.785 from the middle, with the rear pair 1.6 behind it and the front pair as far ahead. The
    // points before it are staggered the same way, so that neighbours don't run through each
    // other.
    const caminho: Ponto3[] = [
      p,
      paraFora(s, p, 3.5),
      [30.5 * s, -24 + 1.2 * par, 0.92 * z],
      [s * (31 - 1.6 * par), -33, z + 0.6 * (zM - z)],
      [s * (29 + (par ? 1.05 : -1.05) * R_TUBO), -38.6, zM + (Math.floor(i / 2) - 0.5) * 1.9 * R_TUBO],
    ];
    add(curva3(caminho, R_TUBO, "inox", PRIMARIO_V, 4));
  }
  const fim: Ponto3 = [29 * s, -42.2, zM];
  add(cil3([29 * s, -39, zM], fim, 2.3 * R_TUBO, "inox", ESC_V));
  canoFinal3(add, fim, [23.2 * s, -48, zM - 14], 2.4, "escape");
}

/** Cylinders of each pair that join first: the middle two and the outer two. */
const PARES = [
  [1, 2],
  [0, 3],
];

/** Two pairs, each into one pipe, and these into a collector. */
function quatroDoisUm(o: ObraV, s: BancadaV): void {
  const { add, L, zc } = o;
  const zM = -0.35 * L;
  const F: Ponto3 = [31 * s, -40, zM];
  const juntas: Ponto3[] = [
    [30 * s, -30, 0.4 * zM + 5],
    [32.5 * s, -33, zM - 1],
  ];
  // `k` = 0 is the middle pair, which joins higher and further forward; the outer pair joins
  // lower, close to the collector. The small shifts by `k` keep the two sets apart.
  PARES.forEach((par, k) => {
    const Y = juntas[k];
    par.forEach((i, j) => {
      const p = portaEscV8(o, s, i);
      const z = zc(s, i);
      // The two pipes of a pair end 1.1 behind and 1.1 ahead of their joint's centre, since `j` is
      // 0 or 1.
      const caminho: Ponto3[] = [
        p,
        paraFora(s, p, 3.5, k ? 0.6 : -0.4),
        [s * (29 + 2 * k), -22 - k, z + 0.3 * (Y[2] - z)],
        [Y[0], Y[1] + 1, Y[2] + (j - 0.5) * 1.3 * R_TUBO],
      ];
      add(curva3(caminho, R_TUBO, "inox", PRIMARIO_V, 3));
    });
    const sai = vA(Y, [0, -1.6, 0]);
    // Halfway in x and z but 55 percent of the way down: for the middle pair y goes from -31.6
    // through -36.2 towards -40.
    const meio: Ponto3 = [(sai[0] + F[0]) / 2, sai[1] + 0.55 * (F[1] - sai[1]), lerp3(sai, F, 0.5)[2]];
    add(
      cil3(vA(Y, [0, 1.2, 0]), vA(Y, [0, -1.8, 0]), 1.75 * R_TUBO, "inox", ESC_V),
      curva3([sai, meio, vA(F, [0, 1, 0])], 2.1, "inox", ESC_V, 3),
    );
  });
  const fim: Ponto3 = [F[0], F[1] - 3, zM - 1];
  // The collector begins 1.4 above `F` and the two pipes end 1 above it, so their ends are hidden
  // inside.
  add(cil3(vA(F, [0, 1.4, 0]), fim, 2.8, "inox", ESC_V));
  canoFinal3(add, fim, [0.8 * F[0], -48, zM - 14], 2.4, "escape");
}

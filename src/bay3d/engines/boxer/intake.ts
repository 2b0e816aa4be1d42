/*
 * Draws the induction side in one of four layouts, chosen from the fuel system and from whether a
 * turbo or supercharger is present. The layouts run between the ports given by portaAdmBoxer and a
 * throttle, plenum or carburettor higher up, and the injected ones share bicosDe for rails and
 * injectors. Besides adding solids, injecao and the boosted form of umCarburador write corpoB on
 * the build object, the point where the air enters. Heights count from Y_BOXER near the heads and
 * from Y_VENT near the fan, so parts that join the two stretch when either changes.
 */
import {
  caixa3,
  cil3,
  curva3,
  type MarcasSolido,
  padDentes,
  type Padrao3,
  padEnrugada,
  padSulco,
  type Ponto3,
  tubo3,
  vA,
  padCorneta3,
} from "../../renderer";
import { bico3, bicosDuplos3, flauta3 } from "../hardware";
import {
  BANCADAS_BOXER,
  CILINDROS_BOXER,
  type LadoV,
  type ObraBoxer,
  portaAdmBoxer,
  Y_BOXER,
  Y_VENT,
} from "./boxer-build";

const ALIM: MarcasSolido = { cat: "alim" };
const COL: MarcasSolido = { cat: "coletor", grupo: "col" };

export function admissaoBoxer(o: ObraBoxer): void {
  // Order matters: "carb2" and "weber" get their pair only without T, and with it they fall
  // through to the single carburettor, as does any fuel system not named here.
  const { b, T } = o;
  if (b.alim === "itb" || b.alim === "itb6") borboletas(o);
  else if (b.alim === "inj") injecao(o);
  else if (!T && (b.alim === "carb2" || b.alim === "weber")) doisCarburadores(o);
  else umCarburador(o);
}

/** A rail on each side, and one injector for each cylinder: from (x, y) to (xp, yp). */
function bicosDe(o: ObraBoxer, rail: [number, number], de: [number, number], para: [number, number]): void {
  // Each pair is (x, y) for the side s = 1; multiplying x by s mirrors it to the other side. Rails
  // run from z -12 to 12, while each injector takes its cylinder's z.
  const { add, cores } = o;
  for (const s of [1, -1]) flauta3(add, [rail[0] * s, rail[1], -12], [rail[0] * s, rail[1], 12], cores.flauta);
  for (const { s, z } of CILINDROS_BOXER) bico3(add, [de[0] * s, de[1], z], [para[0] * s, para[1], z], cores.flauta);
}

/** A throttle with its trumpet for each cylinder. */
function borboletas(o: ObraBoxer): void {
  const { add, b } = o;
  for (const { s, z } of CILINDROS_BOXER) {
    const p: Ponto3[] = [
      portaAdmBoxer(s, z),
      [29.4 * s, Y_BOXER + 13.6, z],
      [30 * s, Y_BOXER + 16.2, z],
      [31.6 * s, Y_BOXER + 21.4, z],
    ];
    // Consecutive pieces share end points, and the radius grows upwards from 2.1 to 2.5 to 3, so
    // each joint is a visible step.
    add(
      cil3(p[0], p[1], 2.1, "aluminio", ALIM),
      cil3(p[1], p[2], 2.5, "preto", ALIM),
      cil3(p[2], p[3], 3, "cromo", { ...ALIM, pat: padCorneta3 }),
    );
  }
  bicosDe(o, [33.6, Y_BOXER + 12.4], [33.5, Y_BOXER + 13.6], [29.6, Y_BOXER + 11.6]);
  // The second set sits higher, its injectors aimed at the trumpet instead of the lower piece.
  if (bicosDuplos3(b.bicos)) bicosDe(o, [35.6, Y_BOXER + 19.4], [35.6, Y_BOXER + 20.6], [32.2, Y_BOXER + 18.6]);
  add(tubo3([-26, Y_BOXER + 22, -11], [26, Y_BOXER + 22, -11], 0.35, "cromo", ALIM));
}

/** Plenum across the flywheel end, one throttle at its end. */
function injecao(o: ObraBoxer): void {
  const { add, b, T, tampa, tampaMat, ladoB: s0 } = o;
  const py = Y_VENT + 2;
  for (const { s, z } of CILINDROS_BOXER) {
    // Runners of one side leave the plenum at different x, 8 for negative z and 15 otherwise, so
    // they don't start in the same spot. The second point lies halfway in z between the plenum at
    // -15 and the cylinder.
    const caminho: Ponto3[] = [
      [s * (z < 0 ? 8 : 15), py - 2.6, -15],
      [28.6 * s, py - 6, (z - 15) / 2],
      [29 * s, Y_BOXER + 13, z],
      portaAdmBoxer(s, z),
    ];
    add(curva3(caminho, 1.6, "aluminio", COL, 3));
  }
  const plenum = tampa === "enrugada" ? tampaMat : "preto";
  add(
    tubo3([-20, py, -15], [20, py, -15], 4.6, plenum, { cat: "coletor", pat: padEnrugada }),
    cil3([22.5 * s0, py, -15], [27 * s0, py, -15], 3.8, "aluminio", ALIM),
    cil3([27 * s0, py, -15], [28.2 * s0, py, -15], 4.2, "preto", ALIM),
  );
  // The outer face of the throttle. It is recorded with or without T, but only without T does the
  // filter below start from it.
  o.corpoB = [28.2 * s0, py, -15];
  if (!T) {
    add(
      cil3(o.corpoB, [30 * s0, py, -15], 4, "borracha", ALIM),
      cil3([30 * s0, py, -15], [36.5 * s0, py, -15], 4.6, "azul", { ...ALIM, pat: padDentes(14, 1) }),
      cil3([36.5 * s0, py, -15], [37.2 * s0, py, -15], 3.6, "cromo", ALIM),
    );
  }
  bicosDe(o, [31.6, Y_BOXER + 12.6], [31.8, Y_BOXER + 13.8], [29.3, Y_BOXER + 10.4]);
  if (bicosDuplos3(b.bicos)) bicosDe(o, [26.8, Y_BOXER + 17.4], [27, Y_BOXER + 18.6], [28.6, Y_BOXER + 14.4]);
  // The return line carries on from the rail of the s = -1 side: same x and y, starting at z = 14,
  // just past the rail's end at 12.
  const retorno: Ponto3[] = [
    [-31.6, Y_BOXER + 12.6, 14],
    [-36, Y_BOXER + 9, 19],
    [-41, Y_BOXER, 24],
  ];
  add(curva3(retorno, 0.8, "preto", { cat: "bicos" }, 3));
}

/**
 * One port stands for a whole bank, taken 2.5 below the bank's middle in z.
 */
const portaDaBancada = (s: LadoV, zm: number): Ponto3 => portaAdmBoxer(s, zm - 2.5);

/** A carburettor on each head. */
function doisCarburadores({ add, b }: ObraBoxer): void {
  for (const { s, zm } of BANCADAS_BOXER) {
    const porta = portaDaBancada(s, zm);
    const z = porta[2];
    // A point over the port at height y above Y_BOXER, with x mirrored by side; 28 is the
    // carburettor's own axis.
    const em = (y: number, x = 28): Ponto3 => [x * s, Y_BOXER + y, z];
    add(cil3(porta, em(13.4), 2.4, "aluminioF", COL));
    // Both bodies are 2.4 in half height around 15.8, so their top is at 18.2, where the trumpets
    // or the air cleaner begin. The "weber" body is longer in z to carry two trumpets at -2.4 and
    // 2.4; `add` accepts that array as it is.
    if (b.alim === "weber") {
      add(
        caixa3(em(15.8), [2.8, 2.4, 4.8], "aluminio", ALIM),
        [-2.4, 2.4].map((d) =>
          cil3(vA(em(18.2), [0, 0, d]), vA(em(22.8, 28.5), [0, 0, d]), 2, "cromo", { ...ALIM, pat: padCorneta3 }),
        ),
      );
    } else {
      add(
        caixa3(em(15.8), [2.6, 2.4, 3.2], "latao", ALIM),
        cil3(em(18.2), em(21.2), 5.6, "cromo", { ...ALIM, pat: padSulco }),
      );
    }
    // The rod hangs from the end of the cross shaft at x = 25 * s, so its first point must match
    // the shaft added after the loop.
    add(tubo3([25 * s, Y_BOXER + 22, -11], [26.6 * s, Y_BOXER + 16.6, z - 3], 0.3, "cromo", ALIM));
  }
  add(tubo3([-25, Y_BOXER + 22, -11], [25, Y_BOXER + 22, -11], 0.35, "cromo", ALIM));
}

/**
 * Marks the top 22 percent of the side wall and leaves the end caps alone.
 */
const bordaDeCima: Padrao3 = (h) => (!h.cap && h.y > 0.78 ? 1 : 0);

/** One carburettor in the middle; a turbo blows through it. */
function umCarburador(o: ObraBoxer): void {
  const { add, T, ladoB } = o;
  const em = (y: number): Ponto3 => [0, y, -15];
  add(cil3(em(Y_BOXER + 12), em(Y_VENT - 1.4), 2.4, "aluminioF", COL));
  for (const { s, zm } of BANCADAS_BOXER) {
    const porta = portaDaBancada(s, zm);
    // The arm passes 2.6 above the port before it ends there, so it comes down onto the head from
    // above.
    const caminho: Ponto3[] = [
      em(Y_BOXER + 13.2),
      [10 * s, Y_BOXER + 13.6, -14],
      [22 * s, Y_BOXER + 12.4, (porta[2] - 15) / 2],
      vA(porta, [0, 2.6, 0]),
      porta,
    ];
    add(curva3(caminho, 1.7, "aluminioF", COL, 3), caixa3(vA(porta, [0, 0.8, 0]), [2.2, 1.2, 6.5], "aluminioF", COL));
  }
  add(caixa3(em(Y_VENT + 1), [3.4, 2.6, 3.4], "aluminio", ALIM));
  // With T a closed hat replaces the air cleaner, and corpoB is put on its rim at the side ladoB,
  // at half its height: (3.6 + 10.4) / 2 = 7 above Y_VENT.
  if (T) {
    add(cil3(em(Y_VENT + 3.6), em(Y_VENT + 10.4), 8.4, "cromo", ALIM));
    o.corpoB = [8.4 * ladoB, Y_VENT + 7, -15];
  } else {
    add(
      cil3(em(Y_VENT + 3.6), em(Y_VENT + 10.6), 8.4, "preto", { ...ALIM, pat: bordaDeCima }),
      cil3(em(Y_VENT + 10.6), em(Y_VENT + 11.6), 1.8, "cromo", ALIM),
      cil3([-7.6, Y_VENT + 7, -15], [-15, Y_VENT + 6.4, -11], 2.4, "preto", ALIM),
    );
  }
}

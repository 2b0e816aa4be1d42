import { icColmeia3, icFrontalGeo, icNaFrente3 } from "../../bay/boost-pipes";
import { cil3, type Ponto3 } from "../../renderer";
import type { Obra3 } from "../engine-build";

/** Ways from the intercooler ahead of the engine to where charge pipes begin, in the engine's frame. */
export interface IcDaFrente3 {
  /** From the tank at that end. */
  tanque(lado: -1 | 1): Ponto3[];
  /** From a neck under the core, for two turbos that fill it from both ends. */
  meio(): Ponto3[];
}

/** x of the neck under the core: beside the fan. */
const X_MEIO = -21;

/** The bay draws the core in front of its radiator; an engine that stands alone brings its own. `r`: of the pipes. */
export function icDaFrente3(o: Obra3, r: number): IcDaFrente3 {
  const { add, id, b, arr, baia } = o;
  if (!arr || !icNaFrente3(id, b)) return icSolto(o, r);
  const { c, hW, xt, yFundo, yBoca, yU, zSobe } = icFrontalGeo(id, b);
  const porBaixo = (x: number, boca: number): Ponto3[] =>
    (
      [
        [x, boca, c[2]],
        [x, yU, c[2] - 2.4],
        [x, yU, baia.Zf - 7],
        [x, yU + 2.4, zSobe],
        [x - Math.sign(x) * 1.5, yU + 11, zSobe - 4.5],
      ] satisfies Ponto3[]
    ).map(baia.noMotor);
  return {
    tanque: (lado) => porBaixo(lado * xt, yBoca + 0.6),
    meio: () => {
      const [cima, baixo] = [c[1] - hW + 0.5, yFundo - 1.4];
      add(
        cil3(baia.noMotor([X_MEIO, cima, c[2]]), baia.noMotor([X_MEIO, baixo, c[2]]), 2.5, "aluminio", { cat: "ic" }),
      );
      return porBaixo(X_MEIO, baixo + 0.6);
    },
  };
}

function icSolto({ add, arr, F }: Obra3, r: number): IcDaFrente3 {
  const z = (arr?.Zfr ?? (F.grande ? 50 : 40)) + 4;
  const [y, hL, rC] = [-19, 25, Math.max(2.4, r)];
  icColmeia3(add, { c: [0, y, z], eL: [1, 0, 0], eW: [0, 1, 0], eN: [0, 0, 1], hL, hW: 8, hT: 0.8 * rC, rC });
  const paraTras = (x: number): Ponto3[] => [
    [x, y + 1, z - 1],
    [x, y + 1.6, z - 6],
    [x, y + 6, z - 10],
  ];
  return { tanque: (lado) => paraTras(lado * (hL + 0.75 * rC)), meio: () => paraTras(X_MEIO + 8) };
}

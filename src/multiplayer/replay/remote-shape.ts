import { type SomDoMotor, ehDiesel } from "../../sim";
import { somDoMotor } from "../../audio";
import { CARS, medDe } from "../../catalogue";
import { type Build, ganchos, type Tune } from "../../core";
import type { BocaEscape } from "../../exhaust_wheels";
import { larguraArte } from "../../art";
import { periodoDaRoda, rodasNaArte } from "../../race";
import { protege } from "../../shell";
import type { Traco } from "./track";

/** The make of a remote car. */
export interface CarroRemoto {
  /** Model. */
  carro: string;
  b: Build;
  t?: Tune;
}

/** What the drawing needs of a make, worked out once. */
export interface FormaDoCarro {
  car: string;
  b: Build;
  /** Driven tyre, m, and the angle after which its picture repeats. */
  r: number;
  perTr: number;
  rwd: boolean;
  /** Centre and radius of the driven wheel in the art, and the art's width, px. */
  wcx: number;
  wr: number;
  larg: number;
  pE: BocaEscape | null;
  /** Burns diesel, and how black at most. */
  dz: boolean;
  fumPico: number;
  som: SomDoMotor | null;
  /** Carries a parachute. */
  para: boolean;
}

/** Each piece may fail alone: whatever its make, a remote car is drawn and moves. */
const seDer = <T>(faz: () => T | null | undefined, senao: T): T => protege("carro de outro piloto", faz) ?? senao;

function mede({ carro, b, t }: CarroRemoto): FormaDoCarro {
  const arte = { id: carro, b };
  const motriz = seDer(() => rodasNaArte(arte)?.motriz, null);
  return {
    car: carro,
    b,
    r: seDer(() => medDe(carro, b, "T").diam || 600, 600) / 2000,
    perTr: seDer(() => periodoDaRoda(arte), Math.PI / 2.5),
    rwd: CARS[carro]?.kind === "rwd",
    wcx: motriz?.cx ?? 40,
    wr: motriz?.r ?? 10,
    larg: seDer(() => larguraArte(arte), 0),
    pE: seDer(() => ganchos.pontaEscape?.(carro, b), null),
    dz: seDer(() => ehDiesel(carro, b), false),
    fumPico: seDer(() => ganchos.fumacaDaMontagem?.(carro, b, t), 0),
    som: seDer(() => somDoMotor(carro, b), null),
    para: !!b.para && b.para !== "nao",
  };
}

export function formaDe(T: Traco, op: CarroRemoto): FormaDoCarro {
  if (T.geo?.car !== op.carro || T.geo.b !== op.b) T.geo = mede(op);
  return T.geo;
}

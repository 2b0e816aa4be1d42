import {
  CARS,
  CATS_DO_MOTOR,
  caixaCambio,
  caixaFabrica,
  defaultBuild,
  famDe,
  MOTORES,
  type Peca,
  PARTS,
  part,
} from "../../catalogue";
import { type Build, clamp, linha, modeloDe, S } from "../../core";
import { condDe, type MotorTido, novoMotor, type Quebra, type Unidade, valorMotor } from "../../save";
import { pecasDe } from "../fit";
import { FALTAS } from "./missing-items";

declare module "../../core/records" {
  interface Build {
    /** State of the body, 0 to 1; absent: as good as new. */
    estado?: number;
  }
}

/** Share of the paid value that a sale loses. */
export const PERDA_VENDA = 0.2;

/** What a car brings however bad it is, reais. */
export const SUCATA_CARRO = 300;

/** Share of its price that a loose part, or the rest of a car in that state, is worth. */
export const valorSolta = ({ preco }: Pick<Peca, "preco">): number => Math.round((preco * 0.4) / 10) * 10;

const precoDe = (cat: string, id: string | undefined): number => part(cat, id)?.preco ?? 0;

const falta = (k: string) => linha(FALTAS, k);

/** The part category that a missing item stands for. */
export const catDaFalta = (k: string): string => falta(k)?.cat ?? k;

const precoDaFalta = (k: string): number => falta(k)?.preco ?? 0;

const semMotor = (b: Build): boolean => !!b.falta?.includes("motor");

/** Read as stored: asking must not create or repair a build. */
const montagemGuardada = (car: Unidade): Build =>
  Object.hasOwn(S.builds, car) ? S.builds[car] : defaultBuild(modeloDe(car));

/** State of a car's body, 0 to 1. */
export function estadoCarro(car: Unidade, b: Build): number {
  const usado = (condDe(car, "alim") + condDe(car, "bomba")) / 2;
  return Math.min(b.estado ?? 1, clamp((usado - 44) / 48, 0, 1));
}

/** The engine of a build as it would stand in the engine stock. */
export function motorDoBuild(
  car: Unidade,
  b: Build,
  cond: Record<string, number> = {},
  quebrado: Quebra | null = null,
): MotorTido {
  const pecas = Object.fromEntries(CATS_DO_MOTOR.map((cat) => [cat, pecasDe(b)[cat]]));
  return novoMotor(famDe(car, b), { pecas: { ...pecas, cond, quebrado } });
}

/** The most that an engine brings: as new, and when it is broken, mended first. */
export function tetoMotor(m: MotorTido): number {
  const comoNovo = { ...m, cond: {} };
  return Math.max(valorMotor(comoNovo), valorMotor({ ...comoNovo, quebrado: null }) - (m.quebrado?.custo ?? 0));
}

export function motorFabrica(modelo: string): MotorTido {
  const { motor, bloco } = CARS[modelo];
  const b = pecasDe(defaultBuild(modelo));
  const resto = CATS_DO_MOTOR.filter((cat) => cat !== "bloco").map((cat) => [cat, b[cat]]);
  return novoMotor(motor, { bloco, pecas: Object.fromEntries(resto) });
}

export interface PecaPagaDeFabrica {
  cat: string;
  id: string;
  preco: number;
}

/** Factory parts with a price, but for the engine's and those that the car lacks. */
export function pecasFabricaPagas(modelo: string, faltam: readonly string[]): PecaPagaDeFabrica[] {
  const fora = new Set(["motor", ...CATS_DO_MOTOR, ...faltam.map(catDaFalta)]);
  return Object.entries(pecasDe(defaultBuild(modelo))).flatMap(([cat, id]) => {
    const peca = Object.hasOwn(PARTS, cat) && !fora.has(cat) ? part(cat, id) : undefined;
    return peca?.preco ? [{ cat, id: peca.id, preco: peca.preco }] : [];
  });
}

/** What is taken off for factory parts that cheaper ones stand for. */
export const descontoFabrica = (car: Unidade, b: Build): number =>
  pecasFabricaPagas(modeloDe(car), b.falta ?? []).reduce((soma, { cat, id, preco }) => {
    const agora = pecasDe(b)[cat];
    return agora === id ? soma : soma + 0.4 * Math.max(0, preco - precoDe(cat, agora));
  }, 0);

/** What the body of a model is worth in that state, without what it lacks; the engine is counted apart. */
export const valorDaLata = (modelo: string, estado: number): number => CARS[modelo].preco * (0.32 + 0.33 * estado);

/** A car without engine lacks at least so much. */
export const valorSemMotor = (modelo: string, parte = 1): number =>
  Math.max(0.55 * parte * MOTORES[CARS[modelo].motor].preco, valorMotor(motorFabrica(modelo)));

function valorDoCambio(car: Unidade, b: Build): number {
  const caixa = caixaCambio(b);
  const preco = caixa === caixaFabrica(car) ? 0 : precoDe("caixa", caixa);
  return ((0.4 * preco * condDe(car, "caixa")) / 100) * (S.cxQuebrado?.[car] ? 0.5 : 1);
}

/** The car's price by its state. */
export function valorPeloEstado(car: Unidade): number {
  const modelo = modeloDe(car);
  const b = montagemGuardada(car);
  const faltam = (b.falta ?? []).filter((k) => k !== "motor");
  const lata = valorDaLata(modelo, estadoCarro(car, b)) - faltam.reduce((soma, k) => soma + 0.7 * precoDaFalta(k), 0);
  let v = Math.max(SUCATA_CARRO, 0.8 * lata - valorSemMotor(modelo, 0.8) - descontoFabrica(car, b));
  if (!semMotor(b)) {
    const cond = Object.fromEntries(CATS_DO_MOTOR.map((cat) => [cat, condDe(car, cat)]));
    v += valorMotor(motorDoBuild(car, b, cond, S.quebrado[car]));
  }
  return Math.round((v + valorDoCambio(car, b)) / 50) * 50;
}

export interface BaseVenda {
  /** Paid for the body and, while it is in, the engine. */
  carro: number;
  /** Paid for the parts now fitted. */
  pecas: number;
  retifica: number;
  total: number;
}

/** What the player has put into a car. */
export function baseVenda(car: Unidade): BaseVenda {
  const b = montagemGuardada(car);
  const custo = linha(S.custoCarro, car) ?? { lata: 0, motor: 0 };
  const pagos = linha(S.pagos, car) ?? {};
  const pecas = Object.entries(pagos).reduce((soma, [cat, { id, v }]) => {
    const conta = v > 0 && pecasDe(b)[cat] === id && !(semMotor(b) && CATS_DO_MOTOR.includes(cat));
    return conta ? soma + v : soma;
  }, 0);
  const carro = custo.lata + (semMotor(b) ? 0 : custo.motor);
  const retifica = S.quebrado[car]?.custo ?? 0;
  return { carro, pecas, retifica, total: Math.max(0, carro + pecas - retifica) };
}

export const valorPeloPago = (car: Unidade): number => 50 * Math.floor(((1 - PERDA_VENDA) * baseVenda(car).total) / 50);

/** What the garage pays for a car. */
export const valorVendaCarro = (car: Unidade): number => Math.max(valorPeloEstado(car), valorPeloPago(car));

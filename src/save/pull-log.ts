import { ehRegistro } from "../core/kinds";
import { type Build, S, type Tune } from "../core";
import type { PontoPuxada } from "./records";
import { modo } from "../shell";
import type { ClimaMotor } from "../sim";

/** What is noted beside a stored pull. */
export interface InfoPuxada {
  /** Game day of the pull. */
  dia: number;
  /** The air that it was run in. */
  clima: Required<ClimaMotor> | null;
  /** `assinaturaPuxada` of the car that was pulled. */
  assin: string;
  /** A pull made by hand: the car's build and tune as they were. */
  manual?: string;
}

declare module "../core/records" {
  interface Save {
    /** By the key of the stored pull. */
    puxadaInfo?: Record<string, InfoPuxada>;
  }
}

const daChave = <T>(mapa: Record<string, T> | undefined, chave: string): T | null =>
  ehRegistro(mapa) && Object.hasOwn(mapa, chave) ? (mapa[chave] as T) : null;

/** The key under which everything measured of the car on the bench is filed; while racing, of the car that races. */
export function chavePuxada(): string {
  const { bancada, cliente, cur } = S;
  return bancada === "cliente" && cliente && modo !== "corrida" ? "cliente:" + cliente.key : cur;
}

/** The last stored pull of that car. */
export function ultimaPuxada(): PontoPuxada[] | null {
  const px = daChave(S.puxada, chavePuxada());
  return Array.isArray(px) && px.length ? px : null;
}

export const infoPuxada = (): InfoPuxada | null => daChave(S.puxadaInfo, chavePuxada());

/** What the reading of a pull depends on. Compared as text, also after both sides went through the save. */
export const assinaturaPuxada = (b: Build, t: Tune): string =>
  JSON.stringify([t.injMap, t.injRpm, t.injVtec || 0, b.cmdAdm || 0, b.cmdEsc || 0, b.vtecRpm || 0, b.polias ?? null]);

/** The stored pull still tells how this tune runs. */
export function puxadaAtual(b: Build, t: Tune): boolean {
  const assin = infoPuxada()?.assin;
  return !assin || assin === assinaturaPuxada(b, t);
}

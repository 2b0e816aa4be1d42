import { S } from "../../../core";
import { NIVEIS } from "../../../catalogue";

declare module "../../../core/records" {
  interface Save {
    /** Garage slots bought with diamonds; read through `vagasExtra`. */
    vagasExtra?: number;
  }
}

/** Diamonds for the first extra slots. */
export const VAGAS_EXTRA_INICIO = [50, 90, 140, 200];
export const VAGA_TETO = 500;
export const VAGAS_EXTRA_MAX = 500;
const VAGA_PASSO = 60;

/** Diamonds for the extra slot `i`, from 0: ever more, up to a ceiling. */
export const precoVaga = (i: number): number =>
  VAGAS_EXTRA_INICIO[i] ??
  Math.min(VAGA_TETO, VAGAS_EXTRA_INICIO.at(-1)! + VAGA_PASSO * (i - VAGAS_EXTRA_INICIO.length + 1));

/** Extra slots of the loaded game. */
export function vagasExtra(): number {
  const n = Math.floor(Number(S?.vagasExtra));
  return Number.isFinite(n) ? Math.min(VAGAS_EXTRA_MAX, Math.max(0, n)) : 0;
}

/** Diamonds for the next extra slot; null when there are enough. */
export const precoVagaExtra = (): number | null => (vagasExtra() < VAGAS_EXTRA_MAX ? precoVaga(vagasExtra()) : null);

export const vagasNivel = (): number => NIVEIS[S.nivel].vagas;

export const nVagas = (n: number): string => `${n} ${n === 1 ? "vaga" : "vagas"}`;

/** "2 extras", as the garage and the diamond window write it; "" for none. */
export const textoExtras = (): string => {
  const n = vagasExtra();
  return n ? `${n} ${n === 1 ? "extra" : "extras"}` : "";
};

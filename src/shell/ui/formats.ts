import { milhar } from "../../core/numbers";
import { OPC } from "../../platform";

const MENOS = "\u2212";

/** "R$ 12.500", whole reais; a negative amount begins with the minus sign and a blank. */
export function brl(valor: number): string {
  return (valor < 0 ? MENOS + " " : "") + "R$ " + milhar(Math.round(Math.abs(valor)));
}

/** The formatter for a number of decimals, with the decimal comma. */
export const comCasas =
  (casas: number) =>
  (n: number): string =>
    n.toFixed(casas).replace(".", ",");

export const fmt1 = comCasas(1);
export const fmt2 = comCasas(2);
export const fmt3 = comCasas(3);

const emMilhas = (): boolean => OPC.unidade === "mph";

/** Metres per second in the player's unit. */
export const vel = (ms: number): number => ms * (emMilhas() ? 2.23694 : 3.6);

export const uVel = (): string => (emMilhas() ? "mph" : "km/h");

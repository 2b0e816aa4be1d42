import { fmt1 } from "../../core";

/** Fuel pressure, as every datalog shows it. */
export const CANAL_P_COMB = {
  k: "pComb",
  nome: "P. comb.",
  cor: "#ff9ad5",
  min: 0,
  max: 7,
  fmt: (v: number): string => `${fmt1(v)} bar`,
};

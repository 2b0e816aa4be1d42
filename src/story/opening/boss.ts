import { CARROS_DA_HISTORIA } from "../../catalogue";
import { type Build, S } from "../../core";
import { type LinhaRival, RIVAIS } from "../../rules";
import type { CarroEmCena } from "../../characters";

/** What the cars of that night carry for the drivers' sake. */
export const SEG_ABERTURA: Partial<Build> = {
  kitSeg: "inter",
  cinto: "5p",
  banco: "concha",
  extintor: "sim",
  chave: "sim",
};

export const CARRO_BLACK = "lince";
const { pecas, final } = CARROS_DA_HISTORIA[CARRO_BLACK];
export const BUILD_BLACK: Partial<Build> = { ...SEG_ABERTURA, ...pecas, corFibra: "preto" };
export const AJUSTE_BLACK = { final };

/** His time over 201 m, s: in the first race, and once he has lost one. */
export const ET_BLACK = 6.8;
export const ET_BLACK_LIMITE = 6.6;

/** Senhor BLACK as an opponent, on the night of the opening and years later. */
export const RIVAL_BLACK: LinhaRival = {
  nome: "Senhor BLACK",
  char: "black",
  car: CARRO_BLACK,
  paint: "prata",
  pers: "cascudo",
  ajuste: AJUSTE_BLACK,
  pecas: BUILD_BLACK,
};

const NUMERO = 7;

/** His car on the stage. */
export const carroBlack = (): CarroEmCena => ({
  id: CARRO_BLACK,
  b: { ...RIVAIS["black"].build, paint: "prata", num: NUMERO },
});

/** The player never lived through that night. */
export const semAberturaVista = (): boolean => !S?.flags["abertura_vista"];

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

export const BUILD_BLACK: Partial<Build> = {
  ...SEG_ABERTURA,
  paint: "prata",
  visual: "serie",
  fibra: "frente",
  corFibra: "preto",
  roda: "turbina5",
  pneu: "drag_radial",
  alim: "inj",
  ecu: "m3",
  ic: "front",
  bomba: "eng",
  comb: "metanol",
  ign: "bobinas",
  emb: "multi",
  cambio: "competicao",
  cabecote: "racing",
  comando: "c310",
  bloco: "2.1r",
  turbo: "t98",
  wg: "m20",
  bicos: "b720",
  internos: "billet4",
  suspF: "regulavel",
  barra: "ajustavel",
  peso: "p60",
  tracao: "awd",
};

export const CARRO_BLACK = "lince";
export const AJUSTE_BLACK = { final: 5.6 };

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

import type { Mostrador } from "../cluster-record";

/** Place of a dial: x is a share of the cluster's width, y and r of its height. */
type Lugar = readonly [x: number, y: number, r: number];

const VERMELHO = "#e3191c";

const PEQUENO = {
  a0: 200,
  a1: 340,
  face: null,
  semNumeros: true,
  pw: 2,
  // A dark hub would be lost on a dark case.
  cubo: "#5a5d66",
} satisfies Partial<Mostrador>;

/** With numbers: the needle ends under them, for it rests on the middle one. */
export const SOB_NUMEROS = { semNumeros: false, pl: 0.46 } satisfies Partial<Mostrador>;

const nome = (texto: string): Mostrador["textos"] => [[texto, 0, 0.42, "#9a9ea8"]];

/** The small temperature dial that most styles share: marks without numbers on the bare case. */
export const temperatura = ([x, y, r]: Lugar, muda: Partial<Mostrador> = {}): Mostrador => ({
  v: "temp",
  x,
  y,
  r,
  min: 50,
  max: 130,
  passo: 40,
  sub: 20,
  zonas: [[115, 130, VERMELHO, "tick"]],
  textos: nome("°C"),
  ...PEQUENO,
  ...muda,
});

/** Its sister for the fuel level. */
export const combustivel = ([x, y, r]: Lugar, muda: Partial<Mostrador> = {}): Mostrador => ({
  v: "comb",
  x,
  y,
  r,
  max: 1,
  passo: 0.5,
  sub: 0.25,
  zonas: [[0, 0.15, VERMELHO, "tick"]],
  textos: nome("GAS"),
  ...PEQUENO,
  ...muda,
});

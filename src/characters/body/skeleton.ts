import type { Estilo } from "../head/hairstyles";
import type { Visual } from "../look/look";
import { type Ponto, rnd } from "../raster/lines";
import type { Masc } from "../raster/mask";

/** Half-widths of the trunk, radii of the limbs and size of the hand, at scale 1. */
const CORPOS = {
  magro: {
    ombro: 12.6,
    peito: 11.6,
    cintura: 9.8,
    quadril: 10.8,
    pesc: 3.4,
    braco: 3,
    ante: 2.6,
    pulso: 2.1,
    coxa: 5.3,
    joelho: 4.1,
    canela: 4,
    tornoz: 2.8,
    mao: 2.6,
  },
  medio: {
    ombro: 14.6,
    peito: 13.6,
    cintura: 11.8,
    quadril: 12.3,
    pesc: 4,
    braco: 3.6,
    ante: 3.1,
    pulso: 2.5,
    coxa: 6.1,
    joelho: 4.7,
    canela: 4.6,
    tornoz: 3,
    mao: 2.9,
  },
  forte: {
    ombro: 17.4,
    peito: 17,
    cintura: 16,
    quadril: 15,
    pesc: 5.3,
    braco: 4.7,
    ante: 4,
    pulso: 3.1,
    coxa: 7.3,
    joelho: 5.6,
    canela: 5.4,
    tornoz: 3.5,
    mao: 3.3,
  },
};

export type Medidas = typeof CORPOS.medio;

const FEM: Partial<Medidas> = {
  ombro: -2,
  peito: -1.1,
  cintura: -1.8,
  quadril: 1.1,
  pesc: -0.5,
  braco: -0.45,
  ante: -0.35,
  pulso: -0.25,
  coxa: 0.3,
  canela: -0.2,
  tornoz: -0.3,
  mao: -0.3,
};

const BARRIGA: Partial<Medidas> = {
  ombro: 0.6,
  peito: 1.2,
  cintura: 4.2,
  quadril: 1.6,
  pesc: 0.9,
  braco: 0.5,
  ante: 0.4,
  coxa: 0.8,
  joelho: 0.4,
};

/** From the top of the head to the floor, at scale 1. */
const ALTURAS: Readonly<Record<string, number>> = { baixa: 121, media: 128, alta: 134 };
const SEM_ALTURA = 131;

/** Added to the head's width, half-width of the chin, and how long the jaw stays wide. */
const ROSTOS = {
  oval: { dw: 0, qz: 3.3, ex: 1.8 },
  redondo: { dw: 1, qz: 4.7, ex: 2.4 },
  quadrado: { dw: 0.6, qz: 5.4, ex: 4.2 },
  fino: { dw: -1.4, qz: 2.7, ex: 1.6 },
};

/** Levels of the body, as shares of the way from the chin to the floor. */
const NIVEIS = {
  yOmbro: 0.026,
  yArt: 0.078,
  yAxila: 0.17,
  yPeito: 0.215,
  yCotovelo: 0.315,
  yCintura: 0.335,
  yQuadril: 0.405,
  yVirilha: 0.45,
  yPulso: 0.48,
  yJoelho: 0.68,
  yTorn: 0.94,
};

/** Where a picture places its person. */
export interface Moldura {
  /** Scale. */
  E: number;
  W: number;
  H: number;
  /** Middle line, and the floor. */
  cx: number;
  chao: number;
  /** Head and shoulders only. */
  busto: boolean;
}

/** -1 on the picture's left, 1 on its right. */
export type Lado = -1 | 1;
export const LADOS = [-1, 1] as const;

export interface Perna {
  s: Lado;
  /** Hip, knee and ankle. */
  q: Ponto;
  j: Ponto;
  t: Ponto;
}

/** The measures of one person in one picture, and what its parts leave for those that are painted later. */
export interface Esqueleto extends Record<keyof typeof NIVEIS, number> {
  E: number;
  fem: boolean;
  busto: boolean;
  b: Medidas;
  R: { qz: number; ex: number };
  cx: number;
  pelve: number;
  chao: number;
  /** Top and height of the head, chin, head's width, waistband, eyes. */
  topo: number;
  HH: number;
  queixo: number;
  Wh: number;
  yCos: number;
  ye: number;

  pernas: Perna[];
  /** Pieces of the trousers, of the garment, of the neck and of the bare arm. */
  idCalca: readonly number[];
  idTronco: number;
  idPescoco: number;
  idBraco: number;
  mCabeca: Masc;
  idCabeca: number;
  /** Row of the mouth. */
  ym: number;
  cab: Estilo;
}

/** Height of a figure; of one whose stature nobody knows too. */
export const alturaDe = (altura: string): number => (Object.hasOwn(ALTURAS, altura) ? ALTURAS[altura] : SEM_ALTURA);

function medidas(D: Visual, E: number): Medidas {
  const b = { ...CORPOS[D.corpo] };
  for (const parte of Object.keys(b) as (keyof Medidas)[]) {
    const fem = D.tracos === "fem" ? (FEM[parte] ?? 0) : 0;
    b[parte] = E * (b[parte] + fem + (D.barriga ? (BARRIGA[parte] ?? 0) : 0));
  }
  return b;
}

export function esqueleto(D: Visual, { E, cx, chao, busto }: Moldura): Esqueleto {
  const fem = D.tracos === "fem";
  const { dw, qz, ex } = ROSTOS[D.rosto];
  const topo = rnd(chao - alturaDe(D.altura) * E);
  const HH = rnd(22 * E);
  const queixo = topo + HH;
  const niveis = Object.fromEntries(
    Object.entries(NIVEIS).map(([nivel, f]) => [nivel, queixo + f * (chao - queixo)]),
  ) as typeof NIVEIS;
  return {
    ...niveis,
    E,
    fem,
    busto,
    b: medidas(D, E),
    R: D.barriga ? { qz: qz + 1.6, ex: Math.max(3.2, ex) } : { qz, ex },
    cx,
    pelve: cx,
    chao,
    topo,
    HH,
    queixo,
    Wh: (18 + dw + (D.barriga ? 1.4 : 0)) * E * (fem ? 0.96 : 1),
    yCos: niveis.yCintura + 1.6 * E,
    ye: topo + rnd(HH * 0.5),
    pernas: [],
    idCalca: [],
    idTronco: 0,
    idPescoco: 0,
    idBraco: 0,
    mCabeca: null!,
    idCabeca: 0,
    ym: 0,
    cab: null!,
  };
}

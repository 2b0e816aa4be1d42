import type { CausaEstouro } from "./record";

/** Air, punctures and blow-outs of the player's tyres. */
export const PNEU = {
  /** Master switch. */
  ligado: true,
  /** Pressure rise of the driven tyre at inner air heat 1. */
  kCalor: 0.18,
  /** Rates per s at which the inner air follows the compound's heat while spinning, and cools at rest. */
  arSobe: 1.8,
  arDesce: 0.14,
  /** Share of the compound's heat at which the air settles at rest. */
  arResto: 0.25,
  /** psi lost per day and per run by a good tyre; a worn-out one loses 1 + `kVelho` times as much. */
  perdaDia: 0.35,
  perdaPassada: 0.04,
  kVelho: 2.5,
  /** The slow loss stops at this share of the ideal pressure. */
  pisoLento: 0.55,
  /** A soft tyre turns on its rim below `psi` on a launch faster than `t60` s to 60 ft, unless a beadlock holds it. */
  bead: { psi: 9, perda: 0.6, t60: 1.75 },
  furo: {
    /** Per street outing with good tyres; up to `gasto` + 1 times more when worn. */
    chance: 1 / 60,
    gasto: 5,
    /** Leak rate per s, and the pressure where it ends, psi. */
    vaza: 0.35,
    piso: 1.5,
    /** R$ per axle. */
    remendo: 60,
    /** Least tyre life that can be patched, %. */
    presta: 25,
  },
  /** Flatness: starts and is total at these shares of the ideal pressure; the rest are its effects when total. */
  murcho: { de: 0.55, ate: 0.15, rol: 0.028, baixa: 0.07, calor: 1.5, gasta: 1.5, mu: 0.25, aro: 0.22 },
  /** km/h that each compound withstands. */
  vmax: { rua: 230, radial: 290, drag_radial: 340, slick: 480, magrela: 480 } as Record<string, number>,
  /** Weights of the blow-out risk. */
  risco: {
    gasto: 12,
    kGasto: 0.2,
    quente: 1.6,
    faixaQuente: 0.1,
    kQuente: 0.04,
    kQuenteBurn: 0.1,
    avisa: 0.4,
    folgaVel: 1.08,
    kVel: 6,
    baixa: 0.45,
    kBaixa: 0.3,
    kCheio: 0.2,
    kRaspa: 0.04,
  },
  /** Blown tyre: factors on grip and radius, rolling resistance in car weights. */
  estourado: { mu: 0.3, rol: 0.11, raio: 0.86 },
  dano: {
    /** km/h from which a blow-out dents the fender. */
    vel: 160,
    /** R$: fender, wheel, tyre of a free axle, which has no wear of its own. */
    paraLama: 450,
    roda: 380,
    pneuLivre: 250,
    /** Metres on the rim that ruin the wheel. */
    aroM: 40,
  },
  /** Below this share of the pressure asked for, or of the ideal one, a tyre counts as low. */
  avisa: 0.85,
  /** How much each compound grows with speed, for the drawing. */
  cresce: { slick: 1, drag_radial: 0.45, radial: 0.12, rua: 0.05, magrela: 0.3 } as Record<string, number>,
  /** Mass of the spare wheel. */
  estepeKg: 14,
};

export const CAUSA_ESTOURO: Record<CausaEstouro, string> = {
  gasto: "estava na lona",
  quente: "esquentou demais",
  velocidade: "passou da velocidade que o composto aguenta",
  pressao: "estava com a pressão errada demais",
  raspando: "raspou no para-lama até abrir",
  aro: "murcho demais, saiu do aro",
};

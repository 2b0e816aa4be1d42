import { arredonda } from "../../core";
import type { CausaEstouro, PneuEixo, Sim } from "./record";
import { compostoDe } from "./tyre-grip";

/** One axle's tyres as the tyre art and the instruments read them. */
export interface EixoVisual {
  tipo: string;
  psi: number;
  pedido: number;
  ideal: number;
  /** Pressure over the ideal one. */
  cheio: number;
  murcho: number;
  furado: boolean;
  estourado: boolean;
  noAro: boolean;
  cresce: number;
  ruga: number;
}

export interface EstadoPneuEixos {
  T: EixoVisual;
  L: EixoVisual;
  ar: number;
  /** Share of the radius lost. */
  baixa: number;
  /** A tyre blew out. */
  treme: boolean;
  /** Pull of a blown tyre: 1 driven axle, 0.5 other axle. */
  puxa: number;
  estourou: CausaEstouro | null;
  /** Parked cars only: dented fender, ruined wheel. */
  paraLama?: boolean;
  roda?: boolean;
}

/** Tyres of a simulated car; without a tyre state (`eixos` null) they count as the tune asks. */
export interface EstadoPneu {
  torque: number | null;
  slip: number | null;
  psi: number;
  tipo: string;
  forca: number | null;
  eixos: { T: EixoVisual; L: EixoVisual } | null;
  cheio: number | null;
  murcho: number;
  furado: boolean;
  estourado: boolean;
  noAro: boolean;
  cresce: number;
  ruga: number;
  baixa: number;
  treme: boolean;
  puxa: number;
  estourou?: CausaEstouro | null;
}

export const eixoVisual = (p: PneuEixo): EixoVisual => ({
  tipo: p.comp,
  psi: arredonda(p.psi, 2),
  pedido: p.pedido,
  ideal: p.ideal,
  cheio: arredonda(p.psi / p.ideal, 3),
  murcho: arredonda(p.murcho, 3),
  furado: p.furado,
  estourado: p.estourado,
  noAro: p.noAro,
  cresce: arredonda(p.cresce, 3),
  ruga: arredonda(p.ruga, 3),
});

/** Tyres of the player's car during a run; null without a tyre state. */
export function estadoPneuEixos(s: Sim | null | undefined): EstadoPneuEixos | null {
  const pn = s?.pn;
  if (!s || !pn) return null;
  return {
    T: eixoVisual(pn.T),
    L: eixoVisual(pn.L),
    ar: arredonda(pn.ar, 3),
    baixa: arredonda(1 - s.r / pn.r0, 3),
    treme: pn.estourou !== null,
    puxa: pn.T.estourado ? 1 : pn.L.estourado ? 0.5 : 0,
    estourou: pn.estourou?.causa ?? null,
  };
}

const finito = (v: number): number | null => (Number.isFinite(v) ? v : null);

/** What the wheel drawer reads of a simulated car. */
export function estadoPneu(s: Sim | null | undefined): EstadoPneu | null {
  if (!s?.b) return null;
  const est: EstadoPneu = {
    torque: finito(s.Troda),
    slip: finito(s.slip),
    psi: s.t.psi,
    tipo: s.b.pneu,
    forca: finito(s.Fpneu),
    eixos: null,
    cheio: null,
    murcho: 0,
    furado: false,
    estourado: false,
    noAro: false,
    cresce: 0,
    ruga: 0,
    baixa: 0,
    treme: false,
    puxa: 0,
  };
  const eixos = estadoPneuEixos(s);
  if (!eixos) {
    est.cheio = finito(arredonda(s.t.psi / compostoDe(s.b.pneu).ideal, 3));
    return est;
  }
  const { T, L, baixa, treme, puxa, estourou } = eixos;
  const { psi, cheio, murcho, furado, estourado, noAro, cresce, ruga } = T;
  return Object.assign(est, {
    eixos: { T, L },
    psi,
    cheio,
    murcho,
    furado,
    estourado,
    noAro,
    cresce,
    ruga,
    baixa,
    treme,
    puxa,
    estourou,
  });
}

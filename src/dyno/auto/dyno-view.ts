import { CARS, medDe } from "../../catalogue";
import { periodoDaRoda } from "../../race";
import { type CarroDaBancada, carCtx, chavePuxada, climaDinamometro, puxadaConfere, ultimaPuxada } from "../../save";
import { dynoSweep, type E, engineSpec, marchasDe, efRoda } from "../../sim";
import { dyno } from "../live-state";
import type { Puxada } from "./pull-points";
import type { PuxadaGravada } from "./stored-pulls";

/** One rendering of the dyno window: the car on the bench and the pull that is shown. */
export interface VistaDino {
  /** The stage that holds the window's elements. */
  onde: HTMLElement;
  /** The picture on the big screen. */
  cv: HTMLCanvasElement;
  carro: CarroDaBancada;
  E: E;
  semMotor: boolean;
  manual: boolean;
  /** The sweep of this setup today, or what was measured by hand. */
  pts: Puxada;
  /** Set anew since its last pull: the sweep is a forecast until it is pulled again. */
  previsto: boolean;
  /** Last speed of the sweep. */
  lim: number;
  ef: number;
  /** Highest boost of the sweep, bar. */
  pkBoost: number;
  /** Angle after which the driven wheel looks the same. */
  perDyno: number;
  /** The pull that the report is about; null until it is stored. */
  gravada: PuxadaGravada | null;
  emPuxada: boolean;
}

/** The pull that the car on the bench would give now. */
export const varre = ({ id, b, t }: CarroDaBancada): Puxada => dynoSweep(id, b, t, climaDinamometro());

export function novaVista(onde: HTMLElement, cv: HTMLCanvasElement, manual: boolean): VistaDino {
  const carro = carCtx();
  const { id, b } = carro;
  const pts = varre(carro);
  const semMotor = !!b.falta?.includes("motor");
  const puxada = semMotor ? null : ultimaPuxada();
  return {
    onde,
    cv,
    carro,
    E: engineSpec(id, b),
    semMotor,
    manual: manual && !semMotor,
    pts,
    previsto: !manual && !!puxada && !puxadaConfere(id, b, carro.t, puxada),
    lim: pts[pts.length - 1].rpm,
    ef: efRoda(id, b),
    pkBoost: Math.max(0, ...pts.map((p) => p.boost)),
    perDyno: periodoDaRoda({ id, b }),
    gravada: dyno.relAberto && dyno.relDe?.chave === chavePuxada() ? dyno.relDe : null,
    emPuxada: false,
  };
}

/** Road speed at an engine speed of the automatic pull, m/s. */
export function velocidadeEm({ carro: { id, b, t } }: VistaDino, rpm: number): number {
  const marchas = marchasDe(id, b, t);
  const relacao = marchas[Math.min(3, marchas.length - 1)] * (t.final || CARS[id].final);
  return ((rpm / relacao) * 2 * Math.PI * (medDe(id, b, "T").diam / 2000)) / 60;
}

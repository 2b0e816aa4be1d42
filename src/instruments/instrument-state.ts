import type { AreaPainel, CelaRelogio, GiroNoPainel, RetPainel } from "./panel-records";
import type { Sim } from "../sim";
import type { ValoresPainel } from "./gauge-values";
import type { EstadoHall } from "./hallmeter";
import type { EstadoCarcara } from "./shift-tachometer";
import type { LeituraTresStep } from "./three-step-box";

/** The last strip drawn: where each piece stood and what it showed. */
export interface UltimaFaixa
  extends Pick<
    AreaPainel,
    "estilo" | "mod" | "pod" | "tres" | "x0" | "total" | "rel" | "regua" | "sw" | "moldura" | "nitro" | "fora" | "mano"
  > {
  quadro: RetPainel;
  giro: (GiroNoPainel & EstadoCarcara) | null;
  hall: (CelaRelogio & EstadoHall) | null;
  /** The pod shows lambda; it is the exhaust-temperature pod of a diesel. */
  podLambda: boolean;
  podEgt: boolean;
  d3: LeituraTresStep | null;
  V: ValoresPainel;
  /** Texts of the alert boxes. */
  al: string[];
}

/** What the instruments show, one step behind what they are told; it lives as long as the page. */
interface ValoresVistos {
  /** Needles of the car's own cluster; speed in the player's unit. */
  rpm: number;
  vel: number;
  /** Intake air on the module screen, °C. */
  tAr: number;
  /** Oil pressure, kgf/cm²; fuel pressure, bar. */
  oleo: number;
  comb: number;
  /** Fuel pressure that the simulation tells, and the car that it belongs to. */
  pComb?: number;
  carroComb?: Sim;
  /** Selector of an automatic gearbox, or the box that shows the gear; scene units. */
  cx?: RetPainel | null;
  ult?: UltimaFaixa | null;
}

export const HUDV: ValoresVistos = { rpm: 0, vel: 0, tAr: 30, oleo: 1, comb: 0 };

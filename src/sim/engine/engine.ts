import type { Familia, TipoIC } from "../../catalogue";
import type { ComandoAjustado } from "./cam-phasing";
import type { ColetorSintonizado } from "./exhaust-header";
import type { Sobrealimentacao } from "./forced-induction";
import type { Cabecote, Combustivel, Comando } from "./tables";

/** What the diesel rules add to an engine. */
export interface EspecDiesel {
  /** Common rail or mechanical pump. */
  inj: "rail" | "mec";
  /** Fuel quantity of the factory engine at full load, N·m. */
  q: number;
  /** Highest quantity that pump, injectors and module allow, against the factory's; and by the parts alone. */
  max: number;
  maxPecas: number;
  /** rpm up to which combustion keeps up. */
  rpmBom: number;
  /** Exhaust temperature that the pistons take, °C. */
  egtLim: number;
  avMin: number;
  avMax: number;
  am: [number, number] | null;
  /** The module has a launch limiter. */
  twostep: boolean;
  md: string | null;
  forte: 0 | 1 | 2;
}

/** Low and high profile of a variable cam. */
export interface TrocaComando {
  /** Switch-over speed in use, and the factory's. */
  rpm: number;
  fab: number;
  baixo: Pick<Comando, "pk" | "w" | "ve">;
}

/**
 * The engine that a build makes of a car: made anew by `engineSpec` whenever it is needed, never saved. Records of
 * the shared tables are copied before they are scaled.
 */
export interface E {
  /** Engine family, and its record. */
  fam: string;
  M: Familia;
  cil: number;
  /** Displacement, litres. */
  vd: number;
  /** rpm that the engine takes. */
  lim: number;
  cam: Comando;
  cab: Cabecote;
  /** Turbo or supercharger; null when aspirated. */
  turbo: Sobrealimentacao | null;
  /** Base boost, bar. */
  spring: number;
  ic: boolean;
  icT: TipoIC;
  /** Flow that a factory intercooler cools; 0 for every other kind. */
  icFab: number;
  fuel: Combustivel;
  /** cv on petrol that the pump sustains. */
  bombaCap: number;
  bomba: string;
  reserv: string;
  /** The reservoir matters: the pump has no cell of its own. */
  reservConta: boolean;
  /** Share of the pump's flow that reaches the engine now; the step rewrites it. */
  folga: number;
  /** lb/h per cylinder of the injectors that the maps are written for. */
  vazao: number;
  nBicos: number;
  bicoLbh: number;
  bicoN: number;
  /** Injector dead time, ms. */
  tMorto: number;
  forjado: boolean;
  /** How fast knock and lean mixture hurt. */
  fragil: number;
  /** N·m that the bottom end takes. */
  forca: number;
  /** Heat factor of the family. */
  calor: number;
  alim: string;
  /** cv per litre that the induction lets through. */
  alimCap: number;
  /** Engine module: "none", "m1", "m2", "m3". */
  ecu: string;
  /** What that module can do, as `nivelDoModulo` counts it. */
  modulo: number;
  /** A module meters the fuel. */
  injecao: boolean;
  coils: boolean;
  amp: boolean;
  step3: boolean;
  /** kg·m² */
  inertia: number;
  /** Seconds in which the manifold follows the throttle. */
  admTau: number;
  escCurto: boolean;
  escAberto: boolean;
  /** Drag of accessories and oil on positive torque. */
  kAcess: number;

  /** Air: °C, hPa, %, density against standard air; running coolant temperature, °C. */
  tAr: number;
  pressao: number;
  umid: number;
  dens: number;
  tMotor: number;

  coletorEsc: string;
  /** Tuned header of an aspirated engine. */
  escC: ColetorSintonizado | null;
  cmd: ComandoAjustado;
  vtec: TrocaComando | null;
  diesel: EspecDiesel | null;
  /** The water-to-air intercooler has no ice today. */
  semGelo: boolean;
  /** Heat soak of the intercooler, 0..1. */
  icQuente: number;
}

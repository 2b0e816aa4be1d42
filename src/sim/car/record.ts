import type { Build, Tune } from "../../core";
import type { Medida, Modelo } from "../../catalogue";
import type { ClimaMotor } from "../engine/engine-climate";
import type { E } from "../engine/engine";
import type { Lenta } from "../engine/idle";
import type { Nos, OpcoesNitro } from "../engine/nitrous";

/** Driver's input of one simulation step. */
export interface EntradaSim {
  /** Accelerator, 0..1. */
  throttle?: number;
  /** Clutch pedal down; on a converter box: foot brake before the launch, neutral after it. */
  clutchPressed?: boolean;
  /** Seconds the clutch takes to engage fully when released (0.09). */
  dump?: number;
  /** Brake pedal, 0..1. */
  brake?: number;
  /** Transbrake button held. */
  trava?: boolean;
}

/** Tyre compound. */
export interface Composto {
  /** Base grip. */
  mu: number;
  /** Radius, m. */
  r: number;
  /** Ideal pressure, psi. */
  ideal: number;
  /** Slip of the grip peak. */
  pk: number;
  /** Grip lost past the peak. */
  queda: number;
  /** Factor on a prepared track. */
  prep: number;
  /** Reference width, mm. */
  ref: number;
}

/** Suspension as the step uses it. */
export interface Susp {
  /** Factor on the model's centre-of-gravity height. */
  cg: number;
  /** Change of the front weight share from the car's tilt. */
  dpf: number;
  /** cm the driven axle sits below its bump-stop limit. */
  bat: number;
  /** Mean ride-height change, cm. */
  altMed: number;
  /** cm of tyre rubbing the arch. */
  raspa: number;
  /** Drag area factor. */
  cdaF: number;
  /** Gain of the launch weight transfer. */
  k: number;
  /** Time constant of the weight transfer, s. */
  tau: number;
  /** Front-lift tendency (0 on front drive). */
  empina: number;
  /** Share of traction lost at the peak of the launch shock. */
  choque: number;
  /** How the rear rises (+) or squats (−) per g. */
  sobeT: number;
  /** Pitch amplitude and damping. */
  amp: number;
  z: number;
  /** Front body spring: natural frequency (rad/s), damping on extension and compression. */
  wF: number;
  zExt: number;
  zComp: number;
  /** The same at the rear. */
  wR: number;
  zRExt: number;
  zRComp: number;
  /** Car without springs (dragster). */
  semSusp: boolean;
}

/** Torque converter of an automatic box. */
export interface Conversor {
  /** Capacity: rpm per square root of N·m. */
  K: number;
  /** Torque ratio at stall. */
  tr: number;
  /** Rated stall speed, rpm. */
  stall: number;
  /** Lowest gear index that locks; −1 never. */
  lockup: number;
}

/** Gearbox of a simulated car. */
export interface Cx {
  /** "serie" or a key of `CAIXAS`. */
  id: string;
  tipo: "manual" | "dog" | "conv";
  /** Forward ratios, first gear at index 0. */
  gears: number[];
  re: number;
  conv: Conversor | null;
  /** Has a transbrake. */
  trava: boolean;
  /** Shifts without lifting. */
  flat: boolean;
  eta: number;
  /** Share of turbine torque lost during a converter-box shift. */
  quedaTroca: number;
  /** Torque rating after wear, N·m. */
  nm: number;
  rapido: boolean;
  /** Shift time, s. */
  troca: number;
  /** Shifted by a button on the steering wheel. */
  botao: boolean;
}

/** Automatic box of the player's car in drive. */
export interface EstadoCxAuto {
  /** Pedal filtered over 0.2 s and over 0.9 s. */
  pe: number;
  lento: number;
  /** Sport hold left, s. */
  esporte: number;
  /** s since the last shift. */
  desde: number;
  /** Kick-down shifts left. */
  kick: number;
  /** A stab at the pedal is in progress. */
  pisou: boolean;
  /** Time left without lock-up, s. */
  solto: number;
  /** Early lock-up: light pedal outside the sport hold. */
  cedo: boolean;
  /** Duration (s) and torque dip factor of the shift in progress. */
  dur: number;
  queda: number;
  /** rpm floor of light up-shifts; 0 until it is needed. */
  piso: number;
  modo: "D" | "S";
}

/** Wheelie of a rear-drive car without a wheelie bar. */
export interface Emp {
  /** Pitch beyond the wheelie height (rad) and its rate. */
  ang: number;
  vel: number;
  kG: number;
  /** Distance from the rear axle to the centre of gravity over its height. */
  bh: number;
  /** Front lift per unit of sine, art px. */
  L: number;
  /** Wheelbase, m. */
  ent: number;
  /** Bump stop: the rear bumper touches the road; degrees and rad. */
  batente: number;
  batRad: number;
  /** The bumper is on the road now; it touched in this run. */
  raspa: boolean;
  raspou: boolean;
  /** Landing shake time left, s, and severity 0..1 of the last touch-down. */
  bateuT: number;
  pancada: number;
  /** The front suspension bent / broke in this run. */
  empenou: boolean;
  quebrou: boolean;
  /** The run keeps no time. */
  semTempo: boolean;
  /** Extra rolling resistance, car weights. */
  rol: number;
  /** Extra drag, N. */
  arrasto: number;
  /** Events not yet shown. */
  avisos: AvisoEmpinada[];
  /** The end of the run booked the break, the bend, the bumper. */
  contouQ?: boolean;
  contouE?: boolean;
  contouR?: boolean;
}
export type AvisoEmpinada = "raspa" | "pouso" | "empenou" | "quebrou";

/** Wheelie bar of a front-drive car: it props the rear. */
export interface BarraF {
  modo: "dedo" | "encostada" | "levanta";
  /** Rear-wheel lift, cm ("levanta" only). */
  cm: number;
  /** Clearance of the small wheels, cm ("dedo" only). */
  folga: number;
  /** Share of the load transfer that still reaches the rear once the bar bears. */
  ratio: number;
  /** The bar bears on the ground now. */
  encostada: boolean;
  /** Load on the bar 0..1. */
  carga: number;
  /** Drag now and at rest, N. */
  arrasto: number;
  arrastoBase: number;
  soltoK: number;
}

/** "T" is the model's driven axle, "L" the other. */
export type EixoPneu = "T" | "L";
export type CausaEstouro = "gasto" | "quente" | "velocidade" | "pressao" | "raspando" | "aro";

/** One axle's tyres during a run. */
export interface PneuEixo {
  eixo: EixoPneu;
  comp: string;
  /** Pressures in psi: compound's ideal, asked for, cold, now. */
  ideal: number;
  pedido: number;
  frio: number;
  psi: number;
  /** Life, %. */
  cond: number;
  /** The rim holds the tyre with a beadlock. */
  bead: boolean;
  furado: boolean;
  estourado: boolean;
  noAro: boolean;
  /** Flatness 0..1. */
  murcho: number;
  /** Growth with speed and sidewall wrinkle 0..1, for the drawing. */
  cresce: number;
  ruga: number;
  /** Blows out at 1. */
  risco: number;
  causa: CausaEstouro | null;
}

/** Tyres of the player's car during a run. */
export interface Pn {
  id: string;
  /** Inner air heat of the driven tyre and compound heat, 0..1.7. */
  ar: number;
  temp: number;
  T: PneuEixo;
  L: PneuEixo;
  /** Driven tyre radius at the start, m. */
  r0: number;
  /** Extra rolling resistance, car weights. */
  rol: number;
  /** cm of rubbing. */
  raspa: number;
  /** Grip of the driven axle, and of a second compound's axle, without their pressure terms. */
  muBase: number;
  muBaseL: number | null;
  estourou: { eixo: EixoPneu; causa: CausaEstouro; v: number; x: number } | null;
  semTempo: boolean;
  /** Metres since the blow-out; more than 40 ruin the wheel. */
  aroM: number;
  rodaDano: boolean;
  /** Puncture still to come: after `x` m of travel, `andou` m done. */
  furoEm: { eixo: EixoPneu; x: number; andou: number } | null;
  /** Events not yet shown. */
  avisos: AvisoPneu[];
  /** Cadence of the rim sound, s. */
  som: number;
  avisouRisco: boolean;
  contado: boolean;
  /** Race clock of the blow-out, noted when it is shown. */
  estourouT?: number;
}
export type AvisoPneu = "estouro" | "furo" | "roda" | "vai";

/** Second compound of a four-wheel-drive car. */
export interface EixoL {
  comp: string;
  tire: Composto;
  med: Medida;
  mu: number;
}

/** Dyno roller under the driven wheels: equivalent mass (kg), axle load (N), drag and brake (N). */
export interface Rolo {
  m: number;
  N: number;
  atrito: number;
  k2: number;
  freio: number;
}

/** Downforce: lift areas in m², and the push of zoomie exhausts in N per kW with its rear share. */
export interface Aero {
  clT: number;
  clF: number;
  zoom: number;
  zoomT: number;
}

/** Cooling state; the cooling system adds its own fields. */
export interface Termo {
  /** Engine power factor. */
  kPot: number;
  fervendo?: boolean;
  tAgua?: number;
  /** Oil pressure, kgf/cm², and whether it is too low for the engine speed. */
  pOleo?: number;
  pBaixa?: boolean;
}

/** Timing-belt state, filled by the belt's own module. */
export interface EstadoCorreia {}

/** Why an up-shift had no flat-shift cut; "" = it had one with fire. */
export type MotivoTroca =
  | ""
  | "marcha"
  | "diesel"
  | "automatico"
  | "modulo"
  | "cambio"
  | "pedal"
  | "embreagem"
  | "giro"
  | "aspirado"
  | "reducao";

/**
 * One simulated car. Made at rest by `carSim`, moved by `stepCar`, never saved.
 * SI units unless said; `id`, `b`, `t` and `c` are references to the caller's records.
 */
export interface Sim {
  id: string;
  b: Build;
  t: Tune;
  c: Modelo;
  E: E;

  // ── the car ──
  /** Model driven by its rear axle, with or without the four-wheel-drive kit. */
  rwd: boolean;
  /** Load that 1 m/s² moves to the rear, N. */
  kCarga: number;
  /** Drag area of the model, m². */
  cda: number;
  mass: number;
  /** Front weight share. */
  frente: number;
  tire: Composto;
  /** Grip of the driven axle. */
  mu: number;
  gears: number[];
  final: number;
  /** Clutch torque capacity, N·m. */
  clutchCap: number;
  /** Driven tyre radius. */
  r: number;
  med: Medida;
  /** Sidewall factor −0.6..1. */
  flancoF: number;
  /** Driven wheel-set inertia. */
  Iw: number;
  awd: boolean;
  /** Driveline efficiency. */
  eta: number;
  cx: Cx;
  /** Selector of a converter box: drive or manual. */
  cxModo: "D" | "M";
  re: number;
  susp: Susp;
  /** Rear-drive car with a wheelie bar, and the bar's height in art px. */
  barra: boolean;
  barCap: number;
  /** Drag area of the open parachute, m². */
  para: number;
  /** Shift time, s. */
  tTroca: number;
  /** Reference load of the driven tyres, N. */
  N0: number;
  aero: Aero | null;
  eixoL: EixoL | null;
  nos: Nos | null;

  // ── set by the caller ──
  /** The player's own car: only then do wear and damage of the car run. */
  jogador: boolean;
  /** Engine risk at the start of the run. */
  risco0: number;
  /** Finish, m; 0 = `LEN`, −1 = none. */
  dist: number;
  autoChute: boolean;
  chuteOn: boolean;
  /** Free engine or free drive: no launch limiter, no nitrous. */
  livre: boolean;
  rolo: Rolo | null;
  /** Towed mass, kg. */
  reboqueKg: number;
  /** Driver keeps the foot down through a lifting shift. */
  flare: boolean;
  launched: boolean;
  /** Run time, s: the caller advances it after the step. */
  time: number;

  // ── motion ──
  /** Signed distance; reverse lowers it. */
  x: number;
  /** Speed, never negative. */
  v: number;
  /** Filtered acceleration. */
  a: number;
  /** Engine and driven wheel speed, rad/s. */
  we: number;
  ww: number;
  /** 0 = first, −1 = reverse. */
  gear: number;
  /** Engagement 0..1. */
  clutch: number;
  /** s left of the shift in progress. */
  shifting: number;
  slip: number;
  sinceLaunch: number;
  /** Load moved to the rear axle, N. */
  carga: number;
  /** Downforce on the rear and front axle, N. */
  aeroT: number;
  aeroF: number;
  chute: number;
  /** Clutch or converter locked in this step. */
  locked: boolean;
  /** Torque at the wheels (N·m) and tyre force (N). */
  Troda: number;
  Fpneu: number;

  // ── engine ──
  /** Manifold boost, bar. */
  boost: number;
  /** Throttle and clutch of the last step. */
  pedalIn: number;
  embIn: boolean;
  /** Engine load 0..1 after the intake lag. */
  cargaMotor: number;
  lastT: number;
  lam: number;
  duty: number;
  ms: number;
  adv: number;
  malha: number;
  knockNow: number;
  comp: number;
  /** Target lambda of the module; 0 without one. */
  lamAlvo: number;
  pontoClima: number;
  misfire: boolean;
  /** Wastegate opening and intercooler heat soak, 0..1. */
  wgAbre: number;
  icQ: number;
  /** Idle record (null = no idle floor), its clocks and the floor in rpm. */
  lenta: Lenta | null;
  tLenta: number;
  lentaEm: number;
  pisoLenta: number;

  // ── launch limiters ──
  /** 2-step build-up 0..1, cut latch, and whether the build-up is live. */
  f2s: number;
  c2s: boolean;
  vivo2s: boolean;
  em2s: boolean;
  em3s: boolean;
  /** s on the launch limiter; s since the last pop. */
  seg2s: number;
  estaloT: number;
  /** The launch limiter cuts injection. */
  corteInj: boolean;

  // ── shifts ──
  trocaDe: number;
  trocaDur: number;
  trocaEm: number;
  trocaSem: MotivoTroca;
  trocaFogo: boolean;
  trocaEstalo: boolean;
  /** Flat-shift cut time left, s. */
  trocaCorteT: number;
  cxa: EstadoCxAuto | null;
  /** Ratio that the converter sees; 0 = none yet. */
  gEf: number;
  /** How a converter car was held before the launch. */
  segPor: "" | "freio" | "trava";
  /** The car creeps through the foot brake on the line. */
  empurra: boolean;
  /** Highest torque into the gearbox, N·m. */
  picoCx: number;

  // ── fuel and nitrous ──
  folgaComb: number;
  reservSt: { g: number; par: number };
  pComb: number;
  usoComb: number;
  faltaReserv: boolean;
  reservFalhou: boolean;
  rNx: RiscoNitro | null;
  /** Nitromethane burnt, l. */
  litros: number;

  // ── damage and wear ──
  /** Engine risk; it breaks at 100. */
  risk: number;
  /** Risk from torque above the block's strength, and from blower overspeed. */
  riscoBloco: number;
  rBlw: number;
  /** Text of the breakage. */
  broke: string | null;
  riscoCx: number;
  quebrouCx: boolean;
  quebrouCorreia: boolean;
  faltouBomba: boolean;
  /** Clutch slip and wheelspin, which the race turns into wear. */
  gasto: number;
  patinou: number;

  // ── marks of the run ──
  t60: number | null;
  t100: number | null;
  v100: number | null;
  t201: number | null;
  v201: number | null;
  tFim: number | null;
  vFim: number | null;
  vmax: number;

  // ── what is seen ──
  smoke: number;
  /** Lights and flames: time left, s. */
  flame: number;
  bov: number;
  knockFlash: number;
  leanFlash: number;
  pobreBomba: number;
  reservFlash: number;
  noLimite: number;
  pitch: number;
  pitchV: number;
  wheelAng: number;
  frontAng: number;
  /** Body lift over each axle, art px, and its rate. */
  zF: number;
  zR: number;
  zFv: number;
  zRv: number;
  /** Front wheel lift, art px (0.6 px per cm), and its highest in the run. */
  wheelie: number;
  whMax: number;
  /** px by which the wheelie bar is pushed past its height. */
  barHit: number;

  // ── features: each runs only when its record hangs here ──
  emp: Emp | null;
  barraF: BarraF | null;
  pn: Pn | null;
  term: Termo | null;
  cor: EstadoCorreia | null;
  /** A non-finite speed was already reported. */
  relatouNaN: boolean;

  // ── diesel, written by its own module: exhaust now and at its hottest, °C; time that its warning stays lit, s ──
  egt: number;
  egtMax: number;
  egtFlash: number;
  /** Black smoke, 0..1. */
  fumacaD: number;
  /** Risk from a too hot exhaust. */
  riscoEgt: number;
}

/** Risk by cause, in the order in which ties are broken. */
export interface RiscoNitro {
  nosK: number;
  nosL: number;
  nmK: number;
  nmL: number;
  calco: number;
  bloco: number;
}

/** Options of `carSim`. */
export interface OpcoesSim extends OpcoesNitro {
  /** "rua" is the unprepared street; anything else a track. */
  local?: string;
  /** Track preparation factor. */
  preparo?: number;
  clima?: ClimaMotor | null;
  /** Air density alone. */
  dens?: number;
  /** Tyre heat 0..1.3. */
  temp?: number;
  /** Tyres warmed by a burnout. */
  burn?: boolean;
  /** Conditions, %. */
  condPneu?: number;
  condPneuL?: number;
  condEmb?: number;
  condCx?: number;
  /** Engine and gearbox risk at the start. */
  risco?: number;
  riscoCx?: number;
  /** Extra grip factor. */
  grip?: number;
  semAero?: boolean;
}

/** Options of `autoRun`, besides those of `carSim`. */
export interface OpcoesCorridaAuto extends OpcoesSim {
  /** Finish, m. */
  dist?: number;
  piloto?: "assistido" | null;
  /** Ease the throttle by wheelspin. */
  feather?: boolean;
  /** Ease the throttle to keep a car without bar under the wheelie limit. */
  seguraFrente?: boolean;
  /** Stop distance, m (finish + 30). */
  ate?: number;
  /** Called after every step of the run. */
  amostra?: (s: Sim, dt: number) => void;
}

/** One sample of a run, every 1/60 s. */
export type TraceRow = [
  time: number,
  x: number,
  v: number,
  ww: number,
  wheelAng: number,
  smoke: number,
  pitch: number,
  frontAng: number,
  wheelie: number,
  zF: number,
  zR: number,
  chute: number,
  /** Shown gear: 1 = first, 0 = reverse. */
  gear: number,
];

/** Predicted run. */
export interface PrevisaoET {
  /** Time at 201.17 m, s; 99 when it never gets there. */
  et: number;
  /** Time at 60 ft, s; 9 when it never gets there. */
  t60: number;
  /** m/s. */
  vmax: number;
  tr: TraceRow[];
  broke: string | null;
  /** Time (s) and speed (m/s) at the distance asked for. */
  etFim: number;
  vFim: number;
  /** Highest front lift, cm. */
  empCm: number;
  /** Lifted beyond the wheelie limit without a bar. */
  empFora: boolean;
}

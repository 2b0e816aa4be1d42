/** One part of the catalogue. The fields of a single category stand in the records below. */
export interface Peca {
  /** Unique within its category only: "serie" or "nao" recur. Saves, builds and rivals name parts by it: never change one. */
  id: string;
  nome: string;
  /** Reais. 0 marks a factory part: always at hand, never stocked or sold. */
  preco: number;
  /** Garage level from which the part is offered. */
  nv: number;
  /** Name of the picture in the parts icon set; absent where the workshop draws its own. */
  icone?: string;
  /** What the part does, told to the player. */
  ef: string;

  /** The name is feminine: "instalada". */
  fem?: boolean;
  /** Only arrives with a car or an engine: no list offers it. */
  oculto?: boolean;
  /** A bodywork job: never stocked, never undone. */
  servico?: boolean;
  /** Days that the bodywork job keeps the car in the workshop. */
  dias?: number;
  /** Used up: nothing goes to stock when it is replaced. */
  consumivel?: boolean;

  s4?: boolean;
  /** In-line six only: no V6. */
  s6?: boolean;
  s8?: boolean;
  /** Fits only these engine families. */
  fams?: string[];
  /** Does not fit these engine families. */
  nao?: string[];
  /** Fits only cars with this driven axle. */
  fam?: "fwd" | "rwd";
  rwd?: boolean;
  /** Only sedans, coupés and pickups with the engine in front. */
  semHatch?: boolean;
  /** Asks for an engine-management module, or for the injection kit itself. */
  req?: "ecu" | "inj";
  diesel?: boolean;
  /** Exhaust manifolds: for an exhaust turbo. Boost gauge: reads only with a turbo or compressor. */
  turbo?: boolean;
  /** The manifold pair that comes with a twin-turbo kit. */
  bi?: boolean;
  /** For mechanical injection pumps only. */
  mec?: boolean;
  /** For common-rail engines only. */
  rail?: boolean;
  /** The LED lambda meter instead of the numeric gauge. */
  hall?: boolean;
}

export type TipoSobre = "bi" | "comp" | "blower" | "centr";
export type FormaColetorEsc = "ferro" | "log" | "x1" | "x2x1" | "tub";

export interface PecaCabecote extends Peca {
  /** Valves a cylinder where they are more than two. */
  valv?: 4 | 5;
  /** Inlet and exhaust on opposite sides. */
  cruzado?: true;
  /** Heavier than the factory's, kg. */
  kg?: number;
}

export interface PecaBloco extends Peca {
  /** Engine family; filled when the engine catalogue loads. */
  motor?: string;
}

export interface PecaMotor extends Peca {
  motor: string;
  bloco: string;
}

export interface PecaInternos extends Peca {
  /** Exhaust temperature in °C that diesel pistons withstand. */
  egt?: number;
}

export interface PecaTurbo extends Peca {
  /** Absent: a single exhaust turbine. */
  tipo?: TipoSobre;
  /** Compressor wheel in mm; of each turbine of a twin, of the small stage of a compound. */
  rotor?: number;
  /** Large stage of a compound, mm. */
  rotorB?: number;
  /** Boost in bar that the small and the large stage of a compound add by themselves. */
  prA?: number;
  prB?: number;
  /** Heating of the charge against a plain turbine. */
  calor?: number;
  /** Belt-driven: bar with the stock pulley. */
  bar?: number;
  /** Belt-driven: cv that its air can feed. */
  cap?: number;
  /** Lowest and highest pulley step, 0.1 bar each. */
  passos?: [number, number];
  /** Share of the torque that the drive takes, scaled by boost. */
  perda?: number;
  /** Large supercharger: pulley rules and losses of its own. */
  grande?: boolean;
  /** Litres moved per turn of the crankshaft with equal pulleys. */
  desloc?: number;
  /** Share of the moved air that becomes pressure. */
  eta?: number;
  /** Highest rotor speed, rpm. */
  rotMax?: number;
  /** Teeth of the stock pulleys: blower, crankshaft. */
  polPad?: [number, number];
  /** Screw compressor: drawn and heard differently. */
  parafuso?: boolean;
  /** Scale of its drawing. */
  tamB?: number;
  /** Manifold pair that comes with a twin kit. */
  coletor?: string;
  /** Puts the car into the top class of the automatic class ladder. */
  forcaLivre?: boolean;
  /** Factory turbine: cv limit, spool rpm and response in seconds of its own. */
  turbina?: { cap: number; s0: number; tau: number };
}

export interface PecaWg extends Peca {
  /** Base boost of an electronic wastegate map; the springs' stands in their table. */
  bar?: number;
}

export interface PecaColetorEsc extends Peca {
  tipo: FormaColetorEsc;
}

/** Where an exhaust ends. It decides which cars can carry it, and how the pipe, its gas and its fire are drawn. */
export type FimDoEscape = "traseira" | "lateral" | "capo" | "zoomies" | "baixo";

export interface PecaSaida extends Peca {
  fim: FimDoEscape;
  /** How loud it is, 3 or 4. Absent: the silencer leaves the tone to turbine and cam. */
  ronco?: 3 | 4;
  /** How much it frees: the turbine answers sooner, the cylinders breathe. Absent: the full length frees nothing. */
  solta?: "curto" | "aberto";
}

export interface PecaBomba extends Peca {
  /** cv on petrol that the pump feeds; absent: by the cylinder count. */
  cap?: number;
  /** Diesel: kind of injection, highest delivery against the factory's, extra rpm of the governor. */
  dz?: [tipo: "mec" | "rail", vezes: number, rpm: number];
}

export interface PecaBicos extends Peca {
  /** Injectors per cylinder. */
  n: number;
  lbh: number;
  /** Dead time, ms. */
  tm?: number;
  /** Diesel: highest delivery against the factory's, extra rpm that combustion follows. */
  dz?: [vezes: number, rpm: number];
}

export interface PecaNitro extends Peca {
  /** Largest shot in cv on four cylinders. */
  shot?: number;
  /** Charge of the bottle. */
  kg?: number;
  /** Dry kit: the extra fuel comes through the injectors. */
  seco?: boolean;
  /** How unevenly the mixture reaches the cylinders: 1 even, more knocks earlier. */
  dist?: number;
}

export interface PecaModulo extends Peca {
  /** 1: maps alone. 2: also the 2-step and boost by gear. 3: also traction control and gear changes on a full throttle. */
  modulo: 0 | 1 | 2 | 3;
}

export interface PecaAmpIgn extends Peca {
  canais?: number;
}

export interface PecaDif extends Peca {
  final?: number;
}

export interface PecaCarretinha extends Peca {
  /** Empty weight, kg. */
  tara: number;
}

export interface PecaFarol extends Peca {
  /** Beam at night and lens by day, #rrggbb. */
  cor: string;
}

export interface PecaRelGiro extends Peca {
  /** End of the scale, rpm. */
  giroMax?: number;
}

export interface PecaModDiesel extends Peca {
  /** Highest delivery, extra bar, adjustable advance, extra rpm of the cut, launch 2-step. */
  md?: [vezes: number, bar: number, avanco: boolean, rpm: number, doisStep?: boolean];
}

export interface PecaAvanco extends Peca {
  /** Lowest and highest injection advance in degrees. */
  av?: [number, number];
}

export interface PecaAguaMet extends Peca {
  /** Drop of the exhaust temperature in °C, torque gained as a fraction. */
  am?: [number, number];
}

export interface PecaGicleur extends Peca {
  gic: number;
}

export interface PecaCorretor extends Peca {
  ar: number;
}

export interface PecaTinta extends Peca {
  tinta: true;
}

/** Categories whose records carry fields of their own. */
export interface ListasProprias {
  bloco: PecaBloco[];
  cabecote: PecaCabecote[];
  motor: PecaMotor[];
  internos: PecaInternos[];
  turbo: PecaTurbo[];
  wg: PecaWg[];
  coletorEsc: PecaColetorEsc[];
  saida: PecaSaida[];
  bomba: PecaBomba[];
  bicos: PecaBicos[];
  nitro: PecaNitro[];
  ecu: PecaModulo[];
  ampIgn: PecaAmpIgn[];
  dif: PecaDif[];
  carretinha: PecaCarretinha[];
  farol: PecaFarol[];
  relGiro: PecaRelGiro[];
  modDiesel: PecaModDiesel[];
  avanco: PecaAvanco[];
  aguaMet: PecaAguaMet[];
  gp: PecaGicleur[];
  ga: PecaCorretor[];
  tinta: PecaTinta[];
}

/** Category id → its parts. Both orders are data: the junkyard draws from them. */
export interface Catalogo extends ListasProprias {
  [categoria: string]: Peca[];
}

export type PecaDe<C extends string> = C extends keyof ListasProprias ? ListasProprias[C][number] : Peca;

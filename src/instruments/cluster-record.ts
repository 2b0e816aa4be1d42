import type { Contexto, Tela } from "../platform";

// The format of a cluster style. Positions: x is a share of the cluster's width; y, and every radius, of its height.

/** What a dial shows: speed, engine speed, fuel level 0..1, engine temperature in °C. */
export type ValorDial = "vel" | "rpm" | "comb" | "temp";

/** Coloured arc, arc of growing steps, filled wedge, or coloured marks without an arc. */
export type TipoZona = "arco" | "degrau" | "cunha" | "tick";

/** A coloured part of a scale, in dial units. */
export type Zona = readonly [de: number, ate: number, cor: string, tipo: TipoZona];

/** Printed in the 3 × 5 font, centred at offsets in radii from the dial's centre; scale 1 unless told. */
export type TextoDial = readonly [texto: string, dx: number, dy: number, cor: string, escala?: number];

/** The looks of a dial. */
export interface EstiloDial {
  /** A number shows value ÷ `div` (1). */
  div?: number;
  /** Explicit numbers in place of the generated ones. */
  marcas?: readonly (readonly [valor: number, texto: string])[];
  semZero?: boolean;
  semNumeros?: boolean;
  semMarcas?: boolean;
  /** 1: numbers in the small size only. */
  fonte?: 1;
  /** Numbers stand outside the rim. */
  rotFora?: boolean;
  /** "cromo", or the colour of a ring `aroL` px wide (2). */
  aro?: string | null;
  aroL?: number;
  /** Null lets the case show through. */
  face?: string | null;
  /** Inner disc, and a ring of one px, at a share of the radius. */
  face2?: readonly [parte: number, cor: string];
  face3?: readonly [parte: number, cor: string];
  /** Thickness of the zones, share of the radius (0.09). */
  zl?: number;
  num?: string;
  tk?: string;
  tk2?: string;
  /** Factor on the length of the marks, px added to the width of the major ones. */
  tl?: number;
  tkG?: number;
  textos?: readonly TextoDial[];
  /** Needle: colour, light stripe, width in px, length and tail in radii, hub radius and colours. */
  ptr?: string;
  ptr2?: string;
  pw?: number;
  pl?: number;
  pc?: number;
  rc?: number;
  cubo?: string;
  cubo2?: string;
}

/** A dial as a style describes it. */
export interface Mostrador extends EstiloDial {
  v: ValorDial;
  x: number;
  y: number;
  r: number;
  min?: number;
  max: number;
  /** Steps of the major, minor (half of it) and medium marks (none). */
  passo: number;
  sub?: number;
  med?: number;
  /** Degrees of `min` and `max`, clockwise from the right (135, 405); `a1` below `a0` runs the other way. */
  a0?: number;
  a1?: number;
  zonas?: readonly Zona[];
  /** Tachometer: the zones from shift point to limiter, and from the limiter on. */
  amar?: TipoZona;
  corAmar?: string;
  verm?: TipoZona;
  corVerm?: string;
}

/** A dial ready to be painted: every default filled in, the scale made for the car and the player's unit. */
export interface DialPronto extends EstiloDial {
  v: ValorDial;
  min: number;
  max: number;
  passo: number;
  sub: number;
  med: number;
  div: number;
  a0: number;
  a1: number;
  zonas: readonly Zona[];
  face: string | null;
  num: string;
  tk: string;
  tk2: string;
  ptr: string;
  /** Radius of the last painting, px. */
  R0?: number;
}

/** Its place in the cluster, px. */
export interface DialNoQuadro extends DialPronto {
  X: number;
  Y: number;
  R: number;
}

export type NomeLuz =
  "bat" | "oleo" | "freio" | "farol" | "setaE" | "setaD" | "motor" | "temp" | "comb" | "cinto" | "incand";

export type LuzDoQuadro = readonly [nome: NomeLuz, x: number, y: number];

/** Digital window: centre; width and height are both shares of the cluster's height. */
export type TipoLcd = "trip" | "odo" | "hora" | "vel";
export type Lcd = readonly [x: number, y: number, w: number, h: number, fundo: string, cor: string, tipo: TipoLcd];

/** The factory SHIFT lamp: centre, width as a share of the width, height of the height. */
export interface LampadaShift {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** Paints on the layer that is kept, in its own px. */
export type Pintura = (g: Contexto, W: number, H: number) => void;
/** The same after the dials, whose px places it gets. */
export type PinturaExtra = (g: Contexto, W: number, H: number, dials: readonly DialNoQuadro[]) => void;
/** Paints in every frame, with the cluster's corner at (X, Y). */
export type PinturaViva = (
  g: Contexto,
  X: number,
  Y: number,
  W: number,
  H: number,
  d: DadosQuadro,
  B: QuadroBase,
) => void;

/** One cluster style. */
export interface QuadroEstilo {
  /** Width over height. */
  readonly asp: number;
  /** The case, left out under a plate picture. */
  caixa: Pintura;
  /** After the case, before the dials. */
  fundo?: Pintura;
  /** Later dials cover earlier ones. */
  dials: readonly Mostrador[];
  luzes?: readonly LuzDoQuadro[];
  /** Factor on the lamps' size. */
  luz?: number;
  lcds?: readonly Lcd[];
  shift?: LampadaShift;
  extra?: PinturaExtra;
  dinamico?: PinturaViva;
  /** It shows the gear that is in. */
  comMarcha?: boolean;
  placa?: Placa;
}

/** Place of a dial on a plate, and what it changes of the style's dial. */
export type DialDaPlaca = readonly [x: number, y: number, r: number, muda?: Partial<Mostrador>];
type Ponto = readonly [x: number, y: number];

/** Where a plate picture has the things of its style; what it leaves out stays where the style has it. */
export interface Placa {
  asp: number;
  dials?: readonly (DialDaPlaca | null)[];
  /** By the lamp's place in the style's list, or by its name. */
  luzes?: readonly (Ponto | null)[] | Partial<Record<NomeLuz, Ponto>>;
  /** Leading fields of the style's windows. */
  lcds?: readonly (readonly number[] | null)[];
  shift?: LampadaShift;
  /** Factor on the lamps' size, in place of that of the dials. */
  luz?: number;
  fundo?: Pintura;
  extra?: PinturaExtra;
  dinamico?: PinturaViva;
}

/** What a cluster shows in one frame. */
export interface DadosQuadro {
  /** Style; absent: that of the current car. */
  estilo?: string;
  rpm: number;
  /** Engine speed that the shift lamps follow. */
  rpmLuz?: number;
  lim: number;
  shift: number;
  /** In the player's unit. */
  vel: number;
  /** Engine heat 0..1. */
  calor?: number;
  /** °C. */
  temp?: number;
  /** Fuel level 0..1. */
  comb?: number;
  freio?: boolean;
  quebrou?: boolean;
  oleoBaixo?: boolean;
  alerta?: boolean;
  incand?: boolean;
  /** km or miles. */
  trip?: number;
  marcha?: string;
  corte?: boolean;
  lamRuim?: boolean;
}

/** The kept picture of a cluster, and where its live parts go. */
export interface QuadroBase {
  c: Tela;
  dials: readonly DialNoQuadro[];
  /** Art step, px, and the size of the lamp icons. */
  q: number;
  qL: number;
  luzes: readonly LuzDoQuadro[];
  lcds: readonly Lcd[];
  shift: LampadaShift | null;
  /** The plate whose picture is shown. */
  placa: Placa | null;
}

/** What shapes the kept picture besides style and size. */
export interface ContextoQuadro {
  mph: boolean;
  /** A car that is made for the strip alone: it outruns every road car's speedometer. */
  soPista?: boolean;
  lim: number;
  shift: number;
}

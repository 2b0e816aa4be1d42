/** Red, green and blue, 0..255. */
export type Rgb = readonly [r: number, g: number, b: number];

/** How a driver looks, made from a character's look. Ramps run from light to dark, six tones each. */
export interface AparenciaPiloto {
  fem: boolean;
  corpo: string;
  pele: readonly Rgb[];
  cabelo: string;
  rc: readonly Rgb[];
  barba: string;
  rb: readonly Rgb[];
  chapeu: string;
  corChapeu: Rgb;
  oculos: string;
  corOculos: Rgb;
  manga: "longa" | "curta" | "sem";
  macacao: boolean;
  /** Outfit, its second colour and the trousers, as "#rrggbb". */
  roupa: string;
  roupa2: string;
  calca: string;
  /** Everything that changes the picture, as one text. */
  chave: string;
}

/** The driver of one car. */
export interface TrajePiloto {
  /** Main and second helmet colour, and the outfit's, as "#rrggbb". */
  cap: string;
  cap2: string;
  roupa: string;
  /** Helmet art. */
  capacete?: string | null;
  fem: boolean;
  vis: AparenciaPiloto | null;
  /** Without a helmet the head shows. */
  semCap: boolean;
}

/** What the driver does in one frame, in steps so that equal poses share a picture. */
export interface PoseCabine {
  /** Steering wheel, −2..2. */
  g: number;
  /** Near hand: "v" wheel, "i" on its way to the lever, "a" lever, "d" button, "q" on its way to the parachute handle, "p" handle. */
  m: "v" | "i" | "a" | "d" | "q" | "p";
  /** Shift lever, −2..2, forward positive. */
  a: number;
  /** Lean: −1 pressed back, 1 thrown forward. */
  c: number;
  /** Bounce, px. */
  y: number;
}

/** How the driver changes gear: H pattern, sequential, automatic. */
export type TipoTroca = "h" | "seq" | "auto";

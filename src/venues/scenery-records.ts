import type { Contexto, Tela } from "../platform";
import type { Race } from "../core";
import type { PaletaCena, Parte } from "../shell";

/** Something of a layer or a landmark that shines or moves: placed by its painter, drawn every frame. */
export interface LuzCena {
  /** Pixel inside the piece that recorded it. */
  x: number;
  y: number;
  tipo: "glow" | "pisca" | "bandeira";
  cor: string;
  /** Radius of the glow, px; a flag has none. */
  r?: number;
  /** Radians, for what blinks or waves. */
  fase?: number;
  /** Mirrored at full strength by wet asphalt. */
  refl?: boolean;
  /** Its painted glow: looked up once, drawn in every frame. */
  brilho?: Tela;
}

/** A light as the frame sees it: screen position and the parallax of what carries it. */
export type LuzVisivel = [x: number, y: number, luz: LuzCena, f: number];

/** A tile of period P that repeats sideways without a seam. */
export interface CamadaPintada {
  c: Tela;
  luzes: LuzCena[];
  P: number;
  h: number;
}

/** A layer that is being painted, a part at a time. */
export type PinturaEmPartes = Generator<null, CamadaPintada>;

/** A painter draws the same numbers in both runs of a tile; only the first run hands it the light list. */
export type PintorDeCamada = (g: Contexto, r: () => number, luzes: LuzCena[] | null, dx: number) => void;

export type PassoCamada =
  | { seed?: number; pinta: PintorDeCamada; semEmenda?: boolean }
  /** Haze over what is painted so far: colour, alpha at the top and at the bottom. */
  | { nevoa: readonly [cor: string, topo: number, base?: number] };

/** A painted piece that stands once on the course: a crowd, a sign, a tower. */
export interface PecaPintada {
  c: Tela;
  luzes?: LuzCena[];
  quadros?: Tela[];
}

interface Desenhavel {
  /** Parallax: 0 stays with the screen, 1 moves with the ground. */
  f: number;
  /** Top row, scene px. */
  y: number;
  c: Tela;
  luzes: LuzCena[];
  /** Animation frames and how many a second (2 when absent). */
  quadros?: Tela[];
  fps?: number;
  /** Hidden where the scene is drawn without landmarks, or without the start crew, which stands on the ground. */
  so?: "marcos" | "equipe";
  /** Position in which the venue appended it: breaks ties of equal parallax. */
  ordem: number;
}

export interface Camada extends Desenhavel {
  marco?: undefined;
  P: number;
  /** Near and still: it gets blurred copies for a fast camera. */
  borra: boolean;
  /** Blurred by 8, 16 and 32 px. */
  bs?: Tela[];
  /** The rest of the tile is empty. */
  partes?: readonly Parte[];
  /** Sideways drift, px a second. */
  deriva?: number;
  /** Moved right by so many px: what stands together at the start. */
  dx?: number;
}

export interface Marco extends Desenhavel {
  marco: true;
  /** Metres from the start line, and px beside it. */
  xm: number;
  dx: number;
  /** `xm` is written for a 201 m race and moves with the finish. */
  naChegada?: boolean;
  /** The timing tower: it shows the length of the race. */
  crono?: boolean;
  /** Carries the live scoreboard. */
  placar?: boolean;
  /** Text of the live big screen on it. */
  telao?: string;
  /** Drawing scale (1 when absent). */
  esc?: number;
}

export type OpcoesCamada = Partial<Pick<Camada, "quadros" | "fps" | "luzes" | "so" | "deriva" | "dx">>;
export type OpcoesMarco = Partial<
  Pick<Marco, "quadros" | "fps" | "luzes" | "so" | "naChegada" | "crono" | "placar" | "telao" | "esc">
>;

/** A stretch of the course with a ground of its own. */
export interface TrechoChao {
  c: Tela;
  bs?: Tela[];
  /** Metres; "cola" ends behind the finish. */
  de: number;
  ate: number | "cola";
  /** Its far end is ragged. */
  serra?: boolean;
}

export interface ChaoCena {
  c: Tela;
  bs?: Tela[];
  /** Drag strips only. */
  trechos?: TrechoChao[];
  agua?: Tela;
  /** Rubber laid on the wheel paths of both lanes. */
  borracha: Tela;
}

export interface ObjetoFrente {
  s: Tela;
  /** Blurred by 16 and 32 px. */
  bs?: Tela[];
  /** Position inside the object period, px. */
  u: number;
  /** A tall pole: it passes at speed only. */
  alto: 0 | 1;
  /** Row of its bottom edge. */
  base: number;
}

/** The strip that passes in front of the cars. */
export interface FrenteCena {
  f: number;
  y: number;
  /** Period of the objects, px. */
  U: number;
  banda: CamadaPintada & { bs?: Tela[] };
  objs: ObjetoFrente[];
}

/** Roof of a grandstand: flat, vaults, tents, a shed of sheet metal, or none but parasols. */
export type Cobertura = "reta" | "arcos" | "lona" | "zinco" | "aberta";

/** Ground beside the track: concrete, old slabs, red earth, mown grass, snow, sand, a promenade in waves, patterned tiles, black asphalt. */
export type Patio = "concreto" | "velho" | "terra" | "grama" | "neve" | "areia" | "calcadao" | "ladrilho" | "asfalto";

/** How a track venue is dressed. The grandstand's own options may stand in it too. */
export interface Festa {
  /** The venue's banner, scrolled by the big screen too. */
  texto?: string;
  /** Banner and its letters. */
  corFaixa?: string;
  corTexto?: string;
  /** Shirts and flags of the crowd. */
  cores?: readonly string[];
  cadeira?: string;
  /** A big flag over the lower tier. */
  bandeirao?: boolean;
  /** The landscape behind the track; another word means green hills. */
  fundo?: string;
  patio?: Patio;
  /** Big screen on the left of the start, sponsor tent on the right. */
  espelho?: boolean;
  /** The sponsor's tent stands behind the stands at the start, not beside them. */
  semTenda?: boolean;
  /** Colours of the pennants over the track; false takes them down. */
  varal?: readonly string[] | false;
  alta?: boolean;
  /** Where the stands begin and end inside their tile, px: between them lies the landscape. */
  setores?: readonly (readonly [x0: number, x1: number])[];
  cobertura?: Cobertura;
  corTeto?: string;
  /** Colour of the steps under the seats. */
  degrau?: string;
  dens?: number;
  bandeiras?: number;
  mastros?: boolean;
}

/** A venue painted for one period, weather and screen width. */
export interface CenarioMontado {
  id: string;
  periodo: string;
  chuva: boolean;
  /** Screen width that the sky was painted for. */
  W: number;
  pal: PaletaCena;
  ceu: Tela;
  /** Stars that twinkle: screen position and phase. */
  pisca: [x: number, y: number, fase: number][];
  camadas: (Camada | Marco)[];
  chao: ChaoCena;
  frente?: FrenteCena;
  festa?: Festa;
  /** Where a pedestrian crossing begins, m. */
  faixaPedestre?: number;
  /** The blurred copies exist. */
  borroes?: boolean;
  /** How long the copies and the scenery took, ms; a scenery that is still being built has no `ms`. */
  msBorroes?: number;
  ms?: number;
  /** Clock (ms) at which a part came out blank for want of memory: it is built again after a while. */
  falhouEm?: number;
}

/**
 * Appends the venue's layers and landmarks to `C.camadas` and gives it ground and foreground. A generator that yields
 * behind each piece: the venue is built over several frames, not in a single long one.
 */
export type MontaCenario = (C: CenarioMontado, Pal: PaletaCena) => Iterable<unknown>;

/** One row of the venue table. */
export interface Cenario {
  /** A street; absent on tracks. */
  rua?: true;
  nome: string;
  /** What hangs in the air near the horizon, by period: dust, smog, sea mist. */
  ar?: Readonly<Record<string, string>>;
  /** Where sun or moon stand clear of everything at the start, px from the line; absent where most have their gap. */
  astro?: number;
  monta: MontaCenario;
}

declare module "../core/records" {
  interface EstadoCena {
    /** Animation time, s. */
    t: number;
    /** Camera speed, m/s, and the px that the ground moves in 1/60 s. */
    v: number;
    dpx: number;
    /** Strength of the speed streaks and of the heat over the start, 0..1. */
    kVel: number;
    calor: number;
    /** Landmarks and the marks of the ground are drawn. */
    marcos: boolean;
    /** The start crew isn't there: something else stands in its place. */
    semEquipe?: boolean;
    /** Lights that this frame shows. */
    luzesVis: LuzVisivel[];
    /** Where the sun or the moon stands. */
    astro: [x: number, y: number] | null;
    corrida: Race | null;
    /** Written by the backdrop. */
    pal?: PaletaCena;
    C?: CenarioMontado;
    /** Written by the race: camera lead and shake, px; how far the far scene has sunk on the braking climb, px. */
    lead?: number;
    dy?: number;
    subida?: number;
  }
}

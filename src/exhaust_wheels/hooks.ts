import type { ArteDoCarro } from "../catalogue";
import type { PneusVistos, PneuVisto, Vidros, PoseCarro } from "../art";
import type { FolhaDeRoda } from "./index";
import type { Contexto, Tela } from "../core/canvas";
import type { Sim } from "../sim";
import type { Build, EstadoCarro, EstadoCena, Race, Tune } from "../core/records";

/** How a tyre stands under its car. */
export interface FormaDoPneu {
  /** Burst. */
  est: boolean;
  /** How far it sits down or grows up, art pixels. */
  senta: number;
  sobe: number;
  /** Change of the hub's height, scene units. */
  dz: number;
}

/** What a burst tyre left: a dented fender, a scraped rim. */
export interface DanoPneu {
  paraLama?: boolean;
  roda?: boolean;
  lado: "f" | "r";
}

/**
 * The mouth of an exhaust pipe: art pixels from the body's top-left corner, direction of the gas in rad (0 towards the
 * front, −π/2 up), radius.
 */
export interface BocaEscape {
  x: number;
  y: number;
  ang: number;
  r: number;
  /** Exhaust gas, or what a wastegate lets go. */
  tipo?: "escape" | "wg";
  /** Under the body; flush with its side; the factory's tailpipe. */
  baixo?: true;
  reto?: true;
  tras?: true;
  /** Under the body: what hides the gas, one circle a wheel, and the road's row. */
  rodas?: [cx: number, cy: number, R: number][];
  chao?: number;
  /** Under the body and at the tail: what is seen below and behind the sheet metal, to clip with. */
  sobLata?: Path2D;
  /** On the record of a whole car: every mouth. */
  todas?: BocaEscape[];
}

/** A wheel on the screen: place of its hub, radius of tyre and rim, scene units. */
export interface RodaNaTela {
  pos: "f" | "r";
  x: number;
  Rt: number;
  Ri: number;
}

/** The live sparks of one owner. */
export interface EstadoFaisca {
  ps: unknown[];
}

/** What other rooms ask of `exhaust_wheels`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** Whether a rim takes a beadlock ring. */
    temBeadlock?(roda: string): boolean;
    /** Whether a wheel design is drawn. */
    rodaDesenhada?(roda: string): boolean;
    /** Look of the model's factory tyre, where it is not the plain street tyre. */
    pneuDeSerie?(car: string): string | undefined;

    // ── tyres out of shape ──
    /** Tyres of the player's parked car; null for any other build. */
    pneusParadosVis?(id: string, b: Build): PneusVistos | null;
    /** Resting look of a soft tyre; null for the others. */
    pneuPadraoVis?(tipo: string): PneuVisto | null;
    geoPneuVis?(folha: FolhaDeRoda, estado: PneuVisto | null): FormaDoPneu | null;
    /** How soft a compound is, 0..1. */
    PNEU_MOLE?: Readonly<Record<string, number>>;
    /** Damage that a burst left on the player's car, on the side of the driven axle. */
    danosPneuVis?(id: string, b: Build, st: EstadoCarro): DanoPneu | null;
    /** Both answer the hub's row. */
    desenhaPneuEstourado?(
      g: Contexto,
      folha: FolhaDeRoda,
      quadro: number,
      x: number,
      chao: number,
      estado: PneuVisto,
      ang: number,
    ): number;
    desenhaPneuDeformado?(
      g: Contexto,
      folha: FolhaDeRoda,
      quadro: number,
      x: number,
      chao: number,
      ruga: number,
      forma: FormaDoPneu | null,
      ang: number,
    ): number;

    /** Tyres of the running car; null without a tyre state. */
    pneusVis?(id: string, s: Sim): PneusVistos | null;
    /** Wrinkle of the launch, 0..1, smoothed. */
    deformacaoPneu?(s: Sim): number;
    /** Air, debris, tread smoke and rim sparks of the tyres of a car. */
    desenhaPneuFx?(g: Contexto, s: Sim, pneus: PneusVistos, rodas: RodaNaTela[], chao: number, v: number): unknown;

    // ── exhaust ──
    pontaEscape?(id: string, b: Build): BocaEscape;
    /** The mouths turned with the pose of the car drawn last, whose body's corner is (ox, oy). */
    pontaNaPose?(boca: BocaEscape, pose: PoseCarro | null, ox: number, oy: number): BocaEscape;
    /** Steps and draws the flames of one owner. */
    chamasEscape?(
      g: Contexto,
      ox: number,
      oy: number,
      boca: BocaEscape,
      o: { dono: object; tipo: string; forca: number; noite?: boolean; chao?: number; pal?: EstadoCena["pal"] },
    ): unknown;
    tipoChama?(s: Sim, R?: Race): string;
    forcaChama?(s: Sim): number;
    /** What flies on after the flames. */
    faiscasResto?(
      g: Contexto,
      ox: number,
      oy: number,
      dono: object,
      o: { chao: number; v: number; pal: EstadoCena["pal"] },
    ): number;
    /** 1 once after a strong flame. */
    tremorChama?(dono: object): number;
    /** What an open wastegate blows under the car; `duas` for two turbos. */
    jatoWastegate?(
      g: Contexto,
      ox: number,
      oy: number,
      boca: BocaEscape,
      o: { dono: object; abre: number; v: number; duas: boolean },
    ): number;
    /** Steps and draws the diesel smoke of one owner, 0..1 thick, `max` puffs at most. */
    fumacaDiesel?(
      g: Contexto,
      ox: number,
      oy: number,
      bocas: BocaEscape[],
      o: {
        dono: object;
        valor: number;
        v: number;
        max?: number;
        caso?: "2step" | "";
        troca?: boolean;
        pedal?: number;
        pal?: EstadoCena["pal"];
      },
    ): number;
    /** The thickest diesel smoke of a build; 0 for petrol. */
    fumacaDaMontagem?(id: string, b: Build, t: Tune): number;
    /** Most puffs for the player's car and for the others. */
    FUMACA_DZ?: { jogador: number; rival: number };
    /** Pipes on the outside of the body, whose top-left corner is (x, y). */
    desenhaSaidaEscape?(g: Contexto, id: string, b: Build, x: number, y: number): boolean;

    // ── painters of the body sprite ──
    acrilicoNaJanela?(c: Tela, g: Contexto, v: Vidros): void;
    rebitesNaJanela?(c: Tela, g: Contexto, v: Vidros): void;
    lenteXenon?(c: Tela, g: Contexto, meta: ArteDoCarro, b: Build): void;

    /** Colour of the fitted headlamps. */
    corFarol?(b: Build): string;

    // ── sparks, one state an owner ──
    /** A part drags on the road with a strength of 0..1; 0 lets its sparks die. */
    faiscasRaspando?(
      g: Contexto,
      dono: object,
      x: number,
      chao: number,
      forca: number,
      o: { v?: number; agora?: number },
    ): number;
    FAISCA_ESTADOS?: WeakMap<object, EstadoFaisca>;
    estadoFaisca?(dono: object): EstadoFaisca;
    /** n sparks from a point. */
    soltaFaiscas?(
      estado: EstadoFaisca,
      x: number,
      y: number,
      ang: number,
      n: number,
      vel?: number,
      abre?: number,
    ): void;
    /** Steps and draws sparks over the ground; `vento` is their drift. */
    faiscasCarro?(
      g: Contexto,
      x: number,
      y: number,
      estado: EstadoFaisca,
      t: number,
      chao: number,
      vento?: number,
    ): number;
  }
}

import type { ArteDoCarro } from "../../catalogue";
import type { PneusVistos, PneuVisto, Vidros } from "../../art";
import type { FolhaDeRoda } from "../../exhaust_wheels";
import type { Contexto, Tela } from "../canvas";
import type { Build, EstadoCarro } from "../records";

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

/** The live sparks of one owner. */
export interface EstadoFaisca {
  ps: unknown[];
}

/** What other rooms ask of `exhaust_wheels`. Optional: without it the caller goes on with its default. */
export interface GanchosExhaustWheels {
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

  // ── exhaust ──
  /** Pipes on the outside of the body, whose top-left corner is (x, y). */
  desenhaSaidaEscape?(g: Contexto, id: string, b: Build, x: number, y: number): boolean;

  // ── painters of the body sprite ──
  acrilicoNaJanela?(c: Tela, g: Contexto, v: Vidros): void;
  rebitesNaJanela?(c: Tela, g: Contexto, v: Vidros): void;
  lenteXenon?(c: Tela, g: Contexto, meta: ArteDoCarro, b: Build): void;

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
  soltaFaiscas?(estado: EstadoFaisca, x: number, y: number, ang: number, n: number, vel?: number, abre?: number): void;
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

import type { Ancoras, Assento, PoseCabine, PoseDoCorpo, TipoTroca, TrajePiloto, Vidros } from "../../art";
import type { ArteDoCarro } from "../../catalogue";
import type { Contexto, Tela } from "../canvas";
import type { Build, EstadoCarro, Manifesto } from "../records";

/** Bytes of a paint mask, RGBA: paint where the alpha is at least 128. */
type Mascara = Uint8ClampedArray;

/** What the roll cage needs to find its way past driver and bodywork. */
export interface OpcoesDaGaiola {
  b: Build;
  /** Pixels of the driver: tubes stay off them. */
  bloqueio: Uint8Array | null;
  /** Column of the rear axle. */
  xTorre: number;
  id: string;
  meta: ArteDoCarro;
}

/** A place in the body sprite, art pixels. */
export interface BlocoDoCash {
  x0: number;
  x1: number;
  w: number;
  yT: number;
  yLata: number;
  yB: number;
  len: number;
  e: number;
  yM: number;
  lata: (x: number) => number;
  some: boolean;
}

/** What other rooms ask of `art`. Optional: without it the caller goes on with its default. */
export interface GanchosArt {
  /** Draws a whole car in side view and stores its pose; false while its art isn't loaded. */
  desenhaCarro?(g: Contexto, unidade: string, b: Build, x: number, groundY: number, st: EstadoCarro): unknown;
  /** Rebuilds the manifest's car table and settles when every car picture has loaded or failed. */
  prepararV2?(m: Manifesto): Promise<unknown>;
  /** The car's pictures belong to the shipped art; lists leave out the cars without them. */
  carroPronto?(id: string): boolean;

  // ── painters of the body sprite, which draw into it once, in art pixels ──
  /** Everything of the cabin that changes its picture, as one text. */
  chaveCabine?(b: Build): string;
  interiorNaJanela?(c: Tela, g: Contexto, id: string, v: Vidros, b: Build): void;
  cabineNaJanela?(c: Tela, g: Contexto, id: string, v: Vidros, b: Build): void;
  /** The wrap of the drag-strip look; `alvo` is the body's colour. */
  plotagem?(c: Tela, g: Contexto, m: Mascara, meta: ArteDoCarro, b: Build, alvo: string, num: number): void;
  frenteFibraPintada?(c: Tela, g: Contexto, m: Mascara, meta: ArteDoCarro, fibra: string, cor?: string): void;
  kitCarroceria?(c: Tela, g: Contexto, m: Mascara, meta: ArteDoCarro, b: Build, cor: string): void;
  /** Paints the driver and returns his pixels. */
  pilotoNaJanela?(
    c: Tela,
    g: Contexto,
    id: string,
    v: Vidros,
    piloto: TrajePiloto,
    b: Build,
    pose: PoseCabine | null,
  ): Uint8Array | null;
  gaiolaNaJanela?(
    c: Tela,
    g: Contexto,
    m: Mascara,
    tipo: string,
    v: Vidros,
    piloto: Ancoras["piloto"] | undefined,
    assento: Assento | undefined,
    comPiloto: boolean,
    o: OpcoesDaGaiola,
  ): void;
  /** Stickers and the name on the door. */
  adesivosNoCarro?(c: Tela, g: Contexto, m: Mascara, meta: ArteDoCarro, b: Build, nome: string): void;

  // ── the driver's movement ──
  tipoTrocaVis?(id: string, b: Build): TipoTroca;
  chaveCapacete?(piloto: TrajePiloto): string;
  chavePose?(pose: PoseCabine | null): string;
  poseParada?(pose: PoseCabine | null): boolean;
  /** The poses that a run will need, the likeliest first. */
  posesProvaveis?(troca: TipoTroca, paraquedas: boolean): PoseCabine[];

  // ── parts that the car drawer draws in every frame ──
  pilotoCockpit?(g: Contexto, id: string, b: Build, st: EstadoCarro, x: number, y: number): boolean;
  desenhaMotorDrg?(g: Contexto, id: string, b: Build, st: EstadoCarro, x: number, y: number, Rt: number): boolean;
  /** One-piece body: how far it turns open (rad), how far it reaches ahead of the art (share), hinge and chassis. */
  FC_ABRE?: number;
  FC_ESTICA?: number;
  dobradicaFunnyCar?(id: string, meta: ArteDoCarro): [x: number, y: number];
  chassiFunnyCar?(g: Contexto, id: string, b: Build, meta: ArteDoCarro, aberta: number): void;
  /** Wing to draw, or "nao". */
  asaDesenho?(b: Build): string;
  desenhaAerofolio?(g: Contexto, id: string, b: Build, cor: string): void;
  /** Colour of a painted body. */
  corDaLata?(corpo: Tela, id: string): string | null;
  /** Parachute packs on the tail: their left edge, art pixels. */
  geoParaquedas?(id: string, b: Build): { xb: number } | null;
  bolsaParaquedasArte?(g: Contexto, id: string, b: Build, aberto: number): void;
  paraquedasAberto?(g: Contexto, id: string, b: Build, st: EstadoCarro, tf: PoseDoCorpo): void;
  /** The visible fuel tank under the tail, and where it hangs in this pose. */
  cashVisivel?(b: Build): boolean;
  geoCash?(id: string, chao: number, Rt: number): BlocoDoCash | null;
}

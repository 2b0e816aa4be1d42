import type { ArteDoCarro } from "../../catalogue";
import type { Contexto, Tela } from "../canvas";
import type { Build, EstadoCarro, Manifesto } from "../records";

/** Bytes of a paint mask, RGBA: paint where the alpha is at least 128. */
type Mascara = Uint8ClampedArray;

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
  /** The wrap of the drag-strip look; `alvo` is the body's colour. */
  plotagem?(c: Tela, g: Contexto, m: Mascara, meta: ArteDoCarro, b: Build, alvo: string, num: number | " "): void;
  frenteFibraPintada?(c: Tela, g: Contexto, m: Mascara, meta: ArteDoCarro, fibra: string, cor?: string): void;
  kitCarroceria?(c: Tela, g: Contexto, m: Mascara, meta: ArteDoCarro, b: Build, cor: string): void;
  /** Stickers and the name on the door. */
  adesivosNoCarro?(c: Tela, g: Contexto, m: Mascara, meta: ArteDoCarro, b: Build, nome: string): void;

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
  /** The visible fuel tank under the tail, and where it hangs in this pose. */
  cashVisivel?(b: Build): boolean;
  geoCash?(id: string, chao: number, Rt: number): BlocoDoCash | null;
}

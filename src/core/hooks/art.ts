import type { ArteDoCarro } from "../../catalogue";
import type { Contexto, Tela } from "../canvas";
import type { Build, EstadoCarro, Manifesto } from "../records";

/** Bytes of a paint mask, RGBA: paint where the alpha is at least 128. */
type Mascara = Uint8ClampedArray;

/** What feeds the dragster's engine; "sem": it is out. */
export type VariacaoMotor = "sem" | "aspirado" | "blower" | "parafuso" | "centrifugo" | "biturbo" | "turbo";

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
  /** Stickers and the name on the door. */
  adesivosNoCarro?(c: Tela, g: Contexto, m: Mascara, meta: ArteDoCarro, b: Build, nome: string): void;

  /** What feeds the dragster's engine, for the drawing; undefined: its build tells. */
  motorDragsterVis?(b: Build): VariacaoMotor | undefined;
}

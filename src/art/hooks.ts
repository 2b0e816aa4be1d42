import type { Contexto } from "../platform/canvas/canvas";
import type { Build, EstadoDesenho, Manifesto } from "../core/records";

/** What feeds the dragster's engine; "sem": it is out. */
export type VariacaoMotor = "sem" | "aspirado" | "blower" | "parafuso" | "centrifugo" | "biturbo" | "turbo";

/** What other rooms ask of `art`. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** Draws a whole car in side view and stores its pose; false while its art isn't loaded. */
    desenhaCarro?(g: Contexto, unidade: string, b: Build, x: number, groundY: number, st: EstadoDesenho): unknown;
    /** Address of a car's picture, painted in parts; "" without its art. */
    previewCarroEmPartes?(unidade: string, b: Build): Generator<void, string>;
    /** Rebuilds the manifest's car table and settles when every car picture has loaded or failed. */
    prepararV2?(m: Manifesto): Promise<unknown>;

    /** What feeds the dragster's engine, for the drawing; undefined: its build tells. */
    motorDragsterVis?(b: Build): VariacaoMotor | undefined;
  }
}

import { CARS } from "../catalogue";
import type { Build, Tela } from "../core";

declare module "../core/canvas" {
  interface Tela {
    /** A one-piece body that opens about a hinge at the rear. */
    _fc?: boolean;
  }
}

/** The model takes one-piece bodies. */
export const aceitaFunnyCar = (id: string): boolean => !!CARS[id]?.carrocerias;

export const ehFunnyCar = (b: Build): boolean => !!b.carroceria && b.carroceria !== "original";

/** Marks a body sprite. */
export const corpoFunnyCar = (c: Tela): Tela => {
  c._fc = true;
  return c;
};

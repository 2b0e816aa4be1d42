import { type ArteDoCarro, CARS } from "../../catalogue";
import type { Build } from "../../core";
import { K, type Tela } from "../../platform";
import { dadosVisuais } from "../anchors";

declare module "../../platform/canvas/canvas" {
  interface Tela {
    /** A one-piece body that opens about a hinge at the rear. */
    _fc?: boolean;
  }
}

/** How far the body opens, rad, and how far it reaches ahead of the car's art, as a share of its width. */
export const FC_ABRE = 0.45;
export const FC_ESTICA = 0;

/** The model takes one-piece bodies. */
export const aceitaFunnyCar = (id: string): boolean => !!CARS[id]?.carrocerias;

export const ehFunnyCar = (b: Build): boolean => !!b.carroceria && b.carroceria !== "original";

/** Marks a body sprite. */
export const corpoFunnyCar = (c: Tela): Tela => {
  c._fc = true;
  return c;
};

/** Where the body turns as it opens, art pixels. */
export function dobradicaFunnyCar(id: string, meta: ArteDoCarro): [x: number, y: number] {
  const dados = dadosVisuais(id);
  return [dados ? Math.max(2, dados.para[0] + 2) : 4, meta.ground * K - 14];
}

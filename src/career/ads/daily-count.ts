import { S } from "../../core";
import { hojeReal } from "../daily/game-clock";

declare module "../../core/records" {
  interface Save {
    /** Ads watched to the end on one real date. */
    ads?: { dia: string; n: number };
  }
}

/** Diamonds for one ad, and ads a day. */
export const ANUNCIO_DIAMANTES = 10;
export const ANUNCIO_DIAMANTES_DIA = 5;
export const ANUNCIO_LIMITE_DIA = ANUNCIO_DIAMANTES_DIA;

export function anunciosHoje(): NonNullable<typeof S.ads> {
  const dia = hojeReal();
  if (S.ads?.dia !== dia) S.ads = { dia, n: 0 };
  return S.ads;
}

export const anunciosRestantes = (): number => Math.max(0, ANUNCIO_LIMITE_DIA - anunciosHoje().n);

import { type RodaDoCarro, wheelSet } from "../../catalogue";
import { rodaSprite, larguraArte } from "../../art";
import { carMetaKey, MAN } from "../../core";
import { PPM } from "../../shell";
import type { Sim } from "../../sim";

/** Pixels between a car's nose and the right edge of its art. */
export const FOLGA_NARIZ = 12;

type Carro = Pick<Sim, "id" | "b">;

/** The wheels that the engine turns first, and the others; null without art. */
export function rodasNaArte(s: Carro): { motriz: RodaDoCarro; livre: RodaDoCarro | undefined } | null {
  const rodas = wheelSet(s.id, s.b);
  const motriz = rodas.find((w) => w.driven);
  return motriz ? { motriz, livre: rodas.find((w) => !w.driven) } : null;
}

/** The driven wheel's place from the nose, m: negative, behind it; null without art. */
export function recuoDaMotriz(s: Carro): number | null {
  const rodas = rodasNaArte(s);
  return rodas ? (rodas.motriz.cx - larguraArte(s)) / PPM : null;
}

/** Angle after which the picture of the driven wheel repeats. */
export function periodoDaRoda(s: Carro): number {
  const modelo = MAN?.cars?.[carMetaKey(s.id, s.b)]?.model;
  const motriz = rodasNaArte(s)?.motriz;
  const folha = modelo && motriz ? rodaSprite(modelo, motriz, motriz.rim, motriz.tire) : null;
  return folha?.per ?? (2 * Math.PI) / 5;
}

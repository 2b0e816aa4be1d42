import { CARS, diamSerieEixo, type Eixo, ladoDoEixo, medDe } from "../../catalogue";
import type { Build, Tune } from "../../core";
import { alturaSusp } from "./suspension";

declare module "../../core/records" {
  interface Build {
    /** What the car is drawn higher than it stands, cm front and rear. */
    altVis?: [number, number];
  }
}

const numero = (v: unknown): number => (typeof v === "number" && Number.isFinite(v) ? v : 0);

/**
 * Ride height that a car is drawn with, cm front and rear. Wheel tubs let a taller tyre grow into the body instead of
 * lifting it.
 */
export function alturaDesenho(unidade: string, b: Build, t: Tune): [number, number] {
  const [frente, tras] = alturaSusp(CARS[unidade], b, t);
  const altura = {
    frente: frente + numero(b.altVis?.[0]),
    tras: tras + numero(b.altVis?.[1]),
  };
  if (b.caixaAr === "tubs") {
    const eixos: Eixo[] = b.chassi === "promod" ? ["T", "L"] : ["T"];
    for (const eixo of eixos) {
      const cresceu = medDe(unidade, b, eixo).diam - diamSerieEixo(unidade, eixo === "T");
      altura[ladoDoEixo(unidade, eixo)] -= Math.max(0, cresceu) / 20;
    }
  }
  return [altura.frente, altura.tras];
}

/*
 * Builds wrap layers from a car's geometry and paint, as complete ready designs or one at a time.
 * A design is a function, so its positions are worked out from the measures of the car it goes on.
 * Applying one runs that function, passes the layers through the clean-up and then the fitting to
 * the car's metal, and overwrites the build's wrap in memory. A single new layer takes its colours
 * from the paint in the same way, adds a default spot for its kind and is returned without
 * touching a build.
 */
import { type Build, S } from "../../core";
import { arteDe, corDaPintura } from "../art-records";
import { numeroDo } from "../car/body-key";
import { naLataDoCarro } from "./layers-on-metal";
import {
  type CamadaPlot,
  camPlot,
  coresPadraoPlot,
  type GeometriaPlot,
  geoDaArte,
  type PlotV2,
  saneiaCamadas,
} from "./wrap-layers";
import { textoPlotLimpo } from "./wrap-text";
import type { CorPlot, TipoPlot } from "./wrap-tables";

type Cores = readonly [a: CorPlot, b: CorPlot, c: CorPlot];
/**
 * An entry may be null because camPlot can refuse a layer; aplicaModeloPlot passes the whole list
 * through saneiaCamadas before it is stored.
 */
type Camadas = (CamadaPlot | null)[];

export interface ModeloPronto {
  id: string;
  nome: string;
  /** Its layers, the lowest first, for a car and three colours that suit its paint. */
  faz(G: GeometriaPlot, cores: Cores): Camadas;
}

const arred = Math.round;

const DISCO = { f: "disco", c1: "branco", c2: "preto", x: 14 } as const;

export const MODELOS_PRONTOS: readonly ModeloPronto[] = [
  {
    id: "faixas",
    nome: "Faixas de arrancada",
    faz: ({ R }, [a, b]) => [
      camPlot("faixa2", { c1: a, c2: b, y: arred(0.62 * R) - 4 }),
      camPlot("numero", { ...DISCO, y: arred(1.15 * R) }),
    ],
  },
  {
    id: "chamas",
    nome: "Chamas",
    // Positions along the car count from xm, so it is taken off after rounding: with R 40, xF 300
    // and xm 200, x is 328 - 200 = 128.
    faz: ({ R, xF, xm }, [a, b]) => [
      camPlot("chama", { c1: a, c2: b, x: arred(xF + 0.7 * R) - xm, y: arred(0.85 * R) }),
      camPlot("numero", { ...DISCO, y: arred(1.15 * R) }),
    ],
  },
  {
    id: "numero",
    nome: "Número grande",
    faz: ({ R }, [a, b]) => [
      camPlot("faixa", { c1: b, c2: b, y: 2 - arred(0.1 * R), s: 30 }),
      camPlot("numero", { f: "painel", c1: a, c2: b, x: 10, y: arred(R) }),
    ],
  },
  {
    id: "degrade",
    nome: "Degradê",
    faz: ({ R }, [a, b]) => [
      camPlot("degrade", { c1: a, c2: b, y: arred(0.7 * R) - 6 }),
      camPlot("numero", { c1: "branco", c2: "preto", x: 14, y: arred(1.3 * R), s: 60 }),
    ],
  },
  {
    id: "quadriculado",
    nome: "Quadriculado",
    faz: ({ R }, [a, b]) => [
      camPlot("quadriculado", { c1: a, c2: b, y: arred(0.75 * R) - 11 }),
      camPlot("numero", { ...DISCO, y: arred(1.4 * R) }),
    ],
  },
  {
    id: "patrocinado",
    nome: "Patrocinado",
    faz: ({ R, xR, xF, xm }, [a, b]) => [
      camPlot("faixa", { c1: a, c2: b, y: arred(0.35 * R), s: 70 }),
      camPlot("logo", { logo: "sprintol", x: 8, y: arred(1.05 * R) }),
      camPlot("logo", { logo: "bicotrom", x: arred(xR - xm), y: arred(1.5 * R), s: 60 }),
      camPlot("logo", { logo: "rqtech", x: arred(xF - xm) - 4, y: arred(1.35 * R), s: 60 }),
      camPlot("numero", { c1: "branco", c2: "preto", x: arred(0.18 * (xF - xR)), y: arred(1.75 * R), s: 55 }),
    ],
  },
  {
    id: "raio",
    nome: "Raio",
    // The one design here that uses the third colour. The minus puts the bolt on the other side of
    // x zero from the number: with R 40 their x values are -36 and 64.
    faz: ({ R }, [a, b, c]) => [
      camPlot("faixa2", { c1: b, c2: c, y: arred(0.2 * R), s: 80 }),
      camPlot("forma", { f: "raio", c1: c, c2: "preto", x: -arred(0.9 * R), y: arred(R), s: 190, r: -70 }),
      camPlot("numero", { c1: a, c2: "preto", x: arred(1.6 * R), y: arred(1.1 * R), s: 90 }),
    ],
  },
  {
    id: "estrela",
    nome: "Estrela",
    faz: ({ R }, [a, b]) => [
      camPlot("forma", { f: "estrela", c1: a, c2: b, x: 0, y: arred(1.05 * R), s: 90, r: 10 }),
      camPlot("faixa", { c1: b, c2: a, y: arred(0.25 * R), s: 40 }),
    ],
  },
];

/** Replaces a build's wrap by a ready design. It doesn't save. */
export function aplicaModeloPlot(id: string, b: Build, mod: string): boolean {
  const meta = arteDe(id, b);
  const modelo = MODELOS_PRONTOS.find((m) => m.id === mod);
  // Both lookups are checked before anything is written, so an unknown design or a car without art
  // leaves the old wrap as it was.
  if (!meta || !modelo) return false;
  const cam = saneiaCamadas(modelo.faz(geoDaArte(meta), coresPadraoPlot(corDaPintura(b.paint))));
  b.plot = { v: 2, cam: naLataDoCarro(cam, meta, numeroDo(b)) } satisfies PlotV2;
  return true;
}

/** Where each kind of layer looks at home on a car. */
function lugarDoTipo(t: TipoPlot, { R, xF, xm }: GeometriaPlot): object {
  switch (t) {
    case "faixa":
      return { y: arred(0.6 * R), s: 80 };
    case "faixa2":
      return { y: arred(0.62 * R) - 4 };
    case "chama":
      return { x: arred(xF + 0.7 * R) - xm, y: arred(0.85 * R) };
    case "quadriculado":
      return { y: arred(0.75 * R) - 11 };
    case "degrade":
      return { y: arred(0.7 * R) - 6 };
    case "forma":
      return { f: "estrela", y: arred(1.05 * R), s: 70 };
    case "numero":
      return { f: "livre", c1: "branco", x: 14, y: arred(1.15 * R), s: 70 };
    case "texto":
      // The || also replaces an empty string, so a nickname that cleans down to nothing gives the
      // fallback word too.
      return { txt: textoPlotLimpo(S?.piloto?.apelido) || "RONQUEL", c1: "branco", y: arred(1.5 * R) };
    case "logo":
      return { logo: "rqtech", y: arred(1.05 * R) };
  }
}

/** A fresh layer for a car; null for a text that the word filter refuses. */
export function camadaNova(t: TipoPlot, G: GeometriaPlot, alvo: string): CamadaPlot | null {
  const [c1, c2] = coresPadraoPlot(alvo);
  // The spread comes last so that a kind's own c1 wins over the paint's: number and text start
  // white, and keep the c2 that suits the paint.
  return camPlot(t, { c1, c2, ...lugarDoTipo(t, G) });
}

/*
 * Gives each car model the measurements of its engine bay and decides whether a turbo fits in
 * there. Three tables (sizes by class, wheel limit by class, models by class) are merged once, at
 * load, into one record per model, with a few models' own values on top. The fit check compares
 * the turbo's compressor wheel with that record's limit, unless the build itself lifts the limit.
 */
import type { Build } from "../core/records";
import { ehTubular } from "./car-kind";
import { part } from "./parts";
import { porModelo } from "../core/unit-ids";

/** Corner of the bay: front or rear (first letter), left or right; "sb" in the rear-engine bay. */
export type CantoCofre = "fe" | "fd" | "te" | "td" | "sb";

export interface ClasseCofre {
  /** Size in units of the bay's drawing. */
  larg: number;
  comp: number;
  alt: number;
  bateria: CantoCofre;
  /**
   * Differs from bateria in every row, also after the models' own changes: the pipo moves its
   * battery to "fe" and leaves "td" to the reservoir.
   */
  reserv: CantoCofre;
  aperto: "apertado" | "normal" | "folgado";
}

export interface Cofre extends ClasseCofre {
  classe: string;
  /** Largest compressor wheel that fits, mm. */
  turbina: number;
}

export const COFRE_CLASSE: Record<string, ClasseCofre> = {
  traseiro: { larg: 92, comp: 52, alt: 44, bateria: "sb", reserv: "te", aperto: "apertado" },
  pequenoT: { larg: 104, comp: 62, alt: 50, bateria: "te", reserv: "td", aperto: "apertado" },
  compactoT: { larg: 110, comp: 66, alt: 53, bateria: "fe", reserv: "td", aperto: "normal" },
  medioT: { larg: 118, comp: 72, alt: 56, bateria: "fe", reserv: "td", aperto: "normal" },
  compactoL: { larg: 112, comp: 80, alt: 55, bateria: "te", reserv: "td", aperto: "normal" },
  traseiraP: { larg: 100, comp: 92, alt: 56, bateria: "fd", reserv: "te", aperto: "normal" },
  seis: { larg: 132, comp: 112, alt: 62, bateria: "fd", reserv: "te", aperto: "folgado" },
  grande: { larg: 138, comp: 116, alt: 64, bateria: "fd", reserv: "te", aperto: "folgado" },
  v8: { larg: 140, comp: 108, alt: 60, bateria: "fd", reserv: "te", aperto: "folgado" },
  utilitario: { larg: 136, comp: 100, alt: 72, bateria: "fe", reserv: "td", aperto: "folgado" },
  picapeMedia: { larg: 140, comp: 104, alt: 76, bateria: "fe", reserv: "td", aperto: "folgado" },
  picapeGrande: { larg: 150, comp: 122, alt: 84, bateria: "fe", reserv: "te", aperto: "folgado" },
};

/**
 * Needs the same keys as COFRE_CLASSE. Without one the limit would be undefined, and comparing
 * with undefined is false, so even a car without a turbo would fail the check.
 */
export const TURBINA_COFRE: Record<string, number> = {
  traseiro: 67,
  pequenoT: 58,
  compactoT: 67,
  medioT: 72,
  compactoL: 72,
  traseiraP: 72,
  seis: 88,
  grande: 98,
  v8: 98,
  utilitario: 88,
  picapeMedia: 98,
  picapeGrande: 106,
};

/**
 * List each model once: with a duplicate, the later class wins.
 */
const MODELOS: Record<string, string[]> = {
  traseiro: ["fusca"],
  pequenoT: ["sabia", "pipo", "impar", "pareo"],
  compactoT: ["brisa", "brisa_picape", "polux", "lince"],
  medioT: ["astra", "atlas", "altair", "temporal", "vertice", "kensei", "varsa", "marola", "marola_perua"],
  compactoL: ["fernao", "fernao_sedan", "fernao_picape", "fernao_perua", "fernao3", "carijo", "lida"],
  traseiraP: ["chevette", "cometa_picape", "caicara"],
  seis: ["imperial_cupe", "imperial_rural", "imperial_embaixador", "santa_luzia"],
  grande: ["soberano", "soberano_perua"],
  v8: ["bravio", "corisco", "flecha"],
  utilitario: ["cerrado"],
  picapeMedia: ["jaguatirica", "jaguatirica_v6"],
  picapeGrande: ["boiadeira", "tropeira"],
};

/** Models that differ from their class. */
const PROPRIO: Record<string, Partial<ClasseCofre>> = {
  tropeira: { larg: 144, comp: 112, alt: 80 },
  pipo: { bateria: "fe" },
};

/**
 * Order matters in the spread: class first, then the model's own values. The tropeira so gets 144
 * × 112 × 80 but keeps its class's 106 mm wheel.
 */
export const COFRE_CARRO = porModelo<Cofre>(
  Object.fromEntries(
    Object.entries(MODELOS).flatMap(([classe, ids]) =>
      ids.map((id) => [id, { ...COFRE_CLASSE[classe], ...PROPRIO[id], classe, turbina: TURBINA_COFRE[classe] }]),
    ),
  ),
);

/**
 * An unknown id gets the fernao's bay, with its 72 mm limit.
 */
export const cofreDoCarro = (id: string): Cofre => COFRE_CARRO[id] ?? COFRE_CARRO.fernao;

/** Compressor wheel of a turbo in mm; 0 for one without it. */
export const rotorTurbina = (turbo: string | null | undefined): number => part("turbo", turbo)?.rotor ?? 0;

/** Largest compressor wheel that the car takes, mm; 999 without a limit. */
export const limiteTurbina = (car: string, b: Partial<Build>): number =>
  b.lata === "cortada" || ehTubular(b) ? 999 : cofreDoCarro(car).turbina;

/**
 * A wheel equal to the limit fits. No turbo counts as 0 and passes too; leaving out the last
 * argument checks the build's own turbo.
 */
export const turbinaCabe = (car: string, b: Partial<Build>, turbo: string | undefined = b.turbo): boolean =>
  rotorTurbina(turbo) <= limiteTurbina(car, b);

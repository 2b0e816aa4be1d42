import type { Build, Tune } from "../core/records";

/** What `rules` asks of rooms above it. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** Safety inspection by the car's predicted run; `minimo` is a safety kit that a rule asks at any time. */
    segDoCarro?(
      unidade: string,
      b: Build,
      t?: Tune,
      dist?: number,
      minimo?: string,
    ): { falta: readonly { texto: string }[] };
    /** A model's art was shipped: nobody drives a car that can't be drawn. */
    carroPronto?(car: string): boolean;
    /** A flag that the story set in the loaded game. */
    marcaDoSave?(marca: string): boolean;
  }
}

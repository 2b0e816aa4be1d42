import type { Build, Tune } from "../records";

/** What other rooms ask of `events`. Optional: without it the caller goes on with its default. */
export interface GanchosEvents {
  /** The class that a car races in. */
  categoriaDe?(unidade: string, b: Build, t?: Tune): { cod: string } | null;
}

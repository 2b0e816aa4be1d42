import type { Build, Save, Tune } from "../records";

/** What other rooms ask of `career`. Optional: without it the caller goes on with its default. */
export interface GanchosCareer {
  /** Adds the exclusive paints to the manifest. */
  aplicarExclusivos?(): void;
  /** Completes the weekly agenda of a save. */
  migrarAgenda?(s: Save): Save;
  /** Exclusive paints, by paint id. */
  PINTURAS_EXCL?: Readonly<Record<string, unknown>>;
  /** The cv that limits a car to the quarter mile; 0 when it cannot be computed. */
  cvLimite?(unidade: string, b?: Build, t?: Tune): number;
  /** Tests the achievements of one kind of event. */
  conquistaEvento?(tipo: string, evento: object): void;
}

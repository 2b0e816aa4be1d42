import type { Passo } from "./car/working";
import type { Tune } from "../core/records";
import type { Sim } from "./car/record";

/** What `sim` asks of rooms above it. Optional: without it the caller goes on with its default. */
declare module "../core/hooks" {
  interface Ganchos {
    /** Cooling, oil and timing belt of the player's car in this step. */
    termoDepois?(s: Sim, p: Passo): void;
    correiaDepois?(s: Sim, p: Passo): void;
    /** A broken tune was put right: the names of the repaired settings. */
    acertoReparado?(carro: string, t: Tune, nomes: string[]): void;
  }
}

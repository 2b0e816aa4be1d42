import type { Build, Save } from "../records";
import type { LeituraTorque, Sim } from "../../sim";

/** What other rooms ask of `powertrain`. Optional: without it the caller goes on with its default. */
export interface GanchosPowertrain {
  /** kg that the radiator adds on the front axle. */
  kgArref?(id: string, b: Build): number;
  /** Cooling and oil step of the player's car. */
  termoDepois?(s: Sim, dt: number, res: LeituraTorque, thr: number, rpm: number): void;
  /** Timing-belt step of the player's car. */
  correiaDepois?(s: Sim, dt: number, rpm: number): void;
  /** Exhaust temperature and smoke of a diesel. */
  dieselDepois?(s: Sim, dt: number, res: LeituraTorque, thr: number): void;
  /** The diesel's own cause of a breakage, or null. */
  quebraDiesel?(s: Sim): string | null;
  /** Moves gearbox breakdowns out of the list of broken cars. */
  normQuebraCambio?(s: Save): void;
}

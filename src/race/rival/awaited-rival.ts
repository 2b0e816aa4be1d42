import type { Corrida, Race } from "../../core";
import type { OpcoesCorridaAuto } from "../../sim";
import type { Rival } from "../types";
import { correRival, preparaRival, temDeCorrer } from "./rival-run";

declare module "../../core/records" {
  interface Race {
    /** Works out the run of a rival who isn't there yet. Whoever reads `rival` sooner has it done at once. */
    _rivalVem?: () => Generator<void, void>;
  }
}

/** The lobby comes up before its rival's run is known, which takes thousands of steps. */
export function esperaRival(R: Race, c: Corrida, o: OpcoesCorridaAuto, dist: number): void {
  const poe = (rival: Rival | null): void => {
    delete R._rivalVem;
    Object.defineProperty(R, "rival", { value: rival, writable: true });
  };
  const chega = (): Rival | null => {
    poe(preparaRival(c, o, dist));
    return R.rival;
  };
  Object.defineProperty(R, "rival", { get: chega, set: poe, enumerable: true, configurable: true });
  R._rivalVem = function* () {
    if (c.rival && temDeCorrer(c.rival)) yield* correRival(c, o, dist);
    if (R._rivalVem) chega();
  };
}

import { type Corrida, extensivel, type Race } from "../../core";

/** What the story, and whoever runs a competition, make of a finished run; its result lines. */
export const aposPassadaHistoria = extensivel(
  (_c: Corrida, _R: Race, _venceu: boolean, _rt: number | null, _et: number | null): string[] => [],
);

import { aquecePiloto, carroEmCena, type TrajePiloto } from "../../art";
import type { Build } from "../../core";

/** An odd number: the calls of two cars take turns. */
const CADA = 5;
let chamadas = 0;

/**
 * Makes the pictures of a car with its driver while it waits for the start: first the body, then one pose after the
 * other. Each costs more than a whole frame, so most calls do nothing.
 */
export function aqueceAosPoucos(id: string, b: Build, piloto: TrajePiloto): void {
  if (++chamadas % CADA !== 0) return;
  carroEmCena(id, b, 0, 0, { piloto });
  aquecePiloto(id, b, piloto);
}

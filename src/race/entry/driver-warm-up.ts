import { aquecePiloto, carroPronto, pecasDoCarro, type TrajePiloto } from "../../art";
import type { Build } from "../../core";

/** An odd number: the calls of two cars take turns. */
const CADA = 5;
let chamadas = 0;

/** What one call may take, ms. */
const PRAZO_MS = 6;

/** Cars being painted with their driver. */
const EM_OBRA = new WeakMap<TrajePiloto, Iterator<void>>();

/**
 * Makes the pictures of a car with its driver while it waits for the start: first the car piece by piece, then one pose
 * after the other. Each takes a good part of a frame, so most calls do nothing.
 */
export function aqueceAosPoucos(id: string, b: Build, piloto: TrajePiloto): void {
  // Beside the frame that asks: together they would be one long stop.
  if (++chamadas % CADA === 0 && carroPronto(id)) setTimeout(() => aqueceUmPouco(id, b, piloto));
}

function aqueceUmPouco(id: string, b: Build, piloto: TrajePiloto): void {
  const obra = EM_OBRA.get(piloto) ?? pecasDoCarro(id, b, { piloto });
  EM_OBRA.set(piloto, obra);
  const fim = performance.now() + PRAZO_MS;
  while (!obra.next().done) if (performance.now() >= fim) return;
  aquecePiloto(id, b, piloto);
}

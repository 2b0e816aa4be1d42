import { aquecePiloto } from "../art";

/** An odd number: the calls of two cars take turns. */
const CADA = 5;
let chamadas = 0;

/** Makes the pictures of a driver who waits for his start. Each costs more than a whole frame: most calls do nothing. */
export function aqueceAosPoucos(...quem: Parameters<typeof aquecePiloto>): void {
  if (++chamadas % CADA === 0) aquecePiloto(...quem);
}

import { buildOf } from "../catalogue";
import type { Build } from "../core";
import { S } from "../shell";

/** The car on the dyno shop's bench: the client's while its job is done there, else the player's. */
export function carroOficina(): { id: string; b: Build } {
  const { bancada, cliente, cur } = S;
  return bancada === "cliente" && cliente ? { id: cliente.car, b: cliente.b } : { id: cur, b: buildOf(cur) };
}

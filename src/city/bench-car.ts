import { buildOf } from "../save";
import { type Build, S } from "../core";

/** The car on the dyno shop's bench: the client's while its job is done there, else the player's. */
export function carroOficina(): { id: string; b: Build } {
  const { bancada, cliente, cur } = S;
  return bancada === "cliente" && cliente ? { id: cliente.car, b: cliente.b } : { id: cur, b: buildOf(cur) };
}

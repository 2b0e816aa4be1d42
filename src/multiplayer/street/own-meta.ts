/*
 * Builds the record that announces the player to the street from the current car, its build and
 * the account's settings.
 */
import type { MarcaDaRua } from "../../contract";
import { modeloDe, S } from "../../core";
import { aceitaDesafios, apelido, numero, resumoBuild } from "../../online";
import { buildOf } from "../../save";
import { protege } from "../../shell";
import type { EstadoRua } from "./state";

/** What the others get to know of the player. */
export function minhaMarca({ em }: EstadoRua): MarcaDaRua {
  const b = buildOf(S.cur);
  // Without a summary the key `build` is left out; the rest of the record still goes out.
  const build = protege("rua online", () => resumoBuild(S.cur, b));
  return {
    v: 1,
    apelido: apelido(),
    numero: numero(),
    carro: modeloDe(S.cur),
    pintura: b.paint,
    em,
    racha: aceitaDesafios(),
    ...(build && { build }),
  };
}

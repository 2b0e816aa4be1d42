import { passadaParadaEmPartes, vesteRival } from "../../race";
import { climaDoDia, LEN } from "../../sim";
import type { ItemDeCorrida } from "../board/board-items";
import { rivalDe } from "../../rules";

/** What the car of an item's driver runs over 201 m of the track on a day, s: with its own wheels and looks. */
export function* etNoDia(it: ItemDeCorrida, dia: number): Generator<void, number> {
  const r = rivalDe(it);
  vesteRival(r);
  const clima = climaDoDia(dia);
  const { dens, preparo } = clima;
  const ar = { dens, clima, preparo };
  return (yield* passadaParadaEmPartes(r, { local: "pista", burn: true, feather: true, ...ar }, LEN)).et;
}

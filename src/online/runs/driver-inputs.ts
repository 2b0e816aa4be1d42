import { deflateSync, strToU8 } from "fflate";
import { ENTRADAS_MAX } from "../../contract";
import { fitaDe } from "../../race";
import type { Sim } from "../../sim";

/** What the driver of a run did, packed: the server drives it again. Nothing where the race kept no tape. */
export function entradasDe(s: Sim): { entradas?: string } {
  const fita = fitaDe(s);
  if (!fita) return {};
  const bytes = deflateSync(strToU8(JSON.stringify(fita)), { level: 9 });
  const entradas = btoa(Array.from(bytes, (b) => String.fromCharCode(b)).join(""));
  return entradas.length <= ENTRADAS_MAX ? { entradas } : {};
}

/*
 * Picks one ignition layout for an engine and has it drawn; the first test that holds decides, so
 * the order of the tests is their priority.
 */
import { bobinasNaTampa } from "../covers/ridged-cover";
import type { ObraLinha } from "../inline-build";
import { blocoDeBobinas, bobinasNaRampa, bobinasPorCilindro } from "./coils";
import { distribuidorDaFrente, distribuidorDeitado, distribuidorEmPe } from "./distributors";

export function constroiIgnicao(o: ObraLinha): void {
  const { b, F, dz, dohc } = o;
  // A diesel has no spark plugs, so nothing is drawn.
  if (dz || b.ign === "nenhuma") return;
  if (bobinasNaTampa(o)) bobinasNaRampa(o);
  else if (b.ign === "bobinas") bobinasPorCilindro(o);
  else if (F.velasFrente) blocoDeBobinas(o);
  else if (F.distFrente && !dohc) distribuidorDaFrente(o);
  else if (F.dist === "horiz" || F.dist === "horizE") distribuidorDeitado(o);
  else distribuidorEmPe(o);
}

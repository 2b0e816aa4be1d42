/*
 * Chooses one intake layout for the engine and lets it draw itself, after computing the intake
 * side and adding the flange that all layouts share.
 */
import type { ObraLinha } from "../inline-build";
import { blowerLinha, carburadorUnico } from "./carburettor";
import { admissaoDiesel } from "./diesel-intake";
import { flangeAdmissao, ladoFrio3 } from "./intake-side";
import { carburadorPanela } from "./pan-filter";
import { plenumLinha } from "./plenum";
import { carburadoresHorizontais } from "./sidedraughts";
import { borboletasIndividuais } from "./throttles";

export function constroiAdmissao(o: ObraLinha): void {
  const { b, itb, dz, blw, pan } = o;
  const q = ladoFrio3(o);
  o.dB = q.dB;
  flangeAdmissao(o, q);
  // The order decides overlaps: individual throttles beat everything, and a diesel with a blower
  // still gets the diesel box.
  if (itb) borboletasIndividuais(o, q);
  else if (b.alim === "weber" && !blw) carburadoresHorizontais(o, q);
  else if (dz) admissaoDiesel(o, q);
  else if (blw) blowerLinha(o, q);
  else if (comPlenum(o, q.dupla)) plenumLinha(o, q);
  else if (pan) carburadorPanela(o, q);
  else carburadorUnico(o, q);
}

/**
 * Without injection this is false, however the engine is charged.
 */
const comPlenum = ({ b, inj, crossOver, cruzFluxo, turbo, cen }: ObraLinha, dupla: boolean): boolean =>
  inj && (crossOver || b.coletor === "plenum" || b.coletor === "cruzado" || cruzFluxo || !!turbo || !!cen || dupla);

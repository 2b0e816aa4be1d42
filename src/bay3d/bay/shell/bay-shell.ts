import { CARS } from "../../../catalogue";
import type { Build } from "../../../core";
import type { Solido } from "../../renderer";
import { vaoCofre } from "../bay-size";
import { chassiTubular3 } from "../cooling";
import { bateria } from "./battery";
import { pecasDoOleo } from "./oil-parts";
import { icFrontal, radiador } from "./radiator";
import { cofreTraseiro } from "./rear-bay";
import { pecasSoltas } from "./reservoirs";
import { farois, lataria, painelFrontal } from "./sheet-metal";
import { comecaCasca } from "./shell-build";
import { cofreTubular3 } from "./tube-frame";

const atras = (id: string): boolean => CARS[id]?.pos === "traseira";

/** The bay of a car with its body: around a front engine, or the compartment behind the cabin. */
export function cofrePrimsLata(id: string, b: Build): Solido[] {
  if (atras(id)) return cofreTraseiro(id, b);
  const o = comecaCasca(id, b, vaoCofre(id, b));
  lataria(o);
  painelFrontal(o);
  if (!o.A.semRad) radiador(o);
  farois(o);
  icFrontal(o);
  bateria(o);
  pecasDoOleo(o);
  pecasSoltas(o);
  return o.P;
}

/** Everything around the engine that stays with the car. */
export function cofrePrims(id: string, b: Build): Solido[] {
  const lata = cofrePrimsLata(id, b);
  return chassiTubular3(id) && !atras(id) ? cofreTubular3(id, b, lata) : lata;
}

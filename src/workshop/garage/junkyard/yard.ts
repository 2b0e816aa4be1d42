/*
 * Completes the scrapyard's state with engines and cars, keeping stored offers and drawing from
 * the yard's day when there is no list.
 */
import { gerarDesmanche } from "./junkyard-parts";
import type { Desmanche } from "../../../save";
import { type CarroUsado, type MotorUsado, ofertasDeCarro, ofertasDeMotor } from "./offers";
import { gerarCarrosUsados } from "./used-cars";
import { gerarMotoresUsados } from "./used-engines";

export type Patio = Desmanche & { motores: MotorUsado[]; carros: CarroUsado[] };

/** The yard as it stands today, with its engines and cars. */
export function patioDesmanche(): Patio {
  const d = gerarDesmanche();
  const motores = ofertasDeMotor(d.motores) ?? gerarMotoresUsados(d.dia);
  const carros = ofertasDeCarro(d.carros) ?? gerarCarrosUsados(d.dia);
  // Written onto `d` itself, not a copy. An empty list also counts as stored.
  return Object.assign(d, { motores, carros });
}

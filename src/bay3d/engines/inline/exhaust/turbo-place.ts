import { turboPosDe } from "../../../../catalogue";
import { type Ponto3, vN } from "../../../renderer";
import type { ObraLinha } from "../inline-build";
import type { LadoQuente3 } from "./exhaust-ports";

/** Where the turbos of an engine sit. */
export interface LugarTurboLinha {
  /** Housing radii of compressor and turbine. */
  Rc: number;
  Rtur: number;
  /** At the front end of the head; beside a six; high at the front; tilted upwards. */
  naPonta: boolean;
  lado6: boolean;
  frenteAlta: boolean;
  paraCima: boolean;
  /** The primaries run a long way down to a collector first. */
  longo: boolean;
  /** Centre and axis of the turbo that serves these cylinders. */
  centro(grupo: readonly number[]): { tc: Ponto3; tax: Ponto3 };
}

const FRENTE: Ponto3 = [0, 0, 1];
/** Share of the radiator's clearance that a compressor takes along its shaft. */
const comprimento = (Rc: number): number => 1.5 + 1.9 * Rc;

export function lugarDoTurbo(o: ObraLinha, q: LadoQuente3): LugarTurboLinha {
  const { id, b, F, fam, arr, L, topo, transv, turbo, rotor, serieFab, seis, ladoE, zc } = o;
  const { fora, y, tipo } = q;
  const biL = !!turbo?.bi;
  const posT = turboPosDe(id, b);
  const naFrente = posT === "frente" || posT === "tampa";
  const livre = !transv && !biL;
  const frenteAlta = livre && fam === "ohc" && tipo === "tub" && !naFrente;
  const lado6 = livre && fam === "s250" && posT === "frente";
  const naPonta = livre && naFrente && !lado6;
  const paraCima = livre && fam === "ohc" && !frenteAlta && !naPonta;
  const Rc = Math.min(19, 0.15 * rotor);
  const Rtur = 0.78 * Rc;
  const zRad = arr?.Zrad ?? (F.grande ? 52 : 40);

  const centro: LugarTurboLinha["centro"] = (grupo) => {
    const meio = grupo.reduce((s, i) => s + zc(i), 0) / grupo.length;
    if (biL) return { tc: [fora(10 + 0.8 * Rc), -6 - 0.2 * Rc, meio + 3], tax: FRENTE };
    if (naPonta) {
      const tax = vN([0.72 * ladoE, 0.18, 0.66]);
      const z = Math.min(L + 1, zRad - 4 - tax[2] * comprimento(Rc));
      return { tc: [fora(9 + 0.6 * Rtur), y - 0.2 * Rtur, z], tax };
    }
    if (lado6) {
      const z = Math.min((zc(4) + zc(5)) / 2 - 1, zRad - 4 - comprimento(Rc) - 5);
      return { tc: [fora(16 + 0.8 * Rc), y - 2.5 - 0.45 * Rtur, z], tax: FRENTE };
    }
    if (frenteAlta) {
      const z = Math.min(L - 6, zRad - 4 - comprimento(Rc));
      return { tc: [fora(12 + 0.8 * Rtur), y - 0.5, z], tax: FRENTE };
    }
    if (paraCima) return { tc: [fora(12 + 0.9 * Rc), topo - 1 + 0.3 * Rtur, 0], tax: [0, 0.5, 0.866] };
    if (transv) {
      const tc: Ponto3 = tipo === "tub" ? [fora(10.5 + 0.8 * Rtur), y + 3.5, 1] : [fora(6 + 0.8 * Rtur), y + 1, 0];
      return { tc, tax: FRENTE };
    }
    if (serieFab) return { tc: [fora(7 + 0.8 * Rc), 2.5, -9], tax: FRENTE };
    return { tc: [fora(10 + 0.8 * Rc), -3 - 0.2 * Rc, seis ? -8 : 0], tax: FRENTE };
  };
  const longo = tipo === "tub" && !biL && (transv || frenteAlta);
  return { Rc, Rtur, naPonta, lado6, frenteAlta, paraCima, longo, centro };
}

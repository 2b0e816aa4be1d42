import { type CoresDoMotor, CORES_PECA, coresMotor } from "../../../art";
import { motorDeFam } from "../../../catalogue";
import type { Build } from "../../../core";
import { ARTE_FAM } from "./family-art";

/** A colour name of the engine parts as "#rrggbb"; anything else comes back as it is. */
export const hexPeca = (cor: string): string => (Object.hasOwn(CORES_PECA, cor) ? CORES_PECA[cor] : cor);

/** Fuel rail, pulleys, valve cover and plug leads of an engine, as "#rrggbb". */
export function coresFam(id: string, b: Build, fam: string): CoresDoMotor {
  const c = coresMotor({ ...b, _car: id });
  const tampa = b.corTampa || ARTE_FAM[fam].corTampa || motorDeFam(fam).corTampa || c.tampa;
  return { flauta: hexPeca(c.flauta), polia: hexPeca(c.polia), tampa: hexPeca(tampa), cabo: hexPeca(c.cabo) };
}

import { alimInj, CARS, famDe, ladoQuenteFam, valvDoCabecote } from "../../../catalogue";
import { type Build, linha } from "../../../core";
import { type Sobrealimentacao, TURBOS } from "../../../sim";
import { ARTE_FAM } from "./family-art";

/** The turbo or supercharger of a build. */
export const sobre3 = (b: Build): Sobrealimentacao | undefined => linha(TURBOS, b.turbo);

/** The family whose looks a build draws. */
export function famArte(id: string, b?: Build | null): string {
  const fam = famDe(id, b);
  if (Object.hasOwn(ARTE_FAM, fam)) return fam;
  return CARS[id]?.cil === 6 ? "s250" : "ap";
}

export const ehVArte = (fam: string): boolean => !!ARTE_FAM[fam].v8;

/** The exhaust's side of the engine: the sign of its x. */
export const ladoEscapeMotor = (fam: string, b?: Build | null): -1 | 1 =>
  ladoQuenteFam(fam, b ?? undefined) === "direito" ? -1 : 1;

/** Families whose head may be changed for one with two camshafts. */
export const multivalvulaArte = (fam: string, b: Build): boolean =>
  (fam === "ap" || fam === "fam2") && !!valvDoCabecote(b.cabecote);

/** Intake and exhaust on opposite sides of the head. */
export function fluxoCruzadoArte(fam: string, b: Build): boolean {
  const { boxer, dohc, cruz } = ARTE_FAM[fam];
  if (boxer) return false;
  return multivalvulaArte(fam, b) || (fam === "ap" && b.cabecote === "x8") || !!dohc || !!cruz;
}

/** The throttle sits at the flywheel end. */
export function borbTrasArte(fam: string, b: Build, transv: boolean): boolean {
  if (!ARTE_FAM[fam].borbTras) return false;
  if (fam !== "ap" || transv) return true;
  return !fluxoCruzadoArte(fam, b) && !(b.coletor === "plenum" && alimInj(b.alim) && !sobre3(b));
}

import { arredonda, type Build } from "../../core";
import { CARS, ehAwd, MED_PAD, POLEGADA, type TamanhoEscolhido } from "../../catalogue";
import { rodasTidas } from "../../save";

const traseira = (car: string): boolean => CARS[car]?.kind === "rwd";

/** The slick that the ProMod package asks for: at least 14 inches wide with rear drive, 11 otherwise. */
export function medProMod(car: string, b: Build): TamanhoEscolhido {
  const base = MED_PAD[traseira(car) ? "rwd" : "fwd"].slick;
  const atual = b.medT?.c === "slick" ? b.medT : base;
  const minima = (traseira(car) ? 14 : 11) * POLEGADA;
  return {
    c: "slick",
    diam: atual.diam ?? base.diam,
    larg: arredonda(Math.max(minima, atual.larg ?? base.larg), 2),
    aro: atual.aro ?? base.aro,
  };
}

/** Racing wheels in place of the factory's steel ones. False when the car has others, or none. */
export function rodasProMod(car: string, b: Build): boolean {
  if (b.roda !== "aco" || b.falta?.includes("roda")) return false;
  const motriz = traseira(car) && !ehAwd(b) ? "prato" : "drag5p";
  const livre = ehAwd(b) ? motriz : "pizza";
  for (const roda of [motriz, livre]) if (!rodasTidas().includes(roda)) rodasTidas().push(roda);
  b.roda = motriz;
  if (livre === motriz) delete b.rodaL;
  else b.rodaL = livre;
  if (!ehAwd(b) && !b.pneuL) b.pneuL = "magrela";
  return true;
}

import type { Build } from "../core/records";
import { cilDoBuild } from "./build-defaults";
import { biNoBuild, turboNoBuild } from "./car-kind";
import { part } from "./parts";

/** The header that a build gets when nothing else fits. */
export function coletorEscPadrao(b: Build): string {
  if (biNoBuild(b)) return part("turbo", b.turbo)?.coletor ?? "turbo_ferro";
  return turboNoBuild(b) ? "turbo_ferro" : "original";
}

export function coletorEscServe(id: string, b: Build, coletor: string | null | undefined): boolean {
  const peca = part("coletorEsc", coletor);
  if (!peca) return false;
  const cil = cilDoBuild(id, b);
  if ((peca.s4 && cil !== 4) || (peca.s6 && cil !== 6) || (peca.s8 && cil !== 8)) return false;
  return !!peca.bi === biNoBuild(b) && !!peca.turbo === turboNoBuild(b);
}

/** The header in effect: one that doesn't fit never acts. */
export const coletorEscDe = (id: string, b: Build): string =>
  coletorEscServe(id, b, b.coletorEsc) ? b.coletorEsc : coletorEscPadrao(b);

/** Replaces a header that doesn't fit. */
export function normColetorEsc(id: string, b: Build): Build {
  b.coletorEsc = coletorEscDe(id, b);
  return b;
}

import { OPC } from "../shell";

let preferencia: MediaQueryList | null = null;

/** Flames, sparks, shaking and the driver's movement are held back: the device asks for it, or the player's option. */
export function chamaReduzida(): boolean {
  if (!OPC.fumaca) return true;
  if (!preferencia && typeof matchMedia === "function") preferencia = matchMedia("(prefers-reduced-motion: reduce)");
  return !!preferencia?.matches;
}

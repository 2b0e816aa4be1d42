let preferencia: MediaQueryList | null = null;

/** The device asks for less motion: nothing may flash or shake. */
export function movReduzidoArv(): boolean {
  if (!preferencia && typeof matchMedia === "function") preferencia = matchMedia("(prefers-reduced-motion: reduce)");
  return !!preferencia?.matches;
}

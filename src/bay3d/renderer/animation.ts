import type { Solido } from "./solids";

/**
 * What patterns read while a picture is made. Still pictures have all of it at rest; whoever changes it for a picture
 * of the live bay puts it back at once.
 */
export const ANIM3 = {
  /** Turn of spinning solids, 0 up to 1. */
  fase: 0,
  /** Spinning solids are drawn blurred. */
  borrao: false,
  /** 1 while throttles are drawn open. */
  borb: 0,
  /** The pixel being drawn. */
  px: 0,
  py: 0,
};

export const giro3 = (p: Solido): number => (p.gira ? ANIM3.fase * (p.dirGira ?? 1) : 0);

/** A solid that spins too fast to be seen. */
export const borrado3 = (p: Solido): boolean => ANIM3.borrao && !!p.gira;

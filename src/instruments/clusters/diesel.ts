import type { LuzDoQuadro, QuadroEstilo } from "../cluster-record";

/** Where the tachometer of a diesel ends. */
const GIROS_DIESEL = 6000;

/** The diesel version of a style: a shorter tachometer, and a glow-plug lamp for which the first lamps may move. */
export function quadroDiesel(
  base: QuadroEstilo,
  luz: readonly [x: number, y: number],
  movidas: readonly LuzDoQuadro[] = [],
): QuadroEstilo {
  return {
    ...base,
    dials: base.dials.map((m) => (m.v === "rpm" ? { ...m, max: GIROS_DIESEL } : m)),
    luzes: [...movidas, ...(base.luzes ?? []).slice(movidas.length), ["incand", ...luz]],
  };
}

import type { Mostrador, QuadroEstilo } from "../cluster-record";

/** Where the tachometer of a diesel ends. */
const GIROS_DIESEL = 6000;

/** The diesel version of a style: a shorter tachometer, changed by `rpm`, and a glow-plug lamp at `luz`. */
export function quadroDiesel(
  base: QuadroEstilo,
  luz: readonly [x: number, y: number],
  rpm: Partial<Mostrador> = {},
): QuadroEstilo {
  return {
    ...base,
    dials: base.dials.map((m) => (m.v === "rpm" ? { ...m, max: GIROS_DIESEL, ...rpm } : m)),
    luzes: [...(base.luzes ?? []), ["incand", ...luz]],
  };
}

/*
 * Paints solids onto one Relief from back to front: dark sheet, moulded paint, pressed step,
 * slots, knobs, and a ring round the first dial. Later calls cover earlier ones, so their order
 * decides what shows.
 */
import { Relief, rgb } from "../relief";
import { knob, ringed, slots } from "../fittings";
import { box, grown } from "../solids";
import { wellsOf } from "../wells";

const PAINT = rgb(0xb39c72);
const LIGHT = rgb(0xd2bf98);
const CREAM = rgb(0xd8d0b8);

/** Painted sheet metal with pull knobs, and the slots of a loudspeaker. */
export function besouro(): Relief {
  const { wide, wells } = wellsOf("besouro");
  const [speed] = wells;
  const b = new Relief(wide);
  const sheet = box(0, 0, wide, 1, 0.08);
  // The painted sheet is 0.008 smaller all round, which leaves the dark one visible as a rim.
  b.flat(sheet, rgb(0x241d12)).mould(grown(sheet, -0.008), PAINT, 0.05, { shine: 0.7 });
  // A pressed step runs along the sheet.
  b.flat(box(0.05, 0.655, wide - 0.05, 0.665), rgb(0x7d6a48)).flat(box(0.05, 0.665, wide - 0.05, 0.672), LIGHT);
  slots(b, [0.12, 0.16], [0.36, 0.54], 6, { thick: 0.019, upright: true, under: LIGHT });
  slots(b, [wide - 0.36, 0.16], [wide - 0.12, 0.54], 6, { thick: 0.019, upright: true, under: LIGHT });
  for (const x of [0.14, 0.34, wide - 0.34, wide - 0.14]) knob(b, [x, 0.82], 0.05, CREAM);
  ringed(b, speed, 0.03, rgb(0xe6e8ec), 0.014);
  return b;
}

/*
 * Checks the texts made from money and decimals, and the speed conversion with its unit name.
 */
import { expect, test } from "vitest";
import { OPC } from "../../platform";
import { brl, fmt1, fmt2, fmt3 } from "../../core";
import { uVel, vel } from "./formats";

test("money", () => {
  // 999.5 rounds up into the next thousands group; -0.4 rounds to 0 but keeps its minus sign.
  expect([0, 999, 999.5, 12500, 1234567, -3500, -0.4].map(brl)).toEqual([
    "R$ 0",
    "R$ 999",
    "R$ 1.000",
    "R$ 12.500",
    "R$ 1.234.567",
    "\u2212 R$ 3.500",
    "\u2212 R$ 0",
  ]);
});

test("decimals", () => {
  expect([fmt2(Math.PI), fmt1(-0.06), fmt3(12345.6)]).toEqual(["3,14", "-0,1", "12345,600"]);
});

test("speed in the chosen unit", () => {
  // The unit is shared state, so it is put back at the end.
  const antes = OPC.unidade;
  OPC.unidade = "kmh";
  expect([vel(10), uVel()]).toEqual([36, "km/h"]);
  OPC.unidade = "mph";
  expect([vel(1), uVel()]).toEqual([2.23694, "mph"]);
  OPC.unidade = antes;
});

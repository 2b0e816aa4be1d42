/*
 * Compares the wetness that a rival's tyres start with against aguaNoPneu for the same race, by
 * place and rain.
 */
import { beforeAll, expect, it } from "vitest";
import type { Race } from "../../core";
import { monta } from "../../montagem";
import { rivalDe } from "../../rules";
import { aguaNoPneu } from "../run/burnout";
import { estadoRival } from "./rival-burnout";

beforeAll(monta);

it.each([
  ["pista", null, 1],
  ["rua", null, 0],
  ["rua", 0.5, 0.7],
])("both cars do the same burnout: %s, rain %s", (local, chuvaInt, agua) => {
  const R = { local, clima: { chuva: chuvaInt !== null, chuvaInt }, rival: rivalDe("rafa") } as unknown as Race;
  // estadoRival gives null when the car can't be simulated; the read then throws.
  expect([aguaNoPneu(R), estadoRival(R, true)!.molhado]).toEqual([agua, agua]);
});

/*
 * Checks where `pontaNaPose` puts a mouth on a still, a lifted and a turned body.
 */
import { expect, it } from "vitest";
import type { PoseCarro } from "../../art";
import { pontaNaPose } from "./outlet-pose";

it.each([
  ["those of a parked car stay", 0, 0, { x: 40, y: 20, ang: Math.PI }],
  ["growing slicks lift them", 10, 0, { x: 40, y: 0, ang: Math.PI }],
  ["a wheelie turns them", 0, -Math.PI / 2, { x: 20, y: -40, ang: Math.PI / 2 }],
])("exhaust mouths: %s", (_, sobe, rot, onde) => {
  // A lift of 10 scene units is 20 art px at K = 2, so y goes from 20 to 0.
  const pose = { tf: { ax: 100, ay: 200 - sobe, rot, cx: 0, cy: 0 } } as PoseCarro;
  const boca = pontaNaPose({ x: 40, y: 20, ang: Math.PI, r: 3 }, pose, 100, 200);
  expect([boca.x, boca.y, boca.ang]).toEqual([onde.x, onde.y, onde.ang].map((v) => expect.closeTo(v, 6)));
});

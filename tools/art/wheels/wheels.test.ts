/*
 * Holds the drawn wheels to what the game lists and to how they turn. The ids of each set must
 * match the game's exactly. The other two tests sample faces through changes, which compares each
 * place with the one an angle further on, and expect no radius back.
 */
import { expect, test } from "vitest";
import { RODAS_ARTE, RODAS_IMG } from "../../../src/art/wheels/rim-designs";
import { simetriaDeSerie } from "../../../src/art/wheels/stock-wheels";
import { MODELS } from "../bodywork/models";
import { CATALOGUE } from "./catalogue-rims";
import { DRAWN } from "./drawn-rims";
import { zonesOf } from "./family";
import { HUBCAPS } from "./hubcaps";
import { layersOf } from "./stock-wheels";
import { type Layer, surfaceAt } from "./surface";

const sorted = (ids: Iterable<string>): string[] => [...ids].sort();

test("every wheel that the game asks for is drawn", () => {
  expect(sorted(Object.keys(CATALOGUE))).toEqual(sorted(RODAS_IMG));
  expect(sorted(Object.keys(DRAWN))).toEqual(sorted(RODAS_ARTE.arte));
  expect(sorted(Object.keys(DRAWN).filter((id) => DRAWN[id].paint))).toEqual(sorted(RODAS_ARTE.pintaveis));
  // Several models can name one cap, but HUBCAPS has each key once.
  const caps = new Set(Object.values(RODAS_ARTE.serie).map(([name]) => name));
  expect(sorted(Object.keys(HUBCAPS))).toEqual(sorted(caps));
});

/** Radii at which the face changes when it is turned by an angle. */
function changes(layers: readonly Layer[], by: number, from: number, to: number): number[] {
  const found: number[] = [];
  for (let r = from; r < to; r += 0.005) {
    for (let a = 0; a < 6.28; a += 0.07) {
      const p = surfaceAt(layers, r, a);
      const q = surfaceAt(layers, r, a + by);
      // Sines of a and a + by differ by rounding, so heights get a tolerance; finishes must be
      // identical.
      if (Math.abs(p.z - q.z) < 1e-6 && p.finish === q.finish) continue;
      found.push(r);
      // One differing angle condemns the radius, which is listed once.
      break;
    }
  }
  return found;
}

test("what stands still while a wheel turns looks the same all round", () => {
  const wrong: string[] = [];
  const check = (name: string, layers: readonly Layer[]): void => {
    const [inner, outer] = zonesOf(name);
    // 0.37 rad is about 21°, so five spokes, 72° apart, wouldn't land on themselves. The 0.01
    // keeps samples off the zone's borders.
    const seen = [...changes(layers, 0.37, 0, inner - 0.01), ...changes(layers, 0.37, outer + 0.01, 1)];
    if (seen.length) wrong.push(`${name}: at ${seen.map((r) => r.toFixed(2)).join(" ")}`);
  };
  for (const [id, layers] of Object.entries(CATALOGUE)) check(id, layers);
  for (const [id, { layers }] of Object.entries(DRAWN)) check(id, layers);
  for (const [id, { layers }] of Object.entries(HUBCAPS)) check("serie_" + id, layers);
  expect(wrong).toEqual([]);
});

test("a factory wheel without hubcap repeats as often as its sheet expects", () => {
  const bare = MODELS.filter(({ id }) => !Object.hasOwn(RODAS_ARTE.serie, id));
  // Without this count, an empty list would pass the loop unchecked.
  expect(bare.length).toBe(16);
  for (const { id } of bare) {
    // A symmetry of 5 turns the face by 72°.
    expect(changes(layersOf(id), (2 * Math.PI) / simetriaDeSerie(id), 0, 1), id).toEqual([]);
  }
});

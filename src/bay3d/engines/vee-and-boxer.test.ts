/*
 * Builds whole engines from catalogue ids and checks the solids that come out, with no picture
 * drawn. `motor` makes an engine that stands alone from an id and some swapped parts; `compressor`
 * takes the radius of the first aluminium cylinder whose group begins with "tur", so its result
 * depends on the order in which solids are added. The tests pick solids by category, group or
 * material, and renaming those marks breaks them.
 */
import { beforeAll, expect, test } from "vitest";
import { preparaArteNoNode } from "../../../tools/art-in-node";
import { mkBuild } from "../../catalogue";
import type { Build } from "../../core";
import { arranjoCofre } from "../bay/placement";
import type { Solido } from "../renderer";
import { motorPrims } from "./engine-model";

beforeAll(preparaArteNoNode);

const motor = (id: string, pecas: Partial<Build> = {}): Solido[] => motorPrims(id, mkBuild(id, pecas));
/** Radius of the compressor's housing. */
const compressor = (P: readonly Solido[]): number | undefined =>
  P.flatMap((p) => (p.t === "cyl" && p.mat === "aluminio" && p.grupo?.startsWith("tur") ? [p.r] : []))[0];

test("the V8's coils are numbered from the rear, bank by bank", () => {
  // Coil 0 is a valid number, so the test is against null; a plain truth test would drop it.
  const bobinas = motor("bravio", { ign: "bobinas" }).filter((p) => p.bob != null);
  expect(bobinas.map((p) => p.bob)).toEqual([0, 1, 2, 3, 4, 5, 6, 7]);
  expect(bobinas.map((p) => p.fila)).toEqual([1, 1, 1, 1, -1, -1, -1, -1]);
  expect(motor("bravio", { ign: "nenhuma" }).some((p) => p.cat === "ign")).toBe(false);
});

test("turbos are as large as their wheel", () => {
  expect(compressor(motor("bravio", { turbo: "t106" }))).toBe(15);
  // The radius is a computed fraction, so it is compared to six decimals and not exactly.
  expect(compressor(motor("bravio", { turbo: "bi67" }))).toBeCloseTo(9.38, 6);
  const fusca = motor("fusca", { turbo: "t50" });
  expect(compressor(fusca)).toBe(7.5);
  const turbina = fusca.find((p) => p.t === "cyl" && p.cat === "turbo" && p.mat === "ferrugem");
  // The check of `t` narrows the type so that `a` can be read. If no turbine is found the value
  // isn't 30.5 and the test fails.
  expect(turbina?.t === "cyl" && turbina.a[2]).toBe(30.5);
});

test("charge pipes only where air is pressed through them", () => {
  const temIc = (id: string, pecas: Partial<Build>): boolean => motor(id, pecas).some((p) => p.cat === "ic");
  expect(temIc("jaguatirica_v6", { turbo: "none" })).toBe(false);
  expect(temIc("bravio", { turbo: "blower" })).toBe(false);
  // The centrifugal supercharger adds its outlet to `fontes`, and that is what makes `pressaoV8`
  // draw pipes.
  expect(temIc("bravio", { turbo: "centr", alim: "inj" })).toBe(true);
  expect(temIc("fusca", { turbo: "t50", alim: "itb" })).toBe(false);
});

test("the gearbox ends at the firewall, and shows whole on an engine that stands alone", () => {
  const b = mkBuild("bravio");
  const grupos = (P: readonly Solido[]) => new Set(P.map((p) => p.grupo));
  // Without a bay there is no limit in z, so the box is drawn as far as its lever; the bay's
  // arrangement cuts it off before that.
  expect(grupos(motorPrims("bravio", b)).has("alavanca")).toBe(true);
  expect(grupos(motorPrims("bravio", b, arranjoCofre("bravio", b))).has("alavanca")).toBe(false);
});

/*
 * Checks whole engines by building them as they sit in a car's bay and examining the solids that
 * come out. Builds come from the catalogue with a few parts replaced, and solids are recognised by
 * their marks, such as grupo, cat or emite, so renaming a mark in the drawing code breaks these
 * tests. The art has to be loaded before any engine is built.
 */
import { beforeAll, expect, test } from "vitest";
import { preparaArteNoNode } from "../../../../tools/art-in-node";
import { CARS, mkBuild, PARTS } from "../../../catalogue";
import type { Build } from "../../../core";
import { icNoMotor3 } from "../../bay/boost-pipes";
import { arranjoCofre } from "../../bay/placement";
import { extremos3, type Solido } from "../../renderer";
import { exemploDe } from "../../scene/contact-sheet";
import { motorPrims } from "../engine-model";

beforeAll(preparaArteNoNode);

const noCofre = (id: string, pecas: Partial<Build>): Solido[] => {
  const b = mkBuild(id, pecas);
  return motorPrims(id, b, arranjoCofre(id, b));
};
const conta = (P: readonly Solido[], serve: (p: Solido) => boolean): number => P.filter(serve).length;

test("a 16-valve head has its open timing belt around both camshafts", () => {
  const P = noCofre("fernao", { cabecote: "v16", polias: "aberta" });
  const correia = P.find((p) => p.cor3?.nome === "dentada")?.cor3;
  expect(correia?.polias.map((p) => p.nome)).toEqual([
    "virabrequim",
    "comandoD",
    "comandoE",
    "desvio",
    "bombaAgua",
    "tensor",
  ]);
  // Wrap angles in degrees to one decimal: abraco is in radians, and 2.6546 becomes 1521 and then
  // 152.1. They depend on the centres and radii of all the wheels, so moving one wheel shifts
  // several.
  const graus = correia?.polias.map((p) => Math.round((p.abraco * 1800) / Math.PI) / 10);
  expect(graus).toEqual([152.1, 103, 99.8, 22.1, 66.7, 39.4]);
});

test("two turbos have everything twice; a diesel has no blow-off valve", () => {
  const P = noCofre("imperial_cupe", { turbo: "bi58", alim: "inj", ic: "front" });
  // One turbo consists of many solids, so the set reduces them to the distinct group names.
  expect(new Set(P.flatMap((p) => (/^tur\d$/.test(p.grupo ?? "") ? p.grupo : [])))).toEqual(new Set(["tur0", "tur1"]));
  expect(conta(P, (p) => p.emite === "wg")).toBe(2);
  expect(conta(P, (p) => p.grupo === "canoFinal" && p.t === "cyl")).toBe(2);
  expect(conta(P, (p) => p.emite === "bov")).toBe(1);
  const diesel = exemploDe("d607", { turbo: "bi58", ic: "front" });
  expect(conta(noCofre(diesel.id, diesel.b), (p) => p.emite === "bov")).toBe(0);
});

test("the pipe over the valve cover clears it, whatever its finish", () => {
  for (const { id: tampa } of PARTS.tampa) {
    const P = noCofre("fernao", { tampa, turbo: "t58", ic: "front", alim: "inj", pressCaminho: "cima" });
    // Highest point of the cover, taken over all its solids, as ribs or bolts may rise above the
    // main body.
    const topo = Math.max(...P.flatMap((p) => (p.cat === "tampa" ? extremos3(p, 1)[1] : [])));
    // What runs over the middle of the engine.
    const porCima = P.filter((p) => p.grupo === "icVolta" && p.t === "cap" && Math.abs(p.a[0] + p.b[0]) < 12);
    const perto = porCima.filter((p) => Math.abs(extremos3(p, 2)[0]) < 18);
    // Without this an empty list would pass, since the loop below would check nothing.
    expect(perto.length, tampa).toBeGreaterThan(0);
    for (const p of perto) expect(extremos3(p, 1)[0], tampa).toBeGreaterThan(topo);
  }
});

test("an engine draws the intercooler that its bay leaves to it", () => {
  // Counts the builds that do promise an intercooler, so that the test cannot succeed merely
  // because none of them did.
  let dentro = 0;
  for (const id of Object.keys(CARS)) {
    for (const turbo of ["t58", "bi58", "cp88", "centr"]) {
      for (const alim of ["carb", "weber", "inj", "itb"]) {
        const b = mkBuild(id, { turbo, alim, ic: "cofre" });
        const nucleos = conta(motorPrims(id, b, arranjoCofre(id, b)), (p) => p.grupo === "icColmeia");
        const promete = icNoMotor3(id, b);
        if (promete) dentro++;
        // A rear-engined car without the promise is passed over; in the other cases the engine
        // must draw exactly one core or none.
        if (promete || CARS[id].pos !== "traseira") expect(nucleos, `${id} ${turbo} ${alim}`).toBe(promete ? 1 : 0);
      }
    }
  }
  expect(dentro).toBeGreaterThan(50);
});

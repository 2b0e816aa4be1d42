/*
 * Builds many part combinations for each car in the catalogue and checks that their bay scenes
 * hold no pipe clash. A generator yields the combinations lazily, after a filter has dropped parts
 * that don't suit the car. The test draws a scene only for a regular sample of them and gathers
 * the clashes as readable lines. The art has to be prepared before the first scene is built.
 */
import { beforeAll, expect, test } from "vitest";
import { preparaArteNoNode } from "../../../tools/art-in-node";
import { CARS, mkBuild, PARTS } from "../../catalogue";
import type { Build } from "../../core";
import { compativel } from "../../workshop";
import { cenaCofre3 } from "../scene/bay-scene";
import { batidas3 } from "./pipe-clashes";

beforeAll(preparaArteNoNode);

/** TUDO=1 looks at every build, TUDO=5 at one in five; else it is one in sixty. */
const CADA = Number(process.env["TUDO"]) || 60;

/** One of each kind: small and large turbos, pairs side by side and in a row, blowers, belt-driven compressors. */
const SOPRA = ["none", "t50", "t67", "t98", "bi58", "cp88", "blower", "centr", "centr3", "dz_bi20", "dz_t607", "cpd80"];
const ICS = ["none", "front", "cofre", "aragua"];
const COLETORES = ["original", "cruzado"];
const TUBULARES = ["turbo_tub4", "turbo_tub6", "turbo_tub8"];

/** The parts of these that suit the car, and its own. */
function servem(id: string, cat: string, quais: readonly string[]): string[] {
  const b = mkBuild(id);
  // `compativel` gives something truthy when a part does not fit, hence the negation.
  const cabe = (peca: string) => PARTS[cat].some((p) => p.id === peca && !compativel(id, cat, p, b));
  // The car's own part comes first, listed or not; the set drops it if it turns up again.
  return [...new Set([String(b[cat as keyof Build]), ...quais.filter(cabe)])];
}

function* montagens(): Generator<{ id: string; pecas: Partial<Build> }> {
  for (const id of Object.keys(CARS)) {
    // `servem` also returns the car's own manifold, so the second filter keeps tubular ones only;
    // `undefined` leaves the build's own in place.
    const escapes = [undefined, ...servem(id, "coletorEsc", TUBULARES).filter((p) => TUBULARES.includes(p))];
    for (const turbo of servem(id, "turbo", SOPRA)) {
      for (const alim of servem(id, "alim", ["carb", "inj", "weber", "quad2"])) {
        for (const coletor of alim === "inj" ? servem(id, "coletor", COLETORES) : ["original"]) {
          if (turbo === "none") {
            yield { id, pecas: { turbo, alim, coletor } };
            continue;
          }
          for (const ic of servem(id, "ic", ICS)) {
            for (const coletorEsc of escapes) {
              const pecas = { turbo, alim, coletor, ic, ...(coletorEsc && { coletorEsc }) };
              yield { id, pecas };
              if (ic === "front" || ic === "cofre") yield { id, pecas: { ...pecas, pressCaminho: "cima" } };
            }
          }
        }
      }
    }
  }
}

test("no pipe runs through metal on which it doesn't end", () => {
  const batem: string[] = [];
  let n = 0;
  for (const { id, pecas } of montagens()) {
    // Skipped builds count too: at 60, builds 0, 60 and 120 are drawn.
    if (n++ % CADA) continue;
    for (const { cano, solido, fundo } of batidas3(cenaCofre3(id, mkBuild(id, pecas)).prims)) {
      const nome = (p: typeof solido) => `${p.cat}/${p.grupo ?? p.mat}`;
      batem.push(`${id} ${Object.values(pecas).join(" ")}: ${nome(cano)} > ${nome(solido)}, ${fundo.toFixed(1)}`);
    }
  }
  expect(batem).toEqual([]);
  // Guards against a generator that yields too little, which would let the empty list pass; 1001
  // combinations suffice, though only 17 are drawn at one in sixty.
  expect(n).toBeGreaterThan(1000);
}, 3_600_000);

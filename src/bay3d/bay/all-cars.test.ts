/*
 * Builds bay scenes for many cars and parts and checks the solids they consist of, without
 * comparing pictures. `confere` does the work for the first two tests: it builds one scene,
 * gathers the defects and makes sure that the engine is there. Those tests walk the catalogue, so
 * new cars, families and parts join in by themselves, thinned out by `vez`. The last one pins the
 * measured bay sizes of a few cars.
 */
import { beforeAll, expect, test } from "vitest";
import { preparaArteNoNode } from "../../../tools/art-in-node";
import { CARS, MOTORES, mkBuild, PARTS } from "../../catalogue";
import type { Build } from "../../core";
import { existeMat3, type Solido } from "../renderer";
import { cenaCofre3 } from "../scene/bay-scene";
import { exemploDe } from "../scene/contact-sheet";
import { vaoCofre } from "./bay-size";

beforeAll(preparaArteNoNode);

/** TUDO=1 tries every build, not one in four. */
const TUDO = !!process.env["TUDO"];
const vez = (n: number): boolean => TUDO || n % 4 === 0;

/** Part categories that solids may carry. */
const CATS = new Set([
  ...[
    "bloco",
    "cabecote",
    "tampa",
    "polias",
    "alim",
    "coletor",
    "bicos",
    "bomba",
    "ign",
    "ampIgn",
    "turbo",
    "wg",
    "ic",
  ],
  ...["coletorEsc", "escape", "caixa", "oleo", "nitro", "injDiesel", "aguaMet", "modDiesel", "chicote", "cofre"],
]);

const numeros = (p: Solido): number[] =>
  p.t === "box" ? [...p.c, ...p.h, ...p.ax.flat()] : p.t === "sph" ? [...p.c, p.r] : [...p.a, ...p.b, p.r];

/** What is wrong with a solid, or nothing. */
function defeito(p: Solido): string | undefined {
  // Only the first defect of a solid is told; NaN and infinities both count as bad numbers. A
  // solid without a category passes.
  if (!numeros(p).every(Number.isFinite)) return "números";
  if (!existeMat3(p.mat)) return "material " + p.mat;
  return p.cat && !CATS.has(p.cat) ? "categoria " + p.cat : undefined;
}

function confere(id: string, b: Build, nome: string): void {
  const { prims, nBaia } = cenaCofre3(id, b);
  // A set, so that a fault shared by hundreds of solids shows up once in the message.
  const defeitos = new Set(prims.map(defeito).filter(Boolean));
  expect([...defeitos], nome).toEqual([]);
  // `nBaia` is taken off so that the bay's own solids can't hide a missing engine. A build that
  // lacks its engine may have none left, hence −1.
  expect(prims.length - nBaia, nome + ": motor").toBeGreaterThan(b.falta?.includes("motor") ? -1 : 0);
}

test("every car shows its engine in its bay, stock and with one change per part category", () => {
  Object.keys(CARS).forEach((id, n) => {
    confere(id, mkBuild(id), id);
    for (const [k, [cat, pecas]] of Object.entries(PARTS).entries()) {
      // Adding `k` shifts the sample from car to car: car 0 tries categories 0, 4, 8 and car 1
      // tries 3, 7, 11. Empty categories have to go first, as the remainder below needs a length.
      if (!pecas.length || !vez(n + k)) continue;
      // Another part on every car, so that together they see most of the shop.
      const peca = pecas[n % pecas.length].id;
      confere(id, mkBuild(id, { [cat]: peca }), `${id} ${cat} ${peca}`);
    }
  });
});

test("every engine family with every turbo, fuel feed and intercooler that the shop sells", () => {
  // Counts on across families, so the sample doesn't start with the same parts in each.
  let n = 0;
  for (const fam of Object.keys(MOTORES)) {
    const { id, b } = exemploDe(fam);
    const tenta = (pecas: Partial<Build>) => {
      if (vez(n++)) confere(id, { ...b, ...pecas }, `${fam} ${Object.values(pecas).join(" ")}`);
    };
    for (const { id: turbo } of PARTS.turbo) tenta({ turbo, ic: "front" });
    for (const { id: alim } of PARTS.alim) {
      tenta({ alim, ic: "none", turbo: "none" });
      for (const ic of ["cofre", "aragua"]) tenta({ alim, ic, turbo: "t58" });
    }
  }
});

test("bay sizes", () => {
  expect(vaoCofre("fernao")).toMatchObject({ X: 60, Zt: -40, Zf: 48, kE: 1 });
  const tropeira = vaoCofre("tropeira");
  expect(tropeira).toMatchObject({ X: 76, Zt: -58, Zf: 62, dY: 14.4 });
  // 76 / 70: the half width against that of an ordinary big bay. The depth, 58 + 62, equals the
  // reference and adds nothing.
  expect(tropeira.kE).toBeCloseTo(1.0857, 4);
  expect(vaoCofre("bravio", mkBuild("bravio"))).toMatchObject({ X: 74, Zt: -56, Zf: 62 });
  expect(vaoCofre("jaguatirica_v6", mkBuild("jaguatirica_v6"))).toMatchObject({ X: 74, Zt: -58, Zf: 62, dY: 11.2 });
});

/*
 * Checks tyre fitting per axle on a four-wheel-drive car, first as a plan that changes nothing and
 * then as a real fitting on the saved car. The real one runs as a single story in which each step
 * starts from the state that the step before left, so its order matters. A last test covers the
 * size limits that wheel tubs change.
 */
import { beforeEach, describe, expect, it, vi } from "vitest";
import { instalaCatalogo } from "../../catalogue";
import { type Build, S } from "../../core";
import { buildOf, tuneOf, novoJogo } from "../../save";
import { diamMaxPneu, faixaMedDe } from "../../sim";
import { instalarPneuEixo, rotuloPneusEixos, simulaPneuEixo, tiraPneuEixoL } from "./tyres-per-axle";

const avisos: string[] = [];
// Vitest lifts this call above the imports. That works because `avisos` is read only when a toast
// fires, by which time the array exists.
vi.mock("../../shell/ui/toasts", () => ({ toast: (texto: string) => avisos.push(texto) }));

const ID = "imperial_cupe";

beforeEach(() => {
  instalaCatalogo();
  vi.stubGlobal("localStorage", { getItem: () => null, setItem() {}, removeItem() {} });
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
  S.owned.push(ID);
  avisos.length = 0;
});

/**
 * Spreads the build into a new object, so the table cases leave the saved car alone. Without
 * `pneuL` both axles run the one compound.
 */
const com = (pneu: string, pneuL?: string): Build => ({ ...buildOf(ID), tracao: "awd", pneu, pneuL }) as Build;

describe("fitting a tyre to a four-wheel-drive car", () => {
  it.each([
    [
      "one axle moves the old set to the other",
      "radial",
      undefined,
      "slick",
      "T",
      { T: "slick", L: "radial", consome: true, sai: [], move: "TL" },
    ],
    [
      "the free axle takes a second compound",
      "radial",
      undefined,
      "slick",
      "L",
      { T: "radial", L: "slick", consome: true, sai: [], move: null },
    ],
    [
      "the driven axle's own compound ends the second one",
      "slick",
      "radial",
      "slick",
      "L",
      { T: "slick", L: null, consome: false, sai: [{ id: "radial", de: "L" }], move: null },
    ],
    [
      "both take what the second axle runs",
      "slick",
      "radial",
      "radial",
      "ambos",
      { T: "radial", L: null, consome: false, sai: [{ id: "slick", de: "T" }], move: "LT" },
    ],
    [
      "both take a new compound",
      "slick",
      "radial",
      "drag_radial",
      "ambos",
      {
        T: "drag_radial",
        L: null,
        consome: true,
        sai: [
          { id: "slick", de: "T" },
          { id: "radial", de: "L" },
        ],
        move: null,
      },
    ],
    [
      "a factory tyre never goes to the stock",
      "rua",
      undefined,
      "slick",
      "ambos",
      { T: "slick", L: null, consome: true, sai: [], move: null },
    ],
    ["what is there stays", "slick", "radial", "slick", "T", { igual: true, consome: false, sai: [], move: null }],
  ] as const)("%s", (_nome, pneu, pneuL, novo, alvo, plano) => {
    // `toMatchObject` compares just the listed fields, which is why the last row can leave out `T`
    // and `L`.
    expect(simulaPneuEixo(com(pneu, pneuL), novo, alvo)).toMatchObject(plano);
  });

  it("carries pressure, size and life along, and takes the set from the stock", () => {
    const b = Object.assign(buildOf(ID), com("radial"), { medT: { c: "radial", larg: 245, perfil: 45, aro: 16 } });
    const t = Object.assign(tuneOf(ID), { psi: 22 });
    S.cond[ID] = { pneu: 61 };
    // The stock is still empty here. The refusal has to come before anything is written, so the
    // car keeps its radial.
    expect(instalarPneuEixo(ID, "slick", { eixo: "T" })).toBe(false);
    expect(avisos).toEqual(["Essa peça não está no estoque"]);
    expect(b.pneu).toBe("radial");

    S.estoque.push({ cat: "pneu", id: "slick", cond: 80 });
    expect(instalarPneuEixo(ID, "slick", { eixo: "T" })).toBe(true);
    expect(b).toMatchObject({ pneu: "slick", pneuL: "radial", medL: { c: "radial", larg: 245 } });
    // The new slick starts at its ideal plus 4, which makes 14 psi, with the life of 80 from the
    // stock. The radial takes its 22 psi and its life of 61 to the other axle.
    expect([t.psi, t.psiL, S.cond[ID].pneu, S.cond[ID].pneuL, S.estoque.length]).toEqual([14, 22, 80, 61, 0]);
    expect(avisos.at(-1)).toBe("Slick de arrancada instalado atrás.");
    expect(rotuloPneusEixos(ID, b)?.nome).toMatch(/^Frente: Radial .* · Trás: Slick/);

    // Succeeds although the stock is empty again: an unchanged plan returns before a set is looked
    // for.
    expect(instalarPneuEixo(ID, "slick", { eixo: "T" })).toBe(true);
    expect(avisos.at(-1)).toBe("Slick de arrancada já está atrás.");

    S.cond[ID].estL = 1;
    tiraPneuEixoL(ID, b, t);
    expect(S.estoque).toEqual([{ cat: "pneu", id: "radial", cond: 61 }]);
    expect([b.pneuL, b.medL, t.psiL]).toEqual([undefined, undefined, undefined]);
    // The mark `estL` set above must be gone too, together with the life of the second compound.
    expect(S.cond[ID]).toEqual({ pneu: 80 });
  });
});

it("wheel tubs make room for taller and wider slicks", () => {
  const b = { ...com("slick"), caixaAr: "tubs" };
  expect(diamMaxPneu(ID, b) / diamMaxPneu(ID, com("slick"))).toBeCloseTo(1.12);
  // The range isn't simply the old one times 1.12: 29.5 would give 33.04, yet the diameter ends at
  // 32.
  expect(faixaMedDe(ID, b)).toMatchObject({ diam: [22, 32, 0.5], larg: [203, 381.3, 6.35] });
  expect(faixaMedDe(ID, com("slick")).diam?.[1]).toBe(29.5);
});

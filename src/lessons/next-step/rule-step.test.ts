/*
 * Drives a car through the rules by the text of the next-step cards alone. Each case puts one
 * build into a new game, asks passoDaRegra for a step, does what the sentence says and asks again
 * until the answer is null; the rule's own check must then find nothing left. The steps and the
 * purchases meet in the shared save S, so novoJogo has to run before S is filled. The last test
 * covers the cards that send the player to a different car.
 */
import { beforeAll, expect, it, vi } from "vitest";
import { fazOQueDiz } from "../../../tools/card-follower";
import { mkBuild, PARTS } from "../../catalogue";
import { type Build, S } from "../../core";
import { monta } from "../../montagem";
import { REGRAS } from "../../rules";
import { buildOf, novoJogo, tuneOf } from "../../save";
import { safeTune } from "../../sim";
import { compraEInstala, planoInstalar } from "../../workshop";
import { passoDaRegra } from "./rule-step";

vi.mock("../../shell/ui/toasts", () => ({ toast() {} }));
// The helper is imported inside the factory because vitest hoists vi.mock above the static
// imports.
vi.mock("../../platform/canvas/elements", async (original) =>
  (await import("../../../tools/without-page")).elementosSemPagina(await original()),
);

beforeAll(monta);

const DE_PISTA: Partial<Build> = {
  ...{ alim: "inj", ecu: "m3", turbo: "t72", wg: "m14", ic: "front", bicos: "b80", bomba: "dupla", comb: "metanol" },
  ...{
    ign: "bobinas",
    emb: "cer",
    cambio: "competicao",
    pneu: "slick",
    peso: "p150",
    internos: "forj4",
    comando: "c290",
  },
  ...{ cabecote: "preparado", nitro: "seco100" },
};
/**
 * Later keys win over the spread: nitro goes from seco100 to nao, internos from forj4 to billet4,
 * pneu from slick to radial.
 */
const DE_COMPETICAO: Partial<Build> = {
  ...{ ...DE_PISTA, nitro: "nao", bloco: "2.1r", internos: "billet4", cabecote: "racing", barra: "ajustavel" },
  ...{ caixa: "forjado", fibra: "frente", pneu: "radial", medT: { c: "radial", larg: 245, perfil: 45, aro: 16 } },
};
const ASPIRADO = ["original", "aspirado"];
const DIANTEIRA = ["dtr", "dtc", "dtb", "dta", "fld"];
const QUALQUER = ["street", "turbo", "nitro", "awd", "promod"];

/** Buys the part that the shop is to send, or does what else the card says. */
function obedece(car: string, txt: string): void {
  // A part counts as named only when its price follows at once, so a name that merely begins a
  // longer one doesn't match.
  for (const [cat, pecas] of Object.entries(PARTS))
    for (const p of pecas)
      if (txt.includes(`${p.nome} (R$`)) {
        expect(compraEInstala(car, cat, p.id, planoInstalar(car, cat, p.id)), txt).toBe(true);
        return;
      }
  expect(fazOQueDiz({ id: car, b: buildOf(car), t: tuneOf(car), cliente: false }, txt), txt).toBe(true);
}

const CASOS: readonly (readonly [regras: readonly string[], car: string, b: Partial<Build>])[] = [
  [[...DIANTEIRA, ...QUALQUER], "fernao", {}],
  [[...ASPIRADO, ...DIANTEIRA, ...QUALQUER], "fernao", DE_PISTA],
  [[...ASPIRADO, ...DIANTEIRA, ...QUALQUER], "fernao", DE_COMPETICAO],
  // Too light for any ballast.
  [["dta"], "fernao", { ...DE_PISTA, nitro: "nao", kitSeg: "basico", alivioCab: "sim" }],
  [["tst", "flt"], "chevette", {}],
  [["ttb", "tta", "flt"], "imperial_cupe", {}],
];

// One test per rule and car: the second row alone gives 2 + 5 + 5 = 12.
it.each(CASOS.flatMap(([regras, car, b]) => regras.map((regra) => ({ regra, car, b }))))(
  "who does what the card says gets a $car through the rules: $regra",
  ({ regra, car, b }) => {
    novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
    Object.assign(S, { money: 900_000, nivel: 5, owned: [car], cur: car });
    S.builds[car] = mkBuild(car, b);
    safeTune(car, buildOf(car), tuneOf(car));
    const ditos: string[] = [];
    for (let passo = passoDaRegra(regra); passo; passo = passoDaRegra(regra)) {
      ditos.push(passo.txt ?? "");
      // Cards that undo each other would loop for ever; the twelfth one fails and prints them all.
      expect(ditos.length, ditos.join("\n")).toBeLessThan(12);
      obedece(car, passo.txt ?? "");
    }
    expect(REGRAS[regra].checa(buildOf(car), car, tuneOf(car))).toEqual([]);
  },
);

it("names another car where the wheels or the engine are the wrong ones", () => {
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  Object.assign(S, { money: 900_000, nivel: 5, owned: ["chevette"], cur: "chevette" });
  expect(passoDaRegra("dtb")?.txt).toMatch(/^Essa é com o Fernão .*: a Concessionária tem um por R\$ /);
  // A ProMod keeps its slicks: of the garage only the car that can be put back to what it was will do.
  const proMod = { chassi: "promod", pneu: "slick" };
  Object.assign(S, { owned: ["imperial_cupe", "bravio", "fernao"], cur: "imperial_cupe" });
  for (const id of ["imperial_cupe", "bravio"]) S.builds[id] = mkBuild(id, proMod);
  // Race parts come off again, so this one can return to original.
  S.builds["fernao"] = mkBuild("fernao", DE_PISTA);
  expect(passoDaRegra("original")?.txt).toMatch(/^Essa é com o Fernão 1\.6: troque de carro/);
});

/*
 * Checks the bodywork jobs, their overtime price and the ProMod fitting against the catalogue and
 * a new game, with toasts and localStorage replaced. Each test starts with 50,000 in money on day
 * 6, so the expected days and balances count from there. Toast texts gather in one shared array,
 * which is emptied between tests.
 */
import { instalaOficina } from "../install";
import { beforeEach, expect, it, vi } from "vitest";
import { type Build, S } from "../../core";
import { instalaCatalogo } from "../../catalogue";
import { buildOf, novoJogo, passarDia } from "../../save";
import { impedeCorrer } from "../garage/race-gate";
import { diasDaObra, horaExtra, medProMod, motivoObra, precoHoraExtra, registraObra, rodasProMod } from "..";

const avisos: string[] = [];
// Vitest lifts this call above the imports; `avisos` is read only when a toast is shown, by which
// time the array exists.
vi.mock("../../shell/ui/toasts", () => ({ toast: (texto: string) => avisos.push(texto) }));

const TUBULAR = { cat: "chassi", id: "tubular" };
const TUBS = { cat: "caixaAr", id: "tubs" };

beforeEach(() => {
  instalaCatalogo();
  instalaOficina();
  vi.stubGlobal("localStorage", { getItem: () => null, setItem() {}, removeItem() {} });
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
  S.money = 50_000;
  S.dia = 6;
  avisos.length = 0;
});

it("keeps the car until its day, and extends a running job", () => {
  expect(diasDaObra([TUBS, { cat: "emb", id: "ref" }, TUBULAR])).toBe(6);
  expect(registraObra("fusca", [TUBS])).toBeNull();
  expect(registraObra("fernao", [TUBS, { cat: "emb", id: "ref" }, TUBULAR])).toEqual({
    ate: 12,
    nome: "caixa de ar com tubs + chassi tubular",
    custo: 45_500,
  });
  expect(avisos).toEqual(["Obra começou: o Fernão 1.6 fica 6 dias na funilaria (pronto no dia 12)."]);
  S.dia = 11;
  expect(impedeCorrer("fernao")).toBe(
    "Na funilaria: caixa de ar com tubs + chassi tubular fica pronto no dia 12 (falta 1 dia). Durma para passar o dia ou pague a hora extra na Oficina.",
  );
  // The new days count from the running job's end, not from today: day 12 plus 2 gives 14.
  registraObra("fernao", [{ cat: "lata", id: "cortada" }]);
  expect(S.obras?.fernao.ate).toBe(14);
  S.dia = 13;
  passarDia();
  expect(avisos.at(-1)).toBe(
    "Obra pronta: o Fernão 1.6 saiu da funilaria (caixa de ar com tubs + chassi tubular + lata cortada para a turbina).",
  );
  expect(motivoObra("fernao")).toBeNull();
});

it.each([
  [38_000, 5, 11_400],
  [38_000, 1, 2300],
  [2400, 1, 500],
])("overtime of a job of %i with %i days left", (custo, falta, preco) => {
  // 38,000 with 5 days left pays the full 30 %, 11,400; with 1 day, 2280 rounds to 2300. For 2400
  // the 6 % is only 144, so the floor of 500 applies.
  S.obras = { fernao: { ate: S.dia + falta, nome: "x", custo } };
  expect(precoHoraExtra("fernao")).toBe(preco);
  expect(horaExtra("fernao")).toBe(true);
  expect(S.money).toBe(50_000 - preco);
  // The job is gone, so the price is 0 and nothing more is charged.
  expect(horaExtra("fernao")).toBe(false);
});

it("fits wheels and slicks of the ProMod package", () => {
  // A slick keeps its diameter and rim and is only widened, 254 to 355.6 mm; the size of another
  // compound is dropped for the usual slick.
  const estreito = { medT: { c: "slick", larg: 254, diam: 28, aro: 15 } } as Build;
  expect(medProMod("fusca", estreito)).toEqual({ c: "slick", larg: 355.6, diam: 28, aro: 15 });
  expect(medProMod("fernao", { medT: { c: "rua", larg: 400, aro: 17 } } as Build)).toMatchObject({
    larg: 279.4,
    aro: 13,
  });
  const b = buildOf("fernao");
  expect(rodasProMod("fernao", b)).toBe(true);
  expect(b).toMatchObject({ roda: "drag5p", rodaL: "pizza", pneuL: "magrela" });
  expect(S.rodas).toEqual(["aco", "drag5p", "pizza"]);
  expect(rodasProMod("fernao", b)).toBe(false);
});

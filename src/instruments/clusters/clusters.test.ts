import { type Contexto, OPC, type Tela, usaFabricaDeTela } from "../../platform";
import { existsSync } from "node:fs";
import { createCanvas } from "@napi-rs/canvas";
import { beforeAll, describe, expect, test } from "vitest";
import { CARS, instalaCatalogo } from "../../catalogue";
import { IMG } from "../../shell";
import { quadroBase } from "../cluster-base";
import { quadroDe } from "../cluster-layout";
import type { NomeLuz } from "../cluster-record";
import { resolveDial } from "../dial-scale";
import { estiloQuadro, instalaPlacas, PLACAS, QUADROS } from ".";
import { pintaLinhas } from "./case-relief";
import { _idxVarsa, autonomiaVarsa } from "./styles/varsa";

beforeAll(instalaCatalogo);

const CTX = { mph: false, lim: 5200, shift: 4800 };
const luzes = (est: string): NomeLuz[] => (quadroDe(est).luzes ?? []).map(([nome]) => nome);
const fimDosGiros = (est: string): number =>
  resolveDial(quadroDe(est).dials.find((m) => m.v === "rpm")!, { mph: false, lim: 5200, shift: 4800 }).max;

describe("style of a car", () => {
  test.each([
    ["fernao~2", "vwq"],
    ["lida~3", "g3"],
    // Only its catalogue entry names one.
    ["fernao3", "g3"],
    ["corisco", "maverick"],
    ["nenhum", "padrao"],
    ["constructor", "padrao"],
    [undefined, "padrao"],
  ])("%s", (id, estilo) => expect(estiloQuadro(id)).toBe(estilo));

  test("every car has one, and a name that no style has isn't looked up further", () => {
    expect(Object.keys(CARS).filter((id) => estiloQuadro(id) === "padrao")).toEqual([]);
    const { bravio } = CARS;
    bravio.quadro = "sumiu";
    expect(estiloQuadro("bravio")).toBe("padrao");
    delete bravio.quadro;
    expect(estiloQuadro("bravio")).toBe("maverick");
  });
});

test("diesels have a shorter tachometer and a glow-plug lamp; the style they come from stays as it is", () => {
  for (const [diesel, base, fim] of [
    ["jaguatirica", "varsa", 8000],
    ["boiadeira", "soberano", 7000],
    ["tropeira", "opala", 7000],
  ] as const) {
    expect([fimDosGiros(diesel), fimDosGiros(base)]).toEqual([6000, fim]);
    expect(luzes(diesel)).toEqual([...luzes(base), "incand"]);
  }
});

test("uneven speedometer and range of the on-board computer", () => {
  expect([-3, 0, 50, 70, 250, 280, 310].map(_idxVarsa)).toEqual([0, 0, 5, 6.5, 15, 16, 17]);
  expect([autonomiaVarsa(0.62, false), autonomiaVarsa(0.62, true), autonomiaVarsa(3, false)]).toEqual([375, 233, 605]);
});

describe("painted", () => {
  const pixels = (est: string, mph: boolean): string => {
    const H = 108;
    OPC.unidade = mph ? "mph" : "kmh";
    const { c } = quadroBase(est, Math.round(H * quadroDe(est).asp), H, { ...CTX, mph });
    return (c as unknown as { toDataURL(): string }).toDataURL();
  };

  beforeAll(() => usaFabricaDeTela((w, h) => createCanvas(w, h) as unknown as Tela));

  test("no two styles look the same", () => {
    const estilos = Object.keys(QUADROS);
    expect(estilos).toHaveLength(25);
    expect(new Set(estilos.flatMap((est) => [pixels(est, false), pixels(est, true)])).size).toBe(2 * estilos.length);
  });

  test("a case painted in bands shows no seams", () => {
    const [W, H] = [270, 108];
    const caixa = (est: string, alto: number): Buffer => {
      const c = createCanvas(W, H);
      const g = c.getContext("2d") as unknown as Contexto;
      for (let y = 0; y < H; y += alto) pintaLinhas(g, W, y, y + alto, () => quadroDe(est).caixa(g, W, H));
      return c.data();
    };
    expect(Object.keys(QUADROS).filter((est) => !caixa(est, 25).equals(caixa(est, H)))).toEqual([]);
  });

  test("a plate gives its proportions and places once its picture is there", () => {
    const fotos: { src?: string; complete: boolean; naturalWidth: number }[] = [];
    class Foto {
      complete = false;
      naturalWidth = 0;
      constructor() {
        fotos.push(this);
      }
    }
    Object.assign(globalThis, { Image: Foto });
    instalaPlacas();
    const semFoto = (est: string): boolean => !existsSync(`public/assets/v2/painel/q_${est}.png`);
    expect([Object.keys(PLACAS).length, Object.keys(PLACAS).filter(semFoto)]).toEqual([13, []]);
    expect([quadroDe("padrao").asp, quadroDe("opala").asp, quadroDe("jaguatirica").asp]).toEqual([2.5, 2.7, 2.7]);
    expect(fotos.map((f) => f.src)).toEqual(["assets/v2/painel/q_padrao.png"]);
    Object.assign(fotos[0], { complete: true, naturalWidth: 1000 });
    expect(quadroDe("padrao").asp).toBe(2.47);
    IMG.clear();
  });
});

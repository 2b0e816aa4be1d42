import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { semPagina } from "../../../tools/without-page";
import { CARS, defaultBuild, mkBuild } from "../../catalogue";
import { S } from "../../core";
import { monta } from "../../montagem";
import { abrirCorrida } from "./ticket";
import { corrida, poeCorrida } from "../state";
import { novoJogo } from "../../save";
import { poeModo } from "../../shell";
import { defaultTune } from "../../sim";
import { alemDaRealidade } from "../../rules";
import { corre201, cvLimite, MSG_201, motivo201, motivoRua199, podeCorrer201 } from "./power-rules";

/** Peak of the engine without and with nitrous, cv; the highest boost by gear adds to it. */
const forca = vi.hoisted(() => ({ cv: 0, nitro: 0 }));
vi.mock("../../sim/engine/dyno-sweep", async (original) => ({
  ...(await original<typeof import("../../sim/engine/dyno-sweep")>()),
  peakPower: (_id: string, _b: object, t: { boostGear: number[] }, o?: { nitro?: boolean }) => ({
    cv: (o?.nitro ? forca.nitro : forca.cv) + 1000 * t.boostGear[0],
  }),
}));
const avisos: string[] = [];
vi.mock("../../shell/ui/toasts", () => ({ toast: (texto: string) => avisos.push(texto) }));
vi.mock("../../shell/screens", async (original) =>
  (await import("../../../tools/without-page")).telasSemPagina(await original()),
);

beforeAll(() => monta());
beforeEach(() => {
  semPagina();
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 1, visual: {} });
  avisos.length = 0;
});

const com = (cv: number, nitro = 0, boostGear = [0, 0, 0, 0, 0]): string | null => {
  Object.assign(forca, { cv, nitro });
  const b = mkBuild("fernao", { num: cv, nitro: nitro ? "umido" : "nao" });
  return motivo201("fernao", b, { ...defaultTune("fernao", b), boostGear });
};

it("closes the 201 m above 3,500 cv, by the strongest gear and with the nitrous open", () => {
  const acima = (cv: string) => `${MSG_201} (O ${CARS["fernao"].nome} está com ${cv} cv.)`;
  expect(com(3500)).toBeNull();
  expect(com(3501)).toBe(acima("3.501"));
  expect(com(100, 3600)).toBe(acima("3.600"));
  expect(com(2000, 0, [1, 1.4, 2, 0, 0])).toBe(acima("4.000"));
  expect(cvLimite("constructor")).toBe(0);
  expect(cvLimite("fernao", { ...defaultBuild("fernao"), falta: ["motor"] } as never)).toBe(0);
  expect([corre201(), corre201(402, "rua"), corre201(402, "pista")]).toEqual([true, true, false]);
});

it("lets a track-only car run nothing but the quarter mile of the track", () => {
  Object.assign(forca, { cv: 5000, nitro: 0 });
  expect([podeCorrer201("flecha"), motivoRua199("fernao")]).toEqual([false, null]);
  S.owned.push("flecha");
  S.cur = "flecha";
  const abre = (c: object): string | undefined => {
    avisos.length = 0;
    poeCorrida(null);
    poeModo("cena");
    abrirCorrida({ tipo: "racha", local: "pista", rival: null, ...c } as never);
    return corrida ? undefined : avisos[0];
  };
  expect(abre({ local: "rua" })).toContain("é carro só de pista");
  expect(abre({})).toContain("só corre nos 402 m do Autódromo");
  expect(abre({ dist: 402 })).toBeUndefined();
});

it("knows what no car can do", () => {
  const b = defaultBuild("fernao");
  const passa = (et: number, vel: number, dist: number) => alemDaRealidade("fernao", b, et, vel, dist) === null;
  expect([passa(2.399, 300, 201), passa(2.4, 300, 201), passa(3.499, 300, 402), passa(5, 601, 201)]).toEqual([
    false,
    true,
    false,
    false,
  ]);
});

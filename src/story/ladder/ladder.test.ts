/*
 * Checks the ladder against the game's real rules, opponents and missions; only the toasts and the
 * browser's storage are replaced. The modules are set up once, and a new game before each test
 * lets the tests write straight into `S` without disturbing one another. Most of them put the game
 * into some state and then read the ladder back through `estadoZardel` or `carroParaZardel`.
 */
import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { S } from "../../core";
import { REGRAS, RIVAIS, rivalDe } from "../../rules";
import { monta } from "../../montagem";
import { novoJogo } from "../../save";
import { ativarMissao, estadoDe, progresso } from "../missions/missions";
import { atoFechadoZd } from "./ladder-races";
import { estadosZardelVis } from "./ladder-rows";
import { carroParaZardel, estadoZardel, zardelSave } from "./ladder-state";
import { ZARDEL } from "./ladder-table";
import { olharZardel } from "./member-look";

const avisos: string[] = [];
// Vitest lifts this call above the imports, so `avisos` may not exist yet when the factory runs;
// the inner function touches it only once a toast is shown.
vi.mock("../../shell/ui/toasts", () => ({ toast: (texto: string) => avisos.push(texto) }));

beforeAll(() => {
  // Every read finds nothing and every write is dropped, so no saved game gets into a test.
  vi.stubGlobal("localStorage", { getItem: () => null, setItem() {}, removeItem() {} });
  monta();
});
beforeEach(() => {
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  // Emptied in place, because the mocked toast goes on pushing to this same array.
  avisos.length = 0;
});

const feita = (...ids: string[]): void => {
  // Writes the mission's record directly, so no race is booked; `zardelSave` takes the win over
  // the next time it is read.
  for (const id of ids) S.mis[id] = { estado: "feita", obj: [true], dia: 1 };
};
/**
 * State and reasons in one string; an open or beaten step has no reasons and gives the bare word.
 */
const estados = (): string[] => estadoZardel().lista.map(({ estado, falta }) => [estado, ...falta].join(" "));

it("opens step by step, at the ends of the acts", () => {
  expect(estados()).toEqual([
    "travado Termine o Ato 7.",
    "travado Termine o Ato 21. Vença Caio Zardel.",
    "travado Termine o Ato 28. Vença Duda Zardel.",
    "travado Vença a Super Final (Ato 35). Vença Otto Zardel.",
    "travado Vença a Super Final (Ato 35). Vença Renato Zardel.",
    "travado Vença a Super Final (Ato 35). Vença Ícaro Zardel.",
  ]);
  // An act is over once a later one has begun; nothing comes after the last.
  S.ato = 29;
  expect([7, 21, 28, 35].map((n) => atoFechadoZd(S, n))).toEqual([true, true, true, false]);
  S.ato = 36;
  expect(atoFechadoZd(S, 35)).toBe(false);
  // The number 36 did not close act 35 above; this flag does.
  S.flags["zerou35"] = true;
  expect(atoFechadoZd(S, 35)).toBe(true);
  // Missions that were done before there was a ladder count.
  feita("zd_nivel1", "zd_nivel2");
  // Act 28 is over and Duda is beaten, so the third step opens; the fourth now lacks only the win
  // over Otto.
  expect(estados().slice(0, 4)).toEqual(["vencido", "vencido", "aberto", "travado Vença Otto Zardel."]);
});

it("reads a state in whatever words it comes", () => {
  const estados = (bruto: unknown): string[] => estadosZardelVis(bruto).map(({ estado }) => estado);
  expect(estados({ zd_nivel2: "Batido" })).toEqual(["travado", "vencido", ...Array(4).fill("travado")]);
  expect(estados({ niveis: [{ rival: "zd_nivel3", vencido: true }] })[2]).toBe("vencido");
  S.ato = 8;
  expect(estadosZardelVis()[0]).toEqual({ id: "zd_nivel1", estado: "aberto", falta: "", pista: "201 m" });
  expect(estadosZardelVis(estadoZardel())[5]).toMatchObject({
    pista: "melhor de três · 402 m",
    falta: expect.stringContaining("Ato 35"),
  });
  // An explicit null gives locked steps without reason or distance, unlike the call with no
  // argument above.
  expect(estadosZardelVis(null)[5]).toMatchObject({ estado: "travado", falta: "", pista: "" });
});

it("asks for a car of the member's class, which his own car has", () => {
  expect(Object.keys(REGRAS).filter((k) => k.startsWith("zd_"))).toEqual(["zd_flt", "zd_fld", "zd_awd", "zd_promod"]);
  for (const d of ZARDEL) {
    const { car, b, t } = rivalDe(d.id);
    // The class becomes the key of its rule: "PRO MOD" turns into "promod" and finds `zd_promod`.
    // Six members share four rules.
    const { checa } = REGRAS[`zd_${d.cat.toLowerCase().replace(/\W/g, "")}`];
    expect([checa(b, car, t), checa(b, "", t)], d.id).toEqual([[], []]);
    expect(carroParaZardel(d.id)).toMatchObject({
      ok: false,
      txt: expect.stringContaining(`Falta um carro da categoria ${d.cat}`),
    });
  }
  const { b } = rivalDe("zd_nivel1");
  // Caio's own car joins the garage but is not the one in use, so the advice changes from a
  // missing car to a switch.
  S.owned.push("imperial_cupe");
  S.builds["imperial_cupe"] = b;
  expect(carroParaZardel("zd_nivel1")?.txt).toMatch(/^Este desafio é da categoria FLT\. Troque para o Imperial/);
});

it("counts every race once, and gives the sticker for the leader", () => {
  feita(...ZARDEL.slice(0, 5).map(({ id }) => id));
  S.flags["zerou35"] = true;
  ativarMissao("zd_lider");
  progresso("evento", { ev: "zd_lider", venceu: false });
  // The second win adds a race, which makes three, but neither another sticker nor another toast.
  progresso("evento", { ev: "zd_lider", venceu: true });
  progresso("evento", { ev: "zd_lider", venceu: true });
  expect(zardelSave()).toMatchObject({ tent: { zd_lider: 3 }, adesivo: 1 });
  expect([estadoDe("zd_lider")?.estado, S.adesivos, estadoZardel().vencidos]).toEqual(["feita", ["zardel"], 6]);
  expect(avisos.filter((a) => a.includes("Adesivo"))).toHaveLength(1);
});

it("dresses a member's car for the eye alone, and nobody else's", () => {
  const { build } = RIVAIS["zd_lider"];
  expect(build).toMatchObject({ corRoda: "preto", bead: true });
  expect([build.rodaL, build.adesivos, RIVAIS["zd_nivel1"].build.bead]).toEqual([undefined, undefined, undefined]);
  // `olharZardel` writes into the build it is given, so it gets a copy and the shared opponent
  // stays as it was.
  expect(olharZardel("zd_lider", { ...build })).toMatchObject({ acab: "metal", asaVis: "promod", capacete: "dourado" });
  expect(olharZardel("rafa", { ...build })).toEqual(build);
});

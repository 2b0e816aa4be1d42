import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { ESTADO } from "../account/cloud-state";
import { pixelsDoEmblema } from "./badge";
import { limpa, luz } from "./chip";
import { DESENHOS } from "./emblems";
import { confereLocal, limpaNome, limpaSigla } from "./form";
import { membrosDe } from "./own-team";
import { comSigla, equipeDe, guarda, tagDe } from "./tags";

const id = (n: number): string => `00000000-0000-4000-8000-${String(n).padStart(12, "0")}`;

test("a badge: rounded corners, a frame, a highlight on every shape and an outline around it", () => {
  const p = pixelsDoEmblema("raio", "#ff8c00", "#111111");
  const em = (x: number, y: number): string | null => p[y * 16 + x];
  expect([em(0, 0), em(1, 0), em(0, 1), em(1, 1), em(2, 0)]).toEqual([null, null, null, "#0b0a12", "#0b0a12"]);
  // The bolt's first row begins at column 6 of its bitmap.
  expect([em(8, 2), em(8, 3), em(7, 2), em(8, 1)]).toEqual(["#ffb861", "#ff8c00", "#0b0a12", "#0b0a12"]);
  expect([em(3, 1), em(14, 4), em(3, 3)]).toEqual(["#454545", "#0c0c0c", "#111111"]);
  expect(pixelsDoEmblema("constructor", "#ff8c00", "#111111")).toEqual(p);
  for (const { linhas } of Object.values(DESENHOS)) expect(linhas.map((l) => l.length)).toEqual(Array(12).fill(12));
});

test("a team out of a row of the server", () => {
  const row = { equipe_id: id(1), sigla: "RDS", cor1: "#FFD27A", cor2: "preto", emblema: "toString", nome: "Ronco" };
  const eq = { id: id(1), sigla: "RDS", cor1: "#ffd27a", cor2: "#111111", emblema: "raio", nome: "Ronco" };
  expect(limpa(row)).toEqual(eq);
  for (const sigla of ["rds", "RDSXX", "R", "R-S", null]) expect(limpa({ ...row, sigla })).toBeNull();
  expect([luz("#ffd27a") > 0.55, luz("#1f60c8") > 0.55]).toEqual([true, false]);
});

test("what is typed for a team", () => {
  expect(limpaSigla("r-d s9x")).toBe("RDS9");
  expect(confereLocal(limpaNome("  Ronco   da  Serra "), "RDS")).toBe("");
  expect(confereLocal("Ro", "RDS")).toMatch(/3 a 24/);
  expect(confereLocal("Três × Dois", "RDS")).toMatch(/vale letra/);
  expect(confereLocal("Ação & Reação", "R")).toMatch(/sigla/);
});

test("twelve members at most, and only times that can be", () => {
  const linha = (n: number, et: number | null) => ({
    ...{ user_id: id(n), apelido: " Bia  Turbo ", numero: 7, capitao: false, carro: "nave", categoria: null },
    et,
  });
  const membros = membrosDe([linha(0, 2.3), linha(1, 61), linha(2, 7.1), ...Array(12).fill(linha(3, null))], id(2));
  expect(membros).toHaveLength(12);
  expect(membros.slice(0, 3).map((m) => [m.et, m.capitao, m.carro, m.apelido])).toEqual([
    [null, false, null, "Bia Turbo"],
    [null, false, null, "Bia Turbo"],
    [7.1, true, null, "Bia Turbo"],
  ]);
});

const lotes: string[][] = [];
beforeEach(() => {
  vi.useFakeTimers();
  lotes.length = 0;
  ESTADO.cliente = {
    async chama(_: string, { p_users }: { p_users: string[] }) {
      lotes.push(p_users);
      return p_users.includes(id(100)) ? [{ user_id: id(100), equipe_id: id(1), sigla: "TDP" }] : [];
    },
  } as never;
});
afterEach(() => {
  ESTADO.cliente = null;
  vi.useRealTimers();
});

test("250 tags asked for at once go out as 200 and 50, and are not asked again", async () => {
  for (let n = 100; n < 350; n++) expect(tagDe(id(n))).toBeNull();
  expect(tagDe("não é conta")).toBeNull();
  await vi.advanceTimersByTimeAsync(59);
  expect(lotes).toEqual([]);
  await vi.advanceTimersByTimeAsync(200);
  expect(lotes.map((l) => l.length)).toEqual([200, 50]);
  expect(comSigla(id(100), "Bia")).toBe("Bia [TDP]");
  expect([comSigla(id(101), "Caio"), equipeDe(id(101))]).toEqual(["Caio", null]);
  tagDe(id(101));
  await vi.advanceTimersByTimeAsync(200);
  expect(lotes).toHaveLength(2);
  guarda(id(101), { sigla: "RDS" });
  expect(equipeDe(id(101))?.sigla).toBe("RDS");
});

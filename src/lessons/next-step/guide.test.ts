import { readFileSync } from "node:fs";
import { beforeAll, expect, it, vi } from "vitest";
import { semPagina } from "../../../tools/without-page";
import { circFase, FASES } from "../../career";
import { type Manifesto, S, poeMAN } from "../../core";
import { monta } from "../../montagem";
import { novoJogo } from "../../save";
import { fechaCorrida, race } from "../../race";
import { janela, poeJanela, poeModo, poeLocal } from "../../shell";
import { ativarMissao } from "../../story";
import { fila } from "../../characters";
import { MISSOES } from "../../events";
import { irAoPasso, proximoPasso } from "./guide";

let principal: (() => void) | null = null;
vi.mock("../../platform/canvas/elements", async (original) =>
  (await import("../../../tools/without-page")).elementosSemPagina(await original()),
);
vi.mock("../../shell/ui/toasts", () => ({ toast() {} }));
vi.mock("../../shell/ui/dialog", async (original) => ({
  ...(await original<typeof import("../../shell/ui/dialog")>()),
  modal: (_: string, _corpo: unknown, botoes: { pri?: boolean; fn?(): void }[]) => {
    principal = () => botoes.find((b) => b.pri)?.fn?.();
  },
}));
vi.mock("../../shell/screens", async (original) =>
  (await import("../../../tools/without-page")).telasSemPagina(await original()),
);
vi.mock("../../race/result/result", () => ({ mostraResultado() {} }));
vi.mock("../../race/rival/rival-run", async (original) => ({
  ...(await original<typeof import("../../race/rival/rival-run")>()),
  preparaRival: (c: { rival?: object }) => c.rival && { ...c.rival, et: 9, rt: 0.1, reacao: 0.1, x: 0 },
}));

beforeAll(() => {
  monta();
  vi.stubGlobal("Image", class {});
  semPagina();
  poeMAN(JSON.parse(readFileSync("public/assets/manifest.json", "utf8")) as Manifesto);
});

it("every objective of the story leads somewhere, with money and without", { timeout: 120_000 }, () => {
  const fechados: string[] = [];
  for (const m of MISSOES.filter(({ emBreve }) => !emBreve))
    for (const [i, o] of m.obj.entries())
      for (const money of [0, 5_000_000]) {
        novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
        Object.assign(S, { money, nivel: 7, ato: m.ato ?? 1 });
        S.flags["ato1"] = true;
        S.mis = {};
        ativarMissao(m.id, true);
        if (!S.mis[m.id]) continue;
        Object.assign(S.mis[m.id], { estado: "ativa", obj: m.obj.map((_, k) => k !== i) });
        fila.length = 0;
        poeModo("hub");
        poeLocal("garagem");
        poeJanela(null);
        principal = null;
        let abriu = "";
        for (let toques = 0; toques < 2 && !abriu; toques++) {
          const pp = proximoPasso();
          if (!pp.txt || /undefined|null|NaN/.test(pp.txt)) fechados.push(`${m.id} ${o.tipo}: "${pp.txt}"`);
          irAoPasso(pp);
          abriu = janela ?? (race ? "corrida" : principal ? "diálogo" : "");
        }
        if (!abriu) fechados.push(`${m.id} ${o.tipo} ${money}: ${proximoPasso().txt}`);
        if (race) fechaCorrida();
      }
  expect(fechados).toEqual([]);
});

it("leads to a locked phase of the circuit by the one before it", () => {
  novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} });
  Object.assign(S, { ato: 32, mis: {}, money: 1_000_000 });
  S.flags["cba_podio"] = true;
  for (const id of ["a21_fln", "a32_chefe"]) ativarMissao(id, true);
  S.mis["a21_fln"].estado = "feita";
  const [antes, ultima] = ["Circuito do Interior", "Vencer o chefe da última fase do Circuito"];
  for (const { id } of FASES.slice(0, 8)) circFase(id).chefe = true;
  expect(proximoPasso().txt).toContain(antes);
  for (const { id } of FASES.slice(0, -1)) circFase(id).chefe = true;
  expect(proximoPasso().txt).toBe(ultima);
});

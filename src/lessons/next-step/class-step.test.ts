import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { mkBuild, PARTS } from "../../catalogue";
import { S } from "../../core";
import { monta } from "../../montagem";
import { bloqueios } from "../../race";
import { REGRAS } from "../../rules";
import { buildOf, novoJogo, tuneOf } from "../../save";
import { safeTune } from "../../sim";
import { compraEInstala, planoInstalar } from "../../workshop";
import { passoSemSaida } from "./blocked-step";
import { passoDaClasse } from "./class-step";

vi.mock("../../shell/ui/toasts", () => ({ toast() {} }));
vi.mock("../../platform/canvas/elements", async (original) =>
  (await import("../../../tools/without-page")).elementosSemPagina(await original()),
);

beforeAll(monta);
beforeEach(() => novoJogo({ nome: "Ana", apelido: "Ana", numero: 7, visual: {} }));

const CBA = { txt: "Suba ao pódio em uma etapa do Brasileiro" };

it("leads the festival's winner into a class of the national series", { timeout: 120_000 }, () => {
  Object.assign(S, { money: 80_000, nivel: 5 });
  const id = S.cur;
  S.builds[id] = mkBuild(id, {
    ...{ bloco: "1.8", comando: "c290", alim: "inj", ecu: "m3", turbo: "t58", wg: "m14", ic: "front", bicos: "b80" },
    ...{ bomba: "dupla", comb: "etanol", ign: "bobinas", emb: "cer", cambio: "competicao", pneu: "slick", peso: "p60" },
    ...{ internos: "forj4", kitSeg: "basico", cabecote: "preparado", suspF: "drag" },
  });
  safeTune(id, buildOf(id), tuneOf(id));
  const ditos: string[] = [];
  const passa = /O seu carro passa na ([\w-]+) \(tempo típico/;
  while (!passa.test(ditos.at(-1) ?? "")) {
    const { txt = "" } = passoDaClasse(CBA) ?? {};
    ditos.push(txt);
    expect(ditos.length, ditos.join("\n")).toBeLessThan(15);
    const lastro = /ponha (\d+) kg de lastro/.exec(txt);
    if (lastro) tuneOf(id).lastro = +lastro[1];
    const voltas = /wastegate para (\d)/.exec(txt);
    if (voltas) tuneOf(id).parafuso = +voltas[1];
    const bar = /pressão alvo para ([\d,]+) bar/.exec(txt);
    if (bar) tuneOf(id).boostGear.fill(Number(bar[1].replace(",", ".")));
    if (voltas || bar || txt.includes("acertam por")) safeTune(id, buildOf(id), tuneOf(id));
    for (const [cat, pecas] of Object.entries(PARTS))
      for (const p of pecas)
        if (txt.includes(`: ${p.nome} (R$`))
          expect(compraEInstala(id, cat, p.id, planoInstalar(id, cat, p.id)), p.nome).toBe(true);
  }
  // What would break the engine comes first.
  const [alcance] = ditos.filter((d) => !/não dão conta|foge da bomba/.test(d));
  expect(alcance, ditos.join("\n")).toMatch(/^Ao seu alcance está a DT-. .*: faltam R\$ /);
  // Who began to buy for one class isn't sent to another.
  expect(new Set(ditos.flatMap((d) => /DT-./.exec(d)?.[0] ?? [])).size, ditos.join("\n")).toBe(1);
  const classe = Object.keys(REGRAS).find((cat) => REGRAS[cat].nome === passa.exec(ditos.at(-1)!)![1])!;
  expect(bloqueios(classe, 201, "pista")).toEqual([]);
});

it("names another car where no part helps", () => {
  S.owned.push("chevette");
  S.cur = "chevette";
  Object.assign(S, { money: 80_000, nivel: 5 });
  const diz = (ev: string): string | undefined =>
    passoSemSaida<{ txt?: string }>({}, { tipo: "evento", ev, txt: "Vença" }).txt;
  for (const ev of ["classicos_beto", "e26_juninho"]) expect(diz(ev), ev).toMatch(/^Essa é com o Fernão/);
  S.owned = ["chevette"];
  for (const ev of ["classicos_beto", "e26_juninho"])
    expect(diz(ev), ev).toMatch(/^Essa é com o Fernão .*: a Concessionária tem um por R\$ /);
  S.money = 0;
  for (const ev of ["rm_pipoca", "rm_rei"]) expect(diz(ev), ev).toMatch(/^Faltam R\$ \d\.000 para a aposta/);
});

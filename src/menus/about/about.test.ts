/*
 * Guards the texts of the about screen against the game's own data: change notes, feature list and
 * supporters. Two tests swap part of the shared configuration for their case and put the old value
 * back afterwards.
 */
import { beforeAll, expect, test } from "vitest";
import { CARS, MOTORES, txtCarros } from "../../catalogue";
import { FASES } from "../../career";
import { RQ_CONFIG, VERSAO } from "../../core";
import { monta } from "../../montagem";
import { ATOS } from "../../events";
import { DEVLOG, devlogDaLoja } from "./change-notes";
import { RECURSOS_JOGO } from "./features";
import { NOVIDADES } from "./short-notes";
import { apoiadoresLista } from "./supporters";
import type { NotaDaVersao } from "./versions/record";

beforeAll(monta);

/**
 * Groups take precedence over a plain item list; a note with neither counts as empty.
 */
const itensDe = ({ grupos, itens }: NotaDaVersao): readonly string[] => grupos?.flatMap((g) => g.itens) ?? itens ?? [];

test("change notes lead with this build, and every text is a line of words", () => {
  const notas = DEVLOG();
  // A new note changes both 29s, as no version may appear twice; likewise the 469 items below may
  // not repeat across versions.
  expect([notas[0].v, notas.length, new Set(notas.map(({ v }) => v)).size]).toEqual([VERSAO, 29, 29]);
  const itens = notas.flatMap(itensDe);
  expect([itens.length, new Set(itens).size]).toEqual([469, 469]);
  const textos = [...itens, ...RECURSOS_JOGO.flatMap((g) => g.itens), ...NOVIDADES.map(([, txt]) => txt)];
  // Car placeholders are filled in first, since their braces would fail the check. Comparing with
  // an empty list makes a failure show the offending texts.
  expect(textos.map(txtCarros).filter((t) => /[{}<>\n]/.test(t) || t !== t.trim())).toEqual([]);
});

test("the feature list counts what the game has", () => {
  const [carros, motores] = RECURSOS_JOGO[0].itens;
  // The names must follow the key order of `CARS`, not just be complete.
  expect(carros.match(/\{nome:\w+\}/g)).toEqual(Object.keys(CARS).map((id) => `{nome:${id}}`));
  expect(carros).toContain(`${Object.keys(CARS).length} carros`);
  expect(motores).toContain(`${Object.keys(MOTORES).length} famílias`);
  const carreira = RECURSOS_JOGO[4].itens;
  expect(carreira[0]).toContain(`${ATOS.length} capítulos`);
  expect(carreira[1]).toContain(`${FASES.length} fases`);
});

test("a store build names no other place to buy", () => {
  const { loja } = RQ_CONFIG;
  RQ_CONFIG.loja = { ...loja, distribuicao: "steam" };
  // One note per case: v3 loses its title and one item, v2 goes entirely because its only group
  // has a telling title, and v1 passes untouched.
  const notas: NotaDaVersao[] = [
    { v: "v3", tit: "Compre no site da Tarvo", itens: ["Mais carros na garagem", "Agora também na App Store"] },
    { v: "v2", tit: "Lojas", grupos: [{ tit: "No site", itens: ["Um item que não tem culpa"] }] },
    { v: "v1", tit: "Primeira", itens: ["Uma pista"] },
  ];
  expect(devlogDaLoja(notas)).toEqual([
    { v: "v3", tit: "Correções e melhorias", itens: ["Mais carros na garagem"] },
    notas[2],
  ]);
  RQ_CONFIG.loja = loja;
  // `toBe` asks for the very same array, not an equal copy.
  expect(devlogDaLoja(notas)).toBe(notas);
});

test("supporters: names cleaned, everybody once", () => {
  const { apoio } = RQ_CONFIG;
  const apoiadores = ["<b>Ana</b>", { nome: "Rui", plano: "lenda" }, "rui", "  ", 7, { nome: "x".repeat(30) }];
  RQ_CONFIG.apoio = { ...apoio, apoiadores };
  // Angle brackets go but the letters of the tag stay, "rui" repeats "Rui" regardless of case, the
  // blank and the number drop out, and 30 letters are cut to 24. Without a plan the entry gets
  // "acesso".
  expect(apoiadoresLista()).toEqual([
    { nome: "bAna/b", plano: "acesso" },
    { nome: "Rui", plano: "lenda" },
    { nome: "x".repeat(24), plano: "acesso" },
  ]);
  RQ_CONFIG.apoio = apoio;
});

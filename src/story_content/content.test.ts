/*
 * Walks through the story's tables and looks for references that lead nowhere and texts that can't
 * be shown. Small checkers add complaints to one shared list instead of failing at once, and the
 * big test compares that list with an empty one at its end, so a single run shows all the slips it
 * found. The tables, the later scenes and the cast from the manifest have to be loaded first. A
 * second test looks at the wording of certain race cards.
 */
import { readFileSync } from "node:fs";
import { beforeAll, expect, test } from "vitest";
import { CARS, MOTORES, PAINT_NAMES, PARTS, part, txtCarros } from "../catalogue";
import type { Build, Manifesto } from "../core";
import { REGRAS, RIVAIS } from "../rules";
import { monta } from "../montagem";
import { CENARIOS } from "../venues";
import { trazCenas } from "./later-scenes";
import { CAMPEONATOS, CENAS, ELIM_HIST, ENCOMENDAS, ENTRE_SERIE, EVENTOS, MISSOES, REVANCHES } from "../events";

/**
 * What a slip of the pen can break in the story's tables. Every complaint begins with the id of the record, so that a
 * writer finds their own.
 */
const queixas: string[] = [];
const queixa = (id: string, ...o: unknown[]): void => void queixas.push(`${id}: ${o.join(" ")}`);
/**
 * An empty, null or missing key passes, since many references are optional; where one is required,
 * that needs a check of its own. Own keys alone count, so a word such as "toString" isn't taken
 * for a record.
 */
const existe = (id: string, tabela: object, chave: string | null | undefined, nome: string): void => {
  if (chave && !Object.hasOwn(tabela, chave)) queixa(id, nome, chave, "doesn't exist");
};

let elenco: Record<string, object>;
/**
 * Sixteen letters long, it takes the player's place when texts are measured.
 */
const APELIDO = "Dezesseis Letras";
/**
 * Marks accepted in speech besides the gender pairs and those about a rival.
 */
const DO_JOGADOR = ["apelido", "nome", "numero", "carro", "cv", "et", "motivo", "aposta", "premioBlack"];
/** Sold for diamonds, by a room of its own. */
const TINTAS = { ...PAINT_NAMES, perola: "Branco pérola" };

/** Longest form in which a text may stand on the screen. */
function porExtenso(t: string): string {
  // The order matters: the last step turns any mark of one word into three characters, so
  // {apelido} has to be replaced before it. "Oi, {apelido}!" then measures 4 + 16 + 1 = 21 letters
  // and not 8.
  return txtCarros(t)
    .replace(/\{([^{}|]*)\|([^{}|]*)\}/g, (_, a: string, b: string) => (a.length > b.length ? a : b))
    .replace(/\{apelido\}/g, APELIDO)
    .replace(/\{\w+\}/g, "123");
}

/** A text that the player reads; `fala`: it may name the player, and address them by gender. */
function texto(id: string, t: string | undefined, max: number, fala = false): void {
  if (!t) {
    queixa(id, "has no text");
    return;
  }
  if (t !== t.trim() || /\s\s/.test(t)) queixa(id, "blanks too many:", t);
  const cru = txtCarros(t);
  for (const [marca] of cru.matchAll(/\{[^{}]*\}/g)) {
    const nome = marca.slice(1, -1);
    // Marks such as v_kelly or d_kelly: what follows the prefix must be the character of some
    // rival.
    const rival = /^[vd]_(.+)$/.exec(nome)?.[1];
    const par = nome.split("|").length === 2;
    const conhecido = DO_JOGADOR.includes(nome) || (rival && Object.values(RIVAIS).some((r) => r.char === rival));
    // Outside speech even a known mark is a complaint.
    if (!fala || !(par || conhecido)) queixa(id, "nobody fills", marca, "in:", t);
  }
  // With the complete marks taken out, a brace that remains was never closed or never opened.
  if (/[{}]/.test(cru.replace(/\{[^{}]*\}/g, ""))) queixa(id, "braces left over:", t);
  if (porExtenso(t).length > max) queixa(id, `${porExtenso(t).length} of ${max} letters:`, t);
}
const frase = (id: string, t: string): void => {
  texto(id, t, 400);
  if (!/[.!?]$/.test(t)) queixa(id, "a description ends with a full stop:", t);
};
const rotulo = (id: string, t: string | undefined, max = 110): void => {
  texto(id, t, max);
  if (t?.endsWith(".")) queixa(id, "no full stop here:", t);
};

function pecas(id: string, car: string, b: Build): void {
  if (!(car in CARS)) {
    queixa(id, "car", car, "doesn't exist");
    return;
  }
  // Paint and engine have tables of their own. Categories missing from PARTS and values that
  // aren't strings, such as the list in kits, are passed over.
  for (const [cat, peca] of Object.entries(b)) {
    if (cat === "paint") existe(id, TINTAS, String(peca), "paint");
    else if (cat === "motor") existe(id, MOTORES, String(peca), "engine");
    else if (Object.hasOwn(PARTS, cat) && typeof peca === "string" && !part(cat, peca) && !NENHUMA.has(peca))
      queixa(id, "part", cat, peca, "doesn't exist");
  }
}
/** Ids of nothing fitted, which has no row in the catalogue. */
const NENHUMA = new Set(["none", "nao", "serie", ""]);

beforeAll(async () => {
  monta();
  await trazCenas(35);
  const m = JSON.parse(readFileSync("public/assets/manifest.json", "utf8")) as Manifesto;
  // The player speaks in scenes too and is added by hand; what counts is the key, so its record
  // stays empty.
  elenco = Object.fromEntries([["voce", {}], ...m.chars.map((c) => [c.id, c])]);
});

test("every record of the story leads somewhere, and every text can be shown", () => {
  for (const [id, linhas] of Object.entries(CENAS)) {
    for (const { q, t, palco, cena, cenario, escolha } of linhas) {
      // Only what stands before a colon is the id of the character.
      if (q && q !== "narr") existe(id, elenco, q.split(":")[0], "speaker");
      for (const c of palco ?? []) existe(id, elenco, c.split(":")[0], "cast member");
      existe(id, CENARIOS, cenario, "venue");
      if (cena && !["garagem", "posto", "dyno", "desmanche", "autodromo", "rua"].includes(cena))
        queixa(id, "backdrop", cena);
      // A staging entry has neither speaker nor text and is skipped, and a speaker who offers a
      // choice may stay silent. Any other speaker needs words.
      if (t !== undefined || (q && !escolha)) texto(id, t, 130, true);
      for (const o of escolha ?? []) texto(id, o.t, 34, true);
    }
  }

  // Missions marked emBreve stay in this list, so others may lead to them, though their own
  // contents aren't checked below.
  const ids = MISSOES.map((m) => m.id);
  // indexOf finds the first place of an id, so in a, b, a the third is reported.
  for (const id of ids.filter((id, i) => ids.indexOf(id) !== i)) queixa(id, "stands twice");
  for (const m of MISSOES.filter(({ emBreve }) => !emBreve)) {
    const { id } = m;
    texto(id, m.titulo, 34);
    frase(id, m.desc);
    existe(id, CENAS, m.inicio, "scene");
    existe(id, CENAS, m.fim, "scene");
    // What waits for a room of the game to come isn't told of.
    if (m.requer && m.obj[0].tipo !== "online") rotulo(id, m.requerTxt);
    for (const p of m.prox ?? []) if (!ids.includes(p)) queixa(id, "next mission", p, "doesn't exist");
    for (const o of m.obj) {
      rotulo(id, o.txt);
      // The kind of objective decides which table its reference is looked up in.
      if (o.tipo === "evento") existe(id, EVENTOS, o.ev, "event");
      if (o.tipo === "camp") existe(id, CAMPEONATOS, o.camp, "championship");
      if (o.tipo === "elim") existe(id, ELIM_HIST, o.elim, "bracket");
      if (o.tipo === "encomenda") existe(id, ENCOMENDAS, o.enc, "client's car");
      if ("car" in o && o.car && !(o.car in CARS)) queixa(id, "car", o.car);
      if (o.tipo === "peca") for (const p of o.ids) if (!part(o.cat, p)) queixa(id, "part", o.cat, p);
    }
  }

  // The three kinds share these fields and are checked in one go. Their ids have to differ from
  // one another, as a later table replaces an equal key of an earlier one.
  const provas = { ...EVENTOS, ...CAMPEONATOS, ...ELIM_HIST };
  for (const [id, p] of Object.entries(provas)) {
    texto(id, p.titulo, 40);
    frase(id, p.desc);
    existe(id, REGRAS, p.regras, "class rule");
    existe(id, CENARIOS, p.cenario, "venue");
    for (const cena of [p.antes, p.vitoria, p.derrota]) existe(id, CENAS, cena, "scene");
  }
  for (const [id, ev] of Object.entries(EVENTOS)) {
    existe(id, RIVAIS, ev.rival, "rival");
    existe(id, ENTRE_SERIE, ev.entre, "between-heat set");
    if (ev.peca && !part(ev.peca.cat, ev.peca.id)) queixa(id, "part", ev.peca.cat, ev.peca.id);
  }
  for (const [id, c] of Object.entries(CAMPEONATOS)) {
    for (const r of c.rounds) existe(id, RIVAIS, r, "rival");
    for (const cena of c.cenas ?? []) existe(id, CENAS, cena, "scene");
  }
  for (const [id, e] of Object.entries(ELIM_HIST)) {
    if (e.pilotos.length !== 7) queixa(id, "needs seven drivers");
    for (const [r] of e.pilotos) existe(id, RIVAIS, r, "rival");
    for (const [char, fala] of Object.entries(e.falas)) {
      existe(id, elenco, char, "cast member");
      texto(id, fala, 130, true);
    }
  }

  for (const [id, r] of Object.entries(RIVAIS)) {
    // The paint stands outside the build and is put in here so that one check covers both.
    pecas(id, r.car, { ...r.build, paint: r.paint });
    existe(id, elenco, r.char, "cast member");
  }
  for (const [id, e] of Object.entries(ENCOMENDAS)) {
    // Looks at the car as the client brings it, with the damaged part in place.
    pecas(id, e.car, { ...e.build, ...e.estrago?.peca });
    existe(id, elenco, e.char, "cast member");
    if (e.sintoma) texto(id, e.sintoma, 130);
  }
  for (const [id, r] of Object.entries(REVANCHES)) {
    // A rematch is filed under the character's own id, so the key itself has to be in the cast.
    existe(id, elenco, id, "cast member");
    if (!ids.includes(r.apos)) queixa(id, "mission", r.apos, "doesn't exist");
    if (!(r.car in CARS)) queixa(id, "car", r.car);
    for (const t of [r.oi, r.perde, r.ganha]) texto(id, t, 130, true);
  }
  // Words between heats get 70 letters, against 130 in a scene.
  for (const [id, falas] of Object.entries(ENTRE_SERIE)) for (const t of Object.values(falas)) texto(id, t, 70, true);

  expect(queixas).toEqual([]);
});

/** Races whose card has to say by itself that two runs of three decide; the game adds it to the others. */
const DIZ_MELHOR_DE_TRES =
  "rm_rei lz_revanche vd_kelly e10_kelly e14_kelly e15_tuca e17_marcao e18_kelly black35".split(" ");
/**
 * These cards must leave the phrase out, or the player would read it twice.
 */
const NAO_DIZ = ["rm_pacoca", "rm_farol", "e19_vitor"];

test("the cards of the nights of three runs say so once", () => {
  const diz = (id: string): boolean => /melhor de três/i.test(EVENTOS[id].desc);
  // Ids without an event are dropped first, as reading their description would throw.
  const presentes = (ids: string[]): string[] => ids.filter((id) => Object.hasOwn(EVENTOS, id));
  expect(presentes(DIZ_MELHOR_DE_TRES).filter((id) => !diz(id))).toEqual([]);
  expect(presentes(NAO_DIZ).filter(diz)).toEqual([]);
});

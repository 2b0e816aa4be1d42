/*
 * Draws people into tone buffers and checks the pixels themselves. The body tests go through
 * corpo, which runs the whole drawing generator at once and gives back the buffer: mat holds the
 * material of a pixel, 0 where it is empty, and tom its tone. The last test steps pessoaEmPartes
 * by hand, so that several drawings overlap. Index arithmetic relies on the picture width of 80
 * set in CORPO.
 */
import { beforeAll, expect, test } from "vitest";
import { ELENCO, instalaElenco, visualDoElenco } from "../cast/cast";
import type { Moldura } from "../body/skeleton";
import type { VisualPersonagem } from "../hooks";
import { type CampoDeOpcao, OPCOES } from "../look/options";
import type { Quadro } from "../raster/tone-buffer";
import { desenhaPersonagem, type Numero, pessoaEmPartes } from "./draw-person";

const CORPO: Moldura = { E: 1, W: 80, H: 152, cx: 40, chao: 148, busto: false };
/**
 * The game works out chao from the height of the look, as rnd(9 + 1.4 * altura): a height of 128
 * gives 188.2, so 188. Here everybody shares that one value.
 */
const RETRATO: Moldura = { E: 1.4, W: 52, H: 52, cx: 26, chao: 188, busto: true };
/** Order in which a person's materials are made. */
const [PELE, CABELO, ROUPA, ROUPA2, CALCA] = [1, 3, 8, 9, 10];

const corpo = (v: VisualPersonagem | null, numero?: Numero): Quadro => desenhaPersonagem(v, CORPO, numero);
const conta = (Q: Quadro, material: number): number => Q.mat.filter((m) => m === material).length;

beforeAll(instalaElenco);

test("the measures of a body don't drift", () => {
  const Q = corpo(null);
  // These three materials make up 2897 of the 3152 painted pixels; the other 255 belong to the
  // rest. A deliberate change of shape needs new numbers here.
  expect(Q.mat.filter(Boolean).length).toBe(3152);
  expect([CALCA, ROUPA, PELE].map((m) => conta(Q, m))).toEqual([1180, 1036, 681]);
  // Finds the highest pc on any hair pixel and counts the pixels that carry it, so hair with a
  // lower pc stays out of the count.
  const frente = (cabelo: string): number => {
    const hair = corpo({ cabelo });
    const peca = hair.pc.reduce((maior, pc, i) => (hair.mat[i] === CABELO ? Math.max(maior, pc) : maior), 0);
    return hair.pc.filter((pc) => pc === peca).length;
  };
  // Beads lie on some of the braids.
  expect(["curto", "topete", "comprido", "trancas", "blackpower"].map(frente)).toEqual([141, 170, 340, 380, 618]);
});

test("the racing number stands on the chest, when there is one", () => {
  const pixels = (n?: Numero): number[] => {
    const { mat } = corpo(ELENCO["jogador"], n);
    return Array.from(mat, (m, i) => (m === ROUPA2 ? i : -1)).filter((i) => i >= 0);
  };
  // Indices come in rising order, row by row, which the checks below depend on: peito[0] lies in
  // the topmost row, and the chest pixels form the front of the list.
  const todos = pixels();
  // The shoes' stripes have the same colour.
  const peito = todos.filter((i) => i < 80 * 80);
  expect([Math.min(...peito.map((i) => i % 80)), Math.floor(peito[0] / 80)]).toEqual([36, 61]);
  expect(pixels("")).toEqual(todos.slice(peito.length));
  // A number above 99 is drawn as 99.
  expect(pixels(150)).toEqual(pixels(99));
});

test("every choice can be seen", () => {
  // Compares materials and tones, not the colours in mats, so two looks that differ in colour
  // alone count as equal.
  const igual = (a: Quadro, b: Quadro): boolean =>
    a.mat.every((m, i) => m === b.mat[i]) && a.tom.every((t, i) => t === b.tom[i]);
  // What hangs on another choice is asked for together with it.
  const com: Partial<Record<CampoDeOpcao, VisualPersonagem>> = {
    brinco: { extras: ["brinco"] },
    brincoLados: { extras: ["brinco"] },
  };
  for (const campo of Object.keys(OPCOES) as CampoDeOpcao[]) {
    if (campo === "corOlhos") continue;
    const fotos = OPCOES[campo].map(([id]) => corpo({ ...com[campo], [campo]: id }));
    // Compares every pair once: four choices make six comparisons. The label gives the index of
    // the first of the two.
    for (const [i, foto] of fotos.entries())
      for (const outra of fotos.slice(i + 1)) expect(igual(foto, outra), `${campo} ${i}`).toBe(false);
  }
});

test("everybody of the cast fits into the picture and has a face of their own", () => {
  const rostos = new Set<string>();
  for (const id of Object.keys(ELENCO)) {
    const Q = corpo(ELENCO[id]);
    // Left, right and top edge must stay empty, because the outline is laid into the empty pixels
    // beside the figure and would be cut off there.
    const naBeira = Q.mat.some((m, i) => m > 0 && (i % 80 === 0 || i % 80 === 79 || i < 80));
    expect(naBeira, id).toBe(false);
    const { mat, tom, mats } = desenhaPersonagem(ELENCO[id], RETRATO);
    // The key is made of the real colours, so two faces of the same shape may still differ by skin
    // or hair. Equal portraits fall together in the set and make it smaller than the cast.
    rostos.add(Array.from(mat, (m, i) => (m ? mats[m][tom[i]].join() : "")).join("|"));
  }
  expect(rostos.size).toBe(Object.keys(ELENCO).length);
  expect(Object.keys(ELENCO)).toHaveLength(40);
});

test("a mood changes the face, and nobody has one that isn't theirs", () => {
  expect(visualDoElenco("black:feliz")).toMatchObject({ cabelo: "trancas", expressao: "sorriso", pose: "cintura" });
  // toString and constructor are names that plain objects inherit: a lookup that doesn't ask for
  // own keys would find something under them.
  for (const id of ["rafa:feliz", "black:toString", "constructor", "ninguem"]) expect(visualDoElenco(id)).toBeNull();
});

test("people painted by turns come out as if each had been alone", () => {
  const faltam = Object.keys(ELENCO);
  // Takes the next person off the list, or gives an empty array when nobody is left, which lets
  // the loop below run dry.
  const comeca = () => faltam.splice(0, 1).map((id) => ({ id, obra: pessoaEmPartes(ELENCO[id], CORPO) }));
  // Up to three drawings of one size are under way, each moved on by one part per round. They need
  // separate mask planes, and each must take up its own again after a pause.
  for (let vez = [...comeca(), ...comeca(), ...comeca()]; vez.length; )
    vez = vez.flatMap(({ id, obra }) => {
      const { done, value } = obra.next();
      if (!done) return [{ id, obra }];
      // This whole drawing runs while the others are paused, so it also disturbs whatever state
      // they fail to restore.
      const { mat, tom } = corpo(ELENCO[id]);
      expect([mat, tom], id).toEqual([value.mat, value.tom]);
      return comeca();
    });
});

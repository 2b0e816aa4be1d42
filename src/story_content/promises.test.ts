/*
 * Checks the wording of missions against the data they refer to. For each mission, mentiras reads
 * fee and place out of the description with patterns, takes the race and the figures from its
 * objectives through provaDe and numerosDe, and returns one line for each mismatch. The test
 * expects no lines, so a failure lists all mismatches together.
 */
import { beforeAll, expect, test } from "vitest";
import { LOJA } from "../catalogue";
import { milhar } from "../core";
import { monta } from "../montagem";
import type { Missao, ObjetivoMissao } from "../rules";
import { CAMPEONATOS, ELIM_HIST, ENCOMENDAS, EVENTOS, MISSOES } from "../events";

beforeAll(monta);

/** The race that an objective asks for. */
function provaDe(o: ObjetivoMissao): { local: string; inscricao: number } | undefined {
  if (o.tipo === "evento") return EVENTOS[o.ev];
  if (o.tipo === "camp") return CAMPEONATOS[o.camp];
  return o.tipo === "elim" ? ELIM_HIST[o.elim] : undefined;
}

/**
 * A decimal comma, as the texts have it: 12.3 with 2 places gives "12,30".
 */
const decimais = (n: number, casas: number): string => n.toFixed(casas).replace(".", ",");

/** The figures that an objective stands for, as its text has to write them. */
function numerosDe(o: ObjetivoMissao): string[] {
  switch (o.tipo) {
    case "dyno":
      return o.cv ? [milhar(o.cv)] : [];
    case "encomenda":
      return [milhar(ENCOMENDAS[o.enc].alvo.cv)];
    case "tempo":
      // Without a distance of its own the objective counts as 201 m, and the text must say so.
      return [decimais(o.et, 2), String(o.dist ?? 201)];
    case "passada":
      return o.rt < 1 ? [decimais(o.rt, 3)] : [];
    case "circuito":
      return [String(o.vit)];
    case "convite":
      return [String(o.pts)];
    case "dinheiro":
      return [milhar(o.valor)];
    case "servicos":
      return [String(o.n ?? 1)];
    default:
      return [];
  }
}

/** Where a description sends the player for a race. */
function lugarDito(desc: string): string | null {
  // The track is tried first, so a description that names both kinds of place counts as the track.
  if (/Secretaria|Autódromo/.test(desc)) return "pista";
  return /Galera do racha|Posto Brasil/.test(desc) ? "rua" : null;
}

function mentiras({ id, desc, obj }: Missao): string[] {
  const q: string[] = [];
  // The pattern ends on a digit, which keeps a sentence's full stop out: "inscrição de R$ 1.500."
  // gives "1.500". With no fee mentioned, taxa is undefined and the fee goes unchecked.
  const taxa = /sem inscrição/i.test(desc) ? "0" : /inscrição de R\$ ([\d.]*\d)/i.exec(desc)?.[1];
  for (const o of obj) {
    const prova = provaDe(o);
    if (prova && taxa && taxa !== milhar(prova.inscricao)) q.push(`the fee is ${prova.inscricao}, not ${taxa}`);
    // A description that names no place falls back to the race's own and passes.
    if (prova && (lugarDito(desc) ?? prova.local) !== prova.local) q.push(`the race is at: ${prova.local}`);
    if ("dist" in o && o.dist === 402 && /Largada/.test(desc)) q.push("practice over 402 m hangs on the board");
    const numeros: string[] = o.txt?.match(/\d[\d.,]*/g) ?? [];
    // Whole numbers are compared, so "1201" doesn't stand in for 201.
    for (const n of numerosDe(o)) if (!numeros.includes(n)) q.push(`"${o.txt}" lacks ${n}`);
    if (o.tipo === "peca" && /na Internet/.test(desc) && !/na Oficina/.test(desc))
      if (!LOJA.some(({ cats }) => cats.includes(o.cat))) q.push(`the web shop doesn't sell: ${o.cat}`);
  }
  return q.map((t) => `${id}: ${t}`);
}

test("what a mission says of fee, place, figures and shop is what the player finds", () => {
  expect(MISSOES.flatMap(mentiras)).toEqual([]);
});

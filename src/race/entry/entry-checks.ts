import { foraDaDistancia } from "./power-rules";
import { buildOf, tuneOf } from "../../save";
import { impedeCorrer } from "../../workshop";
import { regraDe } from "../../rules";
import { S } from "../../core";
import { toast } from "../../shell";
import { enumera } from "../../i18n";

function foraDoRegulamento(chave: string): string | null {
  const id = S.cur;
  const { nome, checa } = regraDe(chave);
  const faltas = checa(buildOf(id), id, tuneOf(id));
  return faltas.length ? `Fora do regulamento ${nome}: ${enumera(faltas)}.` : null;
}

/** Why the current car may not enter a race of that rule, distance and place; empty when it may. */
export const bloqueios = (regras = "livre", dist?: number, local?: string): string[] =>
  [impedeCorrer(S.cur), foraDoRegulamento(regras), foraDaDistancia(S.cur, dist, local)].filter((m) => m !== null);

/** Tells the first reason against the entry; false when there is none. */
export function bloqueiaEntrada(regras?: string, dist?: number, local?: string): boolean {
  const [motivo] = bloqueios(regras, dist, local);
  if (motivo) toast(motivo, "pe");
  return !!motivo;
}

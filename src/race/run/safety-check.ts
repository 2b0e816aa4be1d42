/*
 * Inspects a run for missing safety items and for a front that rose without a bar, and notes both
 * on `P` and on the race. In an official run either finding turns the result into a loss. That
 * overwrites `P.venceu` and `P.linhaRes`, so the verdict has to be written before this step.
 */
import { passadaOficial, listaFaltaSeg, faltaSegPassada } from "../../workshop";
import { fraseEmpinada, motivoSemBarra } from "../../save";
import { fmt3 } from "../../core";
import { empinouSemBarra } from "../../sim";
import { oa } from "../../characters";
import { type PassadaFeita, tenta } from "./finished-run";

const kmh = (ms: number): number => ms * 3.6;

/** The items as a sentence lists them. */
export const listaSeg = (falta: PassadaFeita["segFalta"]): string => listaFaltaSeg(falta);

function itensQueFaltam({ s, et, longa }: PassadaFeita): PassadaFeita["segFalta"] {
  // A speed of 0 at the measured distance falls back to the top speed.
  const v = (longa ? s.vFim : s.v201) || s.vmax;
  return faltaSegPassada(s.b, et!, kmh(v), longa ? 402 : 201);
}

function porQue({ s, et, segFalta }: PassadaFeita): string {
  if (segFalta.length) {
    const desclassificado = oa("Desclassificado", "Desclassificada");
    return `${desclassificado} na vistoria de segurança: ${fmt3(et!)} s pede ${listaSeg(segFalta)}. Monte os itens na Oficina (Carroceria e segurança).`;
  }
  const remedio = motivoSemBarra(s.id, s.b)
    ? "Nesta categoria a barra é proibida: o acerto tem que segurar a frente."
    : "Monte a wheelie bar na Oficina (Suspensão e chassi).";
  return `${fraseEmpinada(s)} ${remedio}`;
}

/** The inspection after the run: what the car lacks for its time, and a front that rose too high. */
export function vistoriaPassada(P: PassadaFeita): void {
  const { R, s, c, et } = P;
  const valeu = et !== null && !R.foul && !s.broke;
  // `valeu` rules out a null `et`, which the assertion in `itensQueFaltam` relies on. No result
  // counts as nothing missing.
  if (valeu && !R.rolando) P.segFalta = tenta(() => itensQueFaltam(P)) ?? [];
  P.empFora = valeu && R.local === "pista" && empinouSemBarra(s);
  R.segFalta = [...P.segFalta];
  R.empFora = P.empFora;
  P.segDq = (P.segFalta.length > 0 || P.empFora) && !!tenta(() => passadaOficial(c));
  if (!P.segDq) return;
  P.venceu = false;
  P.linhaRes = porQue(P);
}

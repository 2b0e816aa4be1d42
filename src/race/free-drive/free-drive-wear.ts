/*
 * Turns the stretch a car has just driven into lasting wear, heat and damage. The distance becomes
 * a share k of one run, from 0 to 1, which scales the wear steps; notices already given are
 * remembered on the outing, and saving comes last so that a new blow-up is included.
 */
import { termoFimPassada, correiaFimPassada } from "../../powertrain";
import { salvar, empinadaFimPassada, pneuFimPassada } from "../../save";
import { type Race, S } from "../../core";
import { toast } from "../../shell";
import { LEN, type Sim } from "../../sim";
import { fila } from "../../characters";
import { registraQuebra } from "../blow-up/engine-rebuild";
import { tenta } from "../run/finished-run";
import type { Trecho } from "./free-drive-record";
import { gastaCarro } from "../run/run-wear";
import type { Livre } from "../types";

/** Each stop has its own running heat: the outing remembers what the player heard. */
function avisaCalor({ calorDito }: Livre, textos: readonly string[] | null | undefined): void {
  // Only the first unheard notice is shown; any others wait for a later stop.
  const novo = textos?.find((texto) => !calorDito.has(texto));
  if (!novo) return;
  calorDito.add(novo);
  toast(novo, "al");
}

function gastaTrecho(L: Livre, s: Sim, { r0, pat0, gas0 }: Trecho, k: number): void {
  const patinou = Math.max(0, s.patinou - pat0);
  const gasto = Math.max(0, s.gasto - gas0);
  const antes = Math.min(100, r0);
  const subiu = Math.max(0, Math.min(100, s.risk) - antes);
  if (!(k > 0 || patinou > 0 || gasto > 0 || subiu > 0)) return;
  // Risk present at the start counts by distance, new risk in full: k 0.5, from 20 to 26, gives
  // 0.5 * 20 + 6 = 16.
  gastaCarro(s, { k, patinou, gasto, risco: k * antes + subiu });
  tenta(() => correiaFimPassada(s.id, s, k));
  avisaCalor(
    L,
    tenta(() => termoFimPassada(s.id, s, k)),
  );
  // A full run halves the stored heat; half a run leaves about 0.707 of it.
  S.temp[s.id] = (S.temp[s.id] ?? 0) * 0.5 ** k;
}

function danosDoTrecho(R: Race, s: Sim, k: number): void {
  const L = R.livre!;
  const empinada = empinadaFimPassada(s.id, s)[0];
  if (empinada) toast(empinada, "pe");
  const pneu = pneuFimPassada(s.id, s, k, { quieto: true })[0];
  if (!pneu || L.pneuAvisou) return;
  toast(pneu, "pe");
  if (s.pn?.estourou) L.pneuAvisou = true;
}

/** Books what the car took since it last stood: at most the wear of one run over 201 m. */
export function gastaLivre(R: Race): void {
  const L = R.livre;
  const trecho = L?.trecho;
  if (!L || !trecho) return;
  // Cleared first, so a second call cannot book the same stretch again.
  L.trecho = null;
  const { s } = R;
  const k = Math.min(1, Math.max(0, (s.x - trecho.x0) / LEN));
  gastaTrecho(L, s, trecho, k);
  danosDoTrecho(R, s, k);
  if (s.broke && !S.quebrado[s.id]) {
    registraQuebra(s);
    fila.push("quebra");
  }
  salvar();
}

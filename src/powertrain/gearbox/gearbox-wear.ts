import { type Race, brl } from "../../core";
import { condDe, setCond } from "../../save";
import type { Sim } from "../../sim";
import { registraQuebraCambio } from "./gearbox-repair";

/** Condition that a run takes, and that each point of risk takes, %. */
const POR_PASSADA = 0.06;
const POR_RISCO = 0.3;
/** Risk of a run that the result speaks of. */
const SOFREU = 4;

/** Risk with which a worn gearbox starts a run, %. */
export const riscoInicialCx = (car: string): number => Math.min(60, Math.round((100 - condDe(car, "caixa")) * 0.5));

/** Wears the gearbox by a run and books its breakage; the lines of the result. */
export function cambioFimPassada({ riscoCx0 }: Pick<Race, "riscoCx0">, s: Sim): string[] {
  if (!s.cx) return [];
  const sofrido = Math.max(0, s.riscoCx - (riscoCx0 || 0));
  const cond = condDe(s.id, "caixa") - POR_PASSADA - POR_RISCO * sofrido;
  setCond(s.id, "caixa", cond);
  if (s.quebrouCx) return [`Conserto do câmbio: ${brl(registraQuebraCambio(s.id, s.b, s.broke ?? ""))}`];
  return sofrido > SOFREU ? [`O câmbio sofreu com o torque (condição ${Math.round(condDe(s.id, "caixa"))}%)`] : [];
}

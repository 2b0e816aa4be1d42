import { pneuSeparado } from "../../catalogue";
import { CATS_MOTOR, condDe, gastaAosPoucos, setCond } from "../../save";
import type { Sim } from "../../sim";
import { DESGASTE } from "./wear-table";

/** How much of the wear of a slipping clutch its disc takes. */
const EMBREAGEM: Readonly<Record<string, number>> = { ref: 0.75, cer: 0.5, multi: 0.35 };

/** Condition points that full engine risk costs. */
const SOFRE = 4;

const gasta = (id: string, cat: string, pontos: number): void => setCond(id, cat, condDe(id, cat) - pontos);

const pontosDoPneu = (comp: string, k: number, patinou: number): number =>
  k * (DESGASTE.pneu[comp] ?? 0) + patinou * (DESGASTE.patina[comp] ?? 0);

/** What a car went through on a run or on a stretch of one. */
export interface Esforco {
  /** Share of a full run. */
  k: number;
  /** Wheelspin and clutch slip, as the simulation adds them up. */
  patinou: number;
  gasto: number;
  /** Engine risk that counts, %. */
  risco: number;
}

/** Wears the driven tyres, the clutch and the engine; short stretches add up. */
export function gastaCarro({ id, b, E, cx }: Sim, { k, patinou, gasto, risco }: Esforco): void {
  const tira = k < 1 ? gastaAosPoucos : gasta;
  tira(id, "pneu", pontosDoPneu(b.pneu, k, patinou));
  // A torque converter leaves the clutch at rest.
  if (!cx.conv) tira(id, "emb", k * DESGASTE.emb + gasto * 0.35 * (EMBREAGEM[b.emb] ?? 1));
  const motor = (k * DESGASTE.motor + (risco / 100) * SOFRE) * E.fragil;
  for (const cat of CATS_MOTOR) tira(id, cat, motor);
}

/** A whole run; a second compound on the other axle wears as well. */
export function gastaPassada(s: Sim): void {
  gastaCarro(s, { k: 1, patinou: s.patinou, gasto: s.gasto, risco: Math.min(100, s.risk) });
  if (pneuSeparado(s.b)) gasta(s.id, "pneuL", pontosDoPneu(s.b.pneuL ?? "rua", 1, s.patinou));
}

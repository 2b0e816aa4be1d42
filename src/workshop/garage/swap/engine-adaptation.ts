import { compativel } from "../../fit/suitability";
import { correiaPara } from "../../../sim";
import { alimInj, CATS_DO_MOTOR, cabFluxoCruzado, ehITB, motorDeFam, part } from "../../../catalogue";
import type { Build } from "../../../core";
import type { MotorTido } from "../../../save";
import { pecasDe } from "../../fit";

/** Writes an engine of the stock into a build: family, parts and cam settings. */
export function poeMotorNoBuild(car: string, b: Build, m: MotorTido): void {
  const doMotor = m as unknown as Record<string, string | undefined>;
  b.motor = m.fam;
  for (const cat of CATS_DO_MOTOR)
    pecasDe(b)[cat] = doMotor[cat] ?? (cat === "tampa" || cat === "coletor" ? "original" : "serie");
  if (!m.correia) b.correia = correiaPara(car, b);
  b.cmdAdm = m.cmd?.adm || 0;
  b.cmdEsc = m.cmd?.esc || 0;
  b.vtecRpm = m.cmd?.vtec || null;
}

/** A fitted part that doesn't suit the new engine, and what takes its place. */
export interface PecaTrocada {
  cat: string;
  por: string;
  /** Its wear ends with it. */
  nova?: boolean;
  /** Why it doesn't fit, as the player may read it. */
  recusa?: { nome: string; motivo: string };
}

/** Why the fitted part doesn't suit the engine, without the full stop. */
function recusaDe(car: string, b: Build, cat: string): PecaTrocada["recusa"] | null {
  const peca = part(cat, pecasDe(b)[cat]);
  const motivo = peca && compativel(car, cat, peca, b);
  return motivo ? { nome: peca.nome, motivo: motivo.replace(/\.$/, "") } : null;
}

/** Makes the rest of a build suit the engine just put into it. `troca` writes every exchange into the build. */
export function adaptaAoMotor(car: string, b: Build, troca: (peca: PecaTrocada) => void): void {
  const recusa = recusaDe(car, b, "alim");
  if (recusa) {
    troca({ cat: "alim", por: "carb", nova: true, recusa });
    troca({ cat: "bicos", por: "nenhum" });
  }
  const cruzado = motorDeFam(b.motor).cruzado || cabFluxoCruzado(b.cabecote);
  if (b.coletor !== "original" && (b.alim !== "inj" || (b.coletor === "cruzado" && cruzado)))
    troca({ cat: "coletor", por: "original" });
  if (ehITB(b.alim) && b.turbo !== "none") troca({ cat: "alim", por: "inj" });

  const semTurbo = b.turbo === "none" ? null : recusaDe(car, b, "turbo");
  if (semTurbo) {
    troca({ cat: "turbo", por: "none", nova: true, recusa: semTurbo });
    if (b.wgSaida !== "junto") troca({ cat: "wgSaida", por: "junto" });
  }

  // Injectors, pump and spring that only fit certain families.
  const padrao = { bicos: alimInj(b.alim) ? "b24" : "nenhum", bomba: "serie", wg: "m04" };
  for (const [cat, por] of Object.entries(padrao)) {
    const familias = part(cat, pecasDe(b)[cat])?.fams;
    if (familias && !familias.includes(b.motor)) troca({ cat, por, nova: true });
  }
}

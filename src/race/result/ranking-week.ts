import { categoriaDe } from "../../rules";
import { arredonda, type Build, ehRegistro, type Tune, S } from "../../core";

const HORA = 3_600_000;
const DIA = 24 * HORA;
/** The week turns on Sunday at this hour UTC. */
const VIRA = 3;

/** Date of the Sunday on which the ranking week of a moment began. */
export function semanaRanking(agora = Date.now()): string {
  const t = agora - VIRA * HORA;
  return new Date(t - new Date(t).getUTCDay() * DIA).toISOString().slice(0, 10);
}

function classeDe(b: Build, t: Tune): string {
  try {
    return categoriaDe(S.cur, b, t)?.cod ?? "";
  } catch {
    return "";
  }
}

/** Keeps the best time of the week by "unit:place" and the car's class; true when this one is. */
export function melhorDaSemana(chave: string, b: Build, t: Tune, tempo: number): boolean {
  if (!S || !(tempo > 0)) return false;
  const semana = semanaRanking();
  const guardada = S.recSemana;
  const tempos = guardada?.semana === semana && ehRegistro(guardada.t) ? guardada.t : {};
  S.recSemana = { semana, t: tempos };
  const completa = `${chave}:${classeDe(b, t)}`;
  const novo = arredonda(tempo, 3);
  if (Object.hasOwn(tempos, completa) && novo >= tempos[completa]) return false;
  tempos[completa] = novo;
  return true;
}

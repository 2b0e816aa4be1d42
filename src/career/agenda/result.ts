import { salvar } from "../../save";
import { progresso } from "../../story";
import { agendaSave, anotaSemana, PONTOS_CONVITE } from "./agenda-record";
import { contaPontos } from "./offers";

/** Books the race of an offer that the player entered; the lines that it adds to the result. */
export function agendaResultado(ofId: string, venceu: boolean): string[] {
  const A = agendaSave();
  const e = [A?.escolha, A?.pendente].find((o) => o?.id === ofId);
  if (!A || !e || e.feita) return [];
  e.feita = true;
  e.venceu = venceu;
  if (A.pendente === e) A.pendente = null;
  const pts = venceu && contaPontos() ? e.pontos || 1 : 0;
  A.convite += pts;
  anotaSemana(A, { semana: A.semana, nome: e.nome, local: e.local, res: venceu ? "venceu" : "perdeu", pts });
  salvar();
  if (!pts) return [];
  // Read first: the last point closes the mission.
  const linha = `Pontos de convite: +${pts} (${Math.min(A.convite, PONTOS_CONVITE)} de ${PONTOS_CONVITE})`;
  progresso("agenda", {});
  return [linha];
}

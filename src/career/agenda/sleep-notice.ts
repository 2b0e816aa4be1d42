import { S } from "../../core";
import { fimSemana } from "./agenda-record";
import { agendaHoje } from "./week";

/** The week's race is paid for, and staying away costs fame. */
export function avisoDaProva(): string {
  if (!agendaHoje()) return "";
  const { escolha, semana } = S.agenda!;
  const ate = fimSemana(semana);
  return S.dia < ate
    ? `A sua prova da semana, ${escolha!.nome}, pode ser corrida até o dia ${ate}. `
    : `Hoje é o último dia da sua prova da semana, ${escolha!.nome}: quem dorme, falta. `;
}

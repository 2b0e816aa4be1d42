import { passarDia } from "../save";
import { ganchos, S } from "../core";
import { modal, refresh, toast } from "../shell";
import { amanheceAqui } from "./art";

/** Items that arrive tomorrow. */
const chegamAmanha = (): number =>
  S.entregas.filter((e) => e.dia === S.dia + 1).reduce((n, { itens }) => n + itens.length, 0);

function avisoDeEntrega(): string {
  const n = chegamAmanha();
  if (!n) return "";
  return n === 1
    ? "Chega 1 item da Internet amanhã (ou chame o motoboy agora). "
    : `Chegam ${n} itens da Internet amanhã (ou chame o motoboy agora). `;
}

function amanhece(): void {
  // Only two toasts stay on the screen: the greeting must not push out what the day itself has to tell.
  const prova = S.agenda?.escolha;
  const campeonato = ganchos.campeonatoQueAbre?.(S.dia + 1);
  const hoje =
    prova && !prova.feita && prova.dia === S.dia + 1
      ? ` Hoje tem ${prova.nome}: abra a Agenda.`
      : campeonato
        ? ` Hoje abre ${campeonato}: está no Calendário.`
        : "";
  toast(`Bom dia! Dia ${S.dia + 1}.${hoje}`);
  passarDia();
  refresh();
  amanheceAqui();
}

/** Asks, and passes the day. */
export function dormir(): void {
  modal(
    `Dormir e ir para o dia ${S.dia + 1}?`,
    (ganchos.avisoDaProva?.() ?? "") +
      avisoDeEntrega() +
      "Os desafios do Calendário e o pátio do desmanche mudam com os dias. O pneu esfria.",
    [{ t: "Cancelar" }, ...(ganchos.botoesMotoboy?.() ?? []), { t: "Dormir", pri: true, fn: amanhece }],
  );
}

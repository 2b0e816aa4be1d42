/*
 * Checks the current car against the rules of each class in CATS_CBA and shows the outcome in a
 * modal. The check itself changes nothing: progress is recorded only when the player presses the
 * button of a passing result. With no pass, the first entry of the sorted list supplies the advice
 * on what to change.
 */
import { buildOf, tuneOf } from "../../save";
import { CARS } from "../../catalogue";
import { el } from "../../platform";
import { S } from "../../core";
import { CATS_CBA, REGRAS } from "../../rules";
import { abrir, modal, refresh, toast } from "../../shell";
import { impedeCorrer } from "../../workshop";
import { progresso } from "../missions/missions";
import { fila, tocarFila, retratoDe } from "../../characters";
import { enumera } from "../../i18n";

export interface ClasseVistoriada {
  nome: string;
  /** What the car lacks. */
  faltas: readonly string[];
}

/** The current car against every class of the national series, the closest one first. */
export function vistoriaDoCarro(): ClasseVistoriada[] {
  const id = S.cur;
  const [b, t] = [buildOf(id), tuneOf(id)];
  // The map builds a fresh array, so sorting in place leaves CATS_CBA alone. Ties keep the order
  // of CATS_CBA, and a class with no faults comes first.
  return CATS_CBA.map((cat) => ({ nome: REGRAS[cat].nome, faltas: REGRAS[cat].checa(b, id, t) })).sort(
    (a, b) => a.faltas.length - b.faltas.length,
  );
}

const TITULO = "Vistoria técnica";
const CLASSES_DITAS = 3;
const FALTAS_DITAS = 6;

/**
 * Progress goes first because it may queue scenes. If any are queued, the board opens after them;
 * otherwise the screen is just redrawn.
 */
function aprovado(): void {
  progresso("teste", { teste: "vistoria" });
  if (fila.length) tocarFila(() => abrir("quadro", { filtro: "pista" }));
  else refresh();
}

/** Seu Nelson goes over the car: one class is enough. */
export function fazerVistoria(): void {
  const motivo = impedeCorrer(S.cur);
  if (motivo) {
    toast(motivo, "pe");
    return;
  }
  const classes = vistoriaDoCarro();
  const { nome } = CARS[S.cur];
  // One empty list of faults is enough to pass.
  const passa = classes.filter(({ faltas }) => !faltas.length);
  if (passa.length) {
    const ditas = passa.slice(0, CLASSES_DITAS).map((c) => c.nome);
    modal(TITULO, `O Seu Nelson conferiu o ${nome} peça por peça: dentro do regulamento da ${enumera(ditas)}.`, [
      { t: "Protesto negado ▶", pri: true, fn: aprovado },
    ]);
    return;
  }
  // Nothing passed, so this class has at least one fault; of eight, say, the first six are listed.
  const [perto] = classes;
  modal(
    TITULO,
    el(
      "div",
      { class: "pilha" },
      el(
        "p",
        null,
        `O ${nome} não passa em nenhuma categoria do Brasileiro. O mais perto é a ${perto.nome}, faltando:`,
      ),
      el(
        "ul",
        null,
        perto.faltas.slice(0, FALTAS_DITAS).map((falta) => el("li", null, falta)),
      ),
      el(
        "p",
        { class: "mut" },
        "Ajuste o carro na Oficina (ou troque de carro em Meus carros) e volte. A vistoria não custa nada.",
      ),
    ),
    [{ t: "Voltar", pri: true }],
  );
}

/** Who waits at the test, on its card. */
export const fiscal = (): HTMLElement =>
  el(
    "div",
    { class: "pf-rival" },
    el("img", { class: "pf-rosto", src: retratoDe("nelson"), alt: "" }),
    el("div", null, el("b", null, "Seu Nelson"), el("small", null, "Fiscal da federação")),
  );

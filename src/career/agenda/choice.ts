/*
 * Turns the player's answer to the week's offers into a change in the save. Choosing takes two
 * steps: a dialog that only shows the price and the fame at stake, then a confirmation that enters
 * the race, moves fame, pays and plays the reaction scene. Refusing has a dialog too, and nothing
 * is refused until its button is pressed. The agenda comes from gerarAgenda, which may first close
 * an old week and draw a new one.
 */
import { el } from "../../platform";
import { S, brl } from "../../core";
import { pagar, salvar } from "../../save";
import { abrir, modal, refresh, toast } from "../../shell";
import { fila, tocarFila } from "../../characters";
import { fimSemana } from "./agenda-record";
import { cenaReacao, textoConsequencia } from "./reactions";
import { gerarAgenda, perdeFama } from "./week";

/** Asks whether the player wants an open offer. */
export function escolherOferta(id: string): void {
  const A = gerarAgenda();
  const of = A.ofertas.find((o) => o.id === id);
  if (!of || A.escolha || A.recusou) return;
  const preco = brl(of.inscricao);
  const corpo = el(
    "div",
    { class: "pilha" },
    el(
      "p",
      null,
      `${of.nome}, no dia ${of.dia}. Inscrição de ${preco}, paga agora. As outras duas provas da semana somem.`,
    ),
    el(
      "div",
      { class: "aviso al" },
      el("p", null, el("span", { class: "chip al" }, "Galera"), " ", textoConsequencia(of.local)),
    ),
  );
  modal("Escolher a prova da semana?", corpo, [
    { t: "Voltar" },
    { t: "Inscrever", valor: preco, pri: true, fn: () => confirmaEscolha(id) },
  ]);
}

/** Enters the player into an open offer: its side likes that, the other one doesn't. */
export function confirmaEscolha(id: string): void {
  const A = gerarAgenda();
  const of = A.ofertas.find((o) => o.id === id);
  // The dialog hands over only an id, so the offer is looked up again; after a first confirmation
  // the choice is set, and a second press does nothing.
  if (!of || A.escolha) return;
  if (S.money < of.inscricao) {
    toast("Dinheiro insuficiente", "pe");
    return;
  }
  A.escolha = { ...of, feita: false, venceu: null };
  A.ofertas = [];
  // Counted before the scene is built, which reads this number: a first street choice makes it 1,
  // a second one 2 and so a different line.
  A.lado[of.local] = (A.lado[of.local] || 0) + 1;
  if (of.local === "rua") S.famaRua++;
  else S.famaPista++;
  perdeFama(of.local === "rua" ? "pista" : "rua", 1);
  // Saves both at once: whoever pays is entered.
  pagar(of.inscricao);
  toast(`Marcada: ${of.nome}, dia ${of.dia}.`, "ok");
  fila.push(cenaReacao(A.escolha));
  tocarFila(() => abrir("agenda"));
}

/** Lets the week go by without a main race. */
export function recusarSemana(): void {
  const A = gerarAgenda();
  if (A.escolha || A.recusou) return;
  const recusa = (): void => {
    A.recusou = true;
    A.ofertas = [];
    salvar();
    toast("Semana sem prova na agenda.");
    refresh();
  };
  const texto = `A fama não muda. A agenda nova chega no dia ${fimSemana(A.semana) + 1}.`;
  modal("Recusar as três provas?", texto, [{ t: "Voltar" }, { t: "Recusar as três", pri: true, fn: recusa }]);
}

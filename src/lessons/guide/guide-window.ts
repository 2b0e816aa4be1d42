/*
 * Draws the guide window and handles its buttons. renderGuia takes the topics from GUIA and shows
 * the one that guiaSel names; a tap on a topic changes guiaSel and asks for a refresh. The buttons
 * under the text start the lessons or the opening again, or bring the hints back.
 */
import { el } from "../../platform";
import { ganchos, S } from "../../core";
import { salvar } from "../../save";
import { fecharJanela, janelaArgs, refresh, toast } from "../../shell";
import { verAbertura } from "../../story";
import { pedirReverAula } from "../bench/lesson-replay";
import { entrarAula } from "../track-lesson/lesson-race";
import { GUIA, type Topico } from "./guide-texts";

/** The chosen topic; kept while the page lives. */
let guiaSel = "comeco";

const botaoDoTopico = ({ id, tit }: Topico): HTMLElement =>
  el(
    "button",
    {
      class: id === guiaSel ? "linha sel" : "linha",
      type: "button",
      "aria-pressed": String(id === guiaSel),
      onclick: () => {
        // Set before the refresh, so that the redraw finds the new choice.
        guiaSel = id;
        ganchos.somUi?.("mover");
        refresh();
        // A new topic is read from its beginning.
        document.querySelector(".guia-texto")?.scrollTo(0, 0);
      },
    },
    el("span", { class: "guia-marca", "aria-hidden": "true" }, "?"),
    el("b", null, tit),
  );

function deNovoAsDicas(): void {
  S.vistas = {};
  salvar();
  toast("As dicas de tela vão aparecer de novo", "ok");
}

function botoes(): HTMLElement[] {
  const botao = (texto: string, faz: () => void): HTMLElement =>
    el("button", { class: "btn", type: "button", onclick: faz }, texto);
  return [
    botao("Refazer a aula de pista", () => {
      fecharJanela();
      entrarAula();
    }),
    botao("Rever a aula de acerto", pedirReverAula),
    botao("Ver a abertura", () => {
      fecharJanela();
      verAbertura();
    }),
    botao("Mostrar as dicas de novo", deNovoAsDicas),
  ];
}

/** The guide: topics on the left, the chosen one on the right. */
export function renderGuia(corpo: HTMLElement): void {
  // A topic asked for by the opener counts once. It is deleted after reading, or later redraws
  // would throw the player back to it.
  const { topico } = janelaArgs;
  if (typeof topico === "string") {
    guiaSel = topico;
    delete janelaArgs["topico"];
  }
  const topicos = GUIA();
  // An unknown id shows the first topic, though guiaSel keeps the id and so no button is marked.
  const { tit, txt } = topicos.find(({ id }) => id === guiaSel) ?? topicos[0];
  corpo.append(
    el("nav", { class: "circ-trilho guia-trilho", "aria-label": "Assuntos do guia" }, topicos.map(botaoDoTopico)),
    el(
      "article",
      { class: "circ-corpo guia-texto" },
      el("h3", null, tit),
      txt.map((paragrafo) => el("p", null, paragrafo)),
      el("div", { class: "fila" }, botoes()),
    ),
  );
}

import { el, fill } from "../../core";
import { OPC } from "../../platform";
import { radioNoticias } from "./news";
import { type Estacao, estacaoRadio, RADIO_ESTACOES, RADIO_MUSICAS, tocandoAgora, trocarEstacao } from "./radio";

const botao = ({ id, nome, freq, desc }: Estacao, escolhida: boolean, aoTrocar: () => void): HTMLElement =>
  el(
    "button",
    {
      class: escolhida ? "linha sel" : "linha",
      type: "button",
      role: "radio",
      "aria-checked": String(escolhida),
      onclick: () => {
        trocarEstacao(id);
        aoTrocar();
      },
    },
    el("span", { class: "linha-txt" }, el("b", null, nome), el("small", null, desc)),
    freq && el("span", { class: "linha-num", translate: "no" }, freq),
  );

const musicasDoEstudio = (): HTMLElement | null =>
  RADIO_MUSICAS.length
    ? el(
        "p",
        { class: "mut" },
        `Músicas do estúdio: ${RADIO_MUSICAS.map(({ nome, autor }) => `${nome} (${autor})`).join(", ")}.`,
      )
    : null;

/** The radio on the bench. */
export function renderRadio(corpo: HTMLElement): void {
  const atual = estacaoRadio();
  const tocando = atual.id !== "desligado" && tocandoAgora();
  const refaz = (): void => renderRadio(corpo);
  fill(
    corpo,
    el(
      "section",
      { class: "radio-dial" },
      el("p", { class: "mut" }, "O radinho da bancada: escolha a estação. Ela toca na garagem, na rua e na pista."),
      el(
        "div",
        { class: "lista", role: "radiogroup", "aria-label": "Estação" },
        RADIO_ESTACOES.map((e) => botao(e, e === atual, refaz)),
      ),
      tocando && el("p", { class: "radio-visor" }, "Tocando agora: " + tocando),
      (!OPC.som || !OPC.volMusica) &&
        el("p", { class: "aviso al" }, "A música está sem volume. Suba em Configurações › Som."),
    ),
    el(
      "section",
      { class: "radio-noticias" },
      el("h3", null, "Rádio Pedra Alta · as últimas"),
      el(
        "ul",
        null,
        radioNoticias().map((noticia) => el("li", null, noticia)),
      ),
      musicasDoEstudio(),
    ),
  );
}

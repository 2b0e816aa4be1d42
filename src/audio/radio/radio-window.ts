/*
 * Draws the radio window: the dial, the list of stations, what is playing and the day's news.
 * renderRadio() rebuilds it all from the current state, and a station button changes that state
 * and then asks for a new drawing. Nothing is kept here between drawings.
 */
import { medeParaJanela, ofertasEmPartes, quadroPronto } from "../../events";
import { el, fill, OPC } from "../../platform";
import { renderUI } from "../../shell";
import { somUi } from "../effects/interface-sounds";
import { radioNoticias } from "./news";
import { type Estacao, estacaoRadio, RADIO_ESTACOES, RADIO_MUSICAS, tocandoAgora, trocarEstacao } from "./radio";

const botao = ({ id, nome, freq, desc }: Estacao, escolhida: boolean): HTMLElement =>
  el(
    "button",
    {
      class: escolhida ? "linha sel" : "linha",
      type: "button",
      role: "radio",
      "aria-checked": String(escolhida),
      // The station must change before renderUI(), so that the drawing reads the new choice.
      onclick: () => {
        trocarEstacao(id);
        somUi("mover");
        renderUI();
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

/** Ends of the dial, MHz. */
const DIAL = [87, 108] as const;

/** The lit dial, its needle on the station; switched off or left to itself it stays at the end. */
function mostrador({ freq }: Estacao): HTMLElement {
  // The frequency is text with a decimal comma: "91,3" becomes 91.3, and the needle stands at 100
  // * 4.3 / 21, about 20.5%. Without a frequency it stands at 87, which is 0%.
  const mhz = freq ? Number(freq.replace(",", ".")) : DIAL[0];
  const agulha = `${(100 * (mhz - DIAL[0])) / (DIAL[1] - DIAL[0])}%`;
  return el("div", { class: freq ? "radio-dial aceso" : "radio-dial", "aria-hidden": "true" }, [
    ...[88, 92, 96, 100, 104].map((n) =>
      el("span", { style: { left: `${(100 * (n - DIAL[0])) / (DIAL[1] - DIAL[0])}%` } }, n),
    ),
    el("i", { style: { left: agulha } }),
  ]);
}

/** The radio on the bench. */
export function renderRadio(corpo: HTMLElement): void {
  // This is the very object in RADIO_ESTACOES, not a copy, so the list below can find the chosen
  // station with ===.
  const atual = estacaoRadio();
  // "desligado" has no pieces, so tocandoAgora() would fall back to MUS.atual and could name a
  // piece; hence the test by id.
  const tocando = atual.id !== "desligado" && tocandoAgora();
  const estacoes = el(
    "section",
    null,
    el("p", { class: "mut" }, "O radinho da bancada: escolha a estação. Ela toca na garagem, na rua e na pista."),
    mostrador(atual),
    el(
      "div",
      { class: "lista", role: "radiogroup", "aria-label": "Estação" },
      RADIO_ESTACOES.map((e) => botao(e, e === atual)),
    ),
    tocando && el("p", null, "Tocando agora: " + tocando),
    (!OPC.som || !OPC.volMusica) &&
      el("p", { class: "al-txt" }, "A música está sem volume. Suba em Configurações › Som."),
  );
  // Until the day's board is ready, radioNoticias() leaves the races out, and the list below is
  // drawn without them.
  if (!quadroPronto()) medeParaJanela("radio", "quadro", ofertasEmPartes);
  const noticias = el(
    "section",
    null,
    el("h3", null, "Rádio Pedra Alta · as últimas"),
    el(
      "ul",
      null,
      radioNoticias().map((noticia) => el("li", null, noticia)),
    ),
    musicasDoEstudio(),
  );
  fill(corpo, el("div", { class: "radinho" }, estacoes, noticias));
}

/*
 * Shows the photo window: the picture on a canvas, the car's figures and the buttons. Opening it
 * stores the car and asks the shell for the window; renderFoto then reads the stored car and
 * gathers its data once for picture and figures alike. The buttons don't read this canvas: the
 * file is painted afresh from the car's id.
 */
import { categoriaCarro } from "../../save";
import { emFatias, ganchos, S, fmt3 } from "../../core";
import { canvasDe, el, type Filho, fill, OPACA } from "../../platform";
import { abrir } from "../../shell";
import { baixarFotoCarro, compartilharFotoCarro, podeCompartilhar } from "./photo-file";
import { dadosFoto, FOTO, type LegendaFoto, pintaFotoCarro } from "./photo-picture";

/** Car of the photo window; one that was sold since gives way to the current car. */
let fotoCarro: string | null = null;

/**
 * Used both on opening and on drawing, since the car may be sold between the two.
 */
const seu = (id: string | null): string => (id && S.owned.includes(id) ? id : S.cur);

export function abrirFotoCarro(id: string): void {
  fotoCarro = seu(id);
  abrir("foto");
}

/**
 * Weights and families have to match the caption's lettering in the picture, or the wrong faces
 * are awaited. Its 28 px line needs no entry, as it shares weight and family with the 40 px one.
 */
const LETRAS = ['600 40px "Chakra Petch"', '700 24px "Saira Semi Condensed"', '500 20px "Saira Semi Condensed"'];

/** The picture, painted again once the fonts of its lettering are there. */
function quadro(id: string, dados: LegendaFoto): HTMLElement {
  // The canvas is returned at once and fills in as the slices run.
  const [foto, g] = canvasDe(FOTO.w, FOTO.h, OPACA);
  Object.assign(foto, { id: "foto-img", className: "foto-img" });
  foto.setAttribute("role", "img");
  foto.setAttribute("aria-label", "Foto do carro");
  const revela = (pronta = (): void => {}): void => {
    // Each call makes a new generator, because a finished one can't run again. Painting over the
    // first picture works since studio and caption cover the whole canvas.
    emFatias(pintaFotoCarro(g, id, dados), pronta, { aVista: true });
  };
  const { fonts } = document;
  // Without the font loading interface the fonts count as present: there would be nothing to wait
  // for, so the first painting stays.
  const comLetras = !fonts?.load || LETRAS.every((letra) => fonts.check(letra));
  revela(() => {
    if (comLetras) return;
    // By the time the fonts arrive the window may be closed or redrawn, so only a canvas still in
    // the page is painted again. If loading fails, the picture in substitute fonts stays.
    Promise.all(LETRAS.map((letra) => fonts.load(letra))).then(
      () => foto.isConnected && revela(),
      () => {},
    );
  });
  return el("div", { class: "foto-moldura" }, foto);
}

const valor = (campo: string, nome: string, conteudo: Filho, mais = {}): HTMLElement =>
  el("span", { "data-campo": campo }, el("small", null, nome), el("b", mais, conteudo));

/**
 * Power of 0 and a missing time both show a dash, so the row keeps its place; the picture's
 * caption drops them instead.
 */
const ficha = ({ nome, cv, rec, apelido, numero }: LegendaFoto, id: string): HTMLElement =>
  el(
    "div",
    { class: "foto-legenda" },
    el("div", { class: "foto-nome" }, el("b", null, nome), ganchos.chipCategoria?.(categoriaCarro(id))),
    valor("cv", "Potência", cv ? `${cv} cv` : "—"),
    valor("tempo", "Melhor tempo", rec ? `${fmt3(rec)} s` : "—"),
    valor("piloto", "Piloto", `#${numero} ${apelido}`, { translate: "no" }),
  );

/**
 * The share button appears only where the device accepts picture files; false in its place adds no
 * button.
 */
const botoes = (id: string): HTMLElement =>
  el(
    "div",
    { class: "foto-botoes" },
    el(
      "button",
      { class: "btn pri", id: "foto-baixar", type: "button", onclick: () => void baixarFotoCarro(id) },
      "Baixar PNG",
    ),
    podeCompartilhar() &&
      el(
        "button",
        { class: "btn", id: "foto-compartilhar", type: "button", onclick: () => void compartilharFotoCarro(id) },
        "Compartilhar",
      ),
  );

export function renderFoto(corpo: HTMLElement): void {
  // Resolved once, so the picture, the figures and the buttons all speak of the same car.
  const id = seu(fotoCarro);
  const dados = dadosFoto(id);
  fill(
    corpo,
    el("div", { class: "foto" }, quadro(id, dados), el("div", { class: "foto-pe" }, ficha(dados, id), botoes(id))),
  );
}

import { ganchos } from "../../core";
import { $, el, type FaseDaAtualizacao, type Filho, fill, type SituacaoOta } from "../../platform";
import { guardaFoco } from "../../shell";
import { botao } from "./action-button";
import { abrirPlaca } from "./details";
import { fraseDe } from "./phrases";
import { arvore } from "./tree";

/** An element that follows the status for as long as it is on the screen. */
interface Lugar {
  id: string;
  classe: string;
  /** Elsewhere it is hidden; without a list it always shows. */
  fases?: readonly FaseDaAtualizacao[];
  conteudo(s: SituacaoOta): Filho;
}

const PLACA: Lugar = {
  id: "ota-titulo",
  classe: "painel moldura",
  fases: ["baixando", "abrindo", "pronta", "voltou", "loja"],
  // The press reaches the plaque, which answers to it anywhere.
  conteudo: (s) => [
    el("button", { type: "button" }, arvore("p", s), el("span", { class: "ota-frase", role: "status" }, fraseDe(s))),
    botao(s, { pequeno: true }),
  ],
};

const ICONE: Lugar = {
  id: "ota-oficina",
  classe: "",
  fases: ["baixando", "abrindo", "pronta"],
  conteudo: (s) =>
    el(
      "button",
      { class: "btn icone", type: "button", title: fraseDe(s), "aria-label": fraseDe(s), onclick: abrirPlaca },
      arvore("i", s),
    ),
};

const SECAO: Lugar = {
  id: "ota-secao",
  classe: "cfg-secao",
  conteudo(s) {
    const { versao, texto } = ganchos.Atualizacao!;
    // The download has its own button: the second one searches.
    const busca = s.fase === "loja" ? { ...s, fase: "em_dia" as const } : s;
    return [
      el("h3", null, "Atualização"),
      el(
        "div",
        { class: "linha cfg-linha" },
        arvore("g", s),
        el(
          "span",
          { class: "linha-txt" },
          el("b", null, `Versão ${versao}`),
          el("small", { role: "status" }, texto(s)),
        ),
        botao(s),
        s.fase !== "pronta" && botao(busca, { busca: true }),
      ),
    ];
  },
};

function preenche(e: HTMLElement, { fases, conteudo }: Lugar, s: SituacaoOta): HTMLElement {
  e.dataset["fase"] = s.fase;
  e.hidden = !!fases && !fases.includes(s.fase);
  return fill(e, e.hidden ? null : conteudo(s));
}

const monta = (lugar: Lugar, atributos = {}): HTMLElement =>
  preenche(
    el("div", { id: lugar.id, class: lugar.classe, ...atributos }),
    lugar,
    ganchos.Atualizacao?.situacao() ?? { fase: "parado" },
  );

export const lugarTitulo = (): HTMLElement => monta(PLACA, { onclick: abrirPlaca });
export const lugarOficina = (): HTMLElement => monta(ICONE);
export const secao = (): HTMLElement => monta(SECAO);

/** Brings up to date what is on the screen. */
export function atualizaLugares(s: SituacaoOta): void {
  for (const lugar of [PLACA, ICONE, SECAO]) {
    const e = $(`#${lugar.id}`);
    if (!e) continue;
    const devolveFoco = guardaFoco(e);
    preenche(e, lugar, s);
    devolveFoco();
  }
}

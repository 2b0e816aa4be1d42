/*
 * Builds the controls tab: choices for the touch layout, then one row per bindable key. The touch
 * choices are written to OPC by opcao. The key rows hand over to the key-capture module, which
 * remembers the waiting action and redraws the panel, so a row learns that it is waiting when it
 * is built again. That is why this tab needs the panel element as well as refaz.
 */
import { el, ACOES_TECLA, type AcaoTecla, nomeTecla, OPC, TECLAS_PADRAO } from "../../platform";
import { ajustaTela } from "../../shell";
import { capturaDe, comecaCaptura } from "./key-capture";
import { botao, guardaOpcoes, linha, opcao } from "./option-rows";
import type { Secao } from "./settings-panel";

/**
 * The Record type asks for a text for each AcaoTecla, so a new action without one fails to
 * compile.
 */
const TEXTO: Readonly<Record<AcaoTecla, string>> = {
  emb: "Segure para alinhar. Solte no verde.",
  acel: "A seta ↑ também acelera. Segurada, é pé no fundo.",
  freio: "A seta ↓ também freia. No burnout, segure com o acelerador.",
  marcha: "A seta → também sobe.",
  reduz: "A seta ← também reduz.",
};

function linhaDaTecla(box: HTMLElement, acao: AcaoTecla, titulo: string): HTMLElement {
  // The waiting state lives in the capture module, not in the button. The same flag sets the
  // pressed state, the spoken label and the visible text, so the three agree.
  const espera = capturaDe() === acao;
  return linha(
    { titulo, texto: TEXTO[acao] },
    el(
      "button",
      {
        class: "btn cfg-tecla",
        type: "button",
        "aria-pressed": String(espera),
        "aria-label": `${titulo}: ${espera ? "aperte uma tecla" : nomeTecla(OPC.teclas[acao])}`,
        onclick: () => comecaCaptura(acao, box),
      },
      espera ? "Aperte uma tecla…" : nomeTecla(OPC.teclas[acao]),
    ),
  );
}

/**
 * A legend with no control: these keys are described here but can't be rebound from this row.
 */
const pedalParcial = (): HTMLElement =>
  linha(
    {
      titulo: "Pedal parcial (TPS)",
      texto:
        "Na corrida, 1 a 9 limitam o acelerador a 10%–90% e 0 volta a 100%; + e − (ou a roda do mouse) mudam de 10 em 10%. O pedal escolhido aparece na tela e volta a 100% a cada corrida.",
    },
    el("span", { class: "mut" }, "1–9 · 0 · + −"),
  );

function teclado(box: HTMLElement, refaz: () => void): (HTMLElement | null)[] {
  const teclas = ACOES_TECLA.map(([acao, nome]) => linhaDaTecla(box, acao, nome));
  // One past the accelerator's index, so the partial-pedal row lands right below it. With the
  // accelerator at index 1 this is 2: two rows, the legend, then the others. If the action were
  // not in the list, findIndex would give -1, the sum would be 0 and the legend would come first.
  const depoisDoAcelerador = ACOES_TECLA.findIndex(([acao]) => acao === "acel") + 1;
  return [
    ...teclas.slice(0, depoisDoAcelerador),
    pedalParcial(),
    ...teclas.slice(depoisDoAcelerador),
    el(
      "div",
      { class: "fila cfg-botoes" },
      botao("Restaurar teclas", () => {
        // A copy, not the defaults object itself; otherwise a later write to OPC.teclas would
        // change TECLAS_PADRAO too, and there would be nothing left to restore.
        OPC.teclas = { ...TECLAS_PADRAO };
        guardaOpcoes();
        refaz();
      }),
    ),
  ];
}

export const abaControles = (refaz: () => void, box: HTMLElement): Secao[] => [
  {
    titulo: "Controles de toque",
    linhas: [
      opcao(
        { titulo: "Controles de toque na corrida", texto: "Automático liga em celular e tablet." },
        "toque",
        [
          ["auto", "Automático"],
          ["sim", "Sempre"],
          ["nao", "Nunca"],
        ],
        refaz,
        // The page wears its touch layout at once.
        ajustaTela,
      ),
      opcao(
        {
          titulo: "Controles de toque",
          texto:
            "Pedais e alavanca: embreagem, freio e a alavanca de câmbio à esquerda, o pedal do acelerador à direita. Botões: os da versão 1.7.",
        },
        "ctlToque",
        [
          ["pedais", "Pedais e alavanca"],
          ["botoes", "Botões"],
        ],
        refaz,
      ),
      opcao(
        {
          titulo: "Acelerador de toque",
          texto:
            "Barra: a altura do dedo no pedal (ou na barra) é quanto você pisa (do FUNDO para cima, 100%). Botão: o jeito antigo, qualquer toque é pé no fundo.",
        },
        "acelToque",
        [
          ["barra", "Barra"],
          ["botao", "Botão"],
        ],
        refaz,
      ),
      opcao(
        {
          titulo: "Tamanho dos botões da corrida",
          texto: "No toque. O médio ocupa menos da pista; o grande é o mais fácil de acertar.",
        },
        "tamToque",
        [
          ["p", "Pequeno"],
          ["m", "Médio"],
          ["g", "Grande"],
        ],
        refaz,
      ),
    ],
  },
  { titulo: "Teclado", linhas: teclado(box, refaz) },
];

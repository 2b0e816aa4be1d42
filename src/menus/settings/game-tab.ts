/*
 * Builds the game tab: difficulty, race options and text options. Most rows go through opcao,
 * which writes the choice to OPC, saves it and calls refaz. Difficulty and language do not: the
 * first belongs to the saved game and goes through the save module, the second is switched by
 * Idioma and finishes later.
 */
import { S } from "../../core";
import { Idioma, tr } from "../../i18n";
import { chaveDif, difTrocaLivreEm, mudarDificuldade, podeTrocarDif } from "../../save";
import { seletorDificuldade } from "../../events";
import { aplicarLetra } from "../../platform";
import { escolha, LIGA, linha, opcao } from "./option-rows";
import type { Secao } from "./settings-panel";

/**
 * Ends without a full stop on purpose: dificuldade adds the ending.
 */
const DIFICULDADE =
  "Mexe só nos rivais (tempo, reação e erros) no Circuito, na história, no Calendário e no Brasileiro: prêmio e desgaste são iguais em todos os níveis. Trocar no meio do jogo vale uma vez a cada 7 dias de jogo";

function dificuldade(): HTMLElement {
  // When a change is allowed the ending is just a full stop. Otherwise it names the day: with
  // difTrocaLivreEm() at 19, the text closes with "(próxima troca no dia 19)." The two pieces are
  // translated separately, so the fixed text stays the same string whatever the day.
  const quando = podeTrocarDif() ? "." : ` (próxima troca no dia ${difTrocaLivreEm()}).`;
  // The selector gets the current key and the function that changes it, so this row touches
  // neither OPC nor refaz.
  const seletor = seletorDificuldade(chaveDif(), mudarDificuldade);
  const fila = linha({ titulo: "Dificuldade", texto: tr(DIFICULDADE) + tr(quando) }, seletor);
  fila.classList.add("larga");
  return fila;
}

function idioma(refaz: () => void): HTMLElement {
  const titulo = "Idioma · Language";
  const grupo = escolha(titulo, Object.entries(Idioma.IDIOMAS), Idioma.atual, (qual) => {
    // refaz is given for success and for failure. Either way the panel is built again from
    // Idioma.atual, so after a failed switch the control shows the language really in use.
    void Idioma.trocar(qual).then(refaz, refaz);
  });
  grupo.id = "cfg-idioma";
  // The translate attribute asks page translators to leave the language names alone, so that
  // players can still find their own.
  grupo.setAttribute("translate", "no");
  return linha({ titulo, texto: "Menus, falas e avisos." }, grupo);
}

/**
 * Without a game in S there is no difficulty to show, so the row is null; the other sections don't
 * depend on S.
 */
export const abaJogo = (refaz: () => void): Secao[] => [
  { titulo: "Dificuldade deste jogo", linhas: [S ? dificuldade() : null] },
  {
    titulo: "Corrida",
    linhas: [
      opcao(
        { titulo: "Câmbio padrão", texto: "O assistido troca no shift light e freia depois da chegada." },
        "cambio",
        [
          ["manual", "Manual"],
          ["auto", "Assistido"],
        ],
        refaz,
      ),
      opcao(
        { titulo: "Velocidade em" },
        "unidade",
        [
          ["kmh", "km/h"],
          ["mph", "mph"],
        ],
        refaz,
      ),
      opcao(
        { titulo: "Painel na corrida", texto: "O simples mostra só giro, marcha, velocidade e pressão." },
        "hudModo",
        [
          ["completo", "Completo"],
          ["simples", "Simples"],
        ],
        refaz,
      ),
      opcao(
        { titulo: "Fumaça dos pneus" },
        "fumaca",
        [
          [1, "Ligada"],
          [0, "Desligada"],
        ],
        refaz,
      ),
      opcao(
        { titulo: "Tremor de câmera", texto: "Na largada, nas trocas e na puxada do dinamômetro." },
        "tremor",
        LIGA,
        refaz,
      ),
    ],
  },
  {
    titulo: "Texto",
    linhas: [
      idioma(refaz),
      opcao(
        { titulo: "Tamanho da letra", texto: "Vale para as falas, os menus e as janelas." },
        "letra",
        [
          [1, "Normal"],
          [1.15, "Grande"],
          [1.3, "Maior"],
        ],
        refaz,
        aplicarLetra,
      ),
      opcao(
        { titulo: "Velocidade do texto" },
        "texto",
        [
          [40, "Normal"],
          [90, "Rápida"],
          [999, "Instantânea"],
        ],
        refaz,
      ),
      opcao(
        { titulo: "Dicas do Seu Zé", texto: "Comentário depois de cada passada." },
        "dicas",
        [
          [1, "Mostrar"],
          [0, "Esconder"],
        ],
        refaz,
      ),
    ],
  },
];

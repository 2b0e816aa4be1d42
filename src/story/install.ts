/*
 * Connects the story to the rest of the game by putting its functions into the shared ganchos
 * object and by extending functions that other rooms own. Those rooms call through these and need
 * no import from here. The plain wiring, the joining of the act blocks and the key listener are
 * three separate functions, so the caller can run each at its own point of the start.
 */
import { entrarElimHist } from "./formats/story-bracket";
import { avisoPodioFora, pedePodio } from "./missions/objective-progress";
import { ganchos } from "../core";
import { cardsHistoria } from "../events";
import { aposPassadaHistoria } from "../race";
import { novidadesHistoria } from "../save";
import { passadaDaHistoria } from "./after-run";
import { atualizaAto } from "./assembly/act-of-save";
import { aplicaGanchosHist } from "./assembly/block-hooks";
import { consertaAtosHist, encaixaBlocosHist } from "./assembly/story-joints";
import { cartoesDaHistoria } from "./board-cards";
import { ouveTeclasDaCena, renderCenaUI } from "./stage/dialogue-box";
import { entrarEventoHist } from "./formats/event-entry";
import { instalaDescricoes } from "./formats/event-descriptions";
import { etAlvoHist, rivalHist } from "./formats/target-time";
import { enfileiraNovidades } from "./missions/entry-news";
import { caminhoDoNivel } from "./missions/garage-level";
import { missaoPrincipal, regrasPedidas } from "./missions/main-mission";
import { missoesNovas, renderMissoes } from "./missions/missions-window";
import { ativarMissao, ativas, progresso } from "./missions/missions";
import { juntaRivaisComNome } from "./rivals/scoreboard";
import { chuvaNaTela } from "./stage/rain-overlay";
import { esqueceCenas, tocaCenas } from "./stage/scene-queue";
import { desenhaCenaAtual, desenharCena } from "./stage/stage";
import { enfileiraCena, fila, oa, tocarFila } from "../characters";
import { drawTitulo } from "./title-street";

/** What the rooms below the story call, and what follows from its tables. */
export function instalaHistoria(): void {
  juntaRivaisComNome();
  instalaDescricoes();
  // These four callbacks ignore the function that they are handed, so the story's version takes
  // its place instead of wrapping it.
  tocarFila.estende("story", () => tocaCenas);
  cardsHistoria.estende("story", () => cartoesDaHistoria);
  aposPassadaHistoria.estende("story", () => passadaDaHistoria);
  novidadesHistoria.estende("story", () => enfileiraNovidades);
  // Object.assign alone would take any key; satisfies makes the compiler reject a name or a
  // signature that the hooks don't declare.
  Object.assign(ganchos, {
    ativarMissao,
    ativas,
    avisoPodioFora,
    caminhoDoNivel,
    desenharCena,
    entrarElimHist,
    chuvaNaTela,
    desenhaCenaAtual,
    drawTitulo,
    enfileiraCena,
    entrarEventoHist,
    esqueceCenas,
    etAlvoHist,
    fila,
    missaoPrincipal,
    missoesNovas,
    oa,
    pedePodio,
    progresso,
    regrasPedidas,
    renderCenaUI,
    renderMissoes,
    rivalHist,
    tocarFila,
  } satisfies Partial<typeof ganchos>);
}

/** The blocks of acts are joined, or end where the next one is missing. After the rooms that they hand something to. */
export function encaixaHistoria(): void {
  // The three steps share one try: if one throws, those after it are skipped, but the extension
  // below is still made.
  try {
    consertaAtosHist();
    encaixaBlocosHist();
    aplicaGanchosHist();
  } catch (e) {
    // The game starts all the same.
    console.error("[história] ganchos", e);
  }
  // Unlike the extension in instalaHistoria, this one keeps the function it is handed and runs it
  // after atualizaAto, so the act is brought up to date first.
  novidadesHistoria.estende("story", (antes) => () => {
    atualizaAto();
    antes();
  });
}

export const instalaHistoriaNaPagina = (): void => ouveTeclasDaCena();

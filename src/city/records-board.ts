import type { Contexto } from "../platform";
import { S, fmt3 } from "../core";
import { CARS } from "../catalogue";
import { pxCaixa, pxText } from "../shell";
import { pxR } from "./art";

const LINHAS = 3;
const LETRAS = 16;

/** The fastest runs at the track, the best first. */
function melhoresDaPista(): { nome: string; et: number }[] {
  return Object.entries(S.records)
    .flatMap(([chave, et]) => {
      const [id, lugar] = chave.split(":");
      return lugar === "pista" && id in CARS ? [{ nome: CARS[id].nome, et }] : [];
    })
    .sort((a, b) => a.et - b.et)
    .slice(0, LINHAS);
}

/** The board stands on two posts behind the track's wall. */
function postes(g: Contexto): void {
  // Close together: the start tree stands in front of the board's right end.
  for (const x of [494, 550]) {
    pxR(g, x, 59, 6, 93, "#0b0a12");
    pxR(g, x + 1, 59, 4, 93, "#3a3852");
    pxR(g, x + 1, 59, 1, 93, "#5d5a7c");
  }
  pxR(g, 500, 70, 50, 3, "#0b0a12");
  pxR(g, 500, 71, 50, 1, "#3a3852");
}

/** The track's board with the player's records, in stage coordinates. */
export function placarDeRecordes(g: Contexto): void {
  postes(g);
  pxCaixa(g, 450, 10, 150, 50, "#0b0a12", "#3a3852", "#4a4862");
  pxText(g, "RECORDES", 525, 15, "#e0b02a", 1, "center");
  const melhores = melhoresDaPista();
  if (!melhores.length) pxText(g, "SEM TEMPOS AINDA", 525, 32, "#7f8796", 1, "center");
  for (const [i, { nome, et }] of melhores.entries()) {
    pxText(g, nome.slice(0, LETRAS), 456, 25 + 9 * i, "#cfe0f6");
    pxText(g, fmt3(et), 594, 25 + 9 * i, "#3ae07a", 1, "right");
  }
}

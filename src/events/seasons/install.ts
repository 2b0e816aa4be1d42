/*
 * Hooks the championships into the shell, the board, the end of a run and the hub's menu. Each
 * extension runs the earlier handler first and unguarded, then its own part inside `tenta`.
 */
import { ganchos } from "../../core";
import { protege, JANELAS } from "../../shell";
import { menuJogo } from "../../city";
import { aposPassadaHistoria } from "../../race";
import { cardsHistoria } from "../board/card-sources";
import { passadaGc } from "./after-run";
import { cardsGc, itemNoMenuGc } from "./hub-entries";
import { campeonatoQueAbre } from "./season-days";
import { instalaPistasGc } from "./venues";
import { renderCampeonatos } from "./window";

/** What fails in a championship leaves the rest of the screen as it was. */
const tenta = (onde: string, faz: () => void): void => void protege(`campeonatos: ${onde}`, faz);

/** After the story and the weekly agenda, whose cards and lines come first. */
export function instalaCampeonatos(): void {
  JANELAS["campeonatos"] = {
    tit: "Campeonatos · Sprintol Cup e Juízo Final",
    render: renderCampeonatos,
    cls: "gcj",
  };
  ganchos.campeonatoQueAbre = campeonatoQueAbre;
  instalaPistasGc();
  cardsHistoria.estende("campeonatos", (antes) => (add, setCat) => {
    antes(add, setCat);
    tenta("cartões", () => cardsGc(add, setCat));
  });
  aposPassadaHistoria.estende("campeonatos", (antes) => (c, ...resto) => {
    const linhas = antes(c, ...resto);
    // Runs without a `gc` mark pass through with their lines unchanged.
    if (!c.gc) return linhas;
    // Declared outside the guard: if `passadaGc` throws, it stays empty and the earlier lines are
    // still returned.
    const mais: string[] = [];
    tenta("depois da passada", () => mais.push(...passadaGc(c, ...resto)));
    return [...linhas, ...mais];
  });
  menuJogo.estende("campeonatos", (antes) => () => {
    // `itemNoMenuGc` looks for the menu in the page, so it has to be drawn first.
    antes();
    tenta("menu", itemNoMenuGc);
  });
}

/*
 * Plugs the bracket into the game: its window, the booking of a raced heat, and the forfeit of one
 * left open.
 */
import { protege, JANELAS } from "../../shell";
import { S } from "../../core";
import { aposPassadaHistoria } from "../../race";
import { novidadesHistoria } from "../../save";
import { abandonaLuta, elimPassada } from "./bracket-heat";
import { renderElim } from "./bracket-window";

/** After the story, whose lines come first. */
export function instalaEliminatorias(): void {
  JANELAS["elim"] = { tit: () => S.elim?.titulo ?? "Eliminatória de 8", render: renderElim, cls: "elimj" };
  aposPassadaHistoria.estende("events", (antes) => (c, R, venceu, ...resto) => {
    const linhas = antes(c, R, venceu, ...resto);
    if (c.tipo !== "elim") return linhas;
    // If protege yields nothing, the lines gathered before still reach the result.
    return [...linhas, ...(protege("eliminatória: depois da passada", () => elimPassada(c, venceu)) ?? [])];
  });
  novidadesHistoria.estende("events", (antes) => () => {
    // Runs first, so that antes already finds the heat booked.
    abandonaLuta();
    antes();
  });
}

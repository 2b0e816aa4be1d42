import { type Quadro, premioDif } from "../../save";
import { ehCorrida } from "./board-items";
import { gerarQuadro } from "./daily-board";

declare module "../../save/records" {
  interface ItemQuadro {
    /** The prize before the difficulty level, reais. */
    premioBase?: number;
  }
}

/** The prizes of the board's races as the level pays them; a customer pays the same on every level. */
function premiosDoNivel(quadro: Quadro): Quadro {
  for (const it of quadro.itens) {
    if (!ehCorrida(it) || typeof it.premio !== "number") continue;
    it.premioBase ??= it.premio;
    it.premio = premioDif(it.premioBase);
  }
  return quadro;
}

export const instalaPremiosDoQuadro = (): void =>
  void gerarQuadro.estende("events", (antes) => () => premiosDoNivel(antes()));

import { S } from "../../core";
import { MISSOES } from "../../events";
import { abrir } from "../../shell";
import { ativa, estadoDe } from "./missions";

export interface CaminhoDoNivel {
  /** What the level is and what brings it. */
  txt: string;
  /** To the missions. */
  vai(): void;
}

/** How the garage reaches a level; null for one that it has. */
export function caminhoDoNivel(nivel: number): CaminhoDoNivel | null {
  if (nivel <= S.nivel) return null;
  const traz = MISSOES.find(({ id, rec }) => (rec?.nivel ?? 0) >= nivel && estadoDe(id)?.estado !== "feita");
  // What isn't open yet keeps its name to itself.
  const txt =
    traz && ativa(traz.id)
      ? `É o nível ${nivel} da sua garagem, que hoje está no ${S.nivel}. Não custa dinheiro: vem com a missão “${traz.titulo}”.`
      : `É o nível ${nivel} da sua garagem, que hoje está no ${S.nivel}. Não custa dinheiro: vem com as missões da história.`;
  return { txt, vai: () => abrir("missoes") };
}

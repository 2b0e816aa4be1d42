import { ganchos } from "../core";
import { ouveTeclasDaCena, renderCenaUI } from "./dialogue-box";
import { letreiroCena } from "./scene-caption";
import { enfileiraCena, esqueceCenas, fila, tocarFila } from "./scene-queue";
import { desenhaCenaAtual } from "./stage";
import { oa } from "./text-variables";

/** What the rooms below the story call. */
export function instalaHistoria(): void {
  Object.assign(ganchos, {
    desenhaCenaAtual,
    enfileiraCena,
    esqueceCenas,
    fila,
    letreiroCena,
    oa,
    renderCenaUI,
    tocarFila,
  } satisfies Partial<typeof ganchos>);
}

export const instalaHistoriaNaPagina = (): void => ouveTeclasDaCena();

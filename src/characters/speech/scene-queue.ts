import { extensivel } from "../../core";
import type { ItemFila, LinhaCena } from "./scene-records";

/** Scenes that wait, the next one first. Others append, or put in front what must play before the rest. */
export const fila: ItemFila[] = [];

export const enfileiraCena = (linhas: readonly LinhaCena[]): void => void fila.push(linhas);

/** Plays the scenes that wait, then `depois`. The story brings the stage that they play on. */
export const tocarFila = extensivel((depois?: () => void): void => depois?.());

import { S } from "../core";
import { type Clima, climaDoDia } from "../sim";

/** Climate of dyno pulls and module pages: the day's, once a save is loaded. */
export const climaDinamometro = (): Clima | null => (S?.dia ? climaDoDia(S.dia) : null);

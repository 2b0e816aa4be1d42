import type { ClimaPedido } from "../../events";

/** Cold, dense air. */
export const CLIMA_SERRA: ClimaPedido = { temp: 6, umid: 60, pressao: 1008 };
/** Warm air that is half water. */
export const CLIMA_PORTO: ClimaPedido = { temp: 27, umid: 92, pressao: 1012 };

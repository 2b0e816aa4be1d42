import { ganchos } from "./hooks";

/** What a text says only while other players and their ranking can be reached. */
export const seOnline = (texto: string, senao = ""): string => ("Online" in ganchos ? texto : senao);

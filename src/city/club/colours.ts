import { misCor } from "../../shell";
import type { PortaDoClube } from "./plan";

/** Each room's light. */
export const LUZ_DA_PORTA: Readonly<Record<PortaDoClube, string>> = {
  racha: "#ff7a26",
  ranking: "#2f95ff",
  camp: "#ffc21e",
  equipe: "#22d07c",
  chat: "#ff3fa4",
  conta: "#cfd6ff",
};

export const NOITE = "#0e0d15";

/** A colour as the night leaves it: 0 is dark, 1 the colour itself. */
export const naNoite = (cor: string, k: number): string => misCor(NOITE, cor, k);

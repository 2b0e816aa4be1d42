import { OPC } from "../../platform";

const emMilhas = (): boolean => OPC.unidade === "mph";

/** Metres per second in the player's unit. */
export const vel = (ms: number): number => ms * (emMilhas() ? 2.23694 : 3.6);

export const uVel = (): string => (emMilhas() ? "mph" : "km/h");

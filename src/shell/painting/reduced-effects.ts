import { OPC } from "../../platform";
import { movReduzidoArv } from "./reduced-motion";

/** Flames, sparks, shaking and the driver's movement are held back: the device asks for it, or the player's option. */
export const chamaReduzida = (): boolean => !OPC.fumaca || movReduzidoArv();

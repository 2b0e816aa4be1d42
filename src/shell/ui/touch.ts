import { OPC } from "../../platform";

/** Asked for in every frame of a race: each query is made once. */
const consultas = new Map<string, MediaQueryList>();

function tem(consulta: string): boolean {
  let q = consultas.get(consulta);
  if (!q) consultas.set(consulta, (q = matchMedia(consulta)));
  return q.matches;
}

/** Whether the touch controls are on: the player's choice, or what the device looks like. */
export function temToque(): boolean {
  if (OPC.toque === "sim") return true;
  if (OPC.toque === "nao") return false;
  return (
    tem("(pointer: coarse)") || tem("(any-pointer: coarse)") || (navigator.maxTouchPoints > 0 && tem("(hover: none)"))
  );
}

import { OPC } from "../save/options";

/** Whether the touch controls are on: the player's choice, or what the device looks like. */
export function temToque(): boolean {
  if (OPC.toque === "sim") return true;
  if (OPC.toque === "nao") return false;
  const tem = (consulta: string): boolean => matchMedia(consulta).matches;
  return (
    tem("(pointer: coarse)") || tem("(any-pointer: coarse)") || (navigator.maxTouchPoints > 0 && tem("(hover: none)"))
  );
}

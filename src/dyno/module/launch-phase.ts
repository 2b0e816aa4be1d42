import { ganchos } from "../../core";
import { race } from "../../race";
import { fase2sDe } from "../../sim";

/** Phase of the launch limiter that holds the car being driven, on the road or on the rollers; 0 without one. */
export function fase2sViva(): number {
  const s = race?.s ?? ganchos.carroNoRolo?.()?.s;
  return s ? fase2sDe(s) : 0;
}

export function fase2sVivaTxt(): string {
  const fase = fase2sViva();
  return fase === 0 ? "" : fase === 4 ? " · CHEIO" : ` · FASE ${fase} de 4`;
}

/*
 * Makes the text of a cluster's digital windows from the frame's data, the clock or the style key.
 */
import { clamp, fmt1 } from "../core";
import type { DadosQuadro, TipoLcd } from "./cluster-record";

/** The odometer of a style: always the same six digits. */
export function odometro(est: string): string {
  let h = 0;
  // Unsigned, so the remainder below can't be negative.
  for (const c of est) h = (Math.imul(h, 31) + c.charCodeAt(0)) >>> 0;
  // From 10000 to 99998, hence a leading zero: "a" hashes to 97 and gives "010097".
  return String(10000 + (h % 89999)).padStart(6, "0");
}

function hora(): string {
  const agora = new Date();
  return [agora.getHours(), agora.getMinutes()].map((n) => String(n).padStart(2, "0")).join(":");
}

/** What a digital window shows. */
export function _lcdTexto(tipo: TipoLcd, d: DadosQuadro, est: string): string {
  // Past 99.9 the trip stands still instead of starting over.
  if (tipo === "trip") return fmt1(clamp(d.trip ?? 0, 0, 99.9));
  if (tipo === "odo") return odometro(est);
  if (tipo === "hora") return hora();
  if (tipo === "vel") return String(Math.round(d.vel)).padStart(3);
  return "";
}

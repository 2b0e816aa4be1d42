import type { Build } from "../../core";
import { encaixaLateral, zonasLateral } from "../../exhaust_wheels";
import { palcoRedesenha, saidaPosAtualiza } from "./window-state";

/** A press this near to a possible place takes hold of the exit, art pixels. */
const PEGA = 28;

/**
 * Moves the side exit to the place nearest to a point, in art pixels. Whoever moves it saves when it stands where it
 * should.
 */
export function mudaSaidaXY(id: string, b: Build, ponto: readonly [x: number, y: number]): void {
  const lugar = encaixaLateral(id, b, [...ponto]);
  if (!lugar || (Array.isArray(b.saidaXY) && b.saidaXY[0] === lugar.x && b.saidaXY[1] === lugar.y)) return;
  b.saidaXY = [lugar.x, lugar.y];
  palcoRedesenha?.();
  saidaPosAtualiza?.();
}

/** The press takes hold of the side exit. */
export function pegaSaida(id: string, b: Build, [x, y]: readonly [x: number, y: number]): boolean {
  const zonas = zonasLateral(id, b);
  return !!zonas && [...zonas.pl, ...zonas.bx].some(([px, py]) => Math.hypot(px - x, py - y) < PEGA);
}

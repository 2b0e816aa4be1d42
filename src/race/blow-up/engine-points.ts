import { type ArteDoCarro, CARS } from "../../catalogue";
import { type Build, MAN, carMetaKey } from "../../core";

interface Ponto {
  x: number;
  y: number;
}

/** Where a car's engine is in its art, px from the top left. */
export interface PontosMotor {
  /** Parts and smoke come out here, oil drips from here, and here it runs down the body. */
  topo: Ponto;
  carter: Ponto;
  lata: Ponto;
  meta: ArteDoCarro;
  /** Behind the rear wheels. */
  tras: boolean;
}

/** Read from the wheel that stands beside the engine; null without art. */
export function pontosMotor(id: string, b: Build): PontosMotor | null {
  const meta = MAN?.cars?.[carMetaKey(id, b)];
  const tras = CARS[id]?.pos === "traseira";
  const roda = meta?.wheels.find((w) => w.pos === (tras ? "r" : "f"));
  if (!meta || !roda) return null;
  const { cx, cy, r } = roda;
  const lado = tras ? 1 : -1;
  return {
    topo: { x: cx + lado * 0.1 * r, y: cy - 1.45 * r },
    carter: { x: cx + lado * 1.2 * r, y: cy + 0.55 * r },
    lata: { x: cx + lado * 0.15 * r, y: cy - 1.6 * r },
    meta,
    tras,
  };
}

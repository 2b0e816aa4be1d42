import type { Contexto } from "../../platform";
import type { ArteDeRoda } from "./rim-colour";
import type { ZonasParadas } from "./rim-designs";

const VOLTA = 2 * Math.PI;

export function suaviza(g: Contexto): void {
  g.imageSmoothingEnabled = true;
  g.imageSmoothingQuality = "high";
}

/** Adds a disc to the path without a line from the one before. */
function disco(g: Contexto, cx: number, cy: number, r: number): void {
  g.moveTo(cx + r, cy);
  g.arc(cx, cy, r, 0, VOLTA);
}

export function recortaDisco(g: Contexto, cx: number, cy: number, r: number): void {
  g.beginPath();
  disco(g, cx, cy, r);
  g.clip();
}

export function girada(g: Contexto, arte: ArteDeRoda, cx: number, cy: number, w: number, h: number, ang: number): void {
  g.save();
  g.translate(cx, cy);
  g.rotate(ang);
  g.drawImage(arte, -w / 2, -h / 2, w, h);
  g.restore();
}

/** A rim's picture in a circle. Its still zones are drawn over it as they came, however far the wheel has turned. */
export function desenhaArteRoda(
  g: Contexto,
  arte: ArteDeRoda,
  cx: number,
  cy: number,
  R: number,
  ang: number,
  paradas?: ZonasParadas,
): void {
  const lado = 2 * R + 1;
  g.save();
  suaviza(g);
  recortaDisco(g, cx, cy, R + 0.5);
  girada(g, arte, cx, cy, lado, lado, ang);
  const [dentro, fora] = paradas ?? [0, 1];
  if (dentro > 0 || fora < 1) {
    g.beginPath();
    if (dentro > 0) disco(g, cx, cy, dentro * R);
    if (fora < 1) {
      disco(g, cx, cy, R + 2);
      disco(g, cx, cy, fora * R);
    }
    g.clip("evenodd");
    girada(g, arte, cx, cy, lado, lado, 0);
  }
  g.restore();
}

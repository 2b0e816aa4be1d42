/*
 * Finishes a charge pipe whose throttle opens backwards, so the pipe has to pass the mouth and
 * turn forward into it. chegaPorTras looks at where the pipe has got to and picks one of three
 * routes: beside the plenum, over the cover or around the back. Each draws the whole pipe,
 * including the points it was given, then a coupler from its last point fim to the mouth, and a
 * blow-off valve.
 */
import { lerp3, type Ponto3 } from "../../../renderer";
import type { ObraLinha } from "../inline-build";
import { alivioPress, canoPress, mangotePress, type Press3 } from "./charge-build";

/** From the end of a pipe to a throttle whose mouth faces the firewall. */
export function chegaPorTras(o: ObraLinha, p: Press3, inicio: readonly Ponto3[]): void {
  const p0 = inicio[inicio.length - 1];
  // Multiplying by sB makes the throttle's side positive on either side of the engine. A pipe
  // already there takes the side route, even when porCima is set.
  if (p0[0] * p.sB > Math.abs(p.B[0]) / 2) peloLado(o, p, inicio, p0);
  else if (p.porCima) porCimaDaTampa(o, p, inicio, p0);
  else porTrasDoMotor(o, p, inicio, p0);
}

/** Room between a pipe and the plenum beside which it runs. */
export const xAoLado = ({ B, sB, rBoca, r, transv }: Press3): number => B[0] + sB * (rBoca + r + (transv ? 0.6 : 2.2));

function peloLado(o: ObraLinha, p: Press3, inicio: readonly Ponto3[], p0: Ponto3): void {
  const [xB, yB, zB] = p.B;
  const [x, y] = [xAoLado(p), yB + 2.6];
  // The limit of p0[2] - 2 keeps the pipe from doubling back. With L = 30, zB = -20 and p0[2] = 29
  // the result is 15.
  const z = Math.min(Math.max(0.5 * o.L, zB + 14), p0[2] - 2);
  const fim: Ponto3 = [x, y, zB + 1.5];
  canoPress(o, p, [...inicio, [x, y, z], [x, y, (z + fim[2]) / 2], fim], 4, "icVolta");
  mangotePress(o, p, [
    fim,
    [x - 0.06 * (x - xB), y - 2, zB - 2.2],
    [(x + xB) / 2, yB - 2, zB - 5.4],
    [xB, yB - 0.6, zB - 3],
    [xB, yB, zB - 0.6],
  ]);
  alivioPress(o, p, [x, y, zB + 8]);
}

function porCimaDaTampa(o: ObraLinha, p: Press3, inicio: readonly Ponto3[], p0: Ponto3): void {
  const { L, hw } = o;
  const { sB, r, yTampa } = p;
  const [xB, yB, zB] = p.B;
  const y = Math.max(yTampa + r + 0.8, yB + 3);
  // From the far side to the throttle's side at one height, with the pipe's underside at least 0.8
  // above the cover.
  const de: Ponto3 = [-sB * (hw - 3.5), y, Math.min(L - 4, p0[2] - 3)];
  const ate: Ponto3 = [sB * (hw - 3), y, Math.max(zB + 6, -L + 3)];
  const fim: Ponto3 = [0.62 * xB, yB + 1, zB - 5.4];
  canoPress(o, p, [...inicio, de, ate, fim], 5, "icVolta");
  mangotePress(o, p, [fim, [0.84 * xB, yB, zB - 5.8], [xB, yB - 0.2, zB - 3.4], [xB, yB, zB - 0.6]]);
  alivioPress(o, p, lerp3(de, ate, 0.5));
}

function porTrasDoMotor(o: ObraLinha, p: Press3, inicio: readonly Ponto3[], p0: Ponto3): void {
  const { L } = o;
  const { livre, sB } = p;
  const [xB, yB, zB] = p.B;
  // Behind the mouth and still just on the far side, so that the pipe reaches fim, 9 short of the
  // throttle, from the free lane.
  const cruza: Ponto3 = [-3 * sB, yB + 1.4, zB - 5.8];
  const fim: Ponto3 = [xB - 9 * sB, yB + 0.4, zB - 6.4];
  const caminho: Ponto3[] = [
    ...inicio,
    [livre.x, livre.y, Math.min(0.3 * L, p0[2] - 4)],
    [livre.x, livre.y, zB + 6],
    [livre.x + 3.5 * sB, livre.y - 0.4, zB - 0.6],
    cruza,
    fim,
  ];
  canoPress(o, p, caminho, 5, "icVolta");
  mangotePress(o, p, [fim, [xB - 2.4 * sB, yB - 0.2, zB - 6.2], [xB, yB - 0.2, zB - 3.6], [xB, yB, zB - 0.6]]);
  alivioPress(o, p, cruza);
}

/*
 * Turns the path of the charge air into ordered lists of points, from the compressor outlet to the
 * throttle, and has canoPress draw a pipe through them. With a front intercooler the path is two
 * pipes with couplers at the core; without one it is a single pipe. Paths to a throttle with dB =
 * 1 end in the points of chega, after which the caller adds the last coupler. For dB = -1 they
 * stop short and chegaPorTras finishes them, except in a crosswise bay with the front intercooler.
 */
import { type Ponto3, vA } from "../../../renderer";
import { icDaFrente3 } from "../../hardware";
import { raioHelice } from "../front/accessories";
import type { ObraLinha } from "../inline-build";
import { canoPress, mangotePress, type Press3 } from "./charge-build";
import { chegaPorTras, xAoLado } from "./rear-throttle";

/** Through the intercooler ahead of the radiator, and back. */
export function peloIcDaFrente(o: ObraLinha, p: Press3): void {
  const { bw, L, hw, topo, baia } = o;
  const { saida, s1, B, dB, sT, sB, transv, r, yTampa, livre, chega } = p;
  const frente = icDaFrente3(o, r);
  // kB is the side where the air leaves the core and kI, its opposite, where it enters.
  // Lengthwise, a compressor at sT = 1 gives kB = -1 and kI = 1, so the air enters on the
  // compressor's own side.
  const kB: -1 | 1 = transv ? (-dB as -1 | 1) : (-sT as -1 | 1);
  const kI: -1 | 1 = kB > 0 ? -1 : 1;

  // The points of a tank run from the core outwards, so the incoming list is reversed to end at
  // the core.
  const entra = frente.tanque(kI).reverse();
  const alto = baia.noCofre(entra[0]);
  const s1b = baia.noCofre(s1);
  // These points are in bay coordinates and go through noMotor before drawing. An outlet far back
  // in a crosswise bay sends the pipe low and around the end of the engine, at L + 11.8; otherwise
  // one point halfway, at a height of -18 or less, is enough.
  const desce: Ponto3[] =
    transv && s1b[2] < -(bw + 2)
      ? [
          [s1b[0] + 0.5 * (kI * (L + 11.8) - s1b[0]), -22, s1b[2] - 2],
          [kI * (L + 11.8), -25, -4],
          [kI * (L + 11.8), -25, 0.6 * alto[2]],
        ]
      : [[(s1b[0] + alto[0]) / 2, Math.min(s1b[1] - 4, -18), (s1b[2] + alto[2]) / 2]];
  canoPress(o, p, [saida, s1, ...desce.map(baia.noMotor), ...entra], 5, "icIda");

  const sai = frente.tanque(kB);
  const topoSai = baia.noCofre(sai[sai.length - 1]);
  const sobe = [...sai, baia.noMotor([topoSai[0] - 2.5 * kB, -6, topoSai[2] - 4.5])];
  mangotePress(o, p, entra.slice(-2));
  mangotePress(o, p, sai.slice(0, 2));
  if (transv) {
    canoPress(o, p, [...sobe, vA(B, [4, 2, 12 * dB]), ...chega], 4, "icVolta");
  } else if (dB < 0) {
    // The return comes up on the side away from the compressor. If the throttle is on the
    // compressor's side, the pipe still has to cross, and cruza leaves its end on the far side;
    // otherwise it already lines up with xAoLado. chegaPorTras reads that last point to choose its
    // route.
    const cruza: Ponto3 = p.porCima ? [-sT * (hw + 4.5), yTampa + r - 1, L + 4.5] : [livre.x, livre.y, L + 2];
    chegaPorTras(o, p, [...sobe, sT === sB ? cruza : [xAoLado(p), B[1] + 2.6, L + 2]]);
  } else if (sT !== sB) {
    canoPress(o, p, [...sobe, vA(B, [0, 0.4, 12]), ...chega], 5, "icVolta");
  } else {
    const cruza: Ponto3 = [-sT * (hw + 2), Math.max(topo + 3, B[1] + 1), L + 9.5];
    canoPress(o, p, [...sobe, cruza, vA(B, [-4 * sB, 1, 12.5]), ...chega], 5, "icVolta");
  }
}

/** Straight to the throttle. */
export function semIntercooler(o: ObraLinha, p: Press3): void {
  const { L, hw, topo, cen, turbo, lado6, frenteAlta } = o;
  const { saida, s1, B, dB, sT, sB, r, yTampa, zFr, rBoca, chega } = p;
  if (dB < 0) chegaPorTras(o, p, ateOFundo(o, p));
  else if (cen) {
    const y = topo + 5;
    canoPress(o, p, [
      saida,
      vA(saida, [0, 3, 3]),
      [0.5 * saida[0], y, L + 2],
      [B[0], y, L + 4],
      vA(B, [0, 2, 14]),
      ...chega,
    ]);
  } else if (frenteAlta && B[2] < L - 8) {
    const y = yTampa + r + 1.4;
    const z0 = Math.min(s1[2] - 2, L - 10.5);
    // The crossing ends 65% of the way from L - 10.5 to the first point of chega. With L = 40 and
    // B[2] = 10 that is 29.5 + 0.65 * (19 - 29.5), about 22.7.
    const z1 = L - 10.5 + 0.65 * (B[2] + 9 * dB - (L - 10.5));
    canoPress(o, p, [saida, s1, [sT * (hw + 1.5), y, z0], [-sT * (hw - 3), y, z1], ...chega], 4);
  } else if (lado6 && sT === sB && !turbo?.bi) {
    const longe = B[2] > saida[2] + 6;
    // A throttle well ahead of the outlet has to be passed from outside: with rBoca 4.8 and r 2.4
    // the pipe runs at least 8.8 beyond B, which leaves 1.6 between its wall and the mouth.
    const x = sT * Math.max(Math.abs(s1[0]) + 0.5, Math.abs(B[0]) + (longe ? rBoca + r + 1.6 : 0.5));
    const meio: Ponto3[] = longe
      ? [
          [x, B[1], B[2] + 4],
          [B[0] + 0.6 * sT * (rBoca + r), B[1] + 0.4, B[2] + 11.5],
        ]
      : [[x, B[1] + 1.5, B[2] + 13]];
    canoPress(o, p, [saida, s1, ...meio, ...chega], 4);
  } else if (sT === sB) {
    const frente: Ponto3 = [0.9 * saida[0], Math.min(saida[1] - 2, s1[1] - 1), Math.max(zFr - 6, saida[2] + 6)];
    canoPress(o, p, [saida, s1, frente, [(saida[0] + B[0]) / 2, B[1] + 6, B[2] + 14], ...chega]);
  } else {
    // Over the front of the engine, above the fan where there is one.
    const y = Math.max(topo + 3, B[1] + 1, raioHelice(o) + r - 11);
    // The wall of the pipe may reach zFr but not pass it: with L = 30, zFr = 40 and r = 2.4 the
    // centre stays at 37.6, not 39.5.
    const z = Math.min(L + 9.5, zFr - r);
    canoPress(o, p, [saida, s1, [sT * (hw + 2), y, z - 3], [-sT * (hw - 3), y, z], vA(B, [0, 1, 13]), ...chega], 5);
  }
}

/** To the beginning of the last stretch towards a throttle at the flywheel end. */
function ateOFundo({ L, hw, topo }: ObraLinha, p: Press3): Ponto3[] {
  const { saida, s1, B, sT, sB, transv } = p;
  // Every path here ends at this x and y on the throttle's side, which makes chegaPorTras choose
  // peloLado, and that goes on along the same line.
  const [x, y] = [xAoLado(p), B[1] + 2.6];
  if (sT !== sB) {
    const cruza: Ponto3[] = transv
      ? [
          [sT * (hw + 10), topo + 4, L - 3],
          [sT * (hw + 3), topo + 4.5, L + 9.5],
          [sB * (hw + 4), Math.max(topo + 3, B[1]), L + 9],
        ]
      : [
          [0, topo + 2.5, L + 7.5],
          [sB * (hw + 4), Math.max(topo + 2, B[1]), L + 6],
        ];
    return [saida, s1, ...cruza, [x, y, L - 2]];
  }
  if (transv) {
    return [saida, s1, [(s1[0] + x) / 2, (s1[1] + y) / 2, s1[2] - 2], [x, y, s1[2] - 7.5]];
  }
  return [saida, s1, [x, Math.max(s1[1] + 4, B[1] - 2), Math.max(s1[2] - 1, L + 3)], [x, y, L - 1]];
}

/** Two turbos blow into one pipe. */
export function juntaOsDois(o: ObraLinha, p: Press3): void {
  const { saida2 } = o;
  const { saida, sT } = p;
  // The last point is 2 above and 3 ahead of the first outlet, practically on s1 when comecaPress
  // uses its default direction: 3.6 * 0.55 = 1.98 and 3.6 * 0.83 = 2.99.
  if (saida2) canoPress(o, p, [saida2, vA(saida2, [0, 3, 3]), vA(saida, [1.5 * sT, 2.5, -3]), vA(saida, [0, 2, 3])]);
}

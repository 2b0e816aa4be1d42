/*
 * Places a tilted intercooler in the front corner of the bay and pipes it up. Air goes from the
 * compressor to the lower tank, through the core, and from the upper tank to the throttle. The
 * side s, the pipe radius r and the throttle's position decide which way each pipe runs, and all
 * points are in engine coordinates. Rigid pipes end at points where short hoses join them to the
 * tanks, so each pair shares its joint.
 */
import { icColmeia3, ladoIcDentro } from "../../../bay/boost-pipes";
import { caixa3, cil3, esf3, type MarcasSolido, type Ponto3, tubo3, vA } from "../../../renderer";
import type { ObraLinha } from "../inline-build";
import { canoPress, mangotePress, type Press3 } from "./charge-build";
import { chegaPorTras } from "./rear-throttle";

const INCLINA = 0.6;
const [MEIA_ALT, MEIA_LARG, MEIA_ESP, R_TANQUE] = [6, 12, 1.7, 2.2];
const SUPORTE: MarcasSolido = { cat: "ic", grupo: "icSuporte" };
const BOCA: MarcasSolido = { cat: "ic", grupo: "icBoca" };

/** The intercooler that stands inside the bay, in the corner in front of the engine, with the pipes to and from it. */
export function icDentroDaBaia(o: ObraLinha, p: Press3): void {
  const { add, id, b, L, hw, baia } = o;
  const { r, B, dB, sB, yTampa, livre } = p;
  const s = ladoIcDentro(id, b);
  const zTravessa = baia.Zf - 8 - baia.dz;
  // A tilt of 0.6 radians, about 34 degrees, makes eL (0, 0.83, -0.56): the upper tank leans back
  // towards the engine. The vectors eL and eN must stay perpendicular.
  const [cos, sen] = [Math.cos(INCLINA), Math.sin(INCLINA)];
  // Pipes thicker than 3.2 move the core back to make room: r 4.2 shifts it by 1.7, while r 3
  // shifts nothing.
  const c: Ponto3 = [s * (baia.X - 25.2) - baia.dx, -2.3, zTravessa - 10 - 1.7 * Math.max(0, r - 3.2)];
  const [entra, sai] = icColmeia3(add, {
    c,
    eL: [0, cos, -sen],
    eW: [1, 0, 0],
    eN: [0, sen, cos],
    hL: MEIA_ALT,
    hW: MEIA_LARG,
    hT: MEIA_ESP,
    rC: R_TANQUE,
  });
  const ponta = MEIA_LARG - 0.6 * R_TANQUE;

  const aba = vA(sai, [s * (ponta + R_TANQUE + 1.2), 0, 0]);
  const pe = vA(sai, [s * 0.4 * ponta, R_TANQUE - 0.4, 0.6]);
  const naTravessa: Ponto3 = [pe[0], 2.9, zTravessa];
  add(
    caixa3(aba, [1.6, 0.35, 1.5], "preto", SUPORTE),
    esf3(vA(aba, [0.4 * s, 0.5, 0]), 0.6, "cromo", SUPORTE),
    tubo3(pe, naTravessa, 0.55, "preto", SUPORTE),
    esf3(vA(naTravessa, [0, 0.5, 0]), 0.6, "cromo", SUPORTE),
  );

  const bocaE = vA(entra, [-s * (ponta + 0.5 * R_TANQUE), 0, 0]);
  const fimE = vA(bocaE, [-s * 3.2, 0, 0]);
  // True when the throttle faces forward on the intercooler's own side; the outlet then sits at
  // the tank's outer end and needs no extra bend.
  const naFrente = dB > 0 && sB === s;
  const bocaS = vA(sai, [(naFrente ? s : -s) * (ponta - 1), 0, 0]);
  const fimS = vA(bocaS, [0, 4.4, -1.2]);
  add(cil3(bocaE, fimE, r, "aluminio", BOCA), cil3(bocaS, fimS, r, "aluminio", BOCA));
  ida(o, p, s, fimE, zTravessa);

  // The joint between hose and pipe is kept well above the outlet, so the hose always climbs. A
  // throttle at the back, on the far side, uses the free lane from livre instead.
  const junta: Ponto3 = naFrente
    ? [fimS[0], Math.max(B[1] + 0.2, fimS[1] + 3.6), fimS[2] + 2.6]
    : dB < 0 && !p.porCima && sB !== s
      ? [livre.x, livre.y, L - 2]
      : [s * (hw + 5.5), Math.max(yTampa + r + 2.6, fimS[1] + 9), L - 2.5];
  const sobe: Ponto3[] = naFrente ? [] : [vA(fimS, [0, 2.6, -1.4])];
  mangotePress(o, p, [vA(fimS, [0, -1.6, 0.4]), ...sobe, junta]);
  // With the throttle at the back, chegaPorTras lays the rest of the route from the joint.
  if (dB < 0) chegaPorTras(o, p, [junta]);
  else {
    // Keeps the bend 1.4 above the higher end and at least 11 in front of the throttle, leaving
    // room to turn into it.
    const meio: Ponto3 = [(junta[0] + B[0]) / 2, Math.max(junta[1], B[1]) + 1.4, Math.max(junta[2], B[2] + 11)];
    canoPress(o, p, [junta, meio, ...p.chega], 5, "icVolta");
  }
}

/** From the compressor to the lower tank. */
function ida(o: ObraLinha, p: Press3, s: -1 | 1, boca: Ponto3, zTravessa: number): void {
  const { L, baia } = o;
  const { r, saida, s1, sT } = p;
  const perto = boca[2] - 0.6 < L + 8.5;
  if (!perto) {
    const fim: Ponto3 = [boca[0] - s * 5.2, boca[1] + 0.6, boca[2]];
    // The corner goes 6 beyond the engine or the outlet bend, whichever is further forward, but
    // never past the pipe's end, so the pipe does not turn back.
    const canto: Ponto3 = [0.72 * s1[0], fim[1], Math.min(fim[2], Math.max(L + 6, s1[2] + 6))];
    canoPress(o, p, [saida, s1, canto, fim], 5, "icIda");
    mangotePress(o, p, [vA(fim, [-s * 0.9, 0, 0]), vA(fim, [s * 2.4, -0.2, 0]), vA(boca, [s * 1.4, 0, 0])]);
    return;
  }
  // No room in front of the engine: along the wing, and over the crossmember.
  const fora = Math.min(
    baia.X - 9.4 - r,
    Math.max(0.58 * baia.X + 6.4, Math.abs(saida[0] + baia.dx) + (8.4 * r) / 2.61 + 0.6),
  );
  // The limit at the wing is applied last, so it wins even where the compressor's outlet asks for
  // more room.
  const x = sT * fora - baia.dx;
  // Both grow with r, so the underside of the pipe stays at 6.4 over the crossmember whatever its
  // thickness.
  const [y, z] = [6.4 + r, zTravessa + 1.6 + r];
  const desce: Ponto3 = [boca[0] - s * 2.6, 0.5 * (y + boca[1]), z - 3.4];
  const caminho: Ponto3[] = [
    saida,
    s1,
    [x, Math.min(s1[1], -2), s1[2] + 5],
    [x, 1, zTravessa - 9],
    [sT * 28 - baia.dx, y, z],
    [s * 14 - baia.dx, y, z],
    desce,
  ];
  canoPress(o, p, caminho, 5, "icIda");
  mangotePress(o, p, [desce, [boca[0] - s * 3, boca[1] + 1.4, boca[2] + 1.2], vA(boca, [s * 1.4, 0, 0])]);
}

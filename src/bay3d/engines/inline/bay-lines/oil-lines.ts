/*
 * Runs the engine's oil hoses: to the cooler, between the dry sump, its pump and its tank, and
 * from the valve cover to the catch can. The engine ends are not looked up but computed again from
 * the same numbers that the block uses for its fittings, so the two have to change together. Bay
 * ends come from oleoGeo and pass through baia.noMotor.
 */
import { mangueira3, oleoGeo } from "../../../bay/cooling";
import { cil3, extremos3, lerp3, type MarcasSolido, type Ponto3, type Solido, vA } from "../../../renderer";
import { topoDe3 } from "../../engine-build";
import { eixoBombaSeco } from "../block";
import { alturaOhc } from "../covers/ridged-cover";
import { VALE } from "../covers/valley-cover";
import type { ObraLinha } from "../inline-build";

const linha = (o: ObraLinha, pontos: readonly Ponto3[], r: number, grupo: string, passos: number): void =>
  mangueira3(o.add, pontos, r, "trancado", { grupo }, passos);

/** Braided lines to the oil cooler and to the dry-sump tank. */
export function linhasDeOleo(o: ObraLinha): void {
  const { arr, dz, OL } = o;
  if (!arr || arr.tras || dz) return;
  // Cooler and dry-sump hoses exist only for lengthwise engines; the breather below is also laid
  // on transverse ones.
  if (!arr.transv) {
    if (OL.radOleo === "sim") doRadiador(o);
    if (OL.carter === "seco") doSeco(o);
  }
  if (OL.respiro === "catch") respiro(o);
}

function doRadiador(o: ObraLinha): void {
  const { id, b, bw, L, baia } = o;
  const { c, h } = oleoGeo(id, b).radOleo;
  for (const k of [-1, 1]) {
    // For k of -1 and 1 this gives z -7.5 and -4.5, where filtroDeOleo puts the two fittings of
    // its sandwich plate.
    const [x, z] = [bw + 1.3, -6 + 1.5 * k];
    // The hoses run at -38.8 and -36.6, far enough apart for their radius of 0.85.
    const y = -37.7 + 1.1 * k;
    const fim = baia.noMotor([c[0] + 3.2 * k, c[1] - h[1] - 1.1, c[2]]);
    const caminho: Ponto3[] = [
      [x, -27.7, z],
      [bw + 4.2, -32, z + 1.5],
      [bw + 4.2, y, z + 8],
      [fim[0], y, Math.max(L, fim[2] - 8)],
      vA(fim, [0, -4.5, 0]),
      fim,
    ];
    linha(o, caminho, 0.85, "mangOleo", 4);
  }
}

function doSeco(o: ObraLinha): void {
  const { id, b, L, bw, baia } = o;
  // The pump's axis comes from the function that also places its body, so the hoses follow when
  // the pump moves.
  const { lado: s, x, y } = eixoBombaSeco(o);
  const { c, r, h } = oleoGeo(id, b).seco;
  // Two hoses lead from the pan to the pump. The factors 0.22 and 0.5 repeat those of the fittings
  // in bombaSeco, and k spreads the pump ends by 1.6 in x.
  for (const [k, z] of [0.22 * L, 0.5 * L].entries()) {
    const de: Ponto3 = [s * (bw + 1.2), -33.2, z];
    const ate: Ponto3 = [x + s * (0.8 - 1.6 * k), y - 1, L - 9.6 + 1.1 * k];
    linha(o, [de, [s * (bw + 3.6), -33.6, z + 1.4], [ate[0], y - 2.6, ate[2] - 3], ate], 0.85, "mangSeco", 3);
  }
  const tanque = baia.noMotor(c);
  // Points from the tank towards the middle of the engine, so its ports face the pump.
  const paraMotor = -Math.sign(tanque[0]);
  const xT = tanque[0] + paraMotor * (r + 1.2);
  const cima: Ponto3 = [xT, tanque[1] + h - 1, tanque[2]];
  const baixo: Ponto3 = [xT, tanque[1] - h + 2, tanque[2]];
  const deCima: Ponto3 = [x + 4.5 * s, y + 1.4, L - 8.8];
  const deBaixo: Ponto3 = [x + 4.5 * s, y - 1.6, L - 6.2];
  // Point at fraction k between a and d, raised by dy: the upper hose arches by 2 and the lower
  // one sags by 2, which keeps them apart.
  const meio = (a: Ponto3, d: Ponto3, k: number, dy: number): Ponto3 => [
    a[0] + k * (d[0] - a[0]),
    a[1] + k * (d[1] - a[1]) + dy,
    a[2] + k * (d[2] - a[2]),
  ];
  linha(
    o,
    [deCima, vA(deCima, [2 * s, 1.5, 0]), meio(deCima, cima, 0.6, 2), vA(cima, [2.4 * paraMotor, 0, 0]), cima],
    0.95,
    "mangSeco",
    4,
  );
  linha(
    o,
    [baixo, vA(baixo, [2.4 * paraMotor, -0.6, 0]), meio(baixo, deBaixo, 0.6, -2), vA(deBaixo, [2 * s, -1, 0]), deBaixo],
    0.95,
    "mangSeco",
    4,
  );
}

/** From the valve cover to the catch can. */
function respiro(o: ObraLinha): void {
  const { add, id, b, F, P, arr, L, tw, topo, ladoE, baia } = o;
  if (!arr) return;
  const s = F.porCima ? ladoE : -ladoE;
  const x = s * 0.45 * tw;
  const z = -(L - (arr.transv ? 3.2 : 5));
  // The neck's foot follows the kind of cover, and the neck starts 1.2 below this height so that
  // no gap shows.
  const y = F.tampaOhc ? alturaOhc(o, x) - 0.3 : F.tampaVale ? topo + VALE.alto + 0.4 : topo + 5.6;
  const ponta: Ponto3 = [x, y + 1.4, z];
  add(cil3([x, y - 1.2, z], ponta, 1.5, "aluminio", { cat: "tampa", grupo: "respiroTampa" }));

  const lata = oleoGeo(id, b).catch;
  const m: MarcasSolido = { grupo: "mangRespiro" };
  // On a transverse engine the hose is laid over the solids already in P, so anything it must
  // clear has to be added earlier.
  if (arr.transv) {
    const entra = baia.noMotor([lata.topo[0] + 0.65 * lata.r, lata.topo[1] + 2.3, lata.topo[2]]);
    mangueira3(add, porCimaDeTudo(P, ponta, entra), 1.05, "borracha", m, 3);
    return;
  }
  const c = baia.noMotor(lata.topo);
  // The hose enters the can from the engine's side; equal x falls back to 1, since 0 would put the
  // end inside the can.
  const lado = Math.sign(ponta[0] - c[0]) || 1;
  const entra = vA(c, [lado * (lata.r + 1.3), -3, 0]);
  const caminho: Ponto3[] = [
    ponta,
    vA(ponta, [0, 1.6, -1.6]),
    [0.7 * x + 0.3 * entra[0], topo + 1.5, -L - 3.8],
    vA(entra, [4.5 * lado, 0.6, 0]),
    entra,
  ];
  mangueira3(add, caminho, 1.05, "borracha", m, 4);
}

/** A hose that lies over whatever stands between its two ends. */
function porCimaDeTudo(P: readonly Solido[], de: Ponto3, ate: Ponto3): Ponto3[] {
  const [sobe, desce] = [vA(de, [0, 2.4, 0]), vA(ate, [0, 3, 0])];
  const noCaminho = (p: Solido, eixo: 0 | 2, v: number): boolean => {
    const [min, max] = extremos3(p, eixo);
    // The margin of 1.5 is wider than the hose's radius of 1.05, so solids it would only brush
    // count as well.
    return v > min - 1.5 && v < max + 1.5;
  };
  const meio = [0.2, 0.4, 0.6, 0.8].map((k): Ponto3 => {
    const [x, y, z] = lerp3(sobe, desce, k);
    // Only solids under this point in both x and z matter. Adding 1.6 lifts the centre line by
    // more than the hose's radius, so it rests on them without sinking in.
    return [x, topoDe3(P, (p) => noCaminho(p, 0, x) && noCaminho(p, 2, z), y) + 1.6, z];
  });
  return [de, sobe, ...meio, desce, ate];
}

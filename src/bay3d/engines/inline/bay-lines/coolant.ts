/*
 * Lays the cooling water circuit and the heater hoses. The engine's layout first decides where the
 * outlet and pump necks stand; those are drawn, and then either plugged, given short loose hoses
 * or joined to the radiator. Routes are built in engine coordinates, so points known in the bay go
 * through baia.noMotor before they join a path. The route helpers test the same conditions as the
 * neck helpers, and the two must stay in step or a hose will leave its neck in the wrong
 * direction.
 */
import { radiadorGeo, mangueira3 } from "../../../bay/cooling";
import {
  cil3,
  curva3,
  type MarcasSolido,
  padCorneta3,
  padDentes,
  type Padrao3,
  type Ponto3,
  segue3,
  vA,
  vN,
  vS,
} from "../../../renderer";
import type { ObraLinha } from "../inline-build";

const COFRE: MarcasSolido = { cat: "cofre" };
const SAIDA: MarcasSolido = { ...COFRE, grupo: "saidaAgua" };
const BOMBA: MarcasSolido = { ...COFRE, grupo: "bombaAgua" };
const SEIS = padDentes(6, 1);
const FLANGE = padDentes(4, 1);

/** A neck on the engine: where it grows from, and where its hose begins. */
interface Bocal {
  de: Ponto3;
  ate: Ponto3;
}

/** Cooling water between the engine and its radiator. */
export function aguaDoMotor(o: ObraLinha): void {
  const { id, b, arr, OL } = o;
  // A rear engine returns before any neck is made, so the thermostat, the pump and the plugs below
  // never apply to it.
  if (arr?.tras) {
    aguaAtras(o);
    return;
  }
  const saida = arr?.transv ? saidaTransversal(o) : saidaLongitudinal(o);
  const bomba = arr?.transv ? entradaTransversal(o) : entradaLongitudinal(o);
  termostato(o, saida);
  o.add(cil3(bomba.de, bomba.meio, 3.1, "aluminioF", BOMBA), cil3(bomba.meio, bomba.ate, 2.3, "aluminioF", BOMBA));
  // This test precedes the one for a missing arr, so an engine outside a car that also has no
  // radiator gets plugs, not loose hoses.
  if (OL.semRad) {
    tampao(o, saida.ate, vN(vS(saida.ate, saida.de)), 2.7);
    tampao(o, bomba.ate, [0.4 * Math.sign(bomba.ate[0]), 0, 0.6], 2.6);
    return;
  }
  // Without arr there is no radiator to reach, so this has to return before the radiator geometry
  // and baia are used.
  if (!arr) {
    mangueiraSolta(o, saida.ate, vN(vS(saida.ate, saida.de)), "mangCima");
    mangueiraSolta(o, bomba.ate, vN(vS(bomba.ate, bomba.meio)), "mangBaixo");
    return;
  }
  const { bocalC, bocalB } = radiadorGeo(id, b);
  const { noMotor } = o.baia;
  mangueiraDeCima(o, saida.ate, bocalC);
  // The two hoses take their radiator end differently: the upper one receives the bay point and
  // converts it itself, the lower one expects it converted already.
  mangueiraDeBaixo(o, noMotor(bocalB), bomba.ate);
}

/** What stays on an engine that was taken out: a short hose with an open end. */
function mangueiraSolta({ add, OL }: ObraLinha, de: Ponto3, d: Ponto3, grupo: string): void {
  const curva = segue3(de, d, 4.5);
  // After 4.5 straight out of the neck the hose drops 4.4 and moves 3.2 forward, keeping 0.8 of
  // its sideways direction, so it hangs instead of sticking out.
  const fim = vA(curva, [0.8 * d[0], -4.4, 3.2]);
  const m: MarcasSolido = { ...COFRE, mangueira: true, grupo };
  mangueira3(add, [de, curva, fim], 2.2, OL.matMang, { grupo }, 3);
  // The mouth is a separate piece of radius 2.4 on a hose of 2.2, so that it covers the hose's
  // end.
  const ponta = segue3(fim, vN(vS(fim, curva)), 2.3);
  add(cil3(fim, ponta, 2.4, OL.matMang, { ...m, pat: padCorneta3 }));
}

/** A rear engine's radiator sits elsewhere: its hoses go down and forward under the car. */
function aguaAtras({ add, L, topo }: ObraLinha): void {
  const cano = (pontos: readonly Ponto3[]) => add(curva3(pontos, 1.8, "borracha", COFRE, 3));
  cano([
    [-5, topo - 3, L - 1],
    [-10, topo - 1, L + 3],
    [-16, topo - 12, L + 1],
    [-18, -40, L - 4],
  ]);
  cano([
    [4, -28, L - 2],
    [8, -31, L + 2],
    [13, -36, L - 1],
    [14, -44, L - 4],
  ]);
}

function termostato({ add, F, arr }: ObraLinha, { de, ate }: Bocal): void {
  const r = F.mangCima && !arr?.transv ? 2.6 : 2.4;
  // Gives the point at fraction k of the neck; the flange fills the stretch from 0.1 to 0.3, close
  // to the engine.
  const em = (k: number): Ponto3 => vA(de, [k * (ate[0] - de[0]), k * (ate[1] - de[1]), k * (ate[2] - de[2])]);
  add(cil3(de, ate, r, "aluminioF", SAIDA), cil3(em(0.1), em(0.3), 3.1, "aluminioF", { ...SAIDA, pat: FLANGE }));
}

const tampao = ({ add }: ObraLinha, p: Ponto3, d: Ponto3, r: number): void =>
  add(cil3(p, segue3(p, vN(d), 0.7), r, "anod:#c8201a", { ...COFRE, pat: SEIS }));

/** x of an outlet that stands beside the camshaft pulleys. */
export const xSai = ({ hw, cmd, rCam }: ObraLinha): number =>
  Math.max(hw - 1.2, Math.abs(cmd[cmd.length - 1][0]) + rCam + 2.5);

const ladoTransv = ({ ladoE }: ObraLinha): -1 | 1 => (ladoE > 0 ? -1 : 1);

/**
 * Without borbTras the outlet leaves the -z end of the engine; with it, the +z end on the side
 * opposite ladoE. rotaTransversal splits on the same two facts.
 */
function saidaTransversal(o: ObraLinha): Bocal {
  const { b, F, L, hw, topo } = o;
  const s = ladoTransv(o);
  if (!F.borbTras) {
    const [x, y] = [hw - 4.5, 0.36 * topo];
    return { de: [x, y, -L + 0.4], ate: [x, y, -L - 2.8] };
  }
  const y = topo - 3.2;
  // An unset polias counts as "serie". Other pulleys fall through to xSai, which keeps the outlet
  // clear of them.
  if (F.capaLarga && (!b.polias || b.polias === "serie")) {
    return { de: [s * (hw - 1.2), y, L - 1.2], ate: [s * (hw + 3.6), y, L + 0.6] };
  }
  const x = xSai(o);
  return { de: [s * x, y, L - 0.4], ate: [s * (x + 3), y, L + 2.6] };
}

/**
 * The outlet goes to the radiator's side sW. Heads with neither cross flow nor twin camshafts let
 * the water out sideways between the first two cylinders; the others let it out near the front
 * end.
 */
function saidaLongitudinal(o: ObraLinha): Bocal {
  const { id, b, F, L, hw, topo, cruzFluxo, dohc, zc } = o;
  const { sW } = radiadorGeo(id, b);
  if (F.mangCima) {
    return { de: [sW * (hw - 1.5), topo - 1.6, L - 3.4], ate: [sW * (hw + 2.6), topo + 1.2, L - 2.6] };
  }
  const y = topo - 3.2;
  if (!cruzFluxo && !dohc) {
    const z = (zc(0) + zc(1)) / 2;
    return { de: [sW * (hw - 0.4), topo - 3.8, z], ate: [sW * (hw + 2.6), topo - 3.8, z] };
  }
  const x = xSai(o);
  return { de: [sW * x, y, L - 0.4], ate: [sW * (x + 3), y, L + 2.6] };
}

/**
 * The pump has a wide body from de to meio and a narrower neck from meio to ate, so a loose hose
 * must follow the direction of the second part.
 */
interface BocalBomba extends Bocal {
  meio: Ponto3;
}

/** The compressor leaves no room beside the crankshaft: the pump sits high on the chain case. */
const bombaAlta = ({ F, arr }: ObraLinha): boolean => !!F.compressorAr && !!arr?.transv;

function entradaTransversal(o: ObraLinha): BocalBomba {
  const { L, bw } = o;
  if (bombaAlta(o)) {
    return { de: [bw - 5, -8, L + 4.1], meio: [bw - 5, -8, L + 6.2], ate: [bw - 1.2, -9.6, L + 8.4] };
  }
  return { de: [10, -27, L - 3.4], meio: [10, -27, L + 0.4], ate: [12.6, -27.6, L + 2.8] };
}

/**
 * Same necks as the low transverse pump, mirrored by sW so that the inlet faces the radiator's
 * side.
 */
function entradaLongitudinal({ id, b, L }: ObraLinha): BocalBomba {
  const { sW } = radiadorGeo(id, b);
  return { de: [10 * sW, -27, L - 3.4], meio: [10 * sW, -27, L + 0.4], ate: [12.6 * sW, -27.6, L + 2.8] };
}

const foles: Padrao3 = (h) => (Math.floor(h.y * 3) % 2 ? -1 : 0);

function mangueiraDeCima(o: ObraLinha, sai: Ponto3, bocal: Ponto3): void {
  const { id, b, add, F, arr, OL, baia } = o;
  const transv = !!arr?.transv;
  const grossa = !!F.mangCima && !transv;
  const { sW } = radiadorGeo(id, b);
  // These last points are in bay coordinates and lie above the neck, so the hose comes down onto
  // it; they are converted only when the path is joined together.
  const chega: Ponto3[] = transv
    ? [vA(bocal, [-5.2, 4.6, 1.5 * (sai[2] > 0 ? -1 : 1)]), vA(bocal, [-0.9, 3.6, 0]), bocal]
    : [vA(bocal, [0, 4.7, -4.9]), vA(bocal, [0, 3.6, -0.9]), bocal];
  const caminho = [sai, ...(transv ? rotaTransversal(o) : rotaLongitudinal(o, sW, baia.noMotor(bocal)))];
  const m: MarcasSolido = { grupo: "mangCima" };
  // The bellows pattern is only for the thick hose in plain rubber; any other hose material keeps
  // its own look.
  if (grossa && OL.matMang === "borracha") m.pat = foles;
  mangueira3(add, [...caminho, ...chega.map(baia.noMotor)], grossa ? 2.6 : 2.2, OL.matMang, m, 4);
}

function rotaTransversal(o: ObraLinha): Ponto3[] {
  const { F, L, hw, topo } = o;
  if (!F.borbTras) {
    return [
      [hw - 1.5, 0.36 * topo - 0.6, -L - 6.6],
      [hw + 7, 4.6, -L - 4],
    ];
  }
  // An outlet on the positive side drops straight down that side. One on the negative side has to
  // cross in front of the engine, above topo, before it can descend.
  if (ladoTransv(o) > 0) {
    return [
      [hw + 6, topo - 3.8, L + 3.6],
      [hw + 10, 5, L - 1],
    ];
  }
  // A front cover deeper than the default 1.4 pushes the crossing forward: capaZ 2.4 gives z 1.5,
  // while an unset capaZ gives 0.
  const z = 1.5 * ((F.capaZ ?? 1.4) - 1.4);
  return [
    [-(hw + 2.5), topo + 0.6, L + 6.5 + z],
    [-2, topo + 0.8, L + 9.3 + z],
    [hw + 4, topo - 2, L + 8 + z],
  ];
}

/**
 * Here C is the radiator neck already in engine coordinates, so it can be averaged with engine
 * points.
 */
function rotaLongitudinal({ F, L, hw, topo, cruzFluxo, dohc, frenteAlta }: ObraLinha, s: -1 | 1, C: Ponto3): Ponto3[] {
  if (F.mangCima) {
    return frenteAlta
      ? [
          [s * (hw + 1.4), topo + 5.2, L + 1.6],
          [0.6 * s * hw + 0.4 * C[0], 6.5, (L + C[2]) / 2],
        ]
      : [
          [s * (hw + 5.8), topo + 2.2, L + 0.6],
          [(s * (hw + 5.8) + C[0]) / 2, 6.5, (L + C[2]) / 2],
        ];
  }
  if (!cruzFluxo && !dohc) {
    return [
      [s * (hw + 8.5), topo - 5.4, 0.2 * L],
      [s * (hw + 11), 2, L - 7],
    ];
  }
  // The bend stays at least 7 behind the radiator neck: with L 25 and the neck at z 30 it lies at
  // 23, not at 30.5.
  return [[s * (hw + 4.6), topo - 3.6, Math.min(L + 5.5, C[2] - 7)]];
}

function mangueiraDeBaixo(o: ObraLinha, B: Ponto3, bomba: Ponto3): void {
  const { add, arr, OL, L } = o;
  const transv = !!arr?.transv;
  const alta = bombaAlta(o);
  // Side on which the pump lies as seen from the radiator; equal x would give 0, so 1 is used to
  // keep the hose leaving sideways.
  const lado = Math.sign(bomba[0] - B[0]) || 1;
  const sai = transv ? vA(B, [0, -1.2, 0]) : vA(B, [lado, -1.2, -3.5]);
  // Across the car is along the engine when it sits across.
  const perto = transv ? vA(sai, [-3.5, 0, 0.6]) : sai;
  // When the two ends lie on opposite sides of the engine, as with x -12 and 12.6, the hose has to
  // pass under it and sinks to -36.8.
  const fundo = !transv && B[0] * bomba[0] < 0 ? -36.8 : -29.5;
  // Point at fraction k between the radiator and the pump, with its height given apart because the
  // hose sags below both ends.
  const meio = (k: number, y: number): Ponto3 => [
    B[0] + k * (bomba[0] - B[0]),
    y,
    B[2] + k * (bomba[2] - B[2]) + (transv ? 0 : -1),
  ];
  // The high pump is reached in front of the engine, at L + 9 or more, instead of from underneath.
  const rota: Ponto3[] = alta
    ? [
        [B[0] + 0.45 * (bomba[0] - B[0]), -21, L + 9],
        [bomba[0] + 3.8, -12, L + 9.6],
      ]
    : [meio(0.5, fundo), vA(bomba, [0.6 * Math.sign(bomba[0]), -0.4, 2.6])];
  mangueira3(add, [B, perto, ...rota, bomba], 2.2, OL.matMang, { grupo: "mangBaixo" }, 4);
  if (OL.bombaAgua === "eletrica") {
    bombaEletrica(o, alta ? [B[0] + 0.45 * (bomba[0] - B[0]), -21, L + 9] : meio(0.5, -29.5));
  }
}

/** The electric pump in the lower hose. */
function bombaEletrica({ add }: ObraLinha, c: Ponto3): void {
  const m: MarcasSolido = { ...COFRE, grupo: "bombaEletrica" };
  const alto = vA(c, [0, 4.2, 0]);
  add(
    cil3(vA(c, [-2.6, 0, 0]), vA(c, [2.6, 0, 0]), 3.3, "preto", { ...m, pat: padDentes(8, 1) }),
    cil3(c, alto, 2.5, "aluminioF", m),
    curva3([alto, vA(alto, [1.4, 5, -1]), vA(alto, [4, 10, -3])], 0.4, "vermelho", m, 2),
  );
}

/** Heater hoses between the back of the head and the firewall. */
export function aquecimento(o: ObraLinha): void {
  const { add, id, b, arr, L, hw, topo, OL, baia } = o;
  // Only a lengthwise front engine that is in a car and has a radiator gets heater hoses.
  if (!arr || arr.transv || arr.tras || OL.semRad) return;
  const { sW } = radiadorGeo(id, b);
  const m: MarcasSolido = { ...COFRE, grupo: "aquec" };
  for (const k of [0, 1]) {
    // k 0 is the outer pair and k 1 the inner: with hw 14 the head nipples stand at 11 and 7.8,
    // those of the wall at 12.5 and 9.5.
    const de: Ponto3 = [sW * (hw - 3 - 3.2 * k), topo - 3.4 - 0.9 * k, -L + 0.4];
    const ponta = vA(de, [0, 0, -1.9]);
    // The outer nipple of the head goes to the outer one of the wall: the hoses don't cross.
    const parede = baia.noMotor([sW * (12.5 - 3 * k), 11.4 - 2.4 * k, baia.Zt]);
    const bico = vA(parede, [0, 0, 1.4]);
    add(cil3(de, ponta, 0.95, "aluminio", m), cil3(parede, bico, 0.95, "aluminio", m));
    // The two middle points continue each nipple along z, so the hose bends only between them and
    // not at the joints.
    const caminho = [ponta, vA(ponta, [0, 0.2, -2.7]), vA(bico, [0, 0.2, 3]), bico];
    mangueira3(add, caminho, 0.8, OL.matMang, { grupo: "mangAquec" }, 3);
  }
}

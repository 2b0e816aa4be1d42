/*
 * Draws a distributor in one of three places, with its housing, its cap and a lead for each
 * cylinder. In all three a loop sets a tower on the cap at the angle from anguloCabo, then bends a
 * lead through hand-set points to the plug, with small steps by index so that the leads do not
 * coincide. distribuidorDaFrente also leaves the middle of its cap in o.centroDist, which the coil
 * on the wing needs later.
 */
import {
  baseCil,
  caixa3,
  cil3,
  curva3,
  type MarcasSolido,
  type Ponto3,
  segue3,
  vA,
  vM,
  vN,
  vS,
} from "../../../renderer";
import { rampaOhc } from "../covers/ridged-cover";
import type { ObraLinha } from "../inline-build";
import { anguloCabo, CABO, cachimbo, corDoCabo, IGN, tampaDaVela, velaDe } from "./plugs";

const DIST: MarcasSolido = { ...IGN, grupo: "dist" };

/** At the front of the head, leaning outwards: the leads cross the camshaft housing to the plugs on the other side. */
export function distribuidorDaFrente(o: ObraLinha): void {
  const { add, L, hw, topo, ncil, sv } = o;
  const cor = corDoCabo(o);
  const z = L - 2.6;
  // Measures outwards from the side of the head opposite the plugs and upwards from its top, so
  // one pair of numbers serves both values of sv.
  const fora = (x: number, y: number): Ponto3 => [-sv * (hw + x), topo + y, z];
  const [pe, colo, tampa] = [fora(0.6, -6.5), fora(3.1, -0.6), fora(4.4, 2.4)];
  const eixo = vN(vS(tampa, colo));
  const centro = segue3(tampa, eixo, 1.3);
  const corpo = cil3(colo, tampa, 3.5, "preto", DIST);
  // The cap leans, so its towers circle in the cylinder's own base and not in a plane of the
  // engine.
  const { u, v } = baseCil(corpo);
  add(cil3(pe, colo, 2.4, "aluminioF", DIST), corpo, cil3(tampa, centro, 0.9, "preto", DIST));
  o.centroDist = centro;

  const r = rampaOhc(o, sv);
  const crista = topo + 8;
  for (let i = 0; i < ncil; i++) {
    const a = anguloCabo(i, ncil) + 0.6;
    const torre = vA(tampa, vA(vM(u, 2.1 * Math.cos(a)), vM(v, 2.1 * Math.sin(a))));
    const sai = segue3(torre, eixo, 1.1);
    const vela = velaDe(o, i);
    const ponta = cachimbo(o, vela);
    // Crossing places on the camshaft housing, 1.25 apart, with the last cylinder's foremost. For
    // four cylinders and L 23 they lie at 14.85, 16.1, 17.35 and 18.6.
    const zx = L - 4.4 - 1.25 * (ncil - 1 - i);
    const y = crista + 0.15 * i;
    const f = 0.06 + 0.1 * i;
    // A further bend on the slope, used only if the plug lies well behind the crossing. With six
    // cylinders and L 23 the last plug is at 15.83, which leaves 18.6 - 18.43 = 0.17, and the lead
    // goes straight down.
    const atras: Ponto3[] = zx - (vela[2] + 2.6) > 1.6 ? [r.em(f, 0.9, vela[2] + 2.6)] : [];
    const fio: Ponto3[] = [
      sai,
      segue3(sai, eixo, 1.4),
      [-2.2 * sv, y, zx],
      [1.4 * sv, y, zx - 0.3],
      ...atras,
      r.em(1.04, 1, vela[2]),
      ponta,
    ];
    add(cil3(torre, sai, 0.8, "preto", DIST), curva3(fio, 0.6, cor, CABO, 3));
  }
}

/** Lying behind the head, driven by the camshaft. */
export function distribuidorDeitado(o: ObraLinha): void {
  const { add, F, L, hw, tw, topo, ncil, sv, xe, ladoE } = o;
  const cor = corDoCabo(o);
  const [x, y] = F.dist === "horizE" ? [6.5 * ladoE, topo - 1] : [0, topo - 2];
  const z0 = -L - 0.2;
  add(
    cil3([x, y, -L + 0.4], [x, y, z0 - 4.6], 2.8, "aluminioF", DIST),
    cil3([x, y, z0 - 4.6], [x, y, z0 - 8], 4.2, "preto", DIST),
  );
  if (xe) {
    add(
      caixa3([0, topo + 5.1, 0.6], [2.5, 1, L - 6.6], "plastico", IGN),
      caixa3([0, topo + 6.2, 0.22 * L], [1.7, 0.2, 3.4], "cromo", IGN),
    );
  }
  for (let i = 0; i < ncil; i++) {
    const a = anguloCabo(i, ncil);
    const [cx, cy] = [x + 2.6 * Math.cos(a), y + 2.6 * Math.sin(a)];
    const sai: Ponto3 = [cx, cy, z0 - 8.4];
    add(cil3([cx, cy, z0 - 8], [cx, cy, z0 - 9], 0.8, "preto", DIST));
    // These leads end under the plastic cover, whose rear edge is at -L + 7.2, so neither a boot
    // nor a path to the plug is drawn.
    if (xe) {
      const fio: Ponto3[] = [
        sai,
        [cx, cy + 1.5, z0 - 10.2],
        [0.5 * cx, topo + 7 + 0.5 * i, -L - 4],
        [-1.2 + 0.8 * i, topo + 6.4, -L + 2],
        [-1.2 + 0.8 * i, topo + 5.4, -L + 7.8],
      ];
      add(curva3(fio, 0.6, cor, CABO, 3));
      continue;
    }
    const vela = velaDe(o, i);
    const ponta = cachimbo(o, vela);
    const alto = topo + 8 + 0.7 * i;
    const lado = sv * (tw + 1 + 0.3 * i);
    // The optional bend is for plugs more than 12 ahead of the rear end. For a nearer plug it
    // would fall close to or behind the bend at -L + 3 and fold the lead back.
    const fio: Ponto3[] = [
      sai,
      [cx + 0.6 * sv, cy + 2, z0 - 10],
      [0.6 * lado, alto, -L - 2.5],
      [lado, alto, -L + 3],
      ...(vela[2] > -L + 12 ? [[lado, alto - 0.6, vela[2] - 5] as const] : []),
      [sv * (hw + 1.5), topo + 2, vela[2]],
      ponta,
    ];
    add(curva3(fio, 0.65, cor, CABO, 3));
  }
}

/** Upright, beside the block or behind the head. */
export function distribuidorEmPe(o: ObraLinha): void {
  const { add, F, L, hw, topo, ncil, sv, dohc, ladoE } = o;
  const cor = corDoCabo(o);
  const noBloco = F.dist === "bloco";
  // On the block it stands on the side away from ladoE; otherwise behind the head, 4 beyond its
  // rear end.
  const [x, y, z]: Ponto3 = noBloco ? [-ladoE * (hw + 3), -4, F.distZ ?? 0] : [sv * (hw - 4), topo + 2, -L - 4];
  add(
    cil3([x, y - 6, z], [x, y + 1, z], 2.8, "aluminioF", DIST),
    cil3([x, y + 1, z], [x, y + 4.2, z], 4.2, "preto", DIST),
  );
  for (let i = 0; i < ncil; i++) {
    const a = anguloCabo(i, ncil);
    const [cx, cz] = [x + 2.6 * Math.cos(a), z + 2.6 * Math.sin(a)];
    const vela = velaDe(o, i);
    const alto = topo + 9 + i;
    const torre: Ponto3 = [cx, y + 5.2, cz];
    add(cil3([cx, y + 4.2, cz], torre, 0.8, "preto", DIST));
    const chega: Ponto3 = dohc ? vA(vela, [-1.2 * ladoE, 4.6, 0]) : vA(vela, [2 * sv, 4, 0]);
    const ponta = dohc ? tampaDaVela(o, vela, cor) : cachimbo(o, vela);
    // The middle points are blends of tower and plug: 0.15 and then 0.55 of the way along z, and
    // two thirds of the way across at the top. The lead so keeps its shape wherever the
    // distributor stands.
    const fio: Ponto3[] = [
      torre,
      [cx + 0.3 * (x < 0 ? -1 : 1), 0.6 * alto, cz + 0.15 * (vela[2] - cz)],
      [(cx + 2 * chega[0]) / 3, alto, cz + 0.55 * (vela[2] - cz)],
      chega,
      ponta,
    ];
    add(curva3(fio, 0.65, cor, CABO, 3));
  }
}

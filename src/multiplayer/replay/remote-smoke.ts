import { clamp } from "../../core";
import { K, OPC } from "../../platform";
import { CHAO_LA, type Fumaca, flutua, recuoNaFaixa } from "../../race";
import { PPM } from "../../shell";
import { leve } from "./frame-time";
import type { FormaDoCarro } from "./remote-shape";
import { F } from "./flags";
import type { NoQuadro, Traco } from "./track";

/** Most puffs of one car, and on a slow device. */
const MAXIMO = { normal: 90, leve: 30 };

const entre = (de: number, ate: number): number => de + (ate - de) * Math.random();
const dentro = ([de, ate]: readonly [number, number]): number => entre(de, ate);

/** How smoke leaves the tyres: puffs a second, then the bounds of each draw; px and s. */
const JEITO = {
  burnout: { taxa: 40, rMax: [18, 34], vida: [2, 3.4], leva: 0.6, vento: [45, 105], sobe: [6, 26] },
  passada: { taxa: 30, rMax: [12, 24], vida: [1, 1.7], leva: 0.15, vento: [20, 50], sobe: [6, 16] },
} as const;

function doPneu(e: NoQuadro, { larg, wcx, wr }: FormaDoCarro, fu: number): Fumaca {
  const { rMax, vida, leva, vento, sobe } = e.f & F.burn ? JEITO.burnout : JEITO.passada;
  return {
    x: e.x + recuoNaFaixa(larg, { cx: wcx - 0.7 * wr + entre(-5, 5) }),
    y: CHAO_LA - 2 - entre(0, 5),
    r: entre(4, 8),
    rMax: dentro(rMax),
    a: Math.min(1, 0.55 + 0.4 * fu),
    vida: dentro(vida),
    t: 0,
    vx: leva * e.vs - dentro(vento) / PPM,
    vy: -dentro(sobe),
    tom: Math.random(),
    cor: "",
  };
}

function doDiesel(e: NoQuadro, { larg, pE }: FormaDoCarro, chao: number): Fumaca {
  const { x, y, ang } = pE!;
  return {
    x: e.x + recuoNaFaixa(larg, { cx: x / K + entre(-2, 2) }),
    y: CHAO_LA - chao + y / K + entre(-1.5, 1.5),
    r: entre(5, 9),
    rMax: 18 + entre(0, 16) * (0.5 + e.fd),
    a: 1.6,
    vida: entre(1.2, 2.2),
    t: 0,
    vx: 0.15 * e.vs + (Math.cos(ang) * entre(18, 40)) / PPM,
    vy: 16 * Math.sin(ang) - 8 - entre(0, 14),
    tom: Math.random(),
    cor: "diesel",
  };
}

/** Lets out as many puffs as the time asks for; what is left of one stays for the next frame. */
function solta(T: Traco, resto: "acum" | "acumD", quantos: number, faz: () => Fumaca): void {
  T[resto] += quantos * (leve ? 0.5 : 1);
  for (; T[resto] >= 1; T[resto]--) T.fum.push(faz());
}

function envelhece(T: Traco, dt: number): void {
  flutua(T.fum, dt);
  T.fum = T.fum.filter((p) => p.t < p.vida).slice(-(leve ? MAXIMO.leve : MAXIMO.normal));
}

/** One frame of what a remote car's tyres and diesel leave in the air; `chao` is the ground line of its art. */
export function passoFumaca(T: Traco, e: NoQuadro, geo: FormaDoCarro, chao: number): void {
  const agora = performance.now();
  const dt = T.extT ? clamp((agora - T.extT) / 1000, 0, 0.1) : 0;
  T.extT = agora;
  if (OPC.fumaca && dt > 0) {
    const noBurnout = (e.f & F.burn) !== 0;
    const fu = clamp(e.fu, 0, 1);
    const { taxa } = noBurnout ? JEITO.burnout : JEITO.passada;
    if (fu > 0.05) solta(T, "acum", dt * taxa * fu, () => doPneu(e, geo, fu));
    if (e.fd > 0.08 && !noBurnout && geo.pE) solta(T, "acumD", dt * 70 * e.fd, () => doDiesel(e, geo, chao));
  }
  envelhece(T, dt);
}

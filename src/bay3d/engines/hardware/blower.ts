/*
 * Builds a supercharger case with its belt drive and, on request, its intake. The case is stacked
 * up from the underside given in `base`, and its front lies towards +z, where snout, pulleys and
 * belt follow. Body, straps and pulley sizes depend on `T`, while the intake is chosen by the
 * caller's flags. The intake comes last because it stands on the finished top, and its height is
 * what the caller gets back as `boca`.
 */
import type { Sobrealimentacao } from "../../../sim";
import { caixa3, cil3, esf3, faixa3, type MarcasSolido, type Padrao3, type Ponto3, tubo3 } from "../../renderer";
import type { Junta3 } from "../engine-build";
import { carburadoresBlower3, chapeuBlower3 } from "./blower-intake";
import type { Ponto2 } from "./belts";
import { correiaDentada3, poliaDentada3, raioPolia3 } from "./toothed-drive";

export interface LugarBlower {
  T: Pick<Sobrealimentacao, "grande" | "parafuso" | "polPad">;
  /** x and z of the case's centre, y of its underside. */
  base: Ponto3;
  /** Half width, half height and half length of the case. */
  hw: number;
  /**
   * Half the height, so the case reaches from `base[1]` up to `base[1] + 2 * hh`.
   */
  hh: number;
  hl: number;
  /** Centre of the crank pulley, and where the drive begins along z. */
  vira: readonly [number, number];
  /**
   * The snout stops 0.4 short of this.
   */
  zp: number;
  /** The engine's front, which carries the tensioner. */
  zMotor?: number;
  /** Injector hat, or two carburettors; nitromethane nozzles on the hat. */
  inj?: boolean;
  /**
   * Ignored when `inj` is set.
   */
  carb?: boolean;
  /**
   * Has no effect without `inj`.
   */
  nm?: boolean;
}

/**
 * `face` is the axis that the face looks along. Top and bottom get a dark strip 2.4 wide down the
 * middle and a lighter margin of 1.2 at each side; the flanks get horizontal bands.
 */
const caixaDeLobos: Padrao3 = (h, p) => {
  if (p.t !== "box") return 0;
  const [x, y] = h.l;
  if (h.face === 1) return Math.abs(x) < 1.2 ? -2 : Math.abs(x) > p.h[0] - 1.2 ? 1 : 0;
  return h.face === 0 && faixa3(y, 2.2) ? -1 : 0;
};
/** Nine bands, the first of every three darker. */
const rotorDeParafuso: Padrao3 = (h) => (!h.cap && Math.floor(h.y * 9) % 3 === 0 ? -1 : 0);
/**
 * `y` runs from 0 to 1 along the cylinder, so the groove covers 0.24 to 0.36 of the snout.
 */
const sulcoNoBico: Padrao3 = (h) => (!h.cap && Math.abs(h.y - 0.3) < 0.06 ? -2 : 0);
/**
 * Takes the two coordinates that lie in the face; their sum makes the stripes diagonal on
 * whichever face is hit.
 */
const tecido: Padrao3 = (h) => {
  const [u, v] = h.face === 0 ? [h.l[1], h.l[2]] : h.face === 1 ? [h.l[0], h.l[2]] : [h.l[0], h.l[1]];
  return faixa3(u + v, 0.9) ? -1 : 0;
};

/** Returns the top of the case, the top of the intake, and `zp`. */
export function blowerDet3(add: Junta3, o: LugarBlower): { top: number; boca: number; zp: number } {
  const { T, base, hw, hh, hl, zp } = o;
  const [x, y0, z] = base;
  // With an underside at 20 and `hh` of 6, the centre is at 26 and the top at 32.
  const [yc, top, zF] = [y0 + hh, y0 + 2 * hh, z + hl];
  const cat = "turbo";

  // A dark foot that fills the 2 units below the underside.
  add(caixa3([x, y0 - 1, z], [0.92 * hw, 1, hl - 0.5], "preto", { cat }));
  corpo(add, o, yc);
  // End plates overlap the body by 0.15, since the body stops 1.2 short of `hl`, and stand 0.15
  // proud of it.
  const tampa = (zz: number, grupo: string) =>
    add(caixa3([x, yc, zz], [hw + 0.8, hh + 0.5, 0.75], "cromo", { cat, grupo }));
  tampa(zF - 0.6, "blwF");
  tampa(z - hl + 0.6, "blwT");
  for (let k = 0; k < 8; k++) {
    // Eight bolt heads on an ellipse, 45° apart, half sunk into the front plate.
    const a = (Math.PI * k) / 4;
    add(esf3([x + Math.cos(a) * (hw - 0.6), yc + Math.sin(a) * (hh - 0.4), zF + 0.2], 0.45, "cromo", { cat }));
  }
  // Ends 0.7 above the case, exactly where the injector hat begins.
  add(caixa3([x, top + 0.35, z], [0.74 * hw, 0.35, 0.62 * hl], "aluminioF", { cat }));
  if (T.grande) cintas(add, o, yc, top);
  acionamento(add, o, yc, zF);

  // Without an intake the mouth is the top of the case.
  let boca = top;
  if (o.inj) boca = chapeuBlower3(add, { x, top, z, hw, hl, grande: T.grande, nm: !!o.nm });
  else if (o.carb) boca = carburadoresBlower3(add, { x, top, z, hl });
  return { top, boca, zp };
}

function corpo(add: Junta3, { T, base: [x, y0, z], hw, hh, hl }: LugarBlower, yc: number): void {
  const o: MarcasSolido = { cat: "turbo", grupo: "blw" };
  if (T.parafuso) {
    // The block fills the lower three quarters of the height; the two rotor housings rise out of
    // it to 0.99 of `hh` above the centre.
    add(caixa3([x, yc - 0.25 * hh, z], [0.98 * hw, 0.75 * hh, hl - 1.2], "aluminioF", o));
    for (const s of [1, -1]) {
      const em = (zz: number): Ponto3 => [x + 0.42 * s * hw, yc + 0.15 * hh, zz];
      add(cil3(em(z - hl + 1.2), em(z + hl - 1.2), 0.84 * hh, "aluminio", { ...o, pat: rotorDeParafuso }));
    }
    return;
  }
  add(caixa3([x, yc, z], [hw, hh, hl - 1.2], "aluminio", { ...o, pat: caixaDeLobos }));
  for (const s of [1, -1]) {
    for (let k = 0; k < 4; k++) {
      // Four ribs a side, from 2 above the underside to 1 below the top: with `hh` of 6 they lie
      // at 2, 5, 8 and 11.
      const em = (zz: number): Ponto3 => [x + s * (hw + 0.15), y0 + 2 + (k * (2 * hh - 3)) / 3, zz];
      add(tubo3(em(z - hl + 3), em(z + hl - 3), 0.5, "aluminio", { ...o, grupo: "blwA" }));
    }
  }
}

/** Restraint straps, should the case burst. */
function cintas(add: Junta3, { base: [x, , z], hw, hh, hl }: LugarBlower, yc: number, top: number): void {
  const cat = "turbo";
  const o: MarcasSolido = { cat, pat: tecido };
  // Straps sit at 72% of the half length either way, each with a buckle on both flanks.
  for (const zz of [z - 0.72 * hl, z + 0.72 * hl]) {
    add(caixa3([x, top + 0.25, zz], [hw + 0.35, 0.25, 1.5], "plastico", o));
    for (const s of [1, -1]) {
      add(
        caixa3([x + s * (hw + 0.3), yc, zz], [0.25, hh + 0.2, 1.5], "plastico", o),
        caixa3([x + s * (hw + 0.6), top - 1.2, zz], [0.3, 0.9, 1.1], "cromo", { cat }),
      );
    }
  }
}

function acionamento(add: Junta3, { T, base: [x], hh, vira, zp, zMotor }: LugarBlower, yc: number, zF: number): void {
  const cat = "turbo";
  const [nBlw, nVira] = T.polPad ?? [52, 64];
  // Scales both pulleys alike, so the ratio of the default pair is kept.
  const k = T.polPad ? 1 : 0.85;
  const [r1, r2] = [raioPolia3(nBlw) * k, raioPolia3(nVira) * k];
  const larg = T.grande ? 4 : 3;
  // The driven shaft lies below the middle of the case.
  const pc = [x, yc - 0.35 * hh] as const;
  add(cil3([pc[0], pc[1], zF], [pc[0], pc[1], zp - 0.4], 3.1, "aluminio", { cat, pat: sulcoNoBico }));
  poliaDentada3(add, pc, r1, zp, larg, { cat, gira: "blw" });
  poliaDentada3(add, vira, r2, zp, larg, { cat, gira: "vira" });
  const ancora: Ponto2 = [(pc[0] + vira[0]) / 2, (pc[1] + vira[1]) / 2];
  // Compared with null because 0 is a valid position along z.
  if (zMotor != null) {
    // Behind the belt and around the pulleys of the accessory drive.
    const [ax, ay, z] = [ancora[0], ancora[1], zp - 0.65];
    // The arm reaches out towards -x and slightly down; a post then runs along z to the engine.
    const lado: Ponto3 = [ax - 7.4, ay - 1.5, z];
    add(
      tubo3([ax, ay, z], lado, 0.7, "aluminioF", { cat }),
      cil3(lado, [lado[0], lado[1], zMotor], 1.1, "aluminioF", { cat }),
    );
  }
  correiaDentada3(add, {
    ...{ c1: pc, r1, c2: vira, r2, zp, larg, cat },
    ...{ nome: "blower", nome1: "blower", rT: 2.4, defl: 2.8 },
    ancora,
  });
}

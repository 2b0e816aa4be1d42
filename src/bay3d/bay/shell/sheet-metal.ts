/*
 * Builds the painted body around a front engine in three steps that the caller runs one by one:
 * the bay itself, the front panel, and the headlights. lataria draws what spans the car and then
 * calls lateral once for each side. The front panel is either a single crossbar on two uprights or
 * a version cut open on one side. Sizes follow the bay's limits in V, and Xi keeps the towers
 * apart when the bay is narrow. The floor pattern is shared with the rear compartment.
 */
import {
  caixa3,
  cil3,
  curva3,
  esf3,
  faixa3,
  type Padrao3,
  padDentes,
  type Ponto3,
  type TrocaMat,
  tubo3,
} from "../../renderer";
import { ladoEscapeMotor } from "../../engines/family/family-rules";
import { padConduite } from "../../engines/injection-extras";
import { radiadorGeo } from "../cooling";
import { type Casca3, LADOS } from "./shell-build";

const cat = "cofre";

/** Concrete with old oil stains. */
export const padPiso: Padrao3 = (h) => {
  const [x, , z] = h.l;
  // The stains come from position alone, so they stay in place from one drawing to the next.
  // Products above 0.7 give light patches, those below -0.75 dark ones.
  const v = Math.sin(0.9 * x) * Math.sin(1.3 * z + 0.2 * x);
  return v > 0.7 ? 1 : v < -0.75 ? -1 : 0;
};

/** The body around the engine: floor, rails, firewall, cowl, fenders and radiator support. */
export function lataria({ add, V, Zm, Lz, Xi, zE, cor, ...o }: Casca3): void {
  const { X, Zt, dY } = V;
  add(caixa3([0, -48, Zm], [X, 1.5, Lz], "chao", { cat, semSombra: true, pat: padPiso }));

  const rasgos: Padrao3 = (h) => (h.face === 1 && Math.abs(h.l[0]) < 1.2 && !faixa3(h.l[2], 9, 3) ? -2 : 0);
  for (const s of LADOS) add(caixa3([s * (Xi - 19), -38, Zm + 2], [3.6, 4.5, Lz - 2], cor, { cat, pat: rasgos }));

  const furos: Padrao3 = (h) => (h.face === 1 && Math.abs(h.l[2]) < 2.2 && faixa3(h.l[0], 7) ? -1 : 0);
  add(caixa3([0, -40, zE], [X - 22, 3.2, 5], "preto", { cat, pat: furos }));
  for (const s of LADOS) {
    // The two tubes on a side start 9 apart and meet at one outer point, as a wishbone does.
    for (const dz of [-4, 5]) {
      add(tubo3([s * (X - 26), -39, zE + dz], [s * (X - 13), -35, zE], 1.5, "preto", { cat }));
    }
  }

  // sg > 0 limits the pressed ribs to the side that faces the engine.
  const estampado: Padrao3 = (h) =>
    h.face === 2 && h.sg > 0 && Math.abs(h.l[0]) < X - 14 && h.l[1] > -24 - dY / 2 && !faixa3(h.l[1], 3.2, 3) ? -1 : 0;
  // Half of dY goes to the centre and half to the half height, so the foot stays at -48 and only
  // the top rises. With dY 4 the centre is -14 and the half height 34, which gives -48 to 20.
  add(caixa3([0, -16 + dY / 2, Zt - 3], [X, 32 + dY / 2, 3], cor, { cat, pat: estampado }));

  const grade: TrocaMat = { mat: "preto" };
  const entradaDeAr: Padrao3 = (h) =>
    h.face === 1 && Math.abs(h.l[0]) < X - 10 && Math.abs(h.l[2]) < 2.5 && faixa3(h.l[0], 2.2) ? grade : 0;
  add(
    caixa3([0, 17 + dY, Zt - 9], [X, 5, 7], cor, { cat, pat: entradaDeAr }),
    tubo3([-(X - 14), 13.4 + dY, Zt - 1.4], [X - 16, 13.4 + dY, Zt - 1.4], 0.55, "cromo", { cat }),
  );
  const chicote: Ponto3[] = [
    [-(X - 13), 2, Zt + 0.8],
    [-0.45 * X, 5, Zt + 1.2],
    [0, 4, Zt + 1.1],
    [0.4 * X, 6.5, Zt + 1.3],
    [X - 26, 7, Zt + 1.3],
  ];
  add(curva3(chicote, 0.95, "plastico", { cat, pat: padConduite(9) }, 3));

  // o holds the fields that the signature does not unpack; spreading it back gives lateral a
  // complete Casca3.
  for (const s of LADOS) lateral({ add, V, Zm, Lz, Xi, zE, cor, ...o }, s);
}

const aneis: Padrao3 = (h) => {
  if (!h.cap) return faixa3(h.y, 0.2) ? -1 : 0;
  return Math.hypot(...h.rad) % 4.2 < 0.7 ? -1 : 0;
};

/** One side of the bay: inner fender, wheel arch, ledge and strut tower. */
function lateral({ add, V, Zm, Lz, Xi, zE, cor }: Casca3, s: -1 | 1): void {
  const { X, X0, kE, Zt, Zf, dY } = V;
  // The extra width of the ledge, zero when the bay is already wide enough. Added half to centre
  // and half to half width, it moves only the outer edge: with X 50 and xF 6 the ledge runs from
  // 41.4 to 56.
  const xF = Math.max(0, X0 * kE - X);
  const torre = { cat, grupo: "torre" + s };
  const [tx, tz] = [s * (Xi - 16), zE];
  // In a narrow bay the tower reaches under the ledge: its rim lies below it, and has no bolts there.
  const estreito = X < Xi;
  const topo = estreito ? 6.2 : 7.4;
  // Three bolts a third of a turn apart, about 2.09 radians, on a circle of 6.6 inside the rim of
  // 7.8.
  const parafusos = [0.5, 2.59, 4.68].map((a): Ponto3 => [tx + 6.6 * Math.cos(a), topo + 0.2, tz + 6.6 * Math.sin(a)]);
  add(
    caixa3([s * (X - 8.6), -18.5 + dY / 2, Zm], [1, 23.5 + dY / 2, Lz], cor, { cat }),
    cil3([s * (Xi - 18), -21, zE], [s * (X - 8), -21, zE], 19, cor, { cat, grupo: "roda" + s, pat: aneis }),
    caixa3([s * (X - 4.3 + xF / 2), 5.2 + dY, Zm], [4.3 + xF / 2, 1.2, Lz], cor, { cat, grupo: "aba" + s }),
    tubo3([s * (X - 8.4), 6.6 + dY, Zt + 2], [s * (X - 8.4), 6.6 + dY, Zf - 6], 0.7, "borracha", { cat }),
    cil3([tx, -8, tz], [tx, topo, tz], 7.8, cor, torre),
    cil3([tx, topo, tz], [tx, 8.4, tz], 5.6, "borracha", torre),
    cil3([tx, 8.4, tz], [tx, 10.2, tz], 2.1, "ferro", { ...torre, pat: padDentes(6, 1) }),
    parafusos.filter(([x]) => !estreito || s * x < X - 10).map((p) => esf3(p, 0.7, "cromo", torre)),
  );
}

/** The panel that carries radiator and headlights; cut open where a big turbo needs the room. */
export function painelFrontal(o: Casca3): void {
  const { add, b, V, cor } = o;
  const { X, Zf } = V;
  const z = Zf - 4;
  const xC = 0.62 * X + 2.5;
  // Zero means uncut, otherwise the value is the sign of the side to open.
  const cortado = b.lata === "cortada" ? ladoDoCorte(o) : 0;
  for (const s of LADOS) {
    if (s !== cortado) add(caixa3([s * xC, -16, z], [2.2, 15, 2.6], cor, { cat }));
  }
  if (!cortado) {
    add(caixa3([0, 0, z], [X - 2, 2.5, 4], cor, { cat }));
    return;
  }
  const c = cortado;
  const x0 = 0.58 * X + 1.4;
  // The opening is at most 12.5 wide and stops 14 short of X. For X 60 it runs from 36.2 to 46,
  // for X 70 from 42 to 54.5.
  const x1 = Math.min(X - 14, x0 + 12.5);
  const corte = { cat, grupo: "lataCorte" };
  // The ends may come in either order, as they do when c is -1: the middle is their mean and the
  // half width an absolute value.
  const travessa = (a: number, e: number) =>
    add(caixa3([(a + e) / 2, 0, z], [Math.abs(e - a) / 2, 2.5, 4], cor, { cat }));
  travessa(-c * (X - 2), c * x0);
  travessa(c * x1, c * (X - 2));
  for (const [x, dentro] of [
    [x0, -1.5],
    [x1, 1.5],
  ]) {
    add(
      caixa3([c * x, 0, z], [0.4, 2.8, 4.3], "aluminioF", corte),
      caixa3([c * (x + dentro), 2.6, z], [1.5, 0.16, 4.05], "aluminioF", corte),
    );
  }
  // The brace dips under the opening to -9.8 and joins the two pieces of the crossbar.
  const reforco = [
    [x0 - 1, -2.3],
    [x0 + 0.5, -6.4],
    [x0 + 2.4, -9.8],
    [x1 - 2.4, -9.8],
    [x1 - 0.5, -6.4],
    [x1 + 1, -2.3],
  ].map(([x, y]): Ponto3 => [c * x, y, Zf - 1.8]);
  // The short upright replaces the one skipped above. It keeps the same foot at -31 but ends at
  // -14 instead of -1, under the brace.
  add(
    caixa3([c * xC, -22.5, z], [2.2, 8.5, 2.6], cor, { cat }),
    caixa3([c * xC, -13.7, z], [2.5, 0.35, 2.9], "aluminioF", corte),
    curva3(reforco, 1.2, "aluminioF", corte, 3),
  );
}

function ladoDoCorte({ id, b, fam, arr }: Casca3): -1 | 1 {
  // An engine that is not transverse is cut on its exhaust side; a transverse one on the side
  // opposite sW.
  if (!arr.transv) return ladoEscapeMotor(fam, b);
  return radiadorGeo(id, b).sW > 0 ? -1 : 1;
}

const refletor: TrocaMat = { mat: "cromo", ton: 1 };

/** The backs of the headlights. */
export function farois({ add, V: { X, Zf } }: Casca3): void {
  const pat: Padrao3 = (h) => (Math.abs(h.l[0]) < 9 && Math.abs(h.l[1]) < 3.6 ? refletor : 0);
  for (const s of LADOS) {
    const x = s * (X - 15);
    // Lamp, housing and cap meet end to end: the lamp's back is at Zf - 1, where the housing
    // starts.
    add(
      caixa3([x, -6, Zf + 1.5], [13, 6, 2.5], "vidro", { cat, pat }),
      cil3([x, -5, Zf - 1], [x, -5, Zf - 5.5], 5.6, "plastico", { cat }),
      cil3([x, -5, Zf - 5.5], [x, -5, Zf - 6.6], 2.2, "borracha", { cat }),
    );
  }
}

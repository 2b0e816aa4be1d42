/*
 * Builds the radiator with its fans and hose necks, and the intercooler in front of it. radiador
 * draws the core first, then tanks, filler, fans and fittings, all set from one z that is 9 behind
 * V.Zf. The filler's x comes from xTampaRad, which the overflow hose also uses, so neck and hose
 * stay together. icFrontal works on its own and adds nothing when the intercooler is not at the
 * front.
 */
import { CAIXAS, caixaCambio, CARS } from "../../../catalogue";
import {
  caixa3,
  cil3,
  esf3,
  furo3,
  type MarcasSolido,
  type Padrao3,
  padDentes,
  padHelice,
  padRadiador,
  type Ponto3,
} from "../../renderer";
import { icColmeia3, icFrontalGeo, icNaFrente3, icNoMotor3, ladoIcDentro } from "../boost-pipes";
import { radiadorGeo } from "../cooling";
import { linhasNovas3, lugaresCofre3 } from "../fittings";
import { type Casca3, LADOS } from "./shell-build";

const cat = "cofre";

const ehAluminio = ({ A }: Casca3): boolean => A.radiador !== "serie";

/** x of the radiator's filler neck. */
export function xTampaRad({ id, b, xR }: Casca3): number {
  // With an intercooler on the engine the neck goes to the side opposite ladoIcDentro, otherwise
  // it follows sW. For xR 40 and side -1 it lands at -24.8.
  const lado = icNoMotor3(id, b) ? (ladoIcDentro(id, b) > 0 ? -1 : 1) : radiadorGeo(id, b).sW;
  return 0.62 * xR * lado;
}

export function radiador(o: Casca3): void {
  const { add, id, b, V, xR, A } = o;
  const z = V.Zf - 9;
  const pista = A.radiador === "pista";
  // Any choice but "serie" counts as aluminium, so "pista" gets the aluminium core and neck and
  // differs in its chrome tanks and greater depth.
  const aluminio = ehAluminio(o);
  const matTanque = pista ? "cromo" : aluminio ? "aluminio" : "preto";
  const matBocal = aluminio ? "aluminio" : "preto";
  const rad = { cat, grupo: "radiador" };
  const nucleo = aluminio ? "aluminioF" : "radiador";
  add(caixa3([0, -18, z], [xR - 3, 13.5, pista ? 2.5 : 2], nucleo, { ...rad, pat: padRadiador }));
  // The side tanks reach from xR - 3.2 to xR + 0.4 and so overlap the core, which ends at xR - 3,
  // by 0.2.
  for (const s of LADOS) add(caixa3([s * (xR - 1.4), -18, z], [1.8, 14.6, pista ? 3 : 2.6], matTanque, rad));
  const xT = xTampaRad(o);
  add(
    caixa3([0, -3.6, z], [xR - 3, 0.9, pista ? 2.7 : 2.2], matTanque, rad),
    cil3([xT, -3, z - 1], [xT, 0.6, z - 1], 1.6, matBocal, rad),
    cil3([xT, 0.6, z - 1], [xT, 2, z - 1], 2.5, "cromo", { cat, grupo: "tampaRad", pat: padDentes(10, 1) }),
  );
  ventoinhas(o, pista);
  if (linhasNovas3(o.fam, o.arr) && CAIXAS[caixaCambio(b)]?.tipo === "conv" && CARS[id]?.kind !== "fwd") {
    const { atfA, atfB } = lugaresCofre3(V.X, V.Zt, V.Zf);
    // Only the heights are taken from lugaresCofre3. The x starts at xR + 0.2, inside the side
    // tank, so the fittings follow the radiator's width.
    for (const [, y] of [atfA, atfB]) {
      add(cil3([xR + 0.2, y, z], [xR + 2.5, y, z], 0.75, "latao", { cat, grupo: "atf" }));
    }
  }
  const { bocalC, bocalB } = radiadorGeo(id, b);
  const bocal = { cat, grupo: "bocalRad" };
  // Both necks start inside the radiator and end at the points from radiadorGeo.
  add(
    cil3([bocalC[0], -2.9, bocalC[2]], bocalC, 2.3, matBocal, bocal),
    cil3([bocalB[0], bocalB[1], z - 1.8], bocalB, 2.3, matBocal, bocal),
  );
}

/** Electric fans, unless the engine drives one of its own. */
function ventoinhas({ add, V, A, T, arr }: Casca3, pista: boolean): void {
  const blower = T?.mec && T.tipo === "blower";
  // All three must hold to leave the electric fans out: with a mechanical blower they are drawn
  // even if "helice" is chosen.
  if (A.ventoinha === "helice" && !blower && arr.helice) return;
  const z = V.Zf - (pista ? 11.5 : 11);
  const marcas: MarcasSolido = { cat, grupo: "ventoinha", camada: "baia" };
  // Two fans of radius 6.6 get shrouds of half width 7.8 at 8.2 from the middle, which leaves a
  // gap of 0.8 between them. A larger radius needs wider spacing.
  const [r, xs] = A.ventoinha === "dupla" ? [6.6, [-8.2, 8.2]] : [9, [0]];
  const aro: Padrao3 = furo3((h) => (h.face === 2 && Math.hypot(h.l[0], h.l[1]) < r + 0.2 ? "furo" : 0));
  for (const x of xs) {
    const em = (dz: number): Ponto3 => [x, -20.5, z + dz];
    add(
      cil3(em(-0.2), em(-1.6), r, "preto", { ...marcas, gira: "vent", pat: padHelice(7, 0.3) }),
      cil3(em(-1.6), em(-2.6), 2.6, "plastico", marcas),
      caixa3(em(-0.5), [r + 1.2, r + 1.2, 0.3], "plastico", { ...marcas, pat: aro }),
    );
  }
}

/** The intercooler ahead of the radiator, with the necks that the charge pipes end in. */
export function icFrontal({ add, id, b }: Casca3): void {
  if (!icNaFrente3(id, b)) return;
  const { c, hL, hW, hT, rC, xt, yFundo, yBoca } = icFrontalGeo(id, b);
  // The core stands square to the car: length along x, width upright along y, thickness along z.
  // That is why c[1] + hW below is its top edge, where the brackets sit.
  icColmeia3(add, { c, eL: [1, 0, 0], eW: [0, 1, 0], eN: [0, 0, 1], hL, hW, hT, rC });
  const suporte = { cat: "ic", grupo: "icSuporte" };
  for (const k of LADOS) {
    const x = 0.55 * k * hL;
    add(
      cil3([k * xt, yFundo + 0.8, c[2]], [k * xt, yBoca, c[2]], 2.5, "aluminio", { cat: "ic", grupo: "icBoca" }),
      caixa3([x, c[1] + hW + 1.4, c[2] - 1.6], [1.1, 1.6, 0.3], "preto", suporte),
      esf3([x, c[1] + hW + 2.2, c[2] - 1.2], 0.65, "cromo", suporte),
    );
  }
}

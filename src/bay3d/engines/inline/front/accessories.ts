/*
 * Builds the pulleys at the front of the engine and the belts round them. acessorios counts its z
 * positions from o.zCapa, so that must be set before the call, and it collects each pulley in
 * laco, which correia3 then turns into a belt. The exported helpers give other builders the same
 * belt planes and fan radius, which keeps their parts in line with these. A dry sump adds a
 * second, separate loop.
 */
import { arrefDe } from "../../../../sim";
import { cil3, type MarcasSolido, padDentes, type Padrao3, padHelice, padPoliaB, padSulco } from "../../../renderer";
import { correia3, esticador3, poliaCostas3, type Polia3, type Ponto2 } from "../../hardware";
import { eixoBombaSeco } from "../block";
import type { ObraLinha } from "../inline-build";

const POLIAS: MarcasSolido = { cat: "polias" };
/**
 * The crank's centre seen from the front; both loops start here, so moving it moves the two belts
 * together.
 */
const VIRA: Ponto2 = [0, -25];

/** Where the accessory belt begins, and where the belt of a centrifugal supercharger does. */
export const sulcoAcessorios = ({ zCapa }: ObraLinha): number => zCapa + 0.12;
/**
 * Leaves room for the accessory belt's full width of 1.1 plus a gap of 0.3. With zCapa = 40 that
 * belt starts at 40.12 and this one at 41.52.
 */
export const sulcoCentrifugo = (o: ObraLinha): number => sulcoAcessorios(o) + 1.1 + 0.3;

/** Radius of the engine's own fan; 0 without one. */
export function raioHelice({ id, b, F, arr, blw }: ObraLinha): number {
  // An unset choice counts as the engine's own fan. Callers test the result for 0, so each reason
  // for having no fan must end there.
  const escolhida = arrefDe(id, b).ventoinha ?? "helice";
  return escolhida !== "helice" || blw || (arr && !arr.helice) ? 0 : (F.helice ?? 0);
}

/** Crank pulley, alternator, compressor and fan, with the belt that drives them. */
export function acessorios(o: ObraLinha): void {
  const { add, b, F, L, bw, zf, cen, polMat } = o;
  const frente = F.frenteZ ?? 0;
  const zAc = sulcoAcessorios(o);
  const z: [number, number] = [zAc - 0.2, zAc + 1.25];
  const cil = ([x, y]: Ponto2, z0: number, z1: number, r: number, mat: string, m: MarcasSolido = {}) =>
    add(cil3([x, y, z0], [x, y, z1], r, mat, { ...POLIAS, ...m }));

  const deFabrica = !b.polias || b.polias === "serie";
  // The crank pulley has to reach 0.2 past the outermost belt it carries, which is the
  // supercharger's (1.2 wide) if there is one, and it is at least 3 long.
  const zVira1 = Math.max(zf + 5, (cen ? sulcoCentrifugo(o) + 1.2 : zAc + 1.1) + 0.2);
  cil(VIRA, zf + 2, zVira1, 7, deFabrica ? "ferro" : polMat, { gira: "vira", pat: poliaVira });
  cil(VIRA, zVira1, zVira1 + 0.6, 2.2, "cromo");

  const alternador: Ponto2 = [bw, -17];
  cil(alternador, L - 8, L + 2 + frente, 6.2, "aluminioF", { pat: padDentes(16, 1) });
  cil(alternador, L + 2 + frente, z[0], 1.2, "ferro");
  cil(alternador, z[0], z[1], 3, polMat, { gira: "alt", pat: padSulco });

  // The order of the entries matters: the tensioner further down is placed between the last pulley
  // and the first, so a new pulley belongs at its place along the belt.
  const laco: Polia3[] = [{ c: VIRA, r: 7, nome: "virabrequim", z: [zf + 2, zVira1] }];
  if (F.compressorAr) {
    const c: Ponto2 = [bw + 0.6, -27.5];
    const grupo = "compressorAr";
    cil(c, L - 9, L + 1.6, 5, "aluminioF", { grupo, pat: padDentes(10, 1) });
    cil(c, L + 1.6, z[0], 1.2, "ferro", { grupo });
    cil(c, z[0], z[1], 3.6, polMat, { grupo, gira: "alt", pat: padSulco });
    laco.push({ c, r: 3.6, nome: "compressorAr", z });
  }
  laco.push({ c: alternador, r: 3, nome: "alternador", z });

  let larg = 1.1;
  const r = raioHelice(o);
  if (r) {
    const c: Ponto2 = [0, -12];
    const z0 = L + 6 + frente;
    // The hub may not reach into the fan, so it ends at z0 if that comes first, and the belt is
    // narrowed to fit. With zAc = 40 and z0 = 40.9 the width falls from 1.1 to 0.9.
    const zCubo = Math.min(z[1], z0);
    cil(c, z0, z0 + 2, r, "preto", { gira: "hel", pat: padHelice(4, 0.3) });
    cil(c, z[0], zCubo, 3.4, "aluminioF", { gira: "bag", pat: padSulco });
    cil(c, L, z0, 1.4, "ferro");
    laco.push({ c, r: 3.4, nome: "bombaAgua", z: [z[0], zCubo] });
    larg = Math.min(larg, zCubo - zAc);
  } else if (F.compressorAr) {
    // This pulley presses on the back of the belt, hence fora: true in its entry. It is needed
    // just when no fan hub closes the loop.
    const c = poliaCostas3(laco[laco.length - 1], laco[0], 0.45, 2.3, 2.2, 0.6);
    esticador3(add, c, 2.3, z[0], z[1], [c[0] + 3.2, c[1] + 1.6], { ...POLIAS, grupo: "compressorAr" });
    laco.push({ c, r: 2.3, fora: true, nome: "esticador", z });
  }
  correia3(add, laco, { zp: zAc, larg, e: 0.6, tipo: "acess", nome: "acessorios" });
  if (o.OL.carter === "seco") correiaBombaSeco(o);
}

const dentesVira = padDentes(24, 1);
/** The damper: toothed rim, rubber ring, hub. */
const poliaVira: Padrao3 = (h, p, n, q) => {
  if (!h.cap || p.t !== "cyl") return dentesVira(h, p, n, q);
  // The distance from the centre as a share of the radius, so the zones scale with the pulley. At
  // radius 7 the ring lies between 5.04 and 5.6.
  const ro = Math.hypot(h.rad[0], h.rad[1]) / p.r;
  return ro > 0.72 && ro < 0.8 ? -2 : ro > 0.9 ? 1 : padSulco(h, p, n, q);
};

/** The dry-sump pump has a belt of its own, behind the others. */
function correiaBombaSeco(o: ObraLinha): void {
  const { add, L } = o;
  const { x, y } = eixoBombaSeco(o);
  const m: MarcasSolido = { cat: "bloco", grupo: "bombaSeco" };
  const cil = ([cx, cy]: Ponto2, z0: number, z1: number, r: number, mat: string, extra: MarcasSolido = {}) =>
    add(cil3([cx, cy, z0], [cx, cy, z1], r, mat, { ...m, ...extra }));
  cil([x, y], L - 1.4, L + 0.45, 1.2, "ferro");
  cil([x, y], L + 0.45, L + 1.25, 2.6, "aluminio", { gira: "cor", pat: padPoliaB(20) });
  cil(VIRA, L + 0.45, L + 1.25, 3.4, "aluminio", { gira: "vira", pat: padPoliaB(24) });
  const z: Polia3["z"] = [L + 0.45, L + 1.25];
  const laco: Polia3[] = [
    { c: VIRA, r: 3.4, nome: "virabrequim", z },
    { c: [x, y], r: 2.6, nome: "bombaOleo", z },
  ];
  // The belt is 0.6 wide on pulleys 0.8 wide, and starting 0.1 after their rear edge centres it.
  correia3(add, laco, { zp: L + 0.55, larg: 0.6, e: 0.5, passo: 0.6, nome: "carterSeco", prim: m });
}

/*
 * Draws what closes off the front of the engine. capaDoComando first fills the gap behind the
 * cover, then hands over to exactly one cover function and passes on its result, the distance from
 * zf to the front of that cover. Depths given to disco count from zf, whereas boxes and bolts take
 * absolute positions. Pattern functions shade a face by returning a number for the point that was
 * hit, with 0 for no change.
 */
import { caixa3, cil3, esf3, type MarcasSolido, type Padrao3, type Ponto3, tamanho3 } from "../../../renderer";
import type { Ponto2 } from "../../hardware";
import type { ObraLinha } from "../inline-build";

const POLIAS: MarcasSolido = { cat: "polias" };

type Disco = (c: Ponto2, z0: number, z1: number, r: number, mat: string, m: MarcasSolido) => void;

/**
 * Takes the engine first, so that a caller then gives only the disc. The marks in m are spread
 * last and win over POLIAS.
 */
const disco =
  ({ add, zf }: ObraLinha): Disco =>
  ([x, y], z0, z1, r, mat, m) =>
    add(cil3([x, y, zf + z0], [x, y, zf + z1], r, mat, { ...POLIAS, ...m }));

const parafusos = ({ add }: ObraLinha, pontos: readonly Ponto3[], r: number): void =>
  add(pontos.map((p) => esf3(p, r, "cromo", POLIAS)));

/** What hides the camshaft drive; tells how far it stands out. */
export function capaDoComando(o: ObraLinha): number {
  costasDaCapa(o);
  const { F, acion } = o;
  // The first match wins. Gears and ohv come before the test of acion, because such an engine may
  // have a drive other than a belt and would then get the chain case.
  if (F.engrenagens) return caixaDeEngrenagens(o);
  if (F.ohv) return tampaOhv(o);
  if (acion !== "correia") return tampaCorrente(o);
  if (F.capaNervurada) return capaNervurada(o);
  if (F.tres) return capaTres(o);
  return capaComum(o);
}

/** Between the engine and its timing cover. */
function costasDaCapa({ add, F, L, bw, hw, topo, zf }: ObraLinha): void {
  // Centre and half depth of a box that reaches from L to 0.3 beyond zf. With L 23 and zf 24.5
  // that is 23.9 and 0.9, so it spans 23 to 24.8.
  const [z, h] = [(L + zf + 0.3) / 2, (zf + 0.3 - L) / 2];
  add(caixa3([0, -14, z], [bw - 4, 9, h], "preto", POLIAS));
  // Runs from y -2 up to topo - 2. An ohv engine has its camshaft in the block, so nothing needs
  // closing in front of its head.
  if (!F.ohv) add(caixa3([0, topo / 2 - 2, z], [hw - 3, topo / 2, h], "preto", POLIAS));
}

function caixaDeEngrenagens(o: ObraLinha): number {
  const { add, zf, bw } = o;
  const m: MarcasSolido = { grupo: "engrenagens" };
  add(caixa3([0, -14, zf + 0.6], [bw + 1.2, 12.5, 1.2], "aluminioF", { ...POLIAS, ...m }));
  disco(o)([0, -9], 0.6, 2.3, 7.8, "aluminioF", m);
  // Eight bolts, 45 degrees apart, on a circle of 6.6 inside the disc's radius of 7.8. Both
  // circles share the centre [0, -9] and must move together.
  const roda = Array.from({ length: 8 }, (_, k): Ponto3 => {
    const a = (Math.PI * k) / 4;
    return [6.6 * Math.cos(a), -9 + 6.6 * Math.sin(a), zf + 2.4];
  });
  parafusos(o, roda, 0.55);
  return 2.4;
}

const anelDaTampa: Padrao3 = (h, p) => {
  if (!h.cap || p.t !== "cyl") return 0;
  const ro = tamanho3(h.rad) / p.r;
  return ro > 0.88 ? 1 : ro > 0.5 && ro < 0.6 ? -1 : 0;
};

function tampaOhv(o: ObraLinha): number {
  const { add, zf } = o;
  add(caixa3([0, -16.5, zf + 0.5], [8.5, 9, 1], "preto", POLIAS));
  disco(o)([0, -9], 0.4, 1.9, 7.4, "preto", { pat: anelDaTampa });
  return 1.9;
}

/** One aluminium case from sump to head. */
function tampaCorrente(o: ObraLinha): number {
  const { add, zf, bw, hw, topo, rCam } = o;
  const m: MarcasSolido = { ...POLIAS, grupo: "tampaCorrente" };
  // A border 1.2 wide, as the half sizes of the lower box are bw - 1.6 and 16.5. It has to follow
  // when that box is resized.
  const borda: Padrao3 = (h) => (h.face === 2 && (Math.abs(h.l[0]) > bw - 2.8 || Math.abs(h.l[1]) > 15.3) ? 1 : 0);
  add(
    caixa3([0, -3, zf + 1.4], [bw - 1.6, 16.5, 1.3], "aluminioF", { ...m, pat: borda }),
    caixa3([0, topo - 1.2, zf + 1.6], [hw - 0.6, rCam + 1.2, 1.5], "aluminioF", m),
  );
  disco(o)([bw - 5, -8], 2.6, 3.4, 2.6, "aluminioF", { grupo: "tampaCorrente" });
  const lados = [-1, 1].flatMap((s) => [8, -3, -14].map((y): Ponto3 => [s * (bw - 2.6), y, zf + 2.75]));
  parafusos(o, lados, 0.55);
  return 3.4;
}

const aneisDoCubo: Padrao3 = (h, p) => {
  if (!h.cap || p.t !== "cyl") return 0;
  const ro = tamanho3(h.rad) / p.r;
  if (ro > 0.88 || (ro > 0.7 && ro < 0.78)) return 1;
  return ro < 0.14 ? 2 : ro < 0.24 ? -1 : 0;
};

/** Ribbed plastic with a round cap over the camshaft. */
function capaNervurada(o: ObraLinha): number {
  const { add, zf, bw, cmd, rCam } = o;
  const pat: Padrao3 = (h) => {
    if (h.face !== 2) return 0;
    const [x, y] = [Math.abs(h.l[0]), h.l[1]];
    if (x > bw - 4 || y > 14.2) return 1;
    if (Math.abs(y + 3) < 0.45) return -2;
    // Ribs 0.8 wide, one every 2.6, above the seam only. The test y > -2 also keeps the remainder
    // from turning negative.
    return y > -2 && x < bw - 5.5 && (y + 2) % 2.6 < 0.8 ? 1 : 0;
  };
  add(caixa3([0, -2, zf + 1.6], [bw - 3, 15, 1.4], "plastico", { ...POLIAS, pat }));
  for (const c of cmd) disco(o)(c, 0.4, 3.2, rCam + 1.4, "plastico", { pat: aneisDoCubo });
  return 3.2;
}

/** Two plastic covers, one above the other. */
function capaTres(o: ObraLinha): number {
  const { add, zf, bw, hw, topo, rCam } = o;
  const m: MarcasSolido = { ...POLIAS, grupo: "capaCorreia" };
  const [hx, hy, y] = [hw + 1.4, rCam + 2.2, topo - 1.5];
  const pat: Padrao3 = (h) => {
    if (h.face !== 2) return 0;
    if (Math.abs(h.l[0]) > hx - 0.9 || Math.abs(h.l[1]) > hy - 0.9) return 1;
    // In JavaScript a remainder takes the sign of its left side. Adding 60, a multiple of 3, keeps
    // it positive without shifting the grooves: x -3 gives 57 % 3 = 0, a groove, just as x 0 does.
    return (h.l[0] + 60) % 3 < 0.7 ? -1 : 0;
  };
  add(
    caixa3([0, -8, zf + 1.6], [bw - 3.4, 9.5, 1.4], "plastico", m),
    caixa3([0, y, zf + 1.8], [hx, hy, 1.6], "plastico", { ...m, pat }),
  );
  const cantos = [-1, 1].flatMap((s) => [-1, 1].map((t): Ponto3 => [s * (hw + 0.2), y + t * (rCam + 1), zf + 3.5]));
  parafusos(o, cantos, 0.6);
  return 3.4;
}

const emendaDaCapa: Padrao3 = (h) => {
  if (h.face !== 2) return 0;
  if (Math.abs(h.l[1] + 1) < 0.4) return -2;
  return Math.abs(h.l[1]) > 14.2 ? 1 : 0;
};

function capaComum(o: ObraLinha): number {
  const { add, F, zf, bw, cmd, rCam } = o;
  // Half the depth of the cover. The default of 1.4 puts the front of the discs at 0.4 + 2.8 =
  // 3.2, which is also the value returned.
  const cz = F.capaZ ?? 1.4;
  const m: MarcasSolido = { grupo: "capaCor" };
  add(caixa3([0, -2, zf + 0.2 + cz], [bw - 3, 15, cz], "plastico", { ...POLIAS, ...m, pat: emendaDaCapa }));
  for (const c of cmd) disco(o)(c, 0.4, 0.4 + 2 * cz, rCam + 1.4, "plastico", { ...m, pat: anelDaTampa });
  if (F.capaLarga && cmd.length > 1) capaLarga(o, cz);
  return 0.4 + 2 * cz;
}

/** One wide cover across both camshafts. */
function capaLarga(o: ObraLinha, cz: number): void {
  const { add, zf, cmd, rCam } = o;
  // The first camshaft stands for both: the cover is centred on x 0, so this relies on the pair
  // being symmetrical, as at -6.5 and 6.5.
  const [[x, y]] = cmd;
  const [hx, hy] = [Math.abs(x) + 0.6, rCam + 1.4];
  const pat: Padrao3 = (h) => {
    if (h.face !== 2) return 0;
    if (Math.abs(h.l[1]) > hy - 0.9) return 1;
    return (h.l[0] + 52) % 2.6 < 0.6 ? -1 : 0;
  };
  // The extra 0.05 lifts the front face just clear of the camshaft discs, which end at 0.4 + 2 *
  // cz; in one plane the two would compete for the same pixels.
  add(caixa3([0, y, zf + 0.4 + cz], [hx, hy, cz + 0.05], "plastico", { ...POLIAS, grupo: "capaCor", pat }));
  const cantos = [-1, 1].flatMap((s) =>
    [-1, 1].map((t): Ponto3 => [s * (hx + 2.4), y + t * (hy - 2), zf + 0.4 + 2 * cz]),
  );
  parafusos(o, cantos, 0.6);
}

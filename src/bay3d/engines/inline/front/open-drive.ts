/*
 * Draws a timing belt that runs in the open, with its pulleys, rollers and shafts. comandoAberto
 * draws the camshaft pulleys first, then lays out the other wheels for one or two camshafts, and
 * last winds the belt over the list of them all. A wheel is thus described as a solid and again as
 * a Polia3 for the belt, and both must keep the same centre and radius. The remaining functions
 * draw camshaft pulleys, either toothed discs or a stepped cup.
 */
import {
  cil3,
  type MarcaCopo,
  type MarcasSolido,
  padCopo,
  padEngrenagem,
  type TomPadrao,
  frac,
} from "../../../renderer";
import { correia3, esticador3, estadoCorreia3, poliaCostas3, type Polia3, type Ponto2 } from "../../hardware";
import type { ObraLinha } from "../inline-build";

const POLIAS: MarcasSolido = { cat: "polias" };
/**
 * Used both to place the rollers behind the belt and to draw the belt; with two different values
 * the belt would float off those rollers or cut into them.
 */
const ESPESSURA = 0.75;

/** The timing belt on its pulleys, without a cover. */
export function comandoAberto(o: ObraLinha): void {
  const { add, id, b, F, L, zf, cmd, rCam, polMat, dohc } = o;
  const janelas = b.polias === "regulavel";
  if (F.polCopo) poliaCopo(o, cmd[0]);
  else for (const c of cmd) poliaComando(o, c);

  const engrenagem = ([x, y]: Ponto2, r: number, z1: number, mat: string, dentes: number, gira: string, vaz: boolean) =>
    add(cil3([x, y, zf], [x, y, zf + z1], r, mat, { ...POLIAS, gira, pat: padEngrenagem(dentes, 5, vaz) }));
  const vira: Polia3 = { c: [0, -25], r: 4, nome: "virabrequim", z: [zf, zf + 2.2] };
  engrenagem(vira.c, 4, 2.2, "ferro", 16, "vira", false);

  const z: Polia3["z"] = [zf + 0.2, zf + 2.2];
  const comando = (c: Ponto2, nome: string): Polia3 => ({ c, r: rCam, nome, z: [zf, zf + 2.4] });
  // A roller that presses on the back of the belt. Its centre is computed from the two wheels
  // between which the belt passes, so de and para must be its neighbours in laco.
  const costas = (de: Polia3, para: Polia3, t: number, r: number, defl: number, nome: string): Polia3 => ({
    ...{ c: poliaCostas3(de, para, t, r, defl, ESPESSURA), r, fora: true, nome, z },
  });
  const rolete = (p: Polia3, braco: Ponto2 | null) => {
    const ancora: Ponto2 = braco ? [p.c[0] + braco[0], p.c[1] + braco[1]] : p.c;
    esticador3(add, p.c, p.r, zf + 0.2, zf + 2.2, braco && ancora);
    add(cil3([...ancora, L], [...ancora, zf + 0.3], 0.9, "ferro", POLIAS));
  };

  let laco: Polia3[];
  if (dohc) {
    const [esquerdo, direito] = [comando(cmd[0], "comandoE"), comando(cmd[1], "comandoD")];
    const bomba: Polia3 = { c: [-9.5, -12], r: 3.6, nome: "bombaAgua", z: [zf, zf + 2.4] };
    const desvio = costas(esquerdo, bomba, 0.5, 2.6, 2.2, "desvio");
    const tensor = costas(bomba, vira, 0.5, 3.2, 2.4, "tensor");
    engrenagem(bomba.c, bomba.r, 2.4, polMat, 14, "int", janelas);
    rolete(desvio, null);
    rolete(tensor, [-2.6, 3.2]);
    // The belt visits the wheels in this order, so moving an entry changes its path: up to the
    // right camshaft, across to the left one, then down past the roller and the pump.
    laco = [vira, direito, esquerdo, desvio, bomba, tensor];
  } else {
    const unico = comando(cmd[0], "comando");
    const inter: Polia3 = { c: [-6, -13], r: 4.6, nome: "intermediaria", z: [zf, zf + 2.4] };
    // Share of the height from crankshaft to camshaft at which y is -9. A camshaft at y 9 gives 16
    // / 34, about 0.47; one at -9 would give 1 and is held at 0.7.
    const t = Math.max(0.3, Math.min(0.7, (-9 + 25) / (unico.c[1] + 25)));
    const tensor = costas(vira, unico, t, 3.2, 2.8, "tensor");
    engrenagem(inter.c, inter.r, 2.4, polMat, 18, "int", janelas);
    rolete(tensor, [-2.2, -3.6]);
    laco = [vira, tensor, unico, inter];
  }
  add(laco.filter((p) => !p.fora).map(({ c, r }) => cil3([...c, L], [...c, zf], 0.35 * r, "ferro", POLIAS)));
  const estado = estadoCorreia3(id, b);
  correia3(add, laco, { zp: zf + 0.4, larg: 1.6, e: ESPESSURA, tipo: "dentada", nome: "dentada", estado });
}

function poliaComando({ add, b, zf, rCam, polMat }: ObraLinha, [x, y]: Ponto2): void {
  const regulavel = b.polias !== "aberta";
  add(
    cil3([x, y, zf], [x, y, zf + 2.4], rCam, polMat, { ...POLIAS, gira: "cmd", pat: padEngrenagem(26, 5, regulavel) }),
    cil3([x, y, zf + 2.4], [x, y, zf + 3.4], 1.6, "cromo", POLIAS),
  );
}

const CROMO: TomPadrao = { mat: "cromo", ton: 1 };
const VOLTA = 2 * Math.PI;

/** Six slots in which the adjustable pulley's bolts move. */
const fendas: MarcaCopo = (ro, ang, g, borrao) => {
  if (ro < 0.39 / 0.73 || ro > 0.51 / 0.73) return null;
  if (borrao) return -1;
  // Six repeats of 60 degrees. A slot takes the first 0.42 of each, about 25 degrees, and the bolt
  // shows from 0.13 to 0.29 within it.
  const f = frac((ang / VOLTA) * 6 + g);
  if (f > 0.42) return null;
  return f > 0.13 && f < 0.29 ? CROMO : -3;
};

const cuboRegulavel: MarcaCopo = (ro) => (ro < 0.24 ? -2 : ro < 0.62 ? CROMO : null);

/** Three holes around the centre bolt of a stock pulley. */
const cuboDeFabrica: MarcaCopo = (ro, ang, g, borrao) => {
  if (ro < 0.28) return CROMO;
  if (ro < 0.18 / 0.51 || ro > 0.31 / 0.51) return null;
  if (borrao) return -1;
  return frac((ang / VOLTA) * 3 + g) < 0.36 ? -3 : null;
};

/** A stepped pulley: one looks into it as into a cup. */
function poliaCopo({ add, b, zf, rCam, polMat }: ObraLinha, [x, y]: Ponto2): void {
  const regulavel = b.polias === "regulavel" || b.polias === "cmd_reg";
  const mat = regulavel ? polMat : "#50535d";
  const periodo = regulavel ? 6 : 3;
  const z1 = zf + 2.6;
  // Each step is a cylinder from zf that is narrower and 0.8 lower than the one before, so it lies
  // inside it: the fronts are at 2.6, 1.8, 1 and 0.2 above zf. The pattern limits are shares of
  // rCam divided by the step's own share, so that 0.8, 0.58 and 0.36 each end one step's ring and
  // begin the next.
  const copo = (r: number, ate: number, pat: MarcasSolido["pat"], gira: boolean) => {
    const m: MarcasSolido = { ...POLIAS, grupo: "polCmd", copo: true, pat };
    add(cil3([x, y, zf], [x, y, ate], r, mat, gira ? { ...m, gira: "cmd" } : m));
  };
  copo(rCam, z1, padCopo(24, periodo, 0.8, 0), true);
  copo(0.95 * rCam, z1 - 0.8, padCopo(0, periodo, 0.58 / 0.95, -1, null, 0.8 / 0.95), false);
  copo(0.73 * rCam, z1 - 1.6, padCopo(0, periodo, 0.36 / 0.73, 0, regulavel ? fendas : null, 0.58 / 0.73), true);
  copo(0.51 * rCam, z1 - 2.4, padCopo(0, periodo, 0, 0, regulavel ? cuboRegulavel : cuboDeFabrica, 0.36 / 0.51), true);
}

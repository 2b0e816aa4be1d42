/*
 * Draws the nitrous plumbing of an engine and appends it to the engine's own list of solids.
 * `prepara` first measures the intake and manifold solids already in that list and works out the
 * intake side; the positions of the new parts are derived from those bounds. Solenoids, purge
 * valve and bottle line come next. `entradas` then picks the way in by kit and fuel system, draws
 * its nozzles and returns the points that the hoses are led to. Without a kit or intake solids
 * nothing is added.
 */
import {
  ARTE_FAM,
  caixa3,
  cil3,
  curva3,
  ehTransversal,
  fluxoCruzadoArte,
  ladoEscapeMotor,
  type Padrao3,
  type Ponto3,
  type Solido,
  tubo3,
} from "../../bay3d";
import { CARS, MOTORES, part } from "../../catalogue";
import type { Build } from "../../core";
import { TURBOS } from "../../sim";
import { temNitro } from "./bottle";

/** Least and greatest x, y and z. */
interface Limites {
  min: Ponto3;
  max: Ponto3;
}

/** How far a solid reaches from its ends, or from its centre, along one axis. */
function alcance(p: Solido, k: 0 | 1 | 2): number {
  // A turned box reaches as far as its half sizes projected on the axis: half sizes 3 and 1,
  // turned 90° about the third axis, swap their reach.
  if (p.t === "box") return p.h.reduce((soma, h, i) => soma + Math.abs(p.ax[i][k]) * h, 0);
  if (p.t !== "cyl") return p.r;
  const comprimento = Math.hypot(p.b[0] - p.a[0], p.b[1] - p.a[1], p.b[2] - p.a[2]) || 1;
  // A cylinder has flat ends, so its radius counts only across its axis. With an axis along (3, 4,
  // 0) and radius 1 the reach in x is √(1 − 0.6²) = 0.8. The `|| 1` avoids dividing by zero when
  // both ends coincide, and the `max` keeps rounding from giving the root a negative number.
  return p.r * Math.sqrt(Math.max(0, 1 - ((p.b[k] - p.a[k]) / comprimento) ** 2));
}

function extremos(p: Solido, k: 0 | 1 | 2): [de: number, ate: number] {
  const e = alcance(p, k);
  return "c" in p ? [p.c[k] - e, p.c[k] + e] : [Math.min(p.a[k], p.b[k]) - e, Math.max(p.a[k], p.b[k]) + e];
}

/**
 * Null for an empty list, because the least and greatest of nothing would be infinite and spoil
 * every position derived from them.
 */
function limites(solidos: readonly Solido[]): Limites | null {
  if (!solidos.length) return null;
  const eixo = (k: 0 | 1 | 2): [number, number] => {
    const todos = solidos.map((p) => extremos(p, k));
    return [Math.min(...todos.map(([de]) => de)), Math.max(...todos.map(([, ate]) => ate))];
  };
  const [x, y, z] = [eixo(0), eixo(1), eixo(2)];
  return { min: [x[0], y[0], z[0]], max: [x[1], y[1], z[1]] };
}

const meio = ({ min, max }: Limites, k: 0 | 1 | 2): number => (min[k] + max[k]) / 2;

const acima = ([x, y, z]: Ponto3, k: number): Ponto3 => [x, y + k, z];

/** An engine that gets its nitrous parts. */
interface Encanamento {
  b: Build;
  fam: string;
  kit: string;
  /**
   * A dry kit gets no fuel solenoid, no fuel hoses and no fuel rail.
   */
  seco: boolean;
  add(...solidos: Solido[]): void;
  /** The intake side: +1 or −1, 0 on engines that have it in the middle. */
  lado: -1 | 0 | 1;
  /**
   * Bounds of induction and manifold together.
   */
  admissao: Limites;
  /** Carburettors or throttle bodies, and the manifold under them. */
  inducao: readonly Solido[];
  /**
   * Falls back to `admissao` when the engine has no manifold solids.
   */
  coletor: Limites;
  bicos: readonly Solido[];
  /** x of a point that lies so far outwards of the manifold. */
  fora(d: number): number;
}

const NITRO = { cat: "nitro" };

const mangueira = (o: Encanamento, pontos: readonly Ponto3[], r = 0.5): void =>
  o.add(...curva3(pontos, r, "cromo", NITRO, 3));

const emPe = (o: Encanamento, p: Ponto3, de: number, ate: number, r: number, mat: string): void =>
  o.add(cil3(acima(p, de), acima(p, ate), r, mat, NITRO));

function solenoide(o: Encanamento, p: Ponto3, cor: string): void {
  emPe(o, p, -2, 2, 1.7, cor);
  emPe(o, p, 2, 3, 0.9, "preto");
  o.add(caixa3(acima(p, -2.6), [1.9, 0.7, 1.9], "aluminio", NITRO));
}

function valvulaDePurga(o: Encanamento, n: Ponto3, p: Ponto3): void {
  emPe(o, p, 0, 2.4, 0.75, "azul");
  emPe(o, p, 2.4, 3.1, 0.45, "cromo");
  mangueira(o, [n, [(n[0] + p[0]) / 2, (n[1] + p[1]) / 2 - 1, (n[2] + p[2]) / 2], p], 0.32);
}

/** The line from the bottle: it comes up behind a transverse engine, and along the bulkhead to the others. */
function linhaDaGarrafa(o: Encanamento, car: string, [x, y, z]: Ponto3): void {
  const zR = o.coletor.min[2];
  const sobe = ehTransversal(car) && CARS[car]?.pos !== "traseira";
  // The bulkhead run lies 9 behind whichever reaches further back, manifold or block: with the
  // manifold ending at −18 and `L` at 25, it is −34.
  const zF = Math.min(zR, -(ARTE_FAM[o.fam]?.L ?? 25)) - 9;
  const resto: Ponto3[] = sobe
    ? [
        [x, y - 6, zR - 2],
        [x, y - 14, zR - 4],
      ]
    : [
        [x, y - 3.4, zR - 2],
        [x, y - 2.8, zF],
      ];
  mangueira(o, [[x, y - 2, z], ...resto], 0.55);
}

// ── where the nitrous goes in; each way gives the points that the lines lead to ──

const CINTA: Padrao3 = (h) => (Math.abs(h.l[1]) < 0.25 ? { mat: "aluminio", ton: 1 } : null);

/** The lowest parts of the induction: what stands on the manifold. */
function peDaInducao(o: Encanamento): { y0: number; pe: Limites } {
  const partes = o.inducao.map((p) => ({ p, base: extremos(p, 1)[0] }));
  // With no induction parts `y0` is the top of the intake, the list of low parts is empty and the
  // whole intake stands in for the foot.
  const y0 = Math.min(...partes.map((q) => q.base), o.admissao.max[1]);
  // Parts that start within 1.5 of the lowest count as standing on the manifold: of bases 20, 21
  // and 24 the first two do.
  return { y0, pe: limites(partes.filter((q) => q.base <= y0 + 1.5).map((q) => q.p)) ?? o.admissao };
}

/** A plate under the carburettors with two nozzles. */
function placa(o: Encanamento): Ponto3[] {
  const { y0, pe } = peDaInducao(o);
  const [cx, cz] = [meio(pe, 0), meio(pe, 2)];
  // The plate overhangs the foot but its growth is capped: a foot 8 wide gives 4.6 + 0.8 = 5.4,
  // one 14 wide gives 5.5 + 0.8 = 6.3.
  const hx = Math.min(5.5, (pe.max[0] - pe.min[0]) / 2 + 0.6) + 0.8;
  const hz = Math.min(6, (pe.max[2] - pe.min[2]) / 2 + 0.6);
  const y = y0 - 0.2;
  o.add(caixa3([cx, y, cz], [hx, 0.8, hz + 0.8], "azul", { ...NITRO, pat: CINTA }));
  return ([-1, 1] as const).map((vez) => {
    // Without an intake side one nozzle stands on either side.
    const para = o.lado || vez;
    const raiz: Ponto3 = [cx + para * hx, y, cz + vez * 0.45 * hz];
    o.add(cil3(raiz, [raiz[0] + para * 1.4, y, raiz[2]], 0.6, "cromo", NITRO));
    return raiz;
  });
}

/** One nozzle on top of the throttle. */
function bicoUnico(o: Encanamento): Ponto3[] {
  const { pe } = peDaInducao(o);
  const x = o.fam === "v8" ? 0 : meio(pe, 0);
  // Keeps the nozzle at least 0.6 towards the intake side, even when the foot's middle lies at or
  // beyond the centre line.
  const foraDoMeio = o.lado > 0 ? Math.max(0.6, x) : o.lado < 0 ? Math.min(-0.6, x) : x;
  const f: Ponto3 = [foraDoMeio, pe.max[1] + 0.4, meio(pe, 2)];
  emPe(o, f, -0.2, 1.8, 0.7, "azul");
  emPe(o, f, 1.8, 2.6, 0.5, "cromo");
  return [acima(f, 2.6)];
}

const centro = (p: Solido): Ponto3 =>
  "c" in p ? p.c : [(p.a[0] + p.b[0]) / 2, (p.a[1] + p.b[1]) / 2, (p.a[2] + p.b[2]) / 2];

/** A point on every intake runner: beside the injectors, or where they would be. */
function pontosDosCilindros(o: Encanamento): Ponto3[] {
  const { admissao, fam, lado } = o;
  // Modelled injectors fix the places; the rest of the method estimates them from the size of the
  // engine.
  if (o.bicos.length) {
    return o.bicos.map((bico) => {
      const [x, y, z] = centro(bico);
      return [x + lado * 0.8, y + 0.6, z + 1.9];
    });
  }
  const v8 = fam === "v8";
  // Cylinders in one row: a V8 has half of them on each bank. A family missing from `MOTORES`
  // counts as having four.
  const cilindros = (Object.hasOwn(MOTORES, fam) ? MOTORES[fam].cil : 4) / (v8 ? 2 : 1);
  const F = ARTE_FAM[fam];
  const L = F?.L ?? 22;
  // Spreads the row evenly, 4 short of the block's ends: `L` 22 and four cylinders give z −13.5,
  // −4.5, 4.5 and 13.5.
  const fila = (x: number, y: number): Ponto3[] =>
    Array.from({ length: cilindros }, (_, i) => [x, y, -L + 4 + ((2 * L - 8) * (i + 0.5)) / cilindros]);
  if (v8) return [-7, 7].flatMap((x) => fila(x, admissao.max[1] - 2));
  // The 16-valve head is used only with cross flow; otherwise the 8-valve one, and 12 when the
  // family has no measure.
  const cabecote = ((fluxoCruzadoArte(fam, o.b) && F?.cab16) || F?.cab8)?.[0] ?? 12;
  return fila(fam === "boxer" ? meio(admissao, 0) : lado * (cabecote + 3.5), meio(admissao, 1) + 1);
}

/** A nozzle on every cylinder, fed by a rail a bank. */
function bicosPorCilindro(o: Encanamento): Ponto3[] {
  const pontos = pontosDosCilindros(o);
  for (const p of pontos) {
    emPe(o, p, -0.4, 1.6, 0.55, "azul");
    emPe(o, p, 1.6, 2.2, 0.42, "cromo");
  }
  const v8 = o.fam === "v8";
  // The sign of x tells the banks of a V8 apart, so each gets a rail of its own.
  const filas = v8 ? [pontos.filter(([x]) => x < 0), pontos.filter(([x]) => x >= 0)] : [pontos];
  return filas
    .filter((fila) => fila.length)
    .map((fila) => {
      // Ordered by z, the first and last points are the ends of the rail.
      const emOrdem = [...fila].sort((p, q) => p[2] - q[2]);
      // Nozzles end 2.2 above their point, so 2.6 over the highest one clears them all.
      const y = Math.max(...fila.map((p) => p[1])) + 2.6;
      const [a, z] = [emOrdem[0], emOrdem[emOrdem.length - 1]];
      const regua = (mat: string, r: number, dx: number, dy: number): void =>
        o.add(tubo3([a[0] + dx, y + dy, a[2] - 1.5], [z[0] + dx, y + dy, z[2] + 1.5], r, mat, NITRO));
      regua("azul", 0.55, 0, 0);
      // The fuel rail of a wet kit runs 0.7 lower, and outside a V8 also 1.3 towards the intake
      // side, so that the two don't merge.
      if (!o.seco) regua("vermelho", 0.45, v8 ? 0 : o.lado * 1.3, -0.7);
      // The rail's rear end: one hose feeds the whole bank.
      return [a[0], y, a[2] - 1.5];
    });
}

const CARBURADORES = ["carb", "carb2", "quad2"];
const UMA_BORBOLETA_POR_CILINDRO = ["itb", "itb6", "itb8", "weber"];

function entradas(o: Encanamento): Ponto3[] {
  const { alim, turbo } = o.b;
  // The order of the tests matters: a "direto" kit gets a nozzle per cylinder whatever the fuel
  // system.
  if (o.kit === "direto") return bicosPorCilindro(o);
  if (CARBURADORES.includes(alim) && TURBOS[turbo]?.tipo !== "blower") return placa(o);
  // Carburettors under a blower arrive here too; without modelled injectors they get a single
  // nozzle instead of the plate.
  const umaSo = alim === "inj" || (!o.bicos.length && !UMA_BORBOLETA_POR_CILINDRO.includes(alim));
  return umaSo ? bicoUnico(o) : bicosPorCilindro(o);
}

function ligaAsEntradas(o: Encanamento, n: Ponto3, c: Ponto3 | null): void {
  for (const e of entradas(o)) {
    // Lifts the middle of a hose above its higher end, so that it arches: ends at 30 and 26 with
    // `alto` 2.2 put it at 32.2.
    const no = (de: Ponto3, alto: number, dz: number): Ponto3 => [
      (de[0] + e[0]) / 2,
      Math.max(de[1], e[1]) + alto,
      (de[2] + e[2]) / 2 + dz,
    ];
    const deN = acima(n, 1.6);
    mangueira(o, [deN, no(deN, 2.2, 0), e]);
    if (!c) continue;
    const deC = acima(c, 1.6);
    // Ends a little below and beside the nitrous hose, so that both stay visible at one nozzle.
    mangueira(o, [deC, no(deC, 1.6, 0.6), [e[0], e[1] - 0.4, e[2] + 0.6]], 0.36);
  }
}

function prepara(b: Build, fam: string, P: Solido[]): Encanamento | null {
  const inducao = P.filter((p) => p.cat === "alim");
  const doColetor = P.filter((p) => p.cat === "coletor");
  const admissao = limites([...inducao, ...doColetor]);
  const kit = part("nitro", b.nitro);
  if (!admissao || !kit) return null;
  const coletor = limites(doColetor) ?? admissao;
  const noMeio = fam === "v8" || fam === "boxer";
  // The intake lies opposite the exhaust on a cross-flow head and on the same side otherwise:
  // exhaust at +1 with cross flow gives −1.
  const lado = noMeio ? 0 : ladoEscapeMotor(fam, b) * (fluxoCruzadoArte(fam, b) ? -1 : 1) > 0 ? 1 : -1;
  const borda = fam === "v8" ? 0 : lado === 0 ? meio(admissao, 0) : lado > 0 ? coletor.max[0] : coletor.min[0];
  return {
    b,
    fam,
    kit: kit.id,
    seco: !!kit.seco,
    add: (...solidos) => void P.push(...solidos),
    lado,
    admissao,
    inducao,
    coletor,
    bicos: P.filter((p) => p.bico),
    // A negative distance goes inwards on either side: with the edge at 18, `fora(-2)` is 16; with
    // it at −18, −16.
    fora: (d) => borda + (lado || 1) * d,
  };
}

/** Adds solenoids, purge valve, lines and nozzles of the nitrous kit to an engine. */
export function nitroNoMotor(car: string, b: Build, fam: string, P: Solido[]): void {
  const o = temNitro(b) ? prepara(b, fam, P) : null;
  if (!o) return;
  const v8 = fam === "v8";
  const y = o.coletor.max[1] + 2.4;
  const z = o.coletor.min[2] + 3.4;
  const n: Ponto3 = v8 ? [-2.8, y, z] : [o.fora(-2), y, z];
  // The pair stands side by side across a V8 and one behind the other elsewhere; 4.2 apart leaves
  // a gap between bases that reach 1.9 each way.
  const c: Ponto3 = v8 ? [2.8, y, z] : [o.fora(-2), y, z + 4.2];
  solenoide(o, n, "azul");
  if (!o.seco) solenoide(o, c, "vermelho");
  valvulaDePurga(o, n, v8 ? [0, y + 0.8, z - 3.2] : [o.fora(-1.6), y + 0.6, z - 3.2]);
  linhaDaGarrafa(o, car, n);
  ligaAsEntradas(o, n, o.seco ? null : c);
}

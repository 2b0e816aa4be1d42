import { ARTE_FAM } from "../engines/family/family-art";
import { caixa3, cil3, type Solido, tubo3 } from "../renderer/solids";
import { ehVArte, fluxoCruzadoArte } from "../engines/family/family-rules";
import { extremos3 } from "../renderer/extent";
import type { Padrao3 } from "../renderer/solid-marks";
import { type Ponto3, segue3 } from "../renderer/vectors";
import { MOTORES } from "../../catalogue";
import { TURBOS } from "../../sim";
import { apoioEm, type Limites, limitesDe, meioDe } from "./engine-extents";
import { acima, emPe, type Encanamento, NITRO } from "./engine-plumbing";

// Where the nitrous goes in. Each way draws its nozzles and gives the points that the lines lead to.

const CINTA: Padrao3 = (h) => (Math.abs(h.l[1]) < 0.25 ? { mat: "aluminio", ton: 1 } : null);

/** The lowest of some parts of the induction: what stands on the manifold. */
function peDe(inducao: readonly Solido[]): { y0: number; partes: Solido[] } | null {
  if (!inducao.length) return null;
  const y0 = Math.min(...inducao.map((p) => extremos3(p, 1)[0]));
  return { y0, partes: inducao.filter((p) => extremos3(p, 1)[0] <= y0 + 1.5) };
}

/** A plate under the carburettors with two nozzles; a carburettor on each side of the engine gets its own. */
function placas(o: Encanamento): Ponto3[] {
  const { fam, inducao, admissao } = o;
  const larga = fam === "boxer" && !inducao.some((p) => p.t === "box" && Math.abs(p.c[0]) < 10);
  const grupos = larga ? [-1, 1].map((s) => inducao.filter((p) => extremos3(p, 0)[0] * s > 10)) : [inducao];
  return grupos.flatMap((grupo, k) => {
    const pe = peDe(grupo);
    const lado = larga ? k * 2 - 1 : o.lado;
    return placa(o, (pe && limitesDe(pe.partes)) ?? admissao, pe?.y0 ?? admissao.max[1], lado);
  });
}

function placa(o: Encanamento, pe: Limites, y0: number, lado: number): Ponto3[] {
  const [cx, cz] = [meioDe(pe, 0), meioDe(pe, 2)];
  const hx = Math.min(5.5, (pe.max[0] - pe.min[0]) / 2 + 0.6) + 0.8;
  const hz = Math.min(6, (pe.max[2] - pe.min[2]) / 2 + 0.6);
  const y = y0 - 0.2;
  o.add(caixa3([cx, y, cz], [hx, 0.8, hz + 0.8], "azul", { ...NITRO, pat: CINTA }));
  return [-1, 1].map((vez) => {
    // Without an intake side one nozzle stands on either side.
    const para = lado || vez;
    const raiz: Ponto3 = [cx + para * hx, y, cz + vez * 0.45 * hz];
    o.add(cil3(raiz, [raiz[0] + para * 1.4, y, raiz[2]], 0.6, "cromo", NITRO));
    return raiz;
  });
}

/** One nozzle on top of the throttle. */
function bicoUnico(o: Encanamento): Ponto3[] {
  // Its housing is a short aluminium pipe; filter and hoses reach deeper.
  const corpo = o.inducao.find((p) => p.t === "cyl" && p.mat === "aluminio");
  const pe = limitesDe(corpo ? [corpo] : (peDe(o.inducao)?.partes ?? [])) ?? o.admissao;
  const x = meioDe(pe, 0);
  const foraDoMeio = o.lado > 0 ? Math.max(0.6, x) : o.lado < 0 ? Math.min(-0.6, x) : x;
  const f: Ponto3 = [foraDoMeio, pe.max[1] + 0.4, meioDe(pe, 2)];
  emPe(o, f, -0.8, 1.8, 0.7, "azul");
  emPe(o, f, 1.8, 2.6, 0.5, "cromo");
  return [acima(f, 2.6)];
}

/** A nozzle's root, and the way it points. */
interface Bico {
  p: Ponto3;
  d: Ponto3;
}

const PARA_CIMA: Ponto3 = [0, 1, 0];

const centro = (p: Solido): Ponto3 =>
  "c" in p ? p.c : [(p.a[0] + p.b[0]) / 2, (p.a[1] + p.b[1]) / 2, (p.a[2] + p.b[2]) / 2];

/** On the outer side of a flat engine's carburettors, or of the feet that its manifold has on both heads. */
function bicosDeitados({ inducao, P }: Encanamento): Bico[] {
  const deLado = (solidos: readonly Solido[]) =>
    solidos.flatMap((p) => (p.t === "box" && Math.abs(p.c[0]) > 20 ? [p] : []));
  const corpos = deLado(inducao);
  const pes = corpos.length ? corpos : deLado(P.filter((p) => p.cat === "coletor"));
  return pes.flatMap(({ c, h }): Bico[] => {
    const s = Math.sign(c[0]);
    return [-0.55, 0.55].map((k) => ({ p: [c[0] + s * (h[0] + 0.3), c[1], c[2] + k * h[2]], d: [s, 0, 0] }));
  });
}

/** A nozzle on every intake runner: beside the injectors, or where they would be. */
function bicosDosCilindros(o: Encanamento): Bico[] {
  const { admissao, fam, lado, P } = o;
  if (o.bicos.length) {
    return o.bicos.map((bico) => {
      const [x, y, z] = centro(bico);
      return { p: [x + lado * 0.8, y + 0.6, z + 1.9], d: PARA_CIMA };
    });
  }
  if (fam === "boxer") return bicosDeitados(o);
  const v8 = ehVArte(fam);
  const cilindros = (Object.hasOwn(MOTORES, fam) ? MOTORES[fam].cil : 4) / (v8 ? 2 : 1);
  const F = ARTE_FAM[fam];
  const L = F?.L ?? 22;
  const coletor = P.filter((p) => p.cat === "coletor");
  const fila = (x: number, y: number): Bico[] =>
    Array.from({ length: cilindros }, (_, i) => {
      const z = -L + 4 + ((2 * L - 8) * (i + 0.5)) / cilindros;
      return { p: [x, (apoioEm(coletor, x, z) ?? y) + 0.4, z], d: PARA_CIMA };
    });
  if (v8) return [-7, 7].flatMap((x) => fila(x, admissao.max[1] - 2));
  const cabecote = ((fluxoCruzadoArte(fam, o.b) && F?.cab16) || F?.cab8)?.[0] ?? 12;
  return fila(lado * (cabecote + 3.5), meioDe(admissao, 1) + 1);
}

/** A nozzle on every cylinder, fed by a rail a bank. */
function bicosPorCilindro(o: Encanamento): Ponto3[] {
  const bicos = bicosDosCilindros(o);
  const dutos = [...o.inducao, ...o.P.filter((p) => p.cat === "coletor" || p.cat === "cabecote")];
  for (const { p, d } of bicos) {
    const base = d === PARA_CIMA ? apoioEm(dutos, p[0], p[2], p[1]) : null;
    // Down to the runner, when it isn't far.
    const fundo = base != null && p[1] - base < 6 ? base - p[1] - 0.3 : -0.4;
    o.add(
      cil3(segue3(p, d, fundo), segue3(p, d, 1.6), 0.55, "azul", NITRO),
      cil3(segue3(p, d, 1.6), segue3(p, d, 2.2), 0.42, "cromo", NITRO),
    );
  }
  const duas = ehVArte(o.fam) || o.fam === "boxer";
  const filas = duas ? [bicos.filter(({ p }) => p[0] < 0), bicos.filter(({ p }) => p[0] >= 0)] : [bicos];
  return filas
    .filter((fila) => fila.length)
    .map((fila) => {
      const pontas = fila.map(({ p, d }) => segue3(p, d, 2.6)).sort((p, q) => p[2] - q[2]);
      const y = Math.max(...pontas.map((p) => p[1]));
      const [a, z] = [pontas[0], pontas[pontas.length - 1]];
      const regua = (mat: string, r: number, dx: number, dy: number): void =>
        o.add(tubo3([a[0] + dx, y + dy, a[2] - 1.5], [z[0] + dx, y + dy, z[2] + 1.5], r, mat, NITRO));
      regua("azul", 0.55, 0, 0);
      if (!o.seco) regua("vermelho", 0.45, duas ? 0 : o.lado * 1.3, duas ? -1 : -0.7);
      return [a[0], y, a[2] - 1.5];
    });
}

const CARBURADORES = ["carb", "carb2", "quad2"];
const UMA_BORBOLETA_POR_CILINDRO = ["itb", "itb6", "itb8", "weber"];

export function entradasDoNitro(o: Encanamento): Ponto3[] {
  const { alim, turbo } = o.b;
  if (o.kit === "direto") return bicosPorCilindro(o);
  if (CARBURADORES.includes(alim) && TURBOS[turbo]?.tipo !== "blower") return placas(o);
  const umaSo = alim === "inj" || (!o.bicos.length && !UMA_BORBOLETA_POR_CILINDRO.includes(alim));
  return umaSo ? bicoUnico(o) : bicosPorCilindro(o);
}

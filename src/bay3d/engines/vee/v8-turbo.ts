/*
 * Places a V engine's exhaust turbos and pipes both banks to them; without a turbo it adds
 * nothing. The turbines come first, because the manifolds are routed to their inlets, `T.ent`, and
 * their outlets go into `o.fontes` for later steps. Each bank then gets tubular or cast pipes, to
 * its own turbo or, for the -x bank when there is no turbo on its side, round the front to the
 * other one.
 */
import { cil3, curva3, esf3, lerp3, type Ponto3, segue3, tubo3, vA, vN, vS } from "../../renderer";
import { canoFinal3, compoundEstagio3d, turbinaDet3, type Turbina3, wastegate3 } from "../hardware";
import { ESC_V, ehTubular, flangesV8, portaEscV8, PRIMARIO_V, troncoFundido } from "./v8-exhaust";
import { BANCADAS_V, type BancadaV, naBancada, type ObraV, paraFora, Y_VEE } from "./vee-build";

interface Unidade {
  s: BancadaV;
  T: Turbina3;
}

/** Exhaust turbos: one for each bank, one for both, or a pair in a row. */
export function turbosV8(o: ObraV): void {
  const { add, L, turbo, rotor, cores } = o;
  if (!turbo) return;
  flangesV8(o);
  const { bi, comp } = turbo;
  // An 80 mm wheel gives 12 on a single turbo and 11.2 on one of a pair; the cap of 15 holds a
  // single one from 100 mm up.
  const Rc = Math.min(15, rotor * (bi ? 0.14 : 0.15));
  const filtro = comp ? false : rotor < 80 ? "filtro" : "tela";
  const lugar = (s: BancadaV): { tc: Ponto3; tax: Ponto3 } => {
    if (bi) return { tc: [s * (37 + 0.3 * Rc), -24, 0.45 * L], tax: vN([0.25 * s, 0.35, 0.9]) };
    if (comp) return { tc: [31, 2, L + 7], tax: vN([0.2, 0.45, 0.87]) };
    return { tc: [36 + 0.4 * Rc, -13, L + 1], tax: vN([0.55, 0.3, 0.78]) };
  };
  const lados: BancadaV[] = bi ? [1, -1] : [1];
  const unidades = lados.map((s, k): Unidade => {
    const { tc, tax } = lugar(s);
    const oleo = [naBancada(s, 12, 8.6, L - 6), [14 * s, Y_VEE - 9, L - 4]] satisfies [Ponto3, Ponto3];
    const T = turbinaDet3(add, { s, tc, tax, Rc, gr: "tur" + k, filtro, oleo });
    // In a compound setup this first turbo gets no tailpipe, as its result is handed to
    // `compoundEstagio3d` further down.
    if (!comp) {
      const chao: Ponto3 = [T.dp[0] + 2 * s, -46, tc[2] - 22];
      canoFinal3(add, T.dp, chao, Math.max(3, 0.55 * 0.78 * Rc), "inox", { quente: true });
    }
    const wg = vA(T.ent, [3 * s, 4, -6]);
    add(tubo3(T.ent, vA(wg, [0, -2.6, 0]), 1.7, ehTubular(o) ? "inox" : "fundido", { cat: "wg" }));
    wastegate3(add, wg, cores.flauta, [vA(wg, [0, -2, 0]), vA(wg, [4 * s, 4, -3]), vA(wg, [6 * s, 14, -6])], 2.4);
    return { s, T };
  });
  if (comp) {
    compoundEstagio3d(add, unidades[0].T, {
      s: 1,
      tc: [37, -24, L + 13],
      tax: vN([0.45, 0.22, 0.86]),
      Rc: Math.min(14, 0.12 * turbo.rotorB),
      inter: turbo.calor < 1.15,
      mInter: [24, -17, L + 21],
      zDp: -24,
    });
  }
  o.fontes.push(...unidades.map(({ s, T }) => ({ s, saida: T.saida, Rc })));
  for (const s of BANCADAS_V) {
    // Undefined for the -x bank unless there are two turbos, and that is what sends its pipes
    // across to `unidades[0]`.
    const propria = unidades.find((u) => u.s === s);
    if (ehTubular(o)) tubulares(o, s, propria?.T, unidades[0].T);
    else fundidos(o, s, propria?.T, unidades[0].T);
  }
}

/** The far bank's way to the only turbo: in front, under the crank pulley. */
const porBaixo = (T0: Turbina3): Ponto3[] => [vA(T0.ent, [-6, -4, -2]), T0.ent];

function tubulares(o: ObraV, s: BancadaV, T: Turbina3 | undefined, T0: Turbina3): void {
  const { add, L, nb, zc } = o;
  const rP = 1.7;
  for (let i = 0; i < nb; i++) {
    const porta = portaEscV8(o, s, i);
    if (T) {
      const p = paraFora(s, porta, 3.2, -0.6);
      const meio = vA(lerp3(p, T.ent, 0.5), [2 * s, 1, 0]);
      add(curva3([porta, p, meio, segue3(T.ent, vN(vS(p, T.ent)), 1.6)], rP, "inox", PRIMARIO_V, 3));
    } else {
      const p = paraFora(s, porta, 3.2, -0.6);
      // The ends are staggered to lie inside the collector drawn below, which spans L - 6 to L +
      // 1: with nb = 4 they fall between L - 5.4 and L - 0.6.
      const caminho: Ponto3[] = [porta, p, [30 * s, -27, (zc(s, i) + L) / 2], [26 * s, -33, L - 3 + 1.6 * (i - 1.5)]];
      add(curva3(caminho, rP, "inox", PRIMARIO_V, 3));
    }
  }
  if (T) {
    // This ball, of radius 1.9 * 1.7 = 3.23, hides the ends of the primaries, which stop 1.6 short
    // of the inlet.
    add(esf3(T.ent, 1.9 * rP, "inox", ESC_V));
    return;
  }
  const junta: Ponto3 = [26 * s, -33, L + 1];
  const cruza: Ponto3[] = [junta, [12 * s, -36, L + 7], [8, -36, L + 8], ...porBaixo(T0)];
  add(cil3([26 * s, -33, L - 6], junta, 1.9 * rP, "inox", ESC_V), curva3(cruza, 2.6, "inox", ESC_V, 3));
}

function fundidos(o: ObraV, s: BancadaV, T: Turbina3 | undefined, T0: Turbina3): void {
  const { add, L } = o;
  const frente = troncoFundido(o, s, 2.2, 2.8);
  const caminho: Ponto3[] = T
    ? [frente, vA(lerp3(frente, T.ent, 0.5), [0, -1, 0]), T.ent]
    : [frente, [26 * s, -32, L + 2], [10 * s, -36, L + 8], [8, -36, L + 8], ...porBaixo(T0)];
  add(curva3(caminho, 2.6, "fundido", ESC_V, 3));
}

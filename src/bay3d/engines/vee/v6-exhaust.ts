/*
 * Draws the exhaust side of the V6. A cast log is built for each bank and its rear end returned;
 * without a turbo these logs lead to two pipes down to the floor, with one they cross over to a
 * turbine behind the engine. The turbo may be single or the first of two stages, and its outlet
 * goes into `o.fontes`, where the boost pipes pick it up later.
 */
import { curva3, esf3, type MarcasSolido, type Ponto3, tubo3, vA } from "../../renderer";
import { espalha } from "../engine-build";
import { canoFinal3, compoundEstagio3d, turbinaDet3, type LugarTurbo, type Turbina3, wastegate3 } from "../hardware";
import { BANCADAS_V, type BancadaV, caixaNaBancada, desvioV, naBancada, type ObraV, paraFora } from "./vee-build";

const ESC: MarcasSolido = { cat: "coletorEsc", grupo: "esc" };

/** Cast manifolds, and the turbo behind the engine that both of them feed. */
export function escapeV6(o: ObraV): void {
  const { add, L, turbo, zc } = o;
  // The ends keep the order of `BANCADAS_V`, and `cruzamento` finds them again by that index.
  const troncos = BANCADAS_V.map((s) => coletorFundido(o, s));
  if (turbo) turboV6(o, troncos);
  else {
    for (const s of BANCADAS_V) {
      canoFinal3(add, [30.2 * s, -20.5, zc(s, 0) + 0.6], [25 * s, -46, -L - 6], 2.8, "ferrugem");
    }
  }
}

/** Returns the log's rear end. */
function coletorFundido({ add, L, nb, zc }: ObraV, s: BancadaV): Ponto3 {
  const dz = desvioV(s);
  add(caixaNaBancada(s, [24.5, 10, dz], [2.6, 0.4, L - 2.4], "fundido", { cat: "coletorEsc" }));
  for (const z of espalha(4, -L + 2.6, L - 2.6)) {
    add(esf3(naBancada(s, 26.8, 10.5, z + dz), 0.55, "cromo", { cat: "coletorEsc" }));
  }
  for (let i = 0; i < nb; i++) {
    const p = naBancada(s, 24.5, 9.6, zc(s, i));
    // The primaries lean towards the middle by 8 percent on their way to the log: a port at z = 20
    // arrives at 18.4.
    const caminho: Ponto3[] = [p, paraFora(s, p, 2.5, -1), [30.2 * s, -19.5, 0.92 * zc(s, i)]];
    add(curva3(caminho, 2.2, "fundido", { ...ESC, primario: true }, 2));
  }
  // Cylinder 0 is the rearmost, so the log begins 2.4 behind it.
  const tras: Ponto3 = [30.2 * s, -19.5, zc(s, 0) - 2.4];
  add(tubo3(tras, [30.2 * s, -19.5, zc(s, nb - 1) + 2], 2.8, "fundido", ESC));
  return tras;
}

/** Both logs meet behind the engine at the turbine. */
function cruzamento({ add, L }: ObraV, { ent }: Turbina3, troncos: readonly Ponto3[], recuo: number): void {
  BANCADAS_V.forEach((s, k) => {
    // A point on the way to the inlet: 40 percent across from x = 16 and 55 percent up from the
    // log. With the inlet at x = 0, the right bank passes x = 9.6.
    const perto: Ponto3 = [16 * s + 0.4 * (ent[0] - 16 * s), -19.5 + 0.55 * (ent[1] + 19.5), ent[2] - recuo];
    add(curva3([troncos[k], [27 * s, -17.5, -L - 2], perto, ent], 2.5, "fundido", ESC, 3));
  });
  // The ball hides the joint where the two pipes run into each other.
  add(esf3(ent, 3.1, "fundido", ESC));
}

function turboV6(o: ObraV, troncos: readonly Ponto3[]): void {
  const { add, L, turbo, rotor, cores } = o;
  if (!turbo) return;
  // A rotor of 60 gives a radius of 9; from 100 upwards it stays at 15.
  const Rc = Math.min(15, 0.15 * rotor);
  const base = {
    s: -1,
    tax: [-1, 0, 0],
    oleo: [
      [-4, -6, -L],
      [-3, -13, -L],
    ],
  } satisfies Partial<LugarTurbo>;
  const valvula = (T: Turbina3, onde: Ponto3, a: Ponto3, b: Ponto3) => {
    // The valve sits at an offset from the turbine's inlet, so it follows when the turbo moves or
    // grows.
    const wg = vA(T.ent, onde);
    add(tubo3(T.ent, vA(wg, [0, -2.6, 0]), 1.7, "fundido", { cat: "wg" }));
    wastegate3(add, wg, cores.flauta, [vA(wg, [0, -2, 0]), vA(wg, a), vA(wg, b)], 2.4);
  };
  if (turbo.comp) {
    // No filter here, since this compressor is joined to the second stage built below.
    const T = turbinaDet3(add, { ...base, tc: [0, 13.5, -L - 0.5], Rc, gr: "tur0", filtro: false });
    cruzamento(o, T, troncos, 0);
    // The second stage is scaled a little smaller for its rotor, 12 for 100, and capped at 14. Its
    // centre lies both radii and 2.5 further back, so the housings don't touch.
    const R2 = Math.min(14, 0.12 * turbo.rotorB);
    compoundEstagio3d(add, T, {
      ...base,
      tc: [0, 1 + 0.25 * R2, -L - 0.5 - Rc - R2 - 2.5],
      Rc: R2,
      inter: turbo.calor < 1.15,
      mInter: [22, 10, -L - 6.5],
      zDp: -8,
    });
    valvula(T, [5, 3, 3], [3, 5, -1], [5, 12, -3]);
    // Just the first stage is listed, because its outlet is the one that leads on to the engine.
    o.fontes.push({ s: -1, saida: T.saida, Rc });
    return;
  }
  // A larger housing is set higher and further back to clear the block: with `Rc` = 10 the centre
  // is at y = 4 and 16.5 behind the block's end.
  const tc: Ponto3 = [0, 1.5 + 0.25 * Rc, -L - 7.5 - 0.9 * Rc];
  const T = turbinaDet3(add, { ...base, tc, Rc, gr: "tur0", filtro: rotor < 80 ? "filtro" : "tela" });
  cruzamento(o, T, troncos, 1);
  const chao: Ponto3 = [T.dp[0] + 3, -46, tc[2] - 8];
  canoFinal3(add, T.dp, chao, Math.max(3, 0.43 * Rc), "inox", { quente: true });
  valvula(T, [4.5, 4, 2.5], [3, 5, -2], [5, 13, -5]);
  o.fontes.push({ s: -1, saida: T.saida, Rc });
}

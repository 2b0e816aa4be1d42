/*
 * Places the exhaust turbos and connects them. For each group of cylinders turbosLinha builds the
 * turbine first, because the manifold, downpipe and wastegate all start from points it returns. It
 * also leaves the seat flags and the air outlets on the shared ObraLinha. With serie2 the first
 * stage gets no downpipe of its own, and segundoEstagio adds the larger turbo behind it.
 */
import { temIC } from "../../../../catalogue";
import { curva3, type Ponto3, vA, vN } from "../../../renderer";
import { canoFinal3, compoundEstagio3d, turbinaDet3, type Turbina3, wastegate3 } from "../../hardware";
import type { ObraLinha } from "../inline-build";
import type { LadoQuente3 } from "./exhaust-ports";
import { coletorTurbo } from "./turbo-manifold";
import { type LugarTurboLinha, lugarDoTurbo } from "./turbo-place";

/** Exhaust turbos: one, one for each half of the cylinders, or a pair in a row. */
export function turbosLinha(o: ObraLinha, q: LadoQuente3): void {
  const { add, L, bw, turbo, ncil, rotor, grande, serie2, F, ladoE } = o;
  if (!turbo) return;
  const lugar = lugarDoTurbo(o, q);
  o.frenteAlta = lugar.frenteAlta;
  o.lado6 = lugar.lado6;
  const todos = Array.from({ length: ncil }, (_, i) => i);
  const meio = Math.ceil(ncil / 2);
  // The first half is rounded up, so five cylinders split into 0 to 2 and 3 to 4.
  const grupos = turbo.bi ? [todos.slice(0, meio), todos.slice(meio)] : [todos];
  // The screen needs a rotor of at least 80 and either grande or a seat at the front end;
  // otherwise a filter is fitted, and with serie2 neither.
  const filtro = serie2 ? false : rotor < 80 || !(grande || lugar.naPonta) ? "filtro" : "tela";
  const dirSaida = direcaoDaSaida(o, lugar);

  let ultimo: Turbina3 | undefined;
  grupos.forEach((grupo, k) => {
    const { tc, tax } = lugar.centro(grupo);
    const z = Math.max(4 - L, Math.min(L - 4, tc[2]));
    const oleo = [
      [ladoE * bw, -5, z],
      [ladoE * bw, -19, z],
    ] satisfies [Ponto3, Ponto3];
    const T = turbinaDet3(add, {
      ...{ tc, tax, oleo },
      ...{ s: ladoE, Rc: lugar.Rc, gr: "tur" + k, manta: F.manta, filtro, dirSaida },
    });
    // In a pair the first turbo fills saida2 and the second saida; a lone turbo fills saida.
    // dirSaida keeps the value of the last one.
    if (grupos.length === 2 && !k) o.saida2 = T.saida;
    else o.saida = T.saida;
    o.dirSaida = T.dirSaida;
    ultimo = T;
    const coletor = coletorTurbo(o, q, lugar, grupo, T);
    if (!serie2) saidaDaTurbina(o, lugar, T);
    valvula(o, q, lugar, T, coletor);
  });
  if (serie2 && ultimo) segundoEstagio(o, lugar, ultimo);
}

/** Where the compressor blows to; nothing: where its housing does by itself. */
function direcaoDaSaida(o: ObraLinha, { lado6 }: LugarTurboLinha): Ponto3 | undefined {
  const { b, F, turbo, serie2, dz, transv, cruzFluxo, crossOver, ladoE } = o;
  if (turbo?.bi || serie2 || dz) return undefined;
  // The order of the tests decides: this intercooler case sends the air down before the head
  // layout is looked at.
  if (temIC(b) && b.ic !== "aragua") return [0, -1, 0];
  if (cruzFluxo || crossOver) return transv ? [0.3 * ladoE, 1, 0] : [-ladoE, 0.35, 0];
  if (transv && F.borbTras) return [ladoE, -0.25, 0];
  return lado6 ? vN([ladoE, 0.35, 0]) : [0, 1, 0];
}

/** The picture of an engine alone ends below its sump. */
const CHAO_SOLTO = -35;

function saidaDaTurbina(
  { add, arr, transv, ladoE }: ObraLinha,
  { Rtur, naPonta }: LugarTurboLinha,
  { dp, tc }: Turbina3,
): void {
  const chao = arr ? -44 : CHAO_SOLTO;
  const fim: Ponto3 = transv
    ? [dp[0] - (ladoE > 0 ? 12 : 3), chao, tc[2] + 4]
    : naPonta
      ? [dp[0] + 3 * ladoE, chao + 4, tc[2] - 24]
      : [dp[0] - 2 * ladoE, chao, tc[2] - 14];
  canoFinal3(add, dp, fim, Math.max(3, 0.55 * Rtur), "inox", { quente: true });
}

function valvula(
  o: ObraLinha,
  { fora, y, rP }: LadoQuente3,
  { naPonta, frenteAlta }: LugarTurboLinha,
  { ent }: Turbina3,
  coletor: Ponto3 | undefined,
): void {
  const { add, ladoE, cores } = o;
  let wg: Ponto3 = [fora(6), y - 2, ent[2] - 5];
  // With a collector the valve is placed from it, otherwise near the turbine inlet. High at the
  // front it stands 9.5 above the collector, so it needs a neck pipe to reach it.
  if (coletor && frenteAlta) {
    wg = vA(coletor, [1.2 * ladoE, 9.5, -3.6]);
    const pescoco = [coletor, vA(coletor, [1.4 * ladoE, 3.4, -2.8]), vA(wg, [0, -3, 0])];
    add(curva3(pescoco, 1.25 * rP, "inox", { cat: "wg", grupo: "wgPescoco" }, 2));
  } else if (coletor) wg = vA(coletor, [-0.4 * ladoE, 5.4, -1.2]);
  const grito: Ponto3[] = naPonta
    ? [vA(wg, [0, -2, 0]), vA(wg, [5 * ladoE, 3, 2]), vA(wg, [9 * ladoE, 13, 4])]
    : [vA(wg, [0, -2, -2]), vA(wg, [3 * ladoE, 4, -6]), vA(wg, [4 * ladoE, 16, -10])];
  wastegate3(add, wg, cores.flauta, grito);
}

function segundoEstagio(o: ObraLinha, { Rc }: LugarTurboLinha, hp: Turbina3): void {
  const { add, arr, turbo, serieFab, dz, hw, ncil, ladoE: s, zc } = o;
  const yDp = arr ? undefined : CHAO_SOLTO;
  const tax: Ponto3 = [0, 0, 1];
  const fora = (d: number): number => s * (hw + d);
  if (serieFab) {
    const R = 1.32 * Rc;
    compoundEstagio3d(add, hp, { s, tax, Rc: R, tc: [fora(11 + 0.8 * R), -7, 6], filtro: "filtro", zDp: -14, yDp });
    return;
  }
  // The radius is capped at 14: a rotorB of 100 gives 12, one of 120 already meets the cap.
  const R = Math.min(14, 0.12 * (turbo?.rotorB ?? 0));
  // With dz both turbos share a line along z, and the two radii plus 3 keep them apart. Otherwise
  // the second sits beside cylinder index 1 of a four or 2 of a six.
  const z = dz ? hp.tc[2] - Rc - R - 3 : zc(Math.floor(ncil / 2) - 1);
  const tc: Ponto3 = [fora(10 + 0.8 * R), -6 - 0.2 * R, z];
  compoundEstagio3d(add, hp, { s, tax, Rc: R, tc, inter: (turbo?.calor ?? 1.2) < 1.15, zDp: -12, yDp });
}

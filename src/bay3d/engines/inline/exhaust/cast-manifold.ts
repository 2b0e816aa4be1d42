/*
 * Adds the cast exhaust manifolds, choosing by F.escUm between a log and a single central outlet.
 * Both variants start from the port positions and primary pipes of LadoQuente3, and both end in
 * canoFinal3 at y = -40. Sideways distances go through fora, so the same numbers serve either side
 * of the engine.
 */
import { caixa3, cil3, type MarcasSolido, type Padrao3, type Ponto3, tubo3, vA } from "../../../renderer";
import { canoFinal3 } from "../../hardware";
import type { ObraLinha } from "../inline-build";
import { ESC, type LadoQuente3 } from "./exhaust-ports";

/** The factory manifold of an engine without turbo. */
export function coletorFundido(o: ObraLinha, q: LadoQuente3): void {
  if (o.F.escUm) emUm(o, q);
  else emTronco(o, q);
}

/** Short pipes down into one log. */
function emTronco({ add, ncil, ladoE }: ObraLinha, { fora, porta, y, cano }: LadoQuente3): void {
  const [x, yT] = [fora(9.4), y - 8];
  for (let i = 0; i < ncil; i++) {
    const p = porta(i);
    add(cano([p, [fora(4), y - 0.4, p[2]], [fora(8), y - 3.4, 0.74 * p[2]], [x, yT, 0.46 * p[2]]], 4));
  }
  // The factor 0.46 matches the last point of the runners above, so the log ends exactly where the
  // outermost ones arrive.
  const zs = [0, ncil - 1].map((i) => 0.46 * porta(i)[2]);
  add(
    tubo3([x, yT, zs[0]], [x, yT, zs[1]], 3, "fundido", ESC),
    cil3([x, yT - 2.6, -0.4], [x, yT - 4.4, -0.6], 3.9, "fundido", ESC),
  );
  canoFinal3(add, [x, yT - 3, 0], [x - 1.2 * ladoE, -40, -4], 3, "ferrugem");
}

/** All primaries meet in one outlet in the middle. */
function emUm(o: ObraLinha, { fora, porta, y, mat, cano }: LadoQuente3): void {
  const { add, F, ncil } = o;
  // The junction drops by the full d and moves out by a quarter of it, while the third pipe point
  // drops by half, which spreads the bend. With d = 4 that is 4, 1 and 2.
  const d = F.escDesce ?? 0;
  const J: Ponto3 = [fora(8.8 + 0.25 * d), y - 10.6 - d, 0];
  for (let i = 0; i < ncil; i++) {
    const p = porta(i);
    const ponta = i === 0 || i === ncil - 1;
    const caminho: Ponto3[] = [
      p,
      [fora(ponta ? 4.8 : 3.6), y - 0.6, p[2]],
      [fora(ponta ? 9 : 7.2), y - (ponta ? 5.4 : 4.6) - 0.5 * d, 0.62 * p[2]],
      [J[0], J[1] + 0.8, 0.1 * p[2]],
    ];
    add(cano(caminho, 4));
  }
  add(
    cil3(vA(J, [0, 1.6, 0]), vA(J, [0, -2.4, 0]), 3.7, mat, ESC),
    cil3(vA(J, [0, -2.4, 0]), vA(J, [0, -3.2, 0]), 4.4, mat, ESC),
  );
  canoFinal3(add, vA(J, [0, -3.2, 0]), [J[0], -40, -4], 3, "ferrugem");
  if (F.escAba) aba(o, fora, y);
}

/** Aluminium sheet over the hot pipes. */
function aba({ add, L }: ObraLinha, fora: LadoQuente3["fora"], y: number): void {
  const m: MarcasSolido = { cat: "coletorEsc", grupo: "abaEsc" };
  // JavaScript's remainder keeps the sign, so the 56 is added to keep the sum positive; a negative
  // remainder would pass the < 0.5 test everywhere.
  const vincos: Padrao3 = (h) => (h.face === 1 && (Math.abs(h.l[2]) > L - 4.2 || (h.l[2] + 56) % 5.6 < 0.5) ? -1 : 0);
  add(
    caixa3([fora(2.6), y + 3.5, 0], [2.4, 0.3, L - 3.2], "aluminio", { ...m, pat: vincos }),
    caixa3([fora(4.9), y + 2.6, 0], [0.3, 1.1, L - 3.2], "aluminio", m),
  );
}

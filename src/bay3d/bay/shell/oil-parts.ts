/*
 * Adds the oil system's parts that stand on the body, each under its own condition in pecasDoOleo.
 * The places and sizes of the tanks and the cooler come from o.O, while the puddle is placed from
 * the bay's own limits. Cooler and dry-sump tank are left out when the engine is transverse.
 * Everything goes into the shared list through the shell's add.
 */
import { caixa3, cil3, faixa3, type Padrao3, padDentes, type Ponto3, type TrocaMat } from "../../renderer";
import { estadoCofre3 } from "../bay-state";
import { linhasNovas3 } from "../fittings";
import type { Casca3 } from "./shell-build";

const cat = "cofre";
const DENTES = padDentes(6, 1);

/** Dark weld seams around a tank, at these shares of its height. */
const costuras =
  (...onde: number[]): Padrao3 =>
  (h) =>
    !h.cap && onde.some((y) => Math.abs(h.y - y) < 0.02) ? -2 : 0;

/** Breather catch can, oil cooler, dry-sump tank, and the puddle under a broken engine. */
export function pecasDoOleo(o: Casca3): void {
  const { id, b, A, arr } = o;
  if (A.respiro === "catch") catchTank(o);
  if (A.radOleo === "sim" && !arr.transv) radiadorDeOleo(o);
  if (A.carter === "seco" && !arr.transv) reservatorioSeco(o);
  // estadoCofre3 is asked only when linhasNovas3 holds, so a broken engine alone does not give a
  // puddle.
  if (linhasNovas3(o.fam, arr) && estadoCofre3(id, b).quebrado) poca(o);
}

function catchTank({ add, O }: Casca3): void {
  // Here topo is the top of the can's body and h its whole height, so the body runs from y - h up
  // to y.
  const { topo, r, h, noLugarDaBateria } = O.catch;
  const [x, y, z] = topo;
  const lata = { cat, grupo: "catch" };
  const respiro: Ponto3 = [x + 0.45 * r, y + 0.9, z - 0.3 * r];
  const cima: Ponto3 = [x - 0.35 * r, y + 0.9, z + 0.35 * r];
  // The pair is centre and half sizes for caixa3. In the battery's place the bracket sits on the
  // can's -x side, otherwise behind it towards the firewall.
  const suporte: [Ponto3, Ponto3] = noLugarDaBateria
    ? [
        [x - r - 0.8, y - 0.5 * h, z],
        [0.8, 0.3 * h, 3],
      ]
    : [
        [x, y - 0.5 * h, z - r - 0.7],
        [0.8 * r, 0.25 * h, 0.7],
      ];
  add(
    cil3([x, y - h, z], topo, r, "aluminio", { ...lata, pat: costuras(0.5) }),
    cil3(topo, [x, y + 0.9, z], r + 0.2, "aluminio", lata),
    cil3(respiro, [respiro[0], y + 3.4, respiro[2]], 1.5, "azul", { ...lata, pat: padDentes(10, 1) }),
    caixa3(...suporte, "preto", lata),
    cil3([x + r - 0.4, y - 3, z], [x + r + 1.3, y - 3, z], 1.3, "aluminio", lata),
    cil3(cima, [cima[0], y + 2.3, cima[2]], 1.3, "aluminio", lata),
  );
}

const ALETA: TrocaMat = { mat: "radiador", ton: -1 };

function radiadorDeOleo({ add, O }: Casca3): void {
  const { c, h } = O.radOleo;
  const [x, y, z] = c;
  const rad = { cat, grupo: "radOleo" };
  // Only the faces across z are patterned: the outer 0.9 at either end stays plain as a tank, and
  // fins alternate with bare metal between them.
  const pat: Padrao3 = (hit) => {
    if (hit.face !== 2) return 0;
    if (Math.abs(hit.l[0]) > h[0] - 0.9) return 1;
    return faixa3(hit.l[1], 0.9) ? ALETA : 0;
  };
  add(caixa3(c, h, "aluminio", { ...rad, pat }));
  for (const s of [-1, 1]) {
    const xB = x + 3.2 * s;
    add(
      cil3([xB, y - 2.8, z], [xB, y - 4.1, z], 1.1, "anod:#1f60c8", { cat, grupo: "bocaOleo", pat: DENTES }),
      caixa3([x + 5.4 * s, y + 3.9, z - 0.9], [0.8, 1.2, 0.25], "preto", rad),
    );
  }
}

function reservatorioSeco({ add, O }: Casca3): void {
  // Unlike the catch can's, this h is half the height: the tank runs from y - h to y + h.
  const { c, r, h } = O.seco;
  const [x, y, z] = c;
  // The hose fittings point to the middle of the car and the bracket to the outside, whichever
  // side the tank is on.
  const e = x > 0 ? 1 : -1;
  const tanque = { cat, grupo: "reservSeco" };
  add(
    cil3([x, y - h, z], [x, y + h, z], r, "aluminio", { ...tanque, pat: costuras(0.2, 0.82) }),
    cil3([x, y + h, z], [x, y + 13.4, z], 2.6, "anod:#c8201a", { ...tanque, pat: padDentes(10, 1) }),
    [y + 11, y - 10].map((yB) =>
      cil3([x - 4.6 * e, yB, z], [x - 6.2 * e, yB, z], 1.3, "anod:#1f60c8", { cat, grupo: "bocaOleo", pat: DENTES }),
    ),
    caixa3([x + 5.6 * e, y, z], [0.6, 6, 2.6], "preto", tanque),
  );
}

function poca({ add, V: { X, Zt } }: Casca3): void {
  // The floor's top is at -46.5, so the discs rise 0.2 and 0.25 above it. They overlap, and the
  // unequal heights keep their tops from lying in one plane.
  const oleo = { cat: "oleo", grupo: "pocaOleo" };
  add(
    cil3([X - 38, -46.6, Zt + 34], [X - 38, -46.3, Zt + 34], 8.5, "#1c140d", oleo),
    cil3([X - 44, -46.6, Zt + 44], [X - 44, -46.25, Zt + 44], 4.2, "#1c140d", oleo),
  );
}

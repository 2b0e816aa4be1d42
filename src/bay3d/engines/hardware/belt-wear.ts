/*
 * Draws the damage on a belt that `correia3` has already laid out. That function first appends the
 * fibres and cracks for any belt not in good condition, then hands the whole list to the breaking
 * step if the belt has snapped. The break therefore has to drop the lost run together with the
 * marks lying on it. It returns a new list, but also writes the break into the shared belt object.
 */
import { arredonda } from "../../../core";
import { type Caixa3, caixa3, type MarcasSolido, type Padrao3, type Ponto3, type Solido } from "../../renderer";
import type { Correia3, Ponto2 } from "./belts";

/** Rubber that has lost its black. */
export const COR_GASTA = "#4b463e";
const FIAPO = "#b7ab8e";
const TRINCA = "#17171b";

type Eixos = Caixa3["ax"];

/**
 * Axes in the order thickness, run, width; the half sizes given to `caixa3` follow the same order.
 */
const eixosDe = (n: Ponto2, d: Ponto2): Eixos => [
  [n[0], n[1], 0],
  [d[0], d[1], 0],
  [0, 0, 1],
];

/** The belt's marks on something that doesn't run with it. */
const parado = ({ gira: _gira, dirGira: _dir, cor3t: _t, cor3i: _i, pat: _pat, ...m }: MarcasSolido): MarcasSolido => m;

/** Loose fibres and cracks, spread over the straight runs of a worn belt. */
export function defeitosDe3({ trechos, e, larg, z }: Correia3, marcas: MarcasSolido): Solido[] {
  const o = parado(marcas);
  const meio = (z[0] + z[1]) / 2;
  return trechos.flatMap(({ a, d, n, len }) => {
    // Runs shorter than 3 get no marks. A run of 12 gets round(3.75) = 4, centred at 1.5, 4.5, 7.5
    // and 10.5.
    if (len < 3) return [];
    const quantos = Math.max(2, Math.round(len / 3.2));
    const ax = eixosDe(n, d);
    return Array.from({ length: quantos }, (_, k): Solido[] => {
      const t = (len * (k + 0.5)) / quantos;
      const em = (ao: number, fora: number, zz: number): Ponto3 => [
        a[0] + d[0] * ao + n[0] * fora,
        a[1] + d[1] * ao + n[1] * fora,
        zz,
      ];
      // Odd fibres hang 0.12 outside the far edge along z, even ones outside the near edge.
      const borda = k % 2 ? z[1] + 0.12 : z[0] - 0.12;
      return [
        caixa3(em(t, 0.15 * e, borda), [0.3 * e, 0.42, 0.14], FIAPO, { ...o, grupo: "correiaFiapo", ax }),
        caixa3(em(t + 0.9, 0, meio), [e / 2 + 0.03, 0.09, larg / 2 + 0.02], TRINCA, {
          ...o,
          grupo: "correiaTrinca",
          ax,
        }),
      ];
    }).flat();
  });
}

/** Breaks the belt's longest run: it stands still, and two frayed ends hang from the break. */
export function arrebenta3(C: Correia3, pecas: readonly Solido[], marcas: MarcasSolido, pat: Padrao3): Solido[] {
  const { trechos, e, larg, z } = C;
  // The strict comparison keeps the first of equally long runs.
  const i = trechos.reduce((maior, t, k) => (t.len > trechos[maior].len ? k : maior), 0);
  const { a, b, d, len } = trechos[i];
  C.arrebentada = { trecho: i, len: arredonda(len, 2) };
  const [mx, my] = [(a[0] + b[0]) / 2, (a[1] + b[1]) / 2];
  // The run's own box is known by its index. Fibres and cracks lost `cor3t` in `parado`, so they
  // go by distance: within half a run of its middle. Arcs are not boxes and stay.
  const caiu = (p: Solido): boolean =>
    p.t === "box" && (p.cor3t ? p.cor3i === i : Math.hypot(p.c[0] - mx, p.c[1] - my) <= len / 2);
  // Copies, so the solids passed in keep their turning marks.
  const resto = pecas.filter((p) => !caiu(p)).map((p) => ({ ...p, gira: undefined, dirGira: undefined }));

  const o: MarcasSolido = { ...parado(marcas), grupo: "correiaPonta" };
  const meio = (z[0] + z[1]) / 2;
  const ponta = (de: Ponto2, s: -1 | 1, comp: number): Solido[] => {
    const [x, y] = [0.55 * s * d[0], 0.55 * s * d[1] - 0.83];
    const l = Math.hypot(x, y) || 1;
    const dir: Ponto2 = [x / l, y / l];
    const ax = eixosDe([dir[1], -dir[0]], dir);
    const em = (ao: number, zz = meio): Ponto3 => [de[0] + dir[0] * ao, de[1] + dir[1] * ao, zz];
    return [
      caixa3(em(comp / 2), [e / 2, comp / 2, larg / 2], COR_GASTA, { ...o, pat, ax }),
      ...[-1, 0, 1].map((k) => {
        // Half the fibre's length: centred at `comp + fio`, each fibre begins exactly where the
        // rubber ends.
        const fio = 0.4 + 0.15 * (k + 1);
        return caixa3(em(comp + fio, meio + 0.3 * larg * k), [0.22 * e, fio, 0.13], FIAPO, { ...o, ax });
      }),
    ];
  };
  // The ends grow with the run up to 7 and 5; a run of 12 leaves 3.6 and 2.64.
  return [...resto, ...ponta(a, 1, Math.min(7, 0.3 * len)), ...ponta(b, -1, Math.min(5, 0.22 * len))];
}

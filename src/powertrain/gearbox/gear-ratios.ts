/*
 * Lets the player set the gear ratios of a gearbox and shows what they mean in speed and rpm. The
 * ratios live in the tune under the gearbox's id, as a copy of the catalogue's list. Single steps
 * edit that copy in place, while a new set or a reset replaces it; both save and redraw.
 */
import { CAIXAS, CARS, medDe } from "../../catalogue";
import { arredonda, type Build, ganchos, milhar, type Tune, fmt2 } from "../../core";
import { el, type Filho } from "../../platform";
import { salvar } from "../../save";
import { refresh, segmentado, stepper, uVel, vel } from "../../shell";
import { ESCALA, relCx } from "../../sim";
import type { ContextoOficina } from "../workshop-context";
import { paragrafo } from "../panel-rows";
import { cxAcerto } from "./gearbox-tune";

/** Speed at the shift light in each gear, in the player's unit. */
export function velMarchasCx(car: string, b: Build, t: Tune, marchas: readonly number[]): number[] {
  // Half the diameter, from millimetres to metres. At 6000 rpm with gear 2 and final 4 the wheel
  // turns 100 / 8 = 12.5 times a second; a 600 mm tyre then covers about 23.6 m/s, which `vel`
  // converts.
  const raio = medDe(car, b, "T").diam / 2000;
  const final = t.final || CARS[car].final;
  return marchas.map((g) => Math.round(vel((t.shift / 60 / (g * final)) * 2 * Math.PI * raio)));
}

/** A set of n gears between the first and the last of the list, in steps of equal proportion. */
export function jogoForjado(marchas: readonly number[], n: number): number[] {
  const [a, z] = [marchas[0], marchas[marchas.length - 1]];
  // First and last gear stay and the ratio between neighbours is constant: 3.2 to 0.8 in three
  // gears gives 3.2, 1.6, 0.8. `n` must be at least 2, or the exponent becomes 0 / 0.
  return Array.from({ length: n }, (_, i) => arredonda(a * (z / a) ** (i / (n - 1)), 2));
}

const MENOS_MARCHAS = 4;

/** The ratio controls of a gearbox whose gears the player chooses. */
export function steppersRelCx({ id, b, t }: ContextoOficina, caixa: string): Filho[] {
  const C = CAIXAS[caixa];
  const cx = cxAcerto(t);
  const poe = (marchas: readonly number[]): void => {
    // Copied, because the steppers write into this array and would otherwise alter the catalogue.
    cx.rel[caixa] = [...marchas];
  };
  // When the ratios in force aren't the stored list itself, the catalogue's are stored first, so
  // `rel` below is an array that belongs to the tune.
  if (relCx(t, caixa) !== cx.rel[caixa]) poe(C.marchas);
  const rel = cx.rel[caixa];
  const troca = (marchas: readonly number[]): void => {
    poe(marchas);
    salvar();
    refresh();
  };

  const passo = (i: number): HTMLElement => {
    const ate = `até ≈ ${velMarchasCx(id, b, t, rel)[i]} ${uVel()}`;
    // Engine speed falls with the ratio: shifting at 6500 rpm from 3 to 2 lands at about 4333.
    // First gear has no gear before it and gets no such text.
    const cai = i > 0 && ` · cai para ${milhar(Math.round((t.shift * rel[i]) / rel[i - 1]))} rpm na troca`;
    return stepper(
      `${i + 1}ª marcha`,
      ate + (cai || ""),
      () => rel[i],
      (v) => {
        rel[i] = v;
        salvar();
      },
      { ...ESCALA.relacao, depois: refresh },
    );
  };
  // From four gears up to the gearbox's own number; a six-speed offers 4, 5 and 6.
  const jogos = Array.from({ length: C.marchas.length - MENOS_MARCHAS + 1 }, (_, i) => MENOS_MARCHAS + i);
  return [
    paragrafo(
      `Velocidade em cada marcha no shift light (${milhar(t.shift)} rpm). Primeira curta arranca forte mas patina; marchas muito abertas derrubam o giro na troca.`,
    ),
    rel.map((_, i) => passo(i)),
    C.ajustavel && [
      el("b", null, "Jogo de engrenagens"),
      segmentado(
        jogos.map((n) => [n, `${n} marchas`] as const),
        rel.length,
        (n) => troca(jogoForjado(rel, n)),
      ),
    ],
    el(
      "div",
      { class: "fila" },
      el(
        "button",
        {
          type: "button",
          class: "btn",
          onclick: () => {
            ganchos.somUi?.("mover");
            troca(C.marchas);
          },
        },
        "Voltar às relações da caixa",
      ),
    ),
  ];
}

/** "1ª 2,92 · 2ª 2,05 · …" */
export const textoMarchas = (marchas: readonly number[]): string =>
  marchas.map((r, i) => `${i + 1}ª ${fmt2(r)}`).join(" · ");

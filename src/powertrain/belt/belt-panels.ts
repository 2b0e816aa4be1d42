import { type Build, el, milhar, type Tune } from "../../core";
import { condDe } from "../../save";
import { barraCond } from "../../shell";
import type { ContextoOficina } from "../../workshop";
import { caixaDePainel, linhaDeAviso, paragrafo } from "../panel-rows";
import { corteParaCorreia, giroCorreia, temCorreia } from "./timing-belt";

/** Condition under which a belt is worth a warning, %. */
const GASTA = 35;

/** What the card before a race says of the belt. */
export function avisosCorreia(car: string, b: Build, t: Tune): (readonly ["pe" | "al", string])[] {
  if (!temCorreia(car, b)) return [];
  const corte = corteParaCorreia(car, b, t);
  const giro = giroCorreia(car, b);
  const cond = condDe(car, "correia");
  const avisos: (readonly ["pe" | "al", string])[] = [];
  if (corte > giro) {
    avisos.push([
      "pe",
      `O corte de giro (${milhar(corte)} rpm) passa do que a correia dentada montada aguenta (${milhar(giro)} rpm). Acima disso ela gasta rápido e, se arrebentar, as válvulas batem nos pistões.`,
    ]);
  }
  if (cond < GASTA) {
    avisos.push([
      "al",
      `Correia dentada com ${Math.round(cond)}%: se arrebentar, as válvulas batem nos pistões. A revisão troca.`,
    ]);
  }
  return avisos;
}

/** The belt in the workshop: its speed against the engine's, and its condition. */
export function caixaCorreia({ id, b, t }: ContextoOficina): HTMLElement {
  const corte = corteParaCorreia(id, b, t);
  const giro = giroCorreia(id, b);
  const cond = condDe(id, "correia");
  return caixaDePainel(
    "Correia dentada",
    paragrafo(`A correia montada aguenta ${milhar(giro)} rpm. O corte de giro do motor está em ${milhar(corte)} rpm.`),
    el(
      "div",
      { class: "fila" },
      el("span", null, "Condição da correia"),
      barraCond(cond),
      el("span", { class: "num" }, `${Math.round(cond)}%`),
    ),
    corte > giro
      ? linhaDeAviso(
          "Perigo",
          "pe",
          "O motor gira acima do que esta correia aguenta: ela gasta rápido e, se arrebentar, as válvulas batem nos pistões. Use uma correia que aguente mais giro ou baixe o corte.",
        )
      : linhaDeAviso(
          "Ok",
          "ok",
          "Dentro do giro dela a correia dura centenas de passadas. A revisão troca por uma nova.",
        ),
  );
}

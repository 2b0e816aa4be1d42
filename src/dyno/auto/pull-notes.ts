/*
 * Words two notes for a pull's report: how the power was measured and in which air. The first
 * depends on whether the pull carries a `manual` mark, the second on whether it carries its
 * `clima`; both marks sit on the array of points itself, so a plain copy of it loses them.
 */
import { CARS, ehAwd } from "../../catalogue";
import { milhar, fmt1 } from "../../core";
import type { VistaDino } from "./dyno-view";
import { picoCv, type Puxada } from "./pull-points";
import { perdaRoda } from "../../sim";

const MENOS = "\u2212";
/** A difference under this share isn't worth naming. */
const NADA = 0.005;

/** How a pull was measured. */
export function notaMedicao({ pts, ef, carro: { id, b } }: Pick<VistaDino, "pts" | "ef" | "carro">): string {
  const perda = perdaRoda(ef);
  if (pts.manual) {
    const [de, ate] = [pts[0], pts[pts.length - 1]].map((p) => milhar(Math.round(p.rpm)));
    return `Puxada manual em ${pts.manual.g}ª, pé no fundo, de ${de} a ${ate} rpm: a potência sai da aceleração do rolo, com a inércia das rodas, da transmissão e do motor compensada. Mede na roda (≈ ${perda}% de perda até o motor).`;
  }
  const { pos, kind } = CARS[id];
  // The order decides: four-wheel drive is asked of the build and wins over the catalogue's engine
  // position and drive.
  const linha = ehAwd(b)
    ? "4x4 integral"
    : pos === "traseira"
      ? "transeixo"
      : kind === "fwd"
        ? "tração dianteira"
        : "cardã e diferencial";
  return `Em 4ª, de 1.500 rpm ao corte; depois alivia e o rolo calcula. Mede na roda (${linha}: ≈ ${perda}% de perda até o motor).`;
}

/** The air of a pull; "" when it isn't known. */
export function notaClimaPuxada(pts: Puxada): string {
  if (!pts.clima) return "";
  const { temp, pressao, umid } = pts.clima;
  const pk = picoCv(pts);
  // Today's power against the corrected one: 97 over 100 cv gives -0.03, written as −3,0%. A peak
  // of zero counts as no difference, which avoids the division.
  const d = pk.cv ? pk.cvReal / pk.cv - 1 : 0;
  const hoje =
    Math.abs(d) < NADA ? "." : `: hoje o motor faz ≈ ${d > 0 ? "+" : MENOS}${fmt1(Math.abs(d) * 100)}% na pista.`;
  return `Clima da puxada: ${Math.round(temp)} °C, ${milhar(Math.round(pressao))} hPa, ${Math.round(umid)}% de umidade. Lambda, ponto e detonação são os de hoje; a potência sai corrigida para o dia padrão (22 °C, 1.013 hPa)${hoje}`;
}

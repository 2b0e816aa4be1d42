/*
 * Shows the bottle's pressure: as a plain text that follows the day when no heater is fitted, or
 * as a stepper with a live lambda estimate when one is.
 */
import { el, fill } from "../../platform";
import { salvar } from "../../save";
import { fmt2 } from "../../core";
import { stepper } from "../../shell";
import { type AcertoNitro, engineSpec, ESCALA_NITRO, NOS, psiDaTemp } from "../../sim";
import type { ContextoOficina } from "../workshop-context";
import { caixaDePainel, paragrafo } from "../panel-rows";
import { aqNoBuild, tempDoDia } from "./bottle";
import { completaNitro } from "./fitting";

/** Lambda of the nitrous' own mixture at the pressure that the heater holds. */
const lambdaDoKit = ({ aqPsi, comb }: AcertoNitro): number =>
  (NOS.lamJet * Math.sqrt(aqPsi / NOS.psiRef)) / ((comb || 100) / 100);

/** The pressure of the bottle, with or without its heater. */
export function caixaAquecedor({ id, b, t }: ContextoOficina): HTMLElement {
  // `cfg` is the object stored in the tune, so what the stepper writes to it is what gets saved.
  const cfg = completaNitro(t, engineSpec(id, b));
  if (!aqNoBuild(b)) {
    const graus = tempDoDia();
    return caixaDePainel(
      "Pressão da garrafa",
      paragrafo(
        `Sem aquecedor, a garrafa segue o dia: hoje ${graus} °C dão ${psiDaTemp(graus)} psi (o gicleur é calibrado a 950 psi). A 15 °C são ${psiDaTemp(15)} psi; a 30 °C, ${psiDaTemp(30)} psi.`,
      ),
    );
  }
  const lambda = el("span", { class: "chip" });
  // Less kit fuel raises the figure in proportion: at 80% it is divided by 0.8, so 25% leaner than
  // at 100%.
  const le = (): void => void fill(lambda, `parte do nitro em λ ≈ ${fmt2(lambdaDoKit(cfg))}`);
  le();
  return caixaDePainel(
    "Pressão da garrafa",
    stepper(
      "Pressão regulada",
      "Mais pressão, mais nitro (e mais pobre: o combustível do kit não sobe junto). 950 psi é a da calibração.",
      () => cfg.aqPsi,
      (v) => {
        // The value must be written before `le` runs, since the chip is worked out from `cfg`.
        cfg.aqPsi = v;
        salvar();
        le();
      },
      { ...ESCALA_NITRO.aqPsi, fmt: (v) => `${v} psi` },
    ),
    el("div", { class: "fila" }, lambda),
  );
}

/*
 * Sets timing, rev limit and shift light by hand on a car whose ecu is "none"; with a module it
 * adds just a button to the ignition page. Each stepper writes straight into the tune and saves at
 * once. Timing then renews its advice and the sheet, while the limit renews the sheet and calls
 * refresh at the end of the press.
 */
import { el, fill } from "../../../platform";
import { ganchos } from "../../../core";
import { frase } from "../../../i18n";
import { mudaCorte, salvar } from "../../../save";
import { abrir, refresh, stepper } from "../../../shell";
import { ESCALA, escalaCorte, escalaShift } from "../../../sim";
import { botao } from "../../panels/notice";
import { rpm } from "../boxes/box-parts";
import { fichaAtualiza } from "../window-state";
import { type AcertoOf, ajuste, contaAcerto } from "./setting";

function noModulo({ add }: AcertoOf): void {
  add(
    el(
      "div",
      { class: "fila" },
      el("span", null, "Com módulo, o ponto é mapeado no Módulo."),
      botao("Mapa de ignição no notebook", () => abrir("modulo", { pag: "ign" })),
    ),
  );
}

const DISTRIBUIDOR = "Girar o distribuidor. O avanço sobe sozinho com a rotação (até +20°).";

/** What the step of a customer's lesson asks for: its card has scrolled out of sight. */
const pede = ({ lo, hi }: { lo: number; hi: number }): string =>
  lo === hi ? `Deixe em ${lo}°.` : `Deixe entre ${lo}° e ${hi}°.`;

/** Timing, rev limit and shift light of an engine without a module. */
export function acertoIgnicao(c: AcertoOf): void {
  const { t, e, cliente } = c;
  if (c.b.ecu !== "none") {
    noModulo(c);
    return;
  }
  const dica = el("div");
  const aconselha = (): void => void fill(dica, ganchos.dicaPonto?.(c));
  aconselha();

  // Stays empty unless the car is a customer's and the lesson hook names a ponto; the stepper then
  // shows the plain hint and gets no lesson mark.
  const alvo = cliente && ganchos.alvoAulaCofre?.()?.ponto;
  const ponto = stepper(
    "Ponto inicial",
    alvo ? frase("{0} {1}", pede(alvo), DISTRIBUIDOR) : DISTRIBUIDOR,
    () => t.ponto,
    (v) => {
      // Read before the write, because the missions are told both the old and the new value.
      const antes = t.ponto;
      t.ponto = v;
      salvar();
      contaAcerto(c, "ponto", antes, v);
      aconselha();
      fichaAtualiza?.();
    },
    { ...ESCALA.ponto, fmt: (v) => `${v}°` },
  );
  if (alvo) ponto.dataset["aula"] = "ponto";

  const corte = stepper(
    "Corte de giro",
    "Limitador de rotação.",
    () => t.limiter,
    (v) => {
      mudaCorte(t, v);
      salvar();
      fichaAtualiza?.();
    },
    // The header, and what the cut pulled down, follow once the button is let go.
    { ...escalaCorte(e), fmt: rpm, depois: refresh },
  );
  c.add(
    dica,
    ponto,
    corte,
    ajuste(c, "Shift light", "Luz que avisa a hora de trocar.", "shift", {
      ...escalaShift(t),
      // A function, since the range comes from the tune, which the limiter stepper can change
      // while this one is on screen; the min and max spread in above are those of the moment it
      // was built.
      faixa: () => [escalaShift(t).min, escalaShift(t).max],
      fmt: rpm,
    }),
  );
}

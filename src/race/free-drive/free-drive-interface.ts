/*
 * Adds the free-drive controls to the action row of the race interface, then lets the tuning panel
 * and the online hook add theirs. The buttons are built anew each time, so they hold no state: the
 * gearbox label is read back from `R.auto`.
 */
import { OPC, salvarOpc, $, el } from "../../platform";
import { ganchos, type Race } from "../../core";
import { UI } from "../../shell";
import { sairLivre } from "./free-drive";
import { uiModLivre } from "./free-drive-tuning";

function botaoCambio(R: Race): HTMLButtonElement {
  // Reads `botao`, which is declared below, so it may run only after that element exists.
  const pinta = (): void => {
    botao.textContent = R.auto ? "ASSISTIDO" : "MANUAL";
    botao.setAttribute("aria-pressed", String(R.auto));
  };
  const botao = el("button", {
    id: "btn-cambio-livre",
    class: "btn",
    type: "button",
    tabindex: -1,
    title: "Câmbio: manual ou assistido (o assistido troca as marchas e solta a embreagem)",
    onclick: () => {
      R.auto = !R.auto;
      // `R.auto` steers the current drive, while the saved option keeps the choice beyond it.
      OPC.cambio = R.auto ? "auto" : "manual";
      salvarOpc();
      pinta();
      // Space is the clutch: it must not press the button again.
      botao.blur();
      ganchos.somUi?.("engate");
    },
  });
  pinta();
  return botao;
}

function botaoSair(): HTMLButtonElement {
  const botao = el(
    "button",
    {
      id: "btn-sair-c",
      class: "btn",
      type: "button",
      tabindex: -1,
      title: "Sair do modo livre (Esc)",
      onclick: () => {
        botao.blur();
        sairLivre(true);
      },
    },
    "✕ SAIR",
  );
  return botao;
}

/** What free drive adds to the race interface at each rebuild. */
export function uiLivre(R: Race): void {
  // The summary brings its own buttons once the outing has ended.
  if (R.fase === "fim") return;
  const acoes = $(".acoes-c", UI);
  if (!R.s.cx.conv) acoes?.append(botaoCambio(R));
  acoes?.append(botaoSair());
  uiModLivre(R);
  if (acoes && !R.rebocando) ganchos.RuaOnline?.ui?.(R, acoes);
}

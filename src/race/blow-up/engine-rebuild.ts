import { salvar, setCond } from "../../save";
import { alimInj, cilDe } from "../../catalogue";
import { ganchos, S } from "../../core";
import { el } from "../../platform";
import { refresh, toast } from "../../shell";
import type { Sim } from "../../sim";

const POR_CILINDROS: Readonly<Record<number, number>> = { 6: 1400, 8: 1900 };

/** What the rebuild of a broken engine costs. */
export function custoDaQuebra({ id, b, E }: Sim): number {
  const custo =
    (POR_CILINDROS[cilDe(id, b)] ?? 800) +
    (b.turbo === "none" ? 0 : 1000) +
    (alimInj(b.alim) ? 600 : 0) +
    (E.forjado ? 900 : 0);
  return Math.round(custo / 50) * 50;
}

/** The engine broke: the car stands until it is rebuilt. Returns the price. */
export function registraQuebra(s: Sim): number {
  const motivo = s.broke ?? "";
  const custo = custoDaQuebra(s);
  S.quebrado[s.id] = { motivo, custo };
  S.stats.quebras++;
  S.vars["motivo"] = motivo;
  return custo;
}

/** Diamonds that an instant rebuild takes. */
export const diamantesDaRetifica = (custo: number): number =>
  Math.max(3, Math.ceil(custo / (ganchos.DIA_CONSERTO ?? 900)));

function retifica(car: string, n: number): boolean {
  if (!S.quebrado[car]) return false;
  // Spending more than there is would leave the result for the diamond window.
  const falta = n - (ganchos.diamantes?.() ?? n);
  if (falta > 0) {
    toast(`Faltam ${falta} 💎`, "pe");
    return false;
  }
  if (!ganchos.gastarDiamantes?.(n)) return false;
  delete S.quebrado[car];
  setCond(car, "bloco", 100);
  setCond(car, "internos", 100);
  salvar();
  toast("Motor retificado na hora", "ok");
  return true;
}

/** The offer to rebuild a broken engine at once, for diamonds; null when there is nothing to offer. */
export function ofertaRetifica(car: string): HTMLButtonElement | null {
  const quebra = S.quebrado[car];
  if (!quebra || !ganchos.gastarDiamantes) return null;
  const n = diamantesDaRetifica(quebra.custo);
  const botao = el(
    "button",
    {
      class: "btn",
      type: "button",
      onclick: () => {
        if (!retifica(car, n)) return;
        // The result is built once: its button must not sell the same rebuild again.
        botao.remove();
        refresh();
      },
    },
    `Retífica na hora · ${n} 💎`,
  );
  return botao;
}

import { $ } from "../../platform";
import { brl } from "../../core";

const DURA = 900;

/** Counts the money of a result banner up to what was won. */
export function contaDinheiro(faixa: HTMLElement): void {
  const conta = $(".conta", faixa);
  if (!conta) return;
  const ate = Number(conta.dataset["ate"]) || 0;
  const inicio = performance.now();
  const passo = (): void => {
    const k = Math.min(1, (performance.now() - inicio) / DURA);
    conta.textContent = `+ ${brl(Math.round(ate * (1 - (1 - k) ** 3)))}`;
    if (k < 1 && conta.isConnected) requestAnimationFrame(passo);
  };
  passo();
}

import { el } from "../platform";
import { S, brl } from "../core";
import { pagar, salvar, setCond } from "../save";
import { modal, refresh, toast } from "../shell";

/** Pays the rebuild of a broken engine; the car may run again at once. False when the money doesn't reach. */
export function retificaMotor(car: string): boolean {
  const quebra = S.quebrado[car];
  if (!quebra || !pagar(quebra.custo)) return false;
  delete S.quebrado[car];
  setCond(car, "bloco", 100);
  setCond(car, "internos", 100);
  salvar();
  toast("Motor retificado", "ok");
  return true;
}

/** What broke, and the offer to rebuild it. */
export function mostraQuebra(car: string): void {
  const quebra = S.quebrado[car];
  if (!quebra) return;
  const { custo } = quebra;
  const falta = custo - S.money;
  const texto = el("div", { class: "pilha" }, [
    el("p", null, quebra.motivo),
    falta > 0 && el("p", { class: "al" }, `Retífica: ${brl(custo)}. Faltam ${brl(falta)}.`),
  ]);
  modal("Motor quebrado", texto, [
    { t: "Agora não" },
    ...(falta > 0
      ? []
      : [{ t: `Retificar por ${brl(custo)}`, pri: true, fn: () => void (retificaMotor(car) && refresh()) }]),
  ]);
}

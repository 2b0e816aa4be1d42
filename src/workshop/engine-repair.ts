import { brl, el, modal, pagar, refresh, S, salvar, setCond, toast } from "../shell";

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
  const paga = S.money >= quebra.custo;
  const texto = el("div", { class: "pilha" }, [
    el("p", null, quebra.motivo),
    !paga && el("p", { class: "al" }, `Retífica: ${brl(quebra.custo)}. Faltam ${brl(quebra.custo - S.money)}.`),
  ]);
  modal("Motor quebrado", texto, [
    { t: "Agora não" },
    ...(paga
      ? [{ t: `Retificar por ${brl(quebra.custo)}`, pri: true, fn: () => void (retificaMotor(car) && refresh()) }]
      : []),
  ]);
}

import { el, S } from "../core";
import { pagar, salvar, setCond } from "../save";
import { brl, modal, refresh, toast } from "../shell";
import { precoAoAlcance } from "./price-within-reach";

/** Pays the rebuild of a broken engine; the car may run again at once. False when the money doesn't reach. */
export function retificaMotor(car: string): boolean {
  const quebra = S.quebrado[car];
  if (!quebra || !pagar(precoAoAlcance(quebra.custo))) return false;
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
  const preco = precoAoAlcance(quebra.custo);
  const falta = preco - S.money;
  const texto = el("div", { class: "pilha" }, [
    el("p", null, quebra.motivo),
    falta > 0 && el("p", { class: "al" }, `Retífica: ${brl(preco)}. Faltam ${brl(falta)}.`),
    preco < quebra.custo && el("p", null, `Retífica: ${brl(quebra.custo)}. O Zé faz pelo que tem no caixa.`),
  ]);
  modal("Motor quebrado", texto, [
    { t: "Agora não" },
    ...(falta > 0
      ? []
      : [{ t: `Retificar por ${brl(preco)}`, pri: true, fn: () => void (retificaMotor(car) && refresh()) }]),
  ]);
}

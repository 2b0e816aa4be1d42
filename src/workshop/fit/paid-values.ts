import { CATS_DO_MOTOR } from "../../catalogue";
import { linha, S } from "../../core";
import type { MotorTido, Unidade } from "../../save";

export interface CustoCarro {
  /** Body share and engine share of what the car has cost, reais. */
  lata: number;
  motor: number;
}

/** A fitted part that was paid for; it counts only while the car still carries that part. */
export interface PecaPaga {
  id: string;
  v: number;
}

declare module "../../core/records" {
  interface Save {
    custoCarro?: Record<Unidade, CustoCarro>;
    /** Per car and part category. */
    pagos?: Record<Unidade, Record<string, PecaPaga>>;
  }
}

/** What a car has cost; the record is made when it is missing. */
export function custoDoCarro(car: Unidade): CustoCarro {
  const custos = (S.custoCarro ??= {});
  return linha(custos, car) ?? (custos[car] = { lata: 0, motor: 0 });
}

export function somaPagoCarro(car: Unidade, valor: number): void {
  if (valor > 0 && S.owned.includes(car)) custoDoCarro(car).lata += Math.round(valor);
}

/** Notes what was paid for the part now fitted; nothing was paid for a factory part. */
export function marcaPago(car: Unidade, cat: string, id: string, valor: number): void {
  if (valor > 0) {
    const todos = (S.pagos ??= {});
    const pagos = linha(todos, car) ?? (todos[car] = {});
    pagos[cat] = { id, v: Math.round(valor) };
    return;
  }
  const pagos = linha(S.pagos, car);
  if (pagos) delete pagos[cat];
}

/** The paid value leaves the car with the part, for the stock unit that the part becomes. */
export function pagoQueSai(car: Unidade, cat: string, id: string): { pago?: number } {
  const pagos = linha(S.pagos, car);
  const paga = linha(pagos, cat);
  if (!pagos || !paga) return {};
  delete pagos[cat];
  return paga.id === id && paga.v > 0 ? { pago: paga.v } : {};
}

/** The engine takes its share and the paid values of its own parts along. */
export function motorLevaPago(car: Unidade, m: MotorTido): void {
  const custo = linha(S.custoCarro, car);
  if (custo && custo.motor > 0) {
    m.pago = custo.motor;
    custo.motor = 0;
  }
  const pecas = m as unknown as Record<string, string | undefined>;
  for (const cat of CATS_DO_MOTOR) {
    const id = pecas[cat];
    const { pago } = pagoQueSai(car, cat, id ?? "");
    if (id && pago) (m.pagos ??= {})[cat] = { id, v: pago };
  }
}

/** An engine of the stock brings its share and its parts' paid values into the car. */
export function motorEntraPago(car: Unidade, m: MotorTido): void {
  for (const cat of CATS_DO_MOTOR) {
    const paga = linha(m.pagos, cat);
    marcaPago(car, cat, paga?.id ?? "", paga?.v ?? 0);
  }
  const pago = m.pago ?? 0;
  if (pago > 0 || linha(S.custoCarro, car)) custoDoCarro(car).motor = pago;
  delete m.pago;
  delete m.pagos;
}

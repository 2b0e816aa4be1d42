import { CARS, caixaCambio, defaultBuild, part } from "../../catalogue";
import { type Build, ganchos, S, type Save, brl } from "../../core";
import { el } from "../../platform";
import { pagar, salvar, setCond } from "../../save";
import { modal, refresh, toast } from "../../shell";

/** How every gearbox breakage begins. */
export const PREFIXO_QUEBRA_CX = "Câmbio quebrou";

/** Share of its price that the repair of a complete gearbox costs. */
const CONSERTO = 0.3;
const RELACOES_DE_COMPETICAO = 1.6;

/** What repairing a broken gearbox costs. */
export function custoConsertoCaixa(car: string, b: Build): number {
  const k = caixaCambio(b);
  const custo =
    k === "serie"
      ? (CARS[car]?.kind === "rwd" ? 1100 : 900) * (b.cambio === "competicao" ? RELACOES_DE_COMPETICAO : 1)
      : CONSERTO * (part("caixa", k)?.preco ?? 0);
  return Math.round(custo / 50) * 50;
}

/** The gearbox broke: the car stands until it is repaired. Returns the price. */
export function registraQuebraCambio(car: string, b: Build, motivo: string): number {
  const custo = custoConsertoCaixa(car, b);
  S.cxQuebrado = { ...S.cxQuebrado, [car]: { motivo, custo } };
  S.stats.quebras++;
  S.vars["motivo"] = motivo;
  return custo;
}

/** A breakage that was booked on the engine moves to the gearbox, at the gearbox's price. */
export function normQuebraCambio(s: Save): void {
  for (const [car, { motivo }] of Object.entries(s.quebrado ?? {})) {
    if (!motivo?.startsWith(PREFIXO_QUEBRA_CX)) continue;
    const b = Object.hasOwn(s.builds, car) ? s.builds[car] : defaultBuild(car);
    delete s.quebrado[car];
    s.cxQuebrado = { ...s.cxQuebrado, [car]: { motivo, custo: custoConsertoCaixa(car, b) } };
  }
}

export const motivoCambio = (car: string): string | null =>
  S?.cxQuebrado?.[car] ? "Câmbio quebrado: conserte na Oficina, em Câmbio." : null;

/** What the repair takes from the player; 0 with a whole gearbox. */
export const precoConsertoCambio = (car: string): number => S.cxQuebrado?.[car]?.custo ?? 0;

/** Pays the repair of a broken gearbox. False when there is none, or when the money doesn't reach. */
export function consertarCambio(car: string): boolean {
  if (!S.cxQuebrado?.[car] || !pagar(precoConsertoCambio(car))) return false;
  delete S.cxQuebrado[car];
  setCond(car, "caixa", 100);
  salvar();
  toast("Câmbio consertado", "ok");
  ganchos.somUi?.("ok");
  return true;
}

/** What broke, and the offer to repair it. */
export function mostraCambioQuebrado(car: string): void {
  const quebra = S.cxQuebrado?.[car];
  if (!quebra) return;
  const preco = precoConsertoCambio(car);
  const falta = preco - S.money;
  const texto = el(
    "div",
    { class: "pilha" },
    el("p", null, quebra.motivo),
    falta > 0 && el("p", { class: "al-txt" }, `Conserto: ${brl(preco)}. Faltam ${brl(falta)}.`),
  );
  modal("Câmbio quebrado", texto, [
    { t: "Agora não" },
    ...(falta > 0
      ? []
      : [{ t: `Consertar por ${brl(preco)}`, pri: true, fn: () => void (consertarCambio(car) && refresh()) }]),
  ]);
}

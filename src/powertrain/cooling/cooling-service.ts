import { part } from "../../catalogue";
import { buildOf, pagar, salvar, setCond, type Unidade } from "../../save";
import { ARREF, arrefDe } from "../../sim";
import { nivelAgua, setAgua, termoDe, termoGuardado } from "./saved-heat";

/** A new radiator hose, R$. */
export const MANGUEIRA_NOVA = 90;
/** Even a small top-up opens a bottle. */
const MINIMO = 10;

const precoDe = (id: Unidade, cat: "liquido" | "oleo"): number => part(cat, arrefDe(id, buildOf(id))[cat])?.preco ?? 0;

export function custoCompletarAgua(id: Unidade): number {
  const preco = precoDe(id, "liquido");
  const agua = preco && Math.max(MINIMO, preco * (1 - nivelAgua(id)));
  return Math.round(agua + (termoGuardado(id)?.mang ? MANGUEIRA_NOVA : 0));
}

/** Fills the coolant up; a burst hose is renewed with it. */
export function completarAgua(id: Unidade): boolean {
  if (!pagar(custoCompletarAgua(id))) return false;
  setAgua(id, 1);
  termoDe(id).mang = false;
  salvar();
  return true;
}

export const custoTrocaOleo = (id: Unidade): number => precoDe(id, "oleo") + ARREF.filtro;

export function trocarOleo(id: Unidade): boolean {
  if (!pagar(custoTrocaOleo(id))) return false;
  setCond(id, "oleo", 100);
  salvar();
  return true;
}

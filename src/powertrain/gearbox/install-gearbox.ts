import { caixaCambio, caixaFabrica } from "../../catalogue";
import { type Build, ganchos, S, brl } from "../../core";
import { buildOf, condDe, pagar, salvar, setCond, tuneOf } from "../../save";
import { toast } from "../../shell";
import { kitCaixa, kitPagoCx, motivoCaixa, nomeCaixa, nomeCarroCx } from "./gearbox-fit";
import { acertoDaTroca } from "./gearbox-tune";

/** What the adaptation kit of a gearbox still costs on this car. */
export const kitDevido = (car: string, id: string, b: Build): number =>
  kitPagoCx(b, id) ? 0 : kitCaixa(car, id, b).preco;

function avisaTroca(car: string, id: string, kit: number, saiu: string | null): void {
  const foi = saiu ? `; o ${nomeCaixa(saiu)} foi para o estoque` : "";
  const comKit = kit > 0 ? ` com o kit de adaptação (${brl(kit)})` : "";
  toast(
    id === "serie"
      ? `Câmbio original de volta no ${nomeCarroCx(car)}${foi}.`
      : `${nomeCaixa(id)} instalado${comKit}${foi}.`,
    "ok",
  );
}

/** Fits a gearbox of the stock, or puts the factory one back ("serie"). False when nothing changed. */
export function instalarCaixa(car: string, pedida: string): boolean {
  const b = buildOf(car);
  const t = tuneOf(car);
  const atual = caixaCambio(b);
  const fabrica = caixaFabrica(car);
  const id = pedida === fabrica ? "serie" : pedida;
  const nova = id === "serie" ? fabrica : id;
  const atualDeFabrica = atual === "serie" || atual === fabrica;
  // The build names a gearbox also while the car has none; the factory's is then bought, not put back.
  const semCambio = !!b.falta?.includes("cambio");
  if (semCambio ? id === "serie" : nova === atual || (id === "serie" && atualDeFabrica)) return false;

  const motivo = motivoCaixa(car, id);
  if (motivo) {
    toast(motivo, "pe");
    return false;
  }
  const unidade = id === "serie" ? null : S.estoque.find((item) => item.cat === "caixa" && item.id === id);
  if (unidade === undefined) {
    toast("Esse câmbio não está no estoque", "pe");
    return false;
  }
  const kit = kitDevido(car, id, b);
  if (!pagar(kit)) return false;

  if (unidade) S.estoque.splice(S.estoque.indexOf(unidade), 1);
  const saiu = atualDeFabrica || semCambio ? null : atual;
  if (saiu) S.estoque.push({ cat: "caixa", id: saiu, cond: condDe(car, "caixa") });
  if (kit > 0) b.kitsCx = [...(b.kitsCx ?? []), id];
  b.caixa = nova;
  setCond(car, "caixa", unidade?.cond ?? 100);
  acertoDaTroca(car, b, t, atual, nova);
  b.falta = b.falta?.filter((item) => item !== "cambio");

  ganchos.conquistaEvento?.("peca", { cat: "caixa", id });
  salvar();
  ganchos.progresso?.("estado", {});
  avisaTroca(car, id, kit, saiu);
  return true;
}

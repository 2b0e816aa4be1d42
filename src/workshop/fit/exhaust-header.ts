import { coletorEscPadrao, coletorEscServe, PARTS, part, turboNoBuild } from "../../catalogue";
import { type Build, S } from "../../core";
import { paraOEstoque, qtdEstoque, SERIE, setCond } from "../../save";
import { toast } from "../../shell";
import { marcaPago } from "./paid-values";

/** Without the remark in brackets that closes some names. */
export const nomeSemNota = (cat: string, id: string): string =>
  (part(cat, id)?.nome ?? id).replace(/\s*\([^)]*\)$/, "");

/** The exhaust header that a build should carry; with `estoque` a better one of the stock may take the place. */
export function coletorEscAuto(car: string, b: Build, o: { estoque?: boolean } = {}): string {
  if (coletorEscServe(car, b, b.coletorEsc)) return b.coletorEsc;
  if (o.estoque && turboNoBuild(b) && S?.estoque) {
    const [melhor] = PARTS.coletorEsc
      .filter((p) => p.preco > 0 && coletorEscServe(car, b, p.id) && qtdEstoque("coletorEsc", p.id) > 0)
      .sort((a, c) => c.preco - a.preco);
    if (melhor) return melhor.id;
  }
  return coletorEscPadrao(b);
}

/** Settles stock, wear and paid value of a header that changed on one of the player's cars. */
export function trocaColetorEscEstoque(
  car: string,
  troca: { de: string; para: string } | null | undefined,
  quieto?: boolean,
): void {
  if (!troca) return;
  const { de, para } = troca;
  paraOEstoque(car, "coletorEsc", de);
  const i = SERIE("coletorEsc", para)
    ? -1
    : S.estoque.findIndex((item) => item.cat === "coletorEsc" && item.id === para);
  const { cond = 100, pago = 0 } = i < 0 ? {} : S.estoque.splice(i, 1)[0];
  setCond(car, "coletorEsc", cond);
  marcaPago(car, "coletorEsc", para, pago);
  if (quieto) return;
  const foi = SERIE("coletorEsc", de) ? "" : ` (o ${nomeSemNota("coletorEsc", de)} foi para o estoque)`;
  toast(`Coletor de escape trocado junto: ${part("coletorEsc", para)?.nome ?? para}${foi}.`);
}

import type { CarroDaBancada } from "../../save";
import { temNitro } from "./bottle";
import { caixaNitroExplica, caixaNitrometanoExplica } from "./explanations";
import { caixaAquecedor } from "./heater-panel";
import { caixaNitroKit } from "./kit-panel";
import { caixaNitrometano } from "./nitromethane-panel";

/** What the workshop shows beside the nitrous kit, its heater and the fuel. */
export function caixasNitro(ctx: CarroDaBancada, cat: string): HTMLElement[] {
  if (ctx.cliente) return [];
  if (cat === "nitro") return temNitro(ctx.b) ? caixaNitroKit(ctx) : [caixaNitroExplica()];
  if (cat === "aqNitro") return [caixaAquecedor(ctx)];
  // A diesel burns nothing else.
  if (cat !== "comb" || ctx.b.comb === "diesel") return [];
  return ctx.b.comb === "nitrometano" ? caixaNitrometano(ctx) : [caixaNitrometanoExplica()];
}

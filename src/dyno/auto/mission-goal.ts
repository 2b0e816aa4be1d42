import { ganchos, modeloDe, S } from "../../core";
import { el } from "../../platform";
import type { CarroDaBancada } from "../../save";
import type { VistaDino } from "./dyno-view";
import { picoCv } from "./pull-points";

/** Engine power that a mission still wants from a pull of this car, cv. */
function metaDaMissao({ id, cliente }: CarroDaBancada): number | null {
  if (cliente) return null;
  for (const { id: missao, obj } of ganchos.ativas?.() ?? [])
    for (const [i, o] of obj.entries())
      if (o.tipo === "dyno" && o.cv && !S.mis[missao]?.obj[i] && (!o.car || o.car === modeloDe(id))) return o.cv;
  return null;
}

/** The large figures are those of the wheels, and a mission counts the engine's: what it wants, and what there is. */
export function textoDaMeta({ carro, pts }: Pick<VistaDino, "carro" | "pts">): string | null {
  const meta = carro.b.falta?.includes("motor") ? null : metaDaMissao(carro);
  if (!meta) return null;
  return `Missão: ${meta} cv no motor (agora ≈ ${Math.round(picoCv(pts).cv)})`;
}

export function linhaDaMeta(v: VistaDino): HTMLElement | null {
  const texto = textoDaMeta(v);
  return texto ? el("p", { class: "dino-meta" }, texto) : null;
}

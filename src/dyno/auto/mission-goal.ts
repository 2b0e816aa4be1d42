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

/** The large figures are those of the wheels, and a mission counts the engine's: both stand here side by side. */
export function linhaDaMeta({ carro, pts, semMotor }: VistaDino): HTMLElement | null {
  const meta = semMotor ? null : metaDaMissao(carro);
  if (!meta) return null;
  return el("p", { class: "dino-meta" }, `Missão: ${meta} cv no motor (agora ≈ ${Math.round(picoCv(pts).cv)})`);
}

import { CARS } from "../../catalogue";
import type { PassoGuia } from "../../city";
import { modeloDe, S } from "../../core";
import { ativas } from "../../story";
import { ENCOMENDAS } from "../../events";

/** The missions that only want a lesson's car delivered. */
const MISSOES_AULA = ["a1_bancada", "a3_avelino"];

/** A lesson of this act that waits for its car; null while another car is on the bench. */
export function passoAulaPendente(): PassoGuia | null {
  if (S.cliente) return null;
  const abertas = ativas();
  for (const id of MISSOES_AULA) {
    const m = abertas.find((aberta) => aberta.id === id);
    // Who never took that car isn't kept from the story by it.
    if (!m || S.ato > (m.ato ?? 0) || !S.mis[id].obj.includes(false)) continue;
    const o = m.obj.find(({ tipo }) => tipo === "encomenda");
    const e = o?.tipo === "encomenda" ? ENCOMENDAS[o.enc] : undefined;
    if (!e) continue;
    const txt = `${e.cliente} quer o ${CARS[e.car].nome} acertado: aceite o serviço com o Vorara (aula de acerto).`;
    const temIgual = S.owned.some((car) => modeloDe(car) === e.car);
    return {
      titulo: m.titulo,
      txt: temIgual ? `${txt} É o carro do cliente, não o seu.` : txt,
      local: "oficina",
      obj: "tedim",
    };
  }
  return null;
}

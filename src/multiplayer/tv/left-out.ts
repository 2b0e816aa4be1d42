import type { EstadoSala } from "../group/state";
import type { EstadoRacha } from "../live/state";
import { novaTV } from "./open";

/** A heat that started without the player goes on the TV, with what is known of it. */
export function tvDaRodadaSemMim(st: EstadoSala, { d, rodada, quem, part }: EstadoRacha): void {
  if (!d || st.tvs.has(d)) return;
  const tv = novaTV(st, { d, tipo: "rodada", r: rodada, quem });
  for (const f of tv.faixas.values()) {
    const fim = part.get(f.id)?.fim;
    if (fim) Object.assign(f, { fim, et: fim.et, rt: fim.rt, t60: fim.t60, queimou: fim.queimou });
  }
}

/*
 * Writes a server snapshot into the room's state, replacing members and queue whole instead of
 * merging them. Redrawing is left to the callers.
 */
import { oa } from "../../characters";
import type { FotoDaSala } from "../../contract";
import { ganchos } from "../../core";
import { ehConta, etValido, limpaApelido, limpaNumero, modeloDeFora } from "../../online";
import { confereCarros } from "../park/cars";
import { nome } from "./drivers";
import { aplicaFila } from "./queue";
import type { EstadoSala, Membro } from "./state";
import { avisa, ehAtual } from "./world";

/**
 * Only a strict true counts for `assiste`, so a missing value becomes false.
 */
const leMembro = (m: FotoDaSala["membros"][number]): Membro => ({
  id: m.user_id,
  apelido: limpaApelido(m.apelido),
  numero: limpaNumero(m.numero),
  carro: modeloDeFora(m.carro),
  et: etValido(m.et),
  bv: m.bv,
  assiste: m.assiste === true,
});

function avisaDono(st: EstadoSala): void {
  if (st.dono === st.eu) avisa(st, oa("Agora você é o dono da sala.", "Agora você é a dona da sala."), "ok");
  else avisa(st, `A sala agora é de ${nome(st, st.dono)}.`);
}

/** The room as the server sees it at this moment. */
export function aplica(st: EstadoSala, { sala, membros, fila }: FotoDaSala): void {
  const antes = st.dono;
  // Copied into the same object, so whoever holds `st.sala` sees the new values.
  Object.assign(st.sala, sala);
  st.dono = sala.criador;
  const bons = membros.filter((m) => ehConta(m.user_id));
  st.membros = bons.map(leMembro);
  for (const m of bons) {
    ganchos.Equipes?.guarda(m.user_id, m.equipe);
    st.soNoCanal.delete(m.user_id);
  }
  // The queue check is only scheduled in there, so it runs once the rest of this snapshot is in
  // place.
  aplicaFila(st, fila, sala.fila_livre_ha);
  if (st.grande) confereCarros(st);
  // An empty former owner gives no notice.
  if (antes && antes !== st.dono && ehAtual(st)) avisaDono(st);
}

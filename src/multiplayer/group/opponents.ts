import type { Oi } from "../../contract";
import type { OpcoesDaRodada, OpcoesDoDuelo } from "../live/group-race";
import { pilotoDe } from "./drivers";
import type { EstadoSala } from "./state";

const DESCONHECIDO = {
  apelido: "Piloto",
  numero: 0,
  carro: null,
  pintura: null,
  build: null,
  et: null,
  cv: null,
  pr: 1,
};

/** The other driver of a duel, by his hello and by what the room knows of him. */
export function opDe(st: EstadoSala, id: string, oi: Oi | null): OpcoesDoDuelo["op"] {
  const { apelido, numero, carro, pintura, build, et, cv, pr } = pilotoDe(st, id) ?? DESCONHECIDO;
  const daSala: Oi = { apelido, numero, carro: carro ?? "", pintura, build, et, cv, pr };
  const dito = Object.entries(oi ?? {}).filter(([, v]) => v !== null && v !== undefined);
  const tudo: Oi = { ...daSala, ...Object.fromEntries(dito) };
  return { id, ...st.mundo.corridas.leOi(tudo), pr: tudo.pr };
}

/** Those who start in a heat. */
export const participantesDe = (st: EstadoSala, ids: readonly string[]): OpcoesDaRodada["part"] =>
  ids.map((id) => {
    const { apelido, numero, carro, pintura, build, et, pr } = pilotoDe(st, id) ?? DESCONHECIDO;
    return { id, apelido, numero, carro: carro ?? "", pintura, build, et, pr };
  });

/*
 * Opens a race of others on the room's TV and builds its lanes. novaTV fills in what is known of
 * each driver, stores the race under its id, drops the oldest beyond the limit and then updates
 * presence and screen. The blank run values stand apart, so that a later run can reset a lane
 * without losing its driver.
 */
import type { Serie } from "../../contract";
import { pilotoDe } from "../group/drivers";
import { trackPresenca } from "../group/presence";
import type { EstadoSala } from "../group/state";
import { agora, redesenha } from "../group/world";
import type { CorridaNaTV, Faixa } from "./state";

/** Races that are kept. */
const MAX = 6;

export function faixaNova(st: EstadoSala, id: string): Faixa {
  const p = pilotoDe(st, id);
  return {
    id,
    apelido: p?.apelido ?? "Piloto",
    numero: p?.numero ?? 0,
    carro: p?.carro ?? null,
    ...semPassada(),
    fora: false,
    ausenteDesde: null,
  };
}

/** A driver before his run. */
export const semPassada = (): Pick<Faixa, "x" | "rt" | "t60" | "et" | "queimou" | "fim" | "saiu"> => ({
  x: 0,
  rt: null,
  t60: null,
  et: null,
  queimou: false,
  fim: null,
  saiu: false,
});

interface NovaTV {
  d: string;
  tipo: CorridaNaTV["tipo"];
  r: number;
  serie?: Serie;
  quem: readonly string[];
}

/** The room's TV turns to a race of others. */
export function novaTV(st: EstadoSala, { d, tipo, r, serie = 1, quem }: NovaTV): CorridaNaTV {
  // Only a heat opened without names starts incomplete, which keeps it from being decided before
  // its racers are known.
  const tv: CorridaNaTV = {
    d,
    tipo,
    r,
    serie,
    completa: quem.length > 0 || tipo !== "rodada",
    faixas: new Map(quem.filter((id) => id !== st.eu).map((id) => [id, faixaNova(st, id)])),
    resultado: null,
    em: agora(st),
    ultimo: agora(st),
    fimEm: 0,
    sairam: new Set(),
    encerrada: false,
    saiuDaTela: false,
  };
  st.tvs.set(d, tv);
  // A Map keeps insertion order, so the seventh race pushes out the one entered first.
  for (const velha of st.tvs.keys()) if (st.tvs.size > MAX) st.tvs.delete(velha);
  trackPresenca(st, true);
  redesenha(st);
  return tv;
}

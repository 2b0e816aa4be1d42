/*
 * Sets up a stage with the rivals' qualifying already run, then ranks them against the player.
 * `novaEtapa` stores the best total of each rival in `quali`; `classificacao` only reads the
 * stage, so it can be asked again after every run added to `tomadas`. A driver without a valid run
 * stands at `SEM_TEMPO`.
 */
import { arredonda, rng, S } from "../../core";
import { SEM_TEMPO } from "../../sim";
import { difAtual } from "../../save";
import { nomeJogador } from "../player-name";
import type { PilotoCBA } from "./series-drivers";
import { EU_CBA, type EtapaCBA, nomeSeed, type SeedCBA, type TemporadaCBA } from "./stage-record";

export const TOMADAS_CBA = 3;

/** Best total of three runs of a driver, s. */
function tomada({ reacao, et, cons }: PilotoCBA, r: () => number): number {
  const D = difAtual();
  let melhor = SEM_TEMPO;
  for (let n = 0; n < TOMADAS_CBA; n++) {
    const rt = reacao + (r() - 0.5) * 0.06 + D.rt;
    // The spread is off centre, from -0.35 to +0.65 of it, so slower runs are likelier than faster
    // ones.
    const tempo = et * D.et * (1 + (r() - 0.35) * cons * D.cons);
    // About one run in 25 doesn't count, yet it has used its three draws like the others.
    if (r() > 0.04) melhor = Math.min(melhor, rt + tempo);
  }
  return arredonda(melhor, 3);
}

/** A stage as it begins: the others have run already. */
export function novaEtapa(cat: string, { etapa, pilotos }: TemporadaCBA): EtapaCBA {
  // Entering the same stage again on the same day draws the same rival times.
  const r = rng(S.dia * 31 + etapa * 7 + cat.length);
  return {
    cat,
    num: etapa,
    fase: "tomada",
    tomadas: [],
    quali: pilotos.map((p, i) => ({ i, total: tomada(p, r) })),
    chave: null,
    rodada: 0,
    eliminado: false,
    log: [],
  };
}

export interface LinhaTomada {
  seed: SeedCBA;
  nome: string;
  total: number;
}

const melhorTomada = ({ tomadas }: EtapaCBA): number =>
  Math.min(SEM_TEMPO, ...tomadas.map((t) => ("motivo" in t ? SEM_TEMPO : t.total)));

/** Qualifying as it stands; of equal totals the player's comes first. */
export const classificacao = (E: EtapaCBA): LinhaTomada[] =>
  [
    { seed: EU_CBA, nome: nomeJogador(), total: melhorTomada(E) },
    ...E.quali.map(({ i, total }) => ({ seed: i, nome: nomeSeed(E, i), total })),
  ].sort((a, b) => a.total - b.total);

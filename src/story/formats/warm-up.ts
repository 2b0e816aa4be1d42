import { type Corrida, quandoFolgar, S } from "../../core";
import { condicoesDoRival, type EventoHistoria } from "../../events";
import { rivalDe, tempoNaturalEmPartes } from "../../rules";

/** Rivals whose times are known, or on their way. */
const aquecidos = new Set<string>();

/** Works a rival's times out while the player reads about the race, a few milliseconds at a time. */
export function aqueceRival({ rival, local, noprep, chuva }: EventoHistoria): void {
  const chave = [S.dia, rival, local, noprep, chuva].join();
  if (aquecidos.has(chave)) return;
  aquecidos.add(chave);
  quandoFolgar(() => {
    const r = rivalDe(rival);
    const c: Corrida = { tipo: "evento", local, noprep, molhada: chuva };
    const partes = [tempoNaturalEmPartes(r, condicoesDoRival(c)), tempoNaturalEmPartes(r, { local })];
    const anda = (temTempo: () => boolean): void => {
      while (partes.length && temTempo()) if (partes[0].next().done) partes.shift();
      if (partes.length) quandoFolgar(anda);
    };
    quandoFolgar(anda);
  });
}

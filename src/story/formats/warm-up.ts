import { type Corrida, quandoFolgar } from "../../core";
import { condicoesDoRival, rivalDe, tempoNaturalEmPartes } from "../../events";
import type { EventoHistoria } from "../../story_content";

/** Works a rival's times out while the player reads the invitation, a few milliseconds at a time. */
export function aqueceRival({ rival, local, noprep, chuva }: EventoHistoria): void {
  const r = rivalDe(rival);
  const c: Corrida = { tipo: "evento", local, noprep, molhada: chuva };
  const partes = [tempoNaturalEmPartes(r, condicoesDoRival(c)), tempoNaturalEmPartes(r, { local })];
  const anda = (temTempo: () => boolean): void => {
    while (partes.length && temTempo()) if (partes[0].next().done) partes.shift();
    if (partes.length) quandoFolgar(anda);
  };
  quandoFolgar(anda);
}

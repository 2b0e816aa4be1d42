import { type Corrida, emFatias } from "../../core";
import { type RivalDoTicket, tempoNaturalEmPartes } from "../../rules";
import { condicoesDoRival } from "../difficulty/rival-by-level";

/** Whose times were last asked for. */
let aquecido = "";

/** Works an opponent's times out while the player looks at the race: in the day's air, and on a standard day. */
export function aqueceAdversario(chave: string, quem: () => RivalDoTicket, c: Corrida): void {
  if (aquecido === chave) return;
  aquecido = chave;
  const tempos = function* (): Generator<void> {
    const r = quem();
    yield* tempoNaturalEmPartes(r, condicoesDoRival(c));
    yield* tempoNaturalEmPartes(r, { local: c.local });
  };
  emFatias(tempos(), () => {});
}

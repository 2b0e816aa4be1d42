import { RECUPERADO, confereSelo, store } from "../platform";
import type { Save } from "../core";
import { ehRegistro, type Registro } from "../core/kinds";
import { PERFIS_SALVOS } from "./profiles";

/** Games of the previous format have no creation time. */
const eOMesmo = (a: Registro | null, b: Registro): boolean =>
  !!a && (b["criado"] ? a["criado"] === b["criado"] : JSON.stringify(a) === JSON.stringify(b));

/**
 * A game that the phone gave back after its profile had been taken waits under a key of its own. It gets the first
 * free profile; without one it goes on waiting.
 */
export function resgataJogos(): void {
  for (const [slot] of PERFIS_SALVOS) {
    const chave = slot + RECUPERADO;
    const jogo = store.get<unknown>(chave, null);
    if (!ehRegistro(jogo)) continue;
    const voltou = eOMesmo(store.get<Registro | null>(slot, null), jogo);
    const livre = PERFIS_SALVOS.find(([outro]) => !store.tem(outro));
    if (voltou || (livre && store.set(livre[0], confereSelo(jogo as unknown as Save)))) store.del(chave);
  }
}

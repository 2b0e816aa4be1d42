import { RECUPERADO, confereSelo, store } from "../platform";
import type { Save } from "../core";
import { PERFIS_SALVOS } from "./profiles";

/**
 * A game that the phone gave back after its profile had been taken waits under a key of its own. It gets the first
 * free profile; without one it goes on waiting.
 */
export function resgataJogos(): void {
  for (const [slot] of PERFIS_SALVOS) {
    const chave = slot + RECUPERADO;
    const jogo = store.get<Save | null>(chave, null);
    if (!jogo) continue;
    const voltou = store.get<Save | null>(slot, null)?.criado === jogo.criado;
    const livre = PERFIS_SALVOS.find(([outro]) => !store.tem(outro));
    if (voltou || (livre && store.set(livre[0], confereSelo(jogo)))) store.del(chave);
  }
}
